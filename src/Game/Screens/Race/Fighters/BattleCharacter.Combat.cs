/*
 * Carries a fighter's blows, wounds, death, duels and ailments. An accepted OrderAttack enters
 * ATTACK_1; when the blow lands, OnNormalAttackHitEvent builds the attack data from BattleParam
 * and hands it to AttackUtility with CallTargetDead as the answer to a death. Reactions enter
 * through OrderDamage and OrderDead, which change the state first and then let a virtual hook
 * stage it. A duel goes through OrderCloseCombat_0, _1 and _2 in that order, and the last works
 * only while the state is still CLOSE_COMBAT. Ailments are held by mStatusAilmentMgr.
 */
using System.Collections;
using static Velda.Race.BATTLE_ACTION_STATE;

namespace Velda.Race;

// Dealing blows and taking them.
public abstract partial class BattleCharacter
{
    /// <summary>
    /// Counted from the order itself, so the time that "barrage03" takes is part of it.
    /// </summary>
    const float BreakMissSeconds = 2f;

    Action<StatusAilmentData, bool>? StatusAlimentCallback;

    /// <summary>Somebody whom this fighter hit has died of it.</summary>
    public event Action? TargetDeadCallback;

    public void AddTargetDeadCallback(Action callback) => TargetDeadCallback += callback;

    public void CallTargetDead() => TargetDeadCallback.Call();

    public bool OrderAttack()
    {
        if (!IsAttack) return false;
        ChangeState(ATTACK_1);
        // Skills clear this too when they begin, so nothing set for one action carries over into
        // the next.
        BattleParam.ClearTemporaryAttackAbnormalData();
        mNormalAttackCount = 0;
        OnAttack(1);
        return true;
    }

    public AttackData CreateNormalAttackData() => AttackUtility.CreateAttackData(
        BattleParam.Atk, GetNormalAttackPower(), BattleParam.Hit, BattleParam.Critical, UniqueId, isHitStop: IsPlayer,
        BattleParam.BasicParam.AttackAttributeType, CharaType, BattleParam.AtkSpiritBurstRate, BattleParam.PermanenceRateDamageBonus,
        mNormalAttackType);

    /// <summary>
    /// False without a living target, before any data is built; otherwise the answer of CommonHit.
    /// </summary>
    public bool OnNormalAttackHitEvent(BattleCharacter? target)
    {
        if (target == null || target.IsDead) return false;
        var data = CreateNormalAttackData();
        // Passed by ref, so that what a subclass changes here is what the target is hit with.
        ProcesssNormalAttackData(ref data);
        return AttackUtility.CommonHit(data, target, IsShowDamage, canDead: true, CallTargetDead);
    }

    public void OnDamageEvent(bool isDamage, bool isHit, bool isCritical, bool isHeal, bool isShow) =>
        OnMyDamageEvent(isDamage, isHit, isCritical, isHeal, isShow);

    public void ShowBattleDamageUI(in DamageNumber number)
    {
        if (mBattleUIManager.GetActive()) mBattleUIManager.ShowBattleDamage(number);
    }

    /// <param name="consecutive">Flinches whatever it is doing.</param>
    /// <param name="mode">0 for a blow, 1 for an ailment.</param>
    public bool OrderDamage(bool consecutive, int mode, bool isPowerAttack)
    {
        // Tested before the flinch rule, so a power attack fells a fighter even in the middle of
        // an attack, whatever consecutive says.
        if (isPowerAttack)
        {
            ChangeState(DOWN);
            OnOverDamage();
            return true;
        }
        // Example: a fighter in ATTACK_1 takes an ordinary blow without a change of state and the
        // answer is false; with consecutive set the same blow puts it into DAMAGE.
        if (!consecutive && IsNoDamageMotion) return false;

        // A flinch ends a run, but a fighter in BATTLE stays in its battle.
        if (ActionMode == CHARACTER_MODE.RUN) ActionMode = CHARACTER_MODE.FREE;
        ChangeState(DAMAGE);
        OnDamage(mode);
        return true;
    }

    public bool OrderDead(bool isDeadProduction)
    {
        // Must come before the change to DEAD: InterruptSkill looks for SKILL_1, and once that is
        // overwritten the skill's end callbacks would not be called.
        InterruptSkill();
        ChangeState(DEAD);
        // Here the subclass stages the death. Otherwise there is no staging: effects go, the
        // figure returns to "wait", and OnDeadCallback is called at once.
        if (!BattleData.IsProductionDead)
        {
            OnDead(isDeadProduction);
            return true;
        }
        mEffectManager.AllReset();
        ResetMotion();
        OnDeadCallback.Call();
        return true;
    }

    /// <summary>A duel begins.</summary>
    public void OrderCloseCombat_0()
    {
        MyStartCloseCombat();
        IsCloseCombatEnd = true;
        // Goes before the change of state, because idling sets IDLE and would undo CLOSE_COMBAT.
        SafeOrderIdle();
        ChangeState(CLOSE_COMBAT);
    }

    /// <summary>Locks blades.</summary>
    public void OrderCloseCombat_1(Action? onBarrage) => PlayMotion("barrage01", isLoop: false, () =>
    {
        PlayMotion("barrage02", isLoop: true);
        onBarrage.Call();
    });

