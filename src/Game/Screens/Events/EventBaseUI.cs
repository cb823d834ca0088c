namespace Velda;

/// <summary>The part of an event's screen that is of its own kind.</summary>
public abstract class EventBaseUI : CachableSceneComponent
{
    [SceneField] SceneNode mTopUI = null!;

    public Action OnStartRace { get; set; } = null!;
    public Action OnRewardButton { get; set; } = null!;
    public Action<bool> OnSetActiveBackBtn { get; set; } = null!;
    public Action<bool> OnSetActiveCommonUI { get; set; } = null!;

    protected EventDataWithMst Event { get; private set; } = null!;

    public void SetUI(EventDataWithMst eventData, Action onComp)
    {
        Event = eventData;
        Fill(onComp);
    }

    /// <param name="onEnded">Called when the player has left the rewards.</param>
    public virtual void SetDispRewardUI(Action onEnded) => onEnded();

    /// <summary>The player leaves the event for the list of events.</summary>
    public virtual void BackToEventSelect() => MngTowerEventData.InitPrevCourseData();

    /// <summary>Puts the film in place of the top, for rewards, stories or a ranking. The page is given the way back.</summary>
    public void OpenPage(PageTitleKey title, Action<Action> show)
    {
        UIButtonEvent.AlwaysInputEnable = false;
        BgMovie.Play(() =>
        {
            UIButtonEvent.AlwaysInputEnable = true;
            SetActiveTopUI(false, title);
            show(() =>
            {
                BgMovie.SetActive(false);
                SetActiveTopUI(true, PageTitleKey.None);
            });
        });
    }

    protected abstract void Fill(Action onComp);

    void SetActiveTopUI(bool isActive, PageTitleKey title)
    {
        OnSetActiveCommonUI(isActive);
        mTopUI.SetActive(isActive);
        HeaderFooterManager.Instance.SetPageTitle(title);
    }
}
