/*
 * Copies template nodes and looks up nodes and components through the engine's scene and resource
 * searches. The copying overloads build on each other: those that take a path load the template
 * first, the generic ones fetch a component from the finished copy, and the
 * InstantiateWithoutClone forms all pass through WithoutSuffix, which turns a null copy into an
 * exception. Plain Instantiate reports the same case by returning null. The class keeps no state,
 * so each lookup searches anew.
 */
using System.Numerics;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Makes nodes from templates, and finds nodes and components in all loaded scenes.</summary>
public static class SceneNodeUtils
{
    const string CloneSuffix = "(Clone)";

    /// <summary>Null when the source is no node.</summary>
    public static SceneNode? Instantiate(SceneObject source) => source is SceneNode template ? SceneObject.Instantiate(template) : null;

    /// <summary>Puts the copy at a place in the world, unturned unless a rotation is given.</summary>
    public static SceneNode? Instantiate(SceneObject source, Vector3 position, Quaternion? rotation = null)
    {
        var node = Instantiate(source);
        // Leaves before the transform is touched, so a source that is no node gives null here too.
        if (node == null) return null;
        node.Transform.Position = position;
        // Without a rotation the copy is set to identity; a rotation stored in the template is
        // overwritten, not kept.
        node.Transform.Rotation = rotation ?? Quaternion.Identity;
        return node;
    }

    /// <summary>The copy bears the template's name.</summary>
    public static SceneNode InstantiateWithoutClone(SceneObject source) => WithoutSuffix(Instantiate(source));

    /// <inheritdoc cref="InstantiateWithoutClone(SceneObject)"/>
    public static SceneNode InstantiateWithoutClone(SceneObject source, Vector3 position, Quaternion? rotation = null) =>
        WithoutSuffix(Instantiate(source, position, rotation));

    /// <summary>Loads the template by its path.</summary>
    public static SceneNode InstantiateWithoutClone(string path) => InstantiateWithoutClone(Load(path));

    /// <inheritdoc cref="InstantiateWithoutClone(string)"/>
    public static SceneNode InstantiateWithoutClone(string path, Vector3 position, Quaternion? rotation = null) =>
        InstantiateWithoutClone(Load(path), position, rotation);

    /// <summary>
    /// The copy is made before the component is looked up, so it exists even when the result is
    /// null.
    /// </summary>
    public static T? InstantiateWithoutClone<T>(SceneObject source) where T : class => InstantiateWithoutClone(source).GetComponent<T>();

    public static T? InstantiateWithoutClone<T>(SceneObject source, Vector3 position, Quaternion? rotation = null) where T : class =>
        InstantiateWithoutClone(source, position, rotation).GetComponent<T>();

    public static T? InstantiateWithoutClone<T>(string path) where T : class => InstantiateWithoutClone(path).GetComponent<T>();

    public static T? InstantiateWithoutClone<T>(string path, Vector3 position, Quaternion? rotation = null) where T : class =>
        InstantiateWithoutClone(path, position, rotation).GetComponent<T>();

    /// <summary>Puts the copy exactly where the parent is, on the parent's layer.</summary>
    public static SceneNode InstantiateWithoutCloneFitParent(SceneObject source, Transform? parent)
    {
        var node = InstantiateWithoutClone(source);
        if (parent != null)
        {
            // Applies to the nodes below the copy as well, so that the whole copy shares the
            // parent's layer.
            node.SetLayerRecursively(parent.Node.Layer);
            node.Transform.SetParent(parent, keepWorld: false);
        }
        // These three come after SetParent because local values are measured from the parent. They
        // also discard the template's own offset, turn and scale. With a null parent nothing is
        // attached, and the same values place the copy at the world origin with scale 1.
        node.Transform.LocalPosition = Vector3.Zero;
        node.Transform.LocalRotation = Quaternion.Identity;
        node.Transform.LocalScale = Vector3.One;
        return node;
    }

    public static T? InstantiateWithoutCloneFitParent<T>(SceneObject source, Transform? parent) where T : class =>
        InstantiateWithoutCloneFitParent(source, parent).GetComponent<T>();

