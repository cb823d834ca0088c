namespace Velda;

/// <summary>The resident layer that shows that something loads, small for a request, large with tips for a screen.</summary>
/// <remarks>Both marks are counted: whoever waits raises the count and lowers it again, and the mark stays while anyone waits.</remarks>
public class LoadingManager : SceneComponent
{
    public const float SMALL_LOADING_DELAY_TIME = 0.5f;
    public const float SMALL_LOADING_DISPLAY_TIME = 0.5f;
    public const float LARGE_LOADING_DISPLAY_TIME = 0.5f;

    static LoadingManager? mManager;
    static SceneNode? mRootObject;

    [SceneField] SmallLoadingUI? m_ConnectingUI;
    [SceneField] SmallLoadingUI m_SmallLoadingUI = null!;
    [SceneField] SceneNode m_LargeLoadingObject = null!;
    [SceneField] TipsBox m_TipsBox = null!;
    [SceneField] SceneNode m_FadeSprite = null!;
    [SceneField] SceneNode m_FadeCollider = null!;

    readonly SerialDisposable largeTimer = new();
    readonly SerialDisposable smallTimer = new();
    readonly SerialDisposable smallDelayTimer = new();
    float m_LoadingDelayTime = SMALL_LOADING_DELAY_TIME;
    int m_SmallLoadingCount;
    int m_LargeLoadingCount;

    /// <summary>So many of those who wait don't count, since the player is asked something.</summary>
    int m_HeldSmallCount;
    bool mActiveConnecting;
    bool mActiveLoadAsset;

    /// <summary>Shown, and not yet for as long as it has to be.</summary>
    bool smallDisp, largeDisp;

    bool mIsSmallLoading => m_SmallLoadingCount > m_HeldSmallCount;
    bool mIsLargeLoading => m_LargeLoadingCount > 0;

    /// <summary>While anything loads, the back key is ignored.</summary>
    public static bool IsLoading { get; private set; }

    /// <summary>The screen for which the large layer is up; empty when none is.</summary>
    public static string LoadingSceneName { get; private set; } = "";

    public static void ActiveSmall() => AddSmallPlayCount(1);

    public static void DeactiveSmall() => AddSmallPlayCount(-1);

    public static void AddSmallPlayCount(int addCount) =>
        IfLive(manager => manager.SetSmallCount(Add(manager.m_SmallLoadingCount, addCount)));

    public static void ActiveLarge(string sceneName)
    {
        LoadingSceneName = sceneName;
        AddLargePlayCount(1);
    }

    public static void DeactiveLarge() => AddLargePlayCount(-1);

    public static void AddLargePlayCount(int addCount) => IfLive(manager =>
    {
        manager.SetLargeCount(Add(manager.m_LargeLoadingCount, addCount));
        if (manager.m_LargeLoadingCount == 1) StartTips();
        if (manager.m_LargeLoadingCount == 0) EndTips();
    });

    static int Add(int count, int addCount) => (int)Math.Clamp((long)count + addCount, 0, int.MaxValue);

    public static void StartTips() => IfLive(static manager => manager.m_TipsBox.StartTips(LoadingSceneName switch
    {
        SceneName.Home => TIPS_DISP_TYPE.HOME,
        SceneName.Race => TIPS_DISP_TYPE.RACE,
        _ => TIPS_DISP_TYPE.NONE,
    }));

    public static void EndTips() => IfLive(static manager =>
    {
        LoadingSceneName = "";
        manager.m_TipsBox.EndTips();
    });

    /// <summary>Takes the small mark down, whoever still waits.</summary>
    public static void SmallLoadingForceHide() => IfLive(static manager =>
    {
        manager.smallDisp = false;
        manager.SetSmallCount(0);
        manager.HideSmall();
    });

    /// <summary>
    /// Takes the small mark away while the player is asked something, and gives it back to those who still wait.
    /// Who begins to wait meanwhile has it all the same: the question may itself be waiting for a dialog in which the player goes on.
    /// </summary>
    public static void HoldSmall(bool isHeld) => IfLive(manager =>
    {
        if (isHeld) manager.smallDisp = false;
        manager.SetSmall(manager.m_SmallLoadingCount, isHeld ? manager.m_SmallLoadingCount : 0);
    });

    /// <summary>How long a wait has to last before the small mark appears.</summary>
    public static void SetLoadingDelayTime(float time) => IfLive(manager => manager.m_LoadingDelayTime = time);

    public static void ResetLoadingDelayTime() => SetLoadingDelayTime(SMALL_LOADING_DELAY_TIME);

    public static void ActiveConnecting(bool active) => IfLive(manager => manager.mActiveConnecting = active);
    public static void SetActiveSyncProtocol(bool active) => ActiveConnecting(active);
    public static void ActiveSyncProtocol() => ActiveConnecting(true);
    public static void DeactiveSyncProtocol() => ActiveConnecting(false);

