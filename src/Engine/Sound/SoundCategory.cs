namespace Velda.Engine;

/// <summary>A group of sounds that is turned down, muted and paused together.</summary>
public sealed class SoundCategory(string name)
{
    volatile float m_volume = 1f;
    volatile bool m_isMuted;
    volatile bool m_isPaused;

    public string Name { get; } = name;
    public float Volume { get => m_volume; set => m_volume = Math.Clamp(value, 0f, 1f); }
    public bool IsMuted { get => m_isMuted; set => m_isMuted = value; }
    public bool IsPaused { get => m_isPaused; set => m_isPaused = value; }

    internal float Gain => m_isMuted ? 0f : m_volume;
}
