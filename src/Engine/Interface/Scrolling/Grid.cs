using System.Numerics;

namespace Velda.Engine;

public enum GridArrangement
{
    /// <summary>Fills rows, each from the left.</summary>
    Horizontal = 0,
    /// <summary>Fills columns, each from the top.</summary>
    Vertical = 1,
    /// <summary>Moves each child to the nearest cell.</summary>
    CellSnap = 2,
}

public enum GridSorting
{
    None,
    ByName,
    /// <summary>By where they stand: rows from the left, columns from the top.</summary>
    ByPlace,
}

/// <summary>Lays out the active children of its node in rows or columns, when it is enabled and whenever it is asked to.</summary>
public class Grid : SceneComponent
{
    bool m_isRequested;

    [SceneField] public GridArrangement Arrangement { get; set; }
    [SceneField] public GridSorting Sorting { get; set; }

    /// <summary>The part of the whole that lies at the node's position; counted between the middles of the outer cells.</summary>
    [SceneField] public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>Children in one row or column; 0 means all.</summary>
    [SceneField] public int MaxPerLine { get; set; }
    [SceneField] public float CellWidth { get; set; } = 200f;
    [SceneField] public float CellHeight { get; set; } = 200f;

    /// <summary>Gives inactive children a cell too.</summary>
    [SceneField] public bool IncludesInactive { get; set; }

    /// <summary>Called after each layout.</summary>
    public Action? Repositioned { get; set; }

    /// <summary>The children that have a cell, in the order of the cells.</summary>
    public List<Transform> GetChildList()
    {
        var children = new List<Transform>();
        foreach (var child in Transform.Children)
            if (IncludesInactive || child.Node.ActiveSelf) children.Add(child);
        return Sorting switch
        {
            GridSorting.ByName => children.OrderBy(static child => child.Name, StringComparer.Ordinal).ToList(),
            GridSorting.ByPlace when Arrangement == GridArrangement.Vertical =>
                children.OrderByDescending(static child => child.LocalPosition.Y).ToList(),
            GridSorting.ByPlace => children.OrderBy(static child => child.LocalPosition.X).ToList(),
            _ => children,
        };
    }

    /// <summary>Lays out before the next picture is drawn.</summary>
    public void RequestReposition() => m_isRequested = true;

    public void Reposition()
    {
        m_isRequested = false;
        var children = GetChildList();
        if (Arrangement == GridArrangement.CellSnap) children.ForEach(SnapToCell);
        else PlaceAll(children);
        if (Node.GetComponentInParent<ScrollView>() is { } view) view.UpdateScrollBars();
        Repositioned?.Invoke();
    }

    void PlaceAll(List<Transform> children)
    {
        var perLine = MaxPerLine > 0 ? MaxPerLine : Math.Max(children.Count, 1);
        var (longest, lines) = (Math.Min(children.Count, perLine), (children.Count + perLine - 1) / perLine);
        var isVertical = Arrangement == GridArrangement.Vertical;
        var (columns, rows) = isVertical ? (lines, longest) : (longest, lines);
        var cell = new Vector2(CellWidth, -CellHeight);
        var share = Pivot.Share();
        var shift = new Vector2(share.X * (columns - 1), (1f - share.Y) * (rows - 1)) * cell;
        for (var i = 0; i < children.Count; i++)
        {
            var (line, place) = Math.DivRem(i, perLine);
            var position = (isVertical ? new Vector2(line, place) : new Vector2(place, line)) * cell - shift;
            children[i].LocalPosition = new Vector3(position, children[i].LocalPosition.Z);
        }
    }

    void SnapToCell(Transform child)
    {
        var place = child.LocalPosition;
        if (CellWidth > 0f) place.X = MathF.Round(place.X / CellWidth) * CellWidth;
        if (CellHeight > 0f) place.Y = MathF.Round(place.Y / CellHeight) * CellHeight;
        child.LocalPosition = place;
    }

    protected override void OnEnabled() => RequestReposition();

    protected override void OnLateUpdate()
    {
        if (m_isRequested) Reposition();
    }
}
