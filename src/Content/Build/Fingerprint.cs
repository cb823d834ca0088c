using System.Security.Cryptography;
using System.Text;

namespace Velda.Content.Build;

/// <summary>Short texts that change when what they are made of changes.</summary>
public static class Fingerprint
{
    public static string Of(params ReadOnlySpan<string> parts)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in parts)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(part));
            hash.AppendData([0]);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
    }

    public static string OfFile(string path) => Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path)).AsSpan(0, 16));

    /// <summary>All files of a kind in a folder and below it.</summary>
    public static string OfFolder(string folder, string pattern) =>
        Directory.Exists(folder)
            ? Of(Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                .SelectMany(file => new[] { file[folder.Length..], OfFile(file) }).ToArray())
            : "";
}
