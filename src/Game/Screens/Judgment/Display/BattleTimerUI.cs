/*
 * Shows the remaining time as text, colour and sound. SetUI takes the seconds from the clock,
 * writes the label, decides whether the warning is on and plays the tick. The tween runs from
 * OnWake onwards and reads mIsWarning at each update to colour the label.
 */
namespace Velda.Judgment;

/// <summary>The time that is left. Towards its end it throbs, and each second ticks.</summary>
public sealed class BattleTimerUI : CachableSceneComponent
{
    [SceneField] Label mLabel = null!;
    [SceneField] float mWarningTime;
    [SceneField] TweenBehaviour mTween = null!;
    [SceneField] Color mTweenColor = Color.White;
    [SceneField] Panel mSystemUIPanel = null!, mDialogUIPanel = null!, mTimerUIPanel = null!;

    /// <summary>The second at which it ticks next.</summary>
    float mTempSecondValue;
    bool mIsWarning;

    public void SetUI(float seconds)
    {
        // The casts cut off and do not round: 83.456 seconds give 01, 23 and 45.
        mLabel.SetText(SystemTextKey.JudgmentTimeFormat, Digits(seconds / 60f), Digits(seconds % 60f), Digits(seconds % 1f * 100f));
        mIsWarning = seconds <= mWarningTime;
        if (!mIsWarning)
        {
            // Time above the limit arms the ticks again, as when the clock is refilled after a
            // revival.
            mTempSecondValue = mWarningTime;
        }
        else if (mTempSecondValue >= mWarningTime || seconds >= 1f && seconds <= mTempSecondValue)
        {
            // With a limit of 10, the first call at 10 or less ticks and sets the next mark to 9,
            // so calls between 10 and 9 stay silent.
            SoundDataKey.SE3162.Play();
            mTempSecondValue--;
        }
    }

    /// <summary>After a loss the time may show among the dialogs.</summary>
    public void ChangeUIPanelSettings(JudgmentSceneState state)
    {
        var level = state == JudgmentSceneState.BATTLE_LOSE ? mDialogUIPanel : mSystemUIPanel;
        (mTimerUIPanel.SortingOrder, mTimerUIPanel.Depth) = (level.SortingOrder, level.Depth);
    }

    protected override void OnWake()
    {
        mTempSecondValue = mWarningTime;
        mTween.mOnUpdate = share => mLabel.Color = mIsWarning ? Color.Lerp(Color.White, mTweenColor, share) : Color.White;
        mTween.Play();
    }

    static string Digits(float value) => ((int)value).ToString("D2");
}
