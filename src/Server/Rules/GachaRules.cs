namespace Velda.Server;

/// <summary>What a gacha gives. The page of its line-up tells players the same chances.</summary>
static class GachaRules
{
    static readonly (RARITY Rarity, int Percent)[] s_premium = [(RARITY.RARE4, 5), (RARITY.RARE2, 95)];
    static readonly (RARITY Rarity, int Percent)[] s_normal =
        [(RARITY.RARE4, 1), (RARITY.RARE3, 9), (RARITY.RARE2, 30), (RARITY.RARE1, 60)];

    /// <summary>The cards of one run: the ordinary ones, then those with a rarity that is promised.</summary>
    /// <param name="runs">How often the player has run it before.</param>
    public static IEnumerable<CardMst> Draw(GameTables tables, GachaMst gacha, uint runs, Random random)
    {
        var isChance = gacha.ChanceCount != 0 && runs >= gacha.ChanceCount;
        var promised = isChance ? gacha.ChanceMinRarity : gacha.MinRarity;
        var ordinary = gacha.DropNum.Skip(1).Sum(count => (int)count);
        for (var i = 0; i < ordinary; i++) yield return DrawOne(tables, gacha, RARITY.NONE, random);
        for (var i = 0; i < gacha.DropNum[0]; i++) yield return DrawOne(tables, gacha, promised, random);
    }

    static CardMst DrawOne(GameTables tables, GachaMst gacha, RARITY least, Random random)
    {
        var cards = CardsOf(tables, gacha, (RARITY)Math.Max((int)least, (int)DrawRarity(ChancesOf(gacha), random)));
        return cards[random.Next(cards.Count)];
    }

    public static (RARITY Rarity, int Percent)[] ChancesOf(GachaMst gacha) => gacha.GachaType == GACHA_TYPE.NORMAL ? s_normal : s_premium;

    /// <summary>Only the plain gacha also gives spirits that are nobody's, to be combined.</summary>
    public static List<CardMst> CardsOf(GameTables tables, GachaMst gacha, RARITY rarity) => tables.Cards.FindAll(card =>
        card.Rarity == rarity && card.EvoNum == 0 && card.IsEventCardFlag == 0 && (gacha.GachaType == GACHA_TYPE.NORMAL || card.CombineMaterialFlag == 0));

    static RARITY DrawRarity((RARITY Rarity, int Percent)[] chances, Random random)
    {
        var lot = random.Next(100);
        foreach (var (rarity, percent) in chances)
            if ((lot -= percent) < 0) return rarity;
        return chances[^1].Rarity;
    }
}
