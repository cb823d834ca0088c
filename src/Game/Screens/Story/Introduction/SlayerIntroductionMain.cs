/*
 * Runs the tutorial screen on which the player looks through the slayers. DoLoadContent opens the
 * selection behind a touch guard, gives two messages and then lifts the guard. From then on the
 * selection's callbacks drive the screen: OnSelectChara refreshes the panel and keeps mCharaId,
 * PlayIntroductionAdv plays that slayer's story, and OnConfirmNext asks before OnDecide reports
 * the step and moves on.
 */
namespace Velda;

/// <summary>The step of the tutorial at which the player meets all slayers. Nothing is chosen here.</summary>
public class SlayerIntroductionMain : SceneBase
{
    /// <summary>The server wants to hear a slayer's id.</summary>
    const uint ReportedChara = 10000001;

    [SceneField] SlayerSelectMain mCharaSelectUI = null!;
    [SceneField] SlayerIntroductionUI mUI = null!;
    [SceneField] SceneNode mTouchGuard = null!;
    [SceneField] float mNaviMessageIntervalTime;
    uint mCharaId;

    static string Title => SystemTextKey.Gacha_Omake_Notification_Title.ToText();

    protected override void DoAwake() => mCharaSelectUI.OnSelectStatusButton = PlayIntroductionAdv;

    protected override void DoLoadContent(Action onCompleted) => new SingleTask
    {
        () => TouchGuard(true),
        static () => HeaderFooterManager.Instance.SetActive(false),
        static ended => MngEpisodeData.SynchronizeEpisodeList(forcesSync: false, ended),
        ended => mCharaSelectUI.Setup(SlayerSelectMain.MODE.SlayerIntroduction, OnConfirmNext, OnSelectChara, ended),
        ended => mCharaSelectUI.Show(ended, isCompFade: true),
        () =>
        {
            // Loading is reported as complete here, before the messages, so it doesn't wait for
            // the player to read them.
            SceneLoader.LoadEndScene();
            SoundDataKey.BGM_MAP_ALT2.PlayBgm();
            onCompleted();
        },
        static ended => Tell(SystemTextKey.SlayerIntroduction_Navi_Message_1, ended),
        ended => RoutineUtils.CallWaitForSeconds(this, mNaviMessageIntervalTime, ended),
        static ended => Tell(SystemTextKey.SlayerIntroduction_Navi_Message_2, ended),
        () => TouchGuard(false),
    }.Play();

    static void Tell(SystemTextKey message, Action ended) => Dialog.Tell(Title, message.ToText(), ended);

    void OnSelectChara(uint charaId)
    {
        // With slayers A and B: 0 to A fills the panel silently, A to A does nothing, and A to B
        // stops the running voice and plays B's.
        if (charaId == mCharaId) return;
        // The first choice is the screen's own, and silent.
        if (mCharaId != 0)
        {
            MwSoundManager.StopAllVoice();
            MwSoundManager.PlayCharaSound(CharaMstTable.Require(charaId).SoundPrefixName, SoundDataKey.CV1001_100110.toString());
        }
        mCharaId = charaId;
        mUI.Set(charaId);
    }

    void PlayIntroductionAdv()
    {
        // The server lists only the episodes of the player's own slayers.
        var first = EpisodeMstTable.Instance.Where(row => row.EpisodeType == EPISODE_TYPE.PRIVATE && row.CategoryId == mCharaId)
            .MinBy(static row => row.EpisodeId);
        // Leaves before the guard goes up; only the end of a story would take it down again.
        if (first == null) return;
        TouchGuard(true);
        // The story is handed Node.SetActive, so that it can hide this scene and show it again.
        AdvManager.PlayOver([first.ScriptName], Node.SetActive, () =>
        {
            TouchGuard(false);
            SoundDataKey.BGM_MAP_ALT1.PlayBgm();
        });
    }

    void OnConfirmNext(uint charaId) => Dialog.Ask(Title, SystemTextKey.SlayerIntroduction_Confirm.ToText(), OnDecide);

    void OnDecide()
    {
        // The guard stays up through the request and the fade, so the player can't confirm twice.
        TouchGuard(true);
        // The cover would hide what the server has to say.
        MngTutorialData.SendUpdateTutorial(TUTORIAL_ID.CHARA_SELECET, ReportedChara,
            static () => FadeManager.FadeOut(MngTutorialData.StartNextTutorial));
    }

    /// <summary>
    /// The scene's guard and the selection's own are switched together, so that neither is left up
    /// alone.
    /// </summary>
    void TouchGuard(bool active)
    {
        mTouchGuard.SetActive(active);
        mCharaSelectUI.TouchGuard(active);
    }
}
