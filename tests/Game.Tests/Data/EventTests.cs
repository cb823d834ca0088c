/*
 * Checks how messages of the same kind are told apart by the request they answer, and how event
 * and episode data are put together from them. Push delivers messages nobody asked for, while
 * Answer queues them for the next request, and the stores treat a friend list differently in the
 * two cases. The order of messages within an answer matters too.
 */
using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

public class EventTests : StoreTest
{
    static FriendData Friend(ulong id, FRIEND_STATUS status = FRIEND_STATUS.FRIEND) => new() { user_id = id, friend_status = (byte)status };

    [Fact]
    public void RankingsLeaveTheFriendsAlone()
    {
        Push(static answer => answer.FriendDataListNotify([Friend(1), Friend(2, FRIEND_STATUS.PENDING)]));
        Answer(static answer =>
        {
            answer.PersonRankingNotify([new PersonRankingData(9, 50, 1, 1000)]);
            // This list comes within a ranking's answer, so it describes the rankers and must not
            // replace the two friends pushed before.
            answer.FriendDataListNotify([Friend(50, FRIEND_STATUS.NONE)]);
            answer.GetPersonRankingR();
        });
        Await(static done => MngEventData.SendGetPersonRanking(9, 1, (int)EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK, done));
        Assert.Equal([50ul],
            MngEventData.GetRankerDataList(9, (int)EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK).Select(static ranker => ranker.user_id));
        Assert.Equal(1000u, MngEventData.GetPersonRankingData(9, 50)!.sum_point);
        Assert.Equal([1ul, 2], MngFriendData.List.Select(static friend => friend.user_id));
        // Marks for new friends and new requests are kept in the save data, apart from the friend
        // list itself.
        var marks = SaveDataManager.Instance.OptionSaveData.m_CloudData!;
        Assert.Equal([1ul], marks.m_NewFriendList);
        Assert.Equal([2ul], marks.m_NewRequestFriendList);

        // Who isn't named as a friend any more loses the mark.
        Push(static answer => answer.FriendDataListNotify([Friend(2)]));
        Assert.Equal([2ul], marks.m_NewFriendList);
        Assert.Empty(marks.m_NewRequestFriendList);
    }

    [Fact]
    public void AGiftEventsRankingsAreToldApartByTheirOrder()
    {
        Answer(static answer =>
        {
            // The four messages look alike but for the user. The first is the player's own
            // ranking, the second the ranks around it, the third the upper ranks.
            foreach (var user in new ulong[] { 1, 2, 3, 4 }) answer.PersonRankingNotify([new PersonRankingData(9, user, 1, 0)]);
            // The player's own ranking has no friend list, so the first list here belongs to the
            // second ranking: user 3 comes with the upper ranks.
            foreach (var user in new ulong[] { 2, 3, 4 }) answer.FriendDataListNotify([Friend(user)]);
            // Sorted by the third value, with 0 placed last in order of arrival: teams 2, 3, 1, 5.
            // Team 7 belongs to event 8 and is left out.
            answer.TeamRankingNotify([new(9, 3, 2, 0), new(9, 1, 0, 0), new(9, 2, 1, 0), new(9, 5, 0, 0), new(8, 7, 1, 0)]);
            answer.GetGiftEventTopDataR();
        });
        Await(static done => MngGiftEventData.SendGetGiftEventTopData(9, _ => done()));
        Assert.Equal(1ul, MngGiftEventData.GetMyPersonRankingData()!.user_id);
        Assert.Equal(2ul, Assert.Single(MngGiftEventData.GetPersonRankingDatas(EVENT_PERSON_RANK_GET_TYPE.MY_RANK)).user_id);
        Assert.Equal(3ul, Assert.Single(MngGiftEventData.GetRankerDataList(EVENT_PERSON_RANK_GET_TYPE.UPPER_RANK)).user_id);
        Assert.Equal([2u, 3, 1, 5], MngGiftEventData.GetTeamRankingDatas(9).Select(static team => team.team_id));
    }

    /// <summary>
    /// Fame of 300 has reached the conditions 100 and 300, so the level is 3 and runs from 300 to
    /// 600. At 1500 all five are reached, yet the level stays at the maximum of 5.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 100)]
    [InlineData(300, 3, 300, 600)]
    [InlineData(1500, 5, 1000, 1500)]
    public void AKingdomsFameGrowsByLevels(uint exp, uint level, uint from, uint to)
    {
        LoadTable("Episode", "episode_id,episode_type,category_id,sub_category_id,open_condition",
            "1,KINGDOM,7,1,100", "2,KINGDOM,7,2,300", "3,KINGDOM,7,3,600", "4,KINGDOM,7,4,1000", "5,KINGDOM,7,5,1500", "6,KINGDOM,8,1,1");
        Push(static answer => answer.EpisodeDataListNotify(
            [new EpisodeData((int)EPISODE_TYPE.KINGDOM, 7, [new(5, 0, 0), new(3, 1, 0)], 0)]));
        // The update is merged by episode: 2 is added, 5 is opened, 3 stays, and the result is
        // sorted.
        Push(answer => answer.EpisodeDataUpdateNotify([new EpisodeData((int)EPISODE_TYPE.KINGDOM, 7, [new(2, 1, 1), new(5, 1, 0)], exp)]));
        var group = MngEpisodeData.GetKingdomEpisodeData(7)!;
        Assert.Equal((level, 5u, from, to), (group.EpisodeLv, group.EpisodeMaxLv, group.EpisodeBaseExp, group.EpisodeNeedExp));
        Assert.Equal([(2u, true), (3, true), (5, true)], group.DetailData.Select(static episode => (episode.EpisodeId, episode.IsOpen)));
        Assert.Equal([2u, 5], Assert.Single(MngEpisodeData.UpdateDataList).DetailData.Select(static episode => episode.EpisodeId));
    }
}
