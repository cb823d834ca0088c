/*
 * Wraps a race fighter so that a duel can start it, stop it and give it orders. Init stores the
 * fighter and waits until it is ready; WakeUp then ties the fighter's callbacks to the public
 * delegates and leaves it paused. From there ResumeBattleMode and PauseBattleMode switch between
 * fighting and standing still, and the skill methods pass orders on to the fighter. Nearly all
 * members read BattleChara, so Init has to come first.
 */
using Velda.Race;

namespace Velda.Judgment;

/// <summary>Stands beside a fighter of the race, and makes it one of the two of a duel.</summary>
public sealed class ArmatChara : CachableSceneComponent
{
    /// <summary>
    /// WakeUp registers lambdas that read these fields when the event happens, so a handler may be
    /// added after Init. Both CharaManager and CharaEventTrigger add theirs with +=; a plain
    /// assignment would drop the other's.
    /// </summary>
    public Action? mDead;
    public Action<uint>? mSkillStart, mSkillEnd;
    public Action<int, int, float>? mChangedHp;
    public Action<int, float>? mUpdateRecastTime;
    public Action<int>? mReadySkill;
    public Action<int, DropSkillBall.COLOR_TYPE>? mRecoverSkill;

    /// <summary>
    /// True only between ResumeBattleMode and PauseBattleMode. IsSkill() needs it because CanSkill
    /// knows the fighter's own state alone, not whether the duel is running.
    /// </summary>
    bool mIsBattle;

    public BattleCharacter BattleChara { get; private set; } = null!;
    public BattleParameter BattleParam => BattleChara.BattleParam;
    public BattleCharacterData BattleData => BattleChara.BattleData;
    public SkillManager SkillManager => BattleChara.SkillMgr;
    public IReadOnlyList<SkillObject> SkillObjects => SkillManager.GetSkillSlotObjectList();
    public bool CanSkill => BattleChara.IsSkill;
    public bool IsIdle => BattleChara.IsIdle;
    public bool IsDead => BattleChara.IsDead;
    public int Hp => BattleParam.Hp;
    public int MaxHp => BattleParam.MaxHp;
    /// <summary>
    /// The cast comes before the division and keeps the fraction: 30 of 120 gives 0.25, where whole
    /// numbers would give 0.
    /// </summary>
    public float HpRate => (float)Hp / MaxHp;
    /// <summary>
    /// A fighter that can use a skill now is not in the middle of one, so CurSkillId counts only
    /// while CanSkill is false. An id without data gives false.
    /// </summary>
    public bool IsCutInSkill => !CanSkill && SkillManager.GetSkillData(SkillManager.CurSkillId) is { IsSpecialSkill: true };

    /// <summary>
    /// Only for the slayer's wrapper: on the foe's the cast throws.
    /// </summary>
    PlayerCharacter Player => (PlayerCharacter)BattleChara;

    /// <param name="onCompleted">The fighter is ready, awake, and waits for the battle.</param>
    public void Init(int uniqueId, int laneId, BattleCharacter fighter, Action onCompleted)
    {
        // A second call changes nothing, and its onCompleted is not called.
        if (BattleChara != null) return;
        BattleChara = fighter;
        (BattleData.UniqueId, BattleData.BelongLane) = (uniqueId, laneId);
        // A fighter falls asleep when it is ready, and this node with it.
        RoutineUtils.CallWaitForCondition(() => this == null || fighter.IsReady, () =>
        {
            // The wait also ends when this component is gone; then nobody is woken or called back.
            if (this == null) return;
            WakeUp();
            onCompleted();
        });
    }

    public void StartRun(Vector2 target, TweenSettings settings, Action onCompleted)
    {
        // The start is read once, at the call, and only X moves; target.Y is not used.
        var (tween, startX) = (GetOrAddComponent<TweenBehaviour>(), Transform.LocalPosition.X);
        // The clamp keeps a curve that overshoots from carrying the fighter past its mark. From -4
        // to 2, a share of 0.5 gives -1, and 1.2 still gives 2.
        tween.mOnUpdate = share => this.SetLocalPositionX(float.Lerp(startX, target.X, Math.Clamp(share, 0f, 1f)));
        tween.mOnBeforeCompleted = () =>
            BattleChara.PlayMotion("runend", isLoop: false, () => BattleChara.PlayMotion("fightingstance", isLoop: true));
        tween.mOnCompleted = onCompleted;
        tween.SetValues(settings);
        BattleChara.PlayMotion("run01", isLoop: true);
        tween.Play();
    }

    public void PlayBattleStartMotion(Action onCompleted) => BattleChara.PlayMotion("start", isLoop: false, onKilled: onCompleted);

    public void PlayLoseMotion(bool isForceDead)
    {
        // A loser who still has health loops its fatigue; the death motion plays once.
        var falls = isForceDead || IsDead;
        BattleChara.PlayMotion(falls ? "death" : "fatigue", isLoop: !falls);
    }

    public void ResumeBattleMode(ArmatChara target)
    {
        // The fighter gets exactly one opponent, and the lambda hands out this same array at each
        // call.
        BattleCharacter[] opponents = [target.BattleChara];
        BattleChara.ChangeBossBattleMode(() => opponents);
        BattleChara.RestartBossBattleMode();
        (mIsBattle, SkillManager.IsRecastTimerStiop) = (true, false);
    }

