using Velda.DebugCheck;

namespace AssetBundleUtil.Sample;

/// <summary>Shows how the bundle manager is used by itself: one start, then a template and an atlas.</summary>
public class AssetBundleManagerSample : BundleTrial
{
    [SceneField] bool mIsReDownLoadAssetBundleManifest;
    [SceneField] string m_templateBundle = "", m_templateName = "";
    [SceneField] string m_atlasBundle = "", m_atlasName = "";
    [SceneField] Transform m_place = null!;

    /// <summary>The bundles that somebody has put where the program was started, or else those that ship with it.</summary>
    protected override string LocalFolder
    {
        get
        {
            var own = Path.Join(Directory.GetCurrentDirectory(), AssetBundleConst.mLocalPackAssetBundlePath,
                AssetBundleConst.mPlatformFolderAndroid);
            return "file://" + (Directory.Exists(own) ? own : base.LocalFolder).Replace('\\', '/');
        }
    }

    protected override void Run(string address)
    {
        Log.Info("Sample Start");
        Initialize(address, mIsReDownLoadAssetBundleManifest, timeOut: 240, attempts: 1, LogCompletion, LogFailure);
    }

    protected override void LoadAssets(Action onLoaded) => new MultiTask { LoadTemplate, LoadAtlas }.Play(onLoaded);

    void LoadTemplate(Action onLoaded) =>
        AssetBundleManager.LoadAsset<SceneNode>(m_templateBundle, m_templateName).Subscribe(template =>
        {
            Log.Info("load sprite");
            Instantiate(template!, m_place).SetLayerRecursively(Node.Layer);
            onLoaded();
        }).AddTo(this);

    void LoadAtlas(Action onLoaded) => AssetBundleManager.LoadAsset<Atlas>(m_atlasBundle, m_atlasName).Subscribe(_ =>
    {
        Log.Info("load atlas");
        onLoaded();
    }, error =>
    {
        Log.Info($"load exception = {error.Message}");
        onLoaded();
    }).AddTo(this);
}
