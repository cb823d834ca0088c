/*
 * Fills one table, under the atlas name CommonUI, with the painters for the home screen and the
 * menus around it. The table is built once, in a static field initialiser, from the two small
 * arrays above it, so those arrays have to stay first in the class. A row pairs a sprite name with
 * its size, sometimes a border, and a painter, which is a delegate over a canvas and a box.
 * Drawing code such as RacePlate therefore runs when its painter is called and not while the table
 * is filled. Tabs and Bronze are helpers that run during the filling.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Home screen, header, footer, menus, shop and missions.</summary>
static class HomeSprites
{
    /// <summary>
    /// The position decides the sprite number: entry 0 paints player_title_base_1 and
    /// player_title_icon_1, and entry 2, Amber, paints the pair ending in _3. Reordering the array
    /// swaps the looks of existing names. It must be declared before All, since static fields are
    /// initialised in textual order and All would otherwise call Select on null.
    /// </summary>
    static readonly Material[] Metals = [Bronze("#E8B080", "#A8683A", "#5A3014"), Bronze("#F4F7FF", "#A9B4CC", "#59627C"), Material.Amber];

    /// <summary>
    /// Rank is appended to sprite names as it stands, so changing its spelling renames the sprites.
    /// Color has to be text that SKColor.Parse accepts, because Parse throws on anything else and
    /// would make the initialisation of the class fail. Like Metals, this array must stand before
    /// All.
    /// </summary>
    static readonly (string Rank, string Color)[] Ranks =
    [
        ("black", "#2A2430"), ("diamond", "#3C86C8"), ("economy", "#6A5A78"), ("gold", "#B8862C"), ("platinum", "#6E86A0"),
        ("silver", "#7C8296"), ("vip", "#A01438"),
    ];

    /// <summary>
    /// Rows in braces give name, size, optional border and painter, while bare rows add whole
    /// sequences of AtlasSprite objects that name the atlas themselves. The title plates darken
    /// just the Middle colour of their metal by .2, so the crown with the same number keeps the
    /// brighter tone. Ranks is used twice: the reward ribbons take all seven entries, but the list
    /// plates filter out economy and come to six. A new rank therefore appears in both sets unless
    /// it is filtered as well.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        // Footer
        { "home_btn_menu_on", 96, 104, (24, 30), Plates.FooterButton(lit: true) },
        { "home_btn_menu_off", 96, 104, (24, 30), Plates.FooterButton(lit: false) },
        { "home_btn_menu_1", 60, Emblems.Cast(Glyphs.Castle, Material.Amber) },
        { "home_btn_menu_2", 60, Emblems.Cast(Glyphs.CrossedSwords, Material.Amber) },
        { "home_btn_menu_3", 60, Emblems.Cast(Glyphs.People, Material.Amber) },
        { "home_btn_menu_4", 60, Emblems.Cast(Glyphs.Crystal, Material.Amber) },
        { "home_btn_menu_5", 60, Emblems.Cast(Glyphs.Anvil, Material.Amber) },
        { "home_btn_menu_6", 60, Emblems.Cast(Glyphs.Book, Material.Amber) },

        // Header
        { "home_header_base", 120, 84, (40, 30), Plates.HeaderBar },
        { "home_header_base_1", 150, 36, (18, 12), Bars.Base(.8f) },
        { "home_header_base_2", 180, 36, (18, 12), Bars.Base(.8f, Palette.Wine) },
        { "home_header_exp_gauge", 60, 8, (6, 3), Bars.Filling(Material.Azure) },
        { "home_header_activity_gauge", 60, 12, (8, 4), Bars.Filling(Material.Emerald) },
        { "home_header_activity_gauge_flash", 60, 12, (8, 4), Bars.Filling(Material.Amber) },
        { "home_header_plus_button", 38, Emblems.Tile(Glyphs.Cross, Material.Crimson, .25f) },

        // Home
        { "home_btn_race_entry", 250, 116, Words.Gold("出撃", 52, 8).On(RacePlate) },
        { "home_btn_expedition", 92, Emblems.Medal(Glyphs.Compass, Material.Emerald) },
        { "home_btn_info_1", 84, Emblems.Medal(Glyphs.Letter, Material.Glass) },
        { "home_btn_info_2", 84, Emblems.Medal(Glyphs.Gift, Material.Glass) },
        { "home_btn_info_3", 84, Emblems.Medal(Glyphs.Scroll, Material.Glass) },
        { "home_icon_exclamation", 34, Emblems.Medal(Glyphs.Exclamation, Material.Crimson, .22f) },
        { "home_icon_info_base", 34, Emblems.Medal(null, Material.Crimson) },
        { "home_banner_base", 130, 100, 40, Plates.PictureFrame },
        { "home_banner_arrow_l", 44, Emblems.Cast(Glyphs.Chevron, Material.Amber, degrees: 180) },
        { "home_banner_arrow_r", 44, Emblems.Cast(Glyphs.Chevron, Material.Amber) },
        { "home_banner_pager_base", 120, 20, 9, Bars.Base(.6f) },
        { "home_banner_pager_on", 16, Emblems.Cast(Glyphs.Pip, Material.Amber, 0) },
        { "home_banner_pager_off", 16, Emblems.Cast(Glyphs.Pip, Material.Shadow, .08f) },
        { "home_notice_checkbox_base", 44, Plates.Slot(Material.Vellum) },
        { "home_notice_checkbox_mark", 44, Emblems.Cast(Glyphs.Check, Material.Crimson, .04f) },
        { "home_overblack_top", 16, 160, (4, 0), Bars.Fade(Palette.DeepNight.Fade(.9f), Palette.DeepNight.Fade(0)) },
        { "home_overblack_under", 16, 220, (4, 0), Bars.Fade(Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(.95f)) },
        { "home_overblack_cover", 16, 16, 4, Bars.Fade(Palette.DeepNight.Fade(.7f), Palette.DeepNight.Fade(.7f)) },

        // Menu
        { "menu_icon_profile", 64, Emblems.Cast(Glyphs.Person, Material.Amber) },
        { "menu_icon_friend", 64, Emblems.Cast(Glyphs.People, Material.Amber) },
        { "menu_icon_collection", 64, Emblems.Cast(Glyphs.Book, Material.Amber) },
        { "menu_icon_option", 64, Emblems.Cast(Glyphs.Gear, Material.Amber) },
        { "menu_icon_help", 64, Emblems.Cast(Glyphs.Question, Material.Amber) },
        { "menu_icon_shop", 64, Emblems.Cast(Glyphs.Bag, Material.Amber) },
        { "menu_icon_credit", 64, Emblems.Cast(Glyphs.Scroll, Material.Amber) },
        { "menu_icon_serialcode", 64, Emblems.Cast(Glyphs.Ticket, Material.Amber) },
        { "menu_icon_Q3id", 64, Emblems.Cast(Glyphs.Key, Material.Amber) },
        { "menu_icon_title", 64, Emblems.Cast(Glyphs.Door, Material.Amber) },
        { "menu_btn_text_auto", 72, 24, Words.White("AUTO", 17, 1) },
        { "menu_btn_text_auto_on", 72, 24, Words.Gold("AUTO", 17, 1) },
        { "menu_btn_text_menu", 72, 24, Words.White("MENU", 17, 1) },
        { "menu_btn_text_skip", 72, 24, Words.White("SKIP", 17, 1) },
        { "menu_btn_text_hide", 72, 24, Words.White("HIDE", 17, 1) },
        { "menu_btn_text_close", 72, 24, Words.White("CLOSE", 17, 1) },

        // Missions, titles of honour, friends
        { "player_mission", 84, Emblems.Medal(Glyphs.Flag, Material.Crimson) },
        { "player_mission_text_base", 200, 40, (40, 8), Bars.Streamer(Palette.Wine) },
        { "player_mision_clear", 120, 44, Words.Gold("CLEAR", 28, 1) },
        Tabs("player_mision_tab_main", "メイン"), Tabs("player_mision_tab_daily", "デイリー"), Tabs("player_mision_tab_event", "イベント"),
        Metals.Select((metal, index) =>
            new AtlasSprite("CommonUI", $"player_title_base_{index + 1}", 220, 44, (40, 16),
            Plates.Pointed(metal with { Middle = metal.Middle.Darken(.2f) }))),
        Metals.Select((metal, index) =>
            new AtlasSprite("CommonUI", $"player_title_icon_{index + 1}", 44, 44, default, Emblems.Cast(Glyphs.Crown, metal))),
        { "profile_base_frame", 120, 120, 40, Plates.PictureFrame },
        { "profile_degree_select_frame", 220, 52, 20, Plates.SelectFrame(SKColor.Parse("#FFD36A")) },
        { "friend_base_number", 130, 32, 12, Bars.Base() },
        { "friend_icon", 44, Emblems.Cast(Glyphs.People, Material.Emerald) },
        { "q3id_status_button", 160, 48, (26, 18), Plates.Button(Material.Azure) },

        // Shop
        { "shop_base_item_detail", 96, 96, 26, Plates.Parchment() },
        { "shop_base_item_detail_sale", 96, 96, 26, Plates.Parchment(SKColor.Parse("#FFE3DC"), Palette.Crimson) },
        { "shop_base_posession", 150, 34, 14, Bars.Base() },
        { "shop_icon_gold", 44, Treasures.Coin },
        { "shop_icon_orb", 44, Treasures.Orb },
        { "shop_icon_orb_fragment", 44, Treasures.OrbPieces },
        { "shop_icon_phantom_point", 44, Emblems.Medal(Glyphs.Horns, Element.All[4].Material) },
        { "shop_icon_q3IDinfo_get", 90, 32, Words.White("GET", 18, 1).On(Plates.Pill(Material.Crimson)) },
        { "shop_icon_soldout", 180, 60, Words.White("SOLD OUT", 26, 1).On(Bars.Ribbon(Palette.Wine)) },
        { "shop_item_icon_sale", 72, 32, Words.White("SALE", 17).On(Plates.Pill(Material.Crimson)) },
        { "shop_item_icon_set", 72, 32, Words.White("SET", 17).On(Plates.Pill(Material.Azure)) },
        Ranks.Select(rank => new AtlasSprite("CommonUI", $"shop_base_q3IDinfo_reward_rank_{rank.Rank}", 240, 44, (60, 8),
            Bars.Ribbon(SKColor.Parse(rank.Color)))),
        Ranks.Where(rank => rank.Rank != "economy")
            .Select(rank => new AtlasSprite("CommonUI", $"shop_base_list_rank_{rank.Rank}", 96, 60, 20,
            Plates.Banded(SKColor.Parse(rank.Color)))),
        { "billing_icon_Q3ID", 44, Emblems.Medal(Glyphs.Key, Material.Azure) },
        { "billing_image_text_title_1", 260, 44, Words.Gold("オーブ購入", 27, 1) },
    };

    /// <summary>The way into the night: crossed blades before a rose window.</summary>
    static void RacePlate(SKCanvas canvas, SKRect box)
    {
        // The button goes down first because it covers the ground on which the halo, blades and
        // corners are laid.
        Plates.Button(Material.Crimson)(canvas, box);
        // The inner box lies 11 units in from each side. For a box of 250 by 116 it measures 228
        // by 94, so the 100-unit square for the blades passes it by 3 units above and below.
        canvas.Inside(Figures.Box(box.Inset(11, 11)), () =>
        {
            // The size follows the width alone: a width of 250 gives 115, far more than the half
            // height of 58, so the halo depends on the surrounding Inside call to stay within the
            // plate.
            canvas.RoseHalo(box.MidX, box.MidY, box.Width * .46f, Palette.Gold, .38f, 12);
            var blades = SKRect.Create(box.MidX - 50, box.MidY - 50, 100, 100);
            // The fitted path is disposed when this lambda ends, so it must not be kept or used
            // after that.
            using var swords = Emblems.Fit(Glyphs.CrossedSwords, blades, 0);
            canvas.Fill(swords, Palette.DeepNight.Fade(.3f));
            // The outline comes after the fill, as the dark fill would otherwise dim the inner
            // half of the gold line.
            canvas.Stroke(swords, 1.2f, Palette.Gold.Fade(.5f));
        });
        // Drawn outside the Inside call on purpose of position: these corners start 4 units from
        // the edge, beyond the inner box that begins at 11.
        Ornaments.Corners(canvas, box.Inset(4, 4), .62f);
    }

    /// <summary>
    /// Yields a pair for one label, where _1 is the tab not chosen and _2 the chosen one. Both have
    /// the same size and lettering, so switching between them changes the tab behind the word and
    /// nothing else.
    /// </summary>
    static IEnumerable<AtlasSprite> Tabs(string name, string text) =>
    [
        new("CommonUI", $"{name}_1", 150, 52, default, Words.White(text, 19).On(Bars.Tab(chosen: false))),
        new("CommonUI", $"{name}_2", 150, 52, default, Words.White(text, 19).On(Bars.Tab(chosen: true))),
    ];

    /// <summary>
    /// Copies Amber and replaces four colours, leaving Material.Amber itself untouched; what is not
    /// named here keeps Amber's value. Rim repeats the top colour, so the edge matches the lightest
    /// given tone. The method serves the first two entries of Metals, whatever their hue.
    /// </summary>
    static Material Bronze(string top, string middle, string bottom) => Material.Amber with
    {
        Top = SKColor.Parse(top),
        Middle = SKColor.Parse(middle),
        Bottom = SKColor.Parse(bottom),
        Rim = SKColor.Parse(top),
    };
}
