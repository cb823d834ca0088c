using System.Numerics;
using System.Runtime.InteropServices;

namespace Velda.Engine;

/// <summary>A corner of what is drawn: place in the world, place in the texture (0, 0 is its top left) and colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 position, Vector2 uv, uint color)
{
    public const int Size = 20;

    public Vector2 Position = position;
    public Vector2 Uv = uv;
    /// <summary>As <see cref="Velda.Engine.Color.ToBytes"/> gives it.</summary>
    public uint Color = color;
}
