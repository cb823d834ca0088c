/*
 * Shows the gifts of one kind and passes taps and drags on to the screen. RegistEv has to come
 * first, as it supplies the stock and the callbacks; Setup then picks the kind and builds the
 * strip, which calls Fill for its cells. The cells report back here, and m_dragged holds the one
 * that is lifted, or null.
 */
namespace Velda;

/// <summary>The gifts of one tab, in a strip that scrolls sideways.</summary>
public class SlayerGiftItemList : SceneComponent
{
    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] Label mNoItemLabel = null!;

    SlayerGiftDataMgr m_stock = null!;
    List<GiftDataWithMst> mList = [];
    GIFT_TYPE mNowSelItemType = GIFT_TYPE.GOODS;
    Action<GiftDataWithMst>? mOnSelect, mOnBeginDrag;
    Action<Vector2>? mOnDrag;
    Action? mOnEndDrag;
    SlayerGiftItem? m_dragged;
    bool m_isEffectActive;

    /// <param name="onDrag">Told the place in the world.</param>
    public void RegistEv(
        SlayerGiftDataMgr stock, Action<GiftDataWithMst> onSelect,
        Action<GiftDataWithMst> onBeginDrag, Action<Vector2> onDrag, Action onEndDrag)
    {
        (m_stock, mOnSelect, mOnBeginDrag, mOnDrag, mOnEndDrag) = (stock, onSelect, onBeginDrag, onDrag, onEndDrag);
        mScrollUI.mInitializedItem = cell => Fill(cell.mValue);
    }

    public void Setup(GIFT_TYPE giftType, Action? onComp)
    {
        mNowSelItemType = giftType;
        SortAndResetUI(onComp);
    }

    /// <summary>From its beginning, in the stored order.</summary>
    public void SortAndResetUI(Action? onComp)
    {
        mList = m_stock.ItemList(mNowSelItemType, SaveDataManager.Instance.ListMenuSaveData.LoadSlayerGiftSortRule());
        mNoItemLabel.SetText(mList.Count == 0 ? SystemTextKey.SlayerGift_NoItemText.ToText() : "");
        mScrollUI.ClearAndCreate(mList.Count, onComp);
    }

    /// <summary>After a gift was given. The strip stays where it is unless one has run out.</summary>
    public void Refresh(Action onEnded)
    {
        // mList still holds the gifts as they were last listed, so one that has run out is found
        // here by its amount, even though the stock has already dropped it.
        if (mList.Exists(static gift => gift.Amount == 0))
        {
            SortAndResetUI(onEnded);
            return;
        }
        foreach (var cell in mScrollUI.List) Fill(cell);
        onEnded();
    }

    /// <summary>The lights of rare gifts are out while the screen comes and goes.</summary>
    public void SetActiveEffect(bool isActive)
    {
        m_isEffectActive = isActive;
        foreach (var cell in mScrollUI.List) Fill(cell);
    }

    public void ForceEndDrag()
    {
        // Pausing, leaving the screen and the end of a sideways drag come here too, often with
        // nothing lifted; the callback must not run then.
        if (m_dragged == null) return;

        m_dragged.IsLifted = false;
        m_dragged = null;
        mScrollUI.SetEnabled(true);
        mOnEndDrag.Call();
    }

    internal void Select(SlayerGiftItem cell) => mOnSelect.Call(cell.Gift);

    internal void BeginDrag(SlayerGiftItem cell)
    {
        // While one gift is lifted, a second finger can't lift another.
        if (m_dragged != null) return;

        (m_dragged, cell.IsLifted) = (cell, true);
        // Ends the press that the scroll view has already seen before turning it off, so that the
        // strip lets go of the finger.
        mScrollUI.UIScrollView!.Press(false);
        mScrollUI.SetEnabled(false);
        mOnBeginDrag.Call(cell.Gift);
    }

    internal void Drag(SlayerGiftItem cell, Vector2 world)
    {
        if (cell == m_dragged) mOnDrag.Call(world);
    }

    void Fill(SlayerGiftItem cell)
    {
        // A cell whose index lies beyond the list keeps what it shows.
        if (mList.ElementAtOrDefault(cell.Index) is not { } gift) return;

        cell.SetUI(this, gift, MngInventoryData.NewItemIds.Contains(gift.ItemId));
        cell.SetActiveEffect(m_isEffectActive);
    }

    public class ScrollUI : MultilineScrollUI<SlayerGiftItem>;
}
