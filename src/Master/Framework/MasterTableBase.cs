using System.Collections;
using System.Text.Json;

namespace MasterCreator;

/// <summary>The rows of a design table, in stored order. They don't change once the table is loaded.</summary>
public abstract class MasterTableBase<T> : IEnumerable<T> where T : class, IMasterRecord<T>
{
    public abstract int Count { get; }
    public abstract void Foreach(Action<T> action);

    /// <summary>The first match, or null.</summary>
    public abstract T? Find(Predicate<T> match);
    public abstract List<T> FindAll(Predicate<T> match);

    /// <summary>Fills a list table from design rows; keyed tables stay as they are.</summary>
    public abstract void InportXml(MasterData masterData);
    public abstract IEnumerator<T> GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => MasterJson.ToText(Write);

    internal abstract void Write(Utf8JsonWriter json);
    internal abstract void Read(ref Utf8JsonReader json);
    internal abstract void Fill(IEnumerable<T> rows);
}
