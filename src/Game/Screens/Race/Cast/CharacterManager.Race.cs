/*
 * Carries the race from the start of the controllers to the fall of the boss. Enemies and bosses
 * are each woken by a routine that waits until they are ready, and ordinary enemies also wait for
 * a runner to come near. Once the boss group is awake it is stored in mBosses, which the other
 * boss methods read. The boss's end is then followed on two paths: a monitoring routine reports
 * the last blow, and the dead callback reports the subjugation.
 */
using System.Collections;

namespace Velda.Race;

// Starting the runners, waking enemies as they come near, and watching for the boss's fall.
partial class CharacterManager
{
    const float WakeCheckSeconds = 0.2f;

    /// <summary>
    /// Empty until CheckBossAwake has seen the whole group ready, so calls that go through it do
    /// nothing before then.
    /// </summary>
    EnemyCharacter[] mBosses = [];
    bool mIsBossCalled;
    bool mIsSubjugated;
    bool mIsWakingStopped;
    Action? BossSubjugationCallback;
    Action? BossAllStopCallback;

    /// <summary>The boss and its escorts, once they are awake.</summary>
    public EnemyCharacter[] GetBossEnemys() => mBosses;
    public EnemyCharacter? GetMainBossEnemy() => Array.Find(mBosses, static boss => boss.IsStageBoss);

    /// <param name="onSubjugated">The boss has faded.</param>
    /// <param name="onAllStop">The boss has got its last blow.</param>
    public void SetBossSubjugationCallback(Action onSubjugated, Action onAllStop) =>
        (BossSubjugationCallback, BossAllStopCallback) = (onSubjugated, onAllStop);

    public void SetStagePath(Vector3[] path)
    {
        // A grand boss race gives its runners no path here.
        if (Config.IsGrandBoss) return;
        if (!Config.IsBossRace)
        {
            PlayerCtrl.SetPlayerGoalStagePath(path);
            foreach (var rival in Rivals) rival.SetGoalStagePath(path);
            return;
        }
        // The search begins short of the path's end: an end at X 120 and a distance of 15 give
        // 105.
        var searchPos = path[^1] - Vector3.UnitX * RaceSettings.Current.BossSearchDistance;
        foreach (var member in PlayerCtrl.GetPlayerList()) PlayerCtrl.SetBossStagePath(path, member);
        foreach (var rival in Rivals) rival.SetBossStagePath(path);
        // Comes after every member and rival has received the path.
        foreach (var runner in Runners) runner.StartBossSearch(path[^1], searchPos);
    }

    public void StartControllers()
    {
        EnemyCtrl.StartController();
        PlayerCtrl.StartController();
        foreach (var rival in NpcCtrlArray) rival.StartController();
    }

    public void StartMonitoring()
    {
        foreach (var runner in Runners) runner.StartMonitoring();
        PlayerCtrl.StartInputManager();
    }

    public void StartRacePause() => PlayerCtrl.PlayRaceStartPause();
    public void SetEnableNpcUI(bool flg) => Rivals.ForEach(rival => rival.SetEnableRunnerUI(flg));
    public void EnableRivalActions(bool flg) => Rivals.ForEach(rival => rival.EnableAction(flg));
    public void StartBattleEventManager(EnemyCharacter enemy) => EnemyCtrl.StartBattleEventManager(enemy);
    public void SetBossInvincible(bool flg) => mBosses.ForEach(boss => boss.BattleParam.IsInvincibleMode = flg);
    public void StartDamageBoss() => SetBossInvincible(false);
    /// <summary>
    /// Also holds back enemies whose wake routine is already waiting, as the flag is read at its
    /// end.
    /// </summary>
    public void StopWakeupEnemy() => mIsWakingStopped = true;

    public void DisableAllCharacter()
    {
        foreach (var fighter in mBattleCharaList) fighter.DisableUpdate();
        StopWakeupEnemy();
        foreach (var runner in Runners) runner.DisableController();
    }

    /// <summary>Places a runner's next enemy, which wakes when the runner comes near.</summary>
    public void CallWakeupEnemy(Func<Vector3> getPosition, int lane, int spawnId, int killNum)
    {
        // With a maximum of 10, kill numbers 0 to 9 may call an enemy and 10 calls none.
        if (killNum < Config.MaxKillCount && EnemyCtrl.GetWakeupNextEnemy(spawnId, killNum, lane) is { } enemy)
            StartRoutine(CheckEnemyAwake(getPosition, enemy));
    }

