/*
 * Packs an atlas into one byte array and builds it again from there. Write puts down the scale and
 * the page count, then for each page its picture and its sprites; Read takes the same fields in
 * the same order. The bytes carry no field names or version, so a change on one side needs the
 * same change on the other.
 */
namespace Velda.Engine;

/// <summary>An atlas as an asset: pages of a picture and the names and places of its sprites.</summary>
public static class AtlasFile
{
    /// <param name="Area">In interface units from the picture's top left.</param>
    public sealed record SpriteEntry(string Name, Rect Area, Border Border);

    /// <summary>Sprites that are needed together, and the picture that holds them.</summary>
    public sealed record Page(IReadOnlyCollection<SpriteEntry> Sprites, byte[] Picture);

    public static byte[] Write(float pixelsPerUnit, IReadOnlyCollection<Page> pages)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(pixelsPerUnit);
        writer.Write(pages.Count);
        foreach (var page in pages)
        {
            writer.Write(page.Picture.Length);
            writer.Write(page.Picture);
            writer.Write(page.Sprites.Count);
            foreach (var (name, area, border) in page.Sprites)
            {
                writer.Write(name);
                foreach (var number in (ReadOnlySpan<float>)[area.X, area.Y, area.Width, area.Height,
                    border.Left, border.Top, border.Right, border.Bottom])
                    writer.Write(number);
            }
        }
        return stream.ToArray();
    }

    internal static Atlas Read(string name, byte[] bytes)
    {
        var reader = new BinaryReader(new MemoryStream(bytes));
        var pixelsPerUnit = reader.ReadSingle();
        Atlas? atlas = null;
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var page = Texture.FromBytes(reader.ReadBytes(reader.ReadInt32()), name, isScaledDown: true, isForLater: true);
            // The first page's texture becomes the atlas's own; sprites of later pages bring
            // theirs through the texture argument below.
            atlas ??= new Atlas(name, page, pixelsPerUnit);
            // Arguments are evaluated from left to right, which matches name, area, border in the
            // bytes. Of two sprites with one name the later stays, even across pages.
            for (var sprites = reader.ReadInt32(); sprites > 0; sprites--)
                atlas.Add(reader.ReadString(), ReadRect(reader), ReadBorder(reader), texture: page);
        }
        // Without a page there is no texture to build an atlas on.
        return atlas ?? throw new InvalidDataException($"The atlas {name} is empty");
    }

    static Rect ReadRect(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    static Border ReadBorder(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
}