    /// <summary>A copy beside the node.</summary>
    public static SceneNode Clone(SceneNode source)
    {
        // Calls the engine directly and skips WithoutSuffix, so the copy keeps whatever name
        // Instantiate gives it.
        var copy = SceneObject.Instantiate(source);
        copy.Transform.SetParent(source.Transform.Parent);
        // Local position and scale are copied only once both nodes have the same parent; under
        // another parent the same numbers would mean another place and size.
        copy.Transform.LocalPosition = source.Transform.LocalPosition;
        copy.Transform.LocalScale = source.Transform.LocalScale;
        return copy;
    }

    public static Transform Clone(Transform source) => Clone(source.Node).Transform;

    /// <summary>
    /// Copies the whole node with all it carries, not the component alone, and returns the copy's
    /// T.
    /// </summary>
    public static T? Clone<T>(T source) where T : Component => Clone(source.Node).GetComponent<T>();

    public static bool Exists(string name) => FindWithLog(name) != null;

    public static SceneNode? FindWithLog(string name) => Scene.FindNode(name);

    /// <summary>
    /// Gives an empty array, not null, when no node has the tag.
    /// </summary>
    public static SceneNode[] FindSceneNodesWithTagWithLog(string tag) => Scene.AllNodes().Where(node => node.Tag == tag).ToArray();

    public static SceneNode? FindSceneNodeWithTagWithLog(string tag) => Scene.AllNodes().FirstOrDefault(node => node.Tag == tag);

    /// <summary>
    /// Tests the runtime type, so instances of derived classes match, and an interface type works
    /// as well. Null when nothing matches.
    /// </summary>
    public static SceneObject? FindObjectOfTypeWithLog(Type type) =>
        ResourcesUtils.FindObjects<SceneObject>(false).FirstOrDefault(type.IsInstanceOfType);

    public static T? FindObjectOfTypeWithLog<T>() where T : class => ResourcesUtils.FindObjects<T>(false).FirstOrDefault();

    public static SceneObject[] FindObjectsOfTypeWithLog(Type type) =>
        ResourcesUtils.FindObjects<SceneObject>(false).Where(type.IsInstanceOfType).ToArray();

    public static T[] FindObjectsOfTypeWithLog<T>() where T : class => ResourcesUtils.FindObjects<T>(false).ToArray();

    /// <summary>A component of the node with this name.</summary>
    public static T? FindComponent<T>(string name) where T : class => FindWithLog(name) is { } node ? node.GetComponent<T>() : null;

    public static T? FindComponentWithLog<T>(string name) where T : class => FindComponent<T>(name);

    public static T? FindObjectOfInterface<T>() where T : class => Scene.FindComponent<T>();

    public static T[] FindObjectsOfInterface<T>() where T : class => Scene.FindComponents<T>();

    /// <summary>Every node of every loaded scene, active or not.</summary>
    public static SceneNode[] FindAllInScene() => Scene.AllNodes(includeInactive: true).ToArray();

    /// <summary>Nodes of which a component is gone.</summary>
    public static SceneNode[] FindObjectsOfMissingScript() =>
        Scene.AllNodes(includeInactive: true).Where(node => node.Components.Any(component => component == null)).ToArray();

    /// <summary>Destroys the node of this name at the end of the frame.</summary>
    public static void DestoryIfExist(string name) => SceneObject.Destroy(FindWithLog(name));

    public static void DestroyImmediateIfExist(string name) => SceneObject.DestroyNow(FindWithLog(name));

    /// <summary>
    /// Throws here so that the error names the path. A null template would otherwise get as far as
    /// WithoutSuffix and fail there with a message that does not say which template was meant.
    /// </summary>
    static SceneNode Load(string path) =>
        ResourcesUtils.LoadWithLog<SceneNode>(path) ?? throw new ArgumentException($"There is no template \"{path}\".");

    static SceneNode WithoutSuffix(SceneNode? node)
    {
        // Null arrives here when Instantiate was given a source that is no SceneNode; throwing
        // lets the callers promise a node that is not null.
        if (node == null) throw new ArgumentException("Only nodes can be copied.");
        // A copy named "Rock(Clone)" becomes "Rock".
        node.Name = node.Name.ReplaceEmpty(CloneSuffix);
        return node;
    }
}
