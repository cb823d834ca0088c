using System.Numerics;
using System.Text;

namespace Velda.Engine;

/// <summary>Where a layer stands at a moment.</summary>
/// <param name="Place">The picture's centre, counted in the film's pixels from the centre of the frame, upwards.</param>
/// <param name="Turn">Degrees.</param>
/// <param name="IsSoft">The way here begins and ends gently.</param>
public readonly record struct MovieKey(float Time, Vector2 Place, float Scale, float Turn, float Alpha, bool IsSoft);

/// <summary>A picture on its way through the film. Two keys of the same time are a jump.</summary>
public sealed record MovieLayer(int Picture, bool IsAdditive, IReadOnlyList<MovieKey> Keys)
{
    /// <summary>Before the first key and after the last one the layer doesn't show.</summary>
    public bool Find(float time, out MovieKey state)
    {
        state = default;
        if (time < Keys[0].Time || time > Keys[^1].Time) return false;
        var next = 1;
        while (next < Keys.Count - 1 && Keys[next].Time <= time) next++;
        var (from, to) = (Keys[next - 1], Keys[next]);
        var way = to.Time > from.Time ? (time - from.Time) / (to.Time - from.Time) : 1f;
        if (to.IsSoft) way = way * way * (3f - 2f * way);
        state = new MovieKey(
            time, Vector2.Lerp(from.Place, to.Place, way), float.Lerp(from.Scale, to.Scale, way), float.Lerp(from.Turn, to.Turn, way),
            float.Lerp(from.Alpha, to.Alpha, way), to.IsSoft);
        return state.Alpha > 0f;
    }
}

/// <summary>
/// A film made of pictures that move over one another, with its sound. It is small, sharp at every size and smooth at every rate.
/// </summary>
public sealed record Movie(int Width, int Height, float Seconds, IReadOnlyList<byte[]> Pictures,
    IReadOnlyList<MovieLayer> Layers, SoundWave? Sound)
{
    const uint Mark = 0x564F4D56; // "VMOV"
    const int Version = 1;

    /// <summary>Whether the file is a film at all; reads only its beginning.</summary>
    public static bool IsMovie(string file)
    {
        if (!File.Exists(file)) return false;
        using var reader = new BinaryReader(File.OpenRead(file));
        return reader.BaseStream.Length > 8 && reader.ReadUInt32() == Mark && reader.ReadInt32() == Version;
    }

    public static Movie Load(string file)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)), Encoding.UTF8);
        try
        {
            if (reader.ReadUInt32() != Mark || reader.ReadInt32() != Version)
                throw new InvalidDataException($"{Path.GetFileName(file)} is no film of this version");
            return new Movie(
                reader.ReadInt32(), reader.ReadInt32(), reader.ReadSingle(),
                ReadMany(reader, static r => r.ReadBytes(r.ReadInt32())), ReadMany(reader, ReadLayer), ReadSound(reader));
        }
        catch (Exception exception) when (exception is EndOfStreamException or ArgumentException)
        {
            throw new InvalidDataException($"The film {Path.GetFileName(file)} is damaged", exception);
        }
    }

    public void Save(string file)
    {
        using var writer = new BinaryWriter(File.Create(file), Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(Version);
        writer.Write(Width);
        writer.Write(Height);
        writer.Write(Seconds);
        writer.Write(Pictures.Count);
        foreach (var picture in Pictures)
        {
            writer.Write(picture.Length);
            writer.Write(picture);
        }
        writer.Write(Layers.Count);
        foreach (var layer in Layers) Write(writer, layer);
        writer.Write(Sound?.Channels ?? 0);
        if (Sound == null) return;
        writer.Write(Sound.Frames);
        writer.Write(Sound.Packed.Span);
    }

    static void Write(BinaryWriter writer, MovieLayer layer)
    {
        writer.Write(layer.Picture);
        writer.Write(layer.IsAdditive);
        writer.Write(layer.Keys.Count);
        foreach (var key in layer.Keys)
        {
            writer.Write(key.Time);
            writer.Write(key.Place.X);
            writer.Write(key.Place.Y);
            writer.Write(key.Scale);
            writer.Write(key.Turn);
            writer.Write(key.Alpha);
            writer.Write(key.IsSoft);
        }
    }

    static MovieLayer ReadLayer(BinaryReader reader) => new(reader.ReadInt32(), reader.ReadBoolean(), ReadMany(reader, static r =>
        new MovieKey(r.ReadSingle(), new Vector2(r.ReadSingle(), r.ReadSingle()), r.ReadSingle(),
            r.ReadSingle(), r.ReadSingle(), r.ReadBoolean())));

    static SoundWave? ReadSound(BinaryReader reader)
    {
        var channels = reader.ReadInt32();
        if (channels == 0) return null;
        var frames = reader.ReadInt32();
        return new SoundWave(channels, frames, reader.ReadBytes(WaveCodec.PackedLength(frames, channels)));
    }

    static List<T> ReadMany<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        var count = reader.ReadInt32();
        var all = new List<T>();
        for (var i = 0; i < count; i++) all.Add(read(reader));
        return all;
    }
}
