/*
 * Shows a list of rewards by opening the same dialog again for each. Open(list) queues a step per
 * reward, followed by an overflow notice if isGotoPresentBox is set, and the closing of one dialog
 * starts the next step. The caller's onClose is handed to the whole sequence, not to a single
 * dialog.
 */
namespace Velda;

/// <summary>Shows what reading an episode has earned, one reward after the other.</summary>
public class EpisodeReadRewardDialog : StandardDialog
{
    [SceneField] RewardIcon mRewardIcon = null!;
    [SceneField] Label mComment = null!;
    [SceneField] UIButtonEvent mOkButton = null!;

    public void Open(List<RewardData> rewardDatas, bool isGotoPresentBox, Action? onClose)
    {
        var steps = new SingleTask();
        foreach (var reward in rewardDatas)
        {
            steps.Add(ended => Show(reward, ended));
            if (isGotoPresentBox) steps.Add(ended => Dialog.RewardOverflow(reward, ended));
        }
        steps.Play(onClose);
    }

    protected override void SetUp() => mOkButton.OnClick(() => Close());

    /// <summary>
    /// This already happens at the first of several closings; the remaining rewards still appear
    /// because Open has captured each in its step.
    /// </summary>
    protected override void CloseEvent() => MngEpisodeData.ClearReadRewardData();

    protected override void ClosedEvent() => mRewardIcon.ReleaseIcon();

    void Show(RewardData reward, Action onClosed)
    {
        // Set before opening, so that closing this reward leads on to the next step.
        mClosedOnce = onClosed;
        Title = SystemTextKey.Episode_ReadReward_Title.ToText();
        var name = RewardUtils.GetRewardName((REWARD_TYPE)reward.reward_type, reward.detail_id, false);
        mComment.SetText(SystemTextKey.Episode_ReadReward_Comment, name, reward.amount);
        SoundDataKey.SE0119.Play();
        Open();
        mRewardIcon.SetIcon(reward, null, null, null);
    }
}
