namespace Velda;

/// <summary>
/// An entry of the sub menu that is a scene of its own, and lies over the menu. Nothing can be touched while it comes or goes.
/// </summary>
public abstract class SubMenuScene<T> : SceneBase where T : SubMenuScene<T>
{
    static T? mInstance;

    /// <summary>For when no other screen lies below.</summary>
    [SceneField] SceneNode mCamera = null!;
    [SceneField] BackButton mBackButton = null!;
    [SceneField] SceneNode mTouchGuard = null!;
    [SceneField] MenuTweenManager mMenuTweenManager = null!;
    [SceneField] PageTitleKey m_PageTitle;

    /// <summary>Called when the screen has left.</summary>
    public Action OnBack { get; set; } = static () => SceneLoader.LoadScene(SceneName.Menu);

    protected static void CreateSceneAdditive(string path, Action<T> onAwake)
    {
        if (mInstance != null) onAwake(mInstance);
        else SceneLoader.LoadOver(path, () => onAwake(mInstance!));
    }

    protected static void DestroyScene(string path, Action? onComplete)
    {
        onComplete.Call();
        LevelLoader.UnLoad(path, null);
    }

    /// <summary>Fetches and builds what the screen shows, while it is unseen.</summary>
    protected abstract void Fill(Action onCompleted);

    protected virtual void OnShown() { }

    protected virtual void OnLeaving() { }

    protected override void DoAwake()
    {
        mInstance = (T)this;
        mCamera.SetActive(Camera.ThatShows(Node.Layer) == null);
        mMenuTweenManager.WaitToShow();
        mBackButton.OnClick(Hide);
    }

    protected sealed override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(true);
        HeaderFooterManager.Instance.SetPageTitle(m_PageTitle);
        Guard(true);
        new SingleTask
        {
            Fill,
            () =>
            {
                if (mCamera.ActiveSelf) SceneLoader.LoadEndScene();
            },
            mMenuTweenManager.Show,
            () => Guard(false),
            OnShown,
        }.Play(onCompleted);
    }

    protected override void DoOnDestroy() => mInstance = null;

    /// <summary>A list that did not come is no empty list: the player hears why, and goes back.</summary>
    protected void Require(RESULT_CODE result, Action onSuccess) => Dialog.ResultCodeDialog(result, onSuccess, Hide);

    void Hide()
    {
        Guard(true);
        OnLeaving();
        mMenuTweenManager.Hide(() => OnBack());
    }

    void Guard(bool isOn)
    {
        mTouchGuard.SetActive(isOn);
        mBackButton.Enable = !isOn;
    }
}
