namespace Velda;

/// <summary>Fetches and registers single sound files, past the sound tables; for developers' tools.</summary>
public static class SoundUtility
{
    public const string SoundDir = "Sound";

    static readonly TimeSpan s_silence = TimeSpan.FromSeconds(30);
    static string? s_url;

    /// <summary>That of the resource server, until another is set.</summary>
    public static string DataSeverSoundUrl => s_url ?? Below(Protocol.ResourcesUrl(isCachingUrl: true), "Sounds/Android");

    /// <summary>The configuration file that is registered; null for none. The mixer's categories are built in, and need none.</summary>
    public static string? RegisteredAcf { get; private set; }

    /// <summary>Where sounds lie in a project that is being edited.</summary>
    public static string KilnSoundDir => Directory.GetCurrentDirectory().Replace('\\', '/') + "/Assets/AssetsForNotAssetBundle/Sound";

    public static void SetDataServerUrl(string url) => s_url = Below(url, SoundDir);

    public static string GetMwFileRoot() => Below(MwDownLoader.LocalUrl, SoundDir);

    public static string GetAcbFilePath(string cueSheetName) => Below(GetMwFileRoot(), cueSheetName + ".acb");

    public static string GetAwbFilePath(string cueSheetName) => Below(GetMwFileRoot(), cueSheetName + ".awb");

    public static void EntryCueSheet(string name, bool isStreaming)
    {
        var (sheet, bank) = (GetAcbFilePath(name), isStreaming ? GetAwbFilePath(name) : null);
        Log.Info($"{sheet}\n{bank}");
        SoundSystem.AddSheet(name, CueSheet.Load(sheet, bank));
    }

    public static void RegistAcf(string name) => RegisteredAcf = Below(GetMwFileRoot(), name + MwAtomAcfInfo.Extension);

    public static void UnregistAcf() => RegisteredAcf = null;

    /// <summary>A failure is only logged.</summary>
    /// <returns>Cancels the install.</returns>
    public static IDisposable Install(string name, Action? onCompleted, IProgress<float>? progress) =>
        Install(name, progress).Subscribe(_ => onCompleted.Call(), error => Log.Warning($"{name} : Mw install error =>\n{error.Message}"));

    /// <summary>Fetches a file into the sound folder when it is subscribed to. Who leaves before it has come leaves no file.</summary>
    public static Observable<Unit> Install(string name, IProgress<float>? progress) => Observable.Create<Unit>(observer =>
    {
        var (url, local, wish) = (Below(DataSeverSoundUrl, name), Below(GetMwFileRoot(), name), new BooleanDisposable());
        Log.Info($"url:{url}\nlocal:{local}");
        if (SafeFile.StaysInside(name)) Download.Get(url, s_silence, countsSilenceOnly: true, progress, Keep, Fail);
        else Fail(new ArgumentException($"\"{name}\" leads out of the sound folder."));
        return wish;

        void Keep(byte[] data)
        {
            if (wish.IsDisposed) return;
            MainThread.RunAside(() =>
            {
                SafeFile.Write(local, data);
                return Unit.Default;
            }, done =>
            {
                observer.OnNext(done);
                observer.OnCompleted();
            }, Fail);
        }

        void Fail(Exception error) => observer.OnCompleted(Result.Failure(error));
    });

    static string Below(string folder, string name) => $"{folder.TrimEnd('/')}/{name}";
}
