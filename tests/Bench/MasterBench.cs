using System.Text.Json;
using MasterCreator;

namespace Velda.Bench;

/// <summary>
/// Loads all downloaded tables with 60,000 rows, and looks rows up by their key. The limits are bare deciphering and JSON
/// parsing of the same files on as many threads, and a bare dictionary, with some more for the noise of so short a time.
/// </summary>
sealed class MasterBench : Benchmark
{
    const int Rows = 60_000;
    const int Lookups = 1_000_000;

    /// <summary>What everybody would use who had no tables.</summary>
    static Dictionary<uint, CharaMst> Bare { get; set; } = [];

    readonly MasterTableInfo[] m_tables = [.. MasterTables.All.Where(static table => !table.IsPackaged)];

    public override IEnumerable<Figure> Measure()
    {
        CipherTexts.ReadOrCreate(Path.Combine(Path.GetTempPath(), $"velda-bench-{Environment.ProcessId}", "cipher"));
        var files = m_tables.Select(table => table.Pack(MakeRows(table))).ToArray();
        var load = Best(
            20,
            () => Parallel.For(0, files.Length, i => m_tables[i].Deseriaize(files[i], null)),
            () => Parallel.For(0, files.Length, i => JsonDocument.Parse(MasterFile.Unpack(files[i])).Dispose()));
        yield return new("master: milliseconds to load 60,000 rows", load[0], 2 * load[1]);

        Bare = CharaMstTable.Instance.ToDictionary(static row => row.CharaId);
        // The runtime compiles a method in earnest after thirty calls.
        var lookup = Best(100, () => LookUpInTable((uint)Bare.Count), () => LookUpInDictionary((uint)Bare.Count));
        yield return new("master: nanoseconds a lookup (limit: 1.15 times a dictionary's)",
            lookup[0] * 1e6 / Lookups, 1.15 * lookup[1] * 1e6 / Lookups);
    }

    static uint LookUpInTable(uint count)
    {
        var sum = 0u;
        for (var i = 0u; i < Lookups; i++) sum += CharaMstTable.Instance[i * 7919 % count].DefaultArmatIndex;
        return sum;
    }

    static uint LookUpInDictionary(uint count)
    {
        var sum = 0u;
        for (var i = 0u; i < Lookups; i++) sum += Bare[i * 7919 % count].DefaultArmatIndex;
        return sum;
    }

    MasterData MakeRows(MasterTableInfo table)
    {
        var columns = table.Columns();
        return new([.. Enumerable.Range(0, Rows / m_tables.Length)
            .Select(row => columns.ToDictionary(static column => column.Name, column => MakeCell(column, row)))]);
    }

    static string MakeCell(MasterColumn column, int row)
    {
        var cell = column.Type == typeof(string) ? $"{column.Name}_{row} 月の沈まぬ国"[..Math.Min(8 + row % 24, column.Name.Length + 8)]
            : column.Type == typeof(float) ? $"{row}.25"
            : column.Type == typeof(DateTime) ? "2026-12-26 05:00:00"
            : column.Type.IsEnum ? "1"
            : $"{row}";
        return column.IsArray ? $"{cell}/{cell}/{cell}" : cell;
    }
}
