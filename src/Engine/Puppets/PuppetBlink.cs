namespace Velda.Engine;

/// <summary>Shuts a model's eyes for a moment now and then. Times are milliseconds.</summary>
public sealed class PuppetBlink
{
    const string LeftEye = "PARAM_EYE_L_OPEN", RightEye = "PARAM_EYE_R_OPEN";

    /// <summary>Since the lids began to fall; negative while the eyes wait.</summary>
    float? m_time;

    /// <summary>The mean time between two blinks.</summary>
    public int Interval { get; set; } = 4000;
    public int ClosingTime { get; set; } = 100;
    public int ClosedTime { get; set; } = 50;
    public int OpeningTime { get; set; } = 150;

    public void Update(PuppetModel model, float seconds)
    {
        var time = (m_time ?? -Interval * (0.4f + 1.2f * Random.Shared.NextSingle())) + seconds * 1000;
        var opening = time - ClosingTime - ClosedTime;
        m_time = opening < OpeningTime ? time : null;
        SetEyes(model, time <= 0
            || m_time is null ? 1 : time < ClosingTime ? 1 - time / ClosingTime : opening <= 0 ? 0 : opening / OpeningTime);
    }

    /// <summary>In place of an update: a blink that is broken off must not leave the lids half shut.</summary>
    public void Interrupt(PuppetModel model)
    {
        if (m_time > 0) SetEyes(model, 1);
        m_time = null;
    }

    static void SetEyes(PuppetModel model, float open)
    {
        model.SetParameter(LeftEye, open);
        model.SetParameter(RightEye, open);
    }
}
