namespace Fibra;

/// <summary>Finds the session id in the server's cookies.</summary>
public static class ProtocolUtility
{
    const string COOKIE_NAME = "connect.sid";

    /// <summary>The whole part "connect.sid=...", which the client sends back as it stands, or nothing.</summary>
    public static string GetSessionId(string? cookie) =>
        cookie?.Split(';').FirstOrDefault(part => part.StartsWith(COOKIE_NAME, StringComparison.OrdinalIgnoreCase)) ?? "";
}
