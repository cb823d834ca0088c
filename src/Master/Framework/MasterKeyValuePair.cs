namespace MasterCreator;

/// <summary>A row with its key, as a keyed table stores it.</summary>
public abstract class MasterKeyValuePair<TKey, TValue>
{
    public TKey Key = default!;
    public TValue Value = default!;
}
