/*
 * Moves and zooms the race camera, either by following a target or by one running action. Begin
 * starts each zoom or move: it calls TweenKill, which ends both the following and the previous
 * action, and stores the new tween in mAction. Following resumes only through StartRaceCamera,
 * ChangeFocusTargetMode, ResetFollowCamera or IsFollow. OnLateUpdate takes the following step and
 * then reports a changed X through CameraMoveCallback, whichever way the camera was moved. Shakes
 * of the parent node run apart from all this.
 */
namespace Velda.Race;

/// <summary>The camera on the course. It follows the player's runner; any zoom or move ends that, until its caller restores it.</summary>
public class VeldaRaceCamera : CachableSceneComponent
{
    const int ShakeVibrations = 500;
    const float ShakeRandomness = 90f;

    [SceneField] TweenBehaviour mShaker = null!;
    [SceneField] TweenBehaviour mRootShaker = null!;

    /// <summary>Shaking this node leaves the camera free to follow.</summary>
    [SceneField] Transform mParentTrans = null!;
    /// <summary>
    /// Divides in SmoothDamp, so it must stay above 0; smaller values follow more tightly.
    /// </summary>
    [SceneField] float mSmoothTime = 0.1f;
    [SceneField] float mMaxSpeed = 2f;

    Transform? mTarget;
    Tween? mAction;

    /// <summary>Where it stands while a boss is fought.</summary>
    Vector3? mBossView;
    bool mIsFocus;
    /// <summary>
    /// Remembered apart from mAction, so that it also holds actions begun during the pause.
    /// </summary>
    bool mIsPause;
    float mStageLimitPosX = 10000f;
    float mPrevPositionX;
    Vector3 mFocusOffset;
    /// <summary>
    /// The spring's velocity, carried from one frame to the next.
    /// </summary>
    Vector3 mTraceVec;

    /// <summary>Tells the new place in every frame in which the camera has moved along the course.</summary>
    public event Action<Vector3>? CameraMoveCallback;

    [SceneField] public Camera InGameCamera { get; private set; } = null!;
    public Vector3 Position => Transform.LocalPosition;
    public Vector3 FollowOffset { get; set; }
    public bool IsFollow { get; set; }

    static RaceSettings Settings => RaceConfigDataManager.RaceSettings;

    /// <summary>Nearer than it follows a runner.</summary>
    public bool IsZoomedIn => GetCurrentZoomVal() < Settings.DefaultCameraSize - Settings.ZoomUpdateDiff;

    public float GetCurrentZoomVal() => InGameCamera.Size;
    public void SetZoomVal(float val) => InGameCamera.Size = val;
    /// <summary>
    /// Must not be negative: it is the upper bound of a clamp that starts at 0, and Math.Clamp
    /// throws when the bounds cross.
    /// </summary>
    public void SetStageLimit(float limit) => mStageLimitPosX = limit;
    /// <summary>
    /// Sets the place as given, without the limits of OnCourse.
    /// </summary>
    public void SetCameraPosition(Vector3 position) => Transform.LocalPosition = position;

    /// <summary>
    /// Takes only X from the target, so the view keeps its height when the runner changes lanes. A
    /// target must have been set.
    /// </summary>
    public Vector3 GetFollowTargetPos() => OnCourse(mTarget!.LocalPosition.X + FollowOffset.X, Settings.DefaultCameraPosY);

    public void StartRaceCamera(Transform? target)
    {
        // Comes before the null check, so a null target still stops the camera, and before
        // IsFollow is set, which it would clear.
        TweenKill();
        if (target == null) return;
        mTarget = target;
        SetCameraPosition(GetFollowTargetPos());
        IsFollow = true;
    }

    public void ChangeFollowTarget(Transform? target)
    {
        // The camera is not moved here; if it is following, it glides over to the new target.
        if (target != null) mTarget = target;
    }

    public void ResetFollowCamera() => ChangeFocusTargetMode(false, mFocusOffset);

    /// <param name="flg">Follows the target's height too.</param>
    public void ChangeFocusTargetMode(bool flg, Vector3 offset)
    {
        TweenKill();
        (IsFollow, mIsFocus, mFocusOffset) = (true, flg, offset);
    }

    public void OnZoom(float zoomVal, float time, Action? onCompleted = null, Action? onKilled = null) =>
        Begin(() => ZoomTween(zoomVal, time), onCompleted, onKilled);

    public void OnZoomIn(float time, Action? onCompleted = null, Action? onKilled = null) =>
        OnZoom(Settings.MinCameraSize, time, onCompleted, onKilled);

    public void OnZoomOut(float time, Action? onCompleted = null, Action? onKilled = null) =>
        OnZoom(Settings.MaxCameraSize, time, onCompleted, onKilled);

