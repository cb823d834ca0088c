namespace Velda;

/// <summary>How patient the bundle download is.</summary>
public class DownloadInfo : DataAsset
{
    /// <summary>Attempts in all for one bundle.</summary>
    [SceneField] public int RetryCount { get; set; } = 1;

    /// <summary>Attempts in all for manifest and listing.</summary>
    [SceneField] public int InitializaionRetryCount { get; set; } = 3;

    /// <summary>Seconds, for the initialisation and for every bundle.</summary>
    [SceneField] public float InitializationTimeoutSecond { get; set; } = 10f;

    /// <summary>Where to look while no server is known; empty for nowhere.</summary>
    [SceneField] public string Url { get; set; } = "";
}
