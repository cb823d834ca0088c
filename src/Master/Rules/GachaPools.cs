using static RARITY;

namespace Velda;

/// <summary>One thing that a gacha may give.</summary>
/// <param name="Percent">How often one draw gives it.</param>
public sealed record GachaPrize(REWARD_TYPE Type, uint Id, RARITY Rarity, string Name, double Percent);

/// <summary>
/// What each group of gachas gives, and how often. The server draws by it, and the pages of the line-ups are written from it.
/// </summary>
public sealed class GachaPools(
    CardMstTable cards, EquipMstTable equipment, MaterialMstTable materials, GiftMstTable gifts, ItemMstTable items)
{
    enum Kind { Slayer, Wisp, Equipment, Material, Gift, Item }

    /// <summary>All things of a kind and a rarity share their percentage evenly.</summary>
    static readonly Dictionary<uint, (Kind Kind, RARITY Rarity, int Percent)[]> s_lots = new()
    {
        [1] = [(Kind.Slayer, RARE4, 5), (Kind.Slayer, RARE3, 17), (Kind.Slayer, RARE2, 58), (Kind.Equipment, RARE4, 2),
            (Kind.Equipment, RARE3, 10), (Kind.Gift, RARE3, 8)],
        [2] = [(Kind.Slayer, RARE4, 1), (Kind.Slayer, RARE3, 3), (Kind.Slayer, RARE2, 20), (Kind.Wisp, RARE3, 3), (Kind.Wisp, RARE2, 8),
            (Kind.Wisp, RARE1, 15), (Kind.Equipment, RARE2, 10), (Kind.Material, RARE3, 5), (Kind.Material, RARE2, 15),
            (Kind.Gift, RARE1, 10), (Kind.Item, RARE2, 10)],
        [3] = [(Kind.Equipment, RARE4, 15), (Kind.Equipment, RARE3, 45), (Kind.Material, RARE4, 10), (Kind.Material, RARE3, 30)],
        [4] = [(Kind.Slayer, RARE4, 100)],
        [5] = [(Kind.Slayer, RARE4, 100)],
        [6] = [(Kind.Slayer, RARE4, 10), (Kind.Slayer, RARE3, 90)],
    };

    public static bool Know(uint group) => s_lots.ContainsKey(group);

    /// <summary>What a draw can give that has at least this rarity, the rarest first. The percentages add up to 100.</summary>
    public List<GachaPrize> PrizesOf(GachaMst gacha, RARITY least = NONE)
    {
        var lots = s_lots[gacha.GachaGroupId].Where(lot => lot.Rarity >= least).ToList();
        // Where slayers are to be had, it is a slayer that is promised.
        if (least > RARE2 && lots.Exists(static lot => lot.Kind == Kind.Slayer)) lots.RemoveAll(static lot => lot.Kind != Kind.Slayer);
        var whole = lots.Sum(static lot => lot.Percent);
        return
        [
            .. from lot in lots
               orderby lot.Rarity descending
               let things = ThingsOf(lot.Kind).Where(thing => thing.Rarity == lot.Rarity).ToList()
               from thing in things
               select thing with { Percent = 100.0 * lot.Percent / whole / things.Count },
        ];
    }

    IEnumerable<GachaPrize> ThingsOf(Kind kind) => kind switch
    {
        Kind.Slayer or Kind.Wisp => cards
            .Where(row => row is { EvoNum: 0, IsEventCardFlag: 0 } && (row.CombineMaterialFlag != 0) == (kind == Kind.Wisp))
            .Select(static row => new GachaPrize(REWARD_TYPE.CARD, row.CardId, row.Rarity, row.CardName, 0)),
        Kind.Equipment => equipment.Select(static row => new GachaPrize(REWARD_TYPE.EQUIP, row.EquipId, row.Rarity, row.EquipName, 0)),
        Kind.Material => materials.Where(static row => row.MaterialType != MATERIAL_TYPE.VOICE_QUARTZ)
            .Select(static row => new GachaPrize(REWARD_TYPE.MATERIAL, row.MaterialId, row.Rarity, row.MaterialName, 0)),
        Kind.Gift => gifts.Where(static row => row.EventId == 0)
            .Select(static row => new GachaPrize(REWARD_TYPE.GIFT, row.ItemId, row.Rarity, row.ItemName, 0)),
        _ => items.Where(static row => row.ItemType is ITEM_TYPE.TO_PLAYER or ITEM_TYPE.SUPPORT)
            .Select(static row => new GachaPrize(REWARD_TYPE.ITEM, row.ItemId, row.Rarity, row.ItemName, 0)),
    };
}
