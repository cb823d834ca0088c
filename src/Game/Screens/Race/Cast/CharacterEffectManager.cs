namespace Velda.Race;

/// <summary>The effects that hang on one fighter, at most one for each id.</summary>
public sealed class CharacterEffectManager : IDisposable
{
    readonly Dictionary<uint, EffectObject> mEffectTabele = [];

    /// <summary>Effects that are added meanwhile are hidden at once.</summary>
    public bool mIsInvisbleMode { get; set; }

    public int Count => mEffectTabele.Count;

    public bool ContainsKey(uint id) => mEffectTabele.ContainsKey(id);

    /// <summary>A second effect of an id goes back to its pool.</summary>
    public void AddEffect(uint id, EffectObject effect)
    {
        if (!mEffectTabele.TryAdd(id, effect)) effect.SetActive(false);
        else if (mIsInvisbleMode) effect.SetInvisibleEffect();
    }

    public void DisableEffrect(uint id) => mEffectTabele.GetValueOrDefault(id).SetActive(false);

    public void RemoveEffect(uint id)
    {
        if (mEffectTabele.Remove(id, out var effect)) effect.SetActive(false);
    }

    public void ChangeVisibleMode(bool isVisible)
    {
        mIsInvisbleMode = !isVisible;
        if (isVisible) VisibleEffect();
        else InvisibleEffect();
    }

    public void InvisibleEffect() => ForEach(static effect => effect.SetInvisibleEffect());
    public void VisibleEffect() => ForEach(static effect => effect.SetVisibleEffect());
    public void AllStopSwitch(bool isStop) => ForEach(effect => effect.StopSwitch(isStop));

    public void AllReset()
    {
        ForEach(static effect => effect.SetActive(false));
        mEffectTabele.Clear();
    }

    /// <summary>Removes the effects that belong to one action only.</summary>
    public void SelectReset()
    {
        foreach (var (id, effect) in mEffectTabele)
            if (effect.IsRemove) RemoveEffect(id);
    }

    public void Dispose() => mEffectTabele.Clear();

    void ForEach(Action<EffectObject> action)
    {
        foreach (var effect in mEffectTabele.Values)
            if (effect != null) action(effect);
    }
}
