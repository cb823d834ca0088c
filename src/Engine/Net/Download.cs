using System.Diagnostics;

namespace Velda.Engine;

/// <summary>A file fetched from a server, given up when it takes too long. The outcome arrives on the main thread.</summary>
public sealed class Download
{
    /// <summary>Small files from a near server follow each other faster than frames do: so much of a frame is theirs.</summary>
    static readonly TimeSpan s_shareOfFrame = TimeSpan.FromMilliseconds(6);

    static readonly List<Download> s_running = [];

    readonly WebRequest m_request;
    readonly TimeSpan m_timeOut;
    readonly bool m_countsSilenceOnly;
    float m_left;
    long m_received;
    readonly IProgress<float>? m_progress;
    readonly Action<byte[]> m_onDone;
    readonly Action<Exception> m_onFailed;

    static Download() => Loop.On(FramePhase.Input, StepAll);

    Download(string url, TimeSpan timeOut, bool countsSilenceOnly, IProgress<float>? progress,
        Action<byte[]> onDone, Action<Exception> onFailed)
    {
        m_request = new WebRequest("GET", url);
        (m_timeOut, m_countsSilenceOnly, m_progress, m_onDone, m_onFailed) = (timeOut, countsSilenceOnly, progress, onDone, onFailed);
        m_left = (float)timeOut.TotalSeconds;
    }

    public static void Get(string url, TimeSpan timeOut, IProgress<float>? progress, Action<byte[]> onDone, Action<Exception> onFailed) =>
        Get(url, timeOut, countsSilenceOnly: false, progress, onDone, onFailed);

    /// <summary>Makes something of the file before it is handed over, without costing the main thread a moment.</summary>
    public static void Get<T>(string url, TimeSpan timeOut, IProgress<float>? progress, Func<byte[], T> read,
        Action<T> onDone, Action<Exception> onFailed)
    {
        var result = default(T);
        var fetch = new Download(url, timeOut, countsSilenceOnly: false, progress, _ => onDone(result!), onFailed);
        fetch.m_request.Received = data => result = read(data);
        fetch.m_request.Send();
        s_running.Add(fetch);
    }

    /// <param name="countsSilenceOnly">The time begins anew with every piece that arrives.</param>
    public static void Get(string url, TimeSpan timeOut, bool countsSilenceOnly, IProgress<float>? progress,
        Action<byte[]> onDone, Action<Exception> onFailed)
    {
        var fetch = new Download(url, timeOut, countsSilenceOnly, progress, onDone, onFailed);
        fetch.m_request.Send();
        s_running.Add(fetch);
    }

    static void StepAll()
    {
        // What the program is paused for, however long, is nobody's delay.
        foreach (var fetch in s_running) fetch.m_left -= Clock.RealDelta;
        var start = Stopwatch.GetTimestamp();
        while (ReportFinished() && s_running.Count > 0)
        {
            var left = s_shareOfFrame - Stopwatch.GetElapsedTime(start);
            if (left <= TimeSpan.Zero || !SpinWait.SpinUntil(static () => s_running.Exists(static fetch => fetch.m_request.IsDone), left))
                return;
        }
    }

    /// <summary>Whether there were any. Who is told of one often asks for the next.</summary>
    static bool ReportFinished()
    {
        var areAny = false;
        for (var i = s_running.Count - 1; i >= 0; i--)
        {
            var fetch = s_running[i];
            if (!fetch.IsOver()) continue;
            areAny = true;
            s_running.RemoveAt(i);
            fetch.Report();
            fetch.m_request.Dispose();
        }
        return areAny;
    }

    bool IsOver()
    {
        m_progress?.Report(m_request.Progress);
        if (m_countsSilenceOnly && m_request.ReceivedBytes > m_received)
            (m_received, m_left) = (m_request.ReceivedBytes, (float)m_timeOut.TotalSeconds);
        return m_request.IsDone || m_left <= 0f;
    }

    void Report()
    {
        if (!m_request.IsDone) m_onFailed(new TimeoutException($"{m_request.Url} took too long"));
        else if (m_request.Error != null) m_onFailed(new IOException(m_request.Error));
        else if (m_request.Status != 200) m_onFailed(new IOException($"{m_request.Url} answered with status {m_request.Status}"));
        else m_onDone(m_request.Data);
    }
}
