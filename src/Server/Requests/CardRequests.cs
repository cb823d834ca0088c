/*
 * Works on the cards in Player.Cards, which clients name by card_uniqid. A request that changes
 * cards looks them up, makes its checks, takes the price if there is one, alters the cards through
 * Holdings, and calls Holdings.Tell after the last change and before its own answer. Combining and
 * selling both get the cards that will vanish from FreeCards, which refuses the whole list if one
 * card in it may not go.
 */
namespace Velda.Server;

// Growing, selling and looking after spirit cards.
partial class GameRequests
{
    /// <summary>
    /// A roll from 0 up to but not including 1 must fall below it, so about one combination in ten
    /// is great.
    /// </summary>
    const double GreatSuccess = 0.1;

    CardData CardOf(ulong id) => Player.Cards.Find(card => card.card_uniqid == id) ?? throw Refuse(RESULT_CODE.ERROR_CARD_NOT_FOUND);
    bool IsMaterialCard(CardData card) => Tables.Cards[card.card_id].CombineMaterialFlag != 0;

    protected override void GetCardList(RecvGetCardList request, AnswerWriter answer)
    {
        answer.CardListNotify([.. Player.Cards]);
        answer.GetCardListR();
    }

    protected override void CombineCard(RecvCombineCard request, AnswerWriter answer)
    {
        var card = CardOf(request.base_card_uniqid);
        var materials = FreeCards(request.material_card_uniqid_list, CProtocolSendLimit.CARD_COMBINE_MATERIALS);
        Require(!materials.Contains(card) && !IsMaterialCard(card), RESULT_CODE.ERROR_DATA_MISMATCH);
        // The lesson in combining lends its own materials, and is over with this.
        var isLesson = materials.Count == 0;
        // Finish is asked only when no materials were sent, and must be true then: an empty list
        // passes for the lesson alone and is otherwise refused as a shortage.
        Require(!isLesson || Lessons.Finish(Player, SUB_TUTORIAL_ID.COMBINE_CARD), RESULT_CODE.ERROR_SHORTAGE_COMBINE_MATERIAL);
        var isGreat = !isLesson && Dice.Shared.NextDouble() < GreatSuccess;
        Holdings.Pay(CONSUMPTION_TYPE.MONEY, CardGrowth.CombinePrice(card.card_level, materials.Count));
        var taken = isLesson ? CardGrowth.LentCardIds.Select(id => CardRules.Create(Tables, id, 0)) : materials;
        CardRules.Combine(Tables, Holdings.Change(card), taken, isGreat);
        // Runs over materials, not taken: the lent cards were never the player's, and in the
        // lesson this list is empty.
        foreach (var material in materials) Holdings.Lose(material);
        Count(Deed.CombineCard);
        Holdings.Tell(answer);
        answer.CombineCardR(isGreat ? (byte)1 : (byte)0);
    }

    protected override void EvoCard(RecvEvoCard request, AnswerWriter answer)
    {
        var card = CardOf(request.base_card_uniqid);
        var form = CardRules.Awakened(Tables, card) ?? throw Refuse(RESULT_CODE.ERROR_DATA_MISMATCH);
        // The lesson in awakening is free.
        if (!Lessons.Finish(Player, SUB_TUTORIAL_ID.EVO_CARD))
        {
            // Materials and points are those of the form to come, found by its CardId and Rarity,
            // not by the present card's.
            foreach (var material in Tables.CardEvolutions.Where(row => row.CardId == form.CardId))
                Holdings.TakeMaterial(material.MaterialId, material.MaterialNum);
            Holdings.Pay(CONSUMPTION_TYPE.CRIMSON_POINT, (uint)Tables.CardEvolutionPrices[form.Rarity].CrimsonPoint);
        }
        CardRules.Awaken(Tables, Holdings.Change(card), form);
        Holdings.AddToAlbum(card);
        Holdings.Tell(answer);
        answer.EvoCardR();
    }

    protected override void SellCard(RecvSellCard request, AnswerWriter answer)
    {
        foreach (var card in FreeCards(request.sell_card_uniqid_list, CProtocolSendLimit.CARD_SELL))
        {
            var row = Tables.Cards[card.card_id];
            var status = Tables.CardStatus[(RARITY)card.card_rarity];
            Holdings.Lose(card);
            // A sell_price of 100 at level 5 with a SellCorrectionValue of 20 brings 200.
            Holdings.Give(REWARD_TYPE.MONEY, 0, card.sell_price + card.card_level * status.SellCorrectionValue);
            Holdings.Give(REWARD_TYPE.ORB_PIECES, 0, row.IsEventCardFlag != 0 ? status.EventCardOrbPiecesNum : status.OrbPiecesNum);
        }
        Holdings.Tell(answer);
        answer.SellCardR();
    }

    /// <summary>Cards that may go: nobody carries or has locked them.</summary>
    List<CardData> FreeCards(ulong[] ids, int most)
    {
        // An id sent twice would otherwise be found twice, and one card would be sold or used as
        // two.
        Require(ids.Length <= most && ids.Distinct().Count() == ids.Length, RESULT_CODE.ERROR_DATA_MISMATCH);
        var cards = ids.Select(CardOf).ToList();
        Require(!cards.Exists(card => card.card_lock == 1), RESULT_CODE.ERROR_NOT_SELECT_LOCK_DATA);
        Require(!ids.Any(id => IsMainCard(id) || IsSupportCard(id)), RESULT_CODE.ERROR_SETTING_MAIN_CARD);
        return cards;
    }

    protected override void UpdateCardDetail(RecvUpdateCardDetail request, AnswerWriter answer)
    {
        var card = Holdings.Change(CardOf(request.card_uniqid));
        // Both fields are written at each request, and a card that isn't awakened gets
        // view_evo_num 0 whatever was sent.
        var isAwakened = Tables.Cards[card.card_id].EvoNum != 0;
        (card.card_lock, card.view_evo_num) = (Flag(request.card_lock), isAwakened ? Flag(request.view_evo_num) : (byte)0);
        Holdings.Tell(answer);
        answer.UpdateCardDetailR();
    }

    /// <summary>
    /// Whatever isn't 0 becomes 1, so a sent 7 is stored as 1; FreeCards relies on this when it
    /// tests card_lock for 1.
    /// </summary>
    static byte Flag(byte value) => value == 0 ? (byte)0 : (byte)1;
}
