/*
 * Takes four pictures in each of five courses, and checks before each that the fighters who matter
 * stand well within the screen. Watch seeds its random numbers by the course, so the moments do
 * not depend on the courses before it. PlayOn fills the time between pictures with taps and stops
 * early once the race is decided.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Pictures of fights at random moments: whether a newcomer can tell who he is, whom he strikes and who is aimed at.</summary>
sealed class RaceStills : RaceWalk
{
    const int StillsEach = 4;

    /// <summary>From the middle of the screen to where a fighter must stand to be seen whole.</summary>
    const float Widest = 240;

    public override bool IsLong => true;

    protected override void Prepare(Player player, Holdings holdings) => FormTeam(player, holdings);

    protected override void Play()
    {
        // The remainder changes who runs: members 0, 1, 2, 0 and 1 for the five courses.
        foreach (var (index, course) in new[] { FirstCourse, 1030201u, FirstBoss, BossWithEscorts, GrandBoss }.Index())
            Watch(course, member: index % 3);
    }

    void Watch(uint course, int member)
    {
        // Two sources get the same seed: this one sets the moments of the pictures, while Chance
        // is seeded on the next line.
        var (moment, row) = (new Random((int)course), Tables.Courses[course]);
        Chance.Seed((int)course);
        // A row without ordinary enemy levels falls back on the first boss level.
        GrowTo(row.CourseEnemyLevel.Concat(row.BossEnemyLevel).First() + 4);
        Start(course);
        Team.EnableImmortality(true);
        if (member > 0 && Team.IsAliveOtherPlayer) Until(() => Runner != Team.GetPlayerList()[0], 30, () => TryTap($"Display/Sub{member}"));
        var hasBoss = RaceConfigDataManager.Instance.IsBossRace;
        for (var still = 0; still < StillsEach; still++)
        {
            PlayOn(moment.NextSingle() * 6 + 1);
            // The first picture may show any fight. In a race with a boss, the later ones wait for
            // the boss battle, so that both kinds are seen.
            Until(() => IsDecided || (Runner.IsAliveBattleTarget && (still == 0 || !hasBoss || Team.IsBossBattle)), 200, KeepTapping);
            PlayOn(moment.NextSingle() * 1.5f);
            if (!IsDecided) Assert.All(Fighting(), fighter => Assert.InRange(Director.GetWgtPlace(fighter.Position).X, -Widest, Widest));
            Look($"{course}-{still}", 0);
        }
        Leave();
    }

    /// <summary>
    /// Outside a boss battle these are just the runner and his target; in one, all active fighters
    /// in boss mode join them.
    /// </summary>
    static IEnumerable<BattleCharacter> Fighting() => Cast.BattleCharacterList.Where(fighter =>
        fighter == Runner || fighter == Runner.BattleTarget || Team.IsBossBattle && fighter is { IsActive: true, IsBossMode: true });

    void PlayOn(float seconds)
    {
        for (var end = Clock.RealNow + seconds; Clock.RealNow < end && !IsDecided;) KeepTapping();
    }
}
