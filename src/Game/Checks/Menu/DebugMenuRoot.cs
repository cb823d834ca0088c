using Adv.Debug;

namespace Velda.DebugMenu;

/// <summary>The developers' menu, which lies over every screen: it opens the check scenes, and switches the overlays.</summary>
public class DebugMenuRoot : SceneComponent
{
    const string ChecksFolder = "Checks/";

    [SceneField] UIButtonEvent m_open = null!;
    [SceneField] SceneNode m_window = null!;
    [SceneField] CheckButtons m_buttons = null!;
    [SceneField] CheckList m_list = null!;
    [SceneField] SceneNode m_log = null!;
    [SceneField] TextList m_protocolLog = null!;
    [SceneField] StatusDrawer m_drawer = null!;
    [SceneField] SceneNode m_bars = null!;
    [SceneField] AdvDebugEntry m_stories = null!;

    public static bool IsPresent => Scene.FindComponent<DebugMenuRoot>() != null;

    /// <summary>The paths of all check scenes.</summary>
    public static IEnumerable<string> Checks =>
        Assets.PathsOf(AssetKind.Scene).Where(static path => path.StartsWith(ChecksFolder)).Distinct().Order(StringComparer.Ordinal);

    public static void Load()
    {
        var tasks = new AsyncTaskList(null);
        BootChecker.LoadDebugScene(tasks);
        tasks.Start();
    }

    public static void GoToGame() => SceneLoader.LoadScene(MngLoadInfo.IsLoaded ? SceneName.Home : SceneName.AppRoot);

    public void Open(string scene) => Leave(() => SceneLoader.LoadScene(scene));

    protected override void OnWake() => Node.SurviveSceneChange();

    protected override void OnDestroyed() => ProtocolJsonDataDataSheet.IsRecording = false;

    protected override void OnStart()
    {
        ProtocolJsonDataDataSheet.IsRecording = true;
        Log.IsEnabled = Log.TracesWarnings = true;
        m_stories.JoinStories();
        m_log.SetActive(false);
        m_drawer.SetActive(false);
        m_open.OnClick(() =>
        {
            Toggle(m_window);
            if (m_window.ActiveSelf) ListChecks();
        });
        m_buttons.Add("Game", () => Leave(GoToGame));
        m_buttons.Add("Scenes", ListChecks);
        m_buttons.Add("Tutorial ids", () => m_list.Show(Enum.GetValues<TUTORIAL_ID>(), static id => $"{(int)id} {id.toComment()}"));
        m_buttons.Add("Log", () => Toggle(m_log));
        m_buttons.Add("Protocol log", ToggleProtocolLog);
        m_buttons.Add("Save protocol", ProtocolJsonDataDataSheet.SaveFileData);
        m_buttons.Add("Delete protocol", DeleteProtocolLog);
        m_buttons.Add("30 FPS", SceneLoader.Set30FPS);
        m_buttons.Add("60 FPS", SceneLoader.Set60FPS);
        m_buttons.Add("Profilers", () => Toggle(m_bars));
        m_buttons.Add("Status", () => Toggle(m_drawer.Node));
        m_buttons.Add("Status: FPS", () => m_drawer.mShowFps = !m_drawer.mShowFps);
        m_buttons.Add("Status: memory",
            () => m_drawer.mShowGCInfo = m_drawer.mShowSystemInfo = m_drawer.mShowAllocInfo = !m_drawer.mShowAllocInfo);
    }

    static void Toggle(SceneNode window) => window.SetActive(!window.ActiveSelf);

    void ToggleProtocolLog()
    {
        Toggle(m_protocolLog.Node);
        m_protocolLog.Clear();
        m_protocolLog.Add(string.Concat(ProtocolJsonDataDataSheet.LogData()));
    }

    void DeleteProtocolLog()
    {
        m_protocolLog.Clear();
        ProtocolJsonDataDataSheet.Clear();
        ProtocolJsonDataDataSheet.DeleteFileData();
    }

    void ListChecks() => m_list.Show(Checks, static path => path[ChecksFolder.Length..], Open);

    void Leave(Action go)
    {
        m_window.SetActive(false);
        go();
    }
}
