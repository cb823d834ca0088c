namespace Velda;

/// <summary>
/// A list of spirit cards with all that such lists share: count and capacity, the status button, sorting and filtering, the marks of
/// what is new, and the detail behind a long press. Its owner says which cards there are, marks them and hears of taps.
/// </summary>
public class CardGrid : SceneComponent
{
    public class ScrollUI : MultilineScrollUI<SpiritScrollItemUI>;

    /// <summary>Which cards the counter counts.</summary>
    public enum Counting
    {
        Box,
        Offered,

        /// <summary>Those that the filter lets through.</summary>
        Listed,
    }

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] StatusCycle mStatus = new();
    [SceneField] Label mHaveCountUI = null!;
    [SceneField] Label mMaxCountUI = null!;
    [SceneField] Label mEmptyUI = null!;
    [SceneField] UIButtonEvent mSortButton = null!;
    [SceneField] CardSortDialogUI mCardSortDialogUI = null!;

    /// <summary>The name under which the rule of sorting is saved.</summary>
    [SceneField] string mMenuName = "";
    [SceneField] CardSortDialogUI.MODE mSortMode;
    [SceneField] bool mOpensDetailOnLongPress = true;
    [SceneField] bool mShowsLuck = true;
    [SceneField] Counting mCounts;

    List<CardDataWithMst> m_all = [];
    List<CardDataWithMst> mList = [];
    bool m_isSetUp;
    bool m_showsEffects = true;

    /// <summary>
    /// Adds the owner's marks each time that a cell has been filled. Cells are recycled: it goes by the cell's card alone.
    /// </summary>
    public Action<SpiritScrollItemUI>? Mark { get; set; }
    public Action<SpiritScrollItemUI>? OnTap { get; set; }

    /// <summary>May change the list after each sorting, before it is shown.</summary>
    public Action<List<CardDataWithMst>>? Arrange { get; set; }

    /// <summary>A detail has closed, in which the card may have been locked.</summary>
    public Action<CardDataWithMst>? OnDetailClosed { get; set; }

    /// <summary>Whose picture and skills a card of several characters shows; 0 for the first one's.</summary>
    public uint CharaId { get; set; }

    /// <summary>The value below the cards, from their next filling on.</summary>
    public TARGET_STATUS_TYPE StatusType
    {
        get => mStatus.Type;
        set
        {
            SetUp();
            mStatus.Select(value);
        }
    }

    /// <summary>What the filter lets through, in the order of the grid.</summary>
    public IReadOnlyList<CardDataWithMst> List => mList;

    public IEnumerable<SpiritScrollItemUI> Cells => mScrollUI.Cells;

    /// <summary>Characters who haven't joined or have left keep a card each, which takes room.</summary>
    static long Capacity =>
        MngInventoryData.MaxCardCount - MngCharaData.List.Count(static chara => chara.ReleaseFlag != IS_RELEASE_FLAG.NONE);

    /// <summary>Sorts the cards by the saved rule, and begins at the top.</summary>
    public void Show(IEnumerable<CardDataWithMst> cards, Action? onCompleted)
    {
        SetUp();
        m_all = [.. cards];
        mMaxCountUI.SetText(Capacity);
        AwaitSorting(onCompleted);
        mCardSortDialogUI.SortImmediately(m_all);
    }

    /// <summary>Fills and marks all cells again, where the list is.</summary>
    public void Refresh()
    {
        foreach (var cell in Cells) Fill(cell);
    }

    /// <summary>Off while the screen comes and goes.</summary>
    public void SetActiveEffect(bool isActive)
    {
        m_showsEffects = isActive;
        foreach (var cell in Cells) cell.SetActiveEffect(isActive);
    }

    /// <summary>Off for a guide that wants one card tapped.</summary>
    public void SetInputEnable(bool isEnabled)
    {
        mScrollUI.SetEnabled(isEnabled);
        mSortButton.SetEnableCollider(isEnabled);
        mStatus.Button.SetEnableCollider(isEnabled);
    }

    /// <summary>Brings a card into the view; none when it isn't listed.</summary>
    public SpiritScrollItemUI? ScrollTo(CardDataWithMst card)
    {
        var index = mList.IndexOf(card);
        if (index < 0) return null;
        mScrollUI.ResetPositionAndMomentum();
        mScrollUI.MoveRelativeY(index / mScrollUI.LineCount * mScrollUI.ItemSize);
        mScrollUI.UIScrollView!.RestrictWithinBounds(instantly: true);
        return Cells.FirstOrDefault(cell => cell.Index == index);
    }

    /// <summary>The card is no longer new.</summary>
    public static void MarkRead(SpiritScrollItemUI cell)
    {
        MngCardData.ProcessReadCard([cell.Data!.CardUniqueId]);
        cell.Card.SetNewVisible(false);
    }

    /// <param name="onEquip">With it the detail offers to equip the card.</param>
    public void OpenDetail(SpiritScrollItemUI cell, Action? onEquip = null)
    {
        var card = cell.Data!;
        MarkRead(cell);
        DetailDialog.Open(card, canLock: true, new(OnCloseComplete: () =>
        {
            OnDetailClosed?.Invoke(card);
            Refresh();
        }), charaId: CharaId, onTapSpiritEquipBtn: onEquip);
    }

    void SetUp()
    {
        if (m_isSetUp) return;
        m_isSetUp = true;
        mStatus.Reset();
        mStatus.Bind(Refresh);
        mSortButton.OnClick(() =>
        {
            AwaitSorting(null);
            mCardSortDialogUI.Open(m_all, mSortMode);
        });
        mScrollUI.mCreated = data => Bind(data.mValue);
        mScrollUI.mInitializedItem = data => Fill(data.mValue);
    }

    /// <summary>Several grids may share one dialog.</summary>
    void AwaitSorting(Action? onCompleted)
    {
        mCardSortDialogUI.Init(mMenuName);
        mCardSortDialogUI.mCompletedOnce = (sorted, _) => Build(sorted, onCompleted);
    }

    void Bind(SpiritScrollItemUI cell)
    {
        cell.mReleased = () => OnTap?.Invoke(cell);
        cell.mCanLongPress = () => cell.Data!.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE;
        if (mOpensDetailOnLongPress) cell.mOnLongPress = () => OpenDetail(cell);
        cell.Filled = AddMarks;
    }

    void Build(List<CardDataWithMst> sorted, Action? onCompleted)
    {
        Arrange?.Invoke(sorted);
        mList = sorted;
        mHaveCountUI.SetText((mCounts switch
        {
            Counting.Box => MngCardData.ReleasedCharaCardList,
            Counting.Offered =>
            m_all,
            _ => mList
        }).Count);
        mEmptyUI.SetActive(sorted.Count == 0);
        mScrollUI.ClearAndCreate(sorted.Count, onCompleted);
    }

    void Fill(SpiritScrollItemUI cell) => cell.SetUI(mList[cell.Index], CharaId, mStatus.Type,
        mShowsLuck ? CardUI.Display.All : CardUI.Display.All & ~CardUI.Display.Luck,
        CharaId == 0 ? CardUI.MultipleCardType.MainChara : CardUI.MultipleCardType.OnlyChara, null);

    void AddMarks(SpiritScrollItemUI cell)
    {
        Mark?.Invoke(cell);
        if (!m_showsEffects) cell.SetActiveEffect(false);
    }
}
