namespace Velda.Race;

public enum RACE_STATE { AWAKE, LOAD, START, RUN, BOSS, END, num }

/// <summary>The root of the race scene. It leads the race from loading over the start and the run to its end.</summary>
public class RaceManager : SceneBase
{
    /// <summary>The course that is asked for when no race was started.</summary>
    public const uint DUMMY_COURSE_ID = 99999999;

    /// <summary>Frames after the loading in which no state is updated.</summary>
    const int FRAME_SPAN = 10;

    CStateManager<RaceManager>? mFSM;
    int mFrames;

    public bool IsFsmActive => mFSM != null;
    public bool IsReady { get; private set; }

    public void ChangeState(RACE_STATE state) => mFSM?.setState((int)state);
    public bool IsSameState(RACE_STATE state) => mFSM?.getState() == (int)state;
    public void UpdateState() => mFSM?.update();
    public void CheckRaceReady() => IsReady = ProductionManager.CharacterManager.CheckCharacterReady();

    /// <summary>Gives back what a race changes of the whole game.</summary>
    public static void RestoreSettings()
    {
        MwSoundManager.Mute(MwSoundManager.SOUND_TYPE.SE, false);
        MwSoundManager.ResumeAllSE_Voice();
        MwSoundManager.ResumeAll(MwSoundManager.SOUND_TYPE.JINGLE);
        MwSoundManager.ResumeAll(MwSoundManager.SOUND_TYPE.BGM);
        ScreenSleep.SetSleepMode(ScreenSleep.AsTheSystemWants);
        Clock.TargetFrameRate = SaveDataManager.GetTargetFrameRate(isDefault: true);
        TapEffectManager.SetCurrentTapEffect(TapEffectManager.TapEffectType.Normal);
    }

    protected override void DoLoadContent(Action onCompleted)
    {
        mFSM = new(this, (int)RACE_STATE.num);
        RaceState[] states = [new AwakeState(), new LoadState(), new StartState(), new RunState(), new BossState(), new EndState()];
        states.ForEach((state, index) => mFSM.add(index, state));
        ChangeState(RACE_STATE.AWAKE);
        ChangeState(RACE_STATE.LOAD);
        onCompleted();
    }

    protected override void DoUpdate()
    {
        if (mFrames < FRAME_SPAN) mFrames++;
        else UpdateState();
    }

    protected override void DoApplicationPause(bool isPause)
    {
        if (!ProductionManager.Exists) return;
        if (isPause) ProductionManager.Instance.OnSystemSuspend();
        else ProductionManager.Instance.OnSystemResume();
    }

    protected override void DoOnDestroy() => ErrorDestroy();

    /// <summary>For a race that is left in the middle, as by an error that leads to the title.</summary>
    void ErrorDestroy()
    {
        if (!Loop.IsQuitting && mFSM != null) RestoreSettings();
    }
}
