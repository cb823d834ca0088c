/*
 * Replaces the serializer's default for byte arrays, a Base64 string, with a plain array such as
 * [1,255], in both directions.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velda.Engine;

/// <summary>Bytes travel as an array of numbers, as those of every other number type do.</summary>
sealed class JsonByteArrayConverter : JsonConverter<byte[]>
{
    public override byte[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException("An array of bytes must be an array of numbers.");
        // The count is unknown until the closing bracket. GetByte throws on anything but a whole
        // number from 0 to 255.
        var bytes = new List<byte>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) bytes.Add(reader.GetByte());
        return [.. bytes];
    }

    public override void Write(Utf8JsonWriter writer, byte[] value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        foreach (var number in value) writer.WriteNumberValue(number);
        writer.WriteEndArray();
    }
}
