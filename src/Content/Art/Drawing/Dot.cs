using System.Numerics;

namespace Velda.Content.Art.Drawing;

/// <summary>How a curve passes through a dot.</summary>
public enum Bend
{
    Smooth,
    Sharp,
}

/// <summary>A point that a drawn curve passes through. Written as (x, y), or (x, y, Bend.Sharp) for a corner.</summary>
public readonly record struct Dot(Vector2 At, Bend Bend = Bend.Smooth)
{
    public float X => At.X;
    public float Y => At.Y;

    public Dot Move(float x, float y) => this with { At = At + new Vector2(x, y) };

    public static implicit operator Dot((double X, double Y) p) => new(new Vector2((float)p.X, (float)p.Y));
    public static implicit operator Dot((double X, double Y, Bend Bend) p) => new(new Vector2((float)p.X, (float)p.Y), p.Bend);
    public static implicit operator Dot(Vector2 p) => new(p);
}
