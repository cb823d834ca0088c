/*
 * Rewrites story text in steps: Written drops blank lines and comments, Expand replaces
 * shorthands, Translate splits what is left into fields, and Complete pads them to the
 * vocabulary's length. The constructor loads speakers, faces and shorthands; Read only looks them
 * up, so one reader serves many stories. Line numbers travel along, so that an expanded line still
 * points to where it was written.
 */
using System.Text.RegularExpressions;

namespace Velda.Content.Stories;

/// <summary>A line as the game reads it, and where it was written.</summary>
public sealed record ScriptLine(int Number, string[] Fields)
{
    public string Command => Fields[0];

    public override string ToString() => string.Join(CommandUtils.Separator, Fields);
}

/// <summary>Turns stories as people write them into the lines of scripts. The README in content/stories shows the form.</summary>
public sealed partial class StoryReader
{
    const string Beside = " &", NextRow = " / ", LeftOut = "-", Stranger = "OTHER";

    /// <summary>The name plate of each speaker, and the voice where there is one.</summary>
    readonly Dictionary<string, string[]> m_speakers;

    /// <summary>The number of the sound that a voice makes with each face.</summary>
    readonly Dictionary<string, string[]> m_faces;
    /// <summary>
    /// The count includes the name itself, so one name can have several forms that differ in their
    /// number of parameters.
    /// </summary>
    readonly Dictionary<(string Name, int Words), (string[] Parameters, List<string> Lines)> m_shorthands = [];

    public StoryReader(string folder)
    {
        (m_speakers, m_faces) = (Table("speakers"), Table("faces"));
        List<string> body = [];
        foreach (var line in Lines("shorthands"))
        {
            // The new list is both stored and kept as body, so the lines after a heading land in
            // its shorthand. "[enter A B]" is stored under ("enter", 3) with the parameters A and
            // B.
            if (line is not ['[', .. var heading, ']']) body.Add(line);
            else m_shorthands[(Words(heading)[0], Words(heading).Length)] = (Words(heading)[1..], body = []);
        }

        IEnumerable<string> Lines(string file) => Written(File.ReadLines(Path.Combine(folder, file))).Select(line => line.Text);

        Dictionary<string, string[]> Table(string file) => Lines(file).Select(Words).ToDictionary(row => row[0], row => row[1..]);
    }

    public List<ScriptLine> Read(IEnumerable<string> source, Vocabulary vocabulary)
    {
        var script = new List<ScriptLine>();
        var isBeside = false;
        foreach (var (number, text) in Written(source).SelectMany(line => Expand(line.Text).Select(text => (line.Number, text))))
        {
            var goesOn = text.EndsWith(Beside, StringComparison.Ordinal);
            // A group opens before its first marked line and closes before the first unmarked one:
            // "a &", "b &", "c" become MultipleStart, a, b, MultipleEnd, c.
            if (goesOn != isBeside) script.Add(new(number, [goesOn ? "MultipleStart" : "MultipleEnd"]));
            isBeside = goesOn;
            script.AddRange(Translate(goesOn ? text[..^Beside.Length] : text)
                .Select(fields => new ScriptLine(number, Complete(fields, vocabulary))));
        }
        return script;
    }

    IEnumerable<string> Expand(string line)
    {
        var words = Words(line);
        if (!m_shorthands.TryGetValue((words[0], words.Length), out var shorthand)) return [line];
        // With the heading "[enter A]", "enter Rin" turns "ShowCharacter {A}" into "ShowCharacter
        // Rin". The result is expanded again, so shorthands can use others; it ends at lines that
        // match none. Words are cut at spaces even within quotes.
        return shorthand.Lines.SelectMany(text => Expand(
            shorthand.Parameters.Zip(words[1..]).Aggregate(text, (filled, given) => filled.Replace($"{{{given.First}}}", given.Second))));
    }

    IEnumerable<string[]> Translate(string line)
    {
        // Tested before speech, since ">Later: rain" would otherwise pass for a speaker.
        if (line[0] == '>') return [["Narration", Rows(line[1..])]];
        if (Speech().Match(line) is { Success: true } speech) return Talk(speech);
        // Only a bare dash leaves a field out; in quotes it stays a dash.
        return [[.. Word().Matches(line).Select(word => word.Value == LeftOut ? CommandUtils.Null : Rows(word.Value.Trim('"')))]];
    }

    IEnumerable<string[]> Talk(Match speech)
    {
        var name = speech.Groups["name"].Value;
        // "???=Rin: Hello" shows the name ??? but takes plate, voice and face from Rin.
        var who = speech.Groups["who"].Success ? speech.Groups["who"].Value : name;
        var speaker = m_speakers.GetValueOrDefault(who, [Stranger]);
        var voice = CommandUtils.Null;
        foreach (var note in Words(speech.Groups["notes"].Value))
        {
            if (note[0] == '!') yield return ["PlayMotion", who, note[1..]];
            else if (note.StartsWith("cv", StringComparison.Ordinal)) voice = note;
            else yield return ["Expression", who, note];
            // The first face with a sound picks the voice: own "cv1001" and sound "300050" give
            // "cv1001_300050". A note that begins with cv wins wherever it stands, as it
            // overwrites this one or keeps it from being set.
            if (voice == CommandUtils.Null && speaker is [_, var own] && m_faces.TryGetValue(note, out var sound))
                voice = $"{own}_{sound[0]}";
        }
        // Comes after the motions and faces of its notes. The speaker is given only where it
        // differs from the name shown.
        yield return ["Talk", name, speaker[0], Rows(speech.Groups["text"].Value),
            who == name ? CommandUtils.Null : who, CommandUtils.Null, voice];
    }

    /// <summary>
    /// The 1 stands for the command: with three fields in the vocabulary, a line of two entries
    /// gets two nulls. Unknown commands and longer lines stay as they are.
    /// </summary>
    static string[] Complete(string[] fields, Vocabulary vocabulary) =>
        [.. fields,
            .. Enumerable.Repeat(CommandUtils.Null, Math.Max(0, (vocabulary.FieldsOf(fields[0])?.Length ?? 0) + 1 - fields.Length))];

    /// <summary>
    /// Numbered before filtering, so the numbers match the file. The pattern also drops empty
    /// lines; a # further on is kept as text.
    /// </summary>
    static IEnumerable<(int Number, string Text)> Written(IEnumerable<string> lines) =>
        lines.Select((text, index) => (Number: index + 1, Text: text.Trim())).Where(line => line.Text is [not '#', ..]);

    static string Rows(string text) => text.Trim().Replace(NextRow, CommandUtils.EndOfRow);

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// The name holds no space, so a command with arguments is not taken for speech just because a
    /// colon comes later.
    /// </summary>
    [GeneratedRegex(@"^(?<name>[^ :=]+)(=(?<who>[^ :]+))?( \((?<notes>[^)]*)\))?:(?<text>.*)$")]
    private static partial Regex Speech();

    /// <summary>
    /// The quoted form is tried first; the other would cut it at its first space.
    /// </summary>
    [GeneratedRegex("\"[^\"]*\"|[^ ]+")]
    private static partial Regex Word();
}
