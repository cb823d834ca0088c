using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws one eye with lid, lashes and brow: whole, or piece by piece for a model.</summary>
/// <param name="side">-1 the eye on the left of the picture, 1 on the right.</param>
sealed class EyePainter(Easel easel, FaceShape face, EyeShape eye, Mood mood, Colouring colours, int side)
{
    public static readonly SKColor LidShadow = SKColor.Parse("#3A1C48").Fade(.50f);

    readonly Lids _lids = new(eye, mood.Open, mood.Cheek, mood.Brow, mood.Merry ? 1 : 0);
    readonly SKColor _lash = colours.Lash;
    readonly SKColor _warmLash = colours.Lash.Mix(SKColor.Parse("#B04A44"), .50f);

    /// <summary>How far a point of the brow sinks; x as for the lids.</summary>
    public static float BrowShift(float x, float brow, float lift) =>
        -lift + brow * float.Lerp(-1, .45f, MathF.Sqrt(Math.Clamp((x + 24) / 56, 0, 1)));

    public void Draw()
    {
        if (mood.Open > 0)
        {
            using SKPath opening = Shape.Around(Put(_lids.Line(_lids.Upper)), Put(_lids.Line(_lids.Lower, 1, 0)));
            easel.Within(opening, () =>
            {
                Ball();
                easel.Placed(0, 1, 0, 1, 1, () => easel.Canvas.Stroke(Shape.Open([.. Put(_lids.Line(_lids.Upper)).Select(p => (Dot)p)]),
                    eye.Top * .62f, LidShadow, 2));
            });
            LowerLid();
            Crease();
        }
        Lashes();
    }

    public void Brow()
    {
        float y = -eye.Top - eye.BrowHeight, arch = eye.BrowArch;
        Vector2[] rest = [new(-23, y + (face.Male ? 3 : 0)), new(-4, y - arch * .6f), new(14, y + 1 - arch * .8f), new(32, y + 5)];
        Dot[] dots = [.. Put([.. rest.Select(p => p + new Vector2(0, BrowShift(p.X, mood.Brow, mood.Lift)))]).Select(p => (Dot)p)];
        easel.Line(new Trace(dots, 3), eye.BrowWeight, colours.Brow,
            t => t < .2f ? .45f + .55f * Profile.Ease(t / .2f) : 1 - MathF.Pow((t - .2f) / .8f, 1.8f));
    }

    /// <summary>White and iris, larger than the lids ever open.</summary>
    public void Ball()
    {
        Vector2 c = face.IrisOf(eye, side);
        using SKPath white = Shape.Box(c.X - 52, -40, c.X + 52, 46);
        easel.Glow(white, c + new Vector2(0, 8), 38, (0, SKColors.White), (.55f, SKColor.Parse("#FBF6F8")), (1, SKColor.Parse("#D6C4D8")));
        c += new Vector2(mood.LookX, mood.LookY);
        float narrow = Math.Min(1.03f, (face.Place(side * eye.Apart + 10, 0).X - face.Place(side * eye.Apart - 10, 0).X) / 20);
        easel.Placed(c.X, c.Y, 0, mood.Iris, mood.Iris, () => Iris(eye.IrisWidth * narrow, eye.IrisHeight));
    }

