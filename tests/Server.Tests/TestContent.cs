using System.Runtime.CompilerServices;
using Velda.Sources;

namespace Velda.Server.Tests;

/// <summary>The design tables straight from their sources.</summary>
sealed class TestContent : ContentFiles
{
    static readonly MasterSources s_sources = ReadSources();

    static readonly GameTables s_tables = new(path => s_sources.Pack(MasterTables.All.Single(table => table.AssetPath == path)));

    public TestContent() : base("") { }

    public override GameTables Tables => s_tables;

    static MasterSources ReadSources([CallerFilePath] string here = "")
    {
        CipherTexts.ReadOrCreate(Path.Combine(Path.GetTempPath(), $"velda-{Environment.ProcessId}", "cipher"));
        return new(Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables"), (place, fault) => throw new InvalidDataException($"{place}: {fault}"));
    }
}
