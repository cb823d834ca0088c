namespace Velda.Server;

/// <summary>
/// What players see of each other, in lists of friends, partners and rankings: a real player, or one of the <see cref="Residents"/>.
/// </summary>
/// <param name="Leader">Of the main team, with <paramref name="Card"/>.</param>
/// <param name="WeaponId">0 without a weapon.</param>
sealed record OtherPlayer(string Code, PlayerData Profile, CharaData Leader, CardData Card, uint WeaponId)
{
    public ulong Id => Profile.user_id;

    /// <summary>None of a player whose state is damaged.</summary>
    public static OtherPlayer? Of(GameTables tables, Account account)
    {
        if (account.Read() is not { } player) return null;
        AsideRules.CatchUp(tables, player, new Holdings(player, tables, now: 0));
        var leaderId = TeamRules.MembersOf(player.Teams.Find(static team => team.is_main_party == 1)!).First(static id => id != 0);
        var leader = player.Characters.Find(character => character.chara_id == leaderId)!;
        var weapon = player.Equipment.Find(piece => piece.chara_id == leaderId && tables.Equipment[piece.equip_id].IsWeapon);
        // A leader whom the content no longer has wears no card that it has.
        return new(account.Code, player.Profile, leader, player.Cards.Find(card => card.card_uniqid == leader.card_uniqid) ?? new(),
            weapon?.equip_id ?? 0);
    }

    /// <param name="status">Towards the player who asks.</param>
    public FriendData ToFriend(FRIEND_STATUS status, IS_READ_FLAG seen = IS_READ_FLAG.READ) => new()
    {
        user_id = Id,
        user_name = Profile.user_name,
        comment = Profile.comment,
        user_rank = Profile.user_rank,
        title_id = Profile.title_id,
        icon_id = Profile.icon_id,
        active_time = Profile.active_time,
        card_id = Card.card_id,
        luck = Card.card_luck,
        equip_set_id = WeaponId,
        friend_status = (byte)status,
        is_read_flag = (byte)seen,
    };

    public FriendExpeditionData ToPartner(FRIEND_STATUS status) => new()
    {
        user_id = Id,
        user_name = Profile.user_name,
        user_rank = Profile.user_rank,
        title_id = Profile.title_id,
        icon_id = Profile.icon_id,
        chara_id = Leader.chara_id,
        slayer_rank = Leader.slayer_rank,
        chara_attack = Leader.chara_attack + Card.card_attack,
        chara_defense = Leader.chara_defense + Card.card_defense,
        card_id = Card.card_id,
        luck = Card.card_luck,
        equip_set_id = WeaponId,
        friend_status = (int)status,
    };
}
