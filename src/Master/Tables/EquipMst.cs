/*
 * Sorts a piece of equipment by type and takes its icon's background from the set it belongs to,
 * or a plain one without a set.
 */
namespace Velda;

public sealed partial class EquipMst
{
    const string PlainIconAtlasName = "CommonUI";
    const string PlainIconSpriteName = "common_item_base";

    public bool IsWeapon => EquipType == EQUIP_TYPE.WEAPON;
    public bool IsArmor => EquipType == EQUIP_TYPE.ARMOR;
    public bool IsAccessory => EquipType == EQUIP_TYPE.ACCESSORY;

    /// <summary>Weapons and armour have a rank, which rises, and an attribute.</summary>
    public bool HasRank => IsWeapon || IsArmor;

    /// <summary>
    /// Null both for the id 0 and for an id without a row; the members below then use their
    /// fallbacks.
    /// </summary>
    public EquipSetMst? SetMst => SetId != 0 && EquipSetMstTable.Instance.TryGetValue(SetId, out var set) ? set : null;

    public uint SetCharaId => SetMst?.CharaId ?? 0;
    public string IconBackAtlasName => SetMst?.IconBackAtlasName ?? PlainIconAtlasName;
    public string IconBackSpriteName => SetMst?.IconBackSpriteName ?? PlainIconSpriteName;
}
