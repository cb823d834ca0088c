/*
 * Turns the frame's touches into pinch begin, pinch, pinch end and double tap. OnUpdate lets
 * UpdatePinch and UpdateDoubleTap each propose a callback, and invokes the first that is not null
 * with this component as its argument. The public properties are written before that, so a
 * listener reads its values from them. A pinch lasts until the screen no longer holds exactly two
 * touches, or until the component is disabled.
 */
namespace Velda;

/// <summary>Tells of pinches and double taps on the map; of one thing a frame at most, and of a pinch first.</summary>
public class WorldMapUITouch : SceneComponent
{
    [SceneField] Panel m_MapPanel = null!;
    [SceneField] float m_DoubleTapInterval = 0.333333f;
    [SceneField] float m_DoubleTapRadius = 50f;

    bool m_IsPinching;

    /// <summary>Pixels between the two fingers.</summary>
    float m_PinchSpan;

    (Vector2 Point, double Time)? m_FirstTap;

    public Action<WorldMapUITouch>? NotifyPinchBegin { get; set; }
    public Action<WorldMapUITouch>? NotifyPinch { get; set; }
    public Action<WorldMapUITouch>? NotifyPinchEnd { get; set; }
    public Action<WorldMapUITouch>? NotifyDoubleTap { get; set; }

    // In units of the interface, from the middle of the screen.
    public Vector2 PinchCenter { get; private set; }
    public Vector2 DoubleTapPoint { get; private set; }

    /// <summary>By how much the fingers have moved apart since the last frame.</summary>
    public float PinchDelta { get; private set; }

    /// <summary>
    /// Pixels for one unit of the panel's view: a screen 1080 high and a view 720 high give 1.5.
    /// </summary>
    float ScreenScale => Screen.Height / m_MapPanel.ViewSize.Y;

    protected override void OnUpdate()
    {
        // Both run even when a pinch wins, so the memory of the first tap stays up to date.
        var (pinch, doubleTap) = (UpdatePinch(), UpdateDoubleTap());
        (pinch ?? doubleTap)?.Invoke(this);
    }

    protected override void OnDisabled() => EndPinch()?.Invoke(this);

    Action<WorldMapUITouch>? UpdatePinch()
    {
        if (Input.Touches is not [var a, var b]) return EndPinch();
        // Kept up before a pinch is accepted too, so that the first NotifyPinch measures from the
        // frame before. At a scale of 1.5, 300 pixels growing to 330 give a delta of 20.
        var span = Vector2.Distance(a.Position, b.Position);
        (PinchDelta, m_PinchSpan) = ((span - m_PinchSpan) / ScreenScale, span);
        if (m_IsPinching) return NotifyPinch;
        // A pinch can begin only in a frame in which a finger lands. If it is refused then,
        // resting fingers do not start it later.
        if (a.Phase != TouchPhase.Began && b.Phase != TouchPhase.Began || UIButtonEvent.AlwaysBlocksInput) return null;
        if (ExistsColliderAbove(a.Position) || ExistsColliderAbove(b.Position)) return null;
        (m_IsPinching, PinchCenter) = (true, ConvertCoordinate((a.Position + b.Position) / 2f));
        return NotifyPinchBegin;
    }

    Action<WorldMapUITouch>? EndPinch()
    {
        // Read before it is cleared, so that the end is told once and a further call gives null.
        var wasPinching = m_IsPinching;
        m_IsPinching = false;
        return wasPinching ? NotifyPinchEnd : null;
    }

    Action<WorldMapUITouch>? UpdateDoubleTap()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Began, Position: var point }]) return null;
        // The radius is in raw pixels, not in units of the interface. A pair that counts clears
        // m_FirstTap, so a third quick tap starts a new pair; a tap too late or too far off
        // becomes the new first one.
        var isSecond = m_FirstTap is { } first
            && Clock.RealNow - first.Time < m_DoubleTapInterval && Vector2.Distance(point, first.Point) <= m_DoubleTapRadius;
        (m_FirstTap, DoubleTapPoint) = (isSecond ? null : (point, Clock.RealNow), ConvertCoordinate(point));
        return isSecond ? NotifyDoubleTap : null;
    }

    /// <summary>
    /// On a screen of 1920 x 1080 at a scale of 1.5, pixel (1260, 690) gives (200, 100).
    /// </summary>
    Vector2 ConvertCoordinate(Vector2 pixel) => (pixel - new Vector2(Screen.Width, Screen.Height) / 2f) / ScreenScale;

    bool ExistsColliderAbove(Vector2 pixel) => Pointer.Find(pixel) is { } touched && !touched.Transform.IsBelow(m_MapPanel.Transform);
}
