namespace Velda.Engine;

/// <summary>
/// Where something stands between back (small) and front (large). Drawing and touch both go by this comparison.
/// </summary>
/// <param name="Layer">Sorting layer.</param>
/// <param name="Panel">Sorting order of the panel, or of a renderer that stands beside the panels.</param>
/// <param name="PanelDepth">Depth of the panel among those of the same sorting order.</param>
/// <param name="Depth">Depth of the widget in its panel.</param>
/// <param name="Tree">Place in the scene tree, walked from the top.</param>
public readonly record struct DrawOrder(int Layer = 0, int Panel = 0, int PanelDepth = 0, int Depth = 0, int Tree = 0)
    : IComparable<DrawOrder>
{
    public int CompareTo(DrawOrder other)
    {
        if (Layer != other.Layer) return Layer < other.Layer ? -1 : 1;
        if (Panel != other.Panel) return Panel < other.Panel ? -1 : 1;
        if (PanelDepth != other.PanelDepth) return PanelDepth < other.PanelDepth ? -1 : 1;
        if (Depth != other.Depth) return Depth < other.Depth ? -1 : 1;
        return Tree.CompareTo(other.Tree);
    }
}
