/*
 * Keeps its own copy of the mesh given to SetMesh and, in each Draw, carries the corners through
 * the node's world matrix into the draw item, so a mesh set once follows its node.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Sorted triangles that its owner makes, in the space of its node.</summary>
public sealed class MeshRenderer : EffectRenderer
{
    readonly List<Vertex> m_vertices = [];
    ushort[] m_indices = [];
    int m_indexCount;

    /// <summary>Without one, the material's main texture is drawn.</summary>
    [SceneField] public Texture? Texture { get; set; }

    /// <param name="indices">Three for each triangle.</param>
    public void SetMesh(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices)
    {
        m_vertices.Clear();
        m_vertices.AddRange(vertices);
        // The array only grows, so indices past m_indexCount may be left from an earlier mesh.
        if (m_indices.Length < indices.Length) m_indices = new ushort[indices.Length * 2];
        indices.CopyTo(m_indices);
        m_indexCount = indices.Length;
    }

    protected override void Draw()
    {
        (Item.Material, Item.Texture) = (Material, Texture);
        var (world, alpha) = (Transform.FlatWorld, Math.Clamp(Shade.A, 0f, 1f));
        var vertices = Item.SetMesh(m_indexCount == 0 ? 0 : m_vertices.Count, m_indices.AsSpan(0, m_indexCount));
        for (var i = 0; i < vertices.Length; i++)
        {
            var own = m_vertices[i];
            // Only the top byte, alpha, is faded: 0x80 at 0.5 becomes 0x40. The clamp above keeps
            // the product within a byte.
            var faded = own.Color & 0xffffff | (uint)((own.Color >> 24) * alpha) << 24;
            vertices[i] = new(Vector2.Transform(own.Position, world), own.Uv, faded);
        }
    }
}
