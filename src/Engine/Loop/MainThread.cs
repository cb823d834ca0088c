using System.Collections.Concurrent;

namespace Velda.Engine;

/// <summary>Hands work from other threads to the thread that runs the loop.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> s_posted = new();
    static int s_thread;
    static int s_workAside;

    /// <summary>Counts the resets of the loop.</summary>
    static volatile int s_run;

    /// <summary>Whoever calls first is the main thread, until the loop runs.</summary>
    static MainThread() => s_thread = Environment.CurrentManagedThreadId;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == s_thread;

    /// <summary>For the thread that is going to run the loop, before it gives others work.</summary>
    internal static void Claim() => s_thread = Environment.CurrentManagedThreadId;

    /// <summary>Runs at the beginning of the next frame.</summary>
    public static void Post(Action action) => s_posted.Enqueue(action);

    /// <summary>Works on another thread, then hands the result, or the failure, back to the main thread.</summary>
    public static void RunAside<T>(Func<T> work, Action<T> onDone, Action<Exception>? onFailed = null)
    {
        var run = s_run;
        SetAside(() =>
        {
            try
            {
                var result = work();
                HandBack(() => onDone(result));
            }
            catch (Exception exception)
            {
                HandBack(() =>
                {
                    if (onFailed == null) Log.Exception(exception);
                    else onFailed(exception);
                });
            }
            return Task.CompletedTask;
        });

        // Nobody waits for it any more when the loop has begun anew.
        void HandBack(Action action) => Post(() =>
        {
            if (run == s_run) action();
        });
    }

    /// <summary>Until other threads have done what they were given; for whoever steps the loop faster than time passes.</summary>
    public static void AwaitWorkAside(TimeSpan atMost) => SpinWait.SpinUntil(static () => Volatile.Read(ref s_workAside) == 0, atMost);

    internal static void SetAside(Func<Task> work)
    {
        Interlocked.Increment(ref s_workAside);
        Task.Run(work).ContinueWith(static _ => Interlocked.Decrement(ref s_workAside), TaskContinuationOptions.ExecuteSynchronously);
    }

    /// <summary>Whoever lets the loop begin anew is going to run it.</summary>
    internal static void Reset()
    {
        s_run++;
        s_thread = Environment.CurrentManagedThreadId;
    }

    internal static void RunPosted()
    {
        s_thread = Environment.CurrentManagedThreadId;
        for (var left = s_posted.Count; left > 0 && s_posted.TryDequeue(out var action); left--) Guard.Call(action);
    }
}
