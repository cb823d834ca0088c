using System.Net.NetworkInformation;

namespace Velda.Engine;

/// <summary>Tells whether a server can be reached at all.</summary>
public static class Network
{
    const long CheckMilliseconds = 1000;

    static long s_checkedAt = -CheckMilliseconds;
    static bool s_isUp;

    /// <summary>A server on this machine needs no network.</summary>
    public static bool CanReach(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.IsLoopback) return true;
        var now = Environment.TickCount64;
        if (now - s_checkedAt < CheckMilliseconds) return s_isUp;
        s_checkedAt = now;
        return s_isUp = NetworkInterface.GetIsNetworkAvailable();
    }
}
