/*
 * Joins a race's record with its master row and with a list of its courses, from which rank and
 * status are derived. Set is the way in for new data: it merges the courses and then works out
 * QuestStatus, which stays as it is until the next Set.
 */
namespace Common;

/// <summary>A race of a stage: a group of courses at one difficulty.</summary>
public sealed class RaceDataWithMst
{
    readonly RaceMst mMst;
    readonly JoinedList<uint, CourseData, CourseDataWithMst> mCourseDataList = new(static data => data.course_id, static data => new(data));

    public RaceDataWithMst(RaceData data, uint parentStageId)
    {
        mMst = RaceMstTable.Require(data.race_id);
        ParentStageId = parentStageId;
        Data = data;
        // Fills the course list and the status, which a new race would otherwise lack.
        Set(data);
    }

    public RaceData Data { get; private set; }
    public uint ParentStageId { get; }
    public IReadOnlyList<CourseDataWithMst> CourseDataList => mCourseDataList;

    /// <summary>Courses that aren't named stay as they are.</summary>
    public void Set(RaceData data)
    {
        Data = data;
        mCourseDataList.Merge(data.course_data);
        QuestStatus = Summarize();
    }

    /// <summary>What the courses' states come to.</summary>
    public QUEST_STATUS QuestStatus { get; private set; }
    /// <summary>
    /// Taken from the first course, which speaks for the whole race.
    /// </summary>
    public QUEST_RANK QuestRank => mCourseDataList.FirstOrDefault()?.QuestRank ?? QUEST_RANK.NORMAL;
    public bool IsOpen => QuestStatus.IsOpen();
    public bool IsClear => QuestStatus.IsClear();

    public uint RaceId => mMst.RaceId;
    public uint EventId => mMst.EventId;
    public string RaceName => mMst.RaceName;
    public uint RaceNumber => mMst.DispRank;
    public uint SortPriority => mMst.DispRank;
    public string RaceImageAtlasName => mMst.RaceImageAtlasName;
    public string RaceImageSpriteName => mMst.RaceImageSpriteName;
    public string SymbolImageAtlasName => mMst.SymbolImageAtlasName;
    public string SymbolImageSpriteName => mMst.SymbolImageSpriteName;

    public CourseDataWithMst? GetCourseData(uint courseId) => mCourseDataList.Find(courseId);

    /// <summary>
    /// The order of the tests decides. A new course outweighs the rest; one open and one closed
    /// course, neither new, give OTHER_STATUS; ALL_CLEAR beside ALL_COMPLETE gives ALL_CLEAR.
    /// </summary>
    QUEST_STATUS Summarize()
    {
        // Without this, an empty list would pass for NO_OPEN.
        if (mCourseDataList.Count == 0) return QUEST_STATUS.NONE;
        if (!mCourseDataList.Any(static course => course.IsOpen)) return QUEST_STATUS.NO_OPEN;
        if (Has(QUEST_STATUS.NEW_RACE)) return QUEST_STATUS.NEW_RACE;
        if (Has(QUEST_STATUS.OTHER_STATUS) || !mCourseDataList.All(static course => course.IsOpen)) return QUEST_STATUS.OTHER_STATUS;
        return Has(QUEST_STATUS.ALL_CLEAR) ? QUEST_STATUS.ALL_CLEAR : QUEST_STATUS.ALL_COMPLETE;
    }

    bool Has(QUEST_STATUS status) => mCourseDataList.Any(course => course.QuestStatus == status);
}
