/*
 * Plays held notes by reading a wave table once for each voice, with the voices apart in pitch,
 * place and vibrato. Play fetches the table for the pitch, computes one envelope for the whole
 * note, lets AddVoice mix each voice into the output and adds breath noise if there is any. Each
 * table holds a soft and a strong wave side by side, and Read blends them by the current
 * brightness. Pitch and brightness change once per StepFrames, the envelope glides in between, and
 * the tables stay cached for as long as the instrument lives.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Velda.Content.Sounds;

/// <summary>Everything that is bowed, blown or sung: a few voices, each slightly apart in pitch, place and vibrato.</summary>
sealed class SustainedInstrument : Instrument
{
    /// <summary>
    /// Must be a power of two, since Read wraps positions with a bit mask.
    /// </summary>
    const int TableSize = 2048;
    const int StepFrames = 32;
    const double HighestFrequency = 17_000;

    /// <summary>
    /// Keyed by cents from 440 Hz, so 220 Hz is -1200. Tables are not written to once they are
    /// made, so notes played at the same time can share them.
    /// </summary>
    readonly ConcurrentDictionary<int, Vector2[]> m_tables = new();

    /// <summary>Loudness of a harmonic by its number and frequency, once for soft and once for strong notes.</summary>
    public required Func<int, double, double> Soft { get; init; }

    public required Func<int, double, double> Strong { get; init; }

    public int Voices { get; init; } = 4;

    /// <summary>Spread of the voices in cents.</summary>
    public double Detune { get; init; } = 9;

    /// <summary>Spread of the voices from left to right, 0 to 1.</summary>
    public double Width { get; init; } = 0.7;

    /// <summary>
    /// Seconds of the rise. Envelope divides by this and by Release, so both must be above 0.
    /// </summary>
    public double Attack { get; init; } = 0.12;
    public double Release { get; init; } = 0.35;

    /// <summary>Loudness that a held note sinks to.</summary>
    public double Sustain { get; init; } = 0.9;

    /// <summary>Depth in cents.</summary>
    public double Vibrato { get; init; } = 9;

    public double VibratoRate { get; init; } = 5.2;

    /// <summary>Loudness of air or bow.</summary>
    public float Breath { get; init; }

    public override int Play(Tone tone, StereoSound output)
    {
        var frames = Math.Min(output.Frames, StereoSound.FramesOf(tone.Seconds + Release));
        var random = new Random(tone.Seed);
        // Rounding to a cent only picks the table; the voices still sound at the exact frequency.
        var table = m_tables.GetOrAdd((int)Math.Round(1200 * Math.Log2(tone.Frequency / 440)), MakeTable);
        var envelope = Envelope(tone.Seconds, frames);
        for (var voice = 0; voice < Voices; voice++)
        {
            // From -1 to 1: four voices stand at -1, -1/3, 1/3 and 1. A single one stands in the
            // middle, which also avoids dividing by 0.
            var place = Voices == 1 ? 0 : voice * 2.0 / (Voices - 1) - 1;
            AddVoice(tone, output, frames, table, envelope, place, random);
        }
        if (Breath > 0) AddBreath(tone, output, frames, envelope);
        return frames;
    }

    void AddVoice(Tone tone, StereoSound output, int frames, Vector2[] table, float[] envelope, double place, Random random)
    {
        // With a Detune of 9, the outermost voices lie 4.5 cents off, each moved by up to 1.125
        // more at random. All voices draw from one sequence, so a draw added here changes every
        // voice after it.
        var cents = place * Detune / 2 + (random.NextDouble() - 0.5) * Detune / 4;
        var basis = tone.Frequency * TableSize / StereoSound.Rate;
        var phase = (float)(random.NextDouble() * TableSize);
        var rate = VibratoRate * (0.93 + 0.14 * random.NextDouble());
        var swing = random.NextDouble() * Math.Tau;
        // Cosine and sine of this angle keep the power the same wherever a voice stands: the
        // middle gives 0.707 on both sides.
        var angle = (place * Width + 1) * Math.PI / 4;
        // Voices of unrelated phase add up in power, so the root keeps their number from changing
        // the loudness.
        var gain = tone.Strength / MathF.Sqrt(Voices);
        var (left, right) = ((float)Math.Cos(angle) * gain, (float)Math.Sin(angle) * gain);
        for (var start = 0; start < frames; start += StepFrames)
        {
            var seconds = (double)start / StereoSound.Rate;
            // Vibrato sets in after 0.15 s and reaches its full depth at 0.65 s.
            var depth = Vibrato * Math.Clamp((seconds - 0.15) / 0.5, 0, 1);
            var bend = cents + depth * Math.Sin(swing + Math.Tau * rate * seconds);
            var step = (float)(basis * Math.Pow(2, bend / 1200));
            var level = envelope[start / StepFrames];
            var change = (envelope[start / StepFrames + 1] - level) / StepFrames;
            // A note gets duller as it fades: strength 0.8 at level 0.5 gives 0.8 * 0.675 = 0.54.
            var brightness = Math.Clamp(tone.Strength * (0.35f + 0.65f * level), 0f, 1f);
            var count = Math.Min(StepFrames, frames - start);
            phase = Read(table, phase, step, brightness, level, change, output.Left.AsSpan(start, count),
                left, output.Right.AsSpan(start, count), right);
        }
    }

    static float Read(
        Vector2[] table, float phase, float step, float brightness, float level, float change,
        Span<float> left, float leftGain, Span<float> right, float rightGain)
    {
        var mix = new Vector2(1 - brightness, brightness);
        for (var i = 0; i < left.Length && i < right.Length; i++)
        {
            var at = (int)phase;
            var from = table[at & TableSize - 1];
            // Position 2047 blends into 0, as the table holds one closed swing.
            var to = table[at + 1 & TableSize - 1];
            var sample = Vector2.Dot(from + (to - from) * (phase - at), mix) * level;
            left[i] += sample * leftGain;
            right[i] += sample * rightGain;
            level += change;
            phase += step;
        }
        // Carried into the next step so that the wave goes on without a jump; wrapping keeps it
        // small enough for a float to hold the fraction.
        return phase % TableSize;
    }

    /// <summary>One value each step: a soft rise, a slow fall to the sustained level, a soft end.</summary>
    float[] Envelope(double held, int frames)
    {
        // AddVoice also reads the value after its last step. For 65 frames it starts steps at 0,
        // 32 and 64 and reads up to index 3, hence the 2 extra.
        var values = new float[frames / StepFrames + 2];
        for (var i = 0; i < values.Length; i++)
        {
            var seconds = (double)i * StepFrames / StereoSound.Rate;
            // Time stops at the release, so a note let go during its attack fades from the level
            // it had reached.
            var rise = Smooth(Math.Min(seconds, held) / Attack);
            var sunk = 1 - (1 - Sustain) * Smooth((Math.Min(seconds, held) - Attack) / 1.2);
            values[i] = (float)(rise * sunk * (1 - Smooth((seconds - held) / Release)));
        }
        return values;
    }

    static double Smooth(double part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }

    void AddBreath(Tone tone, StereoSound output, int frames, float[] envelope)
    {
        var noise = new NoiseBand(tone.Seed);
        // The air lies an octave above the note.
        noise.Tune(tone.Frequency * 2, 0.6);
        for (var i = 0; i < frames; i++)
        {
            var sample = noise.Next() * Breath * tone.Strength * envelope[i / StepFrames];
            output.Left[i] += sample;
            output.Right[i] += sample;
        }
    }

    /// <summary>One swing of the wave at a pitch in cents: the soft one and the strong one side by side.</summary>
    Vector2[] MakeTable(int cents)
    {
        var frequency = 440 * Math.Pow(2, cents / 1200.0);
        // Both waves give a harmonic the same phase, so blending them doesn't cancel any.
        return MakeWave(frequency, Soft).Zip(MakeWave(frequency, Strong), (soft, strong) => new Vector2(soft, strong)).ToArray();
    }

    static float[] MakeWave(double frequency, Func<int, double, double> spectrum)
    {
        var table = new double[TableSize];
        var power = 0.0;
        // At 440 Hz this ends with harmonic 38 at 16,720 Hz; below about 106 Hz the count of 159
        // ends it first.
        for (var harmonic = 1; harmonic * frequency < HighestFrequency && harmonic < 160; harmonic++)
        {
            var level = spectrum(harmonic, harmonic * frequency);
            if (level < 1e-5) continue;
            power += level * level;
            // Quadratic phases keep the wave from piling up into a spike.
            var phase = Math.PI * harmonic * harmonic / 24.0;
            var turn = Math.Tau * harmonic / TableSize;
            var (sine, cosine) = (Math.Sin(phase) * level, Math.Cos(phase) * level);
            var (stepSine, stepCosine) = (Math.Sin(turn), Math.Cos(turn));
            for (var i = 0; i < TableSize; i++)
            {
                table[i] += sine;
                (sine, cosine) = (sine * stepCosine + cosine * stepSine, cosine * stepCosine - sine * stepSine);
            }
        }
        // Gives each wave the same power, so that brightness changes the colour and not the
        // loudness. At least one harmonic must have passed the limits above, or there is no power
        // to divide by.
        var scale = 0.5 / Math.Sqrt(power);
        return Array.ConvertAll(table, value => (float)(value * scale));
    }
}
