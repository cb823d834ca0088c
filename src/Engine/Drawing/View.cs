using System.Numerics;

namespace Velda.Engine;

/// <summary>What a flat camera sees, and where on the screen it shows it. All conversions are here.</summary>
/// <param name="Position">The point in the world that the middle of the picture shows.</param>
/// <param name="Size">Half the height of what is seen, in the world.</param>
/// <param name="Turn">The camera's turn in radians, against the clock.</param>
/// <param name="Pixels">Where the picture goes, in pixels from the bottom left of the screen or of the target texture.</param>
public readonly record struct View(Vector2 Position, float Size, float Turn, Rect Pixels)
{
    public float PixelsPerUnit => Pixels.Height / (2 * Size);

    /// <summary>Leads to the square from -1 to 1 that is the picture.</summary>
    public Matrix3x2 FromWorld
    {
        get
        {
            var scale = Matrix3x2.CreateScale(Pixels.Height / (Pixels.Width * Size), 1 / Size);
            var moved = Matrix3x2.CreateTranslation(-Position);
            return Turn == 0 ? moved * scale : moved * Matrix3x2.CreateRotation(-Turn) * scale;
        }
    }

    /// <summary>The upright rectangle around everything that is seen.</summary>
    public Rect Bounds
    {
        get
        {
            var half = new Vector2(Size * Pixels.Width / Pixels.Height, Size);
            return Rect.FromCorners(-half, half).Transform(Matrix3x2.CreateRotation(Turn) * Matrix3x2.CreateTranslation(Position));
        }
    }

    /// <summary>0, 0 is the bottom left of the picture, 1, 1 its top right.</summary>
    public Vector2 WorldToViewport(Vector2 world) => (Vector2.Transform(world, FromWorld) + Vector2.One) / 2;

    public Vector2 ViewportToWorld(Vector2 viewport) =>
        Matrix3x2.Invert(FromWorld, out var toWorld) ? Vector2.Transform(viewport * 2 - Vector2.One, toWorld) : Position;

    public Vector2 ViewportToScreen(Vector2 viewport) => Pixels.Min + viewport * Pixels.Size;

    public Vector2 ScreenToViewport(Vector2 screen) => (screen - Pixels.Min) / Pixels.Size;

    public Vector2 WorldToScreen(Vector2 world) => ViewportToScreen(WorldToViewport(world));

    public Vector2 ScreenToWorld(Vector2 screen) => ViewportToWorld(ScreenToViewport(screen));
}
