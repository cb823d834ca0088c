namespace Velda.Race;

/// <summary>Counts the wait between two actions of a fighter, in race time.</summary>
public sealed class ActiveTimer
{
    /// <summary>Two who are this close to striking may lock into a duel.</summary>
    public const float ATTACK_TIMING_TIME = 0.3f;

    float mActiveTimeValue = 1f;
    float mElapsed;
    bool mIsEnable;

    public bool IsTimerStop { get; set; }

    /// <summary>0 to 1; negative before the first wait.</summary>
    public float TimeRate { get; private set; } = -1f;
    public bool IsActiveWaitCompleted => TimeRate >= 1f;
    public bool AttackTiming => mActiveTimeValue - mElapsed <= ATTACK_TIMING_TIME;

    public void SetDuration(float duration) => mActiveTimeValue = duration;

    public void ReStartTimer() => ReStartTimer(mActiveTimeValue);

    public void ReStartTimer(float duration) => (mActiveTimeValue, mElapsed, TimeRate, mIsEnable) = (duration, 0f, 0f, true);

    public void SetEnable(bool enable) => mIsEnable = enable;

    public void SetFullActiveRate() => (mElapsed, TimeRate) = (mActiveTimeValue, 1f);

    public void CallUpdateTimer()
    {
        if (!mIsEnable || IsTimerStop) return;
        mElapsed += RaceTimeManager.Delta;
        mIsEnable = mElapsed < mActiveTimeValue;
        TimeRate = mIsEnable ? mElapsed / mActiveTimeValue : 1f;
    }
}

/// <summary>Holds what decides for a fighter that nobody steers.</summary>
public sealed class AutoActionManager
{
    public IAISystem AI { get; private set; } = null!;

    public void CreateAISystem(CHARACTER_TYPE type) => AI = type switch
    {
        CHARACTER_TYPE.PLAYER => new PlayerAISystem(),
        CHARACTER_TYPE.NPC => new NpcAISystem(),
        _ => new EnemyAISystem(),
    };

    public void AllReset() => AI?.AllClear();
}
