namespace Velda;

/// <summary>What the footer needs of the main menu's buttons, which the home screen brings.</summary>
public abstract class FooterMenu : SceneComponent
{
    public enum Button
    {
        None = -1,
        Home = 0,
        Formation = 1,
        SlayerRoom = 2,
        Gacha = 3,
        Workshop = 4,
        Episode = 5,
    }

    public abstract UIButtonEvent? GetButton(Button button);

    /// <summary>Marks the button of the screen that is shown.</summary>
    public abstract void SetActiveButtonSprite(string? sceneName);

    public abstract void SetTouchEnable(bool isEnable);
    public abstract void SetTouchEnableWithOutGrayOut(bool isEnable);
}
