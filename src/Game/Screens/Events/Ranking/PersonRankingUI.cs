/*
 * Shows the players of an event on two tabs, the top ranks and those around the player. Show
 * gathers the rows of both tabs before the page moves in; ShowTop then writes the player's own
 * rank and opens the first tab. CreateScrollUI builds the list for the chosen tab, at the start
 * and after each change of tab. They share mRows, which Keep fills for each type and which must
 * hold both before a tab is shown.
 */
namespace Velda;

/// <summary>The players of an event by their points: the top ranks on one tab, those around the player on the other.</summary>
public class PersonRankingUI : EventPage
{
    const int kMaxDisplayCount = 100;

    /// <summary>Rows that show above the player's own.</summary>
    const int RowsAbove = 2;

    /// <summary>
    /// The order is that of the tab buttons, since the chosen tab's index picks the type from here.
    /// </summary>
    static readonly EVENT_PERSON_RANK_GET_TYPE[] s_tabs = [EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK, EVENT_PERSON_RANK_GET_TYPE.MY_RANK];

    public class ScrollUI : MultilineScrollUI<PersonRankingElm>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] EventTabs mTabs = null!;
    [SceneField] Label mOwnRankText = null!;
    [SceneField] SceneNode mNoDataText = null!;

    readonly Dictionary<EVENT_PERSON_RANK_GET_TYPE, (PersonRankingData Entry, FriendData Ranker)[]> mRows = [];

    static ulong UserId => MngUserData.GetPlayerData.user_id;

    public void Show(EventMst eventMst, Action onBack) =>
        Show(ended => new SingleTask { Fetch(eventMst, s_tabs[0]), Fetch(eventMst, s_tabs[1]) }.Play(() => ShowTop(ended)), onBack);

    void ShowTop(Action ended)
    {
        // The replies may come after the page is gone; then nothing is drawn and ended is not
        // called.
        if (this == null) return;
        // Without a row of the player's own, Find gives a default tuple whose Entry is null, and
        // the rank text is made from 0.
        var own = Array.Find(mRows[EVENT_PERSON_RANK_GET_TYPE.MY_RANK], static row => row.Entry.user_id == UserId).Entry;
        mOwnRankText.SetText(EventUtils.GetRankText(own?.rank ?? 0));
        // Choose does not raise OnChanged, so the list has to be created by hand in the next line.
        mTabs.Choose(0);
        CreateScrollUI(ended);
    }

    protected override void OnWake()
    {
        base.OnWake();
        mTabs.OnChanged = () => CreateScrollUI(null);
    }

    /// <summary>
    /// A gift event's rankings have come with its top. Others are asked for until there are some: a race makes a new screen.
    /// </summary>
    Action<Action> Fetch(EventMst mst, EVENT_PERSON_RANK_GET_TYPE type) => ended =>
    {
        if (mst.EventType == EVENT_TYPE.GIFT_EVENT)
            Keep(MngGiftEventData.GetPersonRankingDatas(type), MngGiftEventData.GetRankerDataList(type));
        else if (mRows.GetValueOrDefault(type) is { Length: > 0 }) ended();
        else MngEventData.SendGetPersonRanking(mst.EventId, type == EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK ? 1u : 0u, (int)type,
            () => Keep(MngEventData.GetPersonRankingDatas(mst.EventId), MngEventData.GetRankerDataList(mst.EventId, (int)type)));

        void Keep(List<PersonRankingData> entries, List<FriendData> rankers)
        {
            // Rank 0 is left out on both tabs, and so is an entry without a matching ranker. The
            // limit on the rank holds for the top tab only: a player ranked 250 still appears
            // among the own ranks.
            var rows = from entry in entries
                       where entry.rank != 0 && (type == EVENT_PERSON_RANK_GET_TYPE.MY_RANK || entry.rank <= kMaxDisplayCount)
                       join ranker in rankers on entry.user_id equals ranker.user_id
                       orderby entry.rank
                       select (entry, ranker);
            // The rank limit alone does not bound the rows, since ranks may be shared: 1 to 99 and
            // two players at 100 make 101 rows, of which 100 are kept.
            mRows[type] = [.. rows.Take(kMaxDisplayCount)];
            ended();
        }
    };

    void CreateScrollUI(Action? onComp)
    {
        var type = s_tabs[mTabs.Index];
        var rows = mRows[type];
        mNoDataText.SetActive(rows.Length == 0);
        mScrollUI.mInitializedItem = data => data.mValue.SetUI(rows[data.mIndex].Entry, rows[data.mIndex].Ranker, UserId);
        mScrollUI.ClearAndCreate(rows.Length, () =>
        {
            // The list can move only once its rows exist, hence in the callback. With the player
            // at index 10 it moves to row 8.
            if (type == EVENT_PERSON_RANK_GET_TYPE.MY_RANK)
                mScrollUI.MoveToRow(Array.FindIndex(rows, static row => row.Entry.user_id == UserId) - RowsAbove);
            onComp.Call();
        });
    }
}

/// <summary>A ranked player.</summary>
public class PersonRankingElm : ScrollItemBehaviour
{
    const uint Badges = 3;

    [SceneField] SpriteWidget mRankIcon = null!;
    [SceneField] Label mRankText = null!;
    [SceneField] Label mRankPointText = null!;
    [SceneField] SpriteWidget mBaseSprite = null!;
    [SceneField] OtherPlayerPlate mPlate = null!;

    public void SetUI(PersonRankingData rankingData, FriendData userData, ulong myUserId)
    {
        // Ranks 1 to 3 show a badge and an empty text; from 4 on the badge is hidden and the rank
        // is written out.
        var hasBadge = rankingData.rank is > 0 and <= Badges;
        mRankIcon.SetActive(hasBadge);
        if (hasBadge) mRankIcon.SetSpriteName($"event_rank_{rankingData.rank}");
        mRankText.SetText(hasBadge ? "" : SystemTextKey.Event_Person_Ranking_Unit.ToText(rankingData.rank));
        mRankPointText.SetText(SystemTextKey.Event_Person_Ranking_Point_Unit.ToText(rankingData.sum_point));
        mBaseSprite.SetSpriteName(userData.user_id == myUserId ? "event_base_ranking_2" : "event_base_ranking_1");
        mPlate.SetUI(userData.user_name, userData.user_rank, userData.title_id, userData.icon_id);
        mPlate.Card.SetUI(userData.card_id, userData.luck, userData.equip_set_id);
        // The card is a button of its own, and it must not react inside a ranking row.
        mPlate.Card.Button.SetEnableCollider(false);
    }
}
