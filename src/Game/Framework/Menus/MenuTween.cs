/*
 * Moves one menu element between its resting state and a hidden one by alpha, position or scale,
 * as m_AnimationType says. Show and Hide both end in Play, which gives up a running motion, lets
 * Begin build the tween and leaves the callback in m_OnTweenComplete until Complete hands it on.
 * SetVisible sets either end state without a tween, for waiting and for a duration of 0.
 * Initialize has to come first, as it records the resting position and scale that the motions
 * start from or lead to.
 */
namespace Velda;

/// <summary>Lets one element of a menu fade, slide in from a side of the screen, or pop up.</summary>
public class MenuTween : MenuTweenBehaviour
{
    public enum AnimationType
    {
        Fade = 0,
        Slide = 1,
        Puni = 2,
    }

    public enum SlideAnchor
    {
        Top = 0,
        Bottom = 1,
        Left = 2,
        Right = 3,
    }

    /// <summary>What has been faded out still counts as a row of its list.</summary>
    const float HiddenAlpha = float.Epsilon;

    /// <summary>
    /// Shares of the full scale over the time of the tween: it grows to 1.25 at five sixths and
    /// settles at 1. The curve for leaving is its mirror image, with the peak at one sixth.
    /// </summary>
    static readonly Curve ANIMATION_CURVE_PUNI_IN = Curve.Linear((0f, 0f), (0.8333333f, 1.25f), (1f, 1f));
    static readonly Curve ANIMATION_CURVE_PUNI_OUT = Curve.Linear((0f, 1f), (0.16666667f, 1.25f), (1f, 0f));

    [SceneField] AnimationType m_AnimationType;
    [SceneField] SlideAnchor m_SlideAnchor;
    [SceneField] bool m_CrossScreen;

    bool m_IsInitialized;
    Action? m_OnTweenComplete;
    Vector3 m_OriginPosition;
    Vector3 m_OriginScale = Vector3.One;
    InterfaceElement? m_Fading;
    WidgetTween? m_Tweener;

    public static MenuTweenSettings Settings => MenuTweenSettings.Instance;

    /// <summary>
    /// An element with neither widget nor panel counts as fully visible, so a list still takes it
    /// for a row that can be seen.
    /// </summary>
    public float Alpha => m_Fading != null ? m_Fading.Alpha : 1f;

    /// <summary>
    /// Lasts only if Initialize has already run, since its first run overwrites the value with the
    /// node's own position. The same holds for SetOriginScale.
    /// </summary>
    public void SetOriginPosition(Vector3 position) => m_OriginPosition = position;

    public void SetOriginScale(Vector3 scale) => m_OriginScale = scale;

    public void SetAnimationType(AnimationType type) => m_AnimationType = type;

    public void SetSlideAnchor(SlideAnchor anchor) => m_SlideAnchor = anchor;

    public void SetCrossScreen(bool crossScreen) => m_CrossScreen = crossScreen;

    protected override void OnWake() => Initialize();

    protected override void OnDestroyed() => m_OnTweenComplete = null;

    public override void WaitToShow()
    {
        Initialize();
        // With forwards false a slide waits beyond its own side, which is just where a Show with
        // forwards true begins.
        SetVisible(false, forwards: false);
    }

    public void Show(Action? onComplete) => Show(Settings.Duration, 0f, forwards: true, onComplete);

    public override void Show(float duration, float delayTime, bool forwards, Action? onComplete) =>
        Play(duration, delayTime, shows: true, forwards, onComplete);

    public override void ShowImmediately() => Play(0f, 0f, shows: true, forwards: true, null);

    public override void SkipShow()
    {
        // There is a tween only from Play until Complete; at other times there is nothing to skip.
        // Hiding can share this, as a factor of 1 is the end of either motion.
        if (m_Tweener == null) return;
        (m_Tweener.Delay, m_Tweener.Factor) = (0f, 1f);
    }

    public void Hide(Action? onComplete) => Hide(Settings.Duration, 0f, forwards: false, onComplete);

    public override void Hide(float duration, float delayTime, bool forwards, Action? onComplete) =>
        Play(duration, delayTime, shows: false, forwards, onComplete);

    public override void SkipHide() => SkipShow();

