namespace Velda;

/// <summary>What the tower asks of the player.</summary>
public static class TowerEventUtil
{
    /// <summary>Null for a course outside of the tower.</summary>
    public static EventCourseDetailMst? FloorOf(CourseDataWithMst course) => EventCourseDetailMstTable.Instance.Find(row =>
        row.CourseId == course.CourseId && row.EventId == MngTowerEventData.TowerEventId);

    /// <summary>
    /// Whether what a floor asks for is lost, now that somebody fell: its conditions, or the day's challenges if it is cleared.
    /// </summary>
    public static bool IsLostByFall(CourseDataWithMst course) => FloorOf(course) is { } floor && (course.IsCompMission
        ? floor.ChallengeBonusIdList.Any(static id => GetChallengeBonusMissionMst(id)?.MissionId == CourseMissions.NobodyFalls)
        : course.Mst.MissionIdList.Contains(CourseMissions.NobodyFalls));

    /// <summary>Empty when the bonus has no mission today.</summary>
    public static string ChallengeBonusMissionDetail(uint challengeBonusId) =>
        GetChallengeBonusMissionMst(challengeBonusId) is { } row ? CourseMissionMstTable.FindRow(row.MissionId)?.MissionDetail ?? "" : "";

    /// <summary>By the server's clock, which also judges the race.</summary>
    public static ChallengeBonusMissionMst? GetChallengeBonusMissionMst(uint challengeBonusId) =>
        MngEventData.GetEventData(MngTowerEventData.TowerEventId) is { } tower
            ? TowerDays.Find(ChallengeBonusMissionMstTable.Instance, challengeBonusId, -TimeManager.GetTimeUntil(tower.StartTime))
            : null;
}
