namespace Gacha;

/// <summary>Makes a show of a draw: some results pretend to be less than they are, and the best comes last.</summary>
public static class RevealOrder
{
    public static List<GachaProductionResultData> Arrange(
        IEnumerable<GachaResultDataWithMst> results, GachaDataWithMst gacha, Func<GachaResultDataWithMst, bool> isNew, Random random)
    {
        var disguised = results.OrderBy(static result => result.Rarity).Select((result, index) =>
        {
            var real = result.IsCard || result.IsEquip ? result.Rarity : Lower(result.Rarity);
            var shown = random.Next(2) == 0 ? Lower(real) : real;
            // What the gacha promises is never in doubt.
            var promised = gacha.SpecialDropMinRarity;
            if (index >= gacha.DropCountBase && real >= promised && shown < promised) shown = promised;
            return new GachaProductionResultData(result, real, shown, isNew(result));
        }).ToArray();
        if (disguised.Length == 0) return [];

        random.Shuffle(disguised);
        var order = disguised.OrderBy(static result => result.FakeRarity).ToList();
        var highest = order.Max(static result => result.RealRarity);
        var best = order.FindLastIndex(result => result.RealRarity == highest);
        order.Add(order[best]);
        order.RemoveAt(best);
        return order;
    }

    static RARITY Lower(RARITY rarity) => rarity switch
    {
        RARITY.RARE3 => RARITY.RARE2,
        RARITY.RARE4 or RARITY.RARE5 => RARITY.RARE3,
        _ => rarity,
    };
}
