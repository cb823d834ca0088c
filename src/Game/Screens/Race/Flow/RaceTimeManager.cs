namespace Velda.Race;

/// <summary>
/// The race's own clock. Menus stop it by the race scale and lessons by the event scale, so that neither releases the other.
/// </summary>
public class RaceTimeManager : RaceSystem<RaceTimeManager>
{
    public const float RACE_RESUME_TIME = 1f;
    public const float RACE_PAUSE_TIME = 0f;

    float mCurTimeScale = RACE_RESUME_TIME;
    float mEventTimeScale = RACE_RESUME_TIME;

    /// <summary>Tells the combined scale after each change.</summary>
    public event Action<float>? ChangeTimeScaleEvent;

    public float TimeScale => mCurTimeScale * mEventTimeScale;
    public float deltaTime => Clock.Delta * TimeScale;

    /// <summary>0 while the race is paused or slowed.</summary>
    public int FrameCount => (int)Clock.Frame * (int)TimeScale;
    public bool IsGamePause => mCurTimeScale <= 0f;
    public bool IsEventPause => mEventTimeScale <= 0f;

    /// <summary>The frame's race time; none passes where there is no race clock.</summary>
    public static float Delta => Exists ? Instance.deltaTime : 0f;

    public void SetRaceTimeScale(float scale) => Change(ref mCurTimeScale, scale);
    public void SetEventTimeScale(float scale) => Change(ref mEventTimeScale, scale);
    public void Pause() => SetRaceTimeScale(RACE_PAUSE_TIME);
    public void Resume() => SetRaceTimeScale(RACE_RESUME_TIME);
    public void EventPause() => SetEventTimeScale(RACE_PAUSE_TIME);
    public void EventResume() => SetEventTimeScale(RACE_RESUME_TIME);

    public void AllClear() => (mCurTimeScale, mEventTimeScale, ChangeTimeScaleEvent) = (RACE_RESUME_TIME, RACE_RESUME_TIME, null);
    public void AllDestroy() => Destroy(this);

    protected override void OnReleased() => AllClear();

    void Change(ref float field, float scale)
    {
        field = Math.Clamp(scale, 0f, 1f);
        ChangeTimeScaleEvent?.Invoke(TimeScale);
    }
}
