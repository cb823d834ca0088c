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
    static bool s_isOn;

    static WheelPinch() => Loop.On(FramePhase.Pointer, LiftIfIdle);

    public static bool Owns(int id) => id is FirstId or SecondId;

    public static void Turn(float notches)
    {
        s_lastTurn = Clock.RealNow;
        if (!s_isOn)
        {
            (s_isOn, s_middle, s_distance) = (true, Input.MousePosition, Start);
            Input.BeginTouch(Place(-1), FirstId);
            Input.BeginTouch(Place(1), SecondId);
        }
        s_distance = Math.Max(s_distance + notches * Step, 1f);
        Input.MoveTouch(Place(-1), FirstId);
        Input.MoveTouch(Place(1), SecondId);
    }

    static void LiftIfIdle()
    {
        if (!s_isOn || Clock.RealNow - s_lastTurn < Patience) return;
        s_isOn = false;
        Input.EndTouch(Place(-1), FirstId);
        Input.EndTouch(Place(1), SecondId);
    }

    static Vector2 Place(int side) => s_middle + new Vector2(side * s_distance, 0f);
}
