/*
 * Offers the missions that MngExpeditionData contains, filtered and sorted by the saved rule. Fill
 * sets mList and m_recommended before any row is filled, as FillRow reads both by the row's index.
 * When a new rule is saved, the sort dialog runs Fill again.
 */
using Common;

namespace Velda;

/// <summary>
/// The expeditions on offer, as the player has sorted them. The hardest that character and partner can manage are recommended.
/// </summary>
public class ExpeditionMissionSelectUI : ExpeditionScreen
{
    const int RecommendMax = 3;

    public class ScrollUI : MultilineScrollUI<SearchListExpeditionScrollItem>;

    [SceneField] ScrollUI mScrollUI = new();
    [SceneField] UIButtonEvent mSortButton = null!;
    [SceneField] SceneNode mEmpty = null!;
    [SceneField] ExpeditionSortDialogUI mSortDialog = null!;

    ExpeditionMst[] mList = [];
    ExpeditionMst[] m_recommended = [];

    /// <summary>Gets the mission, and whether it is recommended.</summary>
    public Action<ExpeditionMst, bool>? OnSelected { get; set; }

    protected override void OnWake()
    {
        mScrollUI.mInitializedItem = data => FillRow(data.mValue, data.mIndex);
        mSortButton.OnClick(() => mSortDialog.Open(() => Fill(static () => { })));
    }

    protected override void Fill(Action onCompleted)
    {
        var before = mList;
        mList = ExpeditionSortDialogUI.Sort(
            ExpeditionMstTable.Instance.Where(static row => MngExpeditionData.ContainsField(row.ExpeditionId)));
        // Taken from the filtered list, so a mission of a hidden difficulty isn't recommended.
        // Among suitable missions the hardest come first, and the lower id wins a tie: levels 4,
        // 3, 3, 2 with ids 12, 7, 5, 3 give 12, 5, 7.
        m_recommended = [.. mList.Where(row => ExpeditionDataUtil.IsRecommend(row.ExpeditionId, Data.mCharaData!.CharaId, Data.mPartner))
            .OrderByDescending(static row => row.ExpeditionLevel).ThenBy(static row => row.ExpeditionId).Take(RecommendMax)];
        mEmpty.SetActive(mList.Length == 0);
        // With the same missions in the same order the rows can stay. They are still refilled,
        // because another character or partner may change the recommendations.
        if (!mList.SequenceEqual(before))
        {
            mScrollUI.ClearAndCreate(mList.Length, onCompleted);
            return;
        }
        mScrollUI.Refill();
        onCompleted();
    }

    void FillRow(SearchListExpeditionScrollItem row, int index)
    {
        var mission = mList[index];
        var isRecommend = m_recommended.Contains(mission);
        row.SetItem(mission.ExpeditionId, () => OnSelected!(mission, isRecommend),
            () => ExpeditionDialogManager.Instance.OpenRewardDetail(mission.ExpeditionId));
        row.SetRecommendIconDisplay(isRecommend);
    }
}
