using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Bodices, collars, belts and sleeves.</summary>
static class Tops
{
    static readonly Side[] BothSides = [Side.Right, Side.Left];

    /// <summary>A fitted jacket with a coloured front and cords across the chest.</summary>
    public static Garment Jacket(Dye dye = Dye.Main, Dye? front = Dye.Second, bool cords = true) => f => f.Add(Depth.Torso, "jacket", e =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        Panel body = f.Body.Torso(0, .68f, 2);
        using SKPath outline = body.Outline();
        e.Surface(body, tone, .2f, dusk: .12f);
        e.Within(outline, () =>
        {
            if (!f.Body.Male) Bust(e, body, tone);
            foreach (int s in (ReadOnlySpan<int>)[-1, 1]) e.Seam(body, tone.Line.Fade(.8f), 1.8f, (.5f + s * .33f, .46f),
                (.5f + s * .28f, .8f), (.5f + s * .26f, 1));
            if (front is { } colour) Front(e, body, f.Colours[colour], gold);
            if (cords) Cords(e, body, tone, gold);
        });
        e.Ink(body, tone, 2.2f);
    });

    static void Front(Easel e, Panel body, Tone tone, Tone gold)
    {
        using SKPath panel = body.Patch((.35f, 0, Bend.Sharp), (.39f, .5f), (.44f, 1, Bend.Sharp), (.56f, 1, Bend.Sharp), (.61f, .5f),
            (.65f, 0, Bend.Sharp));
        e.Fill(panel, body.At(.36f, .4f), body.At(.64f, .4f), (0, tone.Base), (.5f, tone.Base), (.62f, tone.Shade), (1, tone.Shade));
        e.Braid(body, gold, 3.6f, (.35f, 0), (.39f, .5f), (.44f, 1));
        e.Braid(body, gold, 3.6f, (.65f, 0), (.61f, .5f), (.56f, 1));
        e.Buttons(body, gold, .5f, .36f, .92f, 6, 4.6f);
    }

    static void Cords(Easel e, Panel body, Tone tone, Tone gold)
    {
        for (int k = 0; k < 5; k++)
        {
            float v = .18f + k * .115f, end = .235f - k * .022f, start = .155f - k * .016f;
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                e.Braid(body, gold, 3.4f, (.5f + s * start, v), (.5f + s * (start + end) / 2, v + .012f), (.5f + s * end, v - .006f));
                e.Bead(body.At(.5f + s * (end + .018f), v - .01f), 4.6f, gold);
            }
        }
    }

    static void Bust(Easel e, Panel body, Tone tone)
    {
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            float at = .5f + s * .24f;
            using SKPath below = body.Patch((at - .19f, .40f, Bend.Sharp), (at - .03f, .475f), (at + .18f, .42f, Bend.Sharp),
                (at + .05f, .53f), (at - .14f, .48f));
            e.Soft(below, tone.Shade, 2.4f);
            using SKPath light = Shape.Ellipse(body.At(at - .05f, .3f).X, body.At(at - .05f, .3f).Y, 18, 22);
            e.Soft(light, tone.Light.Fade(.28f), 9);
        }
    }

    /// <summary>A corset, laced in front, over a blouse with a wide neckline.</summary>
    public static Garment Corset(Dye dye = Dye.Main, Dye blouse = Dye.White) => f => f.Add(Depth.Torso, "corset", e =>
    {
        Tone tone = f.Colours[dye], white = f.Colours[blouse], gold = f.Colours[Dye.Gold];
        Panel body = f.Body.Torso(0, .70f, 2);
        using SKPath cloth = body.Patch([(0, .10f, Bend.Sharp), (.18f, .10f), (.34f, .20f), (.5f, .25f), (.66f, .20f), (.82f, .10f),
            .. Panel.Along(1, .10f, 1), .. Panel.Along(0, 1, .10f)]);
        e.Cast(cloth, 1, 3, 3, Cloth.Dusk.Fade(.4f));
        e.Within(cloth, () =>
        {
            e.Surface(body, white, .2f);
            Bust(e, body, white);
            for (int i = 0; i < 9; i++)
            {
                float u = .12f + i * .095f;
                e.Seam(body, white.Shade, 4, (u, .14f + .1f * MathF.Sin(MathF.PI * u)), (u + (.5f - u) * .1f, .42f));
            }
        });
        e.Braid(body, gold, 3.4f, (.0f, .10f), (.18f, .10f), (.34f, .20f), (.5f, .25f), (.66f, .20f), (.82f, .10f), (1, .10f));
        using SKPath corset = body.Patch([(.22f, .42f), (.5f, .50f, Bend.Sharp), (.78f, .42f), .. Panel.Along(1, .46f, 1), (.5f, 1.06f),
            .. Panel.Along(0, 1, .46f)]);
        e.Cast(corset, 1, 3, 3, Cloth.Dusk.Fade(.5f));
        e.Within(corset, () =>
        {
            e.Surface(body, tone, .24f);
            foreach (float u in (ReadOnlySpan<float>)[.12f, .27f, .73f, .88f]) e.Seam(body, gold.Shade, 2, (u, .4f),
                (u + (.5f - u) * .12f, .75f), (u + (.5f - u) * .08f, 1.05f));
        });
        for (int i = 0; i < 6; i++)
        {
            float v = .54f + i * .07f;
            e.Seam(body, gold.Base, 2.2f, (.44f, v), (.56f, v + .05f));
            e.Seam(body, gold.Base, 2.2f, (.56f, v), (.44f, v + .05f));
        }
        e.Braid(body, gold, 3.4f, (0, .46f), (.22f, .42f), (.5f, .50f, Bend.Sharp), (.78f, .42f), (1, .46f));
        e.Ink(body, tone);
    });

    public static Garment Collar(Dye dye = Dye.Main, float height = 32) => f => f.Add(Depth.Collar, "collar", e =>
    {
        Vector2 n = f.Body.Neck;
        float w = f.Body.Male ? 40 : 29;
        Tone tone = f.Colours[dye];
        var collar = new Panel([(n.X - w + 1, n.Y - height), (n.X - w - 1, n.Y - height * .4f), (n.X - w - 11, n.Y + 12)],
            [(n.X + w - 1, n.Y - height), (n.X + w + 1, n.Y - height * .4f), (n.X + w + 11, n.Y + 12)])
        { Bow = (11, 15) };
        e.Surface(collar, tone, .3f, dusk: 0);
        e.Band(collar, f.Colours[Dye.Gold], 0, .1f);
        e.Ink(collar, tone, top: true);
    });

    /// <summary>Lace at the throat, held by a stone.</summary>
    public static Garment Cravat(Dye dye = Dye.White) => f => f.Add(Depth.Collar, "cravat", e =>
    {
        Vector2 n = f.Body.Neck + new Vector2(0, 18);
        Tone tone = f.Colours[dye];
        for (int i = 2; i >= 0; i--)
        {
            float y = n.Y + i * 24, w = 27 * (1 - .16f * i);
            Panel ruffle = Cloth.Drape(new(n.X - w * .35f, y), new(n.X + w * .35f, y), new(n.X - w, y + 30), new(n.X + w, y + 30), 3, 5,
                .5f, 8);
            e.Draped(ruffle, tone, cast: 5);
        }
        e.Gem(n, 8, 10, f.Colours[Dye.Gem], f.Colours[Dye.Gold]);
    });

    public static Garment Belt(Dye dye = Dye.Leather, bool chain = true) => f => f.Add(Depth.Waist, "belt", e =>
    {
        Tone tone = f.Colours[dye], gold = f.Colours[Dye.Gold];
        Panel belt = f.Body.Torso(.575f, .675f, 4, 14);
        using SKPath outline = belt.Outline();
        e.Cast(outline, 1, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(belt, tone, .3f, gloss: 0, dusk: 0);
        e.Band(belt, gold, 0, .14f);
        e.Band(belt, gold, .86f, 1);
        e.Ink(belt, tone, top: true);
        if (chain)
        {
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
    public static Garment Sleeves(Dye dye = Dye.Main, float puff = 0, float grow = 4, Dye cuff = Dye.Gold, bool lace = false,
        float end = 1) => f =>
    {
        foreach (Side side in BothSides) f.AddToArm(side, Depth.Arms, "sleeve", e => Sleeve(e, f, side, dye, puff, grow, cuff, lace, end));
    };

    static void Sleeve(Easel e, Figure f, Side side, Dye dye, float puff, float grow, Dye cuff, bool lace, float end)
    {
        Tone tone = f.Colours[dye], trim = f.Colours[cuff];
        if (lace) LaceCuff(e, f.Body, side, f.Colours[Dye.White]);
        Panel arm = f.Body.Arm(side, grow, 0, lace ? .93f : end, v => 3 * Profile.Ease((v - .7f) / .3f));
        using SKPath outline = arm.Outline();
        e.Cast(outline, 2, 7, 5, Cloth.Dusk.Fade(.32f));
        e.Surface(arm, tone, .28f);
        Wrinkles(e, f.Body, side, arm, tone);
        e.Ink(arm, tone, 2.1f, open: true);
        Panel forearm = arm.Part(.55f, 1);
        if (f.Body.IsFolded(side))
        {
            using SKPath before = forearm.Outline();
            e.Cast(before, 2, 5, 5, Cloth.Dusk.Fade(.55f));
            e.Surface(forearm, tone, .28f);
            e.Ink(forearm, tone, 2.1f, open: true);
        }
        e.Band(forearm, trim, .74f, .80f);
        e.Band(forearm, trim, .93f, 1);
        if (puff > 0)
            Puff(e, f.Body.Arm(side, 5, 0, .27f, v => puff * .85f * MathF.Pow(Math.Max(0, MathF.Sin(MathF.PI * v)), .8f)), tone, trim);
    }

    /// <summary>Cloth is pulled from the armpit, and gathers in the hollow of the elbow.</summary>
    static void Wrinkles(Easel e, Body body, Side side, Panel arm, Tone tone)
    {
        float pit = side == Side.Left ? 1 : 0, hollow = new ArmShape(body, side, 0).CreasesOutside ? 1 - pit : pit;
        float From(float edge, float share) => float.Lerp(edge, 1 - edge, share);
        e.Crease(arm, tone, From(pit, .03f), .20f, From(pit, .55f), .31f, -.01f);
        e.Crease(arm, tone, From(pit, .03f), .27f, From(pit, .40f), .38f, -.01f, 5);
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
            var pleat = new Trace(puff.Place((u + (.5f - u) * .12f, .96f), (u - (.5f - u) * .05f, .66f), (u, .36f)), 3);
            e.Line(pleat, 7, tone.Shade, Profile.RunOut);
            e.Line(pleat, 1.6f, tone.Line.Fade(.8f), Profile.RunOut);
        }
        e.Ink(puff, tone, 2.1f, top: true);
        e.Band(puff, trim, .92f, 1.02f);
    }

    static void LaceCuff(Easel e, Body body, Side side, Tone tone)
    {
        Vector2 wrist = body.Wrist(side), way = Vector2.Normalize(wrist - body.Elbow(side)), across = new(way.Y, -way.X);
        Vector2 from = wrist - way * 16, to = wrist + way * 12;
        e.Draped(Cloth.Drape(from - across * 14, from + across * 14, to - across * 27, to + across * 27, 4, 5, .5f, 6), tone, cast: 3);
    }

    /// <summary>Sleeves that open wide below the elbow.</summary>
    public static Garment BellSleeves(Dye dye = Dye.Main, Dye lining = Dye.Second, float width = 46) => f =>
    {
        foreach (Side side in BothSides) f.AddToArm(side, Depth.Arms, "sleeve", e =>
        {
            Tone tone = f.Colours[dye];
            Panel arm = f.Body.Arm(side, 5, 0, .98f, v => width * MathF.Pow(Profile.Ease((v - .42f) / .58f), 1.3f));
            using SKPath outline = arm.Outline();
            Vector2 end = arm.At(.5f, 1), way = Vector2.Normalize(end - arm.At(.5f, .9f));
            e.Placed(end.X, end.Y, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90, 1, 1, () =>
            {
                using SKPath mouth = Shape.Ellipse(0, 0, arm.Width(1) / 2, 15);
                e.Fill(mouth, f.Colours[lining].Deep);
            });
            e.Cast(outline, 3, 8, 7, Cloth.Dusk.Fade(.5f));
            e.Surface(arm, tone, .30f, gloss: .05f);
            e.Crease(arm, tone, .9f, .44f, .4f, .50f, .02f);
            e.Crease(arm, tone, .66f, .98f, .6f, .56f, 0, 9);
            e.Crease(arm, tone, .34f, .98f, .42f, .62f, 0, 7);
            e.Band(arm, f.Colours[Dye.Gold], .90f, .935f);
            e.Ink(arm, tone, 2.1f, open: true);
        });
    };

    /// <summary>Cloth wound round the waist, its ends hanging at the side.</summary>
    public static Garment Sash(Dye dye = Dye.Second, Side side = Side.Left) => f => f.Add(Depth.Waist, "sash", e =>
    {
        Tone tone = f.Colours[dye];
        Panel wrap = f.Body.Torso(.565f, .69f, 6, 16);
        Vector2 knot = wrap.At(side == Side.Left ? .1f : .9f, .5f);
        float s = (int)side;
        e.Ribbon(tone, f.Colours[Dye.Gold], new(-s * 30, 4), new(-s * 46, 6), (knot.X, knot.Y), (knot.X + s * 26, knot.Y + 110),
            (knot.X + s * 20, knot.Y + 220), (knot.X + s * 46, knot.Y + 330));
        e.Ribbon(tone, f.Colours[Dye.Gold], new(-s * 26, 4), new(-s * 40, 8), (knot.X + s * 6, knot.Y), (knot.X + s * 56, knot.Y + 90),
            (knot.X + s * 62, knot.Y + 170), (knot.X + s * 92, knot.Y + 250));
        using SKPath outline = wrap.Outline();
        e.Cast(outline, 1, 5, 4, Cloth.Dusk.Fade(.5f));
        e.Surface(wrap, tone, .3f, dusk: 0);
        foreach (float v in (ReadOnlySpan<float>)[.3f, .62f]) e.Seam(wrap, tone.Line.Fade(.8f), 1.8f, (0, v), (.5f, v + .08f),
            (1, v - .06f));
        e.Ink(wrap, tone, top: true);
        e.Piece(tone, [(knot.X - 15, knot.Y - 14), (knot.X + 15, knot.Y - 16), (knot.X + 17, knot.Y + 14), (knot.X - 13, knot.Y + 16)],
            5, cast: 5);
    });

    /// <summary>A ribbon round a bare neck.</summary>
    public static Garment Choker(Dye dye = Dye.Dark) => f => f.Add(Depth.Collar, "choker", e =>
    {
        Vector2 n = f.Body.Neck;
        e.Line(11, f.Colours[dye].Line, (n.X - 30, n.Y - 14), (n.X, n.Y - 4), (n.X + 30, n.Y - 15));
        e.Line(new Trace([(n.X - 27, n.Y - 13), (n.X, n.Y - 4), (n.X + 27, n.Y - 14)], 3), 9, f.Colours[dye].Base, Profile.Even);
        e.Gem(new(n.X, n.Y + 2), 6, 8, f.Colours[Dye.Gem], f.Colours[Dye.Gold]);
    });

    /// <summary>A short cape on the shoulders.</summary>
    public static Garment Mantle(Dye dye = Dye.Main, float width = 134, float length = 164, Dye trim = Dye.Gold) => f =>
        f.Add(Depth.Mantle, "mantle", e =>
    {
        Vector2 n = f.Body.Neck;
        float round = f.Body.Male ? 47 : 41, hem = width - 134 + round + 26;
        Dot[] Edge(int s)
        {
            Vector2 seam = f.Body.ShoulderSeam((Side)s, 8), joint = f.Body.Shoulder((Side)s);
            return [n + new Vector2(s * (f.Body.Male ? 42 : 31), -4), seam - new Vector2(0, 8),
                joint + new Vector2(s * round * .86f, -round * .34f),
                joint + new Vector2(s * hem, length - 62)];
        }
        var mantle = new Panel(Edge(-1), Edge(1)) { Bow = (16, 34), Ripple = (5, 9, .1f) };
        e.Draped(mantle, f.Colours[dye], () => e.Border(mantle, f.Colours[trim], .88f, .03f), folds: .8f);
    });
}
