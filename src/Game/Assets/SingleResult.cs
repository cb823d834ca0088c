namespace Velda;

/// <summary>A stream of one value or one error, which late subscribers receive too. It works whether or not anyone listens.</summary>
public sealed class SingleResult<T> : Observable<T>
{
    readonly ReplaySubject<T> m_result = new(1);

    public void Succeed(T value)
    {
        m_result.OnNext(value);
        m_result.OnCompleted();
    }

    public void Fail(Exception error) => m_result.OnCompleted(Result.Failure(error));

    public static SingleResult<T> Failed(Exception error)
    {
        var result = new SingleResult<T>();
        result.Fail(error);
        return result;
    }

    // The observer already belongs to this stream, and can't be handed to a second one itself.
    protected override IDisposable SubscribeCore(Observer<T> observer) =>
        m_result.Subscribe(observer.OnNext, observer.OnErrorResume, observer.OnCompleted);
}

public static class SingleResultExtensions
{
    public static IDisposable Subscribe<T>(this Observable<T> source, Action<T> onValue, Action<Exception> onFailed) =>
        source.Subscribe(onValue, onFailed, result =>
        {
            if (result.Exception is { } error) onFailed(error);
        });
}
