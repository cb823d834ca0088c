/*
 * Keeps one chosen count in step with the slider, the arrows and the price. The arrows go through
 * Choose, which clamps the count and moves the knob; dragging goes through Follow, which leaves
 * the knob alone where it can. Both end in Show, which stores the count that the confirm dialog
 * receives. After a sale this dialog closes too and passes OnSold along.
 */
namespace Velda;

/// <summary>Lets the player choose how many of a thing to sell, and shows what they bring.</summary>
public class ItemListSellDialog : StandardDialog
{
    const uint SELL_COUNT_MIN = 1;

    [SceneField] ItemIconUI m_ItemIcon = null!;
    [SceneField] Label m_ItemPosession = null!;
    [SceneField] Label m_ItemSellNum = null!;
    [SceneField] Label m_ItemSellPrice = null!;
    [SceneField] Slider m_Slider = null!;
    [SceneField] UIButtonEvent m_ArrowLeftBtn = null!;
    [SceneField] UIButtonEvent m_ArrowRightBtn = null!;
    [SceneField] UIButtonEvent m_SellBtn = null!;
    [SceneField] UIButtonEvent m_SellCancelBtn = null!;
    [SceneField] ItemListSellConfirmDialog m_ItemSellConfirmDialog = null!;

    IItemData m_Item = null!;
    uint m_SellCount;

    public Action? OnSold { get; set; }

    uint Most => m_Item.Amount;

    public void Open(IItemData item)
    {
        m_Item = item;
        Title = item.Name;
        m_ItemIcon.SetUI(item, ItemIconUI.ItemIconDisplay, null);
        m_ItemPosession.SetText(SystemTextKey.Common_ItemNum, Most);
        Choose(SELL_COUNT_MIN);
        Open();
    }

    protected override void SetUp()
    {
        m_SellCancelBtn.OnClick(() => Close());
        m_SellBtn.OnClick(() => m_ItemSellConfirmDialog.Open(m_Item, m_SellCount, () => Close(OnSold)));
        // At a count of 1 this asks for 0, which Choose lifts back to 1. As the count stays at 1
        // or more once a thing is open, the unsigned subtraction doesn't wrap.
        m_ArrowLeftBtn.OnClick(() => Choose(m_SellCount - 1));
        m_ArrowRightBtn.OnClick(() => Choose(m_SellCount + 1));
        m_Slider.Changed = Follow;
    }

    protected override void DoDestroy() => OnSold = null;

    /// <summary>The knob stays under the player's finger, except where it would mean nothing at all.</summary>
    void Follow(float share)
    {
        // The fraction is cut off: of 10 pieces, a share of 0.37 gives 3 and the knob stays at
        // 0.37. A share of 0.05 gives 0, so Choose sets the count to 1 and the knob to 0.1.
        var count = (uint)(Most * share);
        if (count >= SELL_COUNT_MIN) Show(count);
        else Choose(SELL_COUNT_MIN);
    }

    void Choose(uint count)
    {
        // Needs at least one piece, since Math.Clamp throws when the minimum is above the maximum.
        var chosen = Math.Clamp(count, SELL_COUNT_MIN, Most);
        // Without notice to Follow, which would work the count out again from a rounded share and
        // might arrive at one less.
        m_Slider.SetValue((float)chosen / Most, notifies: false);
        Show(chosen);
    }

    void Show(uint count)
    {
        m_SellCount = count;
        m_ItemSellNum.SetText(count);
        m_ItemSellPrice.SetText((ulong)m_Item.SellPrice * count);
        Enable(m_ArrowLeftBtn, count > SELL_COUNT_MIN);
        Enable(m_ArrowRightBtn, count < Most);
    }

    static void Enable(UIButtonEvent arrow, bool isEnabled) => arrow.SetGrayoutInChildren(!isEnabled, isEnabled);
}
