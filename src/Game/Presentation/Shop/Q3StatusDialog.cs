/*
 * Fills its labels and icon from the table row of one status. SetStatus doesn't open the dialog,
 * so the caller does both; the sound waits for OpenedEvent.
 */
namespace Velda;

/// <summary>Announces one status that the player has reached, with its reward.</summary>
public class Q3StatusDialog : StandardDialog
{
    [SceneField] Label m_StatusUpLabel = null!;
    [SceneField] Label m_RewardLabel = null!;
    [SceneField] RewardIcon m_RewardIcon = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;

    public void SetStatus(uint status)
    {
        // There is no branch for a status without a row, so pass one that the table holds.
        var row = Q3idStatusMstTable.Require(status);
        m_StatusUpLabel.SetText(SystemTextKey.Q3_StatusUp, row.Q3idStatusName);
        m_RewardIcon.SetIcon(row, null, null, null);
        m_RewardLabel.SetText(RewardUtils.GetRewardName(row.RewardType, row.DetailId, isSupplement: false));
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());

    protected override void OpenedEvent() => SoundDataKey.SE0111.Play();
}
