namespace Velda.Race;

/// <summary>Notices that a drop was touched: pressed, swiped over, or only pointed at.</summary>
public class DropObtainEvent : SceneComponent, IPressHandler, IHoverHandler, IDragOverHandler
{
    [SceneField] BoxArea mCollider = null!;

    public bool IsObtain { get; private set; }

    public void ReadyObtainEvent() => mCollider.Enabled = true;
    public void OnPress(bool isPressed) => Obtain();
    public void OnHover(bool isOver) => Obtain();
    public void OnDragOver(SceneNode dragged, bool isOver) => Obtain();

    protected override void OnEnabled() => IsObtain = mCollider.Enabled = false;

    void Obtain() => (IsObtain, mCollider.Enabled) = (true, false);
}

/// <summary>Tells of the fighters that enter or leave the box on its node.</summary>
public class DropContactEvent : SceneComponent, ITriggerHandler
{
    [SceneField] BoxTrigger mCollider = null!;

    Action<BattleCharacter, bool>? OnContactFunc;

    public void SetObtainFunc(Action<BattleCharacter, bool>? onContact) => OnContactFunc = onContact;
    public void ReadyContactEvent() => mCollider.Enabled = true;
    public void DisableContactEvent() => mCollider.Enabled = false;
    public void OnTriggerEnter(TriggerArea other) => Tell(other, hasEntered: true);
    public void OnTriggerExit(TriggerArea other) => Tell(other, hasEntered: false);

    void Tell(TriggerArea other, bool hasEntered)
    {
        if (other.GetComponent<Target>()?.Owner is { } fighter) OnContactFunc.Call(fighter, hasEntered);
    }
}
