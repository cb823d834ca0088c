namespace Velda;

/// <summary>Turns effect ids into effects: loads each template once, and hands out copies that come back when they end.</summary>
public class EffectManager : SceneComponent
{
    public const string EFFECT_PATH = "Effect/{0}/{1}/{1}.blueprint";

    static EffectManager? instance;

    readonly SharedLoads<SceneNode> mLoads = new();
    readonly List<EffectObject> mTemporarilyList = [];
    IReadOnlyList<uint> mPreLoadEffectIds = [];

    /// <summary>That of the loaded scenes; null when they have none.</summary>
    public static EffectManager? Instance => instance != null ? instance : instance = Scene.FindComponent<EffectManager>();

    /// <summary>The effects that are cut off when the race ends.</summary>
    public IReadOnlyList<EffectObject> TemporarilyList => mTemporarilyList;

    PoolSystem<EffectObject> Pool => field ??= new(Transform);

    /// <summary>Null for an id without a row.</summary>
    public static string? GetResourcePath(uint id) =>
        EffectMstTable.FindRow(id) is { } row ? string.Format(EFFECT_PATH, row.Path, row.Filename) : null;

    public void SetPreLoadArray(IReadOnlyList<uint>? array) => mPreLoadEffectIds = array ?? [];

    /// <summary>Loads the effects of <see cref="SetPreLoadArray"/> and these, side by side.</summary>
    public void AllLoadEffect(IEnumerable<uint>? ids, Action? onCompleted) =>
        MultiTask.Play(mPreLoadEffectIds.Concat(ids ?? []).Distinct().SelectTask(id => ended => LoadEffect(id, ended)), onCompleted);

    /// <summary>Calls back also when there is no such effect.</summary>
    public void LoadEffect(uint id, Action? onCompleted)
    {
        if (Pool.IsRegist((int)id) || GetResourcePath(id) is not { } path) onCompleted.Call();
        else mLoads.Load(path, template =>
        {
            if (template != null) Pool.RegistBaseObj((int)id, template);
            onCompleted.Call();
        });
    }

    /// <summary>Keeps so many of each of these loaded effects at hand.</summary>
    public void Stock(IEnumerable<uint> ids, int count)
    {
        foreach (var id in ids) Pool.Stock((int)id, count);
    }

    /// <summary>Like <see cref="GetPoolEffectObject(uint)"/>, after loading the effect if it has to.</summary>
    public void DelayGetPoolEffectObject(uint key, Action<EffectObject?> func)
    {
        if (Pool.IsRegist((int)key)) func(GetPoolEffectObject(key));
        else LoadEffect(key, () => func(GetPoolEffectObject(key)));
    }

    public void DelayGetPoolEffectObject(int key, Action<EffectObject?> func) => DelayGetPoolEffectObject((uint)key, func);

    /// <summary>An effect that is off, and counts as free until it is played; null when it is not loaded.</summary>
    public EffectObject? GetPoolEffectObject(uint key) => SwitchedOff(Pool.GetPoolObject((int)key));

    public EffectObject? GetPoolEffectObject(int key) => GetPoolEffectObject((uint)key);

    /// <summary>A new one that is the caller's to keep.</summary>
    public EffectObject? GetNoPoolEffectObject(uint key) => SwitchedOff(Pool.GetNoPoolObject((int)key));

    public EffectObject? GetNoPoolEffectObject(int key) => GetNoPoolEffectObject((uint)key);

    public void AddTempList(EffectObject obj)
    {
        if (!mTemporarilyList.Contains(obj)) mTemporarilyList.Add(obj);
    }

    public void RemoveTempList(EffectObject obj) => mTemporarilyList.Remove(obj);

    public void AllEndTempList()
    {
        var effects = mTemporarilyList.ToArray();
        mTemporarilyList.Clear();
        foreach (var effect in effects)
            if (effect != null) effect.ForceEnd();
    }

    public void SetWorldTimeScale(float time)
    {
        foreach (var effects in Pool.PoolTableListArray)
            foreach (var effect in effects)
                if (effect != null) effect.SetTimeScale(time);
    }

    /// <summary>Ends all pooled effects, without their callbacks.</summary>
    public void AllDeactive() => Node.SetActive(false);

    public void AllDestroy() => Destroy(this);

    protected override void OnWake()
    {
        if (instance == null) instance = this;
        else if (instance != this) Destroy(this);
    }

    protected override void OnDestroyed()
    {
        mLoads.Cancel();
        mTemporarilyList.Clear();
        Pool.PoolClear();
        if (ReferenceEquals(instance, this)) instance = null;
    }

    static EffectObject? SwitchedOff(EffectObject? effect)
    {
        effect.SetActive(false);
        return effect;
    }
}
