using System.Globalization;

namespace Velda;

/// <summary>A list of any length in a scroll view, shown by a few rows that come in again at the other end.</summary>
public class EndlessScrollUI
{
    const string PATH_SETTINGS = "DataSheet/MultilineScrollUISettings";

    readonly List<SceneNode> mList = [];
    ScrollView? mUIScrollView;
    WrapContent? mUIWrapContent;
    ListSnap? m_snap;
    bool mIsInit;

    [SceneField] SceneNode mSceneNode = null!;

    /// <summary>The row that the others are copied from; without one, the node "ScrollItem" below the list.</summary>
    [SceneField] SceneNode? mScrollItemObj;

    /// <summary>How many rows there are at most.</summary>
    [SceneField] int mCount = 10;
    [SceneField] ScrollSpeed m_ScrollSpeed = ScrollSpeed.LOW;
    [SceneField] ScrollFriction m_ScrollFriction = ScrollFriction.MIDDLE;
    [SceneField] ScrollBar? m_ScrollBar;

    public readonly record struct OnCreateData(SceneNode mSceneNode, int mIndex);

    public readonly record struct OnInitializeItemData(SceneNode mSceneNode, int mWrapIndex, int mRealIndex);

    /// <summary>Lists come to rest on a row while this is 1 or more.</summary>
    public static int m_EnableSnap { get; set; }

    static MultilineScrollUISettings Settings =>
        field != null ? field : field = Assets.Load<MultilineScrollUISettings>(PATH_SETTINGS) ?? new MultilineScrollUISettings();

    public ScrollView? UIScrollView =>
        mUIScrollView != null ? mUIScrollView : mUIScrollView = mSceneNode.GetComponentInChildren<ScrollView>(includeInactive: true);
    WrapContent? UIWrapContent =>
        mUIWrapContent != null ? mUIWrapContent : mUIWrapContent = mSceneNode.GetComponentInChildren<WrapContent>(includeInactive: true);

    public int Limit { get; private set; }
    public int Count { get => mCount; set => mCount = value; }
    public bool IsInfinity { get; private set; }
    public int ItemSize => UIWrapContent?.ItemSize ?? 0;

    /// <summary>What lies under the soft edges doesn't count: the list's ends come to rest before them.</summary>
    public Vector2 ViewSize => UIScrollView is { Panel: var panel } ? panel.ViewSize - 2f * panel.Softness : default;

    public float DefaultClipOffsetX { get; private set; }
    public SceneNode? ScrollItemObj
    {
        get => mScrollItemObj ??= mSceneNode.Transform.Find("ScrollItem")?.Node;
        set => mScrollItemObj = value;
    }
    public bool IsEnable => Init() && UIScrollView!.Enabled;
    public bool activeSelf => mSceneNode.ActiveSelf;

    /// <summary>Nothing works before the list has all its parts, or after its screen has gone.</summary>
    bool Init()
    {
        if (mSceneNode == null) return false;
        if (mIsInit) return true;
        if (ScrollItemObj is not { } template || UIScrollView is not { } view) return false;
        mIsInit = true;
        template.SetActive(false);
        DefaultClipOffsetX = view.Panel.ClipOffset.X;
        view.MomentumAmount = Settings.GetSpeed(m_ScrollSpeed);
        view.DampenStrength = Settings.GetFriction(m_ScrollFriction);
        UseScrollBar(view);
        if (mSceneNode.GetComponentInParent<ScreenRoot>() is { FitsWidth: true } root && ItemSize > 0)
            mCount += (root.ActiveHeight - Screen.ReferenceHeight) / ItemSize;
        m_snap = new ListSnap(this);
        Observable.EveryUpdate().Where(_ => m_EnableSnap > 0).Subscribe(_ => m_snap.Step()).AddTo(view);
        return true;
    }

    /// <summary>A screen that waits for a list which can't come would wait for ever: whoever builds it has to hear why.</summary>
    bool InitOrComplain()
    {
        if (Init()) return true;
        if (mSceneNode != null) Log.Error($"The list \"{mSceneNode.Name}\" has no scroll view, or no \"ScrollItem\" to copy its rows from");
        return false;
    }

