namespace Velda;

/// <summary>The rewards of an event on two tabs, and a button that receives all of the tab's at once.</summary>
public abstract class EventRewardMenu : EventPage
{
    [SceneField] protected EventRewardList m_PointList = null!;
    [SceneField] EventTabs m_Tabs = null!;
    [SceneField] SceneNode[] m_TabNotices = [];
    [SceneField] UIButtonEvent m_ReceiveAllButton = null!;
    [SceneField] EventRewardGetDialog m_GetRewardDialog = null!;

    protected uint EventId { get; private set; }

    /// <summary>On the tab that it was left on.</summary>
    public void Show(uint eventId, Action? onBack)
    {
        EventId = eventId;
        Show(ended =>
        {
            Refresh();
            ended();
        }, onBack);
    }

    protected override void OnWake()
    {
        base.OnWake();
        m_Tabs.OnChanged = Refresh;
        m_PointList.RequestReceive = step =>
            MngEventData.SendReceiveEventReward(step, hasOverflow => OnReceived([.. step.RewardMstList], hasOverflow), FetchAnew);
        m_ReceiveAllButton.OnClick(OnTapReceiveAllButton);
    }

    protected static EVENT_REWARD_ACHIEVE_TYPE PointsOn(bool isSecondTab) =>
        isSecondTab ? EVENT_REWARD_ACHIEVE_TYPE.TEAM : EVENT_REWARD_ACHIEVE_TYPE.PERSON;

    protected abstract void ShowTab(bool isSecond);

    void Refresh()
    {
        ShowTab(m_Tabs.Index == 1);
        UpdateCanReceive();
    }

    void UpdateCanReceive()
    {
        var canReceive = m_PointList.Node.ActiveSelf && m_PointList.DataList.Exists(static step => step.CanReceive);
        m_ReceiveAllButton.SetGrayoutInChildren(!canReceive, isColliderEnable: canReceive);
        foreach (var (index, notice) in m_TabNotices.Index())
            notice.SetActive(MngEventData.CanReceiveReward(EventId, PointsOn(isSecondTab: index == 1)));
    }

    void OnTapReceiveAllButton()
    {
        EventRewardMst[] rewards =
            [.. m_PointList.DataList.Where(static step => step.CanReceive).SelectMany(static step => step.RewardMstList)];
        MngEventData.SendReceiveEventRewardAll(EventId, m_PointList.AchieveType,
            hasOverflow => OnReceived(rewards, hasOverflow), FetchAnew);
    }

    /// <summary>The event may have begun anew while the list was open: its rewards have lapsed.</summary>
    void FetchAnew() => MngEventData.SendGetEventLoad(() => MngEventData.SendGetEventTopData(EventId, _ =>
    {
        if (this != null) Refresh();
    }));

    void OnReceived(EventRewardMst[] rewards, bool hasOverflow)
    {
        if (this == null) return;
        m_PointList.Refresh();
        UpdateCanReceive();
        m_GetRewardDialog.Open(rewards, EventMstTable.Require(EventId).EventType, m_PointList.AchieveType,
            hasOverflow ? static () => Dialog.SomeRewardOverflow(null) : null);
    }
}

/// <summary>The rewards of a gift event: the player's own, and the team's.</summary>
public class GiftEventRewardMenu : EventRewardMenu
{
    protected override void ShowTab(bool isSecond) => m_PointList.Show(EventId, PointsOn(isSecond));
}

/// <summary>The rewards of a ranking event: for points, and for ranks.</summary>
public class RankingEventRewardMenu : EventRewardMenu
{
    [SceneField] RankingEventRewardList m_RankingList = null!;

    protected override void ShowTab(bool isSecond)
    {
        m_PointList.Node.SetActive(!isSecond);
        m_RankingList.Node.SetActive(isSecond);
        if (isSecond) m_RankingList.Show(EventId);
        else m_PointList.Show(EventId, EVENT_REWARD_ACHIEVE_TYPE.PERSON);
    }
}
