/*
 * Fills the CommonUI atlas with icons, mostly by crossing short tables of names and glyphs with
 * the elements and their materials. Attribute, Weapon and Power each turn one row into several
 * sprites, and Icon makes the square sprite for them and for most of the sequences in All. The
 * names are put together from the rows, so renaming a row renames its sprites. The tables must
 * stand above All, which reads them while the class is initialised.
 */
using SkiaSharp;
using Velda.Content.Art.Drawing;

namespace Velda.Content.Art.Interface.Common;

/// <summary>Signs of attributes, weapons and states.</summary>
static class ElementSprites
{
    /// <summary>
    /// The name goes into both the weapon icons and the empty equipment slots, and the turn is
    /// handed to both, so a weapon leans the same way in each.
    /// </summary>
    static readonly (string Name, SKPath Glyph, float Turn)[] Weapons =
    [
        ("sword", Glyphs.Sword, 42), ("axe", Glyphs.Axe, 38), ("spear", Glyphs.Spear, 42),
        ("bow", Glyphs.Bow, -42), ("cane", Glyphs.Cane, 38), ("claw", Glyphs.Claw, 0),
    ];

    /// <summary>
    /// Some materials are taken by place, so the order of Element.All matters here, and it needs at
    /// least five entries. Poison and deadly_poison share a glyph, as do fatigue and sleep; only
    /// the material tells them apart.
    /// </summary>
    static readonly (string Name, SKPath Glyph, Material Material)[] Ailments =
    [
        ("burning", Glyphs.Flame, Element.All[0].Material), ("charm", Glyphs.Heart, Material.Crimson),
        ("darkness", Glyphs.ClosedEye, Element.All[4].Material),
        ("fatigue", Glyphs.Sleep, Material.Steel), ("frozen", Glyphs.Snowflake, Material.Azure), ("poison", Glyphs.Skull, Material.Emerald),
        ("stun", Glyphs.Spiral, Material.Amber), ("sleep", Glyphs.Sleep, Material.Azure),
        ("deadly_poison", Glyphs.Skull, Element.All[4].Material), ("down", Glyphs.BrokenChain, Material.Steel),
    ];

    /// <summary>
    /// No material stands here, because Power chooses it by direction, not by the kind of power.
    /// </summary>
    static readonly (string Name, SKPath Glyph)[] Powers =
    [
        ("attack", Glyphs.Sword), ("defense", Glyphs.Shield), ("critical", Glyphs.Target), ("skill", Glyphs.Rays), ("speed", Glyphs.Wing),
    ];

