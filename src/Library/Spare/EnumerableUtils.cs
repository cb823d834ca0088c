namespace DvkLibrary;

/// <summary>Makes sequences.</summary>
public static class EnumerableUtils
{
    /// <summary>0, 1 … count - 1.</summary>
    public static IEnumerable<int> Range(int count) => Enumerable.Range(0, count);
}
