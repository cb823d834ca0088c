namespace Velda.Race;

/// <summary>Base of the dialogs over a race or a judgment. Its button and the back key close it alike.</summary>
public abstract class BaseDialog : StandardDialog
{
    [SceneField] UIButtonEvent mCloseButton = null!;
    Action? OnCloseEvent;

    /// <param name="func">Called after every closing.</param>
    public void SetCloseEvent(Action? func) => OnCloseEvent = func;

    public void OpenWindow(Action? onCompleted = null)
    {
        mOpenedOnce = onCompleted;
        Open();
    }

    public void CloseWindow(Action? onCompleted = null) => Close(onCompleted);

    protected override void SetUp() => mCloseButton.OnClick(() => Close());

    protected override void ClosedEvent() => OnCloseEvent.Call();
}
