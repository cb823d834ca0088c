/*
 * Replaces a sound, in place, by its echoes alone. Each channel is smeared by Spread and held back
 * by Delay, then runs frame by frame through eight ring buffers whose outputs are damped, mixed
 * and fed back. The buffers keep their content after Fill, so a second call on the same instance
 * starts with what the first left in them.
 */
namespace Velda.Content.Sounds;

/// <summary>The room that music and effects sound in: eight echoes that feed each other and grow duller.</summary>
sealed class Hall
{
    const int Lines = 8;
    const double BeforeFirstEcho = 0.016;

    /// <summary>
    /// Primes, so that echoes of different lines seldom fall together. There must be as many as
    /// Lines says.
    /// </summary>
    static readonly int[] s_lengths = [1447, 1693, 1931, 2207, 2459, 2711, 2999, 3251];
    static readonly int[] s_spreading = [229, 347, 521, 743];

    readonly float[][] m_lines = Array.ConvertAll(s_lengths, length => new float[length]);
    readonly float[] m_gains;
    readonly float m_damping;

    public Hall(double seconds, double damping = 0.32)
    {
        // A line that takes a tenth of the given seconds gets 10^-0.3, about 0.5; ten rounds then
        // make 0.001, which is -60 dB.
        m_gains = Array.ConvertAll(s_lengths, length => (float)Math.Pow(10, -3 * length / (seconds * StereoSound.Rate)));
        m_damping = (float)damping;
    }

    /// <summary>Turns what was sent to the hall into what comes back from it.</summary>
    public void Fill(StereoSound sound)
    {
        Spread(sound.Left, 0);
        // The offset lengthens the buffers, so both sides are smeared differently even if they
        // carry the same sound.
        Spread(sound.Right, 23);
        Delay(sound.Left);
        Delay(sound.Right);

        Span<int> at = stackalloc int[Lines];
        Span<float> taps = stackalloc float[Lines], dull = stackalloc float[Lines];
        at.Clear();
        dull.Clear();
        for (var i = 0; i < sound.Frames; i++)
        {
            var sum = 0f;
            for (var line = 0; line < Lines; line++)
            {
                var tap = m_lines[line][at[line]];
                dull[line] = tap + (dull[line] - tap) * m_damping;
                taps[line] = dull[line] * m_gains[line];
                sum += taps[line];
            }
            // For a single tap of 1, sum becomes 0.25 and the lines get back 0.75 once and -0.25
            // seven times, whose squares add up to 1 again.
            sum *= 2f / Lines;
            var (left, right) = (sound.Left[i], sound.Right[i]);
            for (var line = 0; line < Lines; line++)
            {
                // Every line hears all others: the reflection keeps the energy and mixes it.
                m_lines[line][at[line]] = ((line & 1) == 0 ? left : right) * 0.5f + taps[line] - sum;
                if (++at[line] == s_lengths[line]) at[line] = 0;
            }
            sound.Left[i] = taps[0] - taps[2] + taps[4] - taps[6] + 0.4f * (taps[1] - taps[5]);
            sound.Right[i] = taps[1] - taps[3] + taps[5] - taps[7] + 0.4f * (taps[0] - taps[4]);
        }
    }

    /// <summary>Smears each impulse into many, so that plucked notes don't rattle.</summary>
    static void Spread(float[] samples, int offset)
    {
        const float gain = 0.62f;
        foreach (var length in s_spreading)
        {
            var line = new float[length + offset];
            var at = 0;
            foreach (ref var sample in samples.AsSpan())
            {
                var delayed = line[at];
                var entering = sample + delayed * gain;
                line[at] = entering;
                sample = delayed - entering * gain;
                if (++at == line.Length) at = 0;
            }
        }
    }

    static void Delay(float[] samples)
    {
        // A sound shorter than the delay becomes silence, and what is pushed past the end is lost.
        var frames = Math.Min(samples.Length, StereoSound.FramesOf(BeforeFirstEcho));
        Array.Copy(samples, 0, samples, frames, samples.Length - frames);
        samples.AsSpan(0, frames).Clear();
    }
}
