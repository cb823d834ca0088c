namespace Velda;

public enum DeviceLimitation
{
    None = 0,

    /// <summary>Screens with a notch, which no device of this build has.</summary>
    iPhoneX = 1,
}

/// <summary>Shows its node only on the devices that it is meant for.</summary>
public class AutonomousActivator : SceneComponent
{
    [SceneField] DeviceLimitation m_DeviceLimitation;

    protected override void OnWake() => Node.SetActive(m_DeviceLimitation != DeviceLimitation.iPhoneX);
}
