namespace Common;

/// <summary>A course, how far the player has come on it, and all that can be met and won there.</summary>
public sealed class CourseDataWithMst(CourseData data) : IJoinedRecord<CourseData>
{
    const uint GrandBossTitleId = 10;
    const char Achieved = '1';

    public CourseData Data { get; private set; } = data;
    public CourseMst Mst { get; } = CourseMstTable.Require(data.course_id);

    public void Set(CourseData data) => Data = data;

    public uint WorldId => Data.world_id;
    public uint StageId => Data.stage_id;
    public uint RaceId => Data.race_id;
    public uint Rank => Data.rank;

    /// <summary>The stamina that a run takes.</summary>
    public uint Cost => Data.hp_cost;
    public QUEST_STATUS QuestStatus => (QUEST_STATUS)Data.quest_status;
    public byte RaceResult => Data.race_result;
    public uint RecordTime => Data.course_record_time;
    public bool IsOpen => QuestStatus.IsOpen();
    public bool IsClear => QuestStatus.IsClear();

    /// <summary>Which missions were achieved, in the order of <see cref="MissonList"/>.</summary>
    public bool[] RaceMission => [.. Data.race_mission.Select(static mark => mark == Achieved)];
    public bool IsCompMission => Data.race_mission.All(static mark => mark == Achieved);

    public uint CourseId => Mst.CourseId;
    public string CourseName => Mst.CourseName;
    public QUEST_RANK QuestRank => (QUEST_RANK)((int)Mst.Rank - 1);
    public uint GetMoney => Mst.GetMoney;
    public uint RecommendLv => Mst.RecommendLv;
    public uint SpecialEpisodeId => Mst.SpecialEpisodeId;
    public uint[] ClearFixReward => Mst.ClearFixReward;
    public string CourseImageAtlasName => Mst.CourseImageAtlasName;
    public string CourseImageSpriteName => Mst.CourseImageSpriteName;
    public string SymbolImageAtlasName => Mst.SymbolImageAtlasName;
    public string SymbolImageSpriteName => Mst.SymbolImageSpriteName;
    public ATTRIBUTE_TYPE AdvAttributeType => Mst.AdvantageAttributeType;
    public uint SortPriority => Mst.DispRank;
    public bool StayBoss => Mst.BossEnemyIdList.Length > 0;

    /// <summary>One character alone faces a boss.</summary>
    public bool GrandBoss => Mst.SoloFlag >= 1 && Mst.TargetCharaTitleId == GrandBossTitleId;

    /// <summary>A judgment can follow.</summary>
    public bool JudgmentFlag => Mst.JudgmentFlag == JUDGMENT_FLAG.APPEAR;
    public bool ChallengeBoolean => Mst.ChallengeBoolean == 1;

    // A load brings hundreds of courses, and few are looked at: each finds its rows when it is asked for them.

    /// <summary>The enemies, and behind them the bosses.</summary>
    public IReadOnlyList<EnemyMst> EnemyList => field ??=
        [.. CourseEnemies.Concat(BossEnemies).Select(static enemy => EnemyMstTable.FindRow(enemy.EnemyId)).NotNull()];

    public IReadOnlyList<DropItemMst> DropItemList => field ??=
        [.. FindDrops(CourseEnemies, Mst.CourseEnemyDropLot), .. FindDrops(BossEnemies, Mst.BossEnemyDropLot)];

    public IReadOnlyList<CourseRewardMst> CourseRewardList => field ??=
        CourseRewardGroupMstTable.FindRow(Mst.CourseClearReward) is { } group
        ? [.. Drawn(group.CourseRewardList, group.DropLotList).Select(CourseRewardMstTable.ByCourseRewardId.First).NotNull()]
        : [];

    public IReadOnlyList<RecipeMst> RecipeList => field ??= CourseRecipeMstTable.FindRow(CourseId) is { } row
        ? [.. Drawn(row.RecipeIdList, row.DropLot).Select(RecipeMstTable.FindRow).NotNull()]
        : [];

    /// <summary>One for each mission, null where there is no row.</summary>
    public IReadOnlyList<CourseMissionMst?> MissonList => field ??= [.. Mst.MissionIdList.Select(CourseMissionMstTable.FindRow)];

    /// <summary>One for each mission, null where there is no row.</summary>
    public IReadOnlyList<CourseRewardMst?> MissonRewardList =>
        field ??= [.. Mst.MissionClearReward.Select(CourseRewardMstTable.ByCourseRewardId.First)];

    /// <summary>All enemies count with the level of the first, and all bosses too.</summary>
    public uint EnemyAverageLevel
    {
        get
        {
            var (enemies, bosses) = (Mst.CourseEnemyIdList.Length, Mst.BossEnemyIdList.Length);
            if (enemies + bosses == 0) return 0;
            var sum = enemies * Mst.CourseEnemyLevel.FirstOrDefault() + bosses * Mst.BossEnemyLevel.FirstOrDefault();
            return (uint)(sum / (enemies + bosses));
        }
    }

    IEnumerable<CourseEnemyMst> CourseEnemies => Mst.CourseEnemyIdList.Select(CourseEnemyMstTable.FindRow).NotNull();
    IEnumerable<CourseEnemyMst> BossEnemies => Mst.BossEnemyIdList.Select(CourseEnemyMstTable.FindRow).NotNull();

    static IEnumerable<DropItemMst> FindDrops(IEnumerable<CourseEnemyMst> enemies, uint[] lots) =>
        from slot in Enumerable.Range(0, lots.Length)
        where lots[slot] != 0
        from enemy in enemies
        let drop = DropItemMstTable.FindRow(enemy.DropIdList.ElementAtOrDefault(slot))
        where drop != null && drop.DropRewardType != REWARD_TYPE.NONE
        select drop;

    /// <summary>The ids that have a lot in the draw.</summary>
    static IEnumerable<uint> Drawn(uint[] ids, uint[] lots) => ids.Where((_, i) => lots.ElementAtOrDefault(i) != 0);
}
