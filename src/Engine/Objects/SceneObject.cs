namespace Velda.Engine;

/// <summary>Base of everything that lives in a scene. A destroyed object equals null.</summary>
public abstract class SceneObject
{
    static int s_lastId;

    /// <summary>Unique for the life of the process and never 0.</summary>
    public int Id { get; } = Interlocked.Increment(ref s_lastId);

    public abstract string Name { get; set; }

    internal bool IsDestroyed { get; private protected set; }

    public static bool operator ==(SceneObject? a, SceneObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        if (a is null) return b!.IsDestroyed;
        return b is null && a.IsDestroyed;
    }

    public static bool operator !=(SceneObject? a, SceneObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => Id;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>Destroys the object at the end of this frame, or of the first frame after the delay in scaled seconds.</summary>
    public static void Destroy(SceneObject? target, float delay = 0f)
    {
        if (target != null) DestroyQueue.Add(target, delay);
    }

    public static void DestroyNow(SceneObject? target)
    {
        if (target != null) target.DestroySelf();
    }

    /// <summary>A copy of a node and everything below it, named with "(Clone)"; it wakes before this returns.</summary>
    public static SceneNode Instantiate(SceneNode template, Transform? parent = null)
    {
        var copy = NodeCopier.Copy(template);
        copy.Name += "(Clone)";
        copy.Awaken(parent: parent);
        return copy;
    }

    /// <summary>Copies the node that carries a component, and returns the copy's component.</summary>
    public static T Instantiate<T>(T template, Transform? parent = null) where T : Component
    {
        var index = template.Node.Components.ToList().IndexOf(template);
        return (T)Instantiate(template.Node, parent).Components[index];
    }

    internal abstract void DestroySelf();
}
