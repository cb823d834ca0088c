/*
 * Makes the small framed pictures of courses and the headings of episode categories as atlas
 * sprites. ViewsOf cuts several windows out of one course picture with Stretch, and Framed puts
 * the gilded edge around each of them. The painters are only composed here; drawing happens when a
 * sprite's painter is called.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>Small views of places: for lists of races and courses, for expeditions and episodes.</summary>
static class PlaceSprites
{
    /// <summary>
    /// This table and RaceViews must stay above All, which reads both while the class is
    /// initialised. Name becomes part of the sprite's name, and Mood picks the backdrop.
    /// </summary>
    static readonly (string Name, string Title, int Mood, SKPath Glyph)[] Categories =
    [
        ("main", "メインエピソード", 0, Glyphs.Moon), ("sub", "サブエピソード", 1, Glyphs.Feather), ("event", "イベントエピソード", 3, Glyphs.FivePoint),
        ("kingdom", "王国エピソード", 4, Glyphs.Crown), ("npc", "街の人々", 2, Glyphs.People), ("slayer", "スレイヤーエピソード", 5, Glyphs.Heart),
    ];

    /// <summary>
    /// From and Width are in course units. The order counts, because a course takes the first
    /// entries up to its number of races: two races give the plain name and \_2.
    /// </summary>
    static readonly (string Suffix, float From, float Width)[] RaceViews = [("", 80, 660), ("_2", 500, 500), ("_3", 0, Course.Block)];

    public static readonly IReadOnlyList<AtlasSprite> All =
    [
        .. Courses.All.Append(ClosedGate.Beyond).SelectMany(ViewsOf),
        .. Categories.Select(category =>
            new AtlasSprite("Episode", $"episode_category_{category.Name}", 500, 130, default, Framed((canvas, box) =>
        {
            Backdrops.Scene(canvas, box, category.Mood, .8f);
            // Centred in height with its right edge 26 inside the box, opposite the title, which
            // starts 28 from the left.
            Emblems.Cast(category.Glyph, Material.Amber)(canvas, SKRect.Create(box.Right - 126, box.MidY - 50, 100, 100));
            canvas.GoldLabel(category.Title, box.Left + 28, box.MidY + 13, 35, align: SKTextAlign.Left);
        }))),
    ];

    internal static Painter Framed(Painter picture) => (canvas, box) =>
    {
        // The picture still receives the full box and is merely clipped to the frame, so its
        // layout does not depend on the border. Dark stroke first, gilt second: 5 under 2.6 leaves
        // 1.2 of dark on either side.
        var frame = Figures.Box(box.Inset(3), 8);
        canvas.Inside(frame, () => picture(canvas, box));
        canvas.EdgeShade(frame, Palette.DeepNight.Fade(.7f), 7);
        canvas.Stroke(frame, 5, Palette.DeepNight);
        canvas.Stroke(frame, 2.6f, Ink.Gilt(box));
    };

    static List<AtlasSprite> ViewsOf(Course course)
    {
        // The cast is needed because an extension method cannot be called on a bare method group.
        // The views below share this one painter.
        var block = ((Painter)course.Whole).Kept(Course.Block, Course.ViewHeight);
        List<AtlasSprite> views =
        [
            .. RaceViews.Take(course.Races).Select(view =>
                new AtlasSprite("Race", $"race_{course.Name}{view.Suffix}", 500, 130, default,
                    Framed(Stretch(block, view.From, view.Width)))),
            new("Course", $"course_{course.Name}", 150, 100, default, Framed(Stretch(block, 420, 560))),
        ];
        if (Courses.Lands.Contains(course))
            views.Add(new("Expedition", $"expedition_{course.Name}", 480, 160, default, Framed(Stretch(block, 300, 620))));
        return views;
    }

    /// <summary>A part of a course of this width, down to the edge of the road.</summary>
    static Painter Stretch(Painter block, float from, float width) => (canvas, box) =>
        canvas.At(box.Left, box.Top, box.Width / width, 0, () =>
    {
        // One scale fits the width, so the box shows width * box.Height / box.Width course units
        // downwards: 660 in a 500 by 130 box shows 171.6. The shift puts the lower edge at RoadTop
        // + 26, and Math.Max stops it from reaching above the top of the course.
        canvas.Translate(-from, -Math.Max(0, Course.RoadTop + 26 - width * box.Height / box.Width));
        block(canvas, SKRect.Create(Course.Block, Course.ViewHeight));
    });
}
