/*
 * Fills the ScreenUI table with lettering and marks: race telops, announcements, digits, hearts,
 * tabs and episode panels. Much of it is text, so small builders (Text, Ranks, Digits, Tab) turn a
 * name and a string or count into sequences of sprites that stand as bare rows in the table. Telop
 * and the numbered Ranks hold drawing code of their own, which runs when the painter is called.
 * Hearts and Buffs must stay above All, whose initialiser reads them.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Sprites that belong to single screens: telops, announcements, digits, tabs and marks.</summary>
static class ScreenSprites
{
    /// <summary>
    /// Shared by the table and by the sprites that the builders make, so that both carry the same
    /// atlas name.
    /// </summary>
    const string Atlas = "ScreenUI";

    /// <summary>
    /// Entry 0 becomes slayer_skinship_heart_1 and the last, white, becomes
    /// slayer_skinship_heart_9, so the order fixes which colour a number shows. Heart derives the
    /// light and dark tones from these middle colours.
    /// </summary>
    static readonly string[] Hearts =
        ["#F0304E", "#FF8AC4", "#FF9040", "#FFD648", "#3CC060", "#A8E468", "#5A82FF", "#B46CF0", "#FFFFFF"];

    /// <summary>
    /// Status ends the sprite name, as in ef_buffticket_00_hp, and Text is what gets painted. All
    /// entries share one size of 420 by 60 with lettering of 38, so a new, longer text should be
    /// checked against that width.
    /// </summary>
    static readonly (string Status, string Text)[] Buffs =
    [
        ("hp", "HP アップ"), ("mp", "MP アップ"), ("attack", "攻撃力アップ"), ("defense", "防御力アップ"), ("speed", "スピードアップ"), ("avoid", "回避アップ"),
        ("critical", "会心アップ"),
        ("drop", "ドロップ率アップ"), ("money", "獲得ゴールドアップ"), ("love_exp", "親密度アップ"), ("friendship_exp", "友情アップ"), ("crimson_point", "紅月の雫アップ"),
        ("drop_amount", "ドロップ数アップ"), ("damage_up", "ダメージアップ"), ("abnormal_status", "状態異常付与"), ("attribute_status", "属性強化"),
        ("rare_drop", "レアドロップ率アップ"),
    ];

    /// <summary>
    /// The commentary texts are single rows because their numbers jump from 5 to 10. Ranks names
    /// two overloads: with arguments it paints placings, without them the customer ranks. The
    /// support ranks run from 1 to 4, where 4 shows an ellipsis on Shadow instead of a digit.
    /// </summary>
    public static readonly SpriteTable All = new(Atlas)
    {
        // Race telops
        { "telop_ready", 540, 150, Telop("READY", Palette.Violet) },
        { "telop_start", 540, 150, Telop("START!", SKColor.Parse("#8E0E2A")) },
        { "telop_goal", 540, 150, Telop("GOAL!", SKColor.Parse("#8E0E2A")) },
        { "telop_finish", 540, 150, Telop("FINISH!", SKColor.Parse("#8E0E2A")) },
        { "telop_victory", 540, 150, Telop("勝利", SKColor.Parse("#8A5A12"), 14) },
        { "telop_gameover", 540, 150, Telop("GAME OVER", Palette.DeepNight) },
        { "telop_warning", 540, 150, Telop("WARNING", SKColor.Parse("#A01020")) },
        { "telop_judgment", 540, 150, Telop("審判の刻", SKColor.Parse("#4A1470"), 10) },
        Ranks("telop_rank", 4, 160, 130, 108),

        // Announcements
        Text("race_announce_commentary_text_1", 400, 40, "ゴールまであと少し!", 26),
        Text("race_announce_commentary_text_2", 400, 40, "ライバルがゴール!", 26),
        Text("race_announce_commentary_text_3", 400, 40, "一番乗りで力アップ!", 26),
        Text("race_announce_commentary_text_4", 400, 40, "ラストスパート!", 28),
        Text("race_announce_commentary_text_5", 400, 40, "HPが残りわずか!", 26),
        Text("race_announce_commentary_text_10", 400, 40, "ボスが近づいている…", 26),
        Ranks("race_announce_rank", 4, 84, 62, 48),
        { "race_announce_rank_arrow_up", 40, Emblems.Cast(Glyphs.UpArrow, Material.Crimson) },
        { "race_announce_rank_arrow_down", 40, Emblems.Cast(Glyphs.UpArrow, Material.Azure, degrees: 180) },
        Buffs.SelectMany(buff => Text($"ef_buffticket_00_{buff.Status}", 420, 60, buff.Text, 38)),

        // Digits
        Digits("ef_num", 40, 56, 52, gold: true),
        Digits("contrib", 26, 36, 33, gold: false),

        // Slayers
        Hearts.Select((color, index) =>
            new AtlasSprite(Atlas, $"slayer_skinship_heart_{index + 1}", 56, 56, default,
            Emblems.Cast(Glyphs.Heart, Heart(SKColor.Parse(color))))),
        Text("slayer_skinship_text_image_1", 260, 64, "最高の気分!", 40),
        Text("slayer_skinship_text_image_2", 260, 64, "とてもうれしい", 34),
        Text("slayer_skinship_text_image_3", 260, 64, "うれしい", 38),
        Text("slayer_skinship_text_image_4", 260, 64, "…うーん", 38),
        { "slayer_select_flame_layer", 104, 104, 30, Plates.ThinFrame },
        { "slayer_select_flame_sick", 104, 104, 30, Plates.SelectFrame(SKColor.Parse("#A868E0")) },
        { "slayer_state_icon_01", 90, 30, Words.White("病気", 16).On(Plates.Pill(Element.All[4].Material)) },
        { "slayer_state_icon_02", 90, 30, Words.White("遠征中", 16).On(Plates.Pill(Material.Emerald)) },
        { "slayer_state_icon_03", 90, 30, Words.White("怪我", 16).On(Plates.Pill(Material.Crimson)) },
        Enumerable.Range(1, 4).Select(rank => new AtlasSprite(Atlas, $"formation_icon_support_rank_{rank}", 44, 44, default,
            Words.Gold(rank < 4 ? rank.ToString() : "…", 25)
                .On(Plates.Round(rank switch { 1 => Material.Crimson, 2 => Material.Azure, 3 => Material.Emerald, _ =>
                Material.Shadow })))),

        Ranks(),

        // Map, events, episodes
        { "worldmap_icon_clear", 84, 34, Words.Gold("CLEAR", 23, 1) },
        { "worldmap_icon_complete", 120, 34, Words.Gold("COMPLETE", 21) },
        { "quest_btn_difficulty_1", 150, 52, (28, 20), Plates.Button(Material.Azure) },
        { "quest_btn_difficulty_2", 150, 52, (28, 20), Plates.Button(Material.Crimson) },
        Tab("ranking_tab_point_reward", "ポイント報酬"), Tab("ranking_tab_ranking_reward", "順位報酬"),
        Text("event_tower_info_challenge", 200, 36, "今日の試練", 22),
        Text("event_tower_info_condition", 200, 36, "クリア条件", 22),
        Text("event_tower_info_reward", 200, 36, "クリア報酬", 22),
        { "episode_base_slayer_common", 96, 96, 26, Plates.Parchment() },
        { "episode_base_slayer_light", 96, 96, 26, Plates.Parchment(SKColor.Parse("#FFF3C4"), SKColor.Parse("#C08A1E")) },
        { "episode_base_slayer_shadow", 96, 96, 26, Plates.Parchment(SKColor.Parse("#DCCBEE"), SKColor.Parse("#5E2CA4")) },
        { "episode_button_mind_scale_light", 72, Emblems.Medal(Glyphs.Sun, Element.All[3].Material, .2f) },
        { "episode_button_mind_scale_shadow", 72, Emblems.Medal(Glyphs.Moon, Element.All[4].Material, .24f) },
    };

    /// <summary>Great letters on a band of colour with rays of light.</summary>
    static Painter Telop(string text, SKColor color, float spacing = 3) => (canvas, box) =>
    {
        // The ribbon is 88 high around the middle and spans the whole width; in a box 150 high it
        // runs from 31 to 119.
        Bars.Ribbon(color, .94f)(canvas, new(box.Left, box.MidY - 44, box.Right, box.MidY + 44));
        // Each streak is 56 high and centred 44 from the middle, exactly on an edge of the ribbon.
        // They reach 72 from the middle, so a box 150 high leaves 3 units above and below.
        Lights.Streak(Palette.Gold)(canvas, new(box.Left, box.MidY - 72, box.Right, box.MidY - 16));
        Lights.Streak(Palette.Gold)(canvas, new(box.Left, box.MidY + 16, box.Right, box.MidY + 72));
        // Outlined at the origin in full size first, because the scale below needs the measured
        // width. The path is disposed when the painter returns.
        using var letters = Lettering.Outline(text, 0, 0, 82, Weight.Black, spacing: spacing);
        // Shrinks long words and never enlarges short ones. A box of 540 leaves 470 for letters: a
        // width of 600 gives about .78, and a width of 400 stays at 1.
        var scale = Math.Min(1, (box.Width - 70) / letters.Bounds.Width);
        // The drop of 30 below the middle shrinks with the letters, to about 23.5 at a scale of
        // .78, so that smaller words stay centred on the ribbon.
        Logo.Face(canvas, letters.Moved(box.MidX, box.MidY + 30 * scale, scale));
    };

    /// <summary>The seven ranks of the shop's customers.</summary>
    static IEnumerable<AtlasSprite> Ranks() =>
        new[] { "#8A7A98", "#C9D2E6", "#E8BE5C", "#A8D0E0", "#6CC8FF", "#3A3048", "#D8284A" }.Select((color, index) =>
            new AtlasSprite(Atlas, $"q3id_icon_status_{index + 1}", 64, 64, default,
                Emblems.Cast(index < 4 ? Glyphs.Crown : Glyphs.Gemstone, Heart(SKColor.Parse(color)))));

    /// <summary>
    /// Returns a sequence of one, which lets a text stand as a bare row and lets SelectMany flatten
    /// the buffs.
    /// </summary>
    static IEnumerable<AtlasSprite> Text(string name, float width, float height, string text, float size) =>
        [new(Atlas, name, width, height, default, Words.Gold(text, size, 1))];

    /// <summary>
    /// Paints the placings 1 to count, and the number in the name is the one shown. The offsets are
    /// fractions of size, so one layout serves both the telops at 108 and the announcements at 48.
    /// </summary>
    static IEnumerable<AtlasSprite> Ranks(string name, int count, float width, float height, float size) =>
        Enumerable.Range(1, count).Select(rank =>
        new AtlasSprite(Atlas, $"{name}_{rank}", width, height, default, (canvas, box) =>
        {
            // The digit sits left of the middle to make room for the sign: at a size of 108 it
            // moves by 21.6, and its line lies about 40 below the middle.
            canvas.GoldLabel(rank.ToString(), box.MidX - size * .2f, box.MidY + size * .37f, size, Weight.Black);
            // Less than half the digit's size, but at the same height, so both stand on one line.
            canvas.GoldLabel("位", box.MidX + size * .42f, box.MidY + size * .37f, size * .48f, Weight.Black);
        }));

    /// <summary>
    /// Starts at 0, unlike Ranks, so the suffix equals the digit and a number can be put together
    /// from its figures.
    /// </summary>
    static IEnumerable<AtlasSprite> Digits(string name, float width, float height, float size, bool gold) =>
        Enumerable.Range(0, 10).Select(digit =>
        new AtlasSprite(Atlas, $"{name}_{digit}", width, height, default, gold ? Words.Gold(digit.ToString(), size)
            : Words.White(digit.ToString(), size)));

    /// <summary>
    /// The suffix _1 is the tab not chosen and _2 the chosen one, alike in size and lettering.
    /// </summary>
    static IEnumerable<AtlasSprite> Tab(string name, string text) =>
    [
        new(Atlas, $"{name}_1", 190, 52, default, Words.White(text, 20).On(Bars.Tab(chosen: false))),
        new(Atlas, $"{name}_2", 190, 52, default, Words.White(text, 20).On(Bars.Tab(chosen: true))),
    ];

    /// <summary>
    /// Spreads one colour into a gradient, .35 lighter at the top and .45 darker at the bottom, on
    /// a copy of Rose; members not set here, such as Rim, are not replaced. The crowns and
    /// gemstones of the customer ranks use it too, not just hearts.
    /// </summary>
    static Material Heart(SKColor color) => Material.Rose with { Top = color.Lighten(.35f), Middle = color, Bottom = color.Darken(.45f) };
}
