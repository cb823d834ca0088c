namespace Velda;

/// <summary>Counts installations, sessions and milestones for the publisher.</summary>
public interface IInstallTracker
{
    /// <summary>Comes before everything else, with what the service has issued for the game.</summary>
    void Activate(int appId, string key, string salt);

    /// <summary>The installation has been counted before.</summary>
    bool IsConversionCompleted { get; }
    void TrackInstall();
    void TrackSession();
    void TrackEvent(TrackedEvent milestone);
}

/// <param name="PointId">The service's id for the milestone.</param>
public sealed record TrackedEvent(int PointId, string Name, string UserId)
{
    public TrackedPurchase? Purchase { get; init; }
}

public sealed record TrackedPurchase(double Price, string Currency, string OrderId, string ItemName, string ProductId, int Quantity);
