using System.Collections;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Draws something into a box.</summary>
public delegate void Painter(SKCanvas canvas, SKRect box);

public static class Painters
{
    /// <summary>Paints once, at this size, and from then on only lays the result down: for what appears in several drawings.</summary>
    public static Painter Kept(this Painter paint, float width, float height)
    {
        var image = new Lazy<SKImage>(() =>
        {
            using var bitmap = Baking.Bake(width, height, Artwork.PixelsPerUnit, canvas => paint(canvas, SKRect.Create(width, height)));
            return SKImage.FromBitmap(bitmap);
        });
        return (canvas, box) => canvas.DrawImage(image.Value, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}

/// <summary>The parts of a sprite that keep their size when it is stretched, in interface units.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Border(float all) => new(all, all, all, all);

    public static implicit operator Border((float Sides, float Ends) border) => new(border.Sides, border.Ends, border.Sides, border.Ends);
}

/// <summary>What a drawing is made from besides the code of its table; when that changes, it is drawn anew.</summary>
/// <param name="Facts">What it takes from rows and files, as any text.</param>
/// <param name="Cast">The files of the characters in it; then the rest of the roster doesn't count.</param>
public readonly record struct Origin(string? Facts, string[]? Cast = null);

/// <summary>One finished drawing. Sizes are units of the 576 x 1024 interface; the pixels are twice as fine.</summary>
public abstract record Artwork(string Name, float Width, float Height, Painter Paint)
{
    public const float PixelsPerUnit = 2;

    public Origin Origin { get; init; }

    public SKBitmap Bake() => Baking.Bake(Width, Height, PixelsPerUnit, canvas => Paint(canvas, SKRect.Create(Width, Height)));
}

/// <summary>A picture that is packed into an atlas.</summary>
public sealed record AtlasSprite(string Atlas, string Name, float Width, float Height, Border Border, Painter Paint)
    : Artwork(Name, Width, Height, Paint)
{
    /// <summary>Sprites that name the same page of their atlas are loaded together, and drawn in one go.</summary>
    public string? Page { get; init; }
}

/// <summary>A picture that stands alone under an asset path.</summary>
public sealed record Picture(string Path, float Width, float Height, Painter Paint)
    : Artwork(Path[(Path.LastIndexOf('/') + 1)..], Width, Height, Paint)
{
    /// <summary>A picture in a bundle of its own.</summary>
    public static Picture Alone(string folder, string name, float width, float height, Painter paint) =>
        new($"{folder}/Individually/{name}/{name}", width, height, paint);

    /// <summary>The same, as large as the screen.</summary>
    public static Picture Screen(string folder, string name, Painter paint) => Alone(folder, name, 576, 1024, paint);
}

/// <summary>The sprites of an atlas, written as a table.</summary>
public sealed class SpriteTable(string atlas, string? page = null) : IEnumerable<AtlasSprite>
{
    readonly List<AtlasSprite> sprites = [];

    /// <summary>A square sprite.</summary>
    public void Add(string name, float size, Painter paint) => Add(name, size, size, default, paint);

    public void Add(string name, float width, float height, Painter paint) => Add(name, width, height, default, paint);

    public void Add(string name, float width, float height, Border border, Painter paint) =>
        sprites.Add(new(atlas, name, width, height, border, paint) { Page = page });

    public void Add(IEnumerable<AtlasSprite> others) =>
        sprites.AddRange(others.Select(sprite => sprite with { Page = sprite.Page ?? page }));

    public IEnumerator<AtlasSprite> GetEnumerator() => sprites.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
