/*
 * Lets the player choose the piece to enhance and hands it to the preview step. The process keeps
 * the last choice, so the list comes back with it selected. The menu adds a profile to the shared
 * equipment list: which tabs and features it has, and which pieces are blocked and why.
 */
using static Workshop.WorkshopMenuEquipment;
using Tag = Workshop.WorkshopMenuEquipmentItem.Tag;

namespace Workshop;

/// <summary>The choice of the piece that is to grow.</summary>
public class WorkshopEnhanceBaseProc()
    : WorkshopProc<WorkshopEnhanceBaseMenu>("UI/Scenens/Workshop/EquipEnhance/Base/EquipEnhanceBaseMenu.blueprint")
{
    [SceneField] WorkshopEnhancePreviewProc m_EnhancePreviewProc = null!;

    EquipDataWithMst? m_EnhanceBase;

    public override Proc.ID ID => Proc.ID.EquipEnhance_Base;

    protected override PageTitleKey? Title => PageTitleKey.Workshop_Enhance;

    protected override void Show(bool isForward, Action onComplete) => Menu.Show(m_EnhanceBase, Choose, () =>
    {
        onComplete();
        // Asked for after onComplete, so the guide comes once the list has appeared and the caller
        // knows of it.
        NavigationUI.PlayFirstNavi(FirstNaviKey.EquipEnhance, null);
    });

    protected override void Hide(bool isForward, Action onComplete)
    {
        // The read pieces are reported on the way back; going on to the preview leaves them with
        // the menu.
        if (!isForward) ProcManager.UpdateReadEquip(Menu.TakeReadList());
        Menu.Hide(isForward, onComplete);
    }

    void Choose(EquipDataWithMst piece)
    {
        m_EnhanceBase = piece;
        // The preview computes its result from this piece as it is shown, so it must have it
        // before it is opened.
        m_EnhancePreviewProc.Setup(piece);
        Open(m_EnhancePreviewProc);
    }
}

/// <summary>Weapons and armour; what can't grow stands last.</summary>
public class WorkshopEnhanceBaseMenu : WorkshopListMenu
{
    /// <summary>
    /// The rank is tested first: a piece at its highest rank gets that tag even if its kind can't
    /// grow either. Null leaves a piece free to be chosen.
    /// </summary>
    readonly Profile m_Profile = new()
    {
        MenuName = "EquipEnhanceBase",
        Features = Feature.DecideButton | Feature.SortButton | Feature.DisplayFilter | Feature.DisplayMaterial | Feature.DisplayEquipCount
            | Feature.BlockExpedition,
        SelectLimitLower = 1,
        TabGroup = WorkshopEquipMenuTab.TabGroup.WA,
        TextNoItem = SystemTextKey.EquipMenu_NoItem_EquipEnhance_Base,
        BlockOf = static piece => piece.IsRankMax ? new(Tag.MaxRank, SelectionBlock.SortOption.ForceTail)
            : !EquipGrowth.CanGrow(piece.Mst) ? new(Tag.CannotEnhance, SelectionBlock.SortOption.ForceTail)
            : null,
    };

    /// <summary>
    /// A remembered piece that has meanwhile reached its highest rank is blocked by the profile, so
    /// the list then begins with nothing selected. The lower limit of one is what pieces[0] relies
    /// on.
    /// </summary>
    public void Show(EquipDataWithMst? selectEquip, Action<EquipDataWithMst> sendEnhanceBase, Action onComplete) =>
        ShowList(m_Profile, selectEquip is { IsRankMax: false } ? [selectEquip] : [], pieces => sendEnhanceBase(pieces[0]), onComplete);
}
