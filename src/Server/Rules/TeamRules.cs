/*
 * Keeps the teams and friendships of a player in order and reckons what passive skills add to the
 * characters. Complete repairs the stored data: it closes gaps, fills empty teams and lets
 * Acquaint add missing friendships. The two Gains methods collect skill ids from card and
 * equipment, or from the leader's friendships, and pass them with a character's plain values to
 * Gain, which turns them into amounts. The race half of the class builds on the same helpers and
 * on the Values struct. Methods that take members expect at least one, the leader in front.
 */
namespace Velda.Server;

/// <summary>Who stands in a team, and what passive skills add to each.</summary>
static partial class TeamRules
{
    /// <summary>A team has no gaps: the first member leads.</summary>
    public static void SetMembers(CharaTeamData team, IEnumerable<uint> members) => team.chara_postion_data =
        [.. members.Where(static id => id != 0)
            .Select(static (id, i) => new CharaPostionData((uint)i + CTeamParameter.FIRST_POSITION_ID, id))];

    /// <summary>
    /// The ids come in stored order, and callers take the first as the leader.
    /// </summary>
    public static uint[] MembersOf(CharaTeamData team) => [.. team.chara_postion_data.Select(static place => place.chara_id)];

    /// <summary>No team is empty, and all characters know each other: players of earlier versions catch up with both.</summary>
    public static void Complete(Player player)
    {
        foreach (var team in player.Teams)
        {
            // Writing the members back closes the gaps: 0, 5, 7 becomes 5 in the first position
            // and 7 in the next. It must come before the check for emptiness, since a team of
            // nothing but zeros is only then seen to be empty.
            SetMembers(team, MembersOf(team));
            // The player needs at least one character by now, or this index fails.
            if (team.chara_postion_data.Length == 0) SetMembers(team, [player.Characters[0].chara_id]);
        }
        Acquaint(player);
    }

    /// <summary>Gives each character a friendship of the first rank with all whom they didn't know.</summary>
    public static void Acquaint(Player player)
    {
        foreach (var character in player.Characters)
        {
            // Leaves out the character itself and all it has a record of, so a second run adds
            // nothing.
            var strangers = player.Characters.Select(static other => other.chara_id)
                .Except(character.chara_friendship_data.Select(static record => record.friend_chara_id).Append(character.chara_id));
            // Old records stay in front with their ranks. A friendship is recorded on both sides:
            // three characters who are all strangers get two records each, six in all.
            character.chara_friendship_data =
                [.. character.chara_friendship_data, .. strangers.Select(id => new CharaFriendshipData(character.chara_id, id, 1, 0))];
        }
    }

    /// <summary>What the skills of card and equipment add. The bonuses of a set are the client's to reckon.</summary>
    public static CharaUpStatusData Gains(GameTables tables, Player player, CharaData character)
    {
        // Card and equipment both reckon from these same values, so neither raises the gain of the
        // other.
        var plain = PlainValues(player, character);
        var card = Gain(tables, plain, CardOf(player, character) is { } worn ? tables.Cards[worn.card_id].AutoSkill : []);
        var equipment = Gain(tables, plain, PiecesOf(player, character).SelectMany(piece => SkillsOf(tables, piece)));
        return new CharaUpStatusData
        {
            chara_id = character.chara_id,
            card_auto_skill_hp = card.Hp,
            card_auto_skill_hp_max = card.Hp,
            card_auto_skill_attack = card.Attack,
            card_auto_skill_defense = card.Defense,
            equip_auto_skill_hp = equipment.Hp,
            equip_auto_skill_hp_max = equipment.Hp,
            equip_auto_skill_attack = equipment.Attack,
            equip_auto_skill_defense = equipment.Defense,
        };
    }

    /// <summary>What the leader's friendships add to every member.</summary>
    public static CharaTeamFriendshipUpData Gains(GameTables tables, Player player, CharaTeamData team)
    {
        // The team must have a member, and each id must belong to a character of the player;
        // Complete sees to the first.
        var ids = MembersOf(team);
        var members = Array.ConvertAll(ids, id => player.Characters.Find(character => character.chara_id == id)!);
        var skillIds = FriendshipSkillIds(tables, members);
        // The skills are the same for all, but percentages are taken from each member's own
        // values.
        var gains = Array.ConvertAll(members, member => Gain(tables, PlainValues(player, member), skillIds));
        // A missing second or third member yields a default Values, so a team of two reports zeros
        // for the third.
        var (first, second, third) = (gains[0], gains.ElementAtOrDefault(1), gains.ElementAtOrDefault(2));
        return new(team.team_id,
            first.Hp, first.Hp, first.Attack, first.Defense,
            second.Hp, second.Hp, second.Attack, second.Defense,
            third.Hp, third.Hp, third.Attack, third.Defense);
    }