    void UseScrollBar(ScrollView view)
    {
        if (m_ScrollBar == null || view.GetScrollBar() != null) return;
        if (view.Movement == ScrollMovement.Horizontal) view.HorizontalBar = m_ScrollBar;
        else view.VerticalBar = m_ScrollBar;
    }

    /// <summary>Makes the rows anew. The list is laid out, and complete, one frame later.</summary>
    public void Create(int limit, Action<OnCreateData>? onCreate, Action<OnInitializeItemData>? onInitializeItem, Action? onCompleted)
    {
        if (!InitOrComplain()) return;
        DestroyRows();
        SetLimit(limit);
        var template = ScrollItemObj!;
        template.SetActive(true);
        for (var i = 0; i < Math.Min(mCount, limit); i++)
        {
            var row = SceneObject.Instantiate(template, UIWrapContent!.Transform);
            row.Transform.LocalScale = Vector3.One;
            row.Transform.LocalPosition = PlaceOf(i);
            row.Name = IndexToName(i);
            onCreate?.Invoke(new OnCreateData(row, i));
            mList.Add(row);
        }
        template.SetActive(false);
        SetOnInitializeItem(onInitializeItem);
        RoutineUtils.CallWaitForOneFrame(() =>
        {
            if (mSceneNode == null) return;
            if (mList.Count != 1) ResetCurrentMomentum();
            ResetPosition();
            ResetSnapDefaultLocation();
            onCompleted.Call();
            ClipEffects();
        });
    }

    void DestroyRows()
    {
        foreach (var row in mList) SceneObject.Destroy(row);
        mList.Clear();
    }

    /// <summary>Effects in the rows end at the edge of the list, too.</summary>
    void ClipEffects()
    {
        var view = UIScrollView!;
        if (view.Panel.IsClipping) view.GetOrAddComponent<UIParticleSystemClipping>().InitClip();
    }

    /// <summary>Takes the rows away; the limit stays.</summary>
    public void Clear(Action? onComplete)
    {
        if (!InitOrComplain()) return;
        var view = UIScrollView!;
        if (view.GetComponent<SpringMover>() is { } spring) (spring.Target, spring.Enabled) = (Vector3.Zero, false);
        view.Enabled = false;
        ResetCurrentMomentum();
        DestroyRows();
        RoutineUtils.CallWaitForOneFrame(() =>
        {
            if (mSceneNode == null) return;
            UIWrapContent!.SortByScrollMovement();
            view.Enabled = true;
            onComplete.Call();
        });
    }

    static string IndexToName(int index) => (-index).ToString("0000", CultureInfo.InvariantCulture);

    public void ResetName()
    {
        for (var i = 0; i < mList.Count; i++) mList[i].Name = IndexToName(i);
    }

    /// <summary>Shows the beginning, with the rows in their first order.</summary>
    public void ResetPosition()
    {
        if (!Init()) return;
        ResetName();
        LineUp();
        UIWrapContent!.SortByScrollMovement();
        UIScrollView!.ResetPosition();
        UIWrapContent.Wrap();
        UIScrollView.RestrictWithinBounds(instantly: true);
    }

    /// <summary>Puts the rows into the order in which they were made.</summary>
    void LineUp()
    {
        for (var i = 0; i < mList.Count; i++) mList[i].Transform.LocalPosition = PlaceOf(i);
    }

    Vector3 PlaceOf(int row) =>
        row * (UIScrollView!.Movement == ScrollMovement.Horizontal ? new Vector3(ItemSize, 0f, 0f) : new Vector3(0f, -ItemSize, 0f));

    /// <summary>Says who fills a row when it shows another index.</summary>
    public void SetOnInitializeItem(Action<OnInitializeItemData>? value)
    {
        if (!Init()) return;
        UIWrapContent!.InitializeItem = value == null ? null : (node, wrapIndex, realIndex) => value(
            mCount == 1 ? new OnInitializeItemData(node, 0, 0) : new OnInitializeItemData(node, Math.Abs(wrapIndex), ToRow(realIndex)));
    }

