namespace Velda.Race;

public enum GOAL_STEP { GOAL_TELOP, GOAL_MOTION, GOAL_JINGLE, GOAL_RANK, GOAL_FADE }

public enum CONTINUE_STEP
{
    CONTINUE_FADE_OUT, CONTINUE_REVIVE, CONTINUE_FADE_IN, GAME_OVER_START, GAME_OVER_HINT, GAME_OVER_END, CONTINUE_DIALOG, GAME_OVER_TALK,
}

public enum GRAND_BOSS_STEP { GRAND_BOSS_TALK_START, GRAND_BOSS_BATTLE_START, GRAND_BOSS_END }

/// <summary>
/// The waits between the steps with which a race ends, goes on or meets its grand boss. A step without an entry has none.
/// </summary>
public class RaceTimeSettings : DataAsset
{
    public class StepTimeData<TStep> where TStep : struct, Enum
    {
        [SceneField] public TStep mStep;
        [SceneField] public float mDelayTime;
    }

    [SceneField] public StepTimeData<GOAL_STEP>[] GoalStepTimeDatas = [];
    [SceneField] public StepTimeData<CONTINUE_STEP>[] ContinueStepTimeDatas = [];
    [SceneField] public StepTimeData<GRAND_BOSS_STEP>[] GrandBossStepTimeDatas = [];

    public float GetGoalStepTime(GOAL_STEP step) => Find(GoalStepTimeDatas, step);
    public float GetContinueStepTime(CONTINUE_STEP step) => Find(ContinueStepTimeDatas, step);
    public float GetGrandBossStepTime(GRAND_BOSS_STEP step) => Find(GrandBossStepTimeDatas, step);

    static float Find<TStep>(StepTimeData<TStep>[] times, TStep step) where TStep : struct, Enum =>
        Array.Find(times, time => time.mStep.Equals(step))?.mDelayTime ?? 0f;
}
