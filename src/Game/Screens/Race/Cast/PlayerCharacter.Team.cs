/*
 * Carries a runner through its dealings with the team. In a change, OnChangeSleep retires the one
 * who leaves, TakeoverRaceState hands place and opponent to the next and leaves the battle paused,
 * and OnChangeAwake resumes it after the entrance, so it must follow the takeover. ChangeHelpMode
 * and ReleaseHelpMode enclose an assist, and the help orders for guard and attack work only
 * between them. A burst uses two flags: mIsSpiritBurst while it lasts, mIsSpiritBurstEnd once it
 * is spent.
 */
using System.Collections;

namespace Velda.Race;

// A runner among its team: taking over, helping, bursting and rising again.
partial class PlayerCharacter
{
    /// <summary>
    /// Seconds for which it still cannot be targeted after its health is back.
    /// </summary>
    const float UntouchableAfterRevival = 1f;

    /// <summary>
    /// Good for one blow only; CallHelperDamageCallback clears it.
    /// </summary>
    Action<AttackData>? mHelperDamageCallback;

    /// <summary>It is just rising again.</summary>
    public bool IsNonTarget { get; private set; }
    public bool IsSpiritBurst => mIsSpiritBurst;
    public bool IsSpiritBurstEnd => mIsSpiritBurstEnd;

    /// <summary>It has had its burst, and lives.</summary>
    public bool IsFinalSpiritBurstEnd => mIsSpiritBurstEnd && !IsDead;
    public bool IsExecuteSpiritBurst => !mIsSpiritBurst && !IsDead && ActionState != BATTLE_ACTION_STATE.SKILL_1;
    /// <summary>
    /// Compares by the order of BATTLE_ACTION_STATE, so moving a value across GUARD_1 in that enum
    /// changes when a runner may leave.
    /// </summary>
    public bool IsCharacterChange =>
        !IsBattleActionLimit && ActionMode != CHARACTER_MODE.PRODUCTION && ActionState <= BATTLE_ACTION_STATE.GUARD_1;
    public BattleCharacter? SaveBattleTarget => mSaveBattleTarget;

    public void ResetSaveBattleTarget() => mSaveBattleTarget = null;

    /// <summary>Plays an effect where it stands, and calls back at the effect's turning point.</summary>
    public void PlayEffectUntilNext(uint effectId, Action onNext)
    {
        if (EffectManager.Instance?.GetPoolEffectObject(effectId) is not { } effect)
        {
            // With no effect to wait for, the turning point counts as reached; otherwise a waiting
            // caller such as Rise would never go on.
            onNext();
            return;
        }
        effect.SetLayerRecursively(RaceLayers.Fighters);
        effect.Play(Vector3.Zero, Trans);
        effect.SetAutoSortingLayer(GetEffectSortOrder, GetBackEffectSortOrder, GetSortingLayerName());
        effect.SetNextEvent(onNext);
    }

    public void OnChangeSleep(Action? onCompleted)
    {
        StopLookMove();
        mInvincibleRutine?.Stop();
        ForceEndSpiritBurst();
        mBattleUIManager.ResetAllUI();
        // The dead have no farewell motion and sleep at once; the living do so when "change01" has
        // ended.
        if (IsDead) Sleep();
        else OrderGesture("change01", isLoop: false, Sleep);

        void Sleep()
        {
            mBattleUIManager.EndBattle();
            mBattleMonitoringSystem.PauseBattle();
            ActionMode = CHARACTER_MODE.FREE;
            SafeOrderIdle();
            OnSleep();
            // A revival that was still under way has ended with it.
            IsNonTarget = false;
            onCompleted.Call();
        }
    }

