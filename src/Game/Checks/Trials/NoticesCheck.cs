/*
 * Sets up two gift icons and two dialogs with sample data, then adds a button for each type of the
 * account window and one for the status.
 */
using UI;

namespace Velda.DebugCheck;

/// <summary>Two dialogs on accounts and the icon of a gift, which no screen shows at present.</summary>
public class NoticesCheck : DeskScene
{
    [SceneField] Q3IDLinkageConfirmWindow m_account = null!;
    [SceneField] Q3StatusDialog m_status = null!;
    [SceneField] UIGiftIcon[] m_gifts = [];

    protected override void SetUp()
    {
        // The scene must supply at least two icons, and the gift table at least one row.
        m_gifts[0].Setup(GiftMstTable.Instance.First(), UIGiftIcon.Display.All, null);
        m_gifts[1].Setup(GiftMstTable.Instance.Last(), UIGiftIcon.Display.Icon, null);
        m_gifts[1].ActivateMask(true, "贈答済み");
        m_account.TargetData = new("", "", "ミラ", icon: 1, rank: 42, (uint)UNIXTime.NowUnixTime, "よろしくお願いします");
        // Result is read when the window closes, so the log has the player's choice.
        m_account.mOnClosed += () => Log.Info($"{m_account.Result}");
        foreach (var type in Enum.GetValues<Q3IDLinkageConfirmWindow.WindowType>()) Buttons.Add($"{type}", () => m_account.Open(type));
        m_status.SetStatus(Q3idStatusMstTable.Instance.Last().Status);
        Buttons.Add("Status", () => m_status.Open());
    }
}
