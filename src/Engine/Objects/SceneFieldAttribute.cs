namespace Velda.Engine;

/// <summary>Marks a field or property that scene files may set and that copies of a node carry along.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SceneFieldAttribute(string? name = null) : Attribute
{
    /// <summary>The name in scene files; without one, the member's own in lower camel case, less a leading "m" or "m_".</summary>
    public string? Name { get; } = name;
}
