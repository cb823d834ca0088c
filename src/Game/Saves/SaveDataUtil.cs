using System.Security.Cryptography;
using System.Text;

namespace Velda;

/// <summary>The text form in which parts of the save records travel to the server and back.</summary>
public static class SaveDataUtil
{
    public static string ToJson(object obj, bool is_encode)
    {
        var json = Json.Write(obj);
        return is_encode ? EncodeBase64(json) : json;
    }

    /// <summary>A new record for an empty text, null for one that cannot be read.</summary>
    public static T? JsonToData<T>(string json, bool is_decode) where T : class, new()
    {
        if (string.IsNullOrEmpty(json)) return new T();
        try
        {
            return JsonManager.FromJson<T>(is_decode ? DecodeBase64(json) : json);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public static string GetJsonHash(string json) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(json)));

    public static bool CheckJsonHash(string json1, string json2) => GetJsonHash(json1) == GetJsonHash(json2);

    public static string EncodeBase64(string str) =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes(str)).Replace('+', '-').Replace('/', '_');

    public static string DecodeBase64(string str) =>
        Encoding.UTF8.GetString(Convert.FromBase64String(str.Replace('-', '+').Replace('_', '/')));
}
