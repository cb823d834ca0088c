/*
 * Runs a fighter's active skill from order to end. OrderSlotSkill and OrderSkill look the skill up
 * and mark it in mSkillMgr, and ExecuteActiveSkill enters SKILL_1 and tells the listeners, who
 * stage it. Triggers in the motion come back through ActiveSkillOnNextCallback as long as
 * mSkillMgr is executing. EndActiveSkill closes a skill, while OrderSkillEnd wraps it for an
 * interruption and reports that as well.
 */
namespace Velda.Race;

// A fighter begins and ends its skills; what happens in between is staged by whoever listens.
public abstract partial class BattleCharacter
{
    const int SubSkillStep = 2;

    /// <summary>
    /// Belongs to one skill: EndActiveSkill clears it, so it has to be set anew for the next. The
    /// begin, start and ended listeners stay.
    /// </summary>
    SkillStep? ActiveSkillOnNextCallback;
    SkillBegun? ActiveSkillExecuteCallback;
    Action? ActiveSkillEndCallback;
    Action<uint>? StartActiveSkillEvent;
    Action<uint>? EndedActiveSkillEvent;
    Action<int>? InterruptActiveSkillEvent;

    public delegate void SkillBegun(uint skillId, BattleCharacter chara, int targetLane);

    public delegate void SkillStep(ArmatMotionEventType eventType, uint skillId, BattleCharacter chara, int targetLane);

    /// <summary>
    /// Drops whatever AddActiveSkillPlayCallback has added, so set first and add afterwards.
    /// </summary>
    public void SetActiveSkillPlayCallback(SkillBegun? callback) => ActiveSkillExecuteCallback = callback;

    public void AddActiveSkillPlayCallback(SkillBegun callback) => ActiveSkillExecuteCallback += callback;

    public void SetActiveSkillNextCallback(SkillStep? callback) => ActiveSkillOnNextCallback = callback;

    public void SetStartActiveSkillEvent(Action<uint>? callback) => StartActiveSkillEvent = callback;

    /// <summary>
    /// Replaces all listeners, also those from AddEndedActiveSkillEvent.
    /// </summary>
    public void SetEndedActiveSkillEvent(Action<uint>? callback) => EndedActiveSkillEvent = callback;

    public void AddEndedActiveSkillEvent(Action<uint> callback) => EndedActiveSkillEvent += callback;

    public void SetInterruptActiveSkillEvent(Action<int>? callback) => InterruptActiveSkillEvent = callback;

    /// <summary>The skill of a button, if it has refilled.</summary>
    public bool OrderSlotSkill(int slotId, Action? onCompleted)
    {
        if (mSkillMgr.GetSkillSlotObject(slotId) is not { CanExecute: true, Mst: var skill }) return false;
        mSkillMgr.SlotIdExecute(slotId);

        // The first special skill has a cut-in to tell its name.
        if (!skill.IsSpecialSkill || slotId > 0)
            mBattleUIManager.PlaySkillNameUI(skill.ActiveSkillName, Vector2.Zero, CHARA_SIZE_TYPE.SIZE_S);
        ExecuteActiveSkill(skill, onCompleted);
        return true;
    }

    /// <summary>Any skill that the fighter has, refilled or not.</summary>
    public bool OrderSkill(uint skillId, Action? onCompleted)
    {
        // False for a skill the fighter doesn't have; then no state changes and onCompleted is not
        // kept.
        if (mSkillMgr.GetSkillData(skillId) is not { } skill) return false;
        mSkillMgr.SkillIdExecute(skillId);
        if (CharaType == CHARACTER_TYPE.ENEMY && !skill.IsSpecialSkill)
            mBattleUIManager.PlaySkillNameUI(skill.ActiveSkillName, GetArmatUIPos(), BattleData.Size);
        ExecuteActiveSkill(skill, onCompleted);
        return true;
    }

    /// <param name="isReActSkill">An enemy that was charging takes it up again later.</param>
    public void OrderSkillEnd(bool isReActSkill)
    {
        // Goes first, while the skill is still the current one.
        CancelAutoSkill(isReActSkill);
        EndActiveSkill();
        InterruptActiveSkillEvent?.Invoke(UniqueId);
        if (CharaType == CHARACTER_TYPE.ENEMY) mBattleUIManager.CancelSkillNameUI();
    }

