/*
 * Paints one hairstyle in head space, in two passes with the face between them: Behind lays the
 * hair at the back, and Front covers the finished face. Shadow gives the outline of fringe and
 * sides, which Figure uses to darken the face and body. Before painting, locks are copied and
 * shifted by the face's turn, each group by its own rule, while braids and the wisp keep their
 * points. Shading is laid with SrcATop, which colours only what is already painted, so the order
 * of steps within each pass decides what gets shaded.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws a hairstyle: what lies behind the figure, and what lies over the face.</summary>
sealed class HairPainter(Easel easel, HairStyle style, FaceShape face, Colouring colours)
{
    static readonly SKColor Dusk = SKColor.Parse("#1C0C30"), Sky = SKColor.Parse("#A9B4F4");

    /// <summary>The heights at which long hair catches the light.</summary>
    static readonly float[] Gleams = [70, 290, 520];

    readonly Tone _hair = colours.Hair;
    readonly LockPainter _locks = new(easel, colours, style.TipAt);

    /// <summary>The hair that throws its shadow on the face.</summary>
    public SKPath Shadow() =>
        Shape.Join([.. Turned([.. style.Fringe, .. style.Sides], FollowFace).Select(l => Shape.Stroke(new(l.Way), l.Width, l.Profile))]);

    /// <summary>
    /// Needs at least one lock in style.Behind, since Max throws on an empty sequence; tails may be
    /// empty.
    /// </summary>
    public void Behind()
    {
        easel.Apart(() =>
        {
            // The solid mass ends 34 above the lowest tip, so that loose ends show below it. A
            // lowest tip at 138 gives 104; from 174 on the mass stops at 140, and long locks hang
            // on alone.
            float end = Math.Clamp(style.Behind.Max(l => l.Way[^1].Y) - 34, 50, 140);
            using SKPath mass = Shape.Closed((-96, -70), (-98, end - 110), (-72, end - 18), (0, end), (72, end - 18), (98, end - 110),
                (96, -70), (0, -150));
            easel.Fill(mass, _hair.Deep);
            foreach (var (i, l) in Turned(style.Behind, Away).Index()) Flowing(l, dark: i % 3 == 0 ? .25f : .5f);
            using SKPath nape = Shape.Ellipse(0, 100, 150, 150);
            // Comes after the locks so that it darkens them too. The gradient fades to nothing at
            // the ellipse's rim and leaves no edge.
            Glaze(nape, Ink.Around(new(0, 100), 150, (0, Dusk.Fade(.7f)), (.55f, _hair.Deep.Mix(Dusk, .5f).Fade(.55f)), (1, Dusk.Fade(0))));
        });
        // Painted after the nape's dusk, so the tails stay bright.
        if (style.Tails.Length > 0) easel.Apart(() => Array.ForEach(Turned(style.Tails, Away), l => Flowing(l, dark: .05f)));
    }

    public void Front()
    {
        // Holds the skull's own locks only; style.Crown joins them just for drawing, so Take(2)
        // below picks skull locks in every style.
        Lock[] fringe = Turned(style.Fringe, FollowFace), crown = Turned([.. Locks.Skull(style.Volume, style.Parting)], FollowCrown);
        easel.Apart(() =>
        {
            // Goes first, so that gaps between the locks show hair instead of skin.
            Cap();
            foreach (Lock l in Turned(style.Sides, FollowFace)) Flowing(l, dark: .12f);
            foreach (Lock l in crown.Concat(Turned(style.Crown, FollowCrown))) _locks.Draw(l);
            foreach (Lock l in fringe) _locks.Draw(l, overSkin: true);
            foreach (Lock l in fringe.Concat(crown.Take(2)).Where(l => l.Width > 30 && !EndsOverAnEye(l))) _locks.Stray(l);
            // Shades all hair drawn so far. The roots, sheen and wisp follow it and so keep their
            // full strength.
            Form();
            foreach (Lock l in fringe) _locks.Root(l);
            // Leaves a gap in the ring of light: with no turn, locks whose third point lies from x
            // = 3 to 25 get no sheen. Each fringe lock therefore needs three points or more.
            foreach (Lock l in fringe.Where(l => Math.Abs(l.Way[2].X - face.Turn * 16 - 14) > 11)) _locks.Sheen(l, Ring, 12, .85f);
            if (style.Wisp) Wisp();
        });
        foreach (Dot[] way in style.Braids) Braid(way);
    }

    /// <summary>
    /// Expects locks already turned; 19 is the shift FollowFace gives at the middle. Unturned, a
    /// tip at (12, 14) counts as over an eye, but one at (-78, 84) does not.
    /// </summary>
    bool EndsOverAnEye(Lock l) => l.Way[^1].Y > -13 && Math.Abs(l.Way[^1].X - face.Turn * 19) < 76;

    /// <summary>The height of the ring of light: it lies round the skull like a wreath.</summary>
    float Ring(float x) => -84 - style.ShineLift + MathF.Pow((x - face.Turn * 16) / 100, 2) * 16;

    void Flowing(Lock l, float dark)
    {
        _locks.Draw(l, dark);
        // Darker locks gleam less: dark .05 leaves .47, and .5 leaves .2.
        foreach (float y in Gleams) _locks.Sheen(l, x => y + x * .2f, 30, .5f - dark * .6f);
        if (l.Way[^1].Y > 140) _locks.Stray(l, dark);
    }

    /// <summary>Plump strands that cross from side to side, and a loose end below the tie.</summary>
    void Braid(Dot[] way)
    {
        var trace = new Trace(way, 5);
        const float width = 34;
        // One strand for every 19 units, so a way of 285 gives 15. Below 19 there are none, and
        // the loop with its divisions by knots is skipped.
        int knots = (int)(trace.Length / 19);
        easel.Apart(() =>
        {
            _locks.Draw(new Lock(width, [trace.At(.9f), trace.At(1), trace.At(1) + (trace.At(1) - trace.At(.9f)) * .9f], .6f, .35f));
            // Runs from the bottom up, so each strand overlaps the one below it.
            for (int i = knots - 1; i >= 0; i--)
            {
                // Strands start within the first nine tenths, leaving the rest to the loose end.
                // Sides alternate between -1 and 1, and a step spans almost three spacings, which
                // makes neighbours cross.
                float t = .9f * i / knots, side = i % 2 * 2 - 1, w = width * (1 - .25f * t), step = 2.6f / knots;
                Dot[] strand = [trace.Beside(t, side * w * .1f), trace.Beside(t + step * .4f, side * w * .26f),
                    trace.Beside(t + step, -side * w * .2f)];
                _locks.Draw(new Lock(w * .7f, strand, .7f, .4f, 2.2f));
            }
            Vector2 tie = trace.At(.93f);
            easel.Bead(tie, 8, colours[Dye.Gold]);
        });
    }

    void Cap()
    {
        float w = style.Volume - 6, shift = face.Turn * 4;
        // Runs from the lower left over the crown to the lower right, then back along the
        // hairline.
        Dot[] outline =
        [
            (-w + 14, 24, Bend.Sharp), (-w + 2, -20), (-w + 2, -88), (-w * .66f, -146), (shift, -170), (w * .68f, -146), (w, -88),
            (w - 2, -20), (w - 14, 24, Bend.Sharp), (w * .78f, -24), (w * .6f, -70),
            (style.Parting * .7f + shift * 4, style.ShineLift > 0 ? -104 : -84, Bend.Sharp), (-w * .66f, -66), (-w * .78f, -24),
        ];
        using SKPath cap = Shape.Closed(outline);
        easel.Fill(cap, new(0, -160), new(0, -60), (0, _hair.Base), (.4f, _hair.Base), (1, _hair.Shade));
        // Points 1 to 7 are the outer edge; the hairline gets no ink. Adding points to the outline
        // means changing this range.
        easel.Outline(outline.AsSpan(1, 7), 2, _locks.Line, closed: false);
    }

    /// <summary>The roundness of the whole head: the sky on its top, a dark band, the light, and dusk towards the lower right.</summary>
    void Form()
    {
        using SKPath head = Shape.Box(-260, -300, 260, 190);
        Glaze(head, Ink.Around(new(-34, -90), 270, (0, _hair.Light.Fade(.25f)), (.25f, _hair.Light.Fade(0)), (.34f, _hair.Deep.Fade(0)),
            (.62f, _hair.Deep.Fade(.42f)), (1, _hair.Deep.Fade(0))));
        Glaze(head, Ink.Between(new(0, -190), new(0, -125), (0, _hair.Light.Mix(Sky, .5f).Fade(.36f)), (1, _hair.Light.Fade(0))));
        Band(-24, 26, _hair.Shade.Fade(.45f));
        Band(0, 22, _hair.Light.Fade(.38f));

        // Follows Ring, shifted downwards by below, so both bands curve with the fringe's sheen.
        void Band(float below, float width, SKColor colour)
        {
            using SKPath band = Shape.Stroke(new([(-110, Ring(-110) + below), (0, Ring(0) + below), (110, Ring(110) + below)]), width,
                Profile.Swell);
            easel.Soft(band, colour, 7, SKBlendMode.SrcATop);
        }
    }

    void Glaze(SKPath area, Ink ink) => easel.Canvas.Fill(area, ink, 0, SKBlendMode.SrcATop);

    void Wisp()
    {
        float x = style.Parting;
        _locks.Draw(new Lock(7, [(x + 4, -158), (x + 10, -190), (x + 36, -204), (x + 66, -188)], .4f, .45f));
    }

    /// <summary>
    /// Works on copies, so the style's own locks are never shifted twice.
    /// </summary>
    static Lock[] Turned(Lock[] locks, Func<Vector2, Vector2> follow) =>
        [.. locks.Select(l => l with { Way = [.. l.Way.Select(d => d with { At = follow(d.At) })] })];

    /// <summary>Hair over the face turns with it; towards the chest it hangs free.</summary>
    Vector2 FollowFace(Vector2 p)
    {
        // Treats the face as round: the shift is full at x = 0, .6 of it at 92, and none from 115
        // outwards, where Max keeps the root from turning into NaN.
        float depth = MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / (115 * 115)));
        return p with { X = p.X + face.Turn * 19 * depth * (1 - Profile.Ease((p.Y - 60) / 160)) };
    }

    Vector2 FollowCrown(Vector2 p) => p with { X = p.X + face.Turn * 14 * Math.Max(0, 1 - Math.Abs(p.X) / 110) };
    /// <summary>
    /// Hair at the back moves against the turn, by at most 6 units for a turn of 1.
    /// </summary>
    Vector2 Away(Vector2 p) => p with { X = p.X - face.Turn * 6 * (1 - Profile.Ease(p.Y / 200)) };
}
