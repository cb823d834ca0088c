using Velda.Engine;
using Velda.Game;
using Velda.StageEditor;

namespace Velda.App;

/// <summary>Puts the program together: its data, its peers, the window and the first scene.</summary>
sealed class Application(Options options)
{
    const string FirstScene = "AppRoot";

    public void Run()
    {
        ReadyFiles();
        using var claim = DataFolder.Claim();
        // The peers start and the first screens are read while the window opens.
        var starting = System.Threading.Tasks.Task.Run(() => StartPeers(TimeProvider.System));
        Window.Expect();
        var reading = System.Threading.Tasks.Task.Run(() =>
        {
            ReadyClasses();
            if (options.Scene == null) BootChecker.Prepare();
        });
        if (options.Trace) Trace();
        else if (!options.Dev) AppRootUI.BeforeAwake();
        FrameWindow();
        Window.Open("Velda", options.Size);
        Window.SetIcon(Path.Combine(options.Content, "app", "icon.png"));
        SoundSystem.OpenDevice();
        reading.GetAwaiter().GetResult();
        using var peers = starting.GetAwaiter().GetResult();
        // As every change of screens does; the first screen comes without one.
        SceneLoader.Set60FPS();
        Begin(peers);
        Window.Run();
        SoundSystem.CloseDevice();
        Window.Close();
    }

    public Peers StartPeers(TimeProvider clock) => new(options, clock);

    /// <summary>Loads the first scene; from here on the game goes wherever the loop is stepped.</summary>
    public void Begin(Peers peers)
    {
        peers.Connect();
        if (options.Scene != null) MountDownloads();
        Scenes.Load(options.Scene ?? FirstScene);
        if (options.Dev) BootChecker.CallOrAdd(DebugMenu.DebugMenuRoot.Load);
    }

    public void ReadyGame()
    {
        ReadyFiles();
        ReadyClasses();
    }

    static void ReadyClasses() => ClassCatalog.Add(typeof(GameAssembly).Assembly);

    void ReadyFiles()
    {
        FixedCulture.Use();
        DrawLayers.Set("Back", "Default", "Character", "Front");
        Assets.Mount(Bundle.Open(Path.Combine(options.Content, "app", "builtin.bundle")));
        CipherTexts.Read(Path.Combine(options.Content, "app", "cipher"));
        DataFolder.Shipped = Path.GetFullPath(Path.Combine(options.Content, "app"));
        MoviePlayer.Folder = Path.Combine(DataFolder.Shipped, "Movie");
        RaceStageEditorDataUtil.DataPath = Path.GetFullPath(Path.Combine(options.Content, "..", "..", "content", "bundles"));
        DataFolder.Path = options.Data ?? DataFolder.Path;
    }

    static void FrameWindow()
    {
        var (night, gold, shade) = (new Color(0.09f, 0.05f, 0.18f), new Color(0.79f, 0.64f, 0.33f), new Color(0.05f, 0.03f, 0.1f));
        Window.MarginColor = night;
        Window.Mouldings = [(16, shade), (13, gold), (12, new(0.35f, 0.06f, 0.15f)), (3, gold), (1, shade)];
    }

    /// <summary>Tells whoever tries the game from outside what he can touch.</summary>
    static void Trace()
    {
        Scenes.Loaded += static scene => Console.WriteLine($"scene {scene.Name} ready");
        DialogBehaviour.Ready += static dialog => Console.WriteLine($"dialog {dialog.Name} ready");
    }

    /// <summary>A scene by itself finds the pictures that the game would download first.</summary>
    void MountDownloads()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(options.Content, "cdn"), "*.pack3d", SearchOption.AllDirectories))
            Assets.Mount(Bundle.Open(file));
    }
}
