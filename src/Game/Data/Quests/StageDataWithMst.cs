namespace Common;

/// <summary>A stage, and how far the player has come in it at each difficulty. It stays in the world under which it first came.</summary>
public sealed class StageDataWithMst(StageData data, uint parentWorldId, bool isEvent)
{
    readonly StageMst mMst = StageMstTable.Require(data.stage_id);

    public StageData Data { get; private set; } = data;
    public uint ParentWorldId => parentWorldId;
    public bool IsEvent => isEvent;

    public void Set(StageData data) => Data = data;

    public uint StageId => mMst.StageId;
    public string StageName => mMst.StageName;
    public string StageCupName => mMst.StageCupName;
    public string BgTextureName => mMst.BgTextureName;
    public string BgmName => mMst.BgmName;
    public int StageOrder => mMst.StageOrder;
    public bool ExistsFame => mMst.ExistsFame > 0;

    public QUEST_STATUS RankNormal => GetQuestStatus(QUEST_RANK.NORMAL);
    public QUEST_STATUS RankHard => GetQuestStatus(QUEST_RANK.HARD);
    public QUEST_STATUS RankVeryHard => GetQuestStatus(QUEST_RANK.VERY_HARD);

    public QUEST_STATUS GetQuestStatus(QUEST_RANK rank) => (QUEST_STATUS)Data.quest_status.ElementAtOrDefault((int)rank);
    public bool IsNew(QUEST_RANK rank) => GetQuestStatus(rank) == QUEST_STATUS.NEW_RACE;
    public bool IsOpen(QUEST_RANK rank) => GetQuestStatus(rank).IsOpen();
    public bool IsClear(QUEST_RANK rank) => GetQuestStatus(rank).IsClear();
}

/// <summary>What the states of stages, races and courses mean.</summary>
static class QuestStatusExtensions
{
    public static bool IsOpen(this QUEST_STATUS status) => status > QUEST_STATUS.NO_OPEN;

    public static bool IsClear(this QUEST_STATUS status) => status is QUEST_STATUS.ALL_CLEAR or QUEST_STATUS.ALL_COMPLETE;
}
