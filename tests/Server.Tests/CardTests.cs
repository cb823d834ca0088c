/*
 * Tries to lose or misuse cards through selling, combining and supporting, and checks that the
 * server refuses. The helpers send one request each and return the answer unjudged, so that a test
 * decides whether success or failure is expected. Cards loads the list from the server anew at
 * each use, which makes the counts before and after comparable.
 */
using Xunit;

namespace Velda.Server.Tests;

/// <summary>Whatever the client sends, no card that is in use or locked can be lost.</summary>
public sealed class CardTests : IDisposable
{
    const uint Common = 10101011, Wisp = 19901011;

    readonly TestClient m_client = new TestClient().Enter();

    public void Dispose() => m_client.Dispose();

    CardData[] Cards => m_client.Ask(FUNCTIONS.LOAD).Check().Get<RecvCardListNotify>(FUNCTIONS.CARD_LIST_NOTIFY).card_data;

    ulong Give(uint cardId)
    {
        m_client.Give(REWARD_TYPE.CARD, cardId, 1);
        // Relies on the server listing the newest card last.
        return Cards[^1].card_uniqid;
    }

    TestAnswer Support(ulong card) =>
        m_client.Ask(FUNCTIONS.UPDATE_SUPPORT_CARD, new RecvUpdateSupportCard { support_card_deck_data = [new(1, card)] });

    TestAnswer Combine(ulong card, params ulong[] materials) =>
        m_client.Ask(FUNCTIONS.COMBINE_CARD, new RecvCombineCard { base_card_uniqid = card, material_card_uniqid_list = materials });

    [Theory]
    [InlineData("locked")]
    [InlineData("worn")]
    [InlineData("supporting")]
    public void A_card_in_use_is_neither_sold_nor_combined_and_saves_those_beside_it(string use)
    {
        // The grower is the base card, free could be given away, and kept is the one that the case
        // puts to use.
        var (grower, free, kept) = (Give(Common), Give(Common), Give(Common));
        var answer = use switch
        {
            "locked" => m_client.Ask(FUNCTIONS.UPDATE_CARD_DETAIL, new RecvUpdateCardDetail { card_uniqid = kept, card_lock = 1 }),
            "worn" => m_client.Ask(FUNCTIONS.UPDATE_MAIN_CARD, new RecvUpdateMainCard { chara_id = 10000001, card_uniqid = kept }),
            _ => Support(kept),
        };
        // The setup must succeed, or the refusals below would prove nothing.
        answer.Check();
        var count = Cards.Length;

        // The free card stands first in the list, so a server that sold cards one by one would
        // lose it before reaching the kept one. The request has to be refused as a whole.
        Assert.NotEqual(RESULT_CODE.SUCCESS,
            m_client.Ask(FUNCTIONS.SELL_CARD, new RecvSellCard { sell_card_uniqid_list = [free, kept] }).Result);
        Assert.NotEqual(RESULT_CODE.SUCCESS, Combine(grower, free, kept).Result);
        // An equal count shows that neither refused request took the free card.
        Assert.Equal(count, Cards.Length);
    }

    [Fact]
    public void A_material_card_neither_supports_nor_grows_and_no_card_eats_itself()
    {
        var (wisp, card) = (Give(Wisp), Give(Common));
        // In order: a material card as supporter, a material card as base, a card as its own
        // material, and one material card listed twice.
        TestAnswer[] answers = [Support(wisp), Combine(wisp, card), Combine(card, card), Combine(card, wisp, wisp)];
        Assert.All(answers, answer => Assert.Equal(RESULT_CODE.ERROR_DATA_MISMATCH, answer.Result));
    }
}
