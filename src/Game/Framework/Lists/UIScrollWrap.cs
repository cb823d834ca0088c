namespace Velda;

/// <summary>Shows any number of items with as many nodes as fit the view, and two more. They become children of its node.</summary>
public class UIScrollWrap : CachableSceneComponent
{
    const int MoreThanFit = 2;

    readonly List<SceneNode> m_ChildItemList = [];

    [SceneField] ScrollView? m_ScrollView;

    /// <summary>Copied for each item.</summary>
    [SceneField] SceneNode m_ItemObj = null!;
    [SceneField] ScrollBar? m_HorizontalScrollBar;
    [SceneField] ScrollBar? m_VerticalScrollBar;

    WrapContent? m_Wrap;
    Action<SceneNode, int>? m_updateItem;

    public bool isDragging => m_ScrollView is { IsDragging: true };

    /// <summary>Makes the list for a number of items.</summary>
    /// <param name="updateItem">Fills a node with the item of a number, each time that it is to show another one.</param>
    public void SetItem(int itemNum, Action<SceneNode, int>? updateItem)
    {
        Init();
        m_updateItem = updateItem;
        Fill(itemNum);
        ResetPosition();
    }

    /// <summary>The list stays where it is, as far as there are items.</summary>
    public void ChangeItemNum(int itemNum)
    {
        Init();
        Fill(itemNum);
        RePosition();
    }

    /// <summary>Has all items filled again, where the list is.</summary>
    public void RePosition()
    {
        Init();
        m_Wrap!.SortByScrollMovement();
        m_Wrap.Wrap();
        m_ScrollView!.RestrictWithinBounds(instantly: true);
        m_ScrollView.UpdateScrollBars();
    }

    /// <summary>Has all items filled again, from the start of the list.</summary>
    public void ResetPosition()
    {
        Init();
        m_Wrap!.SortByScrollMovement();
        m_ScrollView!.ResetPosition();
        m_Wrap.Wrap();
    }

    public void SetDepth(int depth)
    {
        Init();
        m_ScrollView!.Panel.Depth = depth;
    }

    public void SetChildActive(bool active)
    {
        foreach (var item in m_ChildItemList) item.SetActive(active);
    }

    /// <summary>A component of each node, null where there is none.</summary>
    public T?[] GetChildObject<T>() where T : class => [.. m_ChildItemList.Select(static item => item.GetComponent<T>())];

    protected override void OnWake() => Init();

    protected override void OnDestroyed() => m_updateItem = null;

    void Init()
    {
        if (m_Wrap is not null) return;
        m_Wrap = GetComponent<WrapContent>() ?? throw new InvalidOperationException($"{Name} has no wrap content");
        m_Wrap.HidesInactive = true;
        m_Wrap.InitializeItem = (node, _, realIndex) => m_updateItem?.Invoke(node, Math.Abs(realIndex));
        if (m_ScrollView == null)
            m_ScrollView = Node.GetComponentInParent<ScrollView>() ?? throw new InvalidOperationException($"{Name} is in no scroll view");
        if (m_HorizontalScrollBar != null) m_ScrollView.HorizontalBar = m_HorizontalScrollBar;
        if (m_VerticalScrollBar != null) m_ScrollView.VerticalBar = m_VerticalScrollBar;
        m_ItemObj.SetActive(false);
    }

    void Fill(int itemNum)
    {
        var (wrap, movement, view) = (m_Wrap!, m_ScrollView!.Movement, m_ScrollView.Panel.ViewSize);
        wrap.SetRangeLimit(movement, itemNum);
        var fitting = (int)MathF.Ceiling((movement == ScrollMovement.Horizontal ? view.X : view.Y) / Math.Max(1, wrap.ItemSize));
        var count = Math.Min(fitting + MoreThanFit, itemNum);
        for (var i = m_ChildItemList.Count; i < count; i++) m_ChildItemList.Add(AddItem(i));
        for (var i = count; i < m_ChildItemList.Count; i++) DestroyNow(m_ChildItemList[i]);
        if (count < m_ChildItemList.Count) m_ChildItemList.RemoveRange(count, m_ChildItemList.Count - count);
    }

    SceneNode AddItem(int index)
    {
        var item = Instantiate(m_ItemObj, Transform);
        item.Name = $"Item{index}";
        item.SetActive(true);
        return item;
    }
}
