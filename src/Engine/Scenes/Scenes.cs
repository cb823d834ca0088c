namespace Velda.Engine;

/// <summary>Loads and unloads scenes by path or name.</summary>
public static class Scenes
{
    static readonly List<SceneLoad> s_loads = [];

    /// <summary>Keeps what was loaded ahead, by the scene that will need it.</summary>
    static readonly Dictionary<string, object?[]> s_prepared = [];

    static Scenes() => Loop.On(FramePhase.Input, Step);

    /// <summary>Raised when a scene's nodes have woken and before any of them starts.</summary>
    public static event Action<Scene>? Loaded;

    /// <summary>Loads at once; throws when there is no such scene.</summary>
    public static Scene Load(string path, bool isAdditive = false)
    {
        var load = new SceneLoad(path, isAdditive);
        load.Read();
        Activate(load);
        return load.Scene!;
    }

    /// <summary>Loads over several frames. The scene appears when it is ready and <see cref="SceneLoad.MayActivate"/> is set.</summary>
    public static SceneLoad LoadAsync(string path, bool isAdditive = false)
    {
        var load = new SceneLoad(path, isAdditive);
        s_loads.Add(load);
        load.Begin();
        return load;
    }

    /// <summary>Gets a scene and what it refers to ready on other threads, so that a later load takes only a moment.</summary>
    public static void Prepare(string path) => MainThread.RunAside(
        () => Assets.Find<SceneData>(path) is { } scene ? ScenePreparation.Run(scene) : [], loaded =>
        {
            // The scene may have come first: nobody would let go of what is kept for it.
            if (Scene.Loaded.Any(scene => scene.Path == path)) return;
            s_prepared[path] = loaded;
            TextureUploads.Add(loaded);
        });

    public static bool Unload(Scene scene)
    {
        if (!Scene.Loaded.Contains(scene)) return false;
        scene.Clear();
        return true;
    }

    /// <summary>What is on its way when the loop begins anew never arrives, and the next ones would wait for it.</summary>
    internal static void Reset() => s_loads.Clear();

    /// <summary>Scenes appear in the order in which they were asked for.</summary>
    static void Step()
    {
        while (s_loads.Count > 0 && s_loads[0] is { IsReady: true, MayActivate: true } load)
        {
            s_loads.RemoveAt(0);
            if (load.Error != null) load.Finish();
            else Activate(load);
        }
    }

    static void Activate(SceneLoad load)
    {
        if (!load.IsAdditive)
            foreach (var old in Scene.Loaded.ToArray()) old.Clear();
        var scene = new Scene(load.Path);
        Scene.Register(scene);
        if (!load.IsAdditive || Scene.Loaded.Count == 1) Scene.Current = scene;
        load.Scene = scene;
        foreach (var root in load.Roots) root.Awaken(scene);
        s_prepared.Remove(load.Path);
        Loaded?.Invoke(scene);
        load.Finish();
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string path, bool isAdditive)
{
    volatile SceneData? m_data;

    /// <summary>Must not be released before the nodes are there that use it.</summary>
    object?[] m_assets = [];

    public string Path { get; } = path;
    public bool IsAdditive { get; } = isAdditive;

    /// <summary>Holds the scene back while false.</summary>
    public bool MayActivate { get; set; } = true;
    public bool IsDone { get; private set; }

    /// <summary>Why the scene cannot be loaded; null when all is well.</summary>
    public Exception? Error { get; private set; }
    public Scene? Scene { get; internal set; }

    /// <summary>0 to 0.9 while loading, 1 once the scene has appeared.</summary>
    public float Progress => IsDone ? 1f : IsReady ? 0.9f : m_data != null ? 0.6f : 0f;

    /// <summary>Called once, after the nodes' wake-up and before their start, or after a failure.</summary>
    public event Action<SceneLoad>? Completed;

    internal List<SceneNode> Roots { get; private set; } = [];
    internal bool IsReady { get; private set; }

    /// <summary>The file is read on another thread, with all that it refers to; the nodes are created on this one.</summary>
    internal void Begin() => MainThread.RunAside(Prepare, data => Guarded(() => Create(data)), Fail);

    SceneData Prepare()
    {
        var data = Find();
        m_assets = ScenePreparation.Run(data);
        return data;
    }

    internal void Read() => Create(Find());

    SceneData Find() => m_data = Assets.Find<SceneData>(Path) ?? throw new FileNotFoundException($"There is no scene \"{Path}\"");

    void Create(SceneData data)
    {
        Roots = SceneBuilder.Build(data);
        m_assets = [];
        IsReady = true;
    }

    void Guarded(Action action)
    {
        try { action(); }
        catch (Exception exception) { Fail(exception); }
    }

    void Fail(Exception exception)
    {
        Log.Warning($"The scene \"{Path}\" cannot be loaded: {exception.Message}");
        Error = exception;
        IsReady = true;
    }

    internal void Finish()
    {
        IsDone = true;
        Completed?.Invoke(this);
    }
}
