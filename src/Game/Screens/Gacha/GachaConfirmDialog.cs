/*
 * Shows what the player owns of the gacha's currency before and after paying its cost, and passes
 * an OK on once the dialog is closed. Open fills the widgets from the gacha data and then calls
 * the inherited Open, while SetUp wires the two buttons.
 */
namespace Gacha;

/// <summary>Asks before a draw that costs neither orbs nor tickets, and shows what will be left.</summary>
public class GachaConfirmDialog : StandardDialog
{
    [SceneField] Label m_Message = null!;
    [SceneField] SpriteWidget m_MoneyIconBefore = null!;
    [SceneField] SpriteWidget m_MoneyIconAfter = null!;
    [SceneField] Label m_MoneyBefore = null!;
    [SceneField] Label m_MoneyAfter = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] UIButtonEvent m_OKButton = null!;

    /// <summary>Draws, when the dialog has closed.</summary>
    public Action? NotifyOk { get; set; }

    public void Open(GachaDataWithMst gachaData)
    {
        var (currency, cost) = (gachaData.ConsumptionType, gachaData.Cost);
        Title = gachaData.GachaName;
        m_Message.SetText(SystemTextKey.Gacha_ConfirmDialog_Message, currency.ToName(), cost, currency.ToUnit(), gachaData.GachaName);
        m_MoneyIconBefore.SetShopIcon(currency);
        m_MoneyIconAfter.SetShopIcon(currency);
        m_MoneyBefore.SetText(currency.GetOwnAmount());
        m_MoneyAfter.SetText(currency.GetOwnAmount() - cost);
        // Red marks an amount that will shrink; with a cost of 0 both amounts are equal and this
        // one stays white.
        m_MoneyAfter.Color = cost > 0 ? VeldaColor.Red : VeldaColor.White;
        Open();
    }

    protected override void SetUp()
    {
        m_CancelButton.OnClick(() => Close());
        // NotifyOk is read at the tap, so it can be assigned after SetUp. Cancel closes without a
        // callback.
        m_OKButton.OnClick(() => Close(NotifyOk));
    }
}
