/*
 * Checks what the shop, the card draw and the login bonus make of the server's data. The shop and
 * the bonus term depend on the server's clock, so a time is pushed before they are read. Draws go
 * through a queued answer, as their results arrive in messages ahead of the reply that ends the
 * request.
 */
using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

public class ShopTests : StoreTest
{
    [Fact]
    public void WhatHasNoEndStaysOnSale()
    {
        LoadTable("ShopLineup", "shop_lineup_id,shop_id", "1,2", "2,2", "3,2");
        Push(static answer => answer.GetServerInfoNotify("2020/01/01 00:00:00"));
        // Read after the server's time is set, because the dates below are measured against that
        // clock.
        var now = (uint)UNIXTime.NowUnixTime;
        Push(answer => answer.ShopDataListNotify([new ShopData(2,
        [
            new ShopLineupData { shop_lineup_id = 1, start_date = now - 60, shop_reward_data = [new(1, 0, 5), new(1, 0, 7)] },
            new ShopLineupData { shop_lineup_id = 2, start_date = now - 60, end_date = now - 1, shop_reward_data = [new(1, 0, 5)] },
            new ShopLineupData { shop_lineup_id = 3 },
        ])]));
        // Lineup 1 has no end date and stays open; as a bundle of two rewards it counts as 1.
        // Lineup 2 ended a second ago and shows its single reward's amount, 5. Lineup 3 has no
        // rewards and is left out.
        Assert.Equal([(1u, true, 1u), (2, false, 5)],
            MngShopData.GetShopLineupList(2)!.Select(static lineup => (lineup.LineupId, lineup.IsOpen, lineup.Amount)));
        Assert.Empty(MngShopData.GetShopLineupBillingList());
        Assert.Null(MngShopData.GetShopLineupList(3));
    }

    [Fact]
    public void ADrawClearsTheLastOneAndTellsWhatIsNew()
    {
        var card = CardMstTable.Instance.First();
        void Draw(uint amount)
        {
            Answer(answer =>
            {
                answer.GachaResultListNotify([new GachaResultData((byte)REWARD_TYPE.CARD, card.CardId, amount, 1)], []);
                // Only the first draw names a new card. The second sends no such message, so an
                // empty list afterwards shows that drawing itself clears it.
                if (amount == 1) answer.NewCardListNotify([card.CardId]);
                answer.RunGachaR(new GotoPresentBox());
            });
            Await(static done => MngGachaData.SendRunGacha(1, 1, 0, done));
        }

        Draw(1);
        Assert.Equal(card.Rarity, Assert.Single(MngGachaData.ResultList).Rarity);
        Assert.Equal([card.CardId], MngGachaData.NewCardIdList);
        Draw(2);
        Assert.Equal(2u, Assert.Single(MngGachaData.ResultList).Amount);
        Assert.Empty(MngGachaData.NewCardIdList);
    }

    /// <summary>
    /// Pages hold three days and the count is of days already taken: 0 and 2 give the first page, 3
    /// the second with the two days left, and 6 lies past the end. The rows are loaded out of order
    /// and must come back sorted.
    /// </summary>
    [Theory]
    [InlineData(0, new uint[] { 1, 2, 3 })]
    [InlineData(2, new uint[] { 1, 2, 3 })]
    [InlineData(3, new uint[] { 4, 5 })]
    [InlineData(6, new uint[] { })]
    public void ALoginBonusShowsThePageOfTheDay(uint loginCount, uint[] days)
    {
        LoadTable("LoginBonus", "login_bonus_id,start_date,end_date", "1,2020/01/01 00:00:00,2020/02/01 00:00:00");
        LoadTable("LoginBonusReward", "login_bonus_reward_id,login_count,reward_type,detail_id",
            "1,2,MONEY,0", "1,1,MONEY,0", "1,3,MONEY,0", "1,4,MONEY,0", "1,5,LOGIN_BONUS,9");
        LoadTable("LoginBonusRewardDetail", "login_bonus_reward_detail_id,login_bonus_count,reward_type", "9,1,BILLING_POINT");
        var bonus = new LoginBonusDataWithMst(new LoginBonusData(1, 1, loginCount));
        Assert.Equal(days, bonus.GetRewardData(3).Select(static row => row.LoginCount));
        // A bonus without a turn counter still gives its reward.
        Assert.Equal(REWARD_TYPE.BILLING_POINT, bonus.ConvertLoginBonusTypeReward(bonus.RewardMst[^1]).RewardType);

        Push(static answer => answer.GetServerInfoNotify("2020/01/11 12:00:00"));
        // The term runs from the server's today over the five reward days, the 11th to the 15th,
        // whatever the login count and the dates in the table.
        Assert.Equal("2020/01/11 ～ 2020/01/15", bonus.GetLoginBonusTerm());
    }
}
