/*
 * Offers the two orders as a row of buttons, with OK and cancel. Opening lights the present order,
 * and a choice lives in the tab group alone until OK. CloseAndSort then writes it to the option
 * and runs the action that Open was given. The tab group knows indexes but no orders; ToTabIndex
 * and ChosenOrder translate between them.
 */
namespace Velda.Brindle.ItemMenuTest;

/// <summary>Asks for the order of the items, and sets the player's option without saving it.</summary>
public class ItemMenuTestSortDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OKButton = null!, m_cancelButton = null!;
    [SceneField] ItemMenuTestTabGroup m_sortOrderTabGroup = null!;
    Action? m_onSortCompleted;

    public static class SortOrder
    {
        public const bool Ascend = true, Descend = false;

        /// <summary>
        /// Must agree with ChosenOrder, which reads 0 as ascending and any other index as
        /// descending.
        /// </summary>
        public static int ToTabIndex(bool order) => order == Ascend ? 0 : 1;
    }

    static OptionSaveData Options => SaveDataManager.Instance.OptionSaveData;

    bool ChosenOrder => m_sortOrderTabGroup.Selected == 0 ? SortOrder.Ascend : SortOrder.Descend;

    public void Open(Action onSortCompleted)
    {
        m_onSortCompleted = onSortCompleted;
        Open();
    }

    public void SetSortOrder() => m_sortOrderTabGroup.TabSelect(SortOrder.ToTabIndex(Options.m_ItemOrdering));

    public void OnOKClick()
    {
        // An order that has not changed is treated as a cancel, so the list is not sorted and
        // built again.
        if (ChosenOrder == Options.m_ItemOrdering) OnCancelClick();
        else CloseAndSort();
    }

    public void OnCancelClick()
    {
        // Lights the option's order again, which discards a choice that was not confirmed.
        SetSortOrder();
        Close();
    }

    public void CloseAndSort()
    {
        // Written before closing, because the action passed to Close sorts by this option.
        Options.m_ItemOrdering = ChosenOrder;
        Close(m_onSortCompleted);
    }

    protected override void SetUp()
    {
        m_OKButton.OnClick(OnOKClick);
        m_cancelButton.OnClick(OnCancelClick);
    }

    protected override void OpenEvent() => SetSortOrder();
}

/// <summary>A row of buttons, of which one is lit.</summary>
public class ItemMenuTestTabGroup : CachableSceneComponent
{
    [SceneField] UIButtonEvent[] m_buttons = [];

    public int Selected { get; private set; }

    /// <summary>
    /// Lights one button and lets it alone have the scale animation. Selected is set in the same
    /// step, so it agrees with what is lit.
    /// </summary>
    public void TabSelect(int index)
    {
        CheckButtons.Light(m_buttons, Selected = index);
        foreach (var (at, button) in m_buttons.Index()) button.mCanScaleAnimation = at == index;
    }

    protected override void OnWake()
    {
        foreach (var (index, button) in m_buttons.Index()) button.OnClick(() => TabSelect(index));
        // Selected is 0 unless TabSelect has already run, so an order set before waking is kept.
        TabSelect(Selected);
    }
}
