namespace Velda.Server;

/// <summary>When a judgment follows a race, whom the team meets in it, and what it brings.</summary>
static class JudgmentRules
{
    /// <summary>A slayer who has been a victim so often is given the costume of the dawn.</summary>
    public const uint VictimsForCostume = 3;

    const int PercentForEachRace = 25, VictimPercent = 20;
    const uint Feathers = 2, MoneyForEachLevel = 100;

    /// <summary>In blows of a runner of its level, what fells the foe; and the share of his health that it takes with one.</summary>
    const float FoeBlows = 85f, FoeBite = 0.045f;

    /// <summary>What a victim gains, and how often.</summary>
    const uint HpGain = 30, AttackGain = 12, DefenseGain = 10, MostGains = 30;

    /// <summary>None follows right after another, unless feathers call it; the fifth race that can have one has one for sure.</summary>
    /// <param name="fever">The chance of a victim, in percent of the usual.</param>
    public static JudgmentBattleData? Draw(GameTables tables, Player player, CourseMst course, uint fever, Random random)
    {
        // Who has quit the lesson meets it again after his next race, whichever that is.
        var isLesson = Lessons.IsDue(player, SUB_TUTORIAL_ID.JUDGMENT);
        if (!isLesson && course.JudgmentFlag != JUDGMENT_FLAG.APPEAR) return null;
        if (!isLesson && !player.RaceCallsJudgment && !ComesByChance(player, random))
        {
            player.RacesSinceJudgment++;
            return null;
        }
        player.RacesSinceJudgment = 0;
        var isVictim = isLesson || random.Next(100) < VictimPercent * fever / 100;
        var row = FoeOf(tables, course);
        return new(1, isVictim ? (byte)1 : (byte)0,
            [.. player.Characters.Where(slayer => player.RaceTeam.Contains(slayer.chara_id)).Select(slayer => Foe(row, slayer))]);
    }

    /// <summary>The feathers stand first: the result announces them.</summary>
    public static RaceRewardData Rewards(GameTables tables, CourseMst course) => new((int)RACE_REWARD_TYPE.JUDGMENT,
    [
        new((byte)REWARD_TYPE.ITEM, tables.JudgmentLots.First().ItemId, Feathers),
        new((byte)REWARD_TYPE.MONEY, 0, MoneyForEachLevel * FoeOf(tables, course).Level),
    ]);

    /// <summary>Who has fallen for the lampkeeper's sake rises stronger.</summary>
    public static void Sacrifice(CharaData slayer, Holdings holdings)
    {
        var gains = Math.Min(++holdings.Change(slayer).love_victim_num, MostGains);
        (slayer.love_victim_hp, slayer.love_victim_attack, slayer.love_victim_defense) =
            (gains * HpGain, gains * AttackGain, gains * DefenseGain);
        if (slayer.love_victim_num == VictimsForCostume) holdings.Give(REWARD_TYPE.COSTUME, CostumeOf(slayer.chara_id), 1);
    }

    /// <summary>A costume's id has its slayer's number in the hundreds; that of the dawn is each one's third.</summary>
    public static uint CostumeOf(uint charaId) => 10000003 + charaId % 100 * 100;

    static bool ComesByChance(Player player, Random random) => Lessons.IsOver(player, SUB_TUTORIAL_ID.JUDGMENT)
        && player.RacesSinceJudgment > 0 && random.Next(100) < player.RacesSinceJudgment * PercentForEachRace;

    /// <summary>The strongest that is not above the course's own enemies, or else the weakest.</summary>
    static JudgmentEnemyMst FoeOf(GameTables tables, CourseMst course) =>
        tables.JudgmentEnemies.Where(row => row.Level <= course.CourseEnemyLevel.FirstOrDefault()).MaxBy(static row => row.Level)
        ?? tables.JudgmentEnemies.MinBy(static row => row.Level)!;

    /// <summary>It remembers whom it has struck down before, and is a level stronger for every other time.</summary>
    static JudgmentEnemyData Foe(JudgmentEnemyMst row, CharaData slayer)
    {
        var level = row.Level + Math.Min(slayer.love_victim_num, MostGains) / 2;
        var (hp, attack, defense) = RaceRules.Strength(level, FoeBlows, FoeBite);
        return new(slayer.chara_id, row.EnemyId, level, hp, attack, defense);
    }
}
