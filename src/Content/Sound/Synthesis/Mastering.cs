namespace Velda.Content.Sounds;

/// <summary>Brings finished sounds to an even loudness without ever cutting a peak.</summary>
static class Mastering
{
    const float Ceiling = 0.89f;

    /// <summary>Scales a sound to a loudness in LUFS, then holds its peaks down.</summary>
    public static void Finish(StereoSound sound, double loudness)
    {
        CutRumble(sound.Left);
        CutRumble(sound.Right);
        sound.Scale((float)Math.Pow(10, (loudness - Loudness(sound)) / 20));
        HoldPeaks(sound);
    }

    /// <summary>A short sound is as loud as its loudest moment.</summary>
    public static void FinishEffect(StereoSound sound, double loudness)
    {
        sound.Scale((float)Math.Pow(10, (loudness - Decibels(Powers(sound, 0.2).Max())) / 20));
        HoldPeaks(sound);
    }

    /// <summary>The loudness of the sounding parts, weighted as ears do.</summary>
    public static double Loudness(StereoSound sound)
    {
        var blocks = Powers(sound, 0.4);
        var loudest = blocks.Max();
        return Decibels(blocks.Where(power => power >= loudest * 0.01).Average());
    }

    static double Decibels(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-10));

    static double[] Powers(StereoSound sound, double blockSeconds)
    {
        var blockFrames = Math.Min(StereoSound.FramesOf(blockSeconds), sound.Frames);
        var blocks = new double[sound.Frames / blockFrames];
        AddPower(sound.Left, blocks, blockFrames);
        AddPower(sound.Right, blocks, blockFrames);
        return blocks;
    }

    static void AddPower(float[] samples, double[] blocks, int blockFrames)
    {
        var head = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        var lows = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (var i = 0; i < blocks.Length * blockFrames; i++)
        {
            var weighted = lows.Next(head.Next(samples[i]));
            blocks[i / blockFrames] += weighted * weighted / blockFrames;
        }
    }

    static void CutRumble(float[] samples)
    {
        // A second-order high-pass at 28 Hz.
        var filter = new Biquad(0.997412, -1.994824, 0.997412, -1.994817, 0.994831);
        for (var i = 0; i < samples.Length; i++) samples[i] = (float)filter.Next(samples[i]);
    }

    static void HoldPeaks(StereoSound sound)
    {
        var ahead = StereoSound.FramesOf(0.004);
        var recovery = 1f / StereoSound.FramesOf(0.12);
        var gains = new float[sound.Frames];
        var gain = 1f;
        // Backwards, so that the gain is down before the peak comes; then forwards, so that it recovers slowly.
        for (var i = sound.Frames - 1; i >= 0; i--)
        {
            var peak = Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i]));
            gain = Math.Min(Math.Min(1f, gain + 1f / ahead), Ceiling / Math.Max(peak, Ceiling));
            gains[i] = gain;
        }
        for (var i = 0; i < sound.Frames; i++)
        {
            gain = Math.Min(gain + recovery, gains[i]);
            sound.Left[i] *= gain;
            sound.Right[i] *= gain;
        }
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double m_first, m_second;

        public double Next(double input)
        {
            var output = b0 * input + m_first;
            m_first = b1 * input - a1 * output + m_second;
            m_second = b2 * input - a2 * output;
            return output;
        }
    }
}
