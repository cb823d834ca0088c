/*
 * Drives one runner from the entrance to its goal or boss, with hooks that derived controllers
 * fill in. StartController wires and wakes the runner, calls the first enemies and starts a loop
 * that calls MyMonitoring; StartMonitoring then marks the real start. Every move of the current
 * runner comes back through the callback set in Adopt and updates marker and speed. The race ends
 * through ChangeGoalMode at the end of a path, or turns into a boss battle through
 * BossSearchRutine. mIsStop suspends the monitoring, and a place without a runner is passed over
 * by checks on CurPlayer.
 */
using System.Collections;

namespace Velda.Race;

/// <summary>Base of those that take a runner over the course: its start, its enemies, its rank and its goal or boss.</summary>
public abstract partial class CommonController : CachableSceneComponent
{
    public const int TOP_NUM = 1;

    /// <summary>Ranks up to this one cheer at the end.</summary>
    protected const int WINNER_NUM = 2;

    /// <summary>Enemies are called this many ahead of those that have fallen.</summary>
    const int FIRST_CREATE_ENEMY = 2;
    const int MostEnemies = 999;
    protected const float MONITORING_STEP = 0.1f;
    const float START_OFFSET_X = 8f;

    /// <summary>A runner this far before a point of the boss's approach has reached it.</summary>
    const float ArrivalDistance = 1.5f;

    [SceneField] protected CloseCombatSystem mCloseCombatSystem = null!;
    [SceneField] protected RunnerStatusUI mStatusUI = null!;
    [SceneField] protected RunnerUI mRunnerUI = null!;

    /// <summary>
    /// Declared as never null, yet null in a place that stays empty. Check CurPlayer first, and use
    /// this field only behind such a check.
    /// </summary>
    protected PlayerCharacter mCurPlayer = null!;

    /// <summary>Between the start signal and the goal, but for the boss's entrance.</summary>
    protected bool mIsStart;

    /// <summary>Held by a production.</summary>
    protected bool mIsStop;
    protected bool mIsBossTransitionMode;

    /// <summary>
    /// Where the runner stands at the start line, noted by UpdateRaceStartPosition.
    /// StartRaceReadyMove runs to it, so the former has to be called first.
    /// </summary>
    Vector3 mRaceStartPosition;
    /// <summary>
    /// Null until StartController has picked one at random, which is how OnMove tells the entrance
    /// from the race.
    /// </summary>
    RaceMoveSettings.MoveData? mMoveAdjustment;
    Routine? mMonitoringRutine;

    /// <summary>None in a rival's place that stays empty.</summary>
    public PlayerCharacter? CurPlayer => mCurPlayer;
    public int UniqueId => CurPlayer?.UniqueId ?? 0;
    public int BelongLane => CurPlayer?.BattleData.BelongLane ?? 1;
    public Vector3 Position => CurPlayer?.Trans.LocalPosition ?? Vector3.Zero;

    public bool IsGoal { get; private set; }
    public bool IsWin { get; private set; }
    public bool IsBossBattle { get; protected set; }
    public bool IsRaceReady => CurPlayer is { IsIdle: true };

    /// <summary>The enemies that were called for this runner.</summary>
    public int ProgressCount { get; private set; }
    /// <summary>
    /// The enemies called at the start are not kills. Once StartController has called two,
    /// ProgressCount is 2 and this is 0; after three falls they are 5 and 3. Before the start it is
    /// -2.
    /// </summary>
    public int KillCount => ProgressCount - FIRST_CREATE_ENEMY;
    public bool IsNoneRemainingeEnemy => KillCount >= Config.MaxKillCount;

    protected static ProductionManager Director => ProductionManager.Instance;
    protected static CharacterManager Characters => ProductionManager.CharacterManager;
    protected static RaceResultCollectionSystem Collection => ProductionManager.CollectionSystem;
    protected static RaceStageManager Stage => ProductionManager.RaceStageManager;
    protected static AnnounceUI Announce => ProductionManager.AnnounceUI;
    protected static RaceConfigDataManager Config => RaceConfigDataManager.Instance;
    protected static RaceSettings Settings => RaceConfigDataManager.RaceSettings;

    public static BattleCharacter[] GetBossTargets() => Characters.GetBossEnemys();

