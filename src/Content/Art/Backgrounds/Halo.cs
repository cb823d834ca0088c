/*
 * Draws a round window as a line ornament, and scatters petals or sparks over a box. The ornament
 * is fully set by its arguments; petals and sparks are placed by a Random made from the seed in
 * each call, so equal arguments give the same picture.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>The sign of this world: a round window drawn in thin lines, with light behind it.</summary>
public static class Halo
{
    extension(SKCanvas canvas)
    {
        // The sign is drawn into one layer, so opacity fades it as a whole and crossing lines do
        // not add up. petals must be above zero.
        public void RoseHalo(float x, float y, float radius, SKColor color, float opacity, int petals = 12, float width = 1.2f) =>
            canvas.Layer(opacity, () =>
        {
            Ink ink = color;
            foreach (var (share, weight) in new[] { (1f, 1.7f), (.962f, .7f), (.74f, 1f), (.27f, 1f), (.225f, .7f) })
                canvas.Stroke(Figures.Circle(x, y, radius * share), width * weight, ink);
            var step = 360f / petals;
            for (var i = 0; i < petals; i++)
            {
                // Inside, 100 units are one radius. Line widths are divided by the same scale: at
                // radius 200 a width of 1.2 becomes .6 and is drawn as 1.2 again.
                canvas.At(x, y, radius / 100, i * step, () =>
                {
                    // Fewer petals become wider. Twelve give a half of 18.9, so a petal is about
                    // 26 across at distance 60, where each has some 31 of the circle.
                    var half = 540f / petals * .42f;
                    canvas.Stroke(Shape.Closed((0, -31, Bend.Sharp), (half * .62, -46), (half * .7, -60), (0, -72, Bend.Sharp),
                        (-half * .7, -60), (-half * .62, -46)), width * 100 / radius, ink);
                    canvas.Fill(Figures.Glint(0, -85, 8, 13), ink);
                    canvas.Dot(0, -100, 1.5f, ink);
                });
                // Half a step on, so the three small circles sit between two petals.
                canvas.At(x, y, radius / 100, (i + .5f) * step, () =>
                {
                    foreach (var (dx, dy) in new[] { (0f, -3.8f), (-3.4f, 2.2f), (3.4f, 2.2f) })
                        canvas.Stroke(Figures.Circle(dx, -85 + dy, 3.9f), width * 80 / radius, ink);
                });
            }
        });

        /// <summary>Petals on the wind; near ones are large and blurred.</summary>
        public void PetalWind(SKRect box, int count, SKColor color, int seed)
        {
            var random = new Random(seed);
            for (var i = 0; i < count; i++)
            {
                // The power makes most petals far and small: .5 becomes .22 and a size of 6.3.
                // Only a depth above .62 is blurred, about one petal in five.
                var depth = MathF.Pow(random.NextSingle(), 2.2f);
                canvas.Petal(box.Left + random.NextSingle() * box.Width, box.Top + random.NextSingle() * box.Height, 3.5f + depth * 13,
                    random.NextSingle() * 360,
                    color.Mix(color.Lighten(.25f), random.NextSingle()).Darken(.25f * (1 - depth)), depth > .62f ? depth * 2.2f : 0);
            }
        }

        public void Sparks(SKRect box, int count, SKColor color, int seed)
        {
            var random = new Random(seed);
            for (var i = 0; i < count; i++)
            {
                // The fourth power keeps nearly all sparks tiny; .5 becomes .06. Each is a wide
                // faint glow with a small bright core, both added to the light below.
                var (x, y, size) = (box.Left + random.NextSingle() * box.Width, box.Top + random.NextSingle() * box.Height,
                    MathF.Pow(random.NextSingle(), 4));
                canvas.Dot(x, y, 2.4f + size * 7, color.Fade(.25f), 2 + size * 4, SKBlendMode.Plus);
                canvas.Dot(x, y, .6f + size * 1.6f, color.Lighten(.6f).Fade(.9f), .3f, SKBlendMode.Plus);
            }
        }
    }
}
