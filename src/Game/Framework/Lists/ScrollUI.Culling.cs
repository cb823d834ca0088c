namespace Velda;

// A long list doesn't hold up its screen: at first there are the items that can be seen, then one more comes with each frame.
public partial class ScrollUI
{
    /// <summary>The place of each item; empty unless the items come one by one.</summary>
    readonly List<SceneNode> mItemParentList = [];

    /// <summary>Items that their owner has hidden when it filled them.</summary>
    readonly HashSet<int> mDeactiveNumList = [];

    int mViewItemCount;

    List<SceneNode> Places => mItemParentList.Count > 0 ? mItemParentList : mScrollItemList;

    /// <summary>
    /// Makes the items anew, those beyond the view one by one. Each stays hidden until it first comes into the view; then
    /// <see cref="mOnUpdateScrollItemEvent"/> has it filled.
    /// </summary>
    public void CreateScroll(int scrollItemCount)
    {
        Clear();
        mScrollItemCount = scrollItemCount;
        CullingObjectInit();
        for (var i = 0; i < mScrollItemCount; i++) mItemParentList.Add(AddPlace(i));
        for (var i = 0; i < mViewItemCount; i++) AddHiddenItem();
        mUIGrid.Reposition();
    }

    /// <summary>Counts the items that fit the view, and one more line at each end.</summary>
    void CullingObjectInit()
    {
        var (view, isRow) = (mUIScrollView.Panel.ViewSize, mUIScrollView.Movement == ScrollMovement.Horizontal);
        var (length, cell) = isRow ? (view.X, mInterval.X) : (view.Y, mInterval.Y);
        var lines = cell > 0f ? (int)MathF.Ceiling(length / cell) + 2 : mScrollItemCount;
        mViewItemCount = Math.Min(mScrollItemCount, lines * Math.Max(1, mGridMaxPerLine));
        mUIScrollView.DragEffect = DragEffect.Momentum;
    }

    /// <summary>Shows an item that has come into the view, and has it filled.</summary>
    void InScrollViewItemObjectActive(SceneNode obj, int i)
    {
        if (obj.ActiveSelf || mDeactiveNumList.Contains(i)) return;
        obj.SetActive(true);
        mOnUpdateScrollItemEvent?.Invoke(obj, i);
        if (i == mScrollItemCount - 1) mOnUpdateCompleteEvent.Call();
        if (!obj.ActiveSelf) mDeactiveNumList.Add(i);
    }

    protected override void OnUpdate()
    {
        mOnUpdate.Call();
        if (mScrollItemList.Count >= mItemParentList.Count) return;
        AddHiddenItem();
        ShowItemsInView();
    }

    /// <summary>Keeps the room of an item that is hidden, or not there yet.</summary>
    SceneNode AddPlace(int index)
    {
        var place = new SceneNode($"Place-{index + 1}", mScrollItemRoot!.Transform) { Layer = Node.Layer };
        place.AddComponent<Widget>().SetSize(mInterval);
        return place;
    }

    void AddHiddenItem()
    {
        var index = mScrollItemList.Count;
        AddItem(index, mItemParentList[index]).SetActive(false);
        if (index == mScrollItemCount - 1) mOnCreatedScrollItemAllEvent.Call();
    }

    void ShowItemsInView()
    {
        if (mItemParentList.Count == 0) return;
        var (root, view) = (mScrollItemRoot!.Transform.LocalPosition, mUIScrollView.Panel.LocalArea);
        var reach = view.Size / 2f + mInterval;
        for (var i = 0; i < mScrollItemList.Count; i++)
        {
            var way = root + mItemParentList[i].Transform.LocalPosition - new Vector3(view.Center, 0f);
            if (MathF.Abs(way.X) < reach.X && MathF.Abs(way.Y) < reach.Y) InScrollViewItemObjectActive(mScrollItemList[i], i);
        }
    }
}
