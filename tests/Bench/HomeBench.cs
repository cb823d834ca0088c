/*
 * Builds the home scene from the content folder without its real textures, lets it run untouched
 * in a hidden window, and measures the thread's processor time and allocations in each frame after
 * the warm-up. The median time may be 4 milliseconds, and the allocations of all counted frames
 * together must be 0.
 */
using System.Runtime.CompilerServices;
using Velda.Engine;
using Velda.Game;

namespace Velda.Bench;

/// <summary>The home screen while nobody touches it: it breathes, drifts and snows petals, all without a single allocation.</summary>
sealed class HomeBench : Benchmark
{
    const float Frame = 1f / 30f;
    /// <summary>
    /// At 30 frames a second, 20 seconds of game time to settle and 30 that count.
    /// </summary>
    const int WarmUpFrames = 600, Frames = 900;

    /// <summary>
    /// Found from this source file's path, which the compiler fills in, so the working directory
    /// doesn't matter.
    /// </summary>
    static readonly string s_content = Path.Combine(Path.GetDirectoryName(Here())!, "../../content");

    public override IEnumerable<Figure> Measure()
    {
        ClassCatalog.Add(typeof(GameAssembly).Assembly);
        Window.Open("bench", isHidden: true);
        var scene = new SceneXml(ReadTemplate).ReadScene(Read("bundles/scenes/home/Home.scene"), "Home");
        foreach (var root in SceneBuilder.Build(scene, static (type, _) => type == typeof(Texture) ? Texture.White : null))
        {
            // What the server has to say isn't part of a steady frame.
            foreach (var loading in root.GetComponentsInChildren<SceneBase>(includeInactive: true)) SceneObject.DestroyNow(loading);
            // Waking comes after the removal, so that the loading components never get to start.
            root.Awaken();
        }
        // Sized beforehand because Add runs between the two readings: a growing list would count
        // as an allocation of the home screen.
        var times = new List<double>(Frames);
        var allocated = 0L;
        for (var frame = 0; frame < WarmUpFrames + Frames; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = ThreadClock.Milliseconds;
            Window.Step(Frame);
            if (frame < WarmUpFrames) continue;
            times.Add(ThreadClock.Milliseconds - start);
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Window.Close();
        Loop.Reset();
        times.Sort();
        yield return new Figure("home: milliseconds a frame", times[Frames / 2], 4);
        yield return new Figure("home: bytes allocated in steady frames", allocated, 0);
    }

    static SceneData? ReadTemplate(string path)
    {
        // The folder "app" wins over "bundles"; a template in neither gives null. Templates inside
        // templates come back through this method.
        var folder = new[] { "app", "bundles" }.FirstOrDefault(folder => File.Exists(Path.Combine(s_content, folder, path + ".template")));
        return folder == null ? null : new SceneXml(ReadTemplate).ReadScene(Read($"{folder}/{path}.template"), path);
    }

    static string Read(string path) => File.ReadAllText(Path.Combine(s_content, path));

    static string Here([CallerFilePath] string path = "") => path;
}
