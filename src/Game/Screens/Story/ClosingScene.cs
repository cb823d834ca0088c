namespace Velda;

public interface IClosingScene
{
    static abstract string ScenePath { get; }
}

/// <summary>Base of the staff roll and the epilogue, which come as the next screen or over the library of episodes.</summary>
public abstract class ClosingScene<TSelf> : SceneBase where TSelf : IClosingScene
{
    public enum TYPE
    {
        /// <summary>As the next screen, which leads on by itself.</summary>
        Normal = 0,

        /// <summary>Over the library, which takes it away again with <see cref="DestroyScene"/>.</summary>
        Episode = 1,
    }

    static Action? mOnFinished;

    protected static TYPE SceneType { get; private set; }

    /// <param name="onAwake">Told when the scene is there.</param>
    /// <param name="onFinished">Told in the dark, when it is over.</param>
    public static void LoadScene(TYPE type, Action? onAwake, Action? onFinished)
    {
        (SceneType, mOnFinished) = (type, onFinished);
        if (type == TYPE.Normal) SceneLoader.LoadScene(TSelf.ScenePath, onAwake);
        else if (LevelLoader.IsContatinsScene(TSelf.ScenePath)) onAwake.Call();
        else SceneLoader.LoadOver(TSelf.ScenePath, () => onAwake.Call());
    }

    public static void DestroyScene() => LevelLoader.UnLoad(TSelf.ScenePath, null);

    protected abstract void Play();

    /// <summary>Goes to the screen after this one.</summary>
    protected abstract void LeadOn();

    protected sealed override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(false);
        FadeManager.CompleteFadeOut();
        SceneLoader.LoadEndScene(onFadeWaitEnd: SceneLoader.Set60FPS);
        onCompleted();
        FadeManager.FadeIn(Play);
    }

    protected void Finish()
    {
        var (type, finished) = (SceneType, mOnFinished);
        mOnFinished = null;
        SceneLoader.ChangevSyncMode(SceneLoader.CurrentSceneName);
        finished.Call();
        if (type == TYPE.Normal) LeadOn();
    }
}
