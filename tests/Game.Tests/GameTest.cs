using System.Runtime.CompilerServices;
using Velda.Engine;
using Velda.Sources;
using Velda.Tests;
using Xunit;

// The scene tree, the loop and the stores are one per process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Velda.Game.Tests;

/// <summary>
/// Gives each test a fresh engine and the game's own design tables, and fails it when it logs an error that it has not announced.
/// </summary>
public abstract class GameTest : IDisposable
{
    static readonly MasterSources s_sources =
        new(FindTables(), static (place, fault) => throw new InvalidDataException($"{place}: {fault}"));
    static readonly HashSet<string> s_changedTables = [.. MasterTables.All.Select(static table => table.Name)];

    readonly List<string> m_errors = [];
    readonly List<string> m_announced = [];

    protected GameTest()
    {
        Tables.Prepare();
        foreach (var table in MasterTables.All.Where(static table => s_changedTables.Remove(table.Name)))
            table.Deseriaize(s_sources.Pack(table), null);
        Loop.Reset();
        SceneLoader.Reset();
        UIButtonEvent.AlwaysInputEnable = true;
        Log.Written += Notice;
    }

    static string FindTables([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../content/tables");

    /// <summary>Gives a design table other rows, for one test.</summary>
    protected static void LoadTable(string table, string columns, params string[] rows)
    {
        s_changedTables.Add(table);
        Tables.Load(table, columns, rows);
    }

    /// <summary>Errors with these words belong to the test, which has to bring them about.</summary>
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
        Assert.Empty(m_announced.Where(words => !m_errors.Exists(error => error.Contains(words))));
    }
}
