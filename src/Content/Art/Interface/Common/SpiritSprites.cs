/*
 * Fills the CommonUI table with the painters for spirit cards, formation, slayer, item and
 * workshop screens. Most entries are plain rows; the families come from Rarity and ItemTab below,
 * from a query for digits, and from Numbered, which the static using brings in from RaceSprites.
 * That using also makes the other accessible static members of RaceSprites visible by simple name,
 * but All declared here takes precedence inside this class. Names and numbering of the rarity
 * sprites thus follow rules kept in RaceSprites, and a change there has to be checked against this
 * table.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface.Items;
using static Velda.Content.Art.Interface.Common.RaceSprites;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Spirit cards, formation, items and the workshop.</summary>
static class SpiritSprites
{
    /// <summary>
    /// RarityFrames.Of is passed as a method and called with 1 to 5, while the luck digits run from
    /// 0 to 9 and match their suffix. Sun goes with element 3 and Moon with element 4 wherever they
    /// appear, so the pairs must change together. The suffixes of workshop_tab_base are the reverse
    /// of those from ItemTab: there _1 is the chosen tab. The wide speech balloon has borders of
    /// 245 and 40 across its 300, which leaves 15 between them, and 46 twice in its 110, which
    /// leaves 18; a smaller sprite would need smaller borders.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        // Marks on cards
        { "spirit_icon_attack", 36, Emblems.Cast(Glyphs.Sword, Material.Crimson, degrees: 42) },
        { "spirit_icon_defense", 36, Emblems.Cast(Glyphs.Shield, Material.Azure) },
        { "spirit_icon_awake", 44, Emblems.Medal(Glyphs.Rays, Material.Amber, .2f) },
        { "spirit_icon_awakening_on", 28, Emblems.Cast(Glyphs.Gemstone, Material.Crimson) },
        { "spirit_icon_awakening_off", 28, Emblems.Cast(Glyphs.Gemstone, Material.Shadow) },
        { "spirit_icon_combinebase", 90, 32, Words.White("ベース", 15).On(Plates.Pill(Material.Crimson)) },
        { "spirit_icon_Combline", 90, 32, Words.White("合成", 15).On(Plates.Pill(Material.Azure)) },
        { "spirit_icon_nocombine", 90, 32, Words.White("合成不可", 14).On(Plates.Pill(Material.Steel)) },
        { "spirit_icon_maxcombine", 90, 32, Words.White("限界突破", 14)
            .On(Plates.Pill(Material.Amber with { Middle = SKColor.Parse("#B07A20") })) },
        { "spirit_icon_equip", 90, 32, Words.White("装備中", 15).On(Plates.Pill(Material.Emerald)) },
        { "spirit_icon_party", 90, 32, Words.White("編成中", 15).On(Plates.Pill(Material.Emerald)) },
        { "spirit_icon_support", 90, 32, Words.White("サポート", 14).On(Plates.Pill(Material.Azure)) },
        { "spirit_icon_rankmax", 72, 32, Words.Gold("MAX", 20, 1) },
        { "spirit_icon_friendship_rank_1", 44, Emblems.Cast(Glyphs.Heart, Material.Amber) },
        { "spirit_icon_friendship_rank_2", 44, Emblems.Cast(Glyphs.Heart, Material.Steel) },
        { "spirit_icon_friendship_rank_3", 44, Emblems.Cast(Glyphs.Heart, Material.Rose) },
        { "spirit_icon_friendship_rank_4", 44, Emblems.Cast(Glyphs.Heart, Material.Azure) },
        { "spirit_icon_gold", 40, Treasures.Coin },
        { "spirit_icon_limit", 36, Emblems.Cast(Glyphs.FivePoint, Material.Azure) },
        { "spirit_icon_limitbreak", 44, Emblems.Medal(Glyphs.BrokenChain, Material.Crimson, .2f) },
        { "spirit_icon_lock", 36, Emblems.Cast(Glyphs.Lock, Material.Amber) },
        { "spirit_icon_lock_on", 56, Emblems.Medal(Glyphs.Lock, Material.Crimson) },
        { "spirit_icon_lock_off", 56, Emblems.Medal(Glyphs.OpenLock, Material.Glass) },
        { "spirit_icon_luck", 36, Emblems.Cast(Glyphs.Clover, Material.Emerald) },
        { "spirit_icon_remove", 100, Emblems.Cast(Glyphs.Cancel, Material.Crimson, .26f).On(Plates.Slot(Material.Glass)) },
        { "spirit_icon_select", 56, Emblems.Medal(Glyphs.Check, Material.Crimson, .22f) },
        Rarity("spirit_icon_rarity", 24), Rarity("result_icon_rarity", 24),
        Numbered("item_icon_rarity", 5, (100, 100), default, RarityFrames.Of),
        Enumerable.Range(0, 10).Select(digit =>
            new AtlasSprite("CommonUI", $"spirit_number_luck_max_{digit}", 22, 32, default, Words.Gold(digit.ToString(), 29))),

        // Spirit screens
        { "spirit_menu_icon_list", 72, Emblems.Cast(Glyphs.FourGems, Material.Amber) },
        { "spirit_menu_icon_equipment", 72, Emblems.Cast(Glyphs.Shield, Material.Amber) },
        { "spirit_menu_icon_combine", 72, Emblems.Cast(Glyphs.Merge, Material.Amber) },
        { "spirit_menu_icon_awakening", 72, Emblems.Cast(Glyphs.Rays, Material.Amber) },
        { "spirit_menu_icon_sell", 72, Emblems.Cast(Glyphs.Coin, Material.Amber) },
        { "spirit_base_posession", 150, 34, 14, Bars.Base() },
        { "spirit_base_win_line_3", 320, 44, (150, 6), Bars.Ribbon(Palette.Violet) },
        { "spirit_param_base", 200, 36, 14, Bars.Base(.6f) },
        { "spirit_gauge_foreground_1", 60, 13, (9, 5), Bars.Filling(Material.Azure) },
        { "spirit_gauge_foreground_2", 60, 13, (9, 5), Bars.Filling(Material.Amber) },
        { "spirit_awake_card_shadow", 160, 60, Bars.SoftBox(SKColors.Black) },
        { "spirit_awake_mask", 160, Lights.Glow(SKColors.White) },
        { "spirit_awake_mask_icon", 64, Lights.Glow(SKColors.White) },
        { "spirit_equip_after_effect", 128, Lights.Rays(SKColor.Parse("#FFD890"), 16) },
        { "spirit_get_telop", 460, 84, Words.Gold("精霊獲得", 46, 4).On(Bars.Ribbon(Palette.Wine)) },
        { "spirit_get_telop_h", 230, 42, Lights.Streak(SKColor.Parse("#FFE7A8")) },
        { "spirit_image_text_1", 160, 40, Words.Gold("覚醒前", 25, 1) },
        { "spirit_image_text_2", 160, 40, Words.Gold("覚醒後", 25, 1) },
        { "SmallCard_BG", 100, 132, 24, Plates.Slot(Material.Shadow) },
        { "dummy_smallcard", 100, 132, 24, Plates.Slot(Material.Shadow) },
        { "dummy_icon_charaimage", 100, Plates.Empty(Glyphs.Person) },
        { "dummy_icon_minichara", 72, Plates.Empty(Glyphs.Person) },
        { "dummy_icon_item", 100, Plates.Empty(Glyphs.Bag) },

        // Formation and slayers
        { "formation_arrow_1", 44, Emblems.Cast(Glyphs.Chevron, Material.Amber) },
        { "formation_swipe_arrow_1", 52, Emblems.Cast(Glyphs.Chevron, Material.Vellum) },
        { "formation_swipe_pager_on", 18, Emblems.Cast(Glyphs.Pip, Material.Crimson, 0) },
        { "formation_swipe_pager_off", 18, Emblems.Cast(Glyphs.Pip, Material.Shadow, .08f) },
        { "formation_base_equip_icon", 84, 84, 22, Plates.Slot(Material.Glass) },
        { "formation_base_slayer_status_1", 260, 90, (40, 30), Plates.GlassPanel() },
        { "formation_base_text_1", 220, 36, (60, 8), Bars.Ribbon(Palette.Violet) },
        { "formation_btn_red_1_off", 220, 64, (32, 26), Plates.Button(Material.Steel) },
        { "formation_friendskill_arrow_up", 32, Emblems.Cast(Glyphs.UpArrow, Material.Amber) },
        { "formation_gauge_rank_heart", 60, 13, (9, 5), Bars.Filling(Material.Rose) },
        { "formation_icon_love_victim", 44, Emblems.Medal(Glyphs.Heart, Element.All[4].Material) },
        { "formation_icon_mind_scale_1", 44, Emblems.Medal(Glyphs.Sun, Element.All[3].Material, .2f) },
        { "formation_icon_mind_scale_2", 44, Emblems.Medal(Glyphs.Moon, Element.All[4].Material, .24f) },
        { "formation_icon_slayer_status_1", 36, Emblems.Cast(Glyphs.Heart, Material.Emerald) },
        { "formation_icon_slayer_status_2", 36, Emblems.Cast(Glyphs.Sword, Material.Crimson, degrees: 42) },
        { "formation_icon_slayer_status_3", 36, Emblems.Cast(Glyphs.Shield, Material.Azure) },
        // Its tail keeps to the left border, which reaches to the middle of a usual balloon.
        { "slayer_base_speech", 300, 110, new(245, 46, 40, 46), Bars.Balloon(.75f) },
        { "slayer_base_speech_name", 200, 40, (50, 8), Bars.Streamer(Palette.Crimson.Darken(.2f)) },
        { "slayer_skinship_base_speech", 220, 110, (80, 46), Bars.Balloon(.75f) },
        { "slayer_skinship_text_image_5", 260, 52, Words.Gold("ふれあい終了", 34, 1) },
        { "slayer_challenge_icon_1", 44, Emblems.Medal(Glyphs.Flag, Material.Crimson) },
        { "slayer_challenge_icon_2", 44, Emblems.Medal(Glyphs.Check, Material.Emerald) },
        { "slayer_challenge_title_line", 400, 16, Ornaments.Divider },
        { "slayer_icon_favorite", 44, Emblems.Cast(Glyphs.Heart, Material.Rose) },
        { "slayer_icon_leader", 44, Emblems.Cast(Glyphs.Crown, Material.Amber) },
        { "mind_scale_frame", 128, Plates.Round(Material.Shadow) },
        { "mind_scale_arm", 200, 24, Ornaments.Divider },
        { "mind_scale_dish_light", 64, Emblems.Medal(Glyphs.Sun, Element.All[3].Material, .2f) },
        { "mind_scale_dish_dark", 64, Emblems.Medal(Glyphs.Moon, Element.All[4].Material, .24f) },
        { "mind_scale_icon_1", 44, Emblems.Cast(Glyphs.Sun, Element.All[3].Material) },
        { "mind_scale_icon_2", 44, Emblems.Cast(Glyphs.Moon, Element.All[4].Material) },

        // Items and workshop
        { "item_base_posession", 150, 34, 14, Bars.Base() },
        { "item_icon_gold", 40, Treasures.Coin },
        ItemTab("item_tab_awak", "覚醒"), ItemTab("item_tab_consum", "消費"), ItemTab("item_tab_material", "素材"),
        ItemTab("item_tab_present", "贈り物"),
        { "belongings", 110, 32, Words.White("所持数", 18) },
        { "workshop_button_base", 260, 84, (40, 32), Plates.Button(Material.Glass) },
        { "workshop_exp_gauge", 60, 13, (9, 5), Bars.Filling(Material.Azure) },
        { "workshop_exp_gauge_2", 60, 13, (9, 5), Bars.Filling(Material.Amber) },
        { "workshop_exp_gauge_base", 80, 18, (12, 6), Bars.Channel },
        { "workshop_icon_party", 90, 32, Words.White("編成中", 15).On(Plates.Pill(Material.Emerald)) },
        { "workshop_tab_base_1", 120, 52, (24, 18), Bars.Tab(chosen: true) },
        { "workshop_tab_base_2", 120, 52, (24, 18), Bars.Tab(chosen: false) },
        { "facility_button_icon_1", 72, Emblems.Cast(Glyphs.Anvil, Material.Amber) },
        { "facility_button_icon_2", 72, Emblems.Cast(Glyphs.Bag, Material.Amber) },
        { "facility_button_icon_3", 72, Emblems.Cast(Glyphs.Gemstone, Material.Amber) },
        { "facility_button_icon_4", 72, Emblems.Cast(Glyphs.Compass, Material.Amber) },
    };

    /// <summary>
    /// Makes five sprites, name_1 to name_5, where the number is also the count handed to Stars.
    /// The width is 4.3 times the height so that the row keeps its proportions: a height of 24
    /// gives 103.2, which is passed on without rounding. The fifth rarity is Crimson and the four
    /// below it are Amber. Both callers, spirit_icon_rarity and result_icon_rarity, use the same
    /// height and so get equal pictures under two names. Raising the count of 5 would need a look
    /// at the colour test, which matches 5 alone and would turn a sixth back to Amber.
    /// </summary>
    static IEnumerable<AtlasSprite> Rarity(string name, float height) =>
        Numbered(name, 5, (height * 4.3f, height), default, index => Emblems.Stars(index, index == 5 ? Material.Crimson : Material.Amber));

    /// <summary>
    /// Gives the two states of one item tab, _1 not chosen and _2 chosen, at 132 by 52 with the
    /// same white lettering of 19. Size and text must stay equal in both, or the label would jump
    /// when a tab is selected. The sprites have no border, as the word is part of the picture; the
    /// workshop tabs in the table carry no word and have one. The result is a sequence, so a call
    /// stands in the table as a bare row that adds both sprites.
    /// </summary>
    static IEnumerable<AtlasSprite> ItemTab(string name, string text) =>
    [
        new("CommonUI", $"{name}_1", 132, 52, default, Words.White(text, 19).On(Bars.Tab(chosen: false))),
        new("CommonUI", $"{name}_2", 132, 52, default, Words.White(text, 19).On(Bars.Tab(chosen: true))),
    ];
}
