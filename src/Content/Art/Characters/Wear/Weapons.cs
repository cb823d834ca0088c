using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>Weapons as a hand holds them: the grip lies along x at the height of the fist, the blade towards the thumb.</summary>
static class Weapons
{
    const Bend S = Bend.Sharp;

    /// <summary>A blade in two planes with a bright edge.</summary>
    static void Blade(Easel e, Tone steel, ReadOnlySpan<Dot> outline, ReadOnlySpan<Dot> dark)
    {
        Dot[] edge = outline.ToArray();
        using SKPath blade = Shape.Closed(edge), shade = Shape.Closed(dark);
        SKRect box = blade.Bounds;
        e.Cast(blade, 3, 6, 5, Cloth.Dusk.Fade(.45f));
        e.Fill(blade, new(box.Left, 0), new(box.Right, 0), (0, steel.Base), (.35f, steel.Light), (.5f, steel.Base), (.75f, steel.Light), (1, SKColors.White));
        e.Within(blade, () => e.Fill(shade, new(box.Left, 0), new(box.Right, 0), (0, steel.Shade), (.45f, steel.Shade.Mix(steel.Base, .5f)), (.6f, steel.Shade), (1, steel.Base)));
        e.Outline(edge, 1.9f, steel.Line);
    }

    /// <summary>A long sword for one and a half hands.</summary>
    public static Action<Easel, Palette> LongSword(float length = 760) => (e, c) =>
    {
        Tone steel = c[Dye.Silver], gold = c[Dye.Gold], grip = c[Dye.Leather];
        Blade(e, steel, [(36, 22, S), (80, 23), (length * .86f, 27), (length, 38, S), (length * .86f, 49), (80, 53), (36, 54, S)], [(30, 38, S), (length, 38, S), (length, 80, S), (30, 80, S)]);
        e.Line(5, steel.Shade.Fade(.9f), (60, 38), (length * .3f, 38), (length * .62f, 38));
        e.Line(1.6f, steel.Line.Fade(.7f), (60, 36), (length * .3f, 36), (length * .62f, 37));
        e.Line(2, SKColors.White.Fade(.9f), (90, 26), (length * .5f, 27.5f), (length * .85f, 30));
        e.Piece(grip, [(-96, 32, S), (34, 31, S), (34, 45, S), (-96, 44, S)], 4, inner: () =>
        {
            for (int x = -92; x < 30; x += 10) e.Line(1.8f, gold.Shade, (x, 29), (x + 6, 47));
        });
        e.Piece(gold, [(26, 38), (24, 0), (8, -34), (-8, -46, S), (24, -44), (44, -12), (50, 20, S), (64, 38, S), (50, 56, S), (44, 88), (24, 120), (-8, 122, S), (8, 110), (24, 76)], 4);
        e.Gem(new(40, 38), 8, 10, c[Dye.Gem], gold);
        e.Gem(new(-104, 38), 8, 8, c[Dye.Gem], gold);
    };

    /// <summary>A slender sword with a swept guard.</summary>
    public static Action<Easel, Palette> Rapier(float length = 640) => (e, c) =>
    {
        Tone steel = c[Dye.Silver], gold = c[Dye.Gold], grip = c[Dye.Leather];
        Blade(e, steel, [(30, 32, S), (60, 29, S), (length * .5f, 30), (length * .93f, 33), (length, 37, S), (length * .93f, 41), (length * .5f, 44), (60, 45, S), (30, 42, S)], [(30, 37, S), (length, 37, S), (length, 60, S), (30, 60, S)]);
        e.Piece(grip, [(-40, 32, S), (32, 32, S), (32, 42, S), (-40, 42, S)], 3, inner: () =>
        {
            for (int x = -36; x < 30; x += 8) e.Line(1.6f, gold.Base, (x, 31), (x + 5, 43));
        });
        e.Piece(gold, [(24, 37), (34, 8), (22, -14), (30, -18), (46, 4), (44, 37), (50, 70), (34, 92), (26, 88), (36, 66), (26, 38)], 3);
        var bow = new Trace([(30, 84), (-4, 82), (-38, 62), (-46, 42)], 3);
        e.Line(bow, 7.6f, gold.Line, Profile.Taper(.04f, .04f, .7f));
        e.Line(bow, 4.8f, gold.Base, Profile.Taper(.04f, .04f, .8f));
        e.Line(bow.Offset(0, 1, _ => 1), 1.4f, gold.Light);
        e.Piece(gold, [(44, 30, S), (66, 25), (84, 37, S), (66, 49), (44, 44, S)], 3);
        e.Gem(new(38, 37), 6, 7.5f, c[Dye.Gem], gold);
        e.Bead(new Vector2(-47, 37), 8, gold);
    };
}
