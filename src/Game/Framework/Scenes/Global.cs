using MasterCreator;

namespace Velda;

/// <summary>The resident root that readies the game's data, and gives back unused memory for everyone.</summary>
public class Global : CachableSceneComponent
{
    /// <summary>Requests that come within so many frames share one release.</summary>
    const int ReleaseThrottleFrames = 4;

    static readonly ReactiveProperty<bool> mInitialized = new(false);
    static Action? msOnResourcesUnloadComplete;
    static bool msResourcesUnload;
    static int msFramesToRelease;

    /// <summary>Tells everyone, late-comers too, once the tables of the application are there.</summary>
    public static Observable<Unit> InitializeStream { get; } = mInitialized.Where(static isReady => isReady).Take(1).AsUnitObservable();

    /// <summary>Asks for the memory of everything that is no longer used. It takes a moment: requests are gathered.</summary>
    /// <param name="onComplete">Told when the next release has finished.</param>
    public static void ResourcesUnload(bool immediately, Action? onComplete)
    {
        msOnResourcesUnloadComplete += onComplete;
        if (immediately)
        {
            ReleaseResources();
        }
        else if (!msResourcesUnload)
        {
            (msResourcesUnload, msFramesToRelease) = (true, ReleaseThrottleFrames);
        }
    }

    protected override void OnWake()
    {
        Node.SurviveSceneChange();
        MngUserData.Init();
        MngLoadInfo.RegisterNotify();
    }

    protected override void OnStart()
    {
        MasterFiles.LoadDownloaded = static (path, onLoaded) => Loader.Load<byte[]>(path, file => onLoaded(file ?? []));
        MasterDataLoader.Load();
        mInitialized.Value = true;
    }

    protected override void OnUpdate()
    {
        if (msFramesToRelease > 0 && --msFramesToRelease == 0) ReleaseResources();
    }

    protected override void OnDestroyed() => msOnResourcesUnloadComplete = null;

    static void ReleaseResources()
    {
        msResourcesUnload = false;
        if (Loop.IsQuitting) return;
        Assets.ReleaseUnused();
        MainThread.RunAside(static () =>
        {
            Texture.FreeUnused();
            return Unit.Default;
        }, static _ => OnReleased());
    }

    static void OnReleased()
    {
        // A callback may ask for the next release.
        var callbacks = msOnResourcesUnloadComplete;
        msOnResourcesUnloadComplete = null;
        callbacks.Call();
    }
}
