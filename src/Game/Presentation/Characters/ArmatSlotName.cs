namespace Velda;

/// <summary>The slots of a skeletal figure that hold its weapon.</summary>
public static class ArmatSlotName
{
    public const string SlotWeaponR = "weapon_r", SlotWeaponL = "weapon_l";

    public static string GetSlotName(WEAPON_POSITION position) => position == WEAPON_POSITION.RIGHT_HAND ? SlotWeaponR : SlotWeaponL;

    public static string GetSlotName(WeaponCategoryMst category) => GetSlotName(category.WeaponPosition);
}
