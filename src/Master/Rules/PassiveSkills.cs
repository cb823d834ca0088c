namespace Velda;

/// <summary>What passive skills can do.</summary>
public static class PassiveSkills
{
    /// <summary>
    /// Values, which the server adds up; chances and gains, which it raises; resistances, which the race applies.
    /// </summary>
    public static IReadOnlySet<TARGET_STATUS_TYPE> Kinds { get; } = new HashSet<TARGET_STATUS_TYPE>
    {
        TARGET_STATUS_TYPE.HP, TARGET_STATUS_TYPE.ATTACK, TARGET_STATUS_TYPE.DEFENSE,
        TARGET_STATUS_TYPE.CRITICAL, TARGET_STATUS_TYPE.DROP, TARGET_STATUS_TYPE.MONEY, TARGET_STATUS_TYPE.LOVE_EXP,
        TARGET_STATUS_TYPE.FRIENDSHIP_EXP, TARGET_STATUS_TYPE.CRIMSON_POINT,
        TARGET_STATUS_TYPE.ABNORMAL_STATUS, TARGET_STATUS_TYPE.ATTRIBUTE_STATUS,
    };
}
