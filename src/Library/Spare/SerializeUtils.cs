using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Records as Base64 text and back. The text holds the record's fields only: it never says which type to make.
/// </summary>
public static class SerializeUtils
{
    public static string Serialize<T>(T obj) where T : notnull => Base64Encoder.Encode(Json.Write(obj));

    public static T? Deserialize<T>(string str) => Json.Read<T>(Base64Encoder.Decode(str));
}
