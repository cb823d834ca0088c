using System.Text;

namespace DvkLibrary;

/// <summary>Texts as the Base64 of their UTF-8 bytes and back.</summary>
public class Base64Encoder
{
    static readonly UTF8Encoding enc = new();

    public static string Encode(string str) => Convert.ToBase64String(enc.GetBytes(str));

    public static string Decode(string str) => enc.GetString(Convert.FromBase64String(str));
}
