/*
 * Measures how long screens take to open and whether memory grows from round to round. Each round
 * opens every listed screen from home and returns, while Open keeps the fastest time per scene in
 * m_opening. Play then reports home against a yardstick of the machine, the other screens against
 * home, and the last round's memory against the second's.
 */
using System.Diagnostics;
using System.IO.Compression;

namespace Velda.Walks;

/// <summary>A veteran goes round the main screens five times. Fades pass in no time on the stepped clock: what is left is work.</summary>
sealed class ScreensBench : ScreenBench
{
    const int Rounds = 5;
    /// <summary>
    /// With home at 200 ms another screen may take 300; 100 MB after the second round may become
    /// 105.
    /// </summary>
    const double TimesUnpacking = 1.5, TimesHome = 1.5, Growth = 0.05;

    static readonly (string Button, string Scene)[] s_screens =
    [
        ("Footer/Formation", SceneName.CharaDeck), ("Footer/Slayer", SceneName.SlayerRoom), ("Footer/Summons", SceneName.Gacha),
        ("Footer/Studio", SceneName.Workshop), ("Footer/Episode", SceneName.Episode), ("Ways/Race", SceneName.StageSelect),
        ("Upper/Expedition", SceneName.Expedition), ("Upper/Menu", SceneName.Menu),
    ];

    readonly Dictionary<string, double> m_opening = [];

    protected override Who Player => Who.Veteran;

    protected override void Play()
    {
        // ToList plays the rounds here and now: the lookup of home's time below would fail on a
        // dictionary still empty.
        var rounds = Enumerable.Range(1, Rounds).Select(Round).ToList();
        var home = m_opening[SceneName.Home];
        Report($"screens: ms to open Home (limit: {TimesUnpacking} times what this machine takes to unpack 64 MB)",
            home, TimesUnpacking * Unpacking());
        foreach (var (_, scene) in s_screens)
            Report($"screens: ms to open {SceneLoader.GetSceneName(scene)} (home: {home:0})", m_opening[scene], TimesHome * home);
        // Index 1 is the second round, so what the first loads once doesn't count as growth.
        Report("screens: megabytes of heap after five rounds", rounds[^1].Heap, rounds[1].Heap * (1 + Growth));
        Report("screens: resident megabytes after five rounds", rounds[^1].Resident, rounds[1].Resident * (1 + Growth));
        Report("screens: pictures after five rounds", rounds[^1].Pictures, rounds[1].Pictures * (1 + Growth));
    }

    (double Heap, int Pictures, double Resident) Round(int number)
    {
        foreach (var (button, scene) in s_screens)
        {
            Open(button, scene);
            if (number == 2) Rest(scene);
            Open("Footer/Home", SceneName.Home);
        }
        // Unused pictures go first and the heap is collected before the other two figures are
        // read, so that leftovers don't pass for growth.
        Texture.FreeUnused();
        return (GC.GetTotalMemory(forceFullCollection: true) / 1e6, Texture.Count, Environment.WorkingSet / 1e6);
    }

    void Open(string button, string scene)
    {
        Until(() => CanTap(button), 600, GoOn);
        Tap(button);
        // Starts after the tap, so waiting for the button isn't timed. Of 180, 150 and 210 ms the
        // 150 stays; a scene not yet timed counts as MaxValue, so its first time is taken.
        var time = Stopwatch.StartNew();
        Until(() => IsAt(scene) && Scene.FindComponent<EmptyScene>() == null);
        m_opening[scene] = Math.Min(m_opening.GetValueOrDefault(scene, double.MaxValue), time.Elapsed.TotalMilliseconds);
        Wait(2);
    }

    void Rest(string scene)
    {
        Wait(5);
        Report($"screens: bytes allocated in a second of rest at {SceneLoader.GetSceneName(scene)} (the median of 5)",
            MeasureSeconds(5).Allocated, 0);
    }

    /// <summary>Milliseconds of work that has nothing to do with the game: a yardstick for the machine.</summary>
    static double Unpacking()
    {
        var packed = new MemoryStream();
        // The packer must be closed before reading, as that writes out its last bytes; leaveOpen
        // keeps the memory stream usable. The fixed seed gives the same 64 blocks of 1 MiB on each
        // run.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            for (var (random, bytes, block) = (new Random(1), new byte[1 << 20], 0); block < 64; block++)
            {
                for (var i = 0; i < bytes.Length; i++) bytes[i] = (byte)random.Next(16);
                packer.Write(bytes);
            }
        return Enumerable.Range(0, Rounds).Min(_ =>
        {
            packed.Position = 0;
            var time = Stopwatch.StartNew();
            using var unpacker = new ZLibStream(packed, CompressionMode.Decompress, leaveOpen: true);
            unpacker.CopyTo(Stream.Null);
            return time.Elapsed.TotalMilliseconds;
        });
    }
}
