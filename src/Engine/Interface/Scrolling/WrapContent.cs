using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Shows any number of rows in a scroll view with a few nodes: one that is far from the view comes in again at the other end.
/// Child i begins at i item sizes to the right, or below, which is the real index i, or -i.
/// </summary>
public sealed class WrapContent : SceneComponent
{
    /// <summary>Called with a child, its number among the children and the real index that it shows now.</summary>
    public delegate void ItemInitializer(SceneNode node, int wrapIndex, int realIndex);

    /// <summary>So far a list without end goes on in both directions.</summary>
    const float Endless = 1e6f;

    readonly List<Row> m_rows = [];
    ScrollView? m_view;
    bool m_hasNewRows;

    [SceneField] public int ItemSize { get; set; } = 100;

    /// <summary>The least real index. When both are 0, rows go on without end.</summary>
    [SceneField] public int MinIndex { get; set; }
    [SceneField] public int MaxIndex { get; set; }

    /// <summary>Switches rows off while they are outside the view.</summary>
    [SceneField] public bool CullsContent { get; set; } = true;

    /// <summary>Leaves out children that others have switched off.</summary>
    [SceneField] public bool HidesInactive { get; set; }

    public ItemInitializer? InitializeItem { get; set; }

    public bool IsEndless => MinIndex == 0 && MaxIndex == 0;

    /// <summary>Known before the list shows, so that it can be filled until then.</summary>
    ScrollView? View
    {
        get
        {
            if (m_view == null && Node.GetComponentInParent<ScrollView>() is { } view) (m_view, view.Wrapping) = (view, this);
            return m_view;
        }
    }

    bool IsHorizontal => View is { Movement: ScrollMovement.Horizontal };

    float ViewLength => View is { } view ? IsHorizontal ? view.Panel.ViewSize.X : view.Panel.ViewSize.Y : 0f;

    /// <summary>While all rows have room in the view there is nothing to send round.</summary>
    bool AllFit => m_rows.Count * ItemSize <= ViewLength;

    /// <summary>Puts the children back to the beginning in the order in which they stand.</summary>
    public void SortByScrollMovement()
    {
        Collect();
        if (IsHorizontal) m_rows.Sort(static (a, b) => a.Transform.LocalPosition.X.CompareTo(b.Transform.LocalPosition.X));
        else m_rows.Sort(static (a, b) => b.Transform.LocalPosition.Y.CompareTo(a.Transform.LocalPosition.Y));
        PlaceAtStart();
    }

    /// <summary>Puts the children back to the beginning in the order of their names.</summary>
    public void SortByName()
    {
        Collect();
        m_rows.Sort(static (a, b) => string.CompareOrdinal(a.Transform.Name, b.Transform.Name));
        PlaceAtStart();
    }

    /// <summary>Sends rows that are far from the view to where they are needed, and fills those that show something new.</summary>
    public void Wrap()
    {
        m_hasNewRows = false;
        if (View is not { } view || ItemSize <= 0 || !Matrix3x2.Invert(Transform.FlatTo(view.Transform), out var fromView)) return;
        var center = Vector2.Transform(view.Panel.LocalArea.Center, fromView);
        var middle = (IsHorizontal ? center.X : center.Y) / ItemSize;
        var staysPut = AllFit;
        // Pulled beyond an end, a list keeps the rows there: by them it finds its way back.
        var shown = IsEndless ? middle : Math.Clamp(middle, MinIndex, MaxIndex);
        var reach = ViewLength / ItemSize / 2f + 1f;
        for (var i = 0; i < m_rows.Count; i++)
        {
            var row = m_rows[i];
            var index = staysPut ? row.RealIndex : FindNearest(row.RealIndex, middle);
            if (CullsContent) Cull(row, !staysPut && MathF.Abs(index - shown) > reach);
            if (index == row.RealIndex && !row.IsNew) continue;
            row.IsNew = false;
            Place(row, index);
            InitializeItem?.Invoke(row.Transform.Node, i, index);
        }
    }

