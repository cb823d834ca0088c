/*
 * Shows one element for each row of the item table, and lets the user drag them out of the list.
 * The scene calls init once to hide the template, then gen to replace the contents. Each element
 * handles its own drag: it notes its parent when picked up, and destroys itself when dropped on
 * "DropView".
 */
using Velda.Brindle.ItemMenuTest;

namespace UI.ItemList;

/// <summary>A list out of which items are dragged away.</summary>
public class scpPirotTestUI : DeskScene
{
    [SceneField] scpItemListUI m_itemList = null!;

    protected override void SetUp()
    {
        Buttons.Add("Fill", Fill);
        Buttons.Add("Empty", () => m_itemList.gen(null));
        m_itemList.init();
        Fill();
    }

    void Fill() => m_itemList.gen([.. ItemMstTable.Instance.Select(static row => new ItemData { item_id = row.ItemId })]);
}

/// <summary>Lays items out in columns of three.</summary>
public class scpItemListUI : SceneComponent
{
    const int Rows = 3;

    readonly List<scpItemListElem> m_listItems = [];
    [SceneField] ScrollView m_ItemListView = null!;
    [SceneField] scpItemListElem m_ItemListElem = null!;

    public void init()
    {
        m_listItems.Clear();
        m_ItemListElem.SetActive(false);
    }

    /// <summary>
    /// Null empties the list, just as an empty array does.
    /// </summary>
    public void gen(ItemData[]? items)
    {
        // An element dropped on "DropView" destroys its node but stays in m_listItems until now,
        // hence the check for null.
        foreach (var old in m_listItems.Where(static element => element != null)) DestroyNow(old.Node);
        m_listItems.Clear();
        var grid = m_ItemListView.Node.GetComponentInChildren<Grid>()!;
        foreach (var (i, item) in (items ?? []).Index())
        {
            var element = Instantiate(m_ItemListElem, grid.Transform);
            element.Node.Name = $"listElem_{i}";
            // Fills each column downwards before the next one: index 7 is in column 7 / 3 = 2 and
            // row 7 % 3 = 1, so it sits two widths to the right and one height down.
            element.Transform.LocalPosition = new(grid.CellWidth * (i / Rows), -grid.CellHeight * (i % Rows), 0f);
            element.SetActive(true);
            element.init(item);
            element.EnableButton = true;
            m_listItems.Add(element);
        }
        m_ItemListView.SetDragAmount(0f, 0f, updatesBars: true);
        Node.SetActive(true);
    }
}

/// <summary>An item that is gone when it is dropped on "DropView", and goes back from anywhere else.</summary>
public class scpItemListElem : DragItem
{
    Transform? m_parentTransFormOrigin;

    /// <summary>
    /// Works through the element's BoxArea, which must be on the same node.
    /// </summary>
    public bool EnableButton { set => GetComponent<BoxArea>()!.Enabled = value; }

    public void init(ItemData item) =>
        GetComponent<ItemMenuTestUIItemIconBase>()!.SetUp(new ItemDataWithMst(item), ItemMenuTestUIItemIconBase.Display.All, null);

    public void moveReset() => Transform.SetParent(m_parentTransFormOrigin);

    protected override void OnPickedUp()
    {
        // Noted before the base class handles the pick-up, so moveReset has the parent from before
        // the drag.
        m_parentTransFormOrigin = Transform.Parent;
        base.OnPickedUp();
    }

    /// <summary>
    /// The surface is null when there is nothing under the drop. The base class is told of the drop
    /// in either case, even when the node is to be destroyed.
    /// </summary>
    protected override void OnDropped(SceneNode? surface)
    {
        if (surface != null && surface.Name == "DropView") Destroy(Node);
        base.OnDropped(surface);
    }
}
