namespace Velda.Content.Sounds;

/// <summary>Noise of a steady loudness around a frequency.</summary>
struct NoiseBand(int seed)
{
    const double Loudness = 0.5;

    uint m_state = (uint)seed * 2654435761 + 1;
    float m_first, m_second, m_turn, m_width, m_damping, m_gain;

    /// <summary>Width from 0.1 (a whistle) to 2 (open noise). Need not be called for every sample.</summary>
    public void Tune(double frequency, double width)
    {
        frequency = Math.Min(frequency, 16_000);
        m_turn = (float)Math.Tan(Math.PI * frequency / StereoSound.Rate);
        m_width = (float)width;
        m_damping = 1 / (1 + m_turn * (m_turn + m_width));
        m_gain = (float)(Loudness * width / Math.Sqrt(Math.PI * width * frequency / StereoSound.Rate));
    }

    public float Next()
    {
        m_state = m_state * 1664525 + 1013904223;
        var noise = (int)m_state / 2147483648f;
        var band = m_damping * (m_first + m_turn * (noise - m_second));
        var low = m_second + m_turn * band;
        m_first = 2 * band - m_first;
        m_second = 2 * low - m_second;
        return band * m_gain;
    }
}
