namespace Velda.Engine;

/// <summary>A piece of behaviour or data attached to one scene node.</summary>
public abstract class Component : SceneObject
{
    SceneNode? m_node;

    /// <summary>The node that carries this component; stays readable after destruction.</summary>
    public SceneNode Node => m_node ?? throw new InvalidOperationException($"{GetType().Name} was created without a node");

    public Transform Transform => Node.Transform;

    public override string Name { get => Node.Name; set => Node.Name = value; }

    public T? GetComponent<T>() where T : class => Node.GetComponent<T>();

    public T GetOrAddComponent<T>() where T : Component, new() => Node.GetOrAddComponent<T>();

    internal virtual void AttachTo(SceneNode node) => m_node = node;

    /// <summary>The node became active in the hierarchy, or the component was added to an active node.</summary>
    internal virtual void EnterActive() { }

    internal virtual void LeaveActive() { }

    internal virtual void Release() { }

    internal void MarkDestroyed() => IsDestroyed = true;

    internal override void DestroySelf()
    {
        if (IsDestroyed) return;
        if (Node.ActiveInHierarchy) LeaveActive();
        Release();
        IsDestroyed = true;
        Node.Forget(this);
    }
}
