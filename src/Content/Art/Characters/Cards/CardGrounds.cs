/*
 * Paints the ground of a card before the figure goes on it. Paint turns the element into a mood, a
 * light and a heart colour, picks one ground by the occasion and, for an awake card, lays Rays on
 * top. Sizes are shares of the box, so the layout holds for the 768 and the 300 wide card alike.
 * SpiritCard.Painting calls it first and then sets the figure against the result; the large
 * everyday card skips it, so Day shows only in the small picture and the thumbnails cut from it.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Characters;

/// <summary>What lies behind slayers on their cards: daylight, a moonlit sky or stained glass, in the colours of an attribute.</summary>
static class CardGrounds
{
    /// <summary>
    /// Draws straight over the canvas, so it has to run before the figure is laid on. The light
    /// worked out here equals SpiritCard.Light, which tints the figure, and both must keep coming
    /// from the same element to match.
    /// </summary>
    public static void Paint(SKCanvas canvas, SKRect box, Occasion occasion, bool isAwake, string element)
    {
        var mood = Backdrops.MoodOf(element);
        var light = Backdrops.LightOf(mood);
        switch (occasion)
        {
            case Occasion.Everyday: Day(canvas, box, light, Backdrops.HeartOf(mood)); break;
            case Occasion.NightOff: Moon(canvas, box, light, Backdrops.HeartOf(mood)); break;
            // Oath lands here, as would a new occasion without a case of its own.
            default:
                Backdrops.Glass(canvas, box, element);
                // The dark veil covers the glass but must come before Rays, or it would dim them
                // as well.
                if (isAwake) canvas.Fill(box, Palette.DeepNight.Fade(.72f));
                break;
        }
        if (isAwake) Rays(canvas, box, light, glow: occasion == Occasion.Everyday ? .95f : .45f);
    }

    /// <summary>A bright window niche.</summary>
    static void Day(SKCanvas canvas, SKRect box, SKColor light, SKColor heart)
    {
        // A unit is a hundredth of the width: 7.68 on the large card, 3 on the small one.
        var (x, y, unit) = (box.MidX, box.Top + box.Height * .4f, box.Width / 100);
        canvas.Fill(box, Ink.Down(box, heart.Mix(light, .62f), heart.Mix(light, .3f)));
        // Odd rows shift by half a step. The loops start below zero and run to 112 units across
        // and 170 down, past the 133 units of a 3:4 card, so no edge stays bare.
        for (var row = -2; row < 18; row++)
            for (var column = -1; column < 9; column++)
                canvas.Fill(Figures.Glint(box.Left + (column + row % 2 * .5f) * 14 * unit, box.Top + row * 10 * unit, 5 * unit, 8 * unit),
                    light.Fade(.3f));
        // The gradient reaches zero just at the rim of the dot, which hides its outline.
        canvas.Dot(x, y, 52 * unit, Ink.Around(new(x, y), 52 * unit, (0, SKColors.White.Fade(.85f)), (.6f, light.Fade(.6f)),
            (1, light.Fade(0))));
        canvas.Fill(box, Ink.Down(box, (.6f, heart.Fade(0)), (1, heart.Darken(.4f).Fade(.8f))));
    }

    /// <summary>A large moon in a sky full of stars.</summary>
    static void Moon(SKCanvas canvas, SKRect box, SKColor light, SKColor heart)
    {
        var unit = box.Width / 100;
        canvas.Fill(box, Ink.Down(box, Palette.DeepNight, Palette.Night.Mix(heart, .35f), heart.Darken(.3f)));
        // Sparks come before the moon, which covers those behind it.
        canvas.Sparks(box, 120, Palette.Moonlight, 5);
        var moon = Figures.Circle(box.MidX + 14 * unit, box.Top + 42 * unit, 38 * unit);
        // The tinted disc goes first: the pale one then hides its middle and leaves what reaches
        // past the rim as a halo.
        canvas.Fill(moon, light.Fade(.7f), 9 * unit);
        canvas.Fill(moon, Ink.Down(moon.Bounds, SKColor.Parse("#FFFBEC"), light.Mix(SKColors.White, .35f)));
    }

    /// <summary>Light breaks out from behind the slayer.</summary>
    static void Rays(SKCanvas canvas, SKRect box, SKColor light, float glow)
    {
        var centre = new SKPoint(box.MidX, box.Top + box.Height * .4f);
        var reach = box.Height;
        // The rim falls faster than the middle because glow is squared there: .95 gives .76 and
        // .63, but .45 only .36 and .14.
        canvas.Fill(box, Ink.Around(centre, reach * .6f, (0, SKColors.White.Fade(glow)), (.45f, light.Fade(glow * .8f)),
            (1, light.Fade(glow * glow * .7f))));
        // Eighteen rays, 20 degrees apart, fill the circle from 7 to 347 degrees.
        for (var i = 0; i < 18; i++)
        {
            // The tip sits at the origin, which At moves to the centre. The ray is as long as the
            // card is high, which from there passes even the lower corners.
            var ray = Figures.Polygon((-reach * .035f, -reach), (reach * .035f, -reach), (0, 0));
            // The lambda reads i when it runs, so At has to call it before the loop moves on.
            canvas.At(centre.X, centre.Y, 1, i * 20 + 7, () =>
                canvas.Fill(ray, SKColors.White.Fade(i % 2 == 0 ? .45f : .22f), box.Width * .008f));
        }
    }
}
