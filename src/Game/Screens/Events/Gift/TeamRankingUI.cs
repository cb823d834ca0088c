/*
 * Lists the teams of a gift event and leads members on to the personal ranking. Show joins the
 * ranking data with the team rows, has the leaders' pictures loaded into a cache and only then
 * creates the list, whose items take their picture from there. Rows and pictures stay while the
 * personal ranking is open, so ShowAgain can bring the page back as it was; the back button
 * releases them.
 */
namespace Velda;

/// <summary>The teams of a gift event by their points, and for their members the way to the personal ranking.</summary>
public class TeamRankingUI : EventPage
{
    public class ScrollUI : MultilineScrollUI<TeamRankingScrollItemUI>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mPersonRankingButton = null!;
    [SceneField] PersonRankingUI mPersonRankingUI = null!;
    [SceneField] CharacterBustupImageCache mCharaImageCache = null!;

    uint mEventId;

    public void Show(EventGiftDataWithMst entry, Action onBack)
    {
        mEventId = entry.EventId;
        // The join keeps the order of the ranking data and drops a ranking whose team has no row,
        // as well as a team without a ranking.
        var rows = MngGiftEventData.GetTeamRankingDatas(mEventId).Join(EventTeamMstTable.ByEventId.All(mEventId),
            static ranking => ranking.team_id, static team => team.TeamId, static (ranking, team) => (Ranking: ranking, Team: team))
                .ToArray();
        // While no team has a rank, all of them get the first badge. As soon as one is ranked,
        // those still at 0 fall to the last badge.
        var isForce1st = Array.TrueForAll(rows, static row => row.Ranking.rank == 0);
        mScrollUI.mInitializedItem = data =>
        {
            var (ranking, team) = rows[data.mIndex];
            data.mValue.SetUI(entry, ranking, team, isForce1st, mCharaImageCache.Get(team.TeamCharaIdList[0]));
        };
        Show(ended =>
        {
            mPersonRankingButton.SetGrayoutInChildren(!entry.IsEntry, isColliderEnable: entry.IsEntry);
            mCharaImageCache.Create(rows.Select(static row => row.Team.TeamCharaIdList[0]),
                () => mScrollUI.ClearAndCreate(rows.Length, ended));
        }, ReleasePictures + onBack);
    }

    protected override void OnWake()
    {
        base.OnWake();
        mPersonRankingButton.OnClick(() => Hide(OpenPersonRanking));
    }

    /// <summary>
    /// Runs once this page has moved out. The title has to be set here both ways, since
    /// EventBaseUI.OpenPage sets it only when the first page opens and when the top returns.
    /// </summary>
    void OpenPersonRanking()
    {
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.Event_PersonRanking);
        mPersonRankingUI.Show(EventMstTable.Require(mEventId), () =>
        {
            HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.Event_TeamRanking);
            ShowAgain();
        });
    }

    /// <summary>
    /// Runs ahead of onBack when the back button is pressed, but not on the way to the personal
    /// ranking. The rows go first, since they were given pictures from the cache that is emptied
    /// next.
    /// </summary>
    void ReleasePictures()
    {
        mScrollUI.Clear(null);
        mCharaImageCache.Clear();
        Global.ResourcesUnload(immediately: false, null);
    }
}

/// <summary>A ranked team, and what its leader says of that rank.</summary>
public class TeamRankingScrollItemUI : ScrollItemBehaviour
{
    [SceneField] SpriteWidget mBaseFrameUI = null!;
    [SceneField] SceneNode mOwnMarkUI = null!;
    [SceneField] Label mTeamNameUI = null!;
    [SceneField] Label mTeamPointUI = null!;
    [SceneField] Label mCharaMessageUI = null!;
    [SceneField] SpriteWidget mTeamRankUI = null!;
    [SceneField] TeamBackground mBgTexture = null!;
    [SceneField] CharacterBustupImage mCharaImage = null!;

    public void SetUI(EventGiftDataWithMst entry, GiftTeamRankingData ranking, EventTeamMst team, bool isForce1st,
        CharacterBustupImage? leader)
    {
        var isOwn = entry.TeamId == team.TeamId;
        mBaseFrameUI.SetSpriteName(isOwn ? "shop_base_item_detail_sale" : "shop_base_item_detail");
        mOwnMarkUI.SetActive(isOwn);
        mTeamNameUI.SetText(TeamLook.NameOf(team.TeamCharaIdList[0]));
        mTeamPointUI.SetText(EventUtils.GetPointText(entry, ranking));
        mTeamRankUI.SetTeamBadge(isForce1st ? 1 : ranking.rank);
        // Uses the true rank and not the forced one: while no team is ranked, the badge is 1 but
        // the text is that of rank 0.
        mCharaMessageUI.SetText(EventTeamTextMstTable.FirstOrDefault(row =>
            (row.EventId, row.TeamId, row.Rank) == (team.EventId, team.TeamId, ranking.rank))?.Text);
        mCharaImage.CopyCharaImage(leader);
        mBgTexture.Show(team);
    }
}
