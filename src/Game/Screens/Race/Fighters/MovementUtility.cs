/*
 * Measures distances and converts between screen pixels and interface units, whose origin is the
 * middle of the screen and whose full height is the root's ActiveHeight.
 */
namespace Velda.Race;

/// <summary>Distances, and the way between the world and the interface.</summary>
public static class MovementUtility
{
    static Vector2 ScreenMiddle => new Vector2(Screen.Width, Screen.Height) / 2f;

    /// <summary>
    /// Leaves Z out, unlike IsTargetRange.
    /// </summary>
    public static float GetDistance(Vector3 now, Vector3 target) => (target - now).AsVector2().Length();

    /// <summary>
    /// Normalising a zero vector would give NaN, so equal points yield zero.
    /// </summary>
    public static Vector3 VecDirectNormalized(Vector3 now, Vector3 target) =>
        now == target ? Vector3.Zero : Vector3.Normalize(target - now);

    /// <summary>
    /// Compares squares to spare the root; a target exactly at the range is outside.
    /// </summary>
    public static bool IsTargetRange(Vector3 now, Vector3 target, float range) => Vector3.DistanceSquared(now, target) < range * range;

    public static Vector3 GetWgtScreenPos(Vector3 targetPos, Camera camera, ScreenRoot root) =>
        ScreenToWgtPos(camera.WorldToScreen(targetPos), root);

    public static Vector3 GetWgtToWorldPos(Vector3 point, Camera camera, ScreenRoot root) =>
        camera.ScreenToWorld(WgtToScreenPos(point, root));

    /// <summary>
    /// With a screen 2000 high and an ActiveHeight of 1000, 500 pixels from the middle become 250
    /// units.
    /// </summary>
    public static Vector3 ScreenToWgtPos(Vector2 screenPoint, ScreenRoot root) =>
        new((screenPoint - ScreenMiddle) * root.ActiveHeight / Screen.Height, 0f);

    /// <summary>
    /// The inverse of ScreenToWgtPos; the point's Z is dropped.
    /// </summary>
    public static Vector2 WgtToScreenPos(Vector3 point, ScreenRoot root) =>
        point.AsVector2() * Screen.Height / root.ActiveHeight + ScreenMiddle;
}