    public void OnZoomReset(float time, Action? onCompleted = null, Action? onKilled = null) =>
        OnZoom(Settings.DefaultCameraSize, time, onCompleted, onKilled);

    public void OnMove(Vector3 targetPos, float time, Action? onCompleted = null, Action? onKilled = null) =>
        Begin(() => MoveTween(targetPos, time), onCompleted, onKilled);

    /// <summary>
    /// Join runs the move alongside the zoom, so both take the same time.
    /// </summary>
    public void OnZoomAndPosition(float zoomVal, Vector3 targetPos, float time, Action? onCompleted = null, Action? onKilled = null) =>
        Begin(() => new Sequence().Append(ZoomTween(zoomVal, time)).Join(MoveTween(targetPos, time)), onCompleted, onKilled);

    /// <summary>
    /// Aims at the target itself, without FollowOffset.
    /// </summary>
    public void OnTargetZoomAndPosition(float zoomVal, float time, Action? onCompleted = null, Action? onKilled = null) =>
        OnZoomAndPosition(zoomVal, mTarget!.LocalPosition, time, onCompleted, onKilled);

    /// <summary>
    /// The goal is fixed when the action begins; what the runner covers meanwhile is left for the
    /// following to catch up.
    /// </summary>
    public void OnResetZoomAndPosition(float zoomVal, float time, Action? onCompleted = null, Action? onKilled = null) =>
        OnZoomAndPosition(zoomVal, GetFollowTargetPos(), time, onCompleted, onKilled);

    /// <summary>Goes back to the runner at the usual size, and follows it again; before a boss it shows both, and stands still.</summary>
    public void ReturnToRunner(float time)
    {
        // Once GoToBoss has set a view, this returns to it and does not resume following.
        if (mBossView is { } view) OnZoomAndPosition(Settings.BossDefaultZoom, view, time);
        else OnResetZoomAndPosition(Settings.DefaultCameraSize, time, ResetFollowCamera);
    }

    /// <param name="endPos">The runner's place in the fight.</param>
    public void GoToBoss(Vector3 endPos, float zTime, float pTime, Action? onCompleted = null)
    {
        var view = endPos + Vector3.UnitX * Settings.BossDefaultFollowOffset.X;
        // Stored before the action starts, so a ReturnToRunner that interrupts it already heads
        // for the boss view.
        mBossView = view;
        OnZoomToPosition(Settings.BossDefaultZoom, view, zTime, pTime, onCompleted);
    }

    /// <summary>
    /// One after the other: a zTime of 0.5 and a pTime of 1 take 1.5 in all. OnPositionToZoom does
    /// the same in reverse order.
    /// </summary>
    public void OnZoomToPosition(
        float zoomVal, Vector3 targetPos, float zTime, float pTime, Action? onCompleted = null, Action? onKilled = null) =>
        Begin(() => new Sequence().Append(ZoomTween(zoomVal, zTime)).Append(MoveTween(targetPos, pTime)), onCompleted, onKilled);

    public void OnPositionToZoom(
        float zoomVal, Vector3 targetPos, float zTime, float pTime, Action? onCompleted = null, Action? onKilled = null) =>
        Begin(() => new Sequence().Append(MoveTween(targetPos, pTime)).Append(ZoomTween(zoomVal, zTime)), onCompleted, onKilled);

    public void OnShakeCamera(Action? onCompleted = null)
    {
        // The shake writes the camera's own position, as following and moves do, so these must end
        // first; the caller has to resume following.
        TweenKill();
        Shake(mShaker, Transform, onCompleted);
    }

    public void OnParentShakeCamera(Action? onCompleted = null) => Shake(mRootShaker, mParentTrans, () =>
    {
        mParentTrans.ResetLocalPosition();
        onCompleted.Call();
    });

    public void CallParentShakeCamera(float x_val, float y_val, float duration)
    {
        // Ends an earlier shake and centres the node, so that the new one does not start from a
        // displaced place.
        EndParentShakeCamera();
        // Not kept in mAction, so neither TweenKill nor Pause reaches it.
        Tween.Shake(mParentTrans, duration, new(x_val, y_val, 0f), ShakeVibrations, ShakeRandomness);
    }

    public void EndParentShakeCamera()
    {
        Tween.KillAll(mParentTrans);
        mParentTrans.ResetLocalPosition();
    }

    /// <summary>Ends the following, and the running action without its completion.</summary>
    public void TweenKill()
    {
        // The fields are cleared before Kill, because the action's onKilled may start a new action
        // or following, which clearing afterwards would wipe out.
        var action = mAction;
        (IsFollow, mTraceVec, mAction) = (false, Vector3.Zero, null);
        action?.Kill();
    }

    public void OnTweenKill() => TweenKill();

