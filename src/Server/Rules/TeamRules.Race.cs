/*
 * Works out the values with which a team enters a race. AsRunners takes the plain values of each
 * member, adds the gains of card, equipment, full sets, friendships and support deck, and writes
 * the sums into copies. SupportOf and SetBonus supply the two parts that Gains leaves out. The
 * members must not be empty and the leader must come first, since the friendship skills are looked
 * up from the first member.
 */
namespace Velda.Server;

static partial class TeamRules
{
    const int PiecesOfASet = 3;

    /// <summary>Copies of those who enter a race, with all that cards, equipment, support and the leader's friendships add.</summary>
    public static CharaData[] AsRunners(GameTables tables, Player player, CharaData[] members)
    {
        var friendship = FriendshipSkillIds(tables, members);
        var passive = new TeamSkills(tables, player, members);
        return Array.ConvertAll(members, member =>
        {
            // The plain values include what judgments have won, so percentages are reckoned from
            // it too, though the amount itself is taken off below. With 1000 health, 100 won and
            // 200 from equipment, plain is 1300; a skill of 10 percent adds 130, and the runner
            // gets 1300 - 100 + 130 = 1330.
            var (plain, skills, set) = (PlainValues(player, member), Gains(tables, player, member), SetBonus(tables, player, member));
            var friends = Gain(tables, plain, friendship);
            var support = SupportOf(tables, player, member);

            // A percentage of health; a condition without a row costs nothing.
            var missing = tables.Conditions.TryGetValue(member.chara_condition, out var condition) ? condition.PenaltyHp : 0;

            // The client adds what judgments have won.
            var hp =
                plain.Hp - member.love_victim_hp + skills.card_auto_skill_hp_max + skills.equip_auto_skill_hp_max + set.Hp + friends.Hp;
            // The condition lowers only the current health, and the maximum stays whole: 1234 with
            // a penalty of 20 starts at 1234 * 80 / 100 = 987, rounded down. Support goes in after
            // the percentages, so no skill raises it.
            return new CharaData(member)
            {
                chara_hp = hp * (100 - missing) / 100,
                chara_hp_max = hp,
                chara_attack = plain.Attack - member.love_victim_attack
                    + skills.card_auto_skill_attack + skills.equip_auto_skill_attack + set.Attack + friends.Attack + support.Attack,
                chara_defense = plain.Defense - member.love_victim_defense
                    + skills.card_auto_skill_defense + skills.equip_auto_skill_defense + set.Defense + friends.Defense + support.Defense,
                chara_critical = member.chara_critical + passive.Percent(TARGET_STATUS_TYPE.CRITICAL, member)
                    + (uint)PiecesOf(player, member).Sum(piece => tables.Equipment[piece.equip_id].EquipCritical),
            };
        });
    }

    /// <summary>The passive skills of the card, and the first of each piece.</summary>
    public static IEnumerable<AutoSkillMst> CarriedSkills(GameTables tables, Player player, CharaData character) =>
        PiecesOf(player, character).SelectMany(piece => tables.Equipment[piece.equip_id].AutoSkill.Take(1))
            .Concat(CardOf(player, character) is { } card ? tables.Cards[card.card_id].AutoSkill.Distinct() : [])
            .Where(tables.AutoSkills.ContainsKey).Select(id => tables.AutoSkills[id]);

    /// <summary>A place whose card is gone adds nothing, and still makes the deck one that lends.</summary>
    static Values SupportOf(GameTables tables, Player player, CharaData character)
    {
        if (!player.SupportDeck.Exists(static place => place.card_uniqid != 0)) return default;
        // A place without a card stays in the array as null, so the others keep their order and
        // Total receives a zero for it.
        var cards = player.SupportDeck.OrderBy(static place => place.position_id)
            .Select(place => player.Cards.Find(card => card.card_uniqid == place.card_uniqid)).ToArray();
        var weapon = tables.Characters[character.chara_id].WeaponType;
        // The share depends on how many cards have a character with the runner's weapon type, so
        // one deck can lend different amounts to each member.
        var share = SupportDeckRules.ShareOf(cards.Count(card => card != null && tables.Characters[card.chara_id].WeaponType == weapon));
        return new(0, Lend(static card => card.card_attack), Lend(static card => card.card_defense));

        uint Lend(Func<CardData, uint> valueOf) =>
            SupportDeckRules.Lend(share, SupportDeckRules.Total(cards.Select(card => card == null ? 0 : valueOf(card))));
    }

    static Values SetBonus(GameTables tables, Player player, CharaData character)
    {
        // Keeps only pieces whose set was made for this character; a piece with an unknown set
        // drops out.
        var own = PiecesOf(player, character).Select(piece => (Piece: piece, Row: tables.Equipment[piece.equip_id]))
            .Where(worn => tables.EquipmentSets.TryGetValue(worn.Row.SetId, out var set) && set.CharaId == character.chara_id).ToArray();
        // Three pieces of one set are needed. Two of one set and one of another also make three,
        // but have two set ids and don't count as full.
        var isFull = own.Length == PiecesOfASet && own.DistinctBy(static worn => worn.Row.SetId).Count() == 1;
        AutoSkillMst[] skills =
            isFull ? [.. tables.EquipmentSets[own[0].Row.SetId].SetAutoSkillIdList.Select(id => tables.AutoSkills[id])] : [];
        return new(
            Of(TARGET_STATUS_TYPE.HP, static piece => piece.equip_hp),
            Of(TARGET_STATUS_TYPE.ATTACK, static piece => piece.equip_attack),
            Of(TARGET_STATUS_TYPE.DEFENSE, static piece => piece.equip_defense));

        // Each own piece is asked for its owner bonus even when the set isn't full; the skills are
        // then empty. Both bonuses start from the value of the piece itself, not from the runner's
        // total.
        uint Of(TARGET_STATUS_TYPE type, Func<CharaEquipData, uint> valueOf) => (uint)own.Sum(worn =>
            EquipSetRules.OwnerBonus(worn.Row, type, valueOf(worn.Piece))
            + EquipSetRules.FullSetBonus(worn.Row, type, valueOf(worn.Piece), skills));
    }
}
