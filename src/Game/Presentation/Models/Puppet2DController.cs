/*
 * Holds a model's motions, expressions, physics and pose and runs them in a fixed order each
 * frame. SetModel must come before Initialize, which works out the canvas matrix, hands the
 * controller to its owner and builds the hit areas. In Update the stages write parameters into the
 * model one after another, then the model is updated; Draw shows the result. StartMotion and
 * SetExpression feed two separate queues, and Update falls back to the idle motion when the motion
 * queue is finished. After ReleaseModel, Update and Draw do nothing.
 */
using static Velda.Puppet2DUtils;

namespace Velda;

/// <summary>Brings one model to life: plays its motions and expressions, lets it blink, breathe and speak, and draws it.</summary>
public sealed partial class Puppet2DController : IPuppet2DController
{
    /// <summary>A model that was hidden, or whose clock was set, goes on where it was.</summary>
    const long LongestStep = 250;

    readonly Dictionary<string, List<MotionInfo>> mMotionInfoList = [];
    readonly Dictionary<string, ExpressionCustom> mExpressionList = [];
    readonly PuppetBlink mEyeBlink = new();
    readonly PuppetMotionQueue mMotionController = new(), mExpressionController = new();
    PuppetModel? mModel;
    PuppetPhysics? mPhysics;
    PuppetPose? mPose;
    PuppetMotion? mCurrentMotion;
    IdlingMotionInfo? mIdlingMotionInfo;
    Puppet2DModel m_Owner = null!;
    Puppet2DTouchAngleManager? m_TouchAngleManager;

    /// <summary>From the canvas, y down, to the square from -1 to 1.</summary>
    Matrix3x2 mCanvasMatrix;
    string m_CurrentExpressionName = Puppet2DConst.Expression_Base;
    bool mIsMotionEndIdling = true, mIsUpdateAngle = true, m_HasUpdated;
    long m_LastTime;

    public bool IsEyeBlink { get; set; } = true;
    /// <summary>
    /// When set, the blink is interrupted in every Update, whatever IsEyeBlink says.
    /// </summary>
    public bool IsForceEyeBlink { get; set; }
    public Action? mOnDoUpdate { get; set; }

    /// <summary>What <see cref="Draw"/> draws into; none without a model.</summary>
    public DrawList? Picture => mModel?.Picture;

    public void SetModel(PuppetModel model) => mModel = model;
    public void SetPhysics(PuppetPhysics physics) => mPhysics = physics;
    public void SetPose(PuppetPose pose) => mPose = pose;
    public void SetTexture(int textureNo, Texture texture) => mModel?.SetTexture(textureNo, texture);
    public void ReleaseTexture(int textureNo) => mModel?.SetTexture(textureNo, null);

    public void AddMotionInfo(string name, MotionInfo info)
    {
        // The order of adding gives the number by which StartMotion finds a motion.
        mMotionInfoList.TryAdd(name, []);
        mMotionInfoList[name].Add(info);
    }

    /// <summary>
    /// The file's fades are noted here because SetExpression overwrites those on the expression
    /// itself. A name added twice throws.
    /// </summary>
    public void AddExpression(string name, PuppetExpression expression) =>
        mExpressionList.Add(name, new(expression, expression.FadeIn, expression.FadeOut));

    public IReadOnlyDictionary<string, List<MotionInfo>> GetMotionList() => mMotionInfoList;
    public IReadOnlyDictionary<string, ExpressionCustom> GetExpressionList() => mExpressionList;
    public IReadOnlyList<string> GetPartsDataList() => mModel?.Data.Parts ?? [];

