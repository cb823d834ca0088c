/*
 * Opens the account list with twelve accounts, taps the third row and then a button, and checks
 * what the closing callback receives. The loop runs between these steps so that the list can build
 * its rows and react.
 */
using DvkLibrary;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class AccountListTests : StoreTest
{
    static GDKeySelectUserData Account(int number) => new("device", $"key {number}", $"Player {number}", 1, 1, 0, "");

    [Theory]
    [InlineData("Yes", Q3IDLinkageListUI.ListResult.YES)]
    [InlineData("No", Q3IDLinkageListUI.ListResult.NO)]
    public void TheFirstAccountIsChosenUntilThePlayerTapsAnother(string button, Q3IDLinkageListUI.ListResult answer)
    {
        var list = LoadTemplate("UI/Title/Q3IDLinkageListUI").GetComponent<Q3IDLinkageListUI>()!;
        (Q3IDLinkageListUI.ListResult, string?)? closed = null;
        list.Open([.. Enumerable.Range(0, 12).Select(Account)], (result, account) => closed = (result, account?.gdkey));
        Loop.Run(1f);
        Assert.Equal("key 0", list.SelectedData!.gdkey);
        // Account(2) makes a new object, so the row is found by equal content, and Single fails
        // unless exactly one row matches.
        list.Node.GetComponentsInChildren<Q3IDLinkageListItem>().Single(static row => row.UserData == Account(2))
            .GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Loop.Run(1f);
        list.Node.FindDeep(button, includeInactive: true)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
        Until(() => closed != null);
        // The chosen account is handed over with No as well as with Yes.
        Assert.Equal((answer, "key 2"), closed);
    }
}
