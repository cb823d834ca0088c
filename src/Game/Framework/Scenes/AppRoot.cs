namespace Velda;

/// <summary>Begins the game: the resident scenes first, then the first screen.</summary>
public class AppRoot : SceneComponent
{
    protected override void OnStart() => BootChecker.CallOrAdd(static () => SceneLoader.LoadScene(SceneName.TextCheck));
}
