/*
 * Plays the later lessons in three ways. TutorialLessons goes through them without a break, and
 * TutorialLessonRestarts kills the game at each entry of s_stops, with Visit, the number of
 * restarts so far, as the index of the next. Both rely on FollowLessons, which leaves out courses
 * that are already stored and so can be taken up again after a restart. TutorialOpenings starts
 * from a prepared player instead and uses its visits to check that tickets and wishes are
 * explained once.
 */
using static SUB_TUTORIAL_ID;

namespace Velda.Walks;

/// <summary>With nothing but what the game has given him, the new player runs course after course through the later lessons.</summary>
abstract class LessonsWalk : NewcomerWalk
{
    const uint LastCourse = 1020201;

    public override bool IsLong => true;

    /// <summary>
    /// Pictures of the guide's lines are taken only from the later lessons on, once the spirit
    /// lessons are over.
    /// </summary>
    protected override bool LooksAtLines => EVO_CARD.IsUnlock();

    protected override bool SkipsStories => true;

    protected void Graduate()
    {
        FollowUntil(() => TutorialStep == TUTORIAL_ID.END, "the tutorial's end", 900);
        FollowSpiritLessons(() => EVO_CARD.IsUnlock());
    }

    /// <summary>From wherever he has got to.</summary>
    protected void FollowLessons()
    {
        var courses = Tables.Courses.Where(row => row is { Rank: 1, CourseId: >= 1010101 and <= LastCourse });
        // The filter runs as the loop reaches each course, so it goes by what is stored at that
        // moment.
        foreach (var course in courses.OrderBy(row => row.CourseId).Where(row => !Stored.Courses.ContainsKey(row.CourseId))) Run(course);
        Rest();
        Tap("Footer/Home");
        Rest();
        // Ids for which there is no flag are left out, as nothing could be recorded for them.
        var lessons = Enum.GetValues<SUB_TUTORIAL_ID>().Where(id => (uint)id < MngSubTutorialData.SubTutorialFlgs.Length);
        Assert.All(lessons, lesson => Assert.True(Lessons.IsOver(Stored, lesson)));
    }

    void Run(CourseMst course)
    {
        Rest();
        Console.WriteLine($"{course.CourseId}: {MngSubTutorialData.SubTutorialFlgs}, stamina {Stored.Profile.stamina}");
        StageSelectSceneData.Instance.SetFromCourse(course.CourseId);
        RaceWalk.Depart(course, 1, []);
        // After an earlier course the stage selection may still be on the screen. Without this
        // wait, the next one could be over before the race has begun.
        FollowUntil(() => IsAt(SceneName.Race), "the race");
        FollowUntil(() => IsAt(SceneName.StageSelect), $"the way back from {course.CourseId}");
        Assert.Contains(course.CourseId, Stored.Courses.Keys);
    }
}

sealed class TutorialLessons : LessonsWalk
{
    protected override void Play()
    {
        Graduate();
        FollowLessons();
    }
}

/// <summary>The game is killed in every later lesson. What was not heard to its end comes again; what was given, doesn't.</summary>
sealed class TutorialLessonRestarts : LessonsWalk
{
    const uint FirstSword = 100001;

    /// <summary>
    /// ComesAgain is false where something has been given or opened for good, which must not be
    /// seen a second time.
    /// </summary>
    sealed record Stop(string Name, Func<bool> IsThere, bool ComesAgain = true);

    /// <summary>
    /// In the order in which the lessons reach them. An entry out of order would be passed unseen,
    /// as only the one at Visit is watched for.
    /// </summary>
    static readonly Stop[] s_stops =
    [
        .. new[] { RACE_ITEM, RACE_1, RACE_2, SKILL, RACE_3 }.Select(PictureOf),
        new("the rush's result", () => Shows("RushResult/Frame")),
        new("the map points to the workshop", () => Says("工房の炉に火が入りました")),
        new("the sword's recipe", () => Says("火を入れましょう")),
        new("the sword is made", () => WORK_SHOP.IsUnlock(), ComesAgain: false),
        new("expeditions open", () => IsAt(SceneName.Home) && ShowsPicture),
        PictureOf(JUDGMENT),
        new("the free revival", () => Shows("FeatherDialog/Frame")),
        new("the judgment is won", () => JUDGMENT.IsUnlock(), ComesAgain: false),
        new("challenges open", () => CHARA_CHALLENGE.IsUnlock(), ComesAgain: false),
        new("the thanks", () => SUB_TUTORIAL_REWARD.IsUnlock(), ComesAgain: false),
    ];

    bool m_hasCaughtUp;

    static bool ShowsPicture => Scene.FindComponent<NaviTextureUI>() != null;

    protected override bool LooksAtLines => false;

    static Stop PictureOf(SUB_TUTORIAL_ID lesson) => new($"the picture of {lesson}", () => lesson.IsDoing() && ShowsPicture);

