namespace Velda;

/// <summary>A mission of a course in a row: its lamp, what is to be done, and what it brings.</summary>
public class QuestResultUIMission : SceneComponent
{
    [SceneField] SpriteWidget m_SprClear = null!;
    [SceneField] AnimatorHandler m_ClearAnimation = null!;
    [SceneField] Label m_LblText = null!;
    [SceneField] RewardIcon m_RewardIcon = null!;
    [SceneField] Label m_Amount = null!;

    Action? m_NotifyAnimationComplete;
    bool m_Skips;

    /// <param name="isTower">The floors of the tower reward all their conditions together, not each.</param>
    public void Init(CourseDataWithMst courseData, int index, bool isTower = false)
    {
        var reward = isTower ? null : courseData.MissonRewardList.ElementAtOrDefault(index);
        var isUsed = index < courseData.RaceMission.Length && (isTower || reward != null);
        Show(isUsed ? courseData.MissonList.ElementAtOrDefault(index)?.MissionDetail : null,
            courseData.RaceMission.ElementAtOrDefault(index));
        if (m_LblText.Node.ActiveSelf && reward != null)
            SetRewardIcon(reward.CourseRewardType, reward.CourseRewardDetailId, reward.CourseRewardAmount);
    }

    /// <param name="turnsOffLamp">The mission was achieved just now, and <see cref="PlayClearProduction"/> lights its lamp.</param>
    public void InitForProduction(CourseDataWithMst courseData, int index, bool turnsOffLamp, bool isTower = false)
    {
        Init(courseData, index, isTower);
        if (turnsOffLamp) SetClearLamp(false);
    }

    /// <summary>One of today's challenges on a floor of the tower.</summary>
    public void InitChallenge(CourseDataWithMst courseData, int index)
    {
        var bonuses = EventCourseDetailMstTable.ByCourseId.First(courseData.CourseId)?.ChallengeBonusIdList ?? [];
        Show(index < bonuses.Length ? TowerEventUtil.ChallengeBonusMissionDetail(bonuses[index]) : null, isClear: false);
    }

    public void SetClearLamp(bool bClear) => ConvertUtils.ChangeOnOffName(m_SprClear, bClear);

    public void SetRewardIcon(REWARD_TYPE type, uint id, uint amount)
    {
        m_RewardIcon.SetActive(true);
        m_RewardIcon.SetIcon(type, id, 0, null, null, null);
        m_Amount.SetActive(amount > 1);
        m_Amount.SetText(SystemTextKey.Common_ItemAmount, amount);
    }

    public void PlayClearProduction(Action? onComplete)
    {
        m_NotifyAnimationComplete = onComplete;
        if (m_Skips)
        {
            SkipClearAnimation();
            return;
        }
        m_ClearAnimation.Play("Clear", SkipClearAnimation);
        SoundDataKey.SE0602.Play();
    }

    /// <summary>Also the natural end of the production.</summary>
    public void SkipClearAnimation()
    {
        m_Skips = true;
        m_ClearAnimation.SetActive(false);
        SetClearLamp(true);
        var waiting = m_NotifyAnimationComplete;
        m_NotifyAnimationComplete = null;
        waiting.Call();
    }

    /// <summary>Empty for a reward that has no plain icon.</summary>
    public static string GetRewardImageString(REWARD_TYPE type, uint id) => type switch
    {
        REWARD_TYPE.MONEY => "item_icon_gold",
        REWARD_TYPE.BILLING_POINT => "shop_icon_orb",
        REWARD_TYPE.ORB_PIECES => "shop_icon_orb_fragment",
        REWARD_TYPE.EQUIP => EquipMstTable.FindRow(id)?.IconSpriteName,
        REWARD_TYPE.MATERIAL => MaterialMstTable.FindRow(id)?.IconSpriteName,
        REWARD_TYPE.ITEM => ItemMstTable.FindRow(id)?.IconSpriteName,
        _ => null,
    } ?? "";

    /// <summary>Without a text the row is empty.</summary>
    void Show(string? text, bool isClear)
    {
        m_Skips = false;
        m_ClearAnimation.SetActive(false);
        m_RewardIcon.SetActive(false);
        m_Amount.SetActive(false);
        m_LblText.SetActive(text != null);
        m_SprClear.SetActive(text != null);
        m_LblText.SetText(text);
        SetClearLamp(isClear);
    }
}
