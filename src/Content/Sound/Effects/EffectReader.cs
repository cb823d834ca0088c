/*
 * Reads a text file into a list of effects, line by line. A line in brackets opens an effect under
 * its cues, and the lines below it go to ReadLine, which changes the settings of the newest effect
 * or adds layers and notes to it. Faults in the text come out as a FormatException with file and
 * line number.
 */
using System.Globalization;

namespace Velda.Content.Sounds;

/// <summary>Reads a file of effects.</summary>
/// <remarks>
/// <code>
/// [se0001 se0100-se0104]              the cues that play it
/// loudness -24
/// play  celesta 0.8  o6 l16 d a &gt;d    notes, at "tempo" (120)
/// glide 880 1320  seconds 0.2  level 0.3  at 0.05
/// rush  900 4000  seconds 0.4  width 0.5  attack 0.1
/// </code>
/// </remarks>
static class EffectReader
{
    public static List<Effect> Read(string file)
    {
        var effects = new List<Effect>();
        // Holds the cues of the whole file, so that a cue can belong to one effect only.
        var cues = new HashSet<string>();
        var number = 0;
        try
        {
            foreach (var text in File.ReadLines(file))
            {
                // Counted before the line is looked at, so that blank lines count and a fault
                // names the right line.
                number++;
                var line = text.Split('#')[0].Trim();
                if (line == "") continue;
                var words = line.Trim('[', ']').Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                if (line[0] == '[')
                {
                    effects.Add(new Effect(words.SelectMany(Expand).ToArray()));
                    // Add returns false for a cue already seen, so this finds the first one
                    // repeated, be it from an earlier effect or from the same brackets.
                    if (Array.Find(effects[^1].Cues, cue => !cues.Add(cue)) is { } twice)
                        throw new FormatException($"{twice} stands there twice");
                }
                else ReadLine(effects[^1], words);
            }
        }
        catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException)
        {
            // Also covers a missing word, an option given twice and a line before the first
            // brackets, which fail as index or argument exceptions.
            throw new FormatException($"{file}:{number}: {e.Message}", e);
        }
        return effects;
    }

    /// <summary>"se0100-se0104" stands for all numbers between.</summary>
    static IEnumerable<string> Expand(string cues)
    {
        // A cue without a dash stands for itself. "se0100-se0104" runs from 100 to 104, both
        // included, which gives five names with the first cue's two letters and four digits.
        if (cues.Split('-') is not [var first, var last]) return [cues];
        var (from, to) = (int.Parse(first[2..]), int.Parse(last[2..]));
        return Enumerable.Range(from, to - from + 1).Select(number => $"{first[..2]}{number:0000}");
    }

    static void ReadLine(Effect effect, string[] words)
    {
        // A setting given again replaces the earlier one, while glide, rush and play add to what
        // is there.
        switch (words[0])
        {
            case "loudness": effect.Loudness = Number(words[1]); break;
            case "tempo": effect.Tempo = Number(words[1]); break;
            case "hall": effect.Hall = Number(words[1]); break;
            case "room": effect.Room = (float)Number(words[1]); break;
            case "glide": effect.Layers.Add(ReadGlide(words)); break;
            case "rush": effect.Layers.Add(ReadRush(words)); break;
            case "play":
                var (instrument, level) = (Instruments.Find(words[1]), (float)Number(words[2]));
                // Bars have four beats, and no chord is ever given, so a chord tone in the notes
                // is refused with a FormatException.
                foreach (var note in new PhraseReader(string.Join(' ', words[3..]), 4, 0, _ => null).Read())
                    effect.Notes.Add((instrument, level, note));
                break;
            default: throw new FormatException($"An effect has no \"{words[0]}\"");
        }
    }

    static Glide ReadGlide(string[] words)
    {
        var values = Values(words);
        return new Glide(Number(words[1]), Number(words[2]))
        {
            Over = values.Remove("over", out var over) ? over : null,
            Colour = (float)Take(values, "colour", 0),
            Wave = Take(values, "wave", 0),
            WaveRate = Take(values, "waverate", 7),
            At = Take(values, "at", 0),
            Seconds = Take(values, "seconds", 0.5),
            Attack = Take(values, "attack", 0.002),
            Level = (float)Take(values, "level", 1),
            Pan = (float)Take(values, "pan", 0, isLast: true),
        };
    }

    /// <summary>
    /// Takes "width" and "grain" where a glide takes "colour", "wave" and "waverate", so those
    /// three are refused here.
    /// </summary>
    static Rush ReadRush(string[] words)
    {
        var values = Values(words);
        return new Rush(Number(words[1]), Number(words[2]))
        {
            Over = values.Remove("over", out var over) ? over : null,
            Width = Take(values, "width", 0.8),
            Grain = Take(values, "grain", 0),
            At = Take(values, "at", 0),
            Seconds = Take(values, "seconds", 0.5),
            Attack = Take(values, "attack", 0.002),
            Level = (float)Take(values, "level", 1),
            Pan = (float)Take(values, "pan", 0, isLast: true),
        };
    }

    static Dictionary<string, double> Values(string[] words)
    {
        var values = new Dictionary<string, double>();
        // The keyword and its two numbers fill places 0 to 2, so pairs of name and value begin at
        // 3. In "glide 880 1320 seconds 0.2 level 0.3" the names stand at 3 and 5.
        for (var i = 3; i < words.Length; i += 2) values.Add(words[i], Number(words[i + 1]));
        return values;
    }

    /// <summary>
    /// Removes what it reads, so anything left at the last call is an unknown name. Initializers
    /// run in the order written, so the call with isLast must stay at the end.
    /// </summary>
    static double Take(Dictionary<string, double> values, string name, double otherwise, bool isLast = false)
    {
        var value = values.Remove(name, out var given) ? given : otherwise;
        if (isLast && values.Count > 0) throw new FormatException($"\"{values.Keys.First()}\" has no meaning here");
        return value;
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the current culture is.
    /// </summary>
    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
