/*
 * Lets the player pick pieces from a list, confirm the sale and see what it brought. The choice
 * passes from the menu to the confirmation dialog, from there to Sell, and after the server's
 * answer to the result dialog. The menu owns both dialogs and describes its list by a profile,
 * which sets the limits and what is blocked.
 */
using static Workshop.WorkshopMenuEquipment;

namespace Workshop;

/// <summary>Sells equipment for gold.</summary>
public class WorkshopSellProc() : WorkshopProc<WorkshopSellMenu>("UI/Scenens/Workshop/EquipSell/EquipSellMenu.blueprint")
{
    public override Proc.ID ID => Proc.ID.EquipSell;

    protected override PageTitleKey? Title => PageTitleKey.Workshop_Sell;

    /// <summary>
    /// The nested callbacks carry the same selection through the confirmation, so what is sold is
    /// what was shown.
    /// </summary>
    protected override void Show(bool isForward, Action onComplete) =>
        Menu.Show(pieces => Menu.ConfirmDialog.Open(pieces, Util.Money, () => Sell(pieces)), onComplete);

    protected override void Hide(bool isForward, Action onComplete)
    {
        // The list of pieces seen is taken from the menu and passed on before the menu is hidden.
        ProcManager.UpdateReadEquip(Menu.TakeReadList());
        Menu.Hide(isForward, onComplete);
    }

    void Sell(IReadOnlyList<EquipDataWithMst> pieces)
    {
        // Noted before the request, since Util.Money is read again after the answer for the other
        // half of the comparison.
        var moneyBefore = Util.Money;
        // The refresh, the result and the sound wait in the callback for the result code, so the
        // list is not touched while the request is under way.
        MngEquipData.SendSellEquip(pieces.ToUniqueIds(), answer => Dialog.ResultCodeDialog(answer.ResultCode, () =>
        {
            Menu.Refresh();
            Menu.ResultDialog.Open(moneyBefore, Util.Money);
            SoundDataKey.SE0202.Play();
        }, null));
    }
}

/// <summary>What may be sold: up to ten pieces that nobody wears and nobody has locked.</summary>
public class WorkshopSellMenu : WorkshopListMenu
{
    /// <summary>
    /// At least one piece must be chosen, and the upper limit is that of one sell request. Equipped
    /// pieces are blocked, tagged and forced to the end of the list; locked ones are blocked by a
    /// feature flag.
    /// </summary>
    readonly Profile m_Profile = new()
    {
        MenuName = "EquipSell",
        Features = Feature.DecideButton | Feature.RecommendButton | Feature.SortButton | Feature.DisplayFilter | Feature.DisplayMaterial
            | Feature.DisplayEquipCount | Feature.BlockLocked,
        SelectLimitLower = 1,
        SelectLimitUpper = CProtocolSendLimit.EQUIP_SELL,
        SelectLimitTitle = SystemTextKey.Equip_Sell_Dialog_Limit_Title,
        SelectLimitMessage = SystemTextKey.Equip_Sell_Dialog_Limit_Message,
        TextNoItem = SystemTextKey.EquipMenu_NoItem_EquipSell,
        BlockOf = static piece => piece.IsEquipped
            ? new(WorkshopMenuEquipmentItem.Tag.Equipped, SelectionBlock.SortOption.ForceTail)
            : null,
    };

    [SceneField] public WorkshopSellConfirmDialog ConfirmDialog { get; private set; } = null!;
    [SceneField] public WorkshopSellResultDialog ResultDialog { get; private set; } = null!;

    /// <summary>
    /// The list opens with nothing selected, and the decide action receives the chosen pieces.
    /// </summary>
    public void Show(Action<IReadOnlyList<EquipDataWithMst>> sendSellList, Action onComplete) =>
        ShowList(m_Profile, [], sendSellList, onComplete);

    /// <summary>
    /// Clears the selection too, which would otherwise still name pieces that have been sold.
    /// </summary>
    public void Refresh() => List.Refresh([], null);
}
