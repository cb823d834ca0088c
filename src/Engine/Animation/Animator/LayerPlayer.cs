namespace Velda.Engine;

/// <summary>One layer of a running animator: its state, the time in it, and what leads out of it.</summary>
sealed class LayerPlayer
{
    /// <summary>Enough for a chain of states without clips; more is a circle.</summary>
    const int MostTransitionsAStep = 8;

    readonly Animator m_animator;
    readonly Dictionary<AnimationClip, ClipPlayer> m_clips = [];
    readonly Dictionary<AnimatorState, StateBehaviour[]> m_behaviours = [];
    AnimatorState? m_state;
    float m_time;
    bool m_isNew;
    bool m_isAsked;

    public LayerPlayer(Animator animator, AnimatorLayer layer)
    {
        (m_animator, Layer) = (animator, layer);
        foreach (var state in layer.States) m_behaviours[state] = state.Behaviours.Select(Create).ToArray();
    }

    public AnimatorLayer Layer { get; }

    public IEnumerable<StateBehaviour> Behaviours => Layer.States.SelectMany(state => m_behaviours[state]);

    public AnimatorStateInfo Info =>
        m_state == null ? default : new AnimatorStateInfo(m_state, NormalizedTime, m_state.Clip.Length / SpeedOf(m_state));

    /// <summary>A state without a clip has played through after a second.</summary>
    float ClipLength => m_state!.Clip.Length > 0f ? m_state.Clip.Length : 1f;

    float NormalizedTime => m_time / ClipLength;

    static float SpeedOf(AnimatorState state) => state.Speed == 0f ? 1f : state.Speed;

    StateBehaviour Create(RecordData data)
    {
        var behaviour = SceneBuilder.Create<StateBehaviour>(data);
        behaviour.Animator = m_animator;
        return behaviour;
    }

    public void Begin()
    {
        if (!m_isAsked && m_state == null) Enter(Layer.Start, 0f);
        m_isAsked = false;
        Show();
    }

    public void Forget() => (m_state, m_isAsked) = (null, false);

    public void Enter(AnimatorState state, float normalizedTime)
    {
        var left = m_state == state ? null : m_state;
        var leftInfo = Info;
        (m_state, m_isNew, m_isAsked) = (state, true, !m_animator.IsRunning);
        m_time = normalizedTime * ClipLength;
        ClipOf(state).Restart();
        if (m_animator.IsRunning) Show();
        if (left != null)
            foreach (var behaviour in m_behaviours[left]) behaviour.OnStateExit(leftInfo);
        // Whoever was told may have played something else.
        if (m_state != state) return;
        foreach (var behaviour in m_behaviours[state]) behaviour.OnStateEnter(Info);
    }

    public void Step(float seconds)
    {
        if (m_state == null) return;
        var (state, from, isNew) = (m_state, m_time, m_isNew);
        m_time += seconds * state.Speed;
        m_isNew = false;
        ClipOf(state).CallEvents(from, m_time, isNew);
        // An event may have played a state, this one too: it begins with the next step.
        if (m_state != state || m_isNew) return;
        for (var i = 0; i < MostTransitionsAStep && m_state != null && Leave(); i++) { }
        Show();
    }

    bool Leave()
    {
        var next = Find(m_state!.Transitions) ?? Find(Layer.Anywhere);
        if (next == null) return false;
        Enter(Layer.Find(next.To)!, 0f);
        return true;
    }

    AnimatorTransition? Find(IReadOnlyList<AnimatorTransition> transitions)
    {
        for (var i = 0; i < transitions.Count; i++)
        {
            var transition = transitions[i];
            // What keeps holding would start its state anew in every frame.
            if (transition.To == m_state!.Name && transition.After == null && !m_animator.HasTrigger(transition)) continue;
            if (transition.After is { } after ? NormalizedTime < after : transition.Conditions.Length == 0) continue;
            if (m_animator.Lets(transition)) return transition;
        }
        return null;
    }

    void Show()
    {
        if (m_state != null) ClipOf(m_state).Show(m_time);
    }

    ClipPlayer ClipOf(AnimatorState state) =>
        m_clips.TryGetValue(state.Clip, out var player) ? player : m_clips[state.Clip] = new ClipPlayer(m_animator, state.Clip);
}
