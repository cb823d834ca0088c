/*
 * Turns the server's data for one enemy into what the race spawns: its level, base fighting values
 * and drops. Both public constructors chain to the private one, which joins the server's hp,
 * attack and defense with the ranges, speeds and attribute of the enemy's table row. Their own
 * bodies then add what sets a boss or a judgment's opponent apart. The base values are built once
 * and copied for each fight, while table rows are looked up again on each access.
 */
namespace Velda.Race;

/// <summary>What one enemy leaves behind.</summary>
/// <param name="TreasureBox_Num">From 1 on there is one chest.</param>
public sealed record DropData(int CoinNum = 0, RARITY TreasureBox_Rarity = RARITY.NONE, int TreasureBox_Num = 0)
{
    public static DropData Of(CourseEnemyData enemy)
    {
        var (coins, item) = ((int)enemy.drop_money, enemy.drop_item_data);
        // A missing drop row and a row of type NONE both leave only the coins: with drop_money 50
        // the result is 50 coins, rarity NONE and no chest. Past this line row is set and names a
        // real reward.
        if (DropItemMstTable.FindRow(item.drop_id) is not { DropRewardType: not REWARD_TYPE.NONE } row) return new(coins);
        var rarity = RewardUtils.GetRarity(new RewardData((byte)row.DropRewardType, row.DropDetailId, item.drop_amount));
        return new(coins, rarity, (int)item.drop_amount);
    }
}

/// <summary>One enemy of the course, or the opponent of a judgment.</summary>
public sealed class EnemySpawnData
{
    /// <param name="courseEnemyId">The row that tells a boss's number of hp bars.</param>
    public EnemySpawnData(int spawnId, CourseEnemyData data, bool isBoss, uint courseEnemyId)
        : this(spawnId, data.enemy_id, data.enemy_level, data.enemy_hp, data.enemy_attack, data.enemy_defense)
    {
        IsBelongBoss = isBoss;
        DropData = DropData.Of(data);
        // An ordinary enemy keeps 0 bars, and so does a boss whose row is not found.
        if (isBoss) BossHpGaugeNum = RaceConfigDataManager.GetCourseEnemyMst(courseEnemyId)?.BossHpGaugeNum ?? 0;
    }

    public EnemySpawnData(int spawnId, JudgmentEnemyData data)
        : this(spawnId, data.judgment_enemy_id, data.enemy_level, data.enemy_hp, data.enemy_attack, data.enemy_defense) =>
        IsBelongBoss = true;

    EnemySpawnData(int spawnId, uint enemyId, uint level, uint hp, uint attack, uint defense)
    {
        (SpawnId, EnemyId, Level) = (spawnId, enemyId, (int)level);
        // EnemyMst finds the row by EnemyId, so the ids must be assigned before this line. The
        // local saves a lookup for each value below.
        var row = EnemyMst;
        BasicParameter = new BasicParameter
        {
            Atk = (int)attack,
            Def = (int)defense,
            MaxHp = (int)hp,
            LimitHp = (int)hp,
            Hp = (int)hp,
            Dexterity = ConfigKey.RACE_DEFAULT_HIT_VALUE.ToIntOrDefault(0),
            Critical = ConfigKey.RACE_DEFAULT_CRITICAL_VALUE.ToIntOrDefault(0),
            DefenceAttributeType = row.AttributeType,
            AttackAttributeType = row.AttributeType,
            HitRange = row.SearchRange,
            SearchRange = row.SearchRange,
            TargetRange = row.TargetRange,
            ActionWaitTime = row.AttackSpeed,
            MoveSpeed = row.MoveSpeed,
            AttributeDamageRate = row.AttributeDamageRate,
        };
    }

    public uint EnemyId { get; }
    public int SpawnId { get; }
    public int Level { get; }
    public BasicParameter BasicParameter { get; }

    /// <summary>A judgment's opponent has none.</summary>
    public DropData? DropData { get; }
    public uint BossHpGaugeNum { get; set; }
    public bool IsBelongBoss { get; set; }

    public EnemyMst EnemyMst => EnemyMstTable.Require(EnemyId);
    /// <summary>
    /// Each access builds a new list, so changes a caller makes to it do not last.
    /// </summary>
    public List<ArmatMst> ArmatMstList => [ArmatMstTable.Require(EnemyMst.ArmatId)];
    public ArmatMst[] ArmatMstArray => [.. ArmatMstList];

    /// <summary>Over a copy of the base values, since an enemy may be rewritten for another wave.</summary>
    public BattleParameter CreateBattleParamater() => new(BasicParameter.Copy());
}
