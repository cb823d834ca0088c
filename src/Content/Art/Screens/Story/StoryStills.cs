using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using static Velda.Content.Art.Drawing.Bend;

namespace Velda.Content.Art.Screens;

/// <summary>The pictures on which the main story rests for a moment.</summary>
static class StoryStills
{
    const string Folder = "ADV/Texture/OnePicture";

    static readonly SKColor Flame = SKColor.Parse("#FFC060");

    public static IEnumerable<Picture> All =>
    [
        Picture.Screen(Folder, "adv_still_lantern", Lantern),
        Picture.Screen(Folder, "adv_still_window", Window),
        Picture.Screen(Folder, "adv_still_letter", Letter),
        Picture.Screen(Folder, "adv_still_company", Company),
    ];

    static void Lantern(SKCanvas canvas, SKRect box)
    {
        Dusk(canvas, box, 400);
        canvas.RoseHalo(box.MidX, 400, 250, Palette.Gold, .6f);
        var (iron, glass) =
            (SKColor.Parse("#2A1814"), Shape.Closed((218, 310, Sharp), (358, 310, Sharp), (342, 510, Sharp), (234, 510, Sharp)));
        canvas.Stroke(Shape.Ellipse(288, 206, 36, 42), 8, Ink.Gold(SKRect.Create(250, 160, 76, 90)));
        canvas.Fill(glass, Ink.Around(new(288, 430), 140, (0, SKColors.White), (.35f, Flame), (1, SKColor.Parse("#C8501E"))));
        canvas.Fill(Emblems.Fit(Glyphs.Flame, SKRect.Create(243, 370, 90, 120), 0), SKColors.White, 2);
        canvas.Stroke(glass, 10, iron);
        foreach (var side in new[] { -1, 1 }) canvas.Line(288 + side * 40, 310, 288 + side * 31, 510, 4, iron);
        canvas.Fill(Shape.Closed((194, 318, Sharp), (250, 282), (276, 240, Sharp), (300, 240, Sharp), (326, 282), (382, 318, Sharp)),
            Ink.Gold(SKRect.Create(194, 240, 188, 80)));
        canvas.Fill(Shape.Closed((226, 504, Sharp), (350, 504, Sharp), (368, 544, Sharp), (208, 544, Sharp)),
            Ink.Gold(SKRect.Create(208, 504, 160, 40)));
        canvas.Dot(288, 430, 130, Flame.Fade(.45f), 50, SKBlendMode.Screen);
        canvas.Sparks(box, 70, Flame, 3);
    }

    static void Window(SKCanvas canvas, SKRect box)
    {
        RoseWindow.Paint(canvas, box, Glyphs.Crown, SKColor.Parse("#3A0C1C"),
            [Palette.Crimson, SKColor.Parse("#5A3AA0"), SKColor.Parse("#E8803A")], Flame);
        canvas.Sparks(box, 60, Flame, 5);
    }

    static void Letter(SKCanvas canvas, SKRect box)
    {
        Dusk(canvas, box, 380);
        canvas.At(box.MidX, 400, 1, -5, () =>
        {
            var sheet = SKRect.Create(-200, -260, 400, 520);
            canvas.Fill(sheet, SKColors.Black.Fade(.6f), 14);
            canvas.Fill(sheet, Ink.Around(new(0, -30), 360, Palette.Parchment, SKColor.Parse("#C8A878")));
            Ornaments.Corners(canvas, SKRect.Inflate(sheet, -12, -12), 1);
            foreach (var (row, text) in new[] { "あの子を呼んでくれる人が", "いつか現れたなら", "どうか　私を止めて", "", "朝を見せてあげてください" }.Index())
                canvas.Label(text, 0, -140 + row * 52, 25, Palette.Ink, SKColors.Transparent, Weight.Medium, spacing: 1);
            canvas.Rose(110, 180, 40, Palette.Crimson, leaves: SKColor.Parse("#3E5A42"));
        });
        canvas.PetalWind(box, 9, Palette.Crimson, 4);
    }

    static void Company(SKCanvas canvas, SKRect box)
    {
        StoryPlaces.Dawn(canvas, box);
        foreach (var (id, x, y, height) in new[]
        {
            (10000016, 64f, 319f, 920f), (10000022, 516, 336, 880), (10000017, 192, 344, 900), (10000007, 388, 330, 940),
            (10000001, 288, 456, 1270), (10000003, 84, 591, 1120), (10000002, 488, 565, 1160),
        })
            canvas.Join(id, x, y, height);
        canvas.Fill(box, Ink.Around(new(0, 300), 460, SKColor.Parse("#FFD8A0").Fade(.3f), SKColor.Parse("#FFD8A0").Fade(0)),
            0, SKBlendMode.Screen);
        canvas.PetalWind(box, 16, SKColor.Parse("#FFE0E8"), 9);
    }

    /// <summary>Darkness around one warm light.</summary>
    static void Dusk(SKCanvas canvas, SKRect box, float y) =>
        canvas.Fill(box,
            Ink.Around(new(box.MidX, y), 620, (0, SKColor.Parse("#A85A2E")), (.4f, SKColor.Parse("#3E1630")), (1, Palette.DeepNight)));
}
