namespace Velda;

/// <summary>
/// The button of every screen: it swells under the finger, pops, sounds and then acts. It tells clicks, long presses and
/// drags apart, and holds the gate through which dialogs and screens keep all buttons still.
/// </summary>
public partial class UIButtonEvent : CachableSceneComponent, IPressHandler, IClickHandler, IDragStartHandler, IDragHandler, IDragEndHandler
{
    const string ASSET_PATH_SETTINGS = "DataSheet/UIButtonSettings";

    /// <summary>Shorter steps of a finger are no drag.</summary>
    public static float GeneralDragDistance = 1f;

    static readonly UIButtonScalingParams s_generalScaling = new();
    static UIButtonSettings? msUIButtonSettings;

    readonly ReactiveProperty<bool> m_isPressed = new();
    readonly ElasticMover mElasticMover;
    ScrollView? mParentScrollView;
    IDisposable? m_heldClick;
    IDisposable? m_longPress;
    Subject<bool>? mOnBeginClickEvent;
    Subject<bool>? mOnClickEvent;
    Subject<bool>? mOnLongPressEvent;
    Action? m_OnClickOnceAction;
    long m_releasedFrame = -1;
    bool m_isDragged;
    bool m_isForced;

    /// <summary>The scale that the screen gives the button.</summary>
    Vector3 m_ownScale;

    public UIButtonEvent() => mElasticMover = new ElasticMover(Swell);

    [SceneField] public bool mCanPlaySE { get; set; } = true;
    [SceneField] public bool mCanScaleAnimation { get; set; } = true;

    /// <summary>Whether the button moves like most; else by its own values.</summary>
    [SceneField] public bool mUseGeneralScaleAnimation { get; set; } = true;
    [SceneField] public float DragScale { get; set; } = 1.03f;
    [SceneField] public float DropUpScale { get; set; } = 1.15f;
    [SceneField] public float DropDownScale { get; set; } = 1f;
    [SceneField] public float DragDuration { get; set; } = 0.06f;
    [SceneField] public float DropDuration { get; set; } = 0.15f;
    [SceneField] public float ScaleReduction { get; set; } = 0.7f;

    /// <summary>Names a set of own values in the shared settings.</summary>
    [SceneField] public UIButtonScalingType mScalingType { get; set; }
    [SceneField] public LocalSoundDataKey mLocalSoundKey { get; set; } = LocalSoundDataKey.SE0002;

    /// <summary>Sounds when there is no <see cref="mLocalSoundKey"/>.</summary>
    [SceneField] public SoundDataKey mSoundKey { get; set; } = SoundDataKey.NONE;

    /// <summary>Whether clicks and long presses hold the list around the button.</summary>
    [SceneField] public bool CanCancelScrollViewDrag { get; set; } = true;

    public ReadOnlyReactiveProperty<bool> mPressTrigger => m_isPressed;

    public event Action? OnBeginClickAction;
    public event Action? OnClickAction;

    /// <summary>Called by the next click only.</summary>
    public event Action? OnClickOnceAction { add => m_OnClickOnceAction += value; remove => m_OnClickOnceAction -= value; }
    public event Action? OnLongPressAction;
    public event Action? OnDragStarted;

    /// <summary>Told where in the world the finger is.</summary>
    public event Action<Vector2>? OnDraged;
    public event Action? OnDragEnded;

    // A button that nobody listens to neither pops nor sounds when it is clicked: the streams are made for the first listener.

    /// <summary>A click was accepted; its action follows after the animation.</summary>
    public Observable<bool> OnBeginClickEvent => mOnBeginClickEvent ??= new();

    public Observable<bool> OnClickEvent
    {
        get
        {
            mOnBeginClickEvent ??= new();
            return mOnClickEvent ??= new();
        }
    }

    public Observable<bool> OnLongPressEvent => mOnLongPressEvent ??= new();

