/*
 * Asks for a plain yes or no and hands the answer to the callback given to Open, which runs when
 * the dialog has closed.
 */
namespace Velda;

/// <summary>The last question before a player's data are gone for good.</summary>
public class DeleteUserConfirmDialog : StandardDialog
{
    public enum ResultType
    {
        None = 0,
        Ok = 1,
        Cancel = 2,
    }

    [SceneField] UIButtonEvent m_OkButton = null!;
    [SceneField] UIButtonEvent m_CancelButton = null!;
    [SceneField] Label m_MessageLabel = null!;

    /// <summary>
    /// Stays None if the dialog closes without either button; DeleteUserDialog goes on only with
    /// Ok, so that counts as a refusal.
    /// </summary>
    public ResultType Result { get; private set; }

    public void Open(Action<ResultType> closeAct)
    {
        (mClosedOnce, Result) = (() => closeAct(Result), ResultType.None);
        Title = LocalTextKey.Confirm.ToText();
        m_MessageLabel.SetText(LocalTextKey.Title_PlayerSaveDataDelete);
        Open();
    }

    protected override void SetUp()
    {
        m_OkButton.OnClick(() => Answer(ResultType.Ok));
        m_CancelButton.OnClick(() => Answer(ResultType.Cancel));
    }

    void Answer(ResultType result)
    {
        // Set before Close, because the closing callback reads it.
        Result = result;
        Close();
    }
}
