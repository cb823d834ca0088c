namespace Velda;

/// <summary>The buttons of a check scene, which the code fills in.</summary>
public class CheckButtons : SceneComponent
{
    [SceneField] Grid m_grid = null!;
    [SceneField] UIButtonEvent m_button = null!;

    public UIButtonEvent Add(string caption, Action onClick)
    {
        var button = Instantiate(m_button, m_grid.Transform);
        SetCaption(button, caption);
        button.OnClick(onClick);
        button.SetActive(true);
        m_grid.RequestReposition();
        return button;
    }

    /// <summary>A button that says how things stand, anew after each of its clicks.</summary>
    public UIButtonEvent Add(Func<string> caption, Action onClick)
    {
        var button = Add(caption(), onClick);
        button.OnClick(() => SetCaption(button, caption()));
        return button;
    }

    public static void SetCaption(UIButtonEvent button, string caption) =>
        button.Node.GetComponentInChildren<Label>(includeInactive: true).SetText(caption);
}
