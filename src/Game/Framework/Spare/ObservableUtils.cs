namespace Velda;

/// <summary>Streams of work that reports to its observer by itself.</summary>
public static class ObservableUtils
{
    /// <summary>Each subscriber starts the work anew; leaving doesn't stop it.</summary>
    public static Observable<Unit> CreateStream(Action<Observer<Unit>> subscribe) => Observable.Create<Unit>(observer =>
    {
        subscribe(observer);
        return Disposable.Empty;
    });

    /// <summary>Nothing more is heard once the owner is destroyed.</summary>
    public static Observable<Unit> CreateStream(Action<Observer<Unit>> subscribe, SceneComponent owner) =>
        CreateStream(observer => subscribe(observer.AddTo(owner)));
}
