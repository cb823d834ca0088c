/*
 * Edits the stored sort rule through two selections, one for the type and one for the order.
 * Opening loads the rule into them, and a click on a button changes the selection and the look of
 * the buttons. The rule is written back by the decide button alone, so cancelling leaves it as it
 * was.
 */
using static Velda.SlayerRoomUI;

namespace Velda;

/// <summary>Lets the player choose the order of the gifts, and stores it.</summary>
public class SlayerGiftSortDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_DecideButton = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;

    /// <summary>By <see cref="SORT_TYPE"/> and by <see cref="SORT_ORDER"/>.</summary>
    [SceneField] UIButtonEvent[] m_TypeButtons = [], m_OrderButtons = [];
    [SceneField] Common_Button_5_Settings m_ButtonSettings = null!;

    readonly Selectable<int> m_type = new(), m_order = new();

    /// <summary>The new order has been stored.</summary>
    public Action? OnBeginSort { get; set; }

    static ListMenuSaveData Saves => SaveDataManager.Instance.ListMenuSaveData;

    protected override void SetUp()
    {
        Bind(m_TypeButtons, m_type);
        Bind(m_OrderButtons, m_order);
        m_CancelButton.OnClick(() => Close());
        m_DecideButton.OnClick(() =>
        {
            Saves.SaveSlayerGiftSortRule(new SortRule { SortType = (SORT_TYPE)m_type.Value, SortOrder = (SORT_ORDER)m_order.Value });
            // Comes after the saving, because the list loads the rule from the save data when it
            // sorts.
            OnBeginSort.Call();
            Close();
        });
    }

    protected override void OpenEvent()
    {
        var rule = Saves.LoadSlayerGiftSortRule();
        m_type.Value = (int)(rule.SortType == SORT_TYPE.None ? SlayerGiftDef.DEF_SORT_TYPE : rule.SortType);
        m_order.Value = (int)(rule.SortOrder == SORT_ORDER.None ? SlayerGiftDef.DEF_SORT_ORDER : rule.SortOrder);
    }

    void Bind(UIButtonEvent[] buttons, Selectable<int> choice)
    {
        // A button's place in its array is cast to the enum on saving, so the arrays must follow
        // the numbers of the enum values.
        foreach (var (index, button) in buttons.Index())
        {
            button.OnClick(() => choice.Value = index);
            choice.mChanged += chosen => m_ButtonSettings.SetButton(button, chosen == index);
        }
    }
}
