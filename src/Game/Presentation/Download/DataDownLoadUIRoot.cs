namespace Velda;

/// <summary>
/// Covers a running download: with slides of the slayers, with tips, or only with a small bar. It reads how far the download
/// is and starts none itself. Its scene comes over the present one, and stays over changes of screens.
/// </summary>
public partial class DataDownLoadUIRoot : SceneComponent
{
    static DataDownLoadUIRoot? m_Instance;

    /// <summary>Called once, when the screen closes.</summary>
    static Action? m_CompleteCallBack;

    /// <summary>Called once, when the screen is set up.</summary>
    static Action? m_SceneLoadEndCallBack;

    static bool _isForceShowDownLoadBar;
    static bool m_UseBlackBackground = true;
    static DL_TYPE m_CurrentDlType = DL_TYPE.NORMAL;

    // Files of steps before and after the running download: the bar counts them all.
    static int m_AddNowProgress;
    static int m_AddMaxProgress;

    [SceneField] Widget m_BackGround = null!;
    [SceneField] TipsBox m_TipsBox = null!;
    [SceneField] DownLoadDialog m_DownLoadDialog = null!;
    [SceneField] DownLoadDialog m_SimpleDownLoadDialog = null!;
    [SceneField] DownLoadSlides m_DownLoadUiPanel = null!;
    [SceneField] UIButtonEvent m_StartBtn = null!;

    /// <summary>Holds the small bar in its corner.</summary>
    [SceneField] Anchor m_Anchor = null!;
    DownLoadDialog? m_CurrentDownLoadDialog;
    Vector2 m_AnchorOffset;

    public static DataDownLoadUIRoot? Instance => m_Instance != null ? m_Instance : null;

    /// <summary>Whether more than the bar shows.</summary>
    public static bool isShowScreen { get; private set; } = true;

    /// <summary>The screen is set up and takes touches.</summary>
    public static bool isActive { get; private set; }

    /// <summary>The download has ended, or there was none.</summary>
    public static bool isComplete { get; private set; }

    public static bool IsStartBtnActive { get; set; }

    /// <summary>Opens the screen, or gives the open one another look. With nothing to download both callbacks come at once.</summary>
    /// <param name="addNowCount">Files that an earlier step has fetched.</param>
    /// <param name="addMaxCount">Files that a later step will fetch.</param>
    /// <param name="loadcomplete">Told when the screen closes.</param>
    /// <param name="waitEnded">Told when it is set up.</param>
    public static void CallScene(DL_TYPE dlType, int addNowCount, int addMaxCount, bool bShow,
        bool bUsebg, Action? loadcomplete, Action? waitEnded)
    {
        m_AddNowProgress += addNowCount;
        m_AddMaxProgress += addMaxCount;
        (m_UseBlackBackground, m_CurrentDlType, isComplete) = (bUsebg, dlType, false);
        (m_CompleteCallBack, m_SceneLoadEndCallBack) = (loadcomplete, waitEnded);
        if (DataDownLoadUtil.DownLoadMax + m_AddMaxProgress == 0)
        {
            SetShowScreen(false);
            isComplete = true;
            CallOnce(ref m_SceneLoadEndCallBack);
            CallOnce(ref m_CompleteCallBack);
            return;
        }
        SetShowScreen(bShow);
        if (m_Instance == null) LevelLoader.LoadAdditiveAllowActivation(SceneName.DataDownLoad, null);
        else m_Instance.Setting(static () => CallOnce(ref m_SceneLoadEndCallBack));
    }

    public static void CallScene(DL_TYPE dlType, bool bShow, bool bUsebg, Action? loadcomplete, Action? waitEnded) =>
        CallScene(dlType, 0, 0, bShow, bUsebg, loadcomplete, waitEnded);

    public static void CallSceneSimple(int addNowCount, int addMaxCount, bool bUsebg, Action? loadcomplete, Action? waitEnded) =>
        CallScene(DL_TYPE.SIMPLE, addNowCount, addMaxCount, bShow: true, bUsebg, loadcomplete, waitEnded);

    public static void CallSceneSimple(bool bUsebg, Action? loadcomplete, Action? waitEnded) =>
        CallSceneSimple(0, 0, bUsebg, loadcomplete, waitEnded);

    /// <summary>Fetches what the device lacks of the player's own cards, costumes and events, on a screen of this kind.</summary>
    public static void FetchUserFiles(DL_TYPE screen, Action onComplete)
    {
        LoadingManager.ActiveSmall();
        var files = DataDownLoadUtil.GetUserDataNeedDLFile(NeedDLType.ALL);
        DataDownLoadUtil.DataDownLoadCheckAndDownLoad(DL_TYPE.SIMPLE, null, true, files, true, isShowDlg: true, () =>
        {
            LoadingManager.DeactiveSmall();
            CallScene(screen, bShow: true, bUsebg: true, onComplete, null);
        }, null);
    }

    /// <summary>Fetches what the device lacks of the pictures of these cards, below a small bar.</summary>
    public static void DownLoadCards(uint[] cardIds, Action onComplete)
    {
        if (cardIds.Length == 0)
        {
            onComplete();
            return;
        }

        DataDownLoadUtil.DataDownLoadCheckAndDownLoad(
            DL_TYPE.SIMPLE, [], onlyDlMwFiles: true, DataDownLoadUtil.GetCardDataNeedDLFile(cardIds), onlyDlAssetFiles: true,
            isShowDlg: false, () => CallSceneSimple(bUsebg: false, onComplete, null), null);
    }

    public static void ShowScreen(Action? ended)
    {
        SetShowScreen(true);
        SetCompleteCallBack(ended);
        FadeManager.FadeIn();
    }

    /// <summary>
    /// Calls back when the download has ended and the player may go on: at once, which is true, or when the screen closes.
    /// </summary>
    public static bool WaitingForDownload(Action? complete)
    {
        if (isComplete)
        {
            complete.Call();
            return true;
        }
        if (isShowScreen) SetCompleteCallBack(complete);
        else ShowScreen(complete);
        return false;
    }

    public static void SetCompleteCallBack(Action? complete) => m_CompleteCallBack = complete;

    public static void ChangeType(DL_TYPE dlType, Action onChanged)
    {
        m_CurrentDlType = dlType;
        if (m_Instance != null) m_Instance.Setting(onChanged);
    }

    /// <summary>Keeps the bar in sight while the rest is hidden, and the start button back.</summary>
    public static void isForceShowDownLoadBar(bool active)
    {
        _isForceShowDownLoadBar = active;
        if (m_Instance != null) m_Instance.ShowParts();
    }

    public static void DestroyScene()
    {
        if (m_Instance == null) return;
        var node = m_Instance.Node;
        m_Instance = null;
        SceneObject.DestroyNow(node);
        LevelLoader.UnLoad(SceneName.DataDownLoad, null);
    }

    static void SetShowScreen(bool isShown)
    {
        isShowScreen = isShown;
        if (m_Instance != null) m_Instance.ShowParts();
    }

    static void CallOnce(ref Action? callback)
    {
        var due = callback;
        callback = null;
        due.Call();
    }
}
