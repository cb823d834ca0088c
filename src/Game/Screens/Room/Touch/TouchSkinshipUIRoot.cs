/*
 * Runs the touch game from loading to leaving as the one chain of steps in DoLoadContent. The
 * routine TouchSkinshipProccess looks at the gauge once a frame and raises the mode, ends the game
 * or waits; ChangeMode shuts out touches while a mode opens and admits them again afterwards. The
 * guide and the question about retiring both hold the game through m_IsSkinshipPause. StopPlaying
 * sets m_isOver before the result is sent, so that callbacks which come late leave the ended game
 * alone.
 */
using System.Collections;
using Mode = TOUCH_SKINSHIP_MODE;

namespace Velda;

/// <summary>The touch game: taps and strokes fill a gauge three times, and each time the slayer is nearer.</summary>
public partial class TouchSkinshipUIRoot : SceneBase
{
    [SceneField] TouchSkinshipPuppet2DRoot m_Puppet2DRoot = null!;
    [SceneField] TouchSkinshipEffectManager m_EffectManager = null!;
    [SceneField] TouchSkinshipSwipeEffect m_SwipeEffect = null!;
    [SceneField] TouchSkinshipGaugeHeart m_GaugeHeart = null!;
    [SceneField] UIGauge m_Gauge = null!;

    /// <summary>The gauge with its heart. The guide points at it.</summary>
    [SceneField] UIButtonEvent m_GaugeRoot = null!;
    [SceneField] UIButtonEvent m_StartButton = null!;
    [SceneField] BackButton m_TerminateButton = null!;

    /// <summary>Each lies over the one before it, and fades in.</summary>
    [SceneField] SceneNode m_ApproachBg = null!, m_FeverBg = null!;
    /// <summary>
    /// Seconds that the change to APPROACH or FEVER takes at the least; the first mode opens with
    /// 0.
    /// </summary>
    [SceneField] float m_ModeChangeTime = 1f;

    /// <summary>
    /// The routine adds 1 to reach the next mode and ChangeMode compares with &gt;=, so the enum
    /// must keep the order NORMAL, APPROACH, FEVER.
    /// </summary>
    Mode m_CurrentSkinshipMode;
    /// <summary>
    /// Set while the question awaits its answer. StopPlaying uses it to find a dialog that the
    /// game's end has overtaken.
    /// </summary>
    CommonDialog? m_retireQuestion;

    /// <summary>Touches count: the mode's opening is over, and the game is not.</summary>
    bool m_IsSkinshipStart;

    /// <summary>The guide speaks, or the player is asked whether to retire.</summary>
    bool m_IsSkinshipPause;
    /// <summary>
    /// The first asks the routine to stop at its next check; the second says that StopPlaying has
    /// run.
    /// </summary>
    bool m_IsForceTerminate, m_isOver;

    /// <summary>The room says with whom the game is played.</summary>
    public static uint CharaId { get; set; } = 10000001;

    bool EnableSwipeEffect { set => m_SwipeEffect.SetActive(value); }

    static CharaDataWithMst Chara => MngCharaData.FindAtCharaId(CharaId)!;

    /// <summary>
    /// Notes experience and condition before play, because Chara is looked up anew at each use and
    /// would later give the changed values.
    /// </summary>
    protected override void DoAwake()
    {
        m_IsTutorial = MngTutorialData.TutorialId == TUTORIAL_ID.TOUCH_SKINSHIP;
        (m_BeforeExp, m_ConditionId) = (Chara.TotalExp, Chara.ConditionId);
        m_Gauge.Set(0);
        m_TerminateButton.OnClick(RequestTerminate);

        // The game has a trail of its own.
        TapEffectManager.SetCurrentSwipeEffect(TapEffectManager.TapEffectType.None, 3);
    }

    /// <summary>
    /// The steps up to onCompleted prepare the scene behind the fade; those after it are the game
    /// itself, so the scene counts as loaded before play begins.
    /// </summary>
    protected override void DoLoadContent(Action onCompleted)
    {
        SoundDataKey.BGM_ADV04.PlayBgm();
        HeaderFooterManager.Instance.SetActive(true, headerActive: false, footerActive: false);
        HeaderFooterManager.Instance.SetPageTitle(PageTitleKey.None);
        new SingleTask
        {
            static ended => FadeManager.FadeOut(ended),
            ended => m_Puppet2DRoot.CreateCharacter(CharaId, ended),
            ListenToTouches,
            static () => SceneLoader.LoadEndScene(),
            static ended => FadeManager.FadeIn(ended),
            () => onCompleted(),
            TouchSkinshipStart,
            ended => StartRoutine(TouchSkinshipProccess(ended)),
            StopPlaying,
            SendTouchSkinshipResult,
            static ended => FadeManager.FadeOut(ended),
        }.Play(Leave);
    }

