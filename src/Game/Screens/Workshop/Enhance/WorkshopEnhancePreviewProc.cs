/*
 * Holds the base piece and the chosen materials, works out the result and the price from them, and
 * sends the request. Choosing materials opens another step that writes m_MaterialList through a
 * callback; Show then computes everything afresh. Deciding leads from Confirm, which may ask about
 * rare materials, to Enhance and on to the result step.
 */
namespace Workshop;

/// <summary>Shows what the chosen materials would make of a piece, and has it done.</summary>
public class WorkshopEnhancePreviewProc()
    : WorkshopMenuProc<WorkshopEnhancePreviewMenu>("UI/Scenens/Workshop/EquipEnhance/Preview/EquipEnhancePreviewMenu.blueprint")
{
    [SceneField] WorkshopEnhanceMaterialProc m_EnhanceMaterialProc = null!;
    [SceneField] WorkshopEnhanceResultProc m_EnhanceResultProc = null!;

    /// <summary>The store's own record, which follows the server.</summary>
    EquipDataWithMst m_EnhanceBase = null!;
    EquipDataWithMst[] m_MaterialList = [];

    public override Proc.ID ID => Proc.ID.EquipEnhance_Preview;

    protected override PageTitleKey? Title => PageTitleKey.Workshop_Enhance;

    public void Setup(EquipDataWithMst enhanceBase) => m_EnhanceBase = enhanceBase;

    /// <summary>
    /// Takes over the base alone; the materials are not carried along.
    /// </summary>
    protected override void TakeOver(WorkshopProc template) => Setup(((WorkshopEnhancePreviewProc)template).m_EnhanceBase);

    protected override void Show(bool isForward, Action onComplete)
    {
        // Drops materials that have been locked since they were chosen. If one of three is locked,
        // the result and the price are those of two.
        m_MaterialList = Array.FindAll(m_MaterialList, static piece => !piece.IsLocked);
        (Menu.NotifyChangeMaterial, Menu.NotifyDecide) = (ChangeMaterial, Confirm);
        var after = Util.GetEnhanceResult(m_EnhanceBase, Util.GetEnhanceExp(m_EnhanceBase, m_MaterialList));
        Menu.Show(m_EnhanceBase, after, m_MaterialList, EquipGrowth.Price(m_EnhanceBase.Mst, m_MaterialList.Length), onComplete);
    }

    void ChangeMaterial()
    {
        // A piece at its highest rank has no use for materials, so the choice isn't opened at all.
        if (m_EnhanceBase.IsRankMax)
        {
            Dialog.Tell(SystemTextKey.Equip_Enhance_Dialog_MaxRank_Title, SystemTextKey.Equip_Enhance_Dialog_MaxRank_Message);
            return;
        }
        // The callback copies the chosen pieces into an array of its own, so later changes to the
        // menu's list don't reach this one.
        m_EnhanceMaterialProc.Setup(new(m_EnhanceBase, m_MaterialList, pieces => m_MaterialList = [.. pieces]));
        Open(m_EnhanceMaterialProc);
    }

    void Confirm() =>
        Util.AskIfRare(m_MaterialList, SystemTextKey.Equip_Enhance_Dialog_Rare_Title,
            SystemTextKey.Equip_Enhance_Dialog_Rare_Message, Enhance);

    void Enhance()
    {
        // Copied before the request: m_EnhanceBase is the store's record and will show the new
        // state once the answer is in, while the result step needs both states to compare.
        var before = new EquipDataWithMst(m_EnhanceBase);
        MngEquipData.SendEnhanceEquip(before.EquipUniqueId, m_MaterialList.ToUniqueIds(),
            answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            m_EnhanceResultProc.Setup(new(before, m_MaterialList, m_EnhanceBase, IsGreatSuccess: answer.greate_success_flag != 0));
            // The materials are used up. Assigning a new array leaves the one just given to the
            // result step untouched.
            m_MaterialList = [];
            Open(m_EnhanceResultProc);
        }, null));
    }
}
