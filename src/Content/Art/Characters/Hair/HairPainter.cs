using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws a hairstyle: what lies behind the figure, and what lies over the face.</summary>
sealed class HairPainter(Easel easel, HairStyle style, FaceShape face, Colouring colours)
{
    const float Crown = -172;
    static readonly SKColor Dusk = SKColor.Parse("#1C0C30");

    readonly Tone _hair = colours.Hair;
    readonly SKColor _line = colours.Hair.Line.Mix(colours.Hair.Deep, .35f);

    /// <summary>The hair that throws its shadow on the face.</summary>
    public SKPath Shadow() => Shape.Join([.. style.Fringe.Concat(style.Sides).Select(l => Outline(l, FollowFace))]);

    public void Behind()
    {
        easel.Apart(() =>
        {
            float end = Math.Clamp(style.Behind.Max(l => l.Way[^1].Y) - 34, 50, 140);
            using SKPath mass = Shape.Closed((-100, -70), (-104, end - 110), (-82, end - 18), (0, end), (82, end - 18), (104, end - 110),
                (100, -70), (0, -150));
            easel.Fill(mass, _hair.Deep);
            foreach (Lock l in style.Behind) Draw(l, Away, dark: .55f);
            using SKPath nape = Shape.Ellipse(0, 120, 130, 130);
            using var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop };
            using var shader = SKShader.CreateRadialGradient(new(0, 120), 130, [Dusk.Fade(.62f), Dusk.Fade(.4f), Dusk.Fade(0)],
                [0, .55f, 1], SKShaderTileMode.Clamp);
            paint.Shader = shader;
            easel.Canvas.DrawPath(nape, paint);
        });
        if (style.Tails.Length > 0) easel.Apart(() => Array.ForEach(style.Tails, l => Draw(l, Away, dark: .08f)));
    }

    public void Front()
    {
        easel.Apart(() =>
        {
            Cap();
            foreach (Lock l in style.Crown) Draw(l, FollowCrown);
            foreach (Lock l in style.Sides) Draw(l, FollowFace, strands: 2);
            foreach (Lock l in style.Fringe) Draw(l, FollowFace, strands: l.Width > 30 ? 3 : 1, warm: true);
            Form();
            Strands();
            Shine();
            Strays();
            if (style.Wisp) Wisp();
        });
        foreach (Dot[] way in style.Braids) Braid(way);
    }

    /// <summary>Plump strands that cross from side to side, and a loose end below the tie.</summary>
    void Braid(Dot[] way)
    {
        var trace = new Trace(way, 5);
        const float width = 34;
        int knots = (int)(trace.Length / 24);
        Tone tone = _hair.Mix(colours.Tip, .35f);
        easel.Apart(() =>
        {
            Draw(new Lock(width, [trace.At(.9f), trace.At(1), trace.At(1) + (trace.At(1) - trace.At(.9f)) * .9f], .6f, .35f), p => p);
            for (int i = 0; i < knots; i++)
            {
                float t = .92f * i / knots, side = i % 2 == 0 ? 1 : -1, w = width * (1 - .25f * t), step = 1.5f / knots;
                easel.Piece(tone, [trace.Beside(t, side * w * .30f), trace.Beside(t + step * .45f, side * w * .62f),
                    trace.Beside(t + step, side * w * .16f), trace.Beside(t + step * .9f, -side * w * .34f),
                    trace.Beside(t + step * .3f, -side * w * .12f)], 4, 1.7f, cast: 3);
            }
            Vector2 tie = trace.At(.93f);
            easel.Bead(tie, 8, colours[Dye.Gold]);
        });
    }

    void Cap()
    {
        float w = style.Volume, shift = face.Turn * 4;
        Dot[] outline =
        [
            (-w + 6, 40, Bend.Sharp), (-w - 2, -20), (-w + 2, -88), (-w * .64f, -154), (shift, -184), (w * .66f, -154), (w, -88),
                (w + 2, -20), (w - 6, 40, Bend.Sharp),
            (w * .84f, -24), (w * .62f, -76), (0, -104), (-w * .62f, -76), (-w * .84f, -24),
        ];
        using SKPath cap = Shape.Closed(outline);
        easel.Fill(cap, new(-60, -184), new(50, -20), (0, _hair.Base.Mix(_hair.Light, .18f)), (.5f, _hair.Base),
            (1, _hair.Base.Mix(_hair.Shade, .55f)));
        easel.Outline(outline.AsSpan(1, 7), 2.3f, _line, closed: false);
    }

    /// <summary>The roundness of the whole head: light on the upper left, dusk towards the lower right.</summary>
    void Form()
    {
        using SKPath head = Shape.Box(-330, -410, 260, 170);
        using var shader = SKShader.CreateRadialGradient(new(-38, -120), 290,
            [_hair.Light.Fade(.30f), _hair.Light.Fade(0), _hair.Shade.Fade(0), _hair.Shade.Fade(.75f), _hair.Shade.Fade(0)],
                [0, .25f, .30f, .68f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        easel.Canvas.DrawPath(head, paint);
    }

    /// <summary>Fine lines that run from the crown and lose themselves in the fringe.</summary>
    void Strands()
    {
        var random = new Random(11);
        const int count = 17;
        for (int i = 0; i < count; i++)
        {
            float x = -style.Volume * .94f + style.Volume * 1.88f * (i + random.NextSingle() * .7f) / (count - .6f),
                dx = x - style.Parting, wide = Math.Abs(dx);
            Dot[] way = [(style.Parting + dx * .10f, Crown), (style.Parting + dx * .62f, Crown + 16 + wide * .17f),
                (x, Crown + 54 + wide * .44f)];
            var trace = new Trace([.. way.Select(d => (Dot)FollowCrown(d.At))], 5);
            float from = random.NextSingle() * .3f, to = .75f + random.NextSingle() * .25f;
            if (i % 4 == 1) easel.Line(trace.Part(from, to), 5, _hair.Light.Fade(.35f));
            else easel.Line(trace.Part(from, to), i % 3 == 0 && wide > 40 ? 4.5f : 1.3f,
                i % 3 == 0 && wide > 40 ? _hair.Shade.Fade(.75f) : _line.Fade(.55f));
        }
    }

    void Draw(Lock l, Func<Vector2, Vector2> follow, int strands = 2, float dark = 0, bool warm = false)
    {
        var trace = new Trace(Follow(l.Way, follow), 5);
        float half = l.Width / 2;
        using SKPath outline = Shape.Stroke(trace, l.Width, l.Profile);
        Vector2 root = trace.At(0), tip = trace.At(1);

        using SKPath loose = Shape.Stroke(trace.Part(l.Free, 1), l.Width, t => l.Profile(l.Free + (1 - l.Free) * t) * Profile.Ease(t * 3));
        easel.Cast(loose, 3, 5, 3, _hair.Deep.Fade(.6f));

        float far = Math.Clamp((tip.Y - 60) / style.TipAt, 0, 1);
        SKColor end = _hair.Base.Mix(colours.Tip.Base, far), endShade = _hair.Shade.Mix(colours.Tip.Shade, far);
        if (warm) end = end.Mix(colours.Skin.Base.Mix(SKColor.Parse("#FF9A86"), .4f), _hair.Base.Luminance() > .45f ? .24f : .12f);
        SKColor middle = _hair.Base.Mix(end, .35f);
        easel.Fill(outline, root, tip, (0, _hair.Base.Mix(_hair.Shade, dark)), (.5f, middle.Mix(_hair.Shade, dark * .9f)),
            (1, end.Mix(endShade, dark * .7f)));

        float side = ShadeSide(trace);
        Shade(l, trace, side, half, _hair.Shade.Mix(_hair.Deep, dark * .7f), endShade.Mix(_hair.Deep, dark * .3f));
        var random = new Random((int)(Math.Abs(l.Way[^1].X * 7 + l.Way[^1].Y * 3) + l.Width));
        for (int i = 0; i < strands; i++)
        {
            float off = ((i + .5f) / strands * 1.3f - .65f) + (random.NextSingle() - .5f) * .3f,
                from = l.Free * .8f + random.NextSingle() * .2f;
            Trace strand = trace.Offset(from, Math.Min(.95f, from + .3f + random.NextSingle() * .3f), t => half * l.Profile(t) * off);
            bool lit = off * side < -.1f && dark < .3f;
            easel.Line(strand, lit ? 2.4f : 1.3f, lit ? _hair.Light.Fade(.7f) : _line.Fade(.5f));
        }
        Edges(l, trace, half, side);
    }

    /// <summary>The side away from the light, darker towards the tip.</summary>
    void Shade(Lock l, Trace trace, float side, float half, SKColor from, SKColor to)
    {
        float start = l.Free * .75f;
        Vector2[] edge = trace.Offset(start, 1, t => side * half * l.Profile(t)).Points;
        Vector2[] inner = trace.Offset(start, 1, t => side * half * l.Profile(t) * (1 - .92f * Profile.Ease((t - start) / .5f))).Points;
        Array.Reverse(inner);
        using SKPath strip = Shape.Around(edge, inner);
        easel.Fill(strip, trace.At(start), trace.At(1), (0, from.Fade(.2f)), (.4f, from), (1, to));
    }

    void Edges(Lock l, Trace trace, float half, float shadeSide)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float from = l.Free * .8f;
            Trace edge = trace.Offset(from, 1, t => side * half * l.Profile(t));
            easel.Line(edge, side == shadeSide ? 1.9f : 1.4f, _line, t =>
                Profile.Ease(t / .45f) * (t < .85f ? 1 : 1 - .4f * (t - .85f) / .15f));
        }
    }

    /// <summary>The ring of light on the crown, with teeth that follow the hair.</summary>
    void Shine()
    {
        Shine(-152, -100, 12);
        Shine(-84, -36, 10);
    }

    void Shine(float from, float to, int teeth)
    {
        var random = new Random(teeth);
        var upper = new List<Dot>();
        var lower = new List<Dot>();
        for (int i = 0; i <= teeth * 2; i++)
        {
            float u = i / (teeth * 2f), angle = (from + (to - from) * u) * MathF.PI / 180,
                body = MathF.Pow(Math.Max(0, MathF.Sin(MathF.PI * u)), .6f);
            var p = new Vector2(face.Turn * 14 + MathF.Cos(angle) * (style.Volume - 24), 10 + MathF.Sin(angle) * (120 + style.ShineLift));
            Vector2 way = Vector2.Normalize(Vector2.Normalize(p - new Vector2(style.Parting, Crown - 10)) * .6f + new Vector2(0, .4f));
            float tooth = i % 2 == 0 ? 0 : 1;
            upper.Add(new Dot(p - way * body * (5 + tooth * (4 + 8 * random.NextSingle())), Bend.Sharp));
            lower.Add(new Dot(p + way * body * (5 + tooth * (6 + 16 * random.NextSingle())), Bend.Sharp));
        }
        lower.Reverse();
        using SKPath band = Shape.Closed([.. upper, .. lower]);
        easel.Soft(band, _hair.Light.Fade(.35f), 5, SKBlendMode.SrcATop);
        using var fade = SKShader.CreateLinearGradient(new(0, -120), new(0, -52), [_hair.Light.Fade(.95f), _hair.Light.Fade(.55f)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, BlendMode = SKBlendMode.SrcATop, IsAntialias = true };
        easel.Canvas.DrawPath(band, paint);
    }

    /// <summary>Of long hair a fine strand always leaves its lock.</summary>
    void Strays()
    {
        float w = style.Volume, end = style.Sides.Select(l => l.Way[^1].Y).DefaultIfEmpty(40).Max();
        if (end < 200) return;
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            easel.Line(3, _hair.Base.Mix(_hair.Light, .3f), (s * (w - 14), -110), (s * (w + 5), -24), (s * (w + 8), end * .3f),
                (s * (w + 26), end * .62f));
    }

    void Wisp()
    {
        float x = style.Parting;
        Dot[] way = [(x + 6, Crown + 4), (x + 14, -196), (x + 38, -206), (x + 60, -194)];
        easel.Line(new Trace(way, 3), 5, _line, Profile.RunOut);
        easel.Line(new Trace(way, 3), 2.6f, _hair.Base, Profile.RunOut);
    }

    SKPath Outline(Lock l, Func<Vector2, Vector2> follow) => Shape.Stroke(new Trace(Follow(l.Way, follow), 6), l.Width, l.Profile);

    static Dot[] Follow(Dot[] way, Func<Vector2, Vector2> follow) => [.. way.Select(d => d with { At = follow(d.At) })];

    /// <summary>Hair over the face turns with it; towards the chest it hangs free.</summary>
    Vector2 FollowFace(Vector2 p) => p with
    {
        X = p.X + face.Turn * 17 * MathF.Sqrt(Math.Max(0,
        1 - p.X * p.X / (135 * 135))) * (1 - Profile.Ease((p.Y - 40) / 160))
    };
    Vector2 FollowCrown(Vector2 p) => p with { X = p.X + face.Turn * 6 };
    Vector2 Away(Vector2 p) => p with { X = p.X - face.Turn * 6 * (1 - Profile.Ease(p.Y / 200)) };

    /// <summary>1 when the left of the way lies in shadow.</summary>
    static float ShadeSide(Trace trace)
    {
        float sum = 0;
        for (int i = trace.Normals.Length / 3; i < trace.Normals.Length; i++) sum += Vector2.Dot(trace.Normals[i], Light.Direction);
        return sum < 0 ? 1 : -1;
    }
}
