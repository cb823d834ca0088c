namespace Velda.Engine;

/// <summary>
/// The frame's times. Scaled time stands still at scale 0; real time doesn't. While the program is paused the frames have no length,
/// so that nothing moves; <see cref="RealNow"/> alone goes on.
/// </summary>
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

    internal static void Advance(float realSeconds, bool isPaused)
    {
        Frame++;
        RealDelta = isPaused ? 0f : realSeconds;
        Delta = MathF.Min(RealDelta, LongestStep) * Scale;
        RealNow += realSeconds;
        Now += Delta;
    }

    /// <summary>Real time goes on: a moment that something still remembers must not come a second time.</summary>
    internal static void Reset()
    {
        (Frame, Delta, RealDelta, Now, Scale, TargetFrameRate) = (0, 0f, 0f, 0d, 1f, 30);
        RealNow += LongestStep;
    }
}
