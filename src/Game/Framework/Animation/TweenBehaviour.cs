namespace Velda;

/// <summary>The settings of a <see cref="TweenBehaviour"/>, as its owner keeps them.</summary>
public class TweenSettings
{
    [SceneField("startValue")] public float StartValue { get; set; }
    [SceneField("endValue")] public float EndValue { get; set; } = 1f;
    [SceneField("timeSec")] public float TimeSec { get; set; }
    [SceneField("delayTimeSec")] public float DelayTimeSec { get; set; }
    [SceneField("waitTimeSec")] public float WaitTimeSec { get; set; }
    [SceneField("easeType")] public Ease EaseType { get; set; } = Ease.Linear;

    /// <summary>The other kinds repeat without end.</summary>
    [SceneField("loopType")] public LoopKind LoopType { get; set; } = LoopKind.Incremental;
}

/// <summary>Runs a value from a start to an end, for an owner who does something with it. A new run replaces the last.</summary>
public class TweenBehaviour : CachableSceneComponent
{
    public Action<float>? mOnUpdate;

    /// <summary>The value has arrived.</summary>
    public Action? mOnBeforeCompleted;

    /// <summary>The value has arrived, and the wait after it is over.</summary>
    public Action? mOnCompleted;

    [SceneField] float mStartValue;
    [SceneField] float mEndValue = 1f;
    [SceneField] float mTimeSec;
    [SceneField] float mDelayTimeSec;
    [SceneField] float mWaitTimeSec;
    [SceneField] Ease mEaseType = Ease.Linear;
    [SceneField] LoopKind mLoopType = LoopKind.Incremental;
    Tween? mTweener;

    /// <summary>They count from the next run on.</summary>
    public void SetValues(TweenSettings settings)
    {
        (mStartValue, mEndValue) = (settings.StartValue, settings.EndValue);
        (mTimeSec, mDelayTimeSec, mWaitTimeSec) = (settings.TimeSec, settings.DelayTimeSec, settings.WaitTimeSec);
        (mEaseType, mLoopType) = (settings.EaseType, settings.LoopType);
    }

    public void Play(Ease easeType)
    {
        mEaseType = easeType;
        Play();
    }

    public void Play()
    {
        Stop();
        mTweener = Tween.Value(mStartValue, mEndValue, mTimeSec, value => mOnUpdate.Call(value))
            .OwnedBy(this).After(mDelayTimeSec).With(mEaseType).OnComplete(Complete);
        if (mLoopType != LoopKind.Incremental) mTweener.Repeat(-1, mLoopType);
    }

    /// <summary>The value stays where it is, and nobody is told.</summary>
    public void Stop() => mTweener?.Kill();

    public void SetDelay(float delayTimeSec)
    {
        mDelayTimeSec = delayTimeSec;
        if (mTweener is { } tween) tween.Delay = delayTimeSec;
    }

    protected override void OnDestroyed()
    {
        Stop();
        mOnUpdate = null;
        mOnBeforeCompleted = mOnCompleted = null;
    }

    void Complete()
    {
        mOnBeforeCompleted.Call();
        RoutineUtils.CallWaitForSeconds(this, mWaitTimeSec, () => mOnCompleted.Call());
    }
}
