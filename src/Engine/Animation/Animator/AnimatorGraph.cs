namespace Velda.Engine;

/// <summary>States with their clips, and what leads from one to the next: what an <see cref="Animator"/> plays.</summary>
public sealed class AnimatorGraph : SceneObject
{
    internal AnimatorGraph(string name, IReadOnlyList<AnimatorParameter> parameters, IReadOnlyList<AnimatorLayer> layers) =>
        (Name, Parameters, Layers) = (name, parameters, layers);

    public override string Name { get; set; }
    public IReadOnlyList<AnimatorParameter> Parameters { get; }
    public IReadOnlyList<AnimatorLayer> Layers { get; }

    internal override void DestroySelf() => IsDestroyed = true;
}

public enum AnimatorParameterKind
{
    Int,
    Float,
    Bool,

    /// <summary>Set by the game, taken back by the first transition that it lets through.</summary>
    Trigger,
}

public sealed record AnimatorParameter(string Name, AnimatorParameterKind Kind, float Start);

/// <param name="Anywhere">Transitions that count in every state.</param>
public sealed record AnimatorLayer(string Name, IReadOnlyList<AnimatorState> States, IReadOnlyList<AnimatorTransition> Anywhere)
{
    /// <summary>The state that runs when the animator's node is switched on.</summary>
    public AnimatorState Start => States[0];

    public AnimatorState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name) return state;
        return null;
    }
}

/// <param name="Behaviours">Written as elements in the state; each animator gets its own.</param>
public sealed record AnimatorState(
    string Name, AnimationClip Clip, float Speed, string[] Tags,
    IReadOnlyList<AnimatorTransition> Transitions, IReadOnlyList<RecordData> Behaviours);

/// <param name="To">The name of the next state.</param>
/// <param name="After">How often the clip has to have played; null when only the conditions count.</param>
public sealed record AnimatorTransition(string To, float? After, AnimatorCondition[] Conditions);

/// <param name="Parameter">The parameter's place in <see cref="AnimatorGraph.Parameters"/>.</param>
public readonly record struct AnimatorCondition(int Parameter, AnimatorComparison Comparison, float Value);

public enum AnimatorComparison
{
    Equal,
    NotEqual,
    Greater,
    Less,
}

/// <summary>Values over time for the nodes below an animator, and the calls that it makes on the way.</summary>
public sealed record AnimationClip(string Name, float Length, bool IsLooping, IReadOnlyList<AnimationTrack> Tracks,
    IReadOnlyList<AnimationEvent> Events);

/// <param name="Node">The path of the node below the animator; empty for its own.</param>
/// <param name="Field">"alpha", "position.x", "Label.fontSize", "active" ...</param>
/// <param name="Curve">For numbers.</param>
/// <param name="Steps">For everything else: values as texts, each from its time on, and the sprites that they name.</param>
public sealed record AnimationTrack(string Node, string Field, Curve? Curve,
    IReadOnlyList<(float Time, string Value, Sprite? Sprite)>? Steps, SourcePlace Place);

/// <summary>Calls a method, by name, of a component on the animator's node.</summary>
/// <param name="Value">Given to a method that takes a number or a text.</param>
public sealed record AnimationEvent(float Time, string Method, string Value, SourcePlace Place);
