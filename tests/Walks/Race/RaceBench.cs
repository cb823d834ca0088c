using System.Collections.Concurrent;
using Velda.Race;

namespace Velda.Walks;

/// <summary>Ten races in a row on auto, with three rivals, skills and a boss.</summary>
sealed class RaceBench : ScreenBench
{
    const uint Course = 1020303;
    const int Races = 10, LongestRace = 60 * 300;

    /// <summary>Texts of the session, and lists that have grown once, differ by this much from race to race.</summary>
    const double HeapNoise = 1;

    readonly ConcurrentBag<string> m_loaded = [];

    sealed record Leftovers(int Nodes, int Pictures, double Megabytes);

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

        // The first race pays for compiling the code.
        Race(Watch);
        var second = Race(MeasureRace);
        var last = Enumerable.Range(2, Races - 2).Select(_ => Race(Watch)).ToList()[^1];
        Report("race: nodes more after ten than after two", last.Nodes - second.Nodes, 0);
        Report("race: pictures more after ten than after two", last.Pictures - second.Pictures, 0);
        Report("race: megabytes of heap more after ten than after two", last.Megabytes - second.Megabytes, HeapNoise);
    }

    Leftovers Race(Action run)
    {
        ChangeStored((player, _) =>
        {
            (player.Profile.stamina, player.RacesSinceJudgment) = (50, 0);
            player.Characters.ForEach(character => character.chara_condition = 0);
            RaceWalk.Grow(player, 36);
        });
        // The same rivals and the same tips every time: what else stays behind is a leak.
        Chance.Seed(1);
        Dice.Shared = new Random(1);
        RaceWalk.Depart(Tables.Courses[Course], 1, []);
        Until(() => RaceWalk.IsIn(RACE_STATE.RUN));
        run();
        Until(() => Shows("Screen/Curtain"), 60);
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        Texture.FreeUnused();
        return new(Scene.AllNodes(includeInactive: true).Count(), Texture.Count, GC.GetTotalMemory(forceFullCollection: true) / 1e6);
    }

    void Watch() => Until(() => ProductionManager.IsGameEndCondition, 300);

    void MeasureRace()
    {
        Bundle.EntryRead += Note;
        var collections = GC.CollectionCount(2);
        var cost = Measure(LongestRace, () => ProductionManager.IsGameEndCondition);
        Report("race: full collections", GC.CollectionCount(2) - collections, 0);
        Bundle.EntryRead -= Note;
        Report("race: milliseconds of the 99th of 100 frames", cost.Quantile(0.99), PlainFrame);
        Report("race: bytes allocated a frame", (double)cost.Allocated / cost.SortedMilliseconds.Length, 1024);
        Report($"race: assets loaded after the start {string.Join(' ', m_loaded)}".Trim(), m_loaded.Count, 0);

        void Note(BundleEntry entry) => m_loaded.Add(entry.Path);
    }
}
