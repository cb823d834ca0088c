/*
 * Helpers for dictionaries, their value collections and untyped Hashtables. The dictionary methods
 * look a key up once with TryGetValue or TryAdd and do nothing, or give a fallback, where the
 * indexer or Add would throw. The table helpers skip null values on the way in and turn entries
 * into texts on the way out.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Reads and fills dictionaries without failing on a missing or present key.</summary>
public static class DictionaryExtensions
{
    /// <summary>
    /// The fallback stands in only for a missing key; a stored null is returned as it is.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static TValue? GetOrDefault<TKey, TValue>(this Dictionary<TKey, TValue> self, TKey key, TValue? defaultValue)
        where TKey : notnull =>
        self.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>Keeps the value that is already there.</summary>
    public static void SafeAdd<TKey, TValue>(this Dictionary<TKey, TValue> self, TKey key, TValue value) where TKey : notnull =>
        self.TryAdd(key, value);

    public static void SafeCall<TKey, TValue>(this Dictionary<TKey, TValue> self, TKey key, Action<TValue> act) where TKey : notnull
    {
        if (self.TryGetValue(key, out var value)) act(value);
    }

    /// <summary>Hands the value over, then removes it.</summary>
    public static void Remove<TKey, TValue>(this Dictionary<TKey, TValue> self, TKey key, Action<TValue> act) where TKey : notnull
    {
        if (!self.TryGetValue(key, out var value)) return;
        // The entry is still present while act runs, and it stays if act throws.
        act(value);
        self.Remove(key);
    }

    /// <summary>
    /// A dictionary has no access by position, so this walks the entries up to the drawn one. It
    /// needs at least one entry.
    /// </summary>
    public static TValue ElementAtRandom<TKey, TValue>(this Dictionary<TKey, TValue> self) where TKey : notnull =>
        self.ElementAt(Chance.Range(0, self.Count)).Value;

    /// <summary>
    /// Copies the entries; later changes to either table do not reach the other.
    /// </summary>
    public static Hashtable ToHashtable<TKey, TValue>(this Dictionary<TKey, TValue> self) where TKey : notnull => new(self);
}

/// <summary>Sums over the values of a dictionary.</summary>
public static class DictionaryValueCollectionExtensions
{
    public static int Sum<TKey, TValue>(this Dictionary<TKey, TValue>.ValueCollection self, Func<TValue, int> selector) where TKey : notnull
    {
        var sum = 0;
        // Wraps on overflow, where the platform's Sum over a sequence would throw.
        foreach (var value in self) sum = unchecked(sum + selector(value));
        return sum;
    }
}

/// <summary>Fills untyped tables and turns them into dictionaries of texts.</summary>
public static class HashtableExtensions
{
    public static void AddIfNotNull(this Hashtable self, object key, object? value)
    {
        // Overwrites a present key, but a null leaves the old value in place.
        if (value is not null) self[key] = value;
    }

    public static Dictionary<string, string> ToDictionary(this Hashtable self)
    {
        var texts = new Dictionary<string, string>(self.Count);
        // Values must not be null. Keys with the same text, such as 1 and "1", fall together and
        // the one walked last stays.
        foreach (DictionaryEntry entry in self) texts[entry.Key.ToString()!] = entry.Value!.ToString()!;
        return texts;
    }
}
