namespace Velda;

/// <summary>
/// The base of every dialog: it pops in and out, keeps all buttons still meanwhile, and stands on the stack from which
/// the back key closes the top one. Its node is inactive while it is closed.
/// </summary>
public abstract class DialogBehaviour : SceneComponent
{
    const float SmallestStartScale = 0.8f;
    const float Duration = 0.1f;

    static readonly List<DialogBehaviour> ms_ActiveStack = [];

    /// <summary>A dialog takes touches now; for traces.</summary>
    public static event Action<DialogBehaviour>? Ready;

    /// <summary>Called at the end of the next opening only.</summary>
    public Action? mOpenedOnce;

    /// <summary>Called at the end of the next closing only.</summary>
    public Action? mClosedOnce;

    [SceneField] ScaleTween? mTweenScale;
    bool mIsBusy;
    bool m_isAwake;
    Panel? m_Panel;

    /// <summary>The opening starts.</summary>
    public event Action? mOnOpen;

    /// <summary>The opening has ended.</summary>
    public event Action? mOnOpened;

    /// <summary>The closing starts.</summary>
    public event Action? mOnClose;

    /// <summary>The closing has ended and the dialog is hidden.</summary>
    public event Action? mOnClosed;

    /// <summary>The dialogs that show, in the order in which they appeared.</summary>
    public static IReadOnlyList<DialogBehaviour> ActiveStack => ms_ActiveStack;

    public static bool ExistsActiveDialog => ms_ActiveStack.Exists(static dialog => dialog != null);

    /// <summary>True from the end of the opening to the end of the closing.</summary>
    public bool IsOpening { get; private set; }

    /// <summary>True from the start of the opening to the end of the closing.</summary>
    public bool IsShown => IsOpening || mIsBusy;

    [SceneField] public bool CannotCloseByAndroidBackKey { get; set; }

    public Panel? GetPanel => m_Panel;

    /// <summary>False while any button would disturb the dialog's opening or closing.</summary>
    public bool CanInput() => this == null || !IsRunning || !mIsBusy;

    public static int ClearNullReferenceInActiveStack() => ms_ActiveStack.RemoveAll(static dialog => dialog == null);

    protected override void OnWake()
    {
        m_isAwake = true;
        m_Panel = GetComponent<Panel>();
        if (mTweenScale == null) mTweenScale = GetComponent<ScaleTween>() ?? AddTween();
        mTweenScale.Enabled = false;
        mTweenScale.From =
            new Vector3(MathF.Max(SmallestStartScale, mTweenScale.From.X), MathF.Max(SmallestStartScale, mTweenScale.From.Y), 1f);
        mTweenScale.To = Vector3.One;
        mTweenScale.Duration = Duration;
        // The dialogs of a halted game open too.
        mTweenScale.IgnoresTimeScale = true;
        mTweenScale.Finished.Set(ComplatedScaling);
    }

    protected override void OnEnabled()
    {
        UIButtonEvent.msAlwaysAskIfCanInput += CanInput;
        ms_ActiveStack.Add(this);
        DoOnEnable();
    }

    protected override void OnDisabled()
    {
        DoOnDisable();
        ms_ActiveStack.Remove(this);
        UIButtonEvent.msAlwaysAskIfCanInput -= CanInput;
    }

    protected override void OnUpdate() => DoUpdate();

    protected override void OnDestroyed()
    {
        DoDestroy();
        mOpenedOnce = mClosedOnce = null;
        mOnOpen = mOnOpened = mOnClose = mOnClosed = null;
    }

    protected virtual void DoDestroy() { }
    protected virtual void DoUpdate() { }
    protected virtual void DoOnEnable() { }
    protected virtual void DoOnDisable() { }

    /// <summary>Ignored unless the dialog is closed.</summary>
    public void Open()
    {
        if (IsOpening || mIsBusy) return;
        if (!m_isAwake) WakeUp();
        mIsBusy = true;
        ReleaseScrollViews();
        mOnOpen.Call();
        mTweenScale!.PlayForward();
        mTweenScale.Sample();
        Node.SetActive(true);
    }

    /// <summary>Ignored, with the notice, unless the dialog is fully open.</summary>
    public void Close(Action? closedNotice = null)
    {
        if (!IsOpening || mIsBusy) return;
        mIsBusy = true;
        mClosedOnce += closedNotice;
        mOnClose.Call();
        mTweenScale!.PlayReverse();
    }

    public void OpenImmediately()
    {
        Open();
        SkipTween(1f);
    }

    public void CloseImmediately(Action? onCloseComplete = null)
    {
        Close(onCloseComplete);
        SkipTween(0f);
    }

    /// <summary>The back key was pressed while this dialog is the top one. False when it does not close it.</summary>
    public virtual bool CloseByAndroidBackKey()
    {
        if (CannotCloseByAndroidBackKey) return false;
        Close();
        return true;
    }

    public void ComplatedScaling()
    {
        mIsBusy = false;
        if (IsOpening) EndClosing();
        else EndOpening();
    }

    /// <summary>A dialog that stands hidden in its scene has not been set up before it opens first.</summary>
    void WakeUp()
    {
        Node.SetActive(true);
        Node.SetActive(false);
        if (!m_isAwake) throw new InvalidOperationException($"{Name} cannot open: a node above it is inactive");
    }

    void EndClosing()
    {
        Node.SetActive(false);
        IsOpening = false;
        CallAll(mOnClosed, ref mClosedOnce);
    }

    void EndOpening()
    {
        IsOpening = true;
        Ready?.Invoke(this);
        CallAll(mOnOpened, ref mOpenedOnce);
    }

    /// <summary>Empties the field first: whoever is called may open the dialog again, and fill the field for that time.</summary>
    static void CallAll(Action? always, ref Action? once)
    {
        var due = once;
        once = null;
        always.Call();
        due.Call();
    }

    ScaleTween AddTween()
    {
        var tween = Node.AddComponent<ScaleTween>();
        (tween.From, tween.Method) = (new Vector3(SmallestStartScale), TweenMethod.EaseOut);
        return tween;
    }

    void SkipTween(float factor) => RoutineUtils.CallWaitForOneFrame(() =>
    {
        if (this != null && mIsBusy) mTweenScale!.Factor = factor;
    });

    /// <summary>A drag that is under way below the dialog ends now.</summary>
    static void ReleaseScrollViews()
    {
        for (var i = 0; i < ScrollView.Live.Count; i++) ScrollView.Live[i].Press(false);
    }
}