    /// <summary>The duel is decided: a winner dashes through, a loser plays the motion given.</summary>
    public bool OrderCloseCombat_2(bool win, string motionName, Action? onCompleted)
    {
        // A flinch or a death may have ended the duel meanwhile. Then onCompleted is not called,
        // so the caller has to look at the result.
        if (ActionState != CLOSE_COMBAT) return false;
        if (win) PlayCharacterEffect(Settings.CloseCombatEffectId_2_1);
        // With an empty motionName, PlayMotion runs the callback at once, before this method
        // returns.
        PlayMotion(win ? "barrageattack01" : motionName, isLoop: false, () =>
        {
            if (win)
            {
                mMoveCtr.ResetMove();
                mMoveCtr.CalcPathCheck();
            }
            // Called before idling, so the listener acts before the state goes back to IDLE.
            onCompleted.Call();
            SafeOrderIdle();
        });
        ActionConsume();
        return true;
    }

    public void OrderChargeBreakRush(Action? onCompleted)
    {
        // Must precede the change of state: the rush uses SKILL_1 itself, and a later
        // InterruptSkill would end the rush instead of the old skill.
        InterruptSkill();
        ChangeState(SKILL_1);
        OnChargeBreakRush(onCompleted);
    }

    public void OrderChargeBreakMiss()
    {
        InterruptSkill();
        ChangeState(BREAK_MISS);
        PlayMotion("barrage03", isLoop: false, () => PlayMotion("fatigue", isLoop: true));
        // "fatigue" loops without an end of its own; this routine is what brings the fighter out
        // of it.
        StartRoutine(BreakMissRutine());
    }

    /// <summary>
    /// Replaces the former callback instead of adding to it; null removes it.
    /// </summary>
    public void SetStatusAlimentCallback(Action<StatusAilmentData, bool>? callback) => StatusAlimentCallback = callback;

    public void AddBuffStatus(StatusAilmentData data)
    {
        // A rise and a fall of the same status don't stand side by side: a new attack-up, say,
        // first removes the attack-down.
        mStatusAilmentMgr.RemoveInverseStatusAilment(data.TargetStatusType, data.IsStatusUp);
        mStatusAilmentMgr.AddStatusAilment(data);
    }

    public void AddAbnormalStatus(StatusAilmentData data)
    {
        // An ailment type that has no effect entry is ignored.
        if (StatusAilmentManager.GetStatusAilmentEffect(data.AbnormalType) == null) return;
        var displaced = BattleParam.CheckRemoveAbnormalOverwrite(data.AbnormalType, out var isOverwrite);
        // BattleParam decides whether the newcomer may take hold. If not, nothing is removed or
        // added; if so, the displaced ailment goes first.
        if (!isOverwrite) return;
        mStatusAilmentMgr.RemoveStatusAilment(displaced);
        mStatusAilmentMgr.AddStatusAilment(data);
    }

    public void CallStatusAliment(StatusAilmentData data, bool isActive)
    {
        // Of two buffs of one kind the icon stays until the last has ended.
        var remains = !isActive && BattleParam.IsStatusFluctuation(data.TargetStatusType, data.IsStatusUp);
        if (!remains) mBattleUIManager.UpdateBuffIcon(data, isActive);
        // Listeners hear of each ending, even when the icon stays. With two equal buffs, the first
        // to end reaches them but leaves the icon; the second does both.
        StatusAlimentCallback?.Invoke(data, isActive);
    }

    public void CancelAllAbnormalStatus() => mStatusAilmentMgr.AbnormalClear();

    public void CancelStatusAilment() => mStatusAilmentMgr.StatusClear();

    public void CancelStatusAilment(TARGET_STATUS_TYPE type) => mStatusAilmentMgr.RemoveStatusAilment(type);

    public void AddReduceAbnormalTime(float addTime, ABNORMAL_STATUS ab) => mStatusAilmentMgr.AddAbnormalElapsedTimer(addTime, ab);

    public void ResetStatusAlimentUI() => mStatusAilmentMgr.UpdateStatusUI();

    protected virtual void OnAttack(int attackCount) { }

    protected virtual void OnDamage(int mode) { }

    protected virtual void OnOverDamage() { }

    protected virtual void OnDead(bool isDeadProduction) { }

    /// <summary>
    /// Completes at once by default. An override takes over the duty to call onCompleted, or
    /// whoever ordered the rush keeps waiting.
    /// </summary>
    protected virtual void OnChargeBreakRush(Action? onCompleted) => onCompleted.Call();

    protected virtual void OnMyDamageEvent(bool isDamage, bool isHit, bool isCritical, bool isHeal, bool isShow) { }

    /// <returns>True when the fighter strikes whom it has found, instead of beginning a battle.</returns>
    protected virtual bool OnCloseCombatHitAttack(BattleCharacter target) => false;

    protected virtual void MyStartCloseCombat() { }

    protected virtual void ProcesssNormalAttackData(ref AttackData data) { }

    protected virtual float GetNormalAttackPower() => 1f;

    IEnumerator BreakMissRutine()
    {
        yield return Wait.Seconds(BreakMissSeconds);
        // A blow or a death within the two seconds has already changed the state, and idling now
        // would cut that reaction short.
        if (ActionState == BREAK_MISS) SafeOrderIdle();
    }
}
