namespace Velda;

/// <summary>Sets the rate of frames once, for scenes that want their own.</summary>
public class TargetFrameRate : SceneComponent
{
    [SceneField] int m_frameRate = 60;

    protected override void OnWake() => Clock.TargetFrameRate = m_frameRate;
}

/// <summary>Whether the screen may go dark while nobody touches it.</summary>
public static class ScreenSleep
{
    public const int Never = -1;
    public const int AsTheSystemWants = -2;

    public static void SetSleepMode(int val) => Window.KeepsAwake = val == Never;
}
