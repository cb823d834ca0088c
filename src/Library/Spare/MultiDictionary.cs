/*
 * Wraps a dictionary of lists and spares callers the creation of a list for a new key. The two
 * bulk ways of adding run through the one that adds a single value, so adding extends what a key
 * holds, while the indexer's setter replaces it. Lists are handed out as they are stored, so a
 * caller who changes one changes the content here.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace DvkLibrary;

/// <summary>A dictionary with a list of values under each key; its count is that of its keys.</summary>
public class MultiDictionary<TKey, TValue> : IDictionary<TKey, List<TValue>> where TKey : notnull
{
    readonly Dictionary<TKey, List<TValue>> mDictionary = [];

    public List<TValue> this[TKey key]
    {
        get => mDictionary[key];
        // Stores the caller's own list without copying it; later changes to that list show up
        // under the key.
        set => mDictionary[key] = value;
    }

    public ICollection<TKey> Keys => mDictionary.Keys;

    public ICollection<List<TValue>> Values => mDictionary.Values;

    public int Count => mDictionary.Count;

    public bool IsReadOnly => false;

    public void Add(TKey key, TValue value)
    {
        // A missing key gets its empty list here, so the next line has a list in either case.
        if (!mDictionary.TryGetValue(key, out var values)) mDictionary.Add(key, values = []);
        values.Add(value);
    }

    public void Add(TKey key, List<TValue> values)
    {
        // Copies value by value, so the given list is not kept. A known key is extended instead of
        // causing an exception, and an empty list adds no key.
        foreach (var value in values) Add(key, value);
    }

    public void Add(KeyValuePair<TKey, List<TValue>> item) => Add(item.Key, item.Value);

    public bool ContainsKey(TKey key) => mDictionary.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out List<TValue> value) => mDictionary.TryGetValue(key, out value);

    public bool Remove(TKey key) => mDictionary.Remove(key);

    /// <summary>Removes the key with all its values, whatever the pair's list holds.</summary>
    public bool Remove(KeyValuePair<TKey, List<TValue>> item) => Remove(item.Key);

    public void Clear() => mDictionary.Clear();

    public bool Contains(KeyValuePair<TKey, List<TValue>> item) => throw new NotImplementedException();

    public void CopyTo(KeyValuePair<TKey, List<TValue>>[] array, int arrayIndex) => throw new NotImplementedException();

    public IEnumerator<KeyValuePair<TKey, List<TValue>>> GetEnumerator() => mDictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
