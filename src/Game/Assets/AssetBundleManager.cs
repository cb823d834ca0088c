/*
 * Keeps bundles in two tables: one for fetches under way, one for those that have arrived, each
 * entry with a count of its users. Initialize must succeed first, since names, variants and
 * dependencies come from the manifest and listing that it reads. LoadAssetBundle then asks
 * LoadAssetBundleCore for the bundle and for each one it needs, which shares a loaded or running
 * one or starts a Fetch. A finished fetch moves its count from the request table to the loaded
 * one. UnLoadAssetBundle undoes one load, and disposes of a bundle when its last user has gone.
 */
using System.Text;

namespace Velda;

/// <summary>Owns every bundle that the game holds: fetches it with what it needs, counts who asked, and lets it go again.</summary>
public static class AssetBundleManager
{
    /// <summary>
    /// Serves both as the manifest's file name on the server and as the name under which that
    /// bundle is opened.
    /// </summary>
    const string mPlatformFolderAndroid = AssetBundleConst.mPlatformFolderAndroid;

    /// <summary>
    /// By the name that GetVariantName gives, as are the requests.
    /// </summary>
    static readonly Dictionary<string, LoadedAssetBundle> mLoadedAssetBundles = [];
    /// <summary>
    /// What each bundle needs, by the name it was asked for; UnLoadAssetBundle reads here which
    /// others to release with it.
    /// </summary>
    static readonly Dictionary<string, string[]> mDependencies = [];
    /// <summary>
    /// An entry leaves as soon as its fetch ends, well or badly. Callbacks compare it with their
    /// own request to learn whether they still matter.
    /// </summary>
    static readonly Dictionary<string, RequestAssetBundle> mRequestAssetBundles = [];
    static Dictionary<string, AssetBundleFileInfo> mAssetBundleFileInfo = [];
    static List<string> mAssetBundleVariantList = [];
    static BundleManifest? mAssetBundleManifest;
    /// <summary>
    /// Bundles come from this address; the manifest and the listing come from the other one.
    /// </summary>
    static string mCachBaseURL = "";
    static string mNoneCachBaseURL = "";
    static TimeSpan mTimeOutThreshold;

    public static bool IsInitialized => mAssetBundleManifest != null;
    public static int LoadedCount => mLoadedAssetBundles.Count;

    /// <summary>Drops everything, then reads the server's manifest and listing anew.</summary>
    public static SingleResult<Unit> Initialize(string _chachbaseURL, string _nonecachbaseURL,
        bool _reDownLoadAssetBundleManifest, double _timeOutSecond)
    {
        (mCachBaseURL, mNoneCachBaseURL, mTimeOutThreshold) = (_chachbaseURL, _nonecachbaseURL, TimeSpan.FromSeconds(_timeOutSecond));
        // Emptied so that a fetch still under way finds its request gone, and doesn't enter its
        // bundle among the new ones.
        mRequestAssetBundles.Clear();
        UnLoadAllAssetBundle(true);
        var result = new SingleResult<Unit>();
        byte[]? manifest = null, listing = null;
        Get(mPlatformFolderAndroid, data => manifest = data);
        Get(AssetBundleConst.mAssetBundleFileSizeFileName, data => listing = data);
        return result;

        void Get(string file, Action<byte[]> keep) => Download.Get($"{mNoneCachBaseURL}/{file}", mTimeOutThreshold, null, data =>
        {
            keep(data);
            // The two files may arrive in either order: only the callback that finds both goes on
            // to read them.
            if (manifest == null || listing == null) return;
            try
            {
                Read(manifest, listing);
            }
            catch (Exception error)
            {
                result.Fail(error);
                return;
            }
            result.Succeed(Unit.Default);
        }, result.Fail);
    }

    /// <summary>
    /// For developers' trials: the manager forgets the game's bundles and where they come from, until the result is disposed of.
    /// </summary>
    public static IDisposable SetAside()
    {
        // The bundles are copied out, not disposed of, as the table is about to be emptied. For
        // the listing, references are enough: Read puts new objects in place and leaves the old
        // ones unchanged.
        var (loaded, addresses) = (mLoadedAssetBundles.ToArray(), (mCachBaseURL, mNoneCachBaseURL, mTimeOutThreshold));
        var listed = (mAssetBundleManifest, mAssetBundleFileInfo, mAssetBundleVariantList);
        mLoadedAssetBundles.Clear();
        return Disposable.Create(() =>
        {
            // The order matters: first the trial's late fetches are disowned, then its bundles are
            // disposed of, and only then do the game's return. Put back earlier, they would be
            // disposed of too.
            mRequestAssetBundles.Clear();
            UnLoadAllAssetBundle(true);
            foreach (var (name, bundle) in loaded) mLoadedAssetBundles[name] = bundle;
            (mCachBaseURL, mNoneCachBaseURL, mTimeOutThreshold) = addresses;
            (mAssetBundleManifest, mAssetBundleFileInfo, mAssetBundleVariantList) = listed;
        });
    }

