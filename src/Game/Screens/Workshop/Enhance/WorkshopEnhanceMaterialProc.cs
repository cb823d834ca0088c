/*
 * Lets the player choose up to CProtocolSendLimit.EQUIP_COMBINE_MATERIAL pieces to be used up on a
 * base piece. The process takes its behaviour from the shared choice step; the menu supplies the
 * profile that blocks the base itself and whatever is equipped.
 */
using static Workshop.WorkshopMenuEquipment;
using Tag = Workshop.WorkshopMenuEquipmentItem.Tag;

namespace Workshop;

/// <summary>The choice of the pieces that another one takes in.</summary>
public class WorkshopEnhanceMaterialProc()
    : WorkshopChoiceProc<EquipDataWithMst>("UI/Scenens/Workshop/EquipEnhance/Material/EquipEnhanceMaterialMenu.blueprint")
{
    public override Proc.ID ID => Proc.ID.EquipEnhance_Material;
}

/// <summary>Weapons and armour, with the base first and what is worn last.</summary>
public class WorkshopEnhanceMaterialMenu : WorkshopChoiceMenu<EquipDataWithMst>
{
    /// <summary>
    /// BlockOf reads this whenever it judges a piece, so one profile serves for every base.
    /// </summary>
    EquipDataWithMst? m_base;

    /// <summary>
    /// Built on first use, because BlockOf needs this instance and a field initializer can't refer
    /// to it. The base is tested before the equipped pieces, so a base that is being worn still
    /// stands at the head.
    /// </summary>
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

    public override void Show(EquipDataWithMst baseEquipData, EquipDataWithMst[] selection,
        Action<IReadOnlyList<EquipDataWithMst>> sendList, Action onComplete)
    {
        // Must come before ShowList, or the pieces would be judged against the base of the visit
        // before.
        m_base = baseEquipData;
        ShowList(Profile, selection, sendList, onComplete);
    }
}
