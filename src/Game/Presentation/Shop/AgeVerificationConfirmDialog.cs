/*
 * Shows what is left of the month's allowance and reports the player's choice once the dialog has
 * closed. OpenEvent assumes a cancel, the OK button puts its own action in that place, and
 * ClosedEvent calls whichever is there. The cancel event must therefore be set before the dialog
 * opens.
 */
namespace Velda;

/// <summary>Tells a young player how much he may still pay this month.</summary>
public class AgeVerificationConfirmDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;
    [SceneField] Label m_NowBillingPoint = null!;
    Action? m_OnCloseComplete;

    public Action? m_OnOkEvent { get; set; }
    public Action? m_OnCancelEvent { get; set; }

    /// <param name="nowBillingPoint">What he has paid this month.</param>
    public void SetNowBillingPoint(AgeVerificationDialog.BtnType btnType, uint nowBillingPoint)
    {
        // The label shows what is left, not what was paid. At 0 it turns red and the OK button is
        // greyed out.
        var left = PaymentLimit.LeftOf(btnType, nowBillingPoint);
        m_NowBillingPoint.SetText(SystemTextKey.Billing_NowBillingPoint, left);
        m_NowBillingPoint.Color = left == 0 ? new Color(1f, 0.36f, 0.36f) : Color.White;
        m_OkBtn.SetGrayoutInChildren(left == 0, left != 0);
    }

    protected override void SetUp()
    {
        m_OkBtn.OnClick(() =>
        {
            m_OnCloseComplete = m_OnOkEvent;
            Close();
        });
        m_CancelBtn.OnClick(() => Close());
    }

    /// <summary>The back key cancels too.</summary>
    protected override void OpenEvent() => m_OnCloseComplete = m_OnCancelEvent;

    protected override void ClosedEvent() => m_OnCloseComplete.Call();
}
