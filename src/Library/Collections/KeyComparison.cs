/*
 * Turns key selectors into Comparison delegates that can be chained, for the sorts of arrays and
 * lists.
 */
namespace DvkLibrary;

/// <summary>Builds the comparisons behind the sorts by key.</summary>
static class KeyComparison
{
    public static Comparison<T> By<T, TKey>(Func<T, TKey> selector) =>
        (x, y) => Comparer<TKey>.Default.Compare(selector(x), selector(y));

    public static Comparison<T> ThenBy<T, TKey>(this Comparison<T> first, Func<T, TKey> selector)
    {
        var second = By(selector);
        // The second key is compared only when the first comparison ties.
        return (x, y) => first(x, y) is not 0 and var order ? order : second(x, y);
    }

    /// <summary>
    /// Swaps the arguments instead of negating the result, because int.MinValue has no positive
    /// counterpart. Applied to a chain, it reverses every key in it.
    /// </summary>
    public static Comparison<T> Descending<T>(this Comparison<T> comparison) => (x, y) => comparison(y, x);
}
