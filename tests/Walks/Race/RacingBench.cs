using System.Collections.Concurrent;
using Velda.Race;

namespace Velda.Walks;

/// <summary>Runs one course again and again on auto: what its frames cost, and what stays behind.</summary>
/// <param name="name">Begins the name of each figure.</param>
abstract class RacingBench(string name, uint course, int races) : ScreenBench
{
    const int LongestRace = 60 * 300;

    /// <summary>Texts of the session, and lists that have grown once, differ by this much from race to race.</summary>
    const double HeapNoise = 1;

    sealed record Leftovers(int Nodes, int Pictures, double Megabytes);

    protected override void Prepare(Player player, Holdings holdings)
    {
        RaceWalk.FormTeam(player, holdings);
        foreach (var row in Tables.Courses) player.Courses[row.CourseId] = new("111", 1, 60_000);
    }

    protected override void Play()
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        options.m_RaceAutoFlg = true;
        foreach (var assist in Enum.GetValues<CUTIN_TYPE>()) options.SetFirstRaceCutinList((uint)assist);

        // The first race pays for compiling the code.
        Race(Watch);
        var second = Race(MeasureFrames);
        var last = Enumerable.Range(2, races - 2).Select(_ => Race(Watch)).ToList()[^1];
        Report($"{name}: nodes more after {races} than after 2", last.Nodes - second.Nodes, 0);
        Report($"{name}: pictures more after {races} than after 2", last.Pictures - second.Pictures, 0);
        Report($"{name}: megabytes of heap more after {races} than after 2", last.Megabytes - second.Megabytes, HeapNoise);
    }

    /// <summary>Before each race.</summary>
    protected abstract void Ready(Player player);

    /// <summary>From the departure to the first frame that counts.</summary>
    protected abstract void ReachStart();

    /// <summary>Asked in every frame that counts.</summary>
    protected abstract bool IsOver();

    /// <summary>From the last frame that counts to where the race can be left.</summary>
    protected abstract void ReachEnd();

    Leftovers Race(Action run)
    {
        ChangeStored((player, _) =>
        {
            player.Profile.stamina = 50;
            Ready(player);
        });
        // The same rivals and the same tips every time: what else stays behind is a leak.
        Chance.Seed(1);
        Dice.Shared = new Random(1);
        RaceWalk.Depart(Tables.Courses[course], 1, []);
        ReachStart();
        run();
        ReachEnd();
        SceneLoader.LoadScene(SceneName.Home);
        EnterHome();
        Texture.FreeUnused();
        return new(Scene.AllNodes(includeInactive: true).Count(), Texture.Count, GC.GetTotalMemory(forceFullCollection: true) / 1e6);
    }

    void Watch() => Until(IsOver, 300);

    void MeasureFrames()
    {
        var loaded = new ConcurrentBag<string>();
        Bundle.EntryRead += Note;
        var collections = GC.CollectionCount(2);
        var cost = Measure(LongestRace, IsOver);
        Report($"{name}: full collections", GC.CollectionCount(2) - collections, 0);
        Bundle.EntryRead -= Note;
        ReportFrame($"{name}: the 99th of 100 frames", cost, PlainFrame, share: 0.99);
        Report($"{name}: bytes allocated a frame", (double)cost.Allocated / cost.OfThread.Length, 1024);
        Report($"{name}: assets loaded after the start {string.Join(' ', loaded)}".Trim(), loaded.Count, 0);

        void Note(BundleEntry entry) => loaded.Add(entry.Path);
    }
}
