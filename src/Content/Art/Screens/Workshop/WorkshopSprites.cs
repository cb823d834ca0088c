/*
 * Declares three sprite tables, each pairing names and sizes with painters: the workshop's own
 * atlas, the forge's hammer and result headings, and the enhancing pieces. Most painters are put
 * together in place from a word or glyph and a plate or material. The helpers below the tables
 * cover what repeats: Tab yields finished sprites, Tag and Heading return painters, and Hammer and
 * Anvil return the shapes that a Relic paints.
 */
using SkiaSharp;
using Velda.Content.Art.Backgrounds;
using Velda.Content.Art.Drawing;
using Velda.Content.Art.Interface;
using Velda.Content.Art.Interface.Items;
using static Velda.Content.Art.Drawing.Figures;

namespace Velda.Content.Art.Screens.Workshop;

/// <summary>Tabs, tags, signs and lettering of the workshop, and its hammer.</summary>
static class WorkshopSprites
{
    const string Atlas = "Workshop";

    /// <summary>
    /// A Tab call stands among the entries without a size of its own, because it brings two
    /// finished sprites; every other entry gives name, size and painter itself.
    /// </summary>
    public static readonly SpriteTable All = new(Atlas)
    {
        Tab("weapon", "武器", Glyphs.CrossedSwords), Tab("armor", "防具", Glyphs.Shield), Tab("accessory", "アクセサリー", Glyphs.Gemstone),
        Tab("sword", "剣", Glyphs.Sword), Tab("axe", "斧", Glyphs.Axe), Tab("spear", "槍", Glyphs.Spear),
        Tab("claw", "爪", Glyphs.Claw), Tab("bow", "弓", Glyphs.Bow), Tab("cane", "杖", Glyphs.Cane),

        { "workshop_tag_Equipped", 86, 30, Tag("装備中", Material.Emerald) },
        { "workshop_tag_Expedition", 86, 30, Tag("遠征中", Material.Azure) },
        { "workshop_tag_EnhanceBase", 86, 30, Tag("ベース", Material.Crimson) },
        { "workshop_tag_Locked", 86, 30, Tag("ロック中", Material.Steel) },
        { "workshop_tag_IsMaterial", 86, 30, Tag("強化素材", Material.Glass) },
        { "workshop_tag_CannotEnhance", 86, 30, Tag("強化不可", Material.Steel) },
        { "workshop_tag_MaxRank", 86, 30, Tag("MAX", Material.Crimson) },

        { "workshop_mark_ready", 112, 38, Words.White("作成可能", 17).On(Plates.Pill(Material.Emerald)) },
        { "workshop_mark_trace", 96, 42, Words.White("探す", 19).On(Plates.Pill(Material.Crimson)) },
        { "workshop_mark_make", 96, 42, Words.White("作る", 19).On(Plates.Pill(Material.Crimson)) },
        { "workshop_mark_melt", 96, 42, Words.White("選ぶ", 19).On(Plates.Pill(Material.Azure)) },
        { "workshop_mark_covered", 36, Emblems.Cast(Glyphs.Check, Material.Emerald) },
        { "workshop_strip", 60, 32, (12, 10),
            (canvas, box) => canvas.Fill(Notched(box.Inset(1), 5), Ink.Down(box, Material.Vellum.Top, Material.Vellum.Bottom)) },
        { "workshop_disc", 36, Plates.Round(Material.Shadow) },
        { "workshop_tick", 24, Emblems.Cast(Glyphs.Check, Material.Vellum) },
        { "workshop_slot_empty", 100, Plates.Empty(Glyphs.Cross) },
        { "workshop_slot_unknown", 100, Plates.Empty(Glyphs.Question) },
        { "equipset_bonus_icon_1", 44, Emblems.Medal(Glyphs.FivePoint, Material.Azure) },
        { "equipset_bonus_icon_2", 44, Emblems.Medal(Glyphs.Crown, Material.Crimson) },
        { "equipset_full", 200, 46, Words.Gold("揃いの力 発動", 18).On(Plates.Pointed(Material.Crimson)) },

        { "workshop_icon_change", 56, Emblems.Cast(Glyphs.Person, Material.Amber) },
        { "workshop_icon_weapon", 56, Emblems.Cast(Glyphs.CrossedSwords, Material.Amber) },
        { "workshop_icon_armor", 56, Emblems.Cast(Glyphs.Shield, Material.Amber) },
        { "workshop_icon_enhance", 56, Emblems.Cast(Glyphs.Anvil, Material.Amber) },
        { "workshop_icon_sell", 56, Emblems.Cast(Glyphs.Coin, Material.Amber) },
        { "workshop_icon_album", 56, Emblems.Cast(Glyphs.Book, Material.Amber) },
        { "facility_icon_items", 72, Emblems.Cast(Glyphs.Chest, Material.Amber) },
        { "facility_mark_limited", 96, 32, Words.White("期間限定", 15).On(Plates.Pill(Material.Crimson)) },
    };

