namespace Velda.Race;

/// <summary>A row of status icons, each under a key, which closes up when one goes.</summary>
public sealed class BuffIconManager : SceneComponent
{
    readonly List<SpriteWidget> mIconPool = [];
    readonly List<(int Key, SpriteWidget Icon)> mIconTable = [];

    /// <summary>Hidden, at the place of the first icon.</summary>
    [SceneField] SpriteWidget mBaseIconObj = null!;

    /// <summary>From one icon to the next, and from one row to the next.</summary>
    [SceneField] Vector2 mSpacePosition = new(16f, 16f);
    [SceneField] int mRowLength = int.MaxValue;

    /// <summary>The keys that show, from left to right.</summary>
    public IEnumerable<int> Keys => mIconTable.Select(static entry => entry.Key);

    /// <summary>Where the row is to be in the order of its keys, not in that of their coming.</summary>
    [SceneField] public bool IsSorted { get; set; }

    public void AddBuffIcon(int key, string spriteName)
    {
        if (IndexOf(key) < 0) mIconTable.Add((key, mIconPool.TakeFree(mBaseIconObj)));
        mIconTable[IndexOf(key)].Icon.SetSpriteName(spriteName);
        LayOut();
    }

    public void RemoveIcon(int key)
    {
        if (IndexOf(key) is not (>= 0 and var index)) return;
        mIconTable[index].Icon.SetActive(false);
        mIconTable.RemoveAt(index);
        LayOut();
    }

    int IndexOf(int key) => mIconTable.FindIndex(entry => entry.Key == key);

    void LayOut()
    {
        if (IsSorted) mIconTable.Sort(static (a, b) => a.Key.CompareTo(b.Key));
        var first = mBaseIconObj.Transform.LocalPosition.AsVector2();
        for (var i = 0; i < mIconTable.Count; i++)
            mIconTable[i].Icon.SetLocalPosition(first + new Vector2(i % mRowLength, i / mRowLength) * mSpacePosition);
    }
}
