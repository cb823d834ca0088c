/*
 * Paints hand-held things in fixed local coordinates: each public method captures its sizes and
 * returns a painter that takes an Easel and a Colouring. Blade, Handle, Pole and Band supply the
 * shared parts, and the swords and poles keep their middle line near y 37 or 38 so that these
 * parts meet. Later paint covers earlier, so blades and grips usually come first, then the metal
 * that hides their joints, then the stones. Size parameters move the tips and ends, while guards
 * and fittings keep fixed measures, so a size must stay well above those.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>
/// Weapons and tools as a hand holds them: the grip lies along x at the height of the fist, the far end towards the thumb.
/// </summary>
static class Weapons
{
    /// <summary>
    /// Marks a point as a corner. A point given without it takes Dot's default bend.
    /// </summary>
    const Bend S = Bend.Sharp;

    /// <summary>A long sword for one and a half hands.</summary>
    public static Action<Easel, Colouring> LongSword(float length = 760) => (e, c) =>
    {
        Tone steel = c[Dye.Silver], gold = c[Dye.Gold];
        // The second list is the shaded plane. Only its upper edge, along y 38, matters; it runs
        // down to 80, past the blade, because Blade clips it. The taper to the tip starts at .86
        // of the length, about 654 for 760.
        Blade(e, steel, [(36, 22, S), (80, 23), (length * .86f, 27), (length, 38, S), (length * .86f, 49), (80, 53), (36, 54, S)],
            [(30, 38, S), (length, 38, S), (length, 80, S), (30, 80, S)]);
        e.Line(5, steel.Shade.Fade(.9f), (60, 38), (length * .3f, 38), (length * .62f, 38));
        e.Line(1.6f, steel.Line.Fade(.7f), (60, 36), (length * .3f, 36), (length * .62f, 37));
        e.Line(2, SKColors.White.Fade(.9f), (90, 26), (length * .5f, 27.5f), (length * .85f, 30));
        // The grip runs on to x 34, beneath the guard, so no gap shows between them.
        Handle(e, c, -96, 34, 14);
        // Painted after blade and grip to cover the blade's root at 36 and the grip's end at 34.
        e.Metal(gold, [(26, 38), (24, 0), (8, -34), (-8, -46, S), (24, -44), (44, -12), (50, 20, S), (64, 38, S), (50, 56, S), (44, 88),
            (24, 120), (-8, 122, S), (8, 110), (24, 76)]);
        e.Gem(new(40, 38), 8, 10, c[Dye.Gem], gold);
        e.Gem(new(-104, 38), 8, 8, c[Dye.Gem], gold);
    };

    /// <summary>A broad two-handed blade with an inlay.</summary>
    public static Action<Easel, Colouring> Greatsword(float length = 900) => (e, c) =>
    {
        Tone steel = c[Dye.Silver], gold = c[Dye.Gold], inlay = c[Dye.Accent];
        // The edges run almost level up to .84 of the length and then go straight to the tip, so a
        // longer sword also gets a longer point.
        Blade(e, steel, [(40, 12, S), (92, 4), (150, 12, S), (length * .84f, 8, S), (length, 40, S), (length * .84f, 68, S),
            (150, 64, S), (92, 72), (40, 64, S)], [(40, 38, S), (length, 40, S), (length, 90, S), (40, 90, S)]);
        e.Piece(inlay, [(62, 27, S), (length * .66f, 30), (length * .74f, 38, S), (length * .66f, 46), (62, 49, S)], 4, 1.6f);
        // Each pass draws one wave exactly as long as the step, so the waves join. With a length
        // of 900 the limit is 540: eight passes, the last from 488 to 544, still inside the inlay.
        // A length of 160 or less gives none.
        for (int x = 96; x < length * .6f; x += 56)
        {
            e.Line(2.6f, gold.Base, (x, 38), (x + 14, 32), (x + 28, 38), (x + 42, 44), (x + 56, 38));
            // The same wave mirrored about y 38, in the darker gold, so the two strands cross.
            e.Line(2.6f, gold.Shade, (x, 38), (x + 14, 44), (x + 28, 38), (x + 42, 32), (x + 56, 38));
        }
        e.Line(2.4f, SKColors.White.Fade(.9f), (150, 15), (length * .5f, 13.5f), (length * .84f, 11.5f));
        Handle(e, c, -150, 34, 16);
        e.Metal(gold, [(26, 38), (30, 4), (12, -34), (-14, -54, S), (26, -52), (50, -20), (58, 14, S), (72, 38, S), (58, 62, S),
            (50, 96), (26, 128), (-14, 130, S), (12, 110), (30, 72)]);
        e.Gem(new(46, 38), 10, 12, c[Dye.Gem], gold);
        e.Gem(new(-160, 38), 10, 11, c[Dye.Gem], gold);
    };

    /// <summary>A slender sword with a swept guard.</summary>
    public static Action<Easel, Colouring> Rapier(float length = 640) => (e, c) =>
    {
        Tone steel = c[Dye.Silver], gold = c[Dye.Gold];
        // The blade is 16 deep near the hilt and 8 just before the tip. The shaded plane again
        // starts at the middle line and overshoots below.
        Blade(e, steel, [(30, 32, S), (60, 29, S), (length * .5f, 30), (length * .93f, 33), (length, 37, S), (length * .93f, 41),
            (length * .5f, 44), (60, 45, S), (30, 42, S)], [(30, 37, S), (length, 37, S), (length, 60, S), (30, 60, S)]);
        Handle(e, c, -40, 32, 10);
        e.Metal(gold, [(24, 37), (34, 8), (22, -14), (30, -18), (46, 4), (44, 37), (50, 70), (34, 92), (26, 88), (36, 66), (26, 38)]);
        // The knuckle guard sweeps from the hilt back to x -46, where the bead at -47 covers its
        // end.
        var bow = new Trace([(30, 84), (-4, 82), (-38, 62), (-46, 42)], 3);
        // The wide dark stroke goes under the narrower gold one and remains visible as its
        // outline.
        e.Line(bow, 7.6f, gold.Line, Profile.Taper(.04f, .04f, .7f));
        e.Line(bow, 4.8f, gold.Base, Profile.Taper(.04f, .04f, .8f));
        e.Line(bow.Offset(0, 1, _ => 1), 1.4f, gold.Light);
        e.Metal(gold, [(44, 30, S), (66, 25), (84, 37, S), (66, 49), (44, 44, S)]);
        e.Gem(new(38, 37), 6, 7.5f, c[Dye.Gem], gold);
        e.Bead(new Vector2(-47, 37), 8, gold);
    };

    /// <summary>A pole with a leaf-shaped head and a pennant.</summary>
    public static Action<Easel, Colouring> Spear(float below = 800, float above = 430) => (e, c) =>
    {
        Tone gold = c[Dye.Gold];
        // The lower length is given as a positive number and negated here, because the hand is
        // near x 0 and the butt lies on the negative side.
        Pole(e, c, -below, above);
        e.Ribbon(c[Dye.Second], gold, new(0, 26), new(6, 40), (above - 70, 42), (above - 110, 70), (above - 190, 84), (above - 240, 60),
            (above - 330, 92));
        // The head adds 190 beyond the pole, so the default spear reaches x 620.
        Blade(e, c[Dye.Silver], [(above, 32, S), (above + 24, 14), (above + 70, 12), (above + 190, 37, S), (above + 70, 62),
            (above + 24, 60), (above, 42, S)], [(above, 37, S), (above + 190, 37, S), (above + 190, 80, S), (above, 80, S)]);
        // The collar spans the pole's end, from 30 before it to 14 after, and hides where the head
        // is set on.
        e.Metal(gold, [(above - 30, 37), (above - 10, 18), (above + 14, 28, S), (above + 14, 46, S), (above - 10, 56)]);
        e.Gem(new(above - 6, 37), 6, 7, c[Dye.Gem], gold);
    };

    /// <summary>A pole with a crescent blade and a lantern that always hangs down.</summary>
    public static Action<Easel, Colouring> LanternHalberd(float below = 800, float above = 560) => (e, c) =>
    {
        Tone gold = c[Dye.Gold], flame = c[Dye.Gem];
        float b = above;
        Pole(e, c, -below, b);
        // The lantern's hook is drawn twice along the same points, dark and wide, then gold and
        // narrow. Both lists must change together.
        e.Line(8, gold.Line, (b - 30, 44), (b - 6, 70), (b - 6, 104), (b - 30, 112), (b - 52, 112));
        e.Line(5, gold.Base, (b - 30, 44), (b - 6, 70), (b - 6, 104), (b - 30, 112), (b - 52, 112));
        using SKPath halo = Shape.Ellipse(b - 104, 112, 120, 120);
        // The glow fades to nothing at radius 120, so the halo shows no hard rim. It is painted
        // before the glass, which must stay bright on top.
        e.Glow(halo, new(b - 104, 112), 120, (0, flame.Light.Fade(.8f)), (.3f, flame.Base.Fade(.4f)), (1, flame.Base.Fade(0)));
        e.Metal(gold, [(b - 54, 112, S), (b - 66, 94, S), (b - 76, 86, S), (b - 76, 138, S), (b - 66, 130, S)]);
        using SKPath glass = Shape.Closed((b - 76, 90, S), (b - 128, 94, S), (b - 128, 130, S), (b - 76, 134, S));
        e.Glow(glass, new(b - 104, 112), 34, (0, SKColors.White), (.4f, flame.Light), (1, flame.Base));
        // The three bars follow the glass as it narrows: its upper edge from 90 to 94, the level
        // middle at 112 and its lower edge from 134 to 130.
        foreach (var (y0, y1) in ((int, int)[])[(90, 94), (112, 112), (134, 130)])
        {
            e.Line(4, gold.Line, (b - 76, y0), (b - 128, y1));
            e.Line(2.2f, gold.Base, (b - 76, y0), (b - 128, y1));
        }
        e.Metal(gold, [(b - 128, 92, S), (b - 140, 100, S), (b - 146, 112), (b - 140, 124, S), (b - 128, 132, S)]);
        // The crescent rises to y -132 on one side of the pole only. Its shaded plane begins
        // inside the outline and spills over the far edge, where the clip cuts it.
        Blade(e, c[Dye.Silver], [(b - 70, 32, S), (b - 96, -26), (b - 64, -96), (b + 20, -132, S), (b - 6, -92), (b + 2, -44),
            (b + 26, 0, S), (b + 4, 30, S)], [(b - 60, 40, S), (b - 70, -30), (b - 30, -90), (b + 40, -140, S), (b + 60, 0, S),
            (b + 10, 50, S)]);
        Blade(e, c[Dye.Silver], [(b, 31, S), (b + 30, 24), (b + 130, 37, S), (b + 30, 50), (b, 43, S)],
            [(b, 37, S), (b + 140, 37, S), (b + 140, 60, S), (b, 60, S)]);
        // The socket comes after both blades, since it has to cover their roots around the end of
        // the pole.
        e.Metal(gold, [(b - 30, 37), (b - 14, 16), (b + 14, 22, S), (b + 14, 52, S), (b - 14, 58)]);
        e.Gem(new(b - 4, 37), 7, 9, c[Dye.Gem], gold);
    };

    /// <summary>A staff crowned by a moon with a floating stone.</summary>
    public static Action<Easel, Colouring> MoonStaff(float below = 800, float above = 430) => (e, c) =>
    {
        Tone gold = c[Dye.Gold], gem = c[Dye.Gem];
        // The middle of the moon, 74 beyond the pole's end. Halo, stone and bead are placed from
        // it, so they move together.
        float x = above + 74;
        Pole(e, c, -below, above);
        using SKPath halo = Shape.Ellipse(x, 37, 130, 130);
        e.Glow(halo, new(x, 37), 130, (0, gem.Light.Fade(.7f)), (.3f, gem.Base.Fade(.35f)), (1, gem.Base.Fade(0)));
        // The horns end at y 28 and 46, leaving an opening of 18 towards the far end, centred on y
        // 37. The hollow starts at x - 40, so the stone, which starts at x - 20, touches nothing
        // there and seems to float.
        e.Metal(gold, [(above - 4, 37), (above + 10, -14), (x, -42), (x + 62, -22), (x + 88, 28, S), (x + 44, 0), (x, -12),
            (above + 42, 10), (above + 34, 37), (above + 42, 64), (x, 86), (x + 44, 74), (x + 88, 46, S), (x + 62, 96), (x, 116),
            (above + 10, 88)], cast: 4);
        e.Piece(gem, [(x - 20, 37, S), (x, 21, S), (x + 30, 37, S), (x, 53, S)], 5, 1.7f);
        e.Bead(new(x + 94, 37), 6, gold);
        // Laid over the moon's root and the end of the pole to join them.
        e.Metal(gold, [(above - 40, 30, S), (above - 14, 20), (above + 6, 26, S), (above + 6, 48, S), (above - 14, 54),
            (above - 40, 44, S)]);
    };

    /// <summary>A war axe with a beard.</summary>
    public static Action<Easel, Colouring> Axe(float below = 300, float above = 420) => (e, c) =>
    {
        Tone gold = c[Dye.Gold];
        float b = above;
        Pole(e, c, -below, b);
        // The main blade stands on the low-y side of the pole, with its root at y 30; the smaller
        // one below starts at y 44 on the other side.
        Blade(e, c[Dye.Silver], [(b - 90, 30, S), (b - 110, -20), (b - 170, -86, S), (b - 90, -134), (b + 10, -140), (b + 76, -110, S),
            (b + 24, -50), (b - 6, 30, S)], [(b - 90, 40, S), (b - 96, -20), (b - 140, -80), (b - 80, -108), (b + 6, -112),
            (b + 60, -96, S), (b + 30, 40, S)]);
        Blade(e, c[Dye.Silver], [(b - 80, 44, S), (b - 60, 80), (b - 70, 130, S), (b - 20, 84), (b - 16, 44, S)],
            [(b - 50, 44, S), (b - 40, 80), (b - 70, 130, S), (b, 130, S), (b, 44, S)]);
        // This plate runs from b - 100 to b and from y 26 to 50, so it covers the roots of both
        // blades. It has to follow them.
        e.Metal(gold, [(b - 100, 26, S), (b, 26, S), (b, 50, S), (b - 100, 50, S)]);
        e.Gem(new(b - 50, 38), 9, 10, c[Dye.Gem], gold);
    };

    /// <summary>A war bow, strung, with an arrow's worth of gold at its tips.</summary>
    /// <param name="strings">More than one make it a harp.</param>
    public static Action<Easel, Colouring> Bow(float reach = 430, int strings = 1) => (e, c) =>
    {
        Tone wood = c[Dye.Leather], gold = c[Dye.Gold];
        // Draws one limb per pass, mirrored in x. Both start at (0, 44), where they meet in the
        // hand.
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            var limb = new Trace([(0, 44), (s * reach * .3f, 58), (s * reach * .66f, 30), (s * reach * .92f, -36), (s * reach, -30)], 6);
            // The limb thins from 22 at the grip to 6.6 at the tip, and the lighter wood over it
            // from 17.5 to about 4.6.
            e.Line(limb, 22, wood.Line, t => 1 - .7f * t);
            e.Line(limb, 17.5f, wood.Base, t => 1 - .74f * t);
            // Both limbs are traced outwards from the hand, so their directions are opposite. The
            // sign keeps the light on the same side of the bow, and the offset shrinks to 0 at the
            // tip.
            e.Line(limb.Offset(0, 1, t => s * 4 * (1 - t)), 4, wood.Light, t => 1 - .6f * t);
            foreach (float t in (ReadOnlySpan<float>)[.16f, .5f, .8f]) e.Bead(limb.At(t), 8 - 4 * t, gold);
            // Each pass draws half of every string, from the limb to the middle. Every further
            // string starts .13 of the reach nearer the middle and 11 lower: with 430 the first
            // starts at 408.5, the second at 352.6. From the ninth on, the start would cross to
            // the other side; zero draws none.
            for (int i = 0; i < strings; i++) e.Line(1.8f, SKColor.Parse("#F4EAD8"), (s * reach * (.95f - i * .13f), -34 + i * 11),
                (0, -38 + i * 11));
        }
    };

    /// <summary>Three blades that spring from the knuckles.</summary>
    public static Action<Easel, Colouring> Claws(float length = 150) => (e, c) =>
    {
        // Unlike the swords, these blades run along y, away from the knuckles, and x only sets
        // them side by side. The tips lie at length + 30.
        foreach (int x in (ReadOnlySpan<int>)[-17, 0, 17])
            Blade(e, c[Dye.Silver], [(x - 5, 30, S), (x - 11, length * .5f), (x - 2, length * .86f), (x + 20, length + 30, S),
                (x + 12, length * .7f), (x + 6, 30, S)], [(x, 30, S), (x, length * .5f), (x + 20, length + 30, S), (x + 40, 30, S)]);
        // The bar is painted last and crosses all three blades near their roots, which span x -22
        // to 23, so it binds them together.
        e.Metal(c[Dye.Gold], [(-24, 38, S), (24, 38, S), (26, 66, S), (0, 72), (-26, 64, S)]);
    };

    /// <summary>An open fan of painted silk.</summary>
    public static Action<Easel, Colouring> Fan(float radius = 230) => (e, c) =>
    {
        Tone silk = c[Dye.Second], gold = c[Dye.Gold];
        // Turns an angle and a distance into a point around the pivot at (6, 40). Zero degrees
        // lies along x, and positive angles turn towards larger y.
        Vector2 At(float degrees, float r) => new(6 + MathF.Cos(degrees * MathF.PI / 180) * r,
            40 + MathF.Sin(degrees * MathF.PI / 180) * r);
        const float from = -74, to = 74;
        for (int i = 0; i < 12; i++)
        {
            // The 148 degrees are split into twelve folds of about 12.3. The multiplication comes
            // before the division and is in floats, so i / 12 is never an integer division. One
            // fold's b is the next one's a, so they share an edge.
            float a = from + (to - from) * i / 12, b = from + (to - from) * (i + 1) / 12, m = (a + b) / 2;
            e.Piece(silk, [new(At(a, radius * .42f), S), new(At(a, radius * .97f), S), new(At(m, radius), S),
                new(At(b, radius * .97f), S), new(At(b, radius * .42f), S)], 4, 1.4f);
            // Sticks run to .46 of the radius while the silk starts at .42, so they overlap it
            // slightly.
            e.Line(4, gold.Line, At(m, 10), At(m, radius * .46f));
            e.Line(2.6f, gold.Base, At(m, 10), At(m, radius * .46f));
        }
        foreach (float r in (ReadOnlySpan<float>)[.90f, .84f])
            e.Line(new Trace([.. Enumerable.Range(0, 13).Select(i => (Dot)At(from + (to - from) * i / 12f, radius * r))], 4),
                r > .88f ? 5 : 1.8f, gold.Base, Profile.Even);
        // Blossoms sit at -56, -28, 0, 28 and 56 degrees, with sizes alternating between 11 and
        // 15.
        for (int i = 0; i < 5; i++) e.Blossom(At(-56 + i * 28, radius * .66f), 11 + i % 2 * 4, c[Dye.White]);
    };

    /// <summary>A heavy book with gilded corners; pages glow a little.</summary>
    public static Action<Easel, Colouring> Book() => (e, c) => e.Placed(50, 92, 64, .8f, .8f, () =>
    {
        // Everything from here on is in the frame set by Placed, not in the coordinates of the
        // hand.
        Tone cover = c[Dye.Accent], gold = c[Dye.Gold];
        e.Piece(cover, [(-78, -40, S), (78, -48, S), (90, 108, S), (-66, 118, S)], 6, 2.2f, cast: 8);
        // The pages show as a narrow strip along the cover's right edge, sharing its lower corner
        // at (90, 108).
        e.Piece(c[Dye.White], [(78, -44, S), (88, -36, S), (99, 106, S), (90, 108, S)], 0, 1.3f);
        foreach (var (x, y) in ((int, int)[])[(-69, -32), (70, -39), (81, 99), (-58, 107)]) e.Bead(new Vector2(x, y), 7, gold);
        // The first point is repeated at the end to close the frame.
        e.Line(2.4f, gold.Base, (-60, -26), (64, -32), (74, 94), (-50, 100), (-60, -26));
        e.Gem(new(7, 34), 16, 20, c[Dye.Gem], gold);
    });

    /// <summary>A single rose on its stem.</summary>
    public static Action<Easel, Colouring> RoseStem() => (e, c) =>
    {
        // The leaf colour is fixed, so stem and leaves stay green whatever the colouring says.
        Tone leaf = Tone.Of("#2F5A46");
        e.Line(6, leaf.Line, (-90, 44), (0, 36), (92, 38));
        e.Line(3.6f, leaf.Base, (-90, 44), (0, 36), (92, 38));
        e.Piece(leaf, [(-30, 40, S), (-52, 16), (-84, 14, S), (-64, 38)], 4, 1.6f);
        e.Piece(leaf, [(56, 36, S), (70, 12), (100, 4, S), (88, 30)], 4, 1.6f);
        // Rose returns a painter that also expects a face, so it is called at once with a blank
        // FaceShape. It comes last and sits at x 112, just beyond the stem's end at 92.
        Adornments.Rose(112, 38, 1.05f, 90)(e, c, new FaceShape());
    };

    /// <summary>A walking stick with a silver knob; there is a blade in it.</summary>
    public static Action<Easel, Colouring> Cane(float length = 660) => (e, c) =>
    {
        Tone wood = c[Dye.Leather], silver = c[Dye.Silver];
        // The stick tapers from 12 thick at the hand to 8 at the tip.
        e.Piece(wood, [(-30, 32, S), (length, 34, S), (length, 42, S), (-30, 44, S)], 4);
        e.Line(2, wood.Light, (40, 35), (length * .6f, 36), (length - 20, 36));
        e.Metal(silver, [(length - 40, 33, S), (length + 6, 35, S), (length + 6, 41, S), (length - 40, 43, S)]);
        e.Metal(silver, [(-20, 30, S), (-50, 26), (-76, 38), (-50, 50), (-20, 46, S)]);
        // This is the extension method below, which takes a place along x, not the band on a
        // panel. It covers x -25 to -3, over the joint of knob and stick.
        e.Band(-14, c[Dye.Gold]);
    };

    /// <summary>A blade in two planes with a bright edge.</summary>
    static void Blade(Easel e, Tone steel, ReadOnlySpan<Dot> outline, ReadOnlySpan<Dot> dark)
    {
        // Copied once, because the same points give both the filled shape and the drawn outline.
        Dot[] edge = outline.ToArray();
        using SKPath blade = Shape.Closed(edge), shade = Shape.Closed(dark);
        // The gradients run between the shape's own left and right bounds, so their stops fit any
        // blade length. White lies at the far right, which is the tip of a sword.
        SKRect box = blade.Bounds;
        e.Cast(blade, 3, 6, 5, Cloth.Dusk.Fade(.45f));
        e.Fill(blade, new(box.Left, 0), new(box.Right, 0), (0, steel.Base), (.35f, steel.Light), (.5f, steel.Base), (.75f, steel.Light),
            (1, SKColors.White));
        // Clipping lets callers give the shaded plane loosely: only the edge that crosses the
        // blade must be exact.
        e.Within(blade, () => e.Fill(shade, new(box.Left, 0), new(box.Right, 0), (0, steel.Shade),
            (.45f, steel.Shade.Mix(steel.Base, .5f)), (.6f, steel.Shade), (1, steel.Base)));
        // The outline follows the clipped shading, which would otherwise cover its inner half.
        e.Outline(edge, 1.9f, steel.Line);
    }

    /// <summary>A leather grip wound with wire.</summary>
    static void Handle(Easel e, Colouring c, float from, float to, float thick)
    {
        // The middle line is fixed at y 38, so a thickness of 14 gives y 31 to 45. The guards
        // drawn by the callers rely on this height.
        float y = 38, half = thick / 2;
        e.Piece(c[Dye.Leather], [(from, y - half, S), (to, y - half, S), (to, y + half, S), (from, y + half, S)], 4, inner: () =>
        {
            // A slanting turn of wire every 10, starting 4 in: from -96 to 34 that makes thirteen.
            // Each line overshoots the leather by 2 at top and bottom, so it reaches both edges.
            for (float x = from + 4; x < to; x += 10) e.Line(1.8f, c[Dye.Gold].Shade, (x, y - half - 2), (x + 6, y + half + 2));
        });
    }

    /// <summary>
    /// Paints a shaft from y 31 to 43 between two points on x, with from on the negative side. The
    /// caller adds the head afterwards, over the end at to.
    /// </summary>
    static void Pole(Easel e, Colouring c, float from, float to)
    {
        Tone wood = c[Dye.Leather], gold = c[Dye.Gold];
        using SKPath shaft = Shape.Box(from, 31, to, 43);
        e.Cast(shaft, 4, 6, 5, Cloth.Dusk.Fade(.45f));
        e.Piece(wood, [(from, 31, S), (to, 31, S), (to, 43, S), (from, 43, S)], 3);
        e.Line(2, wood.Light, (from + 20, 34), ((from + to) / 2, 34), (to - 20, 34));
        // Two bands keep fixed places at -70 and 90, on either side of the hand; the others move
        // with the ends. An axe from -300 to 420 gets them at -240, -70, 90 and 310.
        foreach (float x in (ReadOnlySpan<float>)[from + 60, -70, 90, to - 110]) e.Band(x, gold);
        // The shoe extends 46 beyond the butt, so the whole pole is longer than the given length.
        e.Metal(gold, [(from - 46, 37, S), (from - 10, 26), (from + 8, 30, S), (from + 8, 44, S), (from - 10, 48)]);
    }

    /// <summary>
    /// Draws a metal ring 22 long, centred on x. From y 28 to 47 it stands slightly proud of a pole
    /// on both sides; the height is fixed, so it suits only shafts on this middle line.
    /// </summary>
    static void Band(this Easel e, float x, Tone metal) =>
        e.Metal(metal, [(x - 11, 28, S), (x + 11, 28, S), (x + 11, 47, S), (x - 11, 47, S)]);
}
