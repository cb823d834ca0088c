/*
 * Takes measurements and shows them as rows of the ProfileManager's column, apart from FPSDraw,
 * which writes to a label of its own. A Profiler enters its row at start, and its late update
 * calls Measure once the row has widgets. Measure leads to Show or ShowTime, which set the bar and
 * the text; some kinds return early until an interval has passed or a count has changed.
 */
using System.Diagnostics;

namespace Velda.DebugMenu;

/// <summary>Measures one thing, and shows it in a row of the <see cref="ProfileManager"/>.</summary>
public abstract class Profiler : SceneComponent
{
    [SceneField] protected ProfileData m_data = new();

    protected override void OnStart() => ProfileManager.EntryProfileData(m_data);

    protected override void OnLateUpdate()
    {
        // A row entered while no ProfileManager lives has no label, and Show would fail on it.
        if (m_data.HasWidgets) Measure();
    }

    protected abstract void Measure();

    protected void Show(double rate, params ReadOnlySpan<string> lines)
    {
        m_data.m_rate = (float)rate;
        m_data.ResetText();
        // At least one line is needed. The last gets no line break, so callers that want one at
        // the end pass an empty string.
        foreach (var line in lines[..^1]) m_data.AppendTextLine(line);
        m_data.AppendText(lines[^1]);
        m_data.ApplyText();
    }

    /// <summary>A full bar is a whole frame.</summary>
    protected void ShowTime(string caption, TimeSpan time) =>
        Show(time.TotalSeconds * Clock.TargetFrameRate, $"{caption} {time.TotalMilliseconds:00.000}ms");
}

public class FpsProfiler : Profiler
{
    /// <summary>Seconds; 0 shows every frame by itself.</summary>
    [SceneField] float m_interval = 0.5f;
    double m_oldTime, m_fps;
    int m_frame;

    /// <summary>
    /// Clamped, so that a rate above the target doesn't overrun the bar: at a target of 60, 90
    /// gives 1 and 30 gives 0.5.
    /// </summary>
    public void UpdateData() => Show(Math.Clamp(m_fps / Clock.TargetFrameRate, 0, 1), $"FPS {m_fps:00.0}");

    protected override void OnEnabled() => (m_oldTime, m_frame) = (Clock.RealNow, 0);

    protected override void Measure()
    {
        // 1 / Clock.Delta below would be infinite. Such a frame isn't counted either.
        if (Clock.Delta == 0f) return;
        var passed = Clock.RealNow - m_oldTime;
        if (passed >= m_interval)
        {
            // An average over the interval: 30 frames in 0.5 seconds give 60.
            m_fps = m_interval == 0f ? 1 / Clock.Delta : m_frame / passed;
            UpdateData();
            (m_oldTime, m_frame) = (Clock.RealNow, 0);
        }
        // Counted after the reset, so the frame that closes one interval is the first of the next.
        m_frame++;
    }
}

/// <summary>Garbage collections, and the seconds between them.</summary>
public class GcCountProfiler : Profiler
{
    double m_last, m_total, m_min = double.MaxValue, m_max;
    /// <summary>
    /// No real count equals this, so the first Measure reports at once, with the gap since
    /// OnEnabled; later ones wait for a collection.
    /// </summary>
    int m_beforeGcCount = int.MinValue;
    int m_gcCount;

    protected override void OnEnabled() => m_last = Clock.RealNow;

    protected override void Measure()
    {
        if (GC.CollectionCount(0) == m_beforeGcCount) return;
        m_beforeGcCount = GC.CollectionCount(0);
        var gap = Clock.RealNow - m_last;
        (m_last, m_total, m_min, m_max) = (Clock.RealNow, m_total + gap, Math.Min(m_min, gap), Math.Max(m_max, gap));
        m_gcCount++;
        Show(0, $"GCCount {m_gcCount}", $"CollectionTime {gap:00.0}", $"AverageTime {m_total / m_gcCount:00.0}",
            $"MinTime {m_min:00.0}", $"MaxTime {m_max:00.0}", "");
    }
}

public abstract class MemoryProfiler : Profiler
{
    protected const double MB_SIZE = 1048576.0;

    [SceneField] protected float m_interval;
    double m_time;

    protected abstract void Read();

