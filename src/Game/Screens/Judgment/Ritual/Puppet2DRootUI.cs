/*
 * Shows one slayer's model through a camera of its own and turns a finger held on the mouth into
 * callbacks. CreateUI has to finish first, because the model, its controller and its camera are
 * set in its callback and the motion, lip and zoom methods use them unchecked. Between PlayTap and
 * StopTap, OnUpdate compares this frame's touch with the last and calls mTap, mLongPress or
 * mCancel. Zoom and SkipZoomOut both end in Frame, which keeps camera and model scale in step.
 */
namespace Velda.Judgment;

/// <summary>The face for one moment of the ritual.</summary>
public sealed record Puppet2DMotionSet
{
    [SceneField] public string MotionName { get; set; } = "";
    [SceneField] public string ExpressionName { get; set; } = "";
    [SceneField] public bool IsIdle { get; set; } = true;
}

/// <summary>The sleeping slayer of the ritual: framed closely, feels a hold on the mouth, opens the eyes and speaks.</summary>
public class Puppet2DRootUI : SceneComponent
{
    /// <summary>At this size of its camera a model shows in its own size.</summary>
    const float OwnSize = 2f;

    /// <summary>The first frame of a hold, and each later one, with its place in the world.</summary>
    public Action<Vector3>? mTap, mLongPress;

    /// <summary>The hold ended, or left the mouth.</summary>
    public Action? mCancel;

    [SceneField] Vector2 mZoomOutPos;
    [SceneField] float mZoomInScale = 1f, mZoomOutScale = OwnSize, mBlinkTimeSec = 1f;
    [SceneField] Ease mEaseType = Ease.InBack, mBlinkEaseType = Ease.Linear;
    [SceneField] JudgmentSettings mSettings = null!;

    /// <summary>The touch area is measured in its space.</summary>
    [SceneField] Transform mEffectRoot = null!;
    [SceneField] Puppet2DMotionSet mBreforeRevivalMotionSet = new(), mAfterRevivalMotionSet = new(), mResultMotionSet = new();
    [SceneField] int mSortOrder;

    /// <summary>
    /// Null until the model has loaded; CreateUI takes a set model as the sign that its work is
    /// done.
    /// </summary>
    Puppet2DModel? mModel;
    IPuppet2DController mController = null!;
    Camera mProjectionCamera = null!;
    Tween? mTweener;
    /// <summary>
    /// Place and half extents of the mouth, in mEffectRoot's space, as IsOnMouth compares them.
    /// </summary>
    Vector2 mZoomInPos, mMousePos, mMouseExtents;
    float mBlinkValue;
    bool mCanTap, mIsPress;

    /// <param name="pos">What the close-up looks at.</param>
    public void CreateUI(uint charaId, Vector2 pos, Action onCompleted)
    {
        // A repeated call keeps the first model and its framing, whatever slayer or position it
        // names.
        if (mModel != null)
        {
            onCompleted();
            return;
        }
        var setting = mSettings.GetRitualSetting(charaId);
        (mZoomInPos, mMousePos, mMouseExtents) = (pos, setting.Puppet2dMousePos.AsVector2(), new(setting.MouseWidth, setting.MouseHeight));
        Puppet2DCreater.SetCharacterModel(charaId, Node, isIdle: false, model =>
        {
            (mModel, mController) = (model, model.Controller);
            // Zoom below moves this camera, so it has to be found first.
            mProjectionCamera = model.GetComponent<Puppet2DRenderTextureSetter>()!.RenderCamera;
            model.Renderer.SortingOrder = mSortOrder;
            Zoom(0f);
            mController.SetBreathingType(Puppet2DBreathCurve.BreathType.NoBreath);
            onCompleted();
        }, hitAreaUpdate: true);
    }

    public void SetMotion(Puppet2DMotionSet motionSet)
    {
        mController.SetExpression(motionSet.ExpressionName);
        mController.SetEnableAngleMode(false);
    }

    /// <summary>
    /// An empty name means the set from the scene. Otherwise the expression is replaced in a copy,
    /// and the scene's set stays unchanged.
    /// </summary>
    public void SetMotionBreforeRevivalMotion(string name) =>
        SetMotion(name == "" ? mBreforeRevivalMotionSet : mBreforeRevivalMotionSet with { ExpressionName = name });

