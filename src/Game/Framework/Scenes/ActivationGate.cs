namespace Velda;

/// <summary>Holds a loaded scene back until it is opened, be that before or after the scene has arrived.</summary>
sealed class ActivationGate
{
    SceneLoad? m_load;
    bool m_isOpen;

    public void Hold(SceneLoad load)
    {
        m_load = load;
        load.MayActivate = m_isOpen;
    }

    public void Open()
    {
        m_isOpen = true;
        if (m_load != null) m_load.MayActivate = true;
    }
}
