namespace Velda.Engine;

/// <summary>A set of root nodes that are loaded and unloaded together.</summary>
public sealed class Scene(string path)
{
    static readonly List<Scene> s_loaded = [];
    readonly List<SceneNode> m_roots = [];

    /// <summary>Holds the nodes that outlive scene changes.</summary>
    public static Scene Resident { get; private set; } = new("");

    /// <summary>The scene that new root nodes join.</summary>
    public static Scene Current { get; set; } = Resident;

    public static IReadOnlyList<Scene> Loaded => s_loaded;

    public string Path { get; } = path;
    public string Name { get; } = path[(path.LastIndexOf('/') + 1)..];
    public IReadOnlyList<SceneNode> Roots => m_roots;

    internal static void Register(Scene scene) => s_loaded.Add(scene);

    /// <summary>Destroys all nodes of the scene at once.</summary>
    internal void Clear()
    {
        foreach (var root in m_roots.ToArray()) SceneObject.DestroyNow(root);
        s_loaded.Remove(this);
        if (Current == this) Current = s_loaded.LastOrDefault() ?? Resident;
    }

    internal void Add(SceneNode root)
    {
        if (root.OwnScene == this) return;
        root.OwnScene?.Remove(root);
        root.OwnScene = this;
        m_roots.Add(root);
        TreeOrder.MarkStale();
    }

    internal void Remove(SceneNode root)
    {
        m_roots.Remove(root);
        root.OwnScene = null;
    }

    internal int IndexOf(SceneNode root) => m_roots.IndexOf(root);

    /// <summary>All nodes of all loaded scenes, in walk order.</summary>
    public static IEnumerable<SceneNode> AllNodes(bool includeInactive = false)
    {
        foreach (var scene in s_loaded.Prepend(Resident).ToArray())
            foreach (var root in scene.m_roots.ToArray())
                foreach (var node in root.Walk(includeInactive)) yield return node;
    }

    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var node in AllNodes(includeInactive))
            if (node.GetComponent<T>() is { } found) return found;
        return null;
    }

    public static T[] FindComponents<T>(bool includeInactive = false) where T : class =>
        AllNodes(includeInactive).SelectMany(node => node.GetComponents<T>()).ToArray();

    /// <summary>The first active node with a name, or with a path of names joined by "/".</summary>
    public static SceneNode? FindNode(string path)
    {
        var cut = path.IndexOf('/');
        var first = cut < 0 ? path : path[..cut];
        foreach (var node in AllNodes())
        {
            if (node.Name != first) continue;
            if (cut < 0) return node;
            if (node.Transform.Find(path[(cut + 1)..]) is { } found && found.Node.ActiveInHierarchy) return found.Node;
        }
        return null;
    }

    /// <summary>Destroys everything in every scene; for tests and for the end of the program.</summary>
    public static void ClearAll()
    {
        foreach (var scene in s_loaded.ToArray()) scene.Clear();
        Resident.Clear();
        Current = Resident;
    }
}
