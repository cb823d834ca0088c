namespace Velda;

/// <summary>The buttons of a check scene, which the code fills in.</summary>
public class CheckButtons : SceneComponent
{
    [SceneField] Grid m_grid = null!;
    [SceneField] UIButtonEvent m_button = null!;

    public void Add(string caption, Action onClick)
    {
        var button = Instantiate(m_button, m_grid.Transform);
        button.Node.GetComponentInChildren<Label>(includeInactive: true).SetText(caption);
        button.OnClick(onClick);
        button.SetActive(true);
        m_grid.RequestReposition();
    }
}
