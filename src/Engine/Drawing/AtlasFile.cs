namespace Velda.Engine;

/// <summary>An atlas as an asset: the sprites' names and places, then the picture.</summary>
public static class AtlasFile
{
    /// <param name="Area">In interface units from the picture's top left.</param>
    public sealed record SpriteEntry(string Name, Rect Area, Border Border);

    public static byte[] Write(float pixelsPerUnit, IReadOnlyCollection<SpriteEntry> sprites, byte[] picture)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(pixelsPerUnit);
        writer.Write(sprites.Count);
        foreach (var (name, area, border) in sprites)
        {
            writer.Write(name);
            foreach (var number in (ReadOnlySpan<float>)[area.X, area.Y, area.Width, area.Height, border.Left, border.Top, border.Right, border.Bottom])
                writer.Write(number);
        }
        writer.Write(picture);
        return stream.ToArray();
    }

    internal static Atlas Read(string name, byte[] bytes)
    {
        var reader = new BinaryReader(new MemoryStream(bytes));
        var pixelsPerUnit = reader.ReadSingle();
        var sprites = new List<SpriteEntry>(reader.ReadInt32());
        for (var left = sprites.Capacity; left > 0; left--) sprites.Add(new SpriteEntry(reader.ReadString(), ReadRect(reader), ReadBorder(reader)));
        var atlas = new Atlas(name, Texture.FromBytes(bytes[(int)reader.BaseStream.Position..], name, isScaledDown: true), pixelsPerUnit);
        foreach (var sprite in sprites) atlas.Add(sprite.Name, sprite.Area, sprite.Border);
        return atlas;
    }

    static Rect ReadRect(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    static Border ReadBorder(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
}
