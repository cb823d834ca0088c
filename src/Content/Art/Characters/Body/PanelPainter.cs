/*
 * Turns a panel's (u, v) grid into painted cloth, skin or metal through extension methods on
 * Easel. Most of them ask the panel for points, rows, columns or an outline, so the paint follows
 * the pose, and no state is kept between calls. Order matters: Surface fills the whole outline
 * with the base colour, so folds, creases, bands, seams and ink have to come after it, and inside
 * a method the later layers cover the earlier ones. Shapes that run past an edge rely on the clip
 * of Within to be cut. Bead, Gem, Metal and Piece take plain positions or dots instead and need no
 * panel.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Paints panels: form, folds, trims and ink.</summary>
static class PanelPainter
{
    static readonly SKColor Dusk = SKColor.Parse("#1E0E38"), Night = SKColor.Parse("#7A6AC8");

    /// <summary>The surface, rounded by light: a bright plane towards it, a clear shadow on the far side, and the night in that.</summary>
    public static void Surface(this Easel easel, Panel panel, Tone tone, float shade = .3f, float gloss = 0, float dusk = .22f)
    {
        using SKPath outline = panel.Outline();
        // The softness grows with the panel's width at mid height, but stays at 2 or more so that
        // narrow strips keep a soft edge.
        float blur = Math.Max(2, panel.Width(.5f) * .06f);
        easel.Fill(outline, tone.Base);
        easel.Within(outline, () =>
        {
            using SKPath light = Flank(panel, .30f, -.02f, .04f);
            // Ink has to be qualified here, because the method Ink of this class hides the type of
            // that name.
            easel.Canvas.Fill(light, Drawing.Ink.Between(Point(panel.At(.2f, 0)), Point(panel.At(.2f, 1)), (0, tone.Light.Fade(.6f)),
                (1, tone.Light.Fade(.12f))), blur * 1.3f);
            using SKPath soft = Flank(panel, 1 - shade * 1.6f, 1.02f, .03f), dark = Flank(panel, 1 - shade, 1.02f, shade * .3f);
            // The shadow is built from wide to narrow. With shade .3 the soft one starts at u =
            // .52, the clear one at .70 and the bounce at .895. They end at 1.02, beyond the edge,
            // so that no base colour shows along it; the clip takes the rest.
            easel.Soft(soft, tone.Shade.Fade(.45f), blur);
            easel.Soft(dark, tone.Shade.Mix(tone.Deep, .25f), .5f);
            using SKPath bounce = Flank(panel, 1 - shade * .35f, 1.02f, .02f);
            easel.Soft(bounce, tone.Base.Mix(Night, .3f).Fade(.6f), blur * .7f);
            // The streak lies at u = .22, inside the light plane that ends near .30; gloss is its
            // width as a share of the panel's.
            if (gloss > 0)
                easel.Line(new Trace(panel.Column(.22f, .06f, .9f)), panel.Width(.5f) * gloss, tone.Light.Lighten(.15f).Fade(.8f));
            // Comes last so that it tints the light and the shadow alike: nothing down to .4 of
            // the height, then more and more until the hem.
            if (dusk > 0) easel.Fill(outline, panel.At(.5f, 0), panel.At(.5f, 1), (.4f, Dusk.Fade(0)), (1, Dusk.Fade(dusk)));
        });
    }

    static SKPoint Point(Vector2 point) => new(point.X, point.Y);

    /// <summary>What lies between a column and an edge; cloth dents the column in teeth.</summary>
    static SKPath Flank(Panel panel, float u, float edge, float dents)
    {
        const int steps = 72;
        // One tooth for about 78 units of height, so a panel 390 high gets five and long pieces do
        // not get longer teeth.
        float teeth = panel.Height / 78;
        var inner = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            // The sine of v shifts the phase, which makes the teeth uneven in length.
            float v = i / (float)steps, angle = MathF.Tau * (v * teeth + .2f * MathF.Sin(v * 9));
            inner[i] = panel.At(u + dents * (MathF.Sin(angle) * .6f + MathF.Sin(angle * 2) * .25f) * Profile.Arc(v), v);
        }
        // The inner line runs down and the edge runs back up (1 to 0), so the outline closes
        // without crossing itself.
        return Shape.Around(inner, panel.Column(edge, 1, 0));
    }

    /// <param name="open">The panel grows out of another piece: no line at its top.</param>
    public static void Ink(this Easel easel, Panel panel, Tone tone, float width = 2, bool top = false, bool hem = true, bool open = false)
    {
        // For an open panel the sides start thin and reach their width within the first .08 of the
        // way, so they join the piece above without a hard end. This counts on the columns running
        // from the top down.
        Func<float, float> profile = Profile.Taper(.2f, .2f, .45f), sides = open ? t => .25f + .75f * Profile.Ease(t / .08f) : profile;
        easel.Line(new Trace(panel.Column(0)), width * .85f, tone.Line, sides);
        // Heavier than the left side, as this is the side that Surface puts in shadow.
        easel.Line(new Trace(panel.Column(1)), width * 1.1f, tone.Line, sides);
        if (hem) easel.Line(new Trace(panel.Row(1)), width, tone.Line, profile);
        if (top) easel.Line(new Trace(panel.Row(0)), width * .8f, tone.Line, profile);
    }

    /// <summary>The tendons of the neck, and the bones that run from its hollow to the shoulders.</summary>
    public static void CollarBones(this Easel easel, Body body, Tone skin)
    {
        Vector2 hollow = body.Torso(sag: 0).At(.5f, .1f);
        foreach (Side side in (ReadOnlySpan<Side>)[Side.Left, Side.Right])
        {
            // The number behind Side serves as the direction of x, so its values matter here.
            Vector2 from = hollow + new Vector2((int)side * 9, 0), to = body.ShoulderSeam(side) + new Vector2((int)side * -14, 9);
            Dot[] bone = [from, Vector2.Lerp(from, to, .3f) - new Vector2(0, 3), to];
            using SKPath dip = Shape.Stroke(new Trace(bone, 3), 8, Profile.Swell);
            // The same shape is cast twice, dark 4 below and light 3 above, so that the bone
            // between them seems to stand out.
            easel.Cast(dip, 0, 4, 2, skin.Shade.Fade(.9f));
            easel.Cast(dip, 0, -3, 1.5f, skin.Light.Fade(.4f));
            easel.Line(new Trace(bone, 3).Part(0, .7f), 1.4f, skin.Line.Fade(.65f), Profile.Taper(.15f, .8f));
            easel.Line(3, skin.Shade.Fade(.6f), from - new Vector2(0, 6), from + new Vector2((int)side * 10, -40));
        }
    }

    /// <summary>A line given in (u, v).</summary>
    public static void Seam(this Easel easel, Panel panel, SKColor colour, float width, params ReadOnlySpan<Dot> dots) =>
        easel.Line(new Trace(panel.Place(dots), 4), width, colour, Profile.Taper(.15f, .15f, .2f));

    /// <summary>A braid with a dark rim.</summary>
    public static void Braid(this Easel easel, Panel panel, Tone tone, float width, params ReadOnlySpan<Dot> dots)
    {
        var trace = new Trace(panel.Place(dots), 4);
        // Widest first: the rim shows 1.2 on both sides of the braid. The light then covers .05 to
        // .35 of the width from the middle, which keeps it inside the half width of .5.
        easel.Line(trace, width + 2.4f, tone.Line, Profile.Even);
        easel.Line(trace, width, tone.Base, Profile.Even);
        easel.Line(trace.Offset(0, 1, _ => width * .2f), width * .3f, tone.Light, Profile.Even);
    }

    /// <summary>A pulled fold: a wedge of shadow that runs out, under a ridge that takes the light.</summary>
    public static void Crease(this Easel easel, Panel panel, Tone tone, float u0, float v0, float u1, float v1, float bend = .02f,
        float width = 7)
    {
        var way = new Trace(panel.Place((u0, v0), ((u0 + u1) / 2, (v0 + v1) / 2 + bend), (u1, v1)), 4);
        // The normal depends on the direction in which the crease was given. The sign evens that
        // out: ridge and shadow swap sides with it and remain opposite each other.
        float lit = Math.Sign(Vector2.Dot(way.NormalAt(.5f), Light.Direction));
        Func<float, float> wedge = t => MathF.Pow(1 - t, .9f) * Profile.Ease(t * 6) * 1.3f;
        easel.Line(way.Offset(0, 1, t => lit * width * .4f * Profile.Arc(t)), width * .8f, tone.Light.Fade(.38f));
        // The offset is half the wedge's own width, so one edge of the shadow stays on the crease
        // while the other narrows to nothing at its end.
        easel.Line(way.Offset(0, 1, t => -lit * width * .5f * wedge(t)), width, tone.Shade.Mix(tone.Deep, .25f).Fade(.9f), wedge);
        easel.Line(way.Part(0, .7f), 1.2f, tone.Line.Fade(.6f), Profile.Taper(.2f, .8f));
    }

    /// <summary>A band across the panel, with light and shadow of its own.</summary>
    public static void Band(this Easel easel, Panel panel, Tone tone, float top, float hem, bool ink = true)
    {
        using SKPath band = panel.Outline(top, hem);
        easel.Fill(band, panel.At(0, top), panel.At(1, top), (0, tone.Base), (.22f, tone.Light), (.42f, tone.Base), (.74f, tone.Shade),
            (1, tone.Shade));
        if (!ink) return;
        easel.Line(new Trace(panel.Row(top)), 1.4f, tone.Line, Profile.Even);
        easel.Line(new Trace(panel.Row(hem)), 1.4f, tone.Line, Profile.Even);
    }

    /// <summary>Cloth that falls in folds towards a rippling hem: valleys in shadow, crests in the light.</summary>
    public static void Folds(this Easel easel, Panel panel, Tone tone, float depth = 1, float from = .04f)
    {
        // The count divides all positions below, so the panel needs a ripple above zero. A panel
        // made by Part carries no ripple.
        float count = panel.Ripple.Count;
        // Seeded from the count, so that the same panel gets the same folds at each drawing.
        var random = new Random((int)(count * 31));
        using SKPath outline = panel.Outline();
        easel.Within(outline, () =>
        {
            // Starts one early and ends one late, since the phase shifts the valleys and one just
            // outside still spreads into the panel.
            for (int k = -1; k <= count + 1; k++)
            {
                // A valley lies where the main cosine in Panel.At is at its lowest, at count * u +
                // phase = k + .5. With count 5 and phase .25 that gives u = .05, .25, .45.
                // Squaring the random number makes most folds start near the top, and none more
                // than .4 below from.
                float valley = (k + .5f - panel.Ripple.Phase) / count, reach = from + MathF.Pow(random.NextSingle(), 2) * .4f,
                    wide = .42f / count * depth;
                // Stands after the random draw, so a skipped valley uses up a number too and the
                // others keep their lengths.
                if (valley is < -.1f or > 1.1f) continue;
                Wedge(easel, panel, tone.Shade, valley, reach, wide * .95f, wide * .9f);
                Wedge(easel, panel, tone.Deep.Fade(.75f), valley, reach + .18f, wide * .52f, wide * .22f);
                var crease = new Trace(Slope(panel, valley, reach, -wide * .52f));
                easel.Line(crease, 1.7f, tone.Line.Fade(.85f), t => MathF.Pow(t, .6f));
                // Half a fold further on the cosine peaks. The light there weakens from left to
                // right, from .55 at u = 0 to .2 at u = 1.
                float crest = valley + .5f / count;
                using SKPath ridge = Shape.Stroke(new(Slope(panel, crest, from, -.06f / count)), panel.Width(1) / count * .26f, t => t);
                easel.Soft(ridge, tone.Light.Fade(.5f * (1.1f - crest * .7f)), 1.5f);
            }
        });
    }

    static void Wedge(Easel easel, Panel panel, SKColor colour, float u, float from, float left, float right)
    {
        Vector2[] a = Slope(panel, u, from, -left), b = Slope(panel, u, from, right);
        // Both slopes start at the same point, as their spread is zero there. Reversing the second
        // leads the outline back up to it.
        Array.Reverse(b);
        using SKPath wedge = Shape.Around(a, b);
        easel.Fill(wedge, colour);
    }

    static Vector2[] Slope(Panel panel, float u, float from, float spread)
    {
        const int steps = 24;
        var slope = new Vector2[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            // Ends at v = 1.03, below the hem, so that the fold does not stop short of it; Folds
            // clips what hangs over. The power keeps the fold narrow at first: half way down it
            // has .42 of its spread.
            slope[i] = panel.At(u + spread * MathF.Pow(t, 1.25f), from + (1.03f - from) * t);
        }
        return slope;
    }

    /// <summary>Scallops of lace below a row.</summary>
    public static void Lace(this Easel easel, Panel panel, Tone tone, int scallops, float height, float v = 1)
    {
        for (int i = 0; i < scallops; i++)
        {
            Vector2 a = panel.At(i / (float)scallops, v), b = panel.At((i + 1f) / scallops, v), across = b - a;
            // Across turned by a quarter, which points down when the row runs to the right. The
            // two ends must differ, or there is no direction to normalise.
            Vector2 down = Vector2.Normalize(new Vector2(-across.Y, across.X)) * height, middle = (a + b) / 2 + down;
            // The ends sit .2 of the height above the row, so the lace overlaps the cloth, and the
            // open outline leaves that upper edge without ink.
            Dot[] scallop = [new(a - down * .2f, Bend.Sharp), middle - across * .36f - down * .2f, middle,
                middle + across * .36f - down * .2f, new(b - down * .2f, Bend.Sharp)];
            using SKPath path = Shape.Closed(scallop);
            easel.Fill(path, tone.Base);
            easel.Outline(scallop, 1.3f, tone.Line.Fade(.8f), closed: false);
            using SKPath hole = Shape.Ellipse((a.X + b.X) / 2 + down.X * .45f, (a.Y + b.Y) / 2 + down.Y * .45f, height * .15f,
                height * .18f);
            easel.Fill(hole, tone.Deep);
        }
    }

    public static void Buttons(this Easel easel, Panel panel, Tone tone, float u, float from, float to, int count, float radius)
    {
        // The first button sits at from and the last at to. The Max keeps a single button from
        // dividing by zero; it sits at from.
        for (int i = 0; i < count; i++) easel.Bead(panel.At(u, from + (to - from) * i / Math.Max(1, count - 1)), radius, tone);
    }

    public static void Bead(this Easel easel, Vector2 at, float r, Tone tone)
    {
        using SKPath rim = Shape.Ellipse(at.X, at.Y, r + 1, r + 1), ball = Shape.Ellipse(at.X, at.Y, r, r),
            light = Shape.Ellipse(at.X - r * .3f, at.Y - r * .35f, r * .34f, r * .28f);
        easel.Fill(rim, tone.Line);
        // The glow is centred up and to the left. The far edge of the ball is about 1.53 r from
        // there, just past the glow's 1.5 r, so it takes the deep colour.
        easel.Glow(ball, at - new Vector2(r * .35f, r * .4f), r * 1.5f, (0, tone.Light), (.45f, tone.Base), (1, tone.Deep));
        easel.Fill(light, SKColors.White.Fade(.9f));
    }

    /// <summary>A cut stone in a metal rim.</summary>
    public static void Gem(this Easel easel, Vector2 at, float rx, float ry, Tone stone, Tone metal)
    {
        using SKPath line = Shape.Ellipse(at.X, at.Y, rx + 4, ry + 4), rim = Shape.Ellipse(at.X, at.Y, rx + 2.8f, ry + 2.8f),
            cut = Shape.Ellipse(at.X, at.Y, rx, ry);
        using SKPath foot = Shape.Ellipse(at.X, at.Y + ry * .45f, rx * .6f, ry * .36f),
            light = Shape.Ellipse(at.X - rx * .3f, at.Y - ry * .4f, rx * .32f, ry * .2f);
        easel.Cast(line, 1.5f, 4, 3, Dusk.Fade(.5f));
        easel.Fill(line, metal.Line);
        easel.Fill(rim, at - new Vector2(rx, ry), at + new Vector2(rx, ry), (0, metal.Light), (.5f, metal.Base), (1, metal.Deep));
        // Runs from dark at the top to bright at the foot, against the metal's light, so the stone
        // looks lit from within.
        easel.Fill(cut, at - new Vector2(0, ry), at + new Vector2(0, ry), (0, stone.Deep), (.5f, stone.Shade), (1, stone.Base));
        easel.Soft(foot, stone.Light.Fade(.8f), 1.2f);
        easel.Fill(light, SKColors.White.Fade(.95f));
    }

    /// <summary>A piece of cast and polished metal: bands of light and dark, and a bevel.</summary>
    public static void Metal(this Easel easel, Tone metal, ReadOnlySpan<Dot> dots, float cast = 0)
    {
        using SKPath path = Shape.Closed(dots);
        SKRect box = path.Bounds;
        if (cast > 0) easel.Cast(path, cast * .4f, cast, cast * .7f, Dusk.Fade(.5f));
        easel.Fill(path, new(box.Left, box.Top), new(box.Right, box.Bottom), (0, metal.Base), (.24f, metal.Light), (.42f, metal.Base),
            (.58f, metal.Shade), (.76f, metal.Base), (1, metal.Shade));
        // The two shades have offsets of opposite sign, which puts dark and light on opposite
        // edges and makes the bevel.
        easel.Canvas.EdgeShade(path, metal.Deep.Fade(.8f), .6f, -3.4f, -2.6f);
        easel.Canvas.EdgeShade(path, metal.Light, .5f, 2.4f, 2);
        easel.Outline(dots, 1.8f, metal.Line);
    }

    /// <summary>A closed piece with a gradient, a clear shadow away from the light, and ink.</summary>
    public static void Piece(this Easel easel, Tone tone, ReadOnlySpan<Dot> dots, float shade = 6, float ink = 1.9f, float cast = 0,
        Action? inner = null)
    {
        Dot[] outline = dots.ToArray();
        using SKPath path = Shape.Closed(outline);
        SKRect box = path.Bounds;
        if (cast > 0) easel.Cast(path, cast * .4f, cast, cast * .7f, Dusk.Fade(.5f));
        // The whole piece starts in shadow colour. A lit copy, moved left and up, then covers it
        // except for a strip at the right and the bottom: 6 and 4.2 wide with a shade of 6.
        easel.Fill(path, shade > 0 ? tone.Shade : tone.Base);
        easel.Within(path, () =>
        {
            if (shade > 0)
                easel.Placed(-shade, -shade * .7f, 0, 1, 1, () => easel.Fill(path, new(box.Left, box.Top), new(box.Right, box.Bottom),
                    (0, tone.Base.Mix(tone.Light, .35f)), (.5f, tone.Base), (1, tone.Base)));
            // Runs inside the clip but outside the shift: it draws in the piece's own coordinates,
            // over the shading and under the ink.
            inner?.Invoke();
        });
        easel.Outline(outline, ink, tone.Line);
    }
}
