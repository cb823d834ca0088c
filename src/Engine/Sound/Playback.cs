namespace Velda.Engine;

/// <summary>What a sound does.</summary>
public enum SoundStatus
{
    Stopped = 0,
    Preparing = 1,
    Playing = 2,
    Ended = 3,
    Error = 4,
}

/// <summary>One sounding of a cue, from its start to its end.</summary>
/// <remarks>The game's thread sets and reads, the sound device's thread advances: every shared field is written whole.</remarks>
public sealed class Playback
{
    readonly WaveReader? m_reader;
    readonly SoundCategory m_category;
    readonly float m_cueVolume;
    volatile SoundStatus m_status;
    volatile float m_volume = 1f;
    volatile float m_speed = 1f;
    volatile bool m_isPaused;
    volatile bool m_isLeaving;
    int m_delay;
    float m_fade = 1f;
    float m_fadeTarget = 1f;
    float m_fadeStep;
    float m_gain = -1f;

    internal Playback(Cue cue, SoundCategory category, bool loops)
    {
        var wave = cue.NextWave();
        m_reader = new WaveReader(wave, loops || wave.LoopStart >= 0);
        m_category = category;
        m_cueVolume = cue.Volume;
        m_status = SoundStatus.Playing;
    }

    Playback()
    {
        m_category = new SoundCategory("");
        m_status = SoundStatus.Error;
    }

    /// <summary>Stands for every sound that could not start.</summary>
    internal static Playback Failed { get; } = new();

    public SoundStatus Status => m_status;
    public float Volume { get => m_volume; set => m_volume = value; }

    /// <summary>How fast it runs, which also bends its pitch; below 0 it runs backwards.</summary>
    public float Speed { get => m_speed; set => m_speed = value; }

    /// <summary>Holds the place; the status stays <see cref="SoundStatus.Playing"/>.</summary>
    public bool IsPaused { get => m_isPaused; set => m_isPaused = value; }

    /// <summary>How much of it goes to each of the mixer's buses.</summary>
    public float[]? SendLevels { get; set; }

    /// <summary>Seconds into the wave.</summary>
    public double Time => (double)(m_reader?.Position ?? 0) / SoundMixer.SampleRate;

    /// <summary>Called on the game's thread when the sound has ended by itself; not after a stop.</summary>
    public Action? Ended { get; set; }

    bool IsHeld => m_isPaused || m_category.IsPaused;

    /// <summary>Ends the sound; what is heard fades within milliseconds, or over the given time.</summary>
    public void Stop(double fadeSeconds = 0)
    {
        if (m_status != SoundStatus.Playing) return;
        Ended = null;
        m_status = SoundStatus.Stopped;
        if (fadeSeconds > 0) FadeTo(0f, fadeSeconds);
        else m_isLeaving = true;
    }

    internal void FadeIn(double seconds, double delaySeconds)
    {
        m_delay = (int)(delaySeconds * SoundMixer.SampleRate);
        if (seconds <= 0) return;
        m_fade = 0f;
        FadeTo(1f, seconds);
    }

    void FadeTo(float target, double seconds)
    {
        m_fadeStep = (float)(1 / (seconds * SoundMixer.SampleRate));
        m_fadeTarget = target;
    }

    /// <summary>Adds the next frames to the mix, or only lets their time pass when there is none. False when nothing is left.</summary>
    internal bool Advance(Span<float> mix, int frames)
    {
        while (frames > 0)
        {
            var isSilent = mix.IsEmpty || m_gain <= 0f;
            if (m_isLeaving && isSilent) return false;
            if (IsHeld && isSilent)
            {
                m_gain = 0f;
                return m_status == SoundStatus.Playing;
            }
            var passed = Math.Min(frames, WaveCodec.BlockFrames);
            if (m_delay > 0)
            {
                passed = Math.Min(passed, m_delay);
                m_delay -= passed;
            }
            else if ((passed = Play(mix, passed)) == 0) return false;
            frames -= passed;
            if (!mix.IsEmpty) mix = mix[(passed * 2)..];
        }
        return true;
    }

    /// <summary>The mixer has let go of it.</summary>
    internal void Close() => m_reader?.Close();

    int Play(Span<float> mix, int frames)
    {
        ReadOnlySpan<float> samples = default;
        var speed = m_speed;
        if (mix.IsEmpty && speed == 1f) frames = m_reader!.Skip(frames, out _);
        else
        {
            samples = speed == 1f ? m_reader!.Read(frames) : m_reader!.Read(frames, speed);
            frames = samples.Length / 2;
        }
        if (frames == 0)
        {
            if (m_status == SoundStatus.Playing) m_status = SoundStatus.Ended;
            return 0;
        }
        m_fade = m_fadeTarget > m_fade
            ? Math.Min(m_fadeTarget, m_fade + m_fadeStep * frames)
            : Math.Max(m_fadeTarget, m_fade - m_fadeStep * frames);
        if (m_fade == 0f && m_fadeTarget == 0f) m_isLeaving = true;
        if (!mix.IsEmpty) Mix(samples, mix);
        return frames;
    }

    /// <summary>Every change of loudness is spread over the stretch, so that none clicks.</summary>
    void Mix(ReadOnlySpan<float> samples, Span<float> mix)
    {
        var wanted = m_isLeaving || IsHeld ? 0f : m_fade * m_volume * m_cueVolume * m_category.Gain;
        var gain = m_gain < 0f ? wanted : m_gain;
        var step = (wanted - gain) / (samples.Length / 2);
        for (var i = 0; i < samples.Length; i += 2)
        {
            gain += step;
            mix[i] += samples[i] * gain;
            mix[i + 1] += samples[i + 1] * gain;
        }
        m_gain = wanted;
    }
}
