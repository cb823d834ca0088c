namespace Velda;

/// <summary>The curtain of every change of screens: it shows the old screen, frozen, until the new one is ready.</summary>
/// <remarks>Whoever calls before its scene has loaded waits for it.</remarks>
public class EmptyScene : SceneComponent
{
    /// <summary>Where the screens' interface is drawn, and where the curtain is.</summary>
    public const int InterfaceLayer = 5, CurtainLayer = 30;

    public const string CameraTag = "EmptyScene";

    static EmptyScene? m_Instance;
    static bool m_IsLoading;
    static Action? m_Act;
    static bool m_IsActive;

    [SceneField] EmptySceneCamera m_SceneCamera = null!;
    [SceneField] Camera m_Camera = null!;

    public EmptySceneCamera SceneCamera => m_SceneCamera;
    public Camera Camera => m_Camera;

    /// <summary>Calls back when the curtain is there; true when it was there already.</summary>
    public static bool Init(Action? act)
    {
        if (m_Instance != null)
        {
            act.Call();
            return true;
        }
        m_Act += act;
        if (m_IsLoading) return false;
        m_IsLoading = true;
        LevelLoader.LoadAdditiveAllowActivation(SceneName.Empty, OnLoaded, static _ => m_IsLoading = false);
        return false;
    }

    /// <summary>Forgets who waits for it; for tests.</summary>
    public static void Reset() => (m_IsLoading, m_Act) = (false, null);

    static void OnLoaded()
    {
        m_Instance = Scene.FindComponent<EmptyScene>(includeInactive: true)!;
        m_IsLoading = false;
        m_Instance.Node.SurviveSceneChange();
        var waiting = m_Act;
        m_Act = null;
        waiting.Call();
    }

    /// <summary>Shows the curtain, or lets it fade.</summary>
    /// <param name="fadeTime">Seconds; -1 for the usual time.</param>
    /// <param name="onFadeWait">Told at once when it is shown, and after the fade when it goes.</param>
    public static void SetActive(bool flg, float fadeTime, Action? onFadeWait) => Init(() =>
    {
        var wasActive = m_IsActive;
        m_IsActive = flg;
        var curtain = m_Instance!;
        curtain.m_SceneCamera.SetFadeTime(fadeTime);
        if (flg)
        {
            curtain.m_SceneCamera.FadeReset();
            curtain.Node.SetActive(true);
            SetCameraActive(true);
            onFadeWait.Call();
        }
        else if (wasActive)
        {
            DestroyCaputure(onFadeWait);
        }
    });

    /// <summary>Freezes what the player sees. Marks, sparks and errors move in front of the picture and stay alive.</summary>
    public static void Caputure(Action? capAct) => Init(() =>
    {
        ChangeCameraMask(CurtainLayer);
        SetCameraActive(true);
        LoadingManager.ChangeParent(m_Instance!.Node);
        MoveOverlays(CurtainLayer);
        m_Instance.m_SceneCamera.Capture(capAct);
    });

    public static void SetCameraActive(bool active) => Init(() => m_Instance!.m_SceneCamera.SetActive(active));

    public static void ChangeCameraMask(int layer) => Init(() => m_Instance!.m_Camera.Mask = 1u << layer % 32);

    /// <summary>Fades the picture out and puts the overlays back.</summary>
    public static void DestroyCaputure(Action? onFadeWait)
    {
        Global.ResourcesUnload(immediately: false, null);
        new SingleTask
        {
            ended => Init(ended),
            RoutineUtils.CallWaitForOneFrame,
            ended => m_Instance!.m_SceneCamera.FadeOutTexture(ended),
        }.Play(() =>
        {
            if (!m_IsActive) Clear();
            onFadeWait.Call();
        });
    }

    static void Clear()
    {
        LoadingManager.ResetParent();
        MoveOverlays(InterfaceLayer);
        m_Instance!.m_SceneCamera.DestroyCapture();
        m_Instance.Node.SetActive(false);
    }

    static void MoveOverlays(int layer)
    {
        TapEffectManager.CallEffectLayer(layer);
        LoadingManager.CallChangeLayer(layer);
        ErrorDialogManager.CallChangeLayer(layer);
    }

    protected override void OnWake()
    {
        if (m_Instance == null || m_Instance == this) return;
        Node.SetActive(false);
        Destroy(Node);
    }

    protected override void OnStart() => RoutineUtils.CallWaitForOneFrame(static () => Global.ResourcesUnload(immediately: false, null));

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(m_Instance, this)) (m_Instance, m_IsActive) = (null, false);
    }
}
