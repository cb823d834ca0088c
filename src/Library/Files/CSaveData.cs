using System.Text;
using System.Xml;
using System.Xml.Serialization;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// Keeps one object a file, as an XML document that is enciphered unless told otherwise. No operation fails: what goes
/// wrong is a warning in the log, and the file keeps its earlier content.
/// </summary>
public class CSaveData
{
    static readonly XmlWriterSettings Format = new() { Encoding = new UTF8Encoding(), NewLineHandling = NewLineHandling.Entitize };

    public static void save<T>(T obj, string filePath, string fileName, bool isEncode = true, bool isEncrypt = true) =>
        Try("saved", fileName, () =>
        {
            var content = ToXml(obj);
            if (isEncrypt) content = RijndaelCryptor.Encode(content, SaveKey.KEY, SaveKey.IV);
            SafeFile.Write(PathOf(filePath, fileName, isEncode), content);
            return true;
        });

    /// <summary>The default value when there is no such file or it cannot be read; then it is set aside.</summary>
    public static T? load<T>(string filePath, string fileName, bool isEncode = true, bool isEncrypt = true) =>
        Try("loaded", fileName, () =>
        {
            var path = PathOf(filePath, fileName, isEncode);
            if (!File.Exists(path)) return default;
            var content = File.ReadAllBytes(path);
            try
            {
                if (isEncrypt) content = RijndaelCryptor.Decode(content, SaveKey.KEY, SaveKey.IV);
                return (T?)Serializer<T>.Instance.Deserialize(new MemoryStream(content));
            }
            catch (Exception exception) when (exception is not IOException)
            {
                SafeFile.SetAside(path);
                throw;
            }
        });

    public static void delete(string filePath, string fileName, bool isEncode = true, bool isEncrypt = true) =>
        Try("deleted", fileName, () =>
        {
            var path = PathOf(filePath, fileName, isEncode);
            if (File.Exists(path)) File.Delete(path);
            return true;
        });

    /// <summary>Keeps the bytes as they are.</summary>
    public static void save(string filePath, string fileName, byte[] savedata) =>
        Try("saved", fileName, () =>
        {
            SafeFile.Write(PathOf(filePath, fileName, isEncode: true), savedata);
            return true;
        });

    public static byte[]? load(string filePath, string fileName) =>
        Try("loaded", fileName, () =>
        {
            var path = PathOf(filePath, fileName, isEncode: true);
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        });

    static string PathOf(string filePath, string fileName, bool isEncode) =>
        CUtility.getEndsWithStr_Slash(filePath) + (isEncode ? ToFileName(fileName) : fileName);

    /// <summary>The Base64 alphabet that file names can bear.</summary>
    static string ToFileName(string name) => Base64Encoder.Encode(name).Replace('+', '-').Replace('/', '_');

    static byte[] ToXml<T>(T obj)
    {
        using var content = new MemoryStream();
        using (var writer = XmlWriter.Create(content, Format)) Serializer<T>.Instance.Serialize(writer, obj);
        return content.ToArray();
    }

    static T? Try<T>(string done, string fileName, Func<T?> action)
    {
        try
        {
            return action();
        }
        catch (Exception exception)
        {
            Log.Warning($"The save file \"{fileName}\" could not be {done}: {exception.Message}");
            return default;
        }
    }

    static class Serializer<T>
    {
        public static readonly XmlSerializer Instance = new(typeof(T));
    }
}