    void Iris(float rx, float ry)
    {
        EyeTone tone = colours.Eye;
        using SKPath round = Shape.Ellipse(0, 0, rx, ry), foot = Shape.Ellipse(0, ry * .62f, rx * .74f, ry * .34f);
        easel.Fill(round, new(0, -ry), new(0, ry), (0, tone.Dark), (.30f, tone.Deep), (.58f, tone.Middle), (1, tone.Bright));
        easel.Within(round, () =>
        {
            easel.Soft(foot, tone.Glow.Fade(.9f), 1.6f);
            for (int i = 0; i < 11; i++)
            {
                float angle = (15 + i * 15) * MathF.PI / 180;
                var way = new Vector2(MathF.Cos(angle) * rx, MathF.Sin(angle) * ry);
                easel.Line(1, (i % 2 == 0 ? tone.Glow : tone.Deep).Fade(.45f), way * .48f, way * .88f);
            }
            using SKPath halo = Shape.Ellipse(0, -ry * .04f, rx * .58f, ry * .54f),
                pupil = Shape.Ellipse(0, -ry * .05f, rx * .33f, ry * .37f);
            easel.Soft(halo, tone.Deep.Fade(.75f), 1.2f);
            easel.Fill(pupil, tone.Dark.Times(.7f, .7f, .7f));
        });
        easel.Canvas.Stroke(round, 1.6f, tone.Dark.Fade(.9f));

        // The reflections lie on the same side in both eyes.
        using SKPath big = Shape.Ellipse(-rx * .42f, -ry * .20f, rx * .27f, ry * .19f),
            small = Shape.Ellipse(rx * .46f, ry * .34f, rx * .12f, ry * .09f);
        easel.Soft(big, tone.Glow.Fade(.7f), 1.8f);
        easel.Fill(big, SKColors.White);
        easel.Fill(small, SKColors.White.Fade(.9f));
    }

    public void LowerLid()
    {
        easel.Line(new Trace(Put(_lids.Line(_lids.Lower))), 1.8f, colours.Skin.Shade, Profile.Even);
        easel.Line(new Trace(Put(_lids.Line(_lids.Lower, .92f, .36f))), face.Male ? 1.7f : 2, _warmLash.Fade(.9f), Profile.Taper(.2f, .7f));
        easel.Line(new Trace(Put(_lids.Line(x => _lids.Lower(x) + 3.4f, .8f, .36f))), 2.6f, colours.Skin.Shade.Fade(.55f));
    }

    public void Lashes()
    {
        float w = eye.Width, weight = eye.Lash * _lids.Squash, wing = eye.Wing, corner = _lids.Upper(w);
        Lids lids = _lids;
        float Top(float x) => lids.Upper(x) - weight * (.22f + .78f * Profile.Ease((x + w) / (w * 1.3f)));
        Vector2 tip = new(w + 2 + 6 * wing, corner - (2 + 4 * wing) * _lids.Squash);
        using SKPath lashes = Shape.Around(Put(_lids.Line(x => lids.Upper(x) + .9f)), Put([new(w + 1, corner + 1.5f), tip]),
            Put(_lids.Line(Top, .80f, 0)));
        easel.Soft(lashes, _warmLash.Fade(.55f), 1.3f);
        easel.Fill(lashes, Put(new Vector2(-w, 0)), Put(tip with { Y = 0 }), (0, _warmLash), (.3f, _lash), (.85f, _lash), (1, _warmLash));
        if (face.Male) return;
        foreach (float x in (ReadOnlySpan<float>)[w * .50f, w * .74f])
        {
            Vector2 root = new(x, Top(x) + 2), way = new Vector2(9, -3.4f * _lids.Squash) * (.6f + .4f * wing);
            easel.Line(new Trace([Put(root), Put(root + way * new Vector2(.55f, .25f)), Put(root + way)], 1), 3, _lash, Profile.RunOut);
        }
    }

    /// <summary>The fold of the upper lid, and the warm shadow in it.</summary>
    public void Crease()
    {
        Lids lids = _lids with { Open = float.Lerp(1, mood.Open, .5f) };
        var fold = new Trace(Put(lids.Line(x => lids.Upper(x) - eye.Lash * .8f - 3.6f, .2f, .74f)));
        using SKPath shadow = Shape.Stroke(fold, 8, Profile.Swell);
        easel.Soft(shadow, colours.Skin.Deep.Fade(.35f), 2.2f);
        easel.Line(fold, 1.2f, colours.Skin.Line.Fade(.65f));
    }

    Vector2 Put(Vector2 point) => face.AtEye(eye, side, point);

    Vector2[] Put(Vector2[] points) => [.. points.Select(Put)];
}
