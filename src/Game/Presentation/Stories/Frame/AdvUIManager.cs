namespace Velda;

/// <summary>The parts of a story's frame.</summary>
public class AdvUIManager : SceneComponent
{
    /// <summary>All that the player can hide.</summary>
    [SceneField] public SceneNode MainUI { get; private set; } = null!;
    [SceneField("top")] public AdvUITopController UITopController { get; private set; } = null!;
    [SceneField("bottom")] public AdvUIBottomController UIBottomController { get; private set; } = null!;
    [SceneField] public AdvUIInputManager InputManager { get; private set; } = null!;
}

/// <summary>Lies behind the buttons of a story, and hears every touch that misses them.</summary>
public class AdvUIInputManager : SceneComponent, IPressHandler
{
    Action? m_onTappedWithOutUI;

    public void SetOnTappedWithOutUI(Action? onTappedWithOutUI) => m_onTappedWithOutUI = onTappedWithOutUI;

    public void OnPress(bool isDown)
    {
        if (isDown) m_onTappedWithOutUI.Call();
    }

    protected override void OnDestroyed() => m_onTappedWithOutUI = null;
}
