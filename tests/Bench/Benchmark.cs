using System.Diagnostics;

namespace Velda.Bench;

/// <summary>A measured value that must not be above its limit.</summary>
public sealed record Figure(string Name, double Value, double Limit);

/// <summary>Measures something; ProtocolBench is called "protocol" on the command line.</summary>
public abstract class Benchmark
{
    public virtual string Name => NameOf(GetType());

    protected static string NameOf(Type type) => type.Name.Replace("Bench", "").ToLowerInvariant();

    public abstract IEnumerable<Figure> Measure();

    /// <summary>
    /// Milliseconds that each of some actions takes at its best. They take turns, so that whatever else the machine does
    /// meets them all.
    /// </summary>
    protected static double[] Best(int rounds, params Action[] actions)
    {
        var best = new double[actions.Length];
        Array.Fill(best, double.MaxValue);
        for (var round = 0; round < rounds; round++)
            for (var i = 0; i < actions.Length; i++)
            {
                var start = Stopwatch.GetTimestamp();
                actions[i]();
                best[i] = Math.Min(best[i], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        return best;
    }
}
