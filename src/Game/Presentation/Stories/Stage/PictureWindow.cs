namespace Velda;

/// <summary>Backgrounds and stills are seen through a window as large as the widest screen, at first in their middle.</summary>
public static class PictureWindow
{
    /// <summary>Pictures are painted twice as fine as the units in which scripts move them.</summary>
    const float PixelsPerUnit = 2f;

    static readonly Vector2 s_largest = new(ScreenSize.DEFAULT_WIDTH_3X4, ScreenSize.DEFAULT_HEIGHT);

    public static void Show(PictureWidget widget, Texture? texture)
    {
        widget.Texture = texture;
        Move(widget, Vector2.Zero);
    }

    public static void Move(PictureWidget widget, Vector2 offset)
    {
        if (widget.Texture is not { } texture) return;
        var whole = new Vector2(texture.Width, texture.Height) / PixelsPerUnit;
        var seen = Vector2.Min(whole, s_largest);
        var (corner, share) = (((whole - seen) / 2f + offset) / whole, seen / whole);
        widget.UvRect = new Rect(corner.X, corner.Y, share.X, share.Y);
        widget.SetSize(seen);
    }
}
