namespace Velda.Engine;

/// <summary>Everything that can be drawn, from back to front. It is sorted again only when an order has changed.</summary>
public sealed class DrawList
{
    readonly List<DrawItem> m_items = [];
    bool m_isSorted = true;
    int m_treeVersion;

    /// <summary>What the cameras draw.</summary>
    public static DrawList Scene { get; } = new();

    public IReadOnlyList<DrawItem> Items
    {
        get
        {
            Sort();
            return m_items;
        }
    }

    public void Add(DrawItem item)
    {
        if (item.List == this) return;
        if (item.List is not null) throw new InvalidOperationException("The item is in another list.");
        item.List = this;
        item.Slot = m_items.Count;
        m_items.Add(item);
        m_isSorted = false;
    }

    public void Remove(DrawItem item)
    {
        if (item.List != this) return;
        item.List = null;
        // The last one takes the free place until the next sort.
        var last = m_items[^1];
        m_items[item.Slot] = last;
        last.Slot = item.Slot;
        m_items.RemoveAt(m_items.Count - 1);
        m_isSorted = false;
    }

    internal void MarkUnsorted() => m_isSorted = false;

    void Sort()
    {
        TreeOrder.Refresh();
        if (m_isSorted && m_treeVersion == TreeOrder.Version) return;
        (m_isSorted, m_treeVersion) = (true, TreeOrder.Version);
        foreach (var item in m_items) item.PlaceInTree();
        m_items.Sort(DrawItem.Compare);
        for (var i = 0; i < m_items.Count; i++) m_items[i].Slot = i;
    }
}
