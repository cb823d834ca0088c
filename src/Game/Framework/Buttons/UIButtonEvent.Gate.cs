namespace Velda;

public partial class UIButtonEvent
{
    /// <summary>After a click or a long press every button rests for so many seconds.</summary>
    const float INPUT_SLEEP_TIME = 0.1f;

    /// <summary>Nodes on these layers answer while dialogs open and screens change.</summary>
    const int FirstExemptLayer = 28, SecondExemptLayer = 31;

    static bool msExternalInputBlock;
    static UIButtonEvent? s_clicking;
    static double msLastInputEventTime = double.NegativeInfinity;

    /// <summary>Asked before any button reacts to anything.</summary>
    public static event Func<bool>? msAlwaysAskIfCanInput;

    /// <summary>Asked before any button takes a click.</summary>
    public static event Func<bool>? mAlwaysAskIfCanClick;

    /// <summary>Asked before any button takes a long press.</summary>
    public static event Func<bool>? msAlwaysAskIfCanLongPress;

    /// <summary>Screens write false at the start of a transition and true at its end.</summary>
    public static bool AlwaysInputEnable { set => msExternalInputBlock = !value; }

    /// <summary>Errors can be answered all the same: the screen may be waiting for the request that has failed.</summary>
    static bool IsClosedByScreen => msExternalInputBlock && !ErrorDialogManager.IsShowing;

    public static bool AlwaysBlocksInput => msInternalInputBlock || IsClosedByScreen || !IsCan(msAlwaysAskIfCanInput);
    public static bool AlwaysBlocksClick => AlwaysBlocksInput || !IsCan(mAlwaysAskIfCanClick);
    public static bool AlwaysBlocksLongPress => AlwaysBlocksInput || !IsCan(msAlwaysAskIfCanLongPress);

    /// <summary>While a click waits for its animation to end, no other button reacts.</summary>
    static bool msInternalInputBlock => s_clicking is not null;

    static bool IsResting => Clock.RealNow - msLastInputEventTime < INPUT_SLEEP_TIME;

    /// <summary>False at the first predicate that says so.</summary>
    public static bool IsCan(Func<bool>? predicates)
    {
        foreach (var predicate in Delegate.EnumerateInvocationList(predicates))
            if (!predicate()) return false;
        return true;
    }

    public Func<bool>? mAskIfCanInput { get; set; }
    public Func<bool>? mAskIfCanClick { get; set; }
    public Func<bool>? mAskIfCanLongPress { get; set; }

    /// <summary>Its click waits for the end of its animation.</summary>
    internal bool IsClicking => ReferenceEquals(s_clicking, this);

    /// <summary>A tap that began now would not count; screens bind their buttons when they have loaded.</summary>
    internal bool IsDeaf =>
        BlocksInput || IsResting || !IsCan(mAlwaysAskIfCanClick) || mOnBeginClickEvent is null && !SceneBase.IsLoadedAll;

    public bool BlocksInput =>
        !IsExempt && (IsClosedByScreen || !IsCan(msAlwaysAskIfCanInput)) || msInternalInputBlock || !IsCan(mAskIfCanInput) || IsResting;

    public bool BlocksClick => BlocksInput || mBlocksClick || m_isDragged || !IsCan(mAlwaysAskIfCanClick) || !IsCan(mAskIfCanClick);

    public bool BlocksLongPress => BlocksInput || m_isDragged || !IsCan(msAlwaysAskIfCanLongPress) || !IsCan(mAskIfCanLongPress);

    bool IsExempt => Node.Layer is FirstExemptLayer or SecondExemptLayer;
}
