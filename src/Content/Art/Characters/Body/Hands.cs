using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

enum Grip
{
    Relaxed,
    Gentle,
    Fist,
}

/// <summary>Draws hands: the wrist at the origin, fingers downwards, the thumb to the right.</summary>
sealed class Hands(Easel easel, Tone tone)
{
    public void Draw(Grip grip)
    {
        switch (grip)
        {
            case Grip.Relaxed: Relaxed(); break;
            case Grip.Gentle: Gentle(); break;
            default: FistBehind(); FistBefore(); break;
        }
    }

    void Relaxed()
    {
        Finger(11, 7, (-13, 36), (-20, 60), (-16, 79));
        Finger(12, 7.4f, (-6, 40), (-10, 72), (-4, 93));
        Finger(12.4f, 7.4f, (3, 42), (2, 77), (9, 98));
        Palm();
        Finger(12, 7.4f, (11, 40), (15, 70), (22, 89));
        Finger(14, 8, (7, 6), (20, 26), (25, 49));
    }

    void Gentle()
    {
        Finger(11, 7, (-15, 36), (-21, 58), (-22, 75));
        Finger(12, 7.4f, (-7, 40), (-10, 70), (-11, 92));
        Palm();
        Finger(12.4f, 7.4f, (3, 42), (4, 76), (3, 98));
        Finger(12, 7.4f, (13, 40), (18, 68), (21, 88));
        Finger(14, 8, (7, 6), (24, 24), (35, 45));
    }

    /// <summary>The back of a closed hand; whatever it holds lies upon it.</summary>
    public void FistBehind()
    {
        Dot[] back = [(-12, -4, Bend.Sharp), (-19, 12), (-25, 30), (-20, 38, Bend.Sharp), (20, 38, Bend.Sharp), (25, 30), (18, 12),
            (12, -4, Bend.Sharp)];
        Flat(back);
    }

    /// <summary>Four fingers round a shaft that lies across the hand, and the thumb.</summary>
    public void FistBefore()
    {
        foreach (var (x, top, end, width) in ((float, float, float, float)[])[(-18.5f, 24, 45, 12), (-6.5f, 21, 48, 13),
            (6, 20, 49, 13.2f), (18.5f, 22, 46, 12.8f)])
            Finger(width, width * .94f, (x, top), (x - .5f, (top + end) / 2), (x, end));
        using SKPath knuckles = Shape.Closed((-23, 25, Bend.Sharp), (-17, 8, Bend.Sharp), (16, 6, Bend.Sharp), (23, 24, Bend.Sharp),
            (0, 23, Bend.Sharp));
        easel.Fill(knuckles, tone.Base);
        Finger(14, 9.4f, (13, 8), (25, 20), (19, 35), (5, 38));
    }

    void Palm()
    {
        Flat([(-12, -6, Bend.Sharp), (-17, 18), (-20, 41), (-12, 50), (0, 51), (12, 48), (18, 42), (16, 14), (12, -6, Bend.Sharp)]);
        easel.Line(1.2f, tone.Line.Fade(.5f), (-13, 47), (-9, 45.5f), (-6, 46));
        easel.Line(1.2f, tone.Line.Fade(.5f), (-3, 49), (1, 47.5f), (4, 48));
    }

    void Flat(Dot[] outline)
    {
        using SKPath path = Shape.Closed(outline);
        easel.Fill(path, new(-14, 0), new(22, 20), (0, tone.Base), (.6f, tone.Base), (1, tone.Shade));
        easel.Line(1.8f, tone.Line, outline[0], outline[1], outline[2]);
        easel.Line(1.9f, tone.Line, outline[^1], outline[^2], outline[^3]);
    }

    void Finger(float from, float to, params ReadOnlySpan<Dot> way)
    {
        var trace = new Trace(way, 2);
        const int cap = 7;
        int last = trace.Points.Length - 1;
        var left = new Vector2[last + 1];
        var right = new Vector2[last + 1];
        for (int i = 0; i <= last; i++)
        {
            float t = i / (float)last, half = (from + (to - from) * MathF.Pow(t, 1.2f)) / 2;
            left[i] = trace.Points[i] + trace.Normals[i] * half;
            right[last - i] = trace.Points[i] - trace.Normals[i] * half;
        }
        Vector2 end = trace.Points[last], normal = trace.Normals[last], ahead = new(-normal.Y, normal.X);
        var round = new Vector2[cap];
        for (int i = 0; i < cap; i++)
        {
            float angle = MathF.PI * (i + 1) / (cap + 1);
            round[i] = end + (normal * MathF.Cos(angle) + ahead * MathF.Sin(angle) * 1.15f) * to / 2;
        }
        using SKPath path = Shape.Around(left, round, right);
        easel.Fill(path, tone.Base);
        easel.Within(path, () =>
        {
            bool dark = Vector2.Dot(trace.Normals[last / 2], Light.Direction) < 0;
            easel.Line(trace.Offset(.1f, 1, _ => (dark ? 1 : -1) * from * .36f), from * .42f, tone.Shade, Profile.Taper(.4f, .1f));
        });
        var rim = new Trace([.. left[(last / 5)..], .. round, .. right[..(last + 1 - last / 5)]]);
        easel.Line(rim, 1.7f, tone.Line, t => Math.Min(1, MathF.Sin(MathF.PI * Math.Clamp(t, 0, 1)) * 3));
    }
}
