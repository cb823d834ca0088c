namespace DvkLibrary;

/// <summary>An element and its position in a sequence.</summary>
public class SourceWithIndex<T>(T value, int index)
{
    public T Value { get; set; } = value;

    public int Index { get; set; } = index;
}
