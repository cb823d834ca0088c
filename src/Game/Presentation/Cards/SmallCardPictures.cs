/*
 * Finds or loads the image and frame of a small card as a pair. The two caches hold weak
 * references, so they don't keep a texture in memory by themselves. Callers try Find first and
 * turn to Load when it gives null; Load stores each texture through Keep as it arrives.
 */
namespace Velda;

/// <summary>Remembers the pictures of small cards for as long as they are in memory: a list that scrolls back shows them at once.</summary>
static class SmallCardPictures
{
    static readonly Dictionary<string, WeakReference<Texture>> s_images = [];
    static readonly Dictionary<(RARITY, uint), WeakReference<Texture>> s_frames = [];

    /// <summary>None unless both are there.</summary>
    public static (Texture Image, Texture Frame)? Find(string imageId, RARITY rarity, uint evolution) =>
        Recall(s_images, imageId) is { } image && Recall(s_frames, (rarity, evolution)) is { } frame ? (image, frame) : null;

    /// <returns>Ends the callback.</returns>
    public static IDisposable Load(string imageId, RARITY rarity, uint evolution, Action<Texture?, Texture?> onLoaded)
    {
        Texture? image = null, frame = null;
        // Counts both arrivals, in whichever order they come, so that onLoaded gets the pair in
        // one call.
        var arrived = RoutineUtils.CallOfCountsFromDelegate(2, () => onLoaded(image, frame));
        return Disposable.Combine(
            TextureLoader.LoadSmallCardTexture(imageId, texture => Keep(s_images, imageId, image = texture, arrived)),
            TextureLoader.LoadSmallCardFrameTexture(rarity, evolution,
                texture => Keep(s_frames, (rarity, evolution), frame = texture, arrived)));
    }

    static Texture? Recall<TKey>(Dictionary<TKey, WeakReference<Texture>> known, TKey key) where TKey : notnull =>
        known.TryGetValue(key, out var kept) && kept.TryGetTarget(out var texture) && texture != null ? texture : null;

    static void Keep<TKey>(Dictionary<TKey, WeakReference<Texture>> known, TKey key, Texture? texture, Action then) where TKey : notnull
    {
        // A missing texture isn't remembered, but it still counts as arrived; otherwise onLoaded
        // would wait for it forever.
        if (texture != null) known[key] = new(texture);
        then();
    }
}
