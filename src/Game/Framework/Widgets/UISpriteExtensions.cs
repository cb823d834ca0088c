namespace Velda;

/// <summary>Changes sprites. Nothing happens when the sprite is missing or destroyed.</summary>
public static class UISpriteExtensions
{
    public static void SetSpriteName(this SpriteWidget? self, string spriteName)
    {
        if (self != null) self.SpriteName = spriteName;
    }

    /// <summary>The widget takes the sprite's size.</summary>
    public static void SetSpriteNameAndSnap(this SpriteWidget? self, string spriteName)
    {
        if (self == null) return;
        self.SpriteName = spriteName;
        self.SnapToPicture();
    }

    /// <summary>Without an atlas the sprite no longer holds the memory of the last one.</summary>
    public static void SetAtlas(this SpriteWidget? self, Atlas? atlas)
    {
        if (self != null) self.Atlas = atlas;
    }

    public static void SetAtlasSprite(this SpriteWidget? self, Atlas? atlas, string spriteName, bool snap)
    {
        self.SetAtlas(atlas);
        if (snap) self.SetSpriteNameAndSnap(spriteName);
        else self.SetSpriteName(spriteName);
    }

    /// <summary>Fetches the atlas when the sprite has another one.</summary>
    /// <param name="onLoaded">Called once, at the latest when the atlas has arrived; not for a sprite that is gone by then.</param>
    /// <returns>Disposed before the atlas is there, it leaves the sprite as it is; null when nothing had to be loaded.</returns>
    public static IDisposable? SetAtlasSprite(this SpriteWidget? self, string? atlasName, string spriteName, bool snap, Action? onLoaded)
    {
        if (self == null || string.IsNullOrEmpty(atlasName))
        {
            onLoaded.Call();
            return null;
        }
        if ((self.Atlas?.Name == atlasName ? self.Atlas : Assets.Find<Atlas>(atlasName)) is { } present)
        {
            self.SetAtlasSprite(present, spriteName, snap);
            onLoaded.Call();
            return null;
        }
        return Loader.LoadUIAtlas(atlasName, atlas =>
        {
            if (self == null) return;
            if (atlas is not null) self.SetAtlasSprite(atlas, spriteName, snap);
            onLoaded.Call();
        });
    }

    public static void SetFillAmount(this SpriteWidget? self, float fillAmount)
    {
        if (self != null) self.FillAmount = fillAmount;
    }

    public static void SetFlip(this SpriteWidget? self, Flip flip)
    {
        if (self != null) self.Flip = flip;
    }

    /// <summary>The look of a button that is switched on or off.</summary>
    public static void SetSortButtonSpriteName(this SpriteWidget? self, bool flg) =>
        self.SetSpriteName(Common_Button_5_Settings.SpriteNameOf(flg));
}
