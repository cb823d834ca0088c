using Velda.Race;

namespace Velda.Walks;

/// <summary>Pictures of fights at random moments: whether a newcomer can tell who he is, whom he strikes and who is aimed at.</summary>
sealed class RaceStills : RaceWalk
{
    const int StillsEach = 4;

    public override bool IsLong => true;

    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        foreach (var course in new[] { FirstCourse, 1030201u, FirstBoss, BossWithEscorts, GrandBoss }) Watch(course);
    }

    void Watch(uint course)
    {
        var (moment, row) = (new Random((int)course), Tables.Courses[course]);
        Chance.Seed((int)course);
        GrowTo(row.CourseEnemyLevel.Concat(row.BossEnemyLevel).First() + 4);
        Start(course);
        Team.EnableImmortality(true);
        var hasBoss = RaceConfigDataManager.Instance.IsBossRace;
        for (var still = 0; still < StillsEach; still++)
        {
            PlayOn(moment.NextSingle() * 6 + 1);
            Until(() => IsDecided || (Runner.IsAliveBattleTarget && (still == 0 || !hasBoss || Team.IsBossBattle)), 200, KeepTapping);
            PlayOn(moment.NextSingle() * 1.5f);
            Look($"{course}-{still}", 0);
        }
        Leave();
    }

    void PlayOn(float seconds)
    {
        for (var end = Clock.RealNow + seconds; Clock.RealNow < end && !IsDecided;) KeepTapping();
    }
}
