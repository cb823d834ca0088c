/*
 * Builds the motions of a skeleton from text lines in two steps. Take gets the lines in order and
 * only sorts them into event names, poses and motions; a line that begins with a digit joins the
 * motion opened last. Finish, called after the last line, turns each motion into a row of whole
 * poses and stores it in the skeleton data.
 */
namespace Velda.Engine;

/// <summary>Reads the poses and motions of a rig. Names are looked up at the end, so the last pose of a name counts everywhere.</summary>
sealed class MotionReader(SkeletonData data)
{
    const float UsualBlendTime = 0.08f;
    /// <summary>
    /// Bounds both chains of "like" and poses within poses, so that a circle ends in a fault and
    /// not in endless recursion.
    /// </summary>
    const int DeepestName = 16;

    /// <summary>As a clause: the motion's first pose, with which a cycle closes.</summary>
    const string Again = "again";

    static readonly Dictionary<string, Ease> s_eases = new()
    {
        ["line"] = Ease.Linear,
        ["in"] = Ease.InQuad,
        ["out"] = Ease.OutCubic,
        ["back"] = Ease.OutBack,
    };

    readonly HashSet<string> m_events = [];
    readonly Dictionary<string, SkeletonLine[]> m_poses = [];
    readonly Dictionary<string, (SkeletonLine Head, List<SkeletonLine> Keys)> m_motions = [];
    List<SkeletonLine>? m_openMotion;

    public void Take(SkeletonLine line)
    {
        switch (line.Words)
        {
            case ["events", .. var names]: m_events.UnionWith(names); break;
            case ["pose", _, ..]:
                var (head, clauses) = line.Cut();
                m_poses[head.Words[^1]] = clauses;
                break;
            // The dictionary and m_openMotion share one list, so key lines taken later land in
            // this motion; a second motion of the same name starts afresh.
            case ["motion", var name, ..]: m_motions[name] = (line, m_openMotion = []); break;
            case [[>= '0' and <= '9', ..], ..] when m_openMotion != null: m_openMotion.Add(line); break;
            default: throw line.Fault($"\"{line.Text}\" is not understood");
        }
    }

    public void Finish()
    {
        foreach (var name in m_motions.Keys) data.MotionsByName[name] = Read(name, m_motions[name], depth: 0);
    }

    /// <summary>
    /// Follows "like" to the other motion's lines, whose head then also gives the blend time and
    /// place; only the name stays.
    /// </summary>
    Motion Read(string name, (SkeletonLine Head, List<SkeletonLine> Keys) motion, int depth) => motion.Head.Words switch
    {
        [_, _] => Read(name, motion.Head, motion.Keys, UsualBlendTime),
        [_, _, "blend", var seconds] => Read(name, motion.Head, motion.Keys, motion.Head.Number(seconds)),
        [_, _, "like", var other] when depth < DeepestName && m_motions.TryGetValue(other, out var like) => Read(name, like, depth + 1),
        _ => throw motion.Head.Fault("\"motion NAME\", then \"blend SECONDS\" or \"like\" and the name of another motion, expected"),
    };

