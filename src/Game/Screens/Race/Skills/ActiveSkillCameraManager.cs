namespace Velda.Race;

/// <summary>Borrows the camera for a special skill, and brings it back to where it was.</summary>
public sealed class ActiveSkillCameraManager : CachableSceneComponent
{
    public const float MAX_VIEW_SIZE = 8f;

    /// <summary>If the scene names none, the one that shows the fighters.</summary>
    [SceneField] Camera? mCamera;
    [SceneField] float mFocusTimeSec = 0.3f;
    [SceneField] Ease mFocusEaseType = Ease.InCubic;
    [SceneField] float mFocusOrthoGraphicSize = 3f;

    /// <summary>From a fighter's feet to the middle of the picture.</summary>
    [SceneField] Vector2 mFocusCameraOfsPos = new(0f, 0.8f);
    [SceneField] float mMoveTimeSec = 0.4f;
    [SceneField] Ease mMoveEaseType = Ease.InCubic;

    /// <summary>The size for a group that fills the whole range.</summary>
    [SceneField] float mMaxOrthoGraphicSize = 6f;
    [SceneField] float mCameraRange = 5f;
    Tween? mTweener;
    Tween? mHitTweener;
    Vector2 mPrevPos;
    float mPrevOrthoGraphicSize;

    /// <summary>What the offsets of an animation are counted from.</summary>
    Vector2 mTargetPos;
    Vector2 mHitOfsPos;

    public Vector2 CameraPos => mCamera == null ? default : mCamera.Transform.Position.AsVector2();

    /// <summary>The zoom of the focus; where the camera stood farther back, as before a boss, so does the focus.</summary>
    public float DefaultOrthoGraphicScale => mFocusOrthoGraphicSize / RaceSettings.Current.DefaultCameraSize;

    public void SetStartPosition()
    {
        if (mCamera == null) mCamera = Camera.ThatShows(RaceLayers.Fighters);
        (mPrevPos, mPrevOrthoGraphicSize) = (CameraPos, mCamera == null ? 1f : mCamera.Size);
    }

    public void PlayFocus(Vector2 targetPos, Action onCompleted)
    {
        mTargetPos = targetPos + mFocusCameraOfsPos;
        Play(mTargetPos, mPrevOrthoGraphicSize * DefaultOrthoGraphicScale, mFocusTimeSec, mFocusEaseType, onCompleted);
    }

    public void PlayMove(Vector2 targetPos, Vector2 ofsPos, float scale, Action onCompleted)
    {
        mTargetPos = targetPos + mFocusCameraOfsPos;
        Play(mTargetPos + ofsPos, mPrevOrthoGraphicSize * scale, mMoveTimeSec, mMoveEaseType, onCompleted);
    }

    /// <summary>Frames the first target and those near it, unless they are far away.</summary>
    public void PlayMove(SkillTargetData[] targets, Vector2 ofsPos, Action onCompleted)
    {
        var first = targets[0].Position;
        var near = targets.Select(target => target.Position.X - first.X).Where(distance => MathF.Abs(distance) <= mCameraRange).ToArray();
        var middle = first + new Vector2(near.Average(), 0f);
        if (mCamera == null || MathF.Abs(CameraPos.X - middle.X) > mCameraRange)
        {
            onCompleted();
            return;
        }
        mTargetPos = middle;
        var size = float.Lerp(mCamera.Size, mMaxOrthoGraphicSize, near.Max(MathF.Abs) / mCameraRange);
        Play(middle + ofsPos, size, mMoveTimeSec, mMoveEaseType, onCompleted);
    }

    /// <param name="scale">Of the size before the skill.</param>
    public void SetMove(Vector2 ofsPos, float scale) => Show(mTargetPos + ofsPos + mHitOfsPos, mPrevOrthoGraphicSize * scale);

    public void PlayHitMove(ActiveSkillCameraSettings? jolt)
    {
        if (jolt == null) return;
        mHitTweener?.Kill();
        mHitTweener = jolt.Play(this, share => mHitOfsPos = jolt.At(1f - share)).OnComplete(() => mHitOfsPos = Vector2.Zero);
    }

    public void PlayEnd(Action onCompleted) => Play(mPrevPos, mPrevOrthoGraphicSize, mMoveTimeSec, mMoveEaseType, onCompleted);

    public void Pause() => mTweener?.IsPaused = true;

    public void Resume() => mTweener?.IsPaused = false;

    void Play(Vector2 to, float toSize, float seconds, Ease ease, Action onCompleted)
    {
        if (mCamera == null)
        {
            onCompleted();
            return;
        }
        var (from, fromSize) = (CameraPos, mCamera.Size);
        mTweener?.Kill();
        mTweener = Tween.Value(0f, 1f, seconds, share => Show(Vector2.Lerp(from, to, share), float.Lerp(fromSize, toSize, share)))
            .With(ease).OwnedBy(this).OnComplete(onCompleted);
    }

    void Show(Vector2 position, float size)
    {
        if (mCamera == null) return;
        mCamera.Transform.Position = new Vector3(position, mCamera.Transform.Position.Z);
        mCamera.Size = Math.Clamp(size, 0f, MAX_VIEW_SIZE);
    }
}
