/*
 * Lists stages, races and courses, and carries a race from its start to its end. GetStartRace
 * checks course, team and cost, then sets Player.Race and Player.RaceTeam. SetRaceResult,
 * SetRaceRetire and SetRaceGameOver each clear Player.Race, while Player.RaceTeam stays, since the
 * rewards and challenges are still reckoned from it. A result or a defeat leaves its report in
 * Player.LastRace, which the result's screen reads later.
 */
namespace Velda.Server;

// Stages, courses and races.
partial class GameRequests
{
    protected override void GetStageList(RecvGetStageList request, AnswerWriter answer)
    {
        Require(Tables.Worlds.ContainsKey(request.world_id), RESULT_CODE.ERROR_DATA_MISMATCH);
        answer.StageInfoNotify([CourseMap.World(Tables, Player, request.world_id)]);
        answer.GetStageListR();
    }

    protected override void GetRaceList(RecvGetRaceList request, AnswerWriter answer)
    {
        answer.RaceInfoNotify(CourseMap.Races(Tables, Player, request.world_id, request.stage_id, request.rank));
        answer.GetRaceListR();
    }

    protected override void GetCourseData(RecvGetCourseData request, AnswerWriter answer)
    {
        // A course asked for twice is told once. One unknown id refuses the whole request, as
        // CourseOf throws while the list is being built.
        answer.RaceNotify([.. request.course_id_list.Distinct().Select(id => CourseMap.Course(Tables, Player, CourseOf(id)))]);
        answer.GetCourseDataR();
    }

    protected override void GetCourseDataOpen(RecvGetCourseDataOpen request, AnswerWriter answer)
    {
        // The status depends on the player, so each course is built first and the closed ones are
        // dropped afterwards.
        answer.RaceNotify([.. Tables.Courses.Select(row => CourseMap.Course(Tables, Player, row))
            .Where(course => course.quest_status > (byte)QUEST_STATUS.NO_OPEN)]);
        answer.GetCourseDataOpenR();
    }

    CourseMst CourseOf(uint id) => Tables.Courses.TryGetValue(id, out var row) ? row : throw Refuse(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);

