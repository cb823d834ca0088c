namespace Velda;

/// <summary>Opens the epilogue or the staff roll, and keeps for its scene what was asked for.</summary>
public sealed class ClosingScene(string path)
{
    public enum TYPE
    {
        /// <summary>As the next screen, which leads on by itself.</summary>
        Normal = 0,

        /// <summary>Over the library of episodes, which takes it away again.</summary>
        Episode = 1,
    }

    Action? m_onFinished;

    public static ClosingScene Epilogue { get; } = new(SceneName.Epilogue);
    public static ClosingScene StaffRoll { get; } = new(SceneName.StaffRoll);

    public TYPE Type { get; private set; }

    /// <param name="onAwake">Told when the scene is there.</param>
    /// <param name="onFinished">Told in the dark, when it is over.</param>
    public void LoadScene(TYPE type, Action? onAwake, Action? onFinished)
    {
        (Type, m_onFinished) = (type, onFinished);
        if (type == TYPE.Normal) SceneLoader.LoadScene(path, onAwake);
        else if (LevelLoader.IsContatinsScene(path)) onAwake.Call();
        else SceneLoader.LoadOver(path, () => onAwake.Call());
    }

    public void DestroyScene() => LevelLoader.UnLoad(path, null);

    /// <summary>For the scene itself: it is over.</summary>
    public void Finish(Action leadOn)
    {
        var (type, finished) = (Type, m_onFinished);
        (Type, m_onFinished) = (TYPE.Normal, null);
        SceneLoader.ChangevSyncMode(SceneLoader.CurrentSceneName);
        finished.Call();
        if (type == TYPE.Normal) leadOn();
    }
}
