using System.Numerics;

namespace Velda.Engine;

/// <summary>
/// Lets the wheel stand for a pinch where nothing scrolls: two touches at the mouse that move apart or together.
/// Only who reads the input's touches sees them; they press nothing.
/// </summary>
static class WheelPinch
{
    const int FirstId = -100, SecondId = -101;

    /// <summary>Pixels from the mouse to each touch at the beginning, and its way for a notch.</summary>
    const float Start = 100f, Step = 20f;

    const float Least = 1f;

    /// <summary>Seconds without a turn after which the fingers lift.</summary>
    const float Patience = 0.15f;

    static Vector2 s_middle;
    static float s_distance;

    /// <summary>What the wheel has turned and the fingers have yet to move.</summary>
    static float s_way;
    static double s_lastTurn;
    static long s_firstFrame;
    static bool s_isOn;

    static WheelPinch() => Loop.On(FramePhase.Pointer, Go);

    public static bool Owns(int id) => id is FirstId or SecondId;

    public static void Turn(float notches)
    {
        s_lastTurn = Clock.RealNow;
        s_way += notches * Step;
        if (!s_isOn) ComeDown();
    }

    static void Go()
    {
        if (!s_isOn && s_way != 0f) ComeDown();
        // The fingers are seen where they came down before they move: else the first notch would be no pinch.
        if (!s_isOn || Clock.Frame == s_firstFrame) return;
        // Fingers that have met can't come closer: they lift, and come down apart again.
        var hasMet = s_distance == Least && s_way < 0f;
        var rests = s_way == 0f && Clock.RealNow - s_lastTurn >= Patience;
        if (hasMet || rests) Lift();
        else if (s_way != 0f) Move();
    }

    static void ComeDown()
    {
        // Fingers that were lifted are seen for a moment more.
        foreach (var touch in Input.Touches)
            if (Owns(touch.Id)) return;
        (s_isOn, s_middle, s_distance, s_firstFrame) = (true, Input.MousePosition, Start, Clock.Frame);
        Input.BeginTouch(Place(-1), FirstId);
        Input.BeginTouch(Place(1), SecondId);
    }

    static void Move()
    {
        var distance = s_distance + s_way;
        (s_distance, s_way) = (Math.Max(distance, Least), Math.Min(distance - Least, 0f));
        Input.MoveTouch(Place(-1), FirstId);
        Input.MoveTouch(Place(1), SecondId);
    }

    static void Lift()
    {
        s_isOn = false;
        Input.EndTouch(Place(-1), FirstId);
        Input.EndTouch(Place(1), SecondId);
    }

    /// <summary>Forgets the fingers; for tests.</summary>
    public static void Reset() => (s_isOn, s_way) = (false, 0f);

    static Vector2 Place(int side) => s_middle + new Vector2(side * s_distance, 0f);
}
