namespace Velda.Engine;

/// <summary>
/// Mixes all playing sounds. Time passes in it only as frames are taken: rendered for a device, or skipped where there is none,
/// so that every sound ends when it should either way.
/// </summary>
public sealed class SoundMixer
{
    public const int SampleRate = 48000;
    public const int MaxPlaybacks = 48;

    readonly Lock m_gate = new();
    readonly List<Playback> m_playing = new(MaxPlaybacks);
    readonly List<Playback> m_ended = new(MaxPlaybacks);
    volatile EffectBus[] m_buses = [];
    float[] m_alone = [];

    /// <summary>By their numbers; see <see cref="Playback.SendLevels"/>.</summary>
    public EffectBus[] Buses { get => m_buses; set => m_buses = value; }

    /// <summary>Starts a cue; with all places taken the playback's status is <see cref="SoundStatus.Error"/>.</summary>
    public Playback Start(Cue cue, SoundCategory category, bool loops = false, double fadeIn = 0, double delay = 0, float volume = 1f)
    {
        var playback = new Playback(cue, category, loops) { Volume = volume };
        playback.FadeIn(fadeIn, delay);
        lock (m_gate)
        {
            if (m_playing.Count == MaxPlaybacks) return Playback.Failed;
            m_playing.Add(playback);
            return playback;
        }
    }

    /// <summary>Fills the output with the next interleaved stereo frames.</summary>
    public void Render(Span<float> output)
    {
        output.Clear();
        Advance(output, output.Length / 2);
        foreach (var bus in Buses) bus.Return(output);
        foreach (ref var sample in output) sample = Limit(sample);
    }

    /// <summary>Lets the time of so many frames pass unheard.</summary>
    public void Skip(int frames) => Advance(default, frames);

    /// <summary>Calls back for what has ended since the last time; on the game's thread, once a frame.</summary>
    public void ReportEnded()
    {
        while (TakeEnded() is { } playback)
        {
            var ended = playback.Ended;
            playback.Ended = null;
            ended?.Invoke();
        }
    }

    void Advance(Span<float> mix, int frames)
    {
        lock (m_gate)
        {
            for (var i = m_playing.Count - 1; i >= 0; i--)
            {
                var playback = m_playing[i];
                if (Advance(playback, mix, frames)) continue;
                m_playing.RemoveAt(i);
                playback.Close();
                if (playback.Status == SoundStatus.Ended && playback.Ended != null) m_ended.Add(playback);
            }
        }
    }

    /// <summary>A sound that feeds buses is first made by itself.</summary>
    bool Advance(Playback playback, Span<float> mix, int frames)
    {
        if (playback.SendLevels is not { } levels || mix.IsEmpty) return playback.Advance(mix, frames);
        if (m_alone.Length < mix.Length) m_alone = new float[mix.Length];
        var alone = m_alone.AsSpan(0, mix.Length);
        alone.Clear();
        var goesOn = playback.Advance(alone, frames);
        for (var i = 0; i < mix.Length; i++) mix[i] += alone[i];
        var buses = Buses;
        for (var i = 0; i < Math.Min(buses.Length, levels.Length); i++) buses[i].Send(alone, levels[i]);
        return goesOn;
    }

    Playback? TakeEnded()
    {
        lock (m_gate)
        {
            if (m_ended.Count == 0) return null;
            var first = m_ended[0];
            m_ended.RemoveAt(0);
            return first;
        }
    }

    /// <summary>Leaves quiet samples alone and bends the loudest towards 1 instead of cutting them.</summary>
    static float Limit(float sample)
    {
        const float knee = 0.8f;
        var size = MathF.Abs(sample);
        if (size <= knee) return sample;
        var over = (size - knee) / (1f - knee);
        return MathF.CopySign(knee + (1f - knee) * over / (1f + over), sample);
    }
}
