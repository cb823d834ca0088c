/*
 * Shows received rewards in one of two layouts, picked by the length of the array given to Open.
 * Exactly one reward fills the icon and its message, while any other count, zero included, becomes
 * lines of text in the scroll view. Open sets the closing callback, the title and the layout anew
 * on each call, and SetUp ties the OK button to closing.
 */
namespace Velda;

/// <summary>Tells what has just been received: one reward with its icon, several as a list of sums.</summary>
public class EventRewardGetDialog : StandardDialog
{
    [SceneField] SceneNode m_RewardDetailObj = null!;
    [SceneField] SceneNode m_ScrollViewObj = null!;
    [SceneField] ScrollView m_ScrollView = null!;
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] RewardIcon m_Reward = null!;
    [SceneField] Label m_ScrollLabel = null!;
    [SceneField] Label m_RewardDetailMessage = null!;

    public void Open(EventRewardMst[] rewards, EVENT_TYPE eventType, EVENT_REWARD_ACHIEVE_TYPE achieveType, Action? onClosed)
    {
        mClosedOnce = onClosed;
        Open();
        Title = (eventType == EVENT_TYPE.RANKING_EVENT ? SystemTextKey.Event_Reward_Dialog_Title_Ranking
            : achieveType == EVENT_REWARD_ACHIEVE_TYPE.TEAM ? SystemTextKey.Event_Reward_Dialog_Title_Team
            : SystemTextKey.Event_Reward_Dialog_Title_Person).ToText();
        m_RewardDetailObj.SetActive(rewards.Length == 1);
        m_ScrollViewObj.SetActive(rewards.Length != 1);
        // The pattern matches an array of exactly one, the same test that switched the two nodes
        // above, so the three must change together.
        if (rewards is [var reward]) ShowOne(reward.EventRewardType, reward.EventRewardDetailId, reward.EventRewardAmount);
        else ShowAll(rewards);
    }

    protected override void SetUp() => m_OkBtn.OnClick(() => Close());

    void ShowOne(REWARD_TYPE type, uint id, uint amount)
    {
        m_Reward.SetIcon(type, id, amount, null, null, null);
        m_RewardDetailMessage.SetText(SystemTextKey.Event_Reward_Dialog_Comment.ToText(RewardUtils.GetRewardName(type, id, true), amount));
        SoundDataKey.SE0119.Play();
    }

    void ShowAll(EventRewardMst[] rewards)
    {
        // Rows of the same type and id become one line: amounts of 100 and 200 show as 300. Lines
        // follow the first appearance of each pair, and the sum is a long, so it may exceed a
        // uint.
        var lines = rewards.GroupBy(static row => (Type: row.EventRewardType, Id: row.EventRewardDetailId))
            .Select(static same => LineOf(same.Key.Type, same.Key.Id, same.Sum(static row => row.EventRewardAmount)));
        m_ScrollLabel.SetText(SystemTextKey.Event_Reward_Dialog_Comment_All.ToText(string.Join('\n', lines)));
        RoutineUtils.CallWaitForSeconds(this, 0f, m_ScrollView.ResetPosition);
    }

    static string LineOf(REWARD_TYPE type, uint id, long sum)
    {
        var name = RewardUtils.GetRewardName(type, id, isSupplement: type != REWARD_TYPE.RECIPE);
        // A sum of 1500 gives "1,500" before the name for money and "×1,500" after it by default,
        // with the separator of the current culture. Recipes and proofs drop the sum.
        return type switch
        {
            REWARD_TYPE.RECIPE => SystemTextKey.PlayerMission_RecipeName.ToText(name),
            REWARD_TYPE.MONEY => $"{sum:N0}{name}",
            REWARD_TYPE.PROOF => name,
            _ => $"{name}×{sum:N0}",
        };
    }
}
