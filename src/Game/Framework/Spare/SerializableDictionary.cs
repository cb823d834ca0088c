using System.Collections;

namespace Velda;

/// <summary>A pair that scene files can hold.</summary>
public class SerializableKeyValuePair<TKey, TValue>
{
    [SceneField] TKey mKey = default!;
    [SceneField] TValue mValue = default!;

    public SerializableKeyValuePair() { }

    public SerializableKeyValuePair(TKey key, TValue value) => (mKey, mValue) = (key, value);

    public TKey Key => mKey;
    public TValue Value => mValue;
}

/// <summary>A table that is written as a list of pairs.</summary>
public class SerializableDictionary<TKey, TValue, TPair> : IEnumerable<TPair>
    where TKey : notnull where TPair : SerializableKeyValuePair<TKey, TValue>
{
    [SceneField] List<TPair> mList = [];
    Dictionary<TKey, TValue>? mTable;

    /// <summary>Looks through the pairs as they are now; the first with the key counts.</summary>
    public TValue this[TKey key] => mList.First(pair => pair.Key.Equals(key)).Value;

    /// <summary>Made when it is first asked for: pairs that come later are not in it.</summary>
    public Dictionary<TKey, TValue> Table => mTable ??= ListToDictionary(mList);

    public static Dictionary<TKey, TValue> ListToDictionary(IEnumerable<TPair> list) =>
        list.ToDictionary(static pair => pair.Key, static pair => pair.Value);

    public IEnumerator<TPair> GetEnumerator() => mList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