    /// <summary>Breath comes back, and the eyes open.</summary>
    public void SetMotionAfterRevivalMotion(Action onCompleted)
    {
        SetMotion(mAfterRevivalMotionSet);
        mController.SetBreathingType(Puppet2DBreathCurve.BreathType.Normal);
        mController.IsForceEyeBlink = true;
        // The controller calls this on its updates, and it writes the tween's current value to
        // both eyes. With a blink time of 1 second and linear easing, the eyes stand at 0.5 after
        // half a second.
        mController.mOnDoUpdate = () =>
        {
            mController.SetParameter("PARAM_EYE_L_OPEN", mBlinkValue);
            mController.SetParameter("PARAM_EYE_R_OPEN", mBlinkValue);
        };
        // At the end the hook is removed and the forced blink switched off before the result's
        // expression is set, so the eyes are no longer held at the tween's last value.
        Tween.Value(0f, 1f, mBlinkTimeSec, value => mBlinkValue = value).OwnedBy(this).With(mBlinkEaseType).OnComplete(() =>
        {
            (mController.mOnDoUpdate, mController.IsForceEyeBlink) = (null, false);
            SetMotionResultMotion();
            onCompleted();
        });
    }

    public void SetMotionResultMotion() => SetMotion(mResultMotionSet);

    public void StopMotion() => mController.StopMotion();

    /// <param name="textLength">0 closes the lips.</param>
    public void SetLipSync(int textLength)
    {
        if (textLength == 0) mController.CancelLipSync();
        else mController.StartLipSync(textLength);
    }

    public void SetVoiceLipSync(string voiceName) => mController.StartLipSyncVoice(voiceName);

    /// <summary>
    /// Jumps to the close-up first. A running zoom is killed, or two tweens would write the same
    /// frame.
    /// </summary>
    public void ZoomOut(float time, Action? onCompleted)
    {
        Zoom(0f);
        mTweener?.Kill();
        mTweener = Tween.Value(0f, 1f, time, Zoom).OwnedBy(this).With(mEaseType).OnComplete(() => onCompleted.Call());
    }

    public void SkipZoomOut(Vector3 pos) => Frame(mZoomOutPos + pos.AsVector2(), mZoomOutScale);

    public void PlayTap() => mCanTap = true;

    /// <summary>
    /// OnUpdate returns early from now on, so lifting the finger after this no longer calls
    /// mCancel.
    /// </summary>
    public void StopTap() => mCanTap = false;

    /// <summary>
    /// A finger that lands on the mouth gives mTap in its first frame and mLongPress in the
    /// following ones. When it lifts or slides off, mCancel comes once, since mIsPress is false by
    /// the next frame.
    /// </summary>
    protected override void OnUpdate()
    {
        if (!mCanTap) return;
        var wasPressed = mIsPress;
        // Just the first contact counts; further fingers are ignored.
        var place = Pointer.Contacts is [var finger, ..] ? finger.WorldPosition : (Vector3?)null;
        mIsPress = place is { } held && IsOnMouth(held);
        if (mIsPress) (wasPressed ? mLongPress : mTap).Call(place!.Value);
        else if (wasPressed) mCancel.Call();
    }

    protected override void OnDestroyed() => (mTap, mLongPress, mCancel) = (null, null, null);

    /// <summary>
    /// Both distances must be below the half extents. With 90 and 80, a touch 89 to the side and 79
    /// up is on the mouth, while one 90 to the side is not.
    /// </summary>
    bool IsOnMouth(Vector3 world) => Vector2.LessThanAll(Vector2.Abs(mEffectRoot.ToLocal(world).AsVector2() - mMousePos), mMouseExtents);

    /// <param name="share">0 is the close-up, 1 the standing figure.</param>
    void Zoom(float share) => Frame(Vector2.Lerp(mZoomInPos, mZoomOutPos, share), float.Lerp(mZoomInScale, mZoomOutScale, share));

    /// <summary>
    /// A smaller camera size means a larger model: size 1 gives 2 / 1, twice its own size, and size
    /// 2 gives exactly its own.
    /// </summary>
    void Frame(Vector2 middle, float size)
    {
        (mProjectionCamera.Transform.LocalPosition, mProjectionCamera.Size) = (new(middle, 0f), size);
        mModel!.ApplyRenderCameraInfo(OwnSize / size, new(middle, 0f));
    }
}
