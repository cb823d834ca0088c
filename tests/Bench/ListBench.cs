/*
 * Measures what scrolling a long list costs the processor per frame and in allocated memory.
 * Measure builds the list with MakeList and calls Fling twice: the first pass warms up the code
 * and grows m_frames, the second is the one counted. Fling plays touches through Input and runs
 * frames through Step, which times Loop.Step and adds the result to m_frames. Twelve row nodes
 * serve the 1,000 rows, and a callback sets a node's title for the index it is given.
 */
using System.Diagnostics;
using System.Numerics;
using Velda.Engine;

namespace Velda.Bench;

/// <summary>
/// A list of 1,000 rows, each with a button, an icon and two texts, flung up and down by a finger: all that the processor does.
/// </summary>
sealed class ListBench : Benchmark
{
    const int Rows = 1000, Nodes = 12, RowHeight = 90, Flings = 20;
    const float Frame = 1f / 60f;

    readonly List<double> m_frames = [];

    public override IEnumerable<Figure> Measure()
    {
        var view = MakeList();
        Fling(view);
        // Clear keeps the capacity that the first pass grew, so the 720 entries of the second (20
        // flings of 6 + 30 frames) fit without an allocation that would be counted as the list's.
        m_frames.Clear();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Fling(view);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Loop.Reset();
        m_frames.Sort();
        yield return new Figure("list: milliseconds a frame", m_frames[m_frames.Count / 2], 1);
        yield return new Figure("list: bytes allocated while scrolling", allocated, 0);
    }

    static ScrollView MakeList()
    {
        new SceneNode("camera").AddComponent<Camera>();
        var root = new SceneNode("root");
        root.AddComponent<ScreenRoot>();
        var panel = new SceneNode("list", root.Transform).AddComponent<Panel>();
        (panel.Clipping, panel.BaseClip) = (PanelClipping.Area, Pivot.Center.Place(new Vector2(500, 900)));
        var view = panel.Node.AddComponent<ScrollView>();

        var wrap = new SceneNode("rows", panel.Transform).AddComponent<WrapContent>();
        wrap.Transform.LocalPosition = new Vector3(0, 400, 0);
        (wrap.ItemSize, wrap.MinIndex, wrap.MaxIndex) = (RowHeight, 1 - Rows, 0);
        var names = Enumerable.Range(1, Rows).Select(i => $"第{i}章").ToArray();
        var titles = new Dictionary<SceneNode, Label>();
        for (var i = 0; i < Nodes; i++)
        {
            var row = Add<PictureWidget>(wrap.Transform, new Vector3(0, -i * RowHeight, 0), 480, 80, depth: 0);
            row.Node.AddComponent<BoxArea>();
            row.Texture = Texture.White;
            Add<PictureWidget>(row.Transform, new Vector3(-200, 0, 0), 60, 60, depth: 1).Texture = Texture.White;
            Add<Label>(row.Transform, new Vector3(0, -20, 0), 300, 24, depth: 1).Text = "さいごに開いた日";
            titles[row.Node] = Add<Label>(row.Transform, new Vector3(0, 15, 0), 300, 30, depth: 1);
        }
        // Indices run from 0 down to -999, so index -999 shows names[999], 第1000章. The names are
        // made beforehand, since a string formatted here would count as allocated.
        wrap.InitializeItem = (node, _, index) => titles[node].Text = names[-index];
        wrap.SortByScrollMovement();
        return view;
    }

    static T Add<T>(Transform parent, Vector3 position, int width, int height, int depth) where T : Widget, new()
    {
        var widget = new SceneNode("widget", parent).AddComponent<T>();
        widget.Transform.LocalPosition = position;
        widget.SetSize(width, height);
        widget.Depth = depth;
        return widget;
    }

    void Fling(ScrollView view)
    {
        view.ResetPosition();
        for (var i = 0; i < Flings; i++)
        {
            var way = new Vector2(0, i < Flings / 2 ? 100 : -100);
            var middle = new Vector2(Screen.Width, Screen.Height) / 2;
            // The finger covers 600 units in six moves of 100, with a frame before each move; the
            // 30 frames after the release leave the list time to coast.
            Input.BeginTouch(middle - 3 * way);
            for (var step = -2; step <= 3; step++)
            {
                Step();
                Input.MoveTouch(middle + step * way);
            }
            Input.EndTouch(middle + 3 * way);
            for (var rest = 0; rest < 30; rest++) Step();
        }
    }

    void Step()
    {
        var start = Stopwatch.GetTimestamp();
        Loop.Step(Frame);
        m_frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
