using MasterCreator;

namespace Common;

/// <summary>A list that tells by a number whether it has changed.</summary>
public interface IRecordList<out TRecord> : IReadOnlyList<TRecord>
{
    int Version { get; }
}

/// <summary>Finds the records of a list by something else than their key. It is made anew at the first look after a change.</summary>
sealed class RecordIndex<TKey, TRecord>(IRecordList<TRecord> records, Func<TRecord, TKey> column)
    where TKey : notnull where TRecord : class
{
    MasterIndex<TKey, TRecord> m_index = new([], column);
    int m_version;

    MasterIndex<TKey, TRecord> Index
    {
        get
        {
            if (m_version != records.Version) (m_index, m_version) = (new(records, column), records.Version);
            return m_index;
        }
    }

    public TRecord? First(TKey key) => Index.First(key);

    public IReadOnlyList<TRecord> All(TKey key) => Index.All(key);
}