    /// <summary>Rows count away from the beginning; in an endless list backwards from the end on the negative side.</summary>
    int ToRow(int realIndex)
    {
        var distance = Math.Abs(realIndex);
        return realIndex < 0 && IsInfinity && Limit > 0 ? Limit - distance % Limit : distance;
    }

    public void SetLimit(int limit)
    {
        if (!Init()) return;
        SetRangeLimit(limit);
        Limit = limit;
    }

    /// <summary>An endless list has no range.</summary>
    public void SetRangeLimit(int limit)
    {
        if (!IsInfinity) UIWrapContent?.SetRangeLimit(UIScrollView!.Movement, limit);
    }

    /// <summary>Lets the list go on round its ends, from now on.</summary>
    public void SetLimitInfinity()
    {
        UIWrapContent?.SetRangeLimit(0, 0);
        IsInfinity = true;
    }

    public void ResetCurrentMomentum() => Use(static (view, momentum) => view.CurrentMomentum = momentum, Vector3.Zero);

    public void SetClipOffsetX(float x) => Use(static (view, x) =>
    {
        view.Transform.LocalPosition = view.Transform.LocalPosition with { X = -x };
        view.Panel.ClipOffset = view.Panel.ClipOffset with { X = x };
    }, x);

    public void Scroll(float delta) => Use(static (view, delta) => view.Scroll(delta), delta);
    public void SetAlpha(float alpha) => Use(static (view, alpha) => view.Panel.Alpha = alpha, alpha);

    public void SetActive(bool isActive)
    {
        Init();
        mSceneNode.SetActive(isActive);
    }

    public void SetEnabled(bool enabled)
    {
        if (!Init()) return;
        UIScrollView!.Enabled = enabled;
        if (!enabled && m_ScrollBar != null) m_ScrollBar.Alpha = 0f;
    }

    public void MoveRelative(Vector3 v) => Use(static (view, v) => view.MoveRelative(v), v);
    public void SpringRelative(Vector3 v) => Use(static (view, v) => view.SpringRelative(v), v);
    public void MoveAbsolute(Vector3 v) => Use(static (view, v) => view.MoveAbsolute(v), v);
    public void MoveRelativeItemX(int n) => MoveRelative(new Vector3(n * ItemSize, 0f, 0f));
    public void MoveRelativeItemY(int n) => MoveRelative(new Vector3(0f, n * ItemSize, 0f));
    public void SpringRelativeItemX(int n) => SpringRelative(new Vector3(n * ItemSize, 0f, 0f));
    public void SpringRelativeItemY(int n) => SpringRelative(new Vector3(0f, n * ItemSize, 0f));

    public void WrapContent() => UIWrapContent?.Wrap();

    /// <summary>Enough passes for the rows to reach any place.</summary>
    public void WrapContentToCenter()
    {
        var passes = mCount >= 1 ? (Limit + mCount - 1) / mCount : Limit;
        for (var i = 0; i <= passes; i++) WrapContent();
    }

    public void SetDragAmount(float x, float y, bool updateScrollbars) => UIScrollView?.SetDragAmount(x, y, updateScrollbars);

    public void ResetSnapDefaultLocation()
    {
        if (m_snap != null) m_snap.Home = UIScrollView!.Transform.LocalPosition;
    }

    void Use<T>(Action<ScrollView, T> action, T value)
    {
        if (Init()) action(UIScrollView!, value);
    }
}

public static class UIWrapContentExtensions
{
    public static void SetRangeLimit(this WrapContent self, int min, int max) => (self.MinIndex, self.MaxIndex) = (min, max);

    /// <summary>Rows go to the right, or down, which counts as negative.</summary>
    public static void SetRangeLimit(this WrapContent self, ScrollMovement movement, int limit)
    {
        // A range of nothing but 0 would mean a list without end.
        var last = Math.Max(1, limit - 1);
        if (movement == ScrollMovement.Horizontal) self.SetRangeLimit(0, last);
        else if (movement == ScrollMovement.Vertical) self.SetRangeLimit(-last, 0);
    }
}