    static UIButtonSettings Settings
    {
        get
        {
            if (msUIButtonSettings == null)
                msUIButtonSettings = Assets.Load<UIButtonSettings>(ASSET_PATH_SETTINGS) ?? new UIButtonSettings();
            return msUIButtonSettings;
        }
    }

    /// <summary>Refuses clicks but those that follow right after an accepted release.</summary>
    bool mBlocksClick => !m_isForced && m_releasedFrame != Clock.Frame;

    protected override void OnWake()
    {
        if (mScalingType != UIButtonScalingType.None && Settings.Find(mScalingType) is { } values) UseOwnScaling(values);
    }

    protected override void OnEnabled() => InitScale();

    protected override void OnDisabled()
    {
        EndPress();
        InitScale();
    }

    protected override void OnDestroyed()
    {
        if (m_heldClick is not null) ReleaseHeldClick();
        mElasticMover.Stop();
        mOnBeginClickEvent?.Dispose();
        mOnClickEvent?.Dispose();
        mOnLongPressEvent?.Dispose();
        OnBeginClickAction = OnClickAction = m_OnClickOnceAction = OnLongPressAction = null;
        mAskIfCanInput = mAskIfCanClick = mAskIfCanLongPress = null;
    }

    public void OnPress(bool isDown)
    {
        if (isDown)
        {
            if (!BlocksInput) BeginPress();
            return;
        }
        // A finger that lifts while the gate is closed clicks nothing, but it no longer presses either.
        if (m_isPressed.Value && !BlocksInput) m_releasedFrame = Clock.Frame;
        EndPress();
    }

    public void OnClick()
    {
        if (!BlocksClick) BeginClick();
    }

    public void OnDragStart()
    {
        if (BlocksInput) return;
        OnDragStarted.Call();
        m_isDragged = true;
    }

    public void OnDrag(Vector2 delta)
    {
        if (BlocksInput || delta.Length() < GeneralDragDistance || Pointer.Current is not { Camera: not null } contact) return;
        m_isDragged = true;
        var position = contact.WorldPosition;
        OnDraged.Call(new Vector2(position.X, position.Y));
    }

    public void OnDragEnd()
    {
        if (!m_isDragged) return;
        m_isDragged = false;
        OnDragEnded.Call();
    }

    /// <summary>The same as a click of the pointer.</summary>
    public void ForceOnClick() => OnClick();

    /// <summary>A click without a finger: only the gates can refuse it.</summary>
    public void ForceOnClickWithoutAnimation()
    {
        m_isForced = true;
        OnClick();
        m_isForced = false;
    }

    /// <summary>Forgets a press and a drag without telling of them.</summary>
    public void Reset()
    {
        m_isDragged = false;
        EndPress();
    }

    /// <summary>Takes up the scales that are set now.</summary>
    public void InitScale()
    {
        if (!mElasticMover.IsPlayingClick) mElasticMover.Reset();
        if (mUseGeneralScaleAnimation) MoveBy(s_generalScaling);
        else MoveBy(new UIButtonScalingParams
        {
            DragScale = DragScale,
            DropUpScale = DropUpScale,
            DropDownScale = DropDownScale,
            DragDuration = DragDuration,
            DropDuration = DropDuration,
            ScaleReduction = ScaleReduction,
        });
    }

    void Swell(float scale)
    {
        if (mElasticMover.Scale == 1f) m_ownScale = Transform.LocalScale;
        Transform.LocalScale = m_ownScale * scale;
    }

    void MoveBy(UIButtonScalingParams values)
    {
        (mElasticMover.DragScale, mElasticMover.DragDuration) = (values.DragScale, values.DragDuration);
        (mElasticMover.DropUpScale, mElasticMover.DropDownScale) = (values.DropUpScale, values.DropDownScale);
        (mElasticMover.DropDuration, mElasticMover.ScaleReduction) = (values.DropDuration, values.ScaleReduction);
    }

    void UseOwnScaling(UIButtonScalingParams values)
    {
        mUseGeneralScaleAnimation = false;
        (DragScale, DropUpScale, DropDownScale) = (values.DragScale, values.DropUpScale, values.DropDownScale);
        (DragDuration, DropDuration, ScaleReduction) = (values.DragDuration, values.DropDuration, values.ScaleReduction);
    }

