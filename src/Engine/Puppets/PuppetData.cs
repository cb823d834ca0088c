using System.Numerics;
using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>A named number that moves a model.</summary>
public sealed record PuppetParameter(string Id, float Min, float Max, float Default);

/// <summary>How far a parameter has come on its way between two values: 0 at the first, 1 at the second.</summary>
public readonly record struct PuppetRamp(int Parameter, float From, float To)
{
    /// <summary>Is always at its end.</summary>
    public static PuppetRamp Always => new(-1, 0, 1);

    public float At(ReadOnlySpan<float> values) => Parameter < 0 ? 1 : Math.Clamp((values[Parameter] - From) / (To - From), 0, 1);
}

/// <summary>What is added to each vertex of a drawing when both ramps are at their ends.</summary>
public sealed record PuppetMorph(PuppetRamp First, PuppetRamp Second, Vector4[] Offsets);

/// <summary>One layer of a model. Without triangles it only marks a place.</summary>
/// <param name="Vertices">The place on the canvas, y down, then the place in the texture. Morphs move both.</param>
public sealed record PuppetDrawing(string Id, int Part, int Texture, Vector4[] Vertices, ushort[] Triangles, PuppetMorph[] Morphs)
{
    public float Opacity { get; init; } = 1;
    public PuppetRamp Fade { get; init; } = PuppetRamp.Always;
}

/// <summary>What a model is made of, and its file. Drawings lie from the back to the front.</summary>
public sealed record PuppetData(Vector2 Canvas, PuppetParameter[] Parameters, string[] Parts, PuppetDrawing[] Drawings)
{
    public static PuppetData Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        return new(
            new(reader.ReadSingle(), reader.ReadSingle()),
            List(() => new PuppetParameter(reader.ReadString(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle())),
            List(reader.ReadString),
            List(Drawing));

        PuppetDrawing Drawing() =>
            new(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), Block<Vector4>(), Block<ushort>(), List(Morph))
            {
                Opacity = reader.ReadSingle(),
                Fade = Ramp(),
            };

        PuppetMorph Morph() => new(Ramp(), Ramp(), Block<Vector4>());

        PuppetRamp Ramp() => new(reader.ReadInt32(), reader.ReadSingle(), reader.ReadSingle());

        T[] List<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => read())];

        T[] Block<T>() where T : unmanaged
        {
            var block = new T[reader.ReadInt32()];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(block.AsSpan()));
            return block;
        }
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        Numbers(Canvas.X, Canvas.Y);
        List(Parameters, parameter =>
        {
            writer.Write(parameter.Id);
            Numbers(parameter.Min, parameter.Max, parameter.Default);
        });
        List(Parts, writer.Write);
        List(Drawings, Drawing);
        return stream.ToArray();

        void Drawing(PuppetDrawing drawing)
        {
            writer.Write(drawing.Id);
            writer.Write(drawing.Part);
            writer.Write(drawing.Texture);
            Block(drawing.Vertices);
            Block(drawing.Triangles);
            List(drawing.Morphs, Morph);
            writer.Write(drawing.Opacity);
            Ramp(drawing.Fade);
        }

        void Morph(PuppetMorph morph)
        {
            Ramp(morph.First);
            Ramp(morph.Second);
            Block(morph.Offsets);
        }

        void Ramp(PuppetRamp ramp)
        {
            writer.Write(ramp.Parameter);
            Numbers(ramp.From, ramp.To);
        }

        void Numbers(params float[] numbers) => Array.ForEach(numbers, writer.Write);

        void List<T>(T[] items, Action<T> write)
        {
            writer.Write(items.Length);
            Array.ForEach(items, write);
        }

        void Block<T>(T[] block) where T : unmanaged
        {
            writer.Write(block.Length);
            writer.Write(MemoryMarshal.AsBytes(block.AsSpan()));
        }
    }
}
