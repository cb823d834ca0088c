namespace Velda.Server;

/// <summary>Which courses there are, in which order they open, and how far a player has come.</summary>
static class CourseMap
{
    public const uint EventWorld = 100;
    const uint Kingdom = 1;
    const uint Difficulties = 3;

    // The id of a course says where it lies: world, stage, race, difficulty and number.
    public static uint WorldOf(uint course) => course / 1_000_000;
    public static uint StageOf(uint course) => course / 10_000 % 100;

    /// <summary>Events have one difficulty, so their courses count in two digits.</summary>
    public static uint RaceOf(uint course) => WorldOf(course) == EventWorld ? course / 100 * 10 : course / 10;

    public static IEnumerable<CourseMst> CoursesOf(GameTables tables, uint world, uint stage, uint rank) =>
        tables.Courses.Where(row => WorldOf(row.CourseId) == world && StageOf(row.CourseId) == stage && row.Rank == rank)
            .Where(row => TutorialStepOf(tables, row) == null)
            .OrderBy(row => tables.Races[RaceOf(row.CourseId)].DispRank).ThenBy(row => row.DispRank);

    /// <summary>The race before the castle's gate is the first after the tutorial, at any difficulty.</summary>
    public static bool IsAtGate(CourseMst row) => row.CourseId / 100 == 10101;

    /// <summary>All courses of a stage of the kingdom, at every difficulty.</summary>
    public static bool HasClearedStage(GameTables tables, Player player, uint stage) => tables.Courses
        .Where(row => WorldOf(row.CourseId) == Kingdom && StageOf(row.CourseId) == stage)
        .All(row => player.Courses.ContainsKey(row.CourseId));

    public static WorldData World(GameTables tables, Player player, uint world) => new(
        world, [.. tables.Stages.Select(row => row.StageId)
            .Where(stage => CoursesOf(tables, world, stage, 1).Any())
            .Select(stage => new StageData(stage,
                [.. Enumerable.Range(1, (int)Difficulties).Select(rank => (byte)StatusOf(tables, player, world, stage, (uint)rank))]))],
        world == EventWorld ? (byte)1 : (byte)0);

    public static RaceData[] Races(GameTables tables, Player player, uint world, uint stage, uint rank) =>
        [.. tables.Courses.Where(row =>
            TutorialStepOf(tables, row) == (TUTORIAL_ID)player.Profile.tutorial_id && StageOf(row.CourseId) == stage)
            .Concat(CoursesOf(tables, world, stage, rank)).GroupBy(row => RaceOf(row.CourseId))
            .Select(race => new RaceData(race.Key, [.. race.Select(row => Course(tables, player, row))]))];

    public static CourseData Course(GameTables tables, Player player, CourseMst row)
    {
        var record = player.Courses.GetValueOrDefault(row.CourseId);
        return new CourseData
        {
            world_id = WorldOf(row.CourseId),
            stage_id = StageOf(row.CourseId),
            race_id = RaceOf(row.CourseId),
            course_id = row.CourseId,
            race_mission = record?.Missions ?? new string('0', row.MissionIdList.Length),
            race_result = record?.Place ?? 0,
            rank = row.Rank,
            hp_cost = CostOf(tables, row),
            course_record_time = record?.Time ?? 0,
            quest_status = (byte)StatusOf(tables, player, row),
        };
    }

    public static QUEST_STATUS StatusOf(GameTables tables, Player player, CourseMst row)
    {
        if (TutorialStepOf(tables, row) is { } step)
            return step == (TUTORIAL_ID)player.Profile.tutorial_id ? QUEST_STATUS.NEW_RACE : QUEST_STATUS.NO_OPEN;
        if (player.Courses.TryGetValue(row.CourseId, out var record))
            return record.Missions.Contains('0') ? QUEST_STATUS.ALL_CLEAR : QUEST_STATUS.ALL_COMPLETE;
        return IsOpen(tables, player, row) ? QUEST_STATUS.NEW_RACE : QUEST_STATUS.NO_OPEN;
    }

    /// <summary>The tutorial's races take no stamina: each restart of the game begins them anew.</summary>
    public static uint CostOf(GameTables tables, CourseMst row) => TutorialStepOf(tables, row) == null ? RaceRules.StaminaCost(row) : 0;

    /// <summary>The courses of the tutorial are on no map: each is open during its step alone.</summary>
    public static TUTORIAL_ID? TutorialStepOf(GameTables tables, CourseMst row) =>
        tables.TutorialRaces.Find(race => race.CourseId == row.CourseId)?.TutorialId;

    static bool IsOpen(GameTables tables, Player player, CourseMst row) =>
        Premises(tables, row).All(course => course == null || player.Courses.ContainsKey(course.CourseId));

    /// <summary>
    /// Each course follows the one before it; the first of a stage the stages that it follows on the map, or the easier courses of its
    /// own. The races of events begin each by itself.
    /// </summary>
    static IEnumerable<CourseMst?> Premises(GameTables tables, CourseMst row)
    {
        var (world, stage) = (WorldOf(row.CourseId), StageOf(row.CourseId));
        var before = CoursesOf(tables, world, stage, row.Rank).TakeWhile(course => course.CourseId != row.CourseId);
        if (world == EventWorld) return [before.LastOrDefault(course => RaceOf(course.CourseId) == RaceOf(row.CourseId))];
        if (Last(before) is { } previous) return [previous];
        if (row.Rank > 1) return [Last(CoursesOf(tables, world, stage, row.Rank - 1))];
        return tables.MapStages[stage].PremiseStageIdList.Select(premise => Last(CoursesOf(tables, world, premise, 1)));
    }

    /// <summary>Nothing waits for a grand boss, whom few can face.</summary>
    static CourseMst? Last(IEnumerable<CourseMst> courses) => courses.LastOrDefault(course => course.SoloFlag == 0);

    static QUEST_STATUS StatusOf(GameTables tables, Player player, uint world, uint stage, uint rank)
    {
        var statuses = CoursesOf(tables, world, stage, rank).Select(row => StatusOf(tables, player, row)).ToList();
        if (statuses.TrueForAll(status => status == QUEST_STATUS.NO_OPEN)) return QUEST_STATUS.NO_OPEN;
        if (statuses.Contains(QUEST_STATUS.NEW_RACE)) return QUEST_STATUS.NEW_RACE;
        if (statuses.Contains(QUEST_STATUS.NO_OPEN)) return QUEST_STATUS.OTHER_STATUS;
        return statuses.Contains(QUEST_STATUS.ALL_CLEAR) ? QUEST_STATUS.ALL_CLEAR : QUEST_STATUS.ALL_COMPLETE;
    }
}
