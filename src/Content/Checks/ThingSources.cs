/*
 * Compares all things in the tables with everything that hands things out. Run first makes sure
 * that ShopOffers and GachaPools know each lineup and gacha, then joins Rewards, Sold, Drawn and
 * Made into one set of type and ID. Each thing is looked up in that set, and CheckProfiles uses
 * the same set to see whether a gift that can be had opens each profile entry. Things that
 * IsForgotten picks out are judged the other way round: they must not be given.
 */
using Velda.Content.Build;

namespace Velda.Content.Checks;

/// <summary>A new player can come by everything that there is, and by a gift for every entry of a profile.</summary>
sealed class ThingSources : ContentCheck
{
    /// <summary>
    /// Pairs each table with the reward type under which its IDs are given; IDs alone could be the
    /// same in two tables.
    /// </summary>
    static readonly (string Table, REWARD_TYPE Type)[] s_things =
    [
        ("Item", REWARD_TYPE.ITEM), ("Material", REWARD_TYPE.MATERIAL), ("Gift", REWARD_TYPE.GIFT), ("Proof", REWARD_TYPE.PROOF),
        ("Equip", REWARD_TYPE.EQUIP), ("Card", REWARD_TYPE.CARD),
    ];

    /// <summary>They name things that are needed or counted, not given.</summary>
    static readonly string[] s_takers = ["RecipeMaterial", "EventBonus"];

    /// <summary>Slayers are called home from an expedition for orbs alone.</summary>
    const string CouriersTag = "4404005";

    protected override void Run()
    {
        var lineups = Tables.PlacedRowsOf("ShopLineup")
            .Where(static lineup => !ShopOffers.All.ContainsKey(uint.Parse(lineup.Row["shop_lineup_id"]))).ToArray();
        var gachas = Tables.PlacedRowsOf("Gacha")
            .Where(static gacha => !GachaPools.Know(uint.Parse(gacha.Row["gacha_group_id"]))).ToArray();
        foreach (var (place, _) in lineups) Faults.Add(place, "ShopOffers doesn't say what it sells");
        foreach (var (place, _) in gachas) Faults.Add(place, "GachaPools doesn't say what it gives");
        // Sold looks up lineups in ShopOffers.All and would throw on one that isn't there, so the
        // check ends with the faults so far.
        if (lineups.Length + gachas.Length > 0) return;

        // The queries are lazy and run here, once. The type is part of the entry, so item 7 and
        // gift 7 stay apart.
        var given = Rewards().Concat(Sold()).Concat(Drawn()).Concat(Made()).ToHashSet();
        foreach (var (table, type) in s_things)
        {
            // The first column of each of these tables is taken as its ID, so it has to stay
            // first.
            var id = MasterTables.All.Single(info => info.Name == table).Columns()[0].Name;
            foreach (var (place, row) in Tables.PlacedRowsOf(table))
            {
                var isGiven = given.Contains((type, uint.Parse(row[id])));
                // A forgotten thing is a fault when given, any other when not given; the two
                // remaining cases pass in silence.
                if (IsForgotten(row)) Refuse(place, isGiven, "it is given, but no screen can use it");
                else Refuse(place, !isGiven, "no reward, drop, shop, summons or recipe gives it");
            }
        }
        CheckProfiles(given);
    }

    void Refuse(string place, bool isFault, string message)
    {
        if (isFault) Faults.Add(place, message);
    }

    /// <summary>Remedies for slayers and the courier's tag once were given: whoever has some keeps them.</summary>
    static bool IsForgotten(Dictionary<string, string> thing) =>
        thing.GetValueOrDefault("item_type") == $"{ITEM_TYPE.TO_CHARACTER}" || thing.GetValueOrDefault("item_id") == CouriersTag;

    /// <summary>
    /// Covers each table with a column that names a KindColumn, so a new reward table counts
    /// without a change here. If such a table only asks for things, it belongs in s_takers, or what
    /// it needs would pass as given. A row with the kind "item" and the ID "7" becomes (ITEM, 7);
    /// rows with an empty ID are skipped.
    /// </summary>
    IEnumerable<(REWARD_TYPE, uint)> Rewards() =>
        from table in MasterTables.All
        where !s_takers.Contains(table.Name)
        from column in table.Columns()
        where column.KindColumn != null
        from row in Tables.RowsOf(table.Name)
        where row[column.Name] != ""
        select (Enum.Parse<REWARD_TYPE>(row[column.KindColumn!], ignoreCase: true), uint.Parse(row[column.Name]));

