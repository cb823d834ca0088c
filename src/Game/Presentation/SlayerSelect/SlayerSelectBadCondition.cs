/*
 * Setup looks up a slayer's condition and either hides the node or fills it and refreshes it once.
 * After that OnUpdate refreshes gauge and time as long as mSickPeriod isn't 0, so this field is
 * both the full length of the gauge and the switch of the countdown. When no time is left,
 * UpdateUI ends the display through End, which clears the period and calls OnCompRecovery.
 */
namespace Velda;

/// <summary>Names a slayer's injury or illness and counts down to the recovery. Hidden for who is well.</summary>
public class SlayerSelectBadCondition : SceneComponent
{
    const int Minute = 60, Hour = 60;

    [SceneField] Label mSickName = null!;
    [SceneField] Label mRemainTimeText = null!;
    [SceneField] SpriteWidget mSickIcon = null!;
    [SceneField] SpriteWidget mGauge = null!;
    [SceneField] MenuTween mMenuTween = null!;
    CharaDataWithMst? mCharaData;

    /// <summary>Seconds; 0 while nothing is counted.</summary>
    uint mSickPeriod;
    /// <summary>
    /// The minutes last written, so that the text is built anew only when they change.
    /// </summary>
    long m_shownMinutes;

    public Action? OnCompRecovery { get; set; }

    /// <summary>A minute that has begun counts as a whole one.</summary>
    public static string RemainText(long seconds)
    {
        // 3,601 seconds make 61 minutes, shown as 1 and 01; 3,540 seconds make 59 and take the
        // short form.
        var minutes = MinutesOf(seconds);
        return minutes < Hour
            ? SystemTextKey.SlayerSelect_BadConditionRemainTime_mm.ToText(minutes)
            : SystemTextKey.SlayerSelect_BadConditionRemainTime_hhmm.ToText(minutes / Hour, $"{minutes % Hour:00}");
    }

    public void Setup(uint charaId)
    {
        mCharaData = MngCharaData.FindAtCharaId(charaId);
        if (mCharaData is not { } chara || chara.GetConditionRecoveryTime() <= 0
            || CharaConditionMstTable.FindRow(chara.ConditionId) is not { } row)
        {
            // No callback, since being well from the start is no recovery.
            End(null);
            return;
        }
        // A name for just this slayer and condition goes before the condition's general one.
        var own = CharaConditionNameMstTable.FirstOrDefault(name => name.CharaId == charaId && name.ConditionId == chara.ConditionId);
        mSickName.Text = own?.ConditionName ?? row.ConditionName;
        mSickIcon.SetSpriteName(
            row.CharaConditionType == CHARA_CONDITION_TYPE.ILL ? "quest_icon_slayer_illness" : "quest_icon_slayer_injury");
        mSickPeriod = row.SickPeriod;
        Node.SetActive(true);
        mMenuTween.ShowImmediately();
        UpdateUI(forceUpdate: true);
    }

    /// <summary>Nobody waits for its motions: another slayer, or a recovery, may cut them short.</summary>
    public void Show()
    {
        if (IsRunning) mMenuTween.Show(null);
    }

    public void Hide()
    {
        if (IsRunning) mMenuTween.Hide(null);
    }

    public void StopGauge() => mSickPeriod = 0;

    public void End(Action? callBack)
    {
        StopGauge();
        Node.SetActive(false);
        callBack.Call();
    }

    public void UpdateUI(bool forceUpdate)
    {
        var seconds = mCharaData?.GetConditionRecoveryTime() ?? 0;
        if (seconds <= 0)
        {
            End(OnCompRecovery);
            return;
        }
        // Moves on each call, before the check of the minutes: 1,800 seconds left of 3,600 fill
        // half.
        mGauge.FillAmount = (float)seconds / mSickPeriod;
        if (!forceUpdate && MinutesOf(seconds) == m_shownMinutes) return;
        m_shownMinutes = MinutesOf(seconds);
        mRemainTimeText.Text = RemainText(seconds);
    }

    protected override void OnUpdate()
    {
        if (mSickPeriod != 0) UpdateUI(forceUpdate: false);
    }

    /// <summary>
    /// Rounds up: 60 seconds give 1, 61 give 2, and 0 stays 0.
    /// </summary>
    static long MinutesOf(long seconds) => (seconds + Minute - 1) / Minute;
}
