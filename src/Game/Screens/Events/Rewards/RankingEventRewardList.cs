/*
 * Lists the bands of ranks of one event and opens a dialog for the band that is tapped. Show picks
 * the bands and gives the scroll a callback that fills rows from them. Row and dialog both get
 * their text and rewards from the static RanksOf and RewardsOf, which other reward lists call too,
 * so a change there reaches them all.
 */
namespace Velda;

/// <summary>The bands of ranks of an event, each with its rewards.</summary>
public class RankingEventRewardList : SceneComponent
{
    public class Scroll : MultilineScrollUI<RankingEventRewardListItem>;

    [SceneField] Scroll m_Scroll = new();
    [SceneField] RankingEventRewardDetailDialog m_DetailDialog = null!;

    public void Show(uint eventId)
    {
        var bands = EventRankingRewardMstTable.Instance.FindAll(row => row.EventId == eventId).ToArray();
        // The callback holds on to this array, so row indexes and bands stay matched until the
        // next Show replaces both. It has to be set before ClearAndCreate asks for rows.
        m_Scroll.mInitializedItem = data => data.mValue.Setup(bands[data.mIndex], m_DetailDialog.Open);
        m_Scroll.ClearAndCreate(bands.Length);
    }
}

/// <summary>A band of ranks; a tap opens its dialog.</summary>
public class RankingEventRewardListItem : ScrollItemBehaviour
{
    /// <summary>
    /// Judged by the last rank of a band: 501 to 999 stays on one line, 501 to 1000 is broken
    /// before the "~".
    /// </summary>
    const uint LargestOnOneLine = 999;

    [SceneField] EventRewardSlots m_RewardList = null!;
    [SceneField] UIButtonEvent m_DetailButton = null!;
    [SceneField] Label m_Ranking = null!;
    [SceneField] SpriteWidget m_UppearRankSprite = null!;

    Action? m_RequestDetail;

    /// <summary>
    /// Ranks 11 to 50 give "11~50", with the text of between placed before the "~"; a band of one
    /// rank gives just that number. Either is then set into the RankingRank text.
    /// </summary>
    public static string RanksOf(EventRankingRewardMst band, string between = "") => SystemTextKey.RankingRank.ToText(
        band.RankingMin == band.RankingMax ? band.RankingMin : $"{band.RankingMin}{between}~{band.RankingMax}");

    /// <summary>
    /// Ids without a row in the table are left out, so the result can be shorter than the id list.
    /// </summary>
    public static EventRewardMst[] RewardsOf(EventRankingRewardMst band) =>
        [.. band.RankingRewardIdList.Select(EventRewardMstTable.FindRow).NotNull()];

    public void Setup(EventRankingRewardMst band, Action<EventRankingRewardMst> requestDetail)
    {
        m_RequestDetail = () => requestDetail(band);
        m_RewardList.Show(RewardsOf(band), opensDetail: false, isSupplement: false);
        var isPicture = band.RankSpriteName != "";
        m_UppearRankSprite.SetActive(isPicture);
        if (isPicture) m_UppearRankSprite.SetSpriteName(band.RankSpriteName);
        // Emptied when there is a picture, since a refilled row would otherwise keep its old text.
        // A single rank is the bare number, without the RankingRank wording.
        m_Ranking.SetText(isPicture ? ""
            : band.RankingMin == band.RankingMax ? $"{band.RankingMin}"
            : RanksOf(band, band.RankingMax > LargestOnOneLine ? "\n" : ""));
    }

    protected override void OnWake() => m_DetailButton.OnClick(() => m_RequestDetail.Call());
}

/// <summary>The rewards of a band, whose icons open their details.</summary>
public class RankingEventRewardDetailDialog : StandardDialog
{
    [SceneField] EventRewardSlots m_RewardList = null!;
    [SceneField] UIButtonEvent m_CloseButton = null!;
    [SceneField] Label m_Ranking = null!;

    public void Open(EventRankingRewardMst mst)
    {
        Open();
        m_Ranking.SetText(RankingEventRewardListItem.RanksOf(mst));
        // Here the icons open details, unlike in the row, where the detail button leads to this
        // dialog.
        m_RewardList.Show(RankingEventRewardListItem.RewardsOf(mst), opensDetail: true, isSupplement: false);
    }

    protected override void SetUp() => m_CloseButton.OnClick(() => Close());
}
