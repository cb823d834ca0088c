using static Velda.AtlasConst.CommonUI;

namespace Velda;

/// <summary>How kinds of equipment are named, and what an empty place for them looks like.</summary>
public static class EquipTypeExtensions
{
    public static string ToName(this EQUIP_TYPE type) => type switch
    {
        EQUIP_TYPE.WEAPON => SystemTextKey.EquipType_Weapon.ToText(),
        EQUIP_TYPE.ARMOR => SystemTextKey.EquipType_Armor.ToText(),
        EQUIP_TYPE.ACCESSORY => SystemTextKey.EquipType_Accessory.ToText(),
        EQUIP_TYPE.OTHER => SystemTextKey.EquipType_Other.ToText(),
        _ => "",
    };

    public static string ToEmptyIconSpriteName(this EQUIP_TYPE type) => type switch
    {
        EQUIP_TYPE.WEAPON => equip_base_empty_1,
        EQUIP_TYPE.ARMOR => equip_base_empty_2,
        EQUIP_TYPE.ACCESSORY => equip_base_empty_3,
        _ => "",
    };
}

/// <summary>How the two sides of a heart are marked.</summary>
public static class MindScaleTypeExtensions
{
    public static string ToSpriteName(this MIND_SCALE_TYPE type) => type switch
    {
        MIND_SCALE_TYPE.LIGHT => mind_scale_icon_1,
        MIND_SCALE_TYPE.SHADOW => mind_scale_icon_2,
        _ => "",
    };
}

/// <summary>How the values of a character are marked.</summary>
public static class TargetStatusTypeExtensions
{
    public static string ToSpriteName(this TARGET_STATUS_TYPE type) => type switch
    {
        TARGET_STATUS_TYPE.HP => formation_icon_slayer_status_1,
        TARGET_STATUS_TYPE.ATTACK => status_icon_01,
        TARGET_STATUS_TYPE.DEFENSE => status_icon_02,
        _ => "",
    };
}

/// <summary>How hard a race is, in words.</summary>
public static class QuestRankExtensions
{
    public static string ToName(this QUEST_RANK rank) => rank switch
    {
        QUEST_RANK.NORMAL => "Normal",
        QUEST_RANK.HARD => "Hard",
        QUEST_RANK.VERY_HARD => "Very Hard",
        _ => "",
    };
}
