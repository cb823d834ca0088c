/*
 * Shows the touch game's menu entry either as a plain title or, while it is locked, grayed out
 * with a countdown. Show decides the lock from the last play time, and each update of a locked
 * item works out the time left until SetLockUI(false) ends it.
 */
namespace Velda;

/// <summary>The item of the touch game. It counts down until the game is free again.</summary>
public class RoomMenuItem_Touchskinship : RoomMenuItem
{
    const int Minute = 60;

    [SceneField] SceneNode m_Title = null!;
    [SceneField] Label m_TimerLabel = null!;
    [SceneField] SceneNode m_LockSpr = null!;

    uint m_cycle;
    /// <summary>
    /// Show resets this to 0, a count that no locked time gives, so the first update always writes
    /// the label.
    /// </summary>
    long m_shownMinutes;

    public bool IsLock { get; private set; }

    public override void Show(Action onComp)
    {
        (m_cycle, m_shownMinutes) = (ConfigKey.TOUCH_SKINSHIP_CYCLE_TIME.ToUIntOrDefault(0), 0);
        SetLockUI(MngUserData.GetPlayerData.last_skinship_time != 0);
        if (IsLock) UpdateTime();
        base.Show(onComp);
    }

    protected override void OnUpdate()
    {
        if (IsLock) UpdateTime();
    }

    void UpdateTime()
    {
        var seconds = (long)MngUserData.GetRemainTime(MngUserData.GetPlayerData.last_skinship_time, m_cycle).TotalSeconds;
        // Rounds up, so 61 to 120 seconds all give 2 and the text is rewritten only once a minute.
        var minutes = (seconds + Minute - 1) / Minute;
        if (seconds <= 1) SetLockUI(false);
        else if (minutes != m_shownMinutes) (m_shownMinutes, m_TimerLabel.Text) = (minutes, SlayerSelectBadCondition.RemainText(seconds));
    }

    void SetLockUI(bool isLock)
    {
        IsLock = isLock;
        Button.SetGrayoutInChildren(isLock);
        m_TimerLabel.SetActive(isLock);
        m_LockSpr.SetActive(isLock);
        m_Title.SetActive(!isLock);
    }
}
