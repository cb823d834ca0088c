namespace Velda;

/// <summary>Offers rest to a player whose stamina runs low, over any screen. Its scene is there only meanwhile.</summary>
public class StaminaCheck : SceneComponent
{
    static StaminaCheck? s_instance;

    [SceneField] StaminaRecoveryDialog m_StaminaRecoveryDialog = null!;

    static uint Stamina => HeaderFooterManager.Instance.Stamina;
    static uint MaxStamina => MngUserData.GetPlayerData.stamina_max;

    /// <summary>From the header, where no race waits for the answer.</summary>
    public static void Open()
    {
        if (s_instance == null) SceneLoader.LoadOver(SceneName.StaminaCheckDialog, static () => s_instance!.OpenStaminaRecoveryDialog());
    }

    protected override void OnWake() => s_instance = this;

    protected override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
    }

    static void End() => LevelLoader.UnLoad(SceneName.StaminaCheckDialog, null);

    void OpenStaminaRecoveryDialog()
    {
        if (Stamina < MaxStamina) m_StaminaRecoveryDialog.Open(Recover, End);
        else StaminaMessages.ShowFull(End);
    }

    /// <param name="itemUniqueId">None for orbs.</param>
    void Recover(ulong? itemUniqueId)
    {
        var (stamina, most) = (Stamina, MaxStamina);
        // Time may have healed everything while the player was choosing.
        if (stamina >= most) StaminaMessages.ShowFull(End);
        else if (itemUniqueId is { } item) MngInventoryData.SendUseItem(item, 1, answer => ShowResult(answer.ResultCode, stamina, most));
        else MngBillingAction.SendStaminaHeal(result => ShowResult(result, stamina, most));
    }

    void ShowResult(RESULT_CODE result, uint staminaBefore, uint mostBefore) => Dialog.ResultCodeDialog(result, () =>
    {
        var player = MngUserData.GetPlayerData;
        StaminaMessages.ShowRecovered(staminaBefore, mostBefore, End, player.stamina < player.stamina_max ? OpenStaminaRecoveryDialog : null);
    }, End);
}
