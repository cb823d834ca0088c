/*
 * Paints an eye from its cut, the mood and the colours. Lid, lash and brow points are given from
 * the middle of the eye, x outwards, and go through Put, which mirrors them for the side and
 * shifts them as the head turns. Draw works from back to front: ball and lid shadow clipped to the
 * opening, then lower lid, crease and lashes. It leaves out the brow, which the caller asks for
 * through Brow. The lid curves come from one Lids value made at construction, so a new mood needs
 * a new painter.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws one eye with lid, lashes and brow: whole, or piece by piece for a model.</summary>
/// <param name="side">-1 the eye on the left of the picture, 1 on the right.</param>
sealed class EyePainter(Easel easel, FaceShape face, EyeShape eye, Mood mood, Colouring colours, int side)
{
    public static readonly SKColor LidShadow = SKColor.Parse("#3A1C48").Fade(.42f);
    static readonly SKColor Sky = SKColor.Parse("#B8C4FF");

    /// <summary>
    /// Shared by the pieces below, so that ball, lid lines and lashes meet along the same curves.
    /// </summary>
    readonly Lids _lids = new(eye, mood.Open, mood.Cheek, mood.Brow, mood.Merry ? 1 : 0);
    readonly SKColor _lash = colours.Lash;
    readonly SKColor _warmLash = colours.Lash.Mix(SKColor.Parse("#B04A44"), .50f);

    /// <summary>How far a point of the brow sinks; x as for the lids.</summary>
    public static float BrowShift(float x, float brow, float lift) =>
        -lift + brow * float.Lerp(-1, .45f, MathF.Sqrt(Math.Clamp((x + 24) / 56, 0, 1)));

    /// <summary>
    /// A shut eye (Open at 0) has no opening to clip to, so only the lashes are drawn.
    /// </summary>
    public void Draw()
    {
        if (mood.Open > 0)
        {
            using SKPath opening = Shape.Around(Put(_lids.Line(_lids.Upper)), Put(_lids.Line(_lids.Lower, 1, 0)));
            // The clip is needed because Ball paints a box and an iris that reach past the lids.
            easel.Within(opening, () =>
            {
                Ball();
                // Centred near the lid's edge, so the clip cuts off the part above it and the rest
                // darkens the top of the ball. With a Top of 16 the stroke is 9.9 wide.
                easel.Placed(0, 1, 0, 1, 1, () => easel.Canvas.Stroke(Shape.Open([.. Put(_lids.Line(_lids.Upper)).Select(p => (Dot)p)]),
                    eye.Top * .62f, LidShadow, 2));
            });
            LowerLid();
            Crease();
        }
        Lashes();
    }

    /// <summary>
    /// The four points run from the inner end to the outer. BrowShift is added before Put: a
    /// positive mood.Brow of 4 lifts the inner end by nearly 4 and lowers the outer by about 1.7,
    /// while Lift raises the whole.
    /// </summary>
    public void Brow()
    {
        float y = -eye.Top - eye.BrowHeight, arch = eye.BrowArch;
        Vector2[] rest = [new(-23, y + (face.Male ? 3 : 0)), new(-4, y - arch * .6f), new(14, y + 1 - arch * .8f), new(30, y + 3)];
        Dot[] dots = [.. Put([.. rest.Select(p => p + new Vector2(0, BrowShift(p.X, mood.Brow, mood.Lift)))]).Select(p => (Dot)p)];
        // The width swells from .45 over the first fifth, then thins to nothing at the outer end:
        // at t = .6 it is 1 - .5^1.8, about .71.
        easel.Line(new Trace(dots, 3), eye.BrowWeight, colours.Brow,
            t => t < .2f ? .45f + .55f * Profile.Ease(t / .2f) : 1 - MathF.Pow((t - .2f) / .8f, 1.8f));
    }

    /// <summary>White and iris, larger than the lids ever open.</summary>
    public void Ball()
    {
        // The resting place of the iris. The white is shaded round it before the gaze is added, so
        // its shading stays put when the eye looks aside.
        Vector2 c = face.IrisOf(eye, side);
        using SKPath white = Shape.Box(c.X - 52, -40, c.X + 52, 46);
        easel.Glow(white, c + new Vector2(0, 8), 38, (0, SKColors.White), (.55f, SKColor.Parse("#FBF6F8")), (1, SKColor.Parse("#D6C4D8")));
        c += new Vector2(mood.LookX, mood.LookY);
        // Measures how wide 20 units at this eye remain after the turn. With Turn .6 and Apart 42
        // the right eye gives about .93, and the left 1.04, which is capped at 1.03.
        float narrow = Math.Min(1.03f, (face.Place(side * eye.Apart + 10, 0).X - face.Place(side * eye.Apart - 10, 0).X) / 20);
        easel.Placed(c.X, c.Y, 0, mood.Iris, mood.Iris, () => Iris(eye.IrisWidth * narrow, eye.IrisHeight));
    }

    /// <summary>
    /// Draws round the origin; Ball has already moved and scaled the easel to the iris.
    /// </summary>
    void Iris(float rx, float ry)
    {
        EyeTone tone = colours.Eye;
        using SKPath round = Shape.Ellipse(0, 0, rx, ry);
        easel.Fill(round, new(0, -ry), new(0, ry), (.1f, tone.Dark), (.40f, tone.Deep), (.64f, tone.Middle), (1, tone.Bright));
        easel.Within(round, () =>
        {
            using SKPath pool = Shape.Closed((-rx * .74f, ry * .30f, Bend.Sharp), (0, ry * .46f), (rx * .74f, ry * .30f, Bend.Sharp),
                (0, ry * .88f));
            easel.Soft(pool, tone.Glow.Fade(.85f), .7f);
            for (int i = 0; i < 7; i++)
            {
                // Seven rays from 21 to 159 degrees in steps of 23. As y runs down, they fan out
                // over the lower half only.
                float angle = (21 + i * 23) * MathF.PI / 180;
                var way = new Vector2(MathF.Cos(angle) * rx, MathF.Sin(angle) * ry);
                easel.Line(1.3f, tone.Middle.Fade(.55f), way * .4f, way * .8f);
            }
            using SKPath ring = Shape.Ellipse(0, -ry * .04f, rx * .62f, ry * .56f),
                pupil = Shape.Ellipse(0, -ry * .06f, rx * .30f, ry * .34f), sky = Shape.Ellipse(rx * .34f, -ry * .36f, rx * .4f, ry * .13f);
            easel.Canvas.Stroke(ring, 1.1f, tone.Deep.Fade(.7f), .4f);
            easel.Soft(pupil, tone.Dark, .4f);
            easel.Soft(sky, Sky.Fade(.45f), .7f);
            // Half of this stroke falls outside the clip, leaving a soft rim about 2.2 wide inside
            // the edge.
            easel.Canvas.Stroke(round, 4.4f, tone.Deep.Fade(.7f), 1);
        });
        easel.Canvas.Stroke(round, 1.2f, tone.Dark.Fade(.85f), .3f);

        // The reflections lie on the same side in both eyes.
        using SKPath big = Shape.Ellipse(-rx * .48f, -ry * .16f, rx * .29f, ry * .17f),
            small = Shape.Ellipse(rx * .56f, ry * .36f, rx * .11f, ry * .08f);
        // The same ellipse twice: the softer glow colour first, so that it shows as a halo round
        // the white.
        easel.Soft(big, tone.Glow.Fade(.9f), 1.8f);
        easel.Soft(big, SKColors.White, .3f);
        easel.Soft(small, SKColors.White.Fade(.95f), .3f);
    }

    /// <summary>Only its middle is inked: the white runs out into the skin at both corners.</summary>
    public void LowerLid()
    {
        easel.Line(new Trace(Put(_lids.Line(_lids.Lower))), 1.4f, colours.Skin.Base.Mix(colours.Skin.Shade, .6f), Profile.Even);
        using SKPath flush = Shape.Stroke(new Trace(Put(_lids.Line(x => _lids.Lower(x) + 2.6f, .92f, .36f))), 4, Profile.Swell);
        easel.Soft(flush, colours.Skin.Deep.Fade(face.Male ? .25f : .4f), 1.4f);
        easel.Line(new Trace(Put(_lids.Line(_lids.Lower, .76f, .36f))), face.Male ? 1.5f : 1.8f, _warmLash, Profile.Taper(.25f, .7f));
        if (face.Male) return;
        // Positions are in eye units, since Lash does the placing; a width of 24.5 puts them at
        // about 10.8 and 16.2.
        foreach (float x in (ReadOnlySpan<float>)[eye.Width * .44f, eye.Width * .66f])
            Lash(new(x, _lids.Lower(x) - .3f), new(3, 2.8f), 1.5f, _warmLash);
    }

    public void Lashes()
    {
        float w = eye.Width, weight = eye.Lash * _lids.Squash, wing = eye.Wing, squash = _lids.Squash;
        Lids lids = _lids;
        // Upper edge of the inked band. Its thickness grows from a quarter of the weight at the
        // inner corner to the full weight at x = -.1w, and stays there.
        float Top(float x) => lids.Upper(x) - weight * (.25f + .75f * Profile.Ease((x + w) / (w * .9f)));
        Vector2 tip = new(w + 3 + 4 * wing, float.Lerp(lids.Upper(w), lids.Upper(w * .8f), .55f) - 2 * wing * squash);
        // The notch under the outer corner shrinks with Open and closes up to the lid when the eye
        // is shut.
        Vector2 hook = new(w - 2.5f, lids.Upper(w) + 4.5f * squash * Math.Min(1, mood.Open));
        using SKPath lashes = Shape.Around(Put(_lids.Line(x => lids.Upper(x) + .9f, .06f, .86f)),
            Put([new(w - 1.6f, lids.Upper(w)), hook, new(w + 2, lids.Upper(w) + 1), tip]), Put(_lids.Line(Top, .76f, .06f)));
        easel.Soft(lashes, _warmLash.Fade(.6f), 1.2f);
        // Both ends are given the same height, so the colours change only along the eye, warm at
        // the corners and dark between.
        easel.Fill(lashes, Put(new Vector2(-w, 0)), Put(tip with { Y = 0 }), (0, _warmLash), (.28f, _lash), (.8f, _lash), (1, _warmLash));
        easel.Line(new Trace(Put(_lids.Line(x => lids.Upper(x) - weight * .45f, .36f, .6f))), weight * .3f,
            colours.Eye.Deep.Mix(_warmLash, .5f));
        if (face.Male) return;
        // Rooted 2.4 below the band's upper edge, so that the strands grow out of the ink without
        // a gap.
        foreach (float x in (ReadOnlySpan<float>)[w * .42f, w * .70f])
            Lash(new(x, Top(x) + 2.4f), new Vector2(10, -2.6f * squash) * (.6f + .4f * wing), 3.2f, _lash);
        Lash(new(-w * .45f, Top(-w * .45f) + 1.6f), new(-4.5f, -2.6f * squash), 2.2f, _lash);
    }

    /// <summary>
    /// The middle point has gone .55 of the way across but only .3 of the way up or down, which
    /// makes the hair leave flat and bend towards its tip.
    /// </summary>
    void Lash(Vector2 root, Vector2 way, float width, SKColor colour) =>
        easel.Line(new Trace([Put(root), Put(root + way * new Vector2(.55f, .3f)), Put(root + way)], 1), width, colour, Profile.RunOut);

    /// <summary>The fold of the upper lid, and the warm shadow in it.</summary>
    public void Crease()
    {
        // The fold follows the lid only half way: at an Open of .4 it lies as for .7.
        Lids lids = _lids with { Open = float.Lerp(1, mood.Open, .5f) };
        using SKPath shadow = Shape.Stroke(new Trace(Put(lids.Line(x => lids.Upper(x) - eye.Lash, .1f, .9f))), 10, Profile.Swell);
        easel.Soft(shadow, colours.Skin.Deep.Mix(FacePainter.Rose, face.Male ? 0 : .3f).Fade(.4f), 2.4f);
        easel.Line(new Trace(Put(lids.Line(x => lids.Upper(x) - eye.Lash * .8f - 4, .2f, .62f))), 1.2f, colours.Skin.Line.Fade(.65f));
    }

    /// <summary>
    /// Points must pass here once only; placing them twice would add Apart and the eye level again.
    /// </summary>
    Vector2 Put(Vector2 point) => face.AtEye(eye, side, point);

    Vector2[] Put(Vector2[] points) => [.. points.Select(Put)];
}