    /// <summary>Only the first runner's call counts.</summary>
    public void CallWakeupBoss()
    {
        if (mIsBossCalled) return;
        mIsBossCalled = true;
        StartRoutine(CheckBossAwake());
    }

    /// <summary>The player's controller, then those of the rivals.</summary>
    public IEnumerable<CommonController> Runners => Rivals.Prepend<CommonController>(PlayerCtrl);

    void OnPlayEnemySkill() => PlayerCtrl.SetForceEnableSkillCommand(false, isForce: false);
    void OnEndEnemySkill() => PlayerCtrl.SetForceEnableSkillCommand(true, isForce: false);

    /// <summary>
    /// Takes a function rather than a position, since the runner moves on while this waits. An
    /// enemy at X 50 with a spawn distance of 12 wakes once the runner reaches 38, looked at every
    /// 0.2 seconds.
    /// </summary>
    IEnumerator CheckEnemyAwake(Func<Vector3> getPosition, EnemyCharacter enemy)
    {
        while (!enemy.IsReady) yield return null;
        while (getPosition().X < enemy.Position.X - RaceSettings.Current.EnemySpawnDistance) yield return Wait.Seconds(WakeCheckSeconds);
        // Whoever wakes in the middle of a production would neither stand still nor hide with the others.
        while (ProductionManager.Instance.IsSpecialProduction) yield return null;
        // Tested after all the waits, so a stop that came during any of them still counts.
        if (mIsWakingStopped) yield break;
        EnemyCtrl.OnEnemyWakeup(enemy);
        PlayWakeupEffect(enemy);
        UpdateSortOrder();
    }

    void PlayWakeupEffect(EnemyCharacter enemy)
    {
        var settings = RaceSettings.Current;
        // The sound is for the player's own surroundings; an enemy woken by a distant rival shows
        // its effect silently.
        if (PlayerCtrl.Position.X > 0f && MovementUtility.GetDistance(PlayerCtrl.Position, enemy.Position) <= settings.EnemySpawnDistance)
            SoundDataKey.SE1074.Play();
        enemy.PlayCharacterEffect(settings.EnemyAppearEffectId);
    }

    IEnumerator CheckBossAwake()
    {
        var bosses = EnemyCtrl.GetWakeupBoss();
        while (!Array.TrueForAll(bosses, static boss => boss.IsReady)) yield return null;
        // Published only when all are ready, so GetMainBossEnemy gives null until then.
        mBosses = bosses;
        foreach (var boss in bosses)
        {
            boss.SetDeadOnceCallback(CheckStageBossClear);
            boss.OnWakeup(null);
            // Nobody can hurt the group until StartDamageBoss lifts this.
            boss.BattleParam.IsInvincibleMode = true;
            EnemyCtrl.ChangeBossBattleMode(boss);
            RegisterActiveSkillTarget(boss, isEnemy: true);
        }
        UpdateSortOrder();
        // A group without a stage boss is not monitored, and its end is reported by
        // CheckStageBossClear alone.
        if (GetMainBossEnemy() is { } main) yield return BossDeadMonitoringRutine(main);
    }

    IEnumerator BossDeadMonitoringRutine(EnemyCharacter boss)
    {
        while (!boss.IsDead) yield return null;
        ProductionManager.Instance.SafeTouchMenuMode();
        // The escorts have lost their cause.
        foreach (var escort in mBosses) escort.EndBossBattleMode();
        while (ProductionManager.Instance.IsSpecialProduction) yield return null;
        // Nobody could answer a charge that went on after the victory.
        CallSkillEnd(CHARACTER_TYPE.ENEMY, cancelRate: 100);
        // Comes after any running production, so the last blow's staging is not cut short by what
        // the callback does.
        BossAllStopCallback.Call();
    }

    void CheckStageBossClear(EnemyCharacter fallen)
    {
        // Done for each of the fallen, before the test below can return, so skills stop aiming at
        // escorts too.
        RemoveActiveSkillTarget(fallen);
        // An escort that falls with the boss is gone long before it.
        if (mIsSubjugated || !fallen.IsStageBoss && (GetMainBossEnemy() != null || !Array.TrueForAll(mBosses, static boss => boss.IsDead)))
            return;
        // Reached once: by the fall of the stage boss or, in a group without one, by the last to
        // fall. Of three such enemies the first two return above.
        mIsSubjugated = true;
        ProductionManager.CollectionSystem.UpdateBossSubjugationRank();
        foreach (var runner in Runners) runner.ChangeBossSubjugationMode();
        // Called after the runners have changed their mode, so the listener finds them already
        // switched.
        BossSubjugationCallback.Call();
    }
}
