using SkiaSharp;
using Velda.Content.Art;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Interface;
using Velda.Engine;
using Border = Velda.Engine.Border;

namespace Velda.Content.Build;

/// <summary>Everything that our own code draws, as assets. A picture is as old as the code that draws it.</summary>
sealed class DrawnArt(ArtCache cache, CodePrints code)
{
    /// <summary>To be counted up when pictures are encoded or atlases laid out in another way.</summary>
    const string Format = "1";

    const int IdLength = 8;

    sealed record Drawing(AtlasSprite Sprite, string Fingerprint);

    public IEnumerable<AssetSource> Find()
    {
        var artworks = ArtTables.Of<Artwork>().ToList();
        foreach (var (owner, artwork) in artworks)
            if (artwork is Picture picture) yield return PictureOf(picture.Path, owner, picture.Origin, picture.Bake);
        foreach (var (owner, picture) in ArtTables.Of<CharacterPicture>())
            yield return PictureOf(picture.Path, owner, picture.Origin, picture.Draw);

        var atlases =
            from entry in artworks
            where entry.Drawing is AtlasSprite
            let sprite = (AtlasSprite)entry.Drawing
            group new Drawing(sprite, FingerprintOf(entry.Owner, sprite.Origin)) by sprite.Atlas;
        foreach (var atlas in atlases) yield return AtlasOf(atlas.Key, [.. atlas]);
    }

    public string FingerprintOf(Type owner, Origin origin) => Fingerprint.Of(
        [Format, origin.Facts ?? "", code.Of(owner.Name, without: origin.Cast == null ? null : nameof(Roster)),
            .. (origin.Cast ?? []).Select(code.OfFile)]);

    AssetSource PictureOf(string path, Type owner, Origin origin, Func<SKBitmap> draw) =>
        cache.Source(path, AssetKind.Picture, FingerprintOf(owner, origin), owner.Name, () =>
        {
            using var bitmap = draw();
            return Encode(bitmap, SKEncodedImageFormat.Webp);
        });

    AssetSource AtlasOf(string name, List<Drawing> drawings) =>
        new($"Atlases/{name}/{name}", AssetKind.Atlas, FingerprintOf(drawings), $"the atlas {name}",
            () => new(DrawAtlas(drawings), IsPacked: false))
        {
            Sprites = drawings.Select(drawing => drawing.Sprite.Name).ToHashSet(),
        };

    static string FingerprintOf(List<Drawing> drawings) =>
        Fingerprint.Of([.. drawings.SelectMany(drawing => new[] { drawing.Sprite.Atlas, drawing.Sprite.Name, drawing.Fingerprint })]);

    byte[] DrawAtlas(List<Drawing> drawings)
    {
        if (drawings.CountBy(drawing => drawing.Sprite.Name).FirstOrDefault(name => name.Value > 1).Key is { } twin)
            throw new FormatException($"the sprite {twin} is drawn twice");
        var pages = drawings.GroupBy(drawing => PageOf(drawing.Sprite)).ToArray();
        return AtlasFile.Write(Artwork.PixelsPerUnit, Share(pages, page => PageOf([.. page])));
    }

    /// <summary>
    /// Makes the parts of a picture on all cores, in their order. The thread that wants them takes part: the others may long be busy with
    /// pictures of their own.
    /// </summary>
    static TMade[] Share<TPart, TMade>(TPart[] parts, Func<TPart, TMade> make)
    {
        var made = new TMade[parts.Length];
        Parallel.For(0, parts.Length, i => made[i] = make(parts[i]));
        return made;
    }

    /// <summary>
    /// In the atlases that all screens share, sprites whose names begin alike are on one page; small families share theirs.
    /// </summary>
    static string PageOf(AtlasSprite sprite) => sprite.Page ?? sprite.Name.Split('_')[0] switch
    {
        // Every screen fades, the first one too: veils don't make it wait for a large page.
        "fade" or "Fade" or "black" or "bg" when IsVeil(sprite) => "veil",
        "common" or "bg" or "fade" or "Fade" or "black" => "common",
        // A screen shows one kind of portrait, of everybody.
        "chara" when sprite.Origin.Cast != null => string.Join('_', sprite.Name.Split('_').Where(word => word.Length != IdLength)),
        var family
            and ("title" or "race" or "spirit" or "result" or "icon" or "shop" or "home" or "btn" or "ef" or "player" or "equip" or "slayer"
            or "item" or "formation" or "telop") => family,
        _ => "",
    };

    static bool IsVeil(AtlasSprite sprite) => sprite is { Width: <= 64, Height: <= 64 };

    AtlasFile.Page PageOf(List<Drawing> drawings)
    {
        var sprites = drawings.ConvertAll(drawing => drawing.Sprite);
        var (size, places) = AtlasPacker.Pack(sprites.ConvertAll(sprite => new SKSizeI(Pixels(sprite.Width), Pixels(sprite.Height))));
        return new([.. sprites.Zip(places, EntryOf)], cache.Get(FingerprintOf(drawings), () => DrawPage(sprites, size, places)));

        static int Pixels(float units) => (int)MathF.Ceiling(units * Artwork.PixelsPerUnit);
    }

    static byte[] DrawPage(List<AtlasSprite> sprites, SKSizeI size, IReadOnlyList<SKPointI> places)
    {
        var bitmaps = Share([.. sprites], static sprite => sprite.Bake());
        using var sheet = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Transparent);
        for (var i = 0; i < bitmaps.Length; i++)
        {
            canvas.DrawBitmap(bitmaps[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
            bitmaps[i].Dispose();
        }
        return Encode(sheet, SKEncodedImageFormat.Png);
    }

    static AtlasFile.SpriteEntry EntryOf(AtlasSprite sprite, SKPointI place) => new(
        sprite.Name,
        new Rect(place.X / Artwork.PixelsPerUnit, place.Y / Artwork.PixelsPerUnit, sprite.Width, sprite.Height),
        new Border(sprite.Border.Left, sprite.Border.Top, sprite.Border.Right, sprite.Border.Bottom));

    /// <summary>Pictures without holes are a tenth of the size as JPEG, and quicker to open.</summary>
    /// <param name="withHoles">PNG keeps the fine print of atlases sharp; WebP makes large paintings a fifth as heavy.</param>
    static byte[] Encode(SKBitmap bitmap, SKEncodedImageFormat withHoles) =>
        bitmap.Encode(IsOpaque(bitmap) ? SKEncodedImageFormat.Jpeg : withHoles, 93).ToArray();

    static bool IsOpaque(SKBitmap bitmap)
    {
        var bytes = bitmap.GetPixelSpan();
        for (var alpha = 3; alpha < bytes.Length; alpha += 4)
            if (bytes[alpha] != 255) return false;
        return true;
    }
}
