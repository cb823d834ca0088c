/*
 * Builds one picture for each texture name in the NaviTexture table by joining it to the lesson
 * row of the same name and to that row's embedded photograph. Paint lays out heading, photograph
 * and caption; PaintScreen draws the photograph and its marks. Rings and arrows are given in
 * screen units, so they go through LessonPage.Find before anything is drawn.
 */
using System.IO.Hashing;
using SkiaSharp;
using Velda.Content.Art.Characters;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens.Lessons;

/// <summary>The pictures that explain a part of the game when it is first met: its screen, marked, between heading and caption.</summary>
static class LessonPictures
{
    /// <summary>
    /// The photograph, 456 by 396, leaves 12 at either side and, below the heading, 540 - 56 - 396
    /// = 88 for the caption.
    /// </summary>
    const float Width = 480, Height = 540, HeadingHeight = 56, CaptionSize = 19.5f, LineHeight = 27;

    static readonly SKColor s_mark = SKColor.Parse("#FFE45C");

    /// <summary>
    /// Lazy: the join runs on enumeration, and a name without a lesson row throws only then. The
    /// lesson table is asked for anew for each name.
    /// </summary>
    public static IEnumerable<Picture> All =>
        from row in TableRows.Of("NaviTexture")
        from name in row["texture_names"].Split('/')
        let page = LessonPage.All.FirstOrDefault(page => $"navi_{page.Name}" == name)
            ?? throw new FormatException($"Lessons.csv has no row for {name}")
        select PictureOf(row["is_tutorial"] == "1" ? "Tutorial" : "Main", name, page, PhotoOf(page));

    /// <summary>
    /// Origin gathers the row's texts and boxes and a hash of the photograph, so a change in one of
    /// them changes it. The words "rings" and "arrows" separate the lists; without them, a box
    /// moved from one list to the next could leave the text the same.
    /// </summary>
    static Picture PictureOf(string folder, string name, LessonPage page, byte[] photo) =>
        Picture.Alone($"Navigation/Textures/{folder}", name, Width, Height, (canvas, box) => Paint(canvas, box, page, photo)) with
        {
            Origin = new(string.Join(' ', [page.Heading, page.Caption, XxHash64.HashToUInt64(photo),
                .. page.Crops, "rings", .. page.Rings, "arrows", .. page.Arrows])),
        };

    /// <summary>Empty for a new row: the game has to be built before it can be photographed.</summary>
    static byte[] PhotoOf(LessonPage page)
    {
        using var bytes = new MemoryStream();
        using var file = typeof(LessonPage).Assembly.GetManifestResourceStream($"Velda.Content.Lessons.{page.Name}");
        // A resource that does not exist comes back as null; the copy is then skipped and the
        // empty array tells PaintScreen to draw no photograph.
        file?.CopyTo(bytes);
        return bytes.ToArray();
    }

    static void Paint(SKCanvas canvas, SKRect box, LessonPage page, byte[] photo)
    {
        canvas.Fill(box, Palette.DeepNight);
        canvas.At((Width - LessonPage.PhotoSize.Width) / 2, HeadingHeight, 1, 0, () => PaintScreen(canvas, page, photo));

        var head = SKRect.Create(box.Width, HeadingHeight);
        canvas.Fill(head, Ink.Across(head, Palette.DeepNight, Palette.Wine, Palette.Crimson.Mix(Palette.Wine, .5f), Palette.Wine,
            Palette.DeepNight));
        canvas.GoldLabel(page.Heading, box.MidX, head.Bottom - 13, 26, spacing: 2);

        var foot = box with { Top = HeadingHeight + LessonPage.PhotoSize.Height };
        canvas.Fill(foot, Ink.Down(foot, Palette.Night, Palette.DeepNight));
        var lines = page.Caption.Split('\n');
        // Centres the block of lines on the foot: two lines are shifted by -13.5 and 13.5, three
        // by -27, 0 and 27.
        foreach (var (index, line) in lines.Index())
            canvas.Label(line, box.MidX, foot.MidY + (index - (lines.Length - 1) / 2f) * LineHeight, CaptionSize, weight: Weight.Medium);

        foreach (var y in (float[])[head.Bottom, foot.Top]) canvas.Line(10, y, box.Right - 10, y, 1.6f, Palette.Gold);
        Plates.PictureFrame(canvas, box);
    }