    /// <summary>
    /// The sequences are run through at once, as Add copies their sprites into the table; a table
    /// that were still null would stop the class from loading. The element called "none" gets no
    /// "_up" icon. The ef_attribute names count from 0 in the order of Element.All, so a new order
    /// there would give these rings other colours.
    /// </summary>
    public static readonly SpriteTable All = new("CommonUI")
    {
        Element.All.SelectMany(Attribute),
        Weapons.SelectMany(Weapon),
        Ailments.Select(ailment => Icon($"icon_abnormal_status_{ailment.Name}", 44, Emblems.Tile(ailment.Glyph, ailment.Material))),
        Powers.SelectMany(Power),
        Element.All.Where(element => element.Name != "none").Select(element =>
            Icon($"icon_target_status_type_{element.Name}_up", 44, Emblems.Trend(element.Glyph, element.Material, up: true))),
        { "icon_target_status_type_spiritburst", 44, Emblems.Tile(Glyphs.Rays, Material.Crimson) },
        { "icon_announce_status_arrow_up", 30, Emblems.Cast(Glyphs.UpArrow, Material.Crimson) },
        { "icon_announce_status_arrow_same", 30, Emblems.Cast(Glyphs.UpArrow, Material.Steel, degrees: 90) },
        { "icon_announce_status_arrow_down", 30, Emblems.Cast(Glyphs.UpArrow, Material.Azure, degrees: 180) },
        { "icon_event_bonus_attack", 44, Emblems.Medal(Glyphs.Sword, Material.Crimson, .2f, 42) },
        { "icon_event_bonus_defense", 44, Emblems.Medal(Glyphs.Shield, Material.Azure, .24f) },
        { "icon_event_bonus_hp", 44, Emblems.Medal(Glyphs.Heart, Material.Emerald, .26f) },
        { "icon_weapon_crown_none", 44, Emblems.Medal(Glyphs.Crown, Material.Steel, .22f) },
        { "icon_weapon_crown_none_l", 72, Emblems.Medal(Glyphs.Crown, Material.Steel, .22f) },
        { "icon_weapon_multi", 44, Emblems.Medal(Glyphs.People, Material.Amber, .22f) },
        { "icon_weapon_multi_l", 72, Emblems.Medal(Glyphs.People, Material.Amber, .22f) },
        { "status_icon_01", 36, Emblems.Cast(Glyphs.Sword, Material.Crimson, degrees: 42) },
        { "status_icon_02", 36, Emblems.Cast(Glyphs.Shield, Material.Azure) },
        Enumerable.Range(1, 3).Select(place =>
            Icon($"equip_base_empty_{place}", 100, Plates.Empty(place switch { 1 => Glyphs.Crown, 2 => Glyphs.Shield, _ => Glyphs.Wing }))),
        Weapons.Select(weapon => Icon($"equip_base_empty_{weapon.Name}", 100, Plates.Empty(weapon.Glyph, weapon.Turn))),
        Element.All.Select((element, index) => Icon($"ef_attribute_01_0{index}", 100, Lights.Ring(element.Material.Top, .09f))),
    };

    /// <summary>
    /// Each element gives two medals of the same material: one with its glyph, and a "_nomark" one
    /// that is passed no glyph.
    /// </summary>
    static IEnumerable<AtlasSprite> Attribute(Element element) =>
    [
        Icon($"icon_attribute_{element.Name}", 44, Emblems.Medal(element.Glyph, element.Material, .24f)),
        Icon($"icon_attribute_{element.Name}_nomark", 44, Emblems.Medal(null, element.Material)),
    ];

    /// <summary>
    /// For "sword" this gives one icon_weapon_sword_ sprite per element, ending in the element's
    /// name, and then icon_weapon_sword_none_l.
    /// </summary>
    static IEnumerable<AtlasSprite> Weapon((string Name, SKPath Glyph, float Turn) weapon)
    {
        foreach (var element in Element.All)
            yield return Icon($"icon_weapon_{weapon.Name}_{element.Name}", 44,
                Emblems.Medal(weapon.Glyph, element.Material, .18f, weapon.Turn));
        // Stands outside the loop, so there is one large icon per weapon, in steel whatever the
        // elements are.
        yield return Icon($"icon_weapon_{weapon.Name}_none_l", 72, Emblems.Medal(weapon.Glyph, Material.Steel, .18f, weapon.Turn));
    }

    /// <summary>
    /// Up is crimson and down is shadow for every power, so five rows make ten icons, such as
    /// icon_target_status_type_attack_up.
    /// </summary>
    static IEnumerable<AtlasSprite> Power((string Name, SKPath Glyph) power) =>
    [
        Icon($"icon_target_status_type_{power.Name}_up", 44, Emblems.Trend(power.Glyph, Material.Crimson, up: true)),
        Icon($"icon_target_status_type_{power.Name}_down", 44, Emblems.Trend(power.Glyph, Material.Shadow, up: false)),
    ];

    /// <summary>
    /// The atlas must be the same as that of All: adding a sequence fills in a missing page, but
    /// leaves the atlas of each sprite as it is.
    /// </summary>
    static AtlasSprite Icon(string name, float size, Painter paint) => new("CommonUI", name, size, size, default, paint);
}
