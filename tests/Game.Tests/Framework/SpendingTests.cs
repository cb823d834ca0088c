/*
 * Opens the dialog that asks before orbs or tickets are spent, with different holdings, and checks
 * the amounts it shows and where its button leads. The constructor loads the shared dialogs' scene
 * first, then the dialog itself, whose decision is noted in a list.
 */
using Common;
using Fibra;
using Velda.Engine;
using Xunit;

namespace Velda.Game.Tests;

public class SpendingTests : StoreTest
{
    readonly List<string> m_heard = [];
    readonly OrbAndTicketUseConfirmDialog m_dialog;

    public SpendingTests()
    {
        LoadScene("CommonDialogUI");
        m_dialog = LoadTemplate("UI/Shop/OrbAndTicketUseConfirmDialog").GetComponent<OrbAndTicketUseConfirmDialog>()!;
        m_dialog.OnDecide = () => m_heard.Add("paid");
    }

    string Text(string path) => m_dialog.Transform.Find("Frame/Window/" + path)!.GetComponent<Label>()!.Text;

    /// <summary>
    /// The price is 5 orbs or one invitation. With 4 orbs the rest is shown as 0, not below, and
    /// the button does not pay.
    /// </summary>
    [Theory]
    [InlineData(30, 0, "30", "[E0384C]25[-]", true)]
    [InlineData(5, 0, "5", "[E0384C]0[-]", true)]
    [InlineData(4, 0, "4", "[E0384C]0[-]", false)]
    [InlineData(0, 2, "2", "[E0384C]1[-]", true)]
    public void APlayerPaysWithWhatHeHasOrIsLedToTheShop(uint orbs, uint invitations, string before, string after, bool isEnough)
    {
        MngUserData.SetPlayerData(new PlayerData { billing_data = new BillingData(orbs, 0) });
        MngInventoryData.SetItemData([new ItemData { item_id = 4404004, amount = invitations }]);
        m_dialog.Open(BILLING_ACTION_TYPE.TOUCH_SKINSHIP);
        Loop.Run(0.3f);
        Assert.Equal((before, after), (Text("Amount/Before"), Text("Amount/After")));
        Tap(116, -183);
        Loop.Run(0.8f);
        Assert.Equal(isEnough ? ["paid"] : [], m_heard);
        // Whoever cannot pay is left with an open dialog; whoever can has none.
        Assert.Equal(!isEnough, DialogBehaviour.ExistsActiveDialog);
    }
}
