namespace Velda.Server;

// Whom a team meets on a course, and in what state it comes back.
static partial class RaceRules
{
    const int Rivals = 3, Lanes = 4;
    const uint FirstBoxDrop = 101;

    /// <summary>
    /// In blows of a runner of its level: what fells an ordinary enemy, an escort, a boss that four attack, and one met alone.
    /// </summary>
    const float EnemyBlows = 5.2f, EscortBlows = 12f, BossBlows = 90f, LoneBossBlows = 80f;

    /// <summary>The share of such a runner's health that one blow takes.</summary>
    const float EnemyBite = 0.06f, BossBite = 0.11f, LoneBossBite = 0.045f;
    const int DamageScale = 100;

    /// <summary>Percent: of the runners that fall or end badly wounded, and of those that were ailing.</summary>
    const int InjuryChance = 30, IllnessChance = 10;
    const uint Scratch = 1, Wound = 2;

    /// <summary>The runner for whom a level is made, with cards, equipment and support. A new player's is that of level 13.</summary>
    public readonly record struct Par(uint Level)
    {
        /// <summary>What a support deck lends once it is full, some levels on.</summary>
        const float FullSupport = 0.15f, LevelsToFill = 10;

        public float Hp => 800 * Growth(1.015f);
        public float Attack => 360 * Growth(1.027f) * Support;
        public float Defense => 300 * Growth(1.027f) * Support;

        float Support => 1 + FullSupport * Math.Clamp((Level - 13f) / LevelsToFill, 0, 1);

        float Growth(float eachLevel) => MathF.Pow(eachLevel, Level - 13f);
    }

    /// <summary>Percent of the enemies' usual chances to drop something, and to drop the rarest that they have.</summary>
    public readonly record struct DropChances(uint Any, uint Rarest);

    public static RaceStartData Start(GameTables tables, CourseMst course, uint[] team, DropChances chances, Random random)
    {
        var isTutorial = CourseMap.TutorialStepOf(tables, course) != null;
        var (waves, boxes) = CourseLayout.Of(course.CourseEnemyIdList.Length, course.BossEnemyIdList.Length > 0, isTutorial);
        var (bossBlows, bossBite) = course.SoloFlag != 0 || isTutorial ? (LoneBossBlows, LoneBossBite) : (BossBlows, BossBite);
        return new()
        {
            course_id = course.CourseId,
            course_enemy_data = [.. Waves(course.CourseEnemyIdList).Take(waves).Select(id =>
                Enemy(tables.CourseEnemies[id], course.CourseEnemyLevel[0], DropOf(id, course.CourseEnemyDropLot), EnemyBlows, EnemyBite))],
            boss_enemy_data = [.. course.BossEnemyIdList.Select((id, i) => Enemy(tables.CourseEnemies[id], course.BossEnemyLevel[0],
                DropOf(id, course.BossEnemyDropLot), i == 0 ? bossBlows : EscortBlows, i == 0 ? bossBite : EnemyBite / 2))],
            course_rival_data = course.SoloFlag != 0 ? [] : MakeRivals(tables, course, team, random),
            item_box_data = [.. random.GetItems(tables.Drops.Where(row => row.DropId >= FirstBoxDrop).ToArray(), boxes)
                .Select(row => new ItemBoxData(row.DropId, 1, 0))],
        };

        uint DropOf(uint enemy, uint[] lots)
        {
            uint[] raised = [.. lots.SkipLast(1), .. lots.TakeLast(1).Select(lot => lot * chances.Rarest / 100)];
            return tables.CourseEnemies[enemy].DropIdList.ElementAtOrDefault(Draw(raised, random, chances.Any));
        }
    }

    /// <summary>The values of an enemy that stands so many blows of its level's runner, and takes that share of his health.</summary>
    public static (uint Hp, uint Attack, uint Defense) Strength(uint level, float blows, float bite)
    {
        // Its defence grows more slowly than the runners' attack, so that the numbers on the screen grow with the player.
        var par = new Par(level);
        var defense = 15 * MathF.Sqrt(par.Attack);
        return ((uint)(blows * par.Attack * DamageScale / defense), (uint)(bite * par.Hp * par.Defense / DamageScale), (uint)defense);
    }

    /// <summary>The injury or illness that a runner brings home, if any.</summary>
    public static CharaConditionMst? ConditionAfter(GameTables tables, RaceCharaRunResultData runner, CharaData character, Random random)
    {
        if (runner.chara_hp <= character.chara_hp_max / 10 && random.Next(100) < InjuryChance)
            return tables.Conditions[runner.chara_hp == 0 ? Wound : Scratch];
        if (runner.chara_abnormal_status_list.Length == 0 || random.Next(100) >= IllnessChance) return null;
        return random.GetItems(tables.Conditions.Where(row => row.CharaConditionType == CHARA_CONDITION_TYPE.ILL).ToArray(), 1)[0];
    }

    /// <summary>The report of a race that was lost: nothing is won and nothing changes.</summary>
    public static RaceResultData Defeat(Player player, CourseMst course) => new()
    {
        course_update_data = new()
        {
            course_id = course.CourseId,
            race_mission = new string('0', course.MissionIdList.Length),
        },
        chara_update_data = [.. player.RaceTeam.Select(id => new CharaUpdateData { chara_id = id })],
    };

    /// <summary>The list in its order, and then its last three by turns: a lesson's enemy stands first, and comes once.</summary>
    static IEnumerable<uint> Waves(uint[] ids) =>
        ids.Concat(Enumerable.Repeat(ids.TakeLast(3), CourseLayout.GoalWaves).SelectMany(turn => turn));

    static CourseEnemyData Enemy(CourseEnemyMst row, uint level, uint drop, float blows, float bite)
    {
        var (hp, attack, defense) = Strength(level, blows, bite);
        return new CourseEnemyData
        {
            enemy_id = row.EnemyId,
            enemy_level = level,
            enemy_hp = hp,
            enemy_attack = attack,
            enemy_defense = defense,
            drop_money = (uint)(MathF.Sqrt(blows) * (5 + level)),
            s_burst_value = 1,
            drop_item_data = new(drop, 1, 0),
        };
    }

    /// <summary>They strike harder than the course's runner, because they strike less often: so they stay at its heels.</summary>
    static CourseRivalData[] MakeRivals(GameTables tables, CourseMst course, uint[] team, Random random)
    {
        var others = tables.Characters.Where(row => row.CharaType == CHARA_TYPE.MAIN && !team.Contains(row.CharaId))
            .Select(row => row.CharaId).ToArray();
        uint[] lanes = [.. Enumerable.Range(1, Lanes).Select(lane => (uint)lane)];
        random.Shuffle(others);
        random.Shuffle(lanes);
        var par = new Par(Math.Max(course.CourseEnemyLevel.FirstOrDefault(), 1));
        // On the first courses they go easy on a new player.
        var keenness = Math.Clamp(0.55f + 0.028f * par.Level, 0.8f, 1.5f);
        return [.. others.Take(Rivals).Select((id, i) =>
        {
            var (rival, form) = (CharacterRules.Create(id, 0), keenness + 0.08f * i);
            return new CourseRivalData
            {
                chara_id = id, chara_level = par.Level, chara_hp = (uint)(2 * par.Hp), chara_hp_max = (uint)(2 * par.Hp),
                chara_attack = (uint)(form * par.Attack), chara_defense = (uint)par.Defense, chara_speed = rival.chara_speed,
                chara_agility = rival.chara_agility, chara_dexterity = rival.chara_dexterity, chara_critical = rival.chara_critical,
                lane_num = lanes[i],
            };
        })];
    }
}
