/*
 * Tries out one MenuTweenManager: Show only readies the menu and reports completion at once,
 * DoLateStart brings it in, and three buttons show it, hide it, or hide it with forwards set.
 */
namespace Velda;

/// <summary>A screen for developers, to see how menus come and go.</summary>
public class MenuCheck : CheckScene
{
    [SceneField] MenuTweenManager m_menu = null!;
    [SceneField] UIButtonEvent m_show = null!;
    [SceneField] UIButtonEvent m_hide = null!;
    [SceneField] UIButtonEvent m_leave = null!;

    protected override void DoAwake()
    {
        m_show.OnClick(() => m_menu.Show(null));
        m_hide.OnClick(() => m_menu.Hide(null));
        m_leave.OnClick(() => m_menu.Hide(forwards: true, null));
    }

    protected override void Show(Action onCompleted)
    {
        m_menu.WaitToShow();
        onCompleted();
    }

    protected override void DoLateStart() => m_menu.Show(null);
}
