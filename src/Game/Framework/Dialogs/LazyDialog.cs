namespace Velda;

/// <summary>A dialog that is loaded when its owner first needs it, and then stays in the middle of the owner's screen.</summary>
public sealed class LazyDialog<T>(string path) where T : DialogBehaviour
{
    T? m_dialog;
    Action<T>? m_waiting;

    /// <param name="use">Called at once when the dialog is there. While it loads, the last one counts.</param>
    public void Use(SceneComponent owner, Action<T> use)
    {
        if (m_dialog != null)
        {
            use(m_dialog);
            return;
        }
        var isLoading = m_waiting != null;
        m_waiting = use;
        if (isLoading) return;
        GoLoader.Load<T>(path, owner.Node.GetComponentInParent<ScreenRoot>()?.Node ?? owner.Node, dialog =>
        {
            var waiting = m_waiting;
            (m_dialog, m_waiting) = (dialog, null);
            if (dialog != null && owner != null) waiting(dialog);
        }, usesLoadingMark: true);
    }
}
