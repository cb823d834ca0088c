namespace Velda.Engine;

/// <summary>Plays cues by name, one at a time: a new one takes the old one's place.</summary>
public sealed class SoundSource : SceneComponent
{
    Playback? m_playback;
    float m_volume = 1f;
    (float Level, float Offset)[]? m_sends;

    [SceneField] public string SheetName { get; set; } = "";
    [SceneField] public string CueName { get; set; } = "";
    [SceneField] public bool Loops { get; set; }

    [SceneField]
    public float Volume
    {
        get => m_volume;
        set
        {
            m_volume = value;
            if (m_playback != null) m_playback.Volume = value;
        }
    }

    /// <summary>Seconds that a replaced sound takes to fade out.</summary>
    public double FadeOut { get; set; }

    /// <summary>Seconds that a new sound takes to fade in.</summary>
    public double FadeIn { get; set; }

    /// <summary>Seconds until a new sound begins.</summary>
    public double Delay { get; set; }

    /// <summary>The sound that was started last.</summary>
    public Playback? Playback => m_playback;

    public SoundStatus Status => m_playback?.Status ?? SoundStatus.Stopped;

    public bool IsPaused
    {
        get => m_playback is { IsPaused: true };
        set
        {
            if (m_playback != null) m_playback.IsPaused = value;
        }
    }

    /// <summary>Starts the named cue; one that is not registered gives the status <see cref="SoundStatus.Error"/>.</summary>
    public Playback Play()
    {
        m_playback?.Stop(FadeOut);
        var cue = SoundSystem.FindCue(SheetName, CueName);
        m_playback = cue == null
            ? Velda.Engine.Playback.Failed
            : SoundSystem.Mixer.Start(cue, SoundSystem.Category(cue.Category), Loops, FadeIn, Delay, m_volume);
        ApplySends();
        return m_playback;
    }

    /// <summary>How much of its sounds goes to an effect bus: the level and the offset together. What is not given stays.</summary>
    public void SetBusSend(int busId, float? level = null, float? offset = null)
    {
        m_sends ??= new (float, float)[EffectBus.MostBuses];
        m_sends[busId] = (level ?? m_sends[busId].Level, offset ?? m_sends[busId].Offset);
        ApplySends();
    }

    void ApplySends()
    {
        if (m_sends != null && m_playback is { Status: SoundStatus.Playing })
            m_playback.SendLevels = Array.ConvertAll(m_sends, static send => Math.Clamp(send.Level + send.Offset, 0f, 1f));
    }

    public void Stop() => m_playback?.Stop();

    protected override void OnDisabled() => Stop();
}
