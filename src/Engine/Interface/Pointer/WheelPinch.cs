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

    /// <summary>Seconds without a turn after which the fingers lift.</summary>
    const float Patience = 0.15f;

    static Vector2 s_middle;
    static float s_distance;
    static double s_lastTurn;
    static long s_firstFrame;
    static bool s_isOn;
    static bool s_hasTurned;

    static WheelPinch() => Loop.On(FramePhase.Pointer, MoveOrLift);

    public static bool Owns(int id) => id is FirstId or SecondId;

    public static void Turn(float notches)
    {
        s_lastTurn = Clock.RealNow;
        if (!s_isOn)
        {
            (s_isOn, s_middle, s_distance, s_firstFrame) = (true, Input.MousePosition, Start, Clock.Frame);
            Input.BeginTouch(Place(-1), FirstId);
            Input.BeginTouch(Place(1), SecondId);
        }
        s_distance = Math.Max(s_distance + notches * Step, 1f);
        s_hasTurned = true;
    }

    static void MoveOrLift()
    {
        // The fingers are seen where they came down before they move: else the first notch would be no pinch.
        if (!s_isOn || Clock.Frame == s_firstFrame) return;
        if (s_hasTurned) Move();
        else if (Clock.RealNow - s_lastTurn >= Patience) Lift();
    }

    static void Move()
    {
        s_hasTurned = false;
        Input.MoveTouch(Place(-1), FirstId);
        Input.MoveTouch(Place(1), SecondId);
    }

    static void Lift()
    {
        s_isOn = false;
        Input.EndTouch(Place(-1), FirstId);
        Input.EndTouch(Place(1), SecondId);
    }

    static Vector2 Place(int side) => s_middle + new Vector2(side * s_distance, 0f);
}
