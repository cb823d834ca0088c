namespace Velda;

/// <summary>Lets the player choose how a list is sorted, and what of it shows. The list does the rest.</summary>
public partial class SortDialog : StandardDialog
{
    /// <summary>By <see cref="SORT_CRITERION"/>, from the first on.</summary>
    [SceneField] UIButtonEvent[] m_SortCriterionButtonList = [];
    [SceneField] Grid m_GridSortCriterion = null!;
    [SceneField] UIButtonEvent m_ButtonOrderAscending = null!;
    [SceneField] UIButtonEvent m_ButtonOrderDescending = null!;

    /// <summary>By <see cref="WEAPON_TYPE"/>, from the first on; none for lists without weapons.</summary>
    [SceneField] UIButtonEvent[] m_WeaponTypeButtonList = [];
    [SceneField] UIButtonEvent? m_ButtonMaterialOn;
    [SceneField] UIButtonEvent? m_ButtonMaterialOff;
    [SceneField] UIButtonEvent m_ButtonOk = null!;
    [SceneField] UIButtonEvent m_ButtonCancel = null!;
    [SceneField] Common_Button_5_Settings m_ButtonSettings = null!;

    SortRule m_SortRule = new();
    Action<SortRule>? m_RequestSort;

    /// <summary>The rule as the player has set it so far.</summary>
    public SortRule CurrentSortRule => m_SortRule;

    /// <param name="defaultSortRule">Where the player starts; without one, where he left the dialog last.</param>
    /// <param name="onRequestSort">Told the rule that the player has confirmed; whoever keeps it copies it.</param>
    /// <param name="hiddenSortCriterionList">What makes no sense for the list.</param>
    public void Open(SortRule? defaultSortRule, Action<SortRule> onRequestSort, SORT_CRITERION[] hiddenSortCriterionList)
    {
        if (defaultSortRule is not null) m_SortRule.Set(defaultSortRule);
        m_RequestSort = onRequestSort;
        for (var i = 0; i < m_SortCriterionButtonList.Length; i++)
            m_SortCriterionButtonList[i].SetActive(!hiddenSortCriterionList.Contains(SORT_CRITERION.OBTAIN + i));
        m_GridSortCriterion.RequestReposition();
        Open();
    }

    protected override void SetUp()
    {
        for (var i = 0; i < m_SortCriterionButtonList.Length; i++)
        {
            var criterion = SORT_CRITERION.OBTAIN + i;
            Bind(m_SortCriterionButtonList[i], () => m_SortRule.SortCriterion = criterion);
        }
        for (var i = 0; i < m_WeaponTypeButtonList.Length; i++)
        {
            var type = (int)WEAPON_TYPE.SWORD + i;
            Bind(m_WeaponTypeButtonList[i], () => m_SortRule.WeaponTypes[type] = !m_SortRule.WeaponTypes[type]);
        }
        Bind(m_ButtonOrderAscending, () => m_SortRule.IsAscending = true);
        Bind(m_ButtonOrderDescending, () => m_SortRule.IsAscending = false);
        Bind(m_ButtonMaterialOn, () => m_SortRule.DisplaysMaterial = true);
        Bind(m_ButtonMaterialOff, () => m_SortRule.DisplaysMaterial = false);
        m_ButtonOk.OnClick(() =>
        {
            m_RequestSort.Call(m_SortRule);
            Close();
        });
        m_ButtonCancel.OnClick(() => Close());
    }

    protected override void OpenEvent() => UpdateButtons();

    protected override void DoDestroy() => m_RequestSort = null;

    void Bind(UIButtonEvent? button, Action change) => button.OnClick(() =>
    {
        change();
        UpdateButtons();
    });

    void UpdateButtons()
    {
        for (var i = 0; i < m_SortCriterionButtonList.Length; i++)
            m_ButtonSettings.SetButton(m_SortCriterionButtonList[i], m_SortRule.SortCriterion == SORT_CRITERION.OBTAIN + i);
        for (var i = 0; i < m_WeaponTypeButtonList.Length; i++)
            m_ButtonSettings.SetButton(m_WeaponTypeButtonList[i], m_SortRule.WeaponTypes[(int)WEAPON_TYPE.SWORD + i]);
        m_ButtonSettings.SetButton(m_ButtonOrderAscending, m_SortRule.IsAscending);
        m_ButtonSettings.SetButton(m_ButtonOrderDescending, !m_SortRule.IsAscending);
        m_ButtonSettings.SetButton(m_ButtonMaterialOn, m_SortRule.DisplaysMaterial);
        m_ButtonSettings.SetButton(m_ButtonMaterialOff, !m_SortRule.DisplaysMaterial);
    }
}
