namespace Velda;

/// <summary>A floor of the tower, and how the player stands on it.</summary>
public sealed record TowerData(EventCourseDetailMst Detail, CourseDataWithMst CourseData, bool IsOpen)
{
    public uint Number => Detail.FloorNumber;
    public bool IsComplete => CourseData.IsClear && CourseData.IsCompMission;

    /// <summary>From the top down. A floor is open above a completed one.</summary>
    public static List<TowerData> FloorsOf(uint eventId)
    {
        var floors = new List<TowerData>();
        foreach (var row in EventCourseDetailMstTable.Instance.FindAll(row => row.EventId == eventId)
            .OrderBy(static row => row.FloorNumber))
            if (MngQuestData.GetCourseData(row.CourseId) is { } course)
                floors.Insert(0, new(row, course, course.IsOpen && floors is [] or [{ IsComplete: true }, ..]));
        return floors;
    }
}
