using DvkLibrary;
using Velda.Engine;

namespace Fibra;

/// <summary>
/// Sends the queued requests one at a time, watches over each, repeats it when it fails and hands its answer to the
/// protocol object, which also decides what becomes of a request that keeps failing.
/// </summary>
public sealed partial class WWWNetworkGameEngine
{
    public const int DEFAULT_RETRY_COUNT = 1;

    /// <summary>For quiet requests, whose failure should trouble nobody.</summary>
    public const int FUNCTION_RETRY_COUNT = 3;

    /// <summary>Seconds without any progress after which a request has failed.</summary>
    public const float DEFAULT_TIMEOUT_SEC = 25f;

    public const float DEFAULT_CONNECT_CHECK_TIMEOUT_SEC = 3f;

    /// <summary>Seconds that an error must last before it counts.</summary>
    public const float ERROR_WAIT_TIME = 3f;

    public enum WWW_STATE { READY, CONNECT, COMPLETE, ERROR, RETRY_WAIT, MOCK_CONNECT, MOCK_COMPLETE, MOCK_ERROR, MOCK_RETRY_WAIT, SIZEOF }

    /// <summary>An answer that a development tool made up.</summary>
    sealed record MockAnswer(int Rpc, string Text);

    readonly Queue<WWWNetworkParameter> mSendQueue = [];
    readonly Queue<MockAnswer> mMockQueue = [];
    readonly CStateManager<WWWNetworkGameEngine> mSm;
    BaseWWWProtocol mProtocol = null!;
    WWWNetworkParameter? current;
    WebRequest? mWcon;
    MockAnswer? mMockJsonData;
    int mSeq;
    int mCurrentSeq;
    int mSeqMax = -1;

    public WWWNetworkGameEngine()
    {
        mSm = new(this, (int)WWW_STATE.SIZEOF);
        mSm.add((int)WWW_STATE.READY, new CReady());
        mSm.add((int)WWW_STATE.CONNECT, new CConnect());
        mSm.add((int)WWW_STATE.COMPLETE, new CComplete());
        mSm.add((int)WWW_STATE.ERROR, new CError());
        mSm.add((int)WWW_STATE.RETRY_WAIT, new CRetryWait());
        mSm.add((int)WWW_STATE.MOCK_CONNECT, new CMockConnect());
        mSm.add((int)WWW_STATE.MOCK_COMPLETE, new CMockComplete());
        mSm.add((int)WWW_STATE.MOCK_ERROR, new CMockError());
        mSm.add((int)WWW_STATE.MOCK_RETRY_WAIT, new CMockRetryWait());
        setState(WWW_STATE.READY);
    }

    public CStatics Statics { get; } = new();

    /// <summary>Packs with the key that the server has too.</summary>
    public Packer? Packer { get; set; }

    public WWW_STATE State => (WWW_STATE)mSm.getState();

    /// <summary>The request on the wire, or the one that waits for a decision.</summary>
    public WWWNetworkParameter? Current => current;

    public void setProtocol(BaseWWWProtocol protocol) => mProtocol = protocol;

    public void heartbeat() => mSm.update();

    public bool IsFull => mSendQueue.Count >= mSeqMax;

    public void request(WWWNetworkParameter param)
    {
        if (Packer == null) throw new InvalidOperationException("The engine has no packer to send with.");
        if (IsFull) throw new InvalidOperationException($"{mSendQueue.Count} requests are waiting: {param.rpc_str} is refused.");
        mSendQueue.Enqueue(param);
        mProtocol.onRequested(param.rpc);
    }

    public void mock_request(FUNCTIONS request, string answer) => mMockQueue.Enqueue(new((int)request, answer));

    /// <summary>The number that the next request will carry: 1 to the highest one, then 1 again.</summary>
    public int NextSeq => mSeq < mSeqMax || mSeqMax == -1 ? mSeq + 1 : 1;

    public int incrementSeq() => mSeq = NextSeq;

    public int getSeq() => mSeq;
    public void setSeq(int seq) => mSeq = seq;
    public int getCurentSeq() => mCurrentSeq;
    public int getSeqMax() => mSeqMax;
    public void setSeqMax(int max) => mSeqMax = max;

    /// <summary>A waiting request takes the number before its own; handlers stay with the number that they were given.</summary>
    public void changeSeq(int index) => mSendQueue.ElementAt(index).LowerSeq();

    /// <summary>Gives up every request. The next one takes the number of the one that was on the wire.</summary>
    public void cancel()
    {
        mSeq = Math.Max(mCurrentSeq - 1, 0);
        clearSendQueue();
        mMockJsonData = null;
        setState(WWW_STATE.READY);
    }

    public void clearSendQueue()
    {
        mSendQueue.Clear();
        mMockQueue.Clear();
    }

    /// <summary>Sends the failed request again; only while it waits for that decision.</summary>
    public void retrySend()
    {
        if (State == WWW_STATE.RETRY_WAIT) setState(WWW_STATE.CONNECT);
        else if (State == WWW_STATE.MOCK_RETRY_WAIT) setState(WWW_STATE.MOCK_CONNECT);
    }

    /// <summary>Drops the failed request; only while it waits for that decision.</summary>
    public void cancelSend()
    {
        if (State is not (WWW_STATE.RETRY_WAIT or WWW_STATE.MOCK_RETRY_WAIT)) return;
        mMockJsonData = null;
        mProtocol.onDropped(mCurrentSeq);
        setState(WWW_STATE.READY);
    }

    public void SetSendQueueSessionID(string sessionID)
    {
        foreach (var request in mSendQueue) request.header["Cookie"] = sessionID;
    }

    int RetryCount => current is { IsQuiet: true } ? FUNCTION_RETRY_COUNT : DEFAULT_RETRY_COUNT;

    void setState(WWW_STATE state) => mSm.setState((int)state);

    void ReleaseConnection()
    {
        mWcon?.Dispose();
        mWcon = null;
    }
}
