namespace Velda.Race;

/// <summary>
/// Base of what is hidden until it plays, and has played when its animator leaves a state with an <see cref="AnimatorCallbackBehaviour"/>.
/// </summary>
public abstract class AnimatedOverlay : SceneComponent
{
    protected const string PlayTrigger = "Play";

    [SceneField] Animator mAnimator = null!;
    IDisposable? mWaiting;
    Action? mEndEvent;
    bool mHasPlayed;

    public Animator Animator => mAnimator;

    /// <summary>Hides it; whoever waits for its end waits in vain.</summary>
    public void Stop()
    {
        mWaiting?.Dispose();
        mEndEvent = null;
        Node.SetActive(false);
    }

    public void EndAnimation(bool autoInactive)
    {
        var ended = mEndEvent;
        mEndEvent = null;
        mWaiting?.Dispose();
        if (autoInactive) Node.SetActive(false);
        ended.Call();
    }

    protected override void OnStart()
    {
        if (!mHasPlayed) Node.SetActive(false);
    }

    /// <summary>Shows it from its beginning. A play that is under way counts as over.</summary>
    /// <param name="stateId">Of the state whose end is awaited; null for the first that tells of one.</param>
    /// <returns>False, after calling back, when there is no such state.</returns>
    protected bool Begin(int? stateId, Action? onCompleted, bool autoInactive = true)
    {
        EndAnimation(autoInactive: true);
        if (FindState(stateId) is not { } last)
        {
            onCompleted.Call();
            return false;
        }
        (mHasPlayed, mEndEvent) = (true, onCompleted);
        Node.SetActive(true);
        mWaiting = last.OnStateExitObservable.Subscribe(_ => EndAnimation(autoInactive));
        return true;
    }

    protected AnimatorCallbackBehaviour? FindState(int? stateId) =>
        Array.Find(mAnimator.GetBehaviours<AnimatorCallbackBehaviour>(), state => stateId == null || state.StateId == stateId);
}

/// <summary>Passes on to code what the clips of the animator beside it call.</summary>
public sealed class UIAnimatorEvent : SceneComponent
{
    Action? OpenProduction;
    Action? CloseProduction;
    Action? PlaySound;

    public void SetOpenProductionEvent(Action? callback) => OpenProduction = callback;

    public void SetCloseProductionEvent(Action? callback) => CloseProduction = callback;

    public void SetPlaySoundEvent(Action? callback) => PlaySound = callback;

    public void AllReset() => OpenProduction = CloseProduction = PlaySound = null;

    public void OnOpenProduction() => OpenProduction.Call();

    public void OnCloseProduction() => CloseProduction.Call();

    public void OnPlaySound() => PlaySound.Call();
}
