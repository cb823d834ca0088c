using System.Globalization;

namespace Velda.Engine;

/// <summary>An echo: what sounds send to it comes back after a while, again and again and ever fainter.</summary>
/// <param name="feedback">The part of each echo that comes back once more.</param>
public sealed class EffectBus(float seconds, float feedback)
{
    public const int MostBuses = 8;

    /// <summary>Stereo samples on their way round.</summary>
    readonly float[] m_ring = new float[2 * Math.Max(1, (int)(seconds * SoundMixer.SampleRate))];
    readonly float m_feedback = Math.Clamp(feedback, 0f, 0.95f);
    float[] m_sent = [];
    int m_place;

    /// <summary>The text "seconds/feedback".</summary>
    public static EffectBus Parse(string text) => text.Split('/') is [var seconds, var feedback]
        ? new(float.Parse(seconds, CultureInfo.InvariantCulture), float.Parse(feedback, CultureInfo.InvariantCulture))
        : throw new FormatException($"\"{text}\" is no effect bus.");

    internal void Send(ReadOnlySpan<float> samples, float level)
    {
        if (m_sent.Length < samples.Length) Array.Resize(ref m_sent, samples.Length);
        for (var i = 0; i < samples.Length; i++) m_sent[i] += samples[i] * level;
    }

    /// <summary>Adds the echoes that are due, and takes in what was sent since the last time.</summary>
    internal void Return(Span<float> mix)
    {
        for (var i = 0; i < mix.Length; i++, m_place = (m_place + 1) % m_ring.Length)
        {
            mix[i] += m_ring[m_place];
            m_ring[m_place] = m_ring[m_place] * m_feedback + (i < m_sent.Length ? m_sent[i] : 0f);
        }
        Array.Clear(m_sent);
    }
}
