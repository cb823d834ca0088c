/*
 * Tests two dialogs of the home screen: the announcements of a new status, and the present box
 * with its pages. Both tests work on the topmost open dialog and let the loop run after each
 * press, so that the dialogs have time to open or close.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class HomeDialogTests : StoreTest
{
    public HomeDialogTests() => LoadScene("CommonDialogUI");

    /// <summary>
    /// Throws when no dialog is open, so a dialog that fails to appear stops the test here.
    /// </summary>
    static DialogBehaviour Top => DialogBehaviour.ActiveStack[^1];

    static void CloseTop()
    {
        Top.CloseByAndroidBackKey();
        Loop.Run(0.5f);
    }

    /// <summary>
    /// Only a rise from a status above 0 is announced, one dialog per step: from 2 to 4 come 3 and
    /// then 4. From 0, or when the status is equal or lower, the callback comes without any dialog.
    /// </summary>
    [Theory]
    [InlineData(0, 3, new int[0])]
    [InlineData(3, 2, new int[0])]
    [InlineData(2, 2, new int[0])]
    [InlineData(1, 2, new[] { 2 })]
    [InlineData(2, 4, new[] { 3, 4 })]
    public void EachStatusIsToldOnceInItsTurn(int told, uint reached, int[] announced)
    {
        var saved = SaveDataManager.Instance.UserSaveData;
        saved.m_GetRewardStatusCode = told;
        MngUserData.SetQ3idStatusData(new RecvQ3idStatusNotify { q3id_status = reached });
        var isDone = false;
        BillingDialogManager.OpenStatusUp(() => isDone = true);
        foreach (var status in announced)
        {
            Loop.Run(0.5f);
            Assert.False(isDone);
            // What the player is looking at is not told again when the game ends here.
            Assert.Equal(status, saved.m_GetRewardStatusCode);
            CloseTop();
        }
        Assert.True(isDone);
        // The reached status is saved even if nothing was announced, also when it is lower than
        // before.
        Assert.Equal((int)reached, saved.m_GetRewardStatusCode);
    }

    static PresentBox[] Presents(int count) => [.. Enumerable.Range(1, count).Select(static id => new PresentBox
    {
        present_incid = (ulong)id, reward_type = (byte)REWARD_TYPE.MONEY, amount = 100, title = "", message = "",
    })];

    [Fact]
    public void APageThatHasBeenEmptiedMakesWayForTheOneBefore()
    {
        var root = LoadTemplate("UI/Home/HomePresentBoxDialog");
        var box = root.GetComponent<HomePresentBoxDialog>()!;
        string TextOf(string name) => root.Transform.Find("Frame/Window/" + name)!.GetComponent<Label>()!.Text;
        void Press(string name)
        {
            root.Transform.Find("Frame/Window/" + name)!.GetComponent<UIButtonEvent>()!.ForceOnClickWithoutAnimation();
            Loop.Run(0.2f);
        }
        // 21 presents fill three pages and 20 fill two, so a page holds ten and the third has a
        // single present.
        box.SetPresentBoxList(Presents(21));
        box.Open();
        Loop.Run(0.5f);
        Press("Next");
        Press("Next");
        Assert.Equal(("3/3", "21件"), (TextOf("Page"), TextOf("Count")));

        // The answer is prepared before the button that sends the request is pressed.
        Answer(static answer =>
        {
            answer.PresentBoxDataListNotify(Presents(20));
            answer.AcceptPresentListR();
        });
        Press("All");
        Loop.Run(0.5f);
        Top.Node.GetComponentsInChildren<UIButtonEvent>(includeInactive: false)[^1].ForceOnClickWithoutAnimation();
        Until(() => box.ItemNum == 20);
        // Page 3 no longer exists with 20 presents, so the box must fall back to page 2.
        Assert.Equal(("2/2", "20件"), (TextOf("Page"), TextOf("Count")));
    }
}
