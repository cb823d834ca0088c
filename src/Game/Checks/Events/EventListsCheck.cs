namespace Velda;

/// <summary>The lists of events by themselves. The rewards that can be received need a player.</summary>
public class EventListsCheck : CheckScene
{
    const uint RankingEvent = 10000001;

    [SceneField] EventListsUI m_lists = null!;
    [SceneField] RewardUI m_rewards = null!;
    [SceneField] UIButtonEvent m_nextButton = null!;
    [SceneField] UIButtonEvent m_rewardsButton = null!;

    protected override void Show(Action onCompleted)
    {
        m_lists.OnBack = static () => SceneLoader.LoadScene(SceneName.Home);
        m_nextButton.OnClick(ShowNextList);
        m_rewardsButton.OnClick(() =>
        {
            m_lists.Node.SetActive(false);
            m_rewards.Open(RankingEvent, () => m_lists.Node.SetActive(true));
        });
        // They open by themselves, and need the tables for that.
        m_lists.Node.SetActive(true);
        onCompleted();
    }

    void ShowNextList()
    {
        var types = Enum.GetValues<EventListsUI.DisplayType>();
        var next = types[((int)m_lists.DispType + 1) % types.Length];
        m_lists.SetUI(next, DummyDataEventLists.EventId, EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK);
    }
}
