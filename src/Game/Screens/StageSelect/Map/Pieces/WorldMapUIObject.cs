namespace Velda;

/// <summary>
/// Something that stands on the map, dark or lit. Its animator has a state for each look; a nameplate and a tag may go with it.
/// </summary>
public class WorldMapUIObject : SceneComponent
{
    protected enum State { None, Off, Lock, On }

    [SceneField] protected AnimatorHandler m_Animation = null!;

    // Both run from shown to hidden.
    [SceneField] ScaleTween? m_Nameplate;
    [SceneField] ScaleTween? m_StatusTag;

    protected State m_State;

    [SceneField] public UIButtonEvent? Button { get; private set; }

    protected WorldMapUIWorld World { get; private set; } = null!;

    public virtual void Initialize(WorldMapUIWorld world) => World = world;

    public virtual void SwitchQuestRank(QUEST_RANK questRank, Action onComplete) => onComplete();

    public virtual void SetOff(Action? onComplete) => Become(State.Off, onComplete);

    public virtual void SetLock(Action? onComplete) => SetOff(onComplete);

    public virtual void SetOn(Action? onComplete) => Become(State.On, onComplete);

    /// <summary>For what isn't there at all before it is locked.</summary>
    public virtual void Appear(Action? onComplete) => onComplete.Call();

    /// <summary>Lights it with all ceremony. Nameplate and tag wait until they are asked for.</summary>
    public virtual void Open(Action? onComplete) => m_Animation.Play("Open", () =>
    {
        m_State = State.On;
        EnableButton(true);
        onComplete.Call();
    });

    public virtual void DisplayNameplate(bool displays, bool immediately, Action? onComplete) =>
        PlayTweenScale(m_Nameplate, displays, immediately, onComplete);

    public virtual void DisplayStatusTag(bool displays, bool immediately, Action? onComplete) =>
        PlayTweenScale(m_StatusTag, displays, immediately, onComplete);

    /// <summary>Called by the opening's clip.</summary>
    protected virtual void PlayOpenSE() => SoundDataKey.SE0114.Play();

    protected virtual void DoOnClick() { }

    protected override void OnWake() => Button.OnClick(DoOnClick);

    /// <summary>An animator forgets its state while the screen is hidden, as it is during a story.</summary>
    protected override void OnEnabled()
    {
        if (m_State != State.None) m_Animation.Play(m_State.ToString(), null);
    }

    /// <summary>Plays the state's animation, unless it is in that state already.</summary>
    protected void Become(State state, Action? onComplete)
    {
        var isChange = m_State != state;
        m_State = state;
        ShowLabels(state == State.On);
        EnableButton(state != State.Off);
        if (isChange) m_Animation.Play(state.ToString(), onComplete);
        else onComplete.Call();
    }

    protected virtual void ShowLabels(bool shows)
    {
        m_Nameplate.SetActive(shows);
        m_StatusTag.SetActive(shows);
    }

    protected void EnableButton(bool isEnabled)
    {
        if (Button != null) Button.SetEnableCollider(isEnabled);
    }

    /// <summary>What is dark shows no label, but remembers for the time when it is lit.</summary>
    void PlayTweenScale(ScaleTween? label, bool isIn, bool immediately, Action? onComplete)
    {
        if (label == null)
        {
            onComplete.Call();
            return;
        }
        label.SetActive(m_State == State.On);
        label.Finished.Clear();
        label.Play(forward: !isIn);
        if (!immediately && m_State == State.On)
        {
            if (onComplete != null) label.Finished.Add(onComplete);
            return;
        }
        (label.Factor, label.Enabled) = (isIn ? 0f : 1f, false);
        label.Sample();
        onComplete.Call();
    }
}
