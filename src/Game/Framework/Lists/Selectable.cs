namespace Velda;

/// <summary>Holds what is selected, such as a tab or an order, and tells of each change.</summary>
public class Selectable<T>
{
    T mValue;

    public Action<T>? mChanged;

    public Selectable() => mValue = default!;

    public Selectable(T value) => mValue = value;

    /// <summary>Tells of every value that is set, an equal one too.</summary>
    public T Value
    {
        get => mValue;
        set
        {
            mValue = value;
            mChanged?.Invoke(value);
        }
    }

    public void SetValueIfNotEqual(T value)
    {
        if (!EqualityComparer<T>.Default.Equals(mValue, value)) Value = value;
    }

    public void SetValueWithoutCallback(T value) => mValue = value;

    public void Release() => mChanged = null;
}

public static class SelectableExtensions
{
    /// <summary>Steps on, round the end.</summary>
    public static void Wrap(this Selectable<int> self, int value, int max)
    {
        if (max != 0) self.Value = (self.Value + value + max) % max;
    }

    public static void Next(this Selectable<int> self, int max) => self.Wrap(1, max);
}
