/*
 * Makes the errands that gain and improve spirit cards: drawing, equipping, supporting, awakening,
 * buying materials and combining. Each one weighs the client's or the stored data first and
 * returns null when the step isn't possible or not worth it. Otherwise the Errand carries the
 * chosen cards and amounts into its action. Most of them work on the cards worn by Team, and the
 * leader's card comes first where materials are bought or experience is shared out.
 */
namespace Velda.Walks;

// Drawing spirits, and making the most of them.
partial class Journey
{
    const uint SummonsTicket = 4404001, OrbsForTen = 50, GoldForTen = 50_000, GoldKept = 10_000;
    const int FewestMaterials = 4;
    const float WorthAsking = 1.3f;

    /// <summary>He keeps to the three with whom the tutorial has left him.</summary>
    static CharaDataWithMst[] Team => MngTeamData.HeadTeamData!.ToCharaDatas();

    static uint Gold => MngUserData.GetPlayerData.money;

    Errand? Summons()
    {
        // Orbs go first, then a ticket, then gold. Gold needs 60,000 in hand, so that 10,000 are
        // left after paying 50,000.
        var button = MngUserData.GetPlayerTotalBillingPoint >= OrbsForTen ? "Group1/More"
            : MngInventoryData.FindItemData(SummonsTicket) is { Amount: > 0 } ? "Group1/Once"
            : Gold >= GoldForTen + GoldKept ? "Group2/More"
            : null;
        return button == null ? null : new($"draws at {button}", () =>
        {
            FromHome("Footer/Summons");
            Choose(() => FindAll(button), button, ScrollOn);
            Choose("Yes");
        });
    }

    Errand? BetterCard()
    {
        foreach (var slayer in Team)
        {
            var best = MngCardData.List.Where(card => !card.IsConmbinMtl && !card.IsEquipped() && card.CharaIds.Contains(slayer.CharaId))
                .MaxBy(card => card.Rarity);
            // Only a higher rarity counts. Swapping equals would let this errand come up again and
            // again.
            if (best == null || best.Rarity <= slayer.ToCardData()!.Rarity) continue;
            return new($"gives {slayer.CharaName} {best.CardName}", () =>
            {
                OpenSpirits("ToEquip");
                ChooseText(slayer.CharaName);
                ChooseCard(best);
                Choose("Wardrobe/Decide");
            });
        }
        return null;
    }

    /// <summary>The game chooses the support cards. He asks it to as soon as that makes a difference.</summary>
    Errand? Support()
    {
        var best = SupportDeck.Rely(MngCardData.ReleasedCharaCardList, RelyStatusType.Attack, []);
        // The best choice must beat the stored deck by more than 30 percent: against 1000, an
        // attack of 1250 changes nothing and 1400 does.
        return SupportDeck.TotalsOf(best).Attack <= SupportDeck.TotalsOf(SupportDeck.Stored).Attack * WorthAsking
            ? null
            : new("has support cards chosen",
                () => FromHome("Footer/Formation", "Top/Support", "Top/Rely", "RelyDialog/Yes", "ReliedDialog/Ok"));
    }

    Errand? Awakening() => WornCards.FirstOrDefault(card => !card.IsEvolved && card.IsAwakePossible()) is not { } sleeper
        ? null
        : new($"awakens {sleeper.CardName}", () =>
        {
            OpenSpirits("ToAwake");
            ChooseCard(sleeper);
            Choose("Recipe/Go");
        });

    /// <summary>What the leader's card lacks for its awakening, he gets at the exchange as soon as he can afford all of it.</summary>
    Errand? Shopping()
    {
        var card = Team[0].ToCardData()!;
        // Lists what is still missing: 10 needed and 4 held leave 6. The cast to long lets the
        // difference fall below zero when he holds more than enough, and the filter then drops it.
        var wanted = (
            from need in Tables.CardEvolutions
            where !card.IsEvolved && need.CardId == card.GetAfterEvoCardId()
            let count = need.MaterialNum - (long)(MngInventoryData.FindEvolveMaterialData(need.MaterialId)?.Amount ?? 0)
            where count > 0
            select (Offer: ShopLineupMstTable.Instance.First(row => row.LineupName == Tables.Materials[need.MaterialId].MaterialName),
                Count: count)).ToList();
        // The price of everything missing must be covered, yet only the first material is bought
        // now; the next call finds the others.
        if (wanted is not [var (offer, amount), ..] || wanted.Sum(want => want.Offer.Price * want.Count) > m_me.Profile.orb_pieces)
            return null;
        return new($"buys {amount} of {offer.LineupName}", () =>
        {
            FromHome("Footer/Studio");
            ChooseText("精霊石の交換所");
            ChooseText(offer.LineupName);
            // The window begins at one, so 6 pieces take five taps.
            for (var more = amount - 1; more > 0; more--) Choose("Window/More");
            Choose("Yes");
        });
    }

    /// <summary>The leader's card grows twice as fast as the others.</summary>
    Errand? Combining()
    {
        // Taken up to the number of materials that one request may carry.
        var spare = MngCardData.List.Where(CardChoice.MayGo).Take(CProtocolSendLimit.CARD_COMBINE_MATERIALS).ToList();
        // Halving the leader's experience puts him first until he has twice as much: his 1000
        // counts as 500 and goes before another's 600.
        var card = WornCards.Where(card => card.Level < card.MaxLevel).MinBy(card => card.Exp / (card == Team[0].ToCardData() ? 2 : 1));
        // Gold is checked against the price for this level and this number of materials, so the
        // errand isn't begun without the means.
        if (card == null || spare.Count < FewestMaterials || Gold < CardGrowth.CombinePrice(card.Level, spare.Count)) return null;
        return new($"combines {spare.Count} into {card.CardName} of level {card.Level}", () =>
        {
            OpenSpirits("ToCombine");
            ChooseCard(card);
            Choose("Combination/Choose");
            foreach (var material in spare) ChooseCard(material);
            Choose("Materials/Decide", "Combination/Go");
        });
    }

    static IEnumerable<CardDataWithMst> WornCards => Team.Select(slayer => slayer.ToCardData()!);

    void OpenSpirits(string entry) => FromHome("Footer/Formation", "Top/Spirits", entry);

    /// <summary>
    /// The cell must show this very card and also be among the cells of its own grid; other cells
    /// with the same data are passed over.
    /// </summary>
    void ChooseCard(CardDataWithMst card) => Choose<SpiritScrollItemUI>(
        cell => cell.Data?.CardUniqueId == card.CardUniqueId && cell.Node.GetComponentInParent<CardGrid>()?.Cells.Contains(cell) == true,
        cell => cell.Card);
}
