/*
 * Paints the storeys of a tower and its clouds for the atlas "Tower". A storey comes twice, plain
 * with pale blue windows and with the suffix _selected and golden ones; the two differ in that
 * light alone, so one can replace the other in place. The look from 0 to 3 chooses openings and
 * hangings, and 3 is the wider base. Painting goes from back to front: walls, windows and banners,
 * then the cornice over their tops.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Events;

/// <summary>The storeys of the tower. In a chosen one the windows burn golden.</summary>
static class TowerSprites
{
    const string Atlas = "Tower";
    const float Width = 340, Height = 124, HalfWall = 124;

    static readonly SKColor Stone = SKColor.Parse("#5A6AA8"), Edge = SKColor.Parse("#E0F4FF");

    public static readonly SpriteTable All = new(Atlas)
    {
        Enumerable.Range(0, 3).SelectMany(look => Storeys($"tower_floor_{look}", look)),
        Storeys("tower_base", 3),
        { "tower_clouds", 640, 300, Clouds },
    };

    static AtlasSprite[] Storeys(string name, int look) =>
    [
        new(Atlas, name, Width, Height, default, Storey(look, "#9AF0FF")),
        new(Atlas, $"{name}_selected", Width, Height, default, Storey(look, "#FFC860")),
    ];

    static Painter Storey(int look, string light) => (canvas, box) => canvas.At(box.MidX, box.Top, 1, 0, () =>
    {
        var glow = SKColor.Parse(light);
        // The widest part is the cornice of the base: 124 + 24 + 20 = 168, just inside the 170
        // that half the sprite's width allows.
        var half = look == 3 ? HalfWall + 24 : HalfWall;
        Wall(canvas, new(-half, 0, half, Height));
        foreach (var side in new[] { -1, 1 })
        {
            Wall(canvas, SKRect.Create(side * half - 11, 0, 22, Height));
            Window(canvas, SKRect.Create(side * 84 - 9, 46, 18, 52), glow);
            if (look == 0) Window(canvas, SKRect.Create(side * 24 - 16, 32, 32, 72), glow);
            if (look == 2) Banner(canvas, side * 48);
        }
        if (look == 1) new Gothic(canvas, new("#5A6AA8", "#7A8AC8", "#E0F4FF", light), 0, 1).RoseWindow(0, 68, 36);
        if (look == 2) Window(canvas, SKRect.Create(-19, 30, 38, 76), glow);
        if (look == 3) Window(canvas, SKRect.Create(-40, 28, 80, Height - 28), glow);
        Cornice(canvas, new(-half - 20, 0, half + 20, 14));
    });

    static void Wall(SKCanvas canvas, SKRect box)
    {
        const float Course = Height / 8;
        canvas.Fill(box, Ink.Across(box, (0, Stone.Mix(Edge, .45f)), (.12f, Stone.Mix(Edge, .14f)), (.5f, Stone), (1, Stone.Darken(.62f))));
        for (var row = 0; row < 8; row++)
        {
            // Odd rows start half a step of .3 later, which staggers the joints. On the wall of
            // 248, the step from -.2 to .1 spans about 37 units and that from 1 to 1.3 about 15.
            // The sines are measured from x = 0, not from the box, so they suit a wall centred
            // there; the test for 40 leaves out the narrow side pieces.
            var y = box.Top + row * Course;
            canvas.Line(box.Left, y, box.Right, y, 1, Palette.DeepNight.Fade(.32f));
            // The joints crowd towards the sides, which makes the wall round.
            for (var angle = -1.4f + row % 2 * .15f; angle < 1.5f && box.Width > 40; angle += .3f)
                canvas.Line(MathF.Sin(angle) * box.Width / 2, y, MathF.Sin(angle) * box.Width / 2, y + Course, 1,
                    Palette.DeepNight.Fade(.28f));
        }
        // Shade under the cornice, gone at .32 of the height; it comes after the joints to darken
        // them too.
        canvas.Fill(box, Ink.Down(box, (0, Palette.DeepNight.Fade(.7f)), (.32f, Palette.DeepNight.Fade(0))));
    }

    static void Cornice(SKCanvas canvas, SKRect box)
    {
        for (var x = box.Left + 12; x < box.Right - 14; x += 19) canvas.Fill(SKRect.Create(x, box.Bottom, 9, 7), Stone.Darken(.15f));
        canvas.Fill(box, Ink.Across(box, Stone.Mix(Edge, .6f), Stone.Mix(Edge, .15f), Stone.Darken(.5f)));
        canvas.Line(box.Left, box.Bottom - 3, box.Right, box.Bottom - 3, 1.6f, Palette.Gold);
    }

    static void Window(SKCanvas canvas, SKRect box, SKColor glow)
    {
        var pane = Figures.Lancet(box);
        // Screen can only lighten, so this first, soft pane leaves a shine on the wall around the
        // sharp one painted over it.
        canvas.Fill(pane, glow.Fade(.7f), 9, SKBlendMode.Screen);
        canvas.Fill(pane, Ink.Down(box, glow.Darken(.15f), glow.Lighten(.65f), glow));
        canvas.Line(box.MidX, box.Top, box.MidX, box.Bottom, 2, Stone.Darken(.6f));
        canvas.Line(box.Left, box.MidY + 4, box.Right, box.MidY + 4, 2, Stone.Darken(.6f));
        canvas.Stroke(pane, 3.5f, Stone.Darken(.6f));
    }

    static void Banner(SKCanvas canvas, float x)
    {
        var cloth = Figures.Polygon((x - 13, 14), (x + 13, 14), (x + 13, 96), (x, 84), (x - 13, 96));
        canvas.Fill(cloth, Ink.Down(cloth.Bounds, Palette.Wine, Palette.Crimson));
        canvas.Stroke(cloth, 1.4f, Palette.Gold);
        canvas.Fill(Figures.Diamond(x, 54, 6, 10), Palette.Gold);
    }

    static void Clouds(SKCanvas canvas, SKRect box)
    {
        // The fixed seed repeats the same clouds. A puff draws its x and then its radius, so one
        // more draw would move the puffs after it.
        var random = new Random(3);
        for (var puff = 0; puff < 90; puff++)
        {
            // Centres stay 70 from the sides and go down from 70 to 221; with radii below 52 the
            // puffs keep clear of the edges.
            var (x, y) = (box.Left + 70 + random.NextSingle() * (box.Width - 140), box.Top + 70 + puff * 1.7f);
            var radius = 26 + random.NextSingle() * 26;
            canvas.Dot(x, y, radius,
                Ink.Down(new(0, y - radius, 1, y + radius), SKColor.Parse("#C4CCF4"), SKColor.Parse("#565CA4").Fade(.6f)), 6);
        }
    }
}
