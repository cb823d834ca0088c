/*
 * Keeps a scaled box in the model's space, tells whether a world point lies in it, and passes taps
 * and swipes on to listeners with the area's id and name. Contains only tests; the caller then
 * reports the hit through the OnCollide methods.
 */
using static Velda.Puppet2DInputManager;

namespace Velda;

/// <summary>A box on a model that can be tapped and stroked. It takes no touch away from the interface.</summary>
public class Puppet2DCollider : SceneComponent
{
    /// <summary>
    /// Read when the box is calculated, so a change takes effect with the next SetColliderData.
    /// </summary>
    [SceneField] public float Scale = 1f;

    public event Action<string, string, Vector3>? mOnCollide;
    public event Action<string, string, Vector3, InputSwipeStatus>? mOnSwipeCollide;

    public string DrawingId { get; private set; } = "";
    public string AreaName { get; private set; } = "";
    public ColliderData BoxCollider { get; private set; }

    public void Initialize(string id, string name, AABB aabb)
    {
        (DrawingId, AreaName) = (id, name);
        SetColliderData(aabb);
    }

    public void SetColliderData(AABB aabb) => BoxCollider = CalculateColliderData(aabb);

    /// <summary>
    /// With left -1, right 3, top 4, bottom 0 and a scale of 2, the size is 8 by 8 and the centre
    /// (2, 4).
    /// </summary>
    public ColliderData CalculateColliderData(AABB aabb) =>
        new(new Vector3(aabb.mRight - aabb.mLeft, aabb.mTop - aabb.mBottom, 0f) * Scale, CentreOf(aabb) * Scale);

    public bool Contains(Vector3 world)
    {
        // The distance is doubled to compare it with the full size: a width of 8 reaches 4 to each
        // side, edge included. Depth is ignored.
        var away = Vector3.Abs(Transform.ToLocal(world) - BoxCollider.mCenter) * 2f;
        return IsRunning && away.X <= BoxCollider.mSize.X && away.Y <= BoxCollider.mSize.Y;
    }

    public void OnCollideWithTapPoint(Vector3 pos) => mOnCollide?.Invoke(DrawingId, AreaName, pos);

    public void OnCollideWithSwipePoint(InputSwipeStatus status, Vector3 pos) => mOnSwipeCollide?.Invoke(DrawingId, AreaName, pos, status);

    internal static Vector3 CentreOf(AABB aabb) => new Vector3(aabb.mLeft + aabb.mRight, aabb.mBottom + aabb.mTop, 0f) / 2f;

    protected override void OnDestroyed() => (mOnCollide, mOnSwipeCollide) = (null, null);

    /// <summary>In the model's space, where the top is the larger y.</summary>
    public readonly record struct AABB(float mLeft, float mRight, float mTop, float mBottom);

    public readonly record struct ColliderData(Vector3 mSize, Vector3 mCenter);
}
