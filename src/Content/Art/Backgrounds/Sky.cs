/*
 * Paints a night sky pixel by pixel from four colour bands, a moon and noise clouds. Paint lays
 * down the opaque gradient with the moon's glow, PaintMoon sets the disc on it, and the clouds
 * come last so that they can cross the moon. Cloud reads Moon and MoonSize again to light its
 * edges, so these two shape each of the three layers.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Backgrounds;

/// <summary>A sky without stars, as they have gone; a red moon, and clouds that it lights from behind.</summary>
public sealed record Sky(string Top, string Middle, string Low, string Horizon, string CloudShade, string CloudLight, SKPoint Moon,
    float MoonSize)
{
    public static readonly Sky CrimsonNight = new("#0A0619", "#251448", "#6A2560", "#D9677A", "#2A1440", "#FFD0B4", new(330, 300), 150);

    /// <summary>As it was before the Crimson Night.</summary>
    public bool HasWhiteMoon { get; init; }

    public float HorizonAt { get; init; } = 820;
    /// <summary>
    /// Lowers both thresholds in Cloud by half its value: at .5 cover begins at a noise of .53 and
    /// is full at .77.
    /// </summary>
    public float Clouds { get; init; } = .5f;
    public int Seed { get; init; } = 3;

    /// <summary>After how many units the sky repeats; 0 when it need not.</summary>
    public float Span { get; init; }

    public void Paint(SKCanvas canvas, SKRect box)
    {
        Vector4 top = Tone(Top), middle = Tone(Middle), low = Tone(Low), horizon = Tone(Horizon), light = Tone(CloudLight);
        canvas.Paint(box, 1, (x, y) =>
        {
            // With HorizonAt 820 the bands meet at y 369 and 656, and from 820 down the colour
            // stays at Horizon.
            var height = y / HorizonAt;
            var air = height < .45f ? Vector4.Lerp(top, middle, height / .45f) : height < .8f
                ? Vector4.Lerp(middle, low, (height - .45f) / .35f) : Vector4.Lerp(low, horizon, Math.Min(1, (height - .8f) / .2f));
            // The glow adds .42 of the light at the moon's centre and about .16 one radius away.
            // MoonSize divides here even when the disc is too small to be drawn, so it must not be
            // 0.
            var away = Vector2.Distance(new(x, y), new(Moon.X, Moon.Y)) / MoonSize;
            return (air + light * (.42f * MathF.Exp(-away * .95f))) with { W = 1 };
        });
        PaintMoon(canvas);
        canvas.Paint(box, 1, Span > 0 ? Pixels.Seamless(Span, Cloud) : Cloud);
    }

    void PaintMoon(SKCanvas canvas)
    {
        if (MoonSize < 20)
            return;
        var (shine, bright, face, edge) = HasWhiteMoon ? ("#A8C4FF", "#FFFFFF", "#E6ECFA", "#A4B0D4")
            : ("#FF4A4A", "#FFB49A", "#E8485A", "#8E1436");
        canvas.Dot(Moon.X, Moon.Y, MoonSize * 1.16f, SKColor.Parse(shine).Fade(.55f), MoonSize * .2f, SKBlendMode.Screen);
        var disc = Figures.Circle(Moon.X, Moon.Y, MoonSize);
        canvas.Fill(disc, Ink.Around(new(Moon.X - MoonSize * .25f, Moon.Y - MoonSize * .3f), MoonSize * 1.5f, (0, SKColor.Parse(bright)),
            (.5f, SKColor.Parse(face)), (1, SKColor.Parse(edge))));
        canvas.Inside(disc, () =>
            canvas.Paint(SKRect.Create(Moon.X - MoonSize, Moon.Y - MoonSize, MoonSize * 2, MoonSize * 2), 1.5f, Seas));
        canvas.EdgeShade(disc, SKColor.Parse(HasWhiteMoon ? "#FFFFFF" : "#FFC0A8").Fade(.8f), MoonSize * .035f, blend: SKBlendMode.Screen);
    }

    /// <summary>The grey seas and bright craters of the moon, bent over its ball.</summary>
    Vector4 Seas(float x, float y)
    {
        var (u, v) = ((x - Moon.X) / MoonSize, (y - Moon.Y) / MoonSize);
        // Grows from .89 at the centre to 2 at the rim, which crowds the pattern there as on a
        // ball. The floor of .08 keeps the root real in the corners of the square, outside the
        // disc.
        var bulge = 1 / MathF.Sqrt(Math.Max(.08f, 1.25f - u * u - v * v));
        var (a, b) = (u * bulge * 1.5f + 5, v * bulge * 1.5f + 9);
        var sea = Noise.Step(.5f, .72f, Noise.Cloud(a, b, 5, 11));
        var grain = Noise.Cloud(a * 5, b * 5, 4, 21) - .5f;
        var depth = Math.Clamp(sea * .34f + grain * .22f, 0, 1);
        return HasWhiteMoon ? new(.34f, .4f, .6f, depth) : new(.36f, .04f, .14f, depth);
    }

    Vector4 Cloud(float x, float y)
    {
        // The divisor grows with y, so clouds get taller further down: one step of v takes 70
        // units at the top and about 176 at y 820.
        var (u, v) = (x / 230, y / (70 + y * .05f));
        var bend = Noise.Cloud(u * .8f, v * .6f, 3, Seed + 40) - .5f;
        var depth = Noise.Cloud(u + bend * 1.1f, v + bend * .8f, 6, Seed);
        var cover = Noise.Step(.78f - Clouds * .5f, 1.02f - Clouds * .5f, depth);
        if (cover <= 0)
            return default;

        // The small offset keeps Normalize from a zero vector at the moon's centre, which would
        // give NaN.
        var way = Vector2.Normalize(new Vector2(Moon.X - x, Moon.Y - y) + new Vector2(.01f));
        // Same seed and bend as depth, one step nearer the moon: where the cloud is thinner that
        // way, depth exceeds toMoon and the spot is lit.
        var toMoon = Noise.Cloud(u + way.X * .07f + bend * 1.1f, v + way.Y * .16f + bend * .8f, 4, Seed);
        var near = MathF.Exp(-Vector2.Distance(new(x, y), new(Moon.X, Moon.Y)) / (MoonSize * 2.1f));
        var lit = Math.Clamp((depth - toMoon) * 5.5f + .32f, 0, 1) * (.3f + 1.1f * near) + (1 - cover) * near * .5f;
        var color = Vector4.Lerp(Tone(CloudShade), Tone(CloudLight), Math.Clamp(lit, 0, 1));
        // The edges stand in falling order, so clouds are full above .8 of HorizonAt and gone by
        // 1.08 of it.
        return color with { W = cover * .9f * Noise.Step(HorizonAt * 1.08f, HorizonAt * .8f, y) };
    }

    static Vector4 Tone(string color)
    {
        var parsed = SKColor.Parse(color);
        return new(parsed.Red / 255f, parsed.Green / 255f, parsed.Blue / 255f, 1);
    }
}