    static void PaintScreen(SKCanvas canvas, LessonPage page, byte[] photo)
    {
        var area = SKRect.Create(LessonPage.PhotoSize);
        using var image = photo.Length == 0 ? null : SKImage.FromEncodedData(photo);
        if (image != null) canvas.DrawImage(image, area, SKSamplingOptions.Default);
        // Only the seams between strips get a line, so the first strip, which begins at the
        // photograph's upper edge, is skipped. Running to the end also sets off the check in
        // Strips that the heights add up.
        foreach (var (_, place) in page.Strips.Skip(1))
        {
            canvas.Line(0, place.Top, area.Right, place.Top, 5, Palette.DeepNight);
            canvas.Line(0, place.Top, area.Right, place.Top, 1, Palette.Gold);
        }

        var rings = Array.ConvertAll(page.Rings, ring => RingAround(page.Find(ring.Left, ring.Top), page.Find(ring.Right, ring.Bottom)));
        // What is not ringed steps back a little.
        if (rings.Length > 0) canvas.Layer(.16f, () =>
        {
            canvas.Fill(area, Palette.DeepNight);
            foreach (var ring in rings) canvas.Fill(ring, SKColors.Black, blend: SKBlendMode.DstOut);
        });
        foreach (var ring in rings) Mark(canvas, ring, 3);
        foreach (var arrow in page.Arrows) Mark(canvas, Arrow(page.Find(arrow.Left, arrow.Top), page.Find(arrow.Right, arrow.Bottom)), 6);
    }

    /// <summary>
    /// Widest stroke first, so that each leaves a rim of the one below: for width 3 these are a
    /// glow of 9, a dark edge of 6 and the line itself. The dark edge keeps the mark visible on
    /// bright pictures.
    /// </summary>
    static void Mark(SKCanvas canvas, SKPath line, float width)
    {
        canvas.Stroke(line, width + 6, s_mark.Fade(.6f), blur: 5);
        canvas.Stroke(line, width + 3, Palette.DeepNight.Fade(.85f));
        canvas.Stroke(line, width, s_mark);
    }

    /// <summary>A circle where the box is about square.</summary>
    static SKPath RingAround(SKPoint leftTop, SKPoint rightBottom)
    {
        var box = new SKRect(leftTop.X, leftTop.Y, rightBottom.X, rightBottom.Y);
        // Sides that differ by less than 1 count as equal: 40 by 40 gets radius 20 and is a
        // circle, while 40 by 60 keeps corners of 12.
        var radius = Math.Abs(box.Width - box.Height) < 1 ? box.Width / 2 : 12;
        using var ring = new SKPathBuilder();
        ring.AddRoundRect(box, radius, radius);
        return ring.Detach();
    }

    static SKPath Arrow(SKPoint from, SKPoint to)
    {
        const float barb = 16;
        var along = SKPoint.Normalize(to - from);
        // Side is the direction turned by a right angle. For an arrow to the right, back is (16,
        // 0) and side (0, 11.2), so the barbs end 16 behind the tip and 11.2 above and below it.
        var (back, side) = (new SKPoint(along.X * barb, along.Y * barb), new SKPoint(-along.Y * barb * .7f, along.X * barb * .7f));
        using var arrow = new SKPathBuilder();
        arrow.AddPoly([from, to], close: false);
        arrow.AddPoly([to - back + side, to, to - back - side], close: false);
        return arrow.Detach();
    }
}
