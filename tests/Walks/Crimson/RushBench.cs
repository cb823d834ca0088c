using System.Collections.Concurrent;
using System.Numerics;
using CrimsonRush;
using Velda.Race;

namespace Velda.Walks;

/// <summary>A rush at its fullest: the largest wave every time, all its bombs, the boss, and a pointer that hardly rests.</summary>
sealed class RushBench : ScreenBench
{
    const uint Course = 1010301;
    const int Rushes = 4, LongestRush = 60 * 120, StrokeFrames = 24, RestFrames = 16;
    const double HeapNoise = 1;

    readonly ConcurrentBag<string> m_loaded = [];
    int m_frame;

    static CrimsonRushRoot Rush => CrimsonRushRoot.Instance;

    protected override void Prepare(Player player, Holdings holdings)
    {
        RaceWalk.FormTeam(player, holdings);
        foreach (var course in Tables.Courses) player.Courses[course.CourseId] = new("111", 1, 60_000);
    }

    protected override void Play()
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        options.m_RaceAutoFlg = true;
        foreach (var assist in Enum.GetValues<CUTIN_TYPE>()) options.SetFirstRaceCutinList((uint)assist);

        // The first rush pays for compiling the code.
        Race(Watch);
        var second = Race(MeasureRush);
        var last = Enumerable.Range(2, Rushes - 2).Select(_ => Race(Watch)).ToList()[^1];
        Report("rush: nodes more after four than after two", last.Nodes - second.Nodes, 0);
        Report("rush: pictures more after four than after two", last.Pictures - second.Pictures, 0);
        Report("rush: megabytes of heap more after four than after two", last.Megabytes - second.Megabytes, HeapNoise);
    }

    (int Nodes, int Pictures, double Megabytes) Race(Action run)
    {
        ChangeStored((player, _) =>
        {
            (player.Profile.stamina, player.RacesSinceRush) = (50, 4);
            RaceWalk.Grow(player, 40);
        });
        Chance.Seed(1);
        Dice.Shared = new Random(1);
        RaceWalk.Depart(Tables.Courses[Course], 1, []);
        Until(() => CrimsonRushRoot.Exists, 120);
        CrimsonRushSettings.LoadAssetBundle(settings => Fill(settings!));
        Until("CrimsonRush/Screen/Display");
        m_frame = 0;
        run();
        Assert.True(Rush.Score is { MaxCombo: >= CrimsonManager.ACTIVE_CRIMSON_LIMIT, AppearBossRemainTime: > 0 });
        Input.EndTouch(Vector2.Zero);
        Until(() => !ProductionManager.Instance.IsCrimsonRush);
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        Texture.FreeUnused();
        return (Scene.AllNodes(includeInactive: true).Count(), Texture.Count, GC.GetTotalMemory(forceFullCollection: true) / 1e6);
    }

    static void Fill(CrimsonRushSettings settings)
    {
        var largest = settings.mAppearPattern.mAppearSettings.MaxBy(static group => group.mAppear.Length)!;
        (settings.mProbSpawnBoss, settings.mProbSpawnBomb) = (100, 100);
        foreach (var period in settings.mTimeLines[0].mPeriod.SkipLast(1)) period.mAppearPatternId = [largest.mID];
    }

    /// <summary>Loops over the field, with a rest for the gauge after each stroke.</summary>
    bool SwipeUntilOver()
    {
        var (frame, turn) = (m_frame % (StrokeFrames + RestFrames), m_frame++ * 0.3f);
        var pixel = new Vector2(Screen.Width * (0.5f + 0.38f * MathF.Sin(turn)), Screen.Height * (0.46f + 0.2f * MathF.Sin(turn * 0.37f)));
        if (frame == 0) Input.BeginTouch(pixel);
        else if (frame < StrokeFrames) Input.MoveTouch(pixel);
        else if (frame == StrokeFrames) Input.EndTouch(pixel);
        return Rush.Result != null;
    }

    void Watch() => Until(SwipeUntilOver, 120);

    void MeasureRush()
    {
        Bundle.EntryRead += Note;
        var collections = GC.CollectionCount(2);
        var cost = Measure(LongestRush, SwipeUntilOver);
        Report("rush: full collections", GC.CollectionCount(2) - collections, 0);
        Bundle.EntryRead -= Note;
        Report("rush: milliseconds of the 99th of 100 frames", cost.Quantile(0.99), PlainFrame);
        Report("rush: bytes allocated a frame", (double)cost.Allocated / cost.SortedMilliseconds.Length, 1024);
        Report($"rush: assets loaded after the start {string.Join(' ', m_loaded)}".Trim(), m_loaded.Count, 0);

        void Note(BundleEntry entry) => m_loaded.Add(entry.Path);
    }
}
