namespace Velda;

/// <summary>Stands in a state of an animator and tells when the state begins and ends.</summary>
public class AnimatorStateMachineObservable : StateBehaviour
{
    readonly Subject<AnimatorStateInfo> mOnStateEnter = new();
    readonly Subject<AnimatorStateInfo> mOnStateExit = new();

    [SceneField("stateName")] public string StateName { get; private set; } = "";

    public Observable<AnimatorStateInfo> OnStateEnterObservable => mOnStateEnter;
    public Observable<AnimatorStateInfo> OnStateExitObservable => mOnStateExit;

    public override void OnStateEnter(AnimatorStateInfo state) => mOnStateEnter.OnNext(state);

    public override void OnStateExit(AnimatorStateInfo state) => mOnStateExit.OnNext(state);
}

/// <summary>Stands in a state of an animator and tells when it is left; owners know theirs by its number.</summary>
public class AnimatorCallbackBehaviour : StateBehaviour
{
    readonly Subject<AnimatorStateInfo> onStateExitSubject = new();

    [SceneField] public int StateId { get; private set; }

    public Observable<AnimatorStateInfo> OnStateExitObservable => onStateExitSubject;

    public override void OnStateExit(AnimatorStateInfo state) => onStateExitSubject.OnNext(state);
}
