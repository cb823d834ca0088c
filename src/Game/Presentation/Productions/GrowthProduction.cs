namespace Velda;

/// <summary>
/// The celebration of something that has been made or has grown: a scene over the screen that asked for it, whose steps can be skipped
/// and which ends with OK. All that it shows stands in its setting, so it needs no player.
/// </summary>
public abstract class GrowthProduction<TSetting> : SceneBase where TSetting : class
{
    static TSetting? ms_Setting;
    static Action? ms_OnCombineStart;
    static Action? ms_OnCombineComplete;

    [SceneField] BackButton m_SkipButton = null!;

    /// <summary>None in a production that is confirmed in another way.</summary>
    [SceneField] BackButton? m_OkButton;

    protected static TSetting Current => ms_Setting!;

    /// <summary>What the next tap does, once.</summary>
    protected Action? SkipAction { get; set; }

    protected abstract string ScenePath { get; }

    /// <summary>For the log, when the scene was opened without a setting.</summary>
    protected abstract string MissingSetting { get; }

    /// <param name="onStart">The screen below hides itself here.</param>
    protected static void Begin(string scenePath, TSetting setting, Action? onStart, Action? onComplete)
    {
        (ms_Setting, ms_OnCombineStart, ms_OnCombineComplete) = (setting, onStart, onComplete);
        SceneLoader.LoadOver(scenePath, static () => { });
    }

    /// <summary>Loads the pictures.</summary>
    protected abstract void Setup(Action ended);

    protected abstract void Produce(Action ended);

    protected virtual void Confirm(Action ended)
    {
        HideSkipButton();
        m_OkButton!.SetActive(true);
        m_OkButton.OnClickOnce(() =>
        {
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: true);
            m_OkButton.SetActive(false);
            ended();
        });
    }

    protected void HideSkipButton() => m_SkipButton.SetActive(false);

    /// <summary>
    /// Waits for the end of the state that an animation has just been sent to. A tap leads there at once, and in silence.
    /// </summary>
    protected void AwaitState(AnimatorController animation, Action? onSkip, Action ended) => RoutineUtils.CallWaitForOneFrame(() =>
    {
        if (this == null) return;
        SkipAction = () =>
        {
            animation.Skip();
            MwSoundManager.StopAll(MwSoundManager.SOUND_TYPE.SE, fadeout: false);
            onSkip.Call();
        };
        RoutineUtils.CallWaitForCondition(this, () => animation.Animator!.GetCurrentState().NormalizedTime >= 1f, () =>
        {
            SkipAction = null;
            ended();
        });
    });

    protected override void DoAwake() => m_SkipButton.OnClick(() =>
    {
        var skip = SkipAction;
        SkipAction = null;
        skip.Call();
    });

    protected override void DoLoadContent(Action onCompleted)
    {
        onCompleted();
        if (ms_Setting == null)
        {
            Log.Warning(MissingSetting);
            End();
            return;
        }
        ms_OnCombineStart.Call();
        LoadingManager.ActiveSmall();
        new SingleTask { Setup, static () => LoadingManager.DeactiveSmall(), Produce, Confirm }.Play(End);
    }

    void End()
    {
        var completed = ms_OnCombineComplete;
        (ms_Setting, ms_OnCombineStart, ms_OnCombineComplete) = (null, null, null);
        completed.Call();
        LevelLoader.UnLoad(ScenePath, null);
    }
}
