using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// A shader by name with values for its properties. Items that share a material and a texture are drawn together.
/// The shaders are the files in Drawing/Shaders.
/// </summary>
public sealed class Material
{
    public const string MainTextureName = "_MainTex";

    static readonly Dictionary<string, int> s_ids = [];

    readonly List<Property> m_properties = [];
    Shader m_shader;

    public Material(Shader shader)
    {
        m_shader = shader;
        m_properties.AddRange(shader.Properties);
    }

    /// <param name="shader">As <see cref="Velda.Engine.Shader.Find"/> takes it.</param>
    public Material(string shader) : this(Velda.Engine.Shader.Find(shader) ?? throw new ArgumentException($"There is no shader '{shader}'."))
    {
    }

    public Material(Material other)
    {
        m_shader = other.m_shader;
        m_properties.AddRange(other.m_properties);
    }

    public static Material Normal { get; } = new("Sprite");
    /// <summary>Adds light to what is behind.</summary>
    public static Material Additive { get; } = new("Additive");
    /// <summary>The brightness without the colours.</summary>
    public static Material Gray { get; } = new("Gray");

    /// <summary>Another shader finds the properties that both know as they are, and its own values for the rest.</summary>
    public Shader Shader
    {
        get => m_shader;
        set
        {
            m_shader = value;
            foreach (var property in value.Properties)
                if (Find(property.Id) < 0) m_properties.Add(property);
        }
    }

    public Texture? MainTexture { get => GetTexture(MainTextureName); set => SetTexture(MainTextureName, value); }

    internal List<Property> Properties => m_properties;

    public bool HasProperty(string name) => Find(IdOf(name)) >= 0;

    public Texture? GetTexture(string name) => Find(IdOf(name)) is var index and >= 0 ? m_properties[index].Texture : null;
    public Vector4 GetVector(string name) => Find(IdOf(name)) is var index and >= 0 ? m_properties[index].Value : default;
    public float GetFloat(string name) => GetVector(name).X;
    public Color GetColor(string name) => GetVector(name) is var v ? new(v.X, v.Y, v.Z, v.W) : default;

    public void SetTexture(string name, Texture? texture) => Set(new(IdOf(name), IsTexture: true, default, texture));
    public void SetVector(string name, Vector4 value) => Set(new(IdOf(name), IsTexture: false, value, null));
    public void SetFloat(string name, float value) => SetVector(name, new(value, 0, 0, 0));
    public void SetColor(string name, Color color) => SetVector(name, new(color.R, color.G, color.B, color.A));

    void Set(Property property)
    {
        var index = Find(property.Id);
        if (index >= 0) m_properties[index] = property;
        else m_properties.Add(property);
    }

    int Find(int id)
    {
        for (var i = 0; i < m_properties.Count; i++)
            if (m_properties[i].Id == id) return i;
        return -1;
    }

    /// <summary>Property names as small numbers, which index a shader's table of places.</summary>
    internal static int IdOf(string name)
    {
        if (!s_ids.TryGetValue(name, out var id)) s_ids[name] = id = s_ids.Count;
        return id;
    }

    internal static string NameOf(int id) => s_ids.First(pair => pair.Value == id).Key;

    internal readonly record struct Property(int Id, bool IsTexture, Vector4 Value, Texture? Texture);
}
