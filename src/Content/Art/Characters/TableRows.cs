/*
 * Reads tables embedded in the assembly and yields each row as a dictionary from column name to
 * cell, lazily, so every enumeration reads the resources again.
 */
using System.Reflection;
using Velda.Sources;

namespace Velda.Content.Art.Characters;

/// <summary>The rows of the game's tables that say who is drawn and how the pictures are called.</summary>
static class TableRows
{
    static readonly Assembly s_here = typeof(TableRows).Assembly;

    /// <summary>
    /// The closing dot keeps Card from matching tables whose names merely begin that way.
    /// </summary>
    public static IEnumerable<IReadOnlyDictionary<string, string>> Of(string table) =>
        s_here.GetManifestResourceNames().Where(name => name.StartsWith($"Velda.Content.Tables.{table}.")).Order().SelectMany(RowsIn);

    static IEnumerable<IReadOnlyDictionary<string, string>> RowsIn(string file)
    {
        using var reader = new StreamReader(s_here.GetManifestResourceStream(file)!);
        List<string>? columns = null;
        while (reader.ReadLine() is { } line)
        {
            if (line.Length == 0 || line[0] == '#') continue;
            List<string> cells = CsvLine.Split(line);
            // Each resource brings its own header. Zip stops at the shorter side, so a short line
            // lacks its last columns.
            if (columns is null) columns = cells;
            else yield return columns.Zip(cells).ToDictionary(pair => pair.First, pair => pair.Second);
        }
    }
}