    /// <summary>Takes the place, the pace and the opponent of the runner who leaves.</summary>
    public void TakeoverRaceState(PlayerCharacter before, Vector3 position)
    {
        mMoveCtr.Position = position;
        mMoveCtr.SetPathIndex(before.PathIndex);
        BattleParam.SetMoveAdjustment(before.BattleParam.RateMoveAdjustment);
        SetSortOrder(before.GetBaseSortOrder());
        SetSortingLayerName(before.GetSortingLayerName());
        SetManualMode(before.mIsManualMode);
        SetVisibleEffect(true);

        // Read before the resets below wipe it. The saved target counts only if the other runner
        // has fallen and has no current target.
        var target = before.BattleTarget ?? (before.IsDead ? before.mSaveBattleTarget : null);
        before.ResetBattleTarget();
        before.ResetSaveBattleTarget();
        // A dead opponent is not taken over: both the target and its saved copy become null, and
        // the search is switched on to find another.
        ChangeBattleTarget(mSaveBattleTarget = target is { IsDead: false } ? target : null);
        SetSearchSystem(!IsBattleTarget);
        // A blow that is already on its way must not follow the other to the bench.
        foreach (var enemy in GetAliveBossTargets())
            if (enemy.BattleTarget == before) enemy.ChangeBattleTarget(this);
        // With neither an opponent nor a boss there is no battle to join. Past this line a runner
        // outside boss mode surely has a target, which FaceOpponent relies on.
        if (!IsBattleTarget && !IsBossMode) return;
        ActionMode = CHARACTER_MODE.BATTLE;
        ShowBattleUI();
        if (IsBossMode) mBattleMonitoringSystem.PlayBossBattle();
        else FaceOpponent(BattleTarget!);
        // The battle is set up and halted at once, so that nobody acts during the entrance;
        // OnChangeAwake replays it.
        mBattleMonitoringSystem.PauseBattle();
    }

    public void OnChangeAwake(Action? onCompleted)
    {
        mBattleUIManager.SetCurHp(BattleParam.HpRate);
        PlayVoice(SoundDataKey.CV1001_300040, isForce: true);
        OrderGesture("change02", isLoop: false, () =>
        {
            // The same condition under which TakeoverRaceState paused the battle. Invincibility,
            // too, ends only now, after the entrance.
            if (IsBattleTarget || IsBossMode) mBattleMonitoringSystem.ReplayBattle();
            BattleParam.IsInvincibleMode = false;
            onCompleted.Call();
        });
    }

    /// <param name="isMain">It is the one on the course, which rises in a light; the others are simply well again.</param>
    public void OrderRevival(bool isMain, Action? onCompleted)
    {
        if (isMain)
        {
            StartRoutine(Rise(onCompleted));
            return;
        }
        // Off the course there is no light to wait for and no spell of being untouchable, so the
        // caller is told within this call.
        Recover();
        mSkillMgr.AllRecastFulDatal();
        onCompleted.Call();
    }

    /// <summary>Steps in for an assist, in which it neither acts by itself nor can be hurt.</summary>
    /// <param name="isMain">It is on the course already.</param>
    public void ChangeHelpMode(PlayerCharacter runner, bool isMain)
    {
        // A helper that is already active is left as it is; the one on the course needs no
        // placing, only the switch below.
        if (!isMain && IsActive) return;
        if (!isMain)
        {
            Node.SetActive(true);
            SetSortingLayerName(runner.GetSortingLayerName());
            mMoveCtr.Position = runner.Position;
        }
        ChangeScarecrow(true);
    }

    public void ReleaseHelpMode(bool isMain)
    {
        ChangeScarecrow(false);
        // The one on the course stays there; a guest returns to its usual layer and sleeps again.
        if (isMain) return;
        SetSortingLayerName(CHARACTER_LAYER);
        SafeOrderIdle();
        OnSleep();
    }

    public void OrderHelpGuard(BattleCharacter target)
    {
        if (!mIsScarecrow) return;
        PlayMotion("guard01", isLoop: true);
        // The flag sits on the one who is protected, not on the helper, so ReleaseHelpGuard must
        // be given the same target.
        target.BattleParam.IsHelpGuard = true;
    }

    public void ReleaseHelpGuard(BattleCharacter target) => target.BattleParam.IsHelpGuard = false;

    public void OrderHelpAttack(Action? onCompleted)
    {
        if (!mIsScarecrow)
        {
            // Outside help mode there is no blow, but the caller's sequence still goes on.
            onCompleted.Call();
            return;
        }
        SoundDataKey.SE1022.Play();
        // Lets PlayNormalAttackVoice speak even during a special production; cleared when the
        // motion completes.
        mIsChargeBreakRush = true;
        DelayPlayCharacterEffect(Settings.ChargeBreakRushEffectId);
        PlayMotion("chargeattack01", isLoop: false, () =>
        {
            mIsChargeBreakRush = false;
            RemoveCharacterEffect(Settings.ChargeBreakRushEffectId);
            SafeOrderIdle();
            onCompleted.Call();
        });
    }