    public void DisableCamera()
    {
        TweenKill();
        Enabled = false;
    }

    public void Pause() => SetPause(mIsPause = true);
    public void Play() => SetPause(mIsPause = false);
    /// <summary>
    /// Puts the action back to the remembered state after SetPause was used to override it.
    /// </summary>
    public void CheckPause() => SetPause(mIsPause);

    /// <summary>Holds or releases the running action only.</summary>
    public void SetPause(bool flg) => mAction?.IsPaused = flg;

    protected override void OnWake()
    {
        FollowOffset = Settings.FollowOffset;
        SetZoomVal(Settings.DefaultCameraSize);
    }

    protected override void OnLateUpdate()
    {
        if (mTarget != null && IsFollow && !mIsPause) UpdateFollow(mTarget.LocalPosition);
        // Compares X only: zooms and changes of height are not reported.
        if (Position.X != mPrevPositionX) CameraMoveCallback?.Invoke(Position);
        mPrevPositionX = Position.X;
    }

    protected override void OnDestroyed()
    {
        TweenKill();
        CameraMoveCallback = null;
    }

    void UpdateFollow(Vector3 target)
    {
        // In focus the height is clamped before the offset is added: with a maximum of 3, a target
        // at 5 and an offset of 0.5 the goal is 3.5.
        var goal = mIsFocus ? OnCourse(target.X + mFocusOffset.X, ClampHeight(target.Y) + mFocusOffset.Y) : GetFollowTargetPos();
        // Race time is preferred, so the camera keeps pace with the race when that runs at another
        // speed than the clock.
        var seconds = RaceTimeManager.Exists ? RaceTimeManager.Delta : Clock.Delta;
        // Z jumps to its goal at once and leaves the spring only X and Y.
        if (seconds > 0f) SetCameraPosition(SmoothDamp(Position with { Z = goal.Z }, goal, seconds));
    }

    /// <summary>A step of a critically damped spring, which never passes its goal.</summary>
    Vector3 SmoothDamp(Vector3 from, Vector3 goal, float seconds)
    {
        var stiffness = 2f / mSmoothTime;
        var (gap, widest) = (from - goal, mMaxSpeed * mSmoothTime);
        // Limits the pull of a distant goal: with the defaults, a gap longer than 2 * 0.1 = 0.2 is
        // cut to 0.2, which bounds the speed.
        if (gap.Length() > widest) gap *= widest / gap.Length();
        var (pull, decay) = ((mTraceVec + stiffness * gap) * seconds, MathF.Exp(-stiffness * seconds));
        mTraceVec = (mTraceVec - stiffness * pull) * decay;
        // From rest at 0 with the goal at 1 and a step of 0.02: stiffness 20, gap -0.2, pull
        // -0.08, decay 0.67, so next is 0.2 - 0.28 * 0.67, about 0.012.
        var next = from - gap + (gap + pull) * decay;
        // A positive product means that the step went past the goal: from 0 to goal 1, a next of
        // 1.1 gives 0.1 and is replaced by the goal.
        if (Vector3.Dot(goal - from, next - goal) <= 0f) return next;
        // Leftover velocity would carry the camera past the goal in the next frame.
        mTraceVec = Vector3.Zero;
        return goal;
    }

    void Begin(Func<Tween> make, Action? onCompleted, Action? onKilled)
    {
        // Runs before make, so the new tween starts from the size and place that the old action,
        // or its onKilled, left behind.
        TweenKill();
        mAction = make().OwnedBy(this).OnComplete(onCompleted.Call).OnKill(onKilled.Call);
        // An action begun during a pause is held at once.
        CheckPause();
    }

    Tween ZoomTween(float zoomVal, float time) => Tween.Value(GetCurrentZoomVal(), zoomVal, time, SetZoomVal).With(Ease.OutQuad);
    Tween MoveTween(Vector3 to, float time) => Tween.Move(Transform, OnCourse(to.X, ClampHeight(to.Y)), time);

    /// <summary>
    /// All follow goals and moves pass here, which keeps them between the start and the stage limit
    /// and at the fixed camera depth.
    /// </summary>
    Vector3 OnCourse(float x, float y) => new(Math.Clamp(x, 0f, mStageLimitPosX), y, Settings.CameraZvalue);
    static float ClampHeight(float y) => Math.Clamp(y, Settings.MinCameraPosY, Settings.MaxCameraPosY);

    static void Shake(TweenBehaviour shaker, Transform node, Action? onCompleted)
    {
        var start = node.LocalPosition;
        // The height is added to the starting place each time, not to the last one, so the offsets
        // do not pile up.
        shaker.mOnUpdate = height => node.LocalPosition = start + Vector3.UnitY * height;
        shaker.mOnCompleted = onCompleted;
        shaker.Play();
    }
}
