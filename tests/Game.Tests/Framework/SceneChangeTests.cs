/*
 * Follows SceneLoader through changes of screen: the order of a screen's steps, queued requests,
 * failed loads and shared memory releases. The constructor packs small screens into a bundle in
 * memory, mounts it and goes to Title, so every test starts from a loaded screen. Each Screen
 * writes its steps to a shared list, which the tests compare. Scenes load in the background, so
 * tests wait on conditions with Until and not for a fixed number of frames.
 */
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

/// <summary>The way from screen to screen, with the curtain and the error dialog of the real content.</summary>
public class SceneChangeTests : ScreenTest
{
    /// <summary>
    /// Static because the scene builder creates the screens, so no test can hand them a list of its
    /// own.
    /// </summary>
    static readonly List<string> s_heard = [];

    public sealed class Screen : SceneBase
    {
        /// <summary>
        /// Filled from the "seconds" attribute that MakeScreen writes.
        /// </summary>
        [SceneField] float m_seconds;

        protected override void DoPreAwake() => Hear($"pre awake, all loaded {IsLoadedAll}");
        protected override void DoAwake() => Hear($"awake, all loaded {IsLoadedAll}");
        protected override void DoStart() => Hear("start");
        protected override void DoLateStart() => Hear($"late start, all loaded {IsLoadedAll}");
        protected override void DoStartTutorial(TUTORIAL_ID tutorialId) => Hear($"tutorial {tutorialId}");
        protected override void DoPreOnDestroy() => Hear("pre destroy");
        protected override void DoOnDestroy() => Hear("destroy");
        protected override void DoApplicationPause(bool isPause) => Hear($"pause {isPause}");

        /// <summary>
        /// Stands in for slow loading. Even with 0 seconds the wait ends in a later frame, so
        /// completion never comes from within this call.
        /// </summary>
        protected override void DoLoadContent(Action onCompleted) => RoutineUtils.CallWaitForSeconds(m_seconds, () =>
        {
            SceneLoader.LoadEndScene();
            onCompleted();
        });

        void Hear(string what) => s_heard.Add($"{Name}: {what}");
    }

    public SceneChangeTests()
    {
        // Lets the scene text find Screen by its full name, so it has to come before the first
        // change of scene.
        ClassCatalog.Add(typeof(SceneChangeTests).Assembly);
        s_heard.Clear();
        var stream = new MemoryStream();
        Bundle.Write(stream,
        [
            new BundleContent("Empty", AssetKind.Scene, SceneDataFormat.Write(ReadScene("Empty"))),
            MakeScreen("Title", 0f), MakeScreen("TextCheck", 0.2f), MakeScreen("MemoryCheck", 0.2f),
        ]);
        Assets.Mount(Bundle.Open(stream, "screens"));
        LoadScene("ErrorDialogUI");
        Change("Title");
        // Drops the steps of entering Title, so that each test sees only what follows.
        s_heard.Clear();
    }

    static BundleContent MakeScreen(string name, float seconds)
    {
        var text = $"""
            <scene><node name="{name}" layer="5"><Camera/><Velda.Game.Tests.SceneChangeTests.Screen seconds="{seconds}"/></node></scene>
            """;
        return new BundleContent(name, AssetKind.Scene, SceneDataFormat.Write(new SceneXml(static _ => null).ReadScene(text, name)));
    }

    /// <summary>Scenes are read on other threads, which may have to wait for a busy machine.</summary>
    static bool Until(Func<bool> condition) => Loop.RunUntil(condition, seconds: 200f);

    /// <summary>
    /// Waits for the loader's callback, then runs one more second so that steps which follow it are
    /// in the list too.
    /// </summary>
    static void Change(string scene)
    {
        var isThere = false;
        SceneLoader.LoadScene(scene, () => isThere = true);
        Assert.True(Until(() => isThere));
        Loop.Run(1f);
    }

    [Fact]
    public void AScreenGoesThroughItsStepsInOrderAndTheOldOneIsGoneBefore()
    {
        Change("TextCheck");
        Loop.SetPaused(true);
        // Title is destroyed before the new screen first wakes. IsLoadedAll still holds in the pre
        // awake step, is false from awake on, and holds again by the late start.
        Assert.Equal(
        [
            "Title: pre destroy", "Title: destroy",
            "TextCheck: pre awake, all loaded True", "TextCheck: awake, all loaded False", "TextCheck: start",
            "TextCheck: late start, all loaded True", "TextCheck: tutorial NONE", "TextCheck: pause True",
        ], s_heard);
        Assert.Equal("Title", SceneLoader.PrevSceneName);
    }

    [Fact]
    public void AChangeThatIsAskedForMeanwhileWaitsForTheFirst()
    {
        var ended = new List<string>();
        SceneLoader.LoadScene("TextCheck", () => ended.Add("first"));
        // Asked for in the same frame as the first, so it has to wait its turn; both callbacks
        // come, in the order of the requests.
        SceneLoader.LoadScene("MemoryCheck", () => ended.Add("second"));
        Assert.True(Until(() => ended.Count == 2));
        Assert.Equal(["first", "second"], ended);
        Assert.Equal("MemoryCheck", Scene.Current.Name);
    }

    [Fact]
    public void AScreenThatCannotBeLoadedIsReportedAndThePlayerTriesAgainOrLeaves()
    {
        // No mounted bundle has this scene, so loading fails and the error dialog opens.
        SceneLoader.LoadScene("SoundCheck");
        Assert.True(Until(static () => ErrorDialogManager.Instance.IsOpened()));
        var stream = new MemoryStream();
        Bundle.Write(stream, [MakeScreen("SoundCheck", 0f)]);
        // Stays open to the end of the test, because the retried load reads from it.
        using var arrived = Bundle.Open(stream, "late");
        Assets.Mount(arrived);
        // The right button tries again, which succeeds now that the scene is mounted.
        Tap(118, -132);
        Assert.True(Until(static () => SceneBase.IsLoadedAll && Scene.Current.Name == "SoundCheck"));

        Loop.Run(1f);
        SceneLoader.LoadScene("MovieCheck");
        Assert.True(Until(static () => ErrorDialogManager.Instance.IsOpened()));
        // The left button gives up and leads back to Title.
        Tap(-118, -132);
        Assert.True(Until(static () => SceneBase.IsLoadedAll && Scene.Current.Name == "Title"));
    }

    [Fact]
    public void RequestsForMemoryShareOneReleaseThatTellsEveryone()
    {
        new SceneNode("Global").AddComponent<Global>();
        var told = 0;
        Global.ResourcesUnload(immediately: false, () => told++);
        Loop.Step(Frame);
        // Comes one frame after the first request, while that one is still pending. The wait ends
        // as soon as anyone is told, so a count of 2 shows that one release answered both.
        Global.ResourcesUnload(immediately: false, () => told++);
        Assert.True(Until(() => told > 0));
        Assert.Equal(2, told);
    }
}
