using System.Globalization;
using System.Text;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>How <see cref="CUtility.saveData"/> writes.</summary>
public enum DATA_TYPE
{
    TYPE_STRING = 0,
    TYPE_BYTE = 1,
}

/// <summary>Encodings by their code page.</summary>
public enum ENCODE_TYPE
{
    /// <summary>The platform's default encoding.</summary>
    ENCODE_SHIFT_JIS = 0,
    ENCODE_EUC_JP = 20932,
    ENCODE_UTF_8 = 65001,
}

public enum IOS_DEVICE_TYPE
{
    NONE = -1,
    IPHONE = 0,
    IPHONE_RETINA = 1,
    IPHONE_5 = 2,
    IPAD = 3,
    IPAD_RETINA = 4,
}

/// <summary>Files, texts and encodings.</summary>
public static partial class CUtility
{
    /// <summary>The folder of the program's data, with a slash at the end.</summary>
    public static string getApplicationPath() => getEndsWithStr_Slash(DataFolder.Path.ToMacPath());

    public static string getEndsWithStr(string src_str, string add_str) =>
        src_str.EndsWith(add_str, StringComparison.Ordinal) ? src_str : src_str + add_str;

    public static string getEndsWithStr_Slash(string src_str) => getEndsWithStr(src_str, "/");

    /// <summary>Writes the bytes as they are, or the text that they hold behind its length. A failure is a warning in the log.</summary>
    public static void saveData(byte[] data, string saveDataPath, DATA_TYPE saveType, ENCODE_TYPE encodeType)
    {
        try
        {
            SafeFile.Write(saveDataPath, saveType == DATA_TYPE.TYPE_BYTE ? data : WithLength(EncodingOf(encodeType).GetString(data)));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{saveDataPath} could not be written: {exception.Message}");
        }
    }

    /// <summary>The text of a path that contains "txt", else the bytes; null when the file cannot be read.</summary>
    public static object? readSaveData(string readDataPath) => OrNull<object>(() =>
    {
        if (!readDataPath.Contains("txt", StringComparison.Ordinal)) return File.ReadAllBytes(readDataPath);
        using var reader = new BinaryReader(File.OpenRead(readDataPath));
        return reader.ReadString();
    });

    /// <summary>-1 when the file cannot be read.</summary>
    public static long getFileSize(string checkFilePath)
    {
        try
        {
            using var file = File.OpenRead(checkFilePath);
            return file.Length;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return -1;
        }
    }

    public static bool isExistFileCheck(string checkFilePath) => getFileSize(checkFilePath) != -1;

    public static byte[]? string2Byte(string str, ENCODE_TYPE encodeType) => OrNull(() => EncodingOf(encodeType).GetBytes(str));

    public static string? byte2String(byte[] data, ENCODE_TYPE encodeType) => OrNull(() => EncodingOf(encodeType).GetString(data));

    /// <summary>
    /// Rows of fields. Commas split even inside quotes; a field that begins with a quote loses its first and last
    /// character. The rows from the first broken one on are null.
    /// </summary>
    public static string[]?[]? parseCsvData(string? csvData)
    {
        if (csvData is null) return null;
        var lines = parseTextList(csvData);
        var rows = new string[]?[lines.Length];
        for (var i = 0; i < lines.Length; i++)
        {
            var fields = lines[i].Split(',');
            if (Array.IndexOf(fields, "\"") >= 0) break;
            rows[i] = Array.ConvertAll(fields, ToField);
        }
        return rows;
    }

    public static string[] parseTextList(string text_list) => text_list.Trim().Replace("\r\n", "\n").Split('\n');

    public static bool findElement(string?[]? checkData, string findElemName) =>
        checkData is not null && Array.IndexOf(checkData, findElemName) >= 0;

    public static bool findElement(string?[]?[]? checkData, string findElemName) =>
        checkData is not null && Array.Exists(checkData, row => findElement(row, findElemName));

    public static bool isExecMobileDevice() => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    public static IOS_DEVICE_TYPE getIOSDeviceType() => IOS_DEVICE_TYPE.NONE;

    /// <summary>Whether the system, not the program, speaks Japanese.</summary>
    public static bool isJapanese() => CultureInfo.InstalledUICulture.TwoLetterISOLanguageName == "ja";

    /// <summary>Does nothing; released programs check nothing here.</summary>
    public static void CheckNull(object? obj, string message, object? context = null) { }

    static string ToField(string text) => (text.StartsWith('"') ? text[1..^1] : text).Replace("\\\"", "\"");

    static byte[] WithLength(string text)
    {
        using var content = new MemoryStream();
        using (var writer = new BinaryWriter(content)) writer.Write(text);
        return content.ToArray();
    }

    static Encoding EncodingOf(ENCODE_TYPE type) =>
        CodePagesEncodingProvider.Instance.GetEncoding((int)type) ?? Encoding.GetEncoding((int)type);

    static T? OrNull<T>(Func<T> action) where T : class
    {
        try
        {
            return action();
        }
        catch (Exception)
        {
            return null;
        }
    }
}
