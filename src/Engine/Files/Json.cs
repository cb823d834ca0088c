using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velda.Engine;

/// <summary>Told by <see cref="Json"/> before an object is written and after it has been read.</summary>
public interface IJsonCallbacks
{
    void OnBeforeSerialize();
    void OnAfterDeserialize();
}

/// <summary>
/// Records as JSON: their public fields, base class first, in declaration order. Members that a text lacks keep what
/// the constructor gave them, members that the record lacks are passed over. Failures are exceptions, among them a null
/// for a field that never is null.
/// </summary>
public static class Json
{
    static readonly JsonFieldContract Contract = new();
    static readonly JsonSerializerOptions Compact = Options(indented: false);
    static readonly JsonSerializerOptions Indented = Options(indented: true);

    public static string Write(object value, bool indented = false)
    {
        ArgumentNullException.ThrowIfNull(value);
        return JsonSerializer.Serialize(value, value.GetType(), indented ? Indented : Compact);
    }

    public static void Write(Stream stream, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        JsonSerializer.Serialize(stream, value, value.GetType(), Compact);
    }

    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Compact);

    public static object? Read(string text, Type type) => JsonSerializer.Deserialize(text, type, Compact);

    public static T? Read<T>(Stream stream) => JsonSerializer.Deserialize<T>(stream, Compact);

    /// <summary>Overwrites the fields of an existing object that the text holds.</summary>
    public static void ReadInto(string text, object target)
    {
        using (Contract.Fill(target))
            JsonSerializer.Deserialize(text, target.GetType(), Compact);
    }

    static JsonSerializerOptions Options(bool indented) => new()
    {
        TypeInfoResolver = Contract,
        IncludeFields = true,
        RespectNullableAnnotations = true,
        WriteIndented = indented,
        IndentSize = 4,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonByteArrayConverter() },
    };
}
