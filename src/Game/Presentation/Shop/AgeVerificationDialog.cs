/*
 * Offers three age groups, shows the monthly limit of the two younger ones, and reports the choice
 * once the dialog has closed. OpenEvent first puts m_OnCloseBtnEvent in m_OnCloseComplete, so that
 * event must be set before opening. Answer replaces it with the chosen age, and ClosedEvent calls
 * what is there.
 */
namespace Velda;

/// <summary>Asks how old the player is, before he can buy anything with money.</summary>
public class AgeVerificationDialog : StandardDialog
{
    /// <summary>Up to 15, up to 19, and of age.</summary>
    public enum BtnType
    {
        Btn15 = 0,
        Btn19 = 1,
        Btn20 = 2,
    }

    [SceneField] UIButtonEvent m_Btn15 = null!;
    [SceneField] UIButtonEvent m_Btn19 = null!;
    [SceneField] UIButtonEvent m_Btn20 = null!;
    [SceneField] UIButtonEvent m_CloseBtn = null!;
    [SceneField] Label m_BillingLimit15 = null!;
    [SceneField] Label m_BillingLimit19 = null!;
    Action? m_OnCloseComplete;

    public Action<BtnType>? m_OnConfirmDialogEvent { get; set; }

    /// <summary>The player has said nothing.</summary>
    public Action? m_OnCloseBtnEvent { get; set; }

    protected override void SetUp()
    {
        m_Btn15.OnClick(() => Answer(BtnType.Btn15));
        m_Btn19.OnClick(() => Answer(BtnType.Btn19));
        m_Btn20.OnClick(() => Answer(BtnType.Btn20));
        m_CloseBtn.OnClick(() => Close());
        m_BillingLimit15.SetText(SystemTextKey.Billing_MonthLimit, PaymentLimit.Of(BtnType.Btn15));
        m_BillingLimit19.SetText(SystemTextKey.Billing_MonthLimit, PaymentLimit.Of(BtnType.Btn19));
    }

    protected override void OpenEvent() => m_OnCloseComplete = m_OnCloseBtnEvent;

    protected override void ClosedEvent() => m_OnCloseComplete.Call();

    void Answer(BtnType age)
    {
        // Must be replaced before Close, or ClosedEvent could still report that nothing was said.
        // The handler itself is looked up only when this runs.
        m_OnCloseComplete = () => m_OnConfirmDialogEvent?.Invoke(age);
        Close();
    }
}
