namespace Velda.Engine;

/// <summary>A moment of a motion that the game acts on.</summary>
public sealed record MotionEvent(string Name, float Time, int Int);

/// <summary>Whole poses at their times, and what happens on the way.</summary>
public sealed class Motion
{
    readonly Key[] m_keys;

    /// <summary>For each key the speed of each number, so that the way flows through the keys.</summary>
    readonly float[][] m_slopes;

    /// <param name="Ease">How the pose is reached; unset, the way flows on from the keys before and after.</param>
    internal readonly record struct Key(float Time, Ease Ease, Pose Pose);

    internal Motion(string name, Key[] keys, MotionEvent[] events, bool isCycle, float blendTime, SourcePlace place)
    {
        (Name, m_keys, Events, BlendTime, Place) = (name, keys, events, blendTime, place);
        m_slopes = [.. keys.Select((_, index) => SlopesAt(index, isCycle))];
    }

    public string Name { get; }
    public SourcePlace Place { get; }
    public float Length => m_keys[^1].Time;

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<MotionEvent> Events { get; }

    /// <summary>Seconds in which it takes over from the pose before.</summary>
    public float BlendTime { get; }

    internal void Sample(float time, Pose pose)
    {
        if (time >= Length)
        {
            m_keys[^1].Pose.CopyTo(pose);
            return;
        }
        var next = 1;
        while (m_keys[next].Time <= time) next++;
        var (from, to) = (m_keys[next - 1], m_keys[next]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var (share, leaving, arriving) = to.Ease == Ease.Unset
            ? (t * t * (3f - 2f * t), span * t * (1f - t) * (1f - t), span * t * t * (t - 1f))
            : (to.Ease.Apply(t), 0f, 0f);
        var (values, a, b, slopesA, slopesB) = (pose.Values, from.Pose.Values, to.Pose.Values, m_slopes[next - 1], m_slopes[next]);
        for (var i = 0; i < values.Length; i++) values[i] = a[i] + (b[i] - a[i]) * share + slopesA[i] * leaving + slopesB[i] * arriving;
        from.Pose.Pictures.CopyTo(pose.Pictures, 0);
    }

    /// <summary>Level where a number turns round or rests, so that it never swings past a key: a planted foot stays planted.</summary>
    float[] SlopesAt(int index, bool isCycle)
    {
        var last = m_keys.Length - 1;
        var slopes = new float[m_keys[0].Pose.Values.Length];
        if (!isCycle && (index == 0 || index == last)) return slopes;
        for (var i = 0; i < slopes.Length; i++)
        {
            var (before, after) = (SpeedTo(index == 0 ? last : index, i), SpeedTo(index == last ? 1 : index + 1, i));
            if (before * after > 0f) slopes[i] = 2f * before * after / (before + after);
        }
        return slopes;
    }

    float SpeedTo(int key, int channel) =>
        (m_keys[key].Pose.Values[channel] - m_keys[key - 1].Pose.Values[channel]) / (m_keys[key].Time - m_keys[key - 1].Time);
}
