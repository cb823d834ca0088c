/*
 * Runs requests of the Q3iD library and turns their outcome into a REQUEST_RESULT. Each try method
 * starts a call and leaves the rest to WaitForEnd, which polls until the library reports the end
 * or the time runs out, then calls cbExit.
 */
namespace Velda;

// Begins requests and watches for their end.
public partial class Q3IDManager
{
    public enum HTTP_STATUS { NOT_FOUND = 404, INTERNAL_SERVER_ERROR = 500, SERVICE_UNAVAILABLE = 503, INSUFFICIENT_STORAGE = 507 }

    static readonly TimeSpan s_pollInterval = TimeSpan.FromMilliseconds(500);

    /// <summary>Lives as long as a request is waited for.</summary>
    sealed class Watcher : SceneComponent;

    static void tryLogin(Action<REQUEST_RESULT> cbExit)
    {
        Q3iD.Login();
        // Being logged in decides; the status code is only read when that fails.
        WaitForEnd(hasTimeOut: true, static () => Q3iD.IsLoggedIn() ? REQUEST_RESULT.RESULT_OK : LastResult(), cbExit);
    }

    static void tryUpdateStatus(Action<REQUEST_RESULT> cbExit)
    {
        Q3iD.Q3iDStatus();
        WaitForEnd(hasTimeOut: true, LastResult, cbExit);
    }

    static void tryLinkage(Action<REQUEST_RESULT> cbExit)
    {
        Q3iD.StartAutoLinkDevice();
        // No time-out, because the player may take as long as needed to link.
        WaitForEnd(hasTimeOut: false, LastResult, cbExit);
    }

    static void tryDeleteGDKey(Action<REQUEST_RESULT> cbExit)
    {
        // With no login there is nothing to delete: success is reported at once, before this
        // method returns.
        if (!Q3iD.IsLoggedIn())
        {
            cbExit(REQUEST_RESULT.RESULT_OK);
            return;
        }
        Q3iD.DeleteGdkey(Q3iD.GetGdkey(First, Current));
        WaitForEnd(hasTimeOut: true, LastResult, cbExit);
    }

    static REQUEST_RESULT LastResult() => Q3iD.GetLastStatusCode() switch
    {
        Q3iD.Q3iDERROR_NONE => REQUEST_RESULT.RESULT_OK,
        -1 or (int)HTTP_STATUS.NOT_FOUND or (int)HTTP_STATUS.INTERNAL_SERVER_ERROR or (int)HTTP_STATUS.SERVICE_UNAVAILABLE =>
            REQUEST_RESULT.RESULT_CAN_NOT_ACCESS,
        (int)HTTP_STATUS.INSUFFICIENT_STORAGE => REQUEST_RESULT.RESULT_MAINTENANCE,
        _ => REQUEST_RESULT.RESULT_UNKNOWN_ERROR,
    };

    /// <summary>The library never calls back: it is asked again and again. The watch ends with its node.</summary>
    static void WaitForEnd(bool hasTimeOut, Func<REQUEST_RESULT> getResult, Action<REQUEST_RESULT> cbExit)
    {
        // Both subscriptions hang on this node, so destroying it stops the polling and the timer
        // together.
        var watcher = new SceneNode("watcher Object").AddComponent<Watcher>();
        Observable.Interval(s_pollInterval).Where(static _ => Q3iD.IsEndRequest()).Subscribe(_ => Exit(getResult())).AddTo(watcher);
        if (!hasTimeOut) return;
        // An unreadable setting counts as 0 seconds, which runs out ahead of the first poll.
        Observable.Timer(TimeSpan.FromSeconds(InternalConfigKey.Q3_TIME_OUT_SECOND.ToUIntOrDefault(0))).Subscribe(_ =>
        {
            Q3iD.Cancel();
            Exit(REQUEST_RESULT.RESULT_TIME_OUT);
        }).AddTo(watcher);

        void Exit(REQUEST_RESULT result)
        {
            // The poll and the timer can both get here; the first destroys the watcher, so cbExit
            // runs only once.
            if (watcher == null) return;
            // Destroyed before the callback, which may begin another request with its own watcher.
            SceneObject.DestroyNow(watcher.Node);
            cbExit(result);
        }
    }
}
