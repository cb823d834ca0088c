using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Walks from a node to its children and parents.</summary>
public static class TransformExtensions
{
    public static Transform[] GetAllChild(this Transform self, Func<Transform, bool> predicate) => self.Children.Where(predicate).ToArray();

    /// <summary>The direct children.</summary>
    public static Transform[] GetAllChild(this Transform self, bool includeInactive = true) =>
        self.GetAllChild(child => includeInactive || child.Node.ActiveInHierarchy);

    /// <summary>The children at every depth.</summary>
    public static Transform[] GetAllChild_Deep(this Transform self, bool includeInactive = true) =>
        self.GetChildren(includeInactive).Select(node => node.Transform).ToArray();

    /// <summary>The parent, its parent and so on up to the root.</summary>
    public static IEnumerable<Transform> GetAllParent(this Transform self)
    {
        for (var at = self.Parent; at != null; at = at.Parent) yield return at;
    }

    /// <summary>The names from the root down, as in A/B/C; a root is /A.</summary>
    public static string GetRootPath(this Transform self) =>
        StringUtils.Join("/", self.GetAllParent().Reverse().Select(parent => parent.Name)) + "/" + self.Name;

    public static Transform? Find(this Transform self, string name, bool includeInactive)
    {
        var found = self.Find(name);
        return found != null && (includeInactive || found.Node.ActiveInHierarchy) ? found : null;
    }

    /// <summary>The nearest of this name, beginning with the node itself.</summary>
    public static Transform? FindParent(this Transform? self, string name)
    {
        for (var at = self; at != null; at = at.Parent)
            if (at.Name == name) return at;
        return null;
    }

    public static Transform? FindChildWithLog(this Transform self, string name) => self.Find(name);

    public static T? FindChildComponent<T>(this Transform self, string name) where T : class => self.Find(name)!.GetComponent<T>();

    public static T? FindChildComponentWithLog<T>(this Transform self, string name) where T : class => self.FindChildComponent<T>(name);

    /// <summary>Adds the component when the child of this name has none.</summary>
    public static T? SafeGetComponentAtName<T>(this Transform self, string name) where T : Component, new() =>
        self.SafeFindComponent<T>(name);

    /// <summary>The components nearest to the node on each way down, level by level; nothing below one that is found.</summary>
    public static IEnumerable<T> FindComponentsInRouteFirstChildren<T>(this Transform? self, bool includesInactive = true) where T : class
    {
        if (self == null) return [];
        var found = new List<T>();
        var waiting = new Queue<Transform>(self.GetAllChild(includesInactive));
        while (waiting.TryDequeue(out var next))
        {
            if (next.GetComponent<T>() is { } component) found.Add(component);
            else next.GetAllChild(includesInactive).ForEach(waiting.Enqueue);
        }
        return found;
    }

    /// <summary>Destroys all direct children at the end of the frame.</summary>
    public static void DestroyAllChild(this Component? self)
    {
        if (self.HasBeenDestroyed()) return;
        foreach (var child in self.Transform.Children) child.DestroySceneNode();
    }

    /// <summary>Sets the local scale so that the scale in the world becomes the given one.</summary>
    public static void SetLossyScale(this Transform self, Vector3 lossyScale) =>
        self.LocalScale = self.Parent is { } parent ? lossyScale / parent.WorldScale : lossyScale;
}
