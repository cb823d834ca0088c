/*
 * Visits the check scenes of the rush twice: first with no race loaded, then after a real race has
 * been started. The same pattern button must show a dialog the first time and run a whole rush the
 * second time. RunAndReturn plays such a rush with the strokes inherited from RushWalk, and at the
 * end the stored points must be as before.
 */
using System.Numerics;
using CrimsonRush;
using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>The developers' scenes around the rush.</summary>
sealed class RushChecks : RushWalk
{
    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        Open("CrimsonRushCheck");
        Look("check");
        TapText("クリムゾン選択");
        Tap("Rows/Item1");
        Look("figures");
        TapText("戻る");
        TapText("移動パラメータ");
        foreach (var (type, path) in new[] { ("Straight", "11 Across"), ("Segment", "3 Swoop"), ("CeilSegment", "12 Fall and zigzag") })
        {
            TapText(type);
            TapText(path);
            var first = Find<BasicCrimson>().Move;
            Look(type, 0.9f);
            // The move seen first is kept, so a different one shows that the scene has gone on to
            // another crimson by itself.
            Until(() => Find<BasicCrimson>().Move != first, 10);
            TapText("戻る");
        }
        TapText("戻る");
        TapText("出現パターン");
        TapText("紅月の夢");
        UntilSays("レースのデータがありません");
        CloseDialog();

        Open("PirotTestTouchEffect");
        Drag(new Vector2(0, 0), new(30, 0), 0.1f);
        Assert.False(Says("SLASH!"));
        // The first drag covers 30 units in 0.1 s, this one about 306 in 0.2 s, roughly five times
        // as fast. Only this one may count as a slash.
        Drag(new Vector2(-150, 0), new(150, 60), 0.2f);
        Assert.True(Says("SLASH!"));
        Look("slash", 0.1f);
        Wait(0.5f);
        Assert.False(Says("SLASH!"));
        Open("scpTestPirotCrimsonMove");
        Look("move", 0.2f);

        SceneLoader.LoadScene(DebugMenuRoot.GameScene);
        UntilScreen(SceneName.Home);
        Start(Course);
        var before = Stored.Profile.crimson_point;
        Open("CrimsonRushCheck");
        TapText("出現パターン");
        RunAndReturn("紅月の夢");
        // The second run shows that the first left the scene fit to start again.
        RunAndReturn("紅月の夢");
        Open("scpTestPirotCrimsonRush");
        RunAndReturn("Start");
        Assert.Equal(before, Stored.Profile.crimson_point);
    }

    void Open(string scene)
    {
        Find<DebugMenuRoot>().Open($"Checks/Crimson/{scene}");
        Until(() => Scene.Current.Name == scene && SceneBase.IsLoadedAll, what: scene);
        Settle();
    }

    void RunAndReturn(string button)
    {
        TapText(button);
        Until("CrimsonRush/Screen/Display", 60);
        Look("rush", 1.5f);
        Until(() => IsOver, 90, CutAll);
        Tap("RushResult/Frame/Window/Ok");
        // Both scenes must be left, because a rush could otherwise seem to have returned while the
        // race is still showing.
        Until(() => !IsAt(SceneName.Race) && !IsAt(SceneName.CrimsonRush));
        Look("back", 3);
    }
}
