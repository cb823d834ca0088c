namespace Velda;

/// <summary>Puts one copy of a template where a placeholder stands, in its size and at its depth, once the placeholder shows.</summary>
public class UIWidgetCloneChildBlueprint : SceneComponent
{
    public enum CHANGE_STYLE
    {
        WIDGET_SIZE = 0,
        SCALE_SIZE = 1,
    }

    [SceneField] CHANGE_STYLE m_ChangeStyle = CHANGE_STYLE.SCALE_SIZE;
    [SceneField] Widget? m_BaseWidget;
    [SceneField] SceneNode? m_BlueprintObject;
    [SceneField] SceneNode? m_CloneParentObject;
    [SceneField] bool m_BaseWidgetHide = true;

    public SceneNode? CloneObject { get; private set; }

    /// <summary>Who asks gets the copy, also before the placeholder shows; none without a template.</summary>
    public T? GetCloneObject<T>() where T : class
    {
        CreateClone();
        return CloneObject == null ? null : CloneObject.GetComponent<T>();
    }

    public void SetActiveClone(bool active)
    {
        if (CloneObject != null) CloneObject.SetActive(active);
    }

    public void CreateClone()
    {
        if (m_BlueprintObject == null || CloneObject != null) return;
        var root = new SceneNode("BlueprintRoot") { Layer = Node.Layer };
        if (m_CloneParentObject != null) root.Transform.SetParent(m_CloneParentObject.Transform, keepWorld: false);
        CloneObject = SceneNodeUtils.InstantiateWithoutCloneFitParent(m_BlueprintObject, root.Transform);
        if (m_BaseWidget == null || CloneObject.GetComponent<UIWidgetCloneChildBlueprintRoot>()?.BaseWidget is not { } design) return;
        Fit(root, m_BaseWidget.Size / design.Size, m_BaseWidget.Depth);
        m_BaseWidget.Enabled = !m_BaseWidgetHide;
    }

    protected override void OnWake()
    {
        if (m_BaseWidget == null || m_BaseWidget.Node.ActiveSelf) CreateClone();
        else RoutineUtils.CallWaitForCondition(this, () => m_BaseWidget.Node.ActiveSelf, CreateClone);
    }

    void Fit(SceneNode root, Vector2 rate, int depth)
    {
        if (m_ChangeStyle == CHANGE_STYLE.SCALE_SIZE) root.Transform.LocalScale = new Vector3(MathF.Min(rate.X, rate.Y));
        foreach (var widget in root.GetComponentsInChildren<Widget>(includeInactive: true))
        {
            if (m_ChangeStyle == CHANGE_STYLE.WIDGET_SIZE) widget.SetSize(widget.Size * rate);
            widget.Depth += depth;
        }
    }
}

/// <summary>On the root of a template: names the widget whose size the template was designed for.</summary>
public class UIWidgetCloneChildBlueprintRoot : SceneComponent
{
    [SceneField] public Widget? BaseWidget { get; private set; }
}

/// <summary>Lifts all widgets below its node by the depth of a placeholder.</summary>
public class UIWidgetDepthRoot : SceneComponent
{
    /// <summary>The node's own widget when there is none.</summary>
    [SceneField] Widget? m_BaseWidget;
    [SceneField] bool m_BaseWidgetHide = true;

    protected override void OnWake()
    {
        if (m_BaseWidget == null) m_BaseWidget = GetComponent<Widget>();
        if (m_BaseWidget == null) return;
        var depth = m_BaseWidget.Depth;
        foreach (var widget in Node.GetComponentsInChildren<Widget>(includeInactive: true))
            if (widget.Node != Node) widget.Depth += depth;
        m_BaseWidget.Enabled = !m_BaseWidgetHide;
    }
}
