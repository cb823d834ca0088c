namespace Fibra;

/// <summary>The base of the protocol client: owns the request engine and hears of every event of a request.</summary>
public abstract class BaseWWWProtocol
{
    public enum ERROR_REASON { NO_DATA, PARAM_BROKEN, RPC_UNKNOWN }

    readonly WWWNetworkGameEngine mGameEngine = new();
    Action? mHeartbeat;

    /// <summary>Whether the player waits for requests that are built without saying so.</summary>
    public bool IsDefaultSync { get; set; } = true;

    public WWWNetworkGameEngine getEngine() => mGameEngine;

    public void setEngineProtocol(BaseWWWProtocol protocol) => mGameEngine.setProtocol(protocol);

    /// <summary>Raised after every step of the engine.</summary>
    public event Action Heartbeats
    {
        add => mHeartbeat += value;
        remove => mHeartbeat -= value;
    }

    public void Heartbeat()
    {
        mGameEngine.heartbeat();
        mHeartbeat?.Invoke();
    }

    public void ClearHeartbeat() => mHeartbeat = null;

    public virtual string getEntryPoint() => "";

    public virtual bool send(WWWNetworkParameter request)
    {
        mGameEngine.request(request);
        return true;
    }

    /// <summary>Takes a request's form body in place of the server; for development.</summary>
    public virtual bool mock_dispatch(string data) => true;

    /// <summary>Queues an answer that enters as if it came from the server; for development.</summary>
    public virtual bool mock_send(FUNCTIONS request, string answer)
    {
        mGameEngine.mock_request(request, answer);
        return true;
    }

    /// <summary>Reads an answer, a text in UTF-8; false when it cannot be used.</summary>
    public abstract bool dispatch(ReadOnlySpan<byte> data, int send_rpc, WWWNetworkParameter? current);

    public virtual void onRequested(int rpc) { }
    public virtual void onConnectBegin(int rpc, byte[]? body) { }
    public virtual void onConnectSuccess(int rpc) { }
    public virtual void onConnectFailer(int rpc) { }
    public virtual void onConnectRetry(int rpc, int count) { }
    public virtual void onRetryWait(int rpc, string error) { }
    public virtual void onError(ERROR_REASON reason) { }
    public virtual void onConnectProgress(float progress) { }
    public virtual void onCookieProcess(string? cookie) { }
    public virtual void onResultError(int rpc) { }
    public virtual void addSyncList(int rpc, bool is_loading, bool is_result_disp) { }

    /// <summary>The request of this number is given up: what waits for its answer must not hear a later one.</summary>
    public virtual void onDropped(int seq) { }
}
