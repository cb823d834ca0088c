namespace DvkLibrary;

/// <summary>
/// The element whose number is nearest to a target; the first of several. The more special names count only numbers
/// above, from, up to or below the target. They fail when no element counts.
/// </summary>
[RepeatFor("Nearest Every", "NearestMoreThan Above", "NearestOrMore AtLeast", "NearestOrLess AtMost", "NearestMoreLess Below")]
public static partial class IEnumerableExtensions
{
    public static int Nearest(this IEnumerable<int> self, int target) => self.Nearest(target, number => number);

    /// <summary>The nearest number itself.</summary>
    public static int Nearest<T>(this IEnumerable<T> self, int target, Func<T, int> selector) =>
        ClosestSearch.Find(self, target, selector, ClosestRule.Every).Key;

    public static T FindNearest<T>(this IEnumerable<T> self, int target, Func<T, int> selector) =>
        ClosestSearch.Find(self, target, selector, ClosestRule.Every).Element;
}
