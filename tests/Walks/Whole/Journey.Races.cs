/*
 * Decides which course is run next, and runs it. Event and Race each pick a course and pass it to
 * RaceOn with the way there; RaceOn waits until the team is fit, goes, starts, follows the race to
 * its result and has Tell report it. Race follows the story unless CourseForChallenges sends him
 * back to a course he has already run. Runs counts the starts, so that such repeats are spread
 * over several courses, while the glances behind Lead begin anew with each race.
 */
using System.Numerics;

namespace Velda.Walks;

// Which course he runs next, and the way there.
partial class Journey
{
    protected const uint LastCourse = 1090201;
    const uint FirstRewardPoints = 300, Cold = 3;

    /// <summary>How often he has looked at his place in this race, and how often it was the first.</summary>
    int m_glances, m_glancesAhead;

    /// <summary>
    /// The divisor is at least 1, so a race without a glance gives 0; 3 glances ahead out of 4 give
    /// 0.75.
    /// </summary>
    double Lead => (double)m_glancesAhead / Math.Max(1, m_glances);

    /// <summary>How often he has set out on each course.</summary>
    protected Dictionary<uint, int> Runs { get; } = [];

    /// <summary>The normal courses, in the order of the story.</summary>
    IEnumerable<CourseMst> Story => Tables.Courses
        .Where(row => row.Rank == 1 && EventOf(row.CourseId) == 0 && CourseMap.TutorialStepOf(Tables, row) == null)
        .OrderBy(row => row.CourseId);

    /// <summary>The first course of each event that is being held.</summary>
    protected IEnumerable<(EventDataWithMst Event, CourseMst Course)> EventCourses =>
        from held in MngEventData.EventRaceDatas
        where held.IsOpen
        select (held, Tables.Courses.Where(row => EventOf(row.CourseId) == held.EventId).MinBy(row => row.CourseId));

    /// <summary>
    /// The event belongs to the race that the course is part of; 0 marks a course outside events,
    /// which is what Story filters by.
    /// </summary>
    protected uint EventOf(uint course) => Tables.Races[CourseMap.RaceOf(course)].EventId;

    /// <summary>
    /// Only the event's lowest course id counts: once that course is among those he has run, the
    /// event gives no further errand.
    /// </summary>
    Errand? Event() => (
        from entry in EventCourses
        where SUB_TUTORIAL_ID.EVENT.IsUnlock() && !m_me.Courses.ContainsKey(entry.Course.CourseId)
        select RaceOn(entry.Course, () => GoToEvent(entry.Event, entry.Course))).FirstOrDefault();

    /// <summary>
    /// Needs 300 points and nothing received yet, so the rewards are fetched once. An event he
    /// hasn't run in fails the pattern too.
    /// </summary>
    Errand? EventRewards() => (
        from entry in EventCourses
        where entry.Event.EventType == EVENT_TYPE.RANKING_EVENT
            && m_me.EventRuns.GetValueOrDefault(entry.Event.EventId) is { Points: >= FirstRewardPoints, Received.Count: 0 }
        select new Errand($"takes the rewards of {entry.Event.EventName}", () =>
        {
            OpenEvent(entry.Event);
            Choose("Own/Rewards", "ReceiveAll");
        })).FirstOrDefault();

    /// <summary>The leader keeps up with his challenges: the last boss asks for a grand slayer. After that any course will do.</summary>
    Errand Race()
    {
        // With every story course run, the visit's number picks one in turn: of 30 courses, visit
        // 31 takes the one at index 1.
        var next = Story.FirstOrDefault(row => !m_me.Courses.ContainsKey(row.CourseId)) ?? Story.ElementAt(Visit % Story.Count());
        var course = CourseForChallenges(next) ?? next;
        return RaceOn(course, () => GoTo(course));
    }

