/*
 * Shows name, count and price of a sale and sends it when the player agrees. If the proceeds would
 * lift the player's money over its limit, a further question comes before Sell. After a successful
 * answer the dialog announces the sale, closes itself and calls the onSold that Open was given.
 */
namespace Velda;

/// <summary>Shows a sale once more before it happens, and makes it.</summary>
public class ItemListSellConfirmDialog : StandardDialog
{
    [SceneField] Label m_Item_Name = null!;
    [SceneField] Label m_DisposalCount = null!;
    [SceneField] Label m_DisposalPrice = null!;
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;

    IItemData m_Item = null!;
    uint m_Count;
    Action? m_OnSold;

    /// <summary>
    /// Widened before the multiplication, as the product can outgrow a uint: 100,000 pieces at
    /// 50,000 make 5,000,000,000.
    /// </summary>
    ulong Price => (ulong)m_Item.SellPrice * m_Count;

    public void Open(IItemData item, uint count, Action onSold)
    {
        (m_Item, m_Count, m_OnSold) = (item, count, onSold);
        m_Item_Name.SetText(item.Name);
        m_DisposalCount.SetText(SystemTextKey.Common_ItemNum, count);
        m_DisposalPrice.SetText(Price);
        Open();
    }

    protected override void SetUp()
    {
        m_CancelBtn.OnClick(() => Close());
        m_OkBtn.OnClick(() =>
        {
            // Checked at the tap, against the money held at that moment. Landing exactly on the
            // limit loses nothing and isn't asked about: 900 plus 100 passes at a limit of 1,000,
            // but not at 999.
            if (MngUserData.GetPlayerData.money + Price > REWARD_TYPE.MONEY.InventoryLimit()) AskToLoseMoney();
            else Sell();
        });
    }

    void AskToLoseMoney() =>
        Dialog.Ask(SystemTextKey.Item_Sell_MoneyOverflow_Dialog_Title, SystemTextKey.Item_Sell_MoneyOverflow_Dialog_Message, Sell);

    void Sell()
    {
        var sale = new SellItemInventoryData((uint)TabOf(m_Item), new SellItemData(m_Item.ItemUniqueId, m_Count));
        MngInventoryData.SendSellItem(sale, answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            SoundDataKey.SE0202.Play();
            Dialog.CreateDialog(SystemTextKey.Item_Sell_Confirm_Dialog_Title.ToText(),
                SystemTextKey.Item_Sell_Confirm_Dialog_Message.ToText(m_Item.Name),
                LocalTextKey.Ok.ToText(), null, null, null, isFade: true)?.Open();
            Close();
            m_OnSold.Call();
        }, null));
    }

    /// <summary>Both kinds of material go by the same name.</summary>
    static TAB_TYPE TabOf(IItemData item) => item switch
    {
        ItemDataWithMst => TAB_TYPE.ITEM,
        GiftDataWithMst => TAB_TYPE.GIFT,
        _ => TAB_TYPE.MATERIAL_EQUIP,
    };
}
