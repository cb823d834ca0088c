namespace Velda;

/// <summary>One stream of all touches, for screens that follow fingers themselves.</summary>
public static class TouchUtil
{
    /// <summary>A value for each finger in each frame.</summary>
    public static Observable<Touch> TouchStream { get; } = Observable.EveryUpdate().SelectMany(static _ => Input.Touches.ToArray().ToObservable()).Share();
}
