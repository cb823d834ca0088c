namespace Velda.Engine;

/// <summary>
/// Plays the motions of a skeleton, which the <see cref="SkeletonRenderer"/> beside it draws. All tracks run and tell of their events;
/// the highest that has a motion is the one that shows. Disabled, it holds its pose.
/// </summary>
public sealed class SkeletonAnimation : SceneComponent
{
    public const int TrackCount = 2;

    static readonly List<SkeletonAnimation> s_running = [];
    static readonly List<SkeletonAnimation> s_stepping = [];

    readonly MotionTrack?[] m_tracks = new MotionTrack?[TrackCount];
    Skeleton? m_skeleton;
    Pose m_blendedFrom;
    float m_blendLeft;
    bool m_hasMoved;

    static SkeletonAnimation() => Loop.On(FramePhase.Animation, StepAll);

    /// <summary>An event of any track.</summary>
    public event Action<MotionEvent>? Event;
    public event Action<MotionTrack>? Completed;

    /// <summary>The bones have moved.</summary>
    internal event Action? Placed;

    [SceneField] public SkeletonData? Data { get; set; }
    [SceneField] public float TimeScale { get; set; } = 1f;

    public Skeleton Skeleton => m_skeleton ?? Initialize();

    /// <summary>Of the motion that shows; empty without one.</summary>
    public string MotionName => Shown?.Motion.Name ?? "";

    internal bool IsAdvancing => IsRunning && TimeScale > 0f;

    MotionTrack? Shown => m_tracks[1] ?? m_tracks[0];

    public MotionTrack? GetTrack(int track) => m_tracks[track];

    public bool HasMotion(string name) => Skeleton.Data.Motions.ContainsKey(name);

    /// <summary>Makes the skeleton, unless it is there.</summary>
    public Skeleton Initialize()
    {
        if (m_skeleton != null) return m_skeleton;
        var data = Data ?? throw new InvalidOperationException($"{Name} has no skeleton data");
        m_blendedFrom = data.RestPose();
        return m_skeleton = new Skeleton(data);
    }

    /// <param name="blends">Leads over from the pose that shows, in the time that the motion asks for.</param>
    /// <exception cref="ArgumentException">The skeleton has no such motion.</exception>
    public MotionTrack Play(int track, string motion, bool loop, bool blends = true)
    {
        if (!Skeleton.Data.Motions.TryGetValue(motion, out var found)) throw new ArgumentException($"{Name} has no motion \"{motion}\"");
        var playing = new MotionTrack(found, loop);
        Put(track, playing, blends);
        return playing;
    }

    /// <summary>Without any motion the figure stays as it is.</summary>
    public void ClearTrack(int track) => Put(track, null, blends: true);

    /// <summary>Takes another figure's pose of this moment, down to its hair, and stays in it.</summary>
    public void CopyPose(SkeletonAnimation other)
    {
        for (var track = 0; track < TrackCount; track++) ClearTrack(track);
        other.Skeleton.CopyTo(Skeleton);
        Placed?.Invoke();
    }

    /// <summary>Moves on by a time of the caller's; 0 only shows what was set.</summary>
    public void Step(float seconds)
    {
        m_blendLeft -= seconds;
        for (var track = 0; track < TrackCount && seconds > 0f; track++) m_tracks[track]?.Advance(seconds, this);
        if (IsDestroyed || Shown is not { } shown) return;
        shown.Motion.Sample(shown.Time, Skeleton.Pose);
        if (m_blendLeft > 0f) Blend(Ease.InOutSine.Apply(m_blendLeft / shown.Motion.BlendTime));
        Skeleton.Place(seconds);
        m_hasMoved = true;
        Placed?.Invoke();
    }

    internal void TellEvent(MotionEvent happening) => Event?.Invoke(happening);

    internal void TellCompleted(MotionTrack track) => Completed?.Invoke(track);

    void Put(int track, MotionTrack? playing, bool blends)
    {
        var before = Shown;
        m_tracks[track]?.Drop();
        m_tracks[track] = playing;
        if (Shown is not { } shown || shown == before) return;
        Skeleton.Pose.CopyTo(m_blendedFrom);
        m_blendLeft = blends && m_hasMoved ? shown.Motion.BlendTime : 0f;
        // Also a figure that is held shows its new motion.
        if (!IsAdvancing) m_blendLeft = 0f;
        if (m_blendLeft == 0f) Step(0f);
    }

    void Blend(float shareOfOld)
    {
        var (values, old) = (Skeleton.Pose.Values, m_blendedFrom.Values);
        var firstKnob = Skeleton.Data.ChannelOfKnob(0);
        for (var i = 0; i < values.Length; i++)
        {
            var way = old[i] - values[i];
            // Nobody unwinds a somersault.
            if (i < firstKnob && i % SkeletonData.BoneChannels == SkeletonData.Turn) way = MathF.IEEERemainder(way, 360f);
            values[i] += way * shareOfOld;
        }
    }

    protected override void OnEnabled() => s_running.Add(this);

    protected override void OnDisabled() => s_running.Remove(this);

    static void StepAll()
    {
        // Listeners switch figures on and off.
        s_stepping.AddRange(s_running);
        foreach (var animation in s_stepping)
            if (animation.IsRunning) Guard.Call(animation, static one => one.StepFrame());
        s_stepping.Clear();
    }

    void StepFrame()
    {
        if (TimeScale <= 0f && Shown is { Time: 0f }) m_blendLeft = 0f;
        Step(Clock.Delta * MathF.Max(0f, TimeScale));
    }
}
