using System.Collections.Concurrent;

namespace Velda.Content.Build;

/// <summary>What is wrong in the sources, each with its file and line.</summary>
public sealed class Faults
{
    const int NamedPlaces = 3;

    readonly ConcurrentQueue<string> m_faults = new();
    readonly ConcurrentQueue<(string Place, string Message)> m_failures = new();

    public bool Any => !m_faults.IsEmpty || !m_failures.IsEmpty;

    public void Add(string place, string message) => m_faults.Enqueue($"{place}: {message}");

    public void Add(string fault) => m_faults.Enqueue(fault);

    /// <summary>What went wrong at heart; places that fail for one reason share a line.</summary>
    public void Add(string place, Exception failure) => m_failures.Enqueue((place, failure.GetBaseException().Message));

    public void Print(TextWriter to)
    {
        var failures = m_failures.GroupBy(static failure => failure.Message, static failure => failure.Place).Select(Describe);
        foreach (var fault in m_faults.Concat(failures).Distinct().Order(StringComparer.Ordinal)) to.WriteLine(fault);
    }

    static string Describe(IGrouping<string, string> failure)
    {
        var places = failure.Distinct().Order(StringComparer.Ordinal).ToArray();
        var others = places.Length > NamedPlaces ? $" and {places.Length - NamedPlaces} more" : "";
        return $"{string.Join(", ", places.Take(NamedPlaces))}{others}: {failure.Key}";
    }
}
