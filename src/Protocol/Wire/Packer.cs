using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Velda.Engine;
using DvkLibrary;

namespace Fibra;

/// <summary>
/// Packs the bodies of requests and answers: gzip, then AES-256. The key is a setting that client and server share;
/// the initialisation vector belongs to the format.
/// </summary>
public sealed class Packer(string key)
{
    /// <summary>More than any answer holds; a larger one is refused before it fills the memory.</summary>
    public const int LargestBody = 64 * 1024 * 1024;

    const string Iv = "velda-wire-v1-iv";
    const int KeyLength = 32;

    public byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        using var packed = new MemoryStream(bytes.Length / 2);
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest, leaveOpen: true)) gzip.Write(bytes);
        return RijndaelCryptor.Encode(packed.ToArray(), key, Iv);
    }

    /// <summary>The bytes in a body; anything that this key didn't pack raises an <see cref="InvalidDataException"/>.</summary>
    public ReadOnlySpan<byte> Unpack(byte[] body, int largest = LargestBody)
    {
        using var gzip = new GZipStream(new MemoryStream(Decipher(body)), CompressionMode.Decompress);
        var unpacked = new MemoryStream(body.Length * 3);
        var chunk = new byte[64 * 1024];
        int length;
        while ((length = gzip.Read(chunk)) > 0)
        {
            if (unpacked.Length + length > largest) throw new InvalidDataException("The body is too large.");
            unpacked.Write(chunk, 0, length);
        }
        return unpacked.GetBuffer().AsSpan(0, (int)unpacked.Length);
    }

    byte[] Decipher(byte[] body)
    {
        try
        {
            return RijndaelCryptor.Decode(body, key, Iv);
        }
        catch (CryptographicException error)
        {
            throw new InvalidDataException("The body is damaged or packed with another key.", error);
        }
    }

    /// <summary>Takes the key from a file; the first to ask makes it.</summary>
    public static Packer FromFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (ReadOrCreate(path) is { Length: KeyLength } key && Ascii.IsValid(key)) return new Packer(key);
        SafeFile.SetAside(path);
        return new Packer(ReadOrCreate(path));
    }

    static string ReadOrCreate(string path)
    {
        using var file = OpenAlone(path);
        var key = new StreamReader(file).ReadToEnd().Trim();
        if (key == "")
        {
            key = RandomNumberGenerator.GetHexString(KeyLength, lowercase: true);
            file.Write(Encoding.ASCII.GetBytes(key));
        }
        return key;
    }

    /// <summary>A client and a server that start together must agree on one key, so each waits for the other.</summary>
    static FileStream OpenAlone(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.None };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        for (var attempt = 0; ; attempt++)
        {
            try
            {
                return new FileStream(path, options);
            }
            catch (IOException) when (attempt < 100)
            {
                Thread.Sleep(10);
            }
        }
    }
}