    /// <summary>
    /// The hammer comes from the same outlines as two of the enhancing pieces, so a change to
    /// Hammer shows in all three pictures.
    /// </summary>
    public static readonly SpriteTable Forge = new("Forge")
    {
        { "forge_hammer", 340, new Relic(Hammer(Stuff.Steel, Material.Crimson)).Paint },
        { "forge_complete", 440, 130, Heading("完成", 72) },
        { "forge_success", 440, 130, Heading("強化成功", 64) },
        { "forge_great_success", 500, 150, Heading("大成功！", 92) },
    };

    /// <summary>The pieces that only serve to enhance others.</summary>
    public static readonly SpriteTable Materials = new("Equip_02")
    {
        { "equip_500001", 92, new Relic(Hammer(Stuff.Silver, Material.Azure)) { Turn = 35 }.Paint },
        { "equip_500002", 92, new Relic(Hammer(Material.Amber, Material.Crimson)) { Turn = 35, Aura = Material.Amber.Glow }.Paint },
        { "equip_501001", 92, new Relic(Anvil(Stuff.Silver, Material.Azure)).Paint },
        { "equip_501002", 92, new Relic(Anvil(Material.Amber, Material.Crimson)) { Aura = Material.Amber.Glow }.Paint },
    };

    /// <summary>A sign and a word; both are golden on the chosen tab.</summary>
    static IEnumerable<AtlasSprite> Tab(string name, string text, SKPath glyph)
    {
        const int Sign = 32, Letter = 19;
        // Reckons with one Letter of width per character. The longest word here has six, which
        // makes 32 + 8 + 114 = 154 of the sprite's 160; a seventh would make 173 and run over both
        // edges.
        var width = Sign + 8 + text.Length * Letter;
        // The number ends the sprite's name: "sword" gives workshop_tab_sword_1 in steel and
        // workshop_tab_sword_2 in amber.
        return [Look(1, Material.Steel), Look(2, Material.Amber)];

        AtlasSprite Look(int state, Material metal) => new(Atlas, $"workshop_tab_{name}_{state}", 160, 40, default, (canvas, box) =>
        {
            // Centres sign and word as one group. A single character gives a width of 59, so in a
            // box from 0 to 160 the sign starts at 50.5 and the word's box reaches from 82.5 to
            // 109.5, which is 8 wider than the letter.
            var left = box.MidX - width / 2f;
            Emblems.Cast(glyph, metal)(canvas, SKRect.Create(left, box.MidY - Sign / 2f, Sign, Sign));
            Words.White(text, Letter)(canvas, new(left + Sign, box.Top, left + width, box.Bottom));
        });
    }

    static Painter Tag(string text, Material material) => Words.White(text, 14).On(Plates.Pill(material));

    /// <summary>
    /// Letters and divider hang from the bottom edge: in a box 130 high they are placed at 88 and
    /// 104, and a taller box only adds room above. The divider's left is a fixed 20, so it is
    /// centred only in a box that starts at x = 0.
    /// </summary>
    static Painter Heading(string text, float size) => (canvas, box) =>
    {
        using var letters = Lettering.Outline(text, box.MidX, box.Bottom - 42, size, Weight.Black, spacing: 8);
        Logo.Face(canvas, letters);
        Ornaments.Divider(canvas, SKRect.Create(20, box.Bottom - 26, box.Width - 40, 22));
    };

    /// <summary>
    /// All outlines mirror around x = 50. Neighbours overlap, as the handle starts at 24 inside a
    /// head that ends at 30, so no gap opens between them. The metal changes only the head and its
    /// two ends; collar and pommel stay amber.
    /// </summary>
    static Piece[] Hammer(Material metal, Material stone) =>
    [
        new(Outline("M46.5 24H53.5L54.5 96H45.5Z"), Stuff.Wood), new(Outline("M44.5 68H55.5V93H44.5Z"), Stuff.Leather),
        new(Outline("M43 92H57L54 99H46Z"), Material.Amber), new(Outline("M28 8H72V30H28Z"), metal),
        new(Outline("M19 7L22 4H31V34H22L19 31ZM81 7L78 4H69V34H78L81 31Z"), metal),
        new(Outline("M42 5H58V33L50 39L42 33Z"), Material.Amber), new(Diamond(50, 19, 10, 15), stone),
    ];

    /// <summary>
    /// Uses the glyph of the workshop's enhance icon, so redrawing that changes these pieces too.
    /// </summary>
    static Piece[] Anvil(Material metal, Material stone) => [new(Glyphs.Anvil, metal), new(Diamond(54, 40, 14, 18), stone)];
}
