using System.Diagnostics;

namespace Velda.Content.Build;

/// <summary>Says how far a long piece of work is, in one line that moves; short work says nothing.</summary>
sealed class Progress(string subject, int count) : IDisposable
{
    static readonly TimeSpan s_pause = TimeSpan.FromSeconds(Console.IsErrorRedirected ? 30 : 0.5);

    readonly Stopwatch m_silence = Stopwatch.StartNew();
    int m_done;
    bool m_hasSpoken;

    public void Step()
    {
        lock (m_silence)
        {
            m_done++;
            if (m_silence.Elapsed < s_pause) return;
            Console.Error.Write($"\r{subject} {m_done}/{count}");
            m_silence.Restart();
            m_hasSpoken = true;
        }
    }

    public void Dispose()
    {
        if (m_hasSpoken) Console.Error.WriteLine($"\r{subject} {count}/{count}");
    }
}
