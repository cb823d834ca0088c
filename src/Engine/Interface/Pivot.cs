using System.Numerics;

namespace Velda.Engine;

/// <summary>The point of a rectangle that stands at its node's position; by rows from the top left.</summary>
public enum Pivot
{
    TopLeft = 0,
    Top = 1,
    TopRight = 2,
    Left = 3,
    Center = 4,
    Right = 5,
    BottomLeft = 6,
    Bottom = 7,
    BottomRight = 8,
}

public static class Pivots
{
    /// <summary>The pivot's place as shares of the size, from the bottom left (0, 0) to the top right (1, 1).</summary>
    public static Vector2 Share(this Pivot pivot) => new((int)pivot % 3 * 0.5f, 1f - (int)pivot / 3 * 0.5f);

    /// <summary>The rectangle of a size whose pivot lies at 0, 0.</summary>
    public static Rect Place(this Pivot pivot, Vector2 size)
    {
        var corner = -pivot.Share() * size;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }
}
