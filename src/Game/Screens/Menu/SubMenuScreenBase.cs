namespace Velda;

/// <summary>A panel of the sub menu. It comes and goes with its menu tweens, and no button reacts meanwhile.</summary>
public abstract class SubMenuScreenBase : SceneComponent
{
    bool m_IsOpen;

    MenuTweenManager MenuTweens => GetComponent<MenuTweenManager>()!;

    public virtual void Open()
    {
        if (m_IsOpen) return;
        m_IsOpen = true;
        Node.SetActive(true);
        MenuTweens.ShowUndisturbed(null);
    }

    /// <summary>Calls back when the panel is hidden; never, when it was not open.</summary>
    public void Close(Action? onComplete)
    {
        if (!m_IsOpen) return;
        m_IsOpen = false;
        MenuTweens.HideUndisturbed(() =>
        {
            Node.SetActive(false);
            onComplete.Call();
        });
    }
}
