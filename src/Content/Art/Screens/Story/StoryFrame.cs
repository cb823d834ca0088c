/*
 * Supplies the small sprites around the story's dialogue and the separate pictures for the cards
 * that name a place. Each entry of Places yields two pictures, its name in gold and its line of
 * description in white, numbered alike from 1. Band paints the ground meant for such a card. It
 * shares Veil with the sprite adv_veil, at a different opacity.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>Name plates, the log's words, and the cards that name a place.</summary>
static class StoryFrame
{
    const string Cards = "ADV/Texture/Telop";

    /// <summary>In the order of the table AdvCountryName.</summary>
    static readonly (string Name, string Info)[] Places =
    [
        ("王都ヴェルダ", "朝を忘れた都"),
        ("月影の古城", "玉座には、月の光だけがすわる"),
        ("薔薇館アルジェンタ", "灯の教えを守りつづけた家"),
        ("ささやきの森", "聞きいってはいけない"),
        ("灯なき街", "窓のなかで、誰かがまだ待っている"),
        ("紅蓮の廃都", "炎は、いまも名を呼んでいる"),
        ("三つの神殿", "歌と、星と、名の封印"),
        ("紅月の玉座", "月にいちばん近い場所"),
    ];

    /// <summary>
    /// The veil changes only from top to bottom, so a strip 8 wide holds all of it.
    /// </summary>
    public static readonly SpriteTable Sprites = new("Story")
    {
        { "adv_sexuality_base_male", 250, 46, (40, 20), Plates.Pointed(Material.Azure) },
        { "adv_sexuality_base_female", 250, 46, (40, 20), Plates.Pointed(Material.Crimson) },
        { "adv_sexuality_base_other", 250, 46, (40, 20), Plates.Pointed(Material.Glass) },
        { "menu_btn_text_log", 72, 24, Words.White("LOG", 17, 1) },
        { "adv_log_title", 300, 56, Words.Gold("これまでの言葉", 30, 2) },
        { "adv_stranger", 116, Emblems.Medal(Glyphs.Person, Material.Shadow) },
        { "adv_veil", 8, 128, (canvas, box) => Veil(canvas, box, .5f) },
    };

    public static IEnumerable<Picture> Pictures =>
    [
        Picture.Alone(Cards, "adv_telop_base", 768, 300, Band),
        .. Places.Select((place, index) => Picture.Alone(Cards, $"adv_telop_name_{index + 1}", 560, 90, Words.Gold(place.Name, 52, 4))),
        .. Places.Select((place, index) => Picture.Alone(Cards, $"adv_telop_info_{index + 1}", 560, 40, Words.White(place.Info, 22, 2))),
    ];

    /// <summary>
    /// The veil comes first, as the ground for the halo and the divider. The divider is 460 wide,
    /// centred, and starts 18 below the middle.
    /// </summary>
    static void Band(SKCanvas canvas, SKRect box)
    {
        Veil(canvas, box, .88f);
        canvas.RoseHalo(box.MidX, box.MidY, 136, Palette.Gold, .3f);
        Ornaments.Divider(canvas, SKRect.Create(box.MidX - 230, box.MidY + 18, 460, 16));
    }

    static void Veil(SKCanvas canvas, SKRect box, float opacity)
    {
        // The clear end is the same colour at no opacity, so only the opacity changes along the
        // way. On a card 300 high the veil is at full strength from 75 to 225.
        SKColor clear = Palette.DeepNight.Fade(0), dark = Palette.DeepNight.Fade(opacity);
        canvas.Fill(box, Ink.Down(box, (0, clear), (.25f, dark), (.75f, dark), (1, clear)));
    }
}
