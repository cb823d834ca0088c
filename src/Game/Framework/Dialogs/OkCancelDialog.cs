namespace Velda;

/// <summary>A question with two answers, of which exactly one runs when it has closed. Whatever closes it but OK cancels.</summary>
public abstract class OkCancelDialog : StandardDialog
{
    [SceneField] protected UIButtonEvent mOKButton = null!;
    [SceneField] UIButtonEvent mCancelButton = null!;

    Action? m_onOk;
    Action? m_answer;

    public void Open(Action? onCancel, Action? onOk)
    {
        (m_answer, m_onOk) = (onCancel, onOk);
        Open();
    }

    protected override void SetUp()
    {
        mCancelButton.OnClick(() => Close());
        mOKButton.OnClick(() =>
        {
            m_answer = m_onOk;
            Close();
        });
    }

    protected override void ClosedEvent()
    {
        var answer = m_answer;
        m_answer = m_onOk = null;
        answer.Call();
    }
}
