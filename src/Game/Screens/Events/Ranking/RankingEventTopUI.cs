namespace Velda;

/// <summary>The top of a ranking event: the player's points and rank, and the next reward.</summary>
public class RankingEventTopUI : PointEventTopUI
{
    [SceneField] Label mPointUI = null!;
    [SceneField] Label mRankUI = null!;
    [SceneField] NextRewardUI mNextRewardUI = null!;
    [SceneField] UIButtonEvent mRankingButtonUI = null!;
    [SceneField] PersonRankingUI mPersonRankingUI = null!;

    /// <summary>Kept, since the store forgets it when it is sent other rows of the ranking.</summary>
    PersonRankingData? mOwn;

    protected override void OnWake()
    {
        base.OnWake();
        mRankingButtonUI.OnClick(() => OpenPage(PageTitleKey.Event_Ranking, onBack => mPersonRankingUI.Show(Event.Mst, onBack)));
    }

    protected override void FillStanding()
    {
        var data = MngRankingEventData.GetRankingEventData(Event.EventId) ?? new(Event.EventId, 0);
        mOwn = MngEventData.GetMyPersonRankingData(Event.EventId) ?? mOwn;
        mPointUI.SetText(EventUtils.GetPointText(data, mOwn));
        mRankUI.SetText(EventUtils.GetRankText(mOwn?.rank ?? 0));
        mNextRewardUI.SetUI(data);
    }
}

/// <summary>The first reward for points that the player has yet to reach.</summary>
public class NextRewardUI : SceneComponent
{
    [SceneField] SceneNode mNextUI = null!;
    [SceneField] EventRewardSlots mRewardsUI = null!;
    [SceneField] Label mNextPointUI = null!;
    [SceneField] SceneNode mNoneTextUI = null!;

    public void SetUI(EventRankingData data)
    {
        var next = EventPointRewardMstTable.ByEventId.All(data.event_id).Where(row => row.SumPoint > data.sum_point)
            .MinBy(static row => row.SumPoint);
        mNextUI.SetActive(next != null);
        mNoneTextUI.SetActive(next == null);
        if (next == null) return;
        mRewardsUI.Show([.. next.PointRewardIdList.Select(EventRewardMstTable.FindRow).NotNull()], opensDetail: false, isSupplement: false);
        mNextPointUI.SetText(SystemTextKey.RankingPoint.ToText(next.SumPoint));
    }
}
