namespace Velda.Walks;

/// <summary>As much as fits into every run of the tests.</summary>
sealed class JourneyBegins : Journey
{
    const uint End = 1020203;

    protected override void Play()
    {
        Travel(player => player.Courses.ContainsKey(End) && Lessons.IsOver(player, SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD));
        Assert.Equal(Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK), Stored.Profile.sub_tutorial_id);
        Assert.Contains("Rush", Deeds);
    }
}

/// <summary>
/// All of it. He is kept in build/journey after each stage and errand: JOURNEY_FROM=5 goes on after the fifth stage, JOURNEY_FROM=last
/// where he stopped.
/// </summary>
sealed class JourneyWhole : Journey
{
    /// <summary>Some challenges ask for the first place, which he may miss several times in a row. What can't be won still fails.</summary>
    const int MostRuns = 12;

    static readonly string[] s_deeds =
    [
        "Summons", "Combining", "Awakening", "Crafting", "Enhancing", "Expedition", "Gifts", "TouchGame", "Friend", "EventRewards", "Rush",
        "Judgment", "Ritual", "Epilogue", "Support", "WonAgain", "Illness",
    ];

    readonly HashSet<string> m_stories = [];

    public override bool IsLong => true;

    protected override bool SkipsStories => false;

    protected override Player? KeptPlayer => Environment.GetEnvironmentVariable("JOURNEY_FROM") is { } stage
        ? field ??= Velda.Server.Player.FromText(File.ReadAllText(FileOf(stage)))
        : null;

    static string FileOf(object stage) => Path.Combine(Directory.CreateDirectory("build/journey").FullName, $"{stage}.json");

    protected override void Play()
    {
        AdvManager.Began += _ => m_stories.UnionWith(AdvManager.ScriptNameList);
        TravelByStages(stage => Keep(stage));
        // One event is held on the first days of a month only.
        Pass(new DateTimeOffset(ServerTime.Year, ServerTime.Month, 1, 12, 0, 0, ServerTime.Offset).AddMonths(1) - ServerTime);
        ComeHomeAnew();
        Travel(player => EventCourses.All(entry => player.Courses.ContainsKey(entry.Course.CourseId)));
        Console.WriteLine($"{Runs.Values.Sum()} races, {Runs.Values.Max()} at most on one course");
        if (KeptPlayer == null) CheckDeeds();
    }

    void CheckDeeds()
    {
        Assert.Empty(s_deeds.Except(Deeds));
        var main = Tables.Episodes.Where(row => row.EpisodeType == EPISODE_TYPE.MAIN);
        Assert.Empty(main.Select(row => ScriptPaths.Of(row.ScriptName)).Except(m_stories));
        Assert.Empty(Tables.Races.Select(row => row.EventId).Except(Runs.Keys.Select(EventOf)));
        Assert.Equal(Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK), Stored.Profile.sub_tutorial_id);
        Assert.Equal(0u, Stored.StatusPoints + Stored.Profile.billing_data.paid_billing_point);
    }

    protected override void Act()
    {
        if (Scene.FindComponent<EpilogueRootUI>() != null) Deeds.Add("Epilogue");
        base.Act();
    }

    protected override void AfterErrand()
    {
        Keep("last");
        Assert.DoesNotContain(Runs, runs => runs.Value > MostRuns);
    }

    /// <summary>His friends aren't kept with him: they have to greet him again.</summary>
    void Keep(object name)
    {
        var player = Stored;
        player.IsGreeted = false;
        File.WriteAllText(FileOf(name), player.ToText());
    }
}
