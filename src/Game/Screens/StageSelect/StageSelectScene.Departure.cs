/*
 * Takes the player out of the stage selection, into a race or to a character's challenges. The
 * steps get SendRaceStart and StartRace as callbacks: the first reports the choice and spends the
 * tickets, the second saves the selection, covers the screen, plays the stories and loads the
 * race. The dialogs are opened through LazyDialog fields, with the map step as their owner.
 */
using Velda.Judgment;

namespace Velda;

// The ways out of the screen, and the dialogs that lie over all steps.
public partial class StageSelectScene
{
    [SceneField] SimpleAnimator m_StartRaceFade = null!;

    readonly LazyDialog<CharaRequestListDialog> m_ChrarRequestListDialog = new(CharaRequestListDialog.DefaultBlueprintPath);
    readonly LazyDialog<CharaSelectDialog> m_ChallengeDialog = new(CharaSelectDialog.DefaultBlueprintPath);

    /// <param name="onFailed">The player has been told why. Nothing was spent, and the chosen tickets stay chosen.</param>
    static void SendRaceStart(Action onComplete, Action onFailed)
    {
        // Both are cleared before the request goes out, so that nothing its answer brings is
        // wiped.
        MngCharaRequestData.ResetNewRequestFlag();
        MngEpisodeData.ClearUpdateData();
        var (chosen, tickets) = (Selection, Selection.RaceBuffItemList);
        MngQuestData.SendRaceStart(chosen.WorldId, chosen.StageId, chosen.RaceId, chosen.CourseId, chosen.TeamId, tickets, () =>
        {
            // Emptied only on success, so that a failed start can be sent again with the same
            // tickets.
            tickets.Clear();
            onComplete();
        }, onFailed);
    }

    /// <param name="exEpisodeScriptNameList">Stories to play before those that the start has opened.</param>
    void StartRace(IEnumerable<string> exEpisodeScriptNameList)
    {
        // Keeps DoOnDestroy from clearing the selection, which the race still needs, and makes
        // EnableInput refuse to open again.
        m_ClearsSceneDataOnSceneChange = false;
        EnableInput(false);
        // Comes before Save, so that the flags are not saved with the rest.
        Selection.ClearFlowFlags();
        Selection.Save();
        // One after another: the story starts behind the cover, and the race loads after the
        // story.
        new SingleTask
        {
            Cover,
            ended => PlayRaceEpisode(exEpisodeScriptNameList, ended),
            static () =>
            {
                HeaderFooterManager.Instance.SetActive(false);
                SceneLoader.LoadScene(SceneName.Race);
            },
        }.Play();
    }

    void Cover(Action onComplete)
    {
        // With the scene not running or the screen already dark, the plain fade takes the place of
        // the animation.
        if (!IsRunning || FadeManager.IsDark)
        {
            FadeManager.FadeOut(onComplete);
            return;
        }
        m_StartRaceFade.Play(() =>
        {
            // The animation has covered the screen by itself; the fade manager is told so before
            // the next task runs.
            FadeManager.CompleteFadeOut();
            onComplete();
        });
    }

    /// <summary>The story takes the place of this screen.</summary>
    static void PlayRaceEpisode(IEnumerable<string> exEpisodeScriptNameList, Action onComplete)
    {
        // The stories handed in come first, then those opened for the chosen course.
        string[] scripts = [.. exEpisodeScriptNameList, .. OpenedEpisodes.TakeScriptNames(Selection.CourseData)];
        foreach (var script in scripts) Log.Info($"StageSelect ADV : {script}");
        if (scripts.Length == 0) onComplete();
        else AdvManager.LoadScene(scripts, null, onComplete, isInvokeStopBgm: false);
    }

    void OnRequestOpenCharaRequestDialog() => OpenCharaRequestDialog(Selection.QuestRank);

    /// <summary>The wishes on all courses of a difficulty, wherever the player tapped one.</summary>
    void OpenCharaRequestDialog(QUEST_RANK rank) =>
        m_ChrarRequestListDialog.Use(m_WorldMapProc, dialog => dialog.Open(Wishes.At(rank)));

    void OpenChallengeDialog()
    {
        // While the challenges are locked, the player gets their tutorial dialog instead.
        if (!SUB_TUTORIAL_ID.CHARA_CHALLENGE.IsUnlock())
        {
            SUB_TUTORIAL_ID.CHARA_CHALLENGE.OpenDialog(null);
            return;
        }
        m_ChallengeDialog.Use(m_WorldMapProc, static dialog =>
        {
            dialog.OnSelect = GoToChallenges;
            dialog.Open(CharaScrollItemUI.TYPE.CharaTitle);
        });
    }

    static void GoToChallenges(uint charaId)
    {
        // These static values carry the choice into the next scene. ChooseSteps reads the first
        // two when the player returns from there.
        SlayerRoomDataManager.PrevSceneType = SlayerRoomDataManager.PREV_SCENE_TYPE.StageSelectChallenge;
        SlayerRoomDataManager.CurrentCharaID = charaId;
        SlayerRoomDataManager.ChallengeUIType = ChallengeListType.All;
        SceneLoader.LoadScene(SceneName.SlayerRoom);
    }
}
