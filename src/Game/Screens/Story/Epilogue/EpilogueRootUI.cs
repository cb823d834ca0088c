/*
 * Runs the epilogue as one chain: music, a pause, the typed lines, another pause, the fade to dark
 * and the end of the music. The base class calls Play after its fade in, and the chain ends in the
 * base's Finish, which tells the caller and calls LeadOn only for TYPE.Normal. All pauses come
 * from EpilogueSettings, whose text entries are matched to the text boxes by position.
 */
using Velda.Judgment;
using static Velda.EpilogueSettings.EPILOGUE_STEP;

namespace Velda;

/// <summary>The night ends: eight lines are typed while the moon gives way to the morning.</summary>
public class EpilogueRootUI : ClosingScene<EpilogueRootUI>, IClosingScene
{
    [SceneField] Home.TalkUI[] mTalkUIs = [];
    [SceneField] EpilogueSettings mSettings = null!;
    [SceneField] SimpleAnimator mEffectAnimator = null!;

    public static string ScenePath => SceneName.Epilogue;

    protected override void Play() => new SingleTask
    {
        static () => LocalSoundDataKey.BGM_MAIN.PlayBgm(),
        Pause(mSettings.GetSeqStepTime(STEP_START_EP)),
        PlayEpilogueSeq,
        Pause(mSettings.GetSeqStepTime(STEP_END_EP)),
        ended => FadeManager.FadeOutForce(mSettings.GetSeqStepTime(STEP_END_FADE), ended),
        static ended => MwSoundManager.StopFadeBGM("", ended),
    }.Play(Finish);

    protected override void LeadOn() => SceneLoader.LoadScene(SceneName.StageSelect, static () => FadeManager.FadeIn());

    /// <summary>
    /// Two things run side by side here: the effect's animation and the chain of lines. They meet
    /// only at STEP_1_3, through isLampLit, and onCompleted waits for the lines alone.
    /// </summary>
    void PlayEpilogueSeq(Action onCompleted)
    {
        var isLampLit = false;
        mEffectAnimator.Play(() => isLampLit = true);
        var lines = new SingleTask();
        // Zip ends with the shorter list: eight boxes and six entries type six lines, without an
        // error.
        foreach (var (box, entry) in mTalkUIs.Zip(mSettings.TextStepTimeDatas))
        {
            lines.Add(Pause(entry.mDelayTime));
            if (entry.mStep == STEP_1_3)
            {
                // This wait comes on top of the entry's delay. If the effect was done earlier, the
                // flag is already set and the line follows at once.
                lines.Add(ended => RoutineUtils.CallWaitForCondition(this, () => isLampLit, ended));
                lines.Add(() => mEffectAnimator.PlayEnd(null));
            }
            lines.Add(ended => PlayMessage(box, entry.mStep, ended));
        }
        lines.Play(onCompleted);
    }

    /// <summary>
    /// Only builds a step; the seconds start to count when the chain reaches it.
    /// </summary>
    Action<Action> Pause(float seconds) => ended => RoutineUtils.CallWaitForSeconds(this, seconds, ended);

    /// <summary>The box is typed from the left, and stands where the whole line will be in the middle.</summary>
    static void PlayMessage(Home.TalkUI box, EpilogueSettings.EPILOGUE_STEP step, Action onCompleted)
    {
        var label = box.GetComponent<Label>()!;
        label.Text = GetTextData(step, MngUserData.GetPlayerData.user_nickname);
        box.Transform.LocalPosition = box.Transform.LocalPosition with { X = -label.PrintedSize.X / 2f };
        box.mBgTap += box.ShowAllText;
        box.Talk(label.Text, "", isOverrideVoice: false, onCompleted);
    }

    static string GetTextData(EpilogueSettings.EPILOGUE_STEP step, string userName) => step switch
    {
        STEP_1_1 => SystemTextKey.Epilogue_Text_1_1.ToText(),
        STEP_1_2 => SystemTextKey.Epilogue_Text_1_2.ToText(userName),
        STEP_1_3 => SystemTextKey.Epilogue_Text_1_3.ToText(),
        STEP_1_4 => SystemTextKey.Epilogue_Text_1_4.ToText(),
        STEP_2_1 => SystemTextKey.Epilogue_Text_2_1.ToText(),
        STEP_3_1 => SystemTextKey.Epilogue_Text_3_1.ToText(),
        STEP_3_2 => SystemTextKey.Epilogue_Text_3_2.ToText(),
        STEP_4_1 => SystemTextKey.Epilogue_Text_4_1.ToText(),
        _ => "",
    };
}
