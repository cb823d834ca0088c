using System.Collections;

namespace Velda.Race;

/// <summary>Base of the frames that slide in, stay a moment, and go. Hidden, one is free again.</summary>
public abstract class AnnounceBaseUI : SceneComponent
{
    public const string FRAME_IN_NAME = "Frame_In";
    public const string FRAME_OUT_NAME = "Frame_Out";

    [SceneField] Animator mAnimator = null!;

    /// <summary>How long it stays.</summary>
    [SceneField] float mFrameOutTime = 1f;
    bool mIsFrameOut;
    Routine? mActiveRoutine;

    /// <summary>It is going, or gone.</summary>
    public bool IsFrameOut => mIsFrameOut || !IsRunning;

    public void FrameIn(Action? onEnded)
    {
        mIsFrameOut = false;
        Run(Stay(onEnded));
    }

    /// <summary>It stays until it is told to go.</summary>
    public void OnlyFrameIn()
    {
        mIsFrameOut = false;
        mAnimator.Play(FRAME_IN_NAME);
    }

    public void FrameOut(Action? onEnded)
    {
        if (IsFrameOut) return;
        mIsFrameOut = true;
        PlayAnimation(FRAME_OUT_NAME, onEnded);
    }

    /// <summary>Hides after it.</summary>
    public void PlayAnimation(string animName, Action? onEnded) => Run(PlayLast(animName, onEnded));

    public void AllReset()
    {
        mActiveRoutine = null;
        Node.SetActive(false);
    }

    /// <summary>Its routine ended when the display above it was hidden: it would stay for good.</summary>
    protected override void OnLateUpdate()
    {
        if (mActiveRoutine is { IsEnded: true }) AllReset();
    }

    void Run(IEnumerator steps)
    {
        mActiveRoutine?.Stop();
        if (IsRunning) mActiveRoutine = StartRoutine(steps);
        else AllReset();
    }

    IEnumerator Stay(Action? onEnded)
    {
        yield return mAnimator.PlayThrough(FRAME_IN_NAME);
        yield return Wait.Seconds(mFrameOutTime);
        mIsFrameOut = true;
        yield return PlayLast(FRAME_OUT_NAME, onEnded);
    }

    IEnumerator PlayLast(string state, Action? onEnded)
    {
        yield return mAnimator.PlayThrough(state);
        onEnded.Call();
        AllReset();
    }
}
