using System.Numerics;

namespace Velda.Engine;

/// <summary>Told when areas on its node meet others.</summary>
public interface ITriggerHandler
{
    void OnTriggerEnter(TriggerArea other) { }

    /// <summary>In every frame in which they still touch.</summary>
    void OnTriggerStay(TriggerArea other) { }
    void OnTriggerExit(TriggerArea other) { }
}

/// <summary>A flat area that notices others, and that queries find by the layer of its node.</summary>
public abstract class TriggerArea : SceneComponent
{
    [SceneField] public Vector2 Offset { get; set; }

    /// <summary>The convex outline in the world, in order; a circle has none.</summary>
    private protected abstract int FillCorners(Span<Vector2> corners);

    /// <summary>Middle and radius of the circle around it.</summary>
    internal abstract (Vector2 Middle, float Radius) Round { get; }

    internal AreaShape Measure()
    {
        var shape = new AreaShape();
        shape.CornerCount = FillCorners(shape.Corners);
        (shape.Middle, shape.Radius) = Round;
        return shape;
    }

    protected override void OnEnabled() => Triggers.Add(this);

    protected override void OnDisabled() => Triggers.Remove(this);
}

public sealed class BoxTrigger : TriggerArea
{
    [SceneField] public Vector2 Size { get; set; } = Vector2.One;

    internal override (Vector2 Middle, float Radius) Round
    {
        get
        {
            var world = Transform.FlatWorld;
            return (Vector2.Transform(Offset, world), Math.Max(Vector2.TransformNormal(Size, world).Length(),
                Vector2.TransformNormal(Size with { X = -Size.X }, world).Length()) / 2f);
        }
    }

    private protected override int FillCorners(Span<Vector2> corners)
    {
        var world = Transform.FlatWorld;
        var half = Size / 2f;
        corners[0] = Vector2.Transform(Offset - half, world);
        corners[1] = Vector2.Transform(Offset + half with { X = -half.X }, world);
        corners[2] = Vector2.Transform(Offset + half, world);
        corners[3] = Vector2.Transform(Offset + half with { Y = -half.Y }, world);
        return 4;
    }
}

public sealed class CircleTrigger : TriggerArea
{
    [SceneField] public float Radius { get; set; } = 0.5f;

    internal override (Vector2 Middle, float Radius) Round
    {
        get
        {
            var world = Transform.FlatWorld;
            return (Vector2.Transform(Offset, world), Radius * MathF.Sqrt(MathF.Abs(world.GetDeterminant())));
        }
    }

    private protected override int FillCorners(Span<Vector2> corners) => 0;
}
