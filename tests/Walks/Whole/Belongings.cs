namespace Velda.Walks;

/// <summary>What a player has, a line for each thing, as the server keeps it and as the client shows it.</summary>
static class Belongings
{
    public static HashSet<string> OnServer(Player player) => Of(
        player.Profile, player.Profile.billing_data.free_billing_point + player.Profile.billing_data.paid_billing_point, player.Characters,
        player.Cards, player.Equipment, player.Items.Values.SelectMany(tab => tab), player.Teams, player.Expeditions);

    public static HashSet<string> OnClient() => Of(
        MngUserData.GetPlayerData, MngUserData.GetPlayerTotalBillingPoint, MngCharaData.List.Select(slayer => slayer.Data),
        MngCardData.List.Select(card => card.Data), MngEquipData.List.Select(piece => piece.Data),
        ((ItemRecord[])
        [
            .. MngInventoryData.ItemDataList, .. MngInventoryData.EquipMaterialDataList, .. MngInventoryData.EvolveMaterialDataList,
            .. MngInventoryData.GiftDataList, .. MngInventoryData.EventItemDataList,
        ]).Select(item => item.Data),
        MngTeamData.List.Select(team => team.TeamData), MngExpeditionData.List);

    public static void AssertSame(HashSet<string> stored, HashSet<string> shown) => Assert.True(stored.SetEquals(shown),
        $"Only on the server: {string.Join("; ", stored.Except(shown))}\nOnly on the client: {string.Join("; ", shown.Except(stored))}");

    static HashSet<string> Of(PlayerData profile, uint orbs, IEnumerable<CharaData> slayers, IEnumerable<CardData> cards,
        IEnumerable<CharaEquipData> pieces, IEnumerable<ItemData> items, IEnumerable<CharaTeamData> teams,
        IEnumerable<ExpeditionData> slots) =>
    [
        $"{profile.money} gold", $"{orbs} orbs", $"{profile.crimson_point} crimson", $"{profile.phantom_point} phantom points",
        $"rank {profile.user_rank} with {profile.exp}", $"lessons {profile.sub_tutorial_id}",
        .. slayers.Select(slayer => $"slayer {slayer.chara_id}: {slayer.love_exp}, title {slayer.title_id}, card {slayer.card_uniqid}"),
        .. cards.Select(card => $"card {card.card_uniqid}: {card.card_id} with {card.card_exp}"),
        .. pieces.Select(piece => $"piece {piece.equip_uniqid}: {piece.equip_id} with {piece.equip_exp} on {piece.chara_id}"),
        .. items.Where(item => item.amount > 0).Select(item => $"{item.amount} of {item.item_id}"),
        .. teams.Select(team => $"team {team.team_id}: {string.Join(' ', TeamRules.MembersOf(team))}"),
        .. slots.Where(slot => slot.chara_id != 0).Select(slot => $"{slot.chara_id} on expedition {slot.expedition_id}"),
    ];
}
