namespace Velda;

/// <summary>The lists of events by themselves. The rewards that can be received need a player.</summary>
public class EventListsCheck : CheckScene
{
    const uint RankingEvent = 10000001;

    [SceneField] EventListsUI m_lists = null!;
    [SceneField] RewardUI m_rewards = null!;
    [SceneField] UIButtonEvent m_nextButton = null!;
    [SceneField] UIButtonEvent m_rewardsButton = null!;

    EventListsUI.DisplayType m_type = EventListsUI.DisplayType.EVENTPOINTREWARD;

    protected override void Show(Action onCompleted)
    {
        m_nextButton.OnClick(() =>
        {
            m_type = m_type == EventListsUI.DisplayType.EVENTPOINTREWARD ? EventListsUI.DisplayType.GIFTEVENTRANKING : m_type + 1;
            ShowLists();
        });
        m_rewardsButton.OnClick(() =>
        {
            m_lists.Node.SetActive(false);
            m_rewards.Show(RankingEvent, ShowLists);
        });
        ShowLists();
        onCompleted();
    }

    void ShowLists()
    {
        m_lists.Node.SetActive(true);
        m_lists.SetUI(m_type, RankingEvent, EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK);
    }
}
