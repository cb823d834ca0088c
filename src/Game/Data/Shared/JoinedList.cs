namespace Common;

/// <summary>A record of the server with the design rows that it names.</summary>
public interface IJoinedRecord<TData>
{
    TData Data { get; }

    /// <summary>Takes a newer record of the same thing.</summary>
    void Set(TData data);
}

/// <summary>The joined records of a store.</summary>
public sealed class JoinedList<TKey, TData, TRecord>(Func<TData, TKey> keyOf, Func<TData, TRecord> join)
    : RecordList<TKey, TRecord>(record => keyOf(record.Data))
    where TKey : notnull where TRecord : class, IJoinedRecord<TData>
{
    /// <summary>Holds these alone from now on.</summary>
    public void Reset(IEnumerable<TData> datas)
    {
        Clear();
        foreach (var record in datas.JoinAll(join)) Add(record);
    }

    /// <summary>Brings held records up to date, each in its place, and appends the others.</summary>
    /// <returns>Those that are new.</returns>
    public List<TRecord> Merge(IEnumerable<TData> datas)
    {
        Version++;
        var added = new List<TRecord>();
        foreach (var data in datas)
        {
            if (Find(keyOf(data)) is { } held)
            {
                JoinedRecords.Join(data, Renew(held));
            }
            else if (JoinedRecords.Join(data, join) is { } record)
            {
                Add(record);
                added.Add(record);
            }
        }
        return added;
    }

    static Func<TData, TRecord> Renew(TRecord held) => data =>
    {
        held.Set(data);
        return held;
    };
}
