/*
 * Leads a judgment from the choice of the fighter to the start of the battle as a chain of states.
 * LoadLevel stores its choices in static fields and then loads the scene; DoLoadContent sets
 * CHARA_SELECT, and Enter maps a state to the method that plays it. The opening states finish by
 * setting the next one from the callback of their last step, so a lost callback leaves the scene
 * standing where it is. The fade cover, the muted recast sound and the safe collider span several
 * states: one method switches them on and a later one switches them off.
 */
using Velda.Race;

namespace Velda.Judgment;

public enum JudgmentSceneState
{
    /// <summary>
    /// NONE has no case in Enter; it is the value before loading, so that setting CHARA_SELECT
    /// counts as a change.
    /// </summary>
    NONE, CHARA_SELECT, CREATE_UI, BATTLE_READY, BATTLE_START, BATTLE_WIN, BATTLE_LOSE, BATTLE_REVIVAL, BATTLE_END, SCENE_END,
}

/// <summary>The duel against the clock that may follow a race. It knows no rules of battle: it leads from one state to the next.</summary>
public partial class JudgmentScene : SceneBase
{
    /// <summary>
    /// Static because they are chosen before the scene object exists. Prepare writes them together
    /// with m_prevSceneName, and DoOnDestroy resets all three.
    /// </summary>
    protected static bool m_isTutorial;
    protected static bool m_isVictim;

    /// <summary>Where the player goes when all is over.</summary>
    protected static string m_prevSceneName = "";

    [SceneField] protected CharaManager mCharaManager = null!;
    [SceneField] protected CharaSelectUI mCharaSelectUI = null!;
    [SceneField] protected SimpleAnimPlayer mAnimPlayer = new();
    [SceneField] BattleTimer mBattleTimer = null!;
    [SceneField] BattleTimerUI mBattleTimerUI = null!;
    [SceneField] HeaderUI mHeaderUI = null!;
    [SceneField] BackgroundUI mBackgroundUI = null!;
    [SceneField] CharaInfoUI mCharaInfoUI = null!;
    [SceneField] MenuDialogUI mMenuDialogUI = null!;
    [SceneField] UIButtonEvent mMenuButton = null!;
    [SceneField] SimpleAnimator mStartFadeAnimPlayer = null!;
    [SceneField] Vector2 mTelopAnimPos;

    /// <summary>What shows when the battle is built, and what doesn't show from the start.</summary>
    [SceneField] SceneNode[] mActivateList = [], mDeactivateList = [];

    /// <summary>The cover between the choice of the fighter and the battle.</summary>
    [SceneField] SceneNode mCharaSelectFadeRoot = null!;
    [SceneField] FadeAnimBehaviour mCharaSelectFadeUI = null!;

    /// <summary>
    /// CreateUI and ShowBattle read the card and the enemy, and the victim's scenes read the
    /// slayer, so these have to be set before CREATE_UI.
    /// </summary>
    protected CharaDataWithMst mCharaData = null!;
    protected CardDataWithMst? mCardData;
    protected JudgmentEnemyData mEnemyData = null!;
    readonly Selectable<JudgmentSceneState> mState = new(JudgmentSceneState.NONE);

    public JudgmentSceneState State => mState.Value;
    /// <summary>
    /// Both must hold: the button isn't greyed out, and the battle is running. During the intro and
    /// after the end the answer is false.
    /// </summary>
    public bool CanUseMenu => !mMenuButton.IsGrayout && State == JudgmentSceneState.BATTLE_START;

    /// <summary>The header shows what the race's result promises, so that is fetched first.</summary>
    public static void LoadLevel()
    {
        Prepare(MngJudgmentData.IsVictim, SceneName.QuestResult);
        // The scene is loaded from the callback, so nothing changes on screen until the request
        // has been accepted.
        Dialog.SendUntilAccepted(MngQuestData.SendGetRaceResult, static () => SceneLoader.LoadScene(SceneName.JudgmentScene));
    }

    /// <summary>For development: the next judgment claims a victim, and ends at home.</summary>
    public static void LoadLevelDummy() => Prepare(isVictim: true, SceneName.Home);

