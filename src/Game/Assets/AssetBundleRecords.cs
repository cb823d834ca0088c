namespace Velda;

/// <summary>One bundle of the resource server's listing.</summary>
public class AssetBundleFileInfo
{
    public string AssetBundleName { get; set; } = "";
    public uint FileSize { get; set; }
    public bool Variant { get; set; }
    public uint CRC { get; set; }
    public UInt128 Hash { get; set; }
    public uint Version { get; set; }
}

/// <summary>A bundle in memory, and how often it was asked for.</summary>
public class LoadedAssetBundle(Bundle bundle, string name, int refCount)
{
    public Bundle AssetBundle { get; } = bundle;
    public string Name { get; } = name;
    public int RefCount { get; private set; } = refCount;
    public bool IsUnreferenced => RefCount < 1;

    public void AddRefCount() => RefCount++;

    public void SubRefCount() => RefCount = Math.Max(0, RefCount - 1);
}

/// <summary>A bundle on its way; all who ask for it meanwhile share the one fetch.</summary>
public class RequestAssetBundle(SingleResult<Bundle> loadRequest)
{
    public SingleResult<Bundle> LoadRequest { get; } = loadRequest;
    public int RefCount { get; private set; } = 1;

    public void AddRefCount() => RefCount++;
}

/// <summary>The saved record of a bundle that was downloaded.</summary>
public class AssetBundleData
{
    public string m_AssetBundleName = "";
    public string m_AssetBundleHash = "";
    public uint m_AssetBundleCrc;
    public uint m_AssetBundleVersion;

    public AssetBundleData() { }

    public AssetBundleData(string name, string hash, uint crc, uint version) =>
        (m_AssetBundleName, m_AssetBundleHash, m_AssetBundleCrc, m_AssetBundleVersion) = (name, hash, crc, version);
}
