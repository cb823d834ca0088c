namespace Velda.Content.Sounds;

/// <summary>What a note asks of an instrument: frequency in Hertz, length in seconds, strength from 0 to 1.</summary>
readonly record struct Tone(double Frequency, double Seconds, float Strength, int Seed);

/// <summary>Makes single notes heard. Instances are shared by all pieces and keep no state of a note.</summary>
abstract class Instrument
{
    /// <summary>Levels the instruments against each other.</summary>
    public float Level { get; init; } = 1f;

    /// <summary>Fills the cleared output from its start and says how many frames it used.</summary>
    public abstract int Play(Tone tone, StereoSound output);
}
