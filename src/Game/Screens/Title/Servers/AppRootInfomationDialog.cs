/*
 * Keeps the action given to Open until a button is pressed: the OK button runs it and then closes
 * the dialog, the No button only closes it.
 */
namespace Velda;

/// <summary>Asks before something is deleted.</summary>
public class AppRootInfomationDialog : StandardDialog
{
    [SceneField] Label m_MessageLabel = null!;
    [SceneField] UIButtonEvent m_NoButton = null!;
    [SceneField] UIButtonEvent m_OkButton = null!;
    Action? mOkAction;

    public void Open(string message, Action onOk)
    {
        m_MessageLabel.Text = message;
        mOkAction = onOk;
        Open();
    }

    protected override void SetUp()
    {
        m_NoButton.OnClick(() => Close());
        m_OkButton.OnClick(() =>
        {
            mOkAction.Call();
            Close();
        });
    }
}
