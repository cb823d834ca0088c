using Velda.Engine;

namespace DvkLibrary;

/// <summary>The columns of a version list.</summary>
public enum VERSION_TYPE
{
    FILEPATH = 0,
    ASSETPATH = 1,
    VERSION = 2,
    INASSETPATH = 3,
}

/// <summary>A bundle file: where it comes from and, once downloaded, the open bundle.</summary>
public class ASSETBUNDLE_DATA
{
    public int mVersion;
    public string mAssetPath = "";
    public bool mIsDone;
    public bool mIsError;
    public Bundle? mAssetBundle;
    public string mUrl = "";
}

/// <summary>Where a logical file lives: the bundle file and the name inside it.</summary>
public class ASSETBUNDLE_INDATA
{
    public string mFilePath = "";
    public string mAssetPath = "";
    public int mVersion;
    public string mInAssetPath = "";
}

/// <summary>A bundle file's version, for the record that the caller keeps.</summary>
public class ASSETBUNDLE_SAVE_DATA
{
    public int mVersion;
    public string mAssetPath = "";
    public bool mIsNew;
}

/// <summary>
/// Knows from a version list which bundle files there are, keeps those that are open, and finds assets by their logical
/// path. Bundles are named with or without their extension.
/// </summary>
public static class CAssetBundleManager
{
    const string Extension = ".assetbundle";

    static List<ASSETBUNDLE_DATA> mAssetBundleData = [];
    static List<ASSETBUNDLE_INDATA> mInAssetBundleData = [];
    static List<ASSETBUNDLE_SAVE_DATA> mAssetBundleSaveData = [];
    static string mBaseURL = "";

    public static void init(string url)
    {
        mAssetBundleData = [];
        mInAssetBundleData = [];
        mAssetBundleSaveData = [];
        mBaseURL = url;
    }

    /// <summary>Registers the rows of a version list in place of all earlier ones. A bundle's first row tells its version.</summary>
    public static void setVersionData(string[][]? csvData)
    {
        destroy(false);
        init(mBaseURL);
        foreach (var row in csvData ?? []) AddRow(row);
    }

    public static int getDLNum() => mAssetBundleData.Count;

    public static ASSETBUNDLE_DATA getAssetBundleData(int index) => mAssetBundleData[index];

    public static ASSETBUNDLE_DATA? getAssetBundleData(string filePath)
    {
        var name = ToFileName(filePath);
        return mAssetBundleData.Find(data => data.mAssetPath == name);
    }

    public static ASSETBUNDLE_INDATA getInAssetBundleData(int index) => mInAssetBundleData[index];

    public static int getInAssetBundleDataCount() => mInAssetBundleData.Count;

    public static ASSETBUNDLE_SAVE_DATA getAssetBundleSaveData(int index) => mAssetBundleSaveData[index];

    public static ASSETBUNDLE_SAVE_DATA? getAssetBundleSaveData(string filePath)
    {
        var name = ToFileName(filePath);
        return mAssetBundleSaveData.Find(data => data.mAssetPath == name);
    }

    public static bool getAssetBundleIsNew(string filePath) => getAssetBundleSaveData(filePath)?.mIsNew ?? false;

    public static void setAssetBundle(Bundle? ab, int index)
    {
        var data = mAssetBundleData[index];
        data.mAssetBundle = ab;
        data.mIsDone = true;
    }

    /// <summary>Keeps a bundle that is open already.</summary>
    public static void setAssetBundle(Bundle? ab, string filePath)
    {
        if (getAssetBundleData(filePath) is { mAssetBundle: null } data) setAssetBundle(ab, mAssetBundleData.IndexOf(data));
    }

    public static Bundle? findAssetBundle(string filePath) => getAssetBundleData(filePath)?.mAssetBundle;

    public static Bundle? findAssetBundle(int index) => mAssetBundleData[index].mAssetBundle;

    /// <summary>The bundle file that holds a logical file.</summary>
    public static ASSETBUNDLE_DATA? findAssetBundleDataFromFilePath(string filePath) => DataOf(FindRow(filePath));

    /// <summary>The asset of a logical file; null unless its bundle is open.</summary>
    public static object? getResouceFromFilePath(string filePath)
    {
        var row = FindRow(filePath);
        return row is null ? null : DataOf(row)?.mAssetBundle?.Load<object>(row.mInAssetPath);
    }

    public static void replaceVersionData(int version, string filePath)
    {
        if (getAssetBundleData(filePath) is { } data) data.mVersion = version;
        if (getAssetBundleSaveData(filePath) is { } saved) saved.mVersion = version;
    }

    /// <summary>Removes the first bundle file whose name contains the text.</summary>
    public static void removeAssetBundleData(string assetName)
    {
        mAssetBundleData.Remove(data => data.mAssetPath.Contains(assetName, StringComparison.Ordinal));
        mAssetBundleSaveData.Remove(data => data.mAssetPath.Contains(assetName, StringComparison.Ordinal));
    }

    public static void unloadAssetBundle(int index) => Close(mAssetBundleData[index]);

    public static void unloadAssetBundle(string filePath)
    {
        if (getAssetBundleData(filePath) is { } data) Close(data);
    }

    /// <summary>Closes all bundles. Objects loaded from them live on as long as they are used, whatever the flag says.</summary>
    public static void destroy(bool flg) => mAssetBundleData.ForEach(Close);

    /// <summary>Closes all bundles and forgets the version list, but not the record of versions.</summary>
    public static void destroy()
    {
        destroy(true);
        mAssetBundleData = [];
        mInAssetBundleData = [];
    }

    public static string getURL(int index) => mAssetBundleData[index].mUrl;

    public static string getURL(string assetBundleName) => getAssetBundleData(assetBundleName)!.mUrl;

    public static int getVersion(int index) => mAssetBundleData[index].mVersion;

    public static int getVersion(string assetBundleName) => getAssetBundleData(assetBundleName)!.mVersion;

    public static string getFilePath(int index) => mAssetBundleData[index].mAssetPath;

    static void AddRow(string[] row)
    {
        var path = row[(int)VERSION_TYPE.ASSETPATH];
        var version = row[(int)VERSION_TYPE.VERSION].ToInt();
        var entry = new ASSETBUNDLE_INDATA
        {
            mFilePath = row[(int)VERSION_TYPE.FILEPATH],
            mAssetPath = path,
            mVersion = version,
            mInAssetPath = row[(int)VERSION_TYPE.INASSETPATH],
        };
        if (DataOf(entry) is null)
        {
            mAssetBundleData.Add(new ASSETBUNDLE_DATA { mVersion = version, mAssetPath = path, mUrl = mBaseURL + path });
            mAssetBundleSaveData.Add(new ASSETBUNDLE_SAVE_DATA { mVersion = version, mAssetPath = path });
        }
        mInAssetBundleData.Add(entry);
    }

    static ASSETBUNDLE_INDATA? FindRow(string filePath) => mInAssetBundleData.Find(row => row.mFilePath == filePath);

    static ASSETBUNDLE_DATA? DataOf(ASSETBUNDLE_INDATA? row) => mAssetBundleData.Find(data => data.mAssetPath == row?.mAssetPath);

    static void Close(ASSETBUNDLE_DATA data)
    {
        data.mAssetBundle?.Dispose();
        data.mAssetBundle = null;
    }

    static string ToFileName(string name) => name.Contains(Extension, StringComparison.Ordinal) ? name : name + Extension;
}
