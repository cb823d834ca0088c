/*
 * Paints the marks, captions and speech balloon of the expeditions, and two pictures of roads for
 * leaving and coming home. The small things go into one table, where captions are lettering alone
 * and labels are lettering laid on a plate. The roads are large pictures, cut from the landscapes
 * in Courses.All.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>Marks and captions of the expeditions, and the roads on which slayers leave and come home.</summary>
static class ExpeditionSprites
{
    const float RoadWidth = 800, RoadHeight = 1024;

    public static readonly SpriteTable All = new("ExpeditionUI")
    {
        { "shade", 480, 160, Shade },
        { "balloon", 324, 96, Balloon },
        { "hourglass", 28, Emblems.Cast(Glyphs.Hourglass, Material.Amber) },
        { "recommended", 116, 38, Words.White("おすすめ", 18, 1).On(Plates.Pill(Material.Rose)) },
        { "number", 44, Plates.Round(Material.Crimson) },
        { "vacant", 120, Emblems.Medal(Glyphs.Compass, Material.Emerald, .2f) },
        { "locked", 120, Emblems.Medal(Glyphs.Lock, Material.Shadow) },
        { "friend", 96, 30, Words.White("フレンド", 15).On(Plates.Pill(Material.Emerald)) },
        { "caption_departure", 460, 130, Words.Gold("遠征開始", 84, 6) },
        { "caption_waiting", 360, 80, Words.White("遠征の成果は", 44, 4) },
        { "caption_none", 460, 130, Tinted("帰還", Palette.Silver) },
        { "caption_miss", 460, 130, Tinted("失敗…", SKColor.Parse("#9DB0E8")) },
        { "caption_success", 460, 130, Words.Gold("成功！", 92, 8) },
        { "caption_great", 460, 130, Words.Gold("大成功！", 96, 4) },
    };

    /// <summary>
    /// The second argument must equal the Name of a course. The search runs when the picture is
    /// painted, and First throws there if none matches.
    /// </summary>
    public static readonly IReadOnlyList<Picture> Roads = [Road("expedition_road_out", "forest"), Road("expedition_road_home", "castle")];

    static Painter Tinted(string text, SKColor color) => (canvas, box) =>
        canvas.Label(text, box.MidX, box.MidY + 32, 86, color, spacing: 8);

    /// <summary>Darkens the picture of a place where words stand on it.</summary>
    static void Shade(SKCanvas canvas, SKRect box) => canvas.Fill(Figures.Box(box.Inset(4.5f), 7),
        Ink.Across(box, (0, Palette.Night.Fade(.97f)), (.5f, Palette.Night.Fade(.88f)), (.9f, Palette.Night.Fade(.05f))));

    /// <summary>Of parchment, with its tail towards a speaker on the left.</summary>
    static void Balloon(SKCanvas canvas, SKRect box)
    {
        // The 18 units on the left are room for the tail. In a box of 324 by 96 the body runs from
        // (18, 4) to (320, 90) and the tail's tip lies at (3, 59).
        var body = new SKRect(box.Left + 18, box.Top + 4, box.Right - 4, box.Bottom - 6);
        var tail = Figures.Polygon((box.Left + 3, body.MidY + 12), (body.Left + 4, body.MidY - 10), (body.Left + 4, body.MidY + 12));
        // The tail reaches 4 units into the body, so the joined shape has one outline and shows no
        // seam.
        var shape = Figures.Box(body, 14).And(tail);
        canvas.Shadow(shape, 1.5f, 2, Palette.DeepNight.Fade(.7f));
        canvas.Fill(shape, Ink.Down(body, Palette.Parchment.Lighten(.45f), Palette.Parchment));
        canvas.Stroke(shape, 1.6f, Ink.Gilt(body));
    }

    /// <summary>
    /// Scales the course so that its view height fills 1024, then shows the 800 units that start
    /// 560 from its left end, counted after scaling.
    /// </summary>
    static Picture Road(string name, string course) => Picture.Alone("Textures/BG", name, RoadWidth, RoadHeight, (canvas, box) =>
        canvas.At(box.Left - 560, box.Top, RoadHeight / Course.ViewHeight, 0, () =>
            Courses.All.First(known => known.Name == course).Whole(canvas, SKRect.Create(Course.Block, Course.ViewHeight))));
}
