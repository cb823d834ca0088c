using Velda.Engine;
// The type of self: these members exist for nodes and, under the same names, for components.
using Owner = Velda.Engine.SceneNode;

namespace DvkLibrary;

/// <summary>Short forms of what screens do with nodes and components; a component stands for the node that carries it.</summary>
[RepeatFor("SceneNodeExtensions Owner", "ComponentExtensions Component")]
public static partial class SceneNodeExtensions
{
    /// <summary>Finds a child by name, or a deeper one by names joined with "/".</summary>
    public static Transform? Find(this Owner self, string name) => self.Transform.Find(name);

    public static Transform? FindWithLog(this Owner self, string name) => self.Transform.Find(name);

    public static SceneNode? FindSceneNode(this Owner self, string name) => self.Transform.Find(name) is { } found ? found.Node : null;

    public static SceneNode? FindSceneNodeWithLog(this Owner self, string name) => self.FindSceneNode(name);

    /// <summary>The first node of this name in the subtree, the node itself included.</summary>
    public static SceneNode? FindDeep(this Owner self, string name, bool includeInactive = false)
    {
        foreach (var node in self.Transform.Node.Walk(includeInactive))
            if (node.Name == name) return node;
        return null;
    }

    public static SceneNode? FindDeepWithLog(this Owner self, string name, bool includeInactive = false) =>
        self.FindDeep(name, includeInactive);

    /// <summary>All nodes below this one, at every depth.</summary>
    public static SceneNode[] GetChildren(this Owner self, bool includeInactive = false) =>
        self.Transform.Node.Walk(includeInactive).Skip(1).ToArray();

    public static T? GetComponentWithLog<T>(this Owner self) where T : class => self.GetComponent<T>();

    public static T[] GetComponentsWithLog<T>(this Owner self) where T : class => self.Transform.Node.GetComponents<T>();

    public static bool HasComponent<T>(this Owner self) where T : class => self.GetComponent<T>() is not null;

    /// <summary>Adds the component when the node has none.</summary>
    public static T SafeGetComponent<T>(this Owner self) where T : Component, new()
    {
        var component = self.GetComponent<T>();
        return component != null ? component : self.Transform.Node.AddComponent<T>();
    }

    public static T? FindComponent<T>(this Owner self, string name) where T : class =>
        self.FindSceneNode(name) is { } found ? found.GetComponent<T>() : null;

    public static T? FindComponentWithLog<T>(this Owner self, string name) where T : class => self.FindComponent<T>(name);

    /// <summary>Adds the component when the node of this name has none.</summary>
    public static T? SafeFindComponent<T>(this Owner self, string name) where T : Component, new() =>
        self.FindSceneNode(name) is { } found ? found.SafeGetComponent<T>() : null;

    public static void RemoveComponent<T>(this Owner self) where T : Component => SceneObject.Destroy(self.GetComponent<T>());

    public static void RemoveComponents<T>(this Owner self) where T : Component =>
        self.Transform.Node.GetComponents<T>().ForEach(component => SceneObject.Destroy(component));

    public static T? GetComponentInChildrenWithLog<T>(this Owner self) where T : class => self.Transform.Node.GetComponentInChildren<T>();

    public static T[] GetComponentsInChildrenWithLog<T>(this Owner self, bool includeInactive = false) where T : class =>
        self.Transform.Node.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Leaves out all components of the node itself.</summary>
    public static T[] GetComponentsInChildrenWithoutSelf<T>(this Owner self, bool includeInactive = false) where T : Component =>
        self.GetComponentsInChildrenWithLog<T>(includeInactive).FindAll(component => component.Node != self.Transform.Node);

    public static T[] GetComponentsInChildrenWithoutSelfWithLog<T>(this Owner self) where T : Component =>
        self.GetComponentsInChildrenWithoutSelf<T>();

    public static Transform GetChild(this Owner self, int index) => self.Transform.GetChild(index);

    public static bool HasChild(this Owner self) => self.Transform.ChildCount > 0;

    public static Transform? GetParent(this Owner self) => self.Transform.Parent;

    public static bool HasParent(this Owner self) => self.Transform.Parent != null;

    public static SceneNode GetRoot(this Owner self) => self.Transform.Root.Node;

    /// <summary>Keeps the place in the world; no parent means the top of the scene.</summary>
    public static void SetParent(this Owner self, Component? parent) => self.Transform.SetParent(parent == null ? null : parent.Transform);

    /// <inheritdoc cref="SetParent(Owner, Component)"/>
    public static void SetParent(this Owner self, SceneNode? parent) => self.Transform.SetParent(parent == null ? null : parent.Transform);

    /// <summary>Keeps the local values and takes over the parent's layer, for this node only.</summary>
    public static void SafeSetParent(this Owner self, Component parent) => self.SafeSetParent(parent.Node);

    /// <inheritdoc cref="SafeSetParent(Owner, Component)"/>
    public static void SafeSetParent(this Owner self, SceneNode parent)
    {
        self.Transform.SetParent(parent.Transform, keepWorld: false);
        self.Transform.Node.Layer = parent.Layer;
    }

    public static void SetLayer(this Owner self, string layerName) => self.Transform.Node.Layer = Layers.Find(layerName);

    /// <summary>Sets the layer of the node and of everything below it.</summary>
    public static void SetLayerRecursively(this Owner self, int layer)
    {
        foreach (var node in self.Transform.Node.Walk(includeInactive: true)) node.Layer = layer;
    }

    public static void SetLayerRecursively(this Owner self, string layerName) => self.SetLayerRecursively(Layers.Find(layerName));
}
