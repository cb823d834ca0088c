/*
 * Builds recipes for headwear: a factory such as Rose or TopHat paints nothing itself but returns
 * a delegate, which paints once it is called with an easel, a colouring and a face. Painting runs
 * from back to front, so the order of calls inside a recipe decides what covers what. Feather,
 * Petal, Star and Blossom paint at once and serve as building blocks, while TopHat and Bandages
 * make a further recipe and call it on the spot. Pieces tied to the features shift through
 * face.Place or face.Turn; the others keep fixed places on the head.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Draws something worn on the head, over the hair.</summary>
delegate void Adornment(Easel easel, Colouring colours, FaceShape face);

/// <summary>Worn on the head. Places are those of the face: the eyes lie at x = ±41, the crown near y = -180.</summary>
static class Adornments
{
    const Bend S = Bend.Sharp;

    /// <summary>A small five-petalled flower.</summary>
    public static void Blossom(this Easel e, Vector2 at, float r, Tone tone)
    {
        // Steps of 72 degrees close the circle: the petals stand at 0, 72, 144, 216 and 288.
        for (int i = 0; i < 5; i++)
        {
            // The petal has its root at the origin and its tip at (0, -r), so turning the frame
            // about the flower's centre fans the petals out.
            e.Placed(at.X, at.Y, i * 72, 1, 1, () =>
            {
                using SKPath petal = Shape.Closed((0, 0, S), (-r * .5f, -r * .6f), (0, -r), (r * .5f, -r * .6f));
                e.Fill(petal, Vector2.Zero, new(0, -r), (0, tone.Shade), (1, tone.Base));
            });
        }
        using SKPath heart = Shape.Ellipse(at.X, at.Y, r * .2f, r * .2f);
        // Painted after the petals, to cover the point where their five roots meet.
        e.Fill(heart, SKColor.Parse("#E8B84A"));
    }

    /// <summary>
    /// The flower is drawn about the origin, so x and y place its heart, and size and degrees work
    /// around that point. The petals shrink by a tenth each time, from a radius of 37 to about 8.5
    /// for the fifteenth, and must be painted in that order, or the large outer ones would bury the
    /// small inner ones.
    /// </summary>
    public static Adornment Rose(float x, float y, float size = 1, float degrees = 0, Dye dye = Dye.Second) => (e, c, _) =>
        e.Placed(x, y, degrees, size, size, () =>
    {
        Tone tone = c[dye], leaf = Tone.Of("#2F5A46");
        // The leaves come before the petals and reach out to 56, past the outermost petal's 37, so
        // their tips show while their roots stay hidden.
        foreach (int a in (ReadOnlySpan<int>)[120, 165, 290])
            e.Placed(0, 0, a, 1, 1, () => e.Piece(leaf, [(14, 0, S), (32, -11), (56, 3, S), (32, 11)], 4, 1.4f, cast: 4,
                inner: () => e.Line(1.4f, leaf.Light, (18, 0), (36, -1), (52, 2))));

        // Each petal lies a golden angle after the last, and a little further in.
        for (int i = 0; i < 15; i++) e.Placed(0, -i * .3f, i * 137.5f, 1, 1, () => Petal(e, tone, 37 * MathF.Pow(.9f, i)));
    });

    /// <summary>Dark in its cup, with a lip that rolls over into the light.</summary>
    static void Petal(Easel e, Tone tone, float r)
    {
        // The lip is kept apart from the closed petal because it is used twice: with one more dot
        // it bounds the filled shape, and alone it carries the line, so that the inner side of the
        // petal stays without one.
        Dot[] lip = [(r * .2f, -r * .66f), (r * .68f, -r * .56f), (r, -r * .06f, S), (r * .78f, r * .48f), (r * .24f, r * .66f)];
        using SKPath petal = Shape.Closed([.. lip, (-r * .2f, 0)]);
        e.Cast(petal, 0, 1, 1.6f, tone.Deep.Darken(.3f).Fade(.8f));
        // The glow spreads from the heart of the flower, not from the middle of the petal: deep up
        // to a fifth of r, the base tone at .6 and nearly the light tone at the rim.
        e.Glow(petal, Vector2.Zero, r, (.2f, tone.Deep), (.6f, tone.Base), (1, tone.Base.Mix(tone.Light, .7f)));
        e.Outline(lip, 1.2f, tone.Deep.Darken(.3f), closed: false);
    }

    public static Adornment Ribbon(float x, float y, float size = 1, float degrees = 0, Dye dye = Dye.Second) =>
        (e, c, _) => e.Bow(x, y, size, degrees, c[dye], knot: () => e.Gem(Vector2.Zero, 5.5f, 6.5f, c[Dye.Gem], c[Dye.Gold]));

    /// <summary>A band over the crown, edged with frills.</summary>
    public static Adornment Headdress(Dye dye = Dye.Dark) => (e, c, _) =>
    {
        // The two rows of a panel are its outer and inner edge. They run in the same direction,
        // from left to right, with a dot for a dot, so that a place along one edge answers to the
        // same place along the other.
        var band = new Panel([(-112, -40), (-104, -104), (-62, -156), (0, -178), (62, -156), (104, -104), (112, -40)],
            [(-96, -42), (-88, -92), (-52, -134), (0, -152), (52, -134), (88, -92), (96, -42)]);
        // The frill stands out beyond the band, at the crown by 192 - 178 = 14. Its inner edge at
        // -166 lies between the band's edges at -178 and -152, so the band, painted later, hides
        // it.
        var frill = new Panel([(-122, -40), (-114, -110), (-68, -168), (0, -192), (68, -168), (114, -110), (122, -40)],
            [(-106, -42), (-98, -100), (-58, -146), (0, -166), (58, -146), (98, -100), (106, -42)]);
        // Even steps touch the outer edge and odd ones draw in by .36, which gives 21 points with
        // 20 notches between them. The second row goes back along the inner edge from 1 to 0; run
        // forwards, the outline would cross itself.
        e.Piece(c[Dye.White], [.. Enumerable.Range(0, 41).Select(i => (Dot)frill.At(i % 2 == 0 ? .0f : .36f, i / 40f)),
            .. Enumerable.Range(0, 11).Select(i => (Dot)frill.At(1, 1 - i / 10f))], 3, 1.5f, cast: 4);
        e.Surface(band, c[dye], .3f, dusk: 0);
        e.Ink(band, c[dye]);
        // One bow lies over either end of the band; multiplying both place and angle by s mirrors
        // them.
        foreach (int s in (ReadOnlySpan<int>)[-1, 1]) e.Bow(s * 108, -52, .55f, s * 70, c[dye]);
    };

    public static Adornment Tiara() => (e, c, face) => e.Placed(face.Turn * 14, -6, 0, 1, 1, () =>
    {
        Tone gold = c[Dye.Gold];
        // From the outside to the middle, so that a spire nearer the centre overlaps its outer
        // neighbour and the tallest stands before them all.
        foreach (int i in (ReadOnlySpan<int>)[-3, 3, -2, 2, -1, 1, 0])
        {
            // The heights are 62 in the middle, then 49, 36 and 23 at the sides.
            float height = 62 - Math.Abs(i) * 13;
            // The square of i lowers the feet along a curve, and the tilt grows by 9 degrees a
            // step: for i = 3 the foot is at (63, -114.5), leaning 27 degrees outwards.
            e.Placed(i * 21, -128 + i * i * 1.5f, i * 9, 1, 1, () =>
            {
                e.Metal(gold, [(-3, 0, S), (-10, -height * .42f, S), (-3, -height * .7f), (0, -height, S), (3, -height * .7f),
                    (10, -height * .42f, S), (3, 0, S)], cast: 3);
                // The middle spire and those at ±2 bear a gem, the rest a bead on the tip. The
                // test is against zero because a negative odd i leaves -1, not 1.
                if (i % 2 == 0) e.Gem(new(0, -height * .42f), height * .08f, height * .13f, c[Dye.Gem], gold);
                else e.Bead(new(0, -height), 3.6f, c[Dye.White]);
            });
        }
        // The hoop goes on last and covers the feet of the spires.
        e.Metal(gold, [(-80, -106, S), (-44, -125), (0, -132), (44, -125), (80, -106, S), (42, -118), (0, -124), (-42, -118)], cast: 5);
    });

    /// <summary>A tall hat, worn at an angle.</summary>
    public static Adornment TopHat(float x = 22, float y = -140, float size = 1.2f, float degrees = 12) => (e, c, face) =>
        e.Placed(x, y, degrees, size, size, () =>
    {
        Tone felt = c[Dye.Dark], band = c[Dye.Second];
        // Crown, band and brim are painted in this order, so the brim hides the lower edges of the
        // other two.
        e.Piece(felt, [(-62, 2, S), (-64, -60), (-72, -112, S), (0, -122), (72, -112, S), (64, -60), (62, 2, S)], 12, 2.2f, cast: 6,
            inner: () => e.Line(10, felt.Light.Fade(.5f), (-46, -106), (-42, -60), (-42, 0)));
        e.Piece(band, [(-63, -28, S), (0, -18), (63, -28, S), (62, 4, S), (0, 12), (-62, 4, S)], 6, 1.8f);
        e.Piece(felt, [(-112, 4), (-60, -2), (0, 8), (60, -2), (112, 4), (70, 26), (0, 34), (-70, 26)], 7, 2.2f, cast: 9);
        // The rose is made and called within the hat's frame: its place is measured from the hat,
        // and it takes on the hat's tilt and size, .62 x 1.2 = .744 by default.
        Rose(-40, -8, .62f)(e, c, face);
        Feather(e, c[Dye.White], -58, -20, -44);
    });

    /// <summary>A soft cap that falls to one side.</summary>
    public static Adornment Beret(Dye dye = Dye.Second) => (e, c, _) => e.Placed(0, 12, 0, 1.06f, 1, () =>
    {
        Tone felt = c[dye];
        // The cap reaches to 136 on the right but to -110 on the left, which makes it hang to that
        // side.
        e.Piece(felt, [(-104, -88), (-110, -138), (-50, -190), (44, -198), (122, -156), (136, -102), (92, -86), (0, -112)], 13, 2.2f,
            cast: 10, inner: () =>
        {
            e.Line(9, felt.Shade, (-60, -114), (10, -144), (110, -114));
            e.Line(7, felt.Light.Fade(.6f), (-70, -154), (-20, -182), (40, -184));
        });
        // The dark line and the gold one share their dots. At widths of 7 and 4.4 they leave a
        // dark rim of 1.3 on either side, so a change to one course must be made to both.
        e.Line(7, felt.Line, (-104, -86), (-50, -108), (0, -112), (60, -100), (96, -84));
        e.Line(4.4f, c[Dye.Gold].Base, (-104, -86), (-50, -108), (0, -112), (60, -100), (96, -84));
        e.Gem(new(-70, -106), 8, 10, c[Dye.Gem], c[Dye.Gold]);
        Feather(e, c[Dye.White], -72, -110, -30);
    });

    /// <summary>
    /// The feather turns about its root at (x, y), and the gem is set there afterwards to cover the
    /// end of the quill.
    /// </summary>
    public static Adornment Plume(float x, float y, float degrees, Dye dye = Dye.White) => (e, c, _) =>
    {
        Feather(e, c[dye], x, y, degrees);
        e.Gem(new(x, y), 7, 8, c[Dye.Gem], c[Dye.Gold]);
    };

    /// <summary>
    /// The root lies at the origin and the tip at (8, -132), so x and y say where the feather is
    /// fastened and degrees how far it leans from upright.
    /// </summary>
    static void Feather(Easel e, Tone tone, float x, float y, float degrees) => e.Placed(x, y, degrees, 1, 1, () =>
    {
        e.Piece(tone, [(0, 0, S), (-16, -30), (-20, -66), (-10, -104), (8, -132, S), (20, -98), (18, -78, S), (24, -66), (16, -30)], 6,
            1.6f, cast: 4, inner: () =>
        {
            // Seven barbs leave the quill every 13 units, from 13 to 91 above the root, and rise
            // to the left.
            for (int i = 1; i < 8; i++) e.Line(1.2f, tone.Line.Fade(.4f), (0, -i * 13), (-14, -i * 13 - 14));
        });
        // The quill follows the barbs so that it covers their inner ends.
        e.Line(1.6f, tone.Line, (0, 0), (-1, -60), (7, -128));
    });

    /// <summary>Round spectacles.</summary>
    public static Adornment Glasses() => (e, c, face) =>
    {
        SKColor rim = c[Dye.Gold].Deep;
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            // The centre goes through the face, eye level included, so the lenses stay on the eyes
            // when the head turns.
            Vector2 at = face.Place(s * 42, 4 + face.EyeLevel);
            using SKPath glass = Shape.Ellipse(at.X, at.Y, 31, 25);
            e.Fill(glass, SKColors.White.Fade(.10f));
            // Seventeen dots at sixteenths of a turn: the last falls on the first and so closes
            // the rim, which is drawn as an open line.
            e.Line(new Trace([.. Enumerable.Range(0, 17).Select(i =>
                (Dot)(at + new Vector2(MathF.Cos(i * MathF.Tau / 16) * 31, MathF.Sin(i * MathF.Tau / 16) * 25)))], 4), 2, rim,
                Profile.Even);
            // The glint is not multiplied by s. It sits at the upper left of both lenses, as if
            // lit from one side.
            e.Line(3, SKColors.White.Fade(.6f), (at.X - 22, at.Y - 4), (at.X - 16, at.Y - 17), (at.X - 6, at.Y - 23));
        }
        // The bridge begins at 12, just within the lens's inner rim at 42 - 31 = 11, so no gap
        // shows. Its middle is held at a height of 6, above the ends placed from 10, which gives
        // it an arch.
        Vector2 left = face.Place(-12, 10), right = face.Place(12, 10);
        e.Line(2.6f, rim, left, ((left.X + right.X) / 2, 6), right);
    };

    /// <summary>
    /// A side of 1 puts the glass at positive x and -1 at negative x; the value also scales the
    /// offsets of the chain, so other numbers would distort it.
    /// </summary>
    public static Adornment Monocle(int side = 1) => (e, c, face) =>
    {
        Tone gold = c[Dye.Gold];
        Vector2 at = face.Place(side * 43, 1 + face.EyeLevel);
        var ring = new Trace([.. Enumerable.Range(0, 17).Select(i =>
            (Dot)(at + new Vector2(MathF.Cos(i * MathF.Tau / 16) * 30, MathF.Sin(i * MathF.Tau / 16) * 29)))], 4);
        e.Line(ring, 4.4f, gold.Line, Profile.Even);
        e.Line(ring, 2.6f, gold.Base, Profile.Even);
        // The chain starts at (26, 14) from the centre, almost exactly on the 30 by 29 ring, and
        // hangs down the outer side.
        e.Line(2, gold.Base, (at.X + side * 26, at.Y + 14), (at.X + side * 42, at.Y + 60), (at.X + side * 34, at.Y + 110));
        e.Line(3, SKColors.White.Fade(.6f), (at.X - 20, at.Y - 4), (at.X - 14, at.Y - 16), (at.X - 5, at.Y - 21));
    };

    public static Adornment Earrings() => (e, c, face) =>
    {
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            // Leaves out the earring on the side the face turns towards: a turn of .5 drops the
            // one at positive x, while a turn of exactly .3 still keeps both.
            if (s * face.Turn > .3f) continue;
            float x = s * 84 - face.Turn * 2;
            e.Line(1.8f, c[Dye.Gold].Base, (x, 34), (x, 48));
            e.Gem(new(x, 58), 3, 7, c[Dye.Gem], c[Dye.Gold]);
        }
    };

    /// <summary>A thin circlet with a stone on the brow.</summary>
    public static Adornment Circlet() => (e, c, face) =>
    {
        Tone gold = c[Dye.Gold];
        // The stone shifts by the whole x, the dots beside it by .6 of it, and the ends stay put,
        // so the circlet seems to slide round the head. A turn of -.3 gives -6, -3.6 and 0.
        float x = face.Turn * 20;
        e.Line(5.4f, gold.Line, (-96, -70), (-50 + x * .6f, -78), (x, -66), (50 + x * .6f, -78), (96, -70));
        e.Line(3.4f, gold.Base, (-96, -70), (-50 + x * .6f, -78), (x, -66), (50 + x * .6f, -78), (96, -70));
        e.Gem(new(x, -62), 6, 9, c[Dye.Gem], gold);
    };

    /// <summary>The veil of a sister, over a white band.</summary>
    public static Adornment SistersVeil() => (e, c, _) =>
    {
        Tone cloth = c[Dye.Dark], white = c[Dye.White];
        // The band lies beneath the cloth, whose edge at the brow is -132: of the band's height
        // from -138 to -114, the lower 18 units stay in sight.
        e.Piece(white, [(-104, 30, S), (-106, -46), (-76, -112), (0, -138), (76, -112), (106, -46), (104, 30, S), (92, 26, S), (92, -40),
            (64, -92), (0, -114), (-64, -92), (-92, -40), (-92, 26, S)], 4, 1.8f, cast: 7);
        // One outline goes up the outside and back along the inside, which leaves the opening for
        // the face.
        e.Piece(cloth, [(-150, 190, S), (-134, 60), (-130, -60), (-94, -150), (0, -196), (94, -150), (130, -60), (134, 60),
            (150, 190, S), (112, 178), (106, 30), (104, -44), (74, -108), (0, -132), (-74, -108), (-104, -44), (-106, 30), (-112, 178)],
            9, 2.2f, cast: 8, inner: () =>
        {
            foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            {
                e.Line(9, cloth.Shade, (s * 40, -170), (s * 112, -96), (s * 120, 20), (s * 128, 170));
                e.Line(5, cloth.Light.Fade(.5f), (s * 20, -180), (s * 90, -136), (s * 116, -50));
            }
        });
        // Follows the inner edge of the cloth about a unit further out, over the seam with the
        // white band. It has to move with that edge.
        e.Line(2.4f, c[Dye.Gold].Base, (-107, 20), (-105, -44), (-75, -109), (0, -133), (75, -109), (105, -44), (107, 20));
    };

    /// <summary>The pointed hat of an apprentice, sewn with stars.</summary>
    public static Adornment WizardHat(Dye dye = Dye.Main) => (e, c, _) =>
    {
        Tone felt = c[dye], gold = c[Dye.Gold];
        // The peak is drawn out to (136, -226), lower than the bend at (50, -262), so the tip
        // flops over to the right.
        e.Piece(felt, [(-112, -104, S), (-82, -176), (-26, -238), (50, -262), (136, -226, S), (76, -222), (84, -176), (114, -104, S)], 13,
            2.2f, cast: 6, inner: () =>
        {
            e.Line(9, felt.Shade, (-30, -150), (30, -190), (66, -226));
            e.Line(7, felt.Shade, (20, -130), (60, -170), (70, -210));
            foreach (var (x, y, r) in ((int, int, int)[])[(-34, -160, 10), (4, -212, 7), (40, -150, 8), (60, -244, 6)]) Star(e, x, y, r,
                gold);
        });
        e.Piece(c[Dye.Second], [(-105, -130, S), (0, -116), (107, -130, S), (114, -98, S), (0, -84), (-114, -98, S)], 6, 1.8f);
        // The brim comes after the ribbon and overlaps its lower edge; the gem then sits where the
        // two meet.
        e.Piece(felt, [(-172, -92), (-90, -112), (0, -96), (90, -112), (176, -96), (110, -70), (0, -62), (-106, -66)], 8, 2.2f, cast: 11);
        e.Line(3, gold.Base, (-160, -86), (-100, -70), (0, -65), (104, -73), (164, -90));
        e.Gem(new(4, -98), 9, 11, c[Dye.Gem], gold);
    };

    static void Star(Easel e, float x, float y, float r, Tone gold)
    {
        var dots = new Dot[10];
        for (int i = 0; i < 10; i++)
        {
            // Ten dots stand 36 degrees apart, the first straight up through the -90. Even ones
            // reach r, odd ones .44 of it: for r = 10 the first lies 10 above the centre and the
            // second 4.4 away, at about (2.6, -3.6).
            float angle = (i * 36 - 90) * MathF.PI / 180, reach = i % 2 == 0 ? r : r * .44f;
            dots[i] = (x + MathF.Cos(angle) * reach, y + MathF.Sin(angle) * reach, S);
        }
        using SKPath star = Shape.Closed(dots);
        e.Fill(star, gold.Base);
    }

    /// <summary>Ears of black velvet on a hoop.</summary>
    public static Adornment CatEars(Dye dye = Dye.Dark) => (e, c, _) =>
    {
        Tone velvet = c[dye], lining = c[Dye.Second];
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            // Multiplying x by s mirrors the ear without turning it, so both share the same
            // heights.
            e.Piece(velvet, [(s * 34, -160, S), (s * 64, -196), (s * 108, -216, S), (s * 116, -164), (s * 104, -112, S), (s * 72, -142)],
                6, 2, cast: 6);
            e.Piece(lining, [(s * 62, -154, S), (s * 78, -182), (s * 102, -202, S), (s * 108, -164), (s * 100, -124, S)], 6, 1.2f);
            for (int i = 0; i < 4; i++)
            {
                // The tufts step outwards and down along the foot of the ear: the first runs from
                // (64, -152) to (88, -180), the last from (91, -128) to (112, -147).
                Dot[] tuft = [(s * (64 + i * 9), -152 + i * 8), (s * (78 + i * 7), -162 + i * 7), (s * (88 + i * 8), -180 + i * 11)];
                e.Line(new Trace(tuft, 2), 11, c[Dye.White].Base, Profile.Taper(.1f, .9f));
            }
        }
    };

    /// <summary>Leaves and small flowers that have grown there by themselves.</summary>
    public static Adornment Wreath() => (e, c, _) =>
    {
        Tone leaf = Tone.Of("#4E8A50");
        var ring = new Trace([(-110, -52), (-92, -104), (-48, -140), (0, -150), (48, -140), (92, -104), (110, -52)], 5);
        for (int i = 0; i < 17; i++)
        {
            // The half step centres the leaves in 17 equal parts, from about .03 to .97, so none
            // sits right on an end of the ring.
            float t = (i + .5f) / 17;
            Vector2 at = ring.At(t), way = ring.NormalAt(t);
            // A leaf points along its own x axis, hence the angle of the normal in degrees; 48 to
            // either side in turn makes the leaves cross.
            float angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + (i % 2 == 0 ? 48 : -48);
            e.Placed(at.X, at.Y, angle, 1, 1, () => e.Piece(leaf, [(-4, 0, S), (12, -9), (34, 0, S), (12, 9)], 3, 1.4f, cast: 3));
        }
        // The flowers lie over the leaves from .08 to .92, evenly about the middle, large white
        // ones taking turns with small coloured ones.
        for (int i = 0; i < 6; i++) e.Blossom(ring.At(.08f + i * .168f), i % 2 == 0 ? 15 : 11, c[i % 2 == 0 ? Dye.White : Dye.Second]);
    };

    /// <summary>Bandages and plasters after a hard night.</summary>
    public static Adornment Bandages() => (e, c, face) =>
    {
        Tone linen = Tone.Of("#F4ECE0");
        // Both rows need the same number of dots in the same direction, as they become the two
        // edges of the panel. They pass through the face, so the bandage follows its turn.
        Dot[] top = face.Place((-86, -52), (-50, -62), (0, -64), (50, -56), (84, -44)),
            foot = face.Place((-86, -32), (-50, -40), (0, -42), (50, -36), (84, -24));
        var wrap = new Panel(new Trace(top, 5).At, new Trace(foot, 5).At);
        // The outline runs along the top and returns along the foot. The foot's last dot is put in
        // by itself as a corner, so Skip(1) keeps it from coming twice.
        e.Piece(linen, [.. top.Select(d => d with { Bend = Bend.Smooth }), foot[^1] with { Bend = S }, .. foot.Reverse().Skip(1),
            top[0] with { Bend = S }], 3, 1.6f, cast: 5, inner: () =>
        {
            e.Line(1.6f, linen.Line.Fade(.5f), wrap.At(0, .6f), wrap.At(.5f, .35f), wrap.At(1, .5f));
            Vector2 stain = face.Place(-34, -50);
            using SKPath blood = Shape.Ellipse(stain.X, stain.Y, 12, 7);
            e.Soft(blood, SKColor.Parse("#C83848").Fade(.7f), 2.5f);
        });
        Plaster()(e, c, face);
    };

    public static Adornment Plaster() => (e, _, face) =>
    {
        Tone linen = Tone.Of("#F4ECE0");
        // Takes the cheek away from the turn, where more of the face shows. A face looking
        // straight ahead gets it at positive x.
        Vector2 cheek = face.Place(face.Turn > 0 ? -50 : 50, 42);
        e.Placed(cheek.X, cheek.Y, -24, 1, 1, () =>
        {
            e.Piece(linen, [(-14, -6, S), (14, -6, S), (18, 0), (14, 6, S), (-14, 6, S), (-18, 0)], 2, 1.4f, cast: 2);
            e.Line(1.2f, linen.Line.Fade(.5f), (-5, -5), (-5, 5));
            e.Line(1.2f, linen.Line.Fade(.5f), (5, -5), (5, 5));
        });
    };

    /// <summary>A spray of white blossoms on one side.</summary>
    public static Adornment Blossoms() => (e, c, _) =>
    {
        foreach (var (x, y, r) in ((int, int, int)[])[(92, -74, 15), (74, -98, 20), (100, -48, 11), (52, -118, 12)]) e.Blossom(new(x, y),
            r, c[Dye.White]);
    };

    /// <summary>A full beard in the colour of the hair.</summary>
    public static Adornment Beard(float length = 34) => (e, c, face) =>
    {
        var locks = new LockPainter(e, c, float.MaxValue);
        // Takes contour dots 2 to 12, so the contour must have at least 13. The chin, dot 7, is
        // the middle one of these; change the range and the index together.
        var jaw = new Trace(face.Contour().AsSpan(2, 11), 4);
        Vector2 mouth = face.Place(0, face.MouthY, 4), chin = face.Contour()[7].At;
        const int count = 15;
        // The index jumps between the ends, 0, 14, 1, 13 and so on to 7, so t begins at .1 and .9
        // and the last lock falls on the chin at .5, over its neighbours.
        for (int i = 0; i < count; i++)
        {
            // From the ears inwards, longer towards the chin.
            float t = float.Lerp(.1f, .9f, (i % 2 == 0 ? i / 2 : count - 1 - i / 2) / (count - 1f)), full = MathF.Pow(Profile.Arc(t), 3);
            // The root is moved from the jaw into the face by 6 to 18 units, so that the locks
            // cover the jaw line.
            Vector2 edge = jaw.At(t), root = edge + Vector2.Normalize(mouth with { Y = 0 } - edge) * (6 + 12 * full);
            // The tip drifts 22 percent of the way to the chin's x, which gathers the beard to a
            // point; the drop grows from 26 to the given length.
            Vector2 tip = edge + new Vector2((chin.X - edge.X) * .22f, float.Lerp(26, length, full));
            locks.Draw(new Lock(14 + 12 * full, [root, Vector2.Lerp(root, tip, .5f) + new Vector2((edge.X - chin.X) * .07f, 0), tip], .8f));
        }
        // The moustache follows the beard so that it lies over it, its halves starting a unit to
        // either side of the middle.
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Dot[] moustache = [mouth + new Vector2(s, -11), mouth + new Vector2(s * 19, -8), mouth + new Vector2(s * 34, 14)];
            locks.Draw(new Lock(11, moustache, .7f, .3f));
        }
    };
}
