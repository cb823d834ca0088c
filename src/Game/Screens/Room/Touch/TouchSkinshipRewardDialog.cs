/*
 * Lays out an icon for each reward, names them all in one message and calls back once the dialog
 * has closed.
 */
namespace Velda;

/// <summary>What the slayer has given the player after a touch game.</summary>
public class TouchSkinshipRewardDialog : StandardDialog
{
    [SceneField] Grid m_Grid = null!;
    [SceneField] RewardIcon m_RewardIcon = null!;
    [SceneField] UIButtonEvent m_OKButton = null!;
    [SceneField] Label m_Message = null!;

    /// <summary>Once: a game has only one end.</summary>
    public void Open(RewardData[] rewards, Action onCloseComplete)
    {
        // Icons are added and none are removed, so a second call would leave the earlier rewards
        // in the grid.
        foreach (var reward in rewards)
        {
            var icon = Instantiate(m_RewardIcon, m_Grid.Transform);
            icon.SetActive(true);
            // The details open one step above this panel's sorting order, so that this dialog
            // doesn't cover them.
            icon.SetIcon(reward, () => DetailDialog.OpenSmartly(
                (REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount, sortOrder: GetPanel!.SortingOrder + 1), null, null);
        }
        m_Grid.RequestReposition();
        m_Message.SetText(SystemTextKey.TouchSkinship_Reward_Dialog_Message, string.Concat(rewards.Select(NameOf)));
        mClosedOnce = onCloseComplete;
        Open();
    }

    protected override void SetUp() => m_OKButton.OnClick(() => Close());

    /// <summary>
    /// Each name gets brackets of its own, which is why the message can join them without a
    /// separator.
    /// </summary>
    static string NameOf(RewardData reward) =>
        SystemTextKey.Common_Brackets.ToText(
            RewardUtils.GetRewardName((REWARD_TYPE)reward.reward_type, reward.detail_id, isSupplement: false));
}
