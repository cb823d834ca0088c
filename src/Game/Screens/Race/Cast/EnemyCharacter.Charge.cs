/*
 * Runs an enemy's charge from wind-up to skill. ReadyAutoSkill starts it and sets the timer; when
 * that has run out, the battle commands call OnSkillChargeAction, which either fires the skill
 * after an effect or opens the moment to tap. OnChargeBreak then leads to Break and the player's
 * rush, closed by CheckChargeBreakRushDead, or to Miss and the skill. mIsNotAttackTiming is true
 * from the start of a charge until EndCharge, and ResetSkillCancel unwinds the charge from
 * whatever stage it has reached.
 */
namespace Velda.Race;

// An enemy gathers strength before a skill. Some charges can be broken by a tap at the right moment.
partial class EnemyCharacter
{
    const float ZoomTime = 0.3f;

    Func<bool>? mIsChargeBreakOpenFunc;
    Action<bool>? mEnableChargeBreakInput;
    Action<bool>? mEnableChargeBreakSuccess;
    Action<bool>? mChargeBreakVisibleFunc;
    Action<EnemyCharacter>? OnCharageBreakRushCallback;
    Action<EnemyCharacter>? OnCharageBreakMissCallback;

    /// <summary>The charge is being let loose.</summary>
    bool mIsCharge;
    /// <summary>
    /// Chosen when the charge begins. It outlives EndCharge, and ResetSkillCancel uses it to tell
    /// whether camera, rivals and race timer must be given back.
    /// </summary>
    bool mIsChargeBreak;

    /// <summary>Everything else stands still while it begins a charge that can be broken.</summary>
    bool mIsHoldingStage;
    /// <summary>
    /// The skill the charge leads to, 0 for none. A cancelled charge leaves it set; firing the
    /// skill or DeadReset clears it.
    /// </summary>
    uint mCurChargeSkillId;

    public bool IsChargeBreak => mIsChargeBreak;

    /// <summary>The player's tap is for this enemy now.</summary>
    bool IsOpenToTap => mIsCharge && mIsChargeBreak;

    public void SetChargeBreakCallback(
        Func<bool> isOpen, Action<bool> enableInput, Action<bool> enableSuccess, Action<bool> setVisible)
    {
        (mIsChargeBreakOpenFunc, mEnableChargeBreakInput) = (isOpen, enableInput);
        (mEnableChargeBreakSuccess, mChargeBreakVisibleFunc) = (enableSuccess, setVisible);
    }

    public void SetCharageBreakRushCallback(Action<EnemyCharacter> onRush, Action<EnemyCharacter> onMiss) =>
        (OnCharageBreakRushCallback, OnCharageBreakMissCallback) = (onRush, onMiss);

    public override bool ReadyAutoSkill(uint aiId)
    {
        var opponent = IsBossMode ? FindPlayerTarget() : BattleTarget;
        // Covers a missing opponent as well as a dead one. Nothing has been changed yet, so after
        // false the caller can simply try again.
        if (ActionState == BATTLE_ACTION_STATE.SKILL_1 || opponent is not { IsDead: false }) return false;
        var row = EnemyAiMstTable.Require(aiId);
        var skill = ActiveSkillMstTable.Require(row.ExecutionSkillId);
        // Healing and strengthening skills have no one to aim at, so the mark is called with null
        // for them.
        if (IsBossMode) OnSelectBossTargetCallback.Call(skill.SkillHitType is HIT_TYPE.HEAL or HIT_TYPE.BUFF ? null : opponent, true);

        StopWaitEffect();
        (mIsChargeBreak, mCurChargeSkillId, mIsNotAttackTiming) = (CalcChargeBreak(row, opponent), skill.ActiveSkillId, true);
        // The recast time serves as the length of the charge: the battle commands do nothing until
        // this timer ends. EndCharge puts the usual waiting time back.
        mActiveTimer.SetDuration(skill.SkillRecastTime);
        PlayVoice(SoundDataKey.CV9001_300310, false);
        if (mIsChargeBreak) BeginChargeBreak(opponent);
        DelayPlayCharacterEffect(row.ChargeEffectId);
        // The stage is held only for the opening motion. Letting go in onKilled also covers a
        // motion that is cut short, and for an ordinary charge HoldStage(false) does nothing.
        PlayMotion("chargestart", isLoop: false, () =>
        {
            if (mIsChargeBreak) LoopPlayCharacterEffect(Settings.ChargeLoopEffectId);
            PlayMotion("charge", isLoop: true);
        }, onKilled: () => HoldStage(false));
        ChangeState(BATTLE_ACTION_STATE.SKILL_1);
        return true;
    }

    /// <summary>The player has tapped, or the moment has passed.</summary>
    public void OnChargeBreak(bool isSuccess)
    {
        // The tap and the end of the effect both arrive here. The first one clears mIsCharge
        // through EndCharge, so the second is ignored.
        if (!mIsCharge) return;
        if (IsDead)
        {
            ResetSkillCancel();
            return;
        }
        EndCharge();
        if (isSuccess) Break();
        else Miss();
    }

