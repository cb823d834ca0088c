namespace Velda;

/// <summary>Which stages and difficulties have opened since the player last saw the map, and how he is told. Each is told once.</summary>
public static class StageOpenings
{
    const int MostLines = 6;

    static readonly QUEST_RANK[] s_ranks = [QUEST_RANK.NORMAL, QUEST_RANK.HARD, QUEST_RANK.VERY_HARD];

    public sealed record OpenStageDialogMessage(string Message, QUEST_RANK QuestRank);

    static List<StageRead> ReadList => SaveDataManager.Instance.QuestSaveData.m_CloudData!.m_StageReadList;

    public static List<StageDataWithMst> GetNewStageList(QUEST_RANK questRank) => [.. StagesOf(MngQuestData.GetQuestWorldId())
        .Where(stage => stage.IsOpen(questRank) && !ReadList.Exists(read => read.StageId == stage.StageId && read.GetRead(questRank)))];

    /// <summary>The script of the newest stage that no other new one follows, or that of its group; 0 without one.</summary>
    public static uint ChooseScript(IEnumerable<StageDataWithMst> newStages)
    {
        var rows = newStages.Select(static stage => WorldMapStageMstTable.FindRow(stage.StageId)).NotNull().ToList();
        var newest = rows.FindLast(row => !rows.Exists(other => other.PremiseStageIdList.Contains(row.StageId)));
        return newest == null ? 0 : WorldMapStageGroupMstTable.FindRow(newest.StageGroupId)?.OpenScriptId ?? newest.OpenScriptId;
    }

    public static void OpenStageOpenDialog(Action onComplete)
    {
        var pages = ToPages(s_ranks.SelectMany(CreateOpenStageDialogMessage));
        var tasks = new SingleTask();
        // The loading mark of the way to the map would lie over the first page.
        if (pages.Count > 0) tasks.Add(SceneLoader.LoadEndWait);
        foreach (var page in pages) tasks.Add(ended => Open(page, ended));
        tasks.Play(onComplete);
    }

    /// <summary>As many messages on a page as it has lines for. One that is longer than a page stands alone.</summary>
    public static List<List<OpenStageDialogMessage>> ToPages(IEnumerable<OpenStageDialogMessage> messages)
    {
        var pages = new List<List<OpenStageDialogMessage>>();
        foreach (var message in messages)
        {
            if (pages is [.., var last] && last.Sum(LinesOf) + LinesOf(message) <= MostLines) last.Add(message);
            else pages.Add([message]);
        }
        return pages;

        static int LinesOf(OpenStageDialogMessage message) => message.Message.Count('\n') + 1;
    }

    public static void MarkAsRead(uint worldId)
    {
        foreach (var stage in StagesOf(worldId))
        {
            var read = ReadList.Find(read => read.StageId == stage.StageId);
            if (read == null) ReadList.Add(read = new StageRead { m_StageId = stage.StageId });
            foreach (var rank in s_ranks.Where(stage.IsOpen)) read.SetRead(rank, true);
        }
        MngEpisodeData.ClearWorldMapEpisodeList();
        SaveDataManager.Instance.QuestSaveData.Save();
    }

    static IEnumerable<StageDataWithMst> StagesOf(uint worldId) =>
        MngQuestData.StageDataList.Where(stage => stage.ParentWorldId == worldId);

    /// <summary>The stages of a group share one message.</summary>
    static IEnumerable<OpenStageDialogMessage> CreateOpenStageDialogMessage(QUEST_RANK rank) =>
        GetNewStageList(rank).Select(stage => new OpenStageDialogMessage(Announce(stage, rank), rank)).Distinct();

    static string Announce(StageDataWithMst stage, QUEST_RANK rank)
    {
        if (rank != QUEST_RANK.NORMAL)
            return SystemTextKey.Quest_WorldMapStage_OpenDifficulty_Dialog_Message.ToText(stage.StageName, CEnumQuestRank.toUpper(rank));
        var group = WorldMapStageMstTable.FindRow(stage.StageId) is { } row ? WorldMapStageGroupMstTable.FindRow(row.StageGroupId) : null;
        return group?.OpenDialogMessage ?? SystemTextKey.Quest_WorldMapStage_OpenStageDialog_Message.ToText(stage.StageName);
    }

    static void Open(List<OpenStageDialogMessage> page, Action onClosed)
    {
        var title = page.Exists(static message => message.QuestRank == QUEST_RANK.NORMAL)
            ? SystemTextKey.Quest_WorldMapStage_OpenStageDialog_Title
            : SystemTextKey.Quest_WorldMapStage_OpenDifficulty_Dialog_Title;
        Dialog.Tell(title.ToText(), string.Join('\n', page.Select(static message => message.Message)), onClosed);
    }
}
