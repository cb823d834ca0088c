namespace Adv;

/// <summary>The row of all developers' lists: a text, and what a tap does.</summary>
public class AdvScriptCheckItem : ScrollItemBehaviour
{
    [SceneField] UIButtonEvent m_Btn = null!;
    [SceneField] Label m_Text = null!;

    /// <summary>For so many frames after a tap, it takes no other.</summary>
    [SceneField] int m_restFrames;
    Action? m_OnClick;
    long m_restsUntil;

    public void SetUI(string text, Action? onClick) => (m_Text.Text, m_OnClick) = (text, onClick);

    protected override void OnWake() => m_Btn.OnClick(() =>
    {
        if (Clock.Frame < m_restsUntil) return;
        m_restsUntil = Clock.Frame + m_restFrames;
        m_OnClick.Call();
    });
}
