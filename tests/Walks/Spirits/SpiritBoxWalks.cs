/*
 * Walks through selling, the support deck and the sorting of the card lists, each as a class of
 * its own on top of SpiritWalk. Each works through the screens and then compares the result with
 * the stored player or with the grid in view. Selling and supporting depend on the order of their
 * steps, as later checks use cards picked earlier. Sorting also spans a restart and uses a
 * remembered mark to tell whether the order has been set yet.
 */
namespace Velda.Walks;

/// <summary>Ten new cards are sold, with all warnings; a card that is locked meanwhile stays, and nothing is new afterwards.</summary>
sealed class SpiritSelling : SpiritWalk
{
    protected override void Prepare(Player player, Holdings holdings)
    {
        // Leaves the player exactly 100 below the limit, whatever the profile held before, so that
        // the sale brings up the warning about the gold limit.
        holdings.Give(REWARD_TYPE.MONEY, 0, CMaxValue.MONEY - player.Profile.money - 100);
        holdings.Give(REWARD_TYPE.CARD, Rare, 4);
        holdings.Give(REWARD_TYPE.CARD, Common, 8);
    }

    protected override void Play()
    {
        // Every card is marked as new by hand, so that the two checks at the end have marks to
        // find and then to miss.
        var marks = SaveDataManager.Instance.OptionSaveData.m_CloudData!.m_NewCardUniqueIdList;
        marks.AddRange(MngCardData.List.Select(card => card.CardUniqueId));
        MngCardData.ProcessReadCard([]);
        EnterMenu("ToSell");
        Assert.False(CanTap("Sell/Sale"));
        // Eleven cards are fixed up front. Ten are picked, the second of them is locked in its
        // detail, and the eleventh is then picked as well.
        var cards = Grid.List.Where(CardChoice.MayGo).Take(11).ToList();
        foreach (var card in cards.Take(10)) Pick(other => other == card);
        Hold(CellOf(cards[1]).Card.Node);
        Tap("Body/Lock");
        Enter("SpiritDetailDialog/Ok");
        Pick(card => card == cards[10]);
        Look("chosen");

        // After the refusal Sell is called again without a new choice, so this also proves that an
        // error leaves the chosen cards as they were.
        RefuseNext(FUNCTIONS.SELL_CARD);
        Sell();
        Until(() => Says("エラー"));
        Assert.False(Shows("SoldDialog"));
        CloseDialog();
        Sell();
        Until("SoldDialog");
        Look("sold");
        Enter("SoldDialog/Ok");
        // Of the eleven cards just the locked one may still be stored; the other ten must be gone.
        Assert.Equal([cards[1].CardUniqueId],
            Stored.Cards.Select(card => card.card_uniqid).Intersect(cards.Select(card => card.CardUniqueId)));
        // The marks outlast the sale and go only when the spirit menu is left, hence the same
        // check on both sides of the two steps back.
        Assert.Contains(MngCardData.List, card => card.IsNew);
        GoBack();
        GoBack();
        Until(() => CanTap("Top/Spirits"));
        Assert.DoesNotContain(MngCardData.List, card => card.IsNew);
    }

    void Sell()
    {
        Tap("Sell/Sale");
        Look("sale");
        Tap("SellDialog/Yes");
        // All three warnings have to be on screen at the same time before the answer is given.
        Until(() => Says("絵に名の入った") && Says("レア度の高い") && Says("ゴールドの所持上限"));
        Look("warnings");
        TapText("はい");
    }
}

/// <summary>Support cards are placed, swapped, removed and chosen by the game.</summary>
sealed class SpiritSupporting : SpiritWalk
{
    protected override Who Player => Who.Veteran;

    protected override bool KnowsGuides => false;

    /// <summary>
    /// Read afresh from the stored player at each use; 0 stands for an empty place. The buttons
    /// count from 1 and this array from 0, so Deck/5 is Deck[4].
    /// </summary>
    ulong[] Deck => [.. Stored.SupportDeck.Select(place => place.card_uniqid)];

