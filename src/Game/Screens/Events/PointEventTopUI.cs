/*
 * Fills what events with points have in common and leaves the rest to FillStanding. The shared
 * part comes first, so a subclass can override it, and onComp is called after both.
 */
namespace Velda;

/// <summary>What the tops of the events with points share: their end, the start of a race, and their rewards.</summary>
public abstract class PointEventTopUI : EventBaseUI
{
    [SceneField] protected UIButtonEvent mRaceStartButtonUI = null!;
    [SceneField] protected UIButtonEvent mRewardButtonUI = null!;
    [SceneField] SceneNode mRewardNoticeIconUI = null!;
    [SceneField] SceneNode mEventEndTextUI = null!;
    [SceneField] Label mScheduleUI = null!;
    [SceneField] EventRewardMenu mRewardMenuUI = null!;

    public override void SetDispRewardUI(Action onEnded) => mRewardMenuUI.Show(Event.EventId, onEnded);

    protected override void OnWake()
    {
        // The lambda reads the delegate at the press, so it may be assigned after OnWake.
        mRaceStartButtonUI.OnClick(() => OnStartRace());
        mRewardButtonUI.OnClick(() => OnRewardButton());
    }

    protected sealed override void Fill(Action onComp)
    {
        mRaceStartButtonUI.SetActive(!Event.IsEnd);
        mEventEndTextUI.SetActive(Event.IsEnd);
        mRewardNoticeIconUI.SetActive(MngEventData.CanReceiveReward(Event.EventId));
        mScheduleUI.SetText(SystemTextKey.GiftEvent_EndTime.ToText(Event.EndTime.ToPattern2()));
        // Moves the label's parent only when exactly two values are given; otherwise it stays
        // where it is.
        if (Event.Mst.ScheduleLabelPosition is [var x, var y]) mScheduleUI.Transform.Parent!.LocalPosition = new Vector3(x, y, 0f);
        FillStanding();
        onComp();
    }

    protected abstract void FillStanding();
}
