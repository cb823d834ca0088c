namespace Velda;

/// <summary>Chooses the music of the stage selection.</summary>
static class StageSelectMusic
{
    /// <summary>Stages whose music plays as soon as they open. That of the others waits for their first cleared course.</summary>
    static readonly uint[] s_heardAtOnce = [1, 8, 9, 10, 11, 12, 13, 14];

    public static void PlayBGM()
    {
        var selection = StageSelectSceneData.Instance;
        if (selection.TutorialId == TUTORIAL_ID.RACE1) SoundDataKey.BGM_MAP_ALT1.PlayBgmForce(isForce: true);
        else if (selection.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP) SoundDataKey.BGM_MAP_ALT2.PlayBgm();
        else if (selection.EventData is { } held && EventUtils.ExistsTopUI(held.EventType))
            (held.EventType == EVENT_TYPE.TOWER_EVENT ? SoundDataKey.BGM_RACE03 : SoundDataKey.BGM_MAP_ALT2).PlayBgm();
        else if (MngJudgmentData.IsWorldMapWinBGM) LocalSoundDataKey.BGM_MAIN.PlayBgm();
        else PlayForFrontier();
    }

    /// <summary>False when no cue has the name.</summary>
    public static bool TryPlay(string name)
    {
        if (EnumUtils.TryParse<LocalSoundDataKey>(name, out var local)) local.PlayBgm();
        else if (EnumUtils.TryParse<SoundDataKey>(name, out var downloaded)) downloaded.PlayBgm();
        else return false;
        return true;
    }

    /// <summary>The frontier is the stages that are open and not yet cleared.</summary>
    static void PlayForFrontier()
    {
        var world = MngQuestData.GetQuestWorldId();
        var begun = SaveDataManager.Instance.QuestSaveData.m_CloudData!.m_StageFirstCourseClearList;
        var frontier = MngQuestData.StageDataList
            .Where(stage => stage.ParentWorldId == world && stage.IsOpen(QUEST_RANK.NORMAL) && !stage.IsClear(QUEST_RANK.NORMAL))
            .OrderBy(static stage => stage.StageOrder).ToList();
        var hasOwnMusic = frontier.Exists(stage => begun.Contains(stage.StageId) || s_heardAtOnce.Contains(stage.StageId));
        if (frontier.Count == 0) SoundDataKey.BGM_MAP.PlayBgm();
        else if (hasOwnMusic) TryPlay(frontier[0].BgmName);
        else LocalSoundDataKey.BGM_MAIN.PlayBgm();
    }
}
