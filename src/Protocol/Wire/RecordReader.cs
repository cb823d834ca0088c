using System.Globalization;
using System.Text.Json;

namespace Fibra;

/// <summary>
/// Reads records from JSON. A record names its fields in order; since they arrive in the same order, one round of
/// names takes the whole object. Keys that no field takes are passed over, missing ones leave their field as it is.
/// </summary>
/// <remarks>Arrays, records and numbers of 64 bits are essential: a record is whole only with all of those.</remarks>
public ref struct RecordReader
{
    readonly bool mustBeWhole;
    Utf8JsonReader json;

    /// <summary>Of the record that is being read, a bit for each essential field: those named in this round, and those found.</summary>
    (ulong Named, ulong Found) essentials;

    RecordReader(ReadOnlySpan<byte> text, bool mustBeWhole)
    {
        this.mustBeWhole = mustBeWhole;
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
    /// <param name="mustBeWhole">So does a record that is not, with a <see cref="KeyNotFoundException"/> inside.</param>
    public static void Fill(IProtocolRecord record, ReadOnlySpan<byte> text, bool mustBeWhole = false)
    {
        try
        {
            var reader = new RecordReader(text, mustBeWhole);
            reader.Fill(record);
            if (reader.json.Read()) throw new FormatException("text after the object");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{record.GetType().Name}: {error.Message}", error);
        }
    }

    public void Field(ReadOnlySpan<byte> name, ref byte value) { if (At(name)) { value = json.GetByte(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref uint value) { if (At(name)) { value = json.GetUInt32(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref int value) { if (At(name)) { value = json.GetInt32(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref string value) { if (At(name)) { value = json.GetString()!; json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref ulong value) { if (AtEssential(name)) { value = ULong(); json.Read(); } }
    public void Field(ReadOnlySpan<byte> name, ref byte[] value) => Array(name, ref value, (ref r) => r.json.GetByte());
    public void Field(ReadOnlySpan<byte> name, ref uint[] value) => Array(name, ref value, (ref r) => r.json.GetUInt32());
    public void Field(ReadOnlySpan<byte> name, ref ulong[] value) => Array(name, ref value, (ref r) => r.ULong());
    public void Field(ReadOnlySpan<byte> name, ref string[] value) => Array(name, ref value, (ref r) => r.json.GetString() ?? "");

    public void Field<T>(ReadOnlySpan<byte> name, ref T value) where T : IProtocolRecord, new()
    {
        if (AtEssential(name)) { value = Record<T>(); json.Read(); }
    }

    public void Field<T>(ReadOnlySpan<byte> name, ref T[] value) where T : IProtocolRecord, new() =>
        Array(name, ref value, (ref r) => r.Record<T>());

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

    bool AtEssential(ReadOnlySpan<byte> name)
    {
        var bit = essentials.Named + 1;
        essentials.Named |= bit;
        if (!At(name)) return false;
        essentials.Found |= bit;
        return true;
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
        var outer = essentials;
        essentials = default;
        do ReadRound(record);
        while (json.TokenType != JsonTokenType.EndObject);
        if (mustBeWhole && essentials.Found != essentials.Named) throw new KeyNotFoundException($"{record.GetType().Name} is incomplete.");
        essentials = outer;
    }

    void ReadRound(IProtocolRecord record)
    {
        var before = json.BytesConsumed;
        essentials.Named = 0;
        record.Read(ref this);
        if (json.BytesConsumed != before || json.TokenType == JsonTokenType.EndObject) return;
        json.Skip();
        json.Read();
    }

    void Array<T>(ReadOnlySpan<byte> name, ref T[] value, Element<T> element)
    {
        if (!AtEssential(name)) return;
        if (json.TokenType != JsonTokenType.StartArray) throw new FormatException($"{json.TokenType} in place of an array");
        var values = new List<T>();
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) values.Add(element(ref this));
        json.Read();
        value = [.. values];
    }

    /// <summary>64-bit numbers travel as texts of digits, perhaps with blanks or a sign.</summary>
    ulong ULong()
    {
        if (json.TokenType == JsonTokenType.String && !json.ValueIsEscaped
            && ulong.TryParse(json.ValueSpan, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)) return value;
        throw new FormatException("A number of 64 bits is missing.");
    }
}
