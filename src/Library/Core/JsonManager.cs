/*
 * Turns objects into JSON text and back, passing each conversion as a function to OrDefault, which
 * catches its exceptions. Two wrappers carry collections as objects. SerializeDictionary copies
 * its dictionary into two lists before writing and rebuilds it from them after reading;
 * SerializeList exposes its list directly and needs no such step.
 */
using System.Text.Json.Serialization;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>Records as JSON text and back. A failure gives an empty result and is not reported.</summary>
public static class JsonManager
{
    public static string? ToJson<T>(T obj) => OrDefault(() => Json.Write(obj!));

    public static string? ToIndentJson<T>(T obj) => OrDefault(() => Json.Write(obj!, indented: true));

    public static T? FromJson<T>(string? json) => OrDefault(() => Json.Read<T>(json!));

    public static object? FromJson(string? json, Type type) => OrDefault(() => Json.Read(json!, type));

    /// <summary>
    /// The default of a value type looks like real data: a failed read of an int gives 0, just as a
    /// stored 0 does.
    /// </summary>
    static T? OrDefault<T>(Func<T?> convert)
    {
        try
        {
            return convert();
        }
        catch (Exception)
        {
            return default;
        }
    }

    /// <summary>Lets a dictionary travel as an object with its keys and its values.</summary>
    public class SerializeDictionary<TKey, TValue> : IJsonCallbacks where TKey : notnull
    {
        public List<TKey> m_Keys = [];
        public List<TValue> m_Values = [];
        Dictionary<TKey, TValue> m_Target;

        /// <summary>
        /// Keeps the caller's dictionary itself, so entries added before OnBeforeSerialize runs are
        /// still written.
        /// </summary>
        public SerializeDictionary(Dictionary<TKey, TValue> target) => m_Target = target;

        [JsonConstructor]
        SerializeDictionary() => m_Target = [];

        public Dictionary<TKey, TValue> ToDictionary() => m_Target;

        public virtual void OnBeforeSerialize()
        {
            // A dictionary lists its keys and values in the same order, so equal indices belong
            // together.
            m_Keys = [.. m_Target.Keys];
            m_Values = [.. m_Target.Values];
        }

        public virtual void OnAfterDeserialize()
        {
            // Three keys with two values give two entries; the third key is dropped.
            var count = Math.Min(m_Keys.Count, m_Values.Count);
            m_Target = new Dictionary<TKey, TValue>(count);
            // A key that occurs twice makes Add throw.
            for (var i = 0; i < count; i++) m_Target.Add(m_Keys[i], m_Values[i]);
        }
    }

    /// <summary>Lets a list travel as an object.</summary>
    public class SerializeList<T>
    {
        public List<T> m_Target;

        public SerializeList(List<T> target) => m_Target = target;

        [JsonConstructor]
        SerializeList() => m_Target = [];

        public List<T> ToList() => m_Target;
    }
}
