namespace Velda.Race;

/// <summary>Owns the enemies of a race: it places each runner's waves and the boss's group, and keeps their marks on the screen.</summary>
public partial class EnemyController : CachableSceneComponent
{
    [SceneField] ChargeBreakSystem mChargeBreakSystem = null!;
    [SceneField] EnemyPositionUI mEnemyPositionUI = null!;

    readonly List<EnemyCharacter> mEnemyTable = [];

    public Func<EnemySpawnData, EnemyCharacter>? CreateEnemyFunc { get; set; }

    static CharacterManager Characters => ProductionManager.CharacterManager;
    static RaceStageManager Stage => ProductionManager.RaceStageManager;
    static RaceConfigDataManager Config => RaceConfigDataManager.Instance;

    public EnemyCharacter? GetUniqueEnemy(int uniqueId) => mEnemyTable.Find(enemy => enemy.UniqueId == uniqueId);
    public IEnumerable<EnemyCharacter> GetAliveEnemy() => mEnemyTable.Where(static enemy => !enemy.IsDead && !enemy.IsRespawn);
    public IEnumerable<EnemyCharacter> GetBelongLaneEnemy(int lane) => GetAliveEnemy().Where(enemy => enemy.BattleData.BelongLane == lane);

    public IEnumerable<EnemyCharacter> GetBelongLaneEnemy(int lane, Vector3 from, float limit) =>
        GetBelongLaneEnemy(lane).Where(enemy => enemy.IsActive && MovementUtility.GetDistance(from, enemy.Position) <= limit);

    public IEnumerable<EnemyCharacter> GetOtherBelongLaneEnemy(int lane) =>
        GetAliveEnemy().Where(enemy => enemy.IsActive && enemy.BattleData.BelongLane != lane);

    public void RegistEnemy(EnemyCharacter enemy)
    {
        mEnemyTable.Add(enemy);
        enemy.Trans.SetParent(Transform);
    }

    /// <summary>Makes an enemy ahead of its time. It sleeps until it is called.</summary>
    public void PreCreateEnemy(EnemySpawnData spawn) => Create(spawn);

    /// <summary>Places a runner's next enemy, still asleep.</summary>
    public EnemyCharacter? GetWakeupNextEnemy(int spawnId, int progressCount, int lane)
    {
        if (Array.Find(Config.EnemySpawnArray, spawn => spawn.SpawnId == spawnId) is not { } spawn) return null;
        var enemy = CreateEnemy(spawn, lane, Stage.GetEnemySpawnPosition(progressCount, lane, spawn.EnemyMst.Size));
        var isMarked = lane == Config.PlayerBelongLane;
        enemy.SetDeadCallback(isMarked ? () => mEnemyPositionUI.RemoveEnemyPosition(spawnId) : null);
        enemy.SetMoveCallback(isMarked ? place => mEnemyPositionUI.UpdateEnemyPosition(spawnId, Stage.GetStagePositonRate(place.X)) : null);
        return enemy;
    }

    /// <summary>Its fall calls the next enemy of its lane, whoever struck it.</summary>
    public void OnEnemyWakeup(EnemyCharacter enemy)
    {
        var runner = Characters.Runners.FirstOrDefault(runner => runner.BelongLane == enemy.BattleData.BelongLane);
        enemy.SetDeadOnceCallback(fallen =>
        {
            Characters.RemoveActiveSkillTarget(fallen);
            runner?.AddKillCount();
        });
        enemy.SetShaded(enemy.BelongLane != Config.PlayerBelongLane);
        enemy.OnWakeup(() => Characters.RegisterActiveSkillTarget(enemy, isEnemy: true));
    }

    /// <summary>Marks the player's enemies and the boss on the map of the course.</summary>
    public void CreateEenemyPositionUI()
    {
        if (Config.IsBossRace)
            mEnemyPositionUI.CreateEnemyPositions(
                0, EnemyPositionUI.ENEMY_TYPE.BOSS, 0, Stage.GetStagePositonRate(Stage.GetBossSpawnPostion()[0].X));
        foreach (var (wave, spawn) in Config.EnemySpawnArray.Where(static spawn => !spawn.IsBelongBoss).Index())
        {
            var place = Stage.GetEnemySpawnPosition(wave, Config.PlayerBelongLane, CHARA_SIZE_TYPE.SIZE_S);
            mEnemyPositionUI.CreateEnemyPositions(
                spawn.SpawnId, EnemyPositionUI.ENEMY_TYPE.NORMAL, wave, Stage.GetStagePositonRate(place.X));
        }
    }

    public void DisableTutorialImmortality(Vector3 pos)
    {
        foreach (var enemy in GetAliveEnemy().Where(enemy => enemy.Position.X <= pos.X)) enemy.DisableTutorialImmortality();
    }

    /// <summary>Takes one of that kind that was made ahead and has not been called yet, or else a new one.</summary>
    EnemyCharacter CreateEnemy(EnemySpawnData spawn, int lane, Vector3 position)
    {
        var enemy = mEnemyTable.Find(free => free.IsRespawn && !free.IsDead && free.ConfigIndex == spawn.EnemyId) ?? Create(spawn);
        enemy.RewriteBattleParam(spawn);
        (enemy.IsRespawn, enemy.BattleData.BelongLane, enemy.Trans.LocalPosition) = (false, lane, position);
        return enemy;
    }

    EnemyCharacter Create(EnemySpawnData spawn)
    {
        var enemy = CreateEnemyFunc!(spawn);
        ProductionManager.Instance.SetCharacterProductionFunc(enemy);
        ChargeBreakSystem.SetChargeBreakSystem(enemy, mChargeBreakSystem);
        return enemy;
    }
}
