using Fibra;
using R3;

namespace Velda;

/// <summary>
/// The game's protocol client: shows that a request is on its way, knows which requests the player waits for, and decides
/// after a failure between another try, a silent end and a dialog.
/// </summary>
public sealed class GameClientProtocol : CGameClientProtocol
{
    const int HighestSeq = 1000;

    /// <summary>The requests that the player waits for, each once, and all that are not finished, in their order.</summary>
    readonly List<int> mSyncList = [];
    readonly List<int> mSendList = [];
    readonly Dictionary<int, Action<int, string>> m_ErrorEvent = [];
    readonly Dictionary<int, Action<int>> m_CompletedEvent = [];
    IDisposable? m_frames;
    bool mResultError;
    bool m_isLoadingShown;

    public Action mActiveLoading = () => { };
    public Action mDeactiveLoading = () => { };

    /// <summary>Opens the dialog for a failed connection; its buttons send the request again or go back to the title.</summary>
    public Action<int, string> mConnectErrorDialog = (_, _) => { };

    /// <summary>Opens the dialog for an answer that cannot be used.</summary>
    public Action<int, string> mConnectResultErrorDialog = (_, _) => { };

    public event Action<string?>? mSetCookie;

    /// <summary>A request goes out, for the first time or again.</summary>
    public event Action? Posting;

    /// <summary>All requests have been given up: whoever waited for one hears nothing else.</summary>
    public event Action? Cancelled;

    /// <summary>A request is on the wire.</summary>
    public static bool IsConnecting { get; private set; }

    public void Init(string sessionId, string serverUrl)
    {
        m_frames?.Dispose();
        setSessionID(sessionId);
        setEntryPoint(serverUrl);
        mSetCookie = null;
        ClearHeartbeat();
        getEngine().setSeqMax(HighestSeq);
        setEngineProtocol(this);
        m_frames = Observable.EveryUpdate().Subscribe(this, static (_, client) => client.Heartbeat());
    }

    /// <summary>Gives up every request and all that waits for their answers.</summary>
    public void Cancel()
    {
        RemoveSequenceActionAll();
        if (mSendList.Count > 0) getEngine().cancel();
        mSyncList.Clear();
        mSendList.Clear();
        m_ErrorEvent.Clear();
        m_CompletedEvent.Clear();
        EndConnection();
        Cancelled?.Invoke();
    }

    /// <summary>Gives up the request that has failed and waits for a decision; those behind it go on.</summary>
    public void DropFailed(int rpc)
    {
        Finish(rpc);
        getEngine().cancelSend();
    }

    /// <summary>Hears each failure of the next request that ends in a dialog.</summary>
    public override GameClientProtocol OnErrorEvent(Action<int, string> callback)
    {
        var seq = getEngine().NextSeq;
        if (!m_ErrorEvent.TryAdd(seq, callback)) m_ErrorEvent[seq] += callback;
        return this;
    }

    /// <summary>Hears once that the next request has succeeded, after all handlers of its answer.</summary>
    public override GameClientProtocol OnCompletedEvent(Action<int> callback)
    {
        var seq = getEngine().NextSeq;
        if (!m_CompletedEvent.TryAdd(seq, callback)) m_CompletedEvent[seq] += callback;
        return this;
    }

    /// <summary>A request of that kind is not finished.</summary>
    public bool IsExistSendList(int rpc) => mSendList.Contains(rpc);

    /// <summary>Every request is finished, pings aside.</summary>
    public bool IsEmptySendList() => mSendList.TrueForAll(static rpc => rpc == (int)FUNCTIONS.PING);

    /// <summary>The player waits for a request that isn't finished.</summary>
    public bool IsAwaited() => mSyncList.Exists(mSendList.Contains);

    public void RemoveSyncList(int rpc) => mSyncList.Remove(rpc);

    public override void addSyncList(int rpc, bool is_loading, bool is_result_disp)
    {
        if (!mSyncList.Contains(rpc)) mSyncList.Add(rpc);
    }

    public override void onRequested(int rpc) => mSendList.Add(rpc);

    public override void onConnectBegin(int rpc, byte[]? body)
    {
        mResultError = false;
        IsConnecting = true;
        Posting?.Invoke();
        if (m_isLoadingShown || ((FUNCTIONS)rpc).IsQuiet()) return;
        m_isLoadingShown = true;
        mActiveLoading();
    }

    public override void onConnectSuccess(int rpc)
    {
        EndConnection();
        Finish(rpc);
        var seq = getEngine().getCurentSeq();
        m_ErrorEvent.Remove(seq);
        if (!m_CompletedEvent.Remove(seq, out var completed)) return;
        try
        {
            completed(rpc);
        }
        catch (Exception error)
        {
            // The request has succeeded: it must not be sent again.
            onExceptionRecv(rpc, error);
        }
    }

    public override void onConnectRetry(int rpc, int count) => EndConnection();

    public override void onConnectFailer(int rpc) => EndConnection();

    public override void onResultError(int rpc)
    {
        mResultError = true;
        EndConnection();
    }

    public override void onRetryWait(int rpc, string error)
    {
        var isAwaited = IsAwaited();
        if (!isAwaited && !mResultError)
        {
            getEngine().retrySend();
            return;
        }
        m_ErrorEvent.TryGetValue(getEngine().getCurentSeq(), out var failed);
        if (mResultError) DropFailed(rpc);
        if (!isAwaited) return;
        (mResultError ? mConnectResultErrorDialog : mConnectErrorDialog)(rpc, error);
        failed?.Invoke(rpc, error);
    }

    public override void onCookieProcess(string? cookie) => mSetCookie?.Invoke(cookie);

    public override void onDropped(int seq)
    {
        base.onDropped(seq);
        m_ErrorEvent.Remove(seq);
        m_CompletedEvent.Remove(seq);
    }

    /// <summary>Some results end the session: the player goes back to the title.</summary>
    public override void recvPrepare(int rpc, RESULT_CODE result)
    {
        if (result == RESULT_CODE.SUCCESS || !Protocol.Screens.ReturnsToTitle(result)) return;
        Protocol.Clear();
        Protocol.Screens.ShowResultCode(result);
    }

    void Finish(int rpc)
    {
        if (mSendList.Count > 0 && mSendList[0] == rpc) mSendList.RemoveAt(0);
        if (!mSendList.Contains(rpc)) mSyncList.Remove(rpc);
    }

    void EndConnection()
    {
        IsConnecting = false;
        if (!m_isLoadingShown) return;
        m_isLoadingShown = false;
        mDeactiveLoading();
    }
}