    /// <summary>What takes effect at once, as a wider box does, brings nothing.</summary>
    IEnumerable<(REWARD_TYPE, uint)> Sold() =>
        from lineup in Tables.RowsOf("ShopLineup")
        where !Tables.RowsOf("BillingAction").Any(action => action["shop_lineup_id"] == lineup["shop_lineup_id"])
        from goods in ShopOffers.All[uint.Parse(lineup["shop_lineup_id"])].Goods
        select ((REWARD_TYPE)goods.reward_type, goods.detail_id);

    /// <summary>
    /// Reads the gachas from the encoded table, not from the rows, and has the pools list the
    /// prizes of each.
    /// </summary>
    IEnumerable<(REWARD_TYPE, uint)> Drawn()
    {
        var pools = LineupTables.PoolsOf(Tables);
        return GachaMstTable.Decode(Tables.Read(GachaMstTable.ASSET_PATH)).SelectMany(gacha => pools.PrizesOf(gacha))
            .Select(static prize => (prize.Type, prize.Id));
    }

    /// <summary>Crafted, awakened, won in a judgment, or gathered in an event's races.</summary>
    IEnumerable<(REWARD_TYPE, uint)> Made() =>
    [
        .. Tables.RowsOf("Recipe").Select(static recipe => (REWARD_TYPE.EQUIP, uint.Parse(recipe["equip_id"]))),
        .. Tables.RowsOf("CardEvoMaterial").Select(static need => (REWARD_TYPE.CARD, uint.Parse(need["card_id"]))),
        .. Tables.RowsOf("JudgmentLot").Select(static lot => (REWARD_TYPE.ITEM, uint.Parse(lot["item_id"]))),
        .. Tables.RowsOf("Gift").Where(static gift => gift["event_id"] != "0")
            .Select(static gift => (REWARD_TYPE.GIFT, uint.Parse(gift["item_id"]))),
    ];

    void CheckProfiles(HashSet<(REWARD_TYPE, uint)> given)
    {
        var conditions = ProfileOpenMstTable.Decode(Tables.Read(ProfileOpenMstTable.ASSET_PATH));
        // Everyday gifts are those in the set that belong to no event and are tied to no slayer.
        var gifts = GiftMstTable.Decode(Tables.Read(GiftMstTable.ASSET_PATH))
            .FindAll(gift => given.Contains((REWARD_TYPE.GIFT, gift.ItemId)) && gift is { EventId: 0, CharaId: [] });
        // A slayer and a gift may share one row at most: ToDictionary throws on a second.
        var tastes = GiftCharaTasteMstTable.Decode(Tables.Read(GiftCharaTasteMstTable.ASSET_PATH))
            .ToDictionary(static row => (row.CharaId, row.ItemId), static row => row.TasteType);
        var episodes = Tables.RowsOf("Episode").ToDictionary(static row => row["episode_id"]);
        foreach (var (place, entry) in Tables.PlacedRowsOf("CharaProfile"))
        {
            if (entry["episode_id"] is "" or "0") continue;
            var slayer = uint.Parse(entry["chara_id"]);
            // The first part of the condition is the row of ProfileOpen: "12/3" leads to row 12.
            // The episode itself must exist, or the lookup throws.
            var opening = uint.Parse(episodes[entry["episode_id"]]["open_condition"].Split('/')[0]);
            // One fitting gift is enough. Where a slayer has no taste on record for a gift,
            // USUALLY is assumed, so a missing row of tastes is no fault.
            if (!conditions.TryGetValue(opening, out var condition)) Faults.Add(place, $"ProfileOpen has no row {opening} for its episode");
            else Refuse(place,
                !gifts.Exists(gift => condition.Counts(gift, tastes.GetValueOrDefault((slayer, gift.ItemId), TASTE_TYPE.USUALLY))),
                "no everyday gift that can be had opens this entry");
        }
    }
}
