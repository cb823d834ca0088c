namespace Velda.Content;

/// <summary>A piece of a drum or an effect: something that glides and fades.</summary>
abstract record Layer
{
    public double At { get; init; }

    /// <summary>Seconds until it has fallen by 60 dB.</summary>
    public double Seconds { get; init; } = 0.5;

    public double Attack { get; init; } = 0.002;
    public float Level { get; init; } = 1f;
    public float Pan { get; init; }

    public abstract void AddTo(StereoSound output, int seed, float strength = 1f);

    /// <summary>Loudness at a time: a smooth rise, then a fall that grows steadily in decibels.</summary>
    protected float Envelope(double seconds)
    {
        var rise = Attack <= 0 || seconds >= Attack ? 1 : 0.5 - 0.5 * Math.Cos(Math.PI * seconds / Attack);
        return (float)(rise * Math.Pow(10, -3 * Math.Max(0, seconds - Attack) / Seconds));
    }

    protected (int Start, int End) Span(StereoSound output)
    {
        var start = StereoSound.FramesOf(At);
        return (start, Math.Min(output.Frames, start + StereoSound.FramesOf(Attack + Seconds * 1.2)));
    }

    protected (float Left, float Right) Gains(float strength)
    {
        var angle = (Pan + 1) * MathF.PI / 4;
        return (MathF.Cos(angle) * Level * strength * 1.414f, MathF.Sin(angle) * Level * strength * 1.414f);
    }
}

/// <summary>A tone that glides from one frequency to another.</summary>
sealed record Glide(double From, double To) : Layer
{
    /// <summary>Seconds of the way; none for the whole sound.</summary>
    public double? Over { get; init; }

    /// <summary>Loudness of the second and third harmonic.</summary>
    public float Colour { get; init; }

    /// <summary>Depth in cents and turns a second of a vibrato.</summary>
    public double Wave { get; init; }

    public double WaveRate { get; init; } = 7;

    public override void AddTo(StereoSound output, int seed, float strength = 1f)
    {
        var (start, end) = Span(output);
        var (left, right) = Gains(strength);
        var phase = 0.0;
        for (var i = start; i < end; i++)
        {
            var seconds = (double)(i - start) / StereoSound.Rate;
            var way = Math.Min(1, seconds / (Over ?? Seconds * 0.6));
            var bend = Wave == 0 ? 1 : Math.Pow(2, Wave / 1200 * Math.Sin(Math.Tau * WaveRate * seconds));
            phase += Math.Tau * From * Math.Pow(To / From, way) * bend / StereoSound.Rate;
            var sample = Math.Sin(phase) + Colour * (Math.Sin(phase * 2) + 0.5 * Math.Sin(phase * 3));
            var level = Envelope(seconds) * (float)sample;
            output.Left[i] += level * left;
            output.Right[i] += level * right;
        }
    }
}

/// <summary>Noise around a frequency that moves: wind, blades, skins, paper.</summary>
sealed record Rush(double From, double To) : Layer
{
    const int TuningFrames = 16;

    public double? Over { get; init; }

    /// <summary>From 0.1 (a whistle) to 2 (open noise).</summary>
    public double Width { get; init; } = 0.8;

    /// <summary>Grains a second; 0 for an even noise.</summary>
    public double Grain { get; init; }

    public override void AddTo(StereoSound output, int seed, float strength = 1f)
    {
        var random = new Random(seed);
        var (start, end) = Span(output);
        var (left, right) = Gains(strength);
        // Each side has noise of its own, which makes it wide.
        var (leftNoise, rightNoise) = (new NoiseBand(random), new NoiseBand(random));
        var grain = 1f;
        for (var i = start; i < end; i++)
        {
            var seconds = (double)(i - start) / StereoSound.Rate;
            if ((i - start) % TuningFrames == 0)
            {
                var frequency = From * Math.Pow(To / From, Math.Min(1, seconds / (Over ?? Attack + Seconds * 0.6)));
                leftNoise.Tune(frequency, Width);
                rightNoise.Tune(frequency, Width);
            }
            var level = Envelope(seconds);
            if (Grain > 0)
            {
                if (random.NextDouble() < Grain / StereoSound.Rate) grain = 0.4f + random.NextSingle();
                grain *= 0.998f;
                level *= grain;
            }
            output.Left[i] += leftNoise.Next() * level * left;
            output.Right[i] += rightNoise.Next() * level * right;
        }
    }
}

/// <summary>A drum or another sound without a pitch of its own to choose.</summary>
sealed class DrumInstrument(params Layer[] layers) : Instrument
{
    public override int Play(Tone tone, StereoSound output)
    {
        for (var i = 0; i < layers.Length; i++) layers[i].AddTo(output, tone.Seed + i, tone.Strength);
        return Math.Min(output.Frames, layers.Max(layer => StereoSound.FramesOf(layer.At + layer.Attack + layer.Seconds * 1.2)));
    }
}
