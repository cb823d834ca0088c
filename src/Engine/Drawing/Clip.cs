using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Shows only what lies inside a rectangle, which may be turned, fade towards its edges, take its shape from a picture,
/// and lie within an outer clip. Items with the same clip object are drawn together.
/// </summary>
public sealed class Clip
{
    /// <summary>Clips inside one another, this one included, that count; outer ones beyond this are left out.</summary>
    public const int MostNested = 3;

    /// <summary>From the world to the clip's own square, which reaches from -1 to 1 both ways.</summary>
    public Matrix3x2 FromWorld { get; private set; } = Matrix3x2.Identity;

    /// <summary>The width of the fading edge as a share of half the size.</summary>
    public Vector2 Softness { get; private set; }

    /// <summary>The upright rectangle in the world that nothing reaches out of.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>Its alpha, stretched over the rectangle, decides what shows.</summary>
    public Texture? Picture { get; set; }

    public Clip? Outer { get; set; }

    /// <summary>An upright rectangle with hard edges: the graphics card can cut it off by itself.</summary>
    internal bool IsPlain { get; private set; } = true;

    /// <param name="area">In the space that <paramref name="toWorld"/> leads out of.</param>
    /// <param name="softness">The width of the fading edge in that space.</param>
    public void Set(in Matrix3x2 toWorld, Rect area, Vector2 softness = default)
    {
        var half = area.Size / 2;
        var fromSquare = Matrix3x2.CreateScale(half) * Matrix3x2.CreateTranslation(area.Center) * toWorld;
        Bounds = area.Transform(toWorld);
        Softness = half is { X: > 0, Y: > 0 } ? Vector2.Min(softness / half, Vector2.One) : Vector2.Zero;
        // An area without size shows nothing: everything lies outside the square.
        FromWorld = Matrix3x2.Invert(fromSquare, out var inverse) ? inverse : new Matrix3x2(0, 0, 0, 0, 2, 2);
        IsPlain = softness == Vector2.Zero && (toWorld is { M12: 0, M21: 0 } || toWorld is { M11: 0, M22: 0 });
    }

    /// <summary>Whether a point shows; for touches.</summary>
    public bool Contains(Vector2 world)
    {
        var inside = Vector2.Abs(Vector2.Transform(world, FromWorld));
        return inside is { X: <= 1, Y: <= 1 } && (Outer is null || Outer.Contains(world));
    }

    internal Rect CommonBounds
    {
        get
        {
            var bounds = Bounds;
            for (var outer = Outer; outer is not null; outer = outer.Outer) bounds = bounds.Intersect(outer.Bounds);
            return bounds;
        }
    }
}
