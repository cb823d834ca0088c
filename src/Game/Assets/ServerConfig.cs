namespace Velda;

/// <summary>The server environments. The program says once where its servers are; there every environment is the same.</summary>
public static class ServerConfig
{
    public enum ServerType
    {
        RELEASE = 0,
        APPLE = 1,
        STAGING = 200,
        GCP_DEV = 300,
        GCP_DEV2 = 301,
        KELP_TEST = 400,
        KELP_TEST_2 = 401,
        KELP_TEST_3 = 402,
        NEW_DEV = 600,
        NEW_DEV_2 = 601,
        NEW_STAGING = 602,
        NEW_RELEASE = 603,
        TRIAL_DEV = 900,
        KELP_LOCAL = 1000,
    }

    /// <summary>The same numbers: resources belong to a game server.</summary>
    public enum ServerResourceType
    {
        RELEASE = 0,
        APPLE = 1,
        STAGING = 200,
        GCP_DEV = 300,
        GCP_DEV2 = 301,
        KELP_TEST = 400,
        KELP_TEST_2 = 401,
        KELP_TEST_3 = 402,
        NEW_DEV = 600,
        NEW_DEV_2 = 601,
        NEW_STAGING = 602,
        NEW_RELEASE = 603,
        TRIAL_DEV = 900,
        KELP_LOCAL = 1000,
    }

    /// <summary>Where the game server and all that belongs to it are looked up. It ends in a slash.</summary>
    public static string Address { get; set; } = "";

    /// <summary>Empty for an environment that there isn't.</summary>
    public static string GetServerUrl(ServerType type) => Enum.IsDefined(type) ? Address : "";

    /// <summary>Empty for an environment that there isn't.</summary>
    public static string GetResourceServerUrl(ServerResourceType type) => Enum.IsDefined(type) ? Address + "resources/" : "";
}
