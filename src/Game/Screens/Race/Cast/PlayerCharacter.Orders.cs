/*
 * Turns a runner's orders and state changes into motions, movement and voices. The controller
 * calls the Order methods, which set a state or mode and hand the work to PlayMotion or mMoveCtr;
 * their callbacks lead back to idle or report to the caller. The On overrides do the same for
 * states set elsewhere in the character. Duels and rushes are steered by motion events from
 * SetUserArmatEvent, where OnMoveStart runs Dash and OnMoveEnd runs EndDash. OrderTargetFrontMove
 * must come before OrderBackMove, which returns to the place remembered in mPrevPos.
 */
using System.Collections;

namespace Velda.Race;

// A runner's motions, and the orders that its controller gives it.
partial class PlayerCharacter
{
    /// <summary>It stands a hair lower than the boss, so that it is drawn before it.</summary>
    const float BeforeTarget = 0.02f;

    /// <summary>
    /// The order matters: PlayNormalAttackVoice keeps the last entry from runners for whom
    /// IsMobSlayer holds.
    /// </summary>
    static readonly SoundDataKey[] s_attackVoices = [SoundDataKey.CV1001_300050, SoundDataKey.CV1001_300060, SoundDataKey.CV1001_300070];

    Routine? mLookRunRutine;
    /// <summary>
    /// Null until the first run up to a boss; going back then means staying where it is.
    /// </summary>
    Vector3? mPrevPos;
    /// <summary>
    /// Set by EndLookMove, after which OnLookMove does nothing.
    /// </summary>
    bool mDisableLookMove;

    public CharaMst CharaMst => mCharaMst;
    public override uint GetCharaID => mCharaMst.CharaId;
    public bool IsMobSlayer => mCharaMst.CharaType != CHARA_TYPE.MAIN;
    public bool IsManualMode => mIsManualMode;
    public bool IsRunAttack { get; private set; }
    public int PathIndex => mMoveCtr.PathIndex;
    public int GetCurrentPathBlock => PathIndex;
    public Transform ShadowBoneTrans => ShadowBone;

    public bool IsInStride => ActionMode == CHARACTER_MODE.RUN && ActionState == BATTLE_ACTION_STATE.MOVE_1;
    bool IsExhausted => BattleParam.HpRate <= Settings.CalcPlayerExhaustionRate;

    public SkeletonAnimation? GetSkeleton() => mMyArmat.GetMainSkeleton();
    public void SetCharaMst(CharaMst mst) => mCharaMst = mst;
    public void EnablePlayVoice(bool enable) => mEnableVoice = enable;
    public void SetMoveCallback(Action<Vector3>? onMoved) => mMoveCallback = onMoved;
    public void SetCloseCombatCallback(Action<PlayerCharacter, BattleCharacter>? start) => mCloseCombatCallback = start;
    public void SetDeadEndCallback(Action? onFallen) => mDeadEndCallback = onFallen;
    public void SetGetInputStateCallback(Func<bool> takeTap, Func<bool> isHeld) =>
        (mGetInputStateCallback, mGetLongPressStateCallback) = (takeTap, isHeld);

    public void AddSkillId(uint skillId)
    {
        // An id of 0 stands for no skill and is not added.
        if (skillId != 0) mSkillIdList.Add(skillId);
    }

    public void SetupPathMoveEvent(Vector3[] path, Action? onArrived)
    {
        mMoveCtr.SetTracePath(path);
        mMoveCtr.SetTraceLane(BelongLane);
        mMoveCtr.SetPathMoveEvent(onArrived);
    }

    public void ChangeManualMode() => SetManualMode(true);
    public void ChangeAutoMode() => SetManualMode(false);

    public void SetManualMode(bool isManual)
    {
        mIsManualMode = isManual;
        mBattleMonitoringSystem.ChangeManualMode(isManual);
        // The monitoring system already knows the new mode here. A switch to manual looks for a
        // tap at once, while a switch to auto consumes the action instead.
        if (isManual) TakeTap();
        else ActionConsume();
    }

    /// <summary>Its blows kill at once.</summary>
    public void ChangeBattleSkipMode() => mNormalAttackType = ABNORMAL_STATUS.DEATH;
    public void ReleaseBattleSkipMode() => mNormalAttackType = ABNORMAL_STATUS.NONE;

    /// <summary>Its next blow breaks a box.</summary>
    public void SetItemBreakCallback(Action onBreak) => mItemBreakCallback = onBreak;
    public void RemoveItemBreakCallback() => mItemBreakCallback = null;

    public bool OrderGuard()
    {
        // Only a runner that may attack can guard; the result tells the caller whether the guard
        // was taken up.
        if (!IsAttack) return false;
        ChangeState(BATTLE_ACTION_STATE.GUARD_1);
        BattleParam.ExecuteActionGuardRate();
        PlayMotion("guard01", isLoop: true);
        return true;
    }

