/*
 * Turns comma-separated text into master rows and loads them as a packed file would be, so tests
 * need no data files.
 */
using System.Runtime.CompilerServices;
using MasterCreator;

namespace Velda.Tests;

static class Tables
{
    /// <summary>
    /// Runs before other code of this assembly; the process id keeps parallel test runs out of each
    /// other's folder.
    /// </summary>
    [ModuleInitializer]
    internal static void Prepare() =>
        CipherTexts.ReadOrCreate(Path.Combine(Path.GetTempPath(), $"velda-{Environment.ProcessId}", "cipher"));

    public static MasterData Rows(string columns, params string[] rows)
    {
        var names = columns.Split(',');
        return new([.. rows.Select(row => names.Zip(row.Split(',')).ToDictionary(cell => cell.First, cell => cell.Second))]);
    }

    /// <summary>Rows without a word about the other columns.</summary>
    public static void Load(string table, string columns, params string[] rows)
    {
        var info = MasterTables.All.Single(info => info.Name == table);
        var data = Rows(columns, rows);
        // Columns the caller left out become empty cells; TryAdd keeps those given.
        foreach (var row in data.mList)
            foreach (var column in info.Columns()) row.TryAdd(column.Name, "");
        info.Deseriaize(info.Pack(data), null);
    }
}
