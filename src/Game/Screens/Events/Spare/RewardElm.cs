/*
 * Draws a row that holds two halves, one for a reward of a point step and one for a band of ranks,
 * of which one is shown at a time. Each SetUI calls ShowHalf first, which stores the press action
 * and switches the halves, and then fills its own widgets. The buttons of both halves run that one
 * stored action, so it always belongs to the half shown last.
 */
namespace Velda;

/// <summary>A row of <see cref="RewardUI"/>: one reward for points, or a band of ranks.</summary>
public class RewardElm : ScrollItemBehaviour
{
    [SceneField] SceneNode m_PointObj = null!;
    [SceneField] RewardIcon m_RewardIcon_Point = null!;
    [SceneField] Label m_PointRewardNameLabelUI = null!;
    [SceneField] Label m_PointGetNumLabelUI = null!;
    [SceneField] Label m_PointLabelUI = null!;
    [SceneField] SpriteWidget m_PointGetSpriteUI = null!;
    [SceneField] UIButtonEvent m_GetBtn = null!;
    [SceneField] Label m_GetBtnLabelUI = null!;

    [SceneField] SceneNode m_RankObj = null!;
    [SceneField] Label m_RankLabelUI = null!;
    [SceneField] EventRewardSlots m_RankItemObj = null!;
    [SceneField] UIButtonEvent m_RankRewardCheckBtn = null!;

    Action? mOnPress;

    /// <summary>
    /// Takes one reward and the step that it belongs to. A step with several rewards fills several
    /// rows, which all show the same state of receipt.
    /// </summary>
    public void SetUI(EventRewardMst reward, EventRewardDataWithMst step, Action onReceive)
    {
        ShowHalf(m_PointObj, onReceive);
        m_RewardIcon_Point.SetIcon(reward.EventRewardType, reward.EventRewardDetailId, 0, null, null, null);
        m_PointRewardNameLabelUI.SetText(NameOf(reward.EventRewardType, reward.EventRewardDetailId));
        // A type without a unit leaves the amount blank, so a recipe shows no number, while 500 of
        // money shows 500 and its unit.
        m_PointGetNumLabelUI.SetText(UnitOf(reward.EventRewardType) is { } unit ? $"{reward.EventRewardAmount}{unit.ToText()}" : "");
        m_PointLabelUI.SetText(step.AchievePoint);
        m_PointGetSpriteUI.SetSpriteName(step.IsAchieved ? "event_achieved" : "event_achieved_non");
        // Greying follows IsAchieved, but taps follow CanReceive. A step that is achieved and
        // can't be received is thus not greyed, yet has the "off" picture and takes no taps.
        m_GetBtn.SetGrayoutInChildren(!step.IsAchieved, isColliderEnable: step.CanReceive);
        m_GetBtn.UISprite.SetSpriteName(step.CanReceive ? "common_button_11" : "common_button_11_off");
        // Receipt is tested first, so a received step says so whatever CanReceive is.
        m_GetBtnLabelUI.SetText(step.IsReceived ? SystemTextKey.Event_Reward_Get_Btn_Receipt
            : step.CanReceive ? SystemTextKey.Event_Reward_Get_Btn_Achieve
            : SystemTextKey.Event_Reward_Get_Btn_None);
    }

    public void SetUI(EventRankingRewardMst band, Action onCheck)
    {
        ShowHalf(m_RankObj, onCheck);
        m_RankLabelUI.SetText(RankingEventRewardListItem.RanksOf(band));
        m_RankItemObj.Show(RankingEventRewardListItem.RewardsOf(band), opensDetail: false, isSupplement: false);
    }

    /// <summary>
    /// Wired once for the life of the row. The handlers read mOnPress at the press, so filling the
    /// row again is enough to change what they do.
    /// </summary>
    protected override void OnWake()
    {
        m_GetBtn.OnClick(() => mOnPress.Call());
        m_RankRewardCheckBtn.OnClick(() => mOnPress.Call());
    }

    /// <summary>
    /// Expects one of the row's own two halves; any other node would hide both.
    /// </summary>
    void ShowHalf(SceneNode half, Action onPress)
    {
        mOnPress = onPress;
        m_PointObj.SetActive(half == m_PointObj);
        m_RankObj.SetActive(half == m_RankObj);
    }

    /// <summary>
    /// Cards and collections get a fixed word whatever their id, and a recipe's own name is set
    /// into a longer text. Types not listed take their name from RewardUtils.
    /// </summary>
    static string NameOf(REWARD_TYPE type, uint id) => type switch
    {
        REWARD_TYPE.MONEY => SystemTextKey.Event_Reward_Name_Money.ToText(),
        REWARD_TYPE.BILLING_POINT => SystemTextKey.Event_Reward_Name_Orb.ToText(),
        REWARD_TYPE.ORB_PIECES => SystemTextKey.Event_Reward_Name_Orb_Pieces.ToText(),
        REWARD_TYPE.CRIMSON_POINT => SystemTextKey.Event_Reward_Name_Crimson_Point.ToText(),
        REWARD_TYPE.EVENT_POINT => SystemTextKey.Event_Reward_Name_Event_Point.ToText(),
        REWARD_TYPE.RECIPE => SystemTextKey.Event_Reward_Name_Recipe.ToText(RewardUtils.GetRewardName(type, id, isSupplement: false)),
        REWARD_TYPE.CARD => "スピリット",
        REWARD_TYPE.COLLECTION => "スレイヤーからの贈り物",
        _ => RewardUtils.GetRewardName(type, id, isSupplement: false),
    };

    /// <summary>
    /// Null means that the amount isn't shown at all, which also holds for any type added without a
    /// case here.
    /// </summary>
    static SystemTextKey? UnitOf(REWARD_TYPE type) => type switch
    {
        REWARD_TYPE.MONEY => SystemTextKey.Event_Reward_Unit_GOLD,
        REWARD_TYPE.CRIMSON_POINT or REWARD_TYPE.EVENT_POINT => SystemTextKey.Event_Reward_Unit_PT,
        REWARD_TYPE.CARD => SystemTextKey.Event_Reward_Unit_MAI,
        REWARD_TYPE.BILLING_POINT or REWARD_TYPE.ORB_PIECES or REWARD_TYPE.EQUIP or REWARD_TYPE.MATERIAL or REWARD_TYPE.ITEM
            or REWARD_TYPE.GIFT or REWARD_TYPE.COLLECTION => SystemTextKey.Event_Reward_Unit_KO,
        _ => null,
    };
}