    public void SetStopAndroidBackKey() => AndroidBackKey.Instance.PushBackButtonEvent(OpenMenuDialog);

    public void RemoveStopAndroidBackKey()
    {
        // On teardown the singleton may already be gone, so its existence is asked before Instance
        // is touched.
        if (AndroidBackKey.IsInstanceExist) AndroidBackKey.Instance.PopBackButtonEvent(OpenMenuDialog);
    }

    /// <summary>
    /// Setting the state that already holds does nothing, so a state can't be entered twice in a
    /// row this way.
    /// </summary>
    protected void SetState(JudgmentSceneState state) => mState.SetValueIfNotEqual(state);

    protected static void StopBGM() => MwSoundManager.StopBGM();

    protected static void PlayBgm(SoundDataKey key)
    {
        StopBGM();
        key.PlayBgm();
    }

    protected override void DoAwake() => mDeactivateList.ForEach(static node => node.SetActive(false));

    protected override void DoLoadContent(Action onCompleted)
    {
        HeaderFooterManager.Instance.SetActive(false);
        SetEvent();
        SetState(JudgmentSceneState.CHARA_SELECT);
        onCompleted();
    }

    protected override void DoApplicationPause(bool isPause)
    {
        // While a scene is still loading, the menu stays closed.
        if (MngLoadInfo.IsLoaded) OpenMenuDialog();
    }

    /// <summary>
    /// Static fields outlive the scene and have to be reset by hand. RaceManager's settings are
    /// restored here when the scene is left before SCENE_END, but not when the whole game is
    /// quitting.
    /// </summary>
    protected override void DoOnDestroy()
    {
        RemoveStopAndroidBackKey();
        mState.Release();
        (m_isTutorial, m_isVictim, m_prevSceneName) = (false, false, "");
        // An error may lead away from the middle of the battle.
        if (!Loop.IsQuitting && State != JudgmentSceneState.SCENE_END) RaceManager.RestoreSettings();
    }

    /// <summary>
    /// Waits two frames before building the row of fighters. The cover fades in over 1.5 seconds
    /// and is left on when CREATE_UI is set, so the battle is built behind it; ShowBattle takes it
    /// away through Uncover.
    /// </summary>
    protected virtual void charaSelect()
    {
        mAnimPlayer.SetLocalPotision(AnimKeyType.TELOP_2, mTelopAnimPos);
        mAnimPlayer.Play(AnimKeyType.TELOP_2, null);
        new SingleTask
        {
            ended => this.CallWaitForEndOfFrame(() => this.CallWaitForEndOfFrame(ended)),
            ended => mCharaSelectUI.SetUI(RaceConfigDataManager.TeamCharaDatas, ended),
            Pause(1f),
            () => mCharaSelectFadeRoot.SetActive(true),
            ended => mCharaSelectFadeUI.FadeOut(1.5f, ended),
            () => mAnimPlayer.GetAnim(AnimKeyType.TELOP_2).SetActive(false),
        }.Play(() => SetState(JudgmentSceneState.CREATE_UI));
    }

    /// <summary>
    /// Runs when the start text has ended. An override can put steps of its own in front, but has
    /// to set BATTLE_READY in the end, or the battle doesn't begin.
    /// </summary>
    protected virtual void setStateCreatedUI() => SetState(JudgmentSceneState.BATTLE_READY);

    /// <summary>
    /// Returns a step instead of waiting: the seconds count from the moment the task reaches it,
    /// not from when the list is built.
    /// </summary>
    protected Action<Action> Pause(float seconds) => ended => this.CallWaitForSeconds(seconds, ended);

    static void Prepare(bool isVictim, string nextScene) =>
        (m_isTutorial, m_isVictim, m_prevSceneName) = (SUB_TUTORIAL_ID.JUDGMENT.IsDoing(), isVictim, nextScene);

