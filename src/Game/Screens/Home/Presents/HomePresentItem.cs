/*
 * Shows one present and passes taps on to the list that owns it. SetItem stores the present with
 * its callbacks and fills the labels; the button and the icon read those fields only when they are
 * tapped. SetRarityEffect lets the list turn the icon's effect off and on while a detail dialog is
 * open.
 */
namespace Velda;

/// <summary>A present in the list of the present box.</summary>
public class HomePresentItem : ScrollItemBehaviour
{
    [SceneField] Label m_ItemName = null!;

    /// <summary>For what it was given.</summary>
    [SceneField] Label m_ItemInfo = null!;
    [SceneField] UIButtonEvent m_GetButton = null!;
    [SceneField] Label m_LimitDate = null!;
    [SceneField] RewardIcon m_RewardIcon = null!;
    [SceneField] Label m_Amount = null!;

    /// <summary>
    /// Null until the first SetItem; Type and the tap handlers count on it being set.
    /// </summary>
    PresentBox? m_Present;
    Action<PresentBox>? m_OnGetEvent;
    DetailDialog.Notices m_detailNotices = DetailDialog.Notices.None;

    REWARD_TYPE Type => (REWARD_TYPE)m_Present!.reward_type;

    /// <summary>
    /// Registered once, yet it reads the fields at each tap, so a cell that is given another
    /// present accepts the new one.
    /// </summary>
    protected override void OnWake() => m_GetButton.OnClick(() => m_OnGetEvent?.Invoke(m_Present!));

    /// <param name="detailNotices">What the list hears of the dialog that a tap on the icon opens.</param>
    public void SetItem(PresentBox present, Action<PresentBox> onGet, DetailDialog.Notices detailNotices)
    {
        (m_Present, m_OnGetEvent, m_detailNotices) = (present, onGet, detailNotices);
        var name = RewardUtils.GetRewardName(Type, present.detail_id, isSupplement: false);
        // Money carries its amount in the name, which is why GetAmountText leaves the other label
        // empty for it.
        m_ItemName.SetText(Type == REWARD_TYPE.MONEY ? $"{name}×{GroupedNumbers.Of(present.amount)}" : name);
        m_ItemInfo.SetText(present.message);
        // A limit_time of 0 means that the present doesn't lapse. The text is still set then, but
        // stays hidden.
        m_LimitDate.SetActive(present.limit_time != 0);
        m_LimitDate.SetText(SystemTextKey.PresentBoxLimit, UNIXTime.ToDateTime(present.limit_time).ToMiddleDateTimePattern());
        m_Amount.SetText(GetAmountText(Type, present));
        // The amount stands beside the icon.
        m_RewardIcon.SetIcon(present, Type.HasDetail() ? OpenDetail : null, null, () => m_RewardIcon.SetAmount(0, 0));
    }

    /// <summary>Effects would shine through a dialog that lies above.</summary>
    public void SetRarityEffect(bool isActive)
    {
        if (m_Present != null) m_RewardIcon.SetRarityEffect(m_RewardIcon.GetRarity(), isActive);
    }

    void OpenDetail()
    {
        // The detail dialog is ordered one above the panel that holds this cell: over a panel at
        // 10 it gets 11. Without a panel no order is passed.
        var panel = Node.GetComponentInParent<Panel>();
        DetailDialog.OpenSmartly(Type, m_Present!.detail_id, m_Present.amount, m_detailNotices,
            panel == null ? null : panel.SortingOrder + 1);
    }

    static string GetAmountText(REWARD_TYPE type, PresentBox present)
    {
        if (type == REWARD_TYPE.MONEY) return "";
        // An item that isn't in the table doesn't match the pattern and gets the ordinary count
        // text.
        var isTicket = type == REWARD_TYPE.ITEM && ItemMstTable.FindRow(present.detail_id) is { ItemType: ITEM_TYPE.TICKET };
        return (isTicket ? SystemTextKey.Common_TicketNum : SystemTextKey.Common_ItemNum).ToText(present.amount);
    }
}
