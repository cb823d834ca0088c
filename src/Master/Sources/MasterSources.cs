using MasterCreator;

namespace Velda.Sources;

/// <summary>The rows that people write in content/tables: checked as a whole, then packed.</summary>
/// <remarks>A table is its file "Table.csv", and then all "Table.Topic.csv" beside it.</remarks>
public sealed class MasterSources
{
    readonly string m_folder;
    readonly Dictionary<string, TableSource> m_tables;

    /// <param name="report">Takes the file and line of each fault, and what is wrong there.</param>
    public MasterSources(string folder, Action<string, string> report)
    {
        m_folder = folder;
        var talks = new TableSource(Talks, FilesOf(Talks), [], report);
        var slayers = SlayerWords.ReadAll(folder, talks, report);
        m_tables = MasterTables.All.ToDictionary(
            static table => table.Name, table => table == Talks ? talks : new TableSource(table, FilesOf(table), slayers, report));
        var check = new CellCheck(m_tables);
        foreach (var table in m_tables.Values) table.Check(check);
        FindStrangers(report);
    }

    static MasterTableInfo Talks => MasterTables.All.First(static table => table.Name == "CharacterTalks");

    /// <summary>All files on which the table's rows depend.</summary>
    public string[] InputsOf(MasterTableInfo table) => FilesOf(table) is var files
        && files.Any(static file => file.EndsWith(TableSource.EachSlayer))
        ? [.. files, .. SlayerWords.FilesIn(m_folder), .. FilesOf(Talks)]
        : files;

    public string[] FilesOf(MasterTableInfo table)
    {
        var folder = Path.Combine(m_folder, table.Folder);
        if (!Directory.Exists(folder)) return [];
        // Not by a pattern: what "Name.*.csv" finds differs between systems.
        return [.. Directory.GetFiles(folder, "*.csv")
            .Where(file => Path.GetFileName(file).StartsWith(table.Name + ".", StringComparison.Ordinal))
            .OrderBy(file => Path.GetFileName(file) != table.Name + ".csv").ThenBy(static file => file, StringComparer.Ordinal)];
    }

    public IReadOnlyList<IReadOnlyDictionary<string, string>> RowsOf(string table) => m_tables[table].Rows.mList;

    /// <summary>The same, each with its file and line.</summary>
    public IEnumerable<(string Place, Dictionary<string, string> Row)> PlacedRowsOf(string table) => m_tables[table].Places();

    /// <summary>The sprites that rows name, for whoever knows which there are.</summary>
    public IEnumerable<(string Place, string Sprite)> Sprites => m_tables.Values.SelectMany(static table => table.Sprites());

    /// <summary>The table file; an empty one for a table without rows.</summary>
    public byte[] Pack(MasterTableInfo table) => table.Pack(m_tables[table.Name].Rows);

    /// <summary>The same by the path that the game reads it from, to be decoded.</summary>
    public byte[] Read(string assetPath) => Pack(MasterTables.All.Single(table => table.AssetPath == assetPath));

    /// <summary>Writes every table, each to its path in that folder, unless something is wrong in the sources.</summary>
    public static bool Build(string sourceFolder, string outputFolder, Action<string, string> report)
    {
        var isSound = true;
        var sources = new MasterSources(sourceFolder, (place, fault) =>
        {
            isSound = false;
            report(place, fault);
        });
        if (!isSound) return false;
        foreach (var table in MasterTables.All)
        {
            var file = Path.Combine(outputFolder, table.AssetPath);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, sources.Pack(table));
        }
        return true;
    }

    /// <summary>A file whose name is wrong would leave its table empty without a word.</summary>
    void FindStrangers(Action<string, string> report)
    {
        if (!Directory.Exists(m_folder)) return;
        var known = MasterTables.All.SelectMany(FilesOf).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(m_folder, "*.csv", SearchOption.AllDirectories))
            if (!known.Contains(file)) report(file, "there is no such table");
    }
}
