namespace Velda.Engine;

/// <summary>A named place in the scene tree that carries components.</summary>
public sealed class SceneNode : SceneObject
{
    readonly List<Component> m_components = [];
    string m_name;
    bool m_activeSelf = true;
    bool m_dormant;
    int m_layer;

    public SceneNode(string name = "Node", Transform? parent = null) : this(name, parent, dormant: false) { }

    SceneNode(string name, Transform? parent, bool dormant)
    {
        m_name = name;
        m_dormant = dormant;
        Transform = new Transform();
        Transform.AttachTo(this);
        m_components.Add(Transform);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
        else if (!dormant) Scene.Current.Add(this);
        RefreshActive();
    }

    /// <summary>A node whose tree can be put together without waking anything until <see cref="Awaken"/>.</summary>
    public static SceneNode CreateDormant(string name) => new(name, null, dormant: true);

    public Transform Transform { get; }
    public IReadOnlyList<Component> Components => m_components;

    public override string Name { get => m_name; set => m_name = value; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31, see <see cref="Layers"/>; decides which cameras draw the node and which queries find it.</summary>
    public int Layer
    {
        get => m_layer;
        set
        {
            if (m_layer == value) return;
            m_layer = value;
            foreach (var component in m_components) (component as ILayerListener)?.OnLayerChanged();
        }
    }

    public bool ActiveSelf => m_activeSelf;
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>
    /// The components have been told that the node is active. They are told node by node, when all of the tree is marked already.
    /// </summary>
    internal bool HasEntered { get; private set; }

    /// <summary>The scene that the node's root belongs to; null while the tree is dormant.</summary>
    public Scene? Scene => Transform.Root.Node.OwnScene;

    internal Scene? OwnScene { get; set; }

    public void SetActive(bool active)
    {
        if (m_activeSelf == active || IsDestroyed) return;
        m_activeSelf = active;
        RefreshActive();
    }

    /// <summary>Ends the dormant state: the tree joins the scene and its components wake, node before children.</summary>
    public void Awaken(Scene? scene = null, Transform? parent = null)
    {
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
        else (scene ?? Scene.Current).Add(this);
        m_dormant = false;
        RefreshActive();
    }

    public T AddComponent<T>() where T : Component, new() => Attach(new T());

    /// <summary>The node's component of a class; the first call adds it.</summary>
    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public Component AddComponent(Type type) => Attach((Component)Activator.CreateInstance(type, nonPublic: true)!);

    T Attach<T>(T component) where T : Component
    {
        component.AttachTo(this);
        if (IsDestroyed)
        {
            // Whoever comes too late gets something that is gone as well.
            component.MarkDestroyed();
            return component;
        }
        m_components.Add(component);
        if (HasEntered) component.EnterActive();
        return component;
    }

    /// <summary>The node's first component of a class or interface.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (var component in m_components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public Component? GetComponent(Type type) => m_components.Find(c => type.IsInstanceOfType(c) && !c.IsDestroyed);

    public T[] GetComponents<T>() where T : class => m_components.OfType<T>().ToArray();

    /// <summary>The first component in the subtree, this node included, in walk order.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        foreach (var node in Walk(includeInactive))
            if (node.GetComponent<T>() is { } found) return found;
        return null;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var node in Walk(includeInactive))
            foreach (var component in node.m_components)
                if (component is T match) found.Add(match);
        return found.ToArray();
    }

    /// <summary>The nearest component on this node or above it.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.Node.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>The node, then each child's subtree in child order; an inactive node hides its subtree.</summary>
    public IEnumerable<SceneNode> Walk(bool includeInactive = false)
    {
        if (IsDestroyed || !includeInactive && !ActiveInHierarchy) yield break;
        yield return this;
        for (var i = 0; i < Transform.ChildCount; i++)
            foreach (var node in Transform.GetChild(i).Node.Walk(includeInactive)) yield return node;
    }

    /// <summary>Keeps the node's root tree when the scene is replaced.</summary>
    public void SurviveSceneChange() => Scene.Resident.Add(Transform.Root.Node);

    internal void Forget(Component component) => m_components.Remove(component);

    internal bool FindActive() =>
        m_activeSelf && !m_dormant && !IsDestroyed && (Transform.Parent is not { } parent || parent.Node.ActiveInHierarchy);

    internal void RefreshActive()
    {
        MarkActive();
        var enters = ActiveInHierarchy && Transform.Parent is not { Node.HasEntered: false };
        if (enters == HasEntered) return;
        HasEntered = enters;
        if (enters) Enter();
        else Leave();
    }

    void MarkActive()
    {
        var active = FindActive();
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        for (var i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Node.MarkActive();
    }

    void Enter()
    {
        // A component may switch the node off, or add and remove components, while it wakes.
        for (var i = 0; i < m_components.Count && ActiveInHierarchy; i++) m_components[i].EnterActive();
        for (var i = 0; i < Transform.ChildCount && ActiveInHierarchy; i++) Transform.GetChild(i).Node.RefreshActive();
    }

    void Leave()
    {
        for (var i = 0; i < m_components.Count && !ActiveInHierarchy; i++) m_components[i].LeaveActive();
        for (var i = 0; i < Transform.ChildCount && !ActiveInHierarchy; i++) Transform.GetChild(i).Node.RefreshActive();
    }

    internal override void DestroySelf()
    {
        if (IsDestroyed) return;
        SetActive(false);
        Transform.SetParent(null, keepWorld: false, joinScene: false);
        OwnScene?.Remove(this);
        ReleaseTree();
    }

    void ReleaseTree()
    {
        foreach (var component in m_components.ToArray()) component.Release();
        for (var i = 0; i < Transform.ChildCount; i++) Transform.GetChild(i).Node.ReleaseTree();
        foreach (var component in m_components) component.MarkDestroyed();
        IsDestroyed = true;
    }
}

/// <summary>Told when the layer of its node changes.</summary>
interface ILayerListener
{
    void OnLayerChanged();
}
