/*
 * Fills a dialog with the title, login count, name and icon of one login bonus reward, then opens
 * it and tells the caller when it closes.
 */
namespace Velda;

/// <summary>Shows one reward of a login bonus.</summary>
public class LoginBonusConfirmDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_CloseButtonEvent = null!;
    [SceneField] RewardIcon m_Icon = null!;
    [SceneField] Label m_Title = null!;
    [SceneField] Label m_GetItemName = null!;

    protected override void SetUp() => m_CloseButtonEvent.OnClick(() => Close());

    /// <param name="onClosed">Called when the player has seen it.</param>
    public void Open(LoginBonusDataWithMst bonus, LoginBonusRewardMst reward, Action onClosed)
    {
        Title = bonus.Mst.DialogTitle;
        m_Title.SetText(SystemTextKey.LoginBonusDays, reward.LoginCount);
        m_GetItemName.SetText(RewardUtils.GetRewardNameAmount(reward.RewardType, reward.DetailId, reward.Amount));
        m_Icon.SetIcon(reward, null, null, null);
        // Set before opening, so that the callback is in place whenever the button closes the
        // dialog.
        mClosedOnce = onClosed;
        Open();
    }
}
