namespace Velda;

/// <summary>Keeps the row of each setting once it was found, so that a frame that reads one looks nothing up.</summary>
sealed class SettingRows<TKey, TRow>(TRow none, Func<TKey, TRow?> find) where TKey : struct, Enum where TRow : class
{
    readonly Dictionary<TKey, TRow> m_found = [];

    public void Clear() => m_found.Clear();

    public TRow this[TKey key]
    {
        get
        {
            if (m_found.TryGetValue(key, out var row)) return row;
            row = find(key);
            return row == null ? none : m_found[key] = row;
        }
    }
}
