/*
 * Builds a scene of moving widgets and measures each frame twice: first the engine moves and draws
 * it, then DrawPlain replays the quads that this step left in DrawList.Scene. The order matters,
 * as the second half has nothing of its own to draw. Medians over the frames after the warm-up
 * become the figures, with the plain time as the engine's limit. The plain frame's processor time
 * is also kept in a static field, from which PlainFrameOfThread serves it.
 */
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Velda.Engine;
using Screen = Velda.Engine.Screen;
using Texture = Velda.Engine.Texture;
using Transform = Velda.Engine.Transform;

namespace Velda.Bench;

/// <summary>
/// 2,000 sprites from 8 atlases in 40 panels, and 300 labels, all of them moving. They are small on the screen, so that the
/// processor's share shows. The same quads, drawn one by one with plain Raylib calls in the same run, are the limit.
/// </summary>
sealed class DrawBench : Benchmark
{
    const int Panels = 40, Sprites = 2000, Labels = 300, Atlases = 8, AtlasSide = 256, LettersSide = 2048;
    const int WarmUpFrames = 60, Frames = 200;

    static double? s_plainFrameOfThread;
    static readonly Vector2 s_panelSize = new(Screen.ReferenceWidth / 5f, Screen.ReferenceHeight / 8f);

    readonly Atlas[] m_atlases = Enumerable.Range(0, Atlases).Select(MakeAtlas).ToArray();
    readonly List<(Transform Transform, Vector2 Place)> m_moving = [];

    /// <summary>The milliseconds of processor time that the plain frame costs its thread.</summary>
    public static double PlainFrameOfThread
    {
        get
        {
            // Measure is an iterator and does nothing until it is enumerated, hence ToList. A
            // value from an earlier run is used again.
            if (s_plainFrameOfThread == null) _ = new DrawBench().Measure().ToList();
            return s_plainFrameOfThread!.Value;
        }
    }

    public override IEnumerable<Figure> Measure()
    {
        Window.Open("bench", isHidden: true);
        new SceneNode("camera").AddComponent<Camera>();
        var root = new SceneNode("root");
        root.AddComponent<ScreenRoot>();
        for (var i = 0; i < Panels; i++) AddPanel(i, root.Transform);
        Window.Step(1 / 60f);
        var plainTextures = m_atlases.Select(static atlas => (atlas.Texture, LoadPlain(AtlasSide))).ToDictionary();
        var letters = LoadPlain(LettersSide);

        List<double> engine = [], plain = [], plainOfThread = [];
        var allocated = 0L;
        for (var frame = 0; frame < WarmUpFrames + Frames; frame++)
        {
            // Counts this thread's allocations only, and is read again before the plain drawing,
            // whose own allocations stay out of the figure.
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            Move(frame);
            Window.Step(1 / 60f);
            var engineTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var newlyAllocated = GC.GetAllocatedBytesForCurrentThread() - before;

            start = Stopwatch.GetTimestamp();
            // Both clocks run over the same call: the stopwatch includes waiting, the thread's
            // clock only the work of the processor.
            var startOfThread = ThreadClock.Milliseconds;
            DrawPlain(plainTextures, letters);
            var plainTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var plainTimeOfThread = ThreadClock.Milliseconds - startOfThread;

            // The first 60 frames are drawn but not counted, so that compiling and growing buffers
            // don't pass for steady cost.
            if (frame < WarmUpFrames) continue;
            engine.Add(engineTime);
            plain.Add(plainTime);
            plainOfThread.Add(plainTimeOfThread);
            allocated += newlyAllocated;
        }
        Window.Close();
        // Set before the first yield, so that it is there even if the caller takes a single
        // figure.
        s_plainFrameOfThread = Median(plainOfThread);
        yield return new("draw: milliseconds a frame, on the clock", Median(engine), Median(plain));
        yield return new("draw: bytes allocated in steady frames", allocated, 0);
    }

