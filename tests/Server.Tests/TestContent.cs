using System.Runtime.CompilerServices;
using Velda.Engine;
using Velda.Sources;

namespace Velda.Server.Tests;

/// <summary>The design tables straight from their sources.</summary>
sealed class TestContent : ContentFiles
{
    static readonly MasterSources s_sources = ReadSources();

    static readonly GameTables s_tables = new(path => s_sources.Pack(MasterTables.All.Single(table => table.AssetPath == path)));

    static string CipherFile => Path.Combine(Path.GetTempPath(), $"velda-{Environment.ProcessId}", "cipher");

    public TestContent() : base("") { }

    /// <summary>Content from which an author has taken rows. Each is named by its table and its key.</summary>
    public TestContent(params (string Table, uint Key)[] missing) : this() => Tables = new(path =>
    {
        var table = MasterTables.All.Single(table => table.AssetPath == path);
        var (key, rows) = (table.Columns()[0].Name, s_sources.RowsOf(table.Name));
        var left = rows.Where(row => !Array.Exists(missing, gone => gone.Table == table.Name && $"{gone.Key}" == row[key]));
        return table.Pack(new([.. left.Select(static row => new Dictionary<string, string>(row))]));
    });

    public override GameTables Tables { get; } = s_tables;

    /// <summary>A content folder with nothing but the tables.</summary>
    public static void Write(string folder)
    {
        var app = Directory.CreateDirectory(Path.Combine(folder, "app")).FullName;
        using var bundle = File.Create(Path.Combine(app, "builtin.bundle"));
        Bundle.Write(bundle,
            [.. MasterTables.All
            .Select(table => new BundleContent(Path.ChangeExtension(table.AssetPath, null), AssetKind.Bytes, s_sources.Pack(table)))]);
        File.Copy(CipherFile, Path.Combine(app, "cipher"));
    }

    /// <summary>For the client's side: its tables are one for the whole program.</summary>
    public static void LoadTables()
    {
        foreach (var table in MasterTables.All) table.Deseriaize(s_sources.Pack(table), null);
    }

    /// <summary>A file or folder among the sources of the content.</summary>
    public static string Source(string path, [CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../content", path);

    static MasterSources ReadSources()
    {
        CipherTexts.ReadOrCreate(CipherFile);
        return new(Source("tables"),
            (place, fault) => throw new InvalidDataException($"{place}: {fault}"));
    }
}
