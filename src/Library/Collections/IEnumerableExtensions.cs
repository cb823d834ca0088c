using System.Diagnostics.CodeAnalysis;

namespace DvkLibrary;

/// <summary>Operations on every sequence. Those that return a sequence compute nothing until it is walked.</summary>
public static partial class IEnumerableExtensions
{
    static readonly Random mRandom = new();

    public static void ForEach<T>(this IEnumerable<T> self, Action<T> action)
    {
        foreach (var element in self) action(element);
    }

    public static void ForEach<T>(this IEnumerable<T> self, Action<T, int> action)
    {
        var index = 0;
        foreach (var element in self) action(element, index++);
    }

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IEnumerable<T>? self) => self is null || !self.Any();

    public static bool IsNotNullOrEmpty<T>([NotNullWhen(true)] this IEnumerable<T>? self) => !self.IsNullOrEmpty();

    public static bool IsEmpty<T>(this IEnumerable<T> source) => !source.Any();

    public static IEnumerable<T> DefaultIfNull<T>(this IEnumerable<T>? self) => self ?? [];

    /// <summary>Looks at the bare reference only: a destroyed scene object that is still referred to passes.</summary>
    public static IEnumerable<T> NotNull<T>(this IEnumerable<T?> self) where T : class => self.Where(element => element is not null)!;

    public static IEnumerable<T> WhereNot<T>(this IEnumerable<T> source, Func<T, bool> predicate) =>
        source.Where(element => !predicate(element));

    public static IEnumerable<SourceWithIndex<T>> SelectWithIndex<T>(this IEnumerable<T> source) =>
        source.Select((element, index) => new SourceWithIndex<T>(element, index));

    /// <summary>The first element of each key.</summary>
    public static IEnumerable<T> Distinct<T, TKey>(this IEnumerable<T> source, Func<T, TKey> selector) =>
        source.Distinct(new CompareSelector<T, TKey>(selector));

    /// <summary>The elements of one page, the first page being 0.</summary>
    public static IEnumerable<T> Pager<T>(this IEnumerable<T> self, int page, int count) => self.Skip(page * count).Take(count);

    /// <summary>
    /// The first element with the largest key; fails when there is none. Not an extension, so that
    /// <c>source.MaxBy(…)</c> means the platform's own, which differs only in giving null for no elements.
    /// </summary>
    public static T MaxBy<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector) => source.MaxElementsBy(selector).First();

    /// <summary>The first element with the smallest key; as <see cref="MaxBy"/>.</summary>
    public static T MinBy<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector) => source.MinElementsBy(selector).First();

    public static IEnumerable<T> MaxElementsBy<T, TKey>(this IEnumerable<T> source, Func<T, TKey> selector) =>
        WithKey(source, selector, source.Max(selector));

    public static IEnumerable<T> MinElementsBy<T, TKey>(this IEnumerable<T> source, Func<T, TKey> selector) =>
        WithKey(source, selector, source.Min(selector));

    /// <summary>The size of the largest group of equal keys.</summary>
    public static int MaxCountWithGroupBy<T, TKey>(this IEnumerable<T> self, Func<T, TKey> keySelector) =>
        self.GroupBy(keySelector).Select(group => group.Count()).DefaultIfEmpty().Max();

    public static IOrderedEnumerable<T> OrderByCompositeKey<T, TKey>(
        this IEnumerable<T> self, Func<T, TKey> keySelector1, Func<T, TKey> keySelector2) =>
        self.OrderBy(keySelector1).ThenBy(keySelector2);

    /// <summary>Draws an element with a chance in proportion to its weight; the default value when all weights are 0.</summary>
    public static T? WeightedRandom<T>(this IEnumerable<T> self, Func<T, int> selector)
    {
        var baseWeight = mRandom.Next(self.Sum(selector));
        var currentWeight = 0;
        foreach (var element in self)
        {
            currentWeight += selector(element);
            if (baseWeight < currentWeight) return element;
        }
        return default;
    }

    /// <summary>The elements of each sequence in turn.</summary>
    public static IEnumerable<T> Concat<T>(params IEnumerable<T>[] sources) => sources.SelectMany(source => source);

    /// <summary>The given elements first, then those of the source.</summary>
    public static IEnumerable<T> StartWith<T>(this IEnumerable<T> source, params T[] value) => Concat(value, source);

    public static IEnumerable<T> ToSequence<T>(this T self)
    {
        yield return self;
    }

    static IEnumerable<T> WithKey<T, TKey>(IEnumerable<T> source, Func<T, TKey> selector, TKey? key) =>
        source.Where(element => EqualityComparer<TKey>.Default.Equals(selector(element), key));
}
