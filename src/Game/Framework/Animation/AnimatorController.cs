/*
 * Drives an animator from a scene component: Play starts the state, OnUpdate watches each update
 * for its end, then carries out the chosen end action and calls whoever waits. WakeOnce applies
 * the action for waking a single time, whether OnWake or an early Play comes first. IsPlaying
 * decides whether OnUpdate still watches, so after Stop the callback is not called.
 */
namespace Velda;

/// <summary>Plays one state of an animator to its end, and then stops or hides it.</summary>
public class AnimatorController : SceneComponent
{
    public enum ActionOnAwake
    {
        Hide = 0,
        Play = 1,
        Stop = 2,
    }

    public enum ActionOnEnd
    {
        Hide = 0,
        Continue = 1,
        Stop = 2,
    }

    /// <summary>As good as at its end.</summary>
    const float AlmostOver = 0.99f;

    [SceneField] Animator? m_Animator;
    [SceneField] string m_AnimationState = "";
    [SceneField] ActionOnAwake m_ActionOnAwake;
    [SceneField] ActionOnEnd m_ActionOnEnd;
    bool m_IsAwake;
    Action? m_NotifyComplete;

    public Animator? Animator => m_Animator;
    public bool IsPlaying { get; private set; }

    protected override void OnWake() => WakeOnce();

    protected override void OnDestroyed() => m_NotifyComplete = null;

    public void Play(string animationState, Action? onComplete)
    {
        m_AnimationState = animationState;
        Play(onComplete);
    }

    /// <summary>
    /// A new call replaces the callback of the one before, which is then never called.
    /// </summary>
    public void Play(Action? onComplete)
    {
        if (m_Animator == null)
        {
            // With nothing to play, the caller is told at once and doesn't wait forever.
            onComplete.Call();
            return;
        }
        // Must come before the rest: a first waking later on would hide or stop what has just been
        // started.
        WakeOnce();
        Node.SetActive(true);
        m_Animator.Node.SetActive(true);
        (m_Animator.Enabled, m_Animator.Speed) = (true, 1f);
        m_Animator.Play(m_AnimationState);
        (m_NotifyComplete, IsPlaying) = (onComplete, true);
    }

    /// <summary>
    /// Leaves the last hundredth to play, so the end is still noticed by OnUpdate and the callback
    /// runs as usual.
    /// </summary>
    public bool Skip() => SkipTo(AlmostOver);

    /// <summary>False when the state is that far already.</summary>
    public bool SkipTo(float normalizedTime)
    {
        if (m_Animator is not { IsRunning: true } animator) return false;
        var state = animator.GetCurrentState();
        if (state.State is null || state.NormalizedTime >= normalizedTime) return false;
        animator.Play(state.Name, normalizedTime: normalizedTime);
        return true;
    }

    /// <summary>
    /// Turns seconds into a share of the state's length: 0.5 seconds of a 2 second state is 0.25. A
    /// length of 0 gives false before anything is divided.
    /// </summary>
    public bool SkipToSec(float second) =>
        m_Animator is { IsRunning: true } animator && animator.GetCurrentState().Length is > 0f and var length && SkipTo(second / length);

    /// <summary>The picture freezes.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Node.SetActive(true);
        if (m_Animator == null) return;
        m_Animator.Node.SetActive(true);
        m_Animator.Speed = 0f;
    }

    public void Hide()
    {
        if (m_Animator != null) m_Animator.Enabled = false;
        Node.SetActive(false);
    }

    /// <summary>Back to what it does when it is created.</summary>
    public void Reset()
    {
        switch (m_ActionOnAwake)
        {
            case ActionOnAwake.Play: Play(null); break;
            case ActionOnAwake.Stop: Stop(); break;
            default: Hide(); break;
        }
    }

    protected override void OnUpdate()
    {
        // A normalized time of 1 is one full run of the state.
        if (!IsPlaying || m_Animator == null || m_Animator.GetCurrentState().NormalizedTime <= 1f) return;
        // Cleared before the callback, which may call Play and set it again. The callback comes
        // last so that the end action can't stop or hide what it starts.
        IsPlaying = false;
        if (m_ActionOnEnd == ActionOnEnd.Stop) Stop();
        else if (m_ActionOnEnd == ActionOnEnd.Hide) Hide();
        m_NotifyComplete.Call();
    }

    void WakeOnce()
    {
        if (m_IsAwake) return;
        // Set before Reset, because Reset may call Play, which comes back here and would otherwise
        // never stop.
        m_IsAwake = true;
        Reset();
    }
}
