namespace Velda;

/// <summary>What the player hears when he rests.</summary>
public static class StaminaMessages
{
    static string Title => SystemTextKey.Quest_RecoveryStamina_Title.ToText();

    /// <summary>A race costs more than he has.</summary>
    public static void AskToRest(Action onNo, Action onYes) => Dialog.CreateDialog(
        SystemTextKey.Quest_StaminaLow_Title.ToText(), SystemTextKey.Quest_StaminaLow_Message.ToText(),
        SystemTextKey.Quest_StaminaLow_Label_L.ToText(), onNo,
        SystemTextKey.Quest_StaminaLow_Label_R.ToText(), onYes, isFade: true)?.Open();

    /// <summary>There is no need to.</summary>
    public static void ShowFull(Action? onClose) => Dialog.Tell(Title, SystemTextKey.Quest_RecoveryStamina_Message_Full.ToText(), onClose);

    /// <param name="onMore">For a second button, to rest further.</param>
    public static void ShowRecovered(uint staminaBefore, uint mostBefore, Action onClose, Action? onMore)
    {
        SoundDataKey.SE0104.Play();
        var player = MngUserData.GetPlayerData;
        var message =
            SystemTextKey.Quest_RecoveryStamina_Message_Result.ToText(staminaBefore, mostBefore, player.stamina, player.stamina_max);
        var more = onMore == null ? null : SystemTextKey.Quest_RecoveryStamina_Result_Label_R.ToText();
        Dialog.CreateDialog(Title, message, SystemTextKey.Quest_RecoveryStamina_Result_Label_L.ToText(),
            onClose, more, onMore, isFade: true)?.Open();
    }
}
