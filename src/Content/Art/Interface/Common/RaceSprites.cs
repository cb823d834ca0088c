/*
 * Fills the CommonUI table with the painters for race controls, race displays, stage selection and
 * results. Single sprites are written as rows, while families that differ by a number, a colour or
 * a frame come from sequences built by Numbered, Control or a LINQ query. The arrays Controls and
 * Stones feed these sequences and must be initialised before All, which static field order ensures
 * as long as they stand above it. Numbered is internal because SpiritSprites builds its own
 * families with it, so a change to its naming or counting also reaches that table.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Controls and displays of races, stage selection and results.</summary>
static class RaceSprites
{
    /// <summary>
    /// One entry makes three sprites through Control. Name becomes the middle of the sprite name,
    /// Material colours the lit state and the ring, and Turn is the rotation handed to the medal.
    /// The hinder control reuses the up arrow with 180, so it points down, and the sword gets the
    /// same 42 as result_icon_attack. The glyph paths belong to Glyphs and are shared with other
    /// rows, so they must not be changed or disposed through this array.
    /// </summary>
    static readonly (string Name, SKPath Glyph, Material Material, float Turn)[] Controls =
    [
        ("attack", Glyphs.Sword, Material.Crimson, 42), ("recovery", Glyphs.Heart, Material.Emerald, 0),
        ("support", Glyphs.Shield, Material.Emerald, 0), ("special", Glyphs.CrossedSwords, Material.Crimson, 0),
        ("hinder", Glyphs.UpArrow, Material.Azure, 180),
    ];

    /// <summary>
    /// Numbered counts from 1, so stone n takes entry n - 1: stone 1 is Crimson and stone 3 is
    /// Azure. The large and the small stones both read this array with a count of 3; raising a
    /// count without adding an entry would throw an index error when the sequence is read.
    /// </summary>
    static readonly Material[] Stones = [Material.Crimson, Material.Emerald, Material.Azure];

    /// <summary>
    /// Several families have their own numbering. Numbered starts at 1, so
    /// race_duel_barrage_count_0 is written by hand to complete the digits 0 to 5. The frames of
    /// quest_icon_new_anime run from 00 to 03. The challenge titles shift the element by (index +
    /// 5) % 6: title 0 takes element 5, title 1 takes element 0 and title 5 takes element 4, so
    /// Element.All needs at least six entries. In the switches on index the last arm catches the
    /// remaining numbers, so a larger count would repeat that look instead of failing.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        // Controls
        Controls.SelectMany(Control),
        { "btn_control_none", 104, Plates.Round(Material.Shadow) },
        { "btn_control_base", 120, Plates.Round(Material.Shadow) },
        { "btn_control_base_2", 120, Plates.Round(Material.Glass) },
        { "btn_control_attribute_base", 40, Plates.Round(Material.Shadow) },
        { "race_btn_auto_on", 92, 44, Words.Gold("AUTO", 20, 1).On(Plates.Pill(Material.Crimson)) },
        { "race_btn_auto_off", 92, 44, Words.White("AUTO", 20, 1).On(Plates.Pill(Material.Shadow)) },
        Numbered("race_skill_stone_large", 3, 64, index => Emblems.Cast(Glyphs.Gemstone, Stones[index - 1])),
        Numbered("race_skill_stone_small", 3, 36, index => Emblems.Cast(Glyphs.Gemstone, Stones[index - 1])),
        { "race_option_slider_background", 80, 16, (12, 6), Bars.Channel },
        { "race_option_slider_foreground", 60, 11, (10, 4), Bars.Filling(Material.Crimson) },
        { "race_menu_title_base_1", 400, 56, (120, 8), Bars.Ribbon(Palette.Wine) },
        { "race_menu_image_text_title_1", 220, 48, Words.Gold("一時停止", 32, 2) },
        { "race_menu_skill_frame_chara", 100, 100, 24, Plates.Slot(Material.Glass) },
        { "race_base_frame_skillname", 320, 48, (90, 8), Bars.Ribbon(Palette.Crimson.Darken(.3f)) },
        { "cutin_balloon_01", 220, 110, (80, 46), Bars.Balloon(.24f) },
        { "damage_screeneffect", 144, 256, Bars.Vignette(Palette.Crimson) },
        { "approach_screen", 144, 256, Bars.Vignette(SKColor.Parse("#7A3BD0")) },

        // Duel by tapping
        { "race_duel_barrage", 220, 64, Words.Gold("連打!", 48, 2) },
        { "race_duel_barrage_1", 200, 200, Lights.Ring(SKColor.Parse("#FFB347")) },
        { "race_duel_barrage_2", 200, 200, Lights.Rays(SKColor.Parse("#FF6A4A"), 18) },
        { "race_duel_barrage_count_0", 72, Words.Gold("0", 66) },
        Numbered("race_duel_barrage_count", 5, 72, index => Words.Gold(index.ToString(), 66)),
        { "race_duel_barrage_finger", 100, Emblems.Cast(Glyphs.Finger, Material.Vellum) },
        { "race_duel_barrage_ripple", 120, Lights.Ring(SKColors.White, .03f) },

        // Positions and ranking
        { "race_position_arrow", 32, Emblems.Cast(Glyphs.UpArrow, Material.Crimson, degrees: 180) },
        { "race_position_arrow_h", 32, Emblems.Cast(Glyphs.UpArrow, Material.Crimson, degrees: 90) },
        { "race_ranking_arrow", 28, Emblems.Cast(Glyphs.Chevron, Material.Amber) },
        { "race_ranking_base", 200, 56, (50, 16), Plates.GlassPanel(6, .75f) },
        { "race_ranking_enemy_base", 200, 44, (40, 14), Bars.Base(.75f, Palette.Wine) },
        { "race_ranking_enemy_gauge", 60, 10, (8, 3), Bars.Filling(Material.Crimson) },
        { "race_ranking_hp_base", 80, 14, (10, 5), Bars.Channel },
        { "race_ranking_hp_gauge", 60, 9, (7, 3), Bars.Filling(Material.Emerald) },
        { "race_ranking_hp_gauge_2", 60, 9, (7, 3), Bars.Filling(Material.Crimson) },
        Numbered("race_ranking_icon", 4, 52, index =>
            Words.Gold(index.ToString(), 30)
            .On(Plates.Round(index switch { 1 => Material.Amber, 2 => Material.Steel, 3 => Material.Crimson, _ => Material.Shadow }))),
        { "race_ranking_other_prayer_base", 80, 14, (10, 5), Bars.Channel },
        { "race_ranking_other_prayer_gauge", 60, 9, (7, 3), Bars.Filling(Material.Azure) },
        { "race_ranking_other_prayer_gauge_2", 60, 9, (7, 3), Bars.Filling(Material.Crimson) },
        Numbered("race_ranking_player_gauge", 3, (60, 9), (7, 3), index =>
            Bars.Filling(index switch { 1 => Material.Emerald, 2 => Material.Amber, _ => Material.Crimson })),
        { "race_ranking_position", 30, Emblems.Cast(Glyphs.Pip, Material.Amber) },
        { "race_ranking_prayer_st_attribute_frame", 44, Plates.Round(Material.Glass) },
        { "race_ranking_prayer_st_base", 260, 72, (60, 24), Plates.GlassPanel(8, .8f) },
        { "race_ranking_prayer_st_base_2", 260, 72, (60, 24), Plates.GlassPanel(8, .6f) },
        Numbered("race_ranking_prayer_st_hp_gauge", 3, (60, 11), (8, 4), index =>
            Bars.Filling(index switch { 1 => Material.Emerald, 2 => Material.Amber, _ => Material.Crimson }), firstPlain: true),
        { "race_ranking_prayer_st_hp_icon", 32, Emblems.Cast(Glyphs.Heart, Material.Emerald) },
        { "race_ranking_prayer_st_sb_gauge", 60, 9, (7, 3), Bars.Filling(Material.Amber) },
        { "race_ranking_prayer_st_sb_gauge_base", 80, 14, (10, 5), Bars.Channel },
        { "race_ranking_prayer_st_sb_tap", 90, 34, Words.Gold("TAP!", 25, 1) },
        { "race_ranking_prayer_st_value", 90, 26, 10, Bars.Base() },
        Numbered("race_ranking_table", 4, (240, 52), (90, 12), index =>
            Bars.Ribbon(index switch { 1 => SKColor.Parse("#A8781E"), 2 => SKColor.Parse("#69728C"), 3 => SKColor.Parse("#8A4A26"), _ =>
            Palette.Violet })),
        { "race_ranking_table_bg", 140, 140, 62, Plates.Window },
        { "race_icon_mission_on", 34, Emblems.Cast(Glyphs.FivePoint, Material.Amber) },
        { "race_icon_mission_off", 34, Emblems.Cast(Glyphs.FivePoint, Material.Shadow) },
        { "race_st_base", 150, 34, 14, Bars.Base() },
        { "race_st_icon_coin", 36, Treasures.Coin },
        { "race_st_icon_item", 36, Emblems.Cast(Glyphs.Chest, Material.Amber) },
        { "race_st_icon_time", 36, Emblems.Cast(Glyphs.Hourglass, Material.Amber) },

        // Stage selection
        { "quest_fame_gauge_foreground", 60, 11, (8, 4), Bars.Filling(Material.Amber) },
        { "quest_icon_attribute", 44, Emblems.Medal(Glyphs.Facet, Material.Glass) },
        { "quest_icon_challenge", 100, 34, Words.White("CHALLENGE", 14).On(Plates.Pill(Material.Crimson)) },
        { "quest_icon_clear", 84, 34, Words.Gold("CLEAR", 22, 1) },
        { "quest_icon_complete", 120, 34, Words.Gold("COMPLETE", 21) },
        { "quest_icon_judgement_wing", 44, Emblems.Cast(Glyphs.Wing, Material.Vellum) },
        { "quest_icon_level", 44, 24, Words.Gold("Lv.", 20) },
        { "quest_icon_mission_on", 34, Emblems.Cast(Glyphs.FivePoint, Material.Amber) },
        { "quest_icon_mission_off", 34, Emblems.Cast(Glyphs.FivePoint, Material.Shadow) },
        { "quest_icon_mission_off_2", 34, Emblems.Cast(Glyphs.FivePoint, Material.Steel) },
        { "quest_icon_new", 64, 30, Words.White("NEW", 17, 1).On(Plates.Pill(Material.Crimson)) },
        { "quest_icon_new_add", 64, 30, Lights.Streak(SKColor.Parse("#FFD890")) },
        Enumerable.Range(0, 4).Select(frame =>
            new AtlasSprite("CommonUI", $"quest_icon_new_anime_0{frame}", 64, 30, default, NewMark(frame))),
        { "quest_icon_slayer_illness", 44, Emblems.Medal(Glyphs.Spiral, Element.All[4].Material) },
        { "quest_icon_slayer_injury", 44, Emblems.Medal(Glyphs.Bandage, Material.Crimson, .2f) },
        { "stageselect_base_text_1", 320, 44, (90, 8), Bars.Ribbon(Palette.Violet) },
        Enumerable.Range(0, 6).Select(index =>
            new AtlasSprite("CommonUI", $"challenge_title_base_{index}", 160, 50, (60, 8),
            Bars.Streamer(Element.All[(index + 5) % 6].Material.Middle.Darken(.2f)))),
        { "departure_recommend_icon", 84, 32, Words.White("おすすめ", 15).On(Plates.Pill(Material.Crimson)) },
        { "event_icon_1", 44, Emblems.Medal(Glyphs.Flag, Material.Amber) },

        // Results
        { "result_base_posession", 150, 34, 14, Bars.Base() },
        { "result_base_win_title", 420, 64, (120, 8), Bars.Ribbon(Palette.Wine) },
        { "result_base_win_line_1", 480, 18, Ornaments.Divider },
        { "result_base_win_line_2", 320, 44, (150, 6), Bars.Ribbon(Palette.Crimson.Darken(.3f)) },
        { "result_base_win_line_3", 320, 44, (150, 6), Bars.Ribbon(Palette.Violet) },
        { "result_effect_circle_s", 128, Lights.Ring(Palette.Gold) },
        { "result_effect_flash", 160, Lights.Rays(SKColor.Parse("#FFD890"), 20) },
        { "result_effect_flash_s", 128, Lights.Rays(SKColor.Parse("#FFD890"), 14) },
        { "result_effect_flash_circle", 128, Lights.Glow(SKColor.Parse("#FFD890")) },
        { "result_effect_sparkle", 64, Lights.Spark(SKColor.Parse("#FFE7A8")) },
        { "result_effect_text_flash", 256, 64, Lights.Streak(SKColor.Parse("#FFE7A8")) },
        { "result_gauge_background", 80, 18, (12, 6), Bars.Channel },
        { "result_gauge_loverank_foreground", 60, 13, (9, 5), Bars.Filling(Material.Rose) },
        { "result_gauge_userrank_foreground", 60, 13, (9, 5), Bars.Filling(Material.Azure) },
        { "result_icon_attack", 40, Emblems.Cast(Glyphs.Sword, Material.Crimson, degrees: 42) },
        { "result_icon_defense", 40, Emblems.Cast(Glyphs.Shield, Material.Azure) },
        { "result_icon_hp", 40, Emblems.Cast(Glyphs.Heart, Material.Emerald) },
        { "result_icon_gold", 40, Treasures.Coin },
        { "result_icon_crimson_point", 40, Treasures.CrimsonPoint },
        { "result_icon_mission_on", 34, Emblems.Cast(Glyphs.FivePoint, Material.Amber) },
        { "result_icon_mission_off", 34, Emblems.Cast(Glyphs.FivePoint, Material.Shadow) },
        { "result_suctionbag_1", 100, Emblems.Cast(Glyphs.Bag, Material.Amber) },
        { "result_suctionbag_2", 100, Emblems.Cast(Glyphs.Bag, Material.Crimson) },
        Numbered("treasurebox_icon", 3, 64, index =>
            Emblems.Cast(Glyphs.Chest, index switch { 1 => Material.Steel, 2 => Material.Crimson, _ => Material.Amber })),
    };

    /// <summary>
    /// Shorthand for square sprites without a border: a size of 64 becomes (64, 64) and the rest
    /// goes to the wider overload, with firstPlain left false, so the names run from _1.
    /// </summary>
    internal static IEnumerable<AtlasSprite> Numbered(string name, int count, float size, Func<int, Painter> paint) =>
        Numbered(name, count, (size, size), default, paint);

    /// <summary>
    /// Makes count sprites named name_1 to name_count and asks paint for a painter with the same
    /// number, starting at 1 and not 0. With firstPlain the first sprite loses its suffix while
    /// paint still receives 1: race_ranking_prayer_st_hp_gauge is followed by the same name with _2
    /// and _3. The query is lazy, so paint runs when the sequence is read, and again on a second
    /// reading. A count of 0 gives an empty sequence and a negative one throws.
    /// </summary>
    internal static IEnumerable<AtlasSprite> Numbered(string name, int count, (float Width, float Height) size, Border border, Func<int,
        Painter> paint, bool firstPlain = false) =>
        Enumerable.Range(1, count).Select(index =>
            new AtlasSprite("CommonUI", firstPlain && index == 1 ? name : $"{name}_{index}", size.Width, size.Height, border,
                paint(index)));

    /// <summary>
    /// Turns one entry of Controls into its lit, unlit and light sprites. The unlit medal differs
    /// from the lit one just in being Steel, so glyph, margin and turn must be changed in both
    /// together to keep them aligned when they are swapped. The light is a ring in the material's
    /// Glow colour and measures 128 against the medal's 104, which leaves 12 units on each side
    /// when the two are centred on each other.
    /// </summary>
    static IEnumerable<AtlasSprite> Control((string Name, SKPath Glyph, Material Material, float Turn) control) =>
    [
        new("CommonUI", $"btn_control_{control.Name}_01_on", 104, 104, default,
            Emblems.Medal(control.Glyph, control.Material, .2f, control.Turn)),
        new("CommonUI", $"btn_control_{control.Name}_01_off", 104, 104, default,
            Emblems.Medal(control.Glyph, Material.Steel, .2f, control.Turn)),
        new("CommonUI", $"btn_control_{control.Name}_01_light", 128, 128, default, Lights.Ring(control.Material.Glow)),
    ];

    /// <summary>
    /// Returns a painter for one step of a light bar crossing the NEW mark from left to right. The
    /// division by 4 in it must match the four frames that All asks for, numbered 0 to 3; with more
    /// frames the bar would leave the box on the right.
    /// </summary>
    static Painter NewMark(int frame) => (canvas, box) =>
    {
        // The mark has to be painted before the bar, because the bar's blend mode shows nothing
        // where the canvas is still empty. Text, size and pill repeat those of quest_icon_new, so
        // the frames line up with the still sprite.
        Words.White("NEW", 17, 1).On(Plates.Pill(Material.Crimson))(canvas, box);
        // Centre of the frame's quarter of the width. For a width of 64 the frames 0 to 3 give 8,
        // 24, 40 and 56 from the left edge.
        var x = box.Left + box.Width * (frame + .5f) / 4;
        // The bar is 10 wide around x, so frame 0 covers 3 to 13 and frame 3 covers 51 to 61 of
        // 64. It starts 4 below the top and is 11 shorter than the box, ending 7 above the bottom;
        // at a height of 30 that is 19 tall. SrcATop keeps the alpha already on the canvas, which
        // confines the light to the painted mark and leaves the transparent surroundings clear.
        canvas.Fill(Figures.Box(SKRect.Create(x - 5, box.Top + 4, 10, box.Height - 11)), SKColors.White.Fade(.55f), 3, SKBlendMode.SrcATop);
    };
}
