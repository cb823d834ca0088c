/*
 * Copies in two passes that share one map from each old object to its copy. CopyShape first builds
 * the nodes and components and fills the map, then CopyFields carries over the scene fields
 * through Translate. Translate looks references up in the map and goes back into CopyFields for
 * records held in fields.
 */
using System.Collections;

namespace Velda.Engine;

/// <summary>Copies a tree of nodes with everything that scene files may set; references inside the tree lead into the copy.</summary>
static class NodeCopier
{
    public static SceneNode Copy(SceneNode template)
    {
        var copies = new Dictionary<SceneObject, SceneObject>();
        var root = CopyShape(template, null, copies);
        // Fields wait until the map is complete, since a component may refer to a node further
        // down the tree.
        foreach (var (from, to) in copies)
            if (from is Component) CopyFields(from, to, copies);
        return root;
    }

    static SceneNode CopyShape(SceneNode from, Transform? parent, Dictionary<SceneObject, SceneObject> copies)
    {
        var to = parent is null ? SceneNode.CreateDormant(from.Name) : new SceneNode(from.Name, parent);
        to.Tag = from.Tag;
        to.Layer = from.Layer;
        to.SetActive(from.ActiveSelf);
        copies[from] = to;
        // The new node already has its transform, so it is paired here and left out of the adding
        // below.
        copies[from.Transform] = to.Transform;
        foreach (var component in from.Components)
            if (component is not Velda.Engine.Transform) copies[component] = to.AddComponent(component.GetType());
        foreach (var child in from.Transform.Children) CopyShape(child.Node, to.Transform, copies);
        return to;
    }

    static void CopyFields(object from, object to, Dictionary<SceneObject, SceneObject> copies)
    {
        foreach (var field in SceneFields.Of(from.GetType())) field.Set(to, Translate(field.Get(from), copies));
    }

    /// <summary>
    /// Scene objects must come first: they can have scene fields too and would otherwise be
    /// duplicated as records. A reference out of the tree stays as it is, and a value that fits no
    /// case is shared with the template.
    /// </summary>
    static object? Translate(object? value, Dictionary<SceneObject, SceneObject> copies) => value switch
    {
        SceneObject reference => copies.GetValueOrDefault(reference, reference),
        Array array => TranslateArray(array, copies),
        IList { IsFixedSize: false } list => TranslateList(list, copies),
        not null when SceneFields.Of(value.GetType()).Length > 0 => CopyRecord(value, copies),
        _ => value,
    };

    /// <summary>An entry of a list, or an object that only its component holds.</summary>
    static object CopyRecord(object from, Dictionary<SceneObject, SceneObject> copies)
    {
        // A class needs a constructor without parameters here; members that are not scene fields
        // keep what it gives them.
        var to = Activator.CreateInstance(from.GetType(), nonPublic: true)!;
        CopyFields(from, to, copies);
        return to;
    }

    static Array TranslateArray(Array from, Dictionary<SceneObject, SceneObject> copies)
    {
        var to = (Array)from.Clone();
        for (var i = 0; i < to.Length; i++) to.SetValue(Translate(to.GetValue(i), copies), i);
        return to;
    }

    static IList TranslateList(IList from, Dictionary<SceneObject, SceneObject> copies)
    {
        var to = (IList)Activator.CreateInstance(from.GetType())!;
        foreach (var item in from) to.Add(Translate(item, copies));
        return to;
    }
}
