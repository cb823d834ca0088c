namespace Velda;

/// <summary>The picture that a player has chosen for his profile, with a mark while it is new.</summary>
public class PlayerProfileIcon : CachableSceneComponent
{
    [SceneField] UIButtonEvent? m_IconBtn;
    [SceneField] SpriteWidget? m_BaseFrame;
    [SceneField] SpriteWidget m_Icon = null!;
    [SceneField] SpriteWidget m_NewSprite = null!;

    Action? m_OnClick;
    Action? m_OnLongPress;
    bool m_IsAwake;

    public void SetIcon(PlayerIconMst data, bool isNew, Action? onClick, Action? onLongPress)
    {
        WakeUp();
        (m_OnClick, m_OnLongPress) = (onClick, onLongPress);
        m_NewSprite.SetActive(isNew);
        LoadIcon(data.IconAtlasName, data.IconSpriteName, null);
    }

    /// <summary>The last picture stays until the new one is there.</summary>
    public void LoadIcon(string atlasName, string spriteName, Action? loadedAct)
    {
        if (string.IsNullOrEmpty(atlasName) || string.IsNullOrEmpty(spriteName)) return;
        m_Icon.SetAtlasSprite(atlasName, spriteName, snap: true, () =>
        {
            m_Icon.SetActive(true);
            loadedAct.Call();
        });
    }

    public void SetAllActive(bool isActive)
    {
        m_Icon.SetActive(isActive);
        m_NewSprite.SetActive(isActive);
    }

    protected override void OnWake() => WakeUp();

    protected override void OnDestroyed() => m_OnClick = m_OnLongPress = null;

    void WakeUp()
    {
        if (m_IsAwake) return;
        m_IsAwake = true;
        m_IconBtn.OnClick(() => Press(m_OnClick));
        m_IconBtn.OnLongPress(() => Press(m_OnLongPress));
        m_BaseFrame.SetActive(true);
        SetAllActive(false);
    }

    /// <summary>Whoever has touched it has seen it.</summary>
    void Press(Action? action)
    {
        action.Call();
        m_NewSprite.SetActive(false);
    }
}