    /// <summary>Without a model the owner never becomes ready.</summary>
    public void Initialize(Puppet2DModel owner)
    {
        if (mModel is null) return;
        m_BreathStartRandom = RandomUtils.Range(100);
        var half = Math.Max(mModel.Data.Canvas.X, mModel.Data.Canvas.Y) / 2f;
        // The longer side fills -1 to 1. On a canvas of 1000 by 2000 half is 1000: the point (0,
        // 0) goes to (-1, 1) and (1000, 2000) to (0, -1).
        mCanvasMatrix = new(1f / half, 0f, 0f, -1f / half, -1f, 1f);
        m_LastTime = PuppetClock.Milliseconds;
        m_Owner = owner;
        owner.TakeController(this);
        // Comes last, since it needs m_Owner and the canvas matrix.
        CreateHitAreas(mModel);
    }

    public void Update()
    {
        if (mModel is not { } model) return;
        // After 2000 ms without an update the step is 0.25 s; a clock set back gives 0.
        var seconds = Math.Clamp(PuppetClock.Milliseconds - m_LastTime, 0, LongestStep) / 1000f;
        m_LastTime = PuppetClock.Milliseconds;

        model.LoadParameters();
        var isMoved = mMotionController.Update(model, seconds);
        // Without a moving motion the model blinks even if IsEyeBlink is off.
        if ((IsEyeBlink || !isMoved) && !IsForceEyeBlink) mEyeBlink.Update(model, seconds);
        else mEyeBlink.Interrupt(model);
        // Only motion and blink are saved. What follows is laid on top for this frame and dropped
        // by the next LoadParameters, so added values don't pile up.
        model.SaveParameters();

        mExpressionController.Update(model, seconds);
        UpdateBreath();
        mPhysics?.Update(model, seconds);
        if (mIsUpdateLipsync) UpdateLipSync();
        mPose?.Update(model, seconds);
        if (m_TouchAngleManager != null && mIsUpdateAngle) m_TouchAngleManager.AngleUpdate();
        // Listeners come after the other stages, so that their parameters have the last word
        // before the model is updated.
        mOnDoUpdate.Call();
        model.Update();

        if (mMotionController.IsFinished && mIsMotionEndIdling) StartIdling();
        // The first pass fits the boxes in any case: those made in Initialize were measured before
        // this controller had updated the model.
        if (mIsUpdateHitArea || !m_HasUpdated) FitHitAreas();
        PlaceEffects();
        m_HasUpdated = true;
    }

    public void Draw()
    {
        if (m_HasUpdated) mModel?.Draw(mCanvasMatrix * m_Owner.ToStage);
    }

    public float GetParameter(string id) => mModel?.GetParameter(id) ?? 0f;
    public void SetParameter(string id, float value, float weight = 1f) => mModel?.SetParameter(id, value, weight);
    public void AddParameter(string id, float value, float weight = 1f) => mModel?.AddParameter(id, value, weight);
    public void MultiplyParameter(string id, float value, float weight = 1f) => mModel?.MultiplyParameter(id, value, weight);
    public int GetRenderMode() => mModel?.RenderMode ?? 0;
    public float GetPartsOpacity(string partsID) => mModel?.GetOpacity(partsID) ?? 0f;
    public void SetPartsOpacity(string partsID, float opacity) => mModel?.SetOpacity(partsID, opacity);

    public void StartMotion(string name, int number, int priority, int fadeInTime = OwnFade, int fadeOutTime = OwnFade)
    {
        // An unknown name or number leaves the playing motion alone.
        if (mMotionInfoList.GetValueOrDefault(name)?.ElementAtOrDefault(number) is not { } info) return;
        // An interrupting motion takes the reservation by force; others give way when the queue
        // refuses theirs.
        if (priority == INTERRUPT_MOTION_PRIORITY) mMotionController.ReservedPriority = priority;
        else if (!mMotionController.Reserve(priority)) return;
        mCurrentMotion = info.mMotion;
        mCurrentMotion.FadeIn = fadeInTime == OwnFade ? info.mFadeInTime : fadeInTime;
        mCurrentMotion.FadeOut = fadeOutTime == OwnFade ? info.mFadeOutTime : fadeOutTime;
        mMotionController.Start(mCurrentMotion, priority);
        // Blinking and touch angles go with the idle motion only, so each start overwrites what
        // IsEyeBlink and SetUpdateAngleMode were given before.
        IsEyeBlink = mIsUpdateAngle = name == Puppet2DConst.Motion_Idle;
    }

