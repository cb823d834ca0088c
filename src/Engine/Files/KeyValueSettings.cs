namespace Velda.Engine;

/// <summary>Small texts that outlast the program, by their keys, in one file of the data folder.</summary>
public static class KeyValueSettings
{
    static string FilePath => Path.Join(DataFolder.Path, "settings.json");

    public static string? Get(string key) => Read().GetValueOrDefault(key);

    public static void Set(string key, string value)
    {
        var all = Read();
        all[key] = value;
        SafeFile.Write(FilePath, System.Text.Encoding.UTF8.GetBytes(Json.Write(all)));
    }

    public static void DeleteAll() => File.Delete(FilePath);

    static Dictionary<string, string> Read() =>
        File.Exists(FilePath) ? Json.Read<Dictionary<string, string>>(File.ReadAllText(FilePath)) ?? [] : [];
}
