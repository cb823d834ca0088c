using System.Globalization;
using Velda.Engine;

namespace Velda.Content.Sounds;

/// <summary>Reads who speaks and what is said, and finds the words for the name of a voice cue.</summary>
/// <remarks>
/// In "lines", "[glad] 100121 100060-100080" is followed by what is said in the lines of those numbers; "*" marks what is said
/// in stories, in turn.
/// </remarks>
sealed class VoiceReader
{
    const double Loudness = -20;
    const float Room = 0.12f;
    const int TitleLine = 100010;

    readonly Dictionary<string, Speaker> m_speakers;
    readonly Dictionary<int, string> m_lines = [];
    readonly List<string> m_stories = [];

    public VoiceReader(string folder)
    {
        m_speakers = Rows(Path.Combine(folder, "speakers"), ReadSpeaker).ToDictionary(speaker => speaker.Number);
        string[] heading = [];
        Rows(Path.Combine(folder, "lines"), line =>
        {
            if (line[0] == '[') heading = line[(line.IndexOf(']') + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            else foreach (var numbers in heading) Say(numbers, line);
            return line;
        }).Count();
    }

    /// <summary>The speaker's number and the line's make the name: cv1001_300050. In stories, the episode's stands between.</summary>
    public CueSource? Find(string cue)
    {
        if (cue.Split('_') is not [{ Length: 6 } voice, .., var line] || !m_speakers.TryGetValue(voice[2..], out var speaker)
            || !int.TryParse(line, out var number))
            return null;
        var words = cue.Contains("_ep", StringComparison.Ordinal) ? WordsInStories(number) : WordsOf(number);
        return words == null ? null : new CueSource($"{speaker}{words}", [nameof(VoiceReader)], () => Record(speaker, words));
    }

    /// <summary>Lines between the tens are other takes of the one before.</summary>
    string? WordsOf(int number) => m_lines.GetValueOrDefault(number) ?? m_lines.GetValueOrDefault(number / 10 * 10);

    /// <summary>Line 0 is the call of the title.</summary>
    string WordsInStories(int number) => number == 0 ? m_lines[TitleLine] : m_stories[number / 10 % m_stories.Count];

    static SoundWave Record(Speaker speaker, string words)
    {
        var sound = Speech.Speak(speaker, words, seed: words.Length);
        var hall = new StereoSound(sound.Frames);
        hall.Add(sound, 0, sound.Frames, Room, Room);
        new Hall(0.5).Fill(hall);
        sound.Add(hall, 0, sound.Frames, 1f, 1f);
        sound.FadeEnd(0.03);
        Mastering.FinishEffect(sound, Loudness);
        return SoundWave.Encode(sound.Left, 1);
    }

    void Say(string numbers, string words)
    {
        if (numbers == "*")
        {
            m_stories.Add(words);
            return;
        }
        var ends = numbers.Split('-').Select(int.Parse).ToArray();
        for (var number = ends[0]; number <= ends[^1]; number++) m_lines.TryAdd(number, words);
    }

    static Speaker ReadSpeaker(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var values = words[1..].Select(word => double.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        return new Speaker(words[0], values[0], values[1], values[2], values[3]);
    }

    static IEnumerable<T> Rows<T>(string file, Func<string, T> read)
    {
        var number = 0;
        foreach (var text in File.ReadLines(file))
        {
            number++;
            var line = text.Split('#')[0].Trim();
            if (line == "") continue;
            T row;
            try
            {
                row = read(line);
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
            {
                throw new FormatException($"{file}:{number}: {e.Message}", e);
            }
            yield return row;
        }
    }
}
