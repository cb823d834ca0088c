/*
 * Scales a window between nothing and full size with tweens, and dims the screen in step with it.
 * Open and Close each start a tween through Play; its ticks go to OnUpdateOpen or OnUpdateClose
 * and its end to the matching OnComplete method, which settles NowState. Open works only from
 * CloseIdle and Close only from OpenIdle, so calls during a movement are dropped.
 * WindowFadeBehaviour follows by subscribing to the mFade events.
 */
namespace Velda;

/// <summary>Lets a window spring open and shrink away. Controls in its scene call <see cref="Open"/> and <see cref="Close"/>.</summary>
public class WindowOpenCloseBehaviour : CachableSceneComponent
{
    public enum State
    {
        CloseIdle = 0,
        OpenBusy = 1,
        OpenIdle = 2,
        CloseBusy = 3,
    }

    const float OpenSeconds = 0.375f, CloseSeconds = 0.25f;

    static readonly List<WindowOpenCloseBehaviour> mList = [];
    Tween? mTweener;

    public event Action? mOpenStart;
    public event Action<float>? mOpenUpdate;
    public event Action? mOpened;
    public event Action? mCloseStart;

    /// <summary>Told the remaining size, from 1 to 0.</summary>
    public event Action<float>? mCloseUpdate;
    public event Action? mClosed;

    // For what dims the screen behind the window.
    public event Action? mFadeInStart;
    public event Action<float>? mFadeUpdate;
    public event Action? mFadeFadeInComplete;
    public event Action? mFadeFadeOutComplete;

    public State NowState { get; private set; }
    public bool IsIdle => NowState is State.CloseIdle or State.OpenIdle;
    public bool IsOpen => NowState != State.CloseIdle;

    /// <summary>How open it is, 0 to 1; a little more while it springs.</summary>
    public float FadeValue { get; private set; }

    public static bool AnyOpen => mList.Exists(static window => window.IsOpen);
    /// <summary>
    /// With an empty list this is true, while AnyOpen is false.
    /// </summary>
    public static bool AllIdle => mList.TrueForAll(static window => window.IsIdle);

    public static void Init() => mList.Clear();

    protected override void OnWake()
    {
        mList.Add(this);
        HideAtOnce();
    }

    protected override void OnDestroyed()
    {
        mTweener?.Kill();
        mList.Remove(this);
    }

    public void Open()
    {
        if (NowState != State.CloseIdle) return;
        // Lists that snap to a child would jump.
        foreach (var list in ScrollView.Live.ToArray())
            if (list.Node.GetComponentInChildren<CenterOnChild>() is null) list.Press(false);
        // HideAtOnce left the node inactive, so it is switched on before the movement starts.
        Node.SetActive(true);
        Play(OpenSeconds, Ease.OutBack, OnUpdateOpen, OnCompleteOpen);
        // Reports zero before mFadeInStart, so the dimming widget already has alpha 0 when it is
        // enabled. Handlers of this first update still see CloseIdle.
        OnUpdateOpen(0f);
        NowState = State.OpenBusy;
        mFadeInStart.Call();
        mOpenStart.Call();
    }

    public void Close()
    {
        if (NowState != State.OpenIdle) return;
        Play(CloseSeconds, Ease.OutQuad, OnUpdateClose, OnCompleteClose);
        OnUpdateClose(0f);
        NowState = State.CloseBusy;
        mCloseStart.Call();
    }

    public void CompleteOpen()
    {
        OnUpdateOpen(1f);
        OnCompleteOpen();
    }

    public void CompleteClose()
    {
        OnUpdateClose(1f);
        OnCompleteClose();
    }

    public void OnUpdateOpen(float value)
    {
        SetSize(value);
        mFadeUpdate.Call(value);
        mOpenUpdate.Call(value);
    }

    public void OnUpdateClose(float value)
    {
        // The closing tween also runs from 0 to 1, so it is turned round here: at 0.25 the size is
        // 0.75.
        SetSize(1f - value);
        mFadeUpdate.Call(1f - value);
        mCloseUpdate.Call(1f - value);
    }

    public void OnCompleteOpen()
    {
        // Set before the events, so that a handler of mOpened can already call Close.
        NowState = State.OpenIdle;
        mFadeFadeInComplete.Call();
        mOpened.Call();
    }

    public void OnCompleteClose()
    {
        HideAtOnce();
        // Also set before the events, so that a handler of mClosed can open the window again.
        NowState = State.CloseIdle;
        mFadeFadeOutComplete.Call();
        mClosed.Call();
    }

    void Play(float seconds, Ease ease, Action<float> onUpdate, Action onCompleted)
    {
        // Stops the earlier tween first, or two of them would write the same scale.
        mTweener?.Kill();
        mTweener = Tween.Value(0f, 1f, seconds, onUpdate).OwnedBy(this).With(ease).OnComplete(onCompleted);
    }

    void SetSize(float value)
    {
        FadeValue = value;
        Transform.LocalScale = new Vector3(value);
    }

    void HideAtOnce()
    {
        Transform.LocalScale = Transform.LocalScale with { X = 0f, Y = 0f };
        Node.SetActive(false);
    }
}

/// <summary>Dims the screen as far as a window is open.</summary>
public class WindowFadeBehaviour : CachableSceneComponent
{
    const int Width = 1300, Height = 700;

    [SceneField] WindowOpenCloseBehaviour mWindowOpenCloseBehaviour = null!;
    [SceneField] float mFadeAlpha = 0.5f;

    protected override void OnWake()
    {
        if (GetComponent<Widget>() is not { } widget) return;
        var window = mWindowOpenCloseBehaviour;
        window.mFadeUpdate += Show;
        window.mFadeInStart += () => widget.Enabled = true;
        // Enables the widget here too, because CompleteOpen can be called without Open, which
        // alone raises mFadeInStart.
        window.mFadeFadeInComplete += () => widget.Enabled = true;
        window.mFadeFadeOutComplete += () => widget.Enabled = false;
        widget.SetSize(Width, Height);
        widget.Enabled = false;
        Show(window.FadeValue);

        // Ease.OutBack overshoots, so the value is clamped: at 1.1 the window is larger than full
        // size, but alpha stays at mFadeAlpha.
        void Show(float value) => widget.Alpha = mFadeAlpha * Math.Clamp(value, 0f, 1f);
    }
}
