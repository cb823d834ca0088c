/*
 * Shows ranks within a team, ranks of an event, or an event's rewards, all on the same two tabs
 * and the same scroll. SetUI stores the type and the event, sets the captions and passes to
 * ChangeTab, which picks the source of the rows; the generic Show then fixes them in an array and
 * builds the list. Ranks are made up by DummyDataEventLists, whereas rewards are read from the
 * master tables by event id. EventListsElm draws either kind, with one of its halves hidden.
 */
namespace Velda;

/// <summary>A list of an event's ranks or rewards that needs no server: its rows come from <see cref="DummyDataEventLists"/>.</summary>
public class EventListsUI : SceneComponent
{
    public enum DisplayType { GIFTEVENTRANKING, EVENTRANKING, EVENTPOINTREWARD }

    /// <summary>
    /// The values double as tab indexes, cast to and from EventTabs.Index, so their order must
    /// match that of the tabs.
    /// </summary>
    public enum Tab { Tab_A, Tab_B }

    public class ScrollUI : MultilineScrollUI<EventListsElm>;

    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] Label m_Title_Label = null!;
    [SceneField] Label m_OwnRank_Label = null!;
    [SceneField] EventTabs m_Tabs = null!;
    [SceneField] Label m_TabA_Btn_Label = null!;
    [SceneField] Label m_TabB_Btn_Label = null!;
    [SceneField] BackButton m_BackButton = null!;
    [SceneField] UIButtonEvent m_BatchButton = null!;
    [SceneField] SceneNode m_RankingUI_Obj = null!;
    [SceneField] SceneNode m_RewardUI_Obj = null!;

    uint mEventId;

    public DisplayType DispType { get; private set; }
    public Action? OnBack { get; set; }

    /// <summary>
    /// The kind picks only the first tab. For rewards, MY_RANK therefore opens the rewards for
    /// ranks and any other kind those for points.
    /// </summary>
    public void SetUI(DisplayType type, uint eventId, EVENT_PERSON_RANK_GET_TYPE kind)
    {
        (DispType, mEventId) = (type, eventId);
        var isReward = type == DisplayType.EVENTPOINTREWARD;
        m_Title_Label.SetText(isReward ? "イベント報酬" : type == DisplayType.EVENTRANKING ? "ランキング" : "チーム内ランキング");
        m_TabA_Btn_Label.SetText(isReward ? "ポイント報酬" : "ランキング上位");
        m_TabB_Btn_Label.SetText(isReward ? "ランキング報酬" : "自分の順位");
        m_RankingUI_Obj.SetActive(!isReward);
        m_RewardUI_Obj.SetActive(isReward);
        // Comes after the fields are stored, because ChangeTab reads both DispType and mEventId.
        ChangeTab(kind == EVENT_PERSON_RANK_GET_TYPE.MY_RANK ? Tab.Tab_B : Tab.Tab_A);
    }

    /// <summary>
    /// Reached from SetUI and, through OnChanged, from the tabs. Choose keeps the tabs in step with
    /// the rows when the call comes from code.
    /// </summary>
    public void ChangeTab(Tab tab)
    {
        m_Tabs.Choose((int)tab);
        if (DispType != DisplayType.EVENTPOINTREWARD)
            ShowRanks(tab == Tab.Tab_B ? EVENT_PERSON_RANK_GET_TYPE.MY_RANK : EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK);
        else if (tab == Tab.Tab_B)
            Show(EventRankingRewardMstTable.Instance.FindAll(row => row.EventId == mEventId), static (row, band) => row.SetUIReward(band));
        else Show(EventPointRewardMstTable.ByEventId.All(mEventId), static (row, step) => row.SetUIReward(step));
    }

    protected override void OnWake()
    {
        m_Tabs.OnChanged = () => ChangeTab((Tab)m_Tabs.Index);
        m_BackButton.OnClick(() => OnBack.Call());

        // These rewards are nobody's.
        m_BatchButton.OnClick(static () => RewardUI.Say(SystemTextKey.Event_Reward_All_Get_Btn_None, null));
    }

    protected override void OnStart() =>
        SetUI(DisplayType.EVENTPOINTREWARD, DummyDataEventLists.EventId, EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK);

    void ShowRanks(EVENT_PERSON_RANK_GET_TYPE kind)
    {
        var ranks = DummyDataEventLists.GetPersonRankingDatas(mEventId, kind);
        // Only the MY_RANK rows contain the player: users 10 to 29 hold ranks 20 to 39, so user 15
        // is at rank 25. The UPPER_RANK rows have users 50 to 59, and the label then keeps its
        // earlier text.
        if (Array.Find(ranks, static rank => rank.user_id == DummyDataEventLists.UserId) is { } own)
            m_OwnRank_Label.SetText(own.rank == 0 ? "NoRank" : $"{own.rank}");
        Show(ranks, static (row, rank) => row.SetUIRanking(rank));
    }

    /// <summary>
    /// The array is made once, so a lazy source isn't run again for each row and the indexes stay
    /// valid while the list lives. The callback must be in place before ClearAndCreate.
    /// </summary>
    void Show<T>(IEnumerable<T> source, Action<EventListsElm, T> fill)
    {
        var entries = source.ToArray();
        m_ScrollUI.mInitializedItem = data => fill(data.mValue, entries[data.mIndex]);
        m_ScrollUI.ClearAndCreate(entries.Length);
    }
}

