/*
 * Goes through the desk scenes of three menu folders and tries their buttons and lists. After each
 * button, dialogs are closed and films awaited, so that the next tap meets the desk itself. At the
 * end it returns to the game's home.
 */
using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>Opens every desk scene from the menu, presses its buttons, and then the first row of its list.</summary>
sealed class DevDesks : Walk
{
    static readonly string[] s_folders = ["Checks/Media/", "Checks/Device/", "Checks/Trials/"];

    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        foreach (var path in DebugMenuRoot.Checks.Where(path => s_folders.Any(path.StartsWith)))
        {
            Find<DebugMenuRoot>().Open(path);
            // For "Checks/Media/X" this waits for a desk named X, so the previous desk cannot pass
            // for the new one.
            Until(() => Scene.FindComponent<DeskScene>()?.Name == Path.GetFileName(path), what: path);
            Wait(2);
            foreach (var button in Find("Desk/Grid").GetComponentsInChildren<UIButtonEvent>())
            {
                Tap(button);
                Wait(2);
                if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
                Until(() => !Scene.Loaded.Any(scene => scene.Name == SceneName.Movie), seconds: 200, what: "the end of the film");
            }
            // Two taps at most, as a tapped row may bring up another list; a desk without a list
            // gets none.
            for (var depth = 0; depth < 2 && CanTap("List/Item0"); depth++)
            {
                Tap("List/Item0");
                Wait(1);
            }
            Look(Path.GetFileName(path), after: 1);
            if (DialogBehaviour.ExistsActiveDialog) CloseDialog();
            Until(() => !Scene.Loaded.Any(scene => scene.Name == SceneName.Movie), seconds: 200, what: "the end of the film");
        }
        DebugMenuRoot.GoToGame();
        UntilScreen(SceneName.Home);
    }
}
