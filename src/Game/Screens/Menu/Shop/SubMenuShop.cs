/*
 * Lists the shops in a scroll view and acts on the one that is tapped. The first Open asks the
 * server for the shops, and ShowShops then builds the rows; later calls keep those rows. A row
 * reports its shop id to OnClick, which opens the orb purchase, offers a stamina recovery or
 * offers more inventory room. Each offer first checks whether it would still be of use, and only
 * then asks the player.
 */
using ItemShop;
using static Velda.SubMenuExtension_Dialog;

namespace Velda;

/// <summary>The sub menu's shop: orbs, what orbs buy at once, and the legal pages about them.</summary>
public class SubMenuShop : SubMenuScreenBase
{
    public class ScrollUI : MultilineScrollUI<SubMenuShopItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] SubMenuExtension_Dialog m_ExtensionDialog = null!;
    [SceneField] UIButtonEvent m_SctlBtn = null!;
    [SceneField] UIButtonEvent m_AgreementBtn = null!;
    [SceneField] UIButtonEvent m_ActOnSettlementBtn = null!;

    /// <summary>The shops have been fetched during this visit of the sub menu.</summary>
    bool m_IsShopList;

    /// <summary>The server wouldn't name the shops: there is nothing to see here.</summary>
    public Action? OnUnavailable { get; set; }

    public override void Open()
    {
        base.Open();
        // Once the rows exist, only leftover scrolling is stopped. A refused request leaves
        // m_IsShopList false, so the next Open asks the server again.
        if (m_IsShopList) mScrollUI.ResetCurrentMomentum();
        else MngShopData.SendGetShopList(answer => Dialog.ResultCodeDialog(answer.ResultCode, ShowShops, OnUnavailable));
    }

    protected override void OnWake()
    {
        m_SctlBtn.OnClick(static () => Dialog.OpenLegal(SystemTextKey.Shop_SCTL_Url.ToText(), null));
        m_AgreementBtn.OnClick(static () => Dialog.OpenLegal(SystemTextKey.Shop_Agreement_Url.ToText(), null));
        m_ActOnSettlementBtn.OnClick(static () => Dialog.OpenLegal(SystemTextKey.Shop_ActOnSettlement_Url.ToText(), null));
    }

    void ShowShops()
    {
        m_IsShopList = true;
        NewLineupMarks.Announce();
        // A DispRank of 0 keeps a shop out of the list. Ranks 2, 0 and 1 give two rows, first the
        // shop of rank 1 and then that of rank 2.
        var shops = ShopMstTable.Instance.Where(static shop => shop.DispRank != 0).OrderBy(static shop => shop.DispRank).ToList();
        // Has to be set before ClearAndCreate makes the rows. The row index points into the same
        // filtered list whose count is passed below, so the two must stay together.
        mScrollUI.mInitializedItem = row => row.mValue.SetItem(shops[row.mIndex], OnClick);
        mScrollUI.ClearAndCreate(shops.Count);
    }

    void OnClick(uint shopId)
    {
        // Ids without a case do nothing when tapped, so a new shop in the table needs a case here
        // as well.
        switch (shopId)
        {
            case CShopId.SHOP_BILLING:
                BillingDialogManager.Open();
                break;
            case CShopId.RECOVER_STAMINA:
                OfferStamina()?.Open();
                break;
            case CShopId.ADD_INVENTORY_CARD:
                OfferRoom(ExtensionType.Spirit, REWARD_TYPE.CARD, SystemTextKey.Sprit_Extension_Title,
                    SystemTextKey.Sprit_Extension_NoExtension);
                break;
            case CShopId.ADD_INVENTORY_EQUIP:
                OfferRoom(ExtensionType.Equip, REWARD_TYPE.EQUIP, SystemTextKey.Equip_Extension_Title,
                    SystemTextKey.Equip_Extension_NoExtension);
                break;
        }
    }

    void OfferRoom(ExtensionType box, REWARD_TYPE held, SystemTextKey title, SystemTextKey isLargest)
    {
        // Compares the present limit with the highest possible one, not with the number of things
        // held. With a limit of 300 and a maximum of 300 the player is only told that 300 is the
        // largest.
        if (held.InventoryLimit() < held.InventoryMaxLimit()) m_ExtensionDialog.Open(box);
        else Dialog.Tell(title.ToText(), isLargest.ToText(held.InventoryLimit()));
    }

    /// <summary>
    /// Returns the dialog unopened, and OnClick opens it. Full stamina is checked before the
    /// balance, so a player who needs no recovery isn't sent to buy orbs.
    /// </summary>
    static CommonDialog? OfferStamina()
    {
        if (HeaderFooterManager.Instance.Stamina >= MngUserData.GetPlayerData.stamina_max)
            return TellOfStamina(SystemTextKey.Stamina_Recovery_MaxStamina);

        var cost = MngBillingAction.FindMst(BILLING_ACTION_TYPE.HEAL_STAMINA)?.BillingCost ?? 0;
        // A balance equal to the cost is enough: with a cost of 5, a player with 4 orbs is led to
        // the purchase and one with 5 gets the question.
        if (MngUserData.GetPlayerTotalBillingPoint < cost)
            return Dialog.CreateNoBillingDialog(null, BillingDialogManager.Open, isFade: true);
        var (title, question) = (SystemTextKey.Stamina_Recovery_Title.ToText(), SystemTextKey.Stamina_Recovery_Message.ToText(cost));
        return Dialog.CreateYesNoDialog(title, question, null, SendStaminaRecovery, isFade: true);
    }

    /// <summary>
    /// The success message hangs on the result code, so it appears only after the server has
    /// accepted the recovery.
    /// </summary>
    static void SendStaminaRecovery() => MngBillingAction.SendStaminaHeal(static result =>
        Dialog.ResultCodeDialog(result, static () => TellOfStamina(SystemTextKey.Stamina_Recovery_Success)?.Open(), null));

    static CommonDialog? TellOfStamina(SystemTextKey message) =>
        Dialog.CreateConfirmDialog(SystemTextKey.Stamina_Recovery_Title.ToText(), message.ToText(), null, isFade: true);
}

/// <summary>A shop in the sub menu's list.</summary>
public class SubMenuShopItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent m_Btn = null!;
    [SceneField] Label m_Label = null!;
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] SceneNode m_NewIcon = null!;

    Action<uint>? m_OnClickEvent;

    public uint ShopId { get; private set; }

    public void SetItem(ShopMst shop, Action<uint> onClick)
    {
        (ShopId, m_OnClickEvent) = (shop.ShopId, onClick);
        m_Label.SetText(shop.ShopName);
        m_NewIcon.SetActive(NewLineupMarks.HasNew(ShopId));

        // Each shows the item that does the same as its orbs.
        var item = BillingActionMstTable.FindRow(shop.ShopLineupId)?.ItemId ?? 0;
        // A shop without a billing action row, or whose row names no item, has item 0 and gets the
        // orb icon.
        UI.Icon.SetSprite(m_Icon, item == 0 ? UI.Icon.Type.BillingPoint : UI.Icon.Type.Item, item, null);
    }

    /// <summary>
    /// Registered once; the handler reads ShopId and m_OnClickEvent at the time of the tap, so
    /// SetItem can fill the row anew without adding a second handler.
    /// </summary>
    protected override void OnWake() => m_Btn.OnClick(() => m_OnClickEvent.Call(ShopId));
}
