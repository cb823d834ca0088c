using System.Globalization;

namespace Velda;

/// <summary>A list that can go back to its beginning.</summary>
public interface IResettablePosition : IActivable
{
    void ResetPosition();
}

public static class IResettablePositionExtensions
{
    public static void ActiveAndResetPosition(this IResettablePosition self)
    {
        self.SetActive(true);
        self.ResetPosition();
    }
}

/// <summary>
/// A list with several cells in a row. A screen makes its own kind of it, says who fills a cell, and creates it for a number of entries.
/// </summary>
public class MultilineScrollUI<T> : IResettablePosition, ITransparent, IScrollUI where T : class, IScrollItem, IActivable
{
    readonly List<T> mList = [];
    readonly List<T> mRealList = [];

    /// <summary>The entries.</summary>
    int mRealLimit;

    /// <summary>The entries and the unseen cells that keep the shape of short lists.</summary>
    int mLimit;

    /// <summary>New cells show their first entries already: laying them out doesn't fill them once more.</summary>
    bool mIsNew;

    [SceneField] protected EndlessScrollUI mScrollUI = new();

    /// <summary>Cells in a row.</summary>
    [SceneField] protected int mLines = 1;

    public readonly record struct OnInitializeItemData(T mValue, int mIndex);

    public delegate void OnInitializeItem(OnInitializeItemData data);

    /// <summary>Called once for each cell that is shown when the list is made.</summary>
    public OnInitializeItem? mCreated;

    /// <summary>Called whenever a cell is to show another entry.</summary>
    public OnInitializeItem? mInitializedItem;

    public IReadOnlyList<T> List => mRealList;

    /// <summary>The cells that show an entry.</summary>
    public IEnumerable<T> Cells => mRealList.Where(cell => cell.Index < mRealLimit);

    public T this[int index] => mRealList[index % mScrollUI.Count];
    public int LineCount => mLines;
    public int ItemCount { get => mScrollUI.Count; set => mScrollUI.Count = value; }
    public int ItemSize => mScrollUI.ItemSize;
    public Vector2 ViewSize => mScrollUI.ViewSize;
    public ScrollView? UIScrollView => mScrollUI.UIScrollView;
    public float DefaultClipOffsetX => mScrollUI.DefaultClipOffsetX;
    public bool IsEnable => mScrollUI.IsEnable;
    public bool activeSelf => mScrollUI.activeSelf;

    public SceneNode? GetScrollItemObj() => mScrollUI.ScrollItemObj;

    public void SetScrollItemObj(SceneNode value) => mScrollUI.ScrollItemObj = value;

    public void Init() => mScrollUI.ScrollItemObj?.SetActiveSafe(false);

    /// <summary>Makes the list anew for a number of entries.</summary>
    public void ClearAndCreate(int count, Action? onCompleted = null)
    {
        SetLimitSafe(count);
        ClearAndCreate(onCompleted);
    }

    /// <summary>The same without a spare row, for a window that is only as high as its entries.</summary>
    public void ClearAndCreateExactly(int count, Action? onCompleted = null)
    {
        SetLimit(count);
        ClearAndCreate(onCompleted);
    }

    public void ClearAndCreate(Action? onCompleted) => Clear(() => Create(onCompleted));

    public void Create(Action? onCompleted) => Create(mLines, mLimit, null, null, onCompleted);

    public void Create(int lines, int limit, OnInitializeItem? onCreate, OnInitializeItem? onInitializeItem, Action? onCompleted)
    {
        ForgetCells();
        Action<OnInitializeItemData> fill = data =>
        {
            onInitializeItem?.Invoke(data);
            mInitializedItem?.Invoke(data);
        };
        Action<OnInitializeItemData> add = data =>
        {
            onCreate?.Invoke(data);
            mCreated?.Invoke(data);
            fill(data);
        };
        mIsNew = true;
        mScrollUI.Create(
            (limit + lines - 1) / lines,
            row => AddRow(row.mSceneNode, row.mIndex, lines, limit, add),
            row => FillRow(row.mWrapIndex, row.mRealIndex, lines, limit, fill),
            () =>
            {
                mIsNew = false;
                onCompleted.Call();
            });
    }

    void AddRow(SceneNode row, int rowNumber, int lines, int limit, Action<OnInitializeItemData> onShown)
    {
        for (var slot = 0; slot < lines; slot++)
        {
            if (FindCell(row, slot, lines) is not { } cell) continue;
            mList.Add(cell);
            var index = rowNumber * lines + slot;
            cell.Index = index;
            cell.SetActive(index < limit);
            if (index >= limit) continue;
            if (index >= mRealLimit)
            {
                KeepRoom(cell);
                continue;
            }
            cell.Alpha = 1f;
            mRealList.Add(cell);
            onShown(new OnInitializeItemData(cell, index));
        }
    }

    /// <summary>A cell past the last entry of a short list can be neither seen nor touched.</summary>
    static void KeepRoom(T cell)
    {
        cell.Alpha = 0f;
        if (cell is not Component shown) return;
        foreach (var area in shown.Node.GetComponentsInChildren<BoxArea>(includeInactive: true)) area.Enabled = false;
    }

