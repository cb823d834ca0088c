/*
 * Parses a chord symbol into pitch classes, from which pitches above a given floor are picked. The
 * constructor splits the symbol by the pattern, finds its kind in the table and turns it to the
 * root.
 */
using System.Text.RegularExpressions;

namespace Velda.Content.Sounds;

/// <summary>A chord by its usual symbol, such as Dm, Bbmaj7, E7b9 or F/A.</summary>
sealed partial class Chord
{
    /// <summary>
    /// Semitones above the root, within one octave, so a ninth stands as 2. "9", "m9" and "maj9"
    /// leave out the fifth, and "7b9" the root.
    /// </summary>
    static readonly Dictionary<string, int[]> s_kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["aug"] = [0, 4, 8],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 2, 4, 7],
        ["madd9"] = [0, 2, 3, 7],
        ["9"] = [0, 2, 4, 10],
        ["m9"] = [0, 2, 3, 10],
        ["7b9"] = [1, 4, 7, 10],
        ["maj9"] = [0, 2, 4, 11],
    };

    readonly int[] m_tones;

    public Chord(string symbol)
    {
        var match = Pattern().Match(symbol);
        if (!match.Success || !s_kinds.TryGetValue(match.Groups[2].Value, out var kind))
            throw new FormatException($"\"{symbol}\" is no known chord");
        Root = PitchClass(match.Groups[1].Value);
        Bass = match.Groups[3].Success ? PitchClass(match.Groups[3].Value) : Root;
        // Takes a lowered or raised fifth from the kind, or 7 where the kind has none.
        Fifth = (Root + kind.FirstOrDefault(tone => tone is 6 or 7 or 8, 7)) % 12;
        m_tones = kind.Select(tone => (Root + tone) % 12).Distinct().Order().ToArray();
    }

    /// <summary>Pitch classes from 0 (C) to 11 (B).</summary>
    public int Root { get; }

    public int Bass { get; }
    public int Fifth { get; }

    /// <summary>The chord's tone with the given number, counted up from a lowest pitch.</summary>
    public int ToneAbove(int lowest, int number)
    {
        // Number 0 is the first chord tone at or above lowest. For C from 48, number 1 gives 52,
        // and number 3 reaches the next octave at 60.
        for (var pitch = lowest; ; pitch++)
            if (m_tones.Contains(pitch % 12) && number-- == 0) return pitch;
    }

    /// <summary>
    /// Returns lowest itself if it fits. From 40, pitch class 0 gives 48.
    /// </summary>
    public static int NextAbove(int lowest, int pitchClass) => lowest + (pitchClass - lowest % 12 + 12) % 12;

    static int PitchClass(string name)
    {
        // Each letter's place in the string is its pitch class. Adding 12 keeps Cb from going
        // below zero: it becomes 11.
        var natural = "C D EF G A B".IndexOf(name[0]);
        return (natural + (name.EndsWith('#') ? 1 : name.EndsWith('b') ? -1 : 0) + 12) % 12;
    }

    [GeneratedRegex("^([A-G][#b]?)([a-z0-9]*)(?:/([A-G][#b]?))?$")]
    private static partial Regex Pattern();
}
