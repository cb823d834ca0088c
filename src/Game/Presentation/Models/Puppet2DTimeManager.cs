namespace Velda;

/// <summary>While it lives, all models go by its clock, which can be stopped.</summary>
public class Puppet2DTimeManager : SceneComponent
{
    /// <summary>Milliseconds, with the fractions that frames leave.</summary>
    double mElapsedTime;

    public bool IsUpdate { get; set; } = true;

    /// <summary>Kept for its owner; the clock doesn't look at it.</summary>
    public float TimeScale { get; set; } = 1f;

    public void SetUserTime(long elapsedTimeOfMsec) => PuppetClock.Set(elapsedTimeOfMsec);

    public void ResetUserTime() => PuppetClock.Reset();

    protected override void OnUpdate()
    {
        if (!IsUpdate) return;
        SetUserTime((long)mElapsedTime);
        mElapsedTime += TimeManager.deltaTime * 1000.0;
    }

    protected override void OnDestroyed() => ResetUserTime();
}
