/*
 * Turns text into vector paths and draws them as outlined or golden labels. Outline fetches a
 * cached typeface, measures the glyphs and places them one by one; Label and GoldLabel stroke the
 * resulting path and then fill it. Typefaces are loaded from embedded resources on first use and
 * shared from then on.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Velda.Content.Art.Drawing;

/// <summary>
/// The member names are part of the font resource names that Load builds, so renaming one also
/// requires renaming its font.
/// </summary>
public enum Weight { Medium, Bold, Black }

/// <summary>Texts as outlines, so that letters can be gilded, carved and lit like any shape.</summary>
public static class Lettering
{
    static readonly ConcurrentDictionary<Weight, SKTypeface> Typefaces = new();

    /// <summary>The outline of a line of text, its baseline at y; x is its left end, middle or right end.</summary>
    public static SKPath Outline(string text, float x, float y, float size, Weight weight = Weight.Bold,
        SKTextAlign align = SKTextAlign.Center, float spacing = 0)
    {
        // Only the font is disposed here; the typeface stays in the cache for later calls. Hinting
        // is off so that glyph shapes and widths scale evenly with size.
        using var font = new SKFont(Typefaces.GetOrAdd(weight, Load), size)
        {
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true
        };
        var widths = font.GetGlyphWidths(text);
        // Spacing goes between glyphs only. Widths 10, 12 and 8 with spacing 2 make 34; centred on
        // x = 100, the glyphs start at 83, 95 and 109.
        var length = widths.Sum() + spacing * (widths.Length - 1);
        var at = align switch { SKTextAlign.Left => x, SKTextAlign.Right => x - length, _ => x - length / 2 };

        var places = new SKPoint[widths.Length];
        for (var i = 0; i < widths.Length; i++)
        {
            places[i] = new(at, y);
            at += widths[i] + spacing;
        }
        return font.GetTextPath(text, places);
    }

    static SKTypeface Load(Weight weight)
    {
        var name = $"Velda.Content.Fonts.Mplus1-{weight}.otf";
        // A missing resource stops the call with the name that was looked for.
        using var stream = typeof(Lettering).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException(name);
        return SKTypeface.FromStream(stream);
    }

    extension(SKCanvas canvas)
    {
        /// <summary>Light letters with a dark outline: readable on any ground.</summary>
        public void Label(string text, float x, float y, float size, SKColor? color = null, SKColor? outline = null,
            Weight weight = Weight.Bold, SKTextAlign align = SKTextAlign.Center, float spacing = 0)
        {
            using var letters = Outline(text, x, y, size, weight, align, spacing);
            // Null means the default dark outline, while a colour with zero alpha turns the
            // outline off. The stroke goes under the fill, so only its outer half shows: 4 units
            // at size 40.
            if (outline is not { Alpha: 0 })
                canvas.Stroke(letters, size * .2f, outline ?? Palette.DeepNight.Fade(.85f));
            canvas.Fill(letters, color ?? SKColors.White);
        }

        /// <summary>Golden letters on a dark rim.</summary>
        public void GoldLabel(string text, float x, float y, float size, Weight weight = Weight.Bold,
            SKTextAlign align = SKTextAlign.Center, float spacing = 0)
        {
            using var letters = Outline(text, x, y, size, weight, align, spacing);
            canvas.Stroke(letters, size * .24f, Palette.DeepNight.Fade(.9f));
            // The gradient spans the bounds of the actual letters, so the tight step from light to
            // dark at .45 to .55 crosses their middle whatever the text.
            canvas.Fill(letters, Ink.Down(letters.Bounds, (0, SKColor.Parse("#FFFDF2")), (.45f, SKColor.Parse("#F8E2A6")),
                (.55f, SKColor.Parse("#D9A94B")), (1, SKColor.Parse("#FFE9AE"))));
        }
    }
}