    /// <summary>Lines of the listing that name no hash take the manifest's.</summary>
    static void Read(byte[] manifestFile, byte[] listing)
    {
        using var bundle = Bundle.Open(new MemoryStream(manifestFile), mPlatformFolderAndroid);
        var manifest = BundleManifest.Parse(bundle.Load<byte[]>(AssetBundleConst.mAssetBundleManifestFileName)!);
        // Whatever can throw while parsing comes before the first assignment is made, so a bad
        // file leaves the earlier tables as they were. The manifest is set last, as IsInitialized
        // depends on it.
        mAssetBundleFileInfo = AssetBundleListing.Parse(Encoding.UTF8.GetString(listing), manifest.HashOf);
        mAssetBundleVariantList = [.. manifest.VariantNames];
        mAssetBundleManifest = manifest;
    }

    /// <summary>Loads a bundle together with all that it needs. Every call counts as one more user.</summary>
    public static SingleResult<Bundle> LoadAssetBundle(string name, IProgress<float>? progress = null)
    {
        var wanted = LoadAssetBundleCore(name, progress, isDownLoad: false);
        // The manifest's list is taken as it is: the needed bundles go through
        // LoadAssetBundleCore, which looks up no further dependencies.
        var needed = mAssetBundleManifest?.DependenciesOf(name) ?? [];
        if (needed.Length > 0) mDependencies[name] = needed;
        var result = new SingleResult<Bundle>();
        // Counts the parts still missing: with two needed bundles it starts at 3, and the third
        // arrival hands over the wanted bundle, whichever part came last. A part that fails never
        // counts down, so the result can't succeed after it.
        var left = needed.Length + 1;
        foreach (var part in needed.Select(other => LoadAssetBundleCore(other, null, isDownLoad: false)).Prepend(wanted))
            part.Subscribe(_ =>
            {
                if (--left == 0) wanted.Subscribe(result.Succeed);
            }, result.Fail);
        return result;
    }

    /// <summary>Brings a bundle into the cache, past all caches between here and the server.</summary>
    public static SingleResult<Unit> DownLoadAssetBundle(string name, IProgress<float>? progress = null)
    {
        var result = new SingleResult<Unit>();
        // A bundle that is loaded or already on its way isn't fetched again; its present result
        // serves.
        LoadAssetBundleCore(name, progress, isDownLoad: true).Subscribe(_ =>
        {
            // Gives back the use that this load counted, so that the bundle doesn't stay in memory
            // just for having been downloaded.
            UnLoadAssetBundle(name);
            result.Succeed(Unit.Default);
        }, result.Fail);
        return result;
    }

    static SingleResult<Bundle> LoadAssetBundleCore(string name, IProgress<float>? progress, bool isDownLoad)
    {
        name = GetVariantName(name);
        if (!IsInitialized)
            return SingleResult<Bundle>.Failed(new InvalidOperationException(
                "Please AssetBundleManager.Initialize. and waiting for the completion of initialization please"));
        // A loaded bundle is answered with a result that has already succeeded, so callers treat
        // both cases alike.
        if (mLoadedAssetBundles.TryGetValue(name, out var loaded))
        {
            loaded.AddRefCount();
            var present = new SingleResult<Bundle>();
            present.Succeed(loaded.AssetBundle);
            return present;
        }
        if (mRequestAssetBundles.TryGetValue(name, out var running))
        {
            // Late callers join the running fetch and share its result. Their progress and
            // isDownLoad have no effect, as the request has gone out.
            running.AddRefCount();
            return running.LoadRequest;
        }
        return Fetch(name, progress, isDownLoad);
    }

    static SingleResult<Bundle> Fetch(string name, IProgress<float>? progress, bool isDownLoad)
    {
        var request = new RequestAssetBundle(new SingleResult<Bundle>());
        // Entered before the fetch begins: the callbacks look for it, even if one should run at
        // once.
        mRequestAssetBundles[name] = request;
        // A bundle that isn't listed has the hash 0, which is passed on as null, for "not known".
        var hash = GetAssetBundleFileInfoHash(name);
        BundleCache.Open(GetAssetbundleUrl(name, isDownLoad), name, hash == 0 ? null : hash, mTimeOutThreshold, progress, bundle =>
        {
            // The manager may have started anew while the bundle was on its way.
            if (mRequestAssetBundles.GetValueOrDefault(name) == request)
            {
                mRequestAssetBundles.Remove(name);
                mLoadedAssetBundles[name] = new LoadedAssetBundle(bundle, name, request.RefCount);
                Assets.Mount(bundle);
            }
            // Comes after the bundle is entered, because subscribers may act on the table at once:
            // DownLoadAssetBundle unloads it from in here.
            request.LoadRequest.Succeed(bundle);
        }, error =>
        {
            // Frees the name for another try, but leaves a newer request of the same name alone.
            if (mRequestAssetBundles.GetValueOrDefault(name) == request) mRequestAssetBundles.Remove(name);
            request.LoadRequest.Fail(error);
        });
        return request.LoadRequest;
    }