    /// <summary>Panels stand side by side, their sprites and labels mixed.</summary>
    void AddPanel(int number, Transform root)
    {
        var panel = new SceneNode("panel", root).AddComponent<Panel>();
        panel.Depth = number;
        // Five columns and eight rows around the root. Panel 7 is in column 2 and row 1, so it
        // lies at -0.5 panel widths and -3 panel heights.
        panel.Transform.LocalPosition = new(new Vector2(number % 5 - 2.5f, number / 5 - 4) * s_panelSize, 0);
        for (var i = 0; i < Sprites / Panels; i++)
        {
            // Each panel has 50 sprites, ten to a row: number 37 goes to 0.7 of the width and 0.6
            // of the height. Neighbours come from different atlases.
            var sprite = Add<SpriteWidget>(panel, i, new(i % 10 / 10f, i / 10 / 5f));
            sprite.Sprite = m_atlases[i % Atlases].Find($"{i}");
            sprite.SetSize(8, 8);
        }
        // Multiplying first spreads the remainder of 300 / 40: panel 0 gets labels 0 to 6, panel 1
        // gets 7 to 14. Dividing first would give seven to each, 280 in all.
        for (var i = number * Labels / Panels; i < (number + 1) * Labels / Panels; i++)
        {
            var label = Add<Label>(panel, Sprites, new(0.5f, i % 8 / 8f));
            (label.Text, label.FontSize, label.Effect) = ($"名前{i}", 8, TextEffect.Outline);
        }
    }

    T Add<T>(Panel panel, int depth, Vector2 place) where T : Widget, new()
    {
        var widget = new SceneNode("widget", panel.Transform).AddComponent<T>();
        widget.Depth = depth;
        // The place of rest is kept, and Move adds the drift to it afresh, so that nothing
        // accumulates.
        m_moving.Add((widget.Transform, place * s_panelSize));
        return widget;
    }

    void Move(int frame)
    {
        // A circle of radius 10 that takes about 377 frames to close, more than are run: no frame
        // repeats an earlier position.
        var drift = 10 * new Vector2(MathF.Sin(frame / 60f), MathF.Cos(frame / 60f));
        foreach (var (transform, place) in m_moving) transform.LocalPosition = new(place + drift, 0);
    }

    static void DrawPlain(Dictionary<Texture, Texture2D> textures, Texture2D letters)
    {
        Raylib.PollInputEvents();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        var half = new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight) / 2;
        foreach (var item in DrawList.Scene.Items)
        {
            // Any texture that isn't one of the atlases is taken for the one with the letters.
            var texture = textures.GetValueOrDefault(item.Texture!, letters);
            var vertices = item.Vertices;
            for (var i = 0; i < vertices.Length; i += 4)
            {
                // Four vertices make a quad, and the first and third are opposite corners, which
                // is enough for an upright rectangle.
                var (topLeft, bottomRight) = (vertices[i], vertices[i + 2]);
                // The width serves for both axes because the textures are square: a Uv of 0.125 in
                // an atlas of 256 is pixel 32.
                var from = topLeft.Uv * texture.Width;
                var area = (bottomRight.Uv - topLeft.Uv) * texture.Width;
                // Positions count in half screen heights from the centre, with y upwards, while
                // Raylib counts pixels downwards from the top. The height comes out negative here
                // and is turned round in the call.
                var size = (bottomRight.Position - topLeft.Position) * half.Y;
                Raylib.DrawTexturePro(
                    texture,
                    new(from.X, from.Y, area.X, area.Y),
                    new(half.X + topLeft.Position.X * half.Y, half.Y - topLeft.Position.Y * half.Y, size.X, -size.Y),
                    Vector2.Zero, 0, Raylib_cs.Color.White);
            }
        }
        // Raylib gathers quads in a batch, and without EndDrawing it has to be flushed by hand
        // before the swap.
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    static Texture2D LoadPlain(int side)
    {
        var image = Raylib.GenImageColor(side, side, Raylib_cs.Color.White);
        var texture = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        return texture;
    }

    static Atlas MakeAtlas(int number)
    {
        var pixels = new byte[AtlasSide * AtlasSide * 4];
        // All four channels get the same value, from 255 in atlas 0 down to 143 in atlas 7, alpha
        // included.
        Array.Fill(pixels, (byte)(255 - number * 16));
        var atlas = new Atlas($"atlas {number}", Texture.FromPixels($"atlas {number}", AtlasSide, AtlasSide, pixels));
        // Eight to a row: sprite 49 starts at (32, 192), so that all 50 fit into 256 pixels.
        for (var i = 0; i < Sprites / Panels; i++) atlas.Add($"{i}", new(i % 8 * 32, i / 8 * 32, 32, 32));
        return atlas;
    }

    /// <summary>The value in the middle: a busy machine disturbs it least.</summary>
    static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