    public void StartController()
    {
        if (CurPlayer == null)
        {
            ChangeNoPlayerMode();
            return;
        }
        Hook(mCurPlayer);
        mCurPlayer.OnWakeup(null);
        Characters.RegisterActiveSkillTarget(mCurPlayer, isEnemy: false);
        mRunnerUI.SetNumberActive(true);
        SetupRunnerStatusUI(mCurPlayer);
        MyStartController();
        // Nothing has fallen yet: the calls only fill the lead of enemies. From then on each fall
        // calls one more, so the lead is kept.
        for (var i = 0; i < FIRST_CREATE_ENEMY; i++) AddKillCount();
        mMonitoringRutine = StartRoutine(MonitoringRutine());
        mMoveAdjustment = RandomUtils.Random(RaceConfigDataManager.RaceMoveSettings.mMoveData);
        // Rate 0 is the beginning of the course. OnMove replaces this value as the runner gets on.
        mCurPlayer.BattleParam.SetMoveAdjustment(mMoveAdjustment.GetParam(0f));
    }

    public void StartMonitoring()
    {
        if (CurPlayer == null) return;
        mIsStart = true;
        MyStartMonitoring();
    }

    public virtual void DisableController()
    {
        mRunnerUI.Enabled = Enabled = false;
        mIsStop = true;
        // Null if StartController found no runner, as the loop was then never started.
        mMonitoringRutine?.Stop();
    }

    /// <param name="isMove">The runner steps back out of sight, to run in later.</param>
    public void UpdateRaceStartPosition(bool isMove)
    {
        // Noted before the step back, so that it stays the line itself. With the line at X 0 the
        // runner waits at -8, runs to -2 in one second and skids to 0 in another 0.8.
        mRaceStartPosition = mCurPlayer.Position;
        if (isMove) mCurPlayer.AddLocalPositionX(-START_OFFSET_X);
    }

    /// <summary>Runs in from the left, and skids to a halt on the line.</summary>
    public void StartRaceReadyMove(Action? onCompleted)
    {
        const float runTime = 1f, skidTime = 0.8f, skidLength = 2f;
        if (CurPlayer is not { } runner)
        {
            // An empty place reports at once, or whoever waits for all runners would wait forever.
            onCompleted.Call();
            return;
        }
        runner.OrderGesture("run01", isLoop: true, null);
        Tween.Move(runner.Trans, mRaceStartPosition - Vector3.UnitX * skidLength, runTime).With(Ease.Linear).OnComplete(() =>
        {
            runner.OrderGesture("runend", isLoop: false, null);
            Tween.Move(runner.Trans, mRaceStartPosition with { Z = 0f }, skidTime).OnComplete(() =>
            {
                runner.OrderIdle();
                onCompleted.Call();
            });
        });
    }

    /// <summary>
    /// The path's end sets off ChangeGoalMode. If neither a player is given nor a current one
    /// exists, nothing happens and onCompleted is not called.
    /// </summary>
    public void SetGoalStagePath(Vector3[] path, PlayerCharacter? player = null, Action? onCompleted = null) =>
        (player ?? CurPlayer)?.SetupPathMoveEvent(path, () => ChangeGoalMode(onCompleted));

    public void SetBossStagePath(Vector3[] path, PlayerCharacter? player = null) =>
        (player ?? CurPlayer)?.SetupPathMoveEvent(path, static () => { });

    public void StartBossSearch(Vector3 endPos, Vector3 searchPos)
    {
        if (CurPlayer != null) StartRoutine(BossSearchRutine(endPos, searchPos));
    }

    /// <summary>An enemy of this lane has fallen: the next one is called.</summary>
    public void AddKillCount()
    {
        if (CurPlayer == null) return;
        // The position goes in as a function, so it is read when asked for and not frozen at the
        // time of the call. ProgressCount is passed before it is raised: the first enemy gets 0,
        // the second 1.
        Characters.CallWakeupEnemy(() => Position, BelongLane, GetNextSpawnId(), ProgressCount);
        ProgressCount = Math.Min(ProgressCount + 1, MostEnemies);
    }

