namespace Workshop;

/// <summary>Hosts the change of equipment, which has a stack and a back button of its own.</summary>
public class WorkshopChangeProc() : WorkshopProc<EquipChange>(EquipChange.DefaultBlueprintPath)
{
    public override Proc.ID ID => Proc.ID.EquipChange;

    protected override bool ReturnButton => false;

    protected override void Show(bool isForward, Action onComplete)
    {
        Menu.NotifyTerminateComplete = GoBack;
        Menu.Launch(0, onComplete);
    }

    protected override void Hide(bool isForward, Action onComplete) => Menu.Terminate(onComplete);
}
