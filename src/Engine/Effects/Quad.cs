using System.Numerics;

namespace Velda.Engine;

static class Quad
{
    /// <summary>Writes four corners round a middle; <paramref name="right"/> and <paramref name="up"/> lead to the edges.</summary>
    public static void Write(Span<Vertex> corners, Vector2 middle, Vector2 right, Vector2 up, in Rect uv, uint color)
    {
        corners[0] = new(middle - right - up, new(uv.X, uv.Y + uv.Height), color);
        corners[1] = new(middle - right + up, uv.Min, color);
        corners[2] = new(middle + right + up, new(uv.X + uv.Width, uv.Y), color);
        corners[3] = new(middle + right - up, uv.Max, color);
    }
}