    /// <param name="onHit">Gets the next blow that a helper keeps off this runner.</param>
    public void SetHelperDamageCallback(Action<AttackData>? onHit) => mHelperDamageCallback = onHit;

    public void CallHelperDamageCallback(AttackData data)
    {
        var onHit = mHelperDamageCallback;
        // Cleared before the call, so that a callback which sets a new one does not lose it.
        mHelperDamageCallback = null;
        onHit.Call(data);
    }

    public void EnableSpiritBurst(bool enable) => mIsSpiritBurstEnd = !enable;
    public void SetSpiritBurstPlayCallback(Action<uint, Action>? playCutIn) => mSpiritBurstPlayCallback = playCutIn;
    public void SetSpiritBurstEffectCallback(Action? onBegun, Action? onEnded) =>
        (mSpiritBurstEffectCallback, mSpiritBurstEffectEndCallback) = (onBegun, onEnded);

    public void ExecuteSpiritBurst()
    {
        if (mIsSpiritBurst || mIsSpiritBurstEnd) return;
        // Running and spent are marked together. ForceEndSpiritBurst clears only the first, so
        // another burst needs EnableSpiritBurst(true).
        mIsSpiritBurst = mIsSpiritBurstEnd = true;
        SoundDataKey.SE1071.Play();
        PlayVoice(BurstVoice, isForce: true);
        EnableSpecialProductionFunc.Call(true);
        mBattleUIManager.SetSpiritBurstIcon(true);
        // The burst proper is handed over as a callback, for the cut-in to start when it is ready.
        mSpiritBurstPlayCallback?.Invoke(ConfigIndex, OnSpiritBurst);
    }

    /// <summary>A burst at will costs the health that one would otherwise have had to lose for it.</summary>
    public void ForceExecuteSpiritBurst()
    {
        EnableSpiritBurst(true);
        ExecuteSpiritBurst();
        // Brings health down to the burst threshold: 800 of 1000 at a rate of 0.25 costs 550 and
        // leaves 250. Someone already at or below it gets a cost under 1 and pays nothing.
        var cost = (int)(BattleParam.Hp - Settings.CalcSpiritBurstRate * BattleParam.MaxHp);
        if (cost >= 1) BattleParam.OnDamage(cost, null);
    }

    public void ForceEndSpiritBurst()
    {
        if (!mIsSpiritBurst || IsDead) return;
        mIsSpiritBurst = false;
        BattleParam.ResetSpiritBurstRate();
        mBattleUIManager.SetSpiritBurstIcon(false);
        RemoveCharacterEffect(Settings.SpiritBurstEffectId);
        mSpiritBurstEffectEndCallback.Call();
    }

    void FaceOpponent(BattleCharacter enemy)
    {
        // The enemy is turned to this runner before being forced into battle mode, and only then
        // does the runner's own battle begin.
        enemy.ChangeBattleTarget(this);
        enemy.ChangeBattleMode(this, isForce: true);
        mBattleMonitoringSystem.PlayBattle(Position, isForce: true);
    }

    void ChangeScarecrow(bool isScarecrow)
    {
        // Invincibility follows the same switch, so leaving help mode also ends it.
        mIsScarecrow = BattleParam.IsInvincibleMode = isScarecrow;
        Enabled = mBattleMonitoringSystem.Enabled = mSearcher.Enabled = !isScarecrow;
        StartTargetSystem(!isScarecrow);
        // On release it searches only if it has no opponent to return to.
        SetSearchSystem(!isScarecrow && !IsBattleTarget);
    }

    void Recover()
    {
        mIsPinch = false;
        mBattleUIManager.ResetAllUI();
        AllResetEffect();
        BattleParam.AllReset();
        // Comes last, so that the standing motion is chosen after the old effects and values are
        // gone.
        OrderIdle();
    }

    IEnumerator Rise(Action? onCompleted)
    {
        IsNonTarget = true;
        SoundDataKey.SE1167.Play();
        // Health comes back at the effect's turning point, not at its start.
        yield return RaceWait.For(ended => PlayEffectUntilNext(Settings.RevivalEffectId, ended));
        Recover();
        mSkillMgr.AllRecastFull();
        // The caller is told before the last wait, so the race goes on while the runner cannot yet
        // be targeted.
        onCompleted.Call();
        yield return Wait.Seconds(UntouchableAfterRevival);
        IsNonTarget = false;
    }
}
