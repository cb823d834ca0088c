namespace Velda;

public sealed partial class LevelupCharaMstTable
{
    uint? m_highest;

    public static uint Highest => Instance.m_highest ??= Instance.Max(static row => row.SlayerRank);

    /// <summary>The row of a rank, or of the nearest that there is.</summary>
    public static LevelupCharaMst Nearest(uint rank) =>
        FindRow(Math.Min(rank, Highest)) ?? Instance.First();
}
