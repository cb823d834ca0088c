using System.Security.Cryptography;

namespace Velda;

/// <summary>A sound or movie file of the server: where it comes from, where it is kept, and what it has to be.</summary>
public readonly struct FilePathInfo
{
    /// <exception cref="ArgumentException">The name leads out of the folder of downloaded files.</exception>
    public FilePathInfo(string name, uint version, bool builtin, string md5)
    {
        if (!SafeFile.StaysInside(name)) throw new ArgumentException($"\"{name}\" is no name of a downloaded file");
        (fileName, this.md5) = (name, md5);
        fileNameWithoutExtension = Path.GetFileNameWithoutExtension(name);
        downloadPaht = (builtin ? MwDownLoader.LocalPacksUrl + "/" : MwDownLoader.ServerUrl) + name;
        storagePath = Path.Join(MwDownLoader.LocalUrl, name);
    }

    public string fileName { get; }
    public string fileNameWithoutExtension { get; }
    public string downloadPaht { get; }
    public string storagePath { get; }
    public string md5 { get; }

    public bool IsExists => File.Exists(storagePath);

    /// <summary>The file is missing or another one. One that cannot be read is fetched again.</summary>
    public bool IsUpdate => !CheckFileMd5();

    public static string ConvertToWithoutExtension(string path) => Path.ChangeExtension(path, null);

    public bool CheckFileMd5()
    {
        try
        {
            if (!IsExists) return false;
            using var file = File.OpenRead(storagePath);
            return Convert.ToHexStringLower(MD5.HashData(file)) == md5;
        }
        catch (IOException)
        {
            return false;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Delete()
    {
        if (IsExists) File.Delete(storagePath);
    }
}
