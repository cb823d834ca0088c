/*
 * Keeps the timed effects of one fighter in two tables, ailments in one and buffs and debuffs in
 * the other. AddStatusAilment turns a record into a run, and CallUpdateTimer must be called
 * regularly for durations to count down. Runs that end by time or by a removal method are released
 * first, which undoes their effect and announces the end, and are then swept from their table.
 * GetStatusRate reads the second table to give the rate now in force for a stat.
 */
namespace Velda.Race;

/// <summary>The ailments, buffs and debuffs that run on one fighter.</summary>
public sealed class StatusAilmentManager(BattleCharacter owner)
{
    readonly List<StatusAilmentSystem> mAbnormalTable = [];
    readonly List<StatusAilmentSystem> mTargetStatusTable = [];

    /// <summary>
    /// While true, durations stand still and tapping shortens nothing, but adding and removing go
    /// on working. AllClear sets it back to false.
    /// </summary>
    public bool IsStopStatusUpdate { get; set; }

    /// <summary>Null for ailments that do nothing; such records are dropped.</summary>
    public static IStatusAilmentEffect? GetStatusAilmentEffect(ABNORMAL_STATUS status) => status switch
    {
        ABNORMAL_STATUS.POISON or ABNORMAL_STATUS.DEADLY_POISON => new StatusAilmentPoison(),
        ABNORMAL_STATUS.BURNING => new StatusAilmentBurning(),
        ABNORMAL_STATUS.DARKNESS => new StatusAilmentDarkness(),
        ABNORMAL_STATUS.CHARM => new StatusAilmentCharm(),
        ABNORMAL_STATUS.FATIGUE => new StatusAilmentFatigue(),
        ABNORMAL_STATUS.SLEEP => new StatusAilmentSleep(),
        ABNORMAL_STATUS.FROZEN => new StatusAilmentFrozen(),
        ABNORMAL_STATUS.STUN => new StatusAilmentStun(),
        ABNORMAL_STATUS.DOWN => new StatusAilmentDown(),
        _ => null,
    };

    /// <summary>
    /// Other target types, such as HP, give null, so AddStatusAilment starts no buff for them.
    /// </summary>
    public static IStatusAilmentEffect? GetStatusAilmentEffect(TARGET_STATUS_TYPE status) =>
        status is TARGET_STATUS_TYPE.ATTACK or TARGET_STATUS_TYPE.DEFENSE or TARGET_STATUS_TYPE.SPEED ? new StatusAilmentRate() : null;

    /// <summary>What runs already begins anew.</summary>
    public void AddStatusAilment(StatusAilmentData data)
    {
        // The two checks below are independent: a record that names both an ailment and a stat
        // starts a run in each table.
        if (owner == null || owner.IsDead) return;
        if (GetStatusAilmentEffect(data.AbnormalType) is { } ailment)
        {
            // The old run is dropped without Release, so no end is announced before the new start.
            // This also keeps one run per ailment type, though POISON and DEADLY_POISON are
            // separate types and can run together.
            mAbnormalTable.RemoveAll(run => run.StatusAilmenData.AbnormalType == data.AbnormalType);
            Start(mAbnormalTable, data, ailment);
        }
        if (GetStatusAilmentEffect(data.TargetStatusType) is { } buff)
        {
            // Only a record equal in all five fields is replaced. Attack 1.2 for 10 seconds and
            // attack 1.2 for 20 seconds run side by side.
            mTargetStatusTable.RemoveAll(run => run.StatusAilmenData == data);
            Start(mTargetStatusTable, data, buff);
        }
    }

    public void ExecutePermanenceStatusAilment(StatusAilmentData data)
    {
        // Enters no table, so no timer ends it and the removal and clear methods here do not reach
        // it. Debuffs are ignored.
        if (!owner.IsDead && data.IsStatusUp) StatusAilmentRate.MakePermanent(data, owner);
    }

    public void CallUpdateTimer()
    {
        if (IsStopStatusUpdate) return;
        Step(mAbnormalTable);
        Step(mTargetStatusTable);
    }

    public float GetStatusAtk() => GetStatusRate(TARGET_STATUS_TYPE.ATTACK);