    public void OnEnemySkill(uint skillId, Action? onCompleted)
    {
        // The reset must come before the next line, because after a breakable charge it turns
        // invincibility off.
        ResetSkillCancel();
        BattleParam.IsInvincibleMode = true;
        // If the order is refused, End is called directly, so invincibility is lifted and the
        // caller gets its answer either way.
        if (!OrderSkill(skillId, End)) End();

        void End()
        {
            BattleParam.IsInvincibleMode = false;
            OnSelectBossTargetCallback.Call(null, false);
            onCompleted.Call();
        }
    }

    /// <summary>The rush is over: it falls, or lies stunned.</summary>
    public void CheckChargeBreakRushDead()
    {
        EnableOtherCharacterAction(true);
        EnableSpecialProductionFunc.Call(false);
        mIsChargeBreakRush = false;
        RaceCamera?.ReturnToRunner(ZoomTime);
        ResetSkillCancel();
        // OnDead puts off the fall while a rush is on, so it is made up for here. ZoomTime lets
        // the camera finish the way back started above before a boss's fall is shown.
        if (IsDead)
        {
            if (!BattleData.IsProductionDead) Fall(hasDeathMotion: false, ZoomTime);
            return;
        }
        PlayMotion(IsStageBoss ? "fatigue" : "down03", isLoop: false, () =>
        {
            AddAbnormalStatus(new StatusAilmentData(ABNORMAL_STATUS.STUN, TARGET_STATUS_TYPE.NONE, Settings.ChargeBreakTime, 0f, false));
            SafeOrderIdle();
        });
    }

    /// <summary>Ends any charge. Its skill is remembered: a boss may take it up again.</summary>
    public void ResetSkillCancel()
    {
        HoldStage(false);
        RemoveCharacterEffect(Settings.ChargeBreakEffectId);
        // EndCharge has to run before mIsChargeBreak is cleared, as it closes the tap input only
        // while that flag is still set.
        if (mIsNotAttackTiming) EndCharge();
        if (mIsChargeBreak)
        {
            mIsChargeBreak = BattleParam.IsInvincibleMode = false;
            if (!IsBossMode) RaceCamera?.ReturnToRunner(ZoomTime);
            EnableOtherCharacterAction(true);
            EndLesson(ENEMY_SPECIAL_TYPE.TUTORIAL_CHARGE_BREAK);
        }
        ActionConsume();
    }

    protected override void CancelAutoSkill(bool isReActSkill)
    {
        // Only a charge cut off midway is marked for another go, and |= keeps a mark set by an
        // earlier cancel.
        mIsReActSkill |= mIsNotAttackTiming && isReActSkill;
        // The rush has the camera and the others from here on.
        if (mIsChargeBreakRush) mIsChargeBreak = false;
        ResetSkillCancel();
    }

    /// <summary>
    /// A production drops the charge in both of these states without setting mIsReActSkill, so this
    /// alone does not make a boss fire the skill later.
    /// </summary>
    protected override void MyDoProductionWait() => ResetSkillCancel();
    protected override void MyDoProductionPlay() => ResetSkillCancel();

    protected override void OnChargeBreakRush(Action? onCompleted)
    {
        mIsChargeBreakRush = true;
        PlayMotion("chargedamage01", isLoop: false, onKilled: onCompleted);
    }

    /// <summary>
    /// &amp;&amp; binds before ||, so the lesson's charge can be broken without any further test.
    /// Otherwise each condition must hold: a rate of 30 needs a roll below 30, and a rate of 1 or
    /// less never passes.
    /// </summary>
    bool CalcChargeBreak(EnemyAiMst row, BattleCharacter opponent) => mLesson == ENEMY_SPECIAL_TYPE.TUTORIAL_CHARGE_BREAK
        || RaceConfigDataManager.Instance.IsSystemLimit(SUB_TUTORIAL_ID.RACE_2) && opponent is PlayerCharacter { IsManualMode: true }
        && row.ChargeBreakRate > 1 && RandomUtils.Range(100) < row.ChargeBreakRate;

    void BeginChargeBreak(BattleCharacter opponent)
    {
        HoldStage(true);
        // Half the gap is taken off on X: an enemy at 6 and an opponent at 2 give a shift of -2,
        // to the middle between them. Abs makes the shift go towards lower X on whichever side the
        // opponent stands.
        var between = HalfHeight - Vector3.UnitX * MathF.Abs(Position.X - opponent.Position.X) / 2f;
        if (!IsBossMode) RaceCamera?.OnZoomAndPosition(Settings.ChargeBreakZoom, between, ZoomTime);
    }

