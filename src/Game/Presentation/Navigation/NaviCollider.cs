namespace Velda;

/// <summary>Takes every tap while the overlay shows, and can lift one button of the screen above itself.</summary>
public class NaviCollider : CachableSceneComponent
{
    /// <summary>Copied to carry the button; says how far it is lifted.</summary>
    [SceneField] Panel mOriginalUIPanel = null!;
    [SceneField] UIButtonEvent mScreenButton = null!;

    readonly List<RaisedPanel> m_raised = [];
    Panel? m_UIPanel;
    UIButtonEvent? m_SubUIButton;
    int m_siblingIndex;
    Action? m_onReleased;
    Action? m_OnTapScreen;

    /// <summary>A panel of the lifted button, and the sorting layer that it has on its screen.</summary>
    readonly record struct RaisedPanel(Panel Panel, string SortingLayer);

    public void Init(Action onTapScreen)
    {
        Node.SetActive(false);
        if (m_OnTapScreen is not null) return;
        m_OnTapScreen = onTapScreen;
        mScreenButton.OnClick(() => m_OnTapScreen.Call());
    }

    public void Enable()
    {
        Node.SetActive(true);
        mScreenButton.SetActive(true);
    }

    public void Disable() => Node.SetActive(false);

    /// <summary>Lifts a button until it is clicked. One that is lifted already goes back first.</summary>
    /// <param name="onReleased">Runs after everything that the click does on the screen.</param>
    public void SetUIButton(UIButtonEvent uibuttonEvent, Action? onReleased)
    {
        ResetUIButton();
        (m_SubUIButton, m_onReleased) = (uibuttonEvent, onReleased);
        m_siblingIndex = uibuttonEvent.Transform.SiblingIndex;
        var carrier = GetUIPanel();
        carrier.Node.SafeSetParent(uibuttonEvent.Transform.Parent!);
        carrier.Transform.LocalPosition = Vector3.Zero;
        uibuttonEvent.Transform.SetParent(carrier.Transform, keepWorld: false);
        Raise(uibuttonEvent.Node.GetComponentsInChildren<Panel>(), carrier);
        uibuttonEvent.OnClickOnce(Release);
    }

    /// <summary>Puts a lifted button back without a click.</summary>
    public void ResetUIButton()
    {
        m_SubUIButton.RemoveClickOnceEvent(Release);
        PutBack();
    }

    protected override void OnDestroyed()
    {
        ResetUIButton();
        if (m_UIPanel != null) Destroy(m_UIPanel.Node);
        m_OnTapScreen = null;
    }

    void Release()
    {
        var onReleased = m_onReleased;
        PutBack();
        onReleased.Call();
    }

    /// <summary>Made again when the last one has gone with the screen that it stood on.</summary>
    Panel GetUIPanel()
    {
        if (m_UIPanel == null) m_UIPanel = SceneObject.Instantiate(mOriginalUIPanel, Transform);
        return m_UIPanel;
    }

    void Raise(IEnumerable<Panel> panels, Panel carrier)
    {
        foreach (var panel in panels)
        {
            m_raised.Add(new RaisedPanel(panel, panel.SortingLayer));
            panel.SortingLayer = carrier.SortingLayer;
            panel.SortingOrder += carrier.SortingOrder;
            panel.Depth += carrier.Depth;
        }
    }

    void PutBack()
    {
        var button = m_SubUIButton;
        (m_SubUIButton, m_onReleased) = (null, null);
        if (button != null && m_UIPanel != null) PutBack(button, m_UIPanel);
        m_raised.Clear();
    }

    void PutBack(UIButtonEvent button, Panel carrier)
    {
        button.Transform.SetParent(carrier.Transform.Parent, keepWorld: false);
        button.Transform.SiblingIndex = m_siblingIndex;
        carrier.Node.SafeSetParent(Node);
        foreach (var (panel, sortingLayer) in m_raised)
        {
            if (panel == null) continue;
            panel.SortingLayer = sortingLayer;
            panel.SortingOrder -= carrier.SortingOrder;
            panel.Depth -= carrier.Depth;
        }
        Global.ResourcesUnload(immediately: false, null);
    }
}

/// <summary>Carries the lifted button: a swipe over that doesn't scroll it out of reach.</summary>
public class DragStop : SceneComponent, IKeepsDrag;
