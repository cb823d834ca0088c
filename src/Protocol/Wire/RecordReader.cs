using System.Globalization;
using System.Text.Json;

namespace Fibra;

/// <summary>
/// Reads records from JSON. A record names its fields in order; since they arrive in the same order, one round of
/// names takes the whole object. Keys that no field takes are passed over, missing ones leave their field as it is.
/// </summary>
public ref struct RecordReader
{
    Utf8JsonReader json;

    RecordReader(ReadOnlySpan<byte> text)
    {
        json = new Utf8JsonReader(text);
        json.Read();
    }

    public static T FromJson<T>(ReadOnlySpan<byte> text) where T : IProtocolRecord, new()
    {
        var record = new T();
        Fill(record, text);
        return record;
    }

    /// <summary>Fills a record from the text of one JSON object; anything else raises an <see cref="InvalidDataException"/>.</summary>
    public static void Fill(IProtocolRecord record, ReadOnlySpan<byte> text)
    {
        try
        {
            var reader = new RecordReader(text);
            reader.Fill(record);
            if (reader.json.Read()) throw new FormatException("text after the object");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException($"{record.GetType().Name}: {error.Message}", error);
        }
    }

    public void Field(ReadOnlySpan<byte> name, ref byte value) { if (At(name)) { value = json.GetByte(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref uint value) { if (At(name)) { value = json.GetUInt32(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref int value) { if (At(name)) { value = json.GetInt32(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref ulong value) { if (At(name)) { value = ULong(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref string value) { if (At(name)) { value = json.GetString()!; json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref byte[] value) { if (At(name)) value = Array((ref RecordReader r) => r.json.GetByte()); }
    public void Field(ReadOnlySpan<byte> name, ref uint[] value)
    {
        if (At(name))
            value = Array((ref RecordReader r) => r.json.GetUInt32());
    }
    public void Field(ReadOnlySpan<byte> name, ref ulong[] value) { if (At(name)) value = Array((ref RecordReader r) => r.ULong()); }
    public void Field(ReadOnlySpan<byte> name, ref string[] value)
    {
        if (At(name))
            value = Array((ref RecordReader r) => r.json.GetString() ?? "");
    }

    public void Field<T>(ReadOnlySpan<byte> name, ref T value) where T : IProtocolRecord, new()
    {
        if (At(name)) { value = Record<T>(); json.Read(); }
    }

    public void Field<T>(ReadOnlySpan<byte> name, ref T[] value) where T : IProtocolRecord, new()
    {
        if (At(name)) value = Array((ref RecordReader r) => r.Record<T>());
    }

    delegate T Element<T>(ref RecordReader reader);

    /// <summary>The next key is this one, and it has a value; the reader then stands on the value.</summary>
    bool At(ReadOnlySpan<byte> name)
    {
        if (json.TokenType != JsonTokenType.PropertyName || !json.ValueTextEquals(name)) return false;
        json.Read();
        if (json.TokenType != JsonTokenType.Null) return true;
        json.Read();
        return false;
    }

    T Record<T>() where T : IProtocolRecord, new()
    {
        var record = new T();
        Fill(record);
        return record;
    }

    void Fill(IProtocolRecord record)
    {
        if (json.TokenType != JsonTokenType.StartObject) throw new FormatException($"{json.TokenType} in place of an object");
        json.Read();
        while (json.TokenType != JsonTokenType.EndObject)
        {
            var before = json.BytesConsumed;
            record.Read(ref this);
            if (json.BytesConsumed != before) continue;
            json.Skip();
            json.Read();
        }
    }

    T[] Array<T>(Element<T> element)
    {
        if (json.TokenType != JsonTokenType.StartArray) throw new FormatException($"{json.TokenType} in place of an array");
        var values = new List<T>();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) values.Add(element(ref this));
        json.Read();
        return [.. values];
    }

    /// <summary>64-bit numbers travel as texts of digits, perhaps with blanks or a sign.</summary>
    ulong ULong()
    {
        if (json.TokenType == JsonTokenType.String && !json.ValueIsEscaped
            && ulong.TryParse(json.ValueSpan, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)) return value;
        throw new FormatException("A number of 64 bits is missing.");
    }
}