    Motion Read(string name, SkeletonLine head, List<SkeletonLine> lines, float blendTime)
    {
        var (keys, events, isCycle) = (new List<Motion.Key>(), new List<MotionEvent>(), false);
        foreach (var line in lines)
        {
            var (moment, clauses) = line.Cut();
            var time = line.Number(moment.Words[0]);
            // Event names win over poses, bones and knobs of the same name.
            var changes = clauses.Where(clause => !m_events.Contains(clause.Words[0])).ToList();
            events.AddRange(clauses.Except(changes).Select(clause => ReadEvent(clause, time)));
            // A line of events alone leaves the way as it is; an empty line holds the pose.
            if (changes.Count == 0 && clauses.Length > 0) continue;
            if (keys.Count == 0 ? time != 0f : time <= keys[^1].Time) throw line.Fault("times begin at 0 and rise");
            // Set anew at each key, so only a closing "again" makes a cycle; one in the middle
            // just returns to the first pose.
            isCycle = keys.Count > 0 && changes is [{ Text: Again }];
            // Each pose starts from the one before, so a line names only what changes: after "arm
            // 30", a key that leaves out arm keeps 30. Without the copy, Apply would alter the
            // earlier key as well.
            var pose = keys.Count == 0 ? data.RestPose() : keys[isCycle ? 0 : ^1].Pose.Copy();
            if (!isCycle) changes.ForEach(clause => Apply(clause, pose, depth: 0));
            keys.Add(new(time, EaseOf(moment), pose));
        }
        if (keys.Count < 2) throw head.Fault("a motion has two poses at least");
        if (events.Exists(happening => happening.Time > keys[^1].Time)) throw head.Fault("an event comes after the last pose");
        // MotionTrack walks the events by index and needs them by time. The sort is stable, so
        // events of one moment keep their written order.
        return new(name, [.. keys], [.. events.OrderBy(static happening => happening.Time)], isCycle, blendTime, head.Place);
    }

    static MotionEvent ReadEvent(SkeletonLine clause, float time) =>
        new(clause.Words[0], time, clause.Words is [_, var value] ? (int)clause.Number(value) : 0);

    static Ease EaseOf(SkeletonLine moment) => moment.Words switch
    {
        [_] => Ease.Unset,
        [_, var name] when s_eases.TryGetValue(name, out var ease) => ease,
        _ => throw moment.Fault($"after the time stands one of {string.Join(", ", s_eases.Keys)}, or nothing"),
    };

    /// <summary>
    /// Where a slot and a bone share a name, the second word decides: a picture of that slot sets
    /// the picture, anything else goes on to the bone. Later clauses overwrite earlier ones.
    /// </summary>
    void Apply(SkeletonLine clause, Pose pose, int depth)
    {
        var words = clause.Words;
        var name = words[0];
        if (words.Length == 1) ApplyPose(clause, pose, depth);
        else if (data.FindSlot(name) is >= 0 and var slot && data.Slots[slot].Pictures.ToList().IndexOf(words[1]) is >= 0 and var picture)
            pose.Pictures[slot] = picture;
        else if (data.FindBone(name) is >= 0 and var bone) Move(clause, pose.Values.AsSpan(bone * SkeletonData.BoneChannels));
        else if (data.Knobs.IndexOf(name) is >= 0 and var knob) pose.Values[data.ChannelOfKnob(knob)] = clause.Number(words[1]);
        else throw clause.Fault($"\"{clause.Text}\" names no bone, knob, event or picture of a slot");
    }

    void ApplyPose(SkeletonLine name, Pose pose, int depth)
    {
        if (!m_poses.TryGetValue(name.Text, out var clauses)) throw name.Fault($"there is no pose or event \"{name.Text}\"");
        if (depth > DeepestName) throw name.Fault($"the pose \"{name.Text}\" is part of itself");
        foreach (var clause in clauses) Apply(clause, pose, depth + 1);
    }

    static void Move(SkeletonLine clause, Span<float> bone)
    {
        // The "*" form must be tried first, as its three words would also fit X Y DEGREES. "arm 10
        // 20" sets the bone's channels 0 and 1 and leaves its others as they were.
        var (first, numbers) = clause.Words[1..] switch
        {
            ["*", var width, var height] => (SkeletonData.Size, [width, height]),
            [var degrees] => (SkeletonData.Turn, [degrees]),
            { Length: 2 or 3 } place => (0, place),
            _ => throw clause.Fault($"\"{clause.Text}\": DEGREES, X Y, X Y DEGREES or * WIDTH HEIGHT expected"),
        };
        for (var i = 0; i < numbers.Length; i++) bone[first + i] = clause.Number(numbers[i]);
    }
}
