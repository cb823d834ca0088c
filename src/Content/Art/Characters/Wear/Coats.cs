/*
 * Builds the garments of the upper body as functions that add named drawings to a figure at chosen
 * depths. A garment seen from both sides, such as the long coat, is split into several drawings so
 * that the body can come between lining and front. Hanging cloth goes through Cloth.Drape and
 * Cloth.Draped, while fitted pieces are cut from a torso panel whose coordinates follow the body.
 * Measures start from the neck, shoulders or torso of the figure, and colours are looked up by
 * Dye.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Coats, capes and scarves.</summary>
static class Coats
{
    /// <summary>A waistcoat with two points.</summary>
    public static Garment Waistcoat(Dye dye = Dye.Accent) => f => f.Add(Depth.Torso, "waistcoat", e =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        // The patch goes down the side at 1, along the hem and up the side at 0. The hem dips to
        // 1.02 at .64 and .36, which makes the two points, and rises to .86 between them.
        Panel body = f.Body.Torso(0, .86f, 4);
        using SKPath cut = body.Patch([.. Panel.Along(1, 0, .84f), (.78f, .88f), (.64f, 1.02f, Bend.Sharp), (.5f, .86f, Bend.Sharp),
            (.36f, 1.02f, Bend.Sharp), (.22f, .88f), .. Panel.Along(0, .84f, 0)]);
        e.Cast(cut, 3, 10, 7, Cloth.Dusk.Fade(.5f));
        // The surface, damask and creases are painted for the whole torso panel, so the clip to
        // the cut is what gives them the waistcoat's shape.
        e.Within(cut, () =>
        {
            e.Surface(body, tone, .26f);
            e.Damask(body, tone);
            e.Seam(body, tone.Line, 1.8f, (.505f, .18f), (.505f, .9f));
            e.Crease(body, tone, .26f, .64f, .47f, .70f, .02f, 6);
            e.Crease(body, tone, .76f, .60f, .55f, .69f, .02f, 6);
        });
        // These points repeat the hem of the cut in the other direction; change both together or
        // the braid leaves the edge.
        e.Braid(body, gold, 3, (0, .84f), (.22f, .88f), (.36f, 1.02f, Bend.Sharp), (.5f, .86f, Bend.Sharp), (.64f, 1.02f, Bend.Sharp),
            (.78f, .88f), (1, .84f));
        e.Buttons(body, gold, .475f, .34f, .80f, 6, 5);
    });

    /// <summary>A long coat worn open: back, tails and the fronts with their lapels.</summary>
    /// <param name="wind">How far the hem is blown to the right.</param>
    public static Garment LongCoat(Dye dye = Dye.Main, Dye lining = Dye.Second, float length = 760, float flare = 250,
        float wind = 60) => f =>
    {
        f.Add(Depth.CoatInside, "coat inside", e =>
        {
            Panel torso = f.Body.Torso(0, 1, 2);
            // The lining hangs from the same height as the tails but takes .96 of the length, 730
            // for 760, to stay behind their hems. Wind moves the whole hem and stretches its right
            // side by half as much again.
            Vector2 hem = torso.At(.5f, .6f) + new Vector2(wind, length * .96f);
            Panel inside = Cloth.Drape(torso.At(0, .6f), torso.At(1, .6f), hem + new Vector2(-flare * .86f, -40),
                hem + new Vector2(flare * .9f + wind * .5f, -60), 6, 18, .2f, 56, .3f);
            e.Draped(inside, f.Colours[lining], cast: 0);
            using SKPath all = inside.Outline();
            // A dark veil over the lining, strongest at the waist and nearly gone at the hem, sets
            // it back in the shade of the body.
            e.Fill(all, torso.At(.5f, .6f), hem, (0, Cloth.Dusk.Fade(.85f)), (.65f, Cloth.Dusk.Fade(.4f)), (1, Cloth.Dusk.Fade(.05f)));
        });
        f.Add(Depth.Waist, "coat tails", e =>
        {
            Panel torso = f.Body.Torso(0, 1, 6);
            Vector2 hem = torso.At(.5f, .6f) + new Vector2(wind, length);
            // The two tails leave the front open. By default, measured from the waist centre, the
            // left hem runs from -220 to -69 and the right from 160 to 382, so the wind pushes the
            // gap to the right. The edge value names the side next to the opening: .95 for the
            // left tail, .05 for the right.
            Tail(e, f, dye, torso.At(0, .58f), torso.At(.24f, .61f), hem + new Vector2(-flare - wind * .5f, -70),
                hem + new Vector2(-flare * .30f - wind * .9f, -14), .95f, .4f);
            Tail(e, f, dye, torso.At(.77f, .61f), torso.At(1, .58f), hem + new Vector2(flare * .40f, -14),
                hem + new Vector2(flare + wind * 1.2f, -96), .05f, .1f);
        });
        f.Add(Depth.Waist, "coat", e => Fronts(e, f, f.Colours[dye], f.Colours[lining]));
    };

    static void Tail(Easel e, Figure f, Dye dye, Vector2 left, Vector2 right, Vector2 hemLeft, Vector2 hemRight, float edge, float phase)
    {
        Panel tail = Cloth.Drape(left, right, hemLeft, hemRight, 2.6f, 18, .16f, 30, phase);
        Tone gold = f.Colours[Dye.Gold];
        e.Draped(tail, f.Colours[dye], () =>
        {
            e.Border(tail, gold, .945f, .011f);
            e.Braid(tail, gold, 3, (edge, .02f), (edge, .3f), (edge, .6f), (edge, .94f));
            // The scrolls run beside the braid, three tenths of the way from the edge to the
            // middle: an edge of .95 puts them at .815, one of .05 at .185.
            e.Scrolls(new Trace(tail.Column(float.Lerp(edge, .5f, .3f), .14f, .86f)), gold, 10);
        });
    }

    static void Fronts(Easel e, Figure f, Tone tone, Tone lining)
    {
        Panel body = f.Body.Torso(0, .70f, 7);
        Tone gold = f.Colours[Dye.Gold];
        foreach (bool left in (ReadOnlySpan<bool>)[true, false])
        {
            // Both fronts are written for the side at 0 and U mirrors them, so .37 becomes .63 on
            // the other side. A horizontal position that skips U would land on the same side
            // twice.
            float U(float u) => left ? u : 1 - u;
            using SKPath front = body.Patch([(U(.37f), -.01f, Bend.Sharp), (U(.31f), .30f), (U(.27f), .62f),
                (U(.245f), 1.02f, Bend.Sharp), .. Panel.Along(U(0), 1.02f, 0)]);
            e.Cast(front, left ? 5 : -3, 6, 6, Cloth.Dusk.Fade(.6f));
            e.Within(front, () =>
            {
                e.Surface(body, tone, .13f);
                e.Crease(body, tone, U(.02f), .34f, U(.24f), .52f, .03f, 8);
                e.Crease(body, tone, U(.04f), .80f, U(.25f), .74f, .02f, 7);
            });
            Dot[] lapel = [(U(.37f), -.01f, Bend.Sharp), (U(.29f), .08f), (U(.12f), .19f, Bend.Sharp), (U(.19f), .26f, Bend.Sharp),
                (U(.14f), .30f, Bend.Sharp), (U(.23f), .52f), (U(.265f), .68f, Bend.Sharp), (U(.31f), .40f), (U(.36f), .16f)];
            e.Piece(lining, body.Place(lapel), 4, cast: 5);
            e.Scrolls(new(body.Place((U(.23f), .17f), (U(.235f), .33f), (U(.26f), .5f))), gold, 7);
            e.Buttons(body, gold, U(.2f), .72f, .92f, 3, 5);
            // The braid takes points 1 to 6 of the lapel, its outer edge with the notch, so it
            // follows along when the lapel is reshaped. The inner edge, points 7 and 8, stays
            // bare.
            e.Braid(body, gold, 2.6f, lapel[1], lapel[2], lapel[3], lapel[4], lapel[5], lapel[6]);
            e.Seam(body, tone.Line, 2.2f, (U(.265f), .66f), (U(.25f), .84f), (U(.245f), 1.02f));
        }
        // The outer sides are inked after both fronts, over the clipped surfaces, because the
        // patches themselves get no ink.
        e.Line(new Trace(body.Column(0)), 2, tone.Line);
        e.Line(new Trace(body.Column(1)), 2.2f, tone.Line);
    }

    /// <summary>A cape over one shoulder, carried by the wind.</summary>
    public static Garment HalfCape(Dye dye = Dye.Main, Dye lining = Dye.Second, Side side = Side.Right, float length = 540) => f =>
        f.Add(Depth.Mantle, "half cape", e =>
    {
        Vector2 n = f.Body.Neck;
        // The number behind Side serves as a sign, so the points are written once and s turns them
        // to the chosen shoulder.
        int s = (int)side;
        Tone gold = f.Colours[Dye.Gold];
        Vector2 joint = f.Body.Shoulder(side), seam = f.Body.ShoulderSeam(side, 8);
        Dot[] inner = [(n.X + s * 26, n.Y + 2), (n.X + s * 46, n.Y + 120), (n.X + s * 66, n.Y + length * .6f),
            (n.X + s * 96, n.Y + length * .95f)];
        Dot[] outer = [(n.X + s * 44, n.Y - 2), seam - new Vector2(0, 9), joint + new Vector2(s * 48, -10),
            (joint.X + s * 140, n.Y + length * .5f), (joint.X + s * 230, n.Y + length * .92f)];
        // A panel takes its left edge first, so inner and outer change places when the cape hangs
        // to the left. Lining and cape share these edges and differ in how the hem bows and in the
        // phase of the ripple, which keeps their folds out of step.
        var behind = new Panel(s > 0 ? inner : outer, s > 0 ? outer : inner) { Bow = (0, -22), Ripple = (3.5f, 16, .7f) };
        var cape = new Panel(s > 0 ? inner : outer, s > 0 ? outer : inner) { Bow = (14, 40), Ripple = (3.5f, 20, .2f) };
        e.Draped(behind, f.Colours[lining], cast: 0);
        e.Draped(cape, f.Colours[dye], () => e.Border(cape, gold, .915f, .018f), cast: 16);
        // The chain is a wide dark stroke with a narrower one on the same points, which leaves a
        // dark rim of 1.3 on either side. The gems follow because they cover its two ends.
        e.Line(7, gold.Line, (n.X - s * 72, n.Y + 84), (n.X - s * 20, n.Y + 78), (n.X + s * 44, n.Y + 38));
        e.Line(4.4f, gold.Base, (n.X - s * 72, n.Y + 84), (n.X - s * 20, n.Y + 78), (n.X + s * 44, n.Y + 38));
        e.Gem(new(n.X + s * 48, n.Y + 38), 9, 11, f.Colours[Dye.Gem], gold);
        e.Gem(new(n.X - s * 74, n.Y + 84), 7, 8, f.Colours[Dye.Gem], gold);
    });

    /// <summary>A long scarf. Its ends hang down, or fly in the wind.</summary>
    public static Garment Scarf(Dye dye = Dye.Second, Side? wind = null) => f =>
    {
        Vector2 n = f.Body.Neck;
        float x = n.X, y = n.Y, w = f.Body.Male ? 56 : 44;
        Tone tone = f.Colours[dye];
        // A hanging end falls on the side the face is turned away from.
        int back = f.Character.Face.Turn > 0 ? -1 : 1;
        // The hanging end is drawn around the neck as origin, while the flying ends use the
        // figure's own coordinates. For wind to the left those are mirrored about the neck by an
        // origin of 2 * x and a scale of -1: a point at x + 130 lands at 2x - (x + 130) = x - 130.
        if (wind is null) f.Add(Depth.Scarf, "scarf end", e => e.Placed(x, y, 0, back, 1, () =>
            e.Ribbon(tone, f.Colours[Dye.Gold], new(-w * .75f, 6), new(-w * .95f, 10), (w * .9f, 30), (w * 1.2f, 110), (w * 1.06f, 190),
                (w * 1.24f, 270))));
        else f.Add(Depth.Cloak, "scarf ends", e => e.Placed(wind == Side.Left ? 2 * x : 0, 0, 0, (int)wind, 1, () =>
        {
            e.Ribbon(tone, f.Colours[Dye.Gold], new(-30, 30), new(-62, 34), (x + 30, y), (x + 130, y + 22), (x + 216, y + 120),
                (x + 240, y + 236), (x + 286, y + 330), (x + 338, y + 410));
            e.Ribbon(tone, f.Colours[Dye.Gold], new(-6, 44), new(-40, 62), (x + 20, y - 18), (x + 120, y - 12), (x + 222, y + 44),
                (x + 286, y + 108), (x + 268, y + 128), (x + 330, y + 122), (x + 392, y + 160), (x + 430, y + 226));
        }));
        // The turns are drawn for a width of 56. At 44 they shrink to about .79 across but only
        // .96 in height, so a slim neck still gets a thick scarf.
        f.Add(Depth.Scarf, "scarf", e => e.Placed(x, y, 0, (int)(wind ?? Side.Right) * w / 56, .8f + w / 280, () =>
        {
            // The lower turn comes first and the upper one overlaps it; its shadow then falls on
            // the turn below.
            Wind(e, tone, [(-58, -4), (-72, 22), (-44, 58), (-4, 76), (44, 52), (74, 18), (58, -8), (0, 10)],
                (-60, 22), (-8, 54), (58, 20));
            Wind(e, tone,
                [(-44, -32, Bend.Sharp), (-64, -10), (-48, 18), (4, 40), (52, 22), (66, -12), (44, -34, Bend.Sharp), (26, -12), (-12, -8)],
                (-52, -12), (-6, 18), (56, -6));
        }));
    };

    /// <summary>One turn of a scarf round the neck, with the folds that sag in it.</summary>
    static void Wind(Easel e, Tone tone, Dot[] outline, params Dot[] fold) => e.Piece(tone, outline, 7, cast: 8, inner: () =>
    {
        // One line through the fold points carries the four strokes: a broad shade with a thin ink
        // line on it, then a dark and a light stroke set off to opposite sides, so the fold reads
        // as a ridge.
        var sag = new Trace(fold, 4);
        e.Line(sag.Part(0, .8f), 9, tone.Shade);
        e.Line(sag.Part(0, .7f), 1.7f, tone.Line.Fade(.85f));
        e.Line(sag.Offset(.4f, 1, _ => -11), 6, tone.Deep.Fade(.7f));
        e.Line(sag.Offset(.05f, .55f, _ => 9), 3.4f, tone.Light.Fade(.6f));
    });

    /// <summary>A full cloak behind the figure.</summary>
    public static Garment Cloak(Dye dye = Dye.Main, Dye lining = Dye.Second, float length = 1180, float flare = 330, float wind = 70) =>
        f => f.Add(Depth.Cloak, "cloak", e =>
    {
        Vector2 n = f.Body.Neck;
        float shoulder = (f.Body.Male ? 116 : 92) * f.Body.Build;
        Vector2 hem = n + new Vector2(wind, length);
        // What shows behind the figure is mostly lining; the cloak's outer colour appears in the
        // two strips laid along its sides below.
        Panel inside = Cloth.Drape(n + new Vector2(-shoulder, 62), n + new Vector2(shoulder, 62), hem + new Vector2(-flare, -70),
            hem + new Vector2(flare + wind, -110), 7, 20, .24f, 70, .4f);
        e.Draped(inside, f.Colours[lining], () => e.Border(inside, f.Colours[Dye.Gold], .955f, .008f), cast: 0);
        using SKPath all = inside.Outline();
        e.Fill(all, n, hem, (0, Cloth.Dusk.Fade(.8f)), (.6f, Cloth.Dusk.Fade(.42f)), (1, Cloth.Dusk.Fade(.1f)));
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            // These sums repeat the top and hem corners of the lining, with the wind added on the
            // right alone. Change them together, or the strips come away from the cloth.
            Vector2 edge = n + new Vector2(s * shoulder, 62), foot = hem + new Vector2(s * flare + (s > 0 ? wind : 0), s > 0 ? -110 : -70);
            // A strip is 34 wide at the top and 136 at the foot. It reaches 8 and then 26 beyond
            // the edge, and the rest lies inwards, which is why the offsets swap with the side.
            Panel fold = Cloth.Drape(s < 0 ? edge - new Vector2(8, 0) : edge - new Vector2(26, 0),
                s < 0 ? edge + new Vector2(26, 0) : edge + new Vector2(8, 0), foot - new Vector2(s < 0 ? 26 : 110, 0),
                foot + new Vector2(s < 0 ? 110 : 26, 0), 1.6f, 12, .24f, 12, .3f);
            e.Draped(fold, f.Colours[dye], () => e.Border(fold, f.Colours[Dye.Gold], .955f, .008f));
        }
    });

    /// <summary>The back of a sister's veil.</summary>
    public static Garment VeilBehind() => f => f.Add(Depth.HairBehind, "veil", e => f.AtHead(e, () =>
    {
        using SKPath cloth = Shape.Closed((-112, -30), (-132, 180, Bend.Sharp), (0, 220), (132, 180, Bend.Sharp), (112, -30), (0, -120));
        e.Fill(cloth, f.Colours[Dye.Dark].Deep);
    }));

    /// <summary>Thick fur round the neck and shoulders.</summary>
    public static Garment Fur(Dye dye = Dye.White) => f => f.Add(Depth.Scarf, "fur", e =>
    {
        Vector2 n = f.Body.Neck;
        Tone tone = f.Colours[dye];
        float w = (f.Body.Male ? 138 : 106) * f.Body.Build;
        // The fixed seed gives the same tufts each time the fur is drawn. The order of the calls
        // to random matters too: one more call in the loop changes the tufts after it.
        var random = new Random(5);
        // Tufts from the outside in, so that each row lies on the one below it.
        foreach (var (reach, count, shade) in ((float, int, float)[])[(.8f, 19, .8f), (.6f, 15, .3f), (.38f, 12, 0)])
        {
            for (int i = 0; i < count; i++)
            {
                // Tufts are laid from both ends towards the middle, so the front ones end on top:
                // a count of 5 gives the places 0, 4, 1, 3, 2. The angle goes from 196 degrees,
                // left and slightly up, through 90 below the chin to -16 on the right, which
                // leaves the nape open.
                float share = (i % 2 == 0 ? i / 2 : count - 1 - i / 2) / (count - 1f), angle = float.DegreesToRadians(196 - 212 * share);
                Vector2 way = new(MathF.Cos(angle), MathF.Sin(angle) * .7f), root = n + new Vector2(0, 8) + way * w * (reach - .1f);
                // A tuft points outwards with some sideways chance, up to .25 either way, and .35
                // is added downwards so that it hangs.
                Vector2 tip = root + (way + new Vector2(random.NextSingle() * .5f - .25f, .35f)) * (36 + random.Next(16));
                Tuft(e, new([root, Vector2.Lerp(root, tip, .5f) - new Vector2(0, 6), tip], 2), tone, shade);
            }
        }
    });

    static void Tuft(Easel e, Trace way, Tone tone, float shade)
    {
        // The width of a tuft along its length. The power of .55 moves what Arc gives at .5 to
        // about .28, so the tuft is fullest nearer its root.
        static float Plump(float t) => MathF.Pow(Profile.Arc(MathF.Pow(t, .55f)), .9f);
        using SKPath tuft = Shape.Stroke(way, 36, Plump);
        e.Cast(tuft, 1, 4, 3, tone.Deep.Fade(.45f));
        e.Fill(tuft, way.At(0), way.At(1), (0, tone.Light.Mix(tone.Shade, shade)), (1, tone.Base.Mix(tone.Shade, shade * .8f + .2f)));
        // The hairs use the same Plump as the outline, so they draw together with it where it
        // narrows.
        foreach (float across in (ReadOnlySpan<float>)[-18, 3, 18])
            e.Line(way.Offset(.4f, 1, t => across * Plump(t)), 1.3f, across == 3 ? tone.Shade : tone.Line.Fade(.3f + shade * .6f));
    }

    /// <summary>A strap across the chest.</summary>
    public static Garment Baldric(Dye dye = Dye.Leather) => f => f.Add(Depth.Waist, "baldric", e =>
    {
        Panel body = f.Body.Torso(0, .72f, 6, sag: 0);
        // The strap's first edge is the lower one, so across it 0 is below and 1 above, while its
        // length runs from the shoulder at 0 to the opposite hip at 1.
        var strap = new Panel(body.Place((0, .105f), (.36f, .5f), (1, .97f)), body.Place((0, .065f), (.44f, .44f), (1, .89f)));
        using SKPath outline = strap.Outline();
        e.Cast(outline, 2, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(strap, f.Colours[dye], .3f, dusk: 0);
        e.Ink(strap, f.Colours[dye]);
        Tone gold = f.Colours[Dye.Gold];
        e.Buttons(strap, gold, .5f, .12f, .9f, 9, 2.2f);
        // A closed loop around a short stretch of the strap makes the buckle. It goes from -.1 to
        // 1.1 across, so it stands out a little on both sides.
        e.Braid(strap, gold, 3.4f, (-.1f, .42f, Bend.Sharp), (1.1f, .42f, Bend.Sharp), (1.1f, .5f, Bend.Sharp), (-.1f, .5f, Bend.Sharp),
            (-.1f, .42f));
    });

    /// <summary>Fringed shoulder pieces.</summary>
    public static Garment Epaulettes(Dye dye = Dye.Main, params Side[] sides) => f =>
    {
        // Each side gets a drawing of its own, with the side in its name; with no sides given,
        // nothing is added.
        foreach (Side side in sides) f.Add(Depth.Shoulders, $"epaulette {side}", e =>
        {
            Vector2 p = f.Body.Shoulder(side) + new Vector2((int)side * 8, -24);
            Tone gold = f.Colours[Dye.Gold];
            e.Placed(p.X, p.Y, 0, (int)side, 1, () =>
            {
                for (int i = 0; i < 10; i++)
                {
                    // The terms in Math.Abs round off the fringe: thread 4 ends lowest, at about
                    // 50, and the last one at about 35. The shoulder piece is painted afterwards
                    // and hides the tops.
                    Dot[] thread = [(-34 + i * 7.4f, 2 + Math.Abs(i - 3) * 1.2f), (-36 + i * 8.6f, 20 + (3.4f - Math.Abs(i - 4)) * 2),
                        (-37 + i * 9.2f, 40 + (3.4f - Math.Abs(i - 4)) * 3)];
                    e.Line(new Trace(thread, 3), 8.4f, gold.Line, Profile.Taper(.05f, .2f));
                    e.Line(new Trace(thread, 3), 5.8f, i % 2 == 0 ? gold.Base : gold.Shade, Profile.Taper(.05f, .2f));
                }
                e.Piece(f.Colours[dye], [(-84, -26), (-30, -22), (24, -6), (40, 14), (6, 16), (-40, 8), (-86, -8)], 4, cast: 3,
                    inner: () => e.Line(3.4f, gold.Base, (-80, -16), (-30, -8), (28, 6)));
                e.Bead(new(-72, -14), 5, gold);
            });
        });
    };
}
