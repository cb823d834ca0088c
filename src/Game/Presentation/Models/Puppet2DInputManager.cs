namespace Velda;

/// <summary>Turns touches into taps and swipes, and hands them to the hit areas of the model on its node.</summary>
public class Puppet2DInputManager : SceneComponent
{
    public enum InputSwipeStatus
    {
        Down,
        Up,
        Move,
    }

    /// <summary>A touch began beside all hit areas.</summary>
    public Action? m_NoColliderPoint;

    /// <summary>Every step of a swipe, wherever it is.</summary>
    public Action<Vector3, InputSwipeStatus>? m_AnySwipePoint;

    float m_SwipeTriggerDistance = 4f;
    bool m_IsSwipe, m_IsPress;
    Vector3 m_TouchPos, m_SwipePos;

    /// <summary>A swipe belongs to the area on which it began.</summary>
    Puppet2DCollider? m_Collider;

    public void SetSwipeTriggerDistance(float distancePixels) => m_SwipeTriggerDistance = distancePixels;

    /// <summary>The areas under a point of the screen, in the order of the model's description.</summary>
    public Puppet2DCollider[] HitCheck(Vector3 point)
    {
        if (Camera.ThatShows(Node.Layer) is not { } camera) return [];
        var world = camera.ScreenToWorld(point.AsVector2());
        return Array.FindAll(Node.GetComponentsInChildren<Puppet2DCollider>(), area => area.Contains(world));
    }

    public bool IsHit(Vector3 point) => HitCheck(point).Length > 0;

    public void CollideTapPoint()
    {
        m_Collider = HitCheck(m_TouchPos).FirstOrDefault();
        if (m_Collider != null) m_Collider.OnCollideWithTapPoint(m_TouchPos);
    }

    public void ColliderSwipePoint(InputSwipeStatus status)
    {
        if (status == InputSwipeStatus.Down) m_Collider = HitCheck(m_TouchPos).FirstOrDefault();
        if (m_Collider != null) m_Collider.OnCollideWithSwipePoint(status, status == InputSwipeStatus.Down ? m_TouchPos : m_SwipePos);
    }

    protected override void OnStart() => Puppet2DUtils.FirstFinger.Subscribe(OnTouch).AddTo(this);

    protected override void OnDestroyed() => (m_NoColliderPoint, m_AnySwipePoint) = (null, null);

    void OnTouch(Touch touch)
    {
        var position = new Vector3(touch.Position, 0f);
        if (touch.Phase == TouchPhase.Began) Press(position);
        // A touch that began before the model was there is none of its business.
        else if (m_IsPress && touch.Phase == TouchPhase.Held) Hold(position);
        else if (m_IsPress) Lift();
    }

    void Press(Vector3 position)
    {
        (m_IsPress, m_IsSwipe, m_TouchPos, m_SwipePos, m_Collider) = (true, false, position, position, null);
        if (!IsHit(position)) m_NoColliderPoint.Call();
    }

    void Hold(Vector3 position)
    {
        if (!m_IsSwipe && Vector3.Distance(m_TouchPos, position) <= m_SwipeTriggerDistance) return;
        m_SwipePos = position;
        if (!m_IsSwipe) Swipe(InputSwipeStatus.Down);
        m_IsSwipe = true;
        Swipe(InputSwipeStatus.Move);
    }

    void Lift()
    {
        if (m_IsSwipe) Swipe(InputSwipeStatus.Up);
        else CollideTapPoint();
        m_IsPress = m_IsSwipe = false;
    }

    void Swipe(InputSwipeStatus status)
    {
        m_AnySwipePoint?.Invoke(m_SwipePos, status);
        ColliderSwipePoint(status);
    }
}