    /// <summary>
    /// Runs for each frame between two deeds, so that a stop is noticed soon after it appears.
    /// </summary>
    protected override void Fidget()
    {
        Step();
        if (!MngTutorialData.IsEnd) return;
        // Visit - 1 is the stop at which the game was last killed. It has to show itself again
        // before the next kill. On the first visit the flag is already true, so the index -1 is
        // never used.
        if (!m_hasCaughtUp && s_stops[Visit - 1].IsThere())
        {
            m_hasCaughtUp = true;
            Look($"again {s_stops[Visit - 1].Name}");
        }
        // After the last kill Visit equals the number of stops, and this check keeps the index
        // within the list.
        if (!m_hasCaughtUp || Visit == s_stops.Length || !s_stops[Visit].IsThere()) return;
        Console.WriteLine($"Killed at: {s_stops[Visit].Name}");
        Restart(TimeSpan.FromMinutes(20));
    }

    protected override void Play()
    {
        // There is nothing to wait for on the first visit, nor after a stop that must not come
        // again.
        m_hasCaughtUp = Visit == 0 || !s_stops[Visit - 1].ComesAgain;
        if (Visit == 0) Graduate();
        else
        {
            Rest();
            Tap("Home/Race");
        }
        FollowLessons();
        // A stop that was never met leaves Visit too low: all 15 must have led to a restart.
        Assert.Equal(s_stops.Length, Visit);
        var player = Stored;
        // Killed in the middle of being given, the sword must be there once, and the presents as
        // often as the table has rows for them.
        Assert.Single(player.Equipment, piece => piece.equip_id == FirstSword);
        Assert.Equal(Tables.LessonRewards.Count(row => row.SubTutorialId == SUB_TUTORIAL_REWARD),
            player.Presents.Count(present => present.message.Contains("手ほどき")));
    }
}

/// <summary>Tickets are gray and say why; when they and the wishes have opened, each is explained once.</summary>
sealed class TutorialOpenings : MapWalk
{
    const uint Course = 1020201;

    protected override bool KnowsGuides => false;

    protected override void Prepare(Player player, Holdings holdings)
    {
        // Cleared only up to 1020103 and with the lesson locked, so that the first visit finds the
        // tickets closed.
        ClearUpTo(player, 1020103, Tables);
        Lessons.Set(player, RACE_BUFF_ITEM, SUB_TUTORIAL_STATUS.LOCK);
    }

    protected override void Arrive() => Until(() => IsAt(SceneName.Home) && CanTap("Home/Race") && !NavigationUI.IsPlaying, 600, () =>
    {
        // Marks three other lessons as read while on the way home, or they would speak up in
        // between.
        if (MngTutorialData.IsEnd)
            foreach (var known in (SUB_TUTORIAL_ID[])[WORK_SHOP, CHARA_CHALLENGE, EVENT]) known.SaveReadSubTutorial();
        GoOn();
    });

    protected override void Play()
    {
        EnterHome();
        ChooseCourse("玉座への階段", "玉座への階段・紅い風");
        Until("TeamMenu/Start");
        // Visit 0 finds the tickets locked and clears the missing courses. Visit 1 is killed while
        // the news is open, so visit 2 must bring it again and then explain. Visit 3 must explain
        // nothing.
        if (Visit == 0) FindTicketsLocked();
        if (Visit < 3)
        {
            UntilSays("招待券が使えるようになりました");
            Look("tickets open");
            if (Visit == 1) Restart();
            CloseDialog();
        }
        Tap("TeamMenu/Tickets");
        Wait(2);
        Look("tickets");
        Assert.Equal(Visit == 2, NavigationUI.IsPlaying);
        if (Visit == 2) Tap("Dialog/Close");
        Until(() => !NavigationUI.IsPlaying);
        CloseDialog();
        Wish();
        if (Visit == 2) Restart();
    }

    void FindTicketsLocked()
    {
        Tap("TeamMenu/Tickets");
        UntilSays("招待券を使えるようになります");
        Look("tickets locked");
        ChangeStored((player, _) =>
        {
            ClearUpTo(player, Course, Tables);
            Lessons.Advance(player);
        });
        // The changed player takes effect in the game only when it starts anew.
        Restart();
    }

    void Wish()
    {
        // Without earlier wishes, and with the lowest rolls, a wish comes at each departure and
        // not by luck.
        ChangeStored((player, _) => player.Wishes.Clear());
        Dice.Shared = new MapDeparture.LowestRolls();
        Tap("TeamMenu/Start");
        Until("CharaRequestProduction/Talk");
        Look("a wish", 1.5f);
        Until(() => CanTap("Dialog/Close") || IsAt(SceneName.Race), meanwhile: () => TapAt(0, 400));
        // Visit 1 never gets this far, so the first wish is met on visit 2 and the second,
        // unexplained, on visit 3.
        Assert.Equal(Visit == 2, NavigationUI.IsPlaying);
        if (Visit != 2) return;
        Look("wishes explained");
        Tap("Dialog/Close");
        UntilScreen(SceneName.Race);
    }
}