    /// <summary>None while the next course serves them as well.</summary>
    CourseMst? CourseForChallenges(CourseMst next)
    {
        if (!SUB_TUTORIAL_ID.CHARA_CHALLENGE.IsUnlock()) return null;
        var open = m_me.Details.Single(details => details.chara_id == Team[0].CharaId).chara_challenge_group_data.chara_challenge_data
            .Where(challenge => challenge.is_clear_flag == 0).Select(challenge => Tables.Challenges[challenge.challenge_id]).ToList();
        // A challenge bound to a course he hasn't run yet draws him onward, so there is no detour,
        // whatever else is open.
        if (open.Exists(row => row.ChallengeType == CHALLENGE_TYPE.COURSE_TOP && !m_me.Courses.ContainsKey(row.Condition1))) return null;
        // Reversed, so that cleared[0] is the furthest course of the story he has run, and ties
        // below go to later courses.
        var cleared = Story.Where(row => m_me.Courses.ContainsKey(row.CourseId)).Reverse().ToList();
        // The title that a gift has won comes with any race but that which asks for it.
        if (open.Count == 0 && Team[0].TitleId < next.TargetCharaTitleId) return cleared[0];
        // Challenges that one of the next three team courses serves need no detour, as he will
        // meet them on his way.
        var ahead = Story.Where(row => !m_me.Courses.ContainsKey(row.CourseId) && row.SoloFlag == 0).Take(3).ToList();
        // For each remaining challenge this takes the cleared course with the fewest starts:
        // counts of 2, 0, 0 give the second. A challenge that no cleared course serves yields null
        // and is passed over; if all do, the story goes on.
        return open.Where(challenge => !ahead.Exists(row => Serves(row, challenge)))
            .Select(challenge => cleared.Where(row => Serves(row, challenge)).MinBy(row => Runs.GetValueOrDefault(row.CourseId)))
            .FirstOrDefault(course => course != null);
    }

    /// <summary>
    /// Of the bosses only the first is looked at. Types not named here count as served by any
    /// course.
    /// </summary>
    bool Serves(CourseMst course, CharaChallengeMst challenge) => challenge.ChallengeType switch
    {
        CHALLENGE_TYPE.COURSE_TOP => course.CourseId == challenge.Condition1,
        CHALLENGE_TYPE.ATTACK_ENEMY =>
            course.CourseEnemyIdList.Concat(course.BossEnemyIdList.Take(1))
                .Any(id => Tables.CourseEnemies[id].EnemyId == challenge.Condition1),
        _ => true,
    };

    Errand RaceOn(CourseMst course, Action goThere) => new($"runs {course.CourseId} {course.CourseName}", () =>
    {
        // This comes before the way there, because waiting ends at the home screen and would undo
        // it.
        WaitUntilFit(course);
        goThere();
        Choose(course.SoloFlag == 0 ? "TeamMenu/Start" : "Window/Yes");
        // It also stops at the title or when he is free, so that a failed start is noticed below.
        // A solo course may go on without the race scene.
        FollowUntil(() => IsAt(SceneName.Race) || IsAt(SceneName.Title) || IsFree, "the start");
        if (!IsAt(SceneName.Race) && course.SoloFlag == 0) throw new Astray("The race doesn't start");
        Runs[course.CourseId] = Runs.GetValueOrDefault(course.CourseId) + 1;
        m_glances = m_glancesAhead = 0;
        // Read before CatchCold, so the race in which he catches the cold isn't taken for one that
        // he began ill.
        var isIll = Team.Any(IsIll);
        if (!isIll && !MeetsMishaps && Lessons.IsOver(m_me, SUB_TUTORIAL_ID.JUDGMENT) && !Deeds.Contains("Illness")) CatchCold();
        FollowUntil(() => IsAt(SceneName.QuestResult) || IsFree, "the goal", 900);
        if (isIll && IsAt(SceneName.QuestResult)) Deeds.Add("Illness");
        Tell(course);
    });

    void Tell(CourseMst course)
    {
        // The highest level among the course's enemies and bosses is the measure for the attack
        // figures below.
        var (player, level) = (Stored, course.CourseEnemyLevel.Concat(course.BossEnemyLevel).Max());
        var result = player.LastRace?.Result.course_update_data;
        if (player.LastRace?.Result.race_reward_data.Any(kind => kind.race_reward_type == (int)RACE_REWARD_TYPE.JUDGMENT) == true)
        {
            // Stored is compared with m_me, which must still hold the state from before the race:
            // a sum that has grown from 4 to 5 means a victim.
            var isVictim = player.Characters.Sum(slayer => slayer.love_victim_num) > m_me.Characters.Sum(slayer => slayer.love_victim_num);
            Deeds.Add(isVictim ? "Ritual" : "Judgment");
            Console.WriteLine($"   judgment won, victim: {isVictim}");
        }
        var runners = TeamRules.AsRunners(Tables, player, [.. Team.Select(slayer => CharacterOf(player, slayer))]);
        var attacks = runners.Select(runner => $"{runner.chara_attack / new RaceRules.Par(level).Attack:P0}");
        Console.WriteLine($"   place {result?.race_result} in {result?.course_record_time / 1000} s, ahead for {Lead:P0}; "
            + $"attack {string.Join(' ', attacks)} of level {level}; "
            + $"rank {Team[0].SlayerRank}, title {Team[0].TitleId}, {Gold} gold, {player.Profile.crimson_point} crimson");
    }

