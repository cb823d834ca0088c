using System.Numerics;

namespace Velda.Engine;

public enum TouchPhase
{
    Began,
    Held,
    Ended,
}

/// <summary>A finger, or the mouse while its button is pressed. Places are in pixels from the picture's bottom left.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase);

/// <summary>
/// What the player did since the last frame. The window hands events in; tests do the same by the same methods.
/// A press and its release never fall into one frame, however short the press was.
/// </summary>
public static class Input
{
    /// <summary>The id of the touch that the mouse's button makes.</summary>
    public const int MouseId = -1;

    static readonly Queue<TouchEvent> s_waiting = new();
    static readonly List<Touch> s_touches = [];
    static readonly HashSet<Key> s_down = [];

    /// <summary>Released in the frame in which they were pressed: they stay down until the next.</summary>
    static readonly List<Key> s_released = [];
    static readonly List<Key> s_pressed = [];
    static readonly List<char> s_typed = [];
    static readonly List<Key> s_nextPressed = [];
    static readonly List<char> s_nextTyped = [];
    static Vector2 s_nextWheel, s_nextMiddleDrag;

    static Input() => Loop.On(FramePhase.Input, Step);

    /// <summary>Where the mouse is, pressed or not.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>Notches that the wheel was turned, y away from the player.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>Pixels that the mouse went with its middle button held. That button makes no touch.</summary>
    public static Vector2 MiddleDrag { get; private set; }

    /// <summary>All touches, in the order in which they began; one that has ended is in here for one frame more.</summary>
    public static IReadOnlyList<Touch> Touches => s_touches;

    /// <summary>The first touch that the player's own finger or mouse makes: the wheel makes two more, to pinch.</summary>
    public static Touch? FirstFinger
    {
        get
        {
            foreach (var touch in s_touches)
                if (!WheelPinch.Owns(touch.Id)) return touch;
            return null;
        }
    }

    /// <summary>A finger has come down in this frame.</summary>
    public static bool HasNewTouch
    {
        get
        {
            foreach (var touch in s_touches)
                if (touch.Phase == TouchPhase.Began) return true;
            return false;
        }
    }

    /// <summary>Characters typed since the last frame.</summary>
    public static IReadOnlyList<char> Typed => s_typed;

    /// <summary>Keys pressed since the last frame, or repeated by being held: each as often as it was.</summary>
    public static IReadOnlyList<Key> Pressed => s_pressed;

    public static bool IsDown(Key key) => s_down.Contains(key);

    public static bool IsPressed(Key key) => s_pressed.Contains(key);

    public static void MoveMouse(Vector2 position) => s_waiting.Enqueue(new(MouseId, position, null));
    public static void BeginTouch(Vector2 position, int id = MouseId) => s_waiting.Enqueue(new(id, position, TouchPhase.Began));
    public static void MoveTouch(Vector2 position, int id = MouseId) => s_waiting.Enqueue(new(id, position, TouchPhase.Held));
    public static void EndTouch(Vector2 position, int id = MouseId) => s_waiting.Enqueue(new(id, position, TouchPhase.Ended));
    public static void TurnWheel(Vector2 notches) => s_nextWheel += notches;
    public static void DragWithMiddle(Vector2 way) => s_nextMiddleDrag += way;

    public static void PressKey(Key key)
    {
        s_down.Add(key);
        s_nextPressed.Add(key);
    }

    public static void ReleaseKey(Key key)
    {
        if (s_nextPressed.Contains(key)) s_released.Add(key);
        else s_down.Remove(key);
    }

    public static void Type(string text) => s_nextTyped.AddRange(text);

    /// <summary>Forgets everything; for tests.</summary>
    public static void Reset()
    {
        s_waiting.Clear();
        s_touches.Clear();
        s_down.Clear();
        s_released.Clear();
        s_nextPressed.Clear();
        s_nextTyped.Clear();
        s_nextWheel = s_nextMiddleDrag = default;
        Step();
    }

    static void Step()
    {
        ReleaseShortlyPressed();
        Refill(s_pressed, s_nextPressed);
        Refill(s_typed, s_nextTyped);
        (Wheel, s_nextWheel) = (s_nextWheel, default);
        (MiddleDrag, s_nextMiddleDrag) = (s_nextMiddleDrag, default);

        s_touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        for (var i = 0; i < s_touches.Count; i++) s_touches[i] = s_touches[i] with { Delta = default, Phase = TouchPhase.Held };
        while (s_waiting.TryPeek(out var next) && Apply(next)) s_waiting.Dequeue();
    }

    static void ReleaseShortlyPressed()
    {
        for (var i = s_released.Count - 1; i >= 0; i--)
        {
            if (s_nextPressed.Contains(s_released[i])) continue;
            s_down.Remove(s_released[i]);
            s_released.RemoveAt(i);
        }
    }

    /// <summary>False when the event has to wait for the next frame.</summary>
    static bool Apply(TouchEvent next)
    {
        var index = IndexOf(next.Id);
        switch (next.Phase)
        {
            case TouchPhase.Began:
                if (index >= 0) return false;
                s_touches.Add(new(next.Id, next.Position, default, TouchPhase.Began));
                break;
            case TouchPhase.Ended when index >= 0 && s_touches[index].Phase == TouchPhase.Began:
                return false;
            default:
                // The mouse may be on its way elsewhere by now: a touch that has ended stays where it was.
                if (index >= 0 && s_touches[index].Phase != TouchPhase.Ended) s_touches[index] = Moved(s_touches[index], next);
                break;
        }
        if (next.Id == MouseId) MousePosition = next.Position;
        return true;
    }

    static int IndexOf(int id)
    {
        for (var i = 0; i < s_touches.Count; i++)
            if (s_touches[i].Id == id) return i;
        return -1;
    }

    static Touch Moved(Touch touch, TouchEvent next) => touch with
    {
        Position = next.Position,
        Delta = touch.Delta + next.Position - touch.Position,
        Phase = next.Phase == TouchPhase.Ended ? TouchPhase.Ended : touch.Phase,
    };

    static void Refill<T>(List<T> now, List<T> next)
    {
        now.Clear();
        now.AddRange(next);
        next.Clear();
    }

    /// <param name="Phase">None when only the mouse moved.</param>
    readonly record struct TouchEvent(int Id, Vector2 Position, TouchPhase? Phase);
}
