/*
 * Reckons, gives and reports what a finished race brings. Reward leads: it works out rewards,
 * experience, money and recipes, lets Record merge the run into Player.Courses, gives everything
 * through Holdings, and has Train raise each member of the team. The order matters, because the
 * tests for a first clear and for unknown recipes look at state that later steps change.
 * GetRaceResultView only tells the report that SetRaceResult stored.
 */
namespace Velda.Server;

// What a finished race brings. All is given at once and written into a report, which the result's screen asks for.
partial class GameRequests
{
    protected override void GetRaceResultView(RecvGetRaceResultView request, AnswerWriter answer)
    {
        // The report isn't cleared here, so the screen can ask for it again.
        var report = Player.LastRace ?? throw Refuse(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        report.Tell(answer);
        answer.GetRaceResultViewR();
    }

    RaceResultData Reward(CourseMst course, RaceStartData race, RaceRunResultData run)
    {
        var played = run.race_course_run_result_data;
        // When this is false, the mission rewards are withheld and the course's record is removed
        // again below.
        var counts = !FailsFloor(course, run);
        // A floor's own rewards are all that its first clear shows.
        var isFirst = FloorOf(course) == null && !Player.Courses.ContainsKey(course.CourseId);
        var rewards = RaceRewards.Of(Tables, course, race, run, isFirst, Dice.Shared);
        var player = PlayerRules.AddExperience(Tables, Player, RaceRules.Experience(course));
        rewards.Add(
            RACE_REWARD_TYPE.RACE_RESULT, PlayerRules.RankRewards(Tables, Holdings.Change(Player.Profile).user_rank, player.user_rank));
        ExpeditionRules.AddPlaces(Player);
        var money = SkillsOfRaceTeam.Raise(RaceRewards.Money(course, race, played.race_result), TARGET_STATUS_TYPE.MONEY);
        // Multiplied before dividing, so rounding down happens once, at the end: 333 at 150
        // percent gives 499, where dividing first would give 450.
        player.money = money * EventRules.PercentOf(Tables, EVENT_TYPE.UP_RACE_GOLD, ServerTime) / 100;
        // Except also drops repeats, so a recipe drawn twice is given once, and known ones not at
        // all.
        var recipes = RaceRewards.DrawRecipes(Tables, course, Dice.Shared).Except(Player.Recipes).ToArray();
        // Has to follow the test for a first clear, as it adds the course to Player.Courses, and
        // has to come before the mission rewards, which are given for the missions that it returns
        // as new.
        var update = Record(course, run);

        Holdings.Give(rewards.All);
        if (counts) Holdings.Give(RaceRewards.OfMissions(Tables, course, update.race_mission));
        else Player.Courses.Remove(course.CourseId);
        Holdings.Give(REWARD_TYPE.MONEY, 0, player.money);
        if (played.crimson_result == 1) Holdings.Give(REWARD_TYPE.CRIMSON_POINT, 0, played.crimson_point);
        foreach (var recipe in recipes) Holdings.Give(REWARD_TYPE.RECIPE, recipe, 1);
        // The characters are trained while this object is being built, after all the giving above.
        return new RaceResultData
        {
            course_update_data = update,
            player_update_data = player,
            chara_update_data = [.. Player.RaceTeam.Select(id => Train(CharacterOf(id), course, run.cutin_data))],
            reward_recipe_id_list = recipes,
            race_reward_data = rewards.ToRecords(),
        };
    }

    /// <summary>Keeps the run in the course's record and the stage's fame, and gives what is new in both.</summary>
    CourseUpdateData Record(CourseMst course, RaceRunResultData run)
    {
        var played = run.race_course_run_result_data;
        // A course without a record starts from the largest values, so the first run sets both
        // place and time.
        var before = Player.Courses.GetValueOrDefault(course.CourseId) ?? new("", byte.MaxValue, uint.MaxValue);
        var missions = RaceRules.Missions(course.MissionIdList, before.Missions, run, Player);
        // Place and time are bettered separately: after a 2nd place, a 3rd place in a shorter time
        // keeps the 2 and takes the new time.
        Player.Courses[course.CourseId] =
            new(missions, Math.Min(before.Place, played.race_result), Math.Min(before.Time, played.course_record_time));

        var stage = CourseMap.StageOf(course.CourseId);
        var (levels, fame) = FameRules.Add(Tables, Player, stage, FameRules.Of(course, played.race_result));
        // Only a stage that has fame is noted, and m_openings must have been set by then.
        if (Tables.Stages[stage].ExistsFame > 0) m_openings!.ChangedFame = stage;
        // race_mission marks only what this run achieved for the first time: 100 before and 110
        // now gives 010. A position beyond the end of the earlier marks counts as not yet
        // achieved.
        return new()
        {
            course_id = course.CourseId,
            race_mission = string.Concat(missions.Select((mark, i) => before.Missions.ElementAtOrDefault(i) == '1' ? '0' : mark)),
            race_result = played.race_result,
            course_record_time = played.course_record_time,
            crimson_result = played.crimson_result,
            crimson_point = played.crimson_point,
            kingdom_episode_level = levels,
            kingdom_episode_exp = fame,
        };
    }

    /// <summary>Gives the gains, not the totals.</summary>
    CharaUpdateData Train(CharaData character, CourseMst course, CutinData[] cutins)
    {
        // A copy from before the training. The calls below change the character in place, and the
        // gains are the differences from this copy: 620 after 500 is told as 120.
        var before = new CharaData(Holdings.Change(character));
        var skills = SkillsOfRaceTeam;
        var ranks = CharacterRules.AddExperience(
            Tables, character, skills.Raise(RaceRules.Experience(course), TARGET_STATUS_TYPE.LOVE_EXP, character));
        var friendships = BondRules.Befriend(Tables, character, Player.RaceTeam, cutins,
            skills.Raise(100, TARGET_STATUS_TYPE.FRIENDSHIP_EXP, character));
        BondRules.TipMind(character, cutins);
        // mind_scale_type isn't a difference: it is 0 if nothing changed, and otherwise the new
        // type.
        return new CharaUpdateData
        {
            chara_id = character.chara_id,
            slayer_rank = ranks,
            love_exp = character.love_exp - before.love_exp,
            chara_hp = character.chara_hp_max - before.chara_hp_max,
            chara_attack = character.chara_attack - before.chara_attack,
            chara_defense = character.chara_defense - before.chara_defense,
            mind_scale_type = character.mind_scale_type == before.mind_scale_type ? 0 : character.mind_scale_type,
            chara_friendship_data = friendships,
        };
    }

    /// <summary>
    /// The result shows each group as it was raced. The client's store takes what is told last: the group that stands now.
    /// </summary>
    void CountChallenges(FinishedRace race, AnswerWriter answer)
    {
        answer.CharaChallengeGroupUpdateNotify(
            [.. Player.RaceTeam.Select(id => ChallengeRules.Count(Tables, Player, Holdings.Change(CharacterOf(id)), race))]);
        // Read after all groups have been counted, so what is told here includes this race.
        foreach (var id in Player.RaceTeam) answer.CharaChallengeGroupInfoNotify(DetailsOf(id).chara_challenge_group_data);
    }
}
