/*
 * Ties the node to one bone at a time by listening to the animation's Placed event, until Follow
 * is called again or the node is destroyed.
 */
namespace Velda.Engine;

/// <summary>Keeps its node where a bone is.</summary>
public sealed class BoneFollower : SceneComponent
{
    SkeletonAnimation? m_animation;
    int m_bone;

    /// <exception cref="ArgumentException">The skeleton has no such bone.</exception>
    public void Follow(SkeletonAnimation animation, string bone)
    {
        var found = animation.Skeleton.Data.FindBone(bone);
        if (found < 0) throw new ArgumentException($"{animation.Name} has no bone \"{bone}\"");
        // After the lookup, so that an unknown bone leaves the old tie whole; before the
        // assignment, as it unsubscribes from the old animation.
        Leave();
        (m_animation, m_bone) = (animation, found);
        animation.Placed += Move;
        Move();
    }

    protected override void OnDestroyed() => Leave();

    void Leave()
    {
        if (m_animation is not null) m_animation.Placed -= Move;
    }

    void Move()
    {
        var place = new System.Numerics.Vector3(m_animation!.Skeleton.PositionOf(m_bone), 0f);
        // The place is in the animation's own space, so a direct child takes it as it is.
        if (Transform.Parent == m_animation.Transform) Transform.LocalPosition = place;
        else Transform.Position = m_animation.Transform.ToWorld(place);
    }
}