    void HoldStage(bool isHeld)
    {
        // Only a real change passes. Without this, a late release from the opening motion would
        // take away the invincibility that Break or OnEnemySkill has set since.
        if (isHeld == mIsHoldingStage) return;
        mIsHoldingStage = BattleParam.IsInvincibleMode = isHeld;
        EnableSpecialProductionFunc.Call(isHeld);
        CharacterPauseFunc.Call([UniqueId], isHeld);
    }

    /// <summary>The time of the charge is over. The events of an effect tell the moment to tap, or of the skill.</summary>
    void OnSkillChargeAction()
    {
        if (mCurChargeSkillId == 0 || mIsCharge || IsSpecialProduction) return;
        // The player can answer one charge at a time: this one is held back until the other is over.
        if (mIsChargeBreak && mIsChargeBreakOpenFunc?.Invoke() == true) return;
        // Set only after the checks above, so a charge that was held back comes here again on a
        // later turn.
        mIsCharge = true;
        RemoveCharacterEffect(Settings.ChargeLoopEffectId);
        if (!mIsChargeBreak)
        {
            PlayChargeEffect(Settings.ChargeNotShotEffectId, FireChargedSkill);
            return;
        }
        mEnableChargeBreakInput.Call(true);
        SoundDataKey.SE1019.Play();
        EnableOtherCharacterAction(false);
        // Counts the events of this one effect: the first opens the time in which a tap succeeds,
        // the second ends it as a miss.
        var events = 0;
        PlayChargeEffect(Settings.ChargeShotEffectId, () =>
        {
            if (events++ == 0) mEnableChargeBreakSuccess.Call(true);
            else OnChargeBreak(false);
        });
    }

    void PlayChargeEffect(uint effectId, Action onNext) =>
        DelayPlayCharacterEffect(effectId, createEvent: effect => effect.SetNextEvent(() =>
        {
            if (!IsDead) onNext();
        }));

    void FireChargedSkill()
    {
        // The id is taken and cleared first, so one charge fires at most once. If another skill is
        // running, the charged one is dropped.
        var skillId = mCurChargeSkillId;
        (mCurChargeSkillId, mIsReActSkill) = (0, false);
        // A script may have ordered another skill meanwhile, and waits for its end.
        if (!SkillMgr.IsExecute) OnEnemySkill(skillId, null);
    }

    void EndCharge()
    {
        RemoveCharacterEffect(Settings.ChargeLoopEffectId);
        RemoveCharacterEffect(Settings.ChargeShotEffectId);
        RemoveCharacterEffect(Settings.ChargeNotShotEffectId);
        // IsOpenToTap depends on mIsCharge, so the input must be closed before the next line
        // clears it.
        if (IsOpenToTap) mEnableChargeBreakInput.Call(false);
        mIsCharge = mIsNotAttackTiming = false;
        mActiveTimer.SetDuration(BattleParam.ActiveWaitTime);
        ActionConsume();
    }

    void Break()
    {
        // The enemy cannot be hurt between the tap and the hit event of the effect, which lifts
        // this and starts the rush.
        BattleParam.IsInvincibleMode = true;
        // The target's own skill is ended without a second go, so that it is free for the rush.
        if (BattleTarget is { ActionState: BATTLE_ACTION_STATE.SKILL_1 }) BattleTarget.OrderSkillEnd(isReActSkill: false);
        else BattleTarget?.SafeOrderIdle();
        EnableSpecialProductionFunc.Call(true);
        SoundDataKey.SE1020.Play();
        DelayPlayCharacterEffect(Settings.ChargeBreakEffectId, createEvent: effect => effect.SetHitEvent(() =>
        {
            (BattleParam.IsInvincibleMode, mIsReActSkill, mIsChargeBreakRush) = (false, false, true);
            DropSkillBall();
            EndLesson(ENEMY_SPECIAL_TYPE.TUTORIAL_CHARGE_BREAK);
            OnSelectBossTargetCallback.Call(null, false);
            OnCharageBreakRushCallback.Call(this);
        }));
    }

    void Miss()
    {
        SoundDataKey.SE1021.Play();
        OnCharageBreakMissCallback.Call(this);
        DelayPlayCharacterEffect(Settings.ChargeMissEffectId, isFront: true, FireChargedSkill);
    }

    /// <summary>
    /// The moment to tap costs the player no time, and gives the rivals none. What was held so waits for the end of any production.
    /// </summary>
    void EnableOtherCharacterAction(bool flg)
    {
        if (!ProductionManager.Exists) return;
        var director = ProductionManager.Instance;
        // The wait can outlast the race, so the end of the game is checked again when it is over.
        // For a stage boss only the timer is switched and the rivals are left alone.
        director.CallWaitForCondition(() => !director.IsSpecialProduction, () =>
        {
            if (ProductionManager.IsGameEndCondition) return;
            ProductionManager.CollectionSystem.SetRaceTimer(flg);
            if (!IsStageBoss) ProductionManager.CharacterManager.EnableRivalActions(flg);
        });
    }
}
