namespace Velda;

/// <summary>A character up close, on the node of its template: steps its controller once a frame and has it drawn.</summary>
public class Puppet2DModel : CachableSceneComponent
{
    /// <summary>Models of this mode are drawn for their camera, those of the other one in their first frame.</summary>
    const int ForCamera = 0, AtOnce = 1;

    [SceneField] Puppet2DInfo? mInfo;
    [SceneField] bool mIsConstructingAtOwn;
    bool mIsInit;

    /// <summary>Called once, in the next frame in which the model is ready.</summary>
    public event Action? mOnCompleted;

    public Puppet2DInfo? Info { get => mInfo; set => mInfo = value; }
    [SceneField("tapAngleInfo")] public Puppet2DTapAngleInfo? TapAngleInfo { get; set; }
    public SceneNode? HitAreaBlueprint => mInfo == null ? null : mInfo.HitAreaBlueprint;

    /// <summary>There as soon as the model is ready.</summary>
    public IPuppet2DController Controller { get; private set; } = null!;
    public bool IsReady { get; private set; }

    /// <summary>Shows the model among the panels; it has the sorting order.</summary>
    public PictureRenderer Renderer { get; private set; } = null!;

    /// <summary>From the model's space to the world in which its camera looks at it.</summary>
    internal Matrix3x2 ToStage { get; set; } = Matrix3x2.Identity;

    public void Draw(int renderMode)
    {
        if (IsReady && Controller.GetRenderMode() == renderMode) Controller.Draw();
    }

    public void PostRender()
    {
        if (mIsInit) Draw(ForCamera);
    }

    public void SetColor(Color color) => Renderer.Color = color;

    public void SetAlpha(float alpha) => Renderer.Alpha = alpha;

    public void ApplyRenderCameraInfo(float ratio, Vector3 pos) => (Controller as Puppet2DController)?.ApplyRenderCameraInfo(ratio, pos);

    /// <summary>Hands the settings of the sheet to the controller.</summary>
    public void UpdateInfo()
    {
        if (!IsReady || mInfo == null) return;
        var (lips, blink) = (mInfo.LipSysncInfo, mInfo.EyeBlinkInfo);
        Controller.SetLoopToCurrentMotion(mInfo.IsLoopMotion);
        Controller.SetLipSyncOpenValue(lips.OpenValue);
        Controller.SetLipSyncWeight(lips.Weight);
        Controller.SetLipSyncFormValue(lips.FormValue);
        Controller.SetLipSyncFormWeight(lips.FormWeight);
        Controller.SetBreathingType(Puppet2DBreathCurve.BreathType.Normal);
        Controller.SetBreathingCurve(mInfo.BreathCurve);
        Controller.SetEyeBlinkInterval(blink.mInterval);
        Controller.SetEyeBlinkMotionTime(blink.mClosingTime, blink.mClosedTime, blink.mOpeningTime);
    }

    internal void TakeController(IPuppet2DController controller)
    {
        (Controller, IsReady) = (controller, true);
        UpdateInfo();
    }

    protected override void OnWake()
    {
        Renderer = GetComponent<PictureRenderer>()!;
        if (mInfo == null) return;
        mInfo.mOnValidate += UpdateInfo;
        if (mIsConstructingAtOwn) Puppet2DUtils.CraetePuppet2DController(mInfo, controller => controller.Initialize(this));
    }

    protected override void OnUpdate()
    {
        if (!IsReady) return;
        if (!mIsInit) Draw(AtOnce);
        mIsInit = true;
        var completed = mOnCompleted;
        mOnCompleted = null;
        completed.Call();
        Controller.Update();
    }

    protected override void OnDisabled() => mIsInit = false;

    protected override void OnDestroyed()
    {
        mOnCompleted = null;
        (Controller as Puppet2DController)?.ReleaseModel();
        if (mInfo == null) return;
        mInfo.mOnValidate -= UpdateInfo;
        var bundle = Loader.AssetBundleNameAddExtension(mInfo.DirectoryName.TrimEnd('/'));
        Loader.SubLoadedCount(bundle);
        Loader.UnLoadAssetBundleOnMemory(bundle);
        mInfo = null;
    }
}
