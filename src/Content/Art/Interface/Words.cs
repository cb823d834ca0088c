using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Sprites that are lettering, and plates that carry a word.</summary>
public static class Words
{
    public static Painter Gold(string text, float size, float spacing = 0) => (canvas, box) =>
        canvas.GoldLabel(text, box.MidX, Baseline(box, size), size, spacing: spacing);

    public static Painter White(string text, float size, float spacing = 0) => (canvas, box) =>
        canvas.Label(text, box.MidX, Baseline(box, size), size, spacing: spacing);

    public static Painter Dark(string text, float size) => (canvas, box) =>
        canvas.Label(text, box.MidX, Baseline(box, size), size, Palette.Ink, Palette.Parchment.Fade(.7f));

    /// <summary>Draws one thing on another.</summary>
    public static Painter On(this Painter top, Painter ground) => (canvas, box) =>
    {
        ground(canvas, box);
        top(canvas, box);
    };

    /// <summary>A page title: gilded letters behind a gem, as wide as the text needs.</summary>
    public static AtlasSprite Title(string atlas, string name, string text)
    {
        const float size = 25, height = 40, lead = 66, tail = 50;
        using var letters = Lettering.Outline(text, 0, 0, size);
        return new(atlas, name, MathF.Ceiling(letters.Bounds.Width + lead + tail), height, default, (canvas, box) =>
        {
            // A band of night, so that the words stand out from whatever lies behind.
            Ink Fading(SKColor color) => Ink.Across(box, (0, color.Fade(0)), (.2f, color), (.8f, color), (1, color.Fade(0)));
            canvas.Fill(box, Fading(Palette.DeepNight.Fade(.92f)));
            canvas.Fill(SKRect.Create(box.Left, box.Top, box.Width, 1.2f), Fading(Palette.Gold));
            canvas.Fill(SKRect.Create(box.Left, box.Bottom - 1.2f, box.Width, 1.2f), Fading(Palette.Gold));
            Plates.Gem(canvas, lead - 18, box.MidY, 17, Material.Crimson);
            canvas.GoldLabel(text, lead, Baseline(box, size), size, align: SKTextAlign.Left);
        });
    }

    static float Baseline(SKRect box, float size) => box.MidY + size * .37f;
}
