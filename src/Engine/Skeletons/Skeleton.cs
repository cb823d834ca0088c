/*
 * Turns the numbers of a pose into one matrix for each bone and moves the cloths along. Whoever
 * changes the pose calls Place afterwards, since matrices and sways keep their old state until
 * then. Place goes through the bones in list order, so a bone can build on the matrices of earlier
 * ones, and ReachFor may rewrite two of these. The cloths step last, from the finished bones.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>One figure's pose, and where its bones are in it.</summary>
public sealed class Skeleton
{
    readonly Matrix3x2[] m_bones;
    readonly ClothSway[] m_sways;

    internal Skeleton(SkeletonData data)
    {
        (Data, Pose) = (data, data.RestPose());
        m_bones = new Matrix3x2[data.Bones.Count];
        m_sways = new ClothSway[data.Slots.Count];
        Place(0f);
    }

    public SkeletonData Data { get; }

    internal Pose Pose { get; }

    /// <summary>From a bone's own space to that of the rig.</summary>
    internal ref readonly Matrix3x2 this[int bone] => ref m_bones[bone];

    /// <summary>Where a bone's joint is, in the space of the figure's node.</summary>
    public Vector2 PositionOf(int bone) => m_bones[bone].Translation * Data.Scale;

    internal ref readonly ClothSway SwayOf(int slot) => ref m_sways[slot];

    internal void CopyTo(Skeleton other)
    {
        // Both need the same rig, as the arrays are copied index by index. The matrices come
        // along, so the other needs no Place.
        Pose.CopyTo(other.Pose);
        m_bones.CopyTo(other.m_bones, 0);
        m_sways.CopyTo(other.m_sways, 0);
    }

    /// <summary>Puts the bones where the pose says, and lets the cloths follow for a time.</summary>
    internal void Place(float seconds)
    {
        for (var i = 0; i < m_bones.Length; i++) PlaceBone(i);
        for (var i = 0; i < m_sways.Length; i++)
        {
            var slot = Data.SlotList[i];
            if (slot.Cloth is { } cloth) m_sways[i].Step(cloth, m_bones[slot.Bone], Knob(cloth.WindKnob), seconds);
        }
    }

    float Knob(int knob) => Pose.Values[Data.ChannelOfKnob(knob)];

    void PlaceBone(int index)
    {
        var bone = Data.BoneList[index];
        var own = Pose.Values.AsSpan(index * SkeletonData.BoneChannels, SkeletonData.BoneChannels);
        var parent = bone.Parent < 0 ? Matrix3x2.Identity : m_bones[bone.Parent];
        var place = Vector2.Transform(OffsetOf(bone) + new Vector2(own[0], own[1]), parent);
        // Knob 0 leaves the joint where its parent puts it, 1 lays it on the other bone. This
        // precedes the reach, so that the limb stretches for the pinned place.
        if (bone.Pin is var (to, knob)) place = Vector2.Lerp(place, m_bones[to].Translation, Knob(knob));
        if (bone.Reach is { } reach) place = ReachFor(place, reach);

        var (sin, cos) = own[SkeletonData.Turn] == 0f ? (0f, 1f) : MathF.SinCos(float.DegreesToRadians(own[SkeletonData.Turn]));
        var (width, height) = (own[SkeletonData.Size], own[SkeletonData.Size + 1]);
        // Turn and size count from the level bone, the place still from the parent; so the
        // product's translation is overwritten below.
        var level = bone.Level < 0 ? parent : m_bones[bone.Level];
        var matrix = new Matrix3x2(cos * width, sin * width, -sin * height, cos * height, 0f, 0f) * level;
        matrix.Translation = place;
        m_bones[index] = matrix;
    }

    Vector2 OffsetOf(Bone bone) => bone.Parent < 0 ? bone.Joint : bone.Joint - Data.BoneList[bone.Parent].Joint;

    /// <summary>Bends a limb, which is drawn hanging down, towards a place. Returns where it ends: short of what is too far.</summary>
    Vector2 ReachFor(Vector2 target, Reach reach)
    {
        var upper = Data.BoneList[reach.Upper];
        var body = m_bones[upper.Parent];
        if (!Matrix3x2.Invert(body, out var toBody)) return target;
        var start = Vector2.Transform(m_bones[reach.Upper].Translation, toBody);
        var way = Vector2.Transform(target, toBody) - start;
        var (first, second) = (OffsetOf(Data.BoneList[reach.Lower]).Length(), reach.LowerLength);
        // The 0.01 keeps the distance above 0 for equal lengths, as the next steps divide by it.
        var distance = Math.Clamp(way.Length(), MathF.Abs(first - second) + 0.01f, first + second);
        var direction = way == Vector2.Zero ? -Vector2.UnitY : Vector2.Normalize(way);
        // Law of cosines: lengths 40 and 30 at distance 50 give 32 along the way and 24 aside.
        var along = (first * first - second * second + distance * distance) / (2f * distance);
        var aside = MathF.Sqrt(MathF.Max(0f, first * first - along * along)) * reach.Bend;
        var middle = start + direction * along + new Vector2(-direction.Y, direction.X) * aside;
        var end = start + direction * distance;
        // These replace what PlaceBone made of the limb's own pose, so bones that hang on it must
        // follow the reaching bone in the list.
        m_bones[reach.Upper] = Hanging(start, (middle - start) / first) * body;
        m_bones[reach.Lower] = Hanging(middle, (end - middle) / second) * body;
        return Vector2.Transform(end, body);
    }

    /// <summary>
    /// Straight down, (0, -1), gives an unturned matrix.
    /// </summary>
    static Matrix3x2 Hanging(Vector2 joint, Vector2 down) => new(-down.Y, down.X, -down.X, -down.Y, joint.X, joint.Y);
}
