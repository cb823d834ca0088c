namespace Velda.Engine;

/// <summary>Where something stands in a file that people write.</summary>
public readonly record struct SourcePlace(string File, int Line)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>A scene or a template as written: nodes, components and fields, before anything is created.</summary>
public sealed class SceneData
{
    public List<NodeData> Roots { get; } = [];
}

public sealed class NodeData
{
    public string Name = "Node";

    /// <summary>What references ("@id") call the node; valid within its file.</summary>
    public string? Id;
    public string Tag = "";

    /// <summary>A layer's name or number; without one the parent's layer holds.</summary>
    public string? Layer;
    public bool Active = true;

    /// <summary>The root of a template used here: ids below it are its own.</summary>
    public bool IsTemplate;
    public List<RecordData> Components { get; } = [];
    public List<NodeData> Children { get; } = [];
    public SourcePlace Place;
}

/// <summary>The fields of a component, of a data asset, or of an entry in a list field.</summary>
public sealed class RecordData
{
    public string Class = "";
    public List<FieldData> Fields { get; } = [];
    public SourcePlace Place;
}

/// <summary>A field's value: a text, or a list of records.</summary>
public sealed class FieldData
{
    public string Name = "";
    public string Text = "";
    public List<RecordData>? Items;

    /// <summary>Set from outside the template: references mean the ids of the file that uses it.</summary>
    public bool IsOverride;
    public SourcePlace Place;
}

/// <summary>A fault in a scene, template or data file, with its place.</summary>
public sealed class SceneFileException(SourcePlace place, string message) : Exception($"{place}: {message}")
{
    public SourcePlace Place { get; } = place;
}
