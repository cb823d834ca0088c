using Velda.Engine;
using Xunit;

// The scene tree, the loop and the stores are one per process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Velda.Game.Tests;

/// <summary>Gives each test a fresh engine, and fails it when it logs an error that it has not announced.</summary>
public abstract class GameTest : IDisposable
{
    readonly List<string> m_errors = [];
    readonly List<string> m_announced = [];

    protected GameTest()
    {
        Loop.Reset();
        SceneLoader.Reset();
        UIButtonEvent.AlwaysInputEnable = true;
        Log.Written += Notice;
    }

    /// <summary>Errors with these words belong to the test.</summary>
    protected void ExpectError(string words) => m_announced.Add(words);

    void Notice(LogEntry entry)
    {
        if (entry.Kind is not (LogKind.Info or LogKind.Warning)) m_errors.Add(entry.Text);
    }

    public virtual void Dispose()
    {
        Loop.Reset();
        Log.Written -= Notice;
        GC.SuppressFinalize(this);
        Assert.Empty(m_errors.Where(error => !m_announced.Exists(error.Contains)));
    }
}
