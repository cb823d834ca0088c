/*
 * Joins an effect's row with the numbers of the skill that uses it. CreateSubSkillEffectData fills
 * in what every effect has, and CreateSkillEffectData starts from that and adds what depends on
 * the effect's position in the skill. The fields are open to change, and ActiveSkillMst hands out
 * the same objects again and again, so whoever writes to one changes it for later uses.
 */
namespace Velda;

/// <summary>One effect of one active skill, with the numbers of the skill that go with it.</summary>
public sealed class SkillEffectData
{
    public uint ActiveSkillId;
    public uint SkillEffectId;
    public EFFECT_TYPE EffectType;
    public ATTRIBUTE_TYPE AttributeType;
    public TARGET_TYPE TargetType;
    public float Range;
    public uint SkillPower;
    public uint LastSkillPower;
    public bool IsLastCritical;
    /// <summary>
    /// A share of the draw or a threshold of health in percent, depending on the skill's
    /// DivergeSkillType.
    /// </summary>
    public int DivergeParam;
    public int Index;
    public bool IsRivalTarget;
    public uint HpCost;

    public bool IsOneTargetType => TargetType is TARGET_TYPE.OTHER_CHARA or TARGET_TYPE.ENEMY or TARGET_TYPE.OTHER_CHARA_TOP;
    public bool IsAroundTargetType =>
        TargetType is TARGET_TYPE.OTHER_CHARA_AROUND or TARGET_TYPE.ENEMY_AROUND or TARGET_TYPE.SELF_ENEMY_AROUND;
    public bool IsAllTargetType => TargetType is TARGET_TYPE.OTHER_CHARA_ALL or TARGET_TYPE.ENEMY_ALL;

    /// <summary>Aims at someone or at a whole side, not at a place or at the caster.</summary>
    public bool IsFocus => IsOneTargetType || IsAllTargetType;

    public static SkillEffectData CreateSkillEffectData(ActiveSkillMst activeSkillMst, int index)
    {
        var data = CreateSubSkillEffectData(activeSkillMst, activeSkillMst.SkillEffectMsts[index]);
        data.Index = index;
        data.IsLastCritical = activeSkillMst.LastSkillCriticalFlag == 1;
        data.HpCost = activeSkillMst.HpCost;
        data.DivergeParam = OwnOrFirst(activeSkillMst.DivergeSkillParams, index);
        // Other effects keep both powers at 0.
        if (data.EffectType != EFFECT_TYPE.ATTACK) return data;

        // Only a branching skill has powers by position. With the powers 120 and 80, the effect at
        // index 1 gets 80 in a branching skill and 120 in any other.
        var powerIndex = activeSkillMst.IsDivergeSkill ? index : 0;
        data.SkillPower = OwnOrFirst(activeSkillMst.SkillPower, powerIndex);
        data.LastSkillPower = OwnOrFirst(activeSkillMst.LastSkillPower, powerIndex);
        return data;
    }

    /// <summary>
    /// Power, cost, index and branching number stay at their defaults here, so an Index of 0
    /// doesn't tell a sub effect from a first one.
    /// </summary>
    public static SkillEffectData CreateSubSkillEffectData(ActiveSkillMst activeSkillMst, SkillEffectMst effectMst) => new()
    {
        ActiveSkillId = activeSkillMst.ActiveSkillId,
        SkillEffectId = effectMst.SkillEffectId,
        EffectType = effectMst.EffectType,
        AttributeType = effectMst.Attribute.FirstOrDefault(),
        TargetType = effectMst.TargetType,
        IsRivalTarget = effectMst.IsRivalTargetType,
        Range = activeSkillMst.SkillRange,
    };

    /// <summary>A list with a value for each effect, or with one for all.</summary>
    static T? OwnOrFirst<T>(T[] values, int index) => index < values.Length ? values[index] : values.FirstOrDefault();
}
