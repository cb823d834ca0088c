namespace Velda.Race;

// Motions, sounds, effects and the order of drawing. An effect that the pool doesn't have is left out, and whoever waits for it goes on.
public abstract partial class BattleCharacter
{
    public void PlayMotion(string motionName, bool isLoop = false, Action? onEnded = null, Action? onKilled = null)
    {
        if (string.IsNullOrEmpty(motionName)) onEnded.Call();
        else mMyArmat.PlayBody(motionName, isLoop, onEnded, onKilled);
    }

    public void ResetMotion() => PlayMotion("wait", isLoop: true);

    public void SetRendererEnable(bool enable) => mMyArmat.SetRenderer(enable);

    /// <summary>Whoever has no part in the player's fight stands back in the dusk.</summary>
    public void SetShaded(bool isShaded) => mMyArmat.ChangeColor(isShaded ? Settings.OthersColor : Color.White);

    public void PlaySE(SoundDataKey key)
    {
        if (IsSound) key.Play();
    }

    public void PlaySE(string name)
    {
        if (IsSound) MwSoundManager.PlaySound(name);
    }

    public virtual void PlayVoice(SoundDataKey key, bool isForce) { }

    /// <summary>Speaks, unless it is saying the other line.</summary>
    public virtual void CheckPlayVoice(SoundDataKey playKey, SoundDataKey checkKey) { }

    public string GetSortingLayerName() => mMyArmat.SortingLayer;

    public void SetSortingLayerName(string name)
    {
        mMyArmat.SetSortOrder(name);
        MySetSortingLayerName(name);
    }

    /// <param name="order">The fighter's place among the others: what <see cref="GetBaseSortOrder"/> answers.</param>
    public void SetSortOrder(int order) => mMyArmat.SetSortOrder(order);

    public int GetSortOrder() => mMyArmat.SortOrder;

    public int GetBaseSortOrder() => mMyArmat.BaseSortOrder;

    public int GetUISortOrder() => GetSortOrder() + Settings.CharaUiSortOrder;

    public int GetEffectSortOrder() => GetSortOrder() + Settings.CharaEffectSortOrder;

    public int GetBackEffectSortOrder() => GetSortOrder() - Settings.CharaEffectSortOrder;

    public void SetBattleUIMode(bool isVisible)
    {
        mBattleUIManager.IsShowHpBar = isVisible;
        mBattleUIManager.SetHpUIActive(isVisible, isAll: false);
    }

    /// <summary>Until its next battle.</summary>
    public void HideHpBar()
    {
        mBattleUIManager.SetHpUIActive(false, isAll: true);
        mBattleUIManager.IsShowHpBar = false;
    }

    public void SetShowBattleDamage(bool isShown) => IsShowDamage = isShown;

    public void SetActiveBattleUIRoot(bool isActive) => mBattleUIManager.SetBodyActive(isActive);

    /// <summary>Only an effect that is loaded already; else null, and nobody is called.</summary>
    public EffectObject? PlayCharacterEffect(uint id, bool isFront = false, Action? onCompleted = null)
    {
        var effect = EffectManager.Instance?.GetPoolEffectObject(id);
        if (effect != null) SetupPlayCharacterEffect(effect, id, isFront, onCompleted);
        return effect;
    }

    /// <param name="createEvent">Gets the effect when it has begun.</param>
    public void DelayPlayCharacterEffect(
        uint id, bool isFront = false, Action? onCompleted = null, Action<EffectObject>? createEvent = null) =>
        GetEffect(id, onCompleted, effect =>
        {
            SetupPlayCharacterEffect(effect, id, isFront, onCompleted);
            createEvent?.Invoke(effect);
        });

    /// <summary>Drawn over the fighter's target.</summary>
    /// <param name="isRemove">It ends when the fighter goes back to idling.</param>
    public void DelayPlayTargetEffect(
        uint id, bool isRemove, bool isFront = false, Action? onCompleted = null, Action<EffectObject>? createEvent = null) =>
        DelayPlayCharacterEffect(id, isFront, onCompleted, effect =>
        {
            effect.IsRemove = isRemove;
            createEvent?.Invoke(effect);
            if (IsBattleTarget) effect.SetAutoSortingLayer(BattleTarget.GetEffectSortOrder, BattleTarget.GetSortingLayerName());
        });

    /// <param name="trans">What it follows, if not the fighter.</param>
    public void LoopPlayCharacterEffect(
        uint id, Vector3 offset = default, bool isFront = false, Transform? trans = null, bool isWorld = false) =>
        GetEffect(id, null, effect =>
        {
            effect.SetLayerRecursively(RaceLayers.Fighters);
            effect.SetParentWorldPosition(isWorld);
            effect.LoopPlay(offset, trans == null ? Transform : trans);
            Sort(effect, isFront);
            mEffectManager.AddEffect(id, effect);
        });

    /// <summary>Stays with the figure when a motion carries it off.</summary>
    public void LoopPlayTrackingEffect(uint id, bool isFront = false) =>
        LoopPlayCharacterEffect(id, default, isFront, ShadowBone, isWorld: true);

    /// <param name="isRunning">The ailment may be over before its first effect is.</param>
    public void PlayStatusEffect(uint hitEffectId, uint loopEffectId, Func<bool> isRunning)
    {
        if (!IsRunning) return;
        DelayPlayCharacterEffect(hitEffectId, onCompleted: () =>
        {
            if (isRunning()) LoopPlayTrackingEffect(loopEffectId);
        });
    }

    public void RemoveCharacterEffect(uint id) => mEffectManager.RemoveEffect(id);

    public void RemoveSelectEffect() => mEffectManager.SelectReset();

    public void SetVisibleEffect(bool isVisible) => mEffectManager.ChangeVisibleMode(isVisible);

    public void AllResetEffect() => mEffectManager.AllReset();

    protected virtual void MySetSortingLayerName(string name) { }

    void GetEffect(uint id, Action? onMissing, Action<EffectObject> onArrived)
    {
        if (EffectManager.Instance is not { } pool)
        {
            onMissing.Call();
            return;
        }
        pool.DelayGetPoolEffectObject(id, effect =>
        {
            if (this == null) return;
            if (effect == null) onMissing.Call();
            else onArrived(effect);
        });
    }

    void SetupPlayCharacterEffect(EffectObject effect, uint id, bool isFront, Action? onCompleted)
    {
        // A fighter keeps one effect of an id: the new one takes the place of one that is still fading.
        mEffectManager.RemoveEffect(id);
        effect.SetLayerRecursively(RaceLayers.Fighters);
        effect.SetParentWorldPosition(false);
        effect.Play(Vector3.Zero, Transform, () =>
        {
            mEffectManager.RemoveEffect(id);
            onCompleted.Call();
        });
        mEffectManager.AddEffect(id, effect);
        Sort(effect, isFront);
    }

    void Sort(EffectObject effect, bool isFront)
    {
        effect.SetSubSortOrder(mEffectManager.Count);
        if (isFront) effect.SetSortingLayer(GetEffectSortOrder(), FRONT_LAYER);
        else effect.SetAutoSortingLayer(GetEffectSortOrder, GetBackEffectSortOrder, GetSortingLayerName());
    }
}
