using static Workshop.WorkshopMenuEquipment;
using Tag = Workshop.WorkshopMenuEquipmentItem.Tag;

namespace Workshop;

/// <summary>The choice of the pieces that another one takes in.</summary>
public class WorkshopEnhanceMaterialProc()
    : WorkshopProc<WorkshopEnhanceMaterialMenu>("UI/Scenens/Workshop/EquipEnhance/Material/EquipEnhanceMaterialMenu.blueprint")
{
    /// <param name="Chosen">What the player has chosen before.</param>
    public sealed record Order(EquipDataWithMst Base, EquipDataWithMst[] Chosen, Action<IReadOnlyList<EquipDataWithMst>> SendMaterialList);

    Order m_order = null!;

    public override Proc.ID ID => Proc.ID.EquipEnhance_Material;

    public void Setup(Order order) => m_order = order;

    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopEnhanceMaterialProc)template).m_order);

    protected override void Show(bool isForward, Action onComplete) => Menu.Show(m_order.Base, m_order.Chosen, pieces =>
    {
        m_order.SendMaterialList(pieces);
        GoBack();
    }, onComplete);

    protected override void Hide(bool isForward, Action onComplete) => Menu.Hide(isForward, onComplete);
}

/// <summary>Weapons and armour, with the base first and what is worn last.</summary>
public class WorkshopEnhanceMaterialMenu : WorkshopListMenu
{
    EquipDataWithMst? m_base;

    Profile Profile => field ??= new()
    {
        MenuName = "EquipEnhanceMaterial",
        Features = Feature.DecideButton | Feature.RecommendButton | Feature.SortButton | Feature.DisplayFilter | Feature.DisplayMaterial
            | Feature.DisplayEquipCount | Feature.BlockLocked,
        SelectLimitLower = 1,
        SelectLimitUpper = CProtocolSendLimit.EQUIP_COMBINE_MATERIAL,
        SelectLimitTitle = SystemTextKey.Equip_Enhance_Dialog_Limit_Title,
        SelectLimitMessage = SystemTextKey.Equip_Enhance_Dialog_Limit_Message,
        TabGroup = WorkshopEquipMenuTab.TabGroup.WA,
        TextNoItem = SystemTextKey.EquipMenu_NoItem_EquipEnhance_Material,
        BlockOf = piece => piece == m_base ? new(Tag.EnhanceBase, SelectionBlock.SortOption.ForceHead)
            : piece.IsEquipped ? new(Tag.Equipped, SelectionBlock.SortOption.ForceTail)
            : null,
    };

    public void Show(EquipDataWithMst baseEquipData, EquipDataWithMst[] selection,
        Action<IReadOnlyList<EquipDataWithMst>> sendList, Action onComplete)
    {
        m_base = baseEquipData;
        ShowList(Profile, selection, sendList, onComplete);
    }
}
