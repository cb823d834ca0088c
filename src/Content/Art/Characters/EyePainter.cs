/*
 * Draws an eye from shape, mood and colours, either open in layers from back to front or shut as a
 * few strokes. Lids, lashes and brows are laid out in the eye's own units, with x running from the
 * inner corner (negative) to the outer (positive) and y downwards; Put then mirrors them by side
 * and sets them on the turned face. Upper and Lower give the lid points on which the opening,
 * lashes and crease all build, so a change in their number or order reaches each of these. Draw
 * leaves out the brow, which the caller asks for through Brow.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws one eye with lid, lashes and brow.</summary>
/// <param name="side">-1 the eye on the left of the picture, 1 on the right.</param>
sealed class EyePainter(Easel easel, FaceShape face, EyeShape eye, Mood mood, Colouring colours, int side)
{
    static readonly SKColor LidShadow = SKColor.Parse("#4A2A55");

    readonly SKColor _lash = colours.Lash;
    /// <summary>
    /// A reddish lash tone for both ends of the upper lashes, which softens them against the skin.
    /// </summary>
    readonly SKColor _warmLash = colours.Lash.Mix(SKColor.Parse("#A0453F"), .42f);

    public void Draw()
    {
        // Below this an opening would be a mere slit, so the closed eye has its own drawing.
        if (mood.Open <= .05f) Shut();
        else Opened();
    }

    public void Brow()
    {
        // Lift raises the whole brow. A negative mood.Brow pushes the inner end down and the outer
        // end slightly up, as in a frown: -5 lowers the inner point by 5 and the second by 2, and
        // raises the outer by 1.75.
        float y = -eye.Top - eye.BrowHeight - mood.Lift, inner = -mood.Brow, outer = mood.Brow * .35f;
        // The male brow starts nearer the nose and 4 units lower, and so runs flatter and closer
        // to the eye.
        Dot[] dots = face.Male
            ? [(-24, y + 5 + inner), (-4, y - 1 + inner * .4f), (15, y - 6), (33, y + 2 + outer)]
            : [(-22, y + 1 + inner), (-4, y - 4.5f + inner * .4f), (14, y - 6.5f), (32, y + 2 + outer)];
        // The stroke swells from .35 to full weight over the first quarter, then thins to nothing
        // at the outer end; at t = .625 about .69 of the weight is left.
        easel.Line(new Trace(Put(dots), 3), eye.BrowWeight, colours.Brow,
            t => t < .25f ? .35f + .65f * Profile.Ease(t / .25f) : 1 - MathF.Pow((t - .25f) / .75f, 1.7f));
    }

    void Opened()
    {
        // Openness moves the upper lid alone; the lower lid answers to Cheek instead.
        Dot[] upper = Upper(mood.Open), lower = Lower();
        Dot[] top = Put(upper), under = Put(lower);
        // The upper lid runs from inner to outer corner and the lower one back again, so together
        // they close a loop. Both contain the same two corners, so the lower lid's ends are
        // dropped, and the corners are made sharp to keep the eye pointed.
        Dot[] hole = [top[0] with { Bend = Bend.Sharp }, .. top[1..^1], top[^1] with { Bend = Bend.Sharp }, .. under[1..^1]];
        using SKPath opening = Shape.Closed(hole);

        easel.Fill(opening, new(0, -eye.Top), new(0, eye.Bottom), (0, SKColor.Parse("#BBA6C4")), (.42f, SKColor.Parse("#F3ECF3")),
            (1, SKColors.White));
        // The clip lets the iris be drawn as a full ellipse and still be cut off by the lids.
        easel.Within(opening, () =>
        {
            Iris();
            using SKPath shade = Shape.Closed([.. top, (top[^1].X, -90, Bend.Sharp), (top[0].X, -90, Bend.Sharp)]);
            // The shade covers the area above the upper lid. Moved down by about a quarter of
            // eye.Top, 3.5 units for a Top of 13.5, it leaves a soft band below the lid, and
            // coming after the iris it darkens that too.
            easel.Placed(0, eye.Top * .26f, 0, 1, 1, () => easel.Soft(shade, LidShadow.Fade(.42f), 1.2f));
        });
        // Outside the clip and after the shadow, so the reflections stay bright and whole; lids
        // and lashes follow and may cover them.
        Lights();
        LowerLid(under);
        UpperLashes(upper, top);
        Crease(upper);
    }

    void Iris()
    {
        Vector2 c = IrisCentre();
        // Narrowing affects the width alone, while mood.Iris scales both radii.
        float narrow = Narrowing(), rx = eye.IrisWidth * narrow * mood.Iris, ry = eye.IrisHeight * mood.Iris;
        EyeTone tone = colours.Eye;
        using SKPath round = Shape.Ellipse(c.X, c.Y, rx, ry);
        using SKPath rim = Shape.Ellipse(c.X, c.Y, rx + 1.1f, ry + 1.1f);
        // Larger by 1.1 all round than the iris painted over it, which leaves a thin dark ring.
        easel.Fill(rim, tone.Dark);
        easel.Fill(round, new(0, c.Y - ry), new(0, c.Y + ry),
            (0, tone.Dark), (.24f, tone.Deep), (.52f, tone.Middle), (.80f, tone.Bright), (1, tone.Glow));
        easel.Within(round, () =>
        {
            using SKPath foot = Shape.Ellipse(c.X, c.Y + ry * .72f, rx * .95f, ry * .62f);
            easel.Glow(foot, new(c.X, c.Y + ry * .72f), ry * .62f, (0, tone.Glow.Fade(.95f)), (1, tone.Glow.Fade(0)));
            for (int i = 0; i < 13; i++)
            {
                // Thirteen rays from 18 to 162 degrees, which with y downwards fan across the
                // lower half; the seventh points straight down. Long and short ones alternate, and
                // their inner ends at .46 disappear under the halo painted later.
                float angle = (18 + i * 12) * MathF.PI / 180, near = .46f, far = i % 2 == 0 ? .92f : .76f;
                var way = new Vector2(MathF.Cos(angle) * rx, MathF.Sin(angle) * ry);
                easel.Line(1.1f, tone.Glow.Fade(.55f), c + way * near, c + way * far);
            }
            using SKPath edge = Shape.Ellipse(c.X, c.Y - ry * .16f, rx * .98f, ry * 1.02f);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeWidth = 3.2f,
                Color = tone.Dark.Fade(.45f)
            };
            // The stroke is centred on the edge and the clip removes its outer half, so about 1.6
            // of the 3.2 shows, as a darker border inside the iris.
            easel.Canvas.DrawPath(round, paint);

            using SKPath halo = Shape.Ellipse(c.X, c.Y + ry * .02f, rx * .54f, ry * .50f);
            easel.Soft(halo, tone.Deep.Fade(.8f), 1.6f);
            using SKPath pupil = Shape.Ellipse(c.X, c.Y - ry * .02f, rx * .38f, ry * .40f);
            easel.Fill(pupil, tone.Dark.Times(.7f, .7f, .7f));
        });
    }

    /// <summary>The reflections; they lie on the same side in both eyes and may cross the lid's shadow.</summary>
    void Lights()
    {
        Vector2 c = IrisCentre();
        float narrow = Narrowing(), rx = eye.IrisWidth * narrow, ry = eye.IrisHeight;
        // As the lid comes down, the two upper reflections slide towards the middle of the iris:
        // at half open the large one sits .17 of the radius above it instead of .34. Above 1 they
        // go no higher.
        float size = Math.Min(1, mood.Open);
        easel.Placed(c.X - rx * .36f, c.Y - ry * .34f * size, -24, 1, 1, () =>
        {
            using SKPath big = Shape.Ellipse(0, 0, rx * .36f, ry * .23f);
            easel.Fill(big, SKColors.White);
        });
        using SKPath small = Shape.Ellipse(c.X + rx * .42f, c.Y + ry * .40f, rx * .17f, ry * .12f);
        easel.Fill(small, SKColors.White.Fade(.92f));
        using SKPath third = Shape.Ellipse(c.X + rx * .30f, c.Y - ry * .52f * size, rx * .10f, ry * .07f);
        easel.Fill(third, SKColors.White.Fade(.75f));
    }

    void LowerLid(Dot[] under)
    {
        var trace = new Trace(under, 3);
        // The points start at the outer corner, so the dark line is strongest there and thins out
        // towards the nose; halfway along it keeps three quarters of its weight. The fainter skin
        // line below takes over with some overlap.
        easel.Line(trace.Part(0, .62f), face.Male ? 2 : 2.2f, _lash.Fade(.9f), t => 1 - t * t);
        easel.Line(trace.Part(.3f, 1), 1.4f, colours.Skin.Line.Fade(.75f));
        if (face.Male) return;
        foreach (float t in (ReadOnlySpan<float>)[.14f, .25f])
        {
            Vector2 root = trace.At(t);
            // These points are already placed on the face, so the offsets need side themselves to
            // turn the small lashes outwards.
            easel.Line(new Trace([root, root + new Vector2(side * 2.2f, 2), root + new Vector2(side * 5, 3)], 1), 1.6f, _lash.Fade(.7f),
                Profile.RunOut);
        }
    }

    void UpperLashes(Dot[] upper, Dot[] top)
    {
        Dot corner = upper[^1];
        float weight = eye.Lash, wing = eye.Wing;
        // The winged tip beyond the outer corner: a Wing of 1.2 carries it 9.6 out and 7.2 up, and
        // 0 leaves it at the corner.
        Dot[] tail = [(corner.X + 8 * wing, corner.Y - 6 * wing, Bend.Sharp), (corner.X + 1.5f, corner.Y - weight * 1.05f)];
        // One closed band: along the lid to the outer corner, round the wing, and back above the
        // lid. On the way back the height falls from the full weight to .62 and .26, so the lashes
        // taper towards the nose. The indexes count on the six points of Upper.
        Dot[] outline =
        [
            upper[0] with { Bend = Bend.Sharp }, .. upper[1..^1].Select(d => d.Move(0, .8f)), corner with { Bend = Bend.Sharp },
            .. tail,
            upper[4].Move(.5f, -weight), upper[3].Move(-.5f, -weight * .92f), upper[2].Move(-1, -weight * .62f),
                upper[1].Move(-1.5f, -weight * .26f),
        ];
        using SKPath lashes = Shape.Closed(Put(outline));
        // Measured on placed points, hence the side; the extra 8 lets the colour run on into the
        // wing.
        float inner = top[0].X, outer = top[^1].X + side * 8;
        easel.Fill(lashes, new(inner, 0), new(outer, 0), (0, _warmLash), (.3f, _lash), (.78f, _lash), (1, _warmLash));
        if (face.Male) return;
        // Two loose lashes beyond the corner, one above the band and one below; both reach further
        // as Wing grows.
        easel.Line(new Trace(Put((corner.X - 7, corner.Y - weight * 1.1f), (corner.X + 1, corner.Y - weight * 1.5f),
            (corner.X + 3 + 5 * wing, corner.Y - weight * 1.5f - 6 * wing)), 2), 3.4f, _lash, Profile.RunOut);
        easel.Line(new Trace(Put((corner.X - 1, corner.Y - .5f), (corner.X + 3, corner.Y + 1),
            (corner.X + 2 + 6 * wing, corner.Y + 2 * wing)), 2), 2.8f, _lash, Profile.RunOut);
    }

    void Crease(Dot[] upper)
    {
        // Lash is the greatest height of the band below, so the crease clears it by 3.6 at the
        // middle of the lid. Being built on the same points, it sinks with the lid.
        float gap = eye.Lash + 3.6f;
        Dot[] fold = [upper[1].Move(3, -gap * .8f), upper[2].Move(0, -gap), upper[3].Move(0, -gap), upper[4].Move(1, -gap)];
        easel.Line(new Trace(Put(fold), 3), 1.3f, colours.Skin.Line.Fade(.75f));
    }

    void Shut()
    {
        float w = eye.Width, low = eye.Bottom * .62f;
        // A merry eye arches upwards, any other sags: with a Bottom of 11.5, low is 7.13 and the
        // middle lies at about -6.8 or 9.3.
        Dot[] lid = mood.Merry
            ? [(-w, low * .9f), (-w * .62f, -low * .35f), (0, -low * .95f), (w * .62f, -low * .45f), (w, low * .7f)]
            : [(-w, low * .25f), (-w * .6f, low * .95f), (0, low * 1.3f), (w * .62f, low * .85f), (w, -low * .1f)];
        // The line is heaviest just before its middle and keeps roughly half its weight at both
        // ends, so the closed lid never fades out.
        easel.Line(new Trace(Put(lid), 3), eye.Lash * .72f, _lash, t => .3f + .7f * MathF.Sin(MathF.PI * Math.Clamp(t * .8f + .12f, 0, 1)));
        Dot end = lid[^1], last = lid[^2];
        easel.Line(new Trace(Put((last.X + 3, last.Y + 2), (end.X + 1, last.Y + 3), (end.X + 7, last.Y + 1)), 2), 2.4f, _lash,
            Profile.RunOut);
        easel.Line(new Trace(Put((end.X - 2, end.Y - 2), (end.X + 4, end.Y), (end.X + 9, end.Y - 1)), 2), 2.4f, _lash, Profile.RunOut);
        if (!mood.Merry) return;
        // A fold above the arch, for the merry eye alone; it follows the same curve, higher up.
        easel.Line(new Trace(Put((-w * .7f, -low * .9f), (0, -low * 1.7f), (w * .7f, -low)), 3), 1.2f, colours.Skin.Line.Fade(.6f));
    }

    /// <summary>From the inner to the outer corner.</summary>
    Dot[] Upper(float open)
    {
        // Openness scales the height but leaves both corners alone, so the lower lid still meets
        // them. Slant lifts the outer corner and lowers the inner: 3 puts them at -4 and 7.65.
        // Peak shifts the highest stretch outwards.
        float w = eye.Width, t = eye.Top * open, s = eye.Slant, p = eye.Peak;
        return
        [
            (-w, 6 + s * .55f), (-w * .78f, -t * .42f), (-w * (.30f - p), -t * .92f), (w * (.26f + p), -t),
                (w * .72f, -t * .66f - s * .4f), (w, -1 - s),
        ];
    }

    /// <summary>From the outer to the inner corner.</summary>
    Dot[] Lower()
    {
        // Cheek pushes the lower lid up, a value of .22 taking 22 percent off its depth. The
        // corners repeat the formulas in Upper and must change together with them.
        float w = eye.Width, b = eye.Bottom * (1 - mood.Cheek), s = eye.Slant;
        return [(w, -1 - s), (w * .84f, b * .56f), (w * .40f, b * .97f), (-w * .24f, b), (-w * .72f, b * .80f), (-w, 6 + s * .55f)];
    }

    /// <summary>
    /// Slightly towards the nose from the eye's middle, and halfway between the fully open lids, so
    /// that blinking does not move the iris. The gaze is added after placing and without side, so
    /// both eyes look the same way.
    /// </summary>
    Vector2 IrisCentre() => face.Place(side * (eye.Apart - 1.5f), (eye.Bottom - eye.Top) / 2 - 1)
        + new Vector2(mood.LookX + face.Turn * 1.5f, mood.LookY);

    /// <summary>The far eye looks narrower.</summary>
    float Narrowing() => Math.Min(1.03f, (face.Place(side * eye.Apart + 10, 0).X - face.Place(side * eye.Apart - 10, 0).X) / 20);

    Dot[] Put(params ReadOnlySpan<Dot> dots)
    {
        var put = new Dot[dots.Length];
        // Replaces the position and keeps each point's Bend. Multiplying by side after adding
        // Apart is what makes positive x mean outwards for both eyes.
        for (int i = 0; i < dots.Length; i++) put[i] = dots[i] with { At = face.Place(side * (eye.Apart + dots[i].X), dots[i].Y) };
        return put;
    }
}
