namespace Velda;

/// <summary>Plays any state of an animator and tells when it has been left.</summary>
public class AnimatorHandler : SceneComponent
{
    [SceneField] Animator m_Animator = null!;
    Action? m_OnPlayComplete;
    IDisposable? m_PlayCompleteObserverDisposer;

    public Animator Animator => m_Animator;

    /// <summary>Whoever waited for an earlier state waits in vain. A state that tells nothing counts as over in the next frame.</summary>
    public void Play(string stateName, Action? onComplete)
    {
        Node.SetActive(true);
        m_PlayCompleteObserverDisposer?.Dispose();
        m_OnPlayComplete = onComplete;
        var state = Array.Find(m_Animator.GetBehaviours<AnimatorStateMachineObservable>(), observable => observable.StateName == stateName);
        m_PlayCompleteObserverDisposer = state is null
            ? Observable.NextFrame().Subscribe(_ => OnPlayComplete())
            : state.OnStateExitObservable.Take(1).Subscribe(_ => OnPlayComplete());
        m_Animator.Enabled = true;
        m_Animator.Play(stateName);
    }

    public void SetInteger(string integerName, int value) => m_Animator.SetInteger(integerName, value);

    public void SetBool(string boolName, bool value) => m_Animator.SetBool(boolName, value);

    public void SetTrigger(string triggerName) => m_Animator.SetTrigger(triggerName);

    public void ResetTrigger(string triggerName) => m_Animator.ResetTrigger(triggerName);

    /// <summary>Ends the wait now; clips call it too.</summary>
    public void OnPlayComplete()
    {
        m_PlayCompleteObserverDisposer?.Dispose();
        var due = m_OnPlayComplete;
        m_OnPlayComplete = null;
        due.Call();
    }

    protected override void OnDestroyed()
    {
        m_PlayCompleteObserverDisposer?.Dispose();
        m_OnPlayComplete = null;
    }
}