    public void PauseBattleMode()
    {
        // A skill in progress is ended first, before the target is dropped and the idle order is
        // given.
        if (BattleChara.IsSameState(BATTLE_ACTION_STATE.SKILL_1)) BattleChara.OrderSkillEnd(isReActSkill: false);
        (mIsBattle, SkillManager.IsRecastTimerStiop) = (false, true);
        BattleChara.ResetBattleTarget();
        BattleChara.EndBossBattleMode();
        BattleChara.SafeOrderIdle();
        BattleChara.HideHpBar();
    }

    /// <summary>A fighter that cannot use a skill now calls back at once.</summary>
    public void PlayActiveSkill(uint activeSkillId, Action onCompleted)
    {
        if (!CanSkill)
        {
            // Callers chain on this callback. Without it an interruption by the foe would never
            // reach OnResumeBattle, and the duel would stay paused.
            onCompleted();
            return;
        }
        // A script may order a skill the fighter does not have yet, so it is added here; the check
        // keeps a known one from being added again.
        if (SkillManager.GetSkillData(activeSkillId) == null) SkillManager.AddSkill(ActiveSkillMstTable.Require(activeSkillId));
        if (BattleChara is EnemyCharacter enemy) enemy.OnEnemySkill(activeSkillId, onCompleted);
        else BattleChara.OrderSkill(activeSkillId, onCompleted);
    }

    /// <summary>Even the stunned and the dead obey.</summary>
    public void PlayForceActiveSkill(uint activeSkillId, Action onCompleted)
    {
        // Both steps come before the order, because PlayActiveSkill drops it when CanSkill is
        // false.
        BattleChara.CancelAllAbnormalStatus();
        BattleChara.OrderIdle();
        PlayActiveSkill(activeSkillId, () =>
        {
            BattleChara.OrderIdle();
            onCompleted();
        });
    }

    /// <summary>
    /// Nothing is checked here; CharaManager.PlayActiveSkil asks CanExecuteSkill and IsSkill
    /// beforehand.
    /// </summary>
    public void PlaySlotActiveSkill(int slotId, Action? onCompleted) => BattleChara.OrderSlotSkill(slotId, onCompleted);

    /// <summary>
    /// The pattern also covers a null BattleChara, so the answer before Init is false.
    /// </summary>
    public bool CanExecuteSkill(int slotId) =>
        BattleChara is { IsReady: true, IsSkill: true } && SkillManager.GetSkillSlotObject(slotId) is { CanExecute: true };

    public bool IsSkill() => CanSkill && mIsBattle;

    public void ResetSkillRecastTime()
    {
        SkillManager.FirstAllRecastFull();
        SkillManager.IsRecastTimerUI = true;
    }

    public void RecoverSkill(float time, int slotIndex, DropSkillBall.COLOR_TYPE ballColor)
    {
        // A ball helps only a slot whose skill has its colour. An empty slot or another colour is
        // passed over, and mRecoverSkill stays silent.
        if (SkillManager.GetSkillSlotObject(slotIndex) is not { } slot || DropSkillBall.GetColorType(slot.Mst.SkillHitType) != ballColor)
            return;
        slot.RecoverTime(time);
        mRecoverSkill?.Invoke(slotIndex, ballColor);
    }

    /// <summary>Its health stops at a tenth.</summary>
    public void SetImmortality(bool isImmortal) => BattleChara.EnableSystemImmortality(isImmortal, 0);

    /// <summary>Who falls in a duel keeps ailments and burst until rising again.</summary>
    public void OrderRevival(Action onCompleted) => Player.OrderRevival(isMain: true, () =>
    {
        Player.CancelAllAbnormalStatus();
        Player.CancelStatusAilment();
        Player.ForceEndSpiritBurst();
        onCompleted();
    });

    public void SetGetInputStateCallback(Func<bool> takeTap, Func<bool> isHeld) => Player.SetGetInputStateCallback(takeTap, isHeld);
    public void SetInputMode(bool isManual) => Player.SetManualMode(isManual);
    public void Pause() => BattleChara.ProductionPauseSwitch(true);
    public void Resume() => BattleChara.ProductionPauseSwitch(false);

    void WakeUp()
    {
        BattleChara.SetSortingLayerName(BattleCharacter.CHARACTER_LAYER);
        BattleChara.SetDamageCallback((hp, maxHp, _, rate) => mChangedHp?.Invoke(hp, maxHp, rate));
        // The index is the slot number that listeners of mUpdateRecastTime and mReadySkill
        // receive.
        foreach (var (index, slot) in SkillObjects.Index())
            slot.SetUpdateRecastCallback(rate => mUpdateRecastTime?.Invoke(index, rate), () => mReadySkill?.Invoke(index));
        BattleChara.SetStartActiveSkillEvent(id => mSkillStart?.Invoke(id));
        BattleChara.SetEndedActiveSkillEvent(id => mSkillEnd?.Invoke(id));
        BattleChara.SetDeadCallback(() => mDead.Call());
        BattleChara.SetShowBattleDamage(true);
        BattleChara.OnWakeup(null);
        BattleChara.OnDisabeleSearchSystem();
        // The fighter starts out paused: its recast timers stand and IsSkill() is false until
        // ResumeBattleMode.
        PauseBattleMode();
    }
}