    public static void ActiveLoadAsset(bool active) => IfLive(manager => manager.mActiveLoadAsset = active);
    public static void SetActiveLoadAsset(bool active) => ActiveLoadAsset(active);
    public static void ActiveLoadAsset() => ActiveLoadAsset(true);
    public static void DeactiveLoadAsset() => ActiveLoadAsset(false);

    public static void Reset() => IfLive(static manager =>
    {
        manager.SetSmallCount(0);
        manager.SetLargeCount(0);
    });

    public static void CallChangeLayer(int layer) => IfLive(manager => manager.Node.SetLayerRecursively(layer));

    /// <summary>Lends the marks to the curtain while it covers everything else.</summary>
    public static void ChangeParent(SceneNode obj) => IfLive(manager =>
    {
        if (mRootObject == null) mRootObject = manager.Transform.Root.Node;
        manager.Transform.SetParent(obj.Transform);
    });

    public static void ResetParent() => IfLive(static manager =>
    {
        if (mRootObject != null) manager.Transform.SetParent(mRootObject.Transform);
        else mRootObject = manager.Transform.Root.Node;
    });

    static void IfLive(Action<LoadingManager> action)
    {
        if (mManager != null) action(mManager);
    }

    protected override void OnWake()
    {
        mManager = this;
        // What lies on the large layer has to wake before it is first needed.
        m_LargeLoadingObject.SetActive(true);
        HideLarge();
    }

    protected override void OnUpdate()
    {
        var connecting = mActiveConnecting && GameClientProtocol.IsConnecting;
        var assets = mActiveLoadAsset && Loader.IsLoading;
        IsLoading = connecting || assets || mIsSmallLoading || mIsLargeLoading;
        if (m_ConnectingUI != null && m_ConnectingUI.Enabled != connecting) m_ConnectingUI.SetEnable(connecting);
    }

    protected override void OnDestroyed()
    {
        largeTimer.Dispose();
        smallTimer.Dispose();
        smallDelayTimer.Dispose();
        if (ReferenceEquals(mManager, this)) (mManager, IsLoading) = (null, false);
    }

    void SetSmallCount(int count) => SetSmall(count, Math.Min(m_HeldSmallCount, count));

    void SetSmall(int count, int heldCount)
    {
        var was = mIsSmallLoading;
        (m_SmallLoadingCount, m_HeldSmallCount) = (count, heldCount);
        if (was == mIsSmallLoading) return;
        if (mIsSmallLoading) BeginSmall();
        else if (!smallDisp) HideSmall();
    }

    void SetLargeCount(int count)
    {
        var was = mIsLargeLoading;
        m_LargeLoadingCount = count;
        if (was == mIsLargeLoading) return;
        if (mIsLargeLoading) ShowLarge();
        else if (!largeDisp) HideLarge();
    }

    /// <summary>Touches are blocked from the first moment; the mark appears only if the wait lasts.</summary>
    void BeginSmall()
    {
        if (mIsLargeLoading)
        {
            smallTimer.Disposable = null;
            smallDelayTimer.Disposable = null;
            smallDisp = false;
            m_SmallLoadingUI.SetEnable(false);
            return;
        }
        Cover(dims: false, blocks: true);
        // The mark of the last wait is still there: its timer looks after it.
        if (!smallDisp) After(m_LoadingDelayTime, smallDelayTimer, ShowSmall);
    }

    void ShowSmall()
    {
        smallDisp = true;
        m_SmallLoadingUI.SetEnable(true);
        After(SMALL_LOADING_DISPLAY_TIME, smallTimer, () =>
        {
            smallDisp = false;
            if (!mIsSmallLoading) HideSmall();
        });
    }

    void HideSmall()
    {
        smallTimer.Disposable = null;
        smallDelayTimer.Disposable = null;
        m_SmallLoadingUI.SetEnable(false);
        Cover(dims: mIsLargeLoading, blocks: mIsLargeLoading);
    }

    void ShowLarge()
    {
        largeDisp = true;
        m_LargeLoadingObject.SetActive(true);
        Cover(dims: true, blocks: true);
        smallDelayTimer.Disposable = null;
        m_SmallLoadingUI.HideAtOnce();
        After(LARGE_LOADING_DISPLAY_TIME, largeTimer, () =>
        {
            largeDisp = false;
            if (!mIsLargeLoading) HideLarge();
        });
    }

    void HideLarge()
    {
        m_LargeLoadingObject.SetActive(false);
        Cover(dims: false, blocks: mIsSmallLoading);
        m_SmallLoadingUI.SetEnable(mIsSmallLoading);
    }

    void Cover(bool dims, bool blocks)
    {
        m_FadeSprite.SetActive(dims);
        m_FadeCollider.SetActive(blocks);
    }

    static void After(float seconds, SerialDisposable timer, Action act) =>
        timer.Disposable = Observable.Timer(TimeSpan.FromSeconds(seconds)).Subscribe(_ => act());
}
