namespace Velda;

/// <summary>Everything of a story that is not a character: pictures, effects, the colour that covers it, and its frame.</summary>
public partial class AdvUIController : SceneComponent
{
    [SceneField] AdvUIControllDataSheet mUIControllDataSheet = null!;
    [SceneField] Widget mFade = null!;

    /// <summary>The layers that shake together.</summary>
    [SceneField] public Transform CharaRoot { get; private set; } = null!;
    [SceneField] public Transform BackgroundUIRoot { get; private set; } = null!;

    public AdvUIManager UIManager { get; private set; } = null!;
    public AdvUITopController UITopController => UIManager.UITopController;
    public AdvUIBottomController UIBottomController => UIManager.UIBottomController;

    public TextUIInfo TextInfo => mUIControllDataSheet.TextInfo;
    public VibrationInfo MessageWindowInfo => mUIControllDataSheet.MessageWindowInfo;
    public float FadeTime => mUIControllDataSheet.FadeTime;
    public Dictionary<string, Color> ColorList { get; } = [];

    public void Initialize(AdvUIManager manager)
    {
        UIManager = manager;
        foreach (var info in mUIControllDataSheet.ColorInfos) ColorList[info.Name] = info.Color with { A = 1f };
        IntializeUIs();
    }

    public void SetFadeColor(Color color) => mFade.Color = color;

    public void SetFadeAlpha(float alpha) => mFade.Alpha = alpha;

    /// <summary>Takes away all that a script has left, for the next one.</summary>
    public void ClearStage()
    {
        HideOnePicture();
        HideBackground();
        DestroyAnimationBackground();
        AdvManager.CameraController.SetBgCameraZoom(1f);
        StopEffectAll();
        HideTitle();
        UIBottomController.SetWindow(false);
        UIBottomController.ResetTextColor();
    }

    protected override void OnDestroyed()
    {
        foreach (var load in (IDisposable[])[m_backgroundLoad, m_frontLoad, m_stillLoad, m_titleLoad, m_effectLoads]) load.Dispose();
    }
}
