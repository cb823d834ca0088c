/*
 * Moves the mouth by stepping an iterator, Speak, once per Update. StartLipSync and
 * StartLipSyncVoice replace the running iterator and switch the updating on; its steps put values
 * into mLipSyncInfo, and WriteMouth writes them to the model with their weights. When the iterator
 * ends, or on CancelLipSync, the mouth takes the values of the current expression and updating
 * stops. Update runs this after the expressions, so its values go on top of theirs.
 */
using System.Collections;

namespace Velda;

// The lips open and close for as long as a text or a voice lasts, and come to rest on the mouth of the expression.
public sealed partial class Puppet2DController
{
    public const string PARAM_MOUTH_OPEN_Y = "PARAM_MOUTH_OPEN_Y";
    public const string PARAM_MOUTH_FORM = "PARAM_MOUTH_FORM";
    public const string PARAM_MOUTH_SCALING = "PARAM_MOUTH_SCALING";

    const float LIPSYNC_CHANGE_TIME = 0.15f, QuickestChange = 0.1f, ShortestPause = 0.01f;
    const int ClosedShape = 2, UntilTheVoiceEnds = -1, MostMovements = 9999;

    /// <summary>
    /// The open shapes come first, so ClosedShape is both the index of the closed one and the bound
    /// for drawing an open one.
    /// </summary>
    static readonly (float Form, float Open)[] m_MouthForm = [(0.25f, 0.6f), (-0.5f, 0.3f), (0f, 0f)];

    readonly Puppet2DUtils.LipSyncInfo mLipSyncInfo = new();
    IEnumerator? m_LipSyncCol;
    bool mIsUpdateLipsync;

    public void SetLipSyncOpenValue(float value) => mLipSyncInfo.OpenValue = Math.Clamp(value, 0f, 1f);
    public void SetLipSyncWeight(float weight) => mLipSyncInfo.Weight = Math.Clamp(weight, 0f, 1f);
    public void SetLipSyncFormValue(float value) => mLipSyncInfo.FormValue = Math.Clamp(value, -1f, 1f);
    public void SetLipSyncFormWeight(float weight) => mLipSyncInfo.FormWeight = Math.Clamp(weight, 0f, 1f);
    public void SetLipSyncScaleValue(float value) => mLipSyncInfo.ScaleValue = Math.Clamp(value, 0f, 1f);
    public void SetLipSyncScaleWeight(float weight) => mLipSyncInfo.ScaleWeight = Math.Clamp(weight, 0f, 1f);
    public void SetIsUpdateLipsync(bool isUpdate) => mIsUpdateLipsync = isUpdate;

    public bool IsLipSync => m_LipSyncCol is not null;

    /// <param name="textLength">Two letters make a movement. -1 listens for a voice without a name, and so says one syllable.</param>
    public void StartLipSync(int textLength) => BeginLipSync(textLength == UntilTheVoiceEnds
        ? Speak(RandomUtils.Range(10, 30) / 2, voice: "")
        : Speak(textLength / 2, voice: null));

    /// <summary>
    /// The high count leaves it to the voice's silence to end the speech.
    /// </summary>
    public void StartLipSyncVoice(string voicename) => BeginLipSync(Speak(MostMovements, voicename));

    public void CancelLipSync()
    {
        if (m_LipSyncCol is not null)
        {
            SetMouth(RestMouth);
            WriteMouth();
        }
        (m_LipSyncCol, mIsUpdateLipsync) = (null, false);
    }

    /// <summary>Open, form and scale of the present expression.</summary>
    Vector3 RestMouth => mExpressionList.GetValueOrDefault(m_CurrentExpressionName)?.m_Expression is { } face
        ? new(face.ValueOf(PARAM_MOUTH_OPEN_Y), face.ValueOf(PARAM_MOUTH_FORM), face.ValueOf(PARAM_MOUTH_SCALING))
        : Vector3.Zero;

    void BeginLipSync(IEnumerator steps) => (m_LipSyncCol, mIsUpdateLipsync) = (steps, true);

    void UpdateLipSync()
    {
        // Without an iterator the comparison with null is false, so values set from outside are
        // still written while updating is on.
        if (m_LipSyncCol?.MoveNext() == false) CancelLipSync();
        else WriteMouth();
    }

    /// <param name="left">The movements after the first; the last one leads to rest.</param>
    /// <param name="voice">When this is silent the next movement is the last. None for a text.</param>
    IEnumerator Speak(int left, string? voice)
    {
        var from = RestMouth;
        // A mouth that is fully open at rest begins by closing.
        var shape = from.X == 1f ? ClosedShape : RandomOpenShape();
        var to = MouthOf(shape, from.Z);
        var length = LIPSYNC_CHANGE_TIME;
        while (true)
        {
            // With steps of 0.06 s and a length of 0.15 the mouth is at 0.4, then 0.8 of the way,
            // then exactly at the target.
            for (var time = Clock.Delta; time < length; time += Clock.Delta)
            {
                SetMouth(Vector3.Lerp(from, to, time / length));
                yield return null;
            }
            SetMouth(to);
            if (left <= 0) yield break;

            var isSilent = voice is not null && !MwSoundManager.IsPlaySound(voice);
            // For a text of 4 letters left starts at 2: a mouth that rests closed opens, takes an
            // open shape again and goes to rest. With 6 letters it opens, closes, opens and rests.
            left = isSilent ? 0 : left - 1;
            // Worked out before shape changes, since only a mouth that has just closed lingers.
            var pause = shape == ClosedShape && !isSilent ? RandomUtils.Range(ShortestPause, LIPSYNC_CHANGE_TIME) : 0f;
            // A mouth that rests closed doesn't close just before.
            shape = shape == ClosedShape || left == 1 && RestMouth.X == 0f ? RandomOpenShape() : ClosedShape;
            (from, to) = (to, left == 0 ? RestMouth : MouthOf(shape, to.Z));
            length = RandomUtils.Range(QuickestChange, LIPSYNC_CHANGE_TIME);
            // Yields at least once even without a pause, so that the shape just reached is written
            // before the next movement.
            do yield return null;
            while ((pause -= Clock.Delta) > 0f);
        }
    }

    static int RandomOpenShape() => RandomUtils.Range(ClosedShape);

    static Vector3 MouthOf(int shape, float scale) => new(m_MouthForm[shape].Open, m_MouthForm[shape].Form, scale);

    void SetMouth(Vector3 mouth)
    {
        SetLipSyncOpenValue(mouth.X);
        SetLipSyncFormValue(mouth.Y);
        SetLipSyncScaleValue(mouth.Z);
    }

    void WriteMouth()
    {
        SetParameter(PARAM_MOUTH_OPEN_Y, mLipSyncInfo.OpenValue, mLipSyncInfo.Weight);
        SetParameter(PARAM_MOUTH_FORM, mLipSyncInfo.FormValue, mLipSyncInfo.FormWeight);
        SetParameter(PARAM_MOUTH_SCALING, mLipSyncInfo.ScaleValue, mLipSyncInfo.ScaleWeight);
    }
}
