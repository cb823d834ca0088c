using System.Collections;

namespace Common;

/// <summary>The records of a store in the order in which they first came, found by their key. Of equal keys the first counts.</summary>
public class RecordList<TKey, TRecord>(Func<TRecord, TKey> keyOf) : IRecordList<TRecord>
    where TKey : notnull where TRecord : class
{
    readonly List<TRecord> m_records = [];
    readonly Dictionary<TKey, int> m_places = [];

    public int Version { get; protected set; }
    public int Count => m_records.Count;
    public TRecord this[int index] => m_records[index];

    public TRecord? Find(TKey key) => m_places.TryGetValue(key, out var place) ? m_records[place] : null;

    public void Add(TRecord record)
    {
        Version++;
        m_places.TryAdd(keyOf(record), m_records.Count);
        m_records.Add(record);
    }

    /// <summary>Takes the place of the record with the same key, or the end.</summary>
    public void Put(TRecord record)
    {
        if (m_places.TryGetValue(keyOf(record), out var place))
        {
            Version++;
            m_records[place] = record;
        }
        else
        {
            Add(record);
        }
    }

    public void Put(IEnumerable<TRecord> records)
    {
        foreach (var record in records) Put(record);
    }

    public void Clear()
    {
        Version++;
        m_records.Clear();
        m_places.Clear();
    }

    public bool Remove(TRecord record) => RemoveAll(held => ReferenceEquals(held, record)) > 0;

    public int RemoveAll(Predicate<TRecord> match)
    {
        var removed = m_records.RemoveAll(match);
        if (removed == 0) return 0;
        Version++;
        m_places.Clear();
        for (var i = 0; i < m_records.Count; i++) m_places.TryAdd(keyOf(m_records[i]), i);
        return removed;
    }

    public IEnumerator<TRecord> GetEnumerator() => m_records.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
