namespace Velda.Race;

/// <summary>What the clips of a special skill ask of the battle.</summary>
public interface ISkillStage
{
    void OnHit(bool isLast);

    void OnSelfDamage(bool enabledDamageMotion);

    void OnTargetEffect();

    /// <summary>The user is to stand where the stage does.</summary>
    void OnMoveChara();

    void OnChangeTimeScale(float timeScale);

    void OnUpdateCamera(Vector2 offset, float scale);
}

/// <summary>Plays the acts of a special skill, and passes on what their clips call. Each clip ends with "OnCompleted".</summary>
/// <remarks>
/// The node "CameraController" leads the camera: x and y are an offset, z the zoom. "SuccessCameraPos" and "EndCameraPos" say in
/// the same way where it goes between the acts.
/// </remarks>
public sealed class ActiveSkillAnimator : CachableSceneComponent
{
    public const string STATE_READY = "ready";
    public const string STATE_SUCCESS = "success";
    public const string STATE_SUCCESS_SMALL = "success_small";
    public const string STATE_FAILED = "failed";
    public const string STATE_END = "end";

    /// <summary>The jolts that "OnMoveCamera" may name.</summary>
    [SceneField] ActiveSkillCameraSettings[] mCameraSettings = [];
    Animator mAnimator = null!;
    Transform? mCameraController;
    Tween? mTweener;
    Vector2 mCameraOfs;
    bool mIsSkipEndState;
    int mHitsLeft;
    Action? mCompleted;

    public ISkillStage? Stage { get; set; }
    public Vector3? SuccessCameraOffset => Transform.Find("SuccessCameraPos")?.LocalPosition;
    public Vector3? EndCameraOffset => Transform.Find("EndCameraPos")?.LocalPosition;

    /// <param name="onBegun">As in the other acts: not called when the act is left out.</param>
    public void PlayReadyState(Action onBegun, Action onCompleted) => PlayState(STATE_READY, onBegun, onCompleted);

    /// <param name="index">Which branch of the skill was taken.</param>
    public void PlaySuccessState(int index, int loopCount, CHARA_SIZE_TYPE sizeType, Action onBegun, Action onCompleted)
    {
        string[] choices = [sizeType == CHARA_SIZE_TYPE.SIZE_S ? STATE_SUCCESS_SMALL : "", STATE_SUCCESS + index];
        var state = Array.Find(choices, choice => mAnimator.HasState(choice)) ?? STATE_SUCCESS;
        mHitsLeft =
            loopCount * (mAnimator.Graph!.Layers[0].Find(state)?.Clip.Events.Count(static call => call.Method == nameof(OnHit)) ?? 0);

        var rounds = new SingleTask();
        for (var i = 0; i < loopCount; i++) rounds.Add(ended => PlayState(state, onBegun, ended));
        rounds.Play(onCompleted);
    }

    public void PlayFailedState(Action onBegun, Action onCompleted) =>
        PlayState(mAnimator.HasState(STATE_FAILED) ? STATE_FAILED : STATE_SUCCESS, onBegun, onCompleted);

    public void PlayEndState(Action onBegun, Action onCompleted)
    {
        var state = mIsSkipEndState ? "" : STATE_END;
        mIsSkipEndState = false;
        PlayState(state, onBegun, onCompleted);
    }

    public void OnHit() => Stage?.OnHit(--mHitsLeft == 0);

    public void OnSelfDamage(int enabledDamageMotion) => Stage?.OnSelfDamage(enabledDamageMotion != 0);

    public void OnTargetEffect() => Stage?.OnTargetEffect();

    public void OnMoveChara() => Stage?.OnMoveChara();

    public void OnChangeTimeScale(float timeScale) => Stage?.OnChangeTimeScale(timeScale);

    public void OnSkipEndState() => mIsSkipEndState = true;

    public void OnPlaySound(string cueName) => MwSoundManager.PlaySound(cueName);

    public void OnMoveCamera(string name)
    {
        if (Array.Find(mCameraSettings, settings => settings.Name == name) is not { } jolt) return;
        mTweener?.Kill();
        mTweener = jolt.Play(this, share => mCameraOfs = jolt.At(share)).OnComplete(() => mCameraOfs = Vector2.Zero);
    }

    public void OnCompleted()
    {
        var completed = mCompleted;
        mCompleted = null;
        completed.Call();
    }

    protected override void OnWake() => (mAnimator, mCameraController) = (GetComponent<Animator>()!, Transform.Find("CameraController"));

    protected override void OnLateUpdate()
    {
        if (mCompleted != null && mCameraController != null)
            Stage?.OnUpdateCamera(mCameraController.LocalPosition.AsVector2() + mCameraOfs, mCameraController.LocalPosition.Z);
    }

    void PlayState(string state, Action onBegun, Action onCompleted)
    {
        if (!mAnimator.HasState(state))
        {
            onCompleted();
            return;
        }
        onBegun();
        mCompleted = onCompleted;
        mAnimator.Play(state);
    }
}
