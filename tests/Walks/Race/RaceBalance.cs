namespace Velda.Walks;

/// <summary>A new team wins the first course in about a minute, loses two stages on, and wins there when it has grown.</summary>
sealed class RaceBalance : RaceWalk
{
    const uint TwoStagesOn = 1030101;

    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        Assert.Equal(1, Run(FirstCourse));
        Assert.InRange(Stored.Courses[FirstCourse].Time, 40_000u, 75_000u);
        Assert.NotEqual(1, Run(TwoStagesOn));
        GrowTo(Tables.Courses[TwoStagesOn].CourseEnemyLevel[0] + 8);
        Assert.Equal(1, Run(TwoStagesOn));
    }

    /// <summary>The rank, or 0 for a team that fell.</summary>
    int Run(uint course)
    {
        Start(course);
        RunOut(TapInFights);
        var rank = IsDecided ? Team.RankNum : 0;
        Finish();
        return rank;
    }
}