    protected override void GetStartRace(RecvGetStartRace request, AnswerWriter answer)
    {
        var course = CourseOf(request.course_id);
        Require(CourseMap.StatusOf(Tables, Player, course) > QUEST_STATUS.NO_OPEN, RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        // A grand boss is met alone: then the character stands in place of the team.
        uint[] team = course.SoloFlag != 0
            ? [request.chara_team_id]
            : [.. TeamRules.MembersOf(TeamOf(request.chara_team_id)).Where(Tables.Characters.ContainsKey)];
        // Team places that name no known character were dropped above, so a team may race
        // short-handed, and only an empty one is refused. On a solo course, chara_team_id is read
        // as the id of a character instead.
        var members = team.Select(CharacterOf).ToArray();
        Require(members.Length > 0, RESULT_CODE.ERROR_SETTING_TEAM);
        // One member on an expedition is enough to refuse the whole team.
        Require(!Player.Expeditions.Exists(place => team.Contains(place.chara_id)), RESULT_CODE.ERROR_CHARA_BUSY);
        Admit(course, members);
        var tickets = TakeTickets(course, request.use_item_data);
        var cost = CourseMap.CostOf(Tables, course);
        Require(Player.Profile.stamina >= cost, RESULT_CODE.ERROR_SHORTAGE_STAMINA);
        // Stamina is paid at the start, and ending the race through EndRace gives none of it back.
        Holdings.Change(Player.Profile).stamina -= cost;

        // Must be set before the next statement, because SkillsOfRaceTeam reads its members from
        // Player.RaceTeam.
        Player.RaceTeam = team;
        // The skills raise a base of 100, so that the result can be read as a percentage.
        Player.Race = RaceRules.Start(Tables, course, team,
            new(SkillsOfRaceTeam.Raise(100, TARGET_STATUS_TYPE.DROP), TicketRules.RareDropPercent(tickets)), Dice.Shared);
        // A judgment still open from the previous race counts as lost once a new race starts.
        // Before the first race there is no report to close.
        Player.LastRace?.CloseJudgment(isWon: false, Holdings);
        Player.SupportItemsUsed.Clear();
        Player.HasContinuedRace = false;
        // The result of a floor has no room for a rush.
        if (FloorOf(course) == null && RushRules.Draw(Player, Dice.Shared)) Player.Race.is_crimson_flag = 1;
        EpisodeRules.OpenBefore(Tables, Player, course);
        Player.Race.buff_event_id_list = TicketRules.ChooseTalks(Tables, tickets, Dice.Shared);
        if (Lessons.IsOver(Player, SUB_TUTORIAL_ID.CHARA_REQUEST)) MaybeWish(course, team, answer);
        if (BurstGauge.Refill(Tables, Player, Now)) answer.UpdateProofNotify([.. Player.Proofs]);
        // Told only now, because the rush flag and the talks are written into Player.Race after
        // Start has made it.
        answer.RaceStartNotify(Player.Race);
        answer.RaceCharaUpdateNotify([.. TeamRules.AsRunners(Tables, Player, members)
            .Select(runner => TicketRules.Strengthen(runner, tickets)).Select(BonusesOn(course).Strengthen)]);
        Holdings.Tell(answer);
        answer.GetStartRaceR();
    }

    /// <summary>What the passive skills of those who race bring, beside their strength.</summary>
    TeamSkills SkillsOfRaceTeam => new(Tables, Player, Array.ConvertAll(Player.RaceTeam, CharacterOf));

    protected override void SetRaceResult(RecvSetRaceResult request, AnswerWriter answer)
    {
        var run = request.race_run_result_data;
        var course = CourseOf(run.race_course_run_result_data.course_id);
        // Only the race that is running can be reported. It is kept in a local, as Player.Race is
        // cleared before the rewards are given; a repeated report then finds null and is refused.
        var race = Player.Race?.course_id == course.CourseId ? Player.Race : throw Refuse(RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        // Record keeps the smallest place as the best, so a 0 let through here would stand as a
        // record that no run could beat.
        Require(run.race_course_run_result_data.race_result is >= 1 and <= 4, RESULT_CODE.ERROR_DATA_MISMATCH);
        Require(run.race_chara_run_result_data.All(member => Player.RaceTeam.Contains(member.chara_id)), RESULT_CODE.ERROR_DATA_MISMATCH);
        Player.Race = null;
        KeepProofs(run.proof_data, answer);

        RushRules.Settle(Tables, Player, race, run.race_course_run_result_data);
        // Whether the course was cleared before must be read here, since Reward enters this run
        // into Player.Courses.
        var ofEvent = RewardEvent(course, run, wasCleared: Player.Courses.ContainsKey(course.CourseId));
        var result = Reward(course, race, run);
        // Races of the tutorial leave the condition of the characters as it is.
        if (CourseMap.TutorialStepOf(Tables, course) == null) TakeToll(run.race_chara_run_result_data, result);
        // The new cards, equipment and items are copied after Reward has given them. What the
        // steps below may add doesn't enter these lists.
        Player.LastRace = new(result, [.. Holdings.NewCards], [.. Holdings.NewEquipment], [.. Holdings.NewItems]) { Event = ofEvent };
        CountChallenges(new(course, race, result), answer);
        Count(Deed.RunRace);
        if (CourseMap.IsAtGate(course)) Count(Deed.PassGate);
        if (CourseMap.TutorialStepOf(Tables, course) is { } step) FinishStep(step);

        Holdings.Tell(answer);
        // World and races are built after the run has been recorded, so they already reflect it.
        answer.StageUpdateNotify([CourseMap.World(Tables, Player, CourseMap.WorldOf(course.CourseId))]);
        answer.RaceUpdateNotify(CourseMap.Races(Tables, Player, CourseMap.WorldOf(course.CourseId), CourseMap.StageOf(course.CourseId),
            course.Rank));
        answer.JudgmentBattleNotify(DrawJudgment(course, Player.LastRace));
        answer.SetRaceResultR(Holdings.ToPresentBox);
    }

    /// <summary>
    /// Proofs used in a race are settled here however it ends: result, retirement and game over all
    /// come through this method.
    /// </summary>
    void KeepProofs(ProofData[] proofs, AnswerWriter answer)
    {
        if (BurstGauge.Spend(Player, proofs, Now)) answer.UpdateProofNotify([.. Player.Proofs]);
    }

    void TakeToll(RaceCharaRunResultData[] runners, RaceResultData result)
    {
        foreach (var runner in runners)
        {
            var character = CharacterOf(runner.chara_id);
            // A character who already has a condition doesn't get another, and a null from
            // ConditionAfter means that the race left none.
            if (character.chara_condition != 0 || RaceRules.ConditionAfter(Tables, runner, character, Dice.Shared) is not { } condition)
                continue;
            (Holdings.Change(character).chara_condition, character.last_condition_time) = ((byte)condition.ConditionId, Now);
            // Repeated in the report, which was made before the condition was drawn. A runner
            // without an entry there is passed over.
            Array.Find(result.chara_update_data, update => update.chara_id == runner.chara_id)?.chara_condition = character.chara_condition;
        }
    }

    protected override void SetRaceRetire(RecvSetRaceRetire request, AnswerWriter answer)
    {
        // Retiring writes no report, so Player.LastRace still holds the one before.
        EndRace(request.proof_data, answer);
        answer.SetRaceRetireR();
    }

    protected override void SetRaceGameOver(RecvSetRaceGameOver request, AnswerWriter answer)
    {
        // The report needs the course, so it is made before EndRace clears Player.Race. Without a
        // running race the old report stays, and the request still succeeds.
        if (Player.Race is { } race) Player.LastRace = new(RaceRules.Defeat(Player, CourseOf(race.course_id)), [], [], []);
        EndRace(request.proof_data, answer);
        answer.SetRaceGameOverR();
    }

    void EndRace(ProofData[] proofs, AnswerWriter answer)
    {
        Player.Race = null;
        KeepProofs(proofs, answer);
        answer.PlayerInfoNotify(Player.Profile);
    }

    protected override void SetRaceContinue(RecvSetRaceContinue request, AnswerWriter answer)
    {
        Require(Player.Race != null, RESULT_CODE.ERROR_NOT_SAME_COURSE_DATA);
        PayAction(BILLING_ACTION_TYPE.CONTINUE_RACE, request.force_flag);
        // Stays set until the next GetStartRace resets it.
        Player.HasContinuedRace = true;
        Holdings.Tell(answer);
        answer.SetRaceContinueR();
    }

    /// <summary>Some actions can be paid with an item in place of orbs; the client says which.</summary>
    void PayAction(BILLING_ACTION_TYPE type, int means)
    {
        // Each type passed in needs a row in the table.
        var action = Tables.PaidActions.Find(row => row.BillingActionType == type)!;
        // The item is used only if the client asks for it and the action has one. With an ItemId
        // of 0, orbs are charged whatever the client says.
        if ((FORCE_FLAG)means == FORCE_FLAG.ITEM && action.ItemId != 0) Holdings.TakeItem(TAB_TYPE.ITEM, action.ItemId, action.ItemCost);
        else Holdings.PayOrbs(action.BillingCost);
    }
}
