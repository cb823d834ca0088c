/*
 * Decides where the player goes once the result pages are through. Play sends a dummy result to
 * the title; otherwise it chains the opened episodes, the introduction of challenges if it is due,
 * and an exit, which is the next tutorial step or Leave. Each waiting step hands control on
 * through its callback, so a step that never calls it stops the chain.
 */
namespace Velda;

/// <summary>What follows the result. A story takes the place of its scene, so nothing here belongs to that scene.</summary>
static class QuestResultEnding
{
    const string CHALLENGE_MOVIE_NAME = "Velda_Challenge.usm";
    const SUB_TUTORIAL_ID Challenges = SUB_TUTORIAL_ID.CHARA_CHALLENGE;

    static QuestResultSceneData Data => QuestResultSceneData.Instance;

    /// <summary>The first win over a grand boss with whom a story ends.</summary>
    static bool LeadsToEpilogue => Data is { CourseData.GrandBoss: true, ClearsCourseFirstTime: true } && Data.GetRaceResult() == 1
        && EpilogueMstTable.Instance.Any(static row => row.CourseId == Data.CourseData.CourseId);

    public static void Play()
    {
        if (Data.IsDummy)
        {
            SceneLoader.LoadScene(SceneName.Title);
            return;
        }
        // Worked out once, before anything plays, because IntroduceChallenges changes the read
        // mark. The episodes keep the music on exactly when the introduction follows them.
        var isOpenChallenge = Challenges.IsUnlock() && !Challenges.IsReadSubtutorial();
        var tasks = new SingleTask { ended => RaceAfterEpisode(isOpenChallenge, ended) };
        if (isOpenChallenge) tasks.Add(IntroduceChallenges);
        // The exit is chosen here, before the first step runs, and not when the last one ends.
        tasks.Play(MngTutorialData.IsEnd ? Leave : ContinueTutorial);
    }

    static void RaceAfterEpisode(bool keepsMusic, Action onComplete)
    {
        var scripts = OpenedEpisodes.TakeScriptNames(Data.CourseData);
        if (scripts.Count == 0) onComplete();
        else AdvManager.LoadScene([.. scripts], null, onComplete, keepsMusic);
    }

    /// <summary>
    /// The read mark is saved before the movie, so a player who quits halfway doesn't get the
    /// introduction again.
    /// </summary>
    static void IntroduceChallenges(Action onComplete) => new SingleTask
    {
        static () => Challenges.SaveReadSubTutorial(),
        static ended => FadeManager.FadeOut(ended),
        static ended => MovieUIRoot.Play(MovieUIRoot.FileNameWithPath(CHALLENGE_MOVIE_NAME), ended),
        static () => SoundDataKey.BGM_MAP_ALT1.StopFadeOut(),
        // Messages lie below the fade.
        static ended => FadeManager.FadeInForce(ended),
        static ended => Dialog.Tell(
            SystemTextKey.QuestResult_EpisodeRoute_Title, SystemTextKey.QuestResult_OpenChallenge, ended),
    }.Play(onComplete);

    static void ContinueTutorial()
    {
        var step = MngTutorialData.TutorialId;
        // Steps are compared by their order in the enum: from TOUCH_SKINSHIP on, the quest data is
        // reset, and before it the data is kept. TOUCH_SKINSHIP itself plays its script first and
        // starts the next step from the callback.
        if (step >= TUTORIAL_ID.TOUCH_SKINSHIP) MngQuestData.Init();
        if (step != TUTORIAL_ID.TOUCH_SKINSHIP) MngTutorialData.StartNextTutorial();
        else AdvManager.LoadScene(TutorialAdvMstTable.Require(step).ScriptName1, null, MngTutorialData.StartNextTutorial, true);
    }

    static void Leave()
    {
        if (!MngJudgmentData.IsAppeared) MngJudgmentData.ResetWorldMapWinBGM();
        FadeManager.FadeOut(LeadsToEpilogue ? BeginEpilogue : static () => SceneLoader.LoadScene(SceneName.StageSelect));
    }

    static void BeginEpilogue()
    {
        var options = SaveDataManager.Instance.OptionSaveData;
        // Saved before the epilogue loads, so the mark holds even if the epilogue is broken off.
        options.m_IsReadStaffRoll = true;
        options.Save();
        EpilogueRootUI.LoadScene(EpilogueRootUI.TYPE.Normal, null, null);
    }
}
