/*
 * Builds painters for light effects. Each method only captures its colour and options and returns
 * a Painter, so drawing happens when that painter is called with a canvas and a box. Sizes are
 * shares of the box, which lets one painter serve any scale, and Spark and Rays call Glow on a
 * smaller box for their soft centre.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Interface;

/// <summary>Soft light for particles and flashes, drawn to be laid over the scene.</summary>
public static class Lights
{
    /// <summary>
    /// The radius is half the width, whatever the height, so a box lower than it is wide cuts the
    /// light off above and below.
    /// </summary>
    public static Painter Glow(SKColor color) => (canvas, box) =>
        canvas.Fill(box, Ink.Around(new(box.MidX, box.MidY), box.Width / 2,
            (0, SKColors.White), (.14f, color.Lighten(.6f).Fade(.85f)), (.4f, color.Fade(.36f)), (.72f, color.Fade(.08f)),
                (1, color.Fade(0))));

    public static Painter Spark(SKColor color) => (canvas, box) =>
    {
        canvas.Layer(.55f, () => Glow(color)(canvas, box.Inset(box.Width * .18f)));
        canvas.Fill(Glint(box.MidX, box.MidY, box.Width * .96f, box.Height * .96f), color.Lighten(.35f), box.Width * .012f);
        // Draws around a local origin, so the small glint turns 45 degrees about the centre and
        // its points fall between those of the large one.
        canvas.At(box.MidX, box.MidY, 1, 45, () =>
            canvas.Fill(Glint(0, 0, box.Width * .42f, box.Height * .42f), color.Lighten(.5f), box.Width * .01f));
        canvas.Dot(box.MidX, box.MidY, box.Width * .045f, SKColors.White, box.Width * .015f);
    };

    /// <summary>
    /// At width .05 and a box 100 wide, the soft band is 12 wide and the bright core 2.5, both on a
    /// radius of 40. Above about .083 the band itself passes the sides of the box.
    /// </summary>
    public static Painter Ring(SKColor color, float width = .05f) => (canvas, box) =>
    {
        var ring = Circle(box.MidX, box.MidY, box.Width * .4f);
        canvas.Stroke(ring, box.Width * width * 2.4f, color.Fade(.5f), box.Width * .035f);
        canvas.Stroke(ring, box.Width * width * .5f, color.Lighten(.7f), box.Width * .004f);
    };

    public static Painter Rays(SKColor color, int count) => (canvas, box) => canvas.Layer(1, () =>
    {
        for (var i = 0; i < count; i++)
        {
            // Lengths repeat as .5, .4, .45 of the width. A count that is a multiple of three
            // keeps this pattern unbroken where the last ray meets the first.
            var reach = box.Width * (i % 3 == 0 ? .5f : i % 3 == 1 ? .4f : .45f);
            canvas.At(box.MidX, box.MidY, 1, 360f / count * i, () =>
                canvas.Fill(Polygon((0, 0), (reach, -reach * .055f), (reach, reach * .055f)),
                    Ink.Around(new(0, 0), reach, color.Lighten(.6f).Fade(.9f), color.Fade(.45f), color.Fade(0)), reach * .008f));
        }
        // Covers the point where the rays meet. With a count of zero, this glow is all that is
        // drawn.
        Glow(color)(canvas, box.Inset(box.Width * .22f));
    });

    /// <summary>A streak of light, brightest in its middle.</summary>
    public static Painter Streak(SKColor color) => (canvas, box) =>
    {
        // In a box 200 by 50 this oval is 176 by 14, and the white core below is 160 by 4.
        canvas.Fill(Oval(box.Inset(box.Width * .06f, box.Height * .36f)), Ink.Across(box, color.Fade(0), color.Fade(.8f), color.Fade(0)),
            box.Height * .08f);
        canvas.Fill(Oval(box.Inset(box.Width * .1f, box.Height * .46f)),
            Ink.Across(box, SKColors.White.Fade(0), SKColors.White, SKColors.White.Fade(0)), box.Height * .02f);
    };
}
