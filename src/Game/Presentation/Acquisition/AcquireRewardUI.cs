/*
 * Shows rewards in a single dialog that is shared by all callers and filled anew each time. The
 * public methods build the title and message and reach the dialog through s_overlay, which loads
 * it on first use. For the tutorials, each reward becomes a task in a SingleTask that ends when
 * the player closes the dialog, so the next can reuse it.
 */
namespace Velda;

/// <summary>Presents what the player was given, one reward after another.</summary>
public class AcquireRewardUI : StandardDialog
{
    public const string ASSET_PATH = "UI/AcquireUI/AcquireRewardUI/AcquireRewardUI.blueprint";

    static readonly Overlay<AcquireRewardUI> s_overlay = new(ASSET_PATH);

    [SceneField] RewardIcon m_rewardIconUI = null!;
    [SceneField] Label m_messageUI = null!;
    [SceneField] UIButtonEvent m_closeButton = null!;

    /// <summary>Calls back when the presentation is there; at once when it was loaded before.</summary>
    public static void CreateInstance(Action? onCompleted) => s_overlay.Create(onCompleted);

    /// <param name="onCompleted">Called when the player has closed it.</param>
    public static void SetUI(string title, REWARD_TYPE rewardType, uint detailId, uint amount, Action? onCompleted) =>
        SetUI(title, MessageOf(SystemTextKey.AcquireRewardMessage0001, rewardType, detailId, amount),
            rewardType, detailId, amount, onCompleted);

    /// <summary>
    /// The callback is passed twice: Show keeps it for the closing, and the overlay calls it
    /// instead when the dialog can't be had, so that a row of rewards doesn't get stuck.
    /// </summary>
    public static void SetUI(string title, string message, REWARD_TYPE rewardType, uint detailId, uint amount, Action? onCompleted) =>
        s_overlay.Use(overlay => overlay.Show(title, message, rewardType, detailId, amount, onCompleted), onCompleted);

    /// <summary>For the end of the tutorial.</summary>
    public static void SetTutorialUI(Action? onCompleted)
    {
        var rewards = new SingleTask();
        // The task ends through closed, not when SetUI returns; otherwise the next reward would
        // overwrite this one.
        foreach (var row in TutorialRewardMstTable.Instance.Where(static row => row.TutorialId == TUTORIAL_ID.END))
            rewards.Add(closed => SetUI(SystemTextKey.AcquireRewardTitle0001.ToText(), row.RewardType, row.DetailId, row.Amount, closed));
        rewards.Play(onCompleted);
    }

    public static void SetSubTutorialUI(Action? onComplete)
    {
        var (rewards, title) = (new SingleTask(), SystemTextKey.AcquireRewardTitle0002.ToText());
        foreach (var row in SubTutorialRewardMstTable.Instance.Where(static row =>
            row.SubTutorialId == SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD))
        {
            // Built here rather than by the shorter SetUI, because this message uses another text
            // key.
            var message = MessageOf(SystemTextKey.AcquireRewardMessage0002, row.RewardType, row.DetailId, row.Amount);
            rewards.Add(closed => SetUI(title, message, row.RewardType, row.DetailId, row.Amount, closed));
        }
        rewards.Play(onComplete);
    }

    protected override void SetUp() => m_closeButton.OnClick(() => Close());

    void Show(string title, string message, REWARD_TYPE rewardType, uint detailId, uint amount, Action? onCompleted)
    {
        Title = title;
        m_messageUI.SetText(message);
        m_rewardIconUI.SetIcon(rewardType, detailId, amount, null, null, null);
        // Set before opening, and replaced at each showing, since the instance is the same.
        mClosedOnce = onCompleted;
        Open();
    }

    /// <summary>
    /// The text gets the reward's name as its first argument and the amount as its second.
    /// </summary>
    static string MessageOf(SystemTextKey key, REWARD_TYPE rewardType, uint detailId, uint amount) =>
        key.ToText(RewardUtils.GetRewardName(rewardType, detailId, isSupplement: false), amount);
}
