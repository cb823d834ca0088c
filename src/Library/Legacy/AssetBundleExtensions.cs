using Velda.Engine;

namespace DvkLibrary;

/// <summary>Loads typed assets from an open bundle.</summary>
public static class AssetBundleExtensions
{
    public static T? LoadAsset<T>(this Bundle self, string name) where T : class => self.Load<T>(name);

    /// <summary>All assets of the type, in the bundle's order.</summary>
    public static T[] LoadAllAssets<T>(this Bundle self) where T : class =>
        self.Entries.Select(entry => entry.Load(typeof(T))).OfType<T>().ToArray();

    public static AssetBundleRequest LoadAssetAsync<T>(this Bundle self, string name) where T : class =>
        new(Task.Run(() => (object?)self.Load<T>(name)));
}

/// <summary>An asset on its way out of a bundle.</summary>
public sealed class AssetBundleRequest(Task<object?> load)
{
    public bool IsDone => load.IsCompleted;

    /// <summary>Null until it is done, and when there is no such asset.</summary>
    public object? Asset => load.IsCompletedSuccessfully ? load.Result : null;
}

/// <summary>Asks for the state of a request that may be absent.</summary>
public static class AssetBundleRequestExtensions
{
    public static bool IsNullOrUndone(this AssetBundleRequest? self) => self is not { IsDone: true };

    public static string? GetTextAsset(this AssetBundleRequest self) =>
        self.Asset is byte[] text ? System.Text.Encoding.UTF8.GetString(text) : self.Asset as string;
}
