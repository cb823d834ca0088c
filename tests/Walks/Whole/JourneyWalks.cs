namespace Velda.Walks;

/// <summary>As much as fits into every run of the tests.</summary>
sealed class JourneyBegins : Journey
{
    const uint End = 1020203;

    protected override void Play()
    {
        Travel(player => player.Courses.ContainsKey(End) && Lessons.IsOver(player, SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD));
        Assert.Equal(Lessons.All(SUB_TUTORIAL_STATUS.UNLOCK), Stored.Profile.sub_tutorial_id);
    }
}

/// <summary>
/// All of it. He is kept in build/journey after each stage and errand: JOURNEY_FROM=5 goes on after the fifth stage, JOURNEY_FROM=last
/// where he stopped.
/// </summary>
sealed class JourneyWhole : Journey
{
    const int MostRuns = 6;

    public override bool IsLong => true;

    protected override Player? KeptPlayer => Environment.GetEnvironmentVariable("JOURNEY_FROM") is { } stage
        ? field ??= Velda.Server.Player.FromText(File.ReadAllText(FileOf(stage)))
        : null;

    static string FileOf(object stage) => Path.Combine(Directory.CreateDirectory("build/journey").FullName, $"{stage}.json");

    protected override void Play()
    {
        TravelByStages(stage => Keep(stage));
        Console.WriteLine($"{Runs.Values.Sum()} races, {Runs.Values.Max()} at most on one course");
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
