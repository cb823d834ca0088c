using Velda.Engine;

namespace DvkLibrary;

public static partial class SceneNodeExtensions
{
    /// <summary>Tells whether a node is wanted.</summary>
    public delegate bool SearchDiscriminant(SceneNode go);

    public static SceneNode? SafeFindSceneNode(this SceneNode? self, string name) => self == null ? null : self.FindSceneNode(name);

    /// <summary>The wanted nodes of the subtree, the node itself included.</summary>
    public static SceneNode[] SearchDeep(this SceneNode self, SearchDiscriminant exp, bool includeInactive = false) =>
        self.Walk(includeInactive).Where(node => exp(node)).ToArray();

    /// <summary>Adds the component when the node has none.</summary>
    public static Component SafeGetComponent(this SceneNode self, Type type)
    {
        var component = self.GetComponent(type);
        return component != null ? component : self.AddComponent(type);
    }

    public static T? FindInterface<T>(this SceneNode self, string name) where T : class => self.FindComponent<T>(name);

    public static void RemoveComponentImmediate<T>(this SceneNode self) where T : Component =>
        SceneObject.DestroyNow(self.GetComponent<T>());

    public static T? GetComponentInChildrenWithLog<T>(this SceneNode self, bool includeInactive) where T : class =>
        self.GetComponentInChildren<T>(includeInactive);

    public static T? GetComponentInChildrenIncludeInactive<T>(this SceneNode self) where T : class =>
        self.GetComponentInChildren<T>(includeInactive: true);

    public static T? GetComponentInterface<T>(this SceneNode self) where T : class => self.GetComponent<T>();

    public static T[] GetComponentInterfaces<T>(this SceneNode self) where T : class => self.GetComponents<T>();

    public static T? GetComponentInterfaceInChildren<T>(this SceneNode self, bool includeInactive = false) where T : class =>
        self.GetComponentInChildren<T>(includeInactive);

    public static T[] GetComponentInterfacesInChildren<T>(this SceneNode self, bool includeInactive = false) where T : class =>
        self.GetComponentsInChildren<T>(includeInactive);

    /// <summary>The nodes above, nearest first.</summary>
    public static SceneNode[] GetAllParent(this SceneNode self) => self.Transform.GetAllParent().Select(parent => parent.Node).ToArray();

    /// <summary>The names from the root down, as in A/B/C; a root is /A.</summary>
    public static string GetRootPath(this SceneNode self) => self.Transform.GetRootPath();

    /// <summary>Switches a child on or off, if there is one of this name.</summary>
    public static void SafeSetActive(this SceneNode? self, string name, bool isActive)
    {
        if (self.SafeFindSceneNode(name) is { } found) found.SetActive(isActive);
    }

    public static bool IsNullOrInactive(this SceneNode? self) => self == null || !self.ActiveInHierarchy;

    public static bool IsNotNullOrInactive(this SceneNode? self) => !self.IsNullOrInactive();

    /// <summary>Destroys the node at the end of the frame.</summary>
    public static void Destroy(this SceneNode? self) => SceneObject.Destroy(self);

    public static void DontDestroyOnLoad(this SceneNode self) => self.SurviveSceneChange();

    /// <summary>Destroys every node of this name in the list.</summary>
    public static void DestoryIfExist(this IList<SceneNode> self, string name)
    {
        foreach (var node in self)
            if (node.Name == name) node.Destroy();
    }

    public static void SetLocalEulerAngle(this SceneNode self, System.Numerics.Vector3 v) => self.Transform.LocalEulerAngles = v;
}
