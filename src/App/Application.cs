using Fibra;
using Velda.Engine;
using Velda.Game;
using Velda.Server;

namespace Velda.App;

/// <summary>Puts the program together: its data, its peers, the window and the first scene.</summary>
sealed class Application(Options options)
{
    const string FirstScene = "AppRoot";

    public void Run()
    {
        FixedCulture.Use();
        ClassCatalog.Add(typeof(GameAssembly).Assembly);
        FontFiles.SearchFirst(Path.Combine(options.Content, "app", "fonts"));
        DrawLayers.Set("Back", "Default", "Character", "Front");
        Assets.Mount(Bundle.Open(Path.Combine(options.Content, "app", "builtin.bundle")));
        CipherTexts.Read(Path.Combine(options.Content, "app", "cipher"));
        SoundFolders.Application = Path.Combine(options.Content, "app");
        MoviePlayer.Folder = Path.Combine(options.Content, "app", "Movie");
        DataFolder.Path = options.Data ?? DataFolder.Path;
        var peers = options.Peers ?? DataFolder.Path;
        using var server = options.Server == null ? GameServer.Start(options.Content, peers) : null;
        using var idService = new LocalIdService(peers);
        ServerConfig.Address = server?.Address ?? options.Server!.TrimEnd('/') + "/";
        OutsideServices.Id = idService;
        OutsideServices.Store = new LocalStore(peers);
        OutsideServices.Tracker = new LocalTracker(DataFolder.Path);
        Protocol.Screens = new ProtocolDialogs();
        Protocol.ClientProtocol.getEngine().Packer = Packer.FromFile(GameServer.KeyFile(peers));
        if (options.Trace) Trace();
        else AppRootUI.BeforeAwake();
        var (width, height) = options.Size ?? (Screen.ReferenceWidth, Screen.ReferenceHeight);
        Window.Open("Velda", width, height);
        SoundSystem.OpenDevice();
        if (options.Scene != null) MountDownloads();
        Scenes.Load(options.Scene ?? FirstScene);
        Window.Run();
        SoundSystem.CloseDevice();
        Window.Close();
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
