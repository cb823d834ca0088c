namespace Velda.Engine;

/// <summary>What an animator tells of the state that it is in.</summary>
/// <param name="NormalizedTime">How often the clip has played: 0.5 is its middle, 1 its end.</param>
/// <param name="Length">Seconds at the state's own speed.</param>
public readonly record struct AnimatorStateInfo(AnimatorState? State, float NormalizedTime, float Length)
{
    public string Name => State?.Name ?? "";

    public bool IsName(string name) => State?.Name == name;

    public bool HasTag(string tag) => State != null && Array.IndexOf(State.Tags, tag) >= 0;
}

/// <summary>Base of objects that stand in an animator's states and are told when these begin and end.</summary>
public abstract class StateBehaviour : SceneObject
{
    public override string Name { get; set; } = "";

    public Animator Animator { get; internal set; } = null!;

    public virtual void OnStateEnter(AnimatorStateInfo state) { }
    public virtual void OnStateExit(AnimatorStateInfo state) { }

    internal override void DestroySelf() => IsDestroyed = true;
}
