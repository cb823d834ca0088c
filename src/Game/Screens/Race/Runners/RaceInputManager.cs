/*
 * Turns the press events of mInputEvent into a tap that is kept until someone reads it, a flag
 * that stays up while a press is held, and an optional callback run at the tap itself.
 * IsInputEnable gates all three. The tap guide runs apart from this: its timer advances only
 * through calls of CheckInputGuideUI, so that has to be called continually while a fighter may be
 * waiting.
 */
namespace Velda.Race;

/// <summary>The whole screen as one button: a tap strikes, holding guards. It shows a guide when the fighter waits for a tap.</summary>
public class RaceInputManager : CachableSceneComponent
{
    static readonly Vector3 OFFSET_POS = new(70f, 165f, 0f);

    [SceneField] BarrageEvent mInputEvent = null!;
    [SceneField] SceneNode? mManualAttackGuideUI;

    readonly EventTimer mGuideTimer = new(0f);
    Action? mOnTapEvent;
    bool mIsInput;
    bool mIsGuideUI;

    public bool IsInputEnable { get; private set; }
    public bool IsLongPress { get; private set; }

    /// <summary>Whether a tap is waiting. Asking takes it.</summary>
    public bool GetInputState()
    {
        var isWaiting = mIsInput;
        // Two taps before one call count as one, and a second reader gets false.
        ResetInputState();
        return isWaiting;
    }

    /// <summary>
    /// IsLongPress is raised even while input is disabled, so ask here rather than reading the
    /// flag.
    /// </summary>
    public bool GetLongPressSate() => IsInputEnable && IsLongPress;
    public void ResetInputState() => mIsInput = false;
    public void SetInputActive(bool flg) => mInputEvent.SetActive(flg);
    /// <summary>
    /// Null leaves the earlier callback in place.
    /// </summary>
    public void SetTapEvent(Action? onTap) => mOnTapEvent = onTap ?? mOnTapEvent;

    public void EnableInput(bool flg)
    {
        IsInputEnable = flg;
        // Only the held press is dropped; a tap already taken stays until it is read or reset.
        if (!flg) ForgetPress();
    }

    public void AllReset()
    {
        ForgetPress();
        ResetInputState();
    }

    public void DisableInputManager()
    {
        EnableInput(false);
        SetInputActive(false);
        ShowOffInputGuide();
        ResetInputState();
        mInputEvent.AllReset();
    }

    public void CheckInputGuideUI(PlayerCharacter chara)
    {
        // A banner would hide it on the highest lane. Against a charge a tap has its own moment, which this guide would spoil.
        if (!IsInputEnable || !chara.IsManualAttackState || mManualAttackGuideUI == null || ProductionManager.AnnounceUI.IsCommentaryUI
            || chara.BattleTarget is EnemyCharacter { IsChargeBreak: true }
            || Array.Exists(ProductionManager.CharacterManager.GetBossEnemys(), static enemy => enemy.IsChargeBreak))
        {
            ShowOffInputGuide();
            return;
        }
        // mIsGuideUI marks that the wait has begun, not that the guide is visible. Without it each
        // call would restart the timer and the guide would never appear.
        if (!mIsGuideUI) mGuideTimer.ReStart(RaceConfigDataManager.RaceSettings.ManualInputGuideTime);
        mIsGuideUI = true;
        mGuideTimer.Update();
        if (!mGuideTimer.IsEnd) return;
        mManualAttackGuideUI.SetLocalPosition(ProductionManager.Instance.GetWgtScreenPos(chara.Position) + OFFSET_POS);
        mManualAttackGuideUI.SetActive(true);
    }

    public void ShowOffInputGuide()
    {
        mIsGuideUI = false;
        mManualAttackGuideUI?.SetActive(false);
    }

    protected override void OnWake()
    {
        mInputEvent.SetupLongPressMode();
        mInputEvent.OnLongPressEvent += () => IsLongPress = true;
        mInputEvent.OnReleaseEvent += () => IsLongPress = false;
        mInputEvent.OnClickEvent += OnInput;
    }

    void ForgetPress()
    {
        mInputEvent.FlgReset();
        IsLongPress = false;
    }

    void OnInput()
    {
        if (!IsInputEnable) return;
        mIsInput = true;
        mOnTapEvent.Call();
    }
}
