/*
 * Shows a mission in one of two states, cleared or still open, and hands the mission to the list's
 * owner when its button is pressed. SetItem stores the mission and the callback, then sets every
 * widget that depends on the state, so a row can be filled again with another mission. Choose
 * serves both buttons and leaves it to the owner to tell a reward from details.
 */
namespace Velda;

/// <summary>A mission in the list: what to do, how far it is, what it brings, and a button for the reward or the details.</summary>
public class PlayerMissionListItem : ScrollItemBehaviour
{
    [SceneField] SceneNode m_NewIcon = null!;
    [SceneField] Label m_TitleLabel = null!;
    [SceneField] SceneNode m_ClearIcon = null!;
    [SceneField] SceneNode m_NotClearIcon = null!;
    [SceneField] Label m_AmountLabel = null!;
    [SceneField] Label m_ProgressLabel = null!;
    [SceneField] ProgressBar m_ProgressBar = null!;
    [SceneField] RewardIcon m_Reward = null!;
    [SceneField] Label m_Limit = null!;

    /// <summary>Collects the reward.</summary>
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] UIButtonEvent m_DetailButton = null!;

    PlayerMissionDataWithMst? m_Mission;
    Action<PlayerMissionDataWithMst>? m_OnButton;

    protected override void OnWake()
    {
        // SetItem shows just one of the two buttons at a time, so a single handler is enough.
        m_Button.OnClick(Choose);
        m_DetailButton.OnClick(Choose);
    }

    /// <param name="onButton">Told of the mission when either of the buttons is pressed.</param>
    public void SetItem(PlayerMissionDataWithMst mission, Action<PlayerMissionDataWithMst> onButton)
    {
        (m_Mission, m_OnButton) = (mission, onButton);
        var isClear = mission.IsClear;
        GetComponent<SpriteWidget>()
            .SetSpriteName(isClear ? AtlasConst.CommonUI.shop_base_item_detail_sale : AtlasConst.CommonUI.shop_base_item_detail);
        // A cleared mission isn't marked as new, even if the player never read it.
        m_NewIcon.SetActive(!isClear && !mission.IsRead);
        m_ClearIcon.SetActive(isClear);
        m_NotClearIcon.SetActive(!isClear);
        m_Button.SetActive(isClear);
        m_DetailButton.SetActive(!isClear);
        m_TitleLabel.SetText(mission.MissionDetailTitle);
        m_ProgressLabel.SetText($"{mission.MissionNowCount:N0}/{mission.MissionGoalCount:N0}");
        // The cast comes before the division, so 3 of 4 gives 0.75 and not 0. Max guards against a
        // goal of 0, which would divide by zero.
        m_ProgressBar.Value = (float)mission.MissionNowCount / Math.Max(mission.MissionGoalCount, 1);
        // A cleared mission shows how long its reward can be collected, an open one how long it
        // can still be fulfilled.
        m_Limit.SetText(isClear
            ? ToText(SystemTextKey.PlayerMission_Reward_Limit, mission.MissionRewardLimitDateToString())
            : ToText(SystemTextKey.PlayerMission_Mission_Limit, mission.MissionLimitDateToString()));
        SetReward(mission.RewardType, mission.RewardId, mission.RewardAmount);
    }

    void SetReward(REWARD_TYPE type, uint id, uint amount)
    {
        // The amount stands below the icon.
        m_Reward.SetIcon(type, id, amount, type.HasDetail() ? () => DetailDialog.OpenSmartly(type, id, amount) : null,
            null, () => m_Reward.SetAmount(0, 0));
        // A single thing shows no number; from 2 upwards the label appears.
        m_AmountLabel.SetActive(amount > 1);
        m_AmountLabel.SetText(SystemTextKey.Common_ItemAmount, amount);
    }

    /// <summary>
    /// Both fields are empty until SetItem has run, so a row must be filled before it can be
    /// pressed.
    /// </summary>
    void Choose() => m_OnButton!(m_Mission!);

    /// <summary>No date, no text.</summary>
    static string ToText(SystemTextKey limit, string date) => date == "" ? "" : limit.ToText(date);
}
