using Velda.Sources;

namespace Velda.Content.Art.Characters;

/// <summary>The rows of the game's tables that say who is drawn and how the pictures are called.</summary>
static class TableRows
{
    public static IEnumerable<IReadOnlyDictionary<string, string>> Of(string table)
    {
        using var reader = new StreamReader(typeof(TableRows).Assembly.GetManifestResourceStream($"Velda.Content.Tables.{table}.csv")!);
        List<string>? columns = null;
        while (reader.ReadLine() is { } line)
        {
            if (line.Length == 0 || line[0] == '#') continue;
            List<string> cells = CsvLine.Split(line);
            if (columns is null) columns = cells;
            else yield return columns.Zip(cells).ToDictionary(pair => pair.First, pair => pair.Second);
        }
    }
}
