/*
 * Enciphers and deciphers byte arrays with AES in CBC mode. Both directions build the cipher in
 * the same way: the two texts become bytes, are cut to a limit, and pass through PBKDF2, which
 * yields key and IV together. The data carries no IV, so reading needs the same two texts as
 * writing.
 */
using System.Security.Cryptography;
using System.Text;

namespace Velda;

/// <summary>The cipher of design tables and scripts: AES-128 whose key and IV come from two texts.</summary>
public static class AesEncrypt
{
    const int KeyBits = 128;
    const int BlockBits = 128;
    /// <summary>
    /// Part of the stored format, like the hash below: data written with another count can no
    /// longer be read.
    /// </summary>
    const int Rounds = 1000;

    public static byte[] Decrypt(byte[] data, string encrypt_key, string encrypt_iv)
    {
        using var aes = Cipher(encrypt_key, encrypt_iv);
        return aes.DecryptCbc(data, aes.IV);
    }

    public static byte[] Encrypt(byte[] data, string encrypt_key, string encrypt_iv)
    {
        using var aes = Cipher(encrypt_key, encrypt_iv);
        return aes.EncryptCbc(data, aes.IV);
    }

    public static void Generate(string salt, string password, int keySize, int blockSize, out byte[] key, out byte[] iv) =>
        Generate(Cut(salt, keySize), Cut(password, blockSize), keySize, blockSize, out key, out iv);

    public static void Generate(byte[] saltBytes, byte[] passwordBytes, int keySize, int blockSize, out byte[] key, out byte[] iv)
    {
        // One run yields both parts: at 128 and 128 bits it gives 32 bytes, the first 16 for the
        // key and the rest for the IV.
        var derived = Rfc2898DeriveBytes.Pbkdf2(passwordBytes, saltBytes, Rounds, HashAlgorithmName.SHA1, (keySize + blockSize) / 8);
        key = derived[..(keySize / 8)];
        iv = derived[(keySize / 8)..];
    }

    /// <summary>
    /// The key text serves as salt and the IV text as password; swapping them gives another key.
    /// The caller disposes of the result.
    /// </summary>
    static Aes Cipher(string salt, string password)
    {
        var aes = Aes.Create();
        Generate(salt, password, KeyBits, BlockBits, out var key, out var iv);
        (aes.Key, aes.IV) = (key, iv);
        return aes;
    }

    /// <summary>Stored files rely on this: the size in bits is the limit in bytes.</summary>
    static byte[] Cut(string text, int limit)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        // The limit counts UTF-8 bytes, not characters; shorter texts pass whole, without padding.
        return bytes.Length > limit ? bytes[..limit] : bytes;
    }
}
