namespace Velda;

/// <summary>What the tower asks of the player today.</summary>
public static class TowerEventUtil
{
    /// <summary>Empty when the bonus has no mission today.</summary>
    public static string ChallengeBonusMissionDetail(uint challengeBonusId) =>
        GetChallengeBonusMissionMst(challengeBonusId) is { } row ? CourseMissionMstTable.FindRow(row.MissionId)?.MissionDetail ?? "" : "";

    /// <summary>By the server's clock, which also judges the race.</summary>
    public static ChallengeBonusMissionMst? GetChallengeBonusMissionMst(uint challengeBonusId) =>
        MngEventData.GetEventData(MngTowerEventData.TowerEventId) is { } tower
            ? TowerDays.Find(ChallengeBonusMissionMstTable.Instance, challengeBonusId, TimeManager.getNowDateTime() - tower.StartTime)
            : null;
}
