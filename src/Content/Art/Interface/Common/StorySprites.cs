/*
 * Gives the art for story text boxes, tutorial hints, gacha labels and expedition icons as one
 * table under "CommonUI". An entry ties a sprite name to a size and a painter. The painters taken
 * from Emblems are delegates that only remember glyph, material, margin and turn, so filling the
 * table draws nothing with them; the drawing happens when a painter is called with a canvas and a
 * box. The table is a static field, filled once when the class is initialised, and that first use
 * also initialises Glyphs.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using static Velda.Content.Art.Interface.Common.RaceSprites;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Stories, tutorial, gacha and expeditions.</summary>
static class StorySprites
{
    /// <summary>
    /// Where a number or pair follows the width and height, twice its value stays below both sides:
    /// speech_text_base is 220 by 110 with (80, 46), giving 160 and 92. Down arrows are UpArrow
    /// turned by 180 degrees. ef_tutorial_finger_01 differs from finger_00 only in its margin: 96 *
    /// (1 - 2 * .13) is about 71 against 96 * (1 - 2 * .09), about 79, so the finger shrinks inside
    /// an unchanged sprite size. In the difficulty switch, 1 to 4 have their own materials and any
    /// other index gets Crimson.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        { "adv_icon_cursor", 36, Emblems.Cast(Glyphs.Pip, Material.Crimson) },
        { "adv_text_base", 200, 200, (72, 72), Plates.StoryBox },
        { "textbox_bg_1", 120, 120, 40, Plates.GlassPanel(10, .9f) },
        { "textbox_bg_1_ef", 120, 120, 40, Plates.SelectFrame(SKColor.Parse("#FFD36A")) },
        { "textbox_bg_2", 96, 96, 26, Plates.Parchment() },
        { "textbox_bg_3", 80, 44, 16, Bars.Base(.8f) },
        { "speech_text_base", 220, 110, (80, 46), Bars.Balloon(.2f) },
        { "speech_text_base_2", 220, 110, (80, 46), Bars.Balloon(.8f) },
        { "loginbonus_speech_base", 220, 110, (80, 46), Bars.Balloon(.25f) },
        { "tutorial_speech_base", 220, 110, (80, 46), Bars.Balloon(.25f) },
        { "title_base_02", 420, 56, (120, 8), Bars.Ribbon(Palette.Wine) },
        { "episodekey_icon", 44, Emblems.Cast(Glyphs.Key, Material.Amber) },
        { "navigation_arrow_1", 64, Emblems.Cast(Glyphs.UpArrow, Material.Crimson) },
        { "navigation_arrow_2", 64, Emblems.Cast(Glyphs.UpArrow, Material.Crimson, degrees: 180) },

        // Tutorial
        { "ef_tab_00", 150, 52, Lights.Streak(SKColor.Parse("#FFE7A8")) },
        { "ef_tutorial_arrow_00", 72, Emblems.Cast(Glyphs.UpArrow, Material.Crimson, degrees: 180) },
        { "ef_tutorial_arrow_01", 72, Emblems.Cast(Glyphs.UpArrow, Material.Amber, degrees: 180) },
        { "ef_tutorial_effect_00", 128, Lights.Ring(SKColor.Parse("#FFD890")) },
        { "ef_tutorial_finger_00", 96, Emblems.Cast(Glyphs.Finger, Material.Vellum) },
        { "ef_tutorial_finger_01", 96, Emblems.Cast(Glyphs.Finger, Material.Vellum, .13f) },
        { "ef_tutorial_word_00", 180, 50, Words.Gold("TAP!", 40, 2) },
        { "ef_tutorial_word_01", 180, 50, Words.Gold("SWIPE!", 40, 1) },
        { "ef_tutorial_word_02", 180, 50, Words.Gold("HOLD!", 40, 2) },

        // Gacha
        { "gacha_label_base", 240, 40, (60, 8), Bars.Ribbon(Palette.Crimson.Darken(.2f)) },
        { "gacha_skip", 116, 48, Words.White("SKIP", 21, 2).On(Plates.Pill(Material.Glass)) },
        { "gacha_stepup_count_base", 64, Plates.Round(Material.Crimson) },
        { "gacha_stepup_decision_base", 220, 60, (40, 22), Plates.Pointed(Material.Amber) },

        // Expeditions
        { "expedition_icon_difficulty_off", 32, Emblems.Cast(Glyphs.Skull, Material.Shadow) },
        Numbered("expedition_icon_difficulty_on", 5, 32, index =>
            Emblems.Cast(Glyphs.Skull, index switch { 1 => Material.Vellum, 2 => Material.Emerald, 3 => Material.Azure, 4 =>
                Material.Amber, _ => Material.Crimson })),
        { "expedition_image_text_02", 220, 48, Words.Gold("遠征完了", 33, 2) },
    };
}
