using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>
/// A strip of cloth, skin or metal between two edges. (u, v) runs across and along it, so trims, folds, laces and buttons follow any pose.
/// </summary>
class Panel
{
    readonly Func<float, Vector2> _left, _right;

    public Panel(Func<float, Vector2> left, Func<float, Vector2> right)
    {
        _left = left;
        _right = right;
    }

    public Panel(Dot[] left, Dot[] right) : this(new Trace(left, 8).At, new Trace(right, 8).At) { }

    /// <summary>How far the rows sag, at the top and at the hem.</summary>
    public (float Top, float Hem) Bow { get; init; }

    /// <summary>Folds along the hem: how many, how deep.</summary>
    public (float Count, float Depth, float Phase) Ripple { get; init; }

    /// <summary>How far its middle lies to the right at each height: what is round and turned shows one side more.</summary>
    public Func<float, float>? Turn { get; init; }

    public Vector2 At(float u, float v)
    {
        Vector2 a = _left(v), across = _right(v) - a;
        float sag = (Bow.Top + (Bow.Hem - Bow.Top) * v) * 4 * u * (1 - u);
        if (Ripple.Count > 0) sag += Ripple.Depth * MathF.Pow(Math.Max(0, v),
            2.2f) * (.75f * MathF.Cos(MathF.Tau * (Ripple.Count * u + Ripple.Phase)) + .25f * MathF.Sin(5.1f * u + Ripple.Phase * 9));
        float length = across.Length();
        Vector2 down = length < 1e-3f ? Vector2.UnitY : new Vector2(-across.Y, across.X) / length;
        // Folds gather here and spread there, and swing a little on their way down.
        float gather = Ripple.Count < 2 ? 0
            : MathF.Sin(MathF.PI * u) * MathF.Sin(8 * u + 2.6f * v + Ripple.Phase * 11) * .3f / Ripple.Count;
        return a + across * (u + gather) + down * sag + new Vector2((Turn?.Invoke(v) ?? 0) * 4 * u * (1 - u), 0);
    }

    public float Width(float v) => Vector2.Distance(_left(v), _right(v));
    public float Height => Vector2.Distance(At(.5f, 0), At(.5f, 1));

    public Vector2[] Row(float v, float from = 0, float to = 1)
    {
        int steps = Ripple.Count > 0 ? 24 + (int)(Ripple.Count * 14 * Math.Abs(to - from)) : 24;
        var row = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++) row[i] = At(from + (to - from) * i / steps, v);
        return row;
    }

    public Vector2[] Column(float u, float from = 0, float to = 1)
    {
        const int steps = 72;
        var column = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++) column[i] = At(u, from + (to - from) * i / steps);
        return column;
    }

    public SKPath Outline(float top = 0, float hem = 1, float from = 0, float to = 1) =>
        Shape.Around(Column(from, top, hem), Row(hem, from, to), Column(to, hem, top), Row(top, to, from));

    /// <summary>The rows between two heights as a panel of their own.</summary>
    public Panel Part(float from, float to) => new(v => _left(float.Lerp(from, to, v)), v => _right(float.Lerp(from, to, v)))
    {
        Bow = Bow,
        Turn = Turn is null ? null : v => Turn(float.Lerp(from, to, v)),
    };

    /// <summary>Dots given as (u, v), placed on the panel.</summary>
    public Dot[] Place(params ReadOnlySpan<Dot> dots)
    {
        var placed = new Dot[dots.Length];
        for (int i = 0; i < dots.Length; i++) placed[i] = dots[i] with { At = At(dots[i].X, dots[i].Y) };
        return placed;
    }

    /// <summary>Dots (u, v) down or up a column, to cut a patch along it.</summary>
    public static IEnumerable<Dot> Along(float u, float from, float to)
    {
        const int steps = 12;
        for (int i = 0; i <= steps; i++) yield return (u, from + (to - from) * i / steps, i is 0 or steps ? Bend.Sharp : Bend.Smooth);
    }

    public SKPath Patch(params ReadOnlySpan<Dot> dots) => Shape.Closed(Place(dots));
}
