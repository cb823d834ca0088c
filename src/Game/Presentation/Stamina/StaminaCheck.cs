namespace Velda;

/// <summary>Offers rest to a player whose stamina runs low, over any screen. Its scene is there only meanwhile.</summary>
public class StaminaCheck : SceneComponent
{
    static StaminaCheck? s_instance;

    [SceneField] StaminaRecoveryDialog m_StaminaRecoveryDialog = null!;

    Action? m_OnShortageOrRecovery;

    static uint Stamina => HeaderFooterManager.Instance.Stamina;
    static uint MaxStamina => MngUserData.GetPlayerData.stamina_max;

    public static bool IsStaminaEnough(CourseDataWithMst? courseData) => courseData != null && Stamina >= courseData.Cost;

    /// <summary>Before a race: one of the two is called.</summary>
    /// <param name="onShortageOrRecovery">Also when the player has rested enough meanwhile: he starts the race anew.</param>
    public static void Check(CourseDataWithMst? courseData, Action? onEnough, Action? onShortageOrRecovery)
    {
        if (IsStaminaEnough(courseData)) onEnough.Call();
        else StaminaMessages.AskToRest(() => onShortageOrRecovery.Call(), () => Open(onShortageOrRecovery));
    }

    /// <summary>From the header, where no race waits for the answer.</summary>
    public static void Open() => Open(null);

    /// <summary>Whoever waits hears no more.</summary>
    public static void Destroy() => Close(null);

    public static void Close(Action? onComplete) => LevelLoader.UnLoad(SceneName.StaminaCheckDialog, onComplete);

    static void Open(Action? onEnded)
    {
        if (s_instance != null) return;
        SceneLoader.LoadOver(SceneName.StaminaCheckDialog, () =>
        {
            s_instance!.m_OnShortageOrRecovery = onEnded;
            s_instance.OpenStaminaRecoveryDialog();
        });
    }

    protected override void OnWake() => s_instance = this;

    protected override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
    }

    void OnRecoverComplete() => Close(m_OnShortageOrRecovery);

    void OpenStaminaRecoveryDialog()
    {
        if (Stamina < MaxStamina) m_StaminaRecoveryDialog.Open(Recover, OnRecoverComplete);
        else StaminaMessages.ShowFull(OnRecoverComplete);
    }

    /// <param name="itemUniqueId">None for orbs.</param>
    void Recover(ulong? itemUniqueId)
    {
        var (stamina, most) = (Stamina, MaxStamina);
        // Time may have healed everything while the player was choosing.
        if (stamina >= most) StaminaMessages.ShowFull(OnRecoverComplete);
        else if (itemUniqueId is { } item) MngInventoryData.SendUseItem(item, 1, answer => ShowResult(answer.ResultCode, stamina, most));
        else MngBillingAction.SendStaminaHeal(result => ShowResult(result, stamina, most));
    }

    void ShowResult(RESULT_CODE result, uint staminaBefore, uint mostBefore) => Dialog.ResultCodeDialog(result, () =>
    {
        var player = MngUserData.GetPlayerData;
        Action? restMore = player.stamina < player.stamina_max ? OpenStaminaRecoveryDialog : null;
        StaminaMessages.ShowRecovered(staminaBefore, mostBefore, OnRecoverComplete, restMore);
    }, OnRecoverComplete);
}
