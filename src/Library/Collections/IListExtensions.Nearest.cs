namespace DvkLibrary;

/// <summary>As the operations without OrDefault, which lists share with all sequences, but with a default when no element counts.</summary>
[RepeatFor("Nearest Every", "NearestMoreThan Above", "NearestOrMore AtLeast", "NearestOrLess AtMost", "NearestMoreLess Below")]
public static partial class IListExtensions
{
    public static int NearestOrDefault(this IList<int> self, int target) => self.FindNearestOrDefault(target, number => number);

    /// <summary>The nearest number itself; that of the default element when none counts.</summary>
    public static int NearestOrDefault<T>(this IList<T> self, int target, Func<T, int> selector) =>
        ClosestSearch.TryFind(self, target, selector, ClosestRule.Every, out var nearest) ? nearest.Key : selector(default!);

    public static T? FindNearestOrDefault<T>(this IList<T> self, int target, Func<T, int> selector) =>
        ClosestSearch.TryFind(self, target, selector, ClosestRule.Every, out var nearest) ? nearest.Element : default;
}