    /// <summary>
    /// TeachTap takes no callback, so the chain does not wait for the guide: the routine already
    /// runs while the guide speaks, and m_IsSkinshipPause holds the touches.
    /// </summary>
    void TouchSkinshipStart(Action onCompleted) => new SingleTask
    {
        ExplainGame,
        ended => WaitFor(m_StartButton, ended),
        () =>
        {
            m_TerminateButton.SetActive(!m_IsTutorial);
            EnableSwipeEffect = true;
        },
        ended => ChangeMode(Mode.NORMAL, 0f, ended),
        () => SetAngleMode(true),
        TeachTap,
    }.Play(onCompleted);

    IEnumerator TouchSkinshipProccess(Action onEnded)
    {
        while (!m_IsForceTerminate)
        {
            m_LockTimeCount = MathF.Max(0f, m_LockTimeCount - Clock.Delta);
            // Tested before the touches are counted, so a last touch that fills the gauge still
            // raises the mode.
            if (TouchRules.IsFull(m_Gauge.Value))
            {
                m_GaugeHeart.PlayGaugeMaxEffect();
                if (m_CurrentSkinshipMode == Mode.FEVER) break;

                // Not waited for. ChangeMode empties the gauge before it returns, so the next
                // frame does not raise the mode a second time.
                ChangeMode(m_CurrentSkinshipMode + 1, m_ModeChangeTime, ExplainFever);
            }
            else if (!HasTouchesLeft && m_HeartCount == 0)
            {
                // Without touches the game still waits for m_HeartCount to reach 0, since those
                // hearts may yet fill the gauge.
                break;
            }
            yield return null;
        }
        onEnded();
    }

    void ChangeMode(Mode mode, float time, Action onCompleted)
    {
        (m_CurrentSkinshipMode, m_IsSkinshipStart) = (mode, false);
        (m_TouchInfo, m_RemainTouchCount) = (default, TouchRules.TouchLimit(mode));
        m_Gauge.Set(0);
        m_GaugeHeart.SetMode(mode);
        m_EffectManager.FadeOutHeartObj();
        m_Puppet2DRoot.ModeChange(mode, time);
        m_ApproachBg.SetActive(mode >= Mode.APPROACH);
        m_FeverBg.SetActive(mode == Mode.FEVER);
        if (mode != Mode.NORMAL) (mode == Mode.FEVER ? SoundDataKey.SE0407 : SoundDataKey.SE0406).Play();

        // Voice and time run side by side and the longer one decides: with a time of 0 that is the
        // voice.
        new MultiTask { SayStart, ended => RoutineUtils.CallWaitForSeconds(this, time, ended) }.Play(() =>
        {
            // The player may have retired during the opening; going on would let touches count
            // again after StopPlaying.
            if (m_isOver) return;

            if (mode == Mode.FEVER) HideTreasure();
            m_IsSkinshipStart = true;
            onCompleted();
        });
    }

    void RequestTerminate()
    {
        Pause(true);
        m_retireQuestion = Dialog.CreateYesNoDialog(
            SystemTextKey.TouchSkinship_Retire_Dialog_Title.ToText(), SystemTextKey.TouchSkinship_Retire_Dialog_Message.ToText(),
            () => Answer(retires: false), () => Answer(retires: true), isFade: true);
        m_retireQuestion?.Open();

        void Answer(bool retires)
        {
            m_retireQuestion = null;
            // An answer after the end must change nothing: a no would otherwise switch the swipe
            // effect on again.
            if (m_isOver) return;

            m_IsForceTerminate = retires;
            // After a yes the pause stays, which holds the game until the routine sees
            // m_IsForceTerminate.
            Pause(retires);
        }

        void Pause(bool isPaused)
        {
            m_IsSkinshipPause = isPaused;
            EnableSwipeEffect = !isPaused;
        }
    }

    void StopPlaying()
    {
        (m_IsSkinshipStart, m_isOver) = (false, true);
        SetAngleMode(false);
        m_TerminateButton.SetActive(false);
        EnableSwipeEffect = false;
        m_EffectManager.FadeOutHeartObj();
        AlphaTween.Begin(m_GaugeRoot.Node, 0.4f, 0f).Delay = 0.6f;
        SoundDataKey.SE0408.Play();

        // The last hearts may end the game while the player is still being asked.
        if (m_retireQuestion is not { IsShown: true } question) return;

        if (question.IsOpening) question.Close();
        else question.mOpenedOnce += () => question.Close();
    }

    void SetAngleMode(bool isOn)
    {
        Log.Info(isOn ? "Puppet2D アングルモード有効" : "Puppet2D アングルモード無効");
        m_Puppet2DRoot.SetAngleMode(isOn);
    }

    /// <summary>
    /// Runs when the last fade-out is done, so the model is released out of sight.
    /// </summary>
    void Leave()
    {
        SoundDataKey.BGM_MENU.PlayBgm();
        m_Puppet2DRoot.ReleaseModel();
        if (m_IsTutorial) MngTutorialData.StartNextTutorial();
        else SceneLoader.LoadScene(SceneName.SlayerRoom);
    }

    /// <summary>Shows a button until it is pressed.</summary>
    static void WaitFor(UIButtonEvent button, Action onPressed)
    {
        button.SetActive(true);
        button.OnClickOnce(() =>
        {
            button.SetActive(false);
            onPressed();
        });
    }
}
