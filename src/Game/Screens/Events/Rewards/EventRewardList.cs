/*
 * Joins an event's point reward rows with the steps that the server has reported, and lists them
 * under gift tabs or under a points total. Show rebuilds DataList and the gifts, then the tabs,
 * then the visible rows; a change of tab repeats only the last part. The scroll fills a row by its
 * index in m_CurrentDataList, so that list has to be set before rows are created. Receiving is
 * passed out through RequestReceive, which the owner sets, and the owner calls Refresh afterwards.
 */
namespace Velda;

/// <summary>The steps of an event's rewards for one kind of points. Steps that count gifts stand on a tab for each gift.</summary>
public class EventRewardList : SceneComponent
{
    public class Scroll : MultilineScrollUI<EventRewardListItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] EventTabs m_PointItemTabs = null!;

    /// <summary>Stands in place of the tabs.</summary>
    [SceneField] Label m_Total = null!;

    GiftMst[] m_PointItemMstList = [];
    List<EventRewardDataWithMst> m_CurrentDataList = [];

    public Action<EventRewardDataWithMst> RequestReceive { get; set; } = null!;
    public EVENT_REWARD_ACHIEVE_TYPE AchieveType { get; private set; }

    /// <summary>Of all tabs. A step that the server hasn't reported counts as not reached.</summary>
    public List<EventRewardDataWithMst> DataList { get; private set; } = [];

    public void Show(uint eventId, EVENT_REWARD_ACHIEVE_TYPE achieveType)
    {
        AchieveType = achieveType;
        // The unreached step serves as the key for the search and, if nothing matches, as the data
        // itself. A match is the very object held by MngEventData, not a copy. Refresh doesn't run
        // this again, so it shows a receipt only if these objects have been changed in place.
        DataList =
        [
            .. from row in EventPointRewardMstTable.ByEventId.All(eventId)
            where row.AchieveType == achieveType
            let unreached = new EventRewardReceiptData(eventId, (uint)achieveType, row.SumPoint, row.EventItemId, 0)
            select MngEventData.RewardDataList.FirstOrDefault(step => step.IsSameReward(unreached)) ?? new(unreached),
        ];
        // The position in this array is also the index of the tab. Steps without a gift drop out,
        // and an empty array means that the total is shown instead of tabs.
        m_PointItemMstList = [.. DataList.Select(static step => step.PointItemMst).NotNull().Distinct()];
        m_Total.Transform.Parent!.Node.SetActive(m_PointItemMstList.Length == 0);
        m_Total.SetText(SystemTextKey.RankingPoint.ToText(PointsIn(eventId)));
        // The index may be left from an event with more gifts: index 3 with two gifts goes back to
        // 0. With no gifts it may stay, since the lookup by index then yields null.
        if (m_PointItemMstList.Length > 0 && m_PointItemTabs.Index >= m_PointItemMstList.Length) m_PointItemTabs.Choose(0);
        SetPointItemTabs();
        UpdateCurrentList();
    }

    /// <summary>After a receipt. The list stays where it is.</summary>
    public void Refresh()
    {
        SetPointItemTabs();
        m_Scroll.Refill();
    }

    protected override void OnWake()
    {
        m_PointItemTabs.OnChanged = UpdateCurrentList;
        m_Scroll.mInitializedItem = data => Fill(data.mValue, data.mIndex);
    }

    void Fill(EventRewardListItem row, int index) => row.Setup(m_CurrentDataList[index], RequestReceive);

    /// <summary>
    /// The team's sum is used only for TEAM with gift event data present. If that data exists but
    /// has no team ranking, the result is 0 and the ranking event isn't asked.
    /// </summary>
    uint PointsIn(uint eventId) => (AchieveType == EVENT_REWARD_ACHIEVE_TYPE.TEAM && MngGiftEventData.GetEventGiftData(eventId) is { } entry
        ? MngGiftEventData.GetTeamRankingData(entry)?.sum_point
        : MngRankingEventData.GetRankingEventData(eventId)?.sum_point) ?? 0;

    void SetPointItemTabs()
    {
        foreach (var (index, tab) in m_PointItemTabs.Tabs.Index())
        {
            var gift = m_PointItemMstList.ElementAtOrDefault(index);
            tab.Node.SetActive(gift != null);
            if (gift != null) tab.GetComponent<PointItemTabButton>()!.Setup(gift,
                DataList.Exists(step => step.PointItemId == gift.ItemId && step.CanReceive));
        }
    }

    /// <summary>Opens at the first step that has not been received.</summary>
    void UpdateCurrentList()
    {
        // Null when the event has no gifts, and the filter below then lets every step through.
        var gift = m_PointItemMstList.ElementAtOrDefault(m_PointItemTabs.Index);
        m_CurrentDataList =
            [.. DataList.Where(step => gift == null || step.PointItemId == gift.ItemId).OrderBy(static step => step.AchievePoint)];
        // With steps at 100 and 200 points and only the first received, the list opens at row 1.
        m_Scroll.ClearAndCreate(m_CurrentDataList.Count,
            () => m_Scroll.MoveToRow(m_CurrentDataList.FindIndex(static step => !step.IsReceived)));
    }
}

/// <summary>The tab of a gift, with the number that the player has collected.</summary>
public class PointItemTabButton : SceneComponent
{
    [SceneField] SpriteWidget m_Sprite = null!;
    [SceneField] Label m_Name = null!;
    [SceneField] Label m_Point = null!;
    [SceneField] SceneNode m_Notice = null!;

    public void Setup(GiftMst gift, bool canReceive)
    {
        m_Name.SetText(gift.ItemName);
        m_Point.SetText(SystemTextKey.GiftEvent_PersonItemGet.ToText(ItemCountUI.AmountOf(gift)));
        m_Notice.SetActive(canReceive);
        m_Sprite.SetAtlasSprite(gift.IconAtlasName, gift.IconSpriteName, snap: false, null);
        // Position must hold exactly two numbers. Without such a row the method stops here, and
        // the sprite keeps the position and size that it had.
        if (EventItemDetailMstTable.FirstOrDefault(row => row.EventItemId == gift.ItemId) is not { Position: [var x, var y] } detail)
            return;
        m_Sprite.Transform.LocalPosition = new Vector3(x, y, 0f);
        m_Sprite.Width = m_Sprite.Height = detail.Size;
    }
}
