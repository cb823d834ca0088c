using System.Security.Cryptography;
using System.Text;

namespace DvkLibrary;

/// <summary>AES-256 in CBC mode with PKCS#7 padding; key and initialisation vector are the UTF-8 bytes of two texts.</summary>
public class RijndaelCryptor
{
    static readonly UTF8Encoding enc = new();
    static readonly Aes aes = CreateCipher();

    /// <summary>Writes the enciphered bytes to the stream and closes it.</summary>
    public static void Encode(Stream strm, byte[] rawdata, string prm_key, string prm_iv)
    {
        using var encryptor = aes.CreateEncryptor(enc.GetBytes(prm_key), enc.GetBytes(prm_iv));
        using var cipher = new CryptoStream(strm, encryptor, CryptoStreamMode.Write);
        cipher.Write(rawdata);
    }

    /// <summary>Writes the deciphered bytes to the stream, which stays open.</summary>
    public static void Decode(Stream strm, byte[] encryptdata, string prm_key, string prm_iv)
    {
        using var decryptor = aes.CreateDecryptor(enc.GetBytes(prm_key), enc.GetBytes(prm_iv));
        using var cipher = new CryptoStream(new MemoryStream(encryptdata, writable: false), decryptor, CryptoStreamMode.Read);
        cipher.CopyTo(strm, bufferSize: 4096);
    }

    public static byte[] Encode(byte[] rawdata, string prm_key, string prm_iv) => ToBytes(Encode, rawdata, prm_key, prm_iv);

    public static byte[] Decode(byte[] encryptdata, string prm_key, string prm_iv) => ToBytes(Decode, encryptdata, prm_key, prm_iv);

    static byte[] ToBytes(Action<Stream, byte[], string, string> convert, byte[] data, string key, string iv)
    {
        const int padding = 16;
        using var result = new MemoryStream(data.Length + padding);
        convert(result, data, key, iv);
        return result.ToArray();
    }

    static Aes CreateCipher()
    {
        var cipher = Aes.Create();
        cipher.Padding = PaddingMode.PKCS7;
        cipher.Mode = CipherMode.CBC;
        cipher.KeySize = 256;
        cipher.BlockSize = 128;
        return cipher;
    }
}
