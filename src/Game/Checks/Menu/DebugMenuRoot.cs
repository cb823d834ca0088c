using Adv.Debug;

namespace Velda.DebugMenu;

/// <summary>The developers' menu, which lies over every screen and opens the check scenes. Its switches are in its scene.</summary>
public class DebugMenuRoot : SceneComponent
{
    const string ChecksFolder = "Checks/";

    [SceneField] UIButtonEvent m_open = null!, m_game = null!;
    [SceneField] SceneNode m_window = null!;
    [SceneField] CheckList m_list = null!;
    [SceneField] UIScrollWrap m_tutorials = null!;
    [SceneField] AdvDebugEntry m_stories = null!;

    public static bool IsPresent => Scene.FindComponent<DebugMenuRoot>() != null;

    /// <summary>The paths of all check scenes.</summary>
    public static IEnumerable<string> Checks =>
        Assets.PathsOf(AssetKind.Scene).Where(static path => path.StartsWith(ChecksFolder)).Distinct().Order(StringComparer.Ordinal);

    /// <summary>Home, or the beginning while there is no player.</summary>
    public static string GameScene => MngLoadInfo.IsLoaded ? SceneName.Home : SceneName.AppRoot;

    public static void Load()
    {
        var tasks = new AsyncTaskList(null);
        BootChecker.LoadDebugScene(tasks);
        tasks.Start();
    }

    public void Open(string scene)
    {
        m_window.SetActive(false);
        if (SceneLoader.GetSceneName(scene) == LevelLoader.CurrentLevelName) return;
        ClearAway();
        SceneLoader.LoadScene(scene);
    }

    protected override void OnWake() => Node.SurviveSceneChange();

    protected override void OnDestroyed() => ProtocolJsonDataDataSheet.IsRecording = false;

    protected override void OnStart()
    {
        ProtocolJsonDataDataSheet.IsRecording = true;
        Log.IsEnabled = Log.TracesWarnings = true;
        m_stories.JoinStories();
        m_open.OnClick(() => m_window.SetActive(!m_window.ActiveSelf));
        m_game.OnClick(() => Open(GameScene));
        m_list.Show(Checks, static path => path[ChecksFolder.Length..], Open);
        var ids = Enum.GetValues<TUTORIAL_ID>();
        m_tutorials.SetItem(ids.Length, (row, index) =>
        {
            var item = row.GetComponent<DebugTutorialScrollItemUI>()!;
            item.SetUI(ids[index]);
            item.OnReleased = () => Log.Info($"{(int)ids[index]} {ids[index]}");
        });
    }

    /// <summary>The menu leaves a screen at any moment, so it clears away what would outlast that screen.</summary>
    static void ClearAway()
    {
        CommonDialogManager.Instance.GetOpenedDialog()?.BtnActReset();
        ErrorDialogManager.Instance.GetOpenedDialog()?.BtnActReset();
        CommonDialogManager.Instance.CloseAll();
        ErrorDialogManager.Instance.CloseAll();
        WebViewDialogManager.Instance.CloseAll();
        // No dialog is left to decide about a request that has failed, and all later ones wait behind it.
        if (Protocol.ClientProtocol.getEngine().State == WWWNetworkGameEngine.WWW_STATE.RETRY_WAIT) Protocol.ClientProtocol.Cancel();
        NavigationUI.Destroy();
        LoadingManager.Reset();
        UIButtonEvent.AlwaysInputEnable = true;
    }
}

/// <summary>A step of the tutorial, in the menu's list of them.</summary>
public class DebugTutorialScrollItemUI : ScrollItemBehaviour
{
    [SceneField] Label mLabelUI = null!;
    [SceneField] UIButtonEvent mButtonUI = null!;

    public Action? OnReleased { get; set; }

    public void SetUI(TUTORIAL_ID id) => mLabelUI.SetText(id.toComment());

    protected override void OnWake() => mButtonUI.OnClick(() => OnReleased.Call());
}
