namespace Velda;

/// <summary>How fast the lists of the game run, and how soon they stop.</summary>
public class MultilineScrollUISettings : DataAsset
{
    [SceneField] float m_ScrollSpeedHigh = 60f;
    [SceneField] float m_ScrollSpeedMiddle = 45f;
    [SceneField] float m_ScrollSpeedLow = 35f;
    [SceneField] float m_ScrollFrictionHigh = 9f;
    [SceneField] float m_ScrollFrictionMiddle = 6.75f;
    [SceneField] float m_ScrollFrictionLow = 4.5f;

    public float GetSpeed(ScrollSpeed speed) => speed switch
    {
        ScrollSpeed.LOW => m_ScrollSpeedLow,
        ScrollSpeed.HIGH => m_ScrollSpeedHigh,
        _ => m_ScrollSpeedMiddle,
    };

    public float GetFriction(ScrollFriction friction) => friction switch
    {
        ScrollFriction.HIGH => m_ScrollFrictionHigh,
        ScrollFriction.LOW => m_ScrollFrictionLow,
        _ => m_ScrollFrictionMiddle,
    };
}

public enum ScrollSpeed
{
    LOW = 0,
    MIDDLE = 1,
    HIGH = 2,
}

/// <summary>Numbered the other way round than the speeds.</summary>
public enum ScrollFriction
{
    HIGH = 0,
    MIDDLE = 1,
    LOW = 2,
}
