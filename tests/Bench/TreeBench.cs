/*
 * Checks that the cost of a frame follows the nodes that move, not those that exist. Run builds
 * 200 groups, moves the first node of each in every frame, and returns the median time and the
 * bytes allocated after the warm-up. Measure calls it with one node in a group and then with 100,
 * and compares the two times.
 */
using System.Numerics;
using Velda.Engine;

namespace Velda.Bench;

/// <summary>
/// 20,000 nodes with pictures. 200 of them are on the screen and move, the others wait beside it, as the pages of a large
/// screen do. A frame costs what the 200 cost.
/// </summary>
sealed class TreeBench : Benchmark
{
    const int Groups = 200, NodesInGroup = 100;
    const int WarmUpFrames = 100, Frames = 1000;

    public override IEnumerable<Figure> Measure()
    {
        var alone = Run(nodesInGroup: 1);
        var among = Run(NodesInGroup);
        yield return new("tree: microseconds a frame, 200 of 20,000 nodes moving", among.Microseconds, 500);
        yield return new("tree: times as long as for the 200 alone", among.Microseconds / alone.Microseconds, 3);
        yield return new("tree: bytes allocated in steady frames", among.Allocated, 0);
    }

    /// <summary>A frame in which the first node of each group moves.</summary>
    static (double Microseconds, long Allocated) Run(int nodesInGroup)
    {
        new SceneNode("camera").AddComponent<Camera>();
        var root = new SceneNode("root");
        root.AddComponent<ScreenRoot>();
        root.AddComponent<Panel>();
        var moving = new List<Transform>();
        for (var i = 0; i < Groups; i++)
        {
            var group = new SceneNode("group", root.Transform).Transform;
            for (var j = 0; j < nodesInGroup; j++)
            {
                // Node j stands j * 2 screen widths to the right of its group: node 0 is in view,
                // node 1 is already past the edge.
                var picture = new SceneNode("node", group).AddComponent<PictureWidget>();
                (picture.Texture, picture.Transform.LocalPosition) = (Texture.White, new Vector3(j * Screen.ReferenceWidth * 2, 0, 0));
            }
            moving.Add(group.GetChild(0));
        }

        // With room for 1,000 times from the start, Add does not grow the list within the span
        // whose allocations are counted.
        var times = new List<double>(Frames);
        var allocated = 0L;
        for (var frame = 0; frame < WarmUpFrames + Frames; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = ThreadClock.Milliseconds;
            // The position differs from that of the frame before, also where it goes from 99 back
            // to 0, so each frame has a real move to deal with.
            foreach (var transform in moving) transform.LocalPosition = new Vector3(frame % 100, 0, 0);
            Loop.Step(1 / 60f);
            if (frame < WarmUpFrames) continue;
            times.Add(ThreadClock.Milliseconds - start);
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Loop.Reset();
        times.Sort();
        return (times[Frames / 2] * 1000, allocated);
    }
}
