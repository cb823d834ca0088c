/*
 * Turns a record into JSON by letting the record describe itself: Write opens an object, hands
 * this writer to the record's own Write, and the record calls back Field or Secret for its fields.
 * Nested records and arrays of records take the same path again. Keys come out in the order of
 * those calls, and RecordReader needs a single round of names only while its Read names them in
 * the same order.
 */
using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Fibra;

/// <summary>Writes records as JSON. 64-bit numbers travel as texts, since not every reader holds them exactly.</summary>
public sealed class RecordWriter
{
    /// <summary>
    /// Without validation, a record that writes misplaced tokens raises no error here but yields
    /// broken JSON.
    /// </summary>
    static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };
    static readonly JsonWriterOptions Indented = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, Indented = true };

    readonly Utf8JsonWriter json;
    readonly bool masked;

    RecordWriter(Utf8JsonWriter json, bool masked)
    {
        this.json = json;
        this.masked = masked;
    }

    public static void Write(IProtocolRecord record, IBufferWriter<byte> output, bool forPeople = false)
    {
        // Disposing flushes the last bytes into the output, so ToJson may read its buffer only
        // after this method returns.
        using var json = new Utf8JsonWriter(output, forPeople ? Indented : Compact);
        new RecordWriter(json, forPeople).Value(record);
    }

    public static ReadOnlySpan<byte> ToJson(IProtocolRecord record, bool forPeople = false)
    {
        var output = new ArrayBufferWriter<byte>(256);
        Write(record, output, forPeople);
        return output.WrittenSpan;
    }

    public void Field(ReadOnlySpan<byte> name, uint value) => json.WriteNumber(name, value);
    public void Field(ReadOnlySpan<byte> name, int value) => json.WriteNumber(name, value);
    /// <summary>
    /// A null becomes a JSON null, which RecordReader passes over, leaving the field as it was.
    /// </summary>
    public void Field(ReadOnlySpan<byte> name, string value) => json.WriteString(name, value);

    public void Field(ReadOnlySpan<byte> name, ulong value)
    {
        json.WritePropertyName(name);
        Value(value);
    }

    /// <summary>
    /// Only text for people is masked; an empty value stays visible as empty.
    /// </summary>
    public void Secret(ReadOnlySpan<byte> name, string value) =>
        json.WriteString(name, masked && !string.IsNullOrEmpty(value) ? "***" : value);

    /// <summary>
    /// Bytes go out as an array of numbers, such as [1,2], not as Base64, because RecordReader
    /// takes them one by one.
    /// </summary>
    public void Field(ReadOnlySpan<byte> name, byte[] values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) json.WriteNumberValue(value);
        json.WriteEndArray();
    }

    public void Field(ReadOnlySpan<byte> name, uint[] values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) json.WriteNumberValue(value);
        json.WriteEndArray();
    }

    public void Field(ReadOnlySpan<byte> name, ulong[] values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) Value(value);
        json.WriteEndArray();
    }

    /// <summary>
    /// A null element is written as null and read back as "".
    /// </summary>
    public void Field(ReadOnlySpan<byte> name, string[] values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) json.WriteStringValue(value);
        json.WriteEndArray();
    }

    public void Field(ReadOnlySpan<byte> name, IProtocolRecord value)
    {
        json.WritePropertyName(name);
        Value(value);
    }

    public void Field(ReadOnlySpan<byte> name, IProtocolRecord[] values)
    {
        json.WriteStartArray(name);
        foreach (var value in values) Value(value);
        json.WriteEndArray();
    }

    void Value(ulong value)
    {
        // The largest value, 18446744073709551615, has exactly 20 digits, so formatting can't run
        // out of room.
        Span<byte> digits = stackalloc byte[20];
        value.TryFormat(digits, out var length, default, CultureInfo.InvariantCulture);
        json.WriteStringValue(digits[..length]);
    }

    void Value(IProtocolRecord value)
    {
        json.WriteStartObject();
        value.Write(this);
        json.WriteEndObject();
    }
}
