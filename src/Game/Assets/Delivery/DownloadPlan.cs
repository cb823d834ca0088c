namespace Velda;

/// <summary>Finds out what has to be downloaded. Bundles go by the hash of their content, sounds and movies by their digest.</summary>
static class DownloadPlan
{
    /// <summary>The bundles that changed or were asked for. Folders with an ignore rule count only when asked for, or had before.</summary>
    /// <param name="onlyFiles">Leaves out what was neither asked for nor had before.</param>
    public static void FindBundles(string[]? specifyList, bool onlyFiles, Action<List<string>> onComplete)
    {
        var saved = SaveDataManager.Instance.AssetBundleSaveData;
        var otherDevices = AssetBundleManager.GetVariantNameList().Where(name => name.Contains(".etc")).ToHashSet();
        var changed = AssetBundleManager.GetAllAssetBundles()
            .Where(name => !otherDevices.Contains(name) && AssetBundleManager.GetAssetBundleFileInfoHash(name) != saved.GetHash(name))
            .ToList();
        var ignored = AssetbundleIgnorePathMstTable.Instance.Where(row => row.Enebled == 1).Select(row => row.IgnorePath).ToHashSet();
        var had = changed.Where(saved.IsHasData).ToHashSet();
        MainThread.RunAside(() => changed.FindAll(IsWanted), onComplete);

        bool IsWanted(string name)
        {
            if (had.Contains(name)) return true;
            var isOpen = !ignored.Contains(name[..(name.LastIndexOf('/') + 1)]);
            if (specifyList is not { Length: > 0 }) return isOpen;
            return specifyList.Any(path => CheckSpecifyPath(path, name)) || isOpen && !onlyFiles;
        }
    }

    /// <summary>"card/*" asks for all that begins so; a name without extension means the bundle.</summary>
    public static bool CheckSpecifyPath(string specifyPath, string assetPath)
    {
        var star = specifyPath.IndexOf('*');
        if (star >= 0 && assetPath.StartsWith(specifyPath[..star], StringComparison.Ordinal)) return true;
        return (Path.HasExtension(specifyPath) ? specifyPath : specifyPath + AssetBundleConst.ASSETBUNDLE_EXTENSION) == assetPath;
    }

    /// <summary>The files that are missing or damaged, out of a list of the server's.</summary>
    /// <param name="ignoreList">Names that are fetched only when asked for, as long as they are not there.</param>
    public static void FindFiles(string[]? specifyList, bool onlyFiles, FilePathInfo[] files,
        string[] ignoreList, Action<List<FilePathInfo>> onComplete)
    {
        var asked = (specifyList ?? []).ToHashSet();
        if (onlyFiles && asked.Count == 0)
        {
            onComplete([]);
            return;
        }
        var ignored = ignoreList.ToHashSet();
        MainThread.RunAside(() => files.Where(file => IsCandidate(file) && file.IsUpdate).ToList(), onComplete);

        bool IsCandidate(FilePathInfo file) =>
            asked.Contains(file.fileNameWithoutExtension)
                || !onlyFiles && (file.IsExists || !ignored.Contains(file.fileNameWithoutExtension));
    }
}
