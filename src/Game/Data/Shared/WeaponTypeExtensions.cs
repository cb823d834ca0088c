/*
 * Maps each kind of weapon to its name and its icons. The name comes from the system texts and
 * most icons from constants of the common atlas, chosen by switches that give an empty string for
 * an unlisted value; only ToWeaponIconSpriteName asks the design table.
 */
using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>How kinds of weapons are named and marked.</summary>
public static class WeaponTypeExtensions
{
    /// <summary>
    /// NONE has no case here and so gives an empty name, though the icon methods below do have a
    /// sprite for it. The text is fetched at each call, not kept.
    /// </summary>
    public static string ToName(this WEAPON_TYPE type) => type switch
    {
        WEAPON_TYPE.SWORD => SystemTextKey.WeaponType_Sword.ToText(),
        WEAPON_TYPE.AXE => SystemTextKey.WeaponType_Axe.ToText(),
        WEAPON_TYPE.SPEAR => SystemTextKey.WeaponType_Spear.ToText(),
        WEAPON_TYPE.BOW => SystemTextKey.WeaponType_Bow.ToText(),
        WEAPON_TYPE.CANE => SystemTextKey.WeaponType_Cane.ToText(),
        WEAPON_TYPE.CLAW => SystemTextKey.WeaponType_Claw.ToText(),
        _ => "",
    };

    /// <summary>
    /// NONE gets the crown. A new kind of weapon needs a case in each of these switches, or it
    /// shows up without name or icon.
    /// </summary>
    public static string ToSmallWeaponIconSpriteName(this WEAPON_TYPE type) => type switch
    {
        WEAPON_TYPE.NONE => icon_weapon_crown_none,
        WEAPON_TYPE.SWORD => icon_weapon_sword_none,
        WEAPON_TYPE.AXE => icon_weapon_axe_none,
        WEAPON_TYPE.SPEAR => icon_weapon_spear_none,
        WEAPON_TYPE.BOW => icon_weapon_bow_none,
        WEAPON_TYPE.CANE => icon_weapon_cane_none,
        WEAPON_TYPE.CLAW => icon_weapon_claw_none,
        _ => "",
    };

    public static string ToLargeWeaponIconSpriteName(this WEAPON_TYPE type) => type switch
    {
        WEAPON_TYPE.NONE => icon_weapon_crown_none_l,
        WEAPON_TYPE.SWORD => icon_weapon_sword_none_l,
        WEAPON_TYPE.AXE => icon_weapon_axe_none_l,
        WEAPON_TYPE.SPEAR => icon_weapon_spear_none_l,
        WEAPON_TYPE.BOW => icon_weapon_bow_none_l,
        WEAPON_TYPE.CANE => icon_weapon_cane_none_l,
        WEAPON_TYPE.CLAW => icon_weapon_claw_none_l,
        _ => "",
    };

    public static string ToEmptyIconSpriteName(this WEAPON_TYPE type) => type switch
    {
        WEAPON_TYPE.NONE => equip_base_empty_1,
        WEAPON_TYPE.SWORD => equip_base_empty_sword,
        WEAPON_TYPE.AXE => equip_base_empty_axe,
        WEAPON_TYPE.SPEAR => equip_base_empty_spear,
        WEAPON_TYPE.BOW => equip_base_empty_bow,
        WEAPON_TYPE.CANE => equip_base_empty_cane,
        WEAPON_TYPE.CLAW => equip_base_empty_claw,
        _ => "",
    };

    /// <summary>
    /// The sprite is named by the category's design row, so this one has no empty fallback of its
    /// own.
    /// </summary>
    public static string ToWeaponIconSpriteName(this WEAPON_TYPE type) => WeaponCategoryMstTable.Instance[type].WeaponSpriteName;
}
