namespace Velda;

/// <summary>The challenges on the tower's floors change from day to day.</summary>
public static class TowerDays
{
    /// <summary>The number of the first day of an event.</summary>
    const int FirstDay = 2;

    /// <summary>The first row of a bonus whose turn it is.</summary>
    public static ChallengeBonusMissionMst? Find(IEnumerable<ChallengeBonusMissionMst> rows, uint challengeBonusId, TimeSpan sinceStart) =>
        rows.FirstOrDefault(row => IsMatch(row.ChallengeBonusId, challengeBonusId, (int)row.WeekendCount, sinceStart.Days + FirstDay));

    /// <summary>A row with a count of n holds for n days in each n times n; one without a count always.</summary>
    public static bool IsMatch(uint mstId, uint targetId, int weekendCount, int periodDay) =>
        mstId == targetId && (weekendCount < 1 || (periodDay - 1) / weekendCount % weekendCount + 1 == weekendCount);
}