    public void EndActiveSkill()
    {
        SafeOrderIdle();
        // Both are read before SkillEnd and the clearing below, and are needed after them.
        var (skillId, ended) = (mSkillMgr.CurSkillId, ActiveSkillEndCallback);
        mSkillMgr.SkillEnd();
        (ActiveSkillOnNextCallback, ActiveSkillEndCallback) = (null, null);
        // The field is empty by now, so a listener that begins another skill here can store its
        // own end callback without losing it.
        ended.Call();
        ActionConsume();
        // Stops the first cue only, and nothing when the skill is unknown or the list or the name
        // is empty.
        if (mSkillMgr.GetSkillData(skillId)?.SeCueName is [{ Length: > 0 } cue, ..]) MwSoundManager.StopSe(cue);
        EndedActiveSkillEvent?.Invoke(skillId);
    }

    /// <param name="onEnded">Not for a special skill, which ends with its staging.</param>
    public void PlayActiveSkillMotion(string motionName, Action? onEnded)
    {
        // Without a current skill no motion plays and onEnded is not called.
        if (mSkillMgr.GetSkillData(mSkillMgr.CurSkillId) is { } skill)
            PlayMotion(motionName, isLoop: false, skill.IsSpecialSkill ? null : onEnded);
    }

    public AttackData CreateSkillAttackData(uint skillId, uint skillEffectId) =>
        CreateMstSkillAttackData(ActiveSkillMstTable.Require(skillId), skillEffectId);

    /// <summary>
    /// Turns a skill and one of its effects into attack data. An ATTACK effect takes its power from
    /// the skill's list by its place there, so SkillPower needs at least one entry; other effects
    /// bring their own power.
    /// </summary>
    public AttackData CreateMstSkillAttackData(ActiveSkillMst skill, uint skillEffectId)
    {
        var effect = SkillEffectMstTable.Require(skillEffectId);
        // An effect that isn't listed gives -1 and counts as phase 0; one listed twice counts by
        // its last place.
        var phase = Math.Max(0, Array.LastIndexOf(skill.SkillEffectIdList, skillEffectId));
        var power = effect.EffectType == EFFECT_TYPE.ATTACK
            ? skill.SkillPower[Math.Min(phase, skill.SkillPower.Length - 1)]
            : (float)effect.SkillEffectPower;
        // Power is in percent. Example: effects [7, 9], powers [120], effect 9: phase 1 is cut to
        // index 0, and 120 becomes 1.2.
        var data = AttackUtility.CreateSkillData(
            power / 100f, BattleParam.Critical, skill.ContributionSkillRate, skill.SkillHitType == HIT_TYPE.DOWN,
            BattleParam.AtkSpiritBurstRate, effect, this);
        ProcesssSkillAttackData(ref data);
        return data;
    }

    public virtual bool ReadyAutoSkill(uint aiId) => false;

    protected virtual void CancelAutoSkill(bool isReActSkill) { }

    /// <summary>
    /// True keeps IsSkill false, whatever the state.
    /// </summary>
    protected virtual bool IsNotAutoSkill() => false;

    protected virtual void OnPreSkill(uint skillId) { }

    protected virtual void ProcesssSkillAttackData(ref AttackData data) { }

    /// <summary>Where the name of a skill shows.</summary>
    protected virtual Vector2 GetArmatUIPos() => Vector2.Zero;

    void ExecuteActiveSkill(ActiveSkillMst skill, Action? onCompleted)
    {
        ActiveSkillEndCallback = onCompleted;
        BattleParam.ClearTemporaryAttackAbnormalData();
        // Idling clears the last action's effects but sets IDLE, so SKILL_1 has to follow it.
        SafeOrderIdle();
        ChangeState(BATTLE_ACTION_STATE.SKILL_1);
        OnPreSkill(skill.ActiveSkillId);
        StartActiveSkillEvent?.Invoke(skill.ActiveSkillId);
        // Comes last: the subclass and the start listeners have prepared by now. Without a target
        // the lane is the fighter's own.
        ActiveSkillExecuteCallback?.Invoke(skill.ActiveSkillId, this, BattleTargetLane);
    }

    void InterruptSkill()
    {
        // Does nothing outside SKILL_1, so callers must ask before they change the state.
        if (ActionState == BATTLE_ACTION_STATE.SKILL_1) OrderSkillEnd(isReActSkill: false);
    }

    /// <summary>
    /// The callback is looked up when the trigger fires, so it may be set after this registration.
    /// Step 2 means SubSkill, any other number MainSkill.
    /// </summary>
    void SetEventOnNextProduction() => mMyArmat.RegistEventTrigger(
        "OnNextProduction",
        step => ActiveSkillOnNextCallback?.Invoke(
            step.Int == SubSkillStep ? ArmatMotionEventType.SubSkill : ArmatMotionEventType.MainSkill,
            mSkillMgr.CurSkillId, this, BattleTargetLane),
        () => mSkillMgr.IsExecute);
}
