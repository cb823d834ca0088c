using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface;

/// <summary>The small pictures beside the tips that are shown while the game loads.</summary>
static class TipsPictures
{
    static readonly (int Mood, Painter Subject)[] Subjects =
    [
        (5, Symbols(Emblems.Cast(Glyphs.Moon, Material.Amber), Emblems.Cast(Glyphs.Castle, Material.Glass))),
        (0, Symbols(Emblems.Cast(Glyphs.Flame, Element.All[0].Material), Emblems.Cast(Glyphs.Heart, Material.Rose))),
        (4, Symbols(Emblems.Cast(Glyphs.Crystal, Material.Azure), Emblems.Cast(Glyphs.Rays, Material.Amber))),
        (6, Circle([.. Element.All.Take(5).Select(element => Emblems.Medal(element.Glyph, element.Material, .24f))])),
        (1, Symbols(Emblems.Cast(Glyphs.Shield, Material.Azure), Emblems.Cast(Glyphs.Crystal, Material.Amber))),
        (5, Symbols(Emblems.Cast(Glyphs.Gift, Material.Crimson), Emblems.Cast(Glyphs.Heart, Material.Rose))),
        (1, Symbols(Emblems.Cast(Glyphs.Wing, Material.Vellum), Emblems.Cast(Glyphs.CrossedSwords, Material.Amber))),
        (0, Symbols(Emblems.Cast(Glyphs.Sword, Material.Steel, degrees: 42), Emblems.Cast(Glyphs.Rays, Material.Crimson))),
        (3, Symbols(Emblems.Cast(Glyphs.People, Material.Amber), Emblems.Cast(Glyphs.Clover, Material.Emerald))),
        (2, Symbols(Emblems.Cast(Glyphs.Potion, Material.Emerald), Emblems.Cast(Glyphs.Bandage, Material.Vellum))),
        (6, Symbols(Emblems.Cast(Glyphs.Compass, Material.Amber), Emblems.Cast(Glyphs.Chest, Material.Crimson))),
        (7, Symbols(Emblems.Cast(Glyphs.Anvil, Material.Steel), Emblems.Cast(Glyphs.Gemstone, Material.Azure))),
    ];

    public static IEnumerable<Picture> All => Subjects.Select((subject, index) =>
        new Picture($"Textures/Tips/Individually/tips_{index + 1}/tips_{index + 1}", 400, 260, (canvas, box) =>
        {
            Backdrops.Scene(canvas, box, subject.Mood, .5f);
            subject.Subject(canvas, box);
            Plates.PictureFrame(canvas, box);
        }));

    /// <summary>Two signs, the first larger and in front.</summary>
    static Painter Symbols(Painter first, Painter second) => (canvas, box) =>
    {
        second(canvas, SKRect.Create(box.MidX + 14, box.MidY - 86, 118, 118));
        first(canvas, SKRect.Create(box.MidX - 124, box.MidY - 74, 158, 158));
    };

    static Painter Circle(Painter[] signs) => (canvas, box) =>
    {
        foreach (var (index, sign) in signs.Index())
        {
            var angle = (index * 360f / signs.Length - 90) * MathF.PI / 180;
            sign(canvas, SKRect.Create(box.MidX + 118 * MathF.Cos(angle) - 34, box.MidY + 8 + 76 * MathF.Sin(angle) - 34, 68, 68));
        }
    };
}
