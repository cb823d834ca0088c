/*
 * Table files are written through Member and Key and read by moving one Utf8JsonReader forward,
 * passed by reference all the way. Reading keeps one convention: a method starts on the token it
 * handles and leaves the reader on the first token after it. Read sets the reader on the first
 * token, EnterMember and IsAt find a value by name, and the Take methods consume it. A method that
 * stopped early or late would put the ones after it out of step.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace MasterCreator;

/// <summary>
/// Action and Func pass by value, so the callee would advance a copy of the reader and leave the
/// caller's behind; hence these two delegates with a ref parameter.
/// </summary>
delegate void JsonStep(ref Utf8JsonReader json);
delegate T JsonValue<out T>(ref Utf8JsonReader json);

/// <summary>Short words for reading and writing the members of table files. A "Take" reads a value and moves on to what follows.</summary>
static class MasterJson
{
    /// <summary>
    /// The relaxed encoder leaves characters such as &lt; and &amp; unescaped, so the output isn't
    /// fit for embedding in HTML as it is. With validation skipped, an unbalanced start or end is
    /// written without an exception.
    /// </summary>
    static readonly JsonWriterOptions s_compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };
    /// <summary>
    /// Copies s_compact, so it must stay below it: static fields are initialized in textual order.
    /// </summary>
    static readonly JsonWriterOptions s_indented = s_compact with { Indented = true };

    public static byte[] ToBytes(Action<Utf8JsonWriter> write) => Write(write, s_compact).WrittenSpan.ToArray();

    public static string ToText(Action<Utf8JsonWriter> write) => Encoding.UTF8.GetString(Write(write, s_indented).WrittenSpan);

    static ArrayBufferWriter<byte> Write(Action<Utf8JsonWriter> write, JsonWriterOptions options)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using var json = new Utf8JsonWriter(buffer, options);
        write(json);
        json.Flush();
        return buffer;
    }

    public static void Read(ReadOnlySpan<byte> document, JsonStep step)
    {
        var json = new Utf8JsonReader(document);
        // A new reader stands before the first token; this moves it there, as the Enter methods
        // require.
        json.Read();
        step(ref json);
    }

    public static void EnterObject(this ref Utf8JsonReader json) => json.Enter(JsonTokenType.StartObject);

    public static void EnterArray(this ref Utf8JsonReader json) => json.Enter(JsonTokenType.StartArray);

    static void Enter(this ref Utf8JsonReader json, JsonTokenType expected)
    {
        // A JSON null fails here too: it is neither an object nor an array.
        if (json.TokenType != expected) throw new JsonException($"{expected} was expected, not {json.TokenType}.");
        json.Read();
    }

    /// <summary>Enters the object and goes to the value of that member, if there is one.</summary>
    public static bool EnterMember(this ref Utf8JsonReader json, ReadOnlySpan<byte> member)
    {
        // On true the reader stands on the member's value, so calls can be chained to go deeper,
        // as the keyed table does with mTable and mList. On false it stands on the end of the
        // object.
        json.EnterObject();
        while (json.TokenType == JsonTokenType.PropertyName)
        {
            if (json.IsAt(member)) return true;
            json.SkipMember();
        }
        return false;
    }

    /// <summary>At the member of that name: goes to its value.</summary>
    public static bool IsAt(this ref Utf8JsonReader json, ReadOnlySpan<byte> member) =>
        json.TokenType == JsonTokenType.PropertyName && json.ValueTextEquals(member) && json.Read();

    public static void SkipMember(this ref Utf8JsonReader json)
    {
        // From a property name, Skip goes to the value and, for an object or array, on to its end;
        // the Read after it reaches the next name or the end of the object.
        json.Skip();
        json.Read();
    }

    public static uint TakeUint(this ref Utf8JsonReader json)
    {
        // Throws for a negative number, a fraction or one beyond the range of uint, rather than
        // rounding or wrapping.
        var value = json.GetUInt32();
        json.Read();
        return value;
    }

    public static int TakeInt(this ref Utf8JsonReader json)
    {
        var value = json.GetInt32();
        json.Read();
        return value;
    }

    public static float TakeFloat(this ref Utf8JsonReader json)
    {
        var value = json.GetSingle();
        json.Read();
        return value;
    }

    public static string TakeString(this ref Utf8JsonReader json)
    {
        // A JSON null becomes "".
        var value = json.GetString() ?? "";
        json.Read();
        return value;
    }

    public static T[] TakeArray<T>(this ref Utf8JsonReader json, JsonValue<T> take)
    {
        json.EnterArray();
        // The count comes first so that the array has its final size: [4,5,6] gives 3, and [] an
        // empty array. Each call of take must consume exactly one element.
        var values = new T[json.CountToEnd()];
        for (var i = 0; i < values.Length; i++) values[i] = take(ref json);
        json.Read();
        return values;
    }

    /// <summary>Looks ahead on a copy of the reader, which costs less than a list that grows.</summary>
    static int CountToEnd(this Utf8JsonReader json)
    {
        // Counts tokens, so the elements must be plain values: an object {"a":1} would count as 4.
        // The reader comes by value, so the caller's stays at the first element.
        var count = 0;
        for (; json.TokenType != JsonTokenType.EndArray; json.Read()) count++;
        return count;
    }

    /// <summary>A key is a text, a number, or the number of an enumeration's member.</summary>
    public static T TakeKey<T>(this ref Utf8JsonReader json)
    {
        // Any type but string and uint is read as an int, so T must then be int or an enumeration
        // based on it.
        if (typeof(T) == typeof(string)) return (T)(object)json.TakeString();
        if (typeof(T) == typeof(uint)) return Same<uint, T>(json.TakeUint());
        return Same<int, T>(json.TakeInt());
    }

    public static void Key<T>(this Utf8JsonWriter json, ReadOnlySpan<byte> name, T key)
    {
        // Mirrors TakeKey: an enumeration member with the value 3 is written as 3, not by its
        // name.
        if (key is string text) json.WriteString(name, text);
        else if (key is uint number) json.WriteNumber(name, number);
        else json.WriteNumber(name, Same<T, int>(key));
    }

    /// <summary>
    /// Reinterprets the bits without boxing or conversion, so both types must have the same size,
    /// here four bytes.
    /// </summary>
    static TTo Same<TFrom, TTo>(TFrom value) => Unsafe.As<TFrom, TTo>(ref value);

    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, uint value) => json.WriteNumber(name, value);
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, int value) => json.WriteNumber(name, value);
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, float value) => json.WriteNumber(name, value);
    /// <summary>
    /// A null string is written as JSON null, which TakeString reads back as "".
    /// </summary>
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, string value) => json.WriteString(name, value);
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, uint[] values) =>
        json.Array(name, values, static (json, value) => json.WriteNumberValue(value));
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, int[] values) =>
        json.Array(name, values, static (json, value) => json.WriteNumberValue(value));
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, float[] values) =>
        json.Array(name, values, static (json, value) => json.WriteNumberValue(value));
    public static void Member(this Utf8JsonWriter json, ReadOnlySpan<byte> name, string[] values) =>
        json.Array(name, values, static (json, value) => json.WriteStringValue(value));

    static void Array<T>(this Utf8JsonWriter json, ReadOnlySpan<byte> name, T[] values, Action<Utf8JsonWriter, T> write)
    {
        json.WriteStartArray(name);
        foreach (var value in values) write(json, value);
        json.WriteEndArray();
    }
}