    public float GetStatusDef() => GetStatusRate(TARGET_STATUS_TYPE.DEFENSE);

    public float GetStatusSpeed() => GetStatusRate(TARGET_STATUS_TYPE.SPEED);

    /// <summary>Rates never add up: the strongest buff counts, or the mildest debuff.</summary>
    public float GetStatusRate(TARGET_STATUS_TYPE type)
    {
        // Buffs and debuffs compete in one maximum: 1.2 and 1.5 give 1.5, 0.7 and 0.8 give 0.8,
        // and 1.2 with 0.8 gives 1.2. Ended runs still in the table are skipped, so the rate is
        // already right while a release is under way.
        float? highest = null;
        foreach (var run in mTargetStatusTable)
            if (run.IsExecute && run.StatusAilmenData.TargetStatusType == type)
                highest = Math.Max(highest ?? float.MinValue, run.StatusAilmenData.Value);
        return highest ?? BattleParameter.DEFAULT_RATE;
    }

    public void RemoveStatusAilment(ABNORMAL_STATUS status) => Release(mAbnormalTable, data => data.AbnormalType == status);

    public void RemoveStatusAilment(TARGET_STATUS_TYPE status) => Release(mTargetStatusTable, data => data.TargetStatusType == status);

    /// <summary>
    /// Keeps runs in the direction of isUp and ends the opposite ones: with true, debuffs of that
    /// stat go.
    /// </summary>
    public void RemoveInverseStatusAilment(TARGET_STATUS_TYPE status, bool isUp) =>
        Release(mTargetStatusTable, data => data.TargetStatusType == status && data.IsStatusUp != isUp);

    public void RemoveSameStatusAilment(StatusAilmentData same) => Release(mTargetStatusTable, data => data == same);

    public void AddAbnormalElapsedTimer(float time, ABNORMAL_STATUS ab)
    {
        // Has an effect only on ailments of the STOP category that have a duration; the run itself
        // checks both.
        if (!IsStopStatusUpdate) mAbnormalTable.Find(run => run.StatusAilmenData.AbnormalType == ab)?.AddElapsedTimer(time);
    }

    /// <summary>Lets all that runs be seen anew, on the fighter and on the displays.</summary>
    public void UpdateStatusUI()
    {
        // The copy is needed because showing a run calls out to the fighter, and a change to
        // either table would break a live enumeration. Timers are not restarted.
        foreach (var run in mAbnormalTable.Concat(mTargetStatusTable).Where(static run => run.IsExecute).ToArray()) run.ShowAgain();
    }

    public void StatusClear() => Release(mTargetStatusTable, static _ => true);

    public void AbnormalClear() => Release(mAbnormalTable, static _ => true);

    public void AllClear()
    {
        IsStopStatusUpdate = false;
        AbnormalClear();
        StatusClear();
    }

    /// <summary>Forgets everything and tells nobody.</summary>
    public void Dispose()
    {
        mAbnormalTable.Clear();
        mTargetStatusTable.Clear();
    }

    void Start(List<StatusAilmentSystem> table, StatusAilmentData data, IStatusAilmentEffect effect)
    {
        // The run goes into the table before it executes, so a rate looked up during Execute
        // already counts it.
        var run = new StatusAilmentSystem(data, effect, owner);
        table.Add(run);
        run.Execute();
    }

    // By index: whoever hears of an end may change the table.
    static void Step(List<StatusAilmentSystem> table)
    {
        for (var i = 0; i < table.Count; i++) table[i].UpdateTimer();
        // Ended runs are swept only after the loop, since a run that times out merely clears its
        // IsExecute flag.
        table.RemoveAll(static run => !run.IsExecute);
    }

    static void Release(List<StatusAilmentSystem> table, Predicate<StatusAilmentData> match)
    {
        // FindAll gives a separate list, so a listener may change the table during a release.
        // ForceRelease does nothing for a run that has already ended.
        foreach (var run in table.FindAll(run => match(run.StatusAilmenData))) run.ForceRelease();
        table.RemoveAll(static run => !run.IsExecute);
    }
}
