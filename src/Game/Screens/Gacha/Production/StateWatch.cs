namespace Gacha;

/// <summary>Waits until an animator enters a state. It holds one completion at a time, which runs at most once.</summary>
sealed class StateWatch
{
    IDisposable? m_listening;
    Action? m_onComplete;

    /// <summary>Plays something, and completes when it has led to a state; at once when that state tells nobody of itself.</summary>
    public void Await(Animator animator, string stateName, Action? onComplete, Action? play = null)
    {
        m_listening?.Dispose();
        m_onComplete = onComplete;
        var state = Array.Find(animator.GetBehaviours<AnimatorStateMachineObservable>(), watcher => watcher.StateName == stateName);
        m_listening = state?.OnStateEnterObservable.Subscribe(_ => Complete());
        if (state == null) Complete();
        else play.Call();
    }

    public void Complete()
    {
        m_listening?.Dispose();
        var due = m_onComplete;
        m_onComplete = null;
        due.Call();
    }
}
