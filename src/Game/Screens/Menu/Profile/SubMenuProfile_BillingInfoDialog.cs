/*
 * Fills two labels with the free and the paid part of the orb balance at each opening, while the
 * button and the notice are set up once.
 */
namespace Velda;

/// <summary>Shows how many of the player's orbs were given, and how many bought.</summary>
public class SubMenuProfile_BillingInfoDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] Label m_FreeBillingPoint = null!;
    [SceneField] Label m_PaidBillingPoint = null!;
    [SceneField] Label m_AttentionText = null!;

    protected override void SetUp()
    {
        m_OkBtn.OnClick(() => Close());
        m_AttentionText.SetText(SystemTextKey.Profile_UseOrbDialog_Message);
    }

    protected override void OpenEvent()
    {
        // Read here and not in SetUp, so that orbs bought or spent since the last opening are
        // counted.
        var balance = MngUserData.GetPlayerBillingData.billing_data;
        m_FreeBillingPoint.SetText(SystemTextKey.DialogBillingPointNum, balance.free_billing_point);
        m_PaidBillingPoint.SetText(SystemTextKey.DialogBillingPointNum, balance.paid_billing_point);
    }
}
