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

    /// <summary>Buttons of which the one that was pressed last is lit; the first is, at first.</summary>
    public UIButtonEvent[] AddChoices<T>(IEnumerable<T> choices, Func<T, string> captionOf, Action<T> onChosen)
    {
        UIButtonEvent[] buttons = [.. choices.Select(choice => Add(captionOf(choice), () => onChosen(choice)))];
        foreach (var (index, button) in buttons.Index()) button.OnClick(() => Light(buttons, index));
        Light(buttons, 0);
        return buttons;
    }

    public static void Light(UIButtonEvent[] buttons, int chosen)
    {
        foreach (var (index, button) in buttons.Index()) SetLit(button, index == chosen);
    }

    /// <summary>For buttons whose sprites are named "..._on" and "..._off".</summary>
    public static void SetLit(UIButtonEvent button, bool isLit)
    {
        var name = button.UISprite!.SpriteName;
        button.SetSpriteName(name[..name.LastIndexOf('_')] + (isLit ? "_on" : "_off"));
    }

    public static void SetCaption(UIButtonEvent button, string caption) =>
        button.Node.GetComponentInChildren<Label>(includeInactive: true).SetText(caption);
}
