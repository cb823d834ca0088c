namespace Velda;

/// <summary>
/// The overlay through which tutorials and first-time guides talk to the player. It dims the screen, lets a character speak,
/// lifts the one button that may be tapped, and shows pictures and gestures. It survives scene changes.
/// </summary>
/// <remarks>Each call leaves the overlay as it is until the next one; the latest call wins.</remarks>
public partial class NavigationUI : CachableSceneComponent
{
    const string ASSET_PATH = "UI/NavigationUI/NavigationUI.blueprint";

    static NavigationUI? m_instance;
    static Action? s_onCreated;
    static bool s_isCreating;

    [SceneField] SceneNode m_TouchGaurd = null!;
    [SceneField] NaviCollider m_Collider = null!;
    [SceneField] NaviFadeUI m_FadeUI = null!;
    [SceneField] NaviMessageUI m_MessageUI = null!;
    [SceneField] NaviArrowUI m_ArrowUI = null!;
    [SceneField] NaviTextureUI m_TextureUI = null!;
    [SceneField] NaviCursorUI m_CursorUI = null!;

    /// <summary>Room between a lifted button and the arrow.</summary>
    [SceneField] Vector2 m_AddDrawSize;
    [SceneField] float m_FadeInDelay = 0.4f;
    [SceneField] float m_FadeOutDelay;
    [SceneField] float m_FadeDuration = 0.2f;

    /// <summary>What the next tap beside the button leads to. Called once.</summary>
    Action? m_OnTapScreen;

    /// <summary>What the tap on the lifted button leads to. Called once.</summary>
    Action? m_OnClickButton;
    int m_fadeNumber;

    /// <summary>From the start of a dim-in to the end of the next dim-out: the screen behind cannot be tapped.</summary>
    public static bool IsPlaying => m_instance != null && m_instance.m_Collider.IsRunning;

    /// <summary>Calls back when the overlay is there; at once when it was made before.</summary>
    public static void CreateInstance(Action? onCompleted)
    {
        if (m_instance != null)
        {
            onCompleted.Call();
            return;
        }
        s_onCreated += onCompleted;
        if (s_isCreating) return;
        s_isCreating = true;
        Loader.Load<SceneNode>(ASSET_PATH, OnLoaded);
    }

    static void OnLoaded(SceneNode? template)
    {
        s_isCreating = false;
        if (template == null) Log.Error($"There is no {ASSET_PATH}");
        else SceneNodeUtils.InstantiateWithoutClone(template, Vector3.Zero);
        var callbacks = s_onCreated;
        s_onCreated = null;
        callbacks.Call();
    }

    /// <summary>Whoever still waits for it belongs to the screen that is being left.</summary>
    public static void Destroy()
    {
        (s_isCreating, s_onCreated) = (false, null);
        if (m_instance != null) Destroy(m_instance.Node);
    }

    /// <summary>Whether the memory of the pictures is given back when their panel closes.</summary>
    public static void SetAutoUnLoad(bool flg) => m_instance!.m_TextureUI.SetAutoUnLoad(flg);

    protected override void OnWake()
    {
        if (m_instance != null)
        {
            Destroy(Node);
            return;
        }
        m_instance = this;
        Node.SurviveSceneChange();
        Init();
    }

    protected override void OnDestroyed()
    {
        m_OnTapScreen = m_OnClickButton = null;
        if (ReferenceEquals(m_instance, this)) m_instance = null;
    }

    void Init()
    {
        m_TouchGaurd.SetActive(false);
        m_Collider.Init(() => Take(ref m_OnTapScreen));
        m_FadeUI.Init();
        m_MessageUI.Init();
        m_ArrowUI.Init();
        m_CursorUI.Init();
        m_TextureUI.Init();
    }

    /// <summary>Empties the slot first, so that what it held may fill it again.</summary>
    static void Take(ref Action? slot)
    {
        var due = slot;
        slot = null;
        due.Call();
    }

    void BeginFade(Action? onTap = null, Action? onFadeComplete = null) =>
        BeginFade(isHide: false, onTap, m_FadeInDelay, m_FadeDuration, onFadeComplete);

    /// <summary>Closes the screen behind to taps, and dims it.</summary>
    /// <param name="isHide">Dims nothing, and is done at once.</param>
    /// <param name="fadeDelay">Without any it dims at once: between two pages the screen would light up for a frame.</param>
    void BeginFade(bool isHide, Action? onTap, float fadeDelay, float fadeDuration, Action? onFadeComplete)
    {
        var completed = StartFade(() =>
        {
            m_OnTapScreen = onTap;
            onFadeComplete.Call();
        });
        m_Collider.Enable();
        if (isHide)
        {
            m_FadeUI.SetActive(false);
            m_FadeUI.FadeOut(0f, completed);
            return;
        }
        RoutineUtils.CallWaitForSecondsSkipZero(fadeDelay, OfThisFade(() =>
        {
            m_FadeUI.SetActive(true);
            m_FadeUI.FadeIn(fadeDuration, completed);
        }));
    }

    void EndFade(Action? onFadeComplete) => EndFade(m_FadeOutDelay, m_FadeDuration, onFadeComplete);

    /// <summary>Clears the dimming, and gives the screen back to the player.</summary>
    void EndFade(float delay, float duration, Action? onFadeComplete)
    {
        var completed = StartFade(() =>
        {
            m_FadeUI.SetActive(false);
            m_Collider.Disable();
            onFadeComplete.Call();
        });
        RoutineUtils.CallWaitForSeconds(delay, OfThisFade(() =>
        {
            m_ArrowUI.Stop();
            m_FadeUI.FadeOut(duration, completed);
        }));
    }

    /// <summary>Until the fade has ended nothing can be tapped, and whatever taps were to lead to is forgotten.</summary>
    Action StartFade(Action onCompleted)
    {
        m_fadeNumber++;
        m_TouchGaurd.SetActive(true);
        m_OnTapScreen = m_OnClickButton = null;
        return OfThisFade(() =>
        {
            m_TouchGaurd.SetActive(false);
            onCompleted();
        });
    }

    /// <summary>Does nothing any more once another fade has been asked for.</summary>
    Action OfThisFade(Action act)
    {
        var number = m_fadeNumber;
        return () =>
        {
            if (this != null && number == m_fadeNumber) act();
        };
    }
}
