namespace Velda.Content.Sounds;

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

    /// <summary>Loudness and pitch change in steps of so many frames; between them, loudness moves evenly.</summary>
    protected const int StepFrames = 16;

    /// <summary>Loudness at a frame: a smooth rise, then a fall that grows steadily in decibels.</summary>
    protected float Envelope(int frame)
    {
        var seconds = (double)frame / StereoSound.Rate;
        if (seconds < Attack) return (float)(0.5 - 0.5 * Math.Cos(Math.PI * seconds / Attack));
        return (float)Math.Pow(10, -3 * (seconds - Attack) / Seconds);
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
        var phase = 0f;
        for (var step = start; step < end; step += StepFrames)
        {
            var turn = (float)(Math.Tau * Frequency((double)(step - start) / StereoSound.Rate) / StereoSound.Rate);
            var level = Envelope(step - start);
            var change = (Envelope(step - start + StepFrames) - level) / StepFrames;
            for (var i = step; i < Math.Min(end, step + StepFrames); i++)
            {
                phase += turn;
                var sample = MathF.Sin(phase);
                if (Colour > 0) sample += Colour * (MathF.Sin(phase * 2) + 0.5f * MathF.Sin(phase * 3));
                output.Left[i] += sample * level * left;
                output.Right[i] += sample * level * right;
                level += change;
            }
            phase %= MathF.Tau;
        }
    }

    double Frequency(double seconds)
    {
        var bend = Wave == 0 ? 1 : Math.Pow(2, Wave / 1200 * Math.Sin(Math.Tau * WaveRate * seconds));
        return From * Math.Pow(To / From, Math.Min(1, seconds / (Over ?? Seconds * 0.6))) * bend;
    }
}

/// <summary>Noise around a frequency that moves: wind, blades, skins, paper.</summary>
sealed record Rush(double From, double To) : Layer
{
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
        var (leftNoise, rightNoise) = (new NoiseBand(seed), new NoiseBand(seed + 7919));
        var grain = 1f;
        for (var step = start; step < end; step += StepFrames)
        {
            var seconds = (double)(step - start) / StereoSound.Rate;
            var frequency = From * Math.Pow(To / From, Math.Min(1, seconds / (Over ?? Attack + Seconds * 0.6)));
            leftNoise.Tune(frequency, Width);
            rightNoise.Tune(frequency, Width);
            var level = Envelope(step - start);
            var change = (Envelope(step - start + StepFrames) - level) / StepFrames;
            for (var i = step; i < Math.Min(end, step + StepFrames); i++)
            {
                if (Grain > 0)
                {
                    if (random.NextDouble() < Grain / StereoSound.Rate) grain = 0.4f + random.NextSingle();
                    grain *= 0.998f;
                }
                output.Left[i] += leftNoise.Next() * level * grain * left;
                output.Right[i] += rightNoise.Next() * level * grain * right;
                level += change;
            }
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
