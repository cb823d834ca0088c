/*
 * Collects the bonus rows of one event that apply to a player's race team and support deck.
 * Support rows are picked once at construction, while those of a runner's own card and equipment
 * are looked up on each use. Rows for drop amounts feed PointPercent and Drops; those for attack,
 * defense and HP are applied to a runner by Strengthen.
 */
namespace Velda.Server;

/// <summary>What the cards and the equipment of the runners, and the support cards, add in the races of an event.</summary>
sealed class EventBonuses(GameTables tables, Player player, uint eventId)
{
    readonly List<EventBonusMst> m_ofSupport = OfSupport(tables, player, eventId);

    IEnumerable<EventBonusMst> OfDrops =>
        player.RaceTeam.SelectMany(Of).Concat(m_ofSupport).Where(static row => row.TargetStatusType == TARGET_STATUS_TYPE.DROP_AMOUNT);

    /// <summary>On top of the points of a race.</summary>
    public uint PointPercent => (uint)OfDrops.Where(static row => row.TargetType == REWARD_TYPE.EVENT_POINT).Sum(static row => row.Rate);

    /// <summary>
    /// A row yields one reward for each target id, all with the full rate as amount; ids of 0 are
    /// skipped.
    /// </summary>
    public IEnumerable<RewardData> Drops => OfDrops.SelectMany(static row => row.TargetId.Where(static id => id != 0)
        .Select(id => new RewardData((byte)row.TargetType, id, row.Rate)));

    /// <summary>
    /// Changes the runner itself and returns the same object, so a second call would apply the
    /// bonuses again.
    /// </summary>
    public CharaData Strengthen(CharaData runner)
    {
        foreach (var row in Of(runner.chara_id).Concat(m_ofSupport))
        {
            switch (row.TargetStatusType)
            {
                // The rate is a percentage of the whole value, so 120 turns 500 into 600. Several
                // rows multiply: a second 120 makes 720. Each step rounds down.
                case TARGET_STATUS_TYPE.ATTACK: runner.chara_attack = runner.chara_attack * row.Rate / 100; break;
                case TARGET_STATUS_TYPE.DEFENSE: runner.chara_defense = runner.chara_defense * row.Rate / 100; break;
                case TARGET_STATUS_TYPE.HP:
                    (runner.chara_hp, runner.chara_hp_max) = (runner.chara_hp * row.Rate / 100, runner.chara_hp_max * row.Rate / 100);
                    break;
            }
        }
        return runner;
    }

    /// <summary>A kind of card that a runner wears counts there, and the same kind only once.</summary>
    static List<EventBonusMst> OfSupport(GameTables tables, Player player, uint eventId)
    {
        var worn = player.Characters.Where(character => player.RaceTeam.Contains(character.chara_id))
            .Select(static character => character.card_uniqid);
        // Cards are compared by SameCardId, so different cards of one kind match. Except also
        // drops repeats within the support deck.
        var kinds = KindsOf(player.SupportDeck.Select(static place => place.card_uniqid)).Except(KindsOf(worn)).ToArray();
        return tables.EventBonuses.FindAll(row =>
            row.EventId == eventId && row.EventBonusType == EVENT_BONUS_TYPE.CARD && kinds.Contains(row.EventBonusId));

        IEnumerable<uint> KindsOf(IEnumerable<ulong> cards) =>
            player.Cards.Where(card => cards.Contains(card.card_uniqid)).Select(card => tables.Cards[card.card_id].SameCardId);
    }

    IEnumerable<EventBonusMst> Of(uint charaId)
    {
        // The id must belong to a character the player has, or Find gives null and this throws.
        var card = player.Characters.Find(character => character.chara_id == charaId)!.card_uniqid;
        // Here the exact card id has to match, not its kind. Exists makes a row count once, even
        // if the runner wears two of the same piece.
        return tables.EventBonuses.Where(row => row.EventId == eventId && (row.EventBonusType == EVENT_BONUS_TYPE.CARD
            ? player.Cards.Exists(held => held.card_uniqid == card && held.card_id == row.EventBonusId)
            : player.Equipment.Exists(piece => piece.chara_id == charaId && piece.equip_id == row.EventBonusId)));
    }
}
