using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws single locks of hair: colour, shadow, strands and ink, and the sheen that runs along them.</summary>
/// <param name="tipAt">Where long hair has fully taken its second colour.</param>
sealed class LockPainter(Easel easel, Colouring colours, float tipAt)
{
    readonly Tone _hair = colours.Hair;

    public SKColor Line { get; } = colours.Hair.Line.Mix(colours.Hair.Deep, .3f);

    /// <param name="dark">From 0 to 1: how deep it lies in the shadow of other hair.</param>
    /// <param name="overSkin">The skin shines through its tip.</param>
    public void Draw(Lock l, float dark = 0, bool overSkin = false)
    {
        var trace = new Trace(l.Way, 5);
        using SKPath outline = Shape.Stroke(trace, l.Width, l.Profile);
        using SKPath loose = Shape.Stroke(trace.Part(l.Free, 1), l.Width, t => l.Profile(float.Lerp(l.Free, 1, t)) * Profile.Ease(t * 3));
        easel.Cast(loose, 3, 4, 2, _hair.Deep.Fade(.6f));

        Tone end = _hair.Mix(colours.Tip, Math.Clamp((trace.At(1).Y - 60) / tipAt, 0, 1));
        SKColor tip = overSkin ? end.Base.Mix(_hair.Base.Luminance() > .45f ? colours.Skin.Shade : end.Light, .4f) : end.Base;
        easel.Fill(outline, trace.At(0), trace.At(1), (0, _hair.Base.Mix(_hair.Deep, dark)),
            (.6f, _hair.Base.Mix(end.Base, .4f).Mix(_hair.Deep, dark * .8f)), (1, tip.Mix(end.Shade, dark)));

        float side = ShadeSide(trace);
        Shade(l, trace, side, _hair.Shade.Mix(_hair.Deep, dark), end.Shade.Mix(end.Deep, dark * .6f));
        Strands(l, trace, end.Shade.Mix(end.Deep, .2f + dark * .7f));
        foreach (int edge in (ReadOnlySpan<int>)[-1, 1])
            easel.Line(Along(l, trace, edge, l.Free * .7f, 1), edge == side ? 1.6f : 1.1f, Line,
                t => Profile.Ease(t / (.1f + l.Free * .6f)) * Math.Min(1, .55f + (1 - t) * 3));
    }

    /// <summary>A fine strand that leaves the lock half way and ends beside it.</summary>
    public void Stray(Lock l, float dark = 0)
    {
        var trace = new Trace(l.Way, 5);
        Random random = RandomOf(l);
        float side = random.Next(2) * 2 - 1, reach = l.Width * (.28f + .2f * random.NextSingle()) + trace.Length * .012f;
        Trace way = trace.Offset(.3f, .9f + .12f * random.NextSingle(), t =>
            side * (l.Width * .2f + reach * Profile.Arc(Math.Clamp((t - .3f) / 1.05f, 0, 1)) * Profile.Ease((t - .3f) / .45f)));
        Tone tone = _hair.Mix(colours.Tip, Math.Clamp((trace.At(.7f).Y - 60) / tipAt, 0, 1));
        float width = 2 + l.Width * .045f;
        easel.Line(way.Part(.25f, 1), width + 1.3f, Line.Fade(.75f), Profile.Taper(.3f, .6f));
        easel.Line(way, width, tone.Base.Mix(tone.Light, .2f).Mix(tone.Shade, dark), Profile.Taper(.2f, .55f));
    }

    /// <summary>The furrow in which the lock leaves the parting.</summary>
    public void Root(Lock l)
    {
        var trace = new Trace(l.Way, 5);
        float length = 34 + RandomOf(l).Next(46);
        Trace furrow = Along(l, trace, ShadeSide(trace) * .7f, 0, Math.Min(.5f, length / trace.Length));
        easel.Line(furrow, 5, _hair.Shade.Fade(.7f), Profile.Taper(.3f, .7f));
        easel.Line(furrow, 1.2f, Line.Fade(.7f), Profile.RunOut);
    }

    /// <summary>Spindles of light where the lock passes a height.</summary>
    /// <param name="height">The height of the light for each x.</param>
    public void Sheen(Lock l, Func<float, float> height, float length, float strength)
    {
        var trace = new Trace(l.Way, 3);
        Random random = RandomOf(l);
        int count = Math.Max(1, (int)(l.Width / 10));
        for (int i = 0; i < count; i++)
        {
            Trace strand = Along(l, trace, (i + .5f) / count * 1.5f - .75f, 0, 1);
            int at = Array.FindIndex(strand.Points, p => p.Y > height(p.X));
            float t = at / (strand.Points.Length - 1f), half = length * (.4f + MathF.Pow(random.NextSingle(), 2) * 1.3f) / strand.Length;
            if (at <= 0 || t + half > .92f) continue;
            t += half * (random.NextSingle() - .4f) * .6f;
            SKColor light = _hair.Light.Mix(colours.Tip.Light, Math.Clamp((strand.At(t).Y - 60) / tipAt, 0, 1));
            easel.Line(strand.Part(Math.Max(0, t - half * 1.7f), t + half * 1.7f), 5, light.Fade(.3f * strength), Spindle);
            easel.Line(strand.Part(Math.Max(0, t - half), t + half), 3.4f + random.Next(5), light.Fade(strength), Spindle);
        }
    }

    static float Spindle(float t) => MathF.Pow(Profile.Arc(t), 2);

    /// <summary>The side away from the light, darker towards the tip.</summary>
    void Shade(Lock l, Trace trace, float side, SKColor from, SKColor to)
    {
        float start = l.Free * .75f;
        Trace inner = trace.Offset(1, start, t => side * l.Width / 2 * l.Profile(t) * (1 - .8f * Profile.Ease((t - start) / .45f)));
        using SKPath strip = Shape.Around(Along(l, trace, side, start, 1).Points, inner.Points);
        easel.Fill(strip, trace.At(start), trace.At(1), (0, from.Fade(.3f)), (.35f, from), (1, to.Fade(.8f)));
    }

    void Strands(Lock l, Trace trace, SKColor shade)
    {
        Random random = RandomOf(l);
        int count = (int)(l.Width / 14);
        for (int i = 0; i < count; i++)
        {
            float across = (i + .2f + random.NextSingle() * .6f) / count * 1.3f - .65f, from = l.Free + random.NextSingle() * .25f;
            Trace strand = Along(l, trace, across, from, Math.Min(.97f, from + .3f + random.NextSingle() * .35f));
            easel.Line(strand, i % 2 == 0 ? 3.6f : 1.1f, i % 2 == 0 ? shade.Fade(.6f) : Line.Fade(.5f), Spindle);
        }
    }

    /// <param name="across">From one edge of the lock, -1, to the other.</param>
    static Trace Along(Lock l, Trace trace, float across, float from, float to) =>
        trace.Offset(from, to, t => across * l.Width / 2 * l.Profile(t));

    static Random RandomOf(Lock l) => new((int)(Math.Abs(l.Way[^1].X * 7 + l.Way[^1].Y * 3) + l.Width));

    /// <summary>1 when the left of the way lies in shadow.</summary>
    static float ShadeSide(Trace trace) =>
        trace.Normals.Skip(trace.Normals.Length / 3).Sum(normal => Vector2.Dot(normal, Light.Direction)) < 0 ? 1 : -1;
}
