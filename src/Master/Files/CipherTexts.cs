using System.Security.Cryptography;

namespace Velda;

/// <summary>
/// The two texts behind the cipher of design tables and scripts. They stand in a file of their own that the first
/// build of the content makes, and that the client reads: no program holds them, and no log names them.
/// </summary>
public sealed class CipherTexts
{
    const int KeyLength = 55;
    const int IvLength = 32;
    const string Letters = "abcdefghijklmnopqrstuvwxyz0123456789";

    static CipherTexts? s_current;

    internal string Key { get; }
    internal string Iv { get; }

    CipherTexts(string key, string iv) => (Key, Iv) = (key, iv);

    internal static CipherTexts Current =>
        s_current ?? throw new InvalidOperationException("The cipher texts of the tables have not been read yet.");

    public static void Read(string file)
    {
        var lines = File.ReadAllLines(file);
        if (lines is not [{ Length: KeyLength } key, { Length: IvLength } iv])
            throw new InvalidDataException($"{file} should hold two lines, of {KeyLength} and of {IvLength} letters.");
        s_current = new CipherTexts(key, iv);
    }

    /// <summary>For the content build: makes the file if there is none.</summary>
    public static void ReadOrCreate(string file)
    {
        if (!File.Exists(file))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            File.WriteAllLines(file,
                [RandomNumberGenerator.GetString(Letters, KeyLength), RandomNumberGenerator.GetString(Letters, IvLength)]);
        }
        Read(file);
    }
}
