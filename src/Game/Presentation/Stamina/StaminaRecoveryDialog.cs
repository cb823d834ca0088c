namespace Velda;

/// <summary>The ways to rest: items that heal stamina, the weakest first, and orbs.</summary>
public class StaminaRecoveryDialog : StandardDialog
{
    /// <summary>Lower ids heal characters, not the player.</summary>
    const uint HighestOtherItem = 999_999;

    /// <summary>The last one is for orbs.</summary>
    [SceneField] StaminaRecoveryDialogItem[] m_Items = [];
    [SceneField] UIButtonEvent m_CloseButton = null!;
    [SceneField] ItemUseDialog m_ItemUseDialog = null!;
    [SceneField] OrbAndTicketUseConfirmDialog m_OrbUseDialog = null!;

    Action<ulong?>? m_OnRecover;

    /// <summary>What the player has decided by closing the dialog.</summary>
    Action? m_OnClosed;

    /// <param name="onRecover">Told which item the player takes, none for orbs, when the dialog has closed.</param>
    /// <param name="onDecline">Called instead when he takes nothing.</param>
    public void Open(Action<ulong?> onRecover, Action onDecline)
    {
        (m_OnRecover, m_OnClosed) = (onRecover, onDecline);
        Open();
    }

    protected override void SetUp()
    {
        m_CloseButton.OnClick(() => Close());
        m_OrbUseDialog.OnDecide = () => Take(null);
        m_ItemUseDialog.SetUseEvent(AskToUse);
        MngUserData.UpdatePlayerDataEvent += Refresh;
    }

    protected override void DoDestroy() => MngUserData.UpdatePlayerDataEvent -= Refresh;

    protected override void OpenEvent() => Refresh(MngUserData.GetPlayerData);

    protected override void ClosedEvent() => m_OnClosed.Call();

    /// <summary>Orbs may have been bought meanwhile.</summary>
    void Refresh(PlayerData _)
    {
        var items = ItemMstTable.Instance
            .Where(static item => item is { ItemType: ITEM_TYPE.TO_PLAYER, EffectType: EFFECT_TYPE.HEAL, ItemId: > HighestOtherItem })
            .OrderBy(static item => item.ItemEffectNum).ToArray();
        for (var i = 0; i < m_Items.Length - 1; i++)
        {
            m_Items[i].SetActive(i < items.Length);
            if (i < items.Length) m_Items[i].SetItem(items[i], held => m_ItemUseDialog.Open(held, null, null));
        }
        m_Items[^1].SetOrbs(() => m_OrbUseDialog.Open(BILLING_ACTION_TYPE.HEAL_STAMINA));
    }

    void AskToUse(ItemDataWithMst item, Action closeItem) => Dialog.Ask(LocalTextKey.Confirm.ToText(),
        SystemTextKey.Item_Use_Dialog_Message.ToText(item.ItemName), () =>
        {
            closeItem();
            Take(item.ItemUniqueId);
        });

    void Take(ulong? itemUniqueId)
    {
        m_OnClosed = () => m_OnRecover!(itemUniqueId);
        Close();
    }
}