    public void ChangeGoalMode(Action? onCompleted)
    {
        if (IsGoal) return;
        // Has to come before IsGoal is set, since SetRankingNumber ignores ranks after the goal.
        // ChangeStageClearMode below also picks its gesture by the RankNum that this stores.
        SetRankingNumber(Collection.DecideRaceRanking(mCurPlayer.BattleData.CharaType));
        (mIsStart, IsGoal) = (false, true);
        mRunnerUI.DisableNumber();
        ChangeStageClearMode();
        Announce.CallAnnounceCommentary(AnnounceCommentaryUI.ANNOUNCE_TYPE.GOAL_ANOTHER, mCurPlayer.GetCharaID);
        Collection.UpdateRaceRank();
        onCompleted.Call();
    }

    public void ChangeBossSubjugationMode()
    {
        // Unlike ChangeGoalMode this leaves IsGoal and the rank as they are, and only ends the run
        // with the closing gesture.
        mIsStart = false;
        ChangeStageClearMode();
    }

    public void SetStateWin(bool flg) => IsWin = flg;
    public void ChangeSortingLayer(string name) => CurPlayer?.SetSortingLayerName(name);

    public void SetRendererEnable(bool enable)
    {
        if (CurPlayer == null) return;
        // A skill in progress is ended first, whether the runner is being hidden or shown.
        if (mCurPlayer.IsSameState(BATTLE_ACTION_STATE.SKILL_1)) mCurPlayer.OrderSkillEnd(false);
        mCurPlayer.SetVisibleEffect(enable);
        mCurPlayer.SetRendererEnable(enable);
        EndAnnoucneRank();
    }

    /// <summary>Holds the runner for a production of its own.</summary>
    public void DoProduction()
    {
        if (CurPlayer == null) return;
        SetStop(true);
        mCurPlayer.DoProductionAction();
        EndAnnoucneRank();
    }

    public void ProductionEnd()
    {
        if (CurPlayer == null) return;
        SetStop(false);
        mCurPlayer.ProductionEnd();
        mCurPlayer.SafeOrderIdle();
    }

    public void ProductionStopSwitch(bool enable)
    {
        if (CurPlayer == null) return;
        SetStop(enable);
        mCurPlayer.ProductionPauseSwitch(enable);
    }

    protected abstract void MyStartController();
    protected abstract void MyMonitoring();
    protected abstract void MyOnMove(Vector3 pos);
    protected virtual void MyStartMonitoring() { }
    protected virtual void MyStageClearMode() { }
    protected virtual void PlayStageClearVoice() { }
    protected virtual void OnTargetDead() { }
    /// <summary>
    /// By default the spawn ids are taken to run in step with the count: the first enemy called has
    /// id 0. Override it where a lane follows another order.
    /// </summary>
    protected virtual int GetNextSpawnId() => ProgressCount;
    protected virtual bool IsBossSearchWait(Vector3 searchPos) => Position.X < searchPos.X - ArrivalDistance;

    /// <summary>The runner has come within sight of the boss.</summary>
    protected virtual void OnMyBossSearch(Vector3 searchPos, Vector3 endPos)
    {
        mIsBossTransitionMode = true;
        mCurPlayer.CancelStatusAilment();
        // Out of the list of skill targets for the approach only; OnMyBossBattle registers the
        // runner again once it has come to a halt.
        Characters.RemoveActiveSkillTarget(mCurPlayer);
        mCurPlayer.OnDisabeleSearchSystem();
        Characters.CallWakeupBoss();
    }

    /// <summary>A rival that is there before the player cannot be hurt until the player comes.</summary>
    protected virtual void OnMyBossBattle(Vector3 endPos)
    {
        mIsStart = false;
        mCurPlayer.BattleParam.IsInvincibleMode = true;
        // Runners in odd lanes stop BossLineStep further right than endPos, those in even lanes
        // right on it. The battle begins only in the callback, when the braking is over.
        mCurPlayer.OrderSuddenBraking(PlaceInLine(endPos), () =>
        {
            // Asked when the braking ends, not when it begins, as the player may have arrived in
            // the meantime.
            mCurPlayer.BattleParam.IsInvincibleMode = !Characters.PlayerCtrl.IsBossBattle;
            mRunnerUI.DisableNumber();
            (mIsBossTransitionMode, IsBossBattle) = (false, true);
            mCurPlayer.ChangeBossBattleMode(GetBossTargets);
            Characters.RegisterActiveSkillTarget(mCurPlayer, isEnemy: false);
            Collection.StartContributionCount(UniqueId, CHARACTER_TYPE.NPC);
        });
    }

