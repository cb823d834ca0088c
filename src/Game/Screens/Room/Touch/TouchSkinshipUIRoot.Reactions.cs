/*
 * Chooses line, voice, motion and face for each moment of the touch game. SayStart and SayEnd
 * frame the game, while TouchResponse and TouchResponseFever answer touches. They look lines up by
 * type among the character's own rows and speak through SetTalk, which starts lip sync and balloon
 * together. A missing line still calls onEnded, so sequences that wait for it go on.
 */
using static Velda.Puppet2DConst;
using static TOUCH_SKINSHIP_SERIF_TYPE;
using Decision = TOUCH_SKINSHIP_DECISION_TYPE;

namespace Velda;

// What the slayer says and does.
partial class TouchSkinshipUIRoot
{
    [SceneField] SpeechBalloon m_SerifWindow = null!;

    /// <summary>What ailed the slayer when the game began; 0 for nothing.</summary>
    uint m_ConditionId;

    /// <summary>
    /// Filtered on first use and then kept, so CharaId must be set before that.
    /// </summary>
    List<TouchSkinshipDecisionMst> Decisions =>
        field ??= TouchSkinshipDecisionMstTable.Instance.FindAll(static row => row.CharaId == CharaId);

    List<TouchSkinshipSerifMst> Lines => field ??= TouchSkinshipSerifMstTable.Instance.FindAll(static row => row.CharaId == CharaId);

    TouchSkinshipSerifMst? FindLine(TOUCH_SKINSHIP_SERIF_TYPE type) => Lines.Find(line => line.SerifType == type);

    /// <summary>Without such a line the slayer has finished at once.</summary>
    void Say(TOUCH_SKINSHIP_SERIF_TYPE type, bool overridesVoice, Action? onEnded)
    {
        if (FindLine(type) is { } line) SetTalk(line.SerifText, line.VoiceName, overridesVoice, onEnded);
        else onEnded.Call();
    }

    void SetTalk(string text, string voice, bool overridesVoice, Action? onEnded)
    {
        m_Puppet2DRoot.SetLipSyncVoice(voice);
        m_SerifWindow.Talk(text, voice, overridesVoice, onEnded);
    }

    /// <summary>
    /// Start lines are numbered in the order of the modes, so mode 1 speaks START + 1. The tutorial
    /// has its own texts, but after the first mode it borrows the voice of the character's regular
    /// line.
    /// </summary>
    void SayStart(Action onEnded)
    {
        var type = START + (int)m_CurrentSkinshipMode;
        var voice = type == START ? m_TutorialBeginVoice : FindLine(type)?.VoiceName ?? "";
        if (!m_IsTutorial) Say(type, overridesVoice: true, onEnded);
        else SetTalk(s_tutorialSerifs[(int)m_CurrentSkinshipMode].ToText(), voice, overridesVoice: true, onEnded);
    }

    /// <summary>
    /// An ailment at the start outranks the tutorial, whose closing text is the last of its array.
    /// Otherwise the mode in which the game ended picks the line.
    /// </summary>
    void SayEnd(Action onEnded)
    {
        if (m_ConditionId != 0) Say(END_RECOVERY, overridesVoice: true, onEnded);
        else if (m_IsTutorial) SetTalk(s_tutorialSerifs[^1].ToText(), m_TutorialEndVoice, overridesVoice: true, onEnded);
        else Say(END_NORMAL + (int)m_CurrentSkinshipMode, overridesVoice: true, onEnded);
    }

    /// <summary>The answer to a tap beside the slayer.</summary>
    void SetDisibleSelif()
    {
        Say(DISIBLE, overridesVoice: false, null);
        SoundDataKey.SE0400.Play();
    }

    /// <summary>
    /// A repeat gets a fixed line and motion, whatever the row holds. Without a row the line is
    /// NONE and the pose stays as it was.
    /// </summary>
    void TouchResponse(TouchSkinshipDecisionMst? row, bool isRepeat, bool overridesVoice, Action? onEnded)
    {
        if (isRepeat)
        {
            Say(REPEAT, overridesVoice, onEnded);
            m_Puppet2DRoot.SetMotion(Motion_Failing, Expression_Base, returnsToIdle: true);
            return;
        }
        // Types without a line are dropped before the draw; otherwise the draw could land on one
        // and the slayer would stay mute although the other line exists.
        var spoken = row is null
            ? []
            : WithRecovery(row.DecisionType, [row.SerifType1, row.SerifType2]).FindAll(type => FindLine(type) is not null);
        Say(spoken.Count > 0 ? spoken.ElementAtRandom() : NONE, overridesVoice, onEnded);
        if (row is not null) m_Puppet2DRoot.SetMotion(row.MotionName, row.ExpressionsName, returnsToIdle: true);
    }

    /// <summary>
    /// The verdict picks the group of lines, but the motion is drawn from the same four for all
    /// verdicts and the face is left alone.
    /// </summary>
    void TouchResponseFever(Decision decision, bool overridesVoice)
    {
        var types = WithRecovery(decision, decision switch
        {
            Decision.CRITICAL => [FEVER_CRITICAL_1, FEVER_CRITICAL_2],
            Decision.GREAT => [FEVER_GREAT_1, FEVER_GREAT_2, FEVER_GREAT_3],
            Decision.SUCCESS => [FEVER_SUCCESS_1, FEVER_SUCCESS_2, FEVER_SUCCESS_3],
            _ => [FEVER_FAILURE_1, FEVER_FAILURE_2],
        });
        Say(types.ElementAtRandom(), overridesVoice, null);
        m_Puppet2DRoot.SetMotion(
            RandomUtils.Random(Motion_Confusion, Motion_Failing, Motion_Shy, Motion_Successful),
            TouchSkinshipPuppet2DRoot.Unchanged, returnsToIdle: true);
    }

    /// <summary>The best touch may make who is unwell feel better.</summary>
    List<TOUCH_SKINSHIP_SERIF_TYPE> WithRecovery(Decision decision, List<TOUCH_SKINSHIP_SERIF_TYPE> types) =>
        m_ConditionId != 0 && decision == Decision.CRITICAL ? [.. types, RECOVERY] : types;
}
