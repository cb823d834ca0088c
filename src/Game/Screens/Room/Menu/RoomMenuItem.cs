namespace Velda;

public enum MenuID
{
    NONE = 0,
    SKIN_SHIP = 1,
    PRESENT = 2,
    VOICE = 3,
    TRIAL = 4,
    ALBUM = 5,
    PROFILE = 6,
}

/// <summary>One item of the room's menu, which slides in from its side of the screen.</summary>
public class RoomMenuItem : SceneComponent
{
    [SceneField] MenuTween m_Tween = null!;

    [SceneField("menuID")] public MenuID MenuID { get; private set; }

    [SceneField("button")] public UIButtonEvent Button { get; private set; } = null!;

    /// <summary>A grey item can be pressed all the same: it tells why it is closed.</summary>
    public virtual void Show(Action onComp)
    {
        if (MenuID == MenuID.TRIAL) Button.SetGrayoutInChildren(!SUB_TUTORIAL_ID.CHARA_CHALLENGE.IsUnlock());
        m_Tween.Show(onComp);
    }

    public void Hide(Action onComp) => m_Tween.Hide(onComp);
}
