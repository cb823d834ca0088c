using System.Diagnostics;

namespace Velda.Engine;

/// <summary>Hands addresses to the player's own browser.</summary>
public static class WebAddress
{
    /// <summary>Starts the browser. Tests put their own in its place.</summary>
    public static Action<string> Browser { get; set; } = StartBrowser;

    /// <summary>Only whole addresses of web pages are opened: anything else could start a program.</summary>
    public static bool IsPage(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    /// <summary>False when it is no address of a web page, or there is no browser.</summary>
    public static bool Open(string? url)
    {
        if (!IsPage(url))
        {
            Log.Warning($"\"{url}\" is no address of a web page");
            return false;
        }
        try
        {
            Browser(new Uri(url!).AbsoluteUri);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning($"The browser cannot be started: {exception.Message}");
            return false;
        }
    }

    static void StartBrowser(string url)
    {
        var opener = OperatingSystem.IsWindows() ? "explorer" : OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        Process.Start(opener, [url])?.Dispose();
    }
}
