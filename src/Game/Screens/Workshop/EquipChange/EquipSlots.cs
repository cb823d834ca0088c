namespace Velda;

/// <summary>What the screens of the equipment change have in common.</summary>
static class EquipSlots
{
    /// <summary>In the order in which they show.</summary>
    public static readonly EQUIP_TYPE[] All = [EQUIP_TYPE.WEAPON, EQUIP_TYPE.ARMOR, EQUIP_TYPE.ACCESSORY];

    public static void ShowEmpty(this SpriteWidget sign, CharaDataWithMst chara, EQUIP_TYPE slot, bool isEmpty)
    {
        sign.SetActive(isEmpty);
        sign.SetSpriteName(slot == EQUIP_TYPE.WEAPON ? chara.WeaponType.ToEmptyIconSpriteName() : slot.ToEmptyIconSpriteName());
    }

    /// <summary>On parchment. What a set adds for its own slayer is red.</summary>
    public static void ShowSkill(this Label label, EquipDataWithMst? piece, uint charaId)
    {
        var ofSet = piece != null && piece.MatchesSetChara(charaId) ? piece.SetAutoSkillMst : null;
        label.Color = ofSet != null ? VeldaColor.White : VeldaColor.DarkBrown;
        label.SetText(ofSet != null
            ? AutoSkillUtils.GetOverrideNameForEquipSetWithBBCode(ofSet, VeldaColor.DarkBrown_BBCode, VeldaColor.Red_BBCode)
            : piece?.AutoSkillMst?.AutoSkillName ?? SystemTextKey.AutoSkill_None.ToText());
    }

    /// <summary>What a set has raised is yellow.</summary>
    /// <returns>The value.</returns>
    public static uint ShowValue(this Label label, EquipDataWithMst? piece, TARGET_STATUS_TYPE type, uint charaId, bool isFullSet)
    {
        var sum = piece?.GetSumParam(charaId, type, isFullSet) ?? 0;
        label.SetText(sum);
        label.Color = sum > piece?.GetParam(type) ? VeldaColor.Yellow : VeldaColor.White;
        return sum;
    }
}
