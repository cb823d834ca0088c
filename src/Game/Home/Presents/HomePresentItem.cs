/*
 * Fills one row of the present list and reports a press of its button. SetItem stores the present
 * and the callback, then writes the texts and the icon; the click handler added on waking passes
 * that present on.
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

    PresentBox? m_Present;
    Action<PresentBox>? m_OnGetEvent;

    /// <summary>
    /// Added once and reads the fields at the click, so a later SetItem needs no new handler.
    /// Before the first SetItem a click does nothing.
    /// </summary>
    protected override void OnWake() => m_GetButton.OnClick(() => m_OnGetEvent?.Invoke(m_Present!));

    public void SetItem(PresentBox present, Action<PresentBox> onGet)
    {
        (m_Present, m_OnGetEvent) = (present, onGet);
        var type = (REWARD_TYPE)present.reward_type;
        var name = RewardUtils.GetRewardName(type, present.detail_id, isSupplement: false);
        m_ItemName.SetText(type == REWARD_TYPE.MONEY ? $"{name}x{present.amount}" : name);
        m_ItemInfo.SetText(present.message);
        // A limit_time of 0 means no limit: the date is still written, but hidden.
        m_LimitDate.SetActive(present.limit_time != 0);
        m_LimitDate.SetText(SystemTextKey.PresentBoxLimit, UNIXTime.ToDateTime(present.limit_time).ToMiddleDateTimePattern());
        m_Amount.SetText(GetAmountText(type, present));
        // The amount stands beside the icon.
        m_RewardIcon.SetIcon(present, null, null, () => m_RewardIcon.SetAmount(0, 0));
    }

    static string GetAmountText(REWARD_TYPE type, PresentBox present)
    {
        // Money already has its amount in the name, as in "Goldx500".
        if (type == REWARD_TYPE.MONEY) return "";
        // An item without a row in the table is counted like any other item.
        var isTicket = type == REWARD_TYPE.ITEM && ItemMstTable.FindRow(present.detail_id) is { ItemType: ITEM_TYPE.TICKET };
        return (isTicket ? SystemTextKey.Common_TicketNum : SystemTextKey.Common_ItemNum).ToText(present.amount);
    }
}
