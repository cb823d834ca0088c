/*
 * Keeps what a fighter is doing (ActionState), what it is engaged in (ActionMode) and whom it
 * fights (BattleTarget). ChangeState sets the state and the action timer together. A duel of two
 * starts in ChangeBattleMode, goes through Engage and the OnMyBattleStart hook, draws the target
 * in, and then starts the monitoring system; ForceBattleEnd and LeaveTarget take it apart. Boss
 * battles start in ChangeBossBattleMode and ask GetBossTargetsFunc for their targets.
 * OnBattleCommand lets the AI act in either kind.
 */
using static Velda.Race.BATTLE_ACTION_STATE;

namespace Velda.Race;

// What a fighter is doing, and how it gets into a battle and out of it.
public abstract partial class BattleCharacter
{
    public BATTLE_ACTION_STATE ActionState { get; private set; }
    public CHARACTER_MODE ActionMode { get; set; }
    public BattleCharacter? BattleTarget { get; private set; }

    /// <summary>
    /// Hp below 1 counts at once, before OrderDead has set DEAD. ProductionEnd uses that gap to
    /// find those whose death is still to be staged.
    /// </summary>
    public bool IsDead => ActionState == DEAD || BattleParam.Hp < 1;
    public bool IsIdle => ActionState == IDLE;
    public bool IsGuarding => ActionState == GUARD_1;

    /// <summary>It may begin an attack.</summary>
    public bool IsAttack => !IsDead && ActionState is IDLE or MOVE_1;
    public bool IsDamage => ActionState is not (ATTACK_1 or DEAD or SKILL_1 or SKILL_2 or LIMIT_BREAK);

    /// <summary>It is too busy to flinch.</summary>
    public bool IsNoDamageMotion => ActionState is not (IDLE or MOVE_1 or CLOSE_COMBAT);

    /// <summary>It may begin a skill.</summary>
    public bool IsSkill =>
        !IsBattleActionLimit && !IsNotAutoSkill() && ActionState is IDLE or MOVE_1 or MOVE_2 or ATTACK_1 or GUARD_1 or DAMAGE;

