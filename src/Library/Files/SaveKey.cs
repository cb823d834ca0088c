using System.Security.Cryptography;
using System.Text;
using Velda.Engine;

namespace DvkLibrary;

/// <summary>
/// The key and the initialisation vector of all save files of an installation: random letters in a file that only its
/// owner can read. Save files cannot be read without it.
/// </summary>
static class SaveKey
{
    const int KeyLength = 32, VectorLength = 16;
    const string Letters = "abcdefghijklmnopqrstuvwxyz";

    static string s_folder = "", s_secret = "";

    public static string KEY => Secret[..KeyLength];

    public static string IV => Secret[KeyLength..];

    static string Secret
    {
        get
        {
            if (s_folder == DataFolder.Path) return s_secret;
            s_secret = ReadOrCreate(Path.Join(DataFolder.Path, "save.key"));
            s_folder = DataFolder.Path;
            return s_secret;
        }
    }

    static string ReadOrCreate(string path)
    {
        if (File.Exists(path) && File.ReadAllText(path) is { Length: KeyLength + VectorLength } present && Ascii.IsValid(present))
            return present;
        SafeFile.SetAside(path);
        var secret = RandomNumberGenerator.GetString(Letters, KeyLength + VectorLength);
        SafeFile.Write(path, Encoding.ASCII.GetBytes(secret), isSecret: true);
        return secret;
    }
}
