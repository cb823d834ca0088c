using System.Text.Json;

namespace MasterCreator;

/// <summary>A row of a design table: how it is read from and written to a table file, and built from the cells of its source.</summary>
public interface IMasterRecord<T> where T : class, IMasterRecord<T>
{
    static abstract T Read(ref Utf8JsonReader json);
    static abstract T FromRow(IReadOnlyDictionary<string, string> row);
    void Write(Utf8JsonWriter json);
}
