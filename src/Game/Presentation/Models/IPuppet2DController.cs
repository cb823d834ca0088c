namespace Velda;

/// <summary>What screens do with a model. Times are milliseconds; a fade of -1 is the one that the model's files give.</summary>
public interface IPuppet2DController
{
    /// <summary>A hit area was tapped: its drawing, its name, and the place on the screen.</summary>
    event Action<string, string, Vector3>? mOnCollide;
    event Action<string, string, Vector3, Puppet2DInputManager.InputSwipeStatus>? mOnSwipeCollide;

    /// <summary>It blinks although a motion plays.</summary>
    bool IsEyeBlink { get; set; }

    /// <summary>Somebody else moves the lids: it doesn't blink by itself.</summary>
    bool IsForceEyeBlink { get; set; }

    /// <summary>Runs in each update after everything else has set the parameters.</summary>
    Action? mOnDoUpdate { get; set; }

    void Initialize(Puppet2DModel owner);
    void Update();
    void Draw();

    float GetParameter(string id);
    void SetParameter(string id, float value, float weight = 1f);
    void AddParameter(string id, float value, float weight = 1f);
    void MultiplyParameter(string id, float value, float weight = 1f);
    int GetRenderMode();

    void StartMotion(string name, int number, int priority, int fadeInTime = -1, int fadeOutTime = -1);
    void StopMotion();
    void SetIdlingMotion(string name, int number, string baseExpression);
    void SetLoopToCurrentMotion(bool isLoop);
    void SetFadeInTimeToCurrentMotion(int time);
    void SetFadeOutTimeToCurrentMotion(int time);

    void SetExpression(string name, int fadein = -1, int fadeout = -1);
    void StopExpression();

    void SetBreathingType(Puppet2DBreathCurve.BreathType type);
    void SetBreathingCurve(Puppet2DBreathCurve? curve);
    void SetEyeBlinkInterval(int intervalOfMsec);
    void SetEyeBlinkMotionTime(int closingTimeOfMsec, int closedTimeOfMsec, int openingTimeOfMsec);
    void SetEnableBreath(bool enable);

    void SetLipSyncOpenValue(float value);
    void SetLipSyncWeight(float weight);
    void SetLipSyncFormValue(float value);
    void SetLipSyncFormWeight(float weight);

    void SetIsUpdateHitArea(bool isUpdate);
    void SetHitAreaActive(bool isActive);
    void SetIsUpdateLipsync(bool isUpdate);
    void SetIsMotionEndIdling(bool isIdling);

    void SetAngleManager(Puppet2DTouchAngleManager? mng);
    void SetEnableAngleMode(bool isAngle);
    void SetUpdateAngleMode(bool isAngle);
    void SetAngleDisableMyCollider(bool disable);

    void StartLipSync(int textLength);
    void StartLipSyncVoice(string voicename);
    void CancelLipSync();

    void SetEffectAlpha(float alpha);
}
