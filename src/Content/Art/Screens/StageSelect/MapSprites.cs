/*
 * Builds two sprite tables, one for the world map and one for the lists that lead to a race. Each
 * entry pairs a name and a size with a painter, a function of canvas and box. Marker, Nameplate,
 * Plate and Cloud only return such painters and draw nothing until one is run with the box to
 * fill. The stage entries are derived from one list, so a stage's name, glyph and material stand
 * in one place. The tables read the fields above them while the class is being initialised, so
 * those fields must stay declared first.
 */
using System.Numerics;
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>What lies on the world map, and the plates of the lists that lead from it to a race.</summary>
static class MapSprites
{
    const float MarkerSize = 84;

    /// <summary>
    /// Stages and the tables copy these two while they are initialised, and static fields are set
    /// from top to bottom. Moved below them, both would still hold their default values when read.
    /// </summary>
    static readonly Material Fire = Element.All[0].Material, Dark = Element.All[4].Material;

    /// <summary>
    /// The position in this list becomes the number in the sprite's name: the first entry gives
    /// marker_1 and nameplate_1, the ninth marker_9 and nameplate_9. Reordering therefore renames
    /// the sprites. PlainMarkers counts the same names from 1 to 9 by itself, so a change in the
    /// number of stages has to be made there too.
    /// </summary>
    static readonly (string Name, SKPath Glyph, Material Material)[] Stages =
    [
        ("月影の古城", Glyphs.Castle, Material.Glass), ("ささやきの森", Glyphs.Leaf, Material.Emerald), ("灯なき街", Glyphs.Hourglass, Material.Azure),
        ("紅蓮の廃都", Glyphs.Flame, Fire), ("歌の神殿", Glyphs.Note, Material.Emerald), ("星の神殿", Glyphs.FivePoint, Material.Azure),
        ("名の神殿", Glyphs.Feather, Material.Rose), ("閉ざされた門", Glyphs.Key, Dark), ("夜の果て", Glyphs.Moon, Material.Crimson),
    ];

    public static readonly SpriteTable Map = new("WorldMap")
    {
        Stages.Select((stage, index) => new AtlasSprite("WorldMap", $"marker_{index + 1}", MarkerSize, MarkerSize, default,
            Marker(stage.Glyph, stage.Material))),
        Stages.Select((stage, index) => new AtlasSprite("WorldMap", $"nameplate_{index + 1}", 190, 38, default,
            Nameplate(stage.Name, Palette.Wine))),
        { "marker_event", MarkerSize, Marker(Glyphs.Gift, Material.Rose) },
        { "marker_challenge", MarkerSize, Marker(Glyphs.Crown, Dark) },
        { "marker_locked", MarkerSize, Marker(Glyphs.Lock, Material.Shadow, Palette.Silver.Darken(.45f)) },
        { "nameplate_tower", 170, 38, Nameplate("試練の塔", Palette.Violet) },
        { "gate", 150, 160, Landmarks.Gate },
        { "gate_doors", 150, 160, Landmarks.GateDoors },
        { "tower", 120, 230, Landmarks.Tower },
        { "pillar", 64, 200, Pillar },
        { "cloud_1", 300, 150, Cloud(1) },
        { "cloud_2", 300, 150, Cloud(6) },
        { "vignette", 144, 256, Bars.Vignette(Palette.DeepNight) },
    };

    /// <summary>
    /// The three course_place medals take their material from the list and their number from its
    /// index, so Amber is 1, Steel 2 and Fire 3. They pass no glyph, which leaves the middle to the
    /// number, and no metal, which leaves the wreath gold.
    /// </summary>
    public static readonly SpriteTable Lists = new("StageSelect")
    {
        { "course_base_01", 120, 100, 24, Plate(Material.Glass) },
        { "course_base_02", 120, 100, 24, Plate(Material.Crimson) },
        { "race_shade", 200, 16, (canvas, box) => canvas.Fill(box,
            Ink.Across(box, (0, Palette.Night.Fade(.95f)), (.45f, Palette.Night.Fade(.82f)), (1, Palette.Night.Fade(0)))) },
        new[] { Material.Amber, Material.Steel, Fire }.Select((metal, index) =>
            new AtlasSprite("StageSelect", $"course_place_{index + 1}", 44, 44, default,
                Words.White($"{index + 1}", 22).On(Marker(null, metal)))),
        { "course_boss", 72, 26, Words.Gold("BOSS", 16, 1).On(Plates.Pill(Material.Shadow)) },
        { "stamina", 28, Emblems.Cast(Glyphs.Drop, Material.Emerald) },
        { "wish_bubble", 64, Plates.Round(Material.Rose) },
        { "wish_heart", 26, Emblems.Cast(Glyphs.Heart, Material.Rose) },
        { "burst", 48, Emblems.Medal(Glyphs.Bolt, Material.Crimson) },
        { "check", 40, Emblems.Cast(Glyphs.Check, Material.Amber) },
        { "forbidden", 40, Emblems.Cast(Glyphs.Cancel, Material.Crimson) },
        { "button_team", 36, Emblems.Cast(Glyphs.People, Material.Amber) },
        { "button_friendship", 36, Emblems.Cast(Glyphs.Heart, Material.Amber) },
        { "button_ticket", 36, Emblems.Cast(Glyphs.Ticket, Material.Amber) },
    };