    public void StopMotion() => mMotionController.StopAll();
    public void SetIdlingMotion(string name, int number, string baseExpression) => mIdlingMotionInfo = new(name, number, baseExpression);
    public void SetIsMotionEndIdling(bool isIdling) => mIsMotionEndIdling = isIdling;
    /// <summary>
    /// Acts on the motion started last, even when it has ended.
    /// </summary>
    public void SetLoopToCurrentMotion(bool isLoop) => mCurrentMotion?.IsLooping = isLoop;
    public void SetFadeInTimeToCurrentMotion(int time) => mCurrentMotion?.FadeIn = time;
    public void SetFadeOutTimeToCurrentMotion(int time) => mCurrentMotion?.FadeOut = time;

    public void SetExpression(string name, int fadein = OwnFade, int fadeout = OwnFade)
    {
        if (!mExpressionList.TryGetValue(name, out var entry)) return;
        entry.m_Expression.FadeIn = fadein == OwnFade ? entry.m_FadeIn : fadein;
        entry.m_Expression.FadeOut = fadeout == OwnFade ? entry.m_FadeOut : fadeout;
        mExpressionController.Start(entry.m_Expression);
        // RestMouth reads this name, so the lips come to rest on the new face.
        m_CurrentExpressionName = name;
    }

    /// <summary>
    /// The name of the expression stays, and with it the mouth on which speech comes to rest.
    /// </summary>
    public void StopExpression() => mExpressionController.StopAll();

    public void SetEyeBlinkInterval(int intervalOfMsec) => mEyeBlink.Interval = intervalOfMsec;

    public void SetEyeBlinkMotionTime(int closingTimeOfMsec, int closedTimeOfMsec, int openingTimeOfMsec) =>
        (mEyeBlink.ClosingTime, mEyeBlink.ClosedTime, mEyeBlink.OpeningTime) = (closingTimeOfMsec, closedTimeOfMsec, openingTimeOfMsec);

    public void SetAngleManager(Puppet2DTouchAngleManager? mng) => m_TouchAngleManager = mng;
    public void SetUpdateAngleMode(bool isAngle) => mIsUpdateAngle = isAngle;

    public void SetEnableAngleMode(bool isAngle)
    {
        // Without a manager the setting is lost, so SetAngleManager has to come first.
        if (m_TouchAngleManager == null) return;
        m_TouchAngleManager.IsEnableAngleMode = isAngle;
        if (!isAngle) m_TouchAngleManager.ResetAngle();
    }

    public void SetAngleDisableMyCollider(bool disable)
    {
        if (m_TouchAngleManager != null) m_TouchAngleManager.IsDisableMyCollider = disable;
    }

    public void PartsDataListLog()
    {
        foreach (var part in GetPartsDataList()) Log.Info($"{part} : {GetPartsOpacity(part)}");
    }

    public void DrawIDListLog()
    {
        foreach (var drawing in mModel?.Data.Drawings ?? []) Log.Info(drawing.Id);
    }

    public void ReleaseModel()
    {
        mModel?.Release();
        DestroyEffects();
        (mModel, m_TouchAngleManager, mOnDoUpdate, mOnCollide, mOnSwipeCollide) = (null, null, null, null, null);
    }

    void StartIdling()
    {
        if (mIdlingMotionInfo is not { } idle) return;
        StartMotion(idle.mName, idle.mNumber, PLAYING_IDLING_PRIORITY);
        // Follows even if the motion was refused or isn't in the list.
        SetExpression(idle.mExpressionName);
    }

    /// <summary>An expression with the fades that its file gave it.</summary>
    public sealed record ExpressionCustom(PuppetExpression m_Expression, int m_FadeIn, int m_FadeOut);

    sealed record IdlingMotionInfo(string mName, int mNumber, string mExpressionName);
}
