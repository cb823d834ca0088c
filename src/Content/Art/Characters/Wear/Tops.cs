/*
 * Builds garments for trunk, neck, waist and arms as functions of the figure: a public method
 * captures dyes and sizes and returns a Garment, which registers painters with f.Add under a depth
 * and a name, or with f.AddSleeve for an arm. A painter shapes a Panel from the body's
 * measurements and then addresses it by fractions, u from side to side with .5 in the middle, v
 * from top to bottom. Paint laid later covers paint laid earlier, so shadows come first, then
 * cloth, then folds and trim, with stones near the end. The private methods paint parts that the
 * public ones combine.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Bodices, collars, belts and sleeves.</summary>
static class Tops
{
    /// <summary>
    /// The order is also the paint order where one painter handles both sides, as in Mantle: the
    /// left half is laid after the right and covers it where they meet.
    /// </summary>
    static readonly Side[] BothSides = [Side.Right, Side.Left];

    /// <summary>A fitted jacket with a coloured front and cords across the chest.</summary>
    public static Garment Jacket(Dye dye = Dye.Main, Dye? front = Dye.Second, bool cords = true) => f => f.Add(Depth.Torso, "jacket", e =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        // The belt spans .585 to .665 on this same scale, so a jacket ending at .68 still shows a
        // narrow strip below it, while the sash, down to .69, covers the hem.
        Panel body = f.Body.Torso(0, .68f, 2);
        using SKPath outline = body.Outline();
        e.Surface(body, tone, .2f, dusk: .12f);
        // Shading, seams, front and cords are held inside the jacket's outline, so strokes that
        // run to or past the hem are cut there.
        e.Within(outline, () =>
        {
            // The breast shading goes down before the seams and the front, which must lie over it.
            if (!f.Body.Male) Bust(e, body, tone);
            // The two seams mirror each other about the middle and close in downwards: u .17 and
            // .83 at v .46, then .24 and .76 at the hem.
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) e.Seam(body, tone.Line.Fade(.8f), 1.8f, (.5f + s * .33f, .46f),
                (.5f + s * .28f, .8f), (.5f + s * .26f, 1));
            if (front is { } colour) Front(e, body, f.Colours[colour], gold);
            // Cords need no coloured front. Scrolls stand in for them only when cords are off and
            // there is a front to flank; with neither, the seams alone remain.
            if (cords) Cords(e, body, gold);
            else if (front is not null)
                foreach (int s in (ReadOnlySpan<int>)[-1, 1])
                    e.Scrolls(new(body.Place((.5f + s * .22f, .16f), (.5f + s * .18f, .5f), (.5f + s * .15f, .84f))), gold, 8);
        });
        // Inked after the clipped block has ended, so the stroke keeps its full width across the
        // edge.
        e.Ink(body, tone, 2.2f);
    });

    /// <summary>
    /// The front narrows from u .35 to .65 at the top to .44 to .56 at the hem. The two braids
    /// repeat the side points of this patch, so the patch and both braids must be changed together
    /// or the braid leaves the edge.
    /// </summary>
    static void Front(Easel e, Panel body, Tone tone, Tone gold)
    {
        using SKPath panel = body.Patch((.35f, 0, Bend.Sharp), (.39f, .5f), (.44f, 1, Bend.Sharp), (.56f, 1, Bend.Sharp), (.61f, .5f),
            (.65f, 0, Bend.Sharp));
        // Paired stops keep both sides flat with a short blend between: base up to the middle,
        // shade from .62 of the way, which is about u .534.
        e.Fill(panel, body.At(.36f, .4f), body.At(.64f, .4f), (0, tone.Base), (.5f, tone.Base), (.62f, tone.Shade), (1, tone.Shade));
        e.Braid(body, gold, 3.6f, (.35f, 0), (.39f, .5f), (.44f, 1));
        e.Braid(body, gold, 3.6f, (.65f, 0), (.61f, .5f), (.56f, 1));
        e.Buttons(body, gold, .5f, .36f, .92f, 6, 4.6f);
    }

    /// <summary>
    /// Paints five pairs of cords from the edges of the front outwards, each finished with a bead.
    /// It uses the same u and v as Front, so the two stay aligned on one panel.
    /// </summary>
    static void Cords(Easel e, Panel body, Tone gold)
    {
        for (int k = 0; k < 5; k++)
        {
            // The start follows the narrowing front: at k = 0 it is .135 from the middle at v .24,
            // at k = 4 it is .079 at v .74, close to the braided edge both times. The outer ends
            // draw in less, from .27 to .238.
            float v = .24f + k * .125f, end = .27f - k * .008f, start = .135f - k * .014f;
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                // The middle point lies lower than both ends, so the cord sags a little.
                e.Braid(body, gold, 2.6f, (.5f + s * start, v), (.5f + s * (start + end) / 2, v + .012f), (.5f + s * end, v - .006f));
                // Set slightly beyond the cord and painted after it, so the bead finishes the tip.
                e.Bead(body.At(.5f + s * (end + .018f), v - .01f), 3.6f, gold);
            }
        }
    }

    /// <summary>The light on the breast, and the shadow in which cloth falls from it.</summary>
    static void Bust(Easel e, Panel body, Tone tone)
    {
        using SKPath below = body.Patch((0, .46f, Bend.Sharp), (.22f, .575f), (.5f, .55f), (.78f, .575f), (1, .44f, Bend.Sharp),
            (1, .74f, Bend.Sharp), (.78f, .68f, Bend.Sharp), (.72f, .76f, Bend.Sharp), (.62f, .65f), (.34f, .65f, Bend.Sharp),
            (.27f, .74f, Bend.Sharp), (.2f, .65f, Bend.Sharp), (0, .62f, Bend.Sharp));
        // The shadow goes down first, and the lights are laid over it.
        e.Soft(below, tone.Shade.Mix(tone.Deep, .2f).Fade(.8f), 1.6f);
        // The lights are not mirrored: they lie .26 and .18 from the middle, both shifted towards
        // low u, which agrees with Front, where the high-u half is the shaded one.
        foreach (float u in (ReadOnlySpan<float>)[.24f, .68f])
        {
            using SKPath light = Shape.Ellipse(body.At(u, .4f).X, body.At(u, .4f).Y, 24, 20);
            e.Soft(light, tone.Light.Fade(.5f), 9);
        }
    }

    /// <summary>A corset, laced in front, over a blouse whose ruffle leaves the shoulders free.</summary>
    public static Garment Corset(Dye dye = Dye.Main, Dye blouse = Dye.White) => f => f.Add(Depth.Torso, "corset", e =>
    {
        Tone tone = f.Colours[dye], cloth = f.Colours[blouse], gold = f.Colours[Dye.Gold];
        // The three panels overlap on the torso's scale. The corset's rim, at v .44 to .53 of a
        // panel ending at .70, falls at about .31 to .37, while the blouse runs from .235 to .5,
        // so no gap opens between them.
        Panel body = f.Body.Torso(0, .70f, 2), top = f.Body.Torso(.235f, .5f, 2), neckline = f.Body.Torso(.185f, .255f, 1);
        e.Surface(top, cloth, .2f);
        foreach (float u in (ReadOnlySpan<float>)[.1f, .22f, .36f, .64f, .78f, .9f]) e.Crease(top, cloth, u, .05f, u, .5f, 0, 4);
        e.Ink(top, cloth);
        // Rises to .44 on either side and dips to .53 in the middle. The same points cut the
        // corset and guide its braid; the cut drops the two end points because Panel.Along
        // supplies the sides from .5 down.
        Dot[] rim = [(0, .50f), (.25f, .44f), (.5f, .53f, Bend.Sharp), (.75f, .44f), (1, .50f)];
        using SKPath corset = body.Patch([.. rim[1..^1], .. Panel.Along(1, .5f, 1), (.5f, 1.06f), .. Panel.Along(0, 1, .5f)]);
        // The vertical offset is negative, unlike the other shadows here, so this one shows above
        // the rim, on the blouse.
        e.Cast(corset, 1, -2, 3, Cloth.Dusk.Fade(.4f));
        // The corset's panel begins at the top of the torso, so without this clip its surface
        // would paint over the blouse and shoulders.
        e.Within(corset, () =>
        {
            e.Surface(body, tone, .24f);
            e.Damask(body, tone, 26);
            // Each seam leans towards the middle and eases back: u .14 becomes about .183 at v .75
            // and .169 at v 1.05.
            foreach (float u in (ReadOnlySpan<float>)[.14f, .32f, .68f, .86f]) e.Seam(body, gold.Shade, 2, (u, .4f),
                (u + (.5f - u) * .12f, .75f), (u + (.5f - u) * .08f, 1.05f));
        });
        // Six crosses of lacing. They start .06 apart and drop .055 each, so neighbours almost
        // touch; the last ends at v .925.
        for (int i = 0; i < 6; i++)
        {
            float v = .57f + i * .06f;
            e.Seam(body, gold.Base, 2.2f, (.44f, v), (.56f, v + .055f));
            e.Seam(body, gold.Base, 2.2f, (.56f, v), (.44f, v + .055f));
        }
        e.Braid(body, gold, 3.4f, rim);
        e.Ink(body.Part(.5f, 1), tone);
        // At v 0 the ruffle matches the neckline, and by v 1 it is .04 wider on each side, so it
        // flares from a fixed upper edge.
        Panel ruffle = new(v => neckline.At(-.04f * v, v), v => neckline.At(1 + .04f * v, v)) { Bow = (20, 26), Ripple = (9, 3, .2f) };
        // The lace goes down before the ruffle, so the cloth covers it where they overlap.
        e.Lace(ruffle, f.Colours[Dye.White], 20, 7);
        e.Draped(ruffle, cloth, () => e.Band(ruffle, gold, 0, .1f), cast: 5);
        // The stone moves with the turn of the face, .07 of the ruffle's width for a turn of 1.
        e.Gem(ruffle.At(.5f + f.Character.Face.Turn * .07f, .3f), 6, 8, f.Colours[Dye.Gem], gold);
    });

    public static Garment Collar(Dye dye = Dye.Main, float height = 32) => f => f.Add(Depth.Collar, "collar", e =>
    {
        Vector2 n = f.Body.Neck;
        // Only the male width follows the build; otherwise it is a fixed 28 to each side of the
        // neck.
        float w = f.Body.Male ? 38 * f.Body.Build : 28;
        Tone tone = f.Colours[dye];
        // Lists one side from top to bottom, leaning outwards by 5 and then 15. Both sides use it
        // with opposite signs, so the collar is symmetrical about the neck.
        Dot[] Edge(int s) => [(n.X + s * w, n.Y - height), (n.X + s * (w + 5), n.Y - height * .42f), (n.X + s * (w + 15), n.Y + 13)];
        var collar = new Panel(Edge(-1), Edge(1)) { Bow = (13, 18) };
        // It stands open at the throat.
        float middle = .5f + f.Character.Face.Turn * .06f;
        using SKPath cut = collar.Patch([(0, 0, Bend.Sharp), (middle - .13f, .02f, Bend.Sharp), (middle, .56f, Bend.Sharp),
            (middle + .13f, .02f, Bend.Sharp), .. Panel.Along(1, 0, 1), (.82f, 1), (.5f, 1), (.18f, 1), .. Panel.Along(0, 1, 0)]);
        // The clip removes a notch from the top down to v .56, so the surface, band and ink below
        // can treat the collar as whole.
        e.Within(cut, () =>
        {
            e.Surface(collar, tone, .3f, dusk: 0);
            e.Band(collar, f.Colours[Dye.Gold], 0, .1f);
            e.Ink(collar, tone, top: true);
        });
        // The ink follows the uncut panel, so the notch needs its own line. Its points must match
        // those of the cut.
        e.Seam(collar, tone.Line, 1.8f, (middle - .13f, .02f), (middle, .56f, Bend.Sharp), (middle + .13f, .02f));
        e.Seam(collar, tone.Line.Fade(.8f), 1.6f, (middle, .56f), (middle, 1));
    });

    /// <summary>Lace at the throat, held by a stone.</summary>
    public static Garment Cravat(Dye dye = Dye.White) => f => f.Add(Depth.Collar, "cravat", e =>
    {
        Vector2 n = f.Body.Neck + new Vector2(f.Character.Face.Turn * 5, 18);
        Tone tone = f.Colours[dye];
        // Runs from the lowest tier to the highest so that each tier lies over the one below.
        // Tiers start 22 apart and are 27 tall, which leaves an overlap of 5.
        for (int i = 2; i >= 0; i--)
        {
            // Half-widths shrink from 29 to about 24.4 and 19.7. The turn shifts lower tiers
            // further, so the fall leans with the face.
            float x = n.X + f.Character.Face.Turn * 6 * i, y = n.Y + i * 22, w = 29 * (1 - .16f * i);
            Panel ruffle = Cloth.Drape(new(x - w * .3f, y), new(x + w * .3f, y), new(x - w, y + 27), new(x + w, y + 27), 3, 3, .1f, 9);
            e.Lace(ruffle, tone, 7, 5);
            e.Draped(ruffle, tone, cast: 4, folds: .6f);
        }
        e.Gem(n, 8, 10, f.Colours[Dye.Gem], f.Colours[Dye.Gold]);
    });

    public static Garment Belt(Dye dye = Dye.Leather, bool chain = true) => f => f.Add(Depth.Waist, "belt", e =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        Panel belt = f.Body.Torso(.585f, .665f, 4, 8);
        using SKPath outline = belt.Outline();
        e.Cast(outline, 1, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(belt, tone, .3f, gloss: 0, dusk: 0);
        e.Band(belt, gold, 0, .14f);
        e.Band(belt, gold, .86f, 1);
        e.Ink(belt, tone, top: true);
        if (chain)
        {
            // Seventeen beads give sixteen equal steps. The term 4t(1 - t) is 0 at both ends and 1
            // at t = .5, so the ninth bead hangs the full 32 below the straight line.
            Vector2 a = belt.At(.1f, 1), b = belt.At(.62f, 1);
            for (int i = 0; i < 17; i++)
            {
                float t = i / 16f;
                e.Bead(Vector2.Lerp(a, b, t) + new Vector2(0, 32 * 4 * t * (1 - t)), 2.7f, gold);
            }
        }
        e.Gem(belt.At(.5f, .5f), 10, 12, f.Colours[Dye.Gem], gold);
    });

    /// <param name="puff">How far the sleeve swells at the shoulder.</param>
    public static Garment Sleeves(Dye dye = Dye.Main, float puff = 0, float grow = 4, bool lace = false, float end = 1) => f =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        // Lace overrides the requested end: the cloth stops at .93 to leave room at the wrist.
        float hem = lace ? .93f : end;
        foreach (Side side in BothSides)
        {
            // The panel is built once per arm and shared by both painters. Bunching adds about ten
            // ripples along its length, full at v .5, down to about a third .13 away from there,
            // and returning after .7; grow scales them, so a closer sleeve ripples less.
            Panel arm = f.Body.Arm(side, grow, 0, hem, v => Bunching(v) * grow * .22f);
            // AddSleeve gets two painters: one for the whole sleeve, one for the lower part alone.
            // Both finish with Wrist, so the cuff looks the same in either.
            f.AddSleeve(side, "sleeve", e =>
            {
                Tube(e, arm, tone, .16f);
                Wrinkles(e, f.Body, side, arm, tone);
                // The puff covers the first .27 of the arm and is laid over the wrinkled tube,
                // whose top it hides.
                if (puff > 0) Puff(e, f.Body.Arm(side, 5, 0, .27f, v => puff * MathF.Pow(Profile.Arc(v), .8f)), tone, gold);
                Wrist(e);
            }, e =>
            {
                // A sleeve that ends at .7 or higher has no separate lower part and no cuff.
                if (hem > .7f) Tube(e, arm.Part(.6f, 1), tone, .3f);
                Wrist(e);
            });

            void Wrist(Easel e)
            {
                if (lace) LaceCuff(e, f.Body, side, f.Colours[Dye.White]);
                // Laid after the lace, so it covers the lace's upper edge. It takes the last .12
                // before the hem and stands 3 wider at its upper edge than at the lower, as a
                // turned-back cuff does.
                if (hem > .7f) Cuff(e, f.Body.Arm(side, grow + 3, hem - .12f, hem, v => 3 * (1 - v)), tone, gold);
            }
        }
    };

    /// <param name="free">From here on it stands free of the body, and throws a shadow.</param>
    static void Tube(Easel e, Panel arm, Tone tone, float free)
    {
        using SKPath loose = arm.Outline(free);
        // Only the part from free onwards throws a shadow; the cloth above it lies against the
        // body.
        e.Cast(loose, 2, 7, 5, Cloth.Dusk.Fade(.36f));
        e.Surface(arm, tone, .28f, dusk: 0);
        e.Ink(arm, tone, 2.1f, open: true);
    }

    /// <summary>A sleeve is no tube: it swells and sinks where it gathers, at the elbow and above the cuff.</summary>
    static float Bunching(float v) => MathF.Sin(v * 62) * (MathF.Exp(-MathF.Pow((v - .5f) / .13f, 2)) + Profile.Ease((v - .7f) / .1f));

    /// <summary>Turned back, and embroidered.</summary>
    static void Cuff(Easel e, Panel cuff, Tone tone, Tone trim)
    {
        e.Surface(cuff, tone, .28f, dusk: 0);
        // The scrolls stop .06 short of both sides and run between the two bands.
        e.Scrolls(new Trace(cuff.Row(.48f, .06f, .94f)), trim, 7.5f);
        e.Band(cuff, trim, 0, .12f);
        e.Band(cuff, trim, .86f, 1);
        e.Ink(cuff, tone);
    }

    /// <summary>Cloth is pulled from the armpit, and gathers in the hollow of the elbow.</summary>
    static void Wrinkles(Easel e, Body body, Side side, Panel arm, Tone tone)
    {
        // These are panel sides, 0 or 1. The armpit is at 1 on the left arm and 0 on the right;
        // the hollow of the elbow shares that side unless the arm creases outside.
        float pit = side == Side.Left ? 1 : 0, hollow = new ArmShape(body, side, 0).CreasesOutside ? 1 - pit : pit;
        // Measures a share inwards from the given side, so one set of numbers serves both arms:
        // From(0, .03) is .03 and From(1, .03) is .97.
        float From(float edge, float share) => float.Lerp(edge, 1 - edge, share);
        e.Crease(arm, tone, From(pit, .03f), .20f, From(pit, .55f), .31f, -.01f);
        e.Crease(arm, tone, From(pit, .03f), .27f, From(pit, .40f), .38f, -.01f, 5);
        // Three folds fan out from the elbow: they begin close together, at v .486, .513 and .546,
        // and end apart at .43, .52 and .63.
        foreach (var (end, reach) in ((float, float)[])[(.43f, .55f), (.52f, .45f), (.63f, .6f)])
            e.Crease(arm, tone, From(hollow, .02f), float.Lerp(.51f, end, .3f), From(hollow, reach), end, 0, 6);
        e.Crease(arm, tone, From(hollow, .95f), .74f, From(hollow, .4f), .81f, .01f, 5);
    }

    static void Puff(Easel e, Panel puff, Tone tone, Tone trim)
    {
        using SKPath outline = puff.Outline();
        e.Cast(outline, 2, 6, 5, Cloth.Dusk.Fade(.5f));
        e.Surface(puff, tone, .3f, dusk: .1f);
        foreach (float u in (ReadOnlySpan<float>)[.18f, .36f, .54f, .72f, .88f])
        {
            // Pleats gather towards the middle at the bottom: u .18 starts at about .218, swings
            // out to .164 and ends at .18.
            var pleat = new Trace(puff.Place((u + (.5f - u) * .12f, .96f), (u - (.5f - u) * .05f, .66f), (u, .36f)), 3);
            e.Line(pleat, 7, tone.Shade, Profile.RunOut);
            e.Line(pleat, 1.6f, tone.Line.Fade(.8f), Profile.RunOut);
        }
        e.Ink(puff, tone, 2.1f, top: true);
        // Painted last, from .92 to 1.02, so it hides the pleats' starts at .96.
        e.Band(puff, trim, .92f, 1.02f);
    }

    static void LaceCuff(Easel e, Body body, Side side, Tone tone)
    {
        // The direction from elbow to wrist is made a unit vector, so the two points must differ,
        // or the division gives NaN. Turned a quarter, it gives the width.
        Vector2 wrist = body.Wrist(side), way = Vector2.Normalize(wrist - body.Elbow(side)), across = new(way.Y, -way.X);
        // The lace begins 28 before the wrist and ends 12 beyond it, widening from 14 to 27 on
        // each side.
        Vector2 from = wrist - way * 28, to = wrist + way * 12;
        e.Draped(Cloth.Drape(from - across * 14, from + across * 14, to - across * 27, to + across * 27, 4, 5, .5f, 6), tone, cast: 3);
    }

    /// <summary>Sleeves that hang wide below the elbow.</summary>
    public static Garment BellSleeves(Dye dye = Dye.Main, Dye lining = Dye.Second, float width = 46) => f =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        foreach (Side side in BothSides)
        {
            // No width is added down to v .5; then it grows to about 18.7 at .75 and the full 46
            // at 1. Math.Max matters: a negative base with the power 1.3 would give NaN.
            Panel arm = new ArmShape(f.Body, side, 5).Between(0, .99f, v => width * MathF.Pow(Math.Max(0, v * 2 - 1), 1.3f), hangs: true);
            f.AddSleeve(side, "sleeve", e =>
            {
                Bell(e, arm);
                e.Crease(arm, tone, side == Side.Left ? .97f : .03f, .2f, .5f, .33f, -.01f);
            }, e => Bell(e, arm.Part(.62f, 1)));

            // Both painters call this. Only the tube varies; lining, creases and hem are measured
            // on the full arm. The creases stay between .64 and .92, inside the lower part that
            // begins at .62.
            void Bell(Easel e, Panel cloth)
            {
                Vector2 a = arm.At(0, 1), b = arm.At(1, 1), on = Vector2.Normalize(f.Body.Wrist(side) - f.Body.Elbow(side));
                // The lining spans the sleeve's mouth, bulging 20 outwards and 9 back. It is laid
                // before the tube, which covers the inner part and leaves the opening visible.
                e.Piece(f.Colours[lining], [new(a, Bend.Sharp), (a + b) / 2 + on * 20, new(b, Bend.Sharp), (a + b) / 2 - on * 9], 9);
                Tube(e, cloth, tone, .16f);
                foreach (float u in (ReadOnlySpan<float>)[.3f, .62f]) e.Crease(arm, tone, u, .92f, u + .06f, .64f, 0, 9);
                e.Scrolls(new Trace(arm.Row(.94f, .05f, .95f)), gold, 7);
                e.Band(arm, gold, .985f, 1);
            }
        }
    };

    /// <summary>Cloth wound round the waist, its ends hanging at the side.</summary>
    public static Garment Sash(Dye dye = Dye.Second, Side side = Side.Left) => f => f.Add(Depth.Waist, "sash", e =>
    {
        Tone tone = f.Colours[dye];
        Panel wrap = f.Body.Torso(.565f, .69f, 6, 16);
        Vector2 knot = wrap.At(side == Side.Left ? .1f : .9f, .5f);
        float s = (int)side;
        // Both tails go down before the wrap, which hides where they begin. They end 330 and 250
        // below the knot, so they hang unevenly.
        e.Ribbon(tone, f.Colours[Dye.Gold], new(-s * 30, 4), new(-s * 46, 6), (knot.X, knot.Y), (knot.X + s * 26, knot.Y + 110),
            (knot.X + s * 20, knot.Y + 220), (knot.X + s * 46, knot.Y + 330));
        e.Ribbon(tone, f.Colours[Dye.Gold], new(-s * 26, 4), new(-s * 40, 8), (knot.X + s * 6, knot.Y), (knot.X + s * 56, knot.Y + 90),
            (knot.X + s * 62, knot.Y + 170), (knot.X + s * 92, knot.Y + 250));
        using SKPath outline = wrap.Outline();
        e.Cast(outline, 1, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(wrap, tone, .3f, dusk: 0);
        // The folds spread as they leave the knot: starts at v .3 and .62 end at .2 and .68.
        foreach (float v in (ReadOnlySpan<float>)[.3f, .62f]) e.Crease(wrap, tone, .5f + s * .48f, v, .5f - s * .4f, v * 1.5f - .25f, .08f);
        e.Ink(wrap, tone, top: true);
        // The ribbons already serve as tails, so the bow has none. The stone is placed at zero
        // because it is drawn in the bow's own coordinates.
        e.Bow(knot.X, knot.Y, .85f, s * 24, tone, tails: false, () => e.Gem(Vector2.Zero, 6, 7, f.Colours[Dye.Gem], f.Colours[Dye.Gold]));
    });

    /// <summary>A ribbon round a bare neck.</summary>
    public static Garment Choker(Dye dye = Dye.Dark) => f => f.Add(Depth.Collar, "choker", e =>
    {
        Vector2 n = f.Body.Neck;
        e.Line(11, f.Colours[dye].Line, (n.X - 27, n.Y - 14), (n.X, n.Y - 4), (n.X + 27, n.Y - 15));
        // Laid over a line of 11, this one of 9 leaves a dark rim of 1 on each long side.
        e.Line(new Trace([(n.X - 25, n.Y - 13), (n.X, n.Y - 4), (n.X + 25, n.Y - 14)], 3), 9, f.Colours[dye].Base, Profile.Even);
        e.Gem(new(n.X, n.Y + 2), 6, 8, f.Colours[Dye.Gem], f.Colours[Dye.Gold]);
    });

    /// <summary>A short cape on the shoulders, open over the breast.</summary>
    public static Garment Mantle(Dye dye = Dye.Main, float length = 164) => f => f.Add(Depth.Mantle, "mantle", e =>
    {
        Vector2 n = f.Body.Neck;
        Panel chest = f.Body.Torso();
        Tone gold = f.Colours[Dye.Gold];
        float round = (f.Body.Male ? 50 : 41) * f.Body.Build;
        foreach (Side side in BothSides)
        {
            int s = (int)side;
            Vector2 joint = f.Body.Shoulder(side), arm = Vector2.Normalize(f.Body.Elbow(side) - joint), clasp = chest.At(.5f, .03f);
            // Runs from the neck over the shoulder and down along the upper arm, so the cape's
            // outer edge follows a raised or lowered arm.
            Dot[] outer =
            [
                n + new Vector2(s * (f.Body.Male ? 42 : 30), -4), f.Body.ShoulderSeam(side, 8) - new Vector2(0, 6),
                joint + new Vector2(s * round * .86f, -round * .56f), joint + arm * (length - 66) + new Vector2(s * (round + 10), 0),
            ];
            Dot[] inner = [clasp, clasp + new Vector2(s * 14, length * .4f), chest.At(.5f, .2f) + new Vector2(s * 46, length - 96)];
            // A panel takes its low-u side first, so outer and inner change places with the sign.
            // Both lists must run from top to bottom.
            var half = new Panel(s < 0 ? outer : inner, s < 0 ? inner : outer) { Bow = (0, 18), Ripple = (2.5f, 6, .1f) };
            // The inner edge is at u 1 on one half and u 0 on the other, and the braid has to
            // follow it.
            float edge = s < 0 ? .98f : .02f;
            e.Draped(half, f.Colours[dye], () =>
            {
                e.Border(half, gold, .92f, .024f);
                e.Braid(half, gold, 3, (edge, .02f), (edge, .5f), (edge, .98f));
            }, folds: .7f);
        }
        // Both halves begin near this point, so the stone comes after the loop and covers where
        // they meet.
        e.Gem(chest.At(.5f, .05f), 7, 9, f.Colours[Dye.Gem], gold);
    });
}
