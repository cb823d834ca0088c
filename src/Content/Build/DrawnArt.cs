using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Interface;
using Velda.Engine;
using Border = Velda.Engine.Border;

namespace Velda.Content.Build;

/// <summary>Everything that our own code draws, as assets.</summary>
/// <param name="code">The folder of the drawing code: a picture is as old as the code that draws it.</param>
sealed class DrawnArt(ArtCache cache, string code)
{
    /// <summary>Holds nothing but tables of sprites. They grow all the time, and no picture needs them.</summary>
    const string SpriteTables = "Common";

    readonly string m_brushes = Fingerprint.OfFolder(Path.Combine(code, "Drawing"), "*.cs");

    /// <summary>An atlas also depends on how its sprites are laid out here.</summary>
    readonly string m_layout = Fingerprint.OfFolder(Path.Combine(code, "../Build"), nameof(DrawnArt) + ".cs");

    public IEnumerable<AssetSource> Find()
    {
        var pictures = Fingerprint.Of(Fingerprint.OfFolder(Path.Combine(code, "Interface"), "*.cs", without: SpriteTables), FingerprintOf("Backgrounds", "Creatures", "Characters"));
        var sprites = FingerprintOf("Interface", "Backgrounds", "Creatures");
        foreach (var atlas in InterfaceArt.All.OfType<AtlasSprite>().GroupBy(sprite => sprite.Atlas)) yield return AtlasOf(atlas.Key, atlas.ToList(), sprites);
        foreach (var picture in InterfaceArt.All.OfType<Picture>()) yield return PictureOf(picture.Path, pictures, picture.Bake);

        var characterArt = Fingerprint.Of(FingerprintOf("Characters", "Backgrounds"), CharacterArt.Facts);
        foreach (var atlas in CharacterArt.Sprites.GroupBy(sprite => sprite.Atlas)) yield return AtlasOf(atlas.Key, atlas.ToList(), characterArt);
        foreach (var picture in CharacterArt.Pictures) yield return PictureOf(picture.Path, characterArt, picture.Draw);
    }

    string FingerprintOf(params string[] kits) => Fingerprint.Of([m_brushes, .. kits.Select(kit => Fingerprint.OfFolder(Path.Combine(code, kit), "*.cs"))]);

    AssetSource PictureOf(string path, string fingerprint, Func<SKBitmap> draw) => cache.Source(path, AssetKind.Picture, fingerprint, code, () =>
    {
        using var bitmap = draw();
        return Encode(bitmap, SKEncodedImageFormat.Webp);
    });

    AssetSource AtlasOf(string name, List<AtlasSprite> sprites, string fingerprint) =>
        cache.Source($"Atlases/{name}/{name}", AssetKind.Atlas, Fingerprint.Of(fingerprint, m_layout), code, () => DrawAtlas(sprites)) with
        {
            Sprites = sprites.Select(sprite => sprite.Name).ToHashSet(),
        };

    static byte[] DrawAtlas(List<AtlasSprite> sprites) => AtlasFile.Write(
        Artwork.PixelsPerUnit, sprites.GroupBy(PageOf).AsParallel().AsOrdered().Select(static page => DrawPage(page.ToList())).ToList());

    /// <summary>Sprites of one kind of screen, by the first word of their names, are on one page; small families share theirs.</summary>
    static string PageOf(AtlasSprite sprite) => sprite.Name.Split('_')[0] switch
    {
        // Every screen fades, the first one too: veils don't make it wait for a large page.
        "fade" or "Fade" or "black" or "bg" when IsVeil(sprite) => "veil",
        "common" or "bg" or "fade" or "Fade" or "black" => "common",
        var family and ("title" or "race" or "spirit" or "result" or "icon" or "shop" or "home" or "btn" or "ef" or "player" or "equip" or "slayer"
            or "item" or "formation" or "telop") => family,
        _ => "",
    };

    static bool IsVeil(AtlasSprite sprite) => sprite is { Width: <= 64, Height: <= 64 };

    static AtlasFile.Page DrawPage(List<AtlasSprite> sprites)
    {
        var bitmaps = sprites.AsParallel().AsOrdered().Select(static sprite => sprite.Bake()).ToList();
        var (size, places) = AtlasPacker.Pack(bitmaps.Select(static bitmap => new SKSizeI(bitmap.Width, bitmap.Height)).ToList());
        using var sheet = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Transparent);
        for (var i = 0; i < bitmaps.Count; i++)
        {
            canvas.DrawBitmap(bitmaps[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
            bitmaps[i].Dispose();
        }
        return new(sprites.Zip(places, EntryOf).ToList(), Encode(sheet, SKEncodedImageFormat.Png));
    }

    static AtlasFile.SpriteEntry EntryOf(AtlasSprite sprite, SKPointI place) => new(
        sprite.Name,
        new Rect(place.X / Artwork.PixelsPerUnit, place.Y / Artwork.PixelsPerUnit, sprite.Width, sprite.Height),
        new Border(sprite.Border.Left, sprite.Border.Top, sprite.Border.Right, sprite.Border.Bottom));

    /// <summary>Pictures without holes are a tenth of the size as JPEG, and quicker to open.</summary>
    /// <param name="withHoles">PNG keeps the fine print of atlases sharp; WebP makes large paintings a fifth as heavy.</param>
    static byte[] Encode(SKBitmap bitmap, SKEncodedImageFormat withHoles) => bitmap.Encode(IsOpaque(bitmap) ? SKEncodedImageFormat.Jpeg : withHoles, 93).ToArray();

    static bool IsOpaque(SKBitmap bitmap)
    {
        var bytes = bitmap.GetPixelSpan();
        for (var alpha = 3; alpha < bytes.Length; alpha += 4)
            if (bytes[alpha] != 255) return false;
        return true;
    }
}
