namespace Velda.Race;

/// <summary>One ailment, buff or debuff as it was dealt.</summary>
/// <param name="Time">Seconds of race time; 0 or less: until it is removed.</param>
/// <param name="Value">The new rate of a buff: 1.2 is a fifth more.</param>
public sealed record StatusAilmentData(
    ABNORMAL_STATUS AbnormalType, TARGET_STATUS_TYPE TargetStatusType, float Time, float Value, bool IsStatusUp)
{
    /// <summary>Equal records have one key, and count as the same buff.</summary>
    public int TableKey => GetHashCode();

    public override int GetHashCode() => BitConverter.SingleToInt32Bits(Value) ^ (IsStatusUp ? 1 : 0)
        ^ BitConverter.SingleToInt32Bits(Time) ^ (int)AbnormalType ^ (int)TargetStatusType;
}
