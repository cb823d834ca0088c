/*
 * Builds the sprite names of attributes once, when the class is first used, and then answers by
 * array index.
 */
namespace Velda;

/// <summary>How attributes are marked, alone and together with a kind of weapon.</summary>
public static class AttributeExtensions
{
    /// <summary>
    /// Places are the enum's numbers, so a new word must stand where its ATTRIBUTE_TYPE does. The
    /// arrays below are built from these and must come after them.
    /// </summary>
    static readonly string[] s_attributes = ["none", "fire", "water", "tree", "light", "dark"];
    static readonly string[] s_weapons = ["", "sword", "axe", "spear", "bow", "cane", "claw"];

    static readonly string[] s_marks = [.. s_attributes.Select(static attribute => $"icon_attribute_{attribute}")];
    static readonly string[] s_plainMarks = [.. s_marks.Select(static mark => $"{mark}_nomark")];

    /// <summary>
    /// First index attribute, second weapon: [1][2] is icon_weapon_axe_fire, while [1][0] falls
    /// back to icon_attribute_fire.
    /// </summary>
    static readonly string[][] m_AttributeSpriteName =
    [
        .. s_attributes.Select(static (attribute, i) => s_weapons
            .Select(weapon => weapon == "" ? s_marks[i] : $"icon_weapon_{weapon}_{attribute}").ToArray()),
    ];

    public static string ToSpriteName(this ATTRIBUTE_TYPE attribute) => s_marks.ElementAtOrDefault((int)attribute) ?? "";

    public static string ToNoMarkSpriteName(this ATTRIBUTE_TYPE attribute) => s_plainMarks.ElementAtOrDefault((int)attribute) ?? "";

    public static string ToWeaponMarkSpriteName(this ATTRIBUTE_TYPE attribute, WEAPON_TYPE weaponType) =>
        m_AttributeSpriteName[(int)attribute][(int)weaponType];
}
