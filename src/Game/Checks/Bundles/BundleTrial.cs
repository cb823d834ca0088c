namespace Velda.DebugCheck;

/// <summary>
/// Starts the bundle manager anew: from the resource server at first, or at a button from a folder. The game's own bundles are set aside
/// until the trial has loaded what it wants.
/// </summary>
public abstract class BundleTrial : DeskScene
{
    readonly SerialDisposable m_attempt = new();
    IDisposable? m_gameBundles;

    /// <summary>A few bundles ship with the program.</summary>
    protected virtual string LocalFolder => AssetBundleConst.GetAssetBundleLocalPath();

    protected abstract void Run(string address);

    /// <summary>Loads out of the bundles, once the manager has started.</summary>
    protected virtual void LoadAssets(Action onLoaded) => onLoaded();

    protected override void SetUp()
    {
        Buttons.Add("Server", () => Run(BundleAddress));
        Buttons.Add("Local folder", () => Run(LocalFolder));
        Run(BundleAddress);
    }

    protected override void DoOnDestroy()
    {
        m_attempt.Dispose();
        ReturnToGame();
    }

    protected void Initialize(string address, bool reDownload, double timeOut, int attempts, Action onCompleted, Action<Exception> onFailed)
    {
        m_gameBundles ??= AssetBundleManager.SetAside();
        m_attempt.Disposable = AssetBundleManager.Initialize(address, address, reDownload, timeOut).Subscribe(_ =>
        {
            onCompleted();
            LoadAssets(ReturnToGame);
        }, error =>
        {
            if (attempts > 1)
            {
                Initialize(address, reDownload, timeOut, attempts - 1, onCompleted, onFailed);
                return;
            }
            onFailed(error);
            ReturnToGame();
        });
    }

    void ReturnToGame()
    {
        m_gameBundles?.Dispose();
        m_gameBundles = null;
    }

    protected static void LogCompletion()
    {
        Log.Info("OnNext is called just before the Complete is called");
        Log.Info("AssetBundleManager.Initialize Complete!!");
    }

    protected static void LogFailure(Exception error) =>
        Log.Info($"AssetBundleManager.Initialize is failed. exception mesasge : {error.Message}");
}

/// <summary>Only tells how it went, after up to three attempts.</summary>
public class AssetBundleLoadTest : BundleTrial
{
    protected override void Run(string address) =>
        Initialize(address, reDownload: false, timeOut: 60, attempts: 3, LogCompletion, LogFailure);
}
