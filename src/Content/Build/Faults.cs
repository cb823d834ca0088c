using System.Collections.Concurrent;

namespace Velda.Content.Build;

/// <summary>What is wrong in the sources, each with its file and line.</summary>
public sealed class Faults
{
    readonly ConcurrentQueue<string> m_faults = new();

    public bool Any => !m_faults.IsEmpty;

    public void Add(string place, string message) => m_faults.Enqueue($"{place}: {message}");

    public void Add(string fault) => m_faults.Enqueue(fault);

    public void Print(TextWriter to)
    {
        foreach (var fault in m_faults.Distinct().Order(StringComparer.Ordinal)) to.WriteLine(fault);
    }
}
