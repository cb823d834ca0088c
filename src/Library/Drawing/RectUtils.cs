/*
 * Builds rectangles and changes them in two ways: the Set methods take the rectangle by reference
 * and write to the caller's own variable, while Shift leaves it alone and returns a moved copy.
 */
using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Makes rectangles.</summary>
public static class RectUtils
{
    /// <summary>The corners may come in any order.</summary>
    public static Rect Create(float left, float top, float right, float bottom) =>
        new(MathF.Min(left, right), MathF.Min(top, bottom), MathF.Abs(right - left), MathF.Abs(bottom - top));

    /// <summary>
    /// Passes a negative size on as it is, whereas Create orders its corners first.
    /// </summary>
    public static Rect CreateSquare(float left, float top, float size) => new(left, top, size, size);
}

/// <summary>Changes one side of a rectangle, or moves a copy.</summary>
public static class RectExtensions
{
    public static void SetX(this ref Rect self, float x) => self.X = x;

    public static void SetY(this ref Rect self, float y) => self.Y = y;

    public static void SetWidth(this ref Rect self, float width) => self.Width = width;

    public static void SetHeight(this ref Rect self, float height) => self.Height = height;

    /// <summary>
    /// For a 40×20 text, LabelCenter passes (-20, -10), which moves a corner at (100, 50) to (80,
    /// 40).
    /// </summary>
    public static Rect Shift(this Rect self, Vector2 offset) => self.Shift(offset.X, offset.Y);

    public static Rect Shift(this Rect self, float offsetX, float offsetY) => self with { X = self.X + offsetX, Y = self.Y + offsetY };
}