    /// <summary>
    /// Only names that the manifest lists as having variants are changed; others pass through as
    /// they are.
    /// </summary>
    static string GetVariantName(string name) =>
        mAssetBundleVariantList.Contains(name)
            ? AssetBundleConst.AssetBundleNameChangeVariant(name, AssetBundleConst.mCurrentVariant)
            : name;

    /// <summary>
    /// The time makes each download's address a new one, so that no cache on the way can answer
    /// with an older copy.
    /// </summary>
    static string GetAssetbundleUrl(string name, bool isDownLoad) =>
        $"{mCachBaseURL}/{name}{(isDownLoad ? $"?datetime={DateTime.Now.ToFileTime()}" : "")}";

    /// <summary>Loads an asset with its bundle. An asset that the bundle does not hold arrives as null.</summary>
    public static SingleResult<T?> LoadAsset<T>(string bundleName, string assetName) where T : class
    {
        // The bundle stays counted after the asset has arrived; UnLoadAssetBundle gives that use
        // back.
        var result = new SingleResult<T?>();
        LoadAssetBundle(bundleName).Subscribe(bundle => bundle.LoadAsync<T>(assetName, result.Succeed), result.Fail);
        return result;
    }

    /// <summary>An asset of a bundle that is loaded already.</summary>
    public static T? LoadAssetSync<T>(string bundleName, string assetName) where T : class =>
        mLoadedAssetBundles.GetValueOrDefault(bundleName)?.AssetBundle.Load<T>(assetName);

    /// <summary>
    /// The array has one place for each entry of the bundle, and null where an entry doesn't load
    /// as T. The array itself is null when the bundle isn't loaded.
    /// </summary>
    public static T?[]? LoadAllAssetSync<T>(string bundleName, string assetName) where T : class
    {
        if (mLoadedAssetBundles.TryGetValue(bundleName, out var loaded))
            return loaded.AssetBundle.Entries.Select(entry => entry.Load(typeof(T)) as T).ToArray();
        Log.Error($"Does not load of AssetBundle: {bundleName} is completed");
        return null;
    }

    /// <summary>Begins to load a scene out of a bundle, and holds it back until the caller lets it appear.</summary>
    public static SingleResult<SceneLoad> LoadLevel(string bundleName, string sceneName, bool _isAdditive)
    {
        var result = new SingleResult<SceneLoad>();
        LoadAssetBundle(bundleName).Subscribe(_ =>
        {
            var load = Scenes.LoadAsync(sceneName, _isAdditive);
            // Set before the caller gets the load. The result succeeds once loading has begun, not
            // when the scene is ready.
            load.MayActivate = false;
            result.Succeed(load);
        }, result.Fail);
        return result;
    }

    /// <summary>
    /// The counterpart of one LoadAssetBundle: the bundle and each one it needs lose one user,
    /// except needed ones that a rule protects. Nothing happens for a bundle that isn't loaded,
    /// even if it is on its way.
    /// </summary>
    public static void UnLoadAssetBundle(string name)
    {
        if (!mLoadedAssetBundles.TryGetValue(name, out var loaded)) return;
        foreach (var needed in GetIgnorePathOmitAssetBundlePath(mDependencies.GetValueOrDefault(name) ?? []))
            if (mLoadedAssetBundles.TryGetValue(needed, out var other)) UnLoadAssetBundleCore(needed, other);
        // While the bundle still has users the list has to stay, since their later calls must
        // release the same dependencies.
        if (UnLoadAssetBundleCore(name, loaded)) mDependencies.Remove(name);
    }

    /// <summary>
    /// Releases this bundle alone, and tells whether it was the last use.
    /// </summary>
    static bool UnLoadAssetBundleCore(string name, LoadedAssetBundle loaded)
    {
        loaded.SubRefCount();
        if (!loaded.IsUnreferenced) return false;
        loaded.AssetBundle.Dispose();
        mLoadedAssetBundles.Remove(name);
        return true;
    }

    /// <summary>Releases once every loaded bundle that neither the given one needs nor a rule protects.</summary>
    public static void SafeUnLoadAllAssetBundle(string currentAssetBundleName)
    {
        var needed = mDependencies.GetValueOrDefault(currentAssetBundleName) ?? [];
        // The names are copied because unloading changes the table. One that has meanwhile gone as
        // another's dependency is passed over.
        foreach (var name in GetIgnorePathOmitAssetBundlePath(mLoadedAssetBundles.Keys.Except(needed).ToArray())) UnLoadAssetBundle(name);
    }

