using System.Text;

namespace Velda.Sources;

/// <summary>
/// A line of a source of rows: cells between commas, in double quotes where they hold a comma or a quote.
/// "\n" in a cell is a line break.
/// </summary>
public static class CsvLine
{
    public static List<string> Split(string line)
    {
        var cells = new List<string>();
        var at = 0;
        do cells.Add(Cell(line, ref at).Replace("\\n", "\n"));
        while (at++ < line.Length);
        return cells;
    }

    /// <summary>Ends at the comma behind the cell, or at the end of the line.</summary>
    static string Cell(string line, ref int at)
    {
        if (at < line.Length && line[at] == '"') return Quoted(line, ref at);
        var end = line.IndexOf(',', at);
        if (end < 0) end = line.Length;
        var cell = line[at..end].Trim();
        at = end;
        return cell;
    }

    static string Quoted(string line, ref int at)
    {
        var cell = new StringBuilder();
        for (at++; at < line.Length; at++)
        {
            if (line[at] == '"' && (++at == line.Length || line[at] != '"'))
                return at == line.Length || line[at] == ','
                    ? cell.ToString()
                    : throw new FormatException("after a closing quote there must be a comma");
            cell.Append(line[at]);
        }
        throw new FormatException("a quote is never closed");
    }
}
