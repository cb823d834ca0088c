using System.Numerics;

namespace Velda.Engine;

/// <summary>How the contents of a scroll view lie to what can be seen. Shares count from the left and from the bottom.</summary>
/// <param name="Rest">The share at which contents rest that fit into the view.</param>
readonly record struct ScrollExtent(Rect View, Rect Contents, Vector2 Rest)
{
    /// <summary>How much of the contents has no room in the view.</summary>
    public Vector2 Hidden => Vector2.Max(Contents.Size - View.Size, Vector2.Zero);

    /// <summary>The part of the contents that can be seen at once.</summary>
    public Vector2 Part => new(PartOf(View.Width, Contents.Width), PartOf(View.Height, Contents.Height));

    /// <summary>Which part is seen: 0 is the left or bottom end.</summary>
    public Vector2 Shown => (View.Min - Contents.Min) / Vector2.Max(Hidden, new Vector2(1e-3f));

    /// <summary>The way that the contents have to go so that a part of them is seen.</summary>
    public Vector2 WayToShow(Vector2 share) => new(
        ToShow(View.X, View.Width, Contents.X, Contents.Width, share.X, Rest.X),
        ToShow(View.Y, View.Height, Contents.Y, Contents.Height, share.Y, Rest.Y));

    /// <summary>The way from beyond the end of the contents back to the end, once they have moved as given.</summary>
    public Vector2 WayBack(Vector2 after) => new(
        Back(View.X, View.Width, Contents.X + after.X, Contents.Width, Rest.X),
        Back(View.Y, View.Height, Contents.Y + after.Y, Contents.Height, Rest.Y));

    static float PartOf(float view, float size) => size > view ? view / size : 1f;

    static float ToShow(float viewStart, float view, float start, float size, float share, float rest) =>
        viewStart + (view - size) * (size > view ? share : rest) - start;

    static float Back(float viewStart, float view, float start, float size, float rest)
    {
        if (size <= view) return viewStart + (view - size) * rest - start;
        return Math.Max(viewStart + view - start - size, 0f) + Math.Min(viewStart - start, 0f);
    }
}
