/*
 * Makes garments of plate: each factory returns a function that, given a figure, registers drawing
 * callbacks under a depth and a name. The callbacks take their places from the figure's body, so
 * the armour follows its build and pose. Within a callback, shadow and steel come first, then
 * gold, then gems. Vambraces and Greaves share Plate for the tube of metal round a limb, while the
 * breastplate and pauldrons shape their own.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Plate, polished and gilded.</summary>
static class Armour
{
    static readonly Side[] BothSides = [Side.Right, Side.Left];

    public static Garment Breastplate(Dye dye = Dye.Silver) => f => f.Add(Depth.Waist, "breastplate", e =>
    {
        Tone steel = f.Colours[dye], gold = f.Colours[Dye.Gold];
        // Places on this panel are shares, the first across the chest with .5 in the middle, the
        // second downwards. The plate is cut from it in those terms and so fits any torso.
        Panel body = f.Body.Torso(0, .68f, 6);
        using SKPath plate = body.Patch([(.24f, .10f), (.40f, .17f), (.5f, .20f), (.60f, .17f), (.76f, .10f),
            .. Panel.Along(.97f, .20f, .80f), (.72f, .90f), (.5f, 1.0f, Bend.Sharp), (.28f, .90f), .. Panel.Along(.03f, .80f, .20f)]);
        // The shadow must be cast before Within, which would hold it inside the plate.
        e.Cast(plate, 2, 7, 5, Cloth.Dusk.Fade(.55f));
        e.Within(plate, () =>
        {
            // Covers the whole torso panel; it is Within that trims it to the plate.
            e.Surface(body, steel, .24f, gloss: .05f, dusk: .3f);
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                // The lights sit at .28 and .72 across, but both are pushed up and to the left, so
                // the two sides seem lit by the same lamp.
                Vector2 at = body.At(.5f + s * .22f, .36f);
                using SKPath light = Shape.Ellipse(at.X - 8, at.Y - 8, 20, 26);
                e.Soft(light, steel.Light.Fade(.85f), 9);
                e.Scrolls(new(body.Place((.5f + s * .09f, .33f), (.5f + s * .24f, .29f), (.5f + s * .4f, .27f))), gold, 8);
            }
            e.Seam(body, steel.Light, 3, (.49f, .18f), (.49f, .4f), (.49f, .6f));
            // Each fold is shaded for .2 downwards while the next begins .14 lower, so the shades
            // overlap and no bare strip is left between them.
            foreach (float v in (ReadOnlySpan<float>)[.52f, .66f, .8f])
            {
                using SKPath lame = body.Patch((0, v + .08f, Bend.Sharp), (.3f, v + .06f), (.5f, v, Bend.Sharp), (.7f, v + .06f),
                    (1, v + .08f, Bend.Sharp), (1, v + .2f, Bend.Sharp), (0, v + .2f, Bend.Sharp));
                e.Fill(lame, body.At(.5f, v), body.At(.5f, v + .18f), (0, steel.Deep.Fade(.7f)), (1, steel.Deep.Fade(0)));
                // Repeats the upper edge of the shade above; the two must keep the same dots.
                e.Braid(body, gold, 2, (0, v + .08f), (.3f, v + .06f), (.5f, v, Bend.Sharp), (.7f, v + .06f), (1, v + .08f));
            }
        });
        // The borders trace the plate's outline again, outside Within, so that they keep their
        // full width across its edge.
        e.Braid(body, gold, 4, (.03f, .20f), (.24f, .10f), (.40f, .17f), (.5f, .20f), (.60f, .17f), (.76f, .10f), (.97f, .20f));
        e.Braid(body, gold, 3.4f, (.03f, .80f), (.28f, .90f), (.5f, 1.0f, Bend.Sharp), (.72f, .90f), (.97f, .80f));
        e.Gem(body.At(.5f, .30f), 9, 12, f.Colours[Dye.Gem], gold);
    });

    /// <summary>Layered plates on the shoulders.</summary>
    public static Garment Pauldrons(params Side[] sides) => f =>
    {
        // Without sides nothing is added. The side is part of the name, which keeps the two
        // entries apart.
        foreach (Side side in sides) f.Add(Depth.Shoulders, $"pauldron {side}", e =>
        {
            Vector2 p = f.Body.Shoulder(side);
            Tone steel = f.Colours[Dye.Silver], gold = f.Colours[Dye.Gold];
            float size = (f.Body.Male ? 1.16f : .9f) * f.Body.Build;
            // The plates are drawn for one shoulder; the sign of the side mirrors them through the
            // width, and their offset and tilt as well.
            e.Placed(p.X + (int)side * 6, p.Y - 4, (int)side * -10, (int)side * size, size, () =>
            {
                // The lowest plate is painted first so that each one above overlaps it. From
                // bottom to top they lie 44, 22 and 0 down, at .82, .91 and 1 of the width.
                for (int i = 2; i >= 0; i--)
                {
                    float y = i * 22, w = 1 - i * .09f;
                    e.Metal(steel, [(-34 * w, -26 + y, Bend.Sharp), (0, -38 + y), (36 * w, -18 + y), (50 * w, 24 + y, Bend.Sharp),
                        (18 * w, 26 + y), (-30 * w, 14 + y, Bend.Sharp)], cast: 6);
                    e.Line(5, gold.Line, (-30 * w, 11 + y), (16 * w, 22 + y), (49 * w, 21 + y));
                    e.Line(3.2f, gold.Base, (-30 * w, 11 + y), (16 * w, 22 + y), (49 * w, 21 + y));
                }
            });
        });
    };

    /// <summary>Plate over the forearms.</summary>
    public static Garment Vambraces(Dye dye = Dye.Silver) => f =>
    {
        // A folded arm takes its plate to the depth of the forearms instead of that of the arms.
        foreach (Side side in BothSides) f.AddToArm(side, f.Body.IsFolded(side) ? Depth.Forearms : Depth.Arms, "vambrace", e =>
        {
            Panel plate = f.Body.Arm(side, 7, .56f, .97f);
            Plate(e, plate, f.Colours[dye], f.Colours[Dye.Gold]);
        });
    };

    /// <summary>Plate over shins and knees, worn over boots.</summary>
    public static Garment Greaves(Dye dye = Dye.Silver) => f => f.Add(Depth.Boots, "greaves", e =>
    {
        foreach (Side side in BothSides)
        {
            Tone steel = f.Colours[dye], gold = f.Colours[Dye.Gold];
            Plate(e, f.Body.Leg(side, 5, .55f, .93f), steel, gold);
            // The knee plate is centred on the joint and painted after the shin, whose upper end
            // it overlaps.
            Vector2 knee = f.Body.LegPose(side).Knee;
            e.Metal(steel, [(knee.X - 42, knee.Y - 14), (knee.X, knee.Y - 52, Bend.Sharp), (knee.X + 42, knee.Y - 14),
                (knee.X + 32, knee.Y + 34), (knee.X, knee.Y + 56, Bend.Sharp), (knee.X - 32, knee.Y + 34)], cast: 6);
            e.Gem(new(knee.X, knee.Y), 7, 9, f.Colours[Dye.Gem], gold);
        }
    });

    /// <summary>
    /// Expects a panel that runs down the limb: the gold bands take the first and last 7 percent of
    /// its length. The ink comes last, to draw the edges over steel and gold alike.
    /// </summary>
    static void Plate(Easel e, Panel plate, Tone steel, Tone gold)
    {
        using SKPath outline = plate.Outline();
        e.Cast(outline, 2, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(plate, steel, .34f, gloss: .14f, dusk: .2f);
        e.Seam(plate, steel.Line, 1.8f, (.56f, .04f), (.54f, .5f), (.55f, .96f));
        e.Band(plate, gold, 0, .07f);
        e.Band(plate, gold, .93f, 1);
        e.Ink(plate, steel);
    }
}
