/*
 * Makes the errands that start from the home screen and have nothing to do with racing or spirits.
 * Each method looks at the stored player or at the client's data and returns null when there is
 * nothing to do. Otherwise it returns an Errand with a description and an action, and the taps
 * happen only when that action is run. VisitLeader is the way that gifts and the touch game share.
 */
namespace Velda.Walks;

// Lessons, presents and company.
partial class Journey
{
    const int FewestGifts = 6;
    const uint Food = 302, ShortestExpedition = 10;

    /// <summary>The guide takes over as soon as he is there.</summary>
    Errand? Lesson() =>
        !SUB_TUTORIAL_ID.EVO_CARD.IsUnlock() ? new("learns about spirits", () => FromHome("Footer/Formation"))
        : SUB_TUTORIAL_ID.WORK_SHOP.IsDoing() ? new("learns about the workshop", () => FromHome("Footer/Studio"))
        : SUB_TUTORIAL_ID.SUB_TUTORIAL_REWARD.IsDoing() ? new("comes home to be thanked", ComeHomeAnew)
        : null;

    Errand? Presents() => m_me.Presents.Count == 0 ? null : new("takes presents", () => FromHome("Upper/Present", "Presents/All", "Yes"));

    Errand? Missions() => new MissionRules(Tables, m_me, ServerTime).Cleared().Count() < 3
        ? null
        : new("takes the missions' rewards", () => FromHome("Upper/Mission", "Window/All", "Yes"));

    /// <summary>
    /// The sum over all kinds decides whether he goes, but only the most numerous kind is given: 4
    /// of one and 2 of another make 6, and the 4 are given.
    /// </summary>
    Errand? Gifts() => MngInventoryData.GiftDataList.Sum(gift => gift.Amount) < FewestGifts ? null : new("gives gifts", () =>
    {
        var gift = MngInventoryData.GiftDataList.MaxBy(gift => gift.Amount)!;
        VisitLeader();
        Choose("Menu/Present/Button");
        // The division cuts off the last three digits, so ids from 302000 to 302999 lie in the
        // food tab.
        ChooseTab(gift.ItemId / 1000 == Food ? "Tray/Food" : "Tray/Goods");
        Rest();
        Offer(gift.ItemId);
        if (gift.Amount == 1) return;
        // The count starts at one, so 4 gifts take three taps. A single gift has returned before
        // this dialog.
        for (var more = gift.Amount - 1; more > 0; more--) Choose("NumberDialog/More");
        Choose("NumberDialog/Yes");
    });

    /// <summary>Once, while it is free.</summary>
    Errand? TouchGame() => m_me.Profile.last_skinship_time != 0 ? null : new("plays the touch game", () =>
    {
        VisitLeader();
        Choose("Menu/Touch/Button");
    });

    void VisitLeader()
    {
        FromHome("Footer/Slayer");
        Choose<SlayerSelectCharaIcon>(icon => icon.CharaId == Team[0].CharaId);
        Choose("SlayerSelect/Foot/Decide");
    }

    /// <summary>The library pays for each episode that is read there.</summary>
    Errand? Reading() => (
        from episode in Tables.Episodes
        where episode.EpisodeType == EPISODE_TYPE.MAIN && EpisodeRules.IsOpen(m_me, episode) && !EpisodeRules.IsRead(m_me, episode)
        select new Errand($"reads {episode.EpisodeName}", () =>
        {
            FromHome("Footer/Episode", "Pane/Main");
            ChooseText(episode.EpisodeName);
        })).FirstOrDefault();

    Errand? Friend() => StoredRelations.Exists(relation => relation.Status == FRIEND_STATUS.FRIEND)
        ? null
        : new("makes a friend", () => FromHome("Upper/Menu", "Entries/Friend", "Tabs/Requests", "List/Row", "Approve"));

    /// <summary>Somebody who isn't in the team is always on the way.</summary>
    Errand? Expedition()
    {
        if (!SUB_TUTORIAL_ID.WORK_SHOP.IsUnlock()) return null;
        var slot = m_me.Expeditions[0];
        if (slot.chara_id != 0)
        {
            // Times are in Unix seconds: a start at 1000 and a length of 600 keep the errand away
            // until 1600. As only the first slot is used, nobody else is sent meanwhile.
            var end = slot.expedition_start_time + Tables.Expeditions[slot.expedition_id].ExpeditionTime;
            return ServerTime.ToUnixTimeSeconds() < end
                ? null
                : new("welcomes an expedition", () => FromHome("Upper/Expedition", "Collect"));
        }
        var slayer = MngCharaData.List.Except(Team).MaxBy(slayer => slayer.SlayerRank)!;
        return new($"sends {slayer.CharaName} on an expedition", () =>
        {
            FromHome("Upper/Expedition", "Empty/Select");
            Choose<ExpeditionSlayerUI>(row => row.CharaId == slayer.CharaId);
            // Either a card or the entry for nobody will do, so a player without a spare partner
            // can still depart.
            Choose(() => FindAll("Partner/Card").Concat(FindAll("Partner/Nobody")), "a partner");
            Choose<ExpeditionListItem>(row => row.ExpeditionId != ShortestExpedition);
            Choose("Depart");
        });
    }
}
