/*
 * Locks the text field while an answer is awaited: success closes the dialog, failure unlocks the
 * field for another try. Subclasses supply the text, its rule and the request itself.
 */
namespace Velda;

/// <summary>A dialog in which players write something about themselves. It stays open until the server takes what they wrote.</summary>
public abstract class ProfileTextDialog : StandardDialog
{
    [SceneField] UIButtonEvent m_OkBtn = null!;
    [SceneField] UIButtonEvent m_CancelBtn = null!;
    [SceneField] TextField m_Input = null!;

    protected override void SetUp()
    {
        m_OkBtn.OnBeginClick(() => m_Input.IsTouchable = false);
        m_OkBtn.OnClick(() => Send(m_Input.Value, result => Dialog.ResultCodeDialog(result, () => Close(), LetTryAgain)));
        m_CancelBtn.OnClick(() => Close());
    }

    protected override void OpenedEvent() => m_Input.Input.IsSelected = true;

    /// <summary>
    /// A successful send closes with the field still locked; without this, it would be locked at
    /// the next opening.
    /// </summary>
    protected override void ClosedEvent() => LetTryAgain();

    protected void SetText(string text, PlayerTextRule rule)
    {
        m_Input.SetRule(rule);
        m_Input.Value = text;
    }

    protected void LetTryAgain() => m_Input.IsTouchable = true;

    protected abstract void Send(string text, Action<RESULT_CODE> onAnswered);
}
