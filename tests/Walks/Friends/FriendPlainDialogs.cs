/*
 * Opens three dialogs of a check scene by their labels, presses one button in each, and expects
 * the scene to name the matching answer.
 */
namespace Velda.Walks;

/// <summary>The dialogs that only a check scene opens.</summary>
sealed class FriendPlainDialogs : Walk
{
    protected override string FirstScene => "Checks/Friends";

    protected override void Play()
    {
        foreach (var (dialog, button, answer) in new[] { ("情報", "No", "解消"), ("承認", "Yes", "承認"), ("質問", "No", "いいえ") })
        {
            TapText(dialog);
            Look(dialog);
            Tap(button);
            UntilSays($"答え：{answer}");
            CloseDialog();
        }
    }
}
