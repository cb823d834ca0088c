/*
 * Stands a figure first and sets up the buttons after it, so that the shader trial has something
 * to work on. Each start of the bundle manager passes through Run, which also notes the address of
 * the manifest's bundle. LoadTest then downloads that address itself, logs the manifest's first
 * name and changes the figure's shader.
 */
using Velda.DebugCheck;

namespace Velda.Test.Moxel;

/// <summary>Starts the bundle manager, reads a manifest past it, and gives a figure another shader.</summary>
public class LoadLocalPacks : BundleTrial
{
    [SceneField] CharacterArmatManager m_figures = null!;

    /// <summary>Shaders are part of the program: there is no bundle of them to fetch.</summary>
    [SceneField] string m_shaderName = "";
    CharacterArmat mArmatRenderer = null!;
    string mPath = "";

    /// <summary>
    /// The base calls SetUp, which adds the buttons, so it waits until the figure stands: LoadTest
    /// uses mArmatRenderer without a check.
    /// </summary>
    protected override void Show(Action onCompleted) => m_figures.Stand(CheckFigures.Slayers.First().CharaId, isEnemy: false, 0, figure =>
    {
        mArmatRenderer = figure;
        base.Show(onCompleted);
    });

    protected override void SetUp()
    {
        Log.Info($"presistentDataPath = {DataFolder.Path}\nread path = {AssetBundleConst.GetManifestReadPath()}\n"
            + $"writ path = {AssetBundleConst.GetManifestWritePath()}");
        base.SetUp();
        Buttons.Add(nameof(LoadTest), LoadTest);
    }

    protected override void Run(string address)
    {
        // Follows the address that was started last, so LoadTest reads from the server or the
        // folder, depending on the button pressed before it.
        mPath = $"{address}/{AssetBundleConst.GetPlatformFolderForAssetBundles(OS_TYPE.ANDROID)}";
        LoadAB(address);
    }

    void LoadAB(string address) => Initialize(address, reDownload: false, timeOut: 60, attempts: 3,
        static () => Log.Info("AssetBundleManagerの初期化完了"), static error =>
        {
            Log.Info("AssetBundleManagerの初期化に失敗");
            Log.Info(error.Message);
            Log.Info($"{error.StackTrace}");
        });

    void LoadTest() => Download.Get(mPath, TimeSpan.FromMinutes(1), null, data =>
    {
        // The scene may be destroyed before the data arrives, and its figure with it.
        if (this == null) return;
        Log.Info($"[{mPath}]  www load Complete ");
        using var bundle = Bundle.Open(new MemoryStream(data), mPath);
        Log.Info("Write manifest");
        PrintfLogManifest(BundleManifest.Parse(bundle.Load<byte[]>(AssetBundleConst.mAssetBundleManifestFileName)!));
        Log.Info($"skeleton lit name = {m_shaderName}, isSupported = {Shader.Find(m_shaderName) != null}");
        mArmatRenderer.SetupChangeShader();
        mArmatRenderer.ChangeShader(m_shaderName);
    }, static error => Log.Info(error.Message));

    static void PrintfLogManifest(BundleManifest manifest) => Log.Info(manifest.Names.First());
}
