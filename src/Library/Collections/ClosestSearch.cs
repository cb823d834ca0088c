/*
 * Finds in one pass the element whose int key lies closest to a target, among the keys that a
 * ClosestRule admits. TryFind does the work and reports whether an element qualified; Find turns a
 * miss into an exception.
 */
namespace DvkLibrary;

/// <summary>Which keys count in a search for the one nearest to a target.</summary>
enum ClosestRule
{
    Every,
    Above,
    AtLeast,
    AtMost,
    Below,
}

/// <summary>The search behind all nearest-value operations.</summary>
static class ClosestSearch
{
    public static bool TryFind<T>(
        IEnumerable<T> source, int target, Func<T, int> selector, ClosestRule rule, out (T Element, int Key) nearest)
    {
        nearest = default;
        var smallest = long.MaxValue;
        foreach (var element in source)
        {
            var key = selector(element);
            // Widened to long, since a difference such as int.MaxValue - (-1) does not fit an int.
            var distance = Math.Abs((long)key - target);
            // An equal distance is passed over, so the first of several wins: for target 5, keys 3
            // and 7 give 3 under Every but 7 under Above.
            if (distance >= smallest || !Counts(key, target, rule)) continue;
            smallest = distance;
            nearest = (element, key);
        }
        // No distance between two ints comes near long.MaxValue, so that value still standing
        // means nothing counted.
        return smallest != long.MaxValue;
    }

    public static (T Element, int Key) Find<T>(IEnumerable<T> source, int target, Func<T, int> selector, ClosestRule rule) =>
        TryFind(source, target, selector, rule, out var nearest) ? nearest : throw new InvalidOperationException("No element qualifies.");

    static bool Counts(int key, int target, ClosestRule rule) => rule switch
    {
        ClosestRule.Above => key > target,
        ClosestRule.AtLeast => key >= target,
        ClosestRule.AtMost => key <= target,
        ClosestRule.Below => key < target,
        _ => true,
    };
}
