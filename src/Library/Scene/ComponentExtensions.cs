using System.Diagnostics.CodeAnalysis;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>What only components have; most of their operations are written with those of nodes.</summary>
public static partial class ComponentExtensions
{
    public static T AddComponent<T>(this Component self) where T : Component, new() => self.Node.AddComponent<T>();

    public static int GetLayer(this Component self) => self.Node.Layer;

    public static void SetLayer(this Component self, int layer) => self.Node.Layer = layer;

    /// <summary>Switches the component's node on or off, if it is still there.</summary>
    public static void SetActive(this Component? self, bool value)
    {
        if (!self.HasBeenDestroyed()) self.Node.SetActive(value);
    }

    /// <summary>The node's own flag; false when it is no longer there.</summary>
    public static bool GetActive(this Component? self) => !self.HasBeenDestroyed() && self.Node.ActiveSelf;

    public static bool HasBeenDestroyed([NotNullWhen(false)] this Component? self) => self == null || self.Node == null;

    /// <summary>Destroys the component's node at the end of the frame.</summary>
    public static void DestroySceneNode(this Component self) => SceneObject.Destroy(self.Node);

    public static void DestroySceneNodeIfExists(this Component? self)
    {
        if (!self.HasBeenDestroyed()) self.DestroySceneNode();
    }

    public static void DestroySceneNodeIfNotNull(this Component? self) => self.DestroySceneNodeIfExists();

    public static string[] GetNameList(this IEnumerable<SceneObject?> list) => list.NotNull().Select(entry => entry.Name).ToArray();

    /// <summary>Names that are numbers, as numbers.</summary>
    public static int[] GetNameToIndexList(this IEnumerable<SceneObject?> list) =>
        list.GetNameList().Select(name => name.ToInt()).ToArray();

    public static void SetLocalEulerAngles(this Component self, System.Numerics.Vector3 v) => self.Transform.LocalEulerAngles = v;
}
