using Velda.DebugMenu;

namespace Velda.Walks;

/// <summary>Every scene of the menu opens over a running game, and the game goes on afterwards.</summary>
sealed class DevEveryScene : Walk
{
    protected override bool IsDeveloper => true;

    protected override void Play()
    {
        foreach (var path in DebugMenuRoot.Checks)
        {
            Console.WriteLine(path);
            Find<DebugMenuRoot>().Open(path);
            Until(() => Scene.Current.Name == Path.GetFileName(path) && SceneBase.IsLoadedAll, what: path);
            Wait(1);
        }
        DebugMenuRoot.GoToGame();
        UntilScreen(SceneName.Home);
    }
}
