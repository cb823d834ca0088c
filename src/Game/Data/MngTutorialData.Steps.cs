namespace Velda;

// Each step of the tutorial takes place in a scene of its own.
partial class MngTutorialData
{
    /// <summary>Takes the player to where the tutorial goes on; some steps begin with a story.</summary>
    public static void StartNextTutorial()
    {
        if (TutorialAdvMstTable.FindRow(TutorialId) is not { AutoPlay: 1 } story) LoadTutorialScene(null);
        else AdvManager.LoadScene(story.ScriptName1, null, static () => LoadTutorialScene(null), TutorialId == TUTORIAL_ID.CARD_UPDATE);
    }

    public static void LoadTutorialScene(Action? onLoaded)
    {
        if (GetMilestone() is { } milestone) TallyManager.Instance.TrackEvent(MngUserData.GetPlayerData.user_id, milestone);
        if (GetSceneName() is not { } scene) return;
        void Enter() => SceneLoader.LoadScene(scene, onLoaded);

        if (TutorialId == TUTORIAL_ID.RACE2) SendRaceStart(Enter);
        else if (TutorialId == TUTORIAL_ID.CHARA_SELECET && TutorialAdvMstTable.FindRow(TutorialId) is { } story)
            AdvManager.LoadScene([story.ScriptName1, story.ScriptName2], null, Enter, isInvokeStopBgm: true);
        else Enter();
    }

    /// <summary>What the player has just done, as far as the publisher counts it.</summary>
    static TallyManager.LTV_TYPE? GetMilestone() => TutorialId switch
    {
        TUTORIAL_ID.TOUCH_SKINSHIP => TallyManager.LTV_TYPE.TUTORIAL_RACE_END,
        TUTORIAL_ID.GACHA => TallyManager.LTV_TYPE.FIRST_STAGE_CLEAR,
        _ => null,
    };

    static string? GetSceneName() => TutorialId switch
    {
        TUTORIAL_ID.PROLOGUE => SceneName.Prologue,
        TUTORIAL_ID.CHARA_SELECET => SceneName.SlayerIntroduction,
        TUTORIAL_ID.RACE1 or TUTORIAL_ID.END => SceneName.Home,
        TUTORIAL_ID.CARD_UPDATE or TUTORIAL_ID.CHARA_TEAM => SceneName.CharaDeck,
        TUTORIAL_ID.RACE2 => SceneName.Race,
        TUTORIAL_ID.TOUCH_SKINSHIP => SceneName.StageSelect,
        TUTORIAL_ID.GIFT => SceneName.SlayerRoom,
        TUTORIAL_ID.GACHA => SceneName.Gacha,
        _ => null,
    };

    /// <summary>
    /// Starts the race of the present step, with the stages and races that it needs. After a failure the player tries again.
    /// </summary>
    public static void SendRaceStart(Action? onCompleted)
    {
        var race = TutorialRaceMstTable.Require(TutorialId);
        new SingleTask
        {
            ended => MngQuestData.SendGetStageList(race.WorldId, ended),
            ended => MngQuestData.SendGetRaceList(race.WorldId, race.StageId, QUEST_RANK.NORMAL, ended),
            ended => MngQuestData.SendRaceStart(
                race.WorldId, race.StageId, race.RaceId, race.CourseId, MngTeamData.SelectedTeamId, null,
                ended, () => SendRaceStart(onCompleted)),
        }.Play(onCompleted);
    }

    /// <summary>Tells the server of a finished step. The present one changes when the player's data come again.</summary>
    public static void SendUpdateTutorial(TUTORIAL_ID tutorialId, Action? onCompleted) => SendUpdateTutorial(tutorialId, 0, onCompleted);

    public static void SendUpdateTutorial(TUTORIAL_ID tutorialId, uint tutorialParam, Action? onCompleted)
    {
        if (IsEnd)
        {
            onCompleted.Call();
            return;
        }
        Protocol.ClientProtocol
            .Recv_update_tutorial_r_completed_once(answer => answer.ShowThen(onCompleted))
            .send_update_tutorial((byte)tutorialId, tutorialParam);
    }
}
