/*
 * Sorts and filters lists of cards by a rule that is stored per menu name, either at once or after
 * the player has chosen a rule in the dialog. The owner calls Init with the name and sets
 * mCompletedOnce, then calls SortImmediately or one of the Open methods. Both ways end in Sort,
 * which hands a new list to that callback. One sorting uses the callback up, so it has to be set
 * again before the next.
 */
namespace Velda;

/// <summary>Sorts the cards of a list by the rule that is saved under its name, and lets the player change that rule.</summary>
public class CardSortDialogUI : CachableSceneComponent
{
    /// <summary>Each mode leaves out more of the dialog than the one before.</summary>
    public enum MODE
    {
        NORMAL = 0,
        NON_COMBINE_MTL = 1,
        NON_FILTER_AND_COMBINE_MTL = 2,
        NON_FILTER_AND_COMBINE_MTL_AND_SLAYER_SORT = 3,
    }

    /// <summary>Where the sections stand in one mode, from the window's top.</summary>
    public class DialogInfo
    {
        [SceneField] public int frameHeight;
        [SceneField] public Vector2 sortOffset;
        [SceneField] public Vector2 orderOffset;
    }

    [SceneField] SortDialog m_SortDialog = null!;
    [SceneField] Widget m_Frame = null!;
    [SceneField] SceneNode m_WeaponFilterRoot = null!;
    [SceneField] SceneNode m_CombineMtlRoot = null!;
    [SceneField] SceneNode m_SortCriterionTitle = null!;
    [SceneField] Anchor m_SortRoot = null!;
    [SceneField] Anchor m_OrderRoot = null!;

    /// <summary>By <see cref="MODE"/>.</summary>
    [SceneField] DialogInfo[] m_DialogInfo = [];

    string m_MenuName = "";

    /// <summary>Hears of the next sorting only.</summary>
    public Action<List<CardDataWithMst>, SORT_CRITERION>? mCompletedOnce;

    public SortDialog.SortRule CurrentSortRule => Rules.LoadSortRule(m_MenuName);

    static ListMenuSaveData Rules => SaveDataManager.Instance.ListMenuSaveData;

    public void Init(string menuName) => m_MenuName = menuName;

    public void SortImmediately(IEnumerable<CardDataWithMst> cardDatas) => Sort(cardDatas, CurrentSortRule);

    public void Open(IEnumerable<CardDataWithMst> cardDatas, MODE mode = MODE.NORMAL)
    {
        SetMode(mode);
        m_SortDialog.Open(CurrentSortRule, rule =>
        {
            Rules.SaveSortRule(m_MenuName, rule);
            // The cards are read only now, when a rule comes back, so a change made to the
            // sequence while the dialog was open is included.
            Sort(cardDatas, rule);
        }, mode == MODE.NON_FILTER_AND_COMBINE_MTL_AND_SLAYER_SORT ? [SORT_CRITERION.CHARACTER] : []);
    }

    public void OpenWithoutCombineMtl(IEnumerable<CardDataWithMst> cardDatas) => Open(cardDatas, MODE.NON_COMBINE_MTL);

    public void OpenWithoutFilterAndCombimeMtl(IEnumerable<CardDataWithMst> cardDatas) => Open(cardDatas, MODE.NON_FILTER_AND_COMBINE_MTL);

    public void OpenWithoutFilterAndCombimeMtlAndSlayerSort(IEnumerable<CardDataWithMst> cardDatas) =>
        Open(cardDatas, MODE.NON_FILTER_AND_COMBINE_MTL_AND_SLAYER_SORT);

    void SetMode(MODE mode)
    {
        // The mode is the index, so the scene has to supply one layout for each MODE, in the order
        // of their values.
        var layout = m_DialogInfo[(int)mode];
        (m_Frame.Height, m_SortRoot.Offset, m_OrderRoot.Offset) = (layout.frameHeight, layout.sortOffset, layout.orderOffset);
        m_CombineMtlRoot.SetActive(mode == MODE.NORMAL);
        // This relies on the order of MODE: the weapon filter shows for 0 and 1 and is gone for 2
        // and 3.
        m_WeaponFilterRoot.SetActive(mode <= MODE.NON_COMBINE_MTL);
        m_SortCriterionTitle.SetActive(mode <= MODE.NON_COMBINE_MTL);
    }

    void Sort(IEnumerable<CardDataWithMst> cards, SortDialog.SortRule rule)
    {
        var completed = mCompletedOnce;
        // Cleared before the call, so that a callback which sets its successor doesn't have it
        // wiped out.
        mCompletedOnce = null;
        completed?.Invoke(SortUtil.CreateSortedCardList(cards, rule), rule.SortCriterion);
    }
}
