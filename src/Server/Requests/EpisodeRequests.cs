/*
 * Lists the episodes, opens them for an item and pays out the reward of a first reading.
 * Player.Episodes carries the state between requests: UnlockEpisode enters an episode as false,
 * opened but unread, and UpdateReadEpisode turns it to true. EpisodeRules decides what is open,
 * read or for sale.
 */
namespace Velda.Server;

// The stories.
partial class GameRequests
{
    protected override void GetEpisodeList(RecvGetEpisodeList request, AnswerWriter answer)
    {
        answer.EpisodeDataListNotify(EpisodeRules.Groups(Tables, Player));
        answer.GetEpisodeListR();
    }

    /// <summary>A story that is read for the first time brings a reward.</summary>
    protected override void UpdateReadEpisode(RecvUpdateReadEpisode request, AnswerWriter answer)
    {
        var episode = EpisodeOf(request.episode_detail_data.episode_id);
        Require(EpisodeRules.IsOpen(Player, episode), RESULT_CODE.ERROR_DATA_MISMATCH);
        // A second reading skips the reward but is still answered as a success.
        if (!EpisodeRules.IsRead(Player, episode))
        {
            // The indexer also adds an entry where there was none, as for an open episode that was
            // never bought.
            Player.Episodes[episode.EpisodeId] = true;
            var reward = EpisodeRules.ReadReward(episode);
            Holdings.Give((REWARD_TYPE)reward.reward_type, reward.detail_id, reward.amount);
            answer.EpisodeReadRewardNotify([reward]);
        }
        Holdings.Tell(answer);
        m_openings!.ChangedEpisodes.Add(episode.EpisodeId);
        answer.UpdateReadEpisodeR(Holdings.ToPresentBox);
    }

    protected override void UnlockEpisode(RecvUnlockEpisode request, AnswerWriter answer)
    {
        var episode = EpisodeOf(request.episode_detail_data.episode_id);
        // Comes before TakeItem, so an episode that is open already doesn't cost its item again.
        Require(!EpisodeRules.IsOpen(Player, episode), RESULT_CODE.ERROR_ALREADY_OPEN_EPISODE);
        Require(EpisodeRules.IsForSale(Tables, Player, episode), RESULT_CODE.ERROR_DATA_MISMATCH);
        var price = Tables.EpisodeKeys.TryGetValue(episode.EpisodeId, out var row) ? row : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        Holdings.TakeItem(TAB_TYPE.ITEM, price.OpenItemId, price.NeedAmount);
        Player.Episodes[episode.EpisodeId] = false;
        Holdings.Tell(answer);
        answer.UnlockEpisodeR();
    }

    EpisodeMst EpisodeOf(uint id) => Tables.Episodes.TryGetValue(id, out var row) ? row : throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
}
