/*
 * Reads the CSV files of one table into rows of text and remembers where each row came from. The
 * constructor passes every file to Read, where the first line that is neither empty nor a comment
 * names the columns and each later one goes to Add. Check runs afterwards, since its references
 * need the keys of the other tables. Faults in the text are reported with file and line, and
 * reading goes on with the next line, except after a bad head.
 */
using MasterCreator;

namespace Velda.Sources;

/// <summary>
/// The rows of one table as people write them. A table without a file has no rows; a column without cells is left at its default.
/// </summary>
sealed class TableSource
{
    /// <summary>The rows of such a file are repeated for every slayer.</summary>
    public const string EachSlayer = ".Each.csv";

    readonly Action<string, string> m_report;
    readonly SlayerWords[] m_slayers;
    readonly MasterColumn[] m_columns;
    /// <summary>
    /// Runs parallel to Rows.mList: entry i is the file and line of row i, and Places pairs them by
    /// position.
    /// </summary>
    readonly List<string> m_places = [];

    public MasterTableInfo Table { get; }
    public MasterData Rows { get; } = new([]);

    /// <summary>What the other tables refer to.</summary>
    public HashSet<string> Keys { get; } = [];

    public TableSource(MasterTableInfo table, string[] files, SlayerWords[] slayers, Action<string, string> report)
    {
        (Table, m_slayers, m_report, m_columns) = (table, slayers, report, table.Columns());
        foreach (var file in files) Read(file, File.ReadAllLines(file));
    }

    void Read(string file, string[] lines)
    {
        // Each file has its own head, so the files of one table may name different columns or
        // order them differently.
        string[]? names = null;
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            // The catch covers a whole line: in a file repeated for each slayer, the first slayer
            // who lacks a word ends the line for those after it, while rows already added stay.
            try
            {
                var cells = CsvLine.Split(lines[i]);
                if (names == null) names = Heads(cells);
                else if (!file.EndsWith(EachSlayer)) Add($"{file}:{i + 1}", names, cells);
                else foreach (var slayer in m_slayers) Add($"{file}:{i + 1}", names, cells.ConvertAll(slayer.Fill));
            }
            catch (FormatException fault)
            {
                m_report($"{file}:{i + 1}", fault.Message);
                // With no head yet, the next line would be taken for one, and rows of data would
                // be reported as unknown columns.
                if (names == null) return;
            }
        }
    }

    string[] Heads(List<string> cells)
    {
        foreach (var name in cells)
            if (m_columns.All(column => column.Name != name)) throw new FormatException($"the table has no column \"{name}\"");
        // The first column holds the key that Add reads, so a file can't leave it out as it can
        // the others.
        if (!cells.Contains(m_columns[0].Name)) throw new FormatException($"the column \"{m_columns[0].Name}\" is missing");
        return cells.Distinct().Count() == cells.Count ? [.. cells] : throw new FormatException("a column stands there twice");
    }

    void Add(string place, string[] names, List<string> cells)
    {
        if (cells.Count != names.Length) throw new FormatException($"{cells.Count} cells for {names.Length} columns");
        // Every column gets an entry, empty where the file doesn't name it, so that later lookups
        // by column name don't fail.
        var row = m_columns.ToDictionary(static column => column.Name, static _ => "");
        for (var i = 0; i < names.Length; i++) row[names[i]] = cells[i];
        // Row and place go in together, before the key is judged: a row with a bad key stays in
        // the list, and the places still line up.
        Rows.mList.Add(row);
        m_places.Add(place);

        var key = row[m_columns[0].Name];
        // Keys.Add stands first in the condition so that the key is noted for tables that may
        // repeat it, too.
        if (!Keys.Add(key) && Table is { IsKeyed: true, RepeatsKeys: false })
            throw new FormatException($"the key {key} stands there twice");
        if (key == "" && Table.IsKeyed) throw new FormatException("the row has no key");
    }

    public void Check(CellCheck check)
    {
        foreach (var (place, row) in Places())
            foreach (var column in m_columns)
                if (check.Fault(column, row) is { } fault) m_report($"{place}, {column.Name}", fault);
    }

    /// <summary>The pictures that the rows name by atlas and sprite, as "CommonUI:common_panel", each with its place.</summary>
    public IEnumerable<(string Place, string Sprite)> Sprites()
    {
        const string Atlas = "atlas_name", Sprite = "sprite_name";
        // Pairs columns by what stands before the suffix: "icon_atlas_name" goes with
        // "icon_sprite_name". An atlas column without such a partner is passed over.
        var pairs = m_columns.Select(static column => column.Name).Where(static name => name.EndsWith(Atlas))
            .Select(static atlas => (Atlas: atlas, Sprite: atlas[..^Atlas.Length] + Sprite))
            .Where(pair => m_columns.Any(column => column.Name == pair.Sprite)).ToList();
        return from entry in Places()
               from pair in pairs
               let names = (Atlas: entry.Row[pair.Atlas], Sprite: entry.Row[pair.Sprite])
               where names.Atlas != "" && names.Sprite != ""
               select ($"{entry.Place}, {pair.Sprite}", $"{names.Atlas}:{names.Sprite}");
    }

    public IEnumerable<(string Place, Dictionary<string, string> Row)> Places() => m_places.Zip(Rows.mList);
}