    /// <param name="isForce">Objects out of the bundles go too, as soon as nobody holds them.</param>
    public static void UnLoadAllAssetBundle(bool isForce)
    {
        // Disposes of them whatever their counts. Requests under way are not touched, so
        // Initialize and SetAside clear those themselves.
        foreach (var loaded in mLoadedAssetBundles.Values) loaded.AssetBundle.Dispose();
        mLoadedAssetBundles.Clear();
    }

    /// <summary>
    /// Keeps the names that no rule covers, in their order.
    /// </summary>
    public static string[] GetIgnorePathOmitAssetBundlePath(string[] names) =>
        names.Where(name => !AssetbundleIgnoreUnloadPathMstTable.Instance.Any(row => PathCheck(row.IgnorePath, name))).ToArray();

    /// <summary>A rule with a "*" segment covers everything that begins with the text before it.</summary>
    public static bool PathCheck(string specifyPath, string assetPath)
    {
        var segments = specifyPath.Split('/');
        var star = Array.IndexOf(segments, "*");
        return star >= 0 && assetPath.StartsWith(string.Join('/', segments[..star]), StringComparison.Ordinal) || specifyPath == assetPath;
    }

    public static bool TryGetLoadedAssetBundle(string name, out LoadedAssetBundle? loaded) =>
        mLoadedAssetBundles.TryGetValue(name, out loaded);

    public static string[] GetAllAssetBundles() => mAssetBundleManifest?.Names.ToArray() ?? [];
    public static BundleManifest? GetAssetBundleManifest() => mAssetBundleManifest;
    /// <summary>
    /// The very list that GetVariantName consults, not a copy: changing it changes which names are
    /// resolved.
    /// </summary>
    public static List<string> GetVariantNameList() => mAssetBundleVariantList;
    public static AssetBundleFileInfo? GetAssetBundFileInfo(string name) => mAssetBundleFileInfo.GetValueOrDefault(name);
    public static UInt128 GetAssetBundleFileInfoHash(string name) => GetAssetBundFileInfo(name)?.Hash ?? 0;
    public static uint GetAssetBundleFileInfoCrc(string name) => GetAssetBundFileInfo(name)?.CRC ?? 0;
    /// <summary>
    /// 0 means that the bundle isn't listed; a listed one whose line gives no version has 1.
    /// </summary>
    public static uint GetAssetBundleFileInfoVersion(string name) => GetAssetBundFileInfo(name)?.Version ?? 0;
    public static uint GetAssetBundleFileSize(string name) => GetAssetBundFileInfo(name)?.FileSize ?? 0;

    /// <summary>Whole mebibytes, and at least one.</summary>
    public static uint GetAllAssetBundleFileSize(string[]? names)
    {
        // Null stands for the whole listing, and names that aren't listed add nothing. The sum is
        // in long, as the total may exceed a uint. Division rounds down: 2.5 MiB gives 2, and
        // 300,000 bytes give 0, raised to 1.
        var bytes = (names ?? [.. mAssetBundleFileInfo.Keys]).Sum(name => (long)GetAssetBundleFileSize(name));
        return (uint)Math.Max(1, bytes / (1024 * 1024));
    }

    public static bool SimulateAssetBundleInEditor => false;

    public static string LoadedAssetBundleLog() =>
        string.Concat(mLoadedAssetBundles.Values.Select(loaded => $"{loaded.Name} : {loaded.RefCount}\n"));

    public static Dictionary<string, int> GetLoadedAssetBundleRefInfo() =>
        mLoadedAssetBundles.ToDictionary(entry => entry.Key, entry => entry.Value.RefCount);

    public static Dictionary<string, int> GetRequestAssetBundleRefInfo() =>
        mRequestAssetBundles.ToDictionary(entry => entry.Key, entry => entry.Value.RefCount);

    public static string DebugReferenceInfoCombineString()
    {
        var text = new StringBuilder("AssetBundle Ref Info\n");
        foreach (var (name, loaded) in mLoadedAssetBundles)
        {
            text.Append($"{name} ref Info\n Loaded Ref : {loaded.RefCount}\n");
            if (mRequestAssetBundles.TryGetValue(name, out var request)) text.Append($" Request Ref: {request.RefCount}\n");
            text.Append('\n');
        }
        // Bundles that the first loop has shown are left out, so each name appears once.
        foreach (var (name, request) in mRequestAssetBundles.Where(entry => !mLoadedAssetBundles.ContainsKey(entry.Key)))
            text.Append($"{name} ref Info\n Request Ref: {request.RefCount}\n\n");
        return text.Append('\n').ToString();
    }
}
