/*
 * Shows an item with the count to be used and the count owned, and reports the answer through one
 * of two callbacks. The buttons only record the choice and close; the callback is chosen after
 * that.
 */
namespace Velda;

/// <summary>Asks whether some of a thing may be used up.</summary>
public class UseConfirmDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] Label m_Comment = null!;
    [SceneField] Label m_UseCount = null!;
    [SceneField] Label m_OwnedCount = null!;
    [SceneField] RewardIcon m_Icon = null!;

    /// <summary>With places for the number and its unit.</summary>
    [SceneField] string m_UseFormat = "{0}{1}", m_OwnedFormat = "{0}{1}";

    /// <summary>
    /// Reset by each opening, so that closing by any way but the OK button counts as a cancel.
    /// </summary>
    bool m_isOk;

    public void Open(string title, string comment, REWARD_TYPE type, uint id, uint useCount,
        uint ownedCount, string unit, Action? onOk, Action? onCancel)
    {
        (Title, m_Comment.Text, m_isOk) = (title, comment, false);
        m_UseCount.SetText(m_UseFormat, useCount, unit);
        m_OwnedCount.SetText(m_OwnedFormat, ownedCount, unit);
        m_Icon.SetIcon(type, id, 0, null, null, null);
        // The lambda reads the flag at closing time, when the answer is known.
        mClosedOnce = () => (m_isOk ? onOk : onCancel).Call();
        Open();
    }

    protected override void SetUp()
    {
        m_CancelButton.OnClick(() => Close());
        m_OkButton.OnClick(() =>
        {
            m_isOk = true;
            Close();
        });
    }
}
