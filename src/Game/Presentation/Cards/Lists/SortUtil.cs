/*
 * Filters and orders spirit cards by a sort rule. SortCardList first removes the cards that the
 * rule hides and then sorts the rest in place, while CreateSortedCardList does this to a copy, so
 * that the caller's sequence keeps its cards. GetCardParam turns the criterion into the number to
 * compare, and CompareCardByRestParam settles ties.
 */
namespace Velda;

/// <summary>Which cards a list shows by its rule, and in which order.</summary>
public static class SortUtil
{
    /// <param name="sortRule">None for the usual one.</param>
    public static void SortCardList(List<CardDataWithMst> list, SortDialog.SortRule? sortRule)
    {
        var rule = sortRule ?? new();
        // With every weapon switched off, none is left out.
        if (rule.WeaponTypes.Contains(true))
            list.RemoveAll(card => card.ToWeaponType() is var type and not WEAPON_TYPE.NONE && !rule.WeaponTypes[(int)type]);
        if (!rule.DisplaysMaterial) list.RemoveAll(static card => card.IsConmbinMtl);
        if (rule.IsAscending) SortAscending(list, card => GetCardParam(card, rule.SortCriterion));
        else SortDescending(list, card => GetCardParam(card, rule.SortCriterion));
    }

    public static List<CardDataWithMst> CreateSortedCardList(IEnumerable<CardDataWithMst> list, SortDialog.SortRule? sortRule)
    {
        List<CardDataWithMst> sorted = [.. list];
        SortCardList(sorted, sortRule);
        return sorted;
    }

    /// <summary>
    /// A criterion without a case gives 0 for each card, which leaves the order to
    /// CompareCardByRestParam alone.
    /// </summary>
    public static ulong GetCardParam(CardDataWithMst cardData, SORT_CRITERION sortCriterion) => sortCriterion switch
    {
        SORT_CRITERION.OBTAIN => cardData.CardUniqueId,
        SORT_CRITERION.RANK => cardData.Level,
        SORT_CRITERION.RARITY => (ulong)cardData.Rarity,
        SORT_CRITERION.ATTACK => cardData.Attack,
        SORT_CRITERION.DEFENSE => cardData.Defense,
        SORT_CRITERION.LUCK => cardData.Luck,
        SORT_CRITERION.CHARACTER => cardData.MainCharaId,
        _ => 0,
    };

    /// <summary>Among equals the order is the same in both directions.</summary>
    public static int CompareCardByRestParam(CardDataWithMst x, CardDataWithMst y) =>
        (x.MainCharaId, (int)x.Rarity, x.CardId, x.Level).CompareTo((y.MainCharaId, (int)y.Rarity, y.CardId, y.Level));

    public static void SortAscending<TKey>(List<CardDataWithMst> list, Func<CardDataWithMst, TKey> key) where TKey : IComparable<TKey> =>
        list.Sort((x, y) => key(x).CompareTo(key(y)) is var order and not 0 ? order : CompareCardByRestParam(x, y));

    /// <summary>
    /// Only the keys swap sides, not the tie-break: levels 3, 5, 5 become 5, 5, 3, and of the two
    /// fives the one with the lower MainCharaId still comes first. List.Sort isn't stable, so cards
    /// that are equal in the tie-break too may land either way round.
    /// </summary>
    public static void SortDescending<TKey>(List<CardDataWithMst> list, Func<CardDataWithMst, TKey> key) where TKey : IComparable<TKey> =>
        list.Sort((x, y) => key(y).CompareTo(key(x)) is var order and not 0 ? order : CompareCardByRestParam(x, y));
}
