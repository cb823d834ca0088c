/*
 * Defines the shared building blocks of the interface, from window frames and list rows to
 * buttons, gauges and plain grounds, as one static table under "CommonUI". An entry joins a sprite
 * name and size to a painter from Plates, Bars, Ornaments or Emblems, and the look is varied by
 * passing another Material or colour instead of writing new drawing code. Painters from Emblems
 * capture their settings here and draw only when called with a canvas and a box. The table is
 * filled once, at class initialisation, so a change to a shared painter or material reaches every
 * entry that uses it.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Windows, buttons, lists and gauges that every screen is built from.</summary>
static class WindowSprites
{
    /// <summary>
    /// The states of one button keep the same size and corner pair and change only the material or
    /// the chosen flag, as common_button_1 with _on, _off and _other does, so swapping them does
    /// not shift the layout. Where a number or pair follows the size, twice its value stays below
    /// both sides: (32, 24) on 240 by 60 gives 64 and 48. A null glyph makes Medal or Tile draw the
    /// bare plate. For common_button_4, Medal first narrows the 60 by 60 box to 55 by 54.5, and the
    /// margin of .31 then leaves a cross of 54.5 * .38, about 21.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        // Windows and frames
        { "common_win_base_1", 200, 200, 62, Plates.Window },
        { "common_win_frame_1", 160, 160, 62, Plates.Frame },
        { "common_win_frame_2", 64, 64, 20, Plates.ThinFrame },
        { "common_detail_base", 80, 80, 24, Plates.GlassPanel(opacity: .97f) },
        { "common_base_posession", 150, 34, 14, Bars.Base() },
        { "common_base_win_line_1", 480, 18, Ornaments.Divider },
        { "common_base_win_line_2", 480, 3, (100, 1), Bars.Ribbon(Palette.Gold) },
        { "common_base_win_line_3", 320, 44, (150, 6), Bars.Ribbon(Palette.Crimson.Darken(.25f)) },
        { "common_base_win_line_4", 320, 44, (150, 6), Bars.Ribbon(Palette.Violet) },
        { "common_base_win_line_5", 320, 34, (60, 6), Bars.Streamer(Palette.Crimson.Darken(.2f)) },
        { "common_param_line", 240, 2, (40, 0), Bars.Fade(Palette.Gold.Fade(.9f), Palette.Gold.Fade(0), across: true) },

        // Lists
        { "common_list_base_bg_1", 96, 96, 26, Plates.Parchment() },
        { "common_text_field", 96, 60, (26, 26), Plates.Parchment() },
        { "common_list_base_gradation_1", 80, 60, 16, Plates.GlassPanel(6, .7f) },
        { "common_list_base_index_1", 160, 34, (40, 6), Bars.Streamer(Palette.Crimson.Darken(.15f)) },
        { "common_list_base_index_2", 160, 34, (40, 6), Bars.Streamer(Palette.Violet) },
        { "common_list_base_outline_1", 64, 64, 20, Plates.ThinFrame },
        { "common_select_frame", 96, 96, 30, Plates.SelectFrame(SKColor.Parse("#FFD36A")) },
        { "common_select_frame_2", 96, 96, 30, Plates.SelectFrame(SKColor.Parse("#FF5A78")) },
        { "common_select_number_base", 40, Emblems.Medal(null, Material.Crimson) },
        { "common_item_base", 100, 100, 24, Plates.Slot(Material.Glass) },
        { "common_recipe_base", 100, 100, 24, Plates.Slot(Material.Vellum) },

        // Buttons
        { "common_button_1", 240, 60, (32, 24), Plates.Button(Material.Glass) },
        { "common_button_1_on", 240, 60, (32, 24), Plates.Button(Material.Vellum) },
        { "common_button_1_off", 240, 60, (32, 24), Plates.Button(Material.Steel) },
        { "common_button_1_other", 240, 60, (32, 24), Plates.Button(Material.Emerald) },
        { "common_button_2", 300, 76, (36, 30), Plates.Button(Material.Crimson) },
        { "common_button_3", 108, 40, (22, 16), Plates.Pill(Material.Glass) },
        { "common_button_3_on", 108, 40, (22, 16), Plates.Pill(Material.Crimson) },
        { "common_button_4", 60, Emblems.Medal(Glyphs.Cancel, Material.Crimson, .31f) },
        { "common_button_5_on", 220, 64, (32, 26), Plates.Button(Material.Crimson) },
        { "common_button_5_off", 220, 64, (32, 26), Plates.Button(Material.Glass) },
        { "common_button_6", 160, 48, (26, 18), Plates.Button(Material.Shadow, gems: false) },
        { "common_button_7", 260, 68, (32, 26), Plates.Button(Material.Amber) },
        { "common_button_10", 380, 92, (44, 36), Plates.Button(Material.Crimson) },
        { "common_button_11", 160, 52, (28, 20), Plates.Button(Material.Amber) },
        { "common_button_11_off", 160, 52, (28, 20), Plates.Button(Material.Steel) },
        { "common_button_12", 220, 60, (32, 24), Plates.Button(Material.Vellum) },
        { "common_button_13", 64, Plates.Round(Material.Amber) },
        { "common_button_14", 56, 56, 22, Emblems.Tile(null, Material.Glass) },
        { "common_button_15", 150, 50, (24, 18), Bars.Tab(chosen: false) },
        { "common_button_15_on", 150, 50, (24, 18), Bars.Tab(chosen: true) },
        { "common_button_16", 64, Plates.Round(Material.Glass) },
        { "detail_button", 52, Emblems.Medal(Glyphs.Question, Material.Glass, .25f) },
        { "back_btn_02", 92, 60, Emblems.Cast(Glyphs.Return, Material.Amber, .2f).On(Plates.Button(Material.Glass, gems: false)) },

        // Gauges, sliders and scroll bars
        { "common_gauge_background_1", 80, 18, (12, 6), Bars.Channel },
        { "common_slider_background", 80, 16, (12, 6), Bars.Channel },
        { "common_slider_foreground", 60, 11, (10, 4), Bars.Filling(Material.Crimson) },
        { "common_slider_thumb", 44, Plates.Handle },
        { "common_arrow_slider", 44, Emblems.Cast(Glyphs.Chevron, Material.Amber) },
        { "common_scrollbar_background", 12, 60, (5, 14), Bars.Base(.6f) },
        { "common_scrollbar_foreground", 8, 40, (3, 12), Bars.Grip },

        // Plain grounds
        { "bg_white", 16, 16, 4, Bars.Fade(SKColors.White, SKColors.White) },
        { "Fade", 16, 16, 4, Bars.Fade(SKColors.White, SKColors.White) },
        { "fade_blur", 64, 64, 28, Bars.SoftBox(SKColors.Black) },
        { "black_band_01", 240, 60, (80, 10), Bars.Ribbon(SKColors.Black, .75f) },
    };
}
