using Velda.DebugCheck;

namespace AssetBundleUtil.Sample;

/// <summary>Shows how the bundle manager is used by itself: one start, then a template and an atlas.</summary>
public class AssetBundleManagerSample : BundleTrial
{
    [SceneField] bool mIsReDownLoadAssetBundleManifest;
    [SceneField] string m_templateBundle = "spriteblueprint", m_templateName = "Sprite";
    [SceneField] string m_atlasBundle = "fantasyatlas", m_atlasName = "Fantasy Atlas";
    [SceneField] Transform m_place = null!;

    protected override string LocalFolder =>
        $"file://{Directory.GetCurrentDirectory().Replace('\\', '/')}/AssetBundles/{AssetBundleConst.mPlatformFolderAndroid}";

    protected override void Run(string address)
    {
        Log.Info("Sample Start");
        Initialize(address, mIsReDownLoadAssetBundleManifest, timeOut: 240, attempts: 1, LoadAssets, LogFailure);
    }

    void LoadAssets()
    {
        LogCompletion();
        AssetBundleManager.LoadAsset<SceneNode>(m_templateBundle, m_templateName).Subscribe(template =>
        {
            Log.Info("load sprite");
            Instantiate(template!, m_place).SetLayerRecursively(Node.Layer);
        }).AddTo(this);
        AssetBundleManager.LoadAsset<Atlas>(m_atlasBundle, m_atlasName)
            .Subscribe(static _ => Log.Info("load atlas"), static error => Log.Info($"load exception = {error.Message}")).AddTo(this);
    }
}