    /// <summary>A single cell is the row itself; several are named "0001", "0002" and so on.</summary>
    static T? FindCell(SceneNode row, int slot, int lines) =>
        lines == 1
            ? row.GetComponent<T>()
            : row.FindDeep((slot + 1).ToString("0000", CultureInfo.InvariantCulture), includeInactive: true)?.GetComponent<T>();

    void FillRow(int wrapIndex, int row, int lines, int limit, Action<OnInitializeItemData> fill)
    {
        for (var slot = 0; slot < lines && wrapIndex * lines + slot < mList.Count; slot++)
        {
            var cell = mList[wrapIndex * lines + slot];
            var index = row * lines + slot;
            if (index >= limit && mScrollUI.IsInfinity && limit > 0) index %= limit;
            if (mIsNew && cell.Index == index) continue;
            cell.Index = index;
            cell.SetActive(index < limit);
            if (index >= limit) continue;
            // Past the last entry a cell is there, unseen, so that the rows keep their shape.
            cell.Alpha = index < mRealLimit ? 1f : 0f;
            if (index < mRealLimit) fill(new OnInitializeItemData(cell, index));
        }
    }

    /// <summary>After the entries have changed, but not their number: fills each cell anew where it stands.</summary>
    public void Refill()
    {
        foreach (var cell in Cells) mInitializedItem?.Invoke(new OnInitializeItemData(cell, cell.Index));
    }

    public void Clear(Action? onComplete)
    {
        ForgetCells();
        mScrollUI.Clear(onComplete);
    }

    void ForgetCells()
    {
        mList.Clear();
        mRealList.Clear();
    }

    /// <summary>Says how many entries the next creation is for. A short list gets unseen cells, which keep its shape.</summary>
    public void SetLimitSafe(int limit) => (mRealLimit, mLimit) = (limit, Math.Max(mLines + 1, limit));

    /// <summary>As <see cref="SetLimitSafe"/>, without cells that nobody sees.</summary>
    public void SetLimit(int limit) => (mRealLimit, mLimit) = (limit, limit);

    public void SetRangeLimit(int limit) => mScrollUI.SetRangeLimit(limit);
    public void SetLimitInfinity() => mScrollUI.SetLimitInfinity();
    public void ResetPosition() => mScrollUI.ResetPosition();
    public void ResetCurrentMomentum() => mScrollUI.ResetCurrentMomentum();

    public void ResetPositionAndMomentum()
    {
        ResetPosition();
        ResetCurrentMomentum();
    }

    /// <summary>In an upright list that stands at its beginning: scrolls just so far that an entry and the one after it show.</summary>
    public void ScrollTo(int index)
    {
        var rows = Math.Min(index / mLines + 2, mScrollUI.Limit);
        MoveRelativeY(MathF.Max(0f, rows * ItemSize - ViewSize.Y));
        WrapContentToCenter();
    }

    /// <summary>In an upright list that stands at its beginning: brings a row to the top, as far as the list's end allows.</summary>
    public void MoveToRow(int row)
    {
        MoveRelativeY(MathF.Max(0f, MathF.Min(row * ItemSize, mScrollUI.Limit * ItemSize - ViewSize.Y)));
        WrapContentToCenter();
    }

    public void Scroll(float delta) => mScrollUI.Scroll(delta);
    public void MoveRelative(Vector3 v) => mScrollUI.MoveRelative(v);
    public void MoveRelativeX(float x) => MoveRelative(new Vector3(x, 0f, 0f));
    public void MoveRelativeY(float y) => MoveRelative(new Vector3(0f, y, 0f));
    public void MoveRelativeItemX(int n) => mScrollUI.MoveRelativeItemX(n);
    public void MoveRelativeItemY(int n) => mScrollUI.MoveRelativeItemY(n);
    public void SpringRelative(Vector3 v) => mScrollUI.SpringRelative(v);
    public void SpringRelativeX(float x) => SpringRelative(new Vector3(x, 0f, 0f));
    public void SpringRelativeY(float y) => SpringRelative(new Vector3(0f, y, 0f));
    public void SpringRelativeItemX(int n) => mScrollUI.SpringRelativeItemX(n);
    public void SpringRelativeItemY(int n) => mScrollUI.SpringRelativeItemY(n);
    public void MoveAbsolute(Vector3 v) => mScrollUI.MoveAbsolute(v);
    public void MoveAbsoluteX(float x) => MoveAbsolute(new Vector3(x, 0f, 0f));
    public void MoveAbsoluteY(float y) => MoveAbsolute(new Vector3(0f, y, 0f));
    public void SetDragAmount(float x, float y, bool updateScrollbars) => mScrollUI.SetDragAmount(x, y, updateScrollbars);
    public void WrapContent() => mScrollUI.WrapContent();
    public void WrapContentToCenter() => mScrollUI.WrapContentToCenter();
    public void ResetSnapDefaultLocation() => mScrollUI.ResetSnapDefaultLocation();
    public void SetClipOffsetX(float x) => mScrollUI.SetClipOffsetX(x);
    public void SetAlpha(float alpha) => mScrollUI.SetAlpha(alpha);
    public void SetActive(bool isActive) => mScrollUI.SetActive(isActive);
    public void SetEnabled(bool enabled) => mScrollUI.SetEnabled(enabled);

    /// <summary>Scrolls only when there are about as many entries as rows.</summary>
    public void SetEnabled(int limit) => SetEnabled(limit >= ItemCount - 1);
}
