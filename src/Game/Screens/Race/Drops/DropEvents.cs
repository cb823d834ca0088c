namespace Velda.Race;

/// <summary>
/// Notices that a drop was touched: pressed, swiped over, or only pointed at. The area that takes the player's blows lies over the
/// course, so one touch does both.
/// </summary>
public class DropObtainEvent : SceneComponent
{
    [SceneField] BoxArea mCollider = null!;

    public bool IsObtain { get; private set; }

    public void ReadyObtainEvent() => mCollider.Enabled = true;

    protected override void OnEnabled() => IsObtain = mCollider.Enabled = false;

    protected override void OnUpdate()
    {
        if (mCollider.Enabled && IsPointedAt()) (IsObtain, mCollider.Enabled) = (true, false);
    }

    bool IsPointedAt()
    {
        for (var i = 0; i < Pointer.Contacts.Count; i++)
            if (IsUnder(Pointer.Contacts[i])) return true;
        return Pointer.Current is { } mouse && IsUnder(mouse);
    }

    /// <summary>What lies over the area for blows, such as a dialog, keeps its touches.</summary>
    bool IsUnder(Contact contact) =>
        Camera.ThatShows(Node.Layer) is { } camera && mCollider.Contains(camera.ScreenToWorld(contact.Position).AsVector2())
        && contact.Over?.GetComponent<BarrageEvent>() is not null;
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
