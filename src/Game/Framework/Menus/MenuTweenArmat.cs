namespace Velda;

/// <summary>Lets the figure on its node fade with the <see cref="MenuTween"/> there.</summary>
public class MenuTweenArmat : SceneComponent
{
    MenuTween? m_MenuTween;
    IFading? m_Figure;

    protected override void OnWake()
    {
        m_MenuTween = GetComponent<MenuTween>();
        m_Figure = Node.Components.OfType<IFading>().FirstOrDefault(static component => component is not InterfaceElement);
    }

    protected override void OnUpdate()
    {
        if (m_MenuTween is { } tween && m_Figure is { } figure && figure.Alpha != tween.Alpha) figure.Alpha = tween.Alpha;
    }
}
