using System.Numerics;

namespace Velda.Engine;

/// <summary>A figure of layered meshes that named parameters move. Set parameters, <see cref="Update"/>, then <see cref="Draw"/>.</summary>
public sealed class PuppetModel
{
    readonly Dictionary<string, int> m_parameters;
    readonly float[] m_values, m_saved, m_opacities;
    readonly Vector4[][] m_vertices;
    readonly DrawItem[] m_items;
    readonly Dictionary<int, Texture> m_textures = [];

    public PuppetModel(PuppetData data)
    {
        Data = data;
        m_parameters = data.Parameters.Index().ToDictionary(static entry => entry.Item.Id, static entry => entry.Index);
        m_values = [.. data.Parameters.Select(static parameter => parameter.Default)];
        m_saved = [.. m_values];
        m_opacities = [.. data.Parts.Select(static _ => 1f)];
        m_vertices = [.. data.Drawings.Select(static drawing => drawing.Vertices.ToArray())];
        m_items = [.. data.Drawings.Select(static (_, depth) => new DrawItem { Order = new(Depth: depth) })];
        foreach (var item in m_items) Picture.Add(item);
    }

    public PuppetData Data { get; }

    /// <summary>What <see cref="Draw"/> has drawn, for a camera of the model's own.</summary>
    public DrawList Picture { get; } = new();

    /// <summary>Tells its owner at which moment of a frame it wants to be drawn.</summary>
    public int RenderMode { get; set; }

    /// <summary>In the order of the data's parameters.</summary>
    public Span<float> Values => m_values;

    /// <summary>Negative when the model has none of this name; all operations pass over such a parameter.</summary>
    public int FindParameter(string id) => m_parameters.GetValueOrDefault(id, -1);

    public float GetParameter(string id) => FindParameter(id) is var index and >= 0 ? m_values[index] : 0;

    public void SetParameter(string id, float value, float weight = 1)
    {
        if (FindParameter(id) is var index and >= 0) m_values[index] = Clamp(index, float.Lerp(m_values[index], value, weight));
    }

    public void AddParameter(string id, float value, float weight = 1) => SetParameter(id, GetParameter(id) + value, weight);

    public void MultiplyParameter(string id, float value, float weight = 1) => SetParameter(id, GetParameter(id) * value, weight);

    public void SaveParameters() => m_values.CopyTo(m_saved, 0);

    public void LoadParameters() => m_saved.CopyTo(m_values, 0);

    /// <summary>In the order of the data's parts.</summary>
    public Span<float> Opacities => m_opacities;

    public int FindPart(string id) => Array.IndexOf(Data.Parts, id);

    public float GetOpacity(string part) => FindPart(part) is var index and >= 0 ? m_opacities[index] : 0;

    public void SetOpacity(string part, float opacity)
    {
        if (FindPart(part) is var index and >= 0) m_opacities[index] = Math.Clamp(opacity, 0, 1);
    }

    /// <param name="texture">None lets the last one go.</param>
    public void SetTexture(int number, Texture? texture)
    {
        if (texture == null) m_textures.Remove(number);
        else m_textures[number] = texture;
        for (var i = 0; i < m_items.Length; i++) m_items[i].Texture = m_textures.GetValueOrDefault(Data.Drawings[i].Texture);
    }

    public int FindDrawing(string id)
    {
        for (var i = 0; i < Data.Drawings.Length; i++)
            if (Data.Drawings[i].Id == id) return i;
        return -1;
    }

    /// <summary>As the last update left them.</summary>
    public ReadOnlySpan<Vector4> VerticesOf(int drawing) => m_vertices[drawing];

    public float OpacityOf(int drawing) =>
        Data.Drawings[drawing] is var data ? data.Opacity * m_opacities[data.Part] * data.Fade.At(m_values) : 0;

    /// <summary>The upright rectangle around a drawing, on the canvas.</summary>
    public Rect BoundsOf(int drawing)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var vertex in m_vertices[drawing]) (min, max) =
            (Vector2.Min(min, vertex.AsVector2()), Vector2.Max(max, vertex.AsVector2()));
        return Rect.FromCorners(min, max);
    }

    /// <summary>Moves the vertices to where the parameters want them.</summary>
    public void Update()
    {
        for (var i = 0; i < m_vertices.Length; i++)
        {
            var (drawing, vertices) = (Data.Drawings[i], m_vertices[i]);
            drawing.Vertices.AsSpan().CopyTo(vertices);
            foreach (var (first, second, offsets) in drawing.Morphs)
            {
                var weight = first.At(m_values) * second.At(m_values);
                if (weight == 0) continue;
                for (var k = 0; k < vertices.Length; k++) vertices[k] += offsets[k] * weight;
            }
        }
    }

    /// <param name="toWorld">From the canvas.</param>
    public void Draw(in Matrix3x2 toWorld)
    {
        for (var i = 0; i < m_items.Length; i++)
        {
            var (item, triangles, vertices, opacity) = (m_items[i], Data.Drawings[i].Triangles, m_vertices[i], OpacityOf(i));
            item.IsVisible = opacity > 0 && triangles.Length > 0 && item.Texture is not null;
            if (!item.IsVisible) continue;
            var color = Color.White.Fade(opacity).ToBytes();
            var mesh = item.SetMesh(vertices.Length, triangles);
            for (var k = 0; k < mesh.Length; k++)
                mesh[k] = new(Vector2.Transform(vertices[k].AsVector2(), toWorld), new(vertices[k].Z, vertices[k].W), color);
        }
    }

    /// <summary>Lets go of the textures and shows nothing any more.</summary>
    public void Release()
    {
        m_textures.Clear();
        foreach (var item in m_items) (item.Texture, item.IsVisible) = (null, false);
    }

    float Clamp(int index, float value) => Math.Clamp(value, Data.Parameters[index].Min, Data.Parameters[index].Max);
}