    /// <summary>A blow in passing.</summary>
    public bool OrderMoveAttack()
    {
        if (IsRunAttack || ActionState != BATTLE_ACTION_STATE.MOVE_1) return false;
        // When the blow is over it runs on. The clean-up hangs on onKilled and not on completion,
        // so that effect and flag do not outlast a motion that is cut short.
        PlayMotion("runattack01", isLoop: false, OnPlayerMove, onKilled: () =>
        {
            RemoveCharacterEffect(Settings.MoveAttackEffectId);
            IsRunAttack = false;
        });
        // Refuses a second blow and a look back until the motion's onKilled clears it.
        IsRunAttack = true;
        DelayPlayCharacterEffect(Settings.MoveAttackEffectId);
        PlaySE(SoundDataKey.SE1021);
        return true;
    }

    /// <summary>Whatever it was doing, it runs on: the boss's entrance waits for its arrival.</summary>
    public void OrderRunOn()
    {
        // A runner already in stride and not worn out is left alone, so that its run does not
        // start over.
        if (IsInStride && !IsBattleActionLimit) return;
        CancelAllAbnormalStatus();
        SafeActionMode();
        // Must be set before the move is ordered, because OnMove chooses by mode: RUN begins with
        // "runstart", BATTLE goes straight into the running loop.
        ActionMode = CHARACTER_MODE.RUN;
        OrderMove();
    }

    public void OrderSuddenBraking(Vector3 position, Action? onCompleted)
    {
        mMoveCtr.StartBattleBrake(position);
        // The caller is told one end of frame after the motion is gone, when the braking has been
        // reset and the runner is free for the next order.
        PlayMotion("runend", isLoop: false, onKilled: () => this.CallWaitForEndOfFrame(() =>
        {
            mMoveCtr.ResetMove();
            SafeActionMode();
            onCompleted.Call();
        }));
    }

    /// <summary>Runs up to the boss, and remembers from where.</summary>
    public void OrderTargetFrontMove(Action? onCompleted)
    {
        // Remembered even if there is no run, so that the way back has a place to lead to.
        mPrevPos = Position with { Z = 0f };
        // Without a target, or when dead, it reports at once so that the caller's sequence goes
        // on. Otherwise it stops TargetRange to the left of the boss: a boss at (10, 2) with a
        // range of 3 gives (7, 1.98).
        if (!IsBattleTarget || IsDead) onCompleted.Call();
        else MoveTo(new(BattleTarget.Position.X - BattleTarget.TargetRange, BattleTarget.Position.Y - BeforeTarget, 0f), "run01", true,
            onCompleted);
    }

    public void OrderStepMove(Vector3 position, Action? onCompleted)
    {
        if (IsDead) onCompleted.Call();
        else MoveTo(position, "step", isLoop: false, onCompleted);
    }

    public void OrderBackMove(Action? onCompleted) => OrderStepMove(mPrevPos ?? Position, onCompleted);
    /// <summary>
    /// Puts it back at once, without the step and the time that the other form takes.
    /// </summary>
    public void OrderBackMove() => mMoveCtr.Position = mPrevPos ?? mMoveCtr.Position;

    public void OrderGesture(string motionName, bool isLoop, Action? onCompleted)
    {
        ChangeState(BATTLE_ACTION_STATE.GESTURE);
        PlayMotion(motionName, isLoop, onCompleted);
    }

    /// <summary>Looks back for a while, if it is running and has the breath.</summary>
    public void OnLookMove()
    {
        if (mDisableLookMove || IsRunAttack || !IsInStride || IsExhausted) return;
        // A second call while it looks back starts the time afresh.
        StopLookMove();
        mLookRunRutine = StartRoutine(LookRunRutine());
    }

    public void StopLookMove() => mLookRunRutine?.Stop();

    public void EndLookMove()
    {
        StopLookMove();
        mDisableLookMove = true;
    }

    public void PlayNormalAttackVoice()
    {
        if (IsSpecialProduction && !mIsChargeBreakRush) return;
        // With a combo of three, counts 0 and 1 draw a voice from the array, and count 2 gives 2 +
        // 1 >= 3, the closing cry. IsMobSlayer lowers the draw from three entries to two.
        var isLastBlow = mNormalAttackCount + 1 >= Weapon.AttackComboId.Length;
        PlayVoice(isLastBlow ? SoundDataKey.CV1001_300080
            : s_attackVoices[RandomUtils.Range(s_attackVoices.Length - (IsMobSlayer ? 1 : 0))], false);
    }

    /// <summary>The events of the motions of a duel and a rush.</summary>
    public void SetUserArmatEvent()
    {
        // The conditions here and at OnPlayVoice are passed as functions, so they can be asked
        // when the event comes and not just at registration.
        mMyArmat.RegistEventTrigger("OnBarrageProduction", _ => RaceCamera?.OnZoomIn(Settings.CloseCombatReZoomTime), IsInDuel);
        mMyArmat.RegistEventTrigger("OnMoveStart", _ => StartRoutine(Dash()));
        mMyArmat.RegistEventTrigger("OnMoveEnd", _ => EndDash());
        mMyArmat.RegistEventTrigger("OnPlayVoice", _ => PlayNormalAttackVoice(), () => IsPlayer && mIsChargeBreakRush);
    }

