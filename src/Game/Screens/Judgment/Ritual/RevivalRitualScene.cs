/*
 * Runs the revival from a dark screen to the next scene as a single chain of steps. LoadLevel puts
 * the slayer's data before and after, the costume and the next scene's name into static fields and
 * loads the scene; DoLoadContent reads them and starts the chain. The effects object plays the
 * steps, the costume dialog follows them, and DoOnDestroy empties the fields.
 */
using Velda.Judgment;

namespace Common;

/// <summary>The player wakes the slayer who fell in a won judgment. It only shows what the judgment's result has brought.</summary>
public class RevivalRitualScene : SceneBase
{
    /// <summary>
    /// Seconds: the short rest at the beginning and the end, and the longer look at the woken
    /// slayer before the result.
    /// </summary>
    const float Breath = 0.5f, Gaze = 2f;

    /// <summary>
    /// These carry the values across the scene change, since the scene object doesn't exist yet
    /// when LoadLevel is called.
    /// </summary>
    static string mNextSceneName = "";
    static CharaDataWithMst? m_beforeCharaData, m_afterCharaData;
    static CharaCostumeData? m_costumeData;

    [SceneField] JudgmentSettings mJudgmentSettings = null!;
    [SceneField] RevivalEffectRootUI mRivivalEffectRootUI = null!;
    [SceneField] CharaCostumeDialogUI m_CostumeDialogUI = null!;

    /// <summary>
    /// Needs the slayer's data from before and after to be present already; the costume may be
    /// null.
    /// </summary>
    public static void LoadLevel(string nextSceneName) =>
        LoadLevel(MngJudgmentData.BeforeCharaData!, MngJudgmentData.AfterCharaData!, MngJudgmentData.CharaCostumeData, nextSceneName);

    /// <summary>For developers: the team's leader in their first costume, and home afterwards.</summary>
    public static void LoadLevelDummy()
    {
        var leader = MngTeamData.SelectedTeamData!.ToLeaderCharaData()!;
        LoadLevel(leader, leader, MngCharaData.FindCharaDetailData(leader.CharaId)?.chara_costume_data.FirstOrDefault(), SceneName.Home);
    }

    /// <summary>
    /// The fields are filled before the load starts, because DoLoadContent reads the slayer's data
    /// without a null check.
    /// </summary>
    public static void LoadLevel(CharaDataWithMst before, CharaDataWithMst after, CharaCostumeData? costume, string nextSceneName)
    {
        (m_beforeCharaData, m_afterCharaData, m_costumeData, mNextSceneName) = (before, after, costume, nextSceneName);
        SceneLoader.LoadScene(SceneName.RevivalRitualScene);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        MwSoundManager.StopBGM();
        if (HeaderFooterManager.IsInstanceExist) HeaderFooterManager.Instance.SetActive(false);
        // The slayer falls asleep in the dark, whichever screen came before.
        FadeManager.CompleteFadeOut();
        var (ritual, before, after) = (mRivivalEffectRootUI, m_beforeCharaData!, m_afterCharaData!);
        var setting = mJudgmentSettings.GetRitualSetting(before.CharaId);
        new SingleTask
        {
            // The costume is loaded at the start, in the dark, so that the dialog can open at the
            // end without loading. With no costume, both steps pass straight through.
            ended => m_CostumeDialogUI.Load(m_costumeData, ended),
            ended => ritual.CreateUI(before.CharaId, setting.RevivalMotionName, setting.Puppet2dHeightPos, ended),
            Pause(Breath),
            ended =>
            {
                // The opening and the fade in run side by side; the step ends with the opening, as
                // FadeIn gets no callback.
                SoundDataKey.BGM_ADV04.PlayBgm();
                ritual.SeqStartUI(mJudgmentSettings.mRivivalSetting.StartToInput, ended);
                FadeManager.FadeIn();
            },
            ritual.SeqTapUI,
            ritual.SeqRevivalUI,
            Pause(Gaze),
            ended => ritual.SeqResultUI(before, after, setting.Puppet2dResultStandingPos, ended),
            ritual.SeqEndFadeUI,
            ended => m_CostumeDialogUI.Open(m_costumeData, ended),
            () => FadeManager.CompleteFadeOut(),
            Pause(Breath),
        }.Play(() => SceneLoader.LoadScene(mNextSceneName));
        // Reached while the chain is still waiting in its early steps, so loading is reported as
        // complete long before the ritual is over.
        SceneLoader.LoadEndScene();
        onCompleted();
    }

    /// <summary>
    /// Static references would otherwise keep the slayer's data alive after the scene is gone.
    /// </summary>
    protected override void DoOnDestroy() => (m_beforeCharaData, m_afterCharaData, m_costumeData, mNextSceneName) = (null, null, null, "");

    Action<Action> Pause(float seconds) => ended => RoutineUtils.CallWaitForSeconds(this, seconds, ended);
}
