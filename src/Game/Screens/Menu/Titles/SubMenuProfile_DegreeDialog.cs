/*
 * Fetches the owned titles, sorts them by the saved rule and shows one page of them beside the
 * current title. ShowSorted turns the dialog's rule into mSortRule and calls ShowPage, which
 * filters, sorts and cuts the list anew each time, also when a page is turned. OnSort does the
 * same for a newly chosen rule and then saves it. The base class is given the fetched ids through
 * Add and the page through ShowItems.
 */
namespace Velda;

/// <summary>The titles that the player owns, thirty on a page, to choose the one that others see.</summary>
public partial class SubMenuProfile_DegreeDialog : ProfileChoiceDialog
{
    const int PageItemMax = 30;

    /// <summary>What only cards and equipment have.</summary>
    static readonly SORT_CRITERION[] s_hiddenCriteria =
        [SORT_CRITERION.OBTAIN, SORT_CRITERION.RANK, SORT_CRITERION.ATTACK, SORT_CRITERION.DEFENSE, SORT_CRITERION.LUCK];

    [SceneField] UIButtonEvent mPrevPageButton = null!;
    [SceneField] UIButtonEvent mNextPageButton = null!;
    [SceneField] UIButtonEvent mSortButton = null!;
    [SceneField] Label mPageNum = null!;
    [SceneField] SortDialog mSortDialog = null!;

    /// <summary>The title that others see as yet.</summary>
    [SceneField] SubMenuProfileDegreeItem mCurrentDegree = null!;

    readonly SortRule mSortRule = new();
    int mPageIdx;

    static ListMenuSaveData Saved => SaveDataManager.Instance.ListMenuSaveData;

    /// <summary>The back key is a way to say no, too.</summary>
    public override bool CloseByAndroidBackKey()
    {
        // Closing with the current id stands for keeping the title as it is.
        CloseWith(CurrentId);
        return true;
    }

    protected override void SetUp()
    {
        base.SetUp();
        mPrevPageButton.OnClick(() => Turn(-1));
        mNextPageButton.OnClick(() => Turn(1));
        mSortButton.OnClick(() => mSortDialog.Open(ToDialogRule(Saved.LoadPlayerTitleSortRule()), OnSort, s_hiddenCriteria));
        // Both stay hidden until ShowPage knows how many pages there are.
        mPrevPageButton.SetActive(false);
        mNextPageButton.SetActive(false);
    }

    protected override void OpenEvent()
    {
        base.OpenEvent();
        // Passed as not current, although it is, because Show would otherwise gray it out like its
        // twin in the list.
        mCurrentDegree.SetItem(CurrentId, isNew: false, isCurrent: false);
        mCurrentDegree.IsSelected = false;
    }

    protected override uint GetCurrentId(PlayerData player) => player.title_id;

    /// <summary>
    /// The titles come in a notification and the result in an answer of its own, so both handlers
    /// are registered before the request goes out.
    /// </summary>
    protected override void Fetch(Action<RESULT_CODE> onAnswered) => Protocol.ClientProtocol
        .Recv_title_list_notify_completed_once(notify =>
        {
            foreach (var title in notify.title_data) Add(title.title_id, title.is_read_flag);
        })
        .Recv_get_title_list_r_completed_once(answer => onAnswered(answer.ResultCode))
        .send_get_title_list();

    protected override void ShowOwned() => ShowSorted(ToDialogRule(Saved.LoadPlayerTitleSortRule()));

    protected override void Send(uint id, uint[] readIds) => Protocol.ClientProtocol.send_update_player_title(id, readIds);

    void Turn(int pages)
    {
        // There is no range check here: ShowPage hides the button that would lead past either end.
        mPageIdx += pages;
        ShowPage();
    }

    void ShowPage()
    {
        var titles = Sort(PlayerTitleMstTable.Instance.Where(title => IsOwned(title.TitleId)), mSortRule).ToArray();
        // The index of the last page, counted from 0. With 30 titles it is 29 / 30 = 0, with 31 it
        // is 30 / 30 = 1; Max keeps an empty list at 0, which shows as "1 / 1".
        var last = Math.Max(titles.Length - 1, 0) / PageItemMax;
        mPrevPageButton.SetActive(mPageIdx > 0);
        mNextPageButton.SetActive(mPageIdx < last);
        mPageNum.SetText($"{mPageIdx + 1} / {last + 1}");
        ShowItems(titles.Skip(mPageIdx * PageItemMax).Take(PageItemMax).Select(static title => title.TitleId));
    }

    void OnSort(SortDialog.SortRule chosen)
    {
        // Comes before saving, because it writes the choice into mSortRule, which is what gets
        // saved.
        ShowSorted(chosen);
        Saved.SavePlayerTitleSortRule(mSortRule);
    }

    void ShowSorted(SortDialog.SortRule chosen)
    {
        // A criterion other than these two gives None, and Sort then leaves the titles in table
        // order.
        mSortRule.SortType = chosen.SortCriterion switch
        {
            SORT_CRITERION.CHARACTER => SORT_TYPE.CharaId,
            SORT_CRITERION.RARITY => SORT_TYPE.Rarity,
            _ => SORT_TYPE.None,
        };
        mSortRule.SortOrder = chosen.IsAscending ? SORT_ORDER.Ascending : SORT_ORDER.Descending;
        ShowPage();
    }

    /// <summary>
    /// Not an exact reverse of ShowSorted: whatever isn't CharaId becomes RARITY, so a saved None
    /// is shown sorted by rarity.
    /// </summary>
    static SortDialog.SortRule ToDialogRule(SortRule rule) => new()
    {
        SortCriterion = rule.SortType == SORT_TYPE.CharaId ? SORT_CRITERION.CHARACTER : SORT_CRITERION.RARITY,
        IsAscending = rule.SortOrder == SORT_ORDER.Ascending,
    };

    static IEnumerable<PlayerTitleMst> Sort(IEnumerable<PlayerTitleMst> titles, SortRule rule)
    {
        if (rule.SortType == SORT_TYPE.None) return titles;
        // SortId settles ties within a character or rarity: (3, 10) comes before (3, 20), and both
        // before (4, 1). Descending order turns both parts round.
        Func<PlayerTitleMst, (uint, uint)> key = rule.SortType == SORT_TYPE.CharaId
            ? static title => (title.CharaId, title.SortId)
            : static title => ((uint)title.Rarity, title.SortId);
        return rule.SortOrder == SORT_ORDER.Ascending ? titles.OrderBy(key) : titles.OrderByDescending(key);
    }
}
