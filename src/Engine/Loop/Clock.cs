namespace Velda.Engine;

/// <summary>The frame's times. Scaled time stands still at scale 0; real time never does.</summary>
public static class Clock
{
    /// <summary>The longest step that scaled time makes in one frame, so that a stall doesn't throw things through walls.</summary>
    const float LongestStep = 1f / 3f;

    public static long Frame { get; private set; }

    /// <summary>Scaled seconds since the last frame.</summary>
    public static float Delta { get; private set; }
    public static float RealDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }
    public static double RealNow { get; private set; }
    public static float Scale { get; set; } = 1f;
    public static int TargetFrameRate { get; set; } = 30;

    internal static void Advance(float realSeconds)
    {
        Frame++;
        RealDelta = realSeconds;
        Delta = MathF.Min(realSeconds, LongestStep) * Scale;
        RealNow += RealDelta;
        Now += Delta;
    }

    /// <summary>Real time goes on: a moment that something still remembers must not come a second time.</summary>
    internal static void Reset()
    {
        (Frame, Delta, RealDelta, Now, Scale, TargetFrameRate) = (0, 0f, 0f, 0d, 1f, 30);
        RealNow += LongestStep;
    }
}
