using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// One widget's, skeleton's or particle system's share of the picture: vertices in the world and how to draw them.
/// It shows while it is in a <see cref="DrawList"/>.
/// </summary>
public sealed class DrawItem
{
    static int s_lastSerial;

    readonly int m_serial = ++s_lastSerial;

    /// <summary>Most items are one quad: the frame in which they first show allocates nothing.</summary>
    Vertex[] m_vertices = new Vertex[4];
    ushort[]? m_indices;
    int m_indexCount;
    Rect m_bounds;
    bool m_areBoundsStale;
    DrawOrder m_order;

    /// <summary>What it belongs to: its place in the tree decides when everything else of the order is equal.</summary>
    public Transform? Owner { get; init; }

    public DrawOrder Order
    {
        get => m_order;
        set
        {
            value = value with { Tree = m_order.Tree };
            if (m_order == value) return;
            m_order = value;
            List?.MarkUnsorted();
        }
    }

    /// <summary>The node layer, 0 to 31: a camera draws only the layers of its mask.</summary>
    public int Layer { get; set; }
    public bool IsVisible { get; set; } = true;

    /// <summary>Without one, the material's main texture counts; without that, the vertices' colours are drawn plain.</summary>
    public Texture? Texture { get; set; }

    /// <summary>None means <see cref="Material.Normal"/>.</summary>
    public Material? Material { get; set; }
    public Clip? Clip { get; set; }

    /// <summary>
    /// Moves the item by less than a pixel, so that its first vertex falls between pixels: what was made pixel by pixel stays sharp.
    /// </summary>
    public bool SnapsToPixels { get; set; }

    internal DrawList? List { get; set; }
    internal int Slot { get; set; }

    public int VertexCount { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => m_vertices.AsSpan(0, VertexCount);

    /// <summary>Three for each triangle; empty when the vertices are quads.</summary>
    public ReadOnlySpan<ushort> Indices => m_indices.AsSpan(0, m_indexCount);

    /// <summary>
    /// The room for new quads in place of what was there, four vertices each, round the edge. The caller fills all of it.
    /// </summary>
    public Span<Vertex> SetQuads(int count)
    {
        m_indexCount = 0;
        return Reserve(count * 4);
    }

    /// <summary>The room for the vertices of a new mesh in place of what was there. The caller fills all of it.</summary>
    /// <param name="indices">Three for each triangle.</param>
    public Span<Vertex> SetMesh(int vertexCount, ReadOnlySpan<ushort> indices)
    {
        if (m_indices is null || m_indices.Length < indices.Length) m_indices = new ushort[indices.Length];
        indices.CopyTo(m_indices);
        m_indexCount = indices.Length;
        return Reserve(vertexCount);
    }

    Span<Vertex> Reserve(int count)
    {
        if (count > ushort.MaxValue) throw new ArgumentOutOfRangeException(nameof(count), count, "An item holds at most 65,535 vertices.");
        if (m_vertices.Length < count) m_vertices = new Vertex[Math.Max(count, Math.Min(m_vertices.Length * 2, ushort.MaxValue))];
        VertexCount = count;
        m_areBoundsStale = true;
        return m_vertices.AsSpan(0, count);
    }

    /// <summary>The upright rectangle around all vertices.</summary>
    public Rect Bounds
    {
        get
        {
            if (!m_areBoundsStale) return m_bounds;
            m_areBoundsStale = false;
            return m_bounds = Measure(Vertices);
        }
    }

    /// <summary>Takes the place in the tree over from the owner.</summary>
    internal void PlaceInTree()
    {
        if (Owner is { } owner) m_order = m_order with { Tree = owner.TreeNumber };
    }

    /// <summary>From back to front; of two that are equal, the older one is behind.</summary>
    internal static int Compare(DrawItem a, DrawItem b) =>
        a.m_order.CompareTo(b.m_order) is var order and not 0 ? order : a.m_serial.CompareTo(b.m_serial);

    static Rect Measure(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty) return default;
        var min = vertices[0].Position;
        var max = min;
        foreach (ref readonly var vertex in vertices[1..])
        {
            min = Vector2.Min(min, vertex.Position);
            max = Vector2.Max(max, vertex.Position);
        }
        return Rect.FromCorners(min, max);
    }
}
