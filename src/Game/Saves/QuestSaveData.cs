namespace Velda;

/// <summary>Where the player last was in the stage selection, and which openings were shown.</summary>
public class QuestSaveData : CloudRecord<CloudQuestSaveData>
{
    const string FILE_NAME = "QuestData.data";

    public uint m_SelectWorldId = 1;
    public uint m_SelectStageId = 1;
    public QUEST_RANK m_SelectQuestRank = QUEST_RANK.NORMAL;
    public uint m_SelectWorldMapWorldId = 1;
    public uint m_SelectWorldMapStageId = 1;
    public QUEST_RANK m_SelectWorldMapQuestRank = QUEST_RANK.NORMAL;

    protected override string FileName => FILE_NAME;

    public static QuestSaveData? Load() => Load<QuestSaveData>(FILE_NAME);
}

/// <summary>What of the stage selection follows the player to another device.</summary>
public class CloudQuestSaveData
{
    public int m_Version = 1;
    public List<EventData> m_EventDataList = [];
    public List<StageRead> m_StageReadList = [];
    public List<uint> m_RaceReadList = [];
    public List<uint> m_CourseReadList = [];
    public List<uint> m_StageFirstCourseClearList = [];

    /// <summary>When an event's opening was shown on the world map.</summary>
    public class EventData
    {
        public uint m_EventId;
        public long m_AnnounceTimeTicks;
    }
}

/// <summary>Whether a stage's opening was seen, for each difficulty.</summary>
public class StageRead : IEquatable<StageRead>
{
    public uint m_StageId;
    public bool[] m_ReadFlag = new bool[3];

    public uint StageId => m_StageId;

    public bool GetRead(QUEST_RANK rank) => m_ReadFlag[(int)rank];

    public void SetRead(QUEST_RANK rank, bool isRead) => m_ReadFlag[(int)rank] = isRead;

    public bool Equals(StageRead? other) => other?.m_StageId == m_StageId;

    public override bool Equals(object? other) => Equals(other as StageRead);

    public override int GetHashCode() => (int)m_StageId;
}
