/*
 * Paints round and broken treasures in layers from back to front, so the order of the calls within
 * a method decides what stays visible. Sizes are shares of the box's width, which lets one painter
 * serve several sprite sizes. Orb and Globe differ only in the three colours they hand to Sphere,
 * and OrbPieces is three calls of Shard under one glint.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>What players collect: coins, orbs and points, painted rather than cast.</summary>
public static class Treasures
{
    public static void Coin(SKCanvas canvas, SKRect box)
    {
        var size = box.Width;
        var (x, y, radius) = (box.MidX, box.MidY, size * .43f);
        canvas.Shadow(Circle(x, y, radius), size * .03f, size * .03f, Palette.DeepNight.Fade(.7f));
        canvas.Dot(x, y, radius, SKColor.Parse("#4A2A0C"));
        // The gold is smaller than the dark disc and sits a little lower. In a box 100 wide this
        // leaves about 3.4 of dark rim at the top and 1 at the bottom, which reads as thickness.
        canvas.Dot(x, y + size * .012f, radius * .95f, Ink.Gold(SKRect.Create(x - radius, y - radius, radius * 2, radius * 2)));
        canvas.Dot(x, y, radius * .8f, SKColor.Parse("#8A5A1E"));
        canvas.Dot(x, y + size * .012f, radius * .77f,
            Ink.Down(box.Inset(size * .15f), SKColor.Parse("#B97F28"), SKColor.Parse("#F4CF74")));
        Emblems.Cast(Glyphs.Crown, Material.Amber, .3f)(canvas, SKRect.Create(box.Left, box.Top - size * .01f, size, size));
        canvas.Fill(Glint(x - radius * .55f, y - radius * .62f, size * .24f, size * .24f), SKColors.White);
    }

    public static void Orb(SKCanvas canvas, SKRect box) =>
        Sphere(canvas, box, SKColor.Parse("#FF6A86"), Palette.Crimson, SKColor.Parse("#3A0416"));

    /// <summary>An orb of an attribute.</summary>
    public static Painter Globe(Material tone) => (canvas, box) => Sphere(canvas, box, tone.Top, tone.Middle, tone.Bottom);

    public static void OrbPieces(SKCanvas canvas, SKRect box)
    {
        var size = box.Width;
        Shard(canvas, box, size * .30f, size * .62f, size * .5f, -24);
        Shard(canvas, box, size * .72f, size * .64f, size * .46f, 22);
        // The tallest piece comes last because it has to overlap the two that lean outwards.
        Shard(canvas, box, size * .50f, size * .42f, size * .66f, 4);
        canvas.Fill(Glint(box.Left + size * .7f, box.Top + size * .2f, size * .22f, size * .26f), SKColors.White);
    }

    public static void CrimsonPoint(SKCanvas canvas, SKRect box)
    {
        Emblems.Cast(Glyphs.Drop, Material.Crimson, .06f)(canvas, box);
        canvas.Fill(Glint(box.Left + box.Width * .68f, box.Top + box.Height * .42f, box.Width * .22f, box.Width * .26f), SKColors.White);
    }

    /// <summary>A glass sphere with light caught inside, held by a golden crescent.</summary>
    static void Sphere(SKCanvas canvas, SKRect box, SKColor light, SKColor body, SKColor deep)
    {
        var size = box.Width;
        var (x, y, radius) = (box.MidX, box.MidY, size * .4f);
        canvas.Dot(x, y, radius * 1.08f, light.Fade(.55f), size * .045f);
        canvas.Dot(x, y, radius, Palette.DeepNight);
        // The gradient starts below the middle, so the light gathers low in the glass. The far rim
        // at the upper right is about 1.31 radii away, past the gradient's end at 1.25, and so
        // gets the full deep colour.
        canvas.Dot(x, y, radius * .95f,
            Ink.Around(new(x - radius * .1f, y + radius * .35f), radius * 1.25f, (0, light.Lighten(.4f)), (.28f, light), (.62f, body),
            (1, deep)));
        // Held inside the glass, as the blurred stars and the reflection would otherwise spill
        // over its edge.
        canvas.Inside(Circle(x, y, radius * .95f), () =>
        {
            canvas.Fill(Star(x, y, radius * .82f, radius * .2f, 4, 12), SKColors.White.Fade(.5f), size * .012f);
            canvas.Fill(Star(x, y, radius * .5f, radius * .14f, 4, 57), SKColors.White.Fade(.5f), size * .01f);
            canvas.Fill(Oval(SKRect.Create(x - radius * .62f, y - radius * .86f, radius * 1.1f, radius * .62f)), SKColors.White.Fade(.55f),
                size * .012f);
        });
        // A disc less the same disc moved right and up leaves a crescent at the lower left, about
        // a quarter of the radius at its thickest.
        canvas.Fill(Circle(x, y, radius * 1.06f).Without(Circle(x + radius * .16f, y - radius * .2f, radius * 1.06f)), Ink.Gold(box));
        canvas.Fill(Glint(x + radius * .72f, y - radius * .74f, size * .26f, size * .3f), SKColors.White);
    }

    /// <summary>
    /// The place counts from the box's upper left corner. The outline is 100 tall around 0, 0, so
    /// height / 100 scales it: a height of 66 gives .66.
    /// </summary>
    static void Shard(SKCanvas canvas, SKRect box, float x, float y, float height, float degrees) =>
        canvas.At(box.Left + x, box.Top + y, height / 100, degrees, () =>
    {
        var body = Polygon((0, -50), (24, -18), (16, 38), (0, 50), (-16, 38), (-24, -18));
        // Stroked before the fill, which covers the inner half of the line.
        canvas.Stroke(body, 9, Palette.DeepNight);
        canvas.Fill(body, Ink.Down(new(-24, -50, 24, 50), SKColor.Parse("#FF9AAC"), Palette.Crimson));
        // The three facets meet at (6, -10). The upper left one is not drawn: there the gradient
        // of the body shows through.
        canvas.Fill(Polygon((0, -50), (24, -18), (6, -10)), SKColor.Parse("#FFC4CC"));
        canvas.Fill(Polygon((-24, -18), (6, -10), (0, 50), (-16, 38)), SKColor.Parse("#8E0C26").Fade(.75f));
        canvas.Fill(Polygon((6, -10), (24, -18), (16, 38), (0, 50)), SKColor.Parse("#F0506C").Fade(.8f));
    });
}
