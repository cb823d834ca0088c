namespace Workshop;

/// <summary>Holds the one equipment list that the steps of the workshop share.</summary>
public class WorkshopEquipMenuNode : CSingletonSceneComponent<WorkshopEquipMenuNode>
{
    readonly OnDemand<WorkshopMenuEquipment> m_Object = new("UI/Scenens/Workshop/EquipMenu/EquipMenu.blueprint");

    public void Create(Action<WorkshopMenuEquipment> onComplete) => m_Object.Get(Transform, onComplete);
}

/// <summary>A menu that is the shared list in a profile of its own, and perhaps some words beside it.</summary>
public abstract class WorkshopListMenu : WorkshopMenu
{
    protected WorkshopMenuEquipment List { get; private set; } = null!;

    /// <summary>The pieces that have been listed since the last call.</summary>
    public ulong[] TakeReadList()
    {
        ulong[] read = [.. List.ReadList];
        List.ReadList.Clear();
        return read;
    }

    public override void Hide(bool isForward, Action onComplete) =>
        new MultiTask { ended => base.Hide(isForward, ended), ended => List.Hide(isForward, ended) }.Play(onComplete);

    protected void ShowList(WorkshopMenuEquipment.Profile profile, IEnumerable<EquipDataWithMst> selection,
        Action<IReadOnlyList<EquipDataWithMst>> onDecide, Action onComplete) => WorkshopEquipMenuNode.Instance.Create(list =>
    {
        List = list;
        list.OnDecide = () => onDecide([.. list.SelectDataList]);
        list.Show(profile, selection, onComplete);
        Appear(isForward: true, static () => { }, static () => { });
    });

    /// <summary>For a player who leaves by the footer.</summary>
    protected override void OnDestroyed()
    {
        if (List is { ReadList.Count: > 0 }) MngEquipData.ProcessReadEquip(TakeReadList());
    }
}
