namespace Velda.Engine;

/// <summary>
/// Brings pictures to the graphics card ahead of their first drawing, one a frame, so that the screen that needs them opens without a jolt.
/// </summary>
static class TextureUploads
{
    static readonly Queue<Texture> s_waiting = [];

    static TextureUploads() => Loop.On(FramePhase.Input, Step);

    /// <param name="assets">Of any kind.</param>
    public static void Add(IEnumerable<object?> assets)
    {
        foreach (var asset in assets)
            if ((asset as Texture ?? (asset as Sprite)?.Texture) is { } texture) s_waiting.Enqueue(texture);
    }

    static void Step()
    {
        if (!Gpu.IsReady) s_waiting.Clear();
        while (s_waiting.TryDequeue(out var texture))
        {
            if (texture.IsBound) continue;
            texture.Bind();
            return;
        }
    }
}
