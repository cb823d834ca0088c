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
        switch (TutorialId)
        {
            case TUTORIAL_ID.PROLOGUE: Enter(SceneName.Prologue); break;
            case TUTORIAL_ID.CHARA_SELECET: PlayOpeningStories(() => Enter(SceneName.SlayerIntroduction)); break;
            case TUTORIAL_ID.RACE1: Enter(SceneName.Home); break;
            case TUTORIAL_ID.CARD_UPDATE or TUTORIAL_ID.CHARA_TEAM: Enter(SceneName.CharaDeck); break;
            case TUTORIAL_ID.RACE2: SendRaceStart(() => Enter(SceneName.Race)); break;
            case TUTORIAL_ID.TOUCH_SKINSHIP: LeaveRaces(() => Enter(SceneName.StageSelect)); break;
            case TUTORIAL_ID.GIFT: Enter(SceneName.SlayerRoom); break;
            case TUTORIAL_ID.GACHA: EnterGacha(onLoaded); break;
            case TUTORIAL_ID.END: FetchOwnFiles(() => Enter(SceneName.Home)); break;
        }

        void Enter(string scene) => SceneLoader.LoadScene(scene, onLoaded);
    }

    static void PlayOpeningStories(Action onEnded)
    {
        var stories = TutorialAdvMstTable.Require(TutorialId);
        AdvManager.LoadScene([stories.ScriptName1, stories.ScriptName2], null, onEnded, isInvokeStopBgm: true);
    }

    static void LeaveRaces(Action onDark)
    {
        Track(TallyManager.LTV_TYPE.TUTORIAL_RACE_END);
        StageSelectSceneData.Instance.Clear();
        HeaderFooterManager.Instance.SetTouchEnable(true);
        FadeManager.FadeOut(onDark);
    }

    /// <summary>Who resumes the tutorial here comes out of the title's dark.</summary>
    static void EnterGacha(Action? onLoaded)
    {
        Track(TallyManager.LTV_TYPE.FIRST_STAGE_CLEAR);
        SceneLoader.LoadScene(SceneName.Gacha, () => FadeManager.FadeIn(onLoaded));
    }

    static void FetchOwnFiles(Action onFetched)
    {
        LocalSoundDataKey.BGM_MAIN.PlayBgm();
        DataDownLoadUIRoot.FetchUserFiles(DL_TYPE.SIMPLE, onFetched);
    }

    static void Track(TallyManager.LTV_TYPE milestone) => TallyManager.Instance.TrackEvent(MngUserData.GetPlayerData.user_id, milestone);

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
        Dialog.SendUntilAccepted(
            onAnswered => Protocol.ClientProtocol
                .Recv_update_tutorial_r_completed_once(answer => onAnswered(answer.ResultCode))
                .send_update_tutorial((byte)tutorialId, tutorialParam),
            () => onCompleted.Call());
    }
}
