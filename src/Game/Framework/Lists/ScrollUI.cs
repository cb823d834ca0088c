namespace Velda;

/// <summary>Can be faded as a whole.</summary>
public interface ITransparent
{
    void SetAlpha(float alpha);
}

/// <summary>Can be scrolled as the wheel does.</summary>
public interface IScrollUI
{
    void Scroll(float delta);
}

/// <summary>
/// A list with a node for every item, copied from one template. In page mode it comes to rest on an item, and the item in the
/// middle is its page. The owner fills the items when it is told of them.
/// </summary>
public partial class ScrollUI : CachableSceneComponent, IActivable, ITransparent, IScrollUI
{
    readonly List<SceneNode> mScrollItemList = [];

    /// <summary>Told of each item of the next creation only.</summary>
    public Action<SceneNode, int>? mOnCreatedScrollItemEventOnce;

    /// <summary>Called once, at the end of the next creation.</summary>
    public Action? mCreatedAllOnce;

    [SceneField] SceneNode mScrollItemBlueprint = null!;
    [SceneField] Vector2 mOffsetPos;

    /// <summary>From item to item.</summary>
    [SceneField] Vector2 mInterval = new(100f, 100f);

    /// <summary>Page mode.</summary>
    [SceneField] bool mIsCentering;
    [SceneField] GridArrangement mGridArrangement;

    /// <summary>0 means one line.</summary>
    [SceneField] int mGridMaxPerLine;

    ScrollView mUIScrollView = null!;
    Grid mUIGrid = null!;
    UICenterOnChildCustom? mUICenterOnChild;
    SceneNode? mScrollItemRoot;
    int mScrollItemCount;
    int mStartIndex;
    Action? mFirstAction;

    /// <summary>The items have been laid out.</summary>
    public event Action? mResetPostionEvent;
    public event Action? mOnCreatedScrollItemAllEvent;
    public event Action<SceneNode, int>? mOnCreatedScrollItemEvent;
    public event Action<SceneNode, int>? mOnUpdateScrollItemEvent;
    public event Action? mOnUpdateCompleteEvent;

    /// <summary>An item comes to the middle, perhaps the same again.</summary>
    public event Action<SceneNode?, int>? mOnCenter;

    /// <summary>Another page than before.</summary>
    public event Action<int>? mChangedPageNum;

    /// <summary>Once a frame.</summary>
    public event Action? mOnUpdate;

    public IReadOnlyList<SceneNode> ScrollItemList => mScrollItemList;

    /// <summary>-1 while no item is in the middle.</summary>
    public int NowPageNum { get; private set; }

    public bool ScrollEnable
    {
        set
        {
            Init();
            mUIScrollView.Enabled = value;
        }
    }

    public void Create(int scrollItemCount, Action? repositionAct = null) => Create(mStartIndex, scrollItemCount, repositionAct);

    /// <param name="startIndex">The page to begin with.</param>
    /// <param name="repositionAct">Runs once, when the items have been laid out.</param>
    public void Create(int startIndex, int scrollItemCount, Action? repositionAct = null)
    {
        (mStartIndex, mScrollItemCount) = (startIndex, scrollItemCount);
        mFirstAction += repositionAct;
        Create();
    }

    /// <param name="onCreated">Fills each item.</param>
    public void ClearAndCreate(int count, Action<SceneNode, int>? onCreated)
    {
        mOnCreatedScrollItemEventOnce = onCreated;
        mScrollItemCount = count;
        Create();
    }

    /// <summary>Makes all items anew.</summary>
    public void Create()
    {
        Clear();
        for (var i = 0; i < mScrollItemCount; i++)
        {
            var item = AddItem(i, mScrollItemRoot!);
            mOnCreatedScrollItemEventOnce?.Invoke(item, i);
        }
        mOnCreatedScrollItemEventOnce = null;
        mOnCreatedScrollItemAllEvent.Call();
        mUIGrid.RequestReposition();
        var created = mCreatedAllOnce;
        mCreatedAllOnce = null;
        created.Call();
    }

    /// <summary>Has every item filled again.</summary>
    public void UpdateScrollItem(bool isRepositionNow)
    {
        Init();
        mDeactiveNumList.Clear();
        for (var i = 0; i < mScrollItemList.Count; i++)
        {
            mScrollItemList[i].SetActive(true);
            mOnUpdateScrollItemEvent?.Invoke(mScrollItemList[i], i);
        }
        mOnUpdateCompleteEvent.Call();
        if (isRepositionNow) mUIGrid.RequestReposition();
    }

    public void UpdateScrollItem(int startIndex)
    {
        mStartIndex = startIndex;
        UpdateScrollItem(isRepositionNow: true);
    }

