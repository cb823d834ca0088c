/*
 * Lists the player's equipment and holds the choice made from it. Show puts the Profile in place,
 * sets up tabs and buttons and passes to Refresh, which takes over the given selection and calls
 * Rebuild. Rebuild filters and sorts through the Profile into m_CurrentDataList, and Fill draws
 * each cell from there by its index. A tap goes through OnTap to Select, which replaces
 * m_SelectDataList, redraws the check marks and calls OnChange. OnDecide carries no pieces, so its
 * listener has to read SelectDataList.
 */
using SortCriterion = Velda.SORT_CRITERION;

namespace Workshop;

/// <summary>
/// The list from which pieces of equipment are chosen. What for, it doesn't know: a <see cref="Profile"/> says how it behaves.
/// </summary>
public partial class WorkshopMenuEquipment : WorkshopMenu
{
    public class Scroll : MultilineScrollUI<WorkshopMenuEquipmentItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] WorkshopEquipMenuTab m_Tab = null!;
    [SceneField] UIButtonEvent m_SortButton = null!;
    [SceneField] SortDialog m_SortDialog = null!;
    [SceneField] UIButtonEvent m_DecideButton = null!;
    [SceneField] UIButtonEvent m_RecommendButton = null!;

    /// <summary>Keeps the buttons that there are in the middle.</summary>
    [SceneField] Grid m_Buttons = null!;
    [SceneField] Label m_NoItem = null!;
    [SceneField] SceneNode m_EquipCount = null!;
    [SceneField] Label m_EquipCountCurrent = null!;
    [SceneField] Label m_EquipCountLimit = null!;

    /// <summary>In the order shown. Null is the entry that removes.</summary>
    List<EquipDataWithMst?> m_CurrentDataList = [];
    /// <summary>
    /// Refresh and Select put a new list here, while UpdateLockMark takes pieces out in place.
    /// Whoever holds on to SelectDataList from before a tap therefore has the old choice.
    /// </summary>
    List<EquipDataWithMst> m_SelectDataList = [];
    /// <summary>
    /// The first piece of the selection given to Refresh. Taps don't move it, so the arrows keep
    /// their base until the next Refresh.
    /// </summary>
    EquipDataWithMst? m_ComparisonBase;

    public Profile CurrentProfile { get; private set; } = new();

    /// <summary>In the order chosen; also pieces of other tabs.</summary>
    public IReadOnlyList<EquipDataWithMst> SelectDataList => m_SelectDataList;

    /// <summary>The pieces that have been listed.</summary>
    public HashSet<ulong> ReadList { get; } = [];

    public Action? OnDecide { get; set; }

    /// <summary>The choice has changed, or a piece may have been locked.</summary>
    public Action? OnChange { get; set; }

    static ListMenuSaveData SortRules => SaveDataManager.Instance.ListMenuSaveData;

    /// <summary>
    /// Draws on the tab that is listed, not on the whole inventory. OfType drops the null entry. It
    /// is a query, run anew at each use, so it follows locks that have changed since the list was
    /// built.
    /// </summary>
    IEnumerable<EquipDataWithMst> Recommendable => m_CurrentDataList.OfType<EquipDataWithMst>()
        .Where(piece => piece.Rarity <= CurrentProfile.RecommendRarityLimit && CurrentProfile.FindBlock(piece) == null);

    /// <param name="selection">What is chosen at first.</param>
    public void Show(Profile profile, IEnumerable<EquipDataWithMst> selection, Action onComplete) => Appear(isForward: true, ended =>
    {
        // Comes first, because Refresh, the sort rule and the buttons all read CurrentProfile.
        CurrentProfile = profile;
        if (profile.HasFeature(Feature.DisplayFilter)) m_Tab.Setup(profile.EquipType, profile.WeaponType, profile.TabGroup, OnChangeTab);
        else m_Tab.Hide();
        m_DecideButton.SetActive(profile.HasFeature(Feature.DecideButton));
        m_RecommendButton.SetActive(profile.HasFeature(Feature.RecommendButton));
        m_SortButton.SetActive(profile.HasFeature(Feature.SortButton));
        m_EquipCount.SetActive(profile.HasFeature(Feature.DisplayEquipCount));
        m_Buttons.RequestReposition();
        Refresh(selection, ended);
    }, onComplete);

    /// <summary>Lists what the player has now.</summary>
    public void Refresh(IEnumerable<EquipDataWithMst> selection, Action? onComplete)
    {
        m_SelectDataList = [.. selection];
        m_ComparisonBase = m_SelectDataList.FirstOrDefault();
        m_EquipCountCurrent.SetText(MngEquipData.List.Count);
        m_EquipCountLimit.SetText(MngInventoryData.MaxEquipCount);
        Rebuild(onComplete);
    }

    /// <summary>To be called when a piece may have been locked.</summary>
    public void UpdateLockMark()
    {
        // A chosen piece that has become blocked, such as one locked in the detail dialog under
        // BlockLocked, leaves the choice. This precedes the refill so that the check marks are
        // drawn from the shortened choice. The order of the list stays as it was until the next
        // Rebuild.
        m_SelectDataList.RemoveAll(piece => CurrentProfile.FindBlock(piece) != null);
        m_Scroll.Refill();
        UpdateButtons();
        OnChange.Call();
    }

    protected override void OnWake()
    {
        m_Scroll.mInitializedItem = data => Fill(data.mValue);
        m_SortButton.OnClick(OpenSortDialog);
        m_DecideButton.OnClick(() => OnDecide.Call());
        m_RecommendButton.OnClick(Recommend);
    }

    void Rebuild(Action? onComplete)
    {
        var profile = CurrentProfile;
        var pieces = profile.Sort(MngEquipData.List.Where(profile.Lists), PresentRule()).ToList();
        // Takes in all pieces of the tab, whether or not the player scrolls to them, and adds up
        // over tabs and refreshes.
        ReadList.UnionWith(pieces.ToUniqueIds());
        m_CurrentDataList = [.. pieces];
        // The null entry moves the pieces down by one: three pieces give four cells, and cell 0
        // removes. An empty tab gets no such entry and shows the text instead, which is why pieces
        // is counted here and not m_CurrentDataList.
        if (pieces.Count > 0 && profile.HasFeature(Feature.RemoveButton)) m_CurrentDataList.Insert(0, null);
        m_NoItem.SetText(profile.TextNoItem, WorkshopEquipMenuTab.NameOf(profile.TabGroup, profile.EquipType, profile.WeaponType));
        m_NoItem.SetActive(pieces.Count == 0);
        UpdateButtons();
        m_Scroll.ClearAndCreate(m_CurrentDataList.Count, onComplete);
    }

    void Fill(WorkshopMenuEquipmentItem cell)
    {
        if (m_CurrentDataList[cell.Index] is not { } piece)
        {
            // Empties the whole choice, pieces of other tabs included.
            cell.ActivateRemoveButton(() => Select([]));
        }
        else
        {
            cell.Setup(piece, CurrentProfile.FindBlock(piece), () => OnTap(cell, piece), () => OpenDetail(piece));
            if (CurrentProfile.HasFeature(Feature.DisplayStatusDiff)) ShowArrow(cell, piece);
        }
        ShowCheckMark(cell);
    }

    void ShowArrow(WorkshopMenuEquipmentItem cell, EquipDataWithMst piece)
    {
        var type = piece.EquipType.ToMainParam();
        // Without a base piece the comparison starts from 0.
        cell.SetStatusDiffMark(m_ComparisonBase == null ? 0 : CurrentProfile.ValueOf(m_ComparisonBase, type),
            CurrentProfile.ValueOf(piece, type));
    }

    void ShowCheckMark(WorkshopMenuEquipmentItem cell)
    {
        // IndexOf gives -1 for a piece that isn't chosen, so place is 0 then and otherwise counts
        // from 1. With an upper limit of 3 the second piece chosen shows 2; with a limit of 1 the
        // number passed is 0, which means a plain tick. The entry that removes is marked while
        // nothing is chosen.
        var place = cell.Data == null ? 0 : m_SelectDataList.IndexOf(cell.Data) + 1;
        cell.ActivateCheckMark(cell.Data == null ? m_SelectDataList.Count == 0 : place > 0,
            CurrentProfile.SelectLimitUpper > 1 ? place : 0);
    }

    void UpdateButtons()
    {
        var count = m_SelectDataList.Count;
        // A lower limit of 0 lets the player confirm an empty choice. Equal limits, say 3 and 3,
        // open the button at exactly three pieces.
        Enable(m_DecideButton, count >= CurrentProfile.SelectLimitLower && count <= CurrentProfile.SelectLimitUpper);
        Enable(m_RecommendButton, Recommendable.Any());

        static void Enable(UIButtonEvent button, bool value) => button.SetGrayoutInChildren(!value, isColliderEnable: value);
    }

    void OnTap(WorkshopMenuEquipmentItem cell, EquipDataWithMst piece)
    {
        var profile = CurrentProfile;
        // With an upper limit of 0 the list is for looking only: a tap neither chooses the piece
        // nor marks it as read.
        if (profile.SelectLimitUpper == 0) return;
        if (piece.IsNew) MngEquipData.ProcessReadEquip([piece.EquipUniqueId]);
        cell.ActivateNewMark(false);
        // With a limit of 1 a tap replaces the choice, and a second tap on the same piece leaves
        // it chosen. With a higher limit the second tap takes it off. That case is tested before
        // the count, so a full choice can still be reduced.
        if (profile.SelectLimitUpper == 1) Select([piece]);
        else if (m_SelectDataList.Contains(piece)) Select(m_SelectDataList.Where(other => other != piece));
        else if (m_SelectDataList.Count < profile.SelectLimitUpper) Select(m_SelectDataList.Append(piece));
        else Dialog.Tell(profile.SelectLimitTitle, profile.SelectLimitMessage);
    }

    void Select(IEnumerable<EquipDataWithMst> selection)
    {
        // The argument may be a query over the present list, as in OnTap. It is copied out into a
        // new list before the field changes; clearing the old list first would leave the query
        // empty.
        m_SelectDataList = [.. selection];
        // The marks of all cells are redrawn, since one tap can renumber others: taking off the
        // first of three turns 2 and 3 into 1 and 2.
        foreach (var cell in m_Scroll.Cells) ShowCheckMark(cell);
        UpdateButtons();
        OnChange.Call();
    }

    void Recommend()
    {
        // Replaces what was chosen by hand. The sort is stable, so pieces that compare equal keep
        // their order in the list. OnDecide follows at once, without a further tap on the decide
        // button.
        Select(Recommendable.Order(Comparer<EquipDataWithMst>.Create(CurrentProfile.RecommendCompare))
            .Take(CurrentProfile.SelectLimitUpper));
        OnDecide.Call();
    }

    void OpenDetail(EquipDataWithMst piece) => DetailDialog.Open(piece, canLock: true, new(OnCloseComplete: UpdateLockMark));

    /// <summary>The saved rule; armour, for one, doesn't follow the weapons' attack.</summary>
    SortDialog.SortRule PresentRule()
    {
        // Rebuild and the sort dialog both get their rule here, so the dialog opens on the order
        // that is shown.
        var rule = SortRules.LoadSortRule(CurrentProfile.MenuName);
        if (!CurrentProfile.Offers(rule.SortCriterion)) rule.SortCriterion = SortCriterion.OBTAIN;
        return rule;
    }

    void OpenSortDialog()
    {
        var rule = PresentRule();
        // With ATTACK saved, an armour tab gets OBTAIN from PresentRule. Confirming that unchanged
        // returns before the save, and the weapons keep ATTACK. The last argument holds the
        // criteria that the profile doesn't offer.
        m_SortDialog.Open(rule, chosen =>
        {
            // The other tabs keep an order that only they know.
            if ((chosen.SortCriterion, chosen.IsAscending) == (rule.SortCriterion, rule.IsAscending)) return;
            // Saved before Rebuild, which loads the rule again through PresentRule.
            SortRules.SaveSortRule(CurrentProfile.MenuName, chosen);
            Rebuild(null);
        }, Array.FindAll(Enum.GetValues<SortCriterion>(), criterion => !CurrentProfile.Offers(criterion)));
    }

    void OnChangeTab(EQUIP_TYPE equipType, WEAPON_TYPE weaponType)
    {
        (CurrentProfile.EquipType, CurrentProfile.WeaponType) = (equipType, weaponType);
        // The choice is left alone, so pieces can be gathered over several tabs.
        Rebuild(null);
    }
}