    protected override void Play()
    {
        ReadUntil(() => CanTap("Footer/Formation"));
        Tap("Footer/Formation");
        ReadUntil(() => CanTap("Top/Support") && NavigationUI.IsRead(FirstNaviKey.SupportSpiritTop));
        Tap("Top/Support");
        Until(() => Shows("Top/Rely") && CanTap("Pictures/Close"));
        Look("guide");
        ReadUntil(() => CanTap("Top/Rely") && IsSettled);
        Look("empty");
        var first = Put(1, card => !card.IsEquipped());
        // The first card isn't worn either, but it is a support card by now, so the second
        // condition keeps it from being picked again.
        var second = Put(5, card => !card.IsEquipped() && !card.IsSupport());
        Enter("Deck/1");
        Look("own card");
        // Choosing for place 1 the card that lies in place 5 exchanges the two, so the first card
        // must turn up in Deck[4].
        Pick(card => card == second);
        Look("swap");
        Decide();
        Assert.Equal((second.CardUniqueId, first.CardUniqueId), (Deck[0], Deck[4]));
        // Picking the card that already lies in the place takes it out, which leaves 0 there.
        Put(5, card => card == first);
        Assert.Equal(0ul, Deck[4]);

        Tap("Top/Rely");
        Tap("Weapons/Bow");
        Look("rely");
        Tap("RelyDialog/Yes");
        Until("ReliedDialog");
        Look("totals");
        Enter("ReliedDialog/Ok");
        Until(() => !Deck.Contains(0ul));
        Assert.Equal(WEAPON_TYPE.BOW, MngCardData.FindAtCardUniqueId(Deck[0])!.ToWeaponType());
        Tap("Top/Switch");
        Look("full");
        Tap("Top/Correction");
        Look("correction");
        Assert.True(Says("+3%"));
        CloseDialog();
        // The deck has just been filled this way, so asking again brings the message that nothing
        // would change instead of the dialog with the totals.
        Tap("Top/Rely");
        Tap("RelyDialog/Yes");
        UntilSays("いまの編成と同じ");
        CloseDialog();
        GoBack();
        Until(() => CanTap("Top/Spirits"));
    }

    CardDataWithMst Put(int place, Func<CardDataWithMst, bool> fits)
    {
        Enter($"Deck/{place}");
        var card = Pick(fits);
        Decide();
        return card;
    }

    void Decide()
    {
        Tap("Candidates/Decide");
        Until(() => CanTap("Top/Rely") && IsSettled);
    }
}

/// <summary>Each list keeps its own order over a restart; a slayer who has left can't be chosen.</summary>
sealed class SpiritSorting : SpiritWalk
{
    protected override Who Player => Who.Veteran;

    protected override void Prepare(Player player, Holdings holdings) => player.Characters[^1].release_flag = (byte)IS_RELEASE_FLAG.LEAVE;

    /// <summary>
    /// Compares attack values and not cards, so equal values can't upset the result: 5, 5, 3 passes
    /// in whichever order the two fives stand.
    /// </summary>
    static bool IsByAttack => Grid.List.Select(card => card.Attack).SequenceEqual(Grid.List.Select(card => card.Attack).OrderDescending());

    protected override void Play()
    {
        EnterMenu("ToList");
        if (Recall("sorted") == null) SortAndRestart();
        Assert.True(IsByAttack);
        Assert.True(Says("199"));
        Pick(card => card.CardId == 10904011);
        Look("three slayers");
        Tap("Body/Card");
        foreach (var view in (string[])["framed", "bare", "fitted"])
        {
            Look(view);
            Tap("SpiritDetailDialog/View");
        }
        Enter("SpiritDetailDialog/Ok");
        GoBack();
        Enter("ToSell");
        // The order by attack was set in the other list only, and must not have reached this one.
        Assert.False(IsByAttack);
        GoBack();
        Enter("ToEquip");
        Look("slayers");
        Until(() => Shows("Slayers/Mask"), meanwhile: () => Wheel(default, -3));
        for (var notch = 0; notch < 10; notch++) Wheel(default, -3);
        Look("departed");
        // The mask lies over the departed slayer's entry, whose touch area must be off so that it
        // can't be chosen.
        Assert.False(Find("Slayers/Mask").Transform.Parent!.GetComponent<BoxArea>()!.Enabled);
    }

    void SortAndRestart()
    {
        Tap("CardGrid/Sort");
        Tap("Buttons/Attack");
        Tap("Descending");
        TapText("決定");
        Enter("CardGrid/Status");
        Assert.True(Says("表示：攻撃"));
        // Written before the restart, so that a Play that begins again finds the mark and goes
        // straight to checking the order.
        Remember("sorted", "yes");
        Restart();
    }
}
