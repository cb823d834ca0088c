using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

enum Grip
{
    /// <summary>Hangs, the fingers curling.</summary>
    Relaxed,

    /// <summary>Lies on something, the middle fingers together.</summary>
    Gentle,

    /// <summary>Held out, the palm seen.</summary>
    Open,

    /// <summary>Closed, but for one finger.</summary>
    Pointing,
    Fist,
}

/// <summary>Draws hands: the wrist at the origin, fingers downwards, the thumb to the right.</summary>
sealed class Hands(Easel easel, Tone tone, bool male)
{
    const Bend S = Bend.Sharp;

    /// <summary>The middle of what a fist holds.</summary>
    public static readonly Vector2 Hold = new(0, 37);

    /// <summary>Ink cannot be seen on a black glove: there a light parts the fingers.</summary>
    readonly SKColor _parting = tone.Base.Luminance() < .3f ? tone.Light : tone.Line;
    readonly float _finger = male ? 10.6f : 9.6f;

    public void Draw(Grip grip)
    {
        switch (grip)
        {
            case Grip.Relaxed:
                Whole(Back(17, 44), [(-12, 38), (-15, 60), (-9, 74)], [(-5, 42), (-7, 68), (1, 85)], [(3, 44), (3, 72), (11, 90)],
                    [(11, 42), (15, 68), (23, 84)], [(5, 8), (19, 30), (25, 54)]);
                Knuckles(44);
                break;
            case Grip.Gentle:
                Whole(Back(18, 44), [(-13, 38), (-20, 52), (-20, 64), (-14, 74)], [(-5, 42), (-9, 60), (-8, 76), (-1, 89)],
                    [(4, 44), (2, 64), (4, 82), (11, 95)], [(13, 42), (19, 60), (23, 75), (31, 86)],
                    [(5, 6), (21, 23), (30, 40), (31, 54)]);
                Knuckles(44);
                break;
            case Grip.Open:
                Whole(Back(19, 44), [(-14, 38), (-22, 52), (-24, 63), (-21, 74)], [(-5, 42), (-10, 61), (-10, 76), (-6, 89)],
                    [(4, 44), (3, 64), (5, 81), (10, 95)], [(13, 42), (19, 60), (24, 74), (32, 85)],
                    [(5, 6), (24, 20), (36, 32), (44, 46)]);
                easel.Line(1.2f, _parting.Fade(.5f), (1, 6), (5, 22), (15, 32));
                easel.Line(1.2f, _parting.Fade(.4f), (-14, 33), (-4, 35), (6, 40));
                break;
            case Grip.Pointing:
                Whole(Back(18, 42), [(-13, 36), (-15, 47), (-14, 54)], [(-5, 40), (-6, 52), (-5, 60)], [(4, 42), (4, 54), (4, 64)],
                    [(13, 40), (15, 66), (14, 91)], [(5, 6), (20, 28), (23, 48)]);
                Knuckles(42);
                break;
            default:
                Fist();
                break;
        }
    }

    /// <summary>A closed hand from its back; what it holds lies behind it.</summary>
    public void Fist()
    {
        Whole(Back(21, 42), [(-15, 34), (-16, 44), (-14, 52)], [(-6, 38), (-6, 48), (-4, 57)], [(4, 40), (5, 51), (6, 60)],
            [(14, 38), (17, 49), (16, 59)], [(5, 6), (22, 24), (27, 45)]);
        Knuckles(39);
    }

    /// <summary>The palm of a hand that is seen from within; a shaft is laid on it.</summary>
    public void Palm() => Whole(Back(21, 50));

    /// <summary>The fingers that come round the shaft, and the thumb on them.</summary>
    public void Clasp()
    {
        Dot[][] fingers =
        [
            [(-18, 50), (-19, 40), (-16, 30)], [(-8, 54), (-9, 40), (-7, 25)],
            [(2.5, 56), (2, 41), (3, 24)], [(13, 55), (14, 43), (13, 28)],
        ];
        foreach (Dot[] finger in fingers) Paint(Finger(finger, _finger * 1.16f, .78f));
        easel.Within(Shape.Box(0, 17, 60, 70), () => Paint(Finger([(8, 6), (23, 25), (24, 46)], _finger * 1.6f, .55f)));
    }

    static SKPath Back(float half, float length) => Shape.Closed((-11, -8, S), (-12, 4), (-half + 1, length * .55f),
        (-half + 1, length - 2, S), (0, length + 3), (half, length, S), (half - 2, length * .45f), (11.5, 2), (11, -8, S));

    /// <summary>The back of the hand and its fingers as one shape, the thumb last; lines part the fingers where they touch.</summary>
    void Whole(SKPath back, params Dot[][] fingers)
    {
        SKPath[] shapes = [.. fingers.Select((way, i) => i == 4 ? Finger(way, _finger * 1.6f, .45f) : Finger(way, _finger, Slimness(way)))];
        using SKPath hand = shapes.Aggregate(back, (all, finger) => all.Op(finger, SKPathOp.Union));
        easel.Cast(hand, 2, 3, 2.5f, Cloth.Dusk.Fade(.4f));
        easel.Within(Shape.Box(-70, -5, 70, 120), () => Paint(hand));
        easel.Within(hand, () =>
        {
            foreach (Dot[] way in fingers.Take(3))
            {
                Trace edge = new Trace(way, 2).Offset(.22f, 1, t => _finger / 2 * float.Lerp(1, Slimness(way), t));
                easel.Line(edge.Offset(0, 1, _ => -1), 3, tone.Shade.Fade(.8f));
                easel.Line(edge, 1.2f, _parting.Fade(.85f), Profile.Taper(.3f, .05f));
            }
        });
    }

    /// <summary>A finger that curls away ends bluntly.</summary>
    static float Slimness(Dot[] way) => Vector2.Distance(way[0].At, way[^1].At) < 30 ? .95f : .62f;

    void Paint(SKPath shape)
    {
        easel.Canvas.Stroke(shape, 2.6f, tone.Line);
        easel.Fill(shape, new(0, 10), new(0, 96), (0, tone.Base.Mix(tone.Light, .25f)), (.5f, tone.Base),
            (1, tone.Base.Mix(tone.Shade, .6f)));
        easel.Canvas.EdgeShade(shape, tone.Shade, .9f, 2.8f, -1);
        easel.Canvas.EdgeShade(shape, tone.Light.Fade(.7f), .8f, -1.4f, .4f);
    }

    void Knuckles(float y)
    {
        foreach (float x in (ReadOnlySpan<float>)[-6, 3, 12])
            easel.Line(2, tone.Shade.Fade(.7f), (x * .6f - 2, y - 20), (x * .9f - 3, y - 8), (x - 4, y));
    }

    /// <param name="tip">Its width at the tip, as a share.</param>
    static SKPath Finger(Dot[] way, float width, float tip)
    {
        var trace = new Trace(way, 2);
        Vector2 root = trace.At(0), end = trace.At(1);
        using SKPath shaft = Shape.Stroke(trace, width, t => float.Lerp(1, tip, t * MathF.Sqrt(t)) + .05f * Profile.Arc(t)),
            joint = Shape.Ellipse(root.X, root.Y, width * .49f, width * .49f),
            cap = Shape.Ellipse(end.X, end.Y, width * tip * .51f, width * tip * .56f);
        return shaft.Op(joint, SKPathOp.Union).Op(cap, SKPathOp.Union);
    }
}
