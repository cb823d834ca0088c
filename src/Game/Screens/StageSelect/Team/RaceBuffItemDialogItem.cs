/*
 * Holds the state of one ticket kind, which is unused, used or reserved for purchase, and draws it
 * as a button. Setup finds the item, the stock and the shop lineup, and has to run before any
 * click because it also supplies the callbacks. Clicks that the stock can cover are settled here;
 * for others the dialog is asked through m_RequestPurchase, and agrees by calling SetPurchase.
 * Every change of state goes through SetSelect, which keeps flags, check mark and number in step.
 */
namespace Velda;

/// <summary>The place of one kind of ticket, or of the feather: the best that the player has, or else what the shop sells.</summary>
public class RaceBuffItemDialogItem : SceneComponent
{
    [SceneField] UIButtonEvent m_Button = null!;
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] Label m_ItemName = null!;
    [SceneField] Label m_PtValue = null!;
    [SceneField] SpriteWidget m_PtIcon = null!;
    [SceneField] SceneNode m_CheckMark = null!;
    [SceneField] SceneNode m_InvalidMark = null!;

    /// <summary>
    /// The stock when Setup ran. Selecting doesn't lower it; only the number on display is reduced.
    /// </summary>
    uint m_ItemAmount;
    bool m_IsInvalid;
    Action<RaceBuffItemDialogItem> m_NotifyClick = null!;
    Action<RaceBuffItemDialogItem> m_RequestPurchase = null!;

    [SceneField] public RACE_BUFF_ITEM_TYPE RaceBuffItemType { get; private set; }

    public ItemMst? ItemMst { get; private set; }
    public ShopLineupDataWithMst? ShopLineupData { get; private set; }
    public bool Uses { get; private set; }
    public bool Purchases { get; private set; }

    public bool IsSelected => Uses || Purchases;
    public uint UseAmount => IsFeather ? ConfigKey.JudgmentFeatherUseNum.ToUIntOrDefault(0) : 1;

    bool IsFeather => RaceBuffItemType == RACE_BUFF_ITEM_TYPE.JUDGMENT;
    bool IsEnough => m_ItemAmount >= UseAmount;

    public static string ShortNameOf(ItemMst item) => item.ItemName.Replace("チケット", "");

    public static void ShowTicket(SpriteWidget icon, ItemMst item)
    {
        // An item without an effect row, or without ticket icon names in it, shows its ordinary
        // icon.
        var effect = RaceBuffItemEffectMstTable.ByItemId.First(item.ItemId);
        icon.SetAtlasSprite(effect?.TicketIconAtlasName ?? item.IconAtlasName, effect?.TicketIconSpriteName ?? item.IconSpriteName,
            snap: false, null);
    }

    public void Setup(
        bool uses, bool purchases, bool canUseJudgmentFeather,
        Action<RaceBuffItemDialogItem> onClick, Action<RaceBuffItemDialogItem> onRequestPurchase)
    {
        (m_NotifyClick, m_RequestPurchase) = (onClick, onRequestPurchase);
        ItemMst = ChooseItem();
        Node.SetActive(ItemMst != null);
        // Past this point an item exists, which the other methods rely on when they use ItemMst
        // without a check.
        if (ItemMst is not { } item) return;
        m_ItemAmount = AmountOf(item);
        // Without a lineup the feather can be neither priced nor reserved.
        ShopLineupData = IsFeather ? null : ItemShop.Util.FindRaceBuffItemShopLineupData(item.ItemId);
        // Only the feather can be invalid: when the course doesn't admit it, or when fewer are
        // left than one use takes.
        m_IsInvalid = IsFeather && !(canUseJudgmentFeather && IsEnough);
        m_ItemName.SetText(ShortNameOf(item));
        ShowTicket(m_Icon, item);
        m_InvalidMark.SetActive(m_IsInvalid);
        m_Button.SetGrayout(m_IsInvalid);
        // Comes last because the number it shows depends on the stock and the lineup set above.
        SetSelect(uses, purchases);
    }

    public void SetPurchase() => SetSelect(uses: false, purchases: true);

    protected override void OnWake()
    {
        m_Button.OnClick(OnClickIcon);
        m_Button.OnLongPress(OnLongPressIcon);
    }

    static uint AmountOf(ItemMst item) => MngInventoryData.FindItemData(item.ItemId)?.Amount ?? 0;

    /// <summary>A rare ticket that the player has goes before an ordinary one.</summary>
    ItemMst? ChooseItem()
    {
        // Ordinary variants are sorted before rare ones, and FindLast searches from the end. With
        // three ordinary and one rare in stock the rare one is taken; with none of either, the
        // first ordinary one, so that the shop's offer can be shown. A kind without effect rows
        // falls back to the item table.
        var variants = RaceBuffItemEffectMstTable.Instance.Where(row => row.RaceBuffItemType == RaceBuffItemType)
            .OrderBy(static row => row.IsRareFlag).Select(static row => ItemMstTable.FindRow(row.ItemId)).NotNull().ToList();
        return variants.FindLast(static item => AmountOf(item) > 0) ?? variants.FirstOrDefault()
            ?? ItemMstTable.FirstOrDefault(item => item.RaceBuffItemType == RaceBuffItemType);
    }

    /// <summary>
    /// The two flags exclude each other; if both are asked for, neither is set.
    /// </summary>
    void SetSelect(bool uses, bool purchases)
    {
        (Uses, Purchases) = (uses && !purchases, purchases && !uses);
        m_CheckMark.SetActive(IsSelected);
        m_Button.SetSpriteName(IsSelected ? "common_button_5_on" : "common_button_5_off");
        // The price appears only when the stock is empty and the shop sells the item. Otherwise a
        // used ticket out of 3 shows 2. IsEnough guards the subtraction, as an unsigned amount
        // would wrap around below zero.
        if (m_ItemAmount == 0 && ShopLineupData is { } lineup) ShowPrice(lineup);
        else ShowAmount(Uses && IsEnough ? m_ItemAmount - UseAmount : m_ItemAmount);
    }

    void ShowPrice(ShopLineupDataWithMst lineup)
    {
        m_PtIcon.SetAtlasSprite(lineup.ConsumptionType.ToShopIconAtlasName(), lineup.ConsumptionType.ToShopIconSpriteName(),
            snap: false, null);
        m_PtValue.SetText(lineup.Price);
    }

    /// <param name="left">After the race.</param>
    void ShowAmount(uint left)
    {
        m_PtIcon.SetAtlasSprite(ItemMst!.IconAtlasName, ItemMst.IconSpriteName, snap: false, null);
        m_PtValue.SetText(IsFeather ? $"×{left}" : $"{left}");
        m_PtValue.Color = IsFeather && !IsEnough ? VeldaColor.Red : VeldaColor.White;
    }

    /// <summary>
    /// The order of the cases matters. A selected slot can be cleared even with no stock, which is
    /// how a reservation is withdrawn. Payment in BILLING_POINT is confirmed first, other
    /// currencies go straight to the dialog, and with neither stock nor lineup nothing happens.
    /// </summary>
    void OnClickIcon()
    {
        if (m_IsInvalid) Dialog.Tell(ItemMst!.ItemName, SystemTextKey.Judgment_FeatherCondition.ToText(UseAmount));
        else if (IsSelected || IsEnough)
        {
            SetSelect(uses: !IsSelected, purchases: false);
            m_NotifyClick(this);
        }
        else if (ShopLineupData is { ConsumptionType: CONSUMPTION_TYPE.BILLING_POINT } forOrbs) AskToSpend(forOrbs);
        else if (ShopLineupData != null) m_RequestPurchase(this);
    }

    void AskToSpend(ShopLineupDataWithMst lineup)
    {
        var currency = lineup.ConsumptionType.ToName();
        var message = SystemTextKey.RaceBuffItem_PurchaseDialog_Message.ToText(currency, lineup.Price, ShortNameOf(ItemMst!), currency);
        Dialog.Ask(SystemTextKey.RaceBuffItem_PurchaseDialog_Title.ToText(), message, () => m_RequestPurchase(this));
    }

    /// <summary>
    /// One above the panel's own order, so that the details are drawn over this dialog.
    /// </summary>
    void OnLongPressIcon() =>
        DetailDialog.Open(REWARD_TYPE.ITEM, ItemMst!.ItemId, 0, null, Node.GetComponentInParent<Panel>()!.SortingOrder + 1);
}
