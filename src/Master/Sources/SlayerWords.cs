using System.Globalization;
using System.Text.RegularExpressions;

namespace Velda.Sources;

/// <summary>
/// What one slayer fills into the rows that all slayers share: the file "Slayers/ID.words", with a "name = text" in each line.
/// </summary>
sealed partial class SlayerWords
{
    const uint FirstId = 10000001;

    readonly Dictionary<string, string> m_words;

    SlayerWords(string file, Action<string, string> report)
    {
        var id = Path.GetFileNameWithoutExtension(file);
        var number = uint.Parse(id, CultureInfo.InvariantCulture) - FirstId + 1;
        m_words = new() { ["chara"] = id, ["n"] = $"{number}", ["nn"] = $"{number:00}" };
        foreach (var (index, line) in File.ReadLines(file).Index().Where(static line => line.Item is not ([] or ['#', ..])))
            if (line.Split(" = ", 2) is not [var name, var text] || !m_words.TryAdd(name, text.Replace(" / ", "\n")))
                report($"{file}:{index + 1}", "a line is a new name, \" = \" and its text");
    }

    public static string[] FilesIn(string tablesFolder) =>
        Path.Combine(tablesFolder, "Slayers") is var folder && Directory.Exists(folder)
            ? [.. Directory.GetFiles(folder, "*.words").Order()]
            : [];

    /// <param name="talks">A slayer's everyday lines are words too: "{NOON_1}", and "{NOON_1.voice}".</param>
    public static SlayerWords[] ReadAll(string tablesFolder, TableSource talks, Action<string, string> report)
    {
        var all = Array.ConvertAll(FilesIn(tablesFolder), file => new SlayerWords(file, report));
        foreach (var words in all.Select(static slayer => slayer.m_words))
            foreach (var row in talks.Rows.mList.Where(row => row["chara_id"] == words["chara"]))
                (words[row["talk_type"]], words[$"{row["talk_type"]}.voice"]) = (row["talk"], row["voice_name"]);
        return all;
    }

    /// <summary>From the inside out: "{{best}}" is the word that the word "best" names.</summary>
    public string Fill(string cell)
    {
        var filled = Place().Replace(cell, place => m_words.GetValueOrDefault(place.Groups[1].Value)
            ?? throw new FormatException($"the slayer {m_words["chara"]} has no word \"{place.Groups[1].Value}\""));
        return filled.Contains('{') && filled != cell ? Fill(filled) : filled;
    }

    [GeneratedRegex(@"\{([A-Za-z][\w.]*)\}")]
    private static partial Regex Place();
}
