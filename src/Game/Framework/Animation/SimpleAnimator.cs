/*
 * Plays a named state and learns of its end from a marker: the animation is over when the animator
 * enters the state that carries a StateMachineObservable. Play shows the node, subscribes to that
 * entry and starts the state; on entry the end action runs first, then the caller's callback. Play
 * and PlayEnd use Deactivate as end action, PlayStop has none. Separately, a clip can call
 * OnKeyEvent to fire a callback given through SetStateName.
 */
namespace Velda.Judgment;

/// <summary>Stands in a state of an animator and tells when it begins.</summary>
public class StateMachineObservable : StateBehaviour
{
    /// <summary>
    /// Made when somebody first asks for it; until then entries go unreported.
    /// </summary>
    Subject<AnimatorStateInfo>? mOnStateEnter;

    public Observable<AnimatorStateInfo> OnStateEnterObservable => mOnStateEnter ??= new();

    public override void OnStateEnter(AnimatorStateInfo state) => mOnStateEnter?.OnNext(state);
}

/// <summary>
/// Plays one-shot animations, and reports when the animator reaches its state with a <see cref="StateMachineObservable"/>.
/// </summary>
public class SimpleAnimator : CachableSceneComponent
{
    public const string STATE_PLAY = "Play";
    public const string STATE_PLAY_STOP = "PlayStop";
    public const string STATE_PLAY_END = "PlayEnd";

    [SceneField] Animator mAnimator = null!;
    [SceneField] Label? mUILabel;
    [SceneField] string mPlayStateName = STATE_PLAY;
    [SceneField] string mPlayStopStateName = STATE_PLAY_STOP;
    [SceneField] string mPlayEndStateName = STATE_PLAY_END;

    /// <summary>Whether the node hides after <see cref="Play(Action?)"/> and <see cref="PlayEnd"/>.</summary>
    [SceneField] bool mIsAutoDeActive = true;
    Action? mOnKeyEvent;

    /// <summary>Of the latest animation: one that was replaced doesn't hide the node any more.</summary>
    Action? mOnEnded;

    public Animator Animator => mAnimator;
    public string PlayStateName => mPlayStateName;
    public string PlayStopStateName => mPlayStopStateName;
    public string PlayEndStateName => mPlayEndStateName;
    public bool IsAutoDeActive { get => mIsAutoDeActive; set => mIsAutoDeActive = value; }

    public void Play(string stateName, Action? onEnded, Action? onCompleted)
    {
        Node.SetActive(true);
        mOnEnded = onEnded;
        // Subscribed before the state is started, so that the entry can't be missed. Without a
        // StateMachineObservable neither callback runs and the node stays visible. The
        // subscription of a replaced animation lasts until the next entry, so its onCompleted is
        // called then too.
        mAnimator.GetBehaviour<StateMachineObservable>()?.OnStateEnterObservable.Take(1).Subscribe(_ =>
        {
            // Read from the field at the time of entry, not captured like onCompleted, so the
            // latest animation decides. It runs before onCompleted, which can therefore show the
            // node again by playing something else.
            mOnEnded.Call();
            onCompleted.Call();
        }).AddTo(this);
        mAnimator.Play(stateName);
    }

    /// <summary>
    /// Deactivate reads mIsAutoDeActive when the animation ends, so a change made while it plays
    /// still counts.
    /// </summary>
    public void Play(Action? onCompleted) => Play(mPlayStateName, Deactivate, onCompleted);

    public void PlayEnd(Action? onCompleted) => Play(mPlayEndStateName, Deactivate, onCompleted);

    /// <summary>The node stays.</summary>
    public void PlayStop(Action? onCompleted) => Play(mPlayStopStateName, null, onCompleted);

    /// <summary>
    /// Subscribes to nothing itself, and clears the end action so that an animation still awaited
    /// can't hide the node.
    /// </summary>
    public void PlayStop(string stateName)
    {
        Node.SetActive(true);
        mOnEnded = null;
        mAnimator.Play(stateName);
    }

    public void PlayText(string text, Action? onCompleted)
    {
        mUILabel.SetText(text);
        Play(onCompleted);
    }

    public void PlayStopText(string text, Action? onCompleted)
    {
        mUILabel.SetText(text);
        PlayStop(onCompleted);
    }

    public void PlayEndText(string text, Action? onCompleted)
    {
        mUILabel.SetText(text);
        PlayEnd(onCompleted);
    }

    public void PlayText(SystemTextKey textId, Action? onCompleted) => PlayText(textId.ToText(), onCompleted);
    public void PlayStopText(SystemTextKey textId, Action? onCompleted) => PlayStopText(textId.ToText(), onCompleted);
    public void PlayEndText(SystemTextKey textId, Action? onCompleted) => PlayEndText(textId.ToText(), onCompleted);

    /// <summary>
    /// Keeps the key event that was set earlier; the overload with two parameters replaces it, even
    /// with null.
    /// </summary>
    public void SetStateName(string stateName) => mPlayStateName = stateName;

    /// <param name="keyEvent">Called once, when the clip calls <see cref="OnKeyEvent"/>.</param>
    public void SetStateName(string stateName, Action? keyEvent) => (mPlayStateName, mOnKeyEvent) = (stateName, keyEvent);

    public void SetTimeScale(float scale) => mAnimator.Speed = scale;
    public void Pause() => SetTimeScale(0f);
    /// <summary>
    /// Returns to normal speed, not to the one before the pause: after SetTimeScale(2), Pause and
    /// Resume the speed is 1.
    /// </summary>
    public void Resume() => SetTimeScale(1f);

    public void Deactivate()
    {
        if (mIsAutoDeActive) Node.SetActive(false);
    }

    public void OnKeyEvent()
    {
        var due = mOnKeyEvent;
        // Cleared before the call, so the callback may set a new key event through SetStateName
        // without losing it.
        mOnKeyEvent = null;
        due.Call();
    }

    protected override void OnDestroyed() => mOnKeyEvent = null;
}