    /// <summary>
    /// Tells the compiler that BattleTarget is not null once this was true.
    /// </summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(true, nameof(BattleTarget))]
    public bool IsBattleTarget => BattleTarget != null;

    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(true, nameof(BattleTarget))]
    public bool IsAliveBattleTarget => IsBattleTarget && !BattleTarget.IsDead;
    public bool IsSkillBattleTarget => IsBattleTarget && BattleTarget.ActionState == SKILL_1;
    public int BattleTargetId => IsBattleTarget ? BattleTarget.UniqueId : 0;
    public int BattleTargetLane => IsBattleTarget ? BattleTarget.BelongLane : BelongLane;
    /// <summary>
    /// Needs a target, and throws without one; ask IsBattleTarget first.
    /// </summary>
    public CHARACTER_TYPE BattleTargetType => BattleTarget!.CharaType;
    /// <summary>
    /// True for the player, and for whoever has the player as its target.
    /// </summary>
    public bool IsUserBattle => IsPlayer || IsBattleTarget && BattleTarget.IsPlayer;

    protected Func<IReadOnlyList<BattleCharacter>?>? GetBossTargetsFunc { get; private set; }

    public bool IsSameState(BATTLE_ACTION_STATE state) => ActionState == state;

    public void ChangeState(BATTLE_ACTION_STATE state)
    {
        ActionState = state;
        // The wait for the next action stands still during a blow or a duel. Any other state lets
        // it run, even if Freeze had stopped it.
        mActiveTimer.IsTimerStop = state is ATTACK_1 or CLOSE_COMBAT;
    }

    /// <summary>
    /// Doesn't ask whether the fighter is dead, so it takes even DEAD back to IDLE. SafeOrderIdle
    /// is the one that refuses.
    /// </summary>
    public bool OrderIdle() => Idle(isLerp: true);

    public bool SkipOrderIdle() => Idle(isLerp: false);

    /// <summary>Leaves the dead alone, and takes the effects of the last action away.</summary>
    public bool SafeOrderIdle() => SafeIdle(isLerp: true);

    public bool SafeOrderSkipIdle() => SafeIdle(isLerp: false);

    public bool OrderMove()
    {
        if (!IsIdle) return false;
        ChangeState(MOVE_1);
        OnMove();
        return true;
    }

    public void OrderTargetMove(Vector3 targetPos)
    {
        // A fighter already walking keeps its old destination. Any other state is broken off,
        // while OrderMove accepts only IDLE.
        if (ActionState == MOVE_1) return;
        ChangeState(MOVE_1);
        OnMove();
        mMoveCtr.StartBetweenMove(targetPos);
    }

    public void ActionCancel()
    {
        // A skill is left alone, since it has callbacks to settle and ends through EndActiveSkill.
        if (ActionState is ATTACK_1 or GUARD_1) SafeOrderIdle();
    }

    /// <summary>The wait for the next action begins anew.</summary>
    public void ActionConsume() => mActiveTimer.ReStartTimer();

    public void ChangeBattleTarget(BattleCharacter? target) => BattleTarget = target;

    public void ResetBattleTarget() => BattleTarget = null;

    public bool CheckEndBattle() => IsBattleTarget && (IsDead || BattleTarget.IsDead);

    public void StartTargetSystem(bool enable) => mTargeter.TargetEnable(enable);

    public void SetSearchSystem(bool enable) => mSearcher.SearchEnable(enable);

    public void OnDisabeleSearchSystem() => mSearcher.NoSearchMode();

    /// <param name="isForce">Fights from where it stands, even during a production.</param>
    public void ChangeBattleMode(BattleCharacter? target, bool isForce)
    {
        // The strike hook is asked only about a living target, and before the mode is looked at;
        // if it strikes, no battle begins.
        if (target == null || target.IsDead || OnCloseCombatHitAttack(target)) return;
        // isForce excuses only the special production. A fighter already in BATTLE is refused in
        // any case, which also ends the mutual call: A engages B, B engages A, and A returns here.
        if (IsSpecialProduction && !isForce || ActionMode is CHARACTER_MODE.BATTLE or CHARACTER_MODE.PRODUCTION) return;

        (ActionMode, BattleTarget) = (CHARACTER_MODE.BATTLE, target);
        SetSearchSystem(false);
        ShowBattleUI();
        SafeOrderIdle();
        ActionConsume();
        Engage(target, isForce);
    }

    public void ChangeBossBattleMode(Func<IReadOnlyList<BattleCharacter>?> getTargets)
    {
        if (IsDead) return;
        GetBossTargetsFunc = getTargets;
        // Ends any earlier battle first. Done later, it would put the mode back to FREE.
        SafeActionMode();
        // Who waits on the bench has no place on the course for a bar.
        if (IsActive) ShowBattleUI();
        (ActionMode, IsBossMode) = (CHARACTER_MODE.BATTLE, true);
        // With no list or an empty one the target stays null, as SafeActionMode has cleared it.
        if (getTargets() is [var first, ..]) BattleTarget = first;
        mBattleMonitoringSystem.PlayBossBattle();
        ActionConsume();
    }

    public void RestartBossBattleMode()
    {
        mBattleMonitoringSystem.SetBattleStop(false);
        ActionConsume();
    }

    public void EndBossBattleMode() => mBattleMonitoringSystem.SetBattleStop(true);

    public void EnableBattleMonitoringSystem(bool enable)
    {
        // Outside a battle neither the wait nor the monitoring is touched.
        if (ActionMode != CHARACTER_MODE.BATTLE) return;
        ActionConsume();
        mBattleMonitoringSystem.SetBattleStop(!enable);
    }

    /// <summary>
    /// Gives an empty array, not null, when there is no boss battle or no list.
    /// </summary>
    public BattleCharacter[] GetAliveBossTargets() => [.. (GetBossTargetsFunc?.Invoke() ?? []).Where(static target => !target.IsDead)];

    public void AutoSelectBossTargets() => MyAutoSelectBossTarget(GetAliveBossTargets());

    public void ForceBattleEnd()
    {
        // Having a target is enough, whatever the mode. The other branch is for a boss battle
        // without one, where a running skill has to be ended.
        if (IsBattleTarget)
        {
            LeaveTarget();
        }
        else if (ActionMode == CHARACTER_MODE.BATTLE)
        {
            InterruptSkill();
            SafeOrderIdle();
            ActionMode = CHARACTER_MODE.FREE;
        }
    }

    public void SafeActionMode()
    {
        ForceBattleEnd();
        // Also ends RUN and PRODUCTION, which ForceBattleEnd leaves as they are when there is no
        // target.
        ActionMode = CHARACTER_MODE.FREE;
        SafeOrderIdle();
    }

    /// <summary>Lets a fighter that nobody steers act, if it wants to.</summary>
    public void OnBattleCommand()
    {
        var ai = mAutoActionManager.AI;
        // When the AI declines, the wait isn't restarted and nothing is counted.
        if (!(IsBossMode ? OnMyBossBattleCommand(ai) : OnMyNormalBattleCommand(ai))) return;
        BattleData.ActionCount++;
        ActionConsume();
    }

    /// <summary>Near enough to strike, at the place it was walking to, or already past its target.</summary>
    public bool IsBattleTargetRange(Vector3 point) => !IsBattleTarget
        || GapTo(BattleTarget) <= 0f
        || Position.X == point.X && Position.Y == point.Y
        || mMoveCtr.MainDirection > 0f && BattleTarget.Position.X <= Position.X + 1f;

    protected virtual void OnIdle(bool isLerp) { }

    protected virtual void OnMove() { }

    /// <summary>
    /// An override must call onCompleted in the end; until then the target isn't drawn in and the
    /// battle isn't started.
    /// </summary>
    protected virtual void OnMyBattleStart(BattleCharacter target, Action onCompleted) => onCompleted();

    protected virtual void OnMyBattleEnd() { }

    protected virtual bool OnMyNormalBattleCommand(IAISystem ai) => false;

    protected virtual bool OnMyBossBattleCommand(IAISystem ai) => false;

    protected virtual void MyAutoSelectBossTarget(BattleCharacter[] targets) { }

    protected void ShowBattleUI()
    {
        mBattleUIManager.StartBattle();
        SetBattleUIMode(IsUserBattle);
    }

    bool Idle(bool isLerp)
    {
        ChangeState(IDLE);
        OnIdle(isLerp);
        return true;
    }

    bool SafeIdle(bool isLerp)
    {
        if (IsDead) return false;
        // Only for the living, so a dying fighter keeps its effects.
        mEffectManager.SelectReset();
        return Idle(isLerp);
    }

    /// <summary>
    /// Free ground between the two along X; zero or less means within reach. Example: at 0 and 10
    /// with HitRange 4 and TargetRange 2 it is 10 - 3 = 7.
    /// </summary>
    float GapTo(BattleCharacter target) => MathF.Abs(Position.X - target.Position.X) - (HitRange + target.TargetRange) / 2f;

    void Engage(BattleCharacter target, bool isForce)
    {
        var gap = GapTo(target);
        var isThere = isForce || gap <= 0f;
        // The place where the gap closes: with a gap of 7 and a direction of 1 the fighter walks
        // from 0 to 7, and 3 - 3 leaves 0. In reach or forced, it stays where it stands.
        var point = Position + new Vector3(isThere ? 0f : gap * mMoveCtr.MainDirection, 0f, 0f);
        OnMyBattleStart(target, () =>
        {
            // The target joins before the battle plays. It may refuse, being in a battle already.
            target.ChangeBattleMode(this, isForce: false);
            mBattleMonitoringSystem.PlayBattle(point, isThere);
        });
    }

    void LeaveTarget()
    {
        // Called while BattleTarget is still set, so the hook can look at the opponent.
        OnMyBattleEnd();
        BattleTarget = null;
        mAutoActionManager.AllReset();
        // PRODUCTION is kept, so a fighter on stage leaves it only by its own way out.
        if (ActionMode == CHARACTER_MODE.BATTLE) ActionMode = CHARACTER_MODE.FREE;
        if (ActionState == MOVE_1) SafeOrderIdle();
        mBattleMonitoringSystem.PauseBattle();
        ActionConsume();
        // The dead get no more search for new targets, and their battle UI isn't ended here.
        if (IsDead) return;

        mBattleUIManager.EndBattle();
        SetSearchSystem(true);
    }
}
