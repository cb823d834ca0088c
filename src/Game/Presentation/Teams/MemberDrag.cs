namespace Velda;

/// <summary>
/// Lifts a character out of a list that scrolls sideways: a drag that sets out roughly in one direction carries, all others scroll.
/// Whatever has begun also ends, once.
/// </summary>
public sealed class MemberDrag
{
    const float WidestDegrees = 70f;

    readonly UIButtonEvent m_button;
    readonly Vector2 m_direction;
    readonly Func<bool> m_canDrag;

    public MemberDrag(UIButtonEvent button, Vector2 direction, Func<bool> canDrag)
    {
        (m_button, m_direction, m_canDrag) = (button, direction, canDrag);
        button.OnDragStarted += Begin;
        button.OnDraged += position =>
        {
            if (IsCarrying) Moved?.Invoke(new Vector3(position, 0f));
        };
        button.OnDragEnded += () => End(IsCutShort ? null : Finger);
    }

    public bool IsCarrying { get; private set; }

    public Action? Began { get; set; }

    /// <summary>Told where in the world the finger is.</summary>
    public Action<Vector3>? Moved { get; set; }

    /// <summary>Told where the character was dropped; nowhere when the drag was cut short.</summary>
    public Action<Vector3?>? Ended { get; set; }

    static Vector3 Finger => (Pointer.Current?.WorldPosition ?? default) with { Z = 0f };

    /// <summary>The list has gone from under the finger, or a dialog has come over it.</summary>
    bool IsCutShort => !m_button.Node.ActiveInHierarchy || DialogBehaviour.ExistsActiveDialog;

    public static bool Fits(Vector2 way, Vector2 direction) =>
        Vector2.Dot(Vector2.Normalize(way), direction) > MathF.Cos(float.DegreesToRadians(WidestDegrees));

    public void Cancel() => End(null);

    void Begin()
    {
        if (IsCarrying || !m_canDrag() || Pointer.Current is not { } contact || !Fits(contact.TotalDelta, m_direction)) return;
        IsCarrying = true;
        m_button.Node.GetComponentInParent<ScrollView>()?.Press(false);
        Began.Call();
        Moved?.Invoke(Finger);
    }

    void End(Vector3? place)
    {
        if (!IsCarrying) return;
        IsCarrying = false;
        Ended?.Invoke(place);
    }
}
