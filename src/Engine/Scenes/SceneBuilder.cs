/*
 * Turns parsed scene data into live objects in two passes. Create walks the node tree, adds
 * components and notes each one with its record and id scope; only then does FillFields set their
 * fields, so a reference may point to a node further down the file. Fill converts each value
 * through ValueOf, which hands texts to FieldText, builds nested records itself and resolves
 * references through FindObject. Single assets and other objects skip the first pass and go
 * straight to Fill.
 */
namespace Velda.Engine;

/// <summary>Creates nodes, components and settings from their data. Trees stay dormant until they are awakened.</summary>
/// <param name="findAsset">What finds assets by type and path; by default all open bundles.</param>
public sealed class SceneBuilder(Func<Type, string, object?>? findAsset = null)
{
    readonly Func<Type, string, object?> m_findAsset = findAsset ?? Assets.Load;
    readonly List<(SceneObject Target, RecordData Record, Scope Scope)> m_created = [];

    public static List<SceneNode> Build(SceneData scene, Func<Type, string, object?>? findAsset = null)
    {
        var builder = new SceneBuilder(findAsset);
        var scope = new Scope(null);
        var roots = scene.Roots.Select(root => builder.Create(root, null, scope)).ToList();
        builder.FillFields();
        return roots;
    }

    /// <summary>
    /// There are no nodes here, so a field that refers to one with "@" throws. OnLoaded has to stay
    /// after Fill, since it may read any field.
    /// </summary>
    public static DataAsset Build(RecordData asset, string name, Func<Type, string, object?>? findAsset = null)
    {
        var type = ClassCatalog.Get(asset.Class, asset.Place);
        var created = (DataAsset)Activator.CreateInstance(type)!;
        created.Name = name;
        new SceneBuilder(findAsset).Fill(created, asset, new Scope(null));
        created.OnLoaded();
        return created;
    }

    /// <summary>An object that is neither a component nor an asset, such as a behaviour of an animator's state.</summary>
    internal static T Create<T>(RecordData data) where T : SceneObject
    {
        var created = (T)Activator.CreateInstance(ClassCatalog.Get(data.Class, data.Place), nonPublic: true)!;
        new SceneBuilder().Fill(created, data, new Scope(null));
        return created;
    }

    SceneNode Create(NodeData data, Transform? parent, Scope scope)
    {
        var node = parent is null ? SceneNode.CreateDormant(data.Name) : new SceneNode(data.Name, parent);
        node.Tag = data.Tag;
        // Set before the children are created, because a child without a layer reads it from this
        // node.
        node.Layer = LayerOf(data, parent);
        node.SetActive(data.Active);
        // The id goes into the scope of the surrounding file, so this must happen before a
        // template swaps in its own scope. A repeated id replaces the earlier one.
        if (data.Id != null) scope.Nodes[data.Id] = node;
        if (data.IsTemplate) scope = new Scope(scope);
        // A template's root gets its id from whoever uses it: to itself it is "@.".
        if (data.IsTemplate || parent is null) scope.Nodes["."] = node;
        foreach (var component in data.Components)
        {
            var type = ClassCatalog.Get(component.Class, component.Place);
            // The node already has its Transform, so a record for one fills that instead of adding
            // a second.
            m_created.Add((type == typeof(Transform) ? node.Transform : node.AddComponent(type), component, scope));
        }
        foreach (var child in data.Children) Create(child, node.Transform, scope);
        return node;
    }

    /// <summary>
    /// Numbers are tried before names, so a layer named "3" can't be reached by its name. A root
    /// without a layer gets 0.
    /// </summary>
    static int LayerOf(NodeData data, Transform? parent)
    {
        if (data.Layer == null) return parent is null ? 0 : parent.Node.Layer;
        if (int.TryParse(data.Layer, out var number)) return number;
        var found = Layers.Find(data.Layer);
        return found >= 0 ? found : throw new SceneFileException(data.Place, $"there is no layer \"{data.Layer}\"");
    }

    void FillFields()
    {
        foreach (var (target, record, scope) in m_created) Fill(target, record, scope);
    }

    void Fill(object target, RecordData record, Scope scope)
    {
        foreach (var data in record.Fields)
        {
            var field = SceneFields.Find(target.GetType(), data.Name)
                ?? throw new SceneFileException(data.Place, $"{target.GetType().Name} has no field \"{data.Name}\"");
            try
            {
                field.Set(target, ValueOf(field.Type, data, data.IsOverride ? scope.Outer ?? scope : scope));
            }
            catch (Exception exception) when (exception is not SceneFileException)
            {
                // Adds place and field to conversion errors. A SceneFileException from a nested
                // record passes through unchanged, keeping its more exact place.
                throw new SceneFileException(data.Place, $"{record.Class}.{data.Name} cannot be \"{data.Text}\": {exception.Message}");
            }
        }
    }

    object? ValueOf(Type type, FieldData data, Scope scope)
    {
        if (data.Items == null) return FieldText.Parse(type, data.Text, (wanted, text) => FindObject(wanted, text, scope, data.Place));
        // A type that isn't a list takes exactly one record, which becomes the object itself; the
        // FormatException gets its place in Fill.
        if (FieldText.ElementOf(type) is not { } element)
            return data.Items.Count == 1 ? MakeItem(type, data.Items[0], scope) : throw new FormatException("it is no list");
        return FieldText.MakeList(type, element, data.Items.Select(item => MakeItem(element, item, scope)).ToList());
    }

    object? MakeItem(Type type, RecordData data, Scope scope)
    {
        var item = Activator.CreateInstance(type, nonPublic: true)!;
        Fill(item, data, scope);
        return item;
    }

    object? FindObject(Type type, string text, Scope scope, SourcePlace place)
    {
        if (!text.StartsWith('@'))
            return typeof(Component).IsAssignableFrom(type)
                ? (m_findAsset(typeof(SceneNode), text) as SceneNode)?.GetComponent(type)
                : m_findAsset(type, text);
        var cut = text.IndexOf('/');
        var node = scope.Find(cut < 0 ? text[1..] : text[1..cut]);
        if (node is { } && cut >= 0) node = node.Transform.Find(text[(cut + 1)..])?.Node;
        if (node is null) throw new SceneFileException(place, $"there is no node \"{text}\"");
        if (type == typeof(SceneNode)) return node;
        return node.GetComponent(type) ?? throw new SceneFileException(place, $"the node \"{text}\" has no {type.Name}");
    }

    /// <summary>The ids of one file; a template's ids hide those of the file that uses it.</summary>
    sealed class Scope(Scope? outer)
    {
        public Scope? Outer { get; } = outer;
        public Dictionary<string, SceneNode> Nodes { get; } = [];

        /// <summary>
        /// Searches inner ids first, then outward, so a template can also reach ids of the file
        /// around it.
        /// </summary>
        public SceneNode? Find(string id) => Nodes.TryGetValue(id, out var node) ? node : Outer?.Find(id);
    }
}
