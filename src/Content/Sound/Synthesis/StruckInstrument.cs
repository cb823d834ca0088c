using System.Numerics;
using System.Runtime.InteropServices;

namespace Velda.Content.Sounds;

/// <summary>One ringing partial: its frequency and loudness as multiples, and the seconds in which it falls by 60 dB.</summary>
readonly record struct Partial(double Ratio, double Level, double Decay);

/// <summary>Everything that is struck or plucked and rings out: piano, harp, bells, music box, kettle drums.</summary>
sealed class StruckInstrument : Instrument
{
    const double QuietestLevel = 0.0003;
    const double HighestFrequency = 18_000;

    /// <summary>The partials at a frequency, struck with full strength.</summary>
    public required Func<double, IEnumerable<Partial>> Partials { get; init; }

    /// <summary>How much duller a soft note is.</summary>
    public double Softness { get; init; } = 1.2;

    /// <summary>Difference between the two strings of a note, in cents; they sound left and right.</summary>
    public double Detune { get; init; } = 1.5;

    public double Attack { get; init; } = 0.002;

    /// <summary>Seconds in which a note falls by 60 dB once it is let go; none for instruments that ring on.</summary>
    public double? Damping { get; init; }

    /// <summary>Loudness of the hammer or finger.</summary>
    public float Knock { get; init; }

    public double KnockFrequency { get; init; } = 1200;

    public override int Play(Tone tone, StereoSound output)
    {
        var random = new Random(tone.Seed);
        var frames = 0;
        foreach (var partial in Partials(tone.Frequency))
        {
            var frequency = tone.Frequency * partial.Ratio;
            if (frequency > HighestFrequency) continue;
            var dullness = Math.Exp(-Softness * (1 - tone.Strength) * Math.Log2(Math.Max(1, partial.Ratio)));
            var level = partial.Level * tone.Strength * dullness;
            if (level < QuietestLevel) continue;
            var length = Math.Min(output.Frames, StereoSound.FramesOf(partial.Decay * Math.Log10(level / QuietestLevel) / 3));
            if (Damping is { } damping) length = Math.Min(length, StereoSound.FramesOf(tone.Seconds + damping));
            var apart = Math.Pow(2, Detune / 2400);
            // Every sine begins at 0, so that no note starts with a thud; the overtones' signs make it wide.
            var sign = partial.Ratio > 1.6 && random.Next(2) == 0 ? -1 : 1;
            Ring(output.Left.AsSpan(0, length), frequency / apart, level, partial.Decay);
            Ring(output.Right.AsSpan(0, length), frequency * apart, level * sign, partial.Decay);
            frames = Math.Max(frames, length);
        }
        if (Knock > 0) frames = Math.Max(frames, AddKnock(output, tone.Strength, random));
        Shape(output.Left.AsSpan(0, frames), tone.Seconds);
        Shape(output.Right.AsSpan(0, frames), tone.Seconds);
        return frames;
    }

    /// <summary>Adds a decaying sine by turning a pointer; as many samples at once as the machine allows.</summary>
    static void Ring(Span<float> output, double frequency, double level, double decay)
    {
        var turn = Math.Tau * frequency / StereoSound.Rate;
        var fall = Math.Pow(10, -3 / (decay * StereoSound.Rate));
        var lanes = Vector<float>.Count;
        Span<float> sines = stackalloc float[lanes], cosines = stackalloc float[lanes];
        for (var i = 0; i < lanes; i++)
        {
            var size = level * Math.Pow(fall, i);
            (sines[i], cosines[i]) = ((float)(size * Math.Sin(turn * i)), (float)(size * Math.Cos(turn * i)));
        }
        var sine = new Vector<float>(sines);
        var cosine = new Vector<float>(cosines);
        var stepFall = Math.Pow(fall, lanes);
        var stepSine = new Vector<float>((float)(stepFall * Math.Sin(turn * lanes)));
        var stepCosine = new Vector<float>((float)(stepFall * Math.Cos(turn * lanes)));
        foreach (ref var samples in MemoryMarshal.Cast<float, Vector<float>>(output))
        {
            samples += sine;
            (sine, cosine) = (sine * stepCosine + cosine * stepSine, cosine * stepCosine - sine * stepSine);
        }
    }

    int AddKnock(StereoSound output, float strength, Random random)
    {
        var frames = Math.Min(output.Frames, StereoSound.FramesOf(0.06));
        var (smooth, rough) = (0f, 0f);
        var pass = (float)(1 - Math.Exp(-Math.Tau * KnockFrequency / StereoSound.Rate));
        for (var i = 0; i < frames; i++)
        {
            var noise = random.NextSingle() * 2 - 1;
            smooth += (noise - smooth) * pass;
            rough += (smooth - rough) * pass * 0.2f;
            var sample = (smooth - rough) * Knock * strength * strength * MathF.Exp(-i / (0.008f * StereoSound.Rate));
            output.Left[i] += sample;
            output.Right[i] += sample;
        }
        return frames;
    }

    void Shape(Span<float> samples, double seconds)
    {
        var attack = Math.Min(samples.Length, StereoSound.FramesOf(Attack));
        for (var i = 0; i < attack; i++) samples[i] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / attack);
        var ending = samples.Length - Math.Min(samples.Length, 512);
        for (var i = ending; i < samples.Length; i++) samples[i] *= (float)(samples.Length - i) / (samples.Length - ending);
        if (Damping is not { } damping) return;
        var fall = (float)Math.Pow(10, -3 / (damping * StereoSound.Rate));
        var gain = 1f;
        for (var i = StereoSound.FramesOf(seconds); i < samples.Length; i++) samples[i] *= gain *= fall;
    }
}
