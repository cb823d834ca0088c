/*
 * Checks each event bonus by itself, then whether all forms of its card carry the same one. Run
 * describes every bonus as a string, and for a card it swaps in the id of each other form and
 * looks for that description in the set.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>A bonus of an event is one that races apply, its mark finds it, and awakening the card doesn't end it.</summary>
sealed class EventBonusRules : ContentCheck
{
    protected override void Run()
    {
        var kinds = Tables.PlacedRowsOf("Card").ToDictionary(static card => card.Row["card_id"], static card => card.Row["same_card_id"]);
        var bonuses = Tables.PlacedRowsOf("EventBonus").ToArray();
        var ofCards = bonuses.Select(static bonus => Describe(bonus.Row, bonus.Row["event_bonus_id"])).ToHashSet();
        foreach (var (place, bonus) in bonuses)
        {
            // HP, ATTACK and DEFENSE raise a value and must have target_id "0"; DROP_AMOUNT may
            // name a target.
            var isValue = bonus["target_status_type"] is "HP" or "ATTACK" or "DEFENSE";
            if (!isValue && bonus["target_status_type"] != "DROP_AMOUNT")
                Faults.Add(place, $"no rule reads an event's bonus for {bonus["target_status_type"]}");
            if (isValue && bonus["target_id"] != "0") Faults.Add(place, "a race marks a raised value only when target_id is 0");
            if (bonus["event_bonus_type"] != "CARD") continue;
            // For an unknown card own is null, which equals no kind, so the loop below adds no
            // further faults.
            if (!kinds.TryGetValue(bonus["event_bonus_id"], out var own)) Faults.Add(place, $"there is no card {bonus["event_bonus_id"]}");
            foreach (var (form, kind) in kinds)
                if (kind == own && !ofCards.Contains(Describe(bonus, form)))
                    Faults.Add(place, $"the card's other form {form} lacks the bonus");
        }
    }

    /// <summary>
    /// The carrier takes the place of the bonus's own id. All the other columns listed must agree,
    /// so another form with a different rate counts as lacking the bonus.
    /// </summary>
    static string Describe(IReadOnlyDictionary<string, string> bonus, string carrier) => string.Join(' ', carrier, bonus["event_id"],
        bonus["event_bonus_type"], bonus["rate"], bonus["target_status_type"], bonus["target_id"], bonus["target_type"]);
}
