namespace DvkLibrary;

/// <summary>Releases a resource that may be absent.</summary>
public static class IDisposableExtensions
{
    public static void SafeDispose(this IDisposable? self) => self?.Dispose();
}
