using System.IO.Hashing;
using System.Security.Cryptography;

namespace Velda;

/// <summary>Tells whether a file is still what it was; no defence against anybody.</summary>
public static class CheckSum
{
    /// <summary>32 digits, the letters among them small.</summary>
    public static string CheckSum_MD5(ReadOnlySpan<byte> data) => Convert.ToHexStringLower(MD5.HashData(data));
}

/// <summary>The usual check sum of 32 bits.</summary>
public static class CRC32
{
    public static uint Calc(ReadOnlySpan<byte> buf) => Crc32.HashToUInt32(buf);
}
