namespace Velda;

// What the player is to tap, to look at or to do.
public partial class NavigationUI
{
    /// <summary>Dims the screen but for one button, which is the only thing that can be tapped.</summary>
    /// <param name="onClickButton">Runs after what the button itself does.</param>
    public static void BeginFocus(
        UIButtonEvent uiButton, Action? onClickButton, float fadeDelay, float fadeDuration, Action? onFadeComplete) =>
        m_instance!.Focus(uiButton, onClickButton, isHide: false, fadeDelay, fadeDuration, onFadeComplete);

    public static void BeginFocus(UIButtonEvent uiButton, Action? onClickButton, Action? onFadeComplete = null) =>
        BeginFocus(uiButton, onClickButton, m_instance!.m_FadeInDelay, m_instance.m_FadeDuration, onFadeComplete);

    public static void BeginFocusWithoutFade(UIButtonEvent uiButton, Action? onClickButton) =>
        m_instance!.Focus(uiButton, onClickButton, isHide: true, 0f, 0f, null);

    /// <summary>Clears the dimming only: a button that was not tapped stays lifted.</summary>
    public static void EndFocus(float delay, float duration, Action? onComplete) => m_instance!.EndFade(delay, duration, onComplete);

    public static void EndFocus(Action? onComplete = null) => m_instance!.EndFade(onComplete);

    /// <summary>Puts the button back, and leaves the dimming.</summary>
    public static void EndFocusWithoutFade()
    {
        m_instance!.m_Collider.ResetUIButton();
        m_instance.m_ArrowUI.Stop();
    }

    /// <summary>Shows the pages of an explanation on the dimmed screen until the player closes them.</summary>
    public static void SetDispTexture(NaviTextureKey key, Action? onTap)
    {
        var overlay = m_instance!;
        overlay.m_TextureUI.SetDisp(key, () => overlay.EndFade(0f, 0f, onTap));
        BeginFadeOnly();
    }

    public static void SetDispTexture(string naviTextureKey, Action? onTap) =>
        SetDispTexture(EnumUtils.Parse<NaviTextureKey>(naviTextureKey), onTap);

    /// <summary>The same without a change of the dimming.</summary>
    public static void SetDispTextureOnly(NaviTextureKey key, Action? onTap) => m_instance!.m_TextureUI.SetDisp(key, onTap);

    public static void BeginFadeOnly() => m_instance!.BeginFade(isHide: false, null, 0f, 0f, null);

    public static void EndFadeOnly() => m_instance!.EndFade(0f, 0f, null);

    /// <summary>A finger shows a gesture.</summary>
    public static void BeginCursor(NaviCursorUI.Anime index, bool isLoop, Action? onComplete) =>
        m_instance!.m_CursorUI.Play(index, isLoop, onComplete);

    /// <summary>A finger drags from one point to the other, again and again.</summary>
    public static void BeginCursor(Vector3 beginWorldPos, Vector3 targetWorldPos) =>
        m_instance!.m_CursorUI.Play(beginWorldPos, targetWorldPos);

    public static void EndCursor() => m_instance!.m_CursorUI.Stop();

    void Focus(UIButtonEvent uiButton, Action? onClickButton, bool isHide, float fadeDelay, float fadeDuration, Action? onFadeComplete)
    {
        BeginFade(isHide, null, fadeDelay, fadeDuration, () =>
        {
            PointAt(uiButton);
            m_OnClickButton = onClickButton;
            onFadeComplete.Call();
        });
        m_Collider.SetUIButton(uiButton, () =>
        {
            m_ArrowUI.Stop();
            Take(ref m_OnClickButton);
        });
    }

    void PointAt(UIButtonEvent button)
    {
        // The screen may have gone on while the dimming waited.
        if (button == null) return;
        var center = Transform.ToLocal(button.UIWidget is { } widget ? widget.WorldCenter : button.Transform.Position);
        var size = new Vector2(button.DefaultWidth, button.DefaultHeight) + m_AddDrawSize;
        m_ArrowUI.Play(new Vector2(center.X, center.Y), size, isAdjustPos: true);
    }
}
