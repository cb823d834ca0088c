namespace Velda;

/// <summary>Tells whoever listens what enters and leaves the node's trigger.</summary>
public class ColliderEvent : SceneComponent, ITriggerHandler
{
    public event Action<TriggerArea>? Entered;
    public event Action<TriggerArea>? Exited;

    public void OnTriggerEnter(TriggerArea other) => Entered?.Invoke(other);

    public void OnTriggerExit(TriggerArea other) => Exited?.Invoke(other);

    protected override void OnDestroyed() => Entered = null;
}
