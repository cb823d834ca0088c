namespace Velda;

/// <summary>
/// Keeps records as files of the player's data folder. What cannot be read counts as missing; what cannot be written leaves the old file.
/// </summary>
public static class SaveData
{
    public const string ASSETBUNDLE_DL_LIST_FOLDER = "Ab";
    public const string JSON_LOG_FOLDER = "JsonLog", JSON_MOCK_FOLDER = "JsonMockData";

    const string DATA_FOLDER = "Data";

    public static string DEFAULT_PATH => Path.Join(DataFolder.Path, DATA_FOLDER);
    public static string ASSETBUNDLE_DLLIST_PATH => Path.Join(DEFAULT_PATH, ASSETBUNDLE_DL_LIST_FOLDER);

    public static void Save<T>(T record, string path, bool isEncode, bool isEncrypt) where T : class
    {
        if (JsonManager.ToJson(record) is { } json) SaveJson(json, path, isEncode, isEncrypt);
        else Log.Warning($"The record {typeof(T).Name} has no text form: \"{path}\" stays as it was");
    }

    public static T? Load<T>(string path, bool isEncode, bool isEncrypt) where T : class =>
        JsonManager.FromJson<T>(LoadJson(path, isEncode, isEncrypt));

    public static void SaveJson(string jsonData, string path, bool isEncode, bool isEncrypt) =>
        CSaveData.save(jsonData, FolderOf(path), Path.GetFileName(path), isEncode, isEncrypt);

    public static string? LoadJson(string path, bool isEncode, bool isEncrypt) =>
        CSaveData.load<string>(FolderOf(path), Path.GetFileName(path), isEncode, isEncrypt);

    public static void Delete(string path, bool isEncode, bool isEncrypt) =>
        CSaveData.delete(FolderOf(path), Path.GetFileName(path), isEncode, isEncrypt);

    /// <summary>Writes the bytes as they are: in spite of the name, with no cipher. A failure is the caller's to handle.</summary>
    public static void EncriptWriteAllBytes(string file, byte[] bytes) => SafeFile.Write(file, bytes);

    public static byte[] DecriptReadAllBytes(string file) => File.ReadAllBytes(file);

    /// <summary>Where a file with an encoded name lies.</summary>
    public static string FileOf(string path) =>
        Path.Join(FolderOf(path), Base64Encoder.Encode(Path.GetFileName(path)).Replace('+', '-').Replace('/', '_'));

    static string FolderOf(string path) => Path.Join(DEFAULT_PATH, Path.GetDirectoryName(path));
}
