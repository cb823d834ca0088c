/*
 * Records the hash, CRC and version of each downloaded bundle under its name. Queries and changes
 * work on a dictionary, while the file holds four lists in which one index stands for one bundle.
 * After Load, LoadInit must run to fill the dictionary from the lists; until then every lookup
 * finds nothing. Adding and removing touch only the dictionary, and Save rebuilds the lists from
 * it before writing.
 */
using System.Globalization;

namespace Velda;

/// <summary>Which bundles were downloaded, and in what state.</summary>
public class AssetBundleSaveData
{
    public const int FILE_VERSION = 1;
    public const string FILE_NAME = SaveData.ASSETBUNDLE_DL_LIST_FOLDER + "/Assetbundle.data";

    public int m_Version = FILE_VERSION;
    public List<string> m_AssetBundleName = [];
    public List<string> m_AssetBundleHash = [];
    public List<uint> m_AssetBundleCrc = [];
    public List<uint> m_AssetBundleVersion = [];

    readonly Dictionary<string, AssetBundleData> m_AssetBundleData = [];

    public void AddData(string assetbundleName, string hash, uint crc, uint version) =>
        m_AssetBundleData[assetbundleName] = new AssetBundleData(assetbundleName, hash, crc, version);

    public void RemoveData(string assetbundleName) => m_AssetBundleData.Remove(assetbundleName);

    /// <summary>0 for a bundle that was never downloaded.</summary>
    public UInt128 GetHash(string assetbundleName) =>
        UInt128.TryParse(Find(assetbundleName)?.m_AssetBundleHash, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var hash)
            ? hash
            : 0;

    /// <summary>
    /// A 0 may mean an unknown bundle or a stored 0; IsHasData tells them apart.
    /// </summary>
    public uint GetCrc(string assetbundleName) => Find(assetbundleName)?.m_AssetBundleCrc ?? 0;
    public uint GetVersion(string assetbundleName) => Find(assetbundleName)?.m_AssetBundleVersion ?? 0;
    public bool IsHasData(string assetbundleName) => m_AssetBundleData.ContainsKey(assetbundleName);

    AssetBundleData? Find(string assetbundleName) => m_AssetBundleData.GetValueOrDefault(assetbundleName);

    public static AssetBundleSaveData? Load() => SaveData.Load<AssetBundleSaveData>(FILE_NAME, isEncode: true, isEncrypt: true);

    public void LoadInit()
    {
        m_AssetBundleData.Clear();
        // The names decide how many entries there are. Where another list is shorter, the entry
        // gets an empty hash or 0, and a name that occurs twice keeps its later values.
        for (var i = 0; i < m_AssetBundleName.Count; i++)
            AddData(m_AssetBundleName[i], m_AssetBundleHash.ElementAtOrDefault(i) ?? "",
                m_AssetBundleCrc.ElementAtOrDefault(i), m_AssetBundleVersion.ElementAtOrDefault(i));
    }

    public void Save()
    {
        // Keys and values of an unchanged dictionary come in the same order, which keeps the four
        // lists aligned. Nothing may alter the dictionary between these lines.
        m_AssetBundleName = [.. m_AssetBundleData.Keys];
        m_AssetBundleHash = [.. m_AssetBundleData.Values.Select(data => data.m_AssetBundleHash)];
        m_AssetBundleCrc = [.. m_AssetBundleData.Values.Select(data => data.m_AssetBundleCrc)];
        m_AssetBundleVersion = [.. m_AssetBundleData.Values.Select(data => data.m_AssetBundleVersion)];
        SaveData.Save(this, FILE_NAME, isEncode: true, isEncrypt: true);
    }
}
