using System.Numerics;

using System.Diagnostics.CodeAnalysis;

namespace Velda.Engine;

/// <summary>
/// A shader by name with values for its properties. Items that share a material and a texture are drawn together.
/// The shaders are the files in Drawing/Shaders.
/// </summary>
public sealed class Material : IParsable<Material>
{
    public const string MainTextureName = "_MainTex";

    readonly List<MaterialProperty> m_properties = [];
    Shader m_shader;

    public Material(Shader shader)
    {
        m_shader = shader;
        m_properties.AddRange(shader.Properties);
    }

    /// <param name="shader">As <see cref="Velda.Engine.Shader.Find"/> takes it.</param>
    public Material(string shader)
        : this(Velda.Engine.Shader.Find(shader) ?? throw new ArgumentException($"There is no shader '{shader}'."))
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
    /// <summary>Like <see cref="Normal"/>, but items of several textures are drawn together: figures and what they hold.</summary>
    public static Material Sheets { get; } = new("Sheets");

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

    internal List<MaterialProperty> Properties => m_properties;

    /// <summary>Scene files name one of the materials that all share.</summary>
    public static Material Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var material)
            ? material
            : throw new FormatException($"'{text}' is no material: write Normal, Additive or Gray.");

    public static bool TryParse(string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Material result) =>
        (result = text switch { nameof(Normal) => Normal, nameof(Additive) => Additive, nameof(Gray) => Gray, _ => null }) != null;

    public bool HasProperty(string name) => Find(MaterialProperty.IdOf(name)) >= 0;

    public Texture? GetTexture(string name) => Find(MaterialProperty.IdOf(name)) is var index and >= 0 ? m_properties[index].Texture : null;
    public Vector4 GetVector(string name) => Find(MaterialProperty.IdOf(name)) is var index and >= 0 ? m_properties[index].Value : default;
    public float GetFloat(string name) => GetVector(name).X;
    public Color GetColor(string name) => GetVector(name) is var v ? new(v.X, v.Y, v.Z, v.W) : default;

    public void SetTexture(string name, Texture? texture) => Set(new(name, texture));
    public void SetVector(string name, Vector4 value) => Set(new(name, value));
    public void SetFloat(string name, float value) => SetVector(name, new(value, 0, 0, 0));
    public void SetColor(string name, Color color) => SetVector(name, new(color.R, color.G, color.B, color.A));

    void Set(MaterialProperty property)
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
}
