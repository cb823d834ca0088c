using System.Numerics;

namespace Velda.Engine;

/// <summary>A node's place in the tree and in space. World values are computed when asked for after a change.</summary>
public sealed class Transform : Component
{
    readonly List<Transform> m_children = [];
    Vector3 m_localPosition;
    Quaternion m_localRotation = Quaternion.Identity;
    Vector3 m_localScale = Vector3.One;
    Matrix4x4 m_world = Matrix4x4.Identity;
    bool m_stale;
    ITransformListener[] m_listeners = [];

    public Transform? Parent { get; private set; }
    public int ChildCount => m_children.Count;
    public IReadOnlyList<Transform> Children => m_children;

    public Transform GetChild(int index) => m_children[index];

    /// <summary>The place in a walk through all scenes, as <see cref="TreeOrder"/> found it last.</summary>
    internal int TreeNumber { get; set; }

    public Transform Root
    {
        get
        {
            var at = this;
            while (at.Parent is { } parent) at = parent;
            return at;
        }
    }

    [SceneField("position")]
    public Vector3 LocalPosition
    {
        get => m_localPosition;
        set
        {
            if (m_localPosition == value) return;
            m_localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => m_localRotation;
        set
        {
            if (m_localRotation == value) return;
            m_localRotation = value;
            Invalidate();
        }
    }

    /// <summary>Degrees about x, y and z, applied in the order z, x, y.</summary>
    [SceneField("rotation")]
    public Vector3 LocalEulerAngles { get => Angles.FromRotation(m_localRotation); set => LocalRotation = Angles.ToRotation(value); }

    [SceneField("scale")]
    public Vector3 LocalScale
    {
        get => m_localScale;
        set
        {
            if (m_localScale == value) return;
            m_localScale = value;
            Invalidate();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * m_localRotation : m_localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 EulerAngles { get => Angles.FromRotation(Rotation); set => Rotation = Angles.ToRotation(value); }

    /// <summary>The world scale along the node's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var world = World;
            return new Vector3(
                new Vector3(world.M11, world.M12, world.M13).Length(),
                new Vector3(world.M21, world.M22, world.M23).Length(),
                new Vector3(world.M31, world.M32, world.M33).Length());
        }
    }

    /// <summary>From the node's own space to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!m_stale) return m_world;
            m_stale = false;
            m_world = ToParent;
            if (Parent is { } parent) m_world *= parent.World;
            return m_world;
        }
    }

    Matrix4x4 ToParent
    {
        get
        {
            var matrix = Matrix4x4.CreateScale(m_localScale) * Matrix4x4.CreateFromQuaternion(m_localRotation);
            matrix.Translation = m_localPosition;
            return matrix;
        }
    }

    /// <summary>What <see cref="World"/> does to points in the plane of the screen.</summary>
    public Matrix3x2 FlatWorld => Flatten(World);

    /// <summary>From the node's own space to that of a node above it, even while that one is shrunk to nothing.</summary>
    internal Matrix3x2 FlatTo(Transform above)
    {
        var matrix = ToParent;
        for (var at = Parent; at is not null && !ReferenceEquals(at, above); at = at.Parent) matrix *= at.ToParent;
        return Flatten(matrix);
    }

    static Matrix3x2 Flatten(in Matrix4x4 matrix) => new(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns a direction or distance, without the position, into the node's own space.</summary>
    public Vector3 ToLocalVector(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.TransformNormal(world, inverse) : Vector3.Zero;

    public Vector3 ToWorldVector(Vector3 local) => Vector3.TransformNormal(local, World);

    /// <summary>Turns the node by degrees about the world's axes, or about its own.</summary>
    public void Rotate(Vector3 degrees, bool aboutOwnAxes = true)
    {
        var turn = Angles.ToRotation(degrees);
        if (aboutOwnAxes) LocalRotation = m_localRotation * turn;
        else Rotation = turn * Rotation;
    }

    /// <summary>Points the node's forward axis (0, 0, 1) at a place in the world.</summary>
    public void LookAt(Vector3 target, Vector3? up = null)
    {
        var forward = target - Position;
        if (forward.LengthSquared() < 1e-12f) return;
        Rotation = Angles.LookRotation(forward, up ?? Vector3.UnitY);
    }

    /// <summary>Moves the node below another; by default it keeps its place in the world.</summary>
    public void SetParent(Transform? parent, bool keepWorld = true) => SetParent(parent, keepWorld, joinScene: true);

    internal void SetParent(Transform? parent, bool keepWorld, bool joinScene)
    {
        if (ReferenceEquals(Parent, parent) || IsDestroyed) return;
        if (parent is { } && parent.IsBelow(this)) throw new ArgumentException($"{Name} cannot move below itself");
        var (world, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Parent?.m_children.Remove(this);
        Node.OwnScene?.Remove(Node);
        Parent = parent;
        if (parent is { }) parent.m_children.Add(this);
        else if (joinScene) Scene.Current.Add(Node);
        TreeOrder.MarkStale();
        Invalidate();
        if (keepWorld) Place(world, rotation, scale);
        foreach (var node in Node.Walk(includeInactive: true)) node.Transform.TellParentChanged();
        Node.RefreshActive();
    }

    void Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        Position = position;
        Rotation = rotation;
        var above = Parent is { } parent ? parent.WorldScale : Vector3.One;
        LocalScale = new Vector3(Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z));

        float Ratio(float wanted, float given) => given == 0f ? 0f : wanted / given;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (Transform? at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, ancestor)) return true;
        return false;
    }

    /// <summary>The place among the parent's children.</summary>
    public int SiblingIndex
    {
        get => Parent is { } parent ? parent.m_children.IndexOf(this) : Node.OwnScene?.IndexOf(Node) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent.m_children.Remove(this);
            parent.m_children.Insert(Math.Clamp(value, 0, parent.m_children.Count), this);
            TreeOrder.MarkStale();
            foreach (var child in parent.m_children) child.TellParentChanged();
        }
    }

    /// <summary>Finds a child by name, or a deeper one by names joined with "/", active or not.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            if (at.m_children.Find(child => child.Name == name) is not { } next) return null;
            at = next;
        }
        return at;
    }

    internal void Listen(ITransformListener listener) => m_listeners = [.. m_listeners, listener];

    internal void Unlisten(ITransformListener listener) => m_listeners = m_listeners.Where(l => l != listener).ToArray();

    void TellParentChanged()
    {
        foreach (var listener in m_listeners) listener.OnParentChanged();
    }

    /// <summary>Marks this subtree for recomputation; a branch already marked has told its listeners before.</summary>
    void Invalidate()
    {
        if (m_stale) return;
        m_stale = true;
        foreach (var listener in m_listeners) listener.OnMoved();
        for (var i = 0; i < m_children.Count; i++) m_children[i].Invalidate();
    }
}

/// <summary>
/// Told of changes of one transform. Whoever is told of a move reads <see cref="Transform.World"/> before the next one counts.
/// </summary>
interface ITransformListener
{
    void OnMoved();
    void OnParentChanged();
}
