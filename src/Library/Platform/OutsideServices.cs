namespace Velda;

/// <summary>The publisher's services beside the game server. The program says once which ones it works with.</summary>
public static class OutsideServices
{
    public static IIdService Id { get; set; } = null!;
    public static IAppStore Store { get; set; } = null!;
    public static IInstallTracker Tracker { get; set; } = null!;
}
