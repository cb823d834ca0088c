namespace Workshop;

/// <summary>A step in which the player chooses pieces to be used up, and which hands them to the step below it.</summary>
/// <typeparam name="TPurpose">What the pieces are chosen for.</typeparam>
public abstract class WorkshopChoiceProc<TPurpose>(string menuBlueprintPath)
    : WorkshopMenuProc<WorkshopChoiceMenu<TPurpose>>(menuBlueprintPath)
{
    /// <param name="Chosen">What the player has chosen before.</param>
    public sealed record Order(TPurpose Purpose, EquipDataWithMst[] Chosen, Action<IReadOnlyList<EquipDataWithMst>> SendMaterialList);

    Order m_order = null!;

    public void Setup(Order order) => m_order = order;

    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopChoiceProc<TPurpose>)template).m_order);

    protected override void Show(bool isForward, Action onComplete) => Menu.Show(m_order.Purpose, m_order.Chosen, pieces =>
    {
        m_order.SendMaterialList(pieces);
        GoBack();
    }, onComplete);
}

public abstract class WorkshopChoiceMenu<TPurpose> : WorkshopListMenu
{
    public abstract void Show(
        TPurpose purpose, EquipDataWithMst[] selection, Action<IReadOnlyList<EquipDataWithMst>> sendList, Action onComplete);
}
