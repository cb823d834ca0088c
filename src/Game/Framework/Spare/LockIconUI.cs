namespace Velda;

/// <summary>A lock that shows exactly while a widget is grayed out.</summary>
public class LockIconUI : CachableSceneComponent
{
    [SceneField] UIGrayOut? m_uiGrayOut;

    protected override void OnWake()
    {
        if (m_uiGrayOut == null) return;
        m_uiGrayOut.OnChanged = Node.SetActive;
        Node.SetActive(m_uiGrayOut.IsGrayOut);
    }
}
