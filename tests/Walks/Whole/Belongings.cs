/*
 * Turns what a player owns into a set of text lines, so that two states can be compared whatever
 * their order. OnServer gathers the data from the stored player and OnClient gathers the same
 * kinds from the client's managers. Both hand them to Of, which alone decides the wording, so two
 * lines differ only where a value does. AssertSame takes the two sets and names what stands in
 * just one of them.
 */
namespace Velda.Walks;

/// <summary>What a player has, a line for each thing, as the server keeps it and as the client shows it.</summary>
static class Belongings
{
    /// <summary>
    /// Free and paid points are added up here because the client's side offers their total alone.
    /// </summary>
    public static HashSet<string> OnServer(Player player) => Of(
        player.Profile, player.Profile.billing_data.free_billing_point + player.Profile.billing_data.paid_billing_point, player.Characters,
        player.Cards, player.Equipment, HeldBy(player), player.SupportDeck, player.Teams, player.Expeditions);

    public static HashSet<string> OnClient() => Of(
        MngUserData.GetPlayerData, MngUserData.GetPlayerTotalBillingPoint, MngCharaData.List.Select(slayer => slayer.Data),
        MngCardData.List.Select(card => card.Data), MngEquipData.List.Select(piece => piece.Data), LookedUp, MngSupportCardData.List,
        MngTeamData.List.Select(team => team.TeamData), MngExpeditionData.List);

    /// <summary>
    /// The server keeps quartz apart from the items, while the client's lookup yields one sequence
    /// of ids and amounts, so both are joined here.
    /// </summary>
    public static IEnumerable<(uint Id, uint Amount)> HeldBy(Player player) =>
        player.Items.Values.SelectMany(tab => tab).Select(item => (item.item_id, item.amount))
            .Concat(player.Quartz.Select(quartz => (quartz.material_id, quartz.amount)));

    /// <summary>As the screens ask for each thing that there is: one record too many could hide the one that counts.</summary>
    static IEnumerable<(uint Id, uint Amount)> LookedUp =>
    [
        .. ItemMstTable.Instance.Select(row => (row.ItemId, Owned(REWARD_TYPE.ITEM, row.ItemId))),
        .. MaterialMstTable.Instance.Select(row => (row.MaterialId, Owned(REWARD_TYPE.MATERIAL, row.MaterialId))),
        .. GiftMstTable.Instance.Select(row => (row.ItemId, row.EventId == 0 ? Owned(REWARD_TYPE.GIFT, row.ItemId) : OfEvent(row.ItemId))),
    ];

    static uint Owned(REWARD_TYPE type, uint id) => (uint)RewardUtils.GetOwnsAmount(type, id);

    /// <summary>
    /// An item without an entry counts as 0, and Of drops it like a thing that the server has no
    /// record of.
    /// </summary>
    static uint OfEvent(uint id) => MngInventoryData.EventItemDataList.FirstOrDefault(item => item.ItemId == id)?.Amount ?? 0;

    /// <summary>
    /// A changed amount shows on both sides: with 5 of a thing stored and 4 shown, each set has one
    /// line that the other lacks.
    /// </summary>
    public static void AssertSame(HashSet<string> stored, HashSet<string> shown) => Assert.True(stored.SetEquals(shown),
        $"Only on the server: {string.Join("; ", stored.Except(shown))}\nOnly on the client: {string.Join("; ", shown.Except(stored))}");

    /// <summary>
    /// Amounts of zero and empty places are left out: the client's lookup goes through whole
    /// tables, and would otherwise bring a line for everything he doesn't own.
    /// </summary>
    static HashSet<string> Of(PlayerData profile, uint orbs, IEnumerable<CharaData> slayers, IEnumerable<CardData> cards,
        IEnumerable<CharaEquipData> pieces, IEnumerable<(uint Id, uint Amount)> things, IEnumerable<SupportCardDeckData> support,
        IEnumerable<CharaTeamData> teams, IEnumerable<ExpeditionData> slots) =>
    [
        $"{profile.money} gold", $"{orbs} orbs", $"{profile.crimson_point} crimson", $"{profile.phantom_point} phantom points",
        $"rank {profile.user_rank} with {profile.exp}", $"lessons {profile.sub_tutorial_id}",
        .. slayers.Select(slayer => $"slayer {slayer.chara_id}: {slayer.love_exp}, title {slayer.title_id}, card {slayer.card_uniqid}"),
        .. cards.Select(card => $"card {card.card_uniqid}: {card.card_id} with {card.card_exp}"),
        .. pieces.Select(piece => $"piece {piece.equip_uniqid}: {piece.equip_id} with {piece.equip_exp} on {piece.chara_id}"),
        .. things.Where(thing => thing.Amount > 0).Select(thing => $"{thing.Amount} of {thing.Id}"),
        .. support.Where(place => place.card_uniqid != 0).Select(place => $"card {place.card_uniqid} supports at {place.position_id}"),
        .. teams.Select(team => $"team {team.team_id}: {string.Join(' ', TeamRules.MembersOf(team))}"),
        .. slots.Where(slot => slot.chara_id != 0).Select(slot => $"{slot.chara_id} on expedition {slot.expedition_id}"),
    ];
}
