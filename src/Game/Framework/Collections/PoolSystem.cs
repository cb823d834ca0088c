namespace Velda;

/// <summary>Copies of templates that are used again and again, by key. A user switches an object off to give it back.</summary>
/// <typeparam name="T">The component that every copy carries.</typeparam>
public class PoolSystem<T>(Transform trans) where T : SceneComponent
{
    readonly Dictionary<int, List<T>> mPoolTableList = [];
    readonly List<int> mPreBaseObjectList = [];
    readonly Dictionary<int, SceneNode> mBaseObjectTable = [];
    readonly Transform mRootTrans = trans;

    public IEnumerable<List<T>> PoolTableListArray => mPoolTableList.Values;

    /// <summary>Says that the template of a key is on its way.</summary>
    public void PreRegistBaseObj(int key)
    {
        if (!mPreBaseObjectList.Contains(key)) mPreBaseObjectList.Add(key);
    }

    public void RegistBaseObj(int key, SceneNode obj)
    {
        mBaseObjectTable[key] = obj;
        mPreBaseObjectList.Remove(key);
    }

    public bool IsRegist(int key) => mBaseObjectTable.ContainsKey(key);

    public bool IsLoadiong(int key) => mPreBaseObjectList.Contains(key);

    /// <summary>One that is switched off, else a new one; null when the key has no template.</summary>
    public T? GetPoolObject(int key)
    {
        if (!IsRegist(key)) return null;
        var found = mPoolTableList.GetValueOrDefault(key)?.Find(static pooled => pooled != null && !pooled.IsRunning) ?? MakePooled(key);
        found.SetActive(true);
        return found;
    }

    /// <summary>Makes copies ahead of their need, until there are so many.</summary>
    public void Stock(int key, int count)
    {
        for (var have = mPoolTableList.GetValueOrDefault(key)?.Count ?? 0; have < count; have++) MakePooled(key);
    }

    /// <summary>A new one that the pool forgets.</summary>
    public T? GetNoPoolObject(int key)
    {
        var made = Make(key);
        made.SetActive(true);
        return made;
    }

    public IEnumerable<T>? GetActivePoolList(int key) => mPoolTableList.GetValueOrDefault(key)?.Where(static pooled => pooled.GetActive());

    public T[] GetAllPoolList() => mPoolTableList.Values.SelectMany(static pooled => pooled).ToArray();

    /// <summary>Forgets templates and copies. The copies live on below their parent.</summary>
    public void PoolClear()
    {
        foreach (var pooled in mPoolTableList.Values) pooled.Clear();
        mPoolTableList.Clear();
        mBaseObjectTable.Clear();
    }

    T? MakePooled(int key)
    {
        if (Make(key) is not { } made) return null;
        made.Transform.SetParent(mRootTrans);
        if (!mPoolTableList.TryGetValue(key, out var pooled)) mPoolTableList[key] = pooled = [];
        pooled.Add(made);
        return made;
    }

    T? Make(int key)
    {
        if (!mBaseObjectTable.TryGetValue(key, out var template)) return null;
        var node = SceneObject.Instantiate(template);
        node.SetActive(false);
        var made = node.GetComponent<T>();
        if (made == null) SceneObject.Destroy(node);
        return made;
    }
}
