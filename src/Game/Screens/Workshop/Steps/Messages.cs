namespace Workshop;

/// <summary>What the workshop tells and asks in the common dialog.</summary>
static class Messages
{
    public static void Tell(SystemTextKey title, string message, Action? onClosed = null) =>
        Dialog.CreateCloseDialog(title.ToText(), message, onClosed, isFade: true)?.Open();

    public static void Ask(SystemTextKey title, string message, Action onYes) =>
        Dialog.CreateYesNoDialog(title.ToText(), message, null, onYes, isFade: true)?.Open();

    /// <summary>Goes on at once unless a rare piece would be used up.</summary>
    public static void AskIfRare(IEnumerable<EquipDataWithMst> pieces, SystemTextKey title, SystemTextKey message, Action onYes)
    {
        if (pieces.Any(Util.IsRare)) Ask(title, message.ToText(), onYes);
        else onYes();
    }
}
