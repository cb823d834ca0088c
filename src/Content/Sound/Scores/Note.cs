namespace Velda.Content.Sounds;

/// <summary>One note of a score: places and lengths in ticks, pitch as a MIDI number, strength from 0 to 1.</summary>
readonly record struct Note(int Start, int Length, int Pitch, float Strength)
{
    public const int TicksPerBeat = 960;

    public int End => Start + Length;

    public static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);
}
