/*
 * The list mList holds the pairs in stored order, and mTable is a dictionary derived from it when
 * a keyed member first needs it. Add, Set and Clear change the list and drop the dictionary, so
 * that the next keyed question rebuilds it. Foreach, Find, FindAll and the enumerator walk the
 * list and never build the dictionary.
 */
using System.Collections;

namespace MasterCreator;

/// <summary>The rows of a keyed table in stored order, with an index that the first keyed question builds.</summary>
public abstract class MasterDictionary<TKey, TValue, TPair> : IEnumerable<TValue>
    where TKey : notnull
    where TValue : class
    where TPair : MasterKeyValuePair<TKey, TValue>, new()
{
    List<TPair> mList = [];
    /// <summary>
    /// Null means that it must be built again; code that changes mList has to reset it.
    /// </summary>
    Dictionary<TKey, TValue>? mTable;

    public Dictionary<TKey, TValue> Table => mTable ??= ListToDictionary(mList);

    /// <summary>
    /// Counts distinct keys, so it can be smaller than Pairs.Count.
    /// </summary>
    public int Count => Table.Count;
    public TValue this[TKey key] => Table[key];
    public Dictionary<TKey, TValue>.KeyCollection Keys => Table.Keys;
    public Dictionary<TKey, TValue>.ValueCollection Values => Table.Values;
    public IEqualityComparer<TKey> Comparer => Table.Comparer;
    public IReadOnlyList<TPair> Pairs => mList;

    /// <summary>Of several rows with one key the first counts.</summary>
    public static Dictionary<TKey, TValue> ListToDictionary(List<TPair> list)
    {
        var table = new Dictionary<TKey, TValue>(list.Count);
        // TryAdd ignores a key that is already there: (5, a), (7, b), (5, c) gives 5 → a and 7 →
        // b.
        foreach (var pair in list) table.TryAdd(pair.Key, pair.Value);
        return table;
    }

    public static List<TPair> DictionaryToList(Dictionary<TKey, TValue> table) =>
        [.. table.Select(static entry => new TPair { Key = entry.Key, Value = entry.Value })];

    /// <summary>
    /// Carries changes made directly to Table back into the stored pairs. Rows hidden by an earlier
    /// one with the same key are lost: three pairs with the keys 5, 7, 5 become two.
    /// </summary>
    public void Apply() => mList = DictionaryToList(Table);

    /// <summary>
    /// Takes over the given list without copying it, so a later Add or Clear changes the caller's
    /// list too.
    /// </summary>
    public void Set(List<TPair> list) => (mList, mTable) = (list, null);

    public void Add(TPair pair)
    {
        mList.Add(pair);
        mTable = null;
    }

    public void Add(TKey key, TValue value) => Add(new TPair { Key = key, Value = value });

    public void Clear()
    {
        mList.Clear();
        mTable = null;
    }

    public bool ContainsKey(TKey key) => Table.ContainsKey(key);
    public bool ContainsValue(TValue value) => Table.ContainsValue(value);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Table.TryGetValue(key, out value);

    public void Foreach(Action<TValue> action)
    {
        foreach (var pair in mList) action(pair.Value);
    }

    public TValue? Find(Predicate<TValue> match)
    {
        foreach (var pair in mList)
            if (match(pair.Value)) return pair.Value;
        return null;
    }

    public List<TValue> FindAll(Predicate<TValue> match)
    {
        var found = new List<TValue>();
        foreach (var pair in mList)
            if (match(pair.Value)) found.Add(pair.Value);
        return found;
    }

    public IEnumerator<TValue> GetEnumerator()
    {
        foreach (var pair in mList) yield return pair.Value;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
