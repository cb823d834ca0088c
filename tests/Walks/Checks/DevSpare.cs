/*
 * Tries out screens, widgets and dialogs by opening their check scenes from the developer menu or
 * by loading their templates directly. Play runs the parts one after another; each part brings up
 * what it needs and then waits for a visible change or for a flag set by a callback. Nearly every
 * wait is on such an effect, because loading, tweens and dialogs take time to finish.
 */
using System.Numerics;
using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>The pieces that no screen of the game uses do work.</summary>
sealed class DevSpare : DeckWalk
{
    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        SubScreens();
        Widgets();
        SkipQuestion();
        Zoom();
        Copies();
    }

    void Open(string name)
    {
        Find<DebugMenuRoot>().Open($"Checks/Spare/{name}");
        // The scene of the check before is a DeskScene as well, so the name is compared and not
        // just the presence.
        Until(() => Scene.FindComponent<DeskScene>()?.Name == name, what: name);
        Look(name, after: 2);
    }

    void SubScreens()
    {
        EnterDeck();
        SceneNode? screens = null;
        Loader.Load<SceneNode>("scenes/charadeck/SpiritScreens", template => screens = SceneObject.Instantiate(template!));
        // The template arrives in a callback, so nothing may be looked up until it has been
        // instantiated.
        Until(() => screens != null);
        OpenAndClose<SpiritMenuUI>(Find<CharaDeckSpiritMenuScene>());
        OpenAndClose<SpiritSupportUIRoot>(Find<CharaDeckSpiritSupportScene>());
    }

    /// <summary>
    /// T is the component whose presence shows that the screen is really there. The callback alone
    /// isn't enough to go on, and after DestroyScene the wait for its absence keeps one screen from
    /// overlapping the next.
    /// </summary>
    void OpenAndClose<T>(CharaDeckSpiritScene screen) where T : class
    {
        var isLoaded = false;
        screen.LoadScene(() => isLoaded = true);
        Until(() => isLoaded && Scene.FindComponent<T>() != null);
        Wait(1);
        screen.DestroyScene();
        Until(() => Scene.FindComponent<T>() == null);
    }

    void Widgets()
    {
        Open("SpareWidgetsCheck");
        Assert.Equal(3, Find("Palette").GetComponent<PictureWidget>()!.Texture!.Width);
        uint chosen = 0;
        Find<CharaSelectDialogItem>().OnSelect = id => chosen = id;
        Tap("SpareWidgetsCheck/Chara");
        // Zero stands for "nothing chosen yet", so the item must report an id other than 0 to end
        // the wait.
        Until(() => chosen != 0);

        Find<UIFeather>().SetUsesFeather(true);
        Until("Feather/Mark");
        CloseDialog();

        var isSold = false;
        TapText("レア売却");
        Look("rare cards");
        Tap("RareDialog/Frame/Window/No");
        Until(() => !DialogBehaviour.ExistsActiveDialog);
        // The first dialog came from the scene's button and was declined. This one is opened from
        // code with its own callback, so only its Yes can set the flag. The argument true extends
        // the search to inactive nodes.
        Find<DeskScene>().Node.GetComponentInChildren<SpiritSellRareDialogUI>(true)!.Open(() => isSold = true);
        Tap("RareDialog/Frame/Window/Yes");
        Until(() => isSold);

        TapText("仮サポート");
        Until(() => SpiritSupportDummyData.List.Count > 0);
    }

    /// <summary>No story opens the window, so the walk does.</summary>
    void SkipQuestion()
    {
        var root = Find<DeskScene>().Transform;
        SceneNode? bar = null;
        Loader.Load<SceneNode>("scenes/advmain/TopBar", template => bar = SceneObject.Instantiate(template!, root));
        Until(() => bar != null);
        // Inactive nodes are included because the question window is only activated further down
        // and must get the desk's layer too.
        foreach (var node in bar!.Walk(includeInactive: true)) node.Layer = root.Node.Layer;
        var (skip, answers) = (bar.GetComponent<AdvUITopController>()!.MenuInfo.SkipInfo, "");
        // Both callbacks add to one string, so "yesno" demands one call of each, in this order. If
        // Yes fired twice, "yesyesno" would never match and the wait would fail.
        skip.mOnPushedYes += () => answers += "yes";
        skip.mOnCloseCheckUI += () => answers += "no";
        var window = bar.Transform.Find("Question")!.Node;
        window.SetActive(true);
        window.GetComponent<ScaleTween>()!.Play(true);
        Look("skip question");
        Tap("Answers/Yes");
        Tap("Answers/No");
        Until(() => answers == "yesno" && window.Transform.LocalScale.X == 0f);
    }

    void Zoom()
    {
        Open("ZoomCheck");
        TapText("Zoom");
        Look("zoomed");
        Assert.Equal(0.5f, Find("World/Effect").Transform.LocalScale.X);
        Assert.Equal(2.5f, Find("World/Widgets").Transform.LocalScale.X);
        var shaker = Find<Race.Shaker>();
        TapText("VERTICAL");
        Until(() => shaker.Transform.LocalPosition.Y != 0f);
        // The shaker also rests at zero before it starts, so the step above waits for it to move
        // first.
        Until(() => !shaker.IsShaker && shaker.Transform.LocalPosition == Vector3.Zero);
    }

    void Copies()
    {
        Open("DeckCopiesCheck");
        var data = Find<CharaDeckSceneData>();
        var team = StoredTeam(data.CurrentDeckId);
        Assert.Contains(data.CurrentDeckId, data.GetEntryDeck(team[0]));
        TapText("切り替え");
        Look("shift", after: 1);
        Drag("Shift/Leader", 0, -200);
        Until(() => !data.GetEntryDeck(team[0]).Contains(data.CurrentDeckId));
        Look("without the leader", after: 1);
        // Dragging the leader out changes only the scene's data. The stored team, read before the
        // drag, has to be the same since nothing was confirmed.
        Assert.Equal(team, StoredTeam(data.CurrentDeckId));
    }
}
