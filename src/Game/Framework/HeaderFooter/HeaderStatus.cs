namespace Velda;

/// <summary>What the header needs of the player's status bar, which the home screen brings.</summary>
public abstract class HeaderStatus : SceneComponent
{
    public abstract uint Orb { get; }
    public abstract uint Money { get; }
    public abstract uint Stamina { get; }

    /// <summary>Seconds until the stamina is full.</summary>
    public abstract long StaminaRecoveryTime { get; }

    /// <summary>Called once, when there is a player.</summary>
    public abstract void Init();

    public abstract void UpdateTime();
    public abstract void SetTouchEnable(bool isEnable);
    public abstract void SetTouchEnableWithOutGrayOut(bool isEnable);
}