    /// <summary>Of the indices that a row can take, the one that is nearest to the middle of the view.</summary>
    int FindNearest(int index, float middle)
    {
        var count = m_rows.Count;
        if (MathF.Abs(index - middle) <= count / 2f) return index;
        var nearest = index + count * (int)MathF.Round((middle - index) / count);
        if (IsEndless) return nearest;
        if (nearest > MaxIndex) nearest -= (nearest - MaxIndex + count - 1) / count * count;
        if (nearest < MinIndex) nearest += (MinIndex - nearest + count - 1) / count * count;
        return nearest <= MaxIndex ? nearest : index;
    }

    /// <summary>Adds the rows that have no node at the moment to the rectangle round those that show.</summary>
    /// <param name="endlessly">Whether a list without end counts as one.</param>
    internal Rect Extend(Rect bounds, bool endlessly = true)
    {
        if (m_rows.Count == 0 || bounds.IsEmpty || !Enabled || !Node.ActiveSelf) return bounds;
        var (first, last) = (int.MaxValue, int.MinValue);
        var (firstShown, lastShown) = (int.MaxValue, int.MinValue);
        foreach (var row in m_rows)
        {
            (first, last) = (Math.Min(first, row.RealIndex), Math.Max(last, row.RealIndex));
            if (!row.Transform.Node.ActiveSelf) continue;
            (firstShown, lastShown) = (Math.Min(firstShown, row.RealIndex), Math.Max(lastShown, row.RealIndex));
        }
        if (firstShown > lastShown) return bounds;
        if (!IsEndless && !AllFit) (first, last) = (Math.Min(first, MinIndex), Math.Max(last, MaxIndex));
        var more = IsEndless && endlessly && !AllFit ? Endless : 0f;
        var before = (firstShown - first) * ItemSize + more;
        var after = (last - lastShown) * ItemSize + more;
        return IsHorizontal
            ? bounds with { X = bounds.X - before, Width = bounds.Width + before + after }
            : bounds with { Y = bounds.Y - before, Height = bounds.Height + before + after };
    }

    protected override void OnEnabled()
    {
        Leave();
        if (View is not { } view) return;
        view.Panel.ClipMoved += OnClipMoved;
        // It may have been scrolled meanwhile.
        m_hasNewRows = m_rows.Count > 0;
    }

    protected override void OnDisabled()
    {
        if (m_view is not null) m_view.Panel.ClipMoved -= OnClipMoved;
    }

    protected override void OnDestroyed() => Leave();

    void Leave()
    {
        if (m_view is not null && ReferenceEquals(m_view.Wrapping, this)) m_view.Wrapping = null;
        m_view = null;
    }

    protected override void OnStart()
    {
        if (m_rows.Count == 0) SortByScrollMovement();
    }

    protected override void OnLateUpdate()
    {
        if (m_hasNewRows) Wrap();
    }

    void OnClipMoved(Panel panel) => Wrap();

    void Collect()
    {
        var known = m_rows.ToArray();
        m_rows.Clear();
        foreach (var child in Transform.Children)
        {
            var row = Array.Find(known, row => ReferenceEquals(row.Transform, child)) ?? new Row(child);
            if (!HidesInactive || child.Node.ActiveSelf || row.IsCulled) m_rows.Add(row);
        }
    }

    void PlaceAtStart()
    {
        for (var i = 0; i < m_rows.Count; i++)
        {
            m_rows[i].IsNew = true;
            Place(m_rows[i], IsHorizontal ? i : -i);
        }
        m_hasNewRows = true;
    }

    void Place(Row row, int index)
    {
        row.RealIndex = index;
        var place = (float)index * ItemSize;
        row.Transform.LocalPosition = IsHorizontal ? new Vector3(place, 0f, 0f) : new Vector3(0f, place, 0f);
    }

    static void Cull(Row row, bool isCulled)
    {
        if (row.IsCulled == isCulled) return;
        row.IsCulled = isCulled;
        row.Transform.Node.SetActive(!isCulled);
    }

    sealed class Row(Transform transform)
    {
        public Transform Transform { get; } = transform;
        public int RealIndex { get; set; }
        public bool IsCulled { get; set; }

        /// <summary>Has to be filled even if it stays where it is.</summary>
        public bool IsNew { get; set; }
    }
}
