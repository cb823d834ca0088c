namespace Velda.Race;

/// <summary>One run of an ailment or buff: it counts its time, and is released once, however it ends.</summary>
public sealed class StatusAilmentSystem(StatusAilmentData data, IStatusAilmentEffect effect, BattleCharacter owner)
{
    EventTimer? mEffectTimer;

    public StatusAilmentData StatusAilmenData => data;
    public bool IsExecute { get; private set; }

    /// <summary>What holds a fighter fast can be shaken off by tapping.</summary>
    public static bool IsAddElapsedTime(ABNORMAL_STATUS ab) =>
        AbnormalMstTable.FindRow(ab)?.AbnormalCategoryType == ABNORMAL_CATEGORY_TYPE.STOP;

    public void Execute()
    {
        IsExecute = true;
        mEffectTimer = data.Time > 0f ? new EventTimer(data.Time, ForceRelease) : null;
        effect.Execute(data, owner);
    }

    public void ShowAgain()
    {
        effect.ShowAgain(data, owner);
        owner.CallStatusAliment(data, true);
    }

    public void UpdateTimer()
    {
        if (!IsExecute || mEffectTimer == null) return;
        effect.Update();
        mEffectTimer.Update();
    }

    public void AddElapsedTimer(float addTime)
    {
        if (IsExecute && IsAddElapsedTime(data.AbnormalType)) mEffectTimer?.AddElapsedTime(addTime);
    }

    public void ForceRelease()
    {
        if (!IsExecute) return;
        IsExecute = false;
        effect.Release(data, owner);
    }
}
