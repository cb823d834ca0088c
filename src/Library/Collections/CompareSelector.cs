namespace DvkLibrary;

/// <summary>Elements are equal when their selected keys are.</summary>
public class CompareSelector<T, TKey>(Func<T, TKey> selector) : IEqualityComparer<T>
{
    public bool Equals(T? x, T? y) => EqualityComparer<TKey>.Default.Equals(selector(x!), selector(y!));

    public int GetHashCode(T obj) => selector(obj)?.GetHashCode() ?? 0;
}