    /// <summary>Neighbours don't stand one behind the other: each is seen from head to foot.</summary>
    protected Vector3 PlaceInLine(Vector3 endPos) => endPos + Vector3.UnitX * (BelongLane % 2 * Settings.BossLineStep);

    protected void Adopt(PlayerCharacter player)
    {
        player.Trans.SetParent(Transform);
        player.SetMoveCallback(position =>
        {
            // Several runners may be adopted by one controller. Only the moves of the current one
            // may shift the marker and the speed, so this is checked at each move and not at the
            // time of adoption.
            if (ReferenceEquals(player, mCurPlayer)) OnMove(position);
        });
    }

    protected void Hook(PlayerCharacter player)
    {
        Director.SetCharacterProductionFunc(player);
        player.AddTargetDeadCallback(OnTargetDead);
        player.SetStatusAlimentCallback((data, enable) => StatusAilmentFunc(player, data, enable));
        player.SetCloseCombatCallback(mCloseCombatSystem.StartCloseCombat);
        player.SetUserArmatEvent();
        player.EnablePlayVoice(true);
    }

    /// <summary>Lets a runner with nothing to do run on, and stops one that an ailment holds.</summary>
    protected void CheckRunMonitoring()
    {
        var isRunning = mCurPlayer.ActionMode == CHARACTER_MODE.RUN;
        if (mCurPlayer.IsBattleActionLimit)
        {
            // Only a runner that is really moving is stopped, so that an ailment doesn't cut off
            // another action.
            if (isRunning && mCurPlayer.IsSameState(BATTLE_ACTION_STATE.MOVE_1)) mCurPlayer.SafeOrderIdle();
        }
        else if (mCurPlayer.ActionMode == CHARACTER_MODE.FREE || isRunning && mCurPlayer.IsIdle)
        {
            mCurPlayer.DoRun();
        }
    }

    protected void SetStop(bool isStop)
    {
        mIsStop = isStop;
        mRunnerUI.SetNumberActive(!isStop);
    }

    void OnMove(Vector3 position)
    {
        var rate = Stage.GetStagePositonRate(position.X);
        // Moves before the start are those of the entrance.
        if (mMoveAdjustment == null) return;
        MyOnMove(position);
        UpdateMarker(position, rate);
        // The speed follows the share of the course covered, so it is set anew at every move.
        mCurPlayer.BattleParam.SetMoveAdjustment(mMoveAdjustment.GetParam(rate));
    }

    void ChangeStageClearMode()
    {
        if (CurPlayer is not { } runner) return;
        Characters.RemoveActiveSkillTarget(runner);
        // Against a grand boss the rank plays no part: all just wait, without a voice. Otherwise
        // ranks 1 and 2 cheer and 3 and below are worn out.
        if (Config.IsGrandBoss) runner.OrderGesture("wait", isLoop: true, null);
        else if (RankNum > WINNER_NUM) runner.OrderGesture("fatigue", isLoop: true, null);
        else runner.OrderGesture("win", isLoop: false, () => runner.OrderGesture("winloop", isLoop: true, null));
        if (!Config.IsGrandBoss) PlayStageClearVoice();
        runner.BattleParam.IsInvincibleMode = true;
        // In this mode CheckRunMonitoring leaves the runner alone. In FREE or RUN it could send it
        // running again in the midst of its gesture.
        runner.ActionMode = CHARACTER_MODE.PRODUCTION;
        MyStageClearMode();
    }

    IEnumerator MonitoringRutine()
    {
        while (true)
        {
            // A stop skips the work but keeps the loop alive, so monitoring goes on by itself as
            // soon as mIsStop is cleared.
            if (!mIsStop) MyMonitoring();
            // Four runners ask ten times a second: a wait of its own each time would be so much garbage.
            for (var next = Clock.Now + MONITORING_STEP - 1e-6; Clock.Now < next;) yield return null;
        }
    }

    IEnumerator BossSearchRutine(Vector3 endPos, Vector3 searchPos)
    {
        while (IsBossSearchWait(searchPos)) yield return null;
        OnMyBossSearch(searchPos, endPos);
        while (Position.X < endPos.X - ArrivalDistance) yield return null;
        // The race may have been decided while the runner was on its last stretch, and then no
        // battle is begun.
        if (!ProductionManager.IsGameEndCondition) OnMyBossBattle(endPos);
    }
}
