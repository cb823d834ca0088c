/*
 * Supplies the cloth shapes and paint steps that the coats, legwear and skirts build on. Drape
 * makes a panel from two falling edges; Draped then paints it and runs the caller's trims, often
 * Border, before the ink. Ribbon goes another way: it samples a path, cuts it where the cloth
 * turns over and paints a panel for each stretch. In panel coordinates the first number goes
 * across from the first edge to the second, and the second runs down from the top to the hem, both
 * from 0 to 1.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Cut patterns that garments share: falling cloth, ribbons in the wind, trims.</summary>
static class Cloth
{
    public static readonly SKColor Dusk = SKColor.Parse("#1A0C30");

    /// <summary>Cloth that hangs from one edge and widens towards a hem in folds.</summary>
    /// <param name="bell">How early it widens: 0 straight, 1 at once.</param>
    public static Panel Drape(Vector2 topLeft, Vector2 topRight, Vector2 hemLeft, Vector2 hemRight, float folds, float depth = 14,
        float bell = .3f, float sag = 26, float phase = 0) =>
        new(Fall(topLeft, hemLeft, bell), Fall(topRight, hemRight, bell)) { Bow = (6, sag), Ripple = (folds, depth, phase) };

    /// <summary>
    /// The two inner points sit at .2 and .56 of the height, and bell moves them sideways towards
    /// the hem. With bell .3 the edge has covered about .30 and .61 of its sideways way there; with
    /// 1 it has covered .55 and .86, so it flares near the top.
    /// </summary>
    static Dot[] Fall(Vector2 top, Vector2 hem, float bell)
    {
        Vector2 way = hem - top;
        return [top, top + new Vector2(way.X * (.19f + bell * .36f), way.Y * .2f),
            top + new Vector2(way.X * (.5f + bell * .36f), way.Y * .56f), hem];
    }

    /// <summary>Paints a drape: its shadow on what lies below, surface, folds, trims, ink.</summary>
    public static void Draped(this Easel e, Panel panel, Tone tone, Action? trims = null, float cast = 12, float folds = 1)
    {
        using SKPath outline = panel.Outline();
        // The shadow must come first, as the surface covers the part under the cloth. A cast of 0
        // leaves it out, which suits linings with nothing close behind them.
        if (cast > 0) e.Cast(outline, cast * .3f, cast, cast * .7f, Dusk.Fade(.55f));
        e.Surface(panel, tone, shade: .14f, dusk: .30f);
        e.Folds(panel, tone, folds);
        trims?.Invoke();
        e.Ink(panel, tone);
    }

    /// <summary>A double border of braid along the hem, and lilies on it.</summary>
    public static void Border(this Easel e, Panel panel, Tone metal, float at = .93f, float width = .018f)
    {
        using SKPath cloth = panel.Outline();
        // Lilies grow with the cloth but stay between 22 and 52: a panel 400 high gets 34, one 720
        // high is held at 52. They are clipped to the outline because they may reach past its
        // sides.
        e.Within(cloth, () => e.Lilies(panel, metal, at - width * .3f, Math.Clamp(panel.Height * .085f, 22, 52)));
        e.Band(panel, metal, at, at + width);
        // The thin second band ends at at + width * 2.5, which is .975 by default; keep that sum
        // below 1 or the braid leaves the hem.
        e.Band(panel, metal, at + width * 2, at + width * 2.5f, ink: false);
    }

    /// <summary>A ribbon of cloth in the wind: where it turns one sees its dark side.</summary>
    public static void Ribbon(this Easel e, Tone tone, Tone? trim, Vector2 from, Vector2 to, params ReadOnlySpan<Dot> way)
    {
        Vector2[] line = new Trace(way, 6).Points;
        int last = line.Length - 1;
        var edge = new Vector2[last + 1];
        var faces = new bool[last + 1];
        for (int i = 0; i <= last; i++)
        {
            // The vector across the ribbon blends from its start to its end value, with a small
            // vertical sway. The direction ahead is taken from both neighbours, with the indices
            // clamped at the two ends.
            Vector2 across = Vector2.Lerp(from, to, i / (float)last) + new Vector2(0, 5 * MathF.Sin(i * 9f / last)),
                ahead = line[Math.Min(last, i + 1)] - line[Math.Max(0, i - 1)];
            edge[i] = line[i] + across;
            // The sign of the cross product tells which face is seen: a ribbon running right with
            // its width pointing down shows the front, and one running left shows the back.
            faces[i] = ahead.X * across.Y - ahead.Y * across.X > 0;
        }

        var parts = new List<(int From, int To)>();
        for (int i = 1, start = 0; i <= last; i++)
        {
            // A part closes where the face changes or the line ends. Neighbours share the point of
            // the change, so they meet without a gap: a turn at 10 in a line ending at 25 gives
            // (0, 10) and (10, 25).
            if (faces[i] == faces[i - 1] && i != last) continue;
            if (i - start >= 2) parts.Add((start, i));
            start = i;
        }
        // False sorts before true, so the dark stretches are painted first and the front ones lie
        // over them. The face is read at the middle of a part, since its end point already belongs
        // to the next.
        foreach (var (a, b) in parts.OrderBy(p => faces[(p.From + p.To) / 2]))
        {
            var panel = new Panel(new Trace(line[a..(b + 1)]).At, new Trace(edge[a..(b + 1)]).At);
            bool front = faces[(a + b) / 2];
            using SKPath outline = panel.Outline();
            e.Cast(outline, 3, 8, 5, Dusk.Fade(.45f));
            if (front)
            {
                e.Surface(panel, tone, shade: .34f, dusk: 0);
                e.Line(new Trace(panel.Column(.3f, .02f, .8f)), 8, tone.Shade);
                e.Line(new Trace(panel.Column(.27f, .02f, .6f)), 1.3f, tone.Line.Fade(.7f));
                e.Line(new Trace(panel.Column(.48f, .3f, .98f)), 6, tone.Light.Fade(.4f));
            }
            else e.Fill(outline, tone.Deep.Mix(tone.Shade, .25f));
            if (b == last && trim is not null)
            {
                // Points lie 6 apart, so this turns distances from the end into shares of the
                // part: over 20 steps, or 120, the first band starts at 1 - 34 / 120, about .72.
                float length = (b - a) * 6f;
                e.Band(panel, trim, 1 - 34 / length, 1 - 22 / length);
                e.Band(panel, trim, 1 - 14 / length, 1 - 10 / length, ink: false);
            }
            e.Ink(panel, tone);
            if (b == last && trim is not null) Fringe(e, panel, trim, line[last] - line[last - 1]);
        }
    }

    static void Fringe(Easel e, Panel panel, Tone trim, Vector2 way)
    {
        // The last step of the ribbon sets the direction of the threads. It must not be zero, or
        // normalising gives NaN.
        Vector2 ahead = Vector2.Normalize(way) * 15;
        for (int k = 0; k < 9; k++)
        {
            Vector2 root = panel.At((k + .5f) / 9, 1);
            var thread = new Trace([root, root + ahead * .6f + new Vector2(0, 1), root + ahead + new Vector2(0, 4)], 3);
            e.Line(thread, 5, trim.Line, Profile.Taper(0, .4f));
            e.Line(thread, 3.2f, trim.Base, Profile.Taper(0, .4f));
        }
    }

    /// <summary>A bow with two loops.</summary>
    public static void Bow(this Easel e, float x, float y, float size, float degrees, Tone tone, bool tails = true,
        Action? knot = null) => e.Placed(x, y, degrees, size, size, () =>
    {
        if (tails)
        {
            e.Piece(tone, [(-4, 4, Bend.Sharp), (-20, 34), (-22, 78, Bend.Sharp), (-33, 70, Bend.Sharp), (-46, 82, Bend.Sharp),
                (-38, 40), (-10, 2, Bend.Sharp)], 5);
            e.Piece(tone, [(4, 4, Bend.Sharp), (18, 32), (30, 74, Bend.Sharp), (38, 64, Bend.Sharp), (52, 70, Bend.Sharp), (40, 34),
                (10, 2, Bend.Sharp)], 5);
        }
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            e.Piece(tone, [(0, 0, Bend.Sharp), (s * 22, -24), (s * 50, -29), (s * 60, -5), (s * 52, 20), (s * 24, 14)], 7, inner: () =>
            {
                using SKPath upper = Shape.Closed((0, 0, Bend.Sharp), (s * 20, -9), (s * 40, -10, Bend.Sharp), (s * 24, 1)),
                    lower = Shape.Closed((0, 0, Bend.Sharp), (s * 20, 6), (s * 36, 10, Bend.Sharp), (s * 22, 9));
                e.Fill(upper, tone.Deep);
                e.Fill(lower, tone.Deep);
            });
        }
        // The knot goes on last to hide where the loops and tails meet. The knot callback still
        // draws in the bow's own scaled space, with 0, 0 at its centre.
        e.Piece(tone, [(-9, -10), (9, -10), (11, 0), (9, 11), (-9, 11), (-11, 0)], 4);
        knot?.Invoke();
    });
}