    /// <summary>A medal in a wreath of points.</summary>
    static Painter Marker(SKPath? glyph, Material material, SKColor? metal = null) => (canvas, box) =>
    {
        // All measures follow the width of the box, so one painter serves markers of 84 and places
        // of 44. At 84 the points reach 39.5 from the middle and the notches 28.6. The medal's box
        // is inset by 8.4 and so reaches 33.6, which hides the notches' depth and leaves the tips
        // showing.
        var wreath = Figures.Star(box.MidX, box.MidY, box.Width * .47f, box.Width * .34f, 12);
        canvas.Shadow(wreath, 1, 1.5f, Palette.DeepNight);
        canvas.Fill(wreath, Ink.Metal(box, metal ?? Palette.Gold));
        canvas.Stroke(wreath, 1, Palette.DeepNight.Fade(.8f));
        Emblems.Medal(glyph, material, .24f)(canvas, box.Inset(box.Width * .1f));
    };

    static Painter Nameplate(string name, SKColor color) => Words.White(name, 20, 1).On(Bars.Ribbon(color, .95f));

    static Painter Plate(Material material) => (canvas, box) =>
    {
        // The gilt edge runs 4 inside the box, which leaves room for the stroke and the shadow;
        // the faint second line lies another 4 further in.
        var plate = Figures.Notched(box.Inset(4), 9);
        canvas.Shadow(plate, 1.5f, 2, Palette.DeepNight);
        canvas.Fill(plate, Ink.Down(box, material.Middle.Darken(.12f).Fade(.96f), material.Bottom.Darken(.3f).Fade(.96f)));
        canvas.Stroke(plate, 2, Ink.Gilt(box));
        canvas.Stroke(Figures.Notched(box.Inset(8), 7), .7f, Palette.Gold.Fade(.35f));
    };

    /// <summary>White light that rises from its foot.</summary>
    static void Pillar(SKCanvas canvas, SKRect box) => canvas.Paint(box, 1, (x, y) =>
    {
        // Both run from 0 to 1: across is 1 on the middle line and 0 at the sides, down is 0 at
        // the top and 1 at the foot. Halfway to a side and halfway down, the opacity is .5 * .5 *
        // .5 = .125 before the last factor, whose bounds lie in the lowest 7 percent.
        var (across, down) = (1 - MathF.Abs(x - box.MidX) / (box.Width / 2), (y - box.Top) / box.Height);
        return new Vector4(1, 1, 1, across * across * down * Noise.Step(1, .93f, down));
    });

    static Painter Cloud(int seed) => (canvas, box) => canvas.Paint(box, 1, (x, y) =>
    {
        // Distance from the middle, scaled so that it is 1 where the box's sides are nearest and
        // about 1.41 in its corners.
        var edge = new Vector2((x - box.MidX) / box.Width, (y - box.MidY) / box.Height).Length() * 2;
        // The second sample is taken 8 units higher, since .2 * 40 = 8. Where the cloud is thicker
        // here than above, the spot counts as an upper side and is lit.
        var (depth, above) = (Noise.Cloud(x / 62, y / 40, 5, seed), Noise.Cloud(x / 62, y / 40 - .2f, 5, seed));
        var lit = Math.Clamp((depth - above) * 3.5f + .6f - (y - box.MidY) / box.Height, 0, 1);
        // The falloff grows with the square of the distance, from nothing in the middle to .62 at
        // the sides, so the cloud thins out before the box can cut it.
        var cover = Noise.Step(.1f, .5f, depth - edge * edge * .62f) * Noise.Step(1, .8f, edge);
        return Vector4.Lerp(new(.42f, .36f, .62f, 1), new(1, .93f, .96f, 1), lit) with { W = cover };
    });
}
