namespace Velda.Engine;

/// <summary>The pictures of one figure on one texture. A costume is another texture with the same layout.</summary>
public sealed class SkeletonSheet : DataAsset
{
    readonly Dictionary<string, Part> m_parts;

    /// <param name="Uv">Where it lies on the texture, in shares from the top left.</param>
    /// <param name="Box">Where it lies in the drawing of the figure at rest.</param>
    public sealed record Part(string Name, Rect Uv, Rect Box);

    public SkeletonSheet(Texture texture, IEnumerable<Part> parts)
    {
        m_parts = parts.ToDictionary(static part => part.Name);
        Material = new Material(Material.Normal) { MainTexture = texture };
    }

    public Material Material { get; }

    /// <summary>A skin has pictures of its own, named "skin/picture", and shares the rest.</summary>
    public Part? Find(string picture, string skin) => m_parts.GetValueOrDefault($"{skin}/{picture}") ?? m_parts.GetValueOrDefault(picture);

    public static byte[] Write(byte[] picture, IReadOnlyCollection<Part> parts)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(picture.Length);
        writer.Write(picture);
        writer.Write(parts.Count);
        foreach (var (name, uv, box) in parts)
        {
            writer.Write(name);
            foreach (var number in (ReadOnlySpan<float>)[uv.X, uv.Y, uv.Width, uv.Height, box.X, box.Y, box.Width, box.Height])
                writer.Write(number);
        }
        return stream.ToArray();
    }

    internal static SkeletonSheet Read(string name, byte[] bytes)
    {
        var reader = new BinaryReader(new MemoryStream(bytes));
        var texture = Texture.FromBytes(reader.ReadBytes(reader.ReadInt32()), name, isScaledDown: true);
        var parts = new Part[reader.ReadInt32()];
        for (var i = 0; i < parts.Length; i++) parts[i] = new(reader.ReadString(), ReadRect(), ReadRect());
        return new(texture, parts) { Name = name };

        Rect ReadRect() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
    }
}