    protected override void OnIdle(bool isLerp) => PlayMotion(IsBattleActionLimit ? "fatigue" : "fightingstance", isLoop: true);

    protected override void OnMove()
    {
        if (ActionMode == CHARACTER_MODE.BATTLE) OnPlayerMove();
        else PlayMotion("runstart", isLoop: false, OnPlayerMove);
    }

    protected override void OnAttack(int attackCount)
    {
        PlayNormalAttackSE(mNormalAttackCount);
        PlayNormalAttackVoice();
        // After a full motion it goes idle first, then consumes the action, and only then looks
        // for the next tap.
        PlayMotion($"attack{attackCount:D2}", isLoop: false, () =>
        {
            SafeOrderIdle();
            ActionConsume();
            TakeTap();
        }, onKilled: () => mIsInputCheck = false);
    }

    protected override void OnDamage(int mode)
    {
        if (!IsSpecialProduction) CheckPlayVoice(SoundDataKey.CV1001_300090, BurstVoice);
        // Mode 0 or less plays the light "damage01", 1 and above the heavier "damage03".
        PlayMotion(mode < 1 ? "damage01" : "damage03", isLoop: false, () => SafeOrderIdle());
    }

    protected override void OnOverDamage()
    {
        if (!IsSpecialProduction) CheckPlayVoice(SoundDataKey.CV1001_300100, BurstVoice);
        SetVisibleEffect(false);
        // Both motions carry ShowEffects as onKilled, because either may be cut short by another
        // order.
        PlayMotion("down01", isLoop: false, () => PlayMotion("down03", isLoop: false, () => SafeOrderIdle(), ShowEffects), ShowEffects);

        // Another motion may take the place of both.
        void ShowEffects()
        {
            // When "down01" merely gives way to "down03" the state is still DOWN, and the effects
            // stay hidden until it is up again.
            if (ActionState != BATTLE_ACTION_STATE.DOWN) SetVisibleEffect(true);
        }
    }

    bool IsInDuel() => ActionState == BATTLE_ACTION_STATE.CLOSE_COMBAT;
    /// <summary>
    /// At or below the exhaustion rate it can only walk, unless a spirit burst carries it.
    /// </summary>
    void OnPlayerMove() => PlayMotion(IsExhausted && !mIsSpiritBurst ? "walk" : "run01", isLoop: true);

    void MoveTo(Vector3 position, string motionName, bool isLoop, Action? onCompleted)
    {
        PlayMotion(motionName, isLoop);
        // The time is the same for each distance, so a longer way is covered faster.
        mMoveCtr.StartTweenerMove(position, Settings.BossSkillMoveTime, onCompleted);
    }

    void PlayNormalAttackSE(int blow)
    {
        // The weapon must name exactly three sounds, or the blow is silent. So is that of a
        // non-player runner in boss mode.
        if (!mEnableVoice || !IsPlayer && IsBossMode || Weapon.HitSoundNames is not [_, _, var last] sounds) return;
        // With a combo of three, blows 0 and 1 draw one of the first two sounds, and blow 2 gets
        // the last.
        PlaySE(blow < Weapon.AttackComboId.Length - 1 ? sounds[RandomUtils.Range(2)] : last);
    }

    IEnumerator LookRunRutine()
    {
        mMyArmat.ContinuePlayBody("run02", isLoop: true);
        yield return Wait.Seconds(LOOK_MOVE_TIME);
        // Asked again after the wait: if it has left its stride meanwhile, the running motion must
        // not replace the new one.
        if (IsInStride) mMyArmat.ContinuePlayBody("run01", isLoop: true);
    }

    /// <summary>The winner of a duel holds its breath for a moment before it breaks through.</summary>
    IEnumerator Dash()
    {
        if (IsInDuel())
        {
            PlayNormalAttackVoice();
            mMyArmat.StopSwitch(true);
            yield return Wait.Seconds(Settings.CloseCombatWaitTime);
            ForceBattleEnd();
            DelayPlayCharacterEffect(Settings.CloseCombatEffectId_2_2);
            // Goes back to the production's own stop state and not simply to moving, so that a
            // stop still in force holds on.
            mMyArmat.StopSwitch(mIsProductionStop);
        }
        // Outside a duel the dash begins here at once, without the pause.
        mMoveCtr.StartQuickaStepMove(Vector3.UnitX, Settings.CloseCombatDashPower);
    }

    void EndDash()
    {
        mMoveCtr.ResetMove();
        if (!IsInDuel() || !ProductionManager.Exists) return;
        // Hits each living enemy of its lane up to HitRange ahead: from X 5 with a range of 2,
        // those at X 7 or less. There is no lower bound, so enemies behind it are struck too.
        foreach (var enemy in ProductionManager.CharacterManager.GetAliveBattleCharacters(CHARACTER_TYPE.ENEMY, BelongLane))
            if (enemy.Position.X <= Position.X + HitRange) OnCloseCombatHitEvent(enemy);
    }
}
