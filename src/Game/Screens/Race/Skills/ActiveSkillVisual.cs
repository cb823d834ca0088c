namespace Velda.Race;

/// <summary>Something that a skill shows on the field. Switched off, it is free for the next use.</summary>
public abstract class ActiveSkillVisual : CachableSceneComponent
{
    EffectRenderer[] mRenderers = [];
    Animator[] mAnimators = [];
    int mOldSortOrder;

    /// <summary>The fighter that it belongs to.</summary>
    public int UniqueId { get; set; }
    public uint ActiveSkillId { get; set; }
    public uint EffectId { get; private set; }

    public virtual void Init(uint effectId)
    {
        EffectId = effectId;
        mRenderers = Node.GetComponentsInChildren<EffectRenderer>(includeInactive: true);
        mAnimators = Node.GetComponentsInChildren<Animator>(includeInactive: true);
    }

    /// <summary>Its parts keep their order among themselves.</summary>
    public void SetSortOrder(string sortingLayerName, int sortOrder)
    {
        foreach (var part in mRenderers)
            (part.SortingLayer, part.SortingOrder) = (sortingLayerName, part.SortingOrder + sortOrder - mOldSortOrder);
        mOldSortOrder = sortOrder;
    }

    public virtual void SetTimeScale(float timeScale)
    {
        foreach (var animator in mAnimators) animator.Speed = timeScale;
        foreach (var part in mRenderers)
            if (part is ParticleSystem particles) particles.SimulationSpeed = timeScale;
    }
}

/// <summary>Keeps copies of effect templates for skills, and stops and starts their time together.</summary>
public abstract class ActiveSkillPool<T> : CachableSceneComponent where T : ActiveSkillVisual, new()
{
    protected readonly List<T> mList = [];
    readonly Dictionary<uint, SceneNode> mCacheTable = [];
    readonly SharedLoads<SceneNode> mLoads = new();

    /// <summary>Makes sure that one is at hand.</summary>
    public void PreLoad(uint effectId, Action onCompleted) => Get(effectId, _ => onCompleted());

    public void Pause() => Resume(0f);

    /// <param name="activeSkillId">Only what this skill shows; 0 for all.</param>
    public void Resume(float timeScale, uint activeSkillId = 0)
    {
        foreach (var visual in mList)
            if (activeSkillId == 0 || visual.ActiveSkillId == activeSkillId) visual.SetTimeScale(timeScale);
    }

    /// <param name="onReady">Gets a free one, at once if its template is loaded; null for an id that has none.</param>
    public void Get(uint effectId, Action<T?> onReady)
    {
        if (mCacheTable.ContainsKey(effectId)) onReady(Take(effectId));
        else if (EffectManager.GetResourcePath(effectId) is not { } path) onReady(null);
        else mLoads.Load(path, template =>
        {
            if (template != null) mCacheTable[effectId] = template;
            onReady(template == null ? null : Take(effectId));
        });
    }

    protected override void OnDestroyed() => mLoads.Cancel();

    T Take(uint effectId)
    {
        var visual = mList.Find(pooled => pooled.EffectId == effectId && !pooled.Node.ActiveSelf) ?? Make(effectId);
        visual.SetTimeScale(1f);
        return visual;
    }

    T Make(uint effectId)
    {
        var node = Instantiate(mCacheTable[effectId], Transform);
        node.SetActive(false);
        node.SetLayerRecursively(Node.Layer);
        var visual = node.GetOrAddComponent<T>();
        visual.Init(effectId);
        mList.Add(visual);
        return visual;
    }
}
