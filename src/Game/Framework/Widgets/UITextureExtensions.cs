namespace Velda;

/// <summary>Changes pictures. Nothing happens when the widget is missing or destroyed.</summary>
public static class UITextureExtensions
{
    /// <summary>Pictures are painted finer than they are shown, so that nothing blurs on a large screen.</summary>
    const int PixelsPerUnit = 2;

    public static void SetTexture(this PictureWidget? self, Texture? tex)
    {
        if (self != null) self.Texture = tex;
    }

    /// <summary>The widget takes the picture's size.</summary>
    public static void SetTextureAndSnap(this PictureWidget? self, Texture? texture)
    {
        if (self == null) return;
        self.Texture = texture;
        if (texture != null) self.SetSize(texture.Width / PixelsPerUnit, texture.Height / PixelsPerUnit);
    }

    /// <summary>Grays out this widget only, not what is below it.</summary>
    public static void SetGrayOut(this PictureWidget? self, bool is_grayout)
    {
        if (self != null && self.GetComponent<UIGrayOut>() is { } grayOut) grayOut.SetGrayOut(is_grayout);
    }

    public static void ReleaseTexture(this PictureWidget? self) => self.SetTexture(null);

    public static void SetUVRect(this PictureWidget? self, Rect uvRect)
    {
        if (self != null) self.UvRect = uvRect;
    }

    /// <summary>Shows the middle of the picture, as many pixels as given, at its own size.</summary>
    public static void SetUVRect(this PictureWidget? self, float w, float h)
    {
        if (self == null || self.Texture is not { } texture || texture == null) return;
        var share = new Vector2(w / texture.Width, h / texture.Height);
        var corner = Vector2.Clamp((Vector2.One - share) * 0.5f, Vector2.Zero, Vector2.One);
        var size = Vector2.Clamp(share, Vector2.Zero, Vector2.One);
        self.UvRect = new Rect(corner.X, corner.Y, size.X, size.Y);
        self.SetSize((int)w, (int)h);
    }
}
