namespace Velda;

/// <summary>A finger and an arrow that lead from one place of the screen to another.</summary>
public class NaviCustomCursorUI : SceneComponent
{
    /// <summary>How long the arrow is unscaled.</summary>
    const float ARROW_SCALE_ADJUST = 335.2f;

    /// <summary>Points up, and is turned to the target.</summary>
    [SceneField] SceneNode mRoot = null!;
    [SceneField] SceneNode mArrowRoot = null!;

    /// <summary>Moves along the arrow; stays upright and keeps its size.</summary>
    [SceneField] SceneNode mFinger = null!;

    public void Play(Vector3 beginWorldPos, Vector3 targetWorldPos)
    {
        var space = Transform.Parent!;
        var begin = space.ToLocal(beginWorldPos);
        var way = space.ToLocal(targetWorldPos) - begin;
        // Clockwise from straight up.
        var angle = float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
        var scale = way.Length() / ARROW_SCALE_ADJUST;
        Transform.LocalPosition = begin;
        mRoot.Transform.LocalEulerAngles = new Vector3(0f, 0f, -angle);
        mFinger.Transform.LocalEulerAngles = new Vector3(0f, 0f, angle);
        mArrowRoot.Transform.LocalScale = new Vector3(scale, scale, 1f);
        mFinger.Transform.LocalScale = scale > 0f ? new Vector3(1f / scale, 1f / scale, 1f) : Vector3.One;
        Node.SetActive(true);
    }
}
