using System.Numerics;

namespace Velda.Engine;

/// <summary>Distances from the four sides.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom);

/// <summary>Many named pictures that share a texture, or a few where not all are needed at once.</summary>
public sealed class Atlas
{
    readonly Dictionary<string, Sprite> m_sprites = [];

    /// <param name="pixelsPerUnit">How much finer the texture is than the interface's units, in which sprites are measured.</param>
    public Atlas(string name, Texture texture, float pixelsPerUnit = 1) => (Name, Texture, PixelsPerUnit) = (name, texture, pixelsPerUnit);

    public string Name { get; }
    public Texture Texture { get; }
    public float PixelsPerUnit { get; }
    public IReadOnlyCollection<Sprite> Sprites => m_sprites.Values;

    /// <param name="area">In units from the texture's top left.</param>
    /// <param name="border">What keeps its size when the sprite is stretched.</param>
    /// <param name="padding">Empty edges that were cut off when the atlas was packed.</param>
    /// <param name="texture">Another than the atlas's first one.</param>
    public Sprite Add(string name, Rect area, Border border = default, Border padding = default, Texture? texture = null) =>
        m_sprites[name] = new Sprite(this, texture ?? Texture, name, area, border, padding);

    public Sprite? Find(string? name) => name is null ? null : m_sprites.GetValueOrDefault(name);
}

/// <summary>A named picture in an atlas.</summary>
public sealed class Sprite
{
    internal Sprite(Atlas atlas, Texture texture, string name, Rect area, Border border, Border padding)
    {
        (Atlas, Texture, Name, Area, Border, Padding) = (atlas, texture, name, area, border, padding);
        var size = new Vector2(texture.Width, texture.Height) / atlas.PixelsPerUnit;
        Uv = Rect.FromCorners(area.Min / size, area.Max / size);
    }

    /// <summary>Stands in for a sprite that is missing.</summary>
    public static Sprite Missing { get; } = new Atlas("missing", Texture.Missing).Add("missing", new Rect(0, 0, 1, 1));

    public Atlas Atlas { get; }
    public Texture Texture { get; }
    public string Name { get; }
    public Rect Area { get; }
    public Border Border { get; }
    public Border Padding { get; }

    /// <summary>The area as shares of the texture; 0, 0 is its top left.</summary>
    public Rect Uv { get; }

    /// <summary>The size with the empty edges that were cut off.</summary>
    public int Width => (int)MathF.Round(Area.Width + Padding.Left + Padding.Right);
    public int Height => (int)MathF.Round(Area.Height + Padding.Top + Padding.Bottom);
}
