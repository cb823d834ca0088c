using System.Security.Cryptography;
using System.Text;
using Velda.Engine;

namespace Velda.Server;

/// <summary>Signs what the id service and the store hand out, so that the game server can tell it from forgeries.</summary>
public sealed class Seal
{
    const int KeyLength = 32;

    readonly byte[] m_key;

    /// <summary>Takes the key from a file, and makes it when there is none, or a damaged one.</summary>
    public Seal(string file)
    {
        if (new FileInfo(file) is { Exists: true, Length: not KeyLength }) SafeFile.SetAside(file);
        // Whoever comes second reads what the first one wrote.
        if (!File.Exists(file)) Write(file);
        m_key = File.ReadAllBytes(file);
    }

    static void Write(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var draft = $"{file}.{Environment.ProcessId}";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options)) stream.Write(RandomNumberGenerator.GetBytes(KeyLength));
        try
        {
            File.Move(draft, file);
        }
        catch (IOException) when (File.Exists(file))
        {
            File.Delete(draft);
        }
    }

    public string Sign(params ReadOnlySpan<string> parts) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(m_key, Encoding.UTF8.GetBytes(string.Join('\n', parts))));

    public bool Fits(string signature, params ReadOnlySpan<string> parts) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Sign(parts)));
}