    void BeginPress()
    {
        if (mOnLongPressEvent is { } listeners) WaitForLongPress(listeners);
        if (m_isPressed.Value) return;
        m_isPressed.Value = true;
        if (mCanScaleAnimation)
        {
            mElasticMover.SetButtonSize(TouchSize);
            mElasticMover.PlayDrag();
        }
        PlayPressSound();
    }

    void EndPress()
    {
        m_longPress?.Dispose();
        if (!m_isPressed.Value) return;
        m_isPressed.Value = false;
        if (mCanScaleAnimation) mElasticMover.PlayDragCancel();
        OnDragEnd();
    }

    Vector2 TouchSize => UIWidget is { } widget ? widget.Size : GetComponent<BoxArea>()?.Size ?? Vector2.Zero;

    void BeginClick()
    {
        if (mOnBeginClickEvent is not { } listeners) return;
        CancelScrollViewDrag();
        if (mOnClickEvent is not null) HoldClick();
        OnBeginClickAction.Call();
        listeners.OnNext(true);
    }

    /// <summary>The click waits for its animation; until then nothing else can be pressed.</summary>
    void HoldClick()
    {
        s_clicking = this;
        EnableScrollView(false);
        if (mCanScaleAnimation && !m_isForced) mElasticMover.PlayClick();
        msLastInputEventTime = Clock.RealNow;
        // Not an update of the component: the click counts even when the screen hides the button meanwhile.
        m_heldClick = Observable.EveryUpdate().Subscribe(_ =>
        {
            if (!mElasticMover.IsPlayingClick) Guard.Call(this, static button => button.DeliverClick());
        });
    }

    void ReleaseHeldClick()
    {
        m_heldClick?.Dispose();
        m_heldClick = null;
        s_clicking = null;
        EnableScrollView(true);
    }

    void DeliverClick()
    {
        ReleaseHeldClick();
        PlaySound();
        OnClickAction.Call();
        var once = m_OnClickOnceAction;
        m_OnClickOnceAction = null;
        once.Call();
        if (this != null) mOnClickEvent?.OnNext(true);
    }

    /// <summary>Counts only the time in which a long press would be taken, and no dialog has come over the button.</summary>
    void WaitForLongPress(Subject<bool> listeners)
    {
        var (seconds, finger) = (0f, Pointer.Current);
        m_longPress?.Dispose();
        m_longPress = Observable.EveryUpdate().Subscribe(_ =>
        {
            if (BlocksLongPress || finger?.Over != Node) return;
            seconds += Clock.Delta;
            if (seconds <= Settings.m_LongPressTime) return;
            m_longPress?.Dispose();
            Guard.Call(this, listeners, static (button, heard) => button.LongPress(heard));
        });
    }

    void LongPress(Subject<bool> listeners)
    {
        msLastInputEventTime = Clock.RealNow;
        PlaySound();
        CancelScrollViewDrag();
        OnLongPressAction.Call();
        listeners.OnNext(true);
    }

    void PlaySound()
    {
        if (!mCanPlaySE) return;
        if (mLocalSoundKey != LocalSoundDataKey.NONE) mLocalSoundKey.Play();
        else if (mSoundKey != SoundDataKey.NONE) mSoundKey.Play();
    }

    void PlayPressSound()
    {
        if (mCanPlaySE) LocalSoundDataKey.SE0002P.Play();
    }

    ScrollView? ParentScrollView =>
        mParentScrollView != null ? mParentScrollView : mParentScrollView = Node.GetComponentInParent<ScrollView>();

    void CancelScrollViewDrag()
    {
        if (CanCancelScrollViewDrag && ParentScrollView is { } view) view.Press(false);
    }

    void EnableScrollView(bool enabled)
    {
        if (CanCancelScrollViewDrag && ParentScrollView is { } view) view.Enabled = enabled;
    }
}
