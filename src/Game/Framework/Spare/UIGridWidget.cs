namespace Velda;

/// <summary>Keeps a frame as large as the cells of a grid, whenever that lays out its children.</summary>
public class UIGridWidget : CachableSceneComponent
{
    /// <summary>The frame; without one, the widget of this node.</summary>
    [SceneField] Widget? m_Widget;
    [SceneField] Grid? m_Grid;
    [SceneField] Vector2 m_MinSizeForEmptyGrid = new(2f, 2f);

    public void FitGrid()
    {
        if (m_Grid == null) return;
        if (m_Widget == null) m_Widget = GetOrAddComponent<Widget>();
        var count = m_Grid.GetChildList().Count;
        if (count == 0)
        {
            m_Widget.SetSize(m_MinSizeForEmptyGrid);
            return;
        }
        var perLine = m_Grid.MaxPerLine > 0 ? m_Grid.MaxPerLine : count;
        var cells = new Vector2(Math.Min(count, perLine), (count + perLine - 1) / perLine);
        if (m_Grid.Arrangement == GridArrangement.Vertical) cells = new Vector2(cells.Y, cells.X);
        var cell = new Vector2(m_Grid.CellWidth, m_Grid.CellHeight);
        // The grid's pivot lies between the middles of its outer cells.
        var middle = (new Vector2(0.5f) - m_Grid.Pivot.Share()) * (cells - Vector2.One) * cell;
        var size = cells * cell;
        m_Widget.FitAround(new Rect(middle.X - size.X / 2f, middle.Y - size.Y / 2f, size.X, size.Y).Transform(m_Grid.Transform.FlatWorld));
    }

    protected override void OnEnabled()
    {
        if (m_Grid != null) m_Grid.Repositioned += FitGrid;
    }

    protected override void OnDisabled()
    {
        if (m_Grid != null) m_Grid.Repositioned -= FitGrid;
    }
}
