/*
 * Checks the client's card store by pushing server notices into it and reading MngCardData and
 * MngSupportCardData afterwards. Card builds the notices' data from rows of the real card table,
 * while the level test loads small tables of its own so that its numbers are fixed. The kind and
 * order of the notices matter: a full list sets the stock silently, and only a later update marks
 * cards as new.
 */
using Common;
using Fibra;
using Xunit;

namespace Velda.Game.Tests;

public class CardTests : StoreTest
{
    static readonly CardMst[] s_rows = [.. CardMstTable.Instance.Where(static card => card.CombineMaterialFlag == 0).Take(5)];

    /// <summary>
    /// Attack and defense are the same, so one expected number serves for both totals.
    /// </summary>
    static CardData Card(ulong id, CardMst row, uint attack = 0) =>
        new()
        {
            card_uniqid = id,
            card_id = row.CardId,
            card_rarity = (uint)row.Rarity,
            card_level = 1,
            card_attack = attack,
            card_defense = attack,
        };

    [Fact]
    public void OnlyCardsThatComeByAnUpdateAreNew()
    {
        Push(static answer => answer.CardListNotify([Card(1, s_rows[0]), Card(2, s_rows[1])]));
        Assert.DoesNotContain(MngCardData.List, static card => card.IsNew);

        // Card 1 is known already and only changes its attack, so it does not become new; 3 and 4
        // do.
        Push(static answer => answer.CardUpdateNotify([Card(1, s_rows[0], attack: 7), Card(3, s_rows[2]), Card(4, s_rows[3])]));
        Assert.Equal([(1ul, false), (2, false), (3, true), (4, true)],
            MngCardData.List.Select(static card => (card.CardUniqueId, card.IsNew)));
        Assert.Equal(7u, MngCardData.FindAtCardUniqueId(1)!.Attack);

        // The marks are the player's: they outlive the store.
        SaveDataManager.Delete();
        Push(static answer => answer.CardListNotify([Card(3, s_rows[2]), Card(4, s_rows[3])]));
        MngCardData.ProcessReadCard([3]);
        Assert.Equal([false, true], MngCardData.List.Select(static card => card.IsNew));

        // Card 3 has been read and card 4 now goes, so the saved list of new cards has to end up
        // empty: a deleted card takes its mark along.
        Push(static answer => answer.CardDeleteNotify([Card(4, s_rows[3])]));
        Assert.Equal(3ul, MngCardData.LastestCard!.CardUniqueId);
        Assert.Empty(SaveDataManager.Instance.OptionSaveData.m_CloudData!.m_NewCardUniqueIdList);
    }

    [Fact]
    public void AClosedCharactersFirstCardIsHeldBack()
    {
        var chara = s_rows[0].CharaId[0];
        // Two of the three cards are of the closed character. Only the first of them is held back;
        // its double, card 2, is shown like the card of another character.
        var other = s_rows.First(row => row.CharaId[0] != chara);
        Push(answer =>
        {
            answer.CharaListNotify([new CharaData { chara_id = chara, release_flag = (byte)IS_RELEASE_FLAG.CLOSE }]);
            answer.CardListNotify([Card(1, s_rows[0]), Card(2, s_rows[0]), Card(3, other)]);
        });
        Assert.Equal([2ul, 3], MngCardData.ReleasedCharaCardList.Select(static card => card.CardUniqueId));
        // Nobody wears a card that is only looked at, not even who wears none.
        Assert.False(new CardDataWithMst(s_rows[0]).IsEquipped());
    }

    /// <summary>
    /// The second place counts 0.7, so 333 gives 233 with the fraction dropped, and the third
    /// counts 0.4. Four cards of 1000 make 2200, which leaves 1100 for the first and fourth places
    /// together.
    /// </summary>
    [Theory]
    [InlineData(new uint[] { 1000, 1000, 1000, 1000 }, 2200)]
    [InlineData(new uint[] { 0, 333 }, 233)]
    [InlineData(new uint[] { 0, 0, 1000 }, 400)]
    [InlineData(new uint[] { 0, 0 }, 0)]
    public void EachPlaceOfTheSupportDeckHasItsWeight(uint[] attacks, uint total)
    {
        var cards = attacks.Select(static (attack, i) => Card((ulong)i + 1, s_rows[0], attack)).ToList();
        Push(answer =>
        {
            answer.CardListNotify([.. cards.Where(static card => card.card_attack > 0)]);
            // An attack of 0 stands for an empty place, sent with card id 0. The places are sent
            // in reverse, so the weight has to follow the place number and not the order of
            // arrival.
            answer.SupportCardDeckNotify([.. cards
                .Select(static (card, i) => new SupportCardDeckData((uint)i + 1, card.card_attack == 0 ? 0 : card.card_uniqid)).Reverse()]);
        });
        MngSupportCardData.GetTotalAttack_Defense(out var attack, out var defense);
        Assert.Equal((total, total), (attack, defense));
        // With no card of that weapon a character still gets the smallest share.
        MngSupportCardData.GetWeaponUpStatus(WEAPON_TYPE.NONE, out attack, out _);
        // The share is cut to a whole number: 3% of 233 is 6.99 and gives 6.
        Assert.Equal((uint)(total * 0.03f), attack);
    }

    [Fact]
    public void LevelsGoByRarityAndLimitBreaks()
    {
        LoadTable("CardMaxStatus", "rarity,max_level,sell_correction_value,exp_correction_value", "RARE1,30,5,150");
        LoadTable("CardLimitBreak", "rarity,max_limit_break,up_level", "RARE1,4,5");
        LoadTable("LevelupCard", "card_level,card_rare1_need_exp", "1,0", "2,100", "3,300");
        var card = new CardDataWithMst(
            new CardData(Card(1, s_rows[0])) { card_rarity = 1, card_level = 2, card_limit_break = 1, sell_price = 100 });
        // One limit break of 5 levels lifts 30 to 35, and all four would give 50. From level 2 the
        // next level needs 300 in total, of which 100 belong to level 2 itself.
        Assert.Equal((35u, 50u), (card.MaxLevel, card.MaxLimitLevel));
        Assert.Equal((300u, 200u), (card.NextLevelTotalNeedExp, card.NextLevelLocalNeedExp));
        // Level 2 with a correction value of 5 adds 10 to the price of 100.
        Assert.Equal(110u, card.GoldPrice);
        // Level 3 is the last row of the table, so nothing more is needed, although the card's own
        // limit is higher.
        card.Set(new CardData(card.Data) { card_level = 3 });
        Assert.Equal(0u, card.NextLevelLocalNeedExp);
    }
}
