/*
 * Gives developer walks a log they can wait on and the means to get about the debug menu. Arrive
 * starts the collecting; Open goes through the menu's list with Pick and then waits for the new
 * scene.
 */
using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>A developer with the menu over the game, who reads the log.</summary>
abstract class DevWalk : Walk
{
    protected List<string> Logged { get; } = [];

    protected override bool IsDeveloper => true;

    protected override Who Player => Who.Veteran;

    protected override void Arrive()
    {
        // Subscribed before the base arrives, so lines written on the way in are caught as well.
        Log.Written += entry => Logged.Add(entry.Text);
        base.Arrive();
    }

    /// <summary>
    /// Searches the whole log since arrival, so a line from long before also ends the wait.
    /// </summary>
    protected void UntilLogged(string words, float seconds = 30) =>
        Until(() => Logged.Exists(line => line.Contains(words)), seconds, what: $"\"{words}\" in the log");

    /// <summary>From the menu's list.</summary>
    protected void Open(string scene)
    {
        Tap("Dev");
        // "Checks/Spare/ZoomCheck" is found by "ZoomCheck" and picked as "Spare/ZoomCheck". Single
        // throws if two paths end in the same name.
        Pick("Window/List", DebugMenuRoot.Checks.Single(path => Path.GetFileName(path) == scene)["Checks/".Length..]);
        Until(() => Scene.FindComponent<EmptyScene>() != null, what: "the change of scenes");
        UntilScreen(scene);
        Wait(0.5f);
    }

    protected void GoHome()
    {
        Tap("Dev");
        TapText("Game");
        UntilScreen(SceneName.Home);
    }

    /// <summary>Scrolls a list to the row with this text, and taps it.</summary>
    protected void Pick(string list, string text)
    {
        var view = Find(list).GetComponent<ScrollView>()!;
        view.Node.GetComponentInChildren<UIScrollWrap>()!.ResetPosition();
        Until(() => RowOf() != null, 120, () => view.Scroll(-1), $"the row \"{text}\"");
        // Looked up afresh, since only touchable rows inside this view count and scrolling changes
        // which those are.
        Tap(RowOf()!);

        SceneNode? RowOf() => Touchable().Select(thing => thing.Node).FirstOrDefault(node =>
            node.GetComponentInParent<ScrollView>() == view && node != view.Node
            && node.GetComponentInChildren<Label>()!.Text.Contains(text));
    }

    protected void Retype(SceneNode field, string text)
    {
        field.GetComponent<TextInput>()!.Value = "";
        Tap(field);
        Type(text);
    }
}
