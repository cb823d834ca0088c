/*
 * Turns the text of a score into notes with fixed places in time. Read runs two passes on one
 * reader: ReadLines stores settings, parts and sections, then PlaySections walks the play list and
 * adds each section's notes to the parts of m_score. m_score.End is the cursor of the second pass,
 * the tick where the section being played starts, and it moves on only when that section is done.
 * Both passes keep m_lineNumber up to date so that Read can name the place of an error.
 */
using System.Globalization;

namespace Velda.Content.Sounds;

/// <summary>
/// Reads a score file: settings and parts first, then sections of lines, each for one part.
/// </summary>
/// <remarks>
/// <code>
/// tempo 96
/// meter 3
/// play  Intro Theme Bridge Theme2
/// loop  Theme
/// part  melody musicbox level 0.9 pan 0.2 room 0.4 floor c5
///
/// [Theme]
/// chords  Dm | Gm7 C7:1 | F
/// melody  o5 a2 f4 | e4 d2 | c2.
/// harp    * A8 B C D C B |        (from the star on it repeats to the section's end)
///
/// [Theme2 from Theme]             (its own lines replace those of Theme, "-" silences a part)
/// </code>
/// The phrases are told by <see cref="PhraseReader"/>. A chord lasts a whole bar, or an equal share of it, or the beats after its colon.
/// </remarks>
sealed class ScoreReader
{
    /// <summary>
    /// Keeps its place in the file, since chords and phrases are parsed only after the whole file
    /// is read.
    /// </summary>
    sealed record Line(int Number, string Text);

    sealed record Section(Dictionary<string, List<Line>> Lines);

    readonly string m_file;
    readonly Score m_score = new();
    readonly Dictionary<string, Section> m_sections = [];
    /// <summary>
    /// Starts count from the beginning of the piece, not of the section. Entries stay after their
    /// section, so a section without chords goes on with the last chord before it.
    /// </summary>
    readonly List<(int Start, Chord Chord)> m_chords = [];
    int m_meter = 4;
    string[] m_play = [];
    string? m_loop;
    int m_lineNumber;

    ScoreReader(string file) => m_file = file;

    public static Score Read(string file)
    {
        var reader = new ScoreReader(file);
        try
        {
            reader.ReadLines(File.ReadAllLines(file));
            reader.PlaySections();
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException or ArgumentException)
        {
            throw new FormatException($"{reader.m_file}:{reader.m_lineNumber}: {e.Message}", e);
        }
        return reader.m_score;
    }

    void ReadLines(string[] lines)
    {
        Section? section = null;
        for (var i = 0; i < lines.Length; i++)
        {
            m_lineNumber = i + 1;
            var line = lines[i].Trim();
            if (line == "" || line[0] == '#') continue;
            if (line[0] == '[') section = StartSection(line.Trim('[', ']').Split(' ', StringSplitOptions.RemoveEmptyEntries));
            else
            {
                var words = line.Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
                if (section == null) ReadSetting(words[0], words[1]);
                else Own(section, words[0]).Add(new Line(m_lineNumber, words[1]));
            }
        }
    }

    /// <summary>
    /// Sections are equal only if they hold the same dictionary object, so adding lines doesn't
    /// change their hash.
    /// </summary>
    readonly HashSet<(Section, string)> m_owned = [];

    /// <summary>The section's own lines of a part; the first one drops those taken over from another section.</summary>
    List<Line> Own(Section section, string part)
    {
        // A new list is set instead of clearing the old one, because a section made with "from"
        // shares its lists with the section it was copied from.
        if (m_owned.Add((section, part))) section.Lines[part] = [];
        return section.Lines[part];
    }

    Section StartSection(string[] words)
    {
        // Copies the dictionary but not the lists, and takes the other section as read so far,
        // which must therefore stand earlier in the file.
        var lines = words.Length == 3 && words[1] == "from" ? new Dictionary<string, List<Line>>(m_sections[words[2]].Lines) : [];
        return m_sections[words[0]] = new Section(lines);
    }

    void ReadSetting(string name, string value)
    {
        switch (name)
        {
            case "tempo": m_score.Tempo = Number(value); break;
            case "hall": m_score.Hall = Number(value); break;
            case "loudness": m_score.Loudness = Number(value); break;
            case "meter": m_meter = (int)Number(value); break;
            case "play": m_play = value.Split(' ', StringSplitOptions.RemoveEmptyEntries); break;
            case "loop": m_loop = value; break;
            case "part": m_score.Parts.Add(ReadPart(value.Split(' ', StringSplitOptions.RemoveEmptyEntries))); break;
            default: throw new FormatException($"There is no setting \"{name}\"");
        }
    }

