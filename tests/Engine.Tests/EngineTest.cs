using Velda.Engine;
using Xunit;

// The scene tree and the loop are one per process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Velda.Engine.Tests;

/// <summary>Gives each test a fresh engine, and collects what is logged.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly List<LogEntry> Logged = [];

    protected EngineTest()
    {
        Loop.Reset();
        Log.Written += Logged.Add;
    }

    public virtual void Dispose()
    {
        Log.Written -= Logged.Add;
        Loop.Reset();
        GC.SuppressFinalize(this);
    }
}
