/*
 * Dresses the legs: bare skin, stockings, trousers and boots. A garment takes a panel of each leg
 * from the body, grown a little and cut to a range from hip to ankle, then paints surface, details
 * and ink in that order. Boots add a shoe beneath the leg panel and a cuff over it. Hips joins two
 * trouser legs into one seat and is also used by the breeches among the skirts. Positions on a
 * panel count from the top of that panel, not from the top of the leg.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Everything worn on the legs.</summary>
static class Legwear
{
    /// <summary>
    /// The order is the paint order: the left leg is drawn second and lies over the right where
    /// they cross.
    /// </summary>
    static readonly Side[] BothSides = [Side.Right, Side.Left];

    public static Garment Bare() => f => f.Add(Depth.Legs, "legs", e =>
    {
        foreach (Side side in BothSides)
        {
            Panel leg = f.Body.Leg(side);
            e.Surface(leg, f.Colours.Skin, .3f);
            e.Ink(leg, f.Colours.Skin, hem: false);
        }
    });

    public static Garment Stockings(Dye dye = Dye.Dark, float top = .26f, Dye? stripes = null) => f => f.Add(Depth.Legs, "stockings", e =>
    {
        foreach (Side side in BothSides)
        {
            Panel leg = f.Body.Leg(side, 1.5f, top);
            e.Surface(leg, f.Colours[dye], .32f, gloss: .08f);
            // Without stripes the top band takes the colour of the stocking itself; with them it
            // changes colour and a thin second stripe follows.
            e.Band(leg, f.Colours[stripes ?? dye], 0, .03f);
            if (stripes is { } s) e.Band(leg, f.Colours[s], .05f, .065f, ink: false);
            e.Ink(leg, f.Colours[dye], top: true, hem: false);
        }
    });

    public static Garment Trousers(Dye dye = Dye.Dark, float grow = 5) => f => f.Add(Depth.Legs, "trousers", e =>
    {
        Tone tone = f.Colours[dye];
        foreach (Side side in BothSides)
        {
            // The flare works against grow in the lower leg: it starts at .42 and has its full
            // size at .72, where a grow of 5 gives -3. The trousers are thus loose at the thigh
            // and close below the knee.
            Panel leg = f.Body.Leg(side, grow, flare: v => (2 - grow) * Profile.Ease((v - .42f) / .3f));
            e.Surface(leg, tone, .34f, gloss: .05f, dusk: 0);
            e.Crease(leg, tone, .94f, .45f, .36f, .49f, .015f);
            e.Crease(leg, tone, .96f, .54f, .42f, .55f, .01f);
            e.Crease(leg, tone, .06f, .50f, .46f, .53f, .01f);
            e.Ink(leg, tone, hem: false, open: true);
        }
        // The seat comes after both legs, as it has to cover their upper ends and the gap between
        // them.
        Hips(e, f.Body, tone);
    });

    /// <summary>The seat of a garment for legs; it fades into them below.</summary>
    public static void Hips(Easel e, Body body, Tone tone) => e.Apart(() =>
    {
        Panel hips = body.Torso(.64f, 1.1f, 2, 34);
        e.Surface(hips, tone, .16f, dusk: 0);
        e.Seam(hips, tone.Line, 2, (.5f, .3f), (.505f, .7f), (.52f, 1));
        e.Crease(hips, tone, .48f, .86f, .16f, .56f, -.04f);
        e.Crease(hips, tone, .55f, .86f, .86f, .58f, -.04f);
        e.Ink(hips, tone, hem: false);
        // The mask is opaque down to 54 below the hips and clear from 112 on. DstIn multiplies
        // what is already painted by it, which is why the seat is drawn inside Apart: straight on
        // the shared canvas it would also wipe out the legs below.
        using var fade = SKShader.CreateLinearGradient(new(0, body.Hips.Y + 54), new(0, body.Hips.Y + 112),
            [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, BlendMode = SKBlendMode.DstIn };
        e.Canvas.DrawPaint(paint);
    });

    /// <param name="top">Where on the leg the boot begins: .3 above the knee, .7 on the calf.</param>
    public static Garment Boots(Dye dye = Dye.Leather, float top = .55f, bool heel = true, bool cuff = true, Dye? lacing = null,
        int straps = 0) => f => f.Add(Depth.Boots, "boots", e =>
    {
        Tone tone = f.Colours[dye], metal = f.Colours[Dye.Gold];
        float size = f.Body.Male ? 1.12f : .96f;
        foreach (Side side in BothSides)
        {
            LegPose pose = f.Body.LegPose(side);
            // The shoe is painted before the leg of the boot, so that the shaft overlaps it at the
            // ankle.
            Shoe(e, pose.Ankle, pose.Foot, heel, size, tone, metal);
            Panel leg = f.Body.Leg(side, heel ? 1.6f : .5f, top, .995f, v => (1 - v) * (heel ? 5 : 9));
            e.Surface(leg, tone, .32f, gloss: .10f);
            // Turns the knee, at .5 of the whole leg, into a place on the boot, which starts at
            // top: .3 gives .2 / .7, about .29. From a top of about .47 downwards the leg the
            // value is too small or negative and the knee folds are left out. top must stay below
            // 1.
            float knee = (.5f - top) / (1 - top);
            if (knee > .05f)
            {
                e.Crease(leg, tone, .95f, knee - .05f, .45f, knee - .01f, .02f, 6);
                e.Crease(leg, tone, .98f, knee + .04f, .5f, knee + .05f, .02f, 5);
            }
            e.Crease(leg, tone, .05f, .90f, .6f, .93f, .012f, 6);
            e.Crease(leg, tone, .95f, .84f, .4f, .88f, .012f, 5);
            if (lacing is { } lace) Laces(e, leg, f.Colours[lace]);
            for (int i = 0; i < straps; i++)
            {
                // Straps sit at .40, .60 and .80 of the boot, so three fit; a fourth would start
                // at 1, its lower end.
                float v = .40f + i * .2f;
                e.Band(leg, f.Colours[Dye.Dark], v, v + .05f);
                e.Bead(leg.At(.36f, v + .025f), 6, metal);
            }
            e.Ink(leg, tone, top: true, hem: false);
            // The cuff is a wider slice of the same leg, from just above the boot's top edge to a
            // little below it. It comes last to cover that edge and cast its shadow on the shaft.
            if (cuff) Cuff(e, f.Body.Leg(side, 9, top - .015f, top + .075f), tone, metal);
        }
    });

    static void Cuff(Easel e, Panel cuff, Tone tone, Tone metal)
    {
        using SKPath outline = cuff.Outline();
        e.Cast(outline, 2, 8, 5, Cloth.Dusk.Fade(.5f));
        e.Surface(cuff, tone, .32f, dusk: 0);
        e.Band(cuff, metal, .78f, .92f);
        e.Ink(cuff, tone, top: true);
    }

    static void Laces(Easel e, Panel leg, Tone lace)
    {
        for (int i = 0; i < 10; i++)
        {
            // Ten crosses from .08 to about .56 of the boot. A cross is .032 high and they start
            // .05 apart, so a gap stays between them.
            float v = .08f + i * .05f;
            e.Seam(leg, lace.Base, 2, (.40f, v), (.60f, v + .032f));
            e.Seam(leg, lace.Base, 2, (.60f, v), (.40f, v + .032f));
        }
    }

    /// <summary>A foot in three-quarter view, pointing down and to one side.</summary>
    static void Shoe(Easel e, Vector2 ankle, float way, bool heel, float size, Tone tone, Tone metal) =>
        e.Placed(ankle.X, ankle.Y, 0, -way * size, size, () =>
    {
        const Bend sharp = Bend.Sharp;
        Dot[] upper = heel
            ? [(-18, -18, sharp), (-21, 6), (-33, 46), (-49, 84), (-54, 106), (-45, 118), (-27, 117), (-5, 103), (12, 88), (21, 74),
                (21, 40), (18, 8), (18, -18, sharp)]
            : [(-21, -18, sharp), (-22, 12), (-30, 44), (-48, 72), (-60, 92), (-56, 106, sharp), (-20, 108), (4, 104), (25, 100, sharp),
                (26, 60), (22, 10), (21, -18, sharp)];
        Dot[] sole = heel
            ? [(-54, 109, sharp), (-45, 113), (-27, 111), (-5, 97), (12, 82), (24, 70, sharp), (24, 82), (10, 97), (-6, 110), (-26, 124),
                (-50, 124, sharp)]
            : [(-62, 98, sharp), (-46, 101), (-20, 101), (4, 96), (28, 90, sharp), (30, 122, sharp), (-62, 122, sharp)];
        // The high heel goes in first, so the upper hides where it joins.
        if (heel) e.Piece(tone, [(6, 84, sharp), (22, 70, sharp), (20, 98), (16, 123, sharp), (9, 123, sharp), (9, 100)], 4);
        e.Piece(tone, upper, 0, 2, inner: () =>
        {
            using SKPath shade = Shape.Closed((4, -20, sharp), (2, 20), (-12, 60), (-36, 100), (-30, 124, sharp), (30, 124, sharp),
                (30, -20, sharp)), under = Shape.Closed(sole);
            e.Fill(shade, tone.Shade);
            e.Line(5, tone.Light.Fade(.8f), (-14, 6), (-25, 46), (-40, 84));
            e.Fill(under, tone.Deep);
            e.Line(6.6f, metal.Line, (-22, 26), (-10, 34), (6, 34), (24, 24));
            e.Line(4.2f, metal.Base, (-22, 26), (-10, 34), (6, 34), (24, 24));
        });
        // The copy darkens the flat heel without touching the tone of the boot. Unlike the high
        // heel, it is laid over the finished shoe.
        if (!heel) e.Piece(tone with { Base = tone.Deep, Shade = tone.Deep },
            [(4, 101, sharp), (27, 96, sharp), (26, 112, sharp), (5, 114, sharp)], 0, 1.7f);
    });
}
