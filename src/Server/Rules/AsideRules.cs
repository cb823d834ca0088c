namespace Velda.Server;

/// <summary>
/// Authors take things out of the content, and try them in one branch only. Who has such a thing plays on without it, and gets it back
/// with the content.
/// </summary>
static class AsideRules
{
    public static void CatchUp(GameTables tables, Player player, Holdings holdings)
    {
        var aside = player.Aside;
        Exchange(player.Cards, aside.Cards, card => tables.Cards.ContainsKey(card.card_id));
        Exchange(player.Equipment, aside.Equipment, piece => tables.Equipment.ContainsKey(piece.equip_id));
        Exchange(player.Presents, aside.Presents, present => Has(tables, (REWARD_TYPE)present.reward_type, present.detail_id));
        if (player.Items.TryGetValue(TAB_TYPE.EVENT, out var gifts))
            Exchange(gifts, aside.EventGifts, gift => tables.Gifts.ContainsKey(gift.item_id));
        foreach (var details in player.Details) SortChallenges(tables, details.chara_challenge_group_data, aside.Challenges);
        TakeOff(tables, player, holdings);
    }

    static void Exchange<T>(List<T> held, List<T> aside, Predicate<T> isKnown)
    {
        var back = aside.FindAll(isKnown);
        aside.RemoveAll(isKnown);
        aside.AddRange(held.Where(thing => !isKnown(thing)));
        held.RemoveAll(thing => !isKnown(thing));
        held.AddRange(back);
    }

    /// <summary>
    /// A slayer who has climbed on meanwhile doesn't get the challenge back. One that was moved to a later group begins anew there.
    /// </summary>
    static void SortChallenges(GameTables tables, CharaChallengeGroupData group, List<CharaChallengeData> aside)
    {
        var challenges = group.chara_challenge_data.ToList();
        Exchange(challenges, aside, challenge => tables.Challenges.TryGetValue(challenge.challenge_id, out var row)
            && row.CharaId == group.chara_id && row.ChallengeGroupId == group.challenge_group_id);
        group.chara_challenge_data = [.. challenges.DistinctBy(static challenge => challenge.challenge_id)];
    }

    /// <summary>Its place may be taken when it comes back: what lies aside is worn by nobody, and supports nobody.</summary>
    static void TakeOff(GameTables tables, Player player, Holdings holdings)
    {
        foreach (var piece in player.Aside.Equipment) piece.chara_id = 0;
        foreach (var place in player.SupportDeck.Where(place => IsAside(place.card_uniqid))) place.card_uniqid = 0;
        foreach (var character in player.Characters.Where(character => IsAside(character.card_uniqid)))
            if (tables.Characters.ContainsKey(character.chara_id)) holdings.WearOwnCard(character);

        bool IsAside(ulong id) => player.Aside.Cards.Exists(card => card.card_uniqid == id);
    }

    static bool Has(GameTables tables, REWARD_TYPE type, uint id) => type switch
    {
        REWARD_TYPE.CHARACTER => tables.Characters.ContainsKey(id),
        REWARD_TYPE.CARD => tables.Cards.ContainsKey(id),
        REWARD_TYPE.EQUIP => tables.Equipment.ContainsKey(id),
        REWARD_TYPE.MATERIAL => tables.Materials.ContainsKey(id),
        REWARD_TYPE.ITEM => tables.Items.ContainsKey(id),
        REWARD_TYPE.RECIPE => tables.Recipes.ContainsKey(id),
        REWARD_TYPE.VOICE => tables.Voices.ContainsKey(id),
        REWARD_TYPE.GIFT => tables.Gifts.ContainsKey(id),
        REWARD_TYPE.COLLECTION => tables.Collection.ContainsKey(id),
        REWARD_TYPE.ICON => tables.Icons.ContainsKey(id),
        REWARD_TYPE.TITLE => tables.Titles.ContainsKey(id),
        REWARD_TYPE.COSTUME => tables.Costumes.ContainsKey(id),
        REWARD_TYPE.EPISODE => tables.Episodes.ContainsKey(id),
        _ => true,
    };
}
