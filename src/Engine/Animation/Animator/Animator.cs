namespace Velda.Engine;

/// <summary>Plays the states of a graph on its node and what is below it.</summary>
public sealed class Animator : SceneComponent
{
    static readonly List<Animator> s_running = [];

    LayerPlayer[] m_layers = [];
    float[] m_parameters = [];

    static Animator() => Loop.On(FramePhase.Animation, StepAll);

    /// <summary>A running animator begins a new one at once.</summary>
    [SceneField]
    public AnimatorGraph? Graph
    {
        get;
        set
        {
            if (field == value) return;
            (field, m_layers, m_parameters) = (value, [], []);
            if (!IsRunning) return;
            foreach (var layer in Ready()) layer.Begin();
        }
    }

    /// <summary>0 freezes it: then it neither moves on nor changes its state.</summary>
    [SceneField] public float Speed { get; set; } = 1f;
    [SceneField] public bool IgnoresTimeScale { get; set; }

    public int LayerCount => Ready().Length;

    /// <summary>Plays a state from a place in its clip. One that runs already starts anew, without being left.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0f)
    {
        if (Ready().ElementAtOrDefault(layer) is not { } player) return;
        if (player.Layer.Find(state) is { } found) player.Enter(found, normalizedTime);
        else Log.Warning($"The animator {Graph!.Name} has no state \"{state}\"", this);
    }

    public bool HasState(string state, int layer = 0) => Ready().ElementAtOrDefault(layer)?.Layer.Find(state) != null;

    public AnimatorStateInfo GetCurrentState(int layer = 0) => Ready().ElementAtOrDefault(layer)?.Info ?? default;

    /// <summary>Moves on by a time of the caller's; 0 only shows what was set.</summary>
    public void Step(float seconds)
    {
        foreach (var layer in Ready()) layer.Step(seconds);
    }

    public void SetInteger(string name, int value) => Set(name, value);
    public void SetFloat(string name, float value) => Set(name, value);
    public void SetBool(string name, bool value) => Set(name, value ? 1f : 0f);
    public void SetTrigger(string name) => Set(name, 1f);
    public void ResetTrigger(string name) => Set(name, 0f);
    public int GetInteger(string name) => (int)Get(name);
    public float GetFloat(string name) => Get(name);
    public bool GetBool(string name) => Get(name) != 0f;

    public T? GetBehaviour<T>() where T : class => GetBehaviours<T>().FirstOrDefault();

    /// <summary>The behaviours of all states, in the order written.</summary>
    public T[] GetBehaviours<T>() where T : class => Ready().SelectMany(layer => layer.Behaviours).OfType<T>().ToArray();

    /// <summary>What the graph names and the nodes here do not have, each with its place; for the content build.</summary>
    public IEnumerable<string> FindFaults() =>
        Graph == null ? [] : Graph.Layers.SelectMany(layer => layer.States).Select(state => state.Clip)
            .Distinct().SelectMany(clip => ClipPlayer.FindFaults(this, clip));

    protected override void OnEnabled()
    {
        s_running.Add(this);
        // What was asked for while the node was hidden counts; else it starts anew.
        foreach (var layer in Ready()) layer.Begin();
    }

    protected override void OnDisabled()
    {
        s_running.Remove(this);
        if (Node.ActiveInHierarchy) return;
        foreach (var layer in m_layers) layer.Forget();
        for (var i = 0; i < m_parameters.Length; i++) m_parameters[i] = Graph!.Parameters[i].Start;
    }

    static void StepAll()
    {
        for (var i = s_running.Count - 1; i >= 0; i--)
        {
            if (i >= s_running.Count) continue;
            var animator = s_running[i];
            if (animator.Speed != 0f)
                Guard.Call(animator, static a => a.Step((a.IgnoresTimeScale ? Clock.RealDelta : Clock.Delta) * a.Speed));
        }
    }

    LayerPlayer[] Ready()
    {
        if (m_layers.Length > 0 || Graph == null) return m_layers;
        m_parameters = Graph.Parameters.Select(parameter => parameter.Start).ToArray();
        return m_layers = Graph.Layers.Select(layer => new LayerPlayer(this, layer)).ToArray();
    }

    void Set(string name, float value)
    {
        var index = IndexOf(name);
        if (index >= 0) m_parameters[index] = value;
    }

    float Get(string name) => IndexOf(name) is >= 0 and var index ? m_parameters[index] : 0f;

    int IndexOf(string name)
    {
        Ready();
        for (var i = 0; i < m_parameters.Length; i++)
            if (Graph!.Parameters[i].Name == name) return i;
        Log.Warning($"The animator {Graph?.Name} has no parameter \"{name}\"", this);
        return -1;
    }

    internal bool HasTrigger(AnimatorTransition transition)
    {
        foreach (var condition in transition.Conditions)
            if (Graph!.Parameters[condition.Parameter].Kind == AnimatorParameterKind.Trigger) return true;
        return false;
    }

    internal bool Lets(AnimatorTransition transition)
    {
        foreach (var (parameter, comparison, value) in transition.Conditions)
        {
            var present = m_parameters[parameter];
            var holds = comparison switch
            {
                AnimatorComparison.Equal => present == value,
                AnimatorComparison.NotEqual => present != value,
                AnimatorComparison.Greater => present > value,
                _ => present < value,
            };
            if (!holds) return false;
        }
        foreach (var condition in transition.Conditions)
            if (Graph!.Parameters[condition.Parameter].Kind == AnimatorParameterKind.Trigger) m_parameters[condition.Parameter] = 0f;
        return true;
    }
}
