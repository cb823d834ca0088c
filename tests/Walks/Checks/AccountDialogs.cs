/*
 * Drives the account window through its yes/no question twice, once answered and once left with
 * the back key, and compares Result after each. It ends with the status message.
 */
using Velda.DebugCheck;

namespace Velda.Walks;

/// <summary>The window that shows one account tells each answer, and none for the back key.</summary>
sealed class AccountDialogs : Walk
{
    protected override string? FirstScene => "Checks/Trials/NoticesCheck";

    protected override void Play()
    {
        var window = Find<NoticesCheck>().Node.GetComponentInChildren<Q3IDLinkageConfirmWindow>(includeInactive: true)!;
        Look("gifts", 1);
        TapText("YES_NO");
        Look("question");
        TapText("はい");
        Wait(1);
        Assert.Equal(Q3IDLinkageConfirmWindow.ConfirmResult.YES, window.Result);
        TapText("YES_NO");
        Wait(1);
        Back();
        Wait(1);
        // Result was YES after the first round, so NONE also shows that the old answer does not
        // linger.
        Assert.Equal(Q3IDLinkageConfirmWindow.ConfirmResult.NONE, window.Result);
        TapText("Status");
        UntilSays("になりました");
        Look("status", 1);
    }
}
