/*
 * Builds up a face in layers, in units of the face, with FaceShape.Place shifting the features as
 * the head turns. Form lays down ears and skin and has to come before Features, which draws nose,
 * mouth, eyes and brows on top, then tears and sweat if the mood has them. Skin keeps shading,
 * blush, age lines, marks and the hair's shadow inside the contour and inks the outline
 * afterwards. The mood chooses the mouth and the blush, and goes on to an EyePainter for each
 * side. Neither Form nor Features calls Vein or Weariness; those are left to the caller.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws a face: form and light, nose, mouth, cheeks. Hair and eyes have painters of their own.</summary>
sealed class FacePainter(Easel easel, FaceShape face, EyeShape eye, Mood mood, Colouring colours)
{
    /// <summary>
    /// Shared with EyePainter, which mixes it into the crease, so a change here also tints the
    /// lids.
    /// </summary>
    public static readonly SKColor Rose = SKColor.Parse("#F0626A");

    readonly Tone _skin = colours.Skin;

    /// <summary>
    /// Below a luminance of .7 the line leans .9 towards the skin's own darkened line colour; on
    /// lighter skin it leans only .35 and stays redder.
    /// </summary>
    public static SKColor LipLine(Tone skin) =>
        SKColor.Parse("#8E3440").Mix(skin.Line.Darken(.3f), skin.Base.Luminance() < .7f ? .9f : .35f);

    /// <summary>
    /// Ears go first because the skin has to cover their roots. The shadow path is only drawn here,
    /// not disposed, so it stays with the caller.
    /// </summary>
    public void Form(SKPath hairShadow)
    {
        Ears();
        Skin(hairShadow);
    }

    public void Ears()
    {
        // The ear on the far side is hidden once the head turns by .25: at Turn .6 only the left
        // one is drawn, at 0 both.
        if (face.Turn > -.25f) Ear(-1);
        if (face.Turn < .25f) Ear(1);
    }

    /// <summary>With the cheeks; the hair's shadow falls on it.</summary>
    public void Skin(SKPath hairShadow)
    {
        Dot[] contour = face.Contour();
        using SKPath skin = Shape.Closed([.. contour, (48, -140), (0, -152), (-48, -140)]);
        // The skin stays flat down to y = -60 + .7 * 170 = 59 and darkens from there to the chin.
        easel.Fill(skin, new(0, -60), new(0, 110), (0, _skin.Base), (.7f, _skin.Base), (1, _skin.Base.Mix(_skin.Shade, .28f)));
        easel.Within(skin, () =>
        {
            // The order matters: blush lies over the shading, lines and marks over the blush, and
            // the hair's shadow darkens them all.
            FarCheek(contour);
            Glow();
            Cheeks();
            Years();
            Mark();
            // Two copies of the shadow: a wide one dropped by 14, then a softer, deeper one only 4
            // down, which darkens the skin close to the hair.
            easel.Placed(3, 14, 0, 1, 1, () => easel.Soft(hairShadow, _skin.Shade.Mix(_skin.Deep, .2f), .8f));
            easel.Placed(1, 4, 0, 1, 1, () => easel.Soft(hairShadow, _skin.Deep.Fade(.45f), 2.6f));
        });
        // Leaves out the first and last dots, so the ink starts below the temples. It is drawn
        // after the clip ends, or its outer half would be cut away.
        var line = new Trace(contour.AsSpan(1, contour.Length - 2), 4);
        // Fullest at the middle of the contour, near the chin. The second factor brings the width
        // to zero over the first and last seventh: at t = .05 it is about .19.
        easel.Line(line, 1.8f, _skin.Line, t => (.45f + .55f * MathF.Sin(MathF.PI * t)) * Math.Min(1, Math.Min(t, 1 - t) * 7));
    }

    /// <summary>
    /// Brows wait until both eyes are done, and tears come after the lids because they well up over
    /// them.
    /// </summary>
    public void Features()
    {
        Nose();
        Mouth();
        var left = new EyePainter(easel, face, eye, mood, colours, -1);
        var right = new EyePainter(easel, face, eye, mood, colours, 1);
        left.Draw();
        right.Draw();
        Brows();
        if (mood.Tears) Tears();
        if (mood.Sweat) Sweat();
    }

    public void Brows()
    {
        new EyePainter(easel, face, eye, mood, colours, -1).Brow();
        new EyePainter(easel, face, eye, mood, colours, 1).Brow();
    }

    /// <summary>
    /// Takes the contour moved 11 left and 5 up away from the whole face. What remains is a
    /// crescent along the right cheek and under the jaw, as if lit from the upper left.
    /// </summary>
    void FarCheek(Dot[] contour)
    {
        using SKPath all = Shape.Closed([.. contour, (48, -140), (0, -152), (-48, -140)]);
        using SKPath lit = Shape.Closed([.. contour.Select(d => d.Move(-11, -5)), (30, -160), (0, -170), (-60, -160)]);
        using SKPath shade = all.Op(lit, SKPathOp.Difference);
        easel.Soft(shade, _skin.Shade.Fade(.85f), 2.2f);
    }

    /// <summary>The light that rounds the middle of the face; on dark skin it does what shadows do on fair skin.</summary>
    void Glow()
    {
        Vector2 at = face.Place(-14, 38);
        using SKPath middle = Shape.Ellipse(at.X, at.Y, 44, 26);
        // The darker the skin, the stronger the light: a luminance of .9 gives .2, and .65 or less
        // gives the limit of .7.
        easel.Soft(middle, _skin.Base.Lighter(.1f).Fade(Math.Min(.7f, 2 * (1 - _skin.Base.Luminance()))), 14);
    }

    public void Cheeks()
    {
        // Even without a blush some colour stays, .10 for a man and .30 otherwise. A man's blush
        // counts .55, so a Blush of .5 gives .275 instead of .5.
        float strength = Math.Max(face.Male ? .10f : .30f, mood.Blush * (face.Male ? .55f : 1));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector2 at = face.Place(side * 53, 38);
            // Squeezing the height to .62 turns the circle of 27 and its glow into an oval about
            // 17 high from its middle.
            easel.Placed(at.X, at.Y, 0, 1, .62f, () =>
            {
                using SKPath round = Shape.Ellipse(0, 0, 27, 27);
                easel.Glow(round, Vector2.Zero, 27, (0, Rose.Fade(.44f * Math.Min(1, strength))),
                    (.5f, Rose.Fade(.24f * Math.Min(1, strength))), (1, Rose.Fade(0)));
            });
            // Tests the mood and not the softened strength, so the three slanted strokes appear at
            // the same blush on men too.
            if (mood.Blush < .85f) continue;
            for (int i = -1; i <= 1; i++)
                easel.Line(1.7f, SKColor.Parse("#D8485A").Fade(.7f), (at.X + i * 7 + 2.5f, at.Y - 4), (at.X + i * 7 - 2.5f, at.Y + 4));
        }
    }

    /// <summary>Lines below the eyes and from the nose, and the shadow under the cheekbones.</summary>
    void Years()
    {
        if (face.Age == 0) return;
        // Lines are already visible at a small Age and reach .7 at an Age of 1.
        SKColor line = _skin.Line.Fade(.25f + .45f * face.Age);
        // Eye.Bottom counts from the eye's middle, so EyeLevel is added to bring it into the
        // face's units.
        float y = eye.Bottom + face.EyeLevel + 5;
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            easel.Line(1.4f, line, face.Place((s * 20, y - 3), (s * 32, y + 4), (s * 48, y + 5)));
            easel.Line(6, _skin.Shade.Fade(face.Age), face.Place((s * 76, 34), (s * 62, 50), (s * 56, 70)));
            // From an Age of .6 the folds from nose to mouth and the creases at the outer corners
            // join in.
            if (face.Age < .6f) continue;
            easel.Line(1.5f, line, face.Place((s * 15, face.NoseY), (s * 24, face.NoseY + 9), (s * 29, face.MouthY)));
            easel.Line(1.3f, line, face.Place((s * 68, y - 9), (s * 76, y - 4)));
        }
    }

    void Mark()
    {
        // The side turned towards the viewer, so that a mole or scar is not lost on the far cheek;
        // a face looking straight ahead gets the right side.
        float near = face.Turn > 0 ? -1 : 1;
        // Only x needs placing, since Place returns y unchanged. The dot itself stays round
        // however far the head turns.
        void Spot(float x, float y, float radius, float strength) =>
            easel.Canvas.Dot(face.Place(x, y).X, y, radius, _skin.Line.Fade(strength));
        switch (face.Blemish)
        {
            case Blemish.Freckles:
                // Scattered by arithmetic, not by chance, so a face keeps its freckles from one
                // drawing to the next. Odd and even i take opposite cheeks; i = 3 lands at x 28.1,
                // y 34.4, because 21 % 5 is 1.
                for (int i = 0; i < 14; i++) Spot((i % 2 * 2 - 1) * (20 + i * 2.7f), 32 + i * 7 % 5 * 2.4f, 1.15f, .45f);
                break;
            case Blemish.Mole:
                Spot(near * 58, eye.Bottom + face.EyeLevel + 9, 1.9f, 1);
                break;
            case Blemish.Scar:
                Dot[] cut = face.Place((near * 64, 20), (near * 57, 38), (near * 44, 56));
                // The light line must come second, to leave the deeper colour showing as an edge
                // on both sides.
                easel.Line(4.4f, _skin.Deep.Fade(.8f), cut);
                easel.Line(1.4f, _skin.Light, cut);
                break;
        }
    }

    /// <summary>
    /// Offsets multiplied by side mirror the ear. It does not go through Place but slides 2 units
    /// against the turn: at Turn .6 the left one sits at x = -81.2.
    /// </summary>
    void Ear(int side)
    {
        float x = side * 80 - face.Turn * 2, y = 16;
        Dot[] outline = [(x - side * 4, y - 26), (x + side * 12, y - 30), (x + side * 17, y - 14), (x + side * 12, y + 10),
            (x + side * 2, y + 24), (x - side * 6, y + 14)];
        using SKPath ear = Shape.Closed(outline);
        easel.Fill(ear, _skin.Base.Mix(_skin.Shade, .5f));
        easel.Line(1.6f, _skin.Line.Fade(.7f), (x + side * 2, y - 18), (x + side * 11, y - 18), (x + side * 10, y - 2),
            (x + side * 3, y + 8));
        easel.Outline(outline, 2, _skin.Line);
    }

    public void Nose()
    {
        // A face looking straight ahead counts as turned right, so the nose is still drawn from
        // one side.
        float way = face.Turn >= 0 ? 1 : -1;
        // The extra 12 of depth makes the nose travel further than the face behind it: at Turn .6
        // the tip moves by about 14.5.
        Vector2 tip = face.Place(0, face.NoseY, 12);
        if (face.Male)
        {
            using SKPath side = Shape.Closed((tip.X - way * 1, tip.Y - 24, Bend.Sharp), (tip.X + way * 3, tip.Y - 6),
                (tip.X + way * 1, tip.Y + 3, Bend.Sharp), (tip.X - way * 5, tip.Y + 1, Bend.Sharp), (tip.X - way * 3, tip.Y - 8));
            easel.Soft(side, _skin.Shade.Fade(.8f), .8f);
            easel.Line(1.6f, _skin.Line.Fade(.9f), (tip.X + way * 3.4f, tip.Y - 2), (tip.X + way * 2.4f, tip.Y + 1.6f),
                (tip.X - way * 2.4f, tip.Y + 2.4f));
            return;
        }
        easel.Line(2.6f, _skin.Shade, (tip.X + way * 3, tip.Y - 5), (tip.X + way * 3.4f, tip.Y - 1), (tip.X + way * 1, tip.Y + 1.6f));
        easel.Line(1.5f, _skin.Line.Fade(.85f), (tip.X + way * 2.6f, tip.Y - 1.6f), (tip.X + way * 2, tip.Y + .8f),
            (tip.X - way * .8f, tip.Y + 1.4f));
        using SKPath light = Shape.Ellipse(tip.X - way * 1.2f, tip.Y - 5.5f, 1.5f, 2);
        easel.Soft(light, SKColors.White.Fade(.8f), .5f);
    }

    void Mouth()
    {
        SKColor line = LipLine(_skin);
        // Dots are measured from the middle of the mouth with y downwards, so corners with a
        // negative y turn up, as in Smile, and positive ones turn down, as in Sad.
        switch (mood.Mouth)
        {
            case MouthShape.Calm:
                Lips(line, 2, (-12, -1), (-6, .4), (0, .8), (6, .4), (12, -1.4));
                break;
            case MouthShape.Smile:
                Lips(line, 2.2f, (-14, -3.6), (-8, .8), (0, 2.2), (8, .8), (14, -3.8));
                break;
            case MouthShape.Grin:
                // Lopsided on purpose of shape: the left end stays at .6 while the right one rises
                // to -5.5.
                Lips(line, 2.3f, (-10, .6), (-3, 2), (5, 1.4), (12, -2), (15, -5.5));
                break;
            case MouthShape.Firm:
                Lips(line, 2.2f, (-10, 1.8), (-3, .2), (4, 0), (11, 1.4));
                break;
            case MouthShape.Sad:
                Lips(line, 2.1f, (-9, 3), (-3, .2), (3, 0), (9, 2.8));
                break;
            case MouthShape.Wavy:
                Lips(line, 2.2f, (-11, .8), (-6, -1.8), (-1, 1.4), (5, -1.5), (11, 1.2));
                break;
            case MouthShape.Laugh:
                Open(line, teeth: 4.4f, (-17, -5, Bend.Sharp), (-8, -3.4), (0, -2.8), (8, -3.4), (17, -5.4, Bend.Sharp), (12, 8.5),
                    (0, 15), (-12, 8.5));
                break;
            case MouthShape.Shout:
                Open(line, teeth: 4, (-13, -2, Bend.Sharp), (-6, -6), (0, -5.2), (6, -6), (13, -2.4, Bend.Sharp), (12, 8), (0, 13),
                    (-12, 8));
                break;
            case MouthShape.Oh:
                // With teeth at 0, Open skips the row and shows only the tongue.
                Open(line, teeth: 0, (-6, 0), (0, -5), (6, 0), (5, 8), (0, 10.5), (-5, 8));
                break;
            case MouthShape.Word:
                Open(line, teeth: 2.4f, (-9, -.6f, Bend.Sharp), (-4, -2.6f), (0, -2), (4, -2.6f), (9, -.8f, Bend.Sharp), (6, 4.6f), (0, 7),
                    (-6, 4.6f));
                break;
            case MouthShape.Gritted:
                Gritted(line);
                break;
        }
    }

    Dot[] AtMouth(params ReadOnlySpan<Dot> dots)
    {
        var put = new Dot[dots.Length];
        // Changes only the position, so that sharp corners stay sharp. The depth of 4 carries the
        // mouth slightly further than the skin when the head turns.
        for (int i = 0; i < dots.Length; i++) put[i] = dots[i] with { At = face.Place(dots[i].X, face.MouthY + dots[i].Y, 4) };
        return put;
    }

    void Lips(SKColor line, float width, params ReadOnlySpan<Dot> dots)
    {
        // The tint of the lower lip goes under the line of the mouth, and men go without it.
        if (!face.Male)
        {
            using SKPath lip = Shape.Closed(AtMouth((-6.5, 1.4, Bend.Sharp), (0, 2.2), (6.5, 1.3, Bend.Sharp), (3.5, 5.2), (0, 6),
                (-3.5, 5.2)));
            easel.Soft(lip, Rose.Fade(.38f), .7f);
        }
        easel.Line(new Trace(AtMouth((-5, 9), (0, 10.2), (5, 9)), 2), 1.8f, _skin.Deep.Fade(.55f));
        easel.Line(new Trace(AtMouth(dots), 2), width, line, Profile.Taper(.2f, .2f, .25f));
    }

    void Open(SKColor line, float teeth, params ReadOnlySpan<Dot> dots)
    {
        Dot[] outline = AtMouth(dots);
        using SKPath hole = Shape.Closed(outline);
        easel.Fill(hole, SKColor.Parse("#7A1F31"));
        // Tongue and teeth are drawn larger than the mouth and cut to it, so one set of points
        // serves several mouths.
        easel.Within(hole, () =>
        {
            using SKPath tongue = Shape.Closed(AtMouth((-11, 15), (-7, 8), (0, 6.4), (7, 8), (11, 15), (0, 20)));
            easel.Fill(tongue, SKColor.Parse("#E5707C"));
            // The teeth end at teeth - 3.4 in the middle: 4.4 for a laugh puts their edge at 1,
            // below the upper lip at -2.8.
            if (teeth == 0) return;
            using SKPath row = Shape.Closed(AtMouth((-20, -10, Bend.Sharp), (20, -10, Bend.Sharp), (14, teeth - 5.5, Bend.Sharp),
                (0, teeth - 3.4), (-14, teeth - 5.5, Bend.Sharp)));
            easel.Fill(row, SKColor.Parse("#FFFAF6"));
        });
        easel.Outline(outline, 2.2f, line);
        // Lies 10 lower than the shadow in Lips, because an open mouth reaches down to 15.
        easel.Line(new Trace(AtMouth((-5, 19), (0, 20), (5, 19)), 2), 1.6f, _skin.Deep.Fade(.55f));
    }

    void Gritted(SKColor line)
    {
        Dot[] outline = AtMouth((-11, -1, Bend.Sharp), (0, -3), (11, -2, Bend.Sharp), (10, 4, Bend.Sharp), (0, 3.4), (-9, 5, Bend.Sharp));
        using SKPath teeth = Shape.Closed(outline);
        easel.Fill(teeth, SKColor.Parse("#FBF4F2"));
        // A single line parts the upper teeth from the lower; it stops short of the corners, and
        // the outline then covers the edge of the fill.
        easel.Line(new Trace(AtMouth((-10, 1.6), (0, .4), (10, 1)), 2), 1.1f, line.Fade(.6f));
        easel.Outline(outline, 2.2f, line);
    }

    /// <summary>They well up on the lower lids and run down the cheeks.</summary>
    public void Tears()
    {
        SKColor water = SKColor.Parse("#D8EEFF");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Height of the lower lid in the face's units, so the water follows the cut of the
            // eye.
            float y = eye.Bottom + face.EyeLevel;
            easel.Line(3.4f, water.Fade(.9f), face.Place((side * 28, y + 1), (side * 46, y + 3), (side * 64, y - 3)));
            easel.Line(4, water.Fade(.7f), face.Place((side * 56, y), (side * 58, y + 16), (side * 55, y + 32)));
            // Drop hangs from its tip, so this one reaches from y + 24 to y + 41, past the end of
            // the streak.
            Drop(face.Place(side * 55, y + 24), 1);
        }
    }

    public void Sweat() => Drop(face.Place(-Math.Sign(face.Turn) * 76, -26), 1.7f);

    /// <summary>The four bows of a temper that boils.</summary>
    public void Vein() => easel.Placed(52, -72, 14, 1, 1, () =>
    {
        // The pale pass has to finish before the red one. It is 3.4 wider, which leaves a rim of
        // 1.7 on each side; quarter turns make the four bows from one.
        foreach (var (width, colour) in ((float, string)[])[(8, "#FFF2EE"), (4.6f, "#E0223F")])
            for (int i = 0; i < 4; i++)
                easel.Placed(0, 0, i * 90, 1, 1, () =>
                    easel.Canvas.Stroke(Shape.Open((5, -17), (8, -8), (17, -5)), width, SKColor.Parse(colour)));
    });

    /// <summary>Shadows under the eyes, and the flush of a fever.</summary>
    public void Weariness()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // AtEye adds the side, the turn and the eye level, so the ring stays 3 below the lid's
            // lowest measure.
            Vector2 at = face.AtEye(eye, side, new(0, eye.Bottom + 3));
            using SKPath ring = Shape.Ellipse(at.X, at.Y, 21, 6);
            easel.Soft(ring, SKColor.Parse("#6A4A98").Fade(.36f), 3);
        }
        using SKPath flush = Shape.Ellipse(face.Place(0, 0).X * .7f, 37, 48, 7);
        easel.Soft(flush, Rose.Fade(.30f), 5);
    }

    /// <summary>
    /// The origin is the pointed top and the drop is 17 high before scaling, so a size of 1.7 makes
    /// it about 29.
    /// </summary>
    void Drop(Vector2 at, float size) => easel.Placed(at.X, at.Y, 0, size, size, () =>
    {
        Dot[] drop = [(0, 0, Bend.Sharp), (4.4, 11), (0, 17), (-4.4, 11)];
        using SKPath path = Shape.Closed(drop);
        easel.Fill(path, new(0, 0), new(0, 17), (0, SKColor.Parse("#BFDDF8").Fade(.8f)), (1, SKColors.White));
        easel.Outline(drop, 1.1f, SKColor.Parse("#6C8FC0"));
    });
}
