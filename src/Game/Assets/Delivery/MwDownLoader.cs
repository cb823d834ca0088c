/*
 * Works off one queue of files with several chains of callbacks. A chain takes a file, compares
 * its hash with the expected one, downloads it if they differ, writes it, checks it again and then
 * takes the next. A file that fails is reported and passed over, so the chain goes on. The run
 * ends when the chains find the queue empty, and the queue, the error callback and the running
 * flag are shared by them all.
 */
namespace Velda;

/// <summary>Installs sound and movie files from the resource server, several at a time, and checks each one.</summary>
public class MwDownLoader : SceneComponent
{
    const string SOUND_FOLDER_NAME = "Sounds/Android";
    const string MOVIE_FOLDER_NAME = "Movie";
    const int MAX_NUMBER_OF_INSTALL = 8;
    static readonly TimeSpan s_inactivity = TimeSpan.FromSeconds(20);

    readonly Queue<FilePathInfo> m_InstallQueue = [];
    Action<string, FilePathInfo>? m_OnError;
    /// <summary>
    /// True from the start of a run until its completion callback has returned; while it is set,
    /// InstallFiles only adds to the queue.
    /// </summary>
    bool m_IsInstalled;

    public static MwDownLoader? Instance { get; private set; }

    /// <summary>Ends in a slash.</summary>
    public static string ServerUrl { get; set; } = "";

    /// <summary>Where the files lie that ship with the program.</summary>
    public static string LocalPacksUrl => DataFolder.Shipped;

    public static string LocalUrl => DataFolder.Path;

    /// <summary>Called for each file that is in its place, fetched or there before.</summary>
    public static Action? OnInstallProggress { get; set; }

    public bool IsInstallComplete => !m_IsInstalled;

    protected override void OnWake()
    {
        Instance = this;
        Node.SurviveSceneChange();
    }

    protected override void OnDestroyed()
    {
        // When a newer component has already taken the place, the end of the old one must not
        // clear it.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    /// <summary>While a run goes on, more files join it, and its callbacks stay.</summary>
    public void InstallFiles(FilePathInfo[] info, Action? onCompleted, Action<string, FilePathInfo>? onError)
    {
        foreach (var file in info) m_InstallQueue.Enqueue(file);
        if (m_IsInstalled) return;
        (m_IsInstalled, m_OnError) = (true, onError);
        MultiTask.Play(Enumerable.Repeat<Action<Action>>(InstallFile, MAX_NUMBER_OF_INSTALL), () =>
        {
            onCompleted.Call();
            m_IsInstalled = false;
        });
    }

    /// <summary>
    /// One chain: it calls itself after each file and calls onEnded only once, when it finds the
    /// queue empty.
    /// </summary>
    void InstallFile(Action onEnded)
    {
        if (!m_InstallQueue.TryDequeue(out var file))
        {
            onEnded();
            return;
        }
        MainThread.RunAside(() => file.IsUpdate, isUpdate =>
        {
            if (isUpdate) DownLoad(file, () => InstallFile(onEnded));
            else
            {
                OnInstallProggress.Call();
                InstallFile(onEnded);
            }
        });
    }

    /// <summary>
    /// The time in the query makes each request's address different, so a cache on the way can't
    /// answer with an older copy.
    /// </summary>
    void DownLoad(FilePathInfo file, Action onEnded) =>
        Download.Get($"{file.downloadPaht}?datetime={DateTime.Now.ToFileTime()}", s_inactivity,
            countsSilenceOnly: true, null, data => Keep(file, data, onEnded), error => Fail(file, error.Message, onEnded));

    void Keep(FilePathInfo file, byte[] data, Action onEnded) => MainThread.RunAside(() =>
    {
        // The check reads from the disk, so the data is written first and deleted again if its
        // hash is wrong.
        SafeFile.Write(file.storagePath, data);
        if (file.CheckFileMd5()) return true;
        file.Delete();
        return false;
    }, isSound =>
    {
        if (!isSound)
        {
            Fail(file, "DLしたファイルが破損しています", onEnded);
            return;
        }
        OnInstallProggress.Call();
        onEnded();
    }, error => Fail(file, error.Message, onEnded));

    void Fail(FilePathInfo file, string error, Action onEnded)
    {
        m_OnError?.Invoke(error, file);
        onEnded();
    }

    /// <summary>Deletes every downloaded sound and movie.</summary>
    public static void DeleteMwDlFile()
    {
        // GetFiles throws for a missing folder, hence the filter. Subfolders are not entered.
        foreach (var folder in new[] { SOUND_FOLDER_NAME, MOVIE_FOLDER_NAME }.Select(name => Path.Join(LocalUrl, name))
            .Where(Directory.Exists))
            foreach (var file in Directory.GetFiles(folder)) File.Delete(file);
    }
}
