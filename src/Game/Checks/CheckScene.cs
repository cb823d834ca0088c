namespace Velda;

/// <summary>A screen for developers, which shows widgets by themselves. Bundles and tables are there, a player is not.</summary>
public abstract class CheckScene : SceneBase
{
    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        BootChecker.CallOrAdd,
        FindBundles,
        MasterDataLoader.LoadAssetbundle,
        Show,
        () => SceneLoader.LoadEndScene(),
    }.Play(onCompleted);

    /// <summary>Fills the widgets, before the screen fades in.</summary>
    protected virtual void Show(Action onCompleted) => onCompleted();

    /// <summary>What the title screen does otherwise.</summary>
    static void FindBundles(Action onCompleted)
    {
        var resources = ServerConfig.GetResourceServerUrl(default);
        Protocol.SetResourcesEntryPoint(resources, resources);
        var address = AssetBundleConst.GetDownloadURL(resources);
        AssetBundleManager.Initialize(address, address, true, 30).Subscribe(_ => onCompleted());
    }
}