    protected override void Measure()
    {
        // An interval of 0 reads in every frame. As m_time starts at 0, the first read waits until
        // RealNow reaches the interval.
        if (Clock.RealNow - m_time < m_interval) return;
        m_time = Clock.RealNow;
        Read();
    }
}

/// <summary>The managed heap.</summary>
public class VmxMemoryProfiler : MemoryProfiler
{
    protected override void Read()
    {
        var used = GC.GetTotalMemory(forceFullCollection: false) / MB_SIZE;
        // The committed size dates from the last collection and can lag behind the used bytes;
        // taking the larger keeps the rate at 1 or below.
        var size = Math.Max(used, GC.GetGCMemoryInfo().TotalCommittedBytes / MB_SIZE);
        Show(used / size, $"VmxUsed :{used:0.00}MB", $"VmxHeap :{size:0.00}MB", "");
    }
}

/// <summary>The textures, beside all that the process holds.</summary>
public class KilnMemoryProfiler : MemoryProfiler
{
    protected override void Read()
    {
        var (used, total) = (Texture.TotalBytes / MB_SIZE, Environment.WorkingSet / MB_SIZE);
        Show(used / total, $"UsedMem {used:0.00}MB", $"TotalMem {total:0.00}MB");
    }
}

/// <summary>Marks the beginning of what the <see cref="AnimatorProfiler"/> measures.</summary>
public class AnimatorPreProfiler : SceneComponent
{
    long m_time = Stopwatch.GetTimestamp();

    public TimeSpan GetTime() => Stopwatch.GetElapsedTime(m_time);

    protected override void OnUpdate() => m_time = Stopwatch.GetTimestamp();
}

/// <summary>The time from the updates to the late updates, in which the engine animates.</summary>
public class AnimatorProfiler : Profiler
{
    [SceneField] AnimatorPreProfiler m_preProfiler = null!;

    /// <summary>
    /// Runs in the late update, so the time also holds whatever updates run after that of the
    /// pre-profiler.
    /// </summary>
    protected override void Measure() => ShowTime("Animator", m_preProfiler.GetTime());
}

/// <summary>The time that a camera takes: the one of its node, or else whichever shows the screens.</summary>
public class VeldaCamera : Profiler
{
    Camera? m_camera;
    long m_began;
    TimeSpan m_renderedTime;

    public void EnteryProfiler() =>
        ProfileManager.EntryProfileData(m_data = new("描画時間", 10, new(0f, 1f, 1f, 1f), Color.Black) { m_size = new(200f, 20f) });

    public void UpdateProfiler(TimeSpan time) => ShowTime("", time);

    protected override void OnStart() => EnteryProfiler();

    protected override void OnDisabled() => Watch(null);

    protected override void Measure()
    {
        // Looks in each late update until a camera is found, and again after OnDisabled has let go
        // of it.
        if (m_camera == null) Watch(GetComponent<Camera>() ?? Camera.ThatShows(EmptyScene.InterfaceLayer));
        UpdateProfiler(m_renderedTime);
    }

    void Watch(Camera? camera)
    {
        if (m_camera != null)
        {
            // The former camera is unhooked first; otherwise it would go on calling Begin and End
            // and mix its times with the new one's.
            m_camera.BeforeRender -= Begin;
            m_camera.AfterRender -= End;
        }
        m_camera = camera;
        if (camera == null) return;
        camera.BeforeRender += Begin;
        camera.AfterRender += End;
    }

    void Begin() => m_began = Stopwatch.GetTimestamp();

    void End() => m_renderedTime = Stopwatch.GetElapsedTime(m_began);
}

/// <summary>Counts the frames of each second of game time into a label.</summary>
public class FPSDraw : SceneComponent
{
    [SceneField] Label m_label = null!;
    int frameCount;
    double nextTime;

    public void StartFPS() => nextTime = Clock.Now + 1;

    protected override void OnEnabled() => StartFPS();

    protected override void OnUpdate()
    {
        frameCount++;
        // The next second starts where this one was due, not at the present time, so late frames
        // don't add up to a drift.
        if (Clock.Now < nextTime) return;
        m_label.Text = $"FPS : {frameCount}";
        (frameCount, nextTime) = (0, nextTime + 1);
    }
}
