namespace Velda;

/// <summary>A square of the ground, by which the map is dragged.</summary>
public class WorldMapUICell : SceneComponent
{
    PictureWidget m_Texture = null!;

    public static WorldMapUICell AddTo(Grid grid, string name)
    {
        var node = new SceneNode(name) { Layer = grid.Node.Layer };
        node.Transform.SetParent(grid.Transform);
        (node.Transform.LocalPosition, node.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        var cell = node.AddComponent<WorldMapUICell>();
        cell.m_Texture = node.AddComponent<PictureWidget>();
        cell.m_Texture.SetSize((int)MathF.Ceiling(grid.CellWidth), (int)MathF.Ceiling(grid.CellHeight));
        node.AddComponent<BoxArea>();
        return cell;
    }

    public void Create(WorldMapCellMst row, Action onComplete) => TextureLoader.LoadTexture(row.TexturePath, texture =>
    {
        m_Texture.Texture = texture;
        onComplete();
    }).AddTo(this);
}

/// <summary>Clouds at one height: they show within a range of the zoom, most of all in its middle.</summary>
public class WorldMapUICloud : SceneComponent
{
    [SceneField] Widget m_Widget = null!;

    float[] m_Range = [];

    public void Create(WorldMapCloudMst row) => (Node.Name, m_Range) = (row.Name, row.VisibleRangeScale);

    public void SetVisibility(float scale)
    {
        if (m_Range is [var lower, var upper, ..] && upper != lower)
            m_Widget.Alpha = Math.Clamp(MathF.Sin(MathF.PI * (scale - lower) / (upper - lower)), 0f, 1f);
    }
}