    static ScorePart ReadPart(string[] words)
    {
        var part = new ScorePart(words[0], Instruments.Find(words[1]));
        for (var i = 2; i + 1 < words.Length; i += 2)
            switch (words[i])
            {
                case "level": part.Level = (float)Number(words[i + 1]); break;
                case "pan": part.Pan = (float)Number(words[i + 1]); break;
                case "room": part.Room = (float)Number(words[i + 1]); break;
                case "floor": part.Floor = ReadFloor(words[i + 1]); break;
                default: throw new FormatException($"A part has no \"{words[i]}\"");
            }
        return part;
    }

    /// <summary>
    /// Turns "c5" into the phrase "o5c" and takes the pitch of its first note; the last character
    /// alone is the octave.
    /// </summary>
    static int ReadFloor(string pitch) => new PhraseReader($"o{pitch[^1]}{pitch[..^1]}", 4, 0, _ => null).Read()[0].Pitch;

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    void PlaySections()
    {
        foreach (var name in m_play)
        {
            // Only the first time counts: with "Intro Theme Bridge Theme" the piece goes back to
            // the first Theme.
            if (name == m_loop && m_score.LoopStart < 0) m_score.LoopStart = m_score.End;
            var section = m_sections[name];
            // Chords come first because phrases look them up, and because a star repeats up to the
            // length known by then.
            var length = section.Lines.TryGetValue("chords", out var chords) ? ReadChords(chords) : 0;
            foreach (var (part, lines) in section.Lines)
                if (part != "chords") length = Math.Max(length, ReadPhrases(part, lines, length));
            m_score.End += length;
        }
        if (m_loop != null && m_score.LoopStart < 0) throw new FormatException($"The section \"{m_loop}\" is not played");
    }

    int ReadChords(List<Line> lines)
    {
        var bar = m_meter * Note.TicksPerBeat;
        var at = 0;
        foreach (var line in lines)
        {
            m_lineNumber = line.Number;
            // Empty entries are dropped, so a bar line at the end of a line adds no bar.
            foreach (var text in line.Text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            {
                var symbols = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                var next = at;
                foreach (var symbol in symbols)
                {
                    var words = symbol.Split(':');
                    m_chords.Add((m_score.End + next, new Chord(words[0])));
                    // With a meter of 4, "Dm:3 G7" starts G7 three beats into the bar and "Dm G7"
                    // two beats into it. Shares are rounded down, but the loss doesn't add up,
                    // since the next bar starts from at.
                    next += words.Length > 1 ? (int)(Number(words[1]) * Note.TicksPerBeat) : bar / symbols.Length;
                }
                at += bar;
            }
        }
        return at;
    }

    int ReadPhrases(string name, List<Line> lines, int sectionLength)
    {
        var part = m_score.Parts.Find(part => part.Name == name) ?? throw new FormatException($"There is no part \"{name}\"");
        m_lineNumber = lines[0].Number;
        if (lines[0].Text == "-") return 0;

        var text = string.Join(' ', lines.Select(line => line.Text));
        var star = text.IndexOf('*');
        var position = Play(part, lines, star < 0 ? text : text[..star], 0, int.MaxValue);
        while (star >= 0 && position < sectionLength)
        {
            // Blanks keep the places in the text the same.
            var next = Play(part, lines, new string(' ', star + 1) + text[(star + 1)..], position, sectionLength);
            // Without progress the loop would never end.
            if (next == position) throw new FormatException("Nothing stands after the star");
            position = Math.Min(next, sectionLength);
        }
        return position;
    }

    /// <summary>
    /// The phrase counts its places from 0, and offset moves them to where this round starts in the
    /// section. Notes that start at or after limit are dropped; one that starts before it keeps its
    /// length.
    /// </summary>
    int Play(ScorePart part, List<Line> lines, string text, int offset, int limit)
    {
        var start = m_score.End + offset;
        var reader = new PhraseReader(text, m_meter, part.Floor, at => ChordAt(start + at));
        try
        {
            foreach (var note in reader.Read())
                if (offset + note.Start < limit) part.Notes.Add(note with { Start = start + note.Start });
        }
        catch (FormatException)
        {
            m_lineNumber = LineAt(lines, reader.TextPosition);
            throw;
        }
        return offset + reader.Position;
    }

    /// <summary>
    /// In the joined text each line takes its length plus one blank. With lines of 5 and 8
    /// characters, position 9 leaves 9 - 6 = 3 after the first and 3 - 9 = -6 after the second, so
    /// the second is meant.
    /// </summary>
    static int LineAt(List<Line> lines, int textPosition)
    {
        foreach (var line in lines)
            if ((textPosition -= line.Text.Length + 1) <= 0) return line.Number;
        return lines[^1].Number;
    }

    Chord? ChordAt(int position) => m_chords.FindLast(entry => entry.Start <= position).Chord;
}
