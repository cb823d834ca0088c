namespace Velda.Server;

/// <summary>Draws from a gacha's pool.</summary>
static class GachaRules
{
    /// <summary>What each run brings on top, by gacha.</summary>
    static readonly Dictionary<uint, GachaResultData[]> s_bonuses = new()
    {
        [1002] = [new((byte)REWARD_TYPE.ORB_PIECES, 0, 20, 0)],
        [3001] = [new((byte)REWARD_TYPE.MATERIAL, 201003, 3, 0)],
    };

    public static GachaResultData[] BonusOf(GachaMst gacha) => s_bonuses.GetValueOrDefault(gacha.GachaId, []);

    /// <summary>One run: the ordinary prizes, then those of a rarity that is promised.</summary>
    public static IEnumerable<GachaPrize> Draw(GameTables tables, GachaMst gacha, bool isChance, Random random)
    {
        var pools = PoolsOf(tables);
        var ordinary = pools.PrizesOf(gacha);
        var promised = pools.PrizesOf(gacha, isChance ? gacha.ChanceMinRarity : gacha.MinRarity);
        for (var i = 0; i < gacha.DropNum.Skip(1).Sum(count => count); i++) yield return DrawOne(ordinary, random);
        for (var i = 0; i < gacha.DropNum[0]; i++) yield return DrawOne(promised, random);
    }

    /// <summary>A card of the promised rarity whose slayer the player hasn't met.</summary>
    public static GachaPrize DrawNewcomer(GameTables tables, GachaMst gacha, Player player, Random random)
    {
        var prizes = PoolsOf(tables).PrizesOf(gacha, gacha.MinRarity).FindAll(prize => prize.Type == REWARD_TYPE.CARD
            && !player.Characters.Exists(character => character.chara_id == tables.Cards[prize.Id].CharaId[0]));
        return prizes[random.Next(prizes.Count)];
    }

    static GachaPools PoolsOf(GameTables tables) => new(tables.Cards, tables.Equipment, tables.Materials, tables.Gifts, tables.Items);

    static GachaPrize DrawOne(List<GachaPrize> prizes, Random random)
    {
        var lot = random.NextDouble() * 100;
        return prizes.Find(prize => (lot -= prize.Percent) < 0) ?? prizes[^1];
    }
}
