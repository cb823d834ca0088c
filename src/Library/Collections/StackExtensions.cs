namespace DvkLibrary;

/// <summary>Reads a stack that may be empty; it then gives the default value.</summary>
public static class StackExtensions
{
    public static T? SafePeek<T>(this Stack<T> self) => self.TryPeek(out var element) ? element : default;

    public static T? SafePop<T>(this Stack<T> self) => self.TryPop(out var element) ? element : default;
}

/// <summary>Reads a queue that may be empty; it then gives the default value.</summary>
public static class QueueExtensions
{
    public static T? SafePeek<T>(this Queue<T> self) => self.TryPeek(out var element) ? element : default;

    public static T? SafeDequeue<T>(this Queue<T> self) => self.TryDequeue(out var element) ? element : default;
}
