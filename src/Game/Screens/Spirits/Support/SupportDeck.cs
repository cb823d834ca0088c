namespace Velda;

/// <summary>The rules by which the support deck is changed. A deck is a card, or none, for each of its places.</summary>
public static class SupportDeck
{
    /// <summary>As the server has it.</summary>
    public static CardDataWithMst?[] Stored
    {
        get
        {
            var deck = new CardDataWithMst?[CMaxValue.SUPPORT_CARD_MAX];
            foreach (var entry in MngSupportCardData.List.Where(entry => entry.position_id - 1 < deck.Length))
                deck[entry.position_id - 1] = MngCardData.FindAtCardUniqueId(entry.card_uniqid);
            return deck;
        }
    }

    public static SupportCardDeckData[] ToRecords(IEnumerable<CardDataWithMst?> deck) =>
        [.. deck.Select(static (card, i) => new SupportCardDeckData((uint)i + 1, card?.CardUniqueId ?? 0))];

    public static (uint Attack, uint Defense) TotalsOf(CardDataWithMst?[] deck) =>
        (MngSupportCardData.GetTotal(deck, static card => card.Attack), MngSupportCardData.GetTotal(deck, static card => card.Defense));

    /// <summary>A card that comes from another place swaps with what was in this one.</summary>
    public static CardDataWithMst?[] With(CardDataWithMst?[] deck, int slot, CardDataWithMst? card)
    {
        CardDataWithMst?[] changed = [.. deck];
        if (card != null && Array.IndexOf(deck, card) is >= 0 and var from) changed[from] = deck[slot];
        changed[slot] = card;
        return changed;
    }

    /// <summary>The strongest free cards, those with a preferred weapon first.</summary>
    public static CardDataWithMst?[] Rely(IEnumerable<CardDataWithMst> cards, RelyStatusType key, ICollection<WEAPON_TYPE> preferred)
    {
        CardDataWithMst?[] deck =
        [
            .. cards.Where(static card => !card.IsEquipped() && !card.IsConmbinMtl)
                .Where(static card => card.ToWeaponType() != WEAPON_TYPE.NONE && card.CharaReleaseFlag != IS_RELEASE_FLAG.LEAVE)
                .OrderByDescending(card => preferred.Contains(card.ToWeaponType())).ThenByDescending(card => GetSortValue(card, key)),
        ];
        Array.Resize(ref deck, CMaxValue.SUPPORT_CARD_MAX);
        return deck;
    }

    static (uint First, uint Second) GetSortValue(CardDataWithMst card, RelyStatusType key) => key switch
    {
        RelyStatusType.Level => (card.Level, card.GetTotalParam()),
        RelyStatusType.Attack => (card.Attack, 0),
        _ => (card.Defense, 0),
    };
}

/// <summary>Stands in for the store of the support deck where there is no server.</summary>
public static class SpiritSupportDummyData
{
    public static IReadOnlyList<SupportCardDeckData> List { get; private set; } = [];

    public static void Initialize() => Send(MngCardData.List.Select(static card => card.CardUniqueId), null);

    public static void Send(IEnumerable<ulong> ids, Action? onCompleted)
    {
        List = [.. ids.Take(CMaxValue.SUPPORT_CARD_MAX).Select(static (id, i) => new SupportCardDeckData((uint)i + 1, id))];
        onCompleted.Call();
    }
}
