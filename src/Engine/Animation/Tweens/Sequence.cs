namespace Velda.Engine;

/// <summary>Tweens, waits and calls one after another, or side by side, played once as a whole.</summary>
public sealed class Sequence() : Tween(0f, static _ => { })
{
    readonly List<(float Start, Tween Tween)> m_tweens = [];
    readonly List<(float Time, Action Call)> m_calls = [];
    float m_lastStart;
    int m_called;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(m_lastStart, tween);

    public Sequence Insert(float time, Tween tween)
    {
        tween.Detach();
        m_lastStart = time;
        m_tweens.Add((time, tween));
        Duration = Math.Max(Duration, time + tween.WholeDuration);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        Duration += seconds;
        return this;
    }

    /// <summary>Calls in the order of adding, at the end of everything so far.</summary>
    public Sequence AppendCallback(Action call)
    {
        m_calls.Add((Duration, call));
        return this;
    }

    private protected override void Advance(float seconds)
    {
        var time = Elapsed + seconds;
        Elapsed = time;
        foreach (var (start, tween) in m_tweens)
            if (time >= start && tween.IsActive) tween.Step(Math.Min(seconds, time - start));
        while (IsActive && m_called < m_calls.Count && m_calls[m_called].Time <= time + 1e-5f) m_calls[m_called++].Call();
        if (IsActive && time >= Duration - 1e-5f) End();
    }

    private protected override void Complete() => Advance(Math.Max(0f, Duration - Elapsed));

    private protected override void Stop()
    {
        foreach (var (_, tween) in m_tweens) tween.Kill();
    }
}