    /// <summary>
    /// The default, all zeros, stands for no gain; the support deck and the team gains rely on
    /// that.
    /// </summary>
    readonly record struct Values(uint Hp, uint Attack, uint Defense);

    /// <summary>
    /// Ranks are read from the leader's own records, not from those of the others. A member without
    /// a record there counts as rank 0.
    /// </summary>
    public static uint[] FriendshipSkillIds(GameTables tables, CharaData[] members) => [.. FriendshipRules
        .ActiveSkills(tables.FriendshipSkills, members[0].chara_id, [.. members.Skip(1).Select(static member => member.chara_id)],
            id => Array.Find(members[0].chara_friendship_data, record => record.friend_chara_id == id)?.friendship_rank ?? 0)
        .Select(static skill => skill.AutoSkillId)];

    /// <summary>
    /// The character names its card, while a piece of equipment names its wearer. Null when the
    /// player has no card with that id.
    /// </summary>
    static CardData? CardOf(Player player, CharaData character) => player.Cards.Find(card => card.card_uniqid == character.card_uniqid);

    public static List<CharaEquipData> PiecesOf(Player player, CharaData character) =>
        player.Equipment.FindAll(piece => piece.chara_id == character.chara_id);

    /// <summary>The ids of the passive skills of a character's card and equipment.</summary>
    public static IEnumerable<uint> WornSkillIds(GameTables tables, Player player, CharaData character) =>
        (CardOf(player, character) is { } card ? tables.Cards[card.card_id].AutoSkill : [])
            .Concat(PiecesOf(player, character).SelectMany(piece => SkillsOf(tables, piece)));

    /// <summary>An accessory that is worn by whom it was made for has its set's skill in place of its own.</summary>
    static uint[] SkillsOf(GameTables tables, CharaEquipData piece)
    {
        var row = tables.Equipment[piece.equip_id];
        // Three things must hold: the piece is an accessory, its set is known, and the wearer is
        // the character of that set. Even then a bonus skill of 0 leaves the piece its own skills.
        var isOwn = row.IsAccessory && tables.EquipmentSets.TryGetValue(row.SetId, out var set) && set.CharaId == piece.chara_id;
        return isOwn && row.EquipBonusAutoSkill != 0 ? [row.EquipBonusAutoSkill] : row.AutoSkill;
    }

    static Values PlainValues(Player player, CharaData character)
    {
        // Without a card a blank one takes its place, which spares the sums a check for null.
        // Cards count towards attack and defense, not towards health.
        var (card, pieces) = (CardOf(player, character) ?? new(), PiecesOf(player, character));
        return new(
            character.chara_hp_max + character.love_victim_hp + (uint)pieces.Sum(static piece => piece.equip_hp),
            character.chara_attack + character.love_victim_attack + card.card_attack + (uint)pieces.Sum(static piece => piece.equip_attack),
            character.chara_defense + character.love_victim_defense + card.card_defense
                + (uint)pieces.Sum(static piece => piece.equip_defense));
    }

    static Values Gain(GameTables tables, Values plain, IEnumerable<uint> skillIds)
    {
        // Ids without a row are skipped, while an id that comes twice counts twice.
        var skills = skillIds.Where(tables.AutoSkills.ContainsKey).Select(id => tables.AutoSkills[id]).ToList();
        return new(Of(TARGET_STATUS_TYPE.HP, plain.Hp), Of(TARGET_STATUS_TYPE.ATTACK, plain.Attack),
            Of(TARGET_STATUS_TYPE.DEFENSE, plain.Defense));

        // Percentages are taken from the plain value and don't build on each other: with an attack
        // of 1000, two skills of 10 percent and a fixed 50 give 100 + 100 + 50 = 250. The value is
        // a long so that multiplying it by the power isn't cut to 32 bits.
        uint Of(TARGET_STATUS_TYPE type, long value) => (uint)skills.Where(skill => skill.TargetStatusType == type)
            .Sum(skill => skill.CalcType == CALC_TYPE.PERCENT ? value * skill.SkillPower / 100 : skill.SkillPower);
    }
}
