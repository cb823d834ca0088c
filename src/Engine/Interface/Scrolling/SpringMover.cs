using System.Numerics;

namespace Velda.Engine;

/// <summary>Moves a panel to a place as if a spring pulled it, and its clip area the other way, so that the contents scroll.</summary>
public sealed class SpringMover : SceneComponent
{
    /// <summary>In units of the panel's parent.</summary>
    const float Arrived = 0.01f;

    Panel? m_panel;

    /// <summary>The local position to reach.</summary>
    public Vector3 Target { get; set; }

    /// <summary>The share of the way that remains shrinks to a third in 1 / strength seconds.</summary>
    public float Strength { get; set; } = 10f;

    /// <summary>Called once, on arrival.</summary>
    public Action? Finished { get; set; }

    /// <summary>Starts a panel's mover, or sends it elsewhere; a notice of an earlier move is dropped.</summary>
    public static SpringMover Begin(SceneNode panel, Vector3 target, float strength)
    {
        var mover = panel.GetOrAddComponent<SpringMover>();
        (mover.Target, mover.Strength, mover.Finished, mover.Enabled) = (target, strength, null, true);
        return mover;
    }

    protected override void OnWake() => m_panel = GetComponent<Panel>();

    protected override void OnUpdate()
    {
        var before = Transform.LocalPosition;
        var after = Vector3.Lerp(before, Target, 1f - MathF.Exp(-Strength * Clock.RealDelta));
        var hasArrived = Vector3.Distance(after, Target) < Arrived;
        if (hasArrived) after = Target;
        Transform.LocalPosition = after;
        if (m_panel is { } panel && panel != null) panel.ClipOffset -= new Vector2(after.X - before.X, after.Y - before.Y);
        if (!hasArrived) return;
        Enabled = false;
        Finished?.Invoke();
    }
}
