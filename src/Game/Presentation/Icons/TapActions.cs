namespace Velda;

/// <summary>What a tap and a long press on an icon do at present. Without an action the button doesn't answer.</summary>
public sealed class TapActions
{
    readonly UIButtonEvent m_button;
    Action? m_onClick;
    Action? m_onLongPress;

    public TapActions(UIButtonEvent button)
    {
        m_button = button;
        button.OnClick(() => m_onClick.Call());
        button.OnLongPress(() => m_onLongPress.Call());
        button.mAskIfCanClick = () => m_onClick != null;
        button.mAskIfCanLongPress = () => m_onLongPress != null;
    }

    public void Set(Action? onClick, Action? onLongPress)
    {
        (m_onClick, m_onLongPress) = (onClick, onLongPress);
        m_button.SetEnableCollider(onClick != null || onLongPress != null);
    }
}
