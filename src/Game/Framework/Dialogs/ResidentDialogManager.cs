namespace Velda;

/// <summary>Holds dialogs that outlive the screens which show them.</summary>
public abstract class ResidentDialogManager<TSelf, TDialog> : CSingletonSceneComponent<TSelf>
    where TSelf : ResidentDialogManager<TSelf, TDialog>, new()
    where TDialog : DialogBehaviour
{
    [SceneField] TDialog[] m_DialogList = [];

    protected IEnumerable<TDialog> Dialogs => m_DialogList.Where(static dialog => dialog != null);

    protected override void OnWake()
    {
        if (Instance != this) Destroy(this);
        else Node.SurviveSceneChange();
    }

    /// <summary>Whether a dialog is open or closing; one that is still opening doesn't count yet.</summary>
    public bool IsOpened() => GetOpenedDialog() is not null;

    public TDialog? GetOpenedDialog() => Dialogs.FirstOrDefault(static dialog => dialog.IsOpening);

    public virtual void CloseAll()
    {
        foreach (var dialog in Dialogs)
            if (dialog.IsOpening) dialog.Close();
    }

    /// <summary>None, not a destroyed one: callers open what they get with "?.".</summary>
    protected TDialog? At(int index) => m_DialogList.ElementAtOrDefault(index) is { } dialog && dialog != null ? dialog : null;
}

/// <summary>Holds a message box, which everyone fills anew.</summary>
public abstract class MessageDialogManager<TSelf>
    : ResidentDialogManager<TSelf, CommonDialog> where TSelf : MessageDialogManager<TSelf>, new()
{
    public enum DialogType
    {
        Dialog1 = 0,
    }

    public CommonDialog? GetDialog(DialogType type) => At((int)type);

    /// <summary>A new screen comes: the actions of the last one must not run any more. A dialog that shows keeps its own.</summary>
    public void SceneChangeResetBtnAct()
    {
        if (Dialogs.Any(static dialog => dialog.IsShown)) return;
        foreach (var dialog in Dialogs) dialog.BtnActReset();
    }
}

/// <summary>Holds the dialog of the ordinary messages.</summary>
public class CommonDialogManager : MessageDialogManager<CommonDialogManager>;
