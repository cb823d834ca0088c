using SkiaSharp;

namespace Velda.Engine;

/// <summary>
/// The picture that the player sees. It keeps its shape: in a window of another shape it stands in the middle.
/// Without a window it has the size that it is given.
/// </summary>
public static class Screen
{
    /// <summary>The size that the interface is laid out for.</summary>
    public const int ReferenceWidth = 576, ReferenceHeight = 1024;

    static int s_windowWidth = ReferenceWidth, s_windowHeight = ReferenceHeight;

    /// <summary>The picture's size in pixels has changed.</summary>
    public static event Action? Resized;

    public static int Width { get; private set; } = ReferenceWidth;
    public static int Height { get; private set; } = ReferenceHeight;

    /// <summary>Pixels for each unit of the interface.</summary>
    public static float Scale => (float)Height / ReferenceHeight;

    /// <summary>From the window's left to the picture's, and from the window's bottom to the picture's.</summary>
    internal static int Left { get; private set; }
    internal static int Bottom { get; private set; }

    public static void SetWindowSize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (s_windowWidth, s_windowHeight)) return;
        (s_windowWidth, s_windowHeight) = (width, height);
        Width = Math.Min(width, (int)MathF.Round(height * (float)ReferenceWidth / ReferenceHeight));
        Height = Math.Min(height, (int)MathF.Round(width * (float)ReferenceHeight / ReferenceWidth));
        Left = (width - Width) / 2;
        Bottom = (height - Height) / 2;
        Resized?.Invoke();
    }

    /// <summary>Copies what has been drawn so far in this frame into a texture, which is made when there is none.</summary>
    public static Texture Capture(Texture? into = null)
    {
        var pixels = Gpu.IsReady
            ? Gpu.ReadWindow(s_windowWidth, s_windowHeight, SKRectI.Create(Left, s_windowHeight - Bottom - Height, Width, Height))
            : new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (into == null) return Texture.FromBitmap("screen", pixels);
        into.Replace(pixels);
        return into;
    }
}
