/*
 * Runs whole races under changing conditions and prints how each came out, to show that all of
 * them end. Courses and Manners say what is run and how, and a derived class can replace both;
 * Play turns each pair into a call of Run. There the seed, frame rate, level and control are set
 * before Start, since the race begins with them. Fidget is the restless hand, called again and
 * again until the race is over.
 */
using Velda.Race;

namespace Velda.Walks;

/// <summary>Races must end, whatever happens in them: here a few, on auto and under restless hands, at both frame rates.</summary>
class RaceSweep : RaceWalk
{
    static readonly string[] s_controls =
    [
        "Display/Skill1", "Display/Skill2", "Display/Skill3", "Display/Sub1", "Display/Sub2", "Display/Auto", "Display/RaceItem",
        "Display/Player/Burst", "Assists/Guard", "Assists/Chain", "Assists/Rival",
    ];

    /// <summary>
    /// One sequence goes through all the runs. Chance is seeded anew for each race, but this is
    /// not, so the fidgets of a race depend on the restless races before it.
    /// </summary>
    readonly Random m_whim = new(7);

    protected virtual IEnumerable<CourseMst> Courses => new[] { 1020101u, 1040303u, 1030201u, GrandBoss }.Select(id => Tables.Courses[id]);

    /// <summary>Which of the four ways a course is run in.</summary>
    protected virtual IEnumerable<int> Manners(int index) => [index % 4];

    protected override void Prepare(Player player, Holdings holdings)
    {
        FormTeam(player, holdings);
        holdings.Give(REWARD_TYPE.PROOF, BurstGauge.ProofId, 1);
    }

    protected override void Play()
    {
        // The manner holds two choices: 0 is auto at 30, 1 restless at 30, 2 auto at 60, 3
        // restless at 60. Each pair has its own seed, as index 2 with manner 3 gives 11, provided
        // that manners stay within 0 to 3.
        foreach (var (index, course) in Courses.Index())
            foreach (var manner in Manners(index))
                Run(course, isRestless: manner % 2 == 1, rate: manner < 2 ? 30 : 60, seed: index * 4 + manner);
    }

    void Run(CourseMst course, bool isRestless, int rate, int seed)
    {
        Console.Write($"{course.CourseId} {(isRestless ? "restless" : "auto")} at {rate}, seed {seed}: ");
        Chance.Seed(seed);
        FrameSeconds = 1f / rate;
        GrowTo(course.CourseEnemyLevel.Concat(course.BossEnemyLevel).First());
        SetAuto(!isRestless);
        Start(course.CourseId);
        var (start, stage, config) = (Clock.RealNow, ProductionManager.RaceStageManager, RaceConfigDataManager.Instance);
        // Counts the waves from 0 to 98 that have spawn data; the kills to be made must agree with
        // them.
        Assert.Equal(config.MaxKillCount, Enumerable.Range(0, 99).Count(wave => stage.GetEnemySpawnData(wave) != null));
        Assert.Equal(config.ItemBoxArray.Length, stage.BlockDataArray.Count(block => block.IsItemBox));
        Look($"{course.CourseId}", 1);
        RunOut(isRestless ? Fidget : null, 400);
        var health = string.Join("/", Team.GetPlayerList().Select(member => 100 * member.BattleParam.Hp / member.BattleParam.MaxHp));
        Console.WriteLine($"{(IsDecided ? $"rank {Team.RankNum}" : "lost")} after {Clock.RealNow - start:F0} s, health {health}");
        // Fidget may have left the window at any size, and the screens that Finish goes through
        // come after this.
        Screen.SetWindowSize(576, 1024);
        Finish();
    }

    void Fidget()
    {
        // An open dialog is dealt with alone, and the whims below wait for a later call.
        if (DialogBehaviour.ExistsActiveDialog)
        {
            Wait(m_whim.NextSingle() * 0.5f);
            // Tries Close first, and No only if there was no Close to tap. After a wipe-out it
            // taps neither.
            if (!IsWipedOut && !TryTap("Window/Close")) TryTap("Window/No");
            Wait(0.4f);
            return;
        }
        // The cases are tried from the top, so each starts where the last one ended: of 100 draws,
        // 2 go back, 1 minimises, 2 resize, 20 try a control, 35 tap somewhere and 40 wait.
        switch (m_whim.Next(100))
        {
            case < 2: Back(); break;
            case < 3: Minimise(m_whim.NextSingle()); break;
            case < 5: Screen.SetWindowSize(m_whim.Next(300, 1400), m_whim.Next(500, 1200)); break;
            case < 25: TryTap(s_controls[m_whim.Next(s_controls.Length)]); break;
            case < 60: TapAt(m_whim.Next(-280, 280), m_whim.Next(-230, 300)); break;
            default: Wait(m_whim.NextSingle() * 0.2f); break;
        }
    }
}

/// <summary>Every course of the tables, on auto and under restless hands; the frame rates take turns.</summary>
sealed class RaceSweepAll : RaceSweep
{
    public override bool IsLong => true;

    /// <summary>
    /// Leaves out the courses that belong to a tutorial step and those of the sprint event.
    /// </summary>
    protected override IEnumerable<CourseMst> Courses => Tables.Courses
        .Where(row => CourseMap.TutorialStepOf(Tables, row) == null
            && Tables.Races[CourseMap.RaceOf(row.CourseId)].EventId != EventRules.Sprint);

    /// <summary>
    /// Both ways of control are run on each course, at opposite rates: an even index is auto at 30
    /// and restless at 60, an odd one auto at 60 and restless at 30.
    /// </summary>
    protected override IEnumerable<int> Manners(int index) => index % 2 == 0 ? [0, 3] : [2, 1];
}
