/*
 * Shows one pack with a button to go on and one to close. SetItem must run before each opening,
 * because closing releases the icon.
 */
namespace Velda;

/// <summary>Shows a pack of orbs once more, before the store takes over.</summary>
public class BillingPointConfirmDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkButtonEvent = null!;
    [SceneField] UIButtonEvent m_CloseButtonEvent = null!;
    [SceneField] BillingPointItem m_Item = null!;
    Action? m_OkAct;

    public void SetItem(ShopLineupData lineupData, ShopLineupBillingMst billingMst, Action okAct)
    {
        m_OkAct = okAct;
        // Index 0 and the missing action mean nothing here: the purchase goes on through m_OkAct,
        // not through the item.
        m_Item.SetItem(0, lineupData, billingMst, null);
    }

    protected override void SetUp()
    {
        m_OkButtonEvent.OnClick(() => Close(m_OkAct));
        m_CloseButtonEvent.OnClick(() => Close());
    }

    protected override void ClosedEvent() => m_Item.ReleaseIcon();

    protected override void DoDestroy() => m_OkAct = null;
}
