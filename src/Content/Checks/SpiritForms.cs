using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>Every slayer has a spirit of their own; it awakens, and those that are summoned have their words.</summary>
sealed class SpiritForms : ContentCheck
{
    protected override void Run()
    {
        var awakened = Tables.RowsOf("Card").Where(static card => card["evo_num"] != "0")
            .Select(static card => card["same_card_id"]).ToHashSet();
        var entrances = Tables.RowsOf("GachaCard").Select(static entrance => entrance["card_id"]).ToHashSet();
        foreach (var (place, card) in Tables.PlacedRowsOf("Card")
            .Where(static card => card.Row["evo_num"] == "0" && card.Row["combine_material_flag"] == "0"))
        {
            if (!awakened.Contains(card["card_id"])) Faults.Add(place, "the spirit has no awakened form");
            if (card["is_event_card_flag"] == "0" && !entrances.Contains(card["card_id"]))
                Faults.Add(place, "the spirit can be summoned, but GachaCard has no words for its entrance");
        }
        RequireOwn();
    }

    /// <summary>Whoever has met a slayer without one could no longer log in.</summary>
    void RequireOwn()
    {
        var owners = Tables.RowsOf("Card").Where(static card => card["combine_material_flag"] == "0")
            .Select(static card => card["chara_id"].Split('/')[0]).ToHashSet();
        foreach (var (place, slayer) in Tables.PlacedRowsOf("Chara").Where(static slayer => slayer.Row["chara_type"] == "MAIN"))
            if (!owners.Contains(slayer["chara_id"])) Faults.Add(place, "the slayer has no spirit of their own");
    }
}
