namespace Velda;

/// <summary>A screen for developers, which shows things by themselves. Bundles and tables are there, a player perhaps not.</summary>
public abstract class CheckScene : SceneBase
{
    static bool s_hasTables;

    /// <summary>Without one the screen only says that it needs one.</summary>
    protected virtual bool NeedsPlayer => false;

    /// <summary>Where the bundles are fetched from.</summary>
    protected static string BundleAddress => AssetBundleConst.GetDownloadURL(Protocol.ResourcesUrl(true));

    /// <summary>Whether the server has the bundle of an asset: asking for another one would open the download error.</summary>
    public static bool IsDelivered(string assetPath)
    {
        var folder = assetPath[..assetPath.LastIndexOf('/')].Replace($"{AssetBundleConst.mIndividuallyFolderName}/", "");
        return AssetBundleManager.GetAssetBundFileInfo(Loader.AssetBundleNameAddExtension(folder.ToLowerInvariant())) != null;
    }

    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        BootChecker.CallOrAdd,
        LoadTables,
        HideHeaderAndFooter,
        WaitForLastDialog,
        NeedsPlayer && !MngLoadInfo.IsLoaded ? AskForPlayer : (Action<Action>)Show,
        () => SceneLoader.LoadEndScene(),
        LiftFade,
    }.Play(onCompleted);

    /// <summary>Fills the widgets, before the screen fades in.</summary>
    protected virtual void Show(Action onCompleted) => onCompleted();

    /// <summary>For a check that makes up a player in the stores. The way back into the game then leads over the title.</summary>
    protected static void ForgetPlayer()
    {
        if (MngLoadInfo.IsLoaded) MngLoadInfo.InitProtocolData();
    }

    /// <summary>What the title screen does otherwise.</summary>
    static void LoadTables(Action onCompleted)
    {
        s_hasTables |= MngLoadInfo.IsLoaded;
        if (s_hasTables && AssetBundleManager.IsInitialized)
        {
            onCompleted();
            return;
        }
        var resources = ServerConfig.GetResourceServerUrl(default);
        Protocol.SetResourcesEntryPoint(resources, resources);
        AssetBundleManager.Initialize(BundleAddress, BundleAddress, true, 30).Subscribe(_ => MasterDataLoader.LoadAssetbundle(() =>
        {
            s_hasTables = true;
            onCompleted();
        }));
    }

    static void HideHeaderAndFooter()
    {
        if (MngLoadInfo.IsLoaded && Scene.FindComponent<HeaderFooterManager>() is { } headerFooter) headerFooter.SetActive(false);
    }

    /// <summary>The menu closes the dialog of the last screen, but that takes longer than many checks need to load.</summary>
    void WaitForLastDialog(Action onCompleted) =>
        RoutineUtils.CallWaitForCondition(this, static () => !CommonDialogManager.Instance.IsOpened(), onCompleted);

    /// <summary>The menu can leave a screen while it is dark.</summary>
    static void LiftFade()
    {
        if (FadeManager.IsDark) FadeManager.FadeIn();
    }

    static void AskForPlayer(Action onCompleted)
    {
        Dialog.Ask("", "プレイヤーが必要です。\n--dev でホームまで進んでから開いてください。\nタイトルへ進みますか？",
            static () => SceneLoader.LoadScene(SceneName.AppRoot));
        onCompleted();
    }
}

/// <summary>
/// A check scene with the template "Checks/Desk": its name, buttons that the code adds, and the log. As it is, it serves for trials that
/// are plain components.
/// </summary>
public class DeskScene : CheckScene
{
    protected SceneNode Desk => Transform.Find("Desk")!.Node;

    protected CheckButtons Buttons => Desk.GetComponentInChildren<CheckButtons>(includeInactive: true)!;

    protected override void DoPreAwake()
    {
        Log.IsEnabled = true;
        Desk.GetComponentInChildren<Label>()!.Text = Name;
    }

    protected override void Show(Action onCompleted)
    {
        SetUp();
        onCompleted();
    }

    /// <summary>For scenes that wait for nothing.</summary>
    protected virtual void SetUp() { }
}
