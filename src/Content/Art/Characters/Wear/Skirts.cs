/*
 * Makes what hangs from the waist, and the short breeches. Waist reads three points across the
 * torso, and the skirts set their hem from the middle one by length, flare and wind before
 * Cloth.Drape shapes the panel. Layers behind are kept shorter, narrower or darker, or are made to
 * show below, by small differences in these measures, so lengths of garments worn together have to
 * be changed together. Breeches follow the legs instead and borrow their seat from Legwear.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Skirts and the tails of coats: all that falls from the waist.</summary>
static class Skirts
{
    /// <summary>
    /// The points share one height on the torso, with at counted from its top. A larger grow sets
    /// them further out, so a layer with less grow fits beneath one with more.
    /// </summary>
    static (Vector2 Left, Vector2 Middle, Vector2 Right) Waist(Figure f, float at = .64f, float grow = 3)
    {
        Panel torso = f.Body.Torso(0, 1, grow);
        return (torso.At(0, at), torso.At(.5f, at), torso.At(1, at));
    }

    /// <param name="length">From the waist to the hem.</param>
    /// <param name="flare">Half the width of the hem.</param>
    public static Garment Skirt(Dye dye = Dye.Second, float length = 330, float flare = 205, float folds = 7, Dye trim = Dye.Gold,
        float wind = 0, Depth depth = Depth.Skirt, bool lace = false) => f => f.Add(depth, "skirt", e =>
    {
        var (left, middle, right) = Waist(f);
        Vector2 hem = middle + new Vector2(wind, length);
        // The hem corners lie 34 above the middle and the sag of 46 rounds the hem between them.
        Panel skirt = Cloth.Drape(left, right, hem + new Vector2(-flare, -34), hem + new Vector2(flare, -34), folds, 13, .42f, 46, .3f);
        // Lace goes under the skirt, so what shows is the part beyond the hem. The cast applies to
        // folds before the product: 7.5 folds give 7 * 4 = 28 scallops, not 30.
        if (lace) e.Lace(skirt, f.Colours[Dye.White], (int)folds * 4, 13);
        e.Draped(skirt, f.Colours[dye], () => e.Border(skirt, f.Colours[trim], .90f, .020f));
    });

    /// <summary>White frills that show below a skirt.</summary>
    public static Garment Petticoat(float length = 370, float flare = 200, float wind = 0) => f => f.Add(Depth.Petticoat, "petticoat", e =>
    {
        // By default it starts lower than the skirt, at .68 instead of .64, and is 40 longer,
        // which lets the frills show under the skirt's hem.
        var (left, middle, right) = Waist(f, .68f);
        Vector2 hem = middle + new Vector2(wind, length);
        Panel skirt = Cloth.Drape(left, right, hem + new Vector2(-flare, -34), hem + new Vector2(flare, -34), 10, 8, .42f, 44, .1f);
        e.Lace(skirt, f.Colours[Dye.White], 34, 12);
        e.Draped(skirt, f.Colours[Dye.White], cast: 26);
    });

    /// <summary>A long overskirt, open in front, with its lining behind the legs.</summary>
    public static Garment Train(Dye dye = Dye.Main, Dye lining = Dye.Accent, float length = 720, float flare = 330, float wind = 40,
        float opening = 34) => f =>
    {
        f.Add(Depth.CoatInside, "train inside", e =>
        {
            // A grow of -6 pulls the lining inside the body's outline, so it does not stick out
            // beside the train at the waist.
            var (left, middle, right) = Waist(f, .68f, -6);
            Vector2 hem = middle + new Vector2(wind, length * .97f);
            Panel inside = Cloth.Drape(left, right, hem + new Vector2(-flare * .84f, -46), hem + new Vector2(flare * .84f, -46), 7, 16,
                .34f, 60, .2f);
            e.Draped(inside, f.Colours[lining], cast: 0);
            using SKPath all = inside.Outline();
            e.Fill(all, middle, hem, (0, Cloth.Dusk.Fade(.8f)), (.7f, Cloth.Dusk.Fade(.35f)), (1, Cloth.Dusk.Fade(.05f)));
        });
        f.Add(Depth.Coat, "train", e =>
        {
            var (left, middle, right) = Waist(f, .655f);
            Vector2 hem = middle + new Vector2(wind, length);
            // The gap in front widens downwards. It is 34 at the waist and 2 * 2.6 * 34, about
            // 177, at the hem; the wind shifts both inner corners by the same amount and leaves
            // that width alone.
            Half(e, f, dye, left, middle + new Vector2(-opening * .5f, 5), hem + new Vector2(-flare - wind * .4f, -70),
                hem + new Vector2(-opening * 2.6f - wind * .6f, -40), .5f);
            Half(e, f, dye, middle + new Vector2(opening * .5f, 5), right, hem + new Vector2(opening * 2.6f - wind * .6f, -40),
                hem + new Vector2(flare + wind * .4f, -90), .2f);
        });
    };

    /// <summary>A white apron with lace, over a skirt.</summary>
    public static Garment Apron(float length = 270, float width = 116) => f => f.Add(Depth.Hem, "apron", e =>
    {
        var (left, middle, right) = Waist(f);
        Vector2 hem = middle + new Vector2(0, length);
        // The apron takes .7 of the way from the middle to either side, so skirt stays visible
        // beside it. It has no wind of its own and hangs straight.
        Panel apron = Cloth.Drape(Vector2.Lerp(middle, left, .7f), Vector2.Lerp(middle, right, .7f), hem + new Vector2(-width, -20),
            hem + new Vector2(width, -20), 4, 8, .4f, 34, .2f);
        e.Lace(apron, f.Colours[Dye.White], 18, 15);
        e.Draped(apron, f.Colours[Dye.White]);
    });

    /// <summary>A great bow behind the waist, its ends in the wind.</summary>
    public static Garment BackBow(Dye dye = Dye.Second, float size = 1) => f => f.Add(Depth.Back, "bow", e =>
    {
        var (_, middle, _) = Waist(f);
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        float x = middle.X, y = middle.Y - 20;
        // Size stretches the path of the ribbon but not its width, as the first two vectors are
        // fixed. Both ribbons start near the centre and are painted before the bow, which covers
        // their roots.
        e.Ribbon(tone, gold, new(-34, 26), new(-52, 40), (x + 10, y + 6), (x + 90 * size, y + 90), (x + 150 * size, y + 190),
            (x + 128 * size, y + 250), (x + 180 * size, y + 330), (x + 250 * size, y + 440), (x + 320 * size, y + 500));
        e.Ribbon(tone, gold, new(34, 22), new(50, 34), (x - 10, y + 6), (x - 80 * size, y + 100), (x - 150 * size, y + 190),
            (x - 170 * size, y + 270), (x - 214 * size, y + 340), (x - 262 * size, y + 440));
        e.Bow(x, y, size * 3.1f, 0, tone, tails: false);
    });

    /// <summary>Short, full breeches.</summary>
    public static Garment Breeches(Dye dye = Dye.Dark, float end = .42f) => f => f.Add(Depth.Petticoat, "breeches", e =>
    {
        Tone tone = f.Colours[dye];
        foreach (Side side in (ReadOnlySpan<Side>)[Side.Right, Side.Left])
        {
            // The sine adds nothing at the waist and the cuff and 14 halfway, which gives the full
            // shape. The clamp keeps it from turning negative should v fall outside 0 to 1.
            Panel leg = f.Body.Leg(side, 7, 0, end, v => 14 * MathF.Sin(MathF.PI * Math.Clamp(v, 0, 1)));
            using SKPath outline = leg.Outline();
            e.Cast(outline, 2, 10, 6, Cloth.Dusk.Fade(.5f));
            e.Surface(leg, tone, .3f, dusk: .12f);
            // The folds start just under the gold band's upper edge and rise from there, so the
            // band, painted next, hides their lower ends.
            foreach (float u in (ReadOnlySpan<float>)[.3f, .52f, .74f]) e.Crease(leg, tone, u, .94f, u - .02f, .4f, 0, 8);
            e.Band(leg, f.Colours[Dye.Gold], .93f, 1);
            e.Ink(leg, tone, open: true);
        }
        Legwear.Hips(e, f.Body, tone);
    });

    static void Half(Easel e, Figure f, Dye dye, Vector2 left, Vector2 right, Vector2 hemLeft, Vector2 hemRight, float phase)
    {
        Panel half = Cloth.Drape(left, right, hemLeft, hemRight, 3, 17, .52f, 34, phase);
        Tone gold = f.Colours[Dye.Gold];
        e.Draped(half, f.Colours[dye], () =>
        {
            e.Border(half, gold, .935f, .014f);
            // Finds the side next to the opening from where the half begins: the left half starts
            // well left of the hips and has it at .975, the right one starts near the middle and
            // has it at .025. Braid and scrolls both follow from this.
            float edge = left.X < f.Body.Hips.X - 30 ? .975f : .025f;
            e.Braid(half, gold, 3.6f, (edge, .02f), (edge, .3f), (edge, .6f), (edge, .93f));
            e.Scrolls(new Trace(half.Column(float.Lerp(edge, .5f, .24f), .12f, .85f)), gold, 10);
        });
    }
}
