/*
 * Shows the friendships of one character as a ranking. Open filters and sorts the records into a
 * field and then has the scroll view create that many items. For each item, the callback from
 * SetUp takes the record at its index, and FriendshipListItem.Init draws it. The field must
 * therefore be complete before the items are created.
 */
namespace Velda;

/// <summary>How close a character is to each of the others, the closest first.</summary>
public class FriendshipDialog : StandardDialog
{
    public class ScrollUI : MultilineScrollUI<FriendshipListItem>;

    [SceneField] ScrollUI m_ScrollUI = new();
    [SceneField] UIButtonEvent m_BtnClose = null!;
    [SceneField] Label m_LblEmpty = null!;
    List<CharaFriendshipData> m_FriendShipData = [];

    /// <summary>Who hasn't joined yet is left out, and who has left comes last.</summary>
    public void Open(CharaFriendshipData[] friendShipArray)
    {
        // Equal experience is ordered by the lower id: ids 2, 7 and 4 with 300, 500 and 500 come
        // out as 4, 7, 2.
        m_FriendShipData = [.. friendShipArray.Where(static record => FlagOf(record) != IS_RELEASE_FLAG.CLOSE)
            .OrderByDescending(static record => record.friendship_exp).ThenBy(static record => record.friend_chara_id)];
        if (m_FriendShipData.Find(static record => FlagOf(record) == IS_RELEASE_FLAG.LEAVE) is { } gone)
        {
            m_FriendShipData.Remove(gone);
            m_FriendShipData.Add(gone);
        }
        m_LblEmpty.SetActive(m_FriendShipData.Count == 0);
        Open();
        m_ScrollUI.ClearAndCreate(m_FriendShipData.Count);
    }

    protected override void SetUp()
    {
        m_BtnClose.OnClick(() => Close());
        // Places count from 1 in the order that Open made, so a friend moved to the end gets the
        // last place, whatever the experience.
        m_ScrollUI.mInitializedItem = data => data.mValue.Init(m_FriendShipData[data.mIndex], rank: data.mIndex + 1);
    }

    static IS_RELEASE_FLAG FlagOf(CharaFriendshipData record) => MngCharaData.GetCharaReleaseFlag(record.friend_chara_id);
}

/// <summary>A friend with the rank of the friendship and the way to the next; the first three wear medals.</summary>
public class FriendshipListItem : ScrollItemBehaviour
{
    const int Medals = 3;

    [SceneField] SpriteWidget m_SprExpGauge = null!;
    [SceneField] SpriteWidget m_SprChara = null!;
    [SceneField] SpriteWidget m_SprFriendshipRanking = null!;
    [SceneField] SpriteWidget m_Mask = null!;
    [SceneField] Label m_LblPlace = null!;
    [SceneField] Label m_LblName = null!;
    [SceneField] Label m_LblFriendshipLevel = null!;

    /// <param name="rank">The place in the list.</param>
    public void Init(CharaFriendshipData data, int rank)
    {
        var friend = MngCharaData.FindAtCharaId(data.friend_chara_id)!;
        m_LblPlace.SetText(rank);
        m_LblName.SetText(friend.CharaName);
        m_LblFriendshipLevel.SetText(data.friendship_rank);
        m_SprChara.ShowFace(friend);
        m_SprFriendshipRanking.SetActive(rank <= Medals);
        if (rank <= Medals) m_SprFriendshipRanking.SetSpriteName($"spirit_icon_friendship_rank_{rank}");
        m_Mask.SetActive(friend.ReleaseFlag == IS_RELEASE_FLAG.LEAVE);
        m_SprExpGauge.SetFillAmount(ProgressOf(data));
    }

    /// <summary>Full at the highest rank.</summary>
    static float ProgressOf(CharaFriendshipData data)
    {
        // The share between two thresholds: with 100 for this rank, 300 for the next and 150
        // reached, it is 50 / 200 = 0.25. A missing row for this rank counts as 0. Without a next
        // row, or with one that isn't higher, the gauge is full, which also avoids a division by
        // zero.
        float reached = LevelupCharaFriendshipMstTable.FindRow(data.friendship_rank)?.NeedExp ?? 0;
        return LevelupCharaFriendshipMstTable.FindRow(data.friendship_rank + 1) is { } next && next.NeedExp > reached
            ? Math.Clamp((data.friendship_exp - reached) / (next.NeedExp - reached), 0f, 1f)
            : 1f;
    }
}