/// <summary>A row of that list: a ranked player, or rewards.</summary>
public class EventListsElm : ScrollItemBehaviour
{
    static readonly Color s_own = new(1f, 0.65f, 0.25f, 1f);

    [SceneField] SpriteWidget m_BaseSprite = null!;
    [SceneField] Label m_RankingLabel = null!;
    [SceneField] SceneNode m_RankingItem_Obj = null!;
    [SceneField] Label m_RankingPoingLabel = null!;
    [SceneField] Label m_MyNameLabel = null!;
    [SceneField] PersonRankingCardUI m_CharaIcon = null!;
    [SceneField] EventRewardSlots m_RewardItem_Obj = null!;

    public void SetUIRanking(PersonRankingData data)
    {
        Show($"{data.rank}位", isRanking: true, data.user_id == DummyDataEventLists.UserId);
        m_RankingPoingLabel.SetText($"{data.sum_point}pt");
        m_MyNameLabel.SetText($"ユーザ名 : {data.user_id}");
        // Each ranked player gets the first card of the table as a picture, whoever it is. First
        // throws if the table is empty.
        m_CharaIcon.SetUI(new(CardMstTable.Instance.First()), 0, CardUI.Display.All, CardUI.MultipleCardType.MainChara, null);
    }

    /// <summary>
    /// A step without an event item counts points, one with an item counts pieces: 500 is written
    /// as "500pt" or "500個".
    /// </summary>
    public void SetUIReward(EventPointRewardMst step) =>
        ShowRewards($"{step.SumPoint}{(step.EventItemId == 0 ? "pt" : "個")}", step.PointRewardIdList);

    public void SetUIReward(EventRankingRewardMst band) => ShowRewards(RankingEventRewardListItem.RanksOf(band), band.RankingRewardIdList);

    /// <summary>
    /// Both kinds of reward end here, since each comes down to a heading and a list of reward ids.
    /// Ids without a row are skipped.
    /// </summary>
    void ShowRewards(string heading, uint[] ids)
    {
        Show(heading, isRanking: false, isOwn: false);
        m_RewardItem_Obj.Show([.. ids.Select(EventRewardMstTable.FindRow).NotNull()], opensDetail: false, isSupplement: false);
    }

    void Show(string heading, bool isRanking, bool isOwn)
    {
        m_RankingLabel.SetText(heading);
        // White is set explicitly so that a row which showed the player before loses the highlight
        // when it is filled with someone else.
        m_BaseSprite.Color = isOwn ? s_own : Color.White;
        m_RankingItem_Obj.SetActive(isRanking);
        m_RewardItem_Obj.Node.SetActive(!isRanking);
    }
}

/// <summary>Made-up rankings.</summary>
public static class DummyDataEventLists
{
    public const uint EventId = 100000;

    /// <summary>Who counts as the player.</summary>
    public const ulong UserId = 15;

    /// <summary>
    /// MY_RANK gives 20 rows with points from 1000 down to 981, UPPER_RANK gives 10 rows from 10000
    /// down to 9991. Any other kind gives an empty array, and so an empty list.
    /// </summary>
    public static PersonRankingData[] GetPersonRankingDatas(uint eventId, EVENT_PERSON_RANK_GET_TYPE kind) => kind switch
    {
        EVENT_PERSON_RANK_GET_TYPE.MY_RANK => Rows(eventId, count: 20, firstUser: 10, firstRank: 20, mostPoints: 1000),
        EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK => Rows(eventId, count: 10, firstUser: 50, firstRank: 1, mostPoints: 10000),
        _ => [],
    };

    /// <summary>
    /// User and rank go up by one per row while points go down by one. The points are unsigned, so
    /// mostPoints must be at least count - 1. The event id is only copied into the rows.
    /// </summary>
    static PersonRankingData[] Rows(uint eventId, int count, uint firstUser, uint firstRank, uint mostPoints) =>
        [.. Enumerable.Range(0, count)
            .Select(i => new PersonRankingData(eventId, firstUser + (uint)i, firstRank + (uint)i, mostPoints - (uint)i))];
}
