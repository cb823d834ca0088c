namespace Velda;

/// <summary>A server environment that the client can be pointed at.</summary>
public record ServerConfigData(ServerConfig.ServerType servertype, string servername);

/// <summary>The first scene: chooses the servers, sees to the resident scenes, and hands over to the start-up logo.</summary>
public class AppRootUI : SceneComponent
{
    public static readonly ServerConfigData[] m_ServerUrls =
    [
        new(ServerConfig.ServerType.RELEASE, "本番用サーバー"),
        new(ServerConfig.ServerType.GCP_DEV, "GCP開発サーバー"),
        new(ServerConfig.ServerType.GCP_DEV2, "GCP開発サーバー2"),
        new(ServerConfig.ServerType.KELP_TEST, "KELP社内開発サーバー"),
        new(ServerConfig.ServerType.KELP_TEST_2, "KELP社内開発サーバー2"),
        new(ServerConfig.ServerType.KELP_TEST_3, "KELP社内開発サーバー3"),
        new(ServerConfig.ServerType.NEW_DEV, "JVZ開発サーバー"),
        new(ServerConfig.ServerType.NEW_DEV_2, "JVZ開発サーバー2"),
        new(ServerConfig.ServerType.NEW_STAGING, "JVZステージングサーバー"),
        new(ServerConfig.ServerType.APPLE, "アップル申請サーバー"),
    ];

    /// <summary>Players need no log; what goes wrong still reaches the error dialog.</summary>
    public static void BeforeAwake() => Log.IsEnabled = false;

    public static ServerConfigData Release => m_ServerUrls.First(static data => data.servertype == ServerConfig.ServerType.RELEASE);

    protected override void OnStart() => BootChecker.CallOrAdd(static () => Connection(Release));

    /// <summary>Sets the addresses of a server, where the final ones are looked up.</summary>
    public static void Use(ServerConfigData data)
    {
        Protocol.GetServerURL = ServerConfig.GetServerUrl(data.servertype);
        var resources = ServerConfig.GetResourceServerUrl((ServerConfig.ServerResourceType)data.servertype);
        Protocol.SetResourcesEntryPoint(resources, resources);
    }

    /// <summary>Starts the game with a server.</summary>
    public static void Connection(ServerConfigData data)
    {
        Use(data);
        UIButtonEvent.msAlwaysAskIfCanInput += BlockInput;
        SceneLoader.LoadScene(SceneName.Startup, static () => UIButtonEvent.msAlwaysAskIfCanInput -= BlockInput);
    }

    protected override void OnDestroyed() => UIButtonEvent.msAlwaysAskIfCanInput -= BlockInput;

    static bool BlockInput() => false;
}
