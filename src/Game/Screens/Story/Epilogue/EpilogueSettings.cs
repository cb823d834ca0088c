/*
 * Holds the epilogue's timing: pauses of the whole sequence, looked up by step, and the delay
 * before each line, which EpilogueRootUI reads in array order.
 */
namespace Velda;

/// <summary>The pauses of the epilogue.</summary>
public class EpilogueSettings : DataAsset
{
    public enum EPILOGUE_STEP
    {
        STEP_START_EP, STEP_END_EP, STEP_END_FADE,
        STEP_1_1, STEP_1_2, STEP_1_3, STEP_1_4, STEP_2_1, STEP_3_1, STEP_3_2, STEP_4_1,
    }

    [SceneField] StepTime[] m_seqStepTimeDatas = [];

    /// <summary>One for each text box, in their order.</summary>
    [SceneField] public StepTime[] TextStepTimeDatas { get; private set; } = [];

    /// <summary>
    /// The first matching entry counts. A step without an entry gives 0 seconds.
    /// </summary>
    public float GetSeqStepTime(EPILOGUE_STEP step) => Array.Find(m_seqStepTimeDatas, entry => entry.mStep == step)?.mDelayTime ?? 0f;

    public class StepTime
    {
        [SceneField] public EPILOGUE_STEP mStep;

        /// <summary>Seconds.</summary>
        [SceneField] public float mDelayTime;
    }
}