    void Enter(JudgmentSceneState state)
    {
        switch (state)
        {
            case JudgmentSceneState.CHARA_SELECT: EnterCharaSelect(); break;
            case JudgmentSceneState.CREATE_UI: CreateUI(); break;
            case JudgmentSceneState.BATTLE_READY: ReadyBattle(); break;
            case JudgmentSceneState.BATTLE_START: StartBattle(); break;
            case JudgmentSceneState.BATTLE_WIN: Win(); break;
            case JudgmentSceneState.BATTLE_LOSE: Lose(); break;
            case JudgmentSceneState.BATTLE_REVIVAL: Revive(); break;
            case JudgmentSceneState.BATTLE_END: EndBattle(); break;
            case JudgmentSceneState.SCENE_END: Leave(); break;
        }
    }

    void EnterCharaSelect()
    {
        ScreenSleep.SetSleepMode(ScreenSleep.Never);
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.Race);
        SceneLoader.LoadEndScene();
        charaSelect();
    }

    /// <summary>
    /// The recast sound is muted and the safe collider switched on here, and StartBattle undoes
    /// both. The three loads run side by side, and ShowBattle follows when all have ended, since it
    /// fills and shows what they built.
    /// </summary>
    void CreateUI()
    {
        mCharaInfoUI.SetRecastSEMuteOn();
        mStartFadeAnimPlayer.SetActive(true);
        mCharaManager.EnableSafeCollider();
        new MultiTask
        {
            mBackgroundUI.SetUI,
            ended => mCharaManager.Create(mCardData, mEnemyData, ended),
            // The panel loads for the team that the battle's configuration names.
            mCharaInfoUI.PreLoad,
        }.Play(ShowBattle);
    }

    void ShowBattle()
    {
        // Without a race result the header is left as it is.
        if (MngQuestData.RaceResultData is { } result) mHeaderUI.SetUI(result);
        // Init has to come first, because the next line shows the remaining time that it sets.
        mBattleTimer.Init(ConfigKey.JudgmentBattleTimeSec);
        mBattleTimerUI.SetUI(mBattleTimer.RemainingTime);
        mCharaInfoUI.SetUI(mCardData);
        mActivateList.ForEach(static node => node.SetActive(true));
        mCharaSelectUI.SetActive(false);
        mCharaInfoUI.SetTapCancel(mCharaInfoUI.OnTapReleaseAuto);
        mCharaManager.ShowCharacters();
        Uncover();
        mStartFadeAnimPlayer.PlayEndText(SystemTextKey.Judgement_Start_0003, setStateCreatedUI);
    }

    /// <summary>
    /// The cover is switched on first because an earlier call has switched it off at its end;
    /// ShowVictim relies on this for the second use. The method returns at once, while the cover
    /// fades for 1 second, so callers go on beneath it.
    /// </summary>
    void Uncover()
    {
        mCharaSelectFadeRoot.SetActive(true);
        mCharaSelectFadeUI.FadeInForce(1f, () => mCharaSelectFadeRoot.SetActive(false));
    }

    /// <summary>
    /// The back key is taken over after the intro and before the tutorial dialog. DoOnDestroy gives
    /// it back through RemoveStopAndroidBackKey.
    /// </summary>
    void ReadyBattle()
    {
        SoundDataKey.BGM_BOSS01.Pause(false);
        PlayBgm(SoundDataKey.BGM_BOSS01);
        new SingleTask
        {
            mCharaManager.PlayBattleReady,
            Pause(0.5f),
            SetStopAndroidBackKey,
            Teach,
        }.Play(() => SetState(JudgmentSceneState.BATTLE_START));
    }

    /// <summary>
    /// Calls onEnded exactly once from here or hands it on: outside the tutorial, or when no dialog
    /// opens, the step is over at once; when one does open, the dialog holds the callback.
    /// </summary>
    static void Teach(Action onEnded)
    {
        if (!m_isTutorial || !SUB_TUTORIAL_ID.JUDGMENT.OpenTextureDialog(SUB_TUTORIAL_STATUS.DOING, onEnded)) onEnded();
    }

    /// <summary>
    /// The state is already BATTLE_START when PlayBattle is called; sound and collider change only
    /// in its callback.
    /// </summary>
    void StartBattle() => mCharaManager.PlayBattle(() =>
    {
        mCharaInfoUI.SetRecastSEMuteOff();
        mCharaManager.DisableSafeCollider();
    });
}