    static CharaData CharacterOf(Player player, CharaDataWithMst slayer) =>
        player.Characters.Find(character => character.chara_id == slayer.CharaId)!;

    static bool IsIll(CharaDataWithMst slayer) =>
        CharaConditionMstTable.Get(slayer.ConditionId) is { CharaConditionType: CHARA_CONDITION_TYPE.ILL };

    /// <summary>Illness comes rarely, and he has to have run with one: he brings it home from this race.</summary>
    void CatchCold() => ChangeStored((player, _) =>
    {
        var leader = CharacterOf(player, Team[0]);
        (leader.chara_condition, leader.last_condition_time) = ((byte)Cold, (uint)ServerTime.ToUnixTimeSeconds());
    });

    /// <summary>Stamina comes back and wounds heal with time. With his first cold he runs all the same.</summary>
    void WaitUntilFit(CourseMst course)
    {
        // When stamina is short he waits long enough to fill it from nothing: a maximum of 100 at
        // 180 seconds a point makes 18000 seconds.
        var lacking = m_me.Profile.stamina < CourseMap.CostOf(Tables, course) ? m_me.Profile.stamina_max : 0;
        // Everything recovers side by side, so the longest wait covers the rest. The appended
        // stamina term also keeps Max from failing on an empty list.
        var seconds = Team.Where(slayer => slayer.ConditionId != 0 && (Deeds.Contains("Illness") || !IsIll(slayer)))
            .Select(slayer => slayer.GetConditionRecoveryTime())
            .Append(lacking * Tables.Number(ConfigKey.STAMINA_RECOVER_TERM)).Max();
        if (seconds <= 0) return;
        Pass(TimeSpan.FromSeconds(seconds + 1));
        GoHome();
    }

    void GoTo(CourseMst course)
    {
        var (stage, race) = (CourseMap.StageOf(course.CourseId), CourseMap.RaceOf(course.CourseId));
        // If the course list is already on screen, the way over the map is skipped and the course
        // is chosen at once.
        if (!IsListed(course.CourseId))
        {
            FromHome("Ways/Race");
            var marker = $"Stages/{Tables.MapStages[stage].Name}/Button";
            Choose(() => FindAll(marker), marker, _ => DragIntoView(marker));
            Choose<StageSelectMenuItem>(entry => entry.QuestStatus.IsOpen() && entry.EntryId == race, entry => entry.Button);
        }
        ChooseCourse(course);
    }

    /// <summary>
    /// Entries can be in the scene yet faded out, so the alpha is checked as well.
    /// </summary>
    static bool IsListed(uint course) => Scene.FindComponents<StageSelectCourseMenuItem>()
        .Any(entry => entry.IsRunning && entry.Alpha > 0 && entry.Data?.CourseId == course);

    void ChooseCourse(CourseMst course) =>
        Choose<StageSelectCourseMenuItem>(entry => entry.Data?.CourseId == course.CourseId, entry => entry.Button);

    void DragIntoView(string marker)
    {
        if (FindAll(marker).FirstOrDefault() is not { } node) return;
        // Each axis is limited to 300, so a far marker takes several drags. One at (500, -100)
        // becomes (300, -100), and the drag goes from (150, -50) to (-150, 50), against the
        // marker's direction.
        var way = Vector2.Clamp(PlaceOf(node), new(-300), new(300));
        Drag(way / 2, -way / 2, 0.6f, () => Wait(0.3f));
    }

    void OpenEvent(EventDataWithMst held)
    {
        FromHome("Ways/Race", "Buttons/Events");
        ChooseText(held.EventName);
    }

    void GoToEvent(EventDataWithMst held, CourseMst course)
    {
        OpenEvent(held);
        // Without a team in this event he has to join one first; later visits skip the invitation.
        if (held.EventType == EVENT_TYPE.GIFT_EVENT && !m_me.EventTeams.ContainsKey(held.EventId))
        {
            Choose("Invitation/Join");
            ChooseText("黒薔薇組");
            Choose("Confirm/Yes");
        }
        // A tower starts from its front page, with no course to choose.
        if (held.EventType == EVENT_TYPE.TOWER_EVENT)
        {
            Choose("Front/Start");
            return;
        }
        if (EventUtils.ExistsTopUI(held.EventType)) Choose("Own/Start");
        ChooseCourse(course);
    }
}
