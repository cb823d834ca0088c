namespace Velda.Engine;

/// <summary>
/// Loads all that a scene refers to, with every processor and on other threads: creating its nodes then takes a moment only.
/// </summary>
static class ScenePreparation
{
    /// <returns>What was loaded; whoever holds it keeps it in memory.</returns>
    public static object?[] Run(SceneData scene)
    {
        var references = new HashSet<(Type Type, string Path)>();
        foreach (var root in scene.Roots) Collect(root, references);
        return references.AsParallel().Select(static reference => Assets.Find(reference.Type, reference.Path)).ToArray();
    }

    static void Collect(NodeData node, HashSet<(Type, string)> references)
    {
        foreach (var component in node.Components)
            if (ClassCatalog.Find(component.Class) is { } type) Collect(type, component, references);
        foreach (var child in node.Children) Collect(child, references);
    }

    static void Collect(Type type, RecordData record, HashSet<(Type, string)> references)
    {
        foreach (var data in record.Fields)
        {
            if (SceneFields.Find(type, data.Name)?.Type is not { } wanted) continue;
            var element = FieldText.ElementOf(wanted) ?? wanted;
            foreach (var item in data.Items ?? []) Collect(element, item, references);
            if (data.Items != null || data.Text.StartsWith('@') || !FieldText.IsReference(element)) continue;
            foreach (var path in element == wanted ? [data.Text] : FieldText.Split(element, data.Text))
                references.Add((typeof(Component).IsAssignableFrom(element) ? typeof(SceneNode) : element, path));
        }
    }
}
