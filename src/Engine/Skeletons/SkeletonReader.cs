/*
 * Builds a SkeletonData from the lines of a rig. Take sorts them by their words: settings go
 * straight into the data, bones, slots and traits wait, and the rest goes to the MotionReader,
 * which shares the data. Once all lines are in, bones are added, then slots, then traits, since
 * each may name what came before, and the motions finish last. A line that doesn't fit throws its
 * Fault, which carries its place.
 */
using System.Numerics;

namespace Velda.Engine;

/// <summary>Reads rigs and their motions as people write them; the README beside this file tells how.</summary>
public sealed class SkeletonReader
{
    readonly SkeletonData m_data = new();
    readonly MotionReader m_motions;

    /// <summary>A later line of the same name takes the place of the earlier: that is how a figure fits a shared rig to itself.</summary>
    readonly OrderedDictionary<string, SkeletonLine> m_bones = [], m_slots = [];
    /// <summary>
    /// Applied in order, so of two for the same bone and kind the later wins.
    /// </summary>
    readonly List<SkeletonLine> m_traits = [];

    SkeletonReader() => m_motions = new(m_data);

    public static SkeletonData Read(string text, string file) => Read(SkeletonLine.Split(text, file));

    public static SkeletonData Read(IEnumerable<SkeletonLine> lines)
    {
        var reader = new SkeletonReader();
        foreach (var line in lines) reader.Take(line);
        foreach (var line in reader.m_bones.Values) reader.AddBone(line);
        foreach (var line in reader.m_slots.Values) reader.AddSlot(line);
        foreach (var line in reader.m_traits) reader.AddTrait(line);
        reader.m_motions.Finish();
        return reader.m_data;
    }

    void Take(SkeletonLine line)
    {
        switch (line.Words)
        {
            case ["origin", var x, var y]: m_data.Origin = new(line.Number(x), line.Number(y)); break;
            // "unit 100" gives 0.01. It sets both axes anew, so a mirror has to come after it to
            // last.
            case ["unit", var units]: m_data.Scale = new(1f / line.Number(units)); break;
            case ["mirror"]: m_data.Scale *= new Vector2(-1f, 1f); break;
            case ["knobs", .. var names]: m_data.Knobs.AddRange(names); break;
            // A line that replaces an earlier one keeps the earlier's position, and with it the
            // order of the bones.
            case ["bone", var name, _, _, _]: m_bones[name] = line; break;
            case ["slot", var name, _, ..]: m_slots[name.TrimEnd('?')] = line; break;
            case ["level" or "reach" or "pin" or "cloth", ..]: m_traits.Add(line); break;
            default: m_motions.Take(line); break;
        }
    }

    void AddBone(SkeletonLine line)
    {
        var words = line.Words;
        var joint = m_data.FromDrawing(new(line.Number(words[3]), line.Number(words[4])));
        // BoneOf knows just the bones added so far, so a parent has a lower index than its child,
        // as Skeleton.Place needs.
        m_data.BoneList.Add(new(words[1], words[2] == "-" ? -1 : BoneOf(words[2], line), joint));
    }

    void AddSlot(SkeletonLine line)
    {
        var words = line.Words;
        // "slot hat? head" makes the optional slot hat on the bone head, with hat as its one
        // picture.
        var name = words[1].TrimEnd('?');
        m_data.SlotList.Add(new(name, BoneOf(words[2], line), words.Length > 3 ? words[3..] : [name])
        {
            IsOptional = name != words[1],
            Place = line.Place,
        });
    }

    void AddTrait(SkeletonLine line)
    {
        switch (line.Words)
        {
            case ["level", var bone, var level]:
                Change(bone, old => old with { Level = Before(level, bone) });
                break;
            case ["reach", var bone, var upper, var lower, var length, var kind and ("knee" or "elbow")]:
                // The upper length is not given, as ReachFor takes it from the joints.
                var reach = new Reach(Before(upper, bone), Before(lower, bone), line.Number(length), kind == "knee" ? 1f : -1f);
                Change(bone, old => old with { Reach = reach });
                break;
            case ["pin", var bone, var to, var knob]:
                Change(bone, old => old with { Pin = (Before(to, bone), KnobOf(knob, line)) });
                break;
            case ["cloth", var name, var stiff, var length, var hang, var flutter, var knob]:
                var slot = m_data.FindSlot(name) is >= 0 and var found ? found : throw line.Fault($"there is no slot \"{name}\"");
                var cloth = new Cloth(line.Number(stiff), line.Number(length), line.Number(hang), line.Number(flutter), KnobOf(knob, line));
                m_data.SlotList[slot] = m_data.SlotList[slot] with { Cloth = cloth };
                break;
            // Take looks at the first word alone, so a wrong count or kind of words ends up here.
            default: throw line.Fault($"\"{line.Text}\" is not understood");
        }

        void Change(string bone, Func<Bone, Bone> change) =>
            m_data.BoneList[BoneOf(bone, line)] = change(m_data.BoneList[BoneOf(bone, line)]);

        // Strictly before, so a bone can't name itself; PlaceBone reads matrices that are already
        // made.
        int Before(string other, string bone) =>
            BoneOf(other, line) < BoneOf(bone, line) ? BoneOf(other, line) : throw line.Fault($"\"{other}\" has to come before \"{bone}\"");
    }

    int BoneOf(string name, SkeletonLine line) =>
        m_data.FindBone(name) is >= 0 and var bone ? bone : throw line.Fault($"there is no bone \"{name}\" yet");

    /// <summary>
    /// The knobs are complete by now, so their line may stand below those that use them.
    /// </summary>
    int KnobOf(string name, SkeletonLine line) =>
        m_data.Knobs.IndexOf(name) is >= 0 and var knob ? knob : throw line.Fault($"there is no knob \"{name}\"");
}
