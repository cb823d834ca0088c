/*
 * Paints the grounds behind characters, cards, banners and the waiting screen, each from the same
 * layers: a glow around a centre, halos or a window over it, and petals or sparks in front.
 * Colours come from one table of moods, which callers address by number. MoodOf turns an element's
 * name into such a number, and LightOf and HeartOf give out single colours of a row, so that other
 * drawings can match. Loading alone brings its own colours.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Backgrounds;

/// <summary>Quiet ornamental grounds for whoever or whatever is shown before them.</summary>
public static class Backdrops
{
    /// <summary>
    /// The order matters, since MoodOf names rows by number. Slayer wraps around the length, so a
    /// ninth row would change its grounds from index 8 on.
    /// </summary>
    static readonly (string Deep, string Heart, string Light, string Petal)[] Moods =
    [
        ("#160A22", "#8C1236", "#FFB98A", "#F03A58"), ("#0C1030", "#24509A", "#A8DCFF", "#D8F0FF"),
        ("#0B1C20", "#1C7058", "#D4F5B8", "#B8F0A0"), ("#1E1206", "#A86C1C", "#FFF0B0", "#FFE9A0"),
        ("#12082A", "#5A2CA0", "#E4B4FF", "#E8A8FF"), ("#1A0A1C", "#A83270", "#FFD0DC", "#FFA8C4"),
        ("#0A0E24", "#3C4484", "#CFE0FF", "#E8F0FF"), ("#1C0C10", "#A0401C", "#FFD08A", "#FF7A4A"),
    ];

    /// <summary>One of many grounds that differ in colour, window and what floats in the air.</summary>
    public static void Slayer(SKCanvas canvas, SKRect box, int index)
    {
        // The index may exceed the table, as 9 takes row 1, but must not be negative, for the
        // remainder would be negative too.
        var (deep, heart, light, petal) = Moods[index % Moods.Length];
        Glow(canvas, box, SKColor.Parse(deep), SKColor.Parse(heart), SKColor.Parse(light), .4f);
        canvas.Paint(box, .5f, (x, y) =>
        {
            // A second noise shifts the y at which the first is read, which bends the silk into
            // folds.
            var silk = Noise.Cloud(x / 260 + index * 3, y / 420 + Noise.Cloud(x / 300, y / 300, 3, index) * 1.4f, 5, index);
            return new(1, .9f, .95f, Noise.Step(.52f, .8f, silk) * .13f);
        });
        // The inner halo is .86 of the box wide and fits in; the outer one, 1.62 times as large,
        // is cut off by the sides.
        var radius = box.Width * .43f;
        // The steps of 8 moods, 5 inner and 3 outer halos have no common divisor, so a combination
        // returns only after 120 indexes.
        canvas.RoseHalo(box.MidX, box.Top + box.Height * .4f, radius, SKColor.Parse(light), .62f, 8 + index % 5 * 2);
        canvas.RoseHalo(box.MidX, box.Top + box.Height * .4f, radius * 1.62f, SKColor.Parse(light), .16f, 16 + index % 3 * 4, 1.6f);
        if (index % 3 == 1)
            canvas.Sparks(box, 130, SKColor.Parse(light), index);
        else
            canvas.PetalWind(box, 46, SKColor.Parse(petal), index);
        // Comes last, to darken petals and halos too at the top and bottom; from .2 to .7 of the
        // height nothing is covered.
        canvas.Fill(box, Ink.Down(box, (0, Palette.DeepNight.Fade(.5f)), (.2f, Palette.DeepNight.Fade(0)), (.7f, Palette.DeepNight.Fade(0)),
            (1, Palette.DeepNight.Fade(.85f))));
    }

    /// <summary>The mood of an attribute, for cards and all that belongs to it.</summary>
    public static int MoodOf(string element) =>
        element switch { "fire" => 7, "water" => 1, "tree" => 2, "light" => 3, "dark" => 4, _ => 6 };

    /// <summary>
    /// Unlike in Slayer, the mood is not wrapped here and must be from 0 to 7, as MoodOf returns
    /// it.
    /// </summary>
    public static SKColor LightOf(int mood) => SKColor.Parse(Moods[mood].Light);

    public static SKColor HeartOf(int mood) => SKColor.Parse(Moods[mood].Heart);

    /// <summary>A wide ground with a halo, for banners and small pictures.</summary>
    public static void Scene(SKCanvas canvas, SKRect box, int mood, float heart)
    {
        var (deep, middle, light) = (SKColor.Parse(Moods[mood].Deep), SKColor.Parse(Moods[mood].Heart), SKColor.Parse(Moods[mood].Light));
        // The heart is a fraction of the width: 0 puts the centre on the left edge, 1 on the
        // right.
        var center = new SKPoint(box.Left + box.Width * heart, box.MidY);
        canvas.Fill(box, Ink.Around(center, box.Width * .72f, (0, middle.Mix(light, .6f)), (.3f, middle.Lighten(.06f)),
            (.75f, middle.Mix(deep, .7f)), (1, deep)));
        canvas.RoseHalo(center.X, center.Y, box.Height * .46f, light, .6f, 12, 1.3f);
        canvas.RoseHalo(center.X, center.Y, box.Height * .9f, light, .2f, 20, 1.5f);
        // Petals and sparks grow with the width, not the area: a box 600 wide gets 40 and 54.
        canvas.PetalWind(box, (int)(box.Width / 15), SKColor.Parse(Moods[mood].Petal), mood + 3);
        canvas.Sparks(box, (int)(box.Width / 11), light, mood);
    }

    /// <summary>A window of stained glass, for spirit cards.</summary>
    public static void Glass(SKCanvas canvas, SKRect box, string element)
    {
        // MoodOf has a row for unknown names, but First throws when no Element bears the name.
        var (mood, sign) = (MoodOf(element), Element.All.First(one => one.Name == element).Glyph);
        var (deep, middle, light) = (SKColor.Parse(Moods[mood].Deep), SKColor.Parse(Moods[mood].Heart), SKColor.Parse(Moods[mood].Light));
        RoseWindow.Paint(canvas, box, sign, deep.Mix(middle, .45f), [middle, SecondGlassOf(element), middle.Mix(light, .35f)], light);
        canvas.PetalWind(box, 12, SKColor.Parse(Moods[mood].Petal), mood + 3);
        canvas.Sparks(box, 40, light, mood);
    }

    static SKColor SecondGlassOf(string element) => SKColor.Parse(element switch
    {
        "fire" => "#C8183C",
        "water" => "#4A3EB8",
        "tree" => "#1A6A9C",
        "light" => "#C44A20",
        "dark" => "#B02474",
        _ => "#5A3E98",
    });

    /// <summary>Darkness with the sign of the world, for waiting.</summary>
    public static void Loading(SKCanvas canvas, SKRect box)
    {
        Glow(canvas, box, Palette.DeepNight, SKColor.Parse("#4A1238"), SKColor.Parse("#E89A7A"), .46f);
        // The .46 is also what Glow gets above; both must change together, or the moon leaves its
        // light.
        var (x, y) = (box.MidX, box.Top + box.Height * .46f);
        canvas.RoseHalo(x, y, 210, Palette.Gold, .8f, 12, 1.5f);
        canvas.RoseHalo(x, y, 400, Palette.Gold, .13f, 24, 2);
        // The circle cut out lies to the upper right, so the crescent is thickest at the lower
        // left, at about 40, and open on the other side.
        var moon = Figures.Circle(x, y, 120).Without(Figures.Circle(x + 24, y - 14, 108));
        canvas.Fill(moon, Palette.PaleGold.Fade(.6f), 12, SKBlendMode.Screen);
        canvas.Fill(moon, Ink.Metal(moon.Bounds, Palette.Gold));
        // Angles run clockwise from the right because y points down, so 156 to 213 degrees follow
        // the left side of the crescent.
        foreach (var (at, size) in new[] { (156f, 27f), (184f, 38f), (213f, 28f) })
            canvas.Rose(x + 113 * MathF.Cos(at * MathF.PI / 180), y + 113 * MathF.Sin(at * MathF.PI / 180), size, SKColor.Parse("#C8163A"),
                at);
        canvas.PetalWind(box, 34, SKColor.Parse("#B0143A"), 4);
        canvas.Sparks(box, 60, SKColor.Parse("#FFCF8A"), 8);
    }

    /// <summary>
    /// The height is a fraction of the box, measured from its top, at which the light is centred.
    /// </summary>
    static void Glow(SKCanvas canvas, SKRect box, SKColor deep, SKColor heart, SKColor light, float height)
    {
        var center = new SKPoint(box.MidX, box.Top + box.Height * height);
        canvas.Fill(box, deep);
        canvas.Fill(box, Ink.Around(center, box.Height * .62f, (0, heart.Mix(light, .55f)), (.22f, heart.Lighten(.08f)),
            (.6f, heart.Mix(deep, .6f)), (1, deep)));
    }
}
