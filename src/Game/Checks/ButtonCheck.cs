/*
 * Wires a set of sample buttons, tabs and badges, and logs their events on a label. DoAwake first
 * lets ListenTo subscribe to all buttons found below the node, then gives single buttons their
 * special behaviour. All handlers end in Write, which keeps the latest lines in a queue and
 * redraws the label from it.
 */
namespace Velda;

/// <summary>A screen for developers, to try everything that buttons do. What each of them hears is written down.</summary>
public class ButtonCheck : CheckScene
{
    const int LinesShown = 4;

    readonly Queue<string> m_lines = [];

    [SceneField] Label m_heard = null!;
    [SceneField] UIButtonEvent m_key = null!;
    [SceneField] UIButtonEvent m_locked = null!;
    [SceneField] UIButtonEvent m_refusing = null!;
    [SceneField] UIButtonEvent m_vanishing = null!;
    [SceneField] UIButtonEvent m_toggle = null!;
    [SceneField] Common_Button_5_Settings m_toggleLook = null!;
    [SceneField] UITabButton[] m_tabs = [];
    [SceneField] int[] m_badges = [];

    protected override void DoAwake()
    {
        foreach (var button in Node.GetComponentsInChildren<UIButtonEvent>()) ListenTo(button);
        // Both arguments are read before the call, so they see the old state: a grey button gets
        // its colour and its collider back, a normal one loses both.
        m_key.OnClick(() => m_locked.SetGrayoutInChildren(!m_locked.IsGrayout, isColliderEnable: m_locked.IsGrayout));
        m_refusing.mAskIfCanClick = () => false;
        // Gone while its click still waits for the animation: all others have to go on.
        m_vanishing.OnBeginClick(() => Destroy(m_vanishing.Node));

        var isOn = false;
        m_toggle.OnClick(() => m_toggleLook.SetButton(m_toggle, isOn = !isOn));
        // Shows the off state at once; later the look changes only with a click.
        m_toggleLook.SetButton(m_toggle, isOn);

        foreach (var tab in m_tabs) tab.OnClickEvent(() => Choose(tab));
        Choose(m_tabs[0]);

        // Pairs icons and counts in the order found; Zip stops at the shorter of the two, so
        // surplus icons are left as they are.
        foreach (var (mark, count) in Node.GetComponentsInChildren<NotifyNumberIcon>().Zip(m_badges)) mark.SetIconActive(count);
    }

    void Choose(UITabButton chosen)
    {
        foreach (var tab in m_tabs) tab.SetTab(tab == chosen);
    }

    void ListenTo(UIButtonEvent button)
    {
        button.OnBeginClick(() => Write(button, "押された"));
        button.OnClick(() => Write(button, "はたらく"));
        button.OnClickOnce(() => Write(button, "はじめての一回"));
        button.OnLongPress(() => Write(button, "長押し"));
        button.OnDragStarted += () => Write(button, "なぞりはじめ");
        button.OnDragEnded += () => Write(button, "なぞりおわり");
    }

    void Write(UIButtonEvent button, string heard)
    {
        m_lines.Enqueue($"{Clock.RealNow:0.00}  {button.Name}  {heard}");
        // At most four lines remain: the fifth pushes out the oldest.
        if (m_lines.Count > LinesShown) m_lines.Dequeue();
        m_heard.SetText(string.Join('\n', m_lines));
    }
}
