namespace Velda;

/// <summary>Keeps a frame as large as what it encloses, without moving that.</summary>
public class UIBorderWidget : CachableSceneComponent
{
    /// <summary>The frame; without one, the widget of this node.</summary>
    [SceneField] Widget? m_Widget;

    /// <summary>What is enclosed; without any, the children at the first measuring.</summary>
    [SceneField] SceneNode[] m_TargetList = [];
    [SceneField] bool m_IncludesInactive;

    /// <summary>Measures what is below the targets too.</summary>
    [SceneField] bool m_IncludesChildren;
    [SceneField] bool m_ResizesOnEnable = true;

    public void Resize()
    {
        if (m_TargetList.Length == 0)
        {
            var children = Transform.Children.Select(static child => child.Node);
            m_TargetList = [.. children.Where(node => m_IncludesInactive || node.ActiveInHierarchy)];
        }
        Resize(m_TargetList, m_IncludesInactive, m_IncludesChildren);
    }

    public void Resize(IEnumerable<SceneNode> targetList, bool includesInactive, bool includesChildren)
    {
        if (m_Widget == null) m_Widget = GetComponent<Widget>();
        if (m_Widget != null) m_Widget.FitAround(WgtUtils.GetWidgetBorderRect(targetList, includesInactive, includesChildren));
    }

    protected override void OnEnabled()
    {
        if (m_ResizesOnEnable) Resize();
    }
}
