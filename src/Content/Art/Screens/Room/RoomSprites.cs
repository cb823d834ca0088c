/*
 * Declares the sprites of the room as rows of a table, and two backdrops as pictures. Rows are
 * mostly put together from shared painters, with On laying one over another. VoiceRow and Chest
 * take their materials first and return a painter, so their drawing runs only when a sprite is
 * painted; ScaleStand and Blush are painters themselves. VoiceRow, ScaleStand and Blush measure
 * from the box they are given, while Chest uses fixed coordinates.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;

namespace Velda.Content.Art.Screens;

/// <summary>The slayer room's menu, voices and scales, and the touch game's gauge, grounds and treasure.</summary>
static class RoomSprites
{
    const string Folder = "Textures/Scenens/Slayer";

    /// <summary>The rose-coloured one among the moods of the backdrops.</summary>
    const int RoseMood = 5;

    /// <summary>
    /// Each row ends with its painter. The two forms of a tab share size and words and differ only
    /// in being chosen, so one can take the other's place. The voice rows also share one size: two
    /// carry a note on different plates, and the third a lock.
    /// </summary>
    public static readonly SpriteTable All = new("Room")
    {
        { "room_menu_touch", 104, Emblems.Medal(Glyphs.Heart, Material.Rose) },
        { "room_menu_present", 104, Emblems.Medal(Glyphs.Gift, Material.Crimson) },
        { "room_menu_voice", 104, Emblems.Medal(Glyphs.Note, Material.Glass) },
        { "room_menu_trial", 104, Emblems.Medal(Glyphs.Flag, Material.Glass) },
        { "room_menu_album", 104, Emblems.Medal(Glyphs.Crystal, Material.Glass) },
        { "room_menu_profile", 104, Emblems.Medal(Glyphs.Book, Material.Glass) },
        { "room_menu_caption", 116, 32, (20, 8), Plates.Pill(Material.Shadow) },
        { "room_favorite_on", 68, Emblems.Cast(Glyphs.Heart, Material.Rose, .22f).On(Plates.Round(Material.Crimson)) },
        { "room_favorite_off", 68, Emblems.Cast(Glyphs.Heart, Material.Steel, .22f).On(Plates.Round(Material.Shadow)) },

        { "room_tab_goods_1", 140, 50, Words.White("品物", 19).On(Bars.Tab(chosen: false)) },
        { "room_tab_goods_2", 140, 50, Words.White("品物", 19).On(Bars.Tab(chosen: true)) },
        { "room_tab_food_1", 140, 50, Words.White("食べ物", 19).On(Bars.Tab(chosen: false)) },
        { "room_tab_food_2", 140, 50, Words.White("食べ物", 19).On(Bars.Tab(chosen: true)) },
        { "room_scale_stand", 60, 104, ScaleStand },
        { "room_scale_beam", 124, 16, (canvas, box) => Plates.Pill(Material.Amber)(canvas, box) },

        { "slayer_button_voice_1", 264, 66, VoiceRow(Material.Glass, Glyphs.Note, Material.Amber) },
        { "slayer_button_voice_2", 264, 66, VoiceRow(Material.Crimson, Glyphs.Note, Material.Vellum) },
        { "slayer_button_voice_3", 264, 66, VoiceRow(Material.Shadow, Glyphs.Lock, Material.Steel) },
        { "room_voice_can_open", 40, Emblems.Medal(Glyphs.Key, Material.Emerald, .2f) },

        { "room_gauge_fill", 120, 26, (14, 0), Bars.Filling(Material.Rose) },
        { "room_gauge_heart", 96, Emblems.Cast(Glyphs.Heart, Material.Vellum) },
        { "treasurebox_icon_1", 240, Chest(Material.Azure) },
        { "treasurebox_icon_2", 240, Chest(Material.Crimson) },
        { "treasurebox_icon_3", 240, Chest(Material.Amber) },
    };

    /// <summary>
    /// Builds new pictures at each reading. Blush is a plain gradient measured by its box, so it
    /// loses little detail at 72 by 128.
    /// </summary>
    public static IEnumerable<Picture> Pictures =>
    [
        Picture.Alone(Folder, "touch_bg_approach", 72, 128, Blush),
        Picture.Screen(Folder, "touch_bg_fever", (canvas, box) => Backdrops.Scene(canvas, box, RoseMood, .5f)),
    ];

    /// <summary>
    /// The plate is painted first and the sign over it. In a box of 264 by 66 at the origin the
    /// sign fills 16 to 48 both ways, its centre one unit above the middle of the row.
    /// </summary>
    static Painter VoiceRow(Material plate, SKPath sign, Material metal) => (canvas, box) =>
    {
        Plates.Button(plate, gems: false)(canvas, box);
        Emblems.Cast(sign, metal)(canvas, SKRect.Create(box.Left + 16, box.MidY - 17, 32, 32));
    };

    static void ScaleStand(SKCanvas canvas, SKRect box)
    {
        // For the 60 by 104 sprite x is 30 and foot is 98, so the base spans 5 to 55 and the
        // column begins at y 4.
        var (x, foot) = (box.MidX, box.Bottom - 6);
        // The outline runs down the left side, along the base and up the right. Each offset from x
        // on one side has its opposite on the other, so change them in pairs.
        using var outline = new SKPathBuilder();
        outline.MoveTo(x - 4, box.Top + 4);
        outline.LineTo(x - 5, foot - 30);
        outline.QuadTo(x - 6, foot - 10, x - 25, foot - 7);
        outline.LineTo(x - 25, foot);
        outline.LineTo(x + 25, foot);
        outline.LineTo(x + 25, foot - 7);
        outline.QuadTo(x + 6, foot - 10, x + 5, foot - 30);
        outline.LineTo(x + 4, box.Top + 4);
        outline.Close();
        // Detach hands the finished path over as an object of its own, which is why builder and
        // path are each disposed.
        using var stand = outline.Detach();
        Emblems.Cast(canvas, stand, Material.Amber, 50);
    }

    /// <summary>
    /// All positions are fixed for a sprite of 240 by 240 and box is not read, so another size in
    /// the table needs new numbers here. Later plates cover earlier ones.
    /// </summary>
    static Painter Chest(Material material) => (canvas, box) =>
    {
        Plate(new(26, 116, 214, 206), 8, material);
        // The lid reaches 10 below the top of the body, and the amber band from 110 to 130 hides
        // where they meet.
        Plate(new(20, 46, 220, 126), 30, material);
        // The straps cover 54 to 74 and 166 to 186, mirrored about the middle at 120.
        foreach (var x in (float[])[54, 166]) Plate(new(x, 42, x + 20, 208), 5, Material.Amber);
        Plate(new(16, 110, 224, 130), 6, Material.Amber);
        Plate(new(18, 196, 222, 214), 6, Material.Amber);
        // Centred on 120, 124, over the band and between the straps, so it is drawn last.
        Emblems.Medal(Glyphs.Heart, Material.Rose)(canvas, SKRect.Create(86, 90, 68, 68));

        // Rimmed receives a function and not a finished shape, so it can ask for the same plate at
        // several insets. The corner radius stays the same at each of them.
        void Plate(SKRect plate, float radius, Material of) =>
            Plates.Rimmed(canvas, inset => Figures.Box(plate.Inset(inset, inset), radius), plate, of);
    };

    /// <summary>A warm light over the room, which deepens towards the edges.</summary>
    static void Blush(SKCanvas canvas, SKRect box) => canvas.Fill(box, Ink.Around(new(box.MidX, box.Height * .38f), box.Height * .62f,
        (0, SKColor.Parse("#FFD8C8").Fade(.75f)), (.45f, SKColor.Parse("#F0709C").Fade(.55f)), (1, SKColor.Parse("#5A0A3E").Fade(.8f))));
}