    /// <summary>A motion that is under way is given up without a word.</summary>
    public void Play(float duration, float delayTime, bool shows, bool forwards, Action? onComplete)
    {
        Initialize();
        if (m_Tweener != null && m_Tweener.Enabled) m_Tweener.Finished.Clear();
        m_Tweener = null;
        Node.SetActive(true);
        if (!IsRunning)
        {
            // If it does not run even with its node switched on, it keeps its look and no tween
            // begins. The callback is still called, or a group waiting for its parts would never
            // finish.
            onComplete.Call();
            return;
        }
        SetVisible(true, forwards);
        if (duration <= 0f)
        {
            // The delay plays no part here: without a duration the end state is set within this
            // call.
            SetVisible(shows, forwards);
            onComplete.Call();
            return;
        }
        m_OnTweenComplete = onComplete;
        m_Tweener = Begin(duration, shows, forwards);
        m_Tweener.Delay = delayTime;
        m_Tweener.Finished.Set(Complete);
        // It waits where it begins.
        m_Tweener.Sample();
    }

    WidgetTween Begin(float duration, bool shows, bool forwards)
    {
        switch (m_AnimationType)
        {
            case AnimationType.Slide:
                var position = PositionTween.Begin(Node, duration, m_OriginPosition);
                var outside = GetSlideHidePosition(m_OriginPosition, m_SlideAnchor, shows, forwards, m_CrossScreen);
                (position.From, position.To) = shows ? (outside, m_OriginPosition) : (m_OriginPosition, outside);
                position.Method = shows ? TweenMethod.EaseOut : TweenMethod.EaseIn;
                return position;
            case AnimationType.Puni:
                var scale = ScaleTween.Begin(Node, duration, m_OriginScale);
                // Zero for both directions, because the curve alone decides whether it grows or
                // shrinks.
                scale.From = Vector3.Zero;
                scale.Curve = shows ? ANIMATION_CURVE_PUNI_IN : ANIMATION_CURVE_PUNI_OUT;
                return scale;
            default:
                var alpha = AlphaTween.Begin(Node, duration, 1f);
                (alpha.From, alpha.To) = shows ? (HiddenAlpha, 1f) : (1f, HiddenAlpha);
                alpha.Method = shows ? TweenMethod.EaseIn : TweenMethod.EaseOut;
                return alpha;
        }
    }

    void Complete()
    {
        m_Tweener = null;
        // The field is emptied before the call, because the callback may start another Play, whose
        // own callback would otherwise be wiped out.
        var due = m_OnTweenComplete;
        m_OnTweenComplete = null;
        due.Call();
    }

    void Initialize()
    {
        // Looked for before the check below, so a type changed to Fade after the first run still
        // gets something to fade at the next call. A widget is preferred to a panel, and one is
        // added only for Fade, where SetVisible relies on it.
        if (m_Fading == null) m_Fading = GetComponent<Widget>() as InterfaceElement ?? GetComponent<Panel>();
        if (m_Fading == null && m_AnimationType == AnimationType.Fade) m_Fading = Node.AddComponent<Widget>();
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        (m_OriginPosition, m_OriginScale) = (Transform.LocalPosition, Transform.LocalScale);
    }

    void SetVisible(bool isVisible, bool forwards)
    {
        switch (m_AnimationType)
        {
            case AnimationType.Slide:
                Transform.LocalPosition = isVisible
                    ? m_OriginPosition
                    : GetSlideHidePosition(m_OriginPosition, m_SlideAnchor, shows: false, forwards, m_CrossScreen);
                break;
            case AnimationType.Puni:
                Transform.LocalScale = isVisible ? m_OriginScale : Vector3.Zero;
                break;
            default:
                m_Fading!.Alpha = isVisible ? 1f : HiddenAlpha;
                break;
        }
    }

    /// <summary>Where a slide begins or ends, beyond a side of the screen.</summary>
    static Vector3 GetSlideHidePosition(Vector3 originPosition, SlideAnchor slideAnchor, bool shows, bool forwards, bool crossScreen)
    {
        // A positive way leads to the anchor's own side, a negative one to the opposite side. For
        // Left without m_CrossScreen, showing forwards begins at 0.5 * -768 = -384 from the
        // origin; hiding forwards ends at +384, so the element passes through. Hiding with
        // forwards false goes back to -384.
        var way = (shows == forwards ? 1f : -1f) * (crossScreen ? 1f : 0.5f);
        return originPosition + way * slideAnchor switch
        {
            SlideAnchor.Top => new Vector3(0f, 1024f, 0f),
            SlideAnchor.Bottom => new Vector3(0f, -1024f, 0f),
            SlideAnchor.Left => new Vector3(-768f, 0f, 0f),
            _ => new Vector3(768f, 0f, 0f),
        };
    }
}
