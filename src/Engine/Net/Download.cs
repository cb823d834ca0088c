namespace Velda.Engine;

/// <summary>A file fetched from a server, given up when it takes too long. The outcome arrives on the main thread.</summary>
public sealed class Download
{
    static readonly List<Download> s_running = [];

    readonly WebRequest m_request;
    readonly double m_end;
    readonly IProgress<float>? m_progress;
    readonly Action<byte[]> m_onDone;
    readonly Action<Exception> m_onFailed;

    static Download() => Loop.On(FramePhase.Input, StepAll);

    Download(string url, TimeSpan timeOut, IProgress<float>? progress, Action<byte[]> onDone, Action<Exception> onFailed)
    {
        m_request = new WebRequest("GET", url);
        (m_end, m_progress, m_onDone, m_onFailed) = (Clock.RealNow + timeOut.TotalSeconds, progress, onDone, onFailed);
    }

    public static void Get(string url, TimeSpan timeOut, IProgress<float>? progress, Action<byte[]> onDone, Action<Exception> onFailed)
    {
        var fetch = new Download(url, timeOut, progress, onDone, onFailed);
        fetch.m_request.Send();
        s_running.Add(fetch);
    }

    static void StepAll()
    {
        for (var i = s_running.Count - 1; i >= 0; i--)
        {
            var fetch = s_running[i];
            if (!fetch.IsOver()) continue;
            s_running.RemoveAt(i);
            fetch.Report();
            fetch.m_request.Dispose();
        }
    }

    bool IsOver()
    {
        m_progress?.Report(m_request.Progress);
        return m_request.IsDone || Clock.RealNow >= m_end;
    }

    void Report()
    {
        if (!m_request.IsDone) m_onFailed(new TimeoutException($"{m_request.Url} took too long"));
        else if (m_request.Error != null) m_onFailed(new IOException(m_request.Error));
        else if (m_request.Status != 200) m_onFailed(new IOException($"{m_request.Url} answered with status {m_request.Status}"));
        else m_onDone(m_request.Data);
    }
}
