using Velda.Engine;
using Xunit;

// The scene tree, the loop and the stores are one per process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Velda.Game.Tests;

/// <summary>Gives each test a fresh engine.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest() => Loop.Reset();

    public virtual void Dispose()
    {
        Loop.Reset();
        GC.SuppressFinalize(this);
    }
}
