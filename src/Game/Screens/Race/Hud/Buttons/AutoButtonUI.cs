/*
 * Turns taps on two race buttons into callbacks that their owner sets. The auto button keeps no
 * flag of its own: whether mButtonOn is active is the state, which Switch changes, the callback
 * receives and SaveAutoFlg writes to the options. The item button only passes its taps on.
 */
namespace Velda.Race;

/// <summary>Switches between playing and watching, and remembers the choice for the next race.</summary>
public sealed class AutoButtonUI : SceneComponent
{
    [SceneField] UIButtonEvent mAutoButtonEvent = null!;
    [SceneField] SceneNode mButtonOn = null!;

    /// <summary>Covers the course while a tap on it ends the watching.</summary>
    [SceneField] BarrageEvent mTapEvent = null!;
    Action<bool>? mAutoExecuteCallBack;

    public bool IsAutoOn => mButtonOn.ActiveSelf;

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    /// <summary>
    /// Set this before StartAutoButton, which reports the remembered choice through it; with no
    /// callback, only the look changes.
    /// </summary>
    public void SetExecuteEvent(Action<bool>? onSwitched) => mAutoExecuteCallBack = onSwitched;

    /// <summary>Begins as the last race ended.</summary>
    public void StartAutoButton() => Switch(Options.m_RaceAutoFlg);

    /// <summary>Only the look.</summary>
    public void SetAuto(bool isAutoOn) => mButtonOn.SetActive(isAutoOn);

    public void SetEnable(bool isEnable) => Node.SetActive(isEnable);

    public void SetButtonEnable(bool enable) => mAutoButtonEvent.SetEnableCollider(enable);

    public void OnForceClick()
    {
        // The look changes before the callback runs, and saving comes last, so what is stored is
        // the state the callback leaves behind.
        Switch(!IsAutoOn);
        SaveAutoFlg();
    }

    public void SaveAutoFlg()
    {
        Options.m_RaceAutoFlg = IsAutoOn;
        Options.Save();
    }

    /// <summary>
    /// Adds to the handlers already there, unlike SetExecuteEvent, which replaces its one.
    /// </summary>
    public void SetTapCancel(Action onTap) => mTapEvent.OnPreClickEvent += onTap;

    public void SetEnableCancel(bool enable) => mTapEvent.SetActive(enable);

    protected override void OnWake() => mAutoButtonEvent.OnClick(OnForceClick);

    void Switch(bool isAutoOn)
    {
        SetAuto(isAutoOn);
        mAutoExecuteCallBack?.Invoke(isAutoOn);
    }
}

/// <summary>Opens the bag of support items.</summary>
public sealed class ItemButtonUI : SceneComponent
{
    [SceneField] UIButtonEvent mItemButtonEvent = null!;
    Action? mItemExecuteCallBack;

    public event Action? mButtonTapEvent;

    public void SetExecuteEvent(Action? executeFunc) => mItemExecuteCallBack = executeFunc;

    public void SetEnable(bool isEnable) => mItemButtonEvent.SetGrayoutInChildren(!isEnable);

    public void SetEnableCollider(bool isEnable) => mItemButtonEvent.SetEnableCollider(isEnable);

    protected override void OnWake() => mItemButtonEvent.OnClick(() =>
    {
        // Listeners hear of the tap before the action runs.
        mButtonTapEvent.Call();
        mItemExecuteCallBack.Call();
    });
}
