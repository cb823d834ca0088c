namespace Velda.Walks;

/// <summary>The server's time in a walk: it begins on the same Wednesday noon, and passes with the frames.</summary>
sealed class WalkClock(double passedBefore) : TimeProvider
{
    public static readonly DateTimeOffset Beginning = new(2027, 1, 6, 12, 0, 0, TimeSpan.FromHours(9));

    public double Passed => passedBefore + Clock.RealNow;

    public override DateTimeOffset GetUtcNow() => Beginning.AddSeconds(Passed).ToUniversalTime();
}
