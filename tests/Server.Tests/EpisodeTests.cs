/*
 * Checks which stories a player hears of, which stand open and which can be bought with bookmarks.
 * Change sets the fame, team, courses or stories read, then Listed asks for the list as a map from
 * episode to open or closed, and Buys tries to unlock one. The last test works on the tables
 * alone.
 */
using Xunit;

namespace Velda.Server.Tests;

public sealed class EpisodeTests : IDisposable
{
    const uint Bookmark = 4404006, Festival = 100000, Light = 10201103, Shadow = 10201203;

    readonly TestClient m_client = new TestClient().Enter();
    readonly GameTables m_tables = new TestContent().Tables;

    public void Dispose() => m_client.Dispose();

    /// <summary>
    /// An episode listed twice would make ToDictionary throw, so this also proves that each comes
    /// once.
    /// </summary>
    Dictionary<uint, bool> Listed() => m_client.Ask(FUNCTIONS.GET_EPISODE_LIST)
        .Get<RecvEpisodeDataListNotify>(FUNCTIONS.EPISODE_DATA_LIST_NOTIFY).episode_data.SelectMany(group => group.episode_detail_data)
        .ToDictionary(episode => episode.episode_id, episode => episode.open_flag == (byte)IS_OPEN_FLAG.OPEN);

    bool Buys(uint episode) =>
        m_client.Ask(FUNCTIONS.UNLOCK_EPISODE,
            new RecvUnlockEpisode { episode_detail_data = new(episode, 0, 0) }).Result == RESULT_CODE.SUCCESS;

    /// <summary>
    /// An episode heard of at the start must be open exactly when its SubTypeId is 0.
    /// </summary>
    [Fact]
    public void ANewPlayerHearsOnlyOfWhatOpensEventsAndOfTheTeams() => Assert.All(Listed(), episode =>
    {
        var row = m_tables.Episodes[episode.Key];
        Assert.True(row.EpisodeType is EPISODE_TYPE.EVENT or EPISODE_TYPE.NPC, row.EpisodeName);
        Assert.Equal(row.SubTypeId == 0, episode.Value);
    });

    [Fact]
    public void FameIsToldBeforeItOpensAStory()
    {
        m_client.Change(player => player.Fame[1] = 5);
        var groups = m_client.Ask(FUNCTIONS.GET_EPISODE_LIST)
            .Get<RecvEpisodeDataListNotify>(FUNCTIONS.EPISODE_DATA_LIST_NOTIFY).episode_data;
        var fame = Assert.Single(groups, group => group.getEpisodeType() == EPISODE_TYPE.KINGDOM);
        Assert.Equal((1u, 5u, 0), (fame.category_id, fame.episode_exp, fame.episode_detail_data.Length));
    }

    /// <summary>
    /// Three bookmarks do not help until Light is in the player's episodes. Shadow is then told of
    /// but stays closed until bought. The last purchase fails although its counterpart 10202103 is
    /// there, because the first has used up bookmarks.
    /// </summary>
    [Fact]
    public void TheRouteNotTakenIsOfferedAndCostsBookmarks()
    {
        m_client.Give(REWARD_TYPE.ITEM, Bookmark, 3);
        Assert.False(Buys(Shadow));
        m_client.Change(player => player.Episodes[Light] = false);
        var told = m_client.Ask(FUNCTIONS.GET_CHARA_TEAM).Get<RecvEpisodeDataUpdateNotify>(FUNCTIONS.EPISODE_DATA_UPDATE_NOTIFY);
        Assert.Equal([Light, Shadow], Assert.Single(told.episode_data).episode_detail_data.Select(episode => episode.episode_id));
        Assert.False(Listed()[Shadow]);
        Assert.True(Buys(Shadow));
        Assert.True(Listed()[Shadow]);
        m_client.Change(player => player.Episodes[10202103] = false);
        Assert.False(Buys(10202203));
    }

    /// <summary>
    /// Nine bookmarks are at hand, so the price is not what refuses. Episode 10710621 belongs to
    /// team 2: a member of team 1 may buy it, but neither 10710611 of the own team nor the later
    /// 10710622.
    /// </summary>
    [Theory]
    [InlineData(0, 10710621, false)]
    [InlineData(1, 10710611, false)]
    [InlineData(1, 10710622, false)]
    [InlineData(1, 10710602, false)]
    [InlineData(1, 10710621, true)]
    public void OnlyTheNextStoryOfAnotherTeamIsSold(uint team, uint episode, bool isSold)
    {
        m_client.Give(REWARD_TYPE.ITEM, Bookmark, 9);
        m_client.Change(player => player.EventTeams[Festival] = team);
        Assert.Equal(isSold, Buys(episode));
    }

    [Fact]
    public void ACourseOpensTheStoryOfThePlayersTeamAlone()
    {
        m_client.Change(player => (player.EventTeams[Festival], player.Courses[100500301]) = (2, new("100", 1, 60_000)));
        var listed = Listed();
        Assert.Equal((false, true, false), (listed[10710611], listed[10710621], listed[10710622]));
    }

    [Fact]
    public void ThereAreBookmarksForAllThatTheyOpen()
    {
        // Adds up the bookmarks that episodes give as rewards and compares them with what all keys
        // together cost.
        var bookmarks = m_tables.Episodes.Select(EpisodeRules.ReadReward).Where(reward => reward.detail_id == Bookmark)
            .Sum(reward => reward.amount);
        Assert.True(bookmarks >= m_tables.EpisodeKeys.Sum(key => key.NeedAmount), "there are too few bookmarks");
    }
}