    public void Clear()
    {
        Init();
        foreach (var child in mScrollItemRoot!.Transform.Children)
        {
            // It goes at the end of the frame, and must not be laid out before.
            child.Node.SetActive(false);
            Destroy(child.Node);
        }
        mScrollItemList.Clear();
        mItemParentList.Clear();
        mDeactiveNumList.Clear();
    }

    /// <summary>Shows the beginning, or the page to begin with.</summary>
    public void ResetPosition()
    {
        Init();
        mUIScrollView.ResetPosition();
        if (mUICenterOnChild == null) return;
        if (mStartIndex > 0 && mStartIndex < Places.Count) CenterOnImmediate(mStartIndex);
        else mUICenterOnChild.Recenter();
    }

    public void ResetPositionIf(bool condition)
    {
        if (condition) ResetPosition();
    }

    public void SetGrid(GridArrangement arrangement, int maxperLine)
    {
        (mGridArrangement, mGridMaxPerLine) = (arrangement, maxperLine);
        Init();
        ArrangeGrid();
    }

    public void RepositionGrid()
    {
        Init();
        mUIGrid.Reposition();
    }

    /// <summary>Scrolls to an item; does nothing when there is none of that number.</summary>
    public void CenterOn(int index) => CenterOn(index, isSmooth: true);

    public void CenterOnImmediate(int index) => CenterOn(index, isSmooth: false);

    public void Scroll(float delta)
    {
        Init();
        mUIScrollView.Scroll(delta);
    }

    public void SetActive(bool isActive) => Node.SetActive(isActive);

    public void SetAlpha(float alpha)
    {
        Init();
        mUIScrollView.Panel.Alpha = alpha;
    }

    public void ClearEvent()
    {
        mFirstAction = null;
        mOnCreatedScrollItemEventOnce = null;
        mOnCreatedScrollItemAllEvent = null;
        mOnCreatedScrollItemEvent = mOnUpdateScrollItemEvent = null;
        mOnUpdateCompleteEvent = mOnUpdate = null;
        mOnCenter = null;
        mChangedPageNum = null;
    }

    protected override void OnWake() => Init();

    protected override void OnDestroyed() => ClearEvent();

    void Init()
    {
        if (mScrollItemRoot is not null) return;
        mUIScrollView = GetComponent<ScrollView>() ?? throw new InvalidOperationException($"{Name} has no scroll view for its items");
        mScrollItemRoot = new SceneNode("ScrollItemRoot", Transform) { Layer = Node.Layer };
        mScrollItemRoot.Transform.LocalPosition = new Vector3(mOffsetPos, 0f);
        mScrollItemBlueprint.SetActive(false);
        mUIGrid = mScrollItemRoot.AddComponent<Grid>();
        (mUIGrid.Pivot, mUIGrid.CellWidth, mUIGrid.CellHeight) = (mUIScrollView.ContentPivot, mInterval.X, mInterval.Y);
        mUIGrid.Repositioned = OnRepositioned;
        ArrangeGrid();
        mUIScrollView.Panel.ClipMoved += _ => ShowItemsInView();
        if (!mIsCentering) return;
        mUICenterOnChild = mScrollItemRoot.AddComponent<UICenterOnChildCustom>();
        mUICenterOnChild.Centered += OnCentered;
    }

    void ArrangeGrid()
    {
        var isRow = mUIScrollView.Movement == ScrollMovement.Horizontal;
        mUIGrid.MaxPerLine = mGridMaxPerLine;
        mUIGrid.Arrangement = mGridMaxPerLine != 0 ? mGridArrangement : isRow ? GridArrangement.Horizontal : GridArrangement.Vertical;
        mUIGrid.RequestReposition();
    }

    SceneNode AddItem(int index, SceneNode parent)
    {
        var item = Instantiate(mScrollItemBlueprint, parent.Transform);
        item.Name = $"{mScrollItemBlueprint.Name}-{index + 1}";
        item.SetLayerRecursively(Node.Layer);
        item.SetActive(true);
        mScrollItemList.Add(item);
        mOnCreatedScrollItemEvent?.Invoke(item, index);
        return item;
    }

    void OnRepositioned()
    {
        ResetPosition();
        ShowItemsInView();
        mResetPostionEvent.Call();
        var act = mFirstAction;
        mFirstAction = null;
        act.Call();
    }

    void OnCentered(SceneNode? place)
    {
        var before = NowPageNum;
        NowPageNum = place == null ? -1 : Places.IndexOf(place);
        mOnCenter?.Invoke(mScrollItemList.ElementAtOrDefault(NowPageNum), NowPageNum);
        if (NowPageNum != before) mChangedPageNum?.Invoke(NowPageNum);
    }

    void CenterOn(int index, bool isSmooth)
    {
        Init();
        if (mUICenterOnChild == null || index < 0 || index >= Places.Count) return;
        mUICenterOnChild.CenterOn(Places[index], isSmooth);
    }
}
