using TouchType = TOUCH_SKINSHIP_TOUCH_TYPE;

namespace Velda;

// The first game: the guide teaches a tap and a stroke, and it can't be lost.
partial class TouchSkinshipUIRoot
{
    /// <summary>What is said as each mode begins, and at the end.</summary>
    static readonly SystemTextKey[] s_tutorialSerifs =
    [
        SystemTextKey.TouchSkinship_Tutorial_Begin, SystemTextKey.TouchSkinship_Tutorial_Approach,
        SystemTextKey.TouchSkinship_Tutorial_Fever, SystemTextKey.TouchSkinship_Tutorial_End,
    ];

    [SceneField] string m_TutorialBeginVoice = "cv1002_000050", m_TutorialEndVoice = "cv1002_400060";

    bool m_IsTutorial;

    /// <summary>While the guide waits for one kind of touch, all others are ignored.</summary>
    TouchType m_awaitedTouch;

    void ExplainGame(Action ended)
    {
        if (m_IsTutorial) NavigationUI.SetDispTexture(NaviTextureKey.TutorialSkinShip0001, ended);
        else ended();
    }

    void TeachTap()
    {
        if (!m_IsTutorial) return;

        Explain(new SingleTask
        {
            static ended => NavigationUI.BeginMessage(NaviTextKey.Skinship0005, ended),
            static ended => NavigationUI.PlayMessage(NaviTextKey.Skinship0006, ended),
            static ended => NavigationUI.PlayMessage(NaviTextKey.Skinship0001, ended),
            NavigationUI.SkipEnd,
            () => Await(TouchType.TAP, NaviCursorUI.Anime.TUTORIAL_TOUCHSKINSHIP__TAP),
        });
    }

    /// <summary>Wherever it lands, the first tap is welcome, and the first stroke more so.</summary>
    void TakeFirstTouch(TouchType type, Vector2 place)
    {
        var isTap = type == TouchType.TAP;
        var verdict = isTap ? TOUCH_SKINSHIP_DECISION_TYPE.SUCCESS : TOUCH_SKINSHIP_DECISION_TYPE.GREAT;
        var row = Decisions.FindAll(row => (row.SkinshipMode, row.TensionType, row.TouchType, row.DecisionType)
            == (TOUCH_SKINSHIP_MODE.NORMAL, TOUCH_SKINSHIP_TENSION_TYPE.LOW, type, verdict)).ElementAtRandom();
        m_awaitedTouch = TouchType.NONE;
        NavigationUI.EndCursor();
        Explain(new SingleTask
        {
            ended => AddDecisionPoint(row.PartsType, type, place, ended),
            ended => RoutineUtils.CallWaitForSeconds(this, 0.8f, ended),
            isTap ? TeachSwipe : ExplainGauge,
        });
    }

    void TeachSwipe(Action ended)
    {
        Await(TouchType.SWIPE, NaviCursorUI.Anime.TUTORIAL_TOUCHSKINSHIP__SWIPE);
        ended();
    }

    void ExplainGauge(Action onCompleted) => new SingleTask
    {
        static ended => NavigationUI.BeginMessage(NaviTextKey.Skinship0002, ended),
        m_GaugeHeart.DisableAbsorbHeartEffect,
        ended => NavigationUI.BeginFocus(m_GaugeRoot, null, 0f, 0f, ended),
        static ended => NavigationUI.PlayMessage(NaviTextKey.Skinship0003, ended),
        NavigationUI.SkipEnd,
    }.Play(onCompleted);

    void ExplainFever()
    {
        if (!m_IsTutorial || !IsFever) return;

        Explain(new SingleTask
        {
            static ended => NavigationUI.BeginMessage(NaviTextKey.Skinship0004, ended),
            NavigationUI.ClearMessage,
            static ended => NavigationUI.SetDispTexture(NaviTextureKey.TutorialSkinShip0002, ended),
        });
    }

    void Await(TouchType type, NaviCursorUI.Anime cursor)
    {
        m_awaitedTouch = type;
        NavigationUI.BeginCursor(cursor, isLoop: true, null);
    }

    /// <summary>The game waits, one frame longer than the guide: the tap that sends her away is not meant for the slayer.</summary>
    void Explain(SingleTask steps)
    {
        m_IsSkinshipPause = true;
        steps.Add(RoutineUtils.CallWaitForOneFrame);
        steps.Play(() => m_IsSkinshipPause = false);
    }
}
