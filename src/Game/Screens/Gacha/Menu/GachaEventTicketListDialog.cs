/*
 * Shows one row for each ticket gacha and hands the gacha of a tapped row to the caller's
 * callback. Open only stores the row count and the row initializer; the rows are created in
 * OpenedEvent and cleared in ClosedEvent. A row's Setup stores its gacha and callback, which the
 * handlers wired in OnWake use later.
 */
using UI;

namespace Gacha;

/// <summary>Lists the player's tickets for ticket gachas. It stays open below the confirmation of a draw.</summary>
public class GachaEventTicketListDialog : StandardDialog
{
    public class Scroll : MultilineScrollUI<GachaEventTicketListDialogItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] UIButtonEvent m_CloseButton = null!;

    /// <summary>
    /// Carries the count from Open to OpenedEvent, where the rows are created.
    /// </summary>
    int m_Count;

    public void Open(IReadOnlyList<GachaDataWithMst> gachas, Action<GachaDataWithMst> requestGacha)
    {
        m_Count = gachas.Count;
        // Has to be set before the rows are created, since it fills them by their index in this
        // call's list.
        m_Scroll.mInitializedItem = row => row.mValue.Setup(gachas[row.mIndex], requestGacha);
        Frame!.FitToRows(m_Count);
        Open();
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());

    protected override void OpenedEvent() => m_Scroll.ClearAndCreateExactly(m_Count);

    protected override void ClosedEvent() => m_Scroll.Clear(null);
}

/// <summary>A ticket in the list.</summary>
public class GachaEventTicketListDialogItem : ScrollItemBehaviour
{
    [SceneField] SpriteWidget m_TicketIcon = null!;
    [SceneField] Label m_TicketCount = null!;
    [SceneField] Label m_TicketName = null!;
    [SceneField] Label m_TicketDescription = null!;
    [SceneField] UIButtonEvent m_DetailButton = null!;
    [SceneField] UIButtonEvent m_Button = null!;

    GachaDataWithMst m_GachaData = null!;
    Action<GachaDataWithMst>? m_RequestGacha;

    public void Setup(GachaDataWithMst gachaData, Action<GachaDataWithMst> requestGacha)
    {
        (m_GachaData, m_RequestGacha) = (gachaData, requestGacha);
        // The gacha has to be one with ticket data, as the result is used without a null check.
        var ticket = Util.GetTicketItemData(gachaData)!;
        Icon.SetSprite(m_TicketIcon, Icon.Type.Item, ticket.ItemId, null);
        m_TicketCount.SetText(SystemTextKey.Common_TicketNum, ticket.Amount);
        m_TicketName.SetText(ticket.Mst.ItemName);
        m_TicketDescription.SetText(ticket.Mst.ItemDetail);
    }

    protected override void OnWake()
    {
        // The fields are read at the tap, so a row that is set up again asks for its latest gacha
        // without a new handler.
        m_Button.OnClick(() => m_RequestGacha.Call(m_GachaData));
        m_DetailButton.OnClick(() => Util.OpenLineup(m_GachaData));
    }
}
