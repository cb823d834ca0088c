using System.Numerics;

namespace Velda.Engine;

/// <summary>A rig and its motions, shared by every figure of a kind. Places are in the units of its drawing, y up, from the feet.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>A pose has these numbers for each bone: x, y, degrees, width, height. The knobs follow.</summary>
    internal const int BoneChannels = 5, Turn = 2, Size = 3;

    internal List<Bone> BoneList { get; } = [];
    internal List<Slot> SlotList { get; } = [];
    internal List<string> Knobs { get; } = [];
    internal Dictionary<string, Motion> MotionsByName { get; } = [];

    public IReadOnlyList<Bone> Bones => BoneList;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Slot> Slots => SlotList;
    public IReadOnlyDictionary<string, Motion> Motions => MotionsByName;

    /// <summary>Where the figure stands in its drawing, whose y runs down.</summary>
    public Vector2 Origin { get; internal set; }

    /// <summary>The size of a unit of the drawing in the figure's node; a negative x mirrors it.</summary>
    public Vector2 Scale { get; internal set; } = Vector2.One;

    public int FindBone(string name) => BoneList.FindIndex(bone => bone.Name == name);

    public int FindSlot(string name) => SlotList.FindIndex(slot => slot.Name == name);

    internal Vector2 FromDrawing(Vector2 place) => new(place.X - Origin.X, Origin.Y - place.Y);

    internal int ChannelOfKnob(int knob) => BoneList.Count * BoneChannels + knob;

    /// <summary>The figure as it is drawn.</summary>
    internal Pose RestPose()
    {
        var pose = new Pose(new float[ChannelOfKnob(Knobs.Count)], new int[SlotList.Count]);
        for (var bone = 0; bone < BoneList.Count; bone++) pose.Values.AsSpan(bone * BoneChannels + Size, 2).Fill(1f);
        return pose;
    }
}

/// <param name="Parent">Comes before it; -1 for none.</param>
/// <param name="Joint">Where it turns while the figure is at rest.</param>
public sealed record Bone(string Name, int Parent, Vector2 Joint)
{
    /// <summary>
    /// The bone from which its angle counts, where that is not its parent: a foot stays flat, a blade points where it is told.
    /// </summary>
    internal int Level { get; init; } = -1;
    internal Reach? Reach { get; init; }

    /// <summary>A bone that draws this one to itself, as far as a knob says: the second hand on a shaft.</summary>
    internal (int Bone, int Knob)? Pin { get; init; }
}

/// <summary>Two bones that bend so that the end of the lower one meets a hand or foot.</summary>
/// <param name="Bend">1 where the middle joint points ahead like a knee, -1 for an elbow.</param>
readonly record struct Reach(int Upper, int Lower, float LowerLength, float Bend);

/// <summary>A place in the drawing order that shows one of its pictures on a bone, at first the first.</summary>
public sealed record Slot(string Name, int Bone, IReadOnlyList<string> Pictures)
{
    /// <summary>Stands among the pictures for none.</summary>
    public const string Empty = "-";

    /// <summary>Not every figure of the rig has a picture for it.</summary>
    public bool IsOptional { get; internal init; }
    public SourcePlace Place { get; internal init; }
    internal Cloth? Cloth { get; init; }
}

/// <summary>Makes a picture that is drawn streaming from its bone hang, trail and flutter.</summary>
/// <param name="Stiff">How far behind the joint it begins to bend.</param>
/// <param name="Length">Over which it bends; negative where it streams to the right.</param>
/// <param name="Hang">Degrees by which its end sinks without wind.</param>
/// <param name="Flutter">Degrees of its waves in full wind.</param>
readonly record struct Cloth(float Stiff, float Length, float Hang, float Flutter, int WindKnob);

/// <summary>All numbers of a figure at one moment, and the picture that each slot shows.</summary>
readonly record struct Pose(float[] Values, int[] Pictures)
{
    public Pose Copy() => new([.. Values], [.. Pictures]);

    public void CopyTo(Pose other)
    {
        Values.CopyTo(other.Values, 0);
        Pictures.CopyTo(other.Pictures, 0);
    }
}
