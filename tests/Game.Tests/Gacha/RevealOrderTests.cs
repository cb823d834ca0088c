/*
 * Checks the order in which gacha results are revealed, and the lower rarity that some of them
 * pretend to have. Since Arrange draws random numbers, ArrangeOften repeats it with 200 fixed
 * seeds, and the tests state what must hold for all of these orders.
 */
using Common;
using Fibra;
using Gacha;
using Xunit;
using static RARITY;

namespace Velda.Game.Tests;

public class RevealOrderTests : StoreTest
{
    const uint Eleven = 1002;

    static GachaResultDataWithMst Card(RARITY rarity) =>
        new(new GachaResultData((byte)REWARD_TYPE.CARD, CardMstTable.Instance.First(row => row.Rarity == rarity).CardId, 1, 0));

    static List<GachaProductionResultData>[] ArrangeOften(params GachaResultDataWithMst[] results) =>
    [
        .. Enumerable.Range(0, 200).Select(seed =>
            RevealOrder.Arrange(results, new(new GachaData { gacha_id = Eleven }), static _ => false, new Random(seed))),
    ];

    [Fact]
    public void TheBestComesLastAndWhatIsPromisedIsNeverInDoubt()
    {
        var orders = ArrangeOften([Card(RARE4), Card(RARE4), Card(RARE3), .. Enumerable.Repeat(Card(RARE2), 8)]);
        Assert.All(orders, static order =>
        {
            Assert.Equal((11, RARE4, RARE4), (order.Count, order[^1].RealRarity, order[^1].FakeRarity));
            // The rarities that are shown never fall from one result to the next.
            Assert.Equal(order.Select(static result => result.FakeRarity).Order(), order.Select(static result => result.FakeRarity));
        });
        // Over all seeds a disguise lowers a result by one step at most, and RARE2 has none.
        Assert.Equal(
            [(RARE2, RARE2), (RARE3, RARE2), (RARE3, RARE3), (RARE4, RARE3), (RARE4, RARE4)],
            orders.SelectMany(static order => order).Select(static result => (result.RealRarity, result.FakeRarity)).Distinct().Order());
    }

    [Fact]
    public void ADisguisedBestStillComesLastAndPlainThingsCountForLess()
    {
        // The jewel is RARE4 by its own data but is revealed as RARE3, so the card takes the last
        // place.
        var jewel = new GachaResultDataWithMst(new GachaResultData((byte)REWARD_TYPE.MATERIAL, 201012, 1, 0));
        Assert.Equal(RARE4, jewel.Rarity);
        Assert.All(ArrangeOften(Card(RARE4), jewel, Card(RARE3)), static order =>
            Assert.Equal([RARE3, RARE3, RARE4], order.Select(static result => result.RealRarity)));
    }
}
