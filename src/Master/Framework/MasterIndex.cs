namespace MasterCreator;

/// <summary>The rows of a table by one of its columns.</summary>
public sealed class MasterIndex<TKey, TRecord> where TKey : notnull where TRecord : class
{
    readonly Dictionary<TKey, List<TRecord>> m_rows = [];

    public MasterIndex(IEnumerable<TRecord> rows, Func<TRecord, TKey> column)
    {
        foreach (var row in rows)
        {
            var key = column(row);
            if (!m_rows.TryGetValue(key, out var same)) m_rows.Add(key, same = []);
            same.Add(row);
        }
    }

    /// <summary>The first row in stored order, or null.</summary>
    public TRecord? First(TKey key) => m_rows.TryGetValue(key, out var rows) ? rows[0] : null;

    /// <summary>All rows in stored order.</summary>
    public IReadOnlyList<TRecord> All(TKey key) => m_rows.TryGetValue(key, out var rows) ? rows : [];
}
