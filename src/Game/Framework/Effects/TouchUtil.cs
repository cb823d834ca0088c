namespace Velda;

/// <summary>One stream of all touches, for screens that follow fingers themselves.</summary>
public static class TouchUtil
{
    /// <summary>A value for each finger in each frame.</summary>
    public static Observable<Touch> TouchStream { get; } = Observable.Create<Touch>(static observer =>
        Observable.EveryUpdate().Subscribe(_ =>
    {
        for (var i = 0; i < Input.Touches.Count; i++) observer.OnNext(Input.Touches[i]);
    })).Share();
}
