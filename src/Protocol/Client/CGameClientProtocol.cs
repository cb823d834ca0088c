using System.Buffers;
using System.Buffers.Text;
using System.Globalization;
using System.Text;
using Velda.Engine;

namespace Fibra;

/// <summary>
/// The protocol client. For each request it has a send_ method, for each received message the calls that register
/// handlers; all of them are generated from the schema.
/// </summary>
public abstract partial class CGameClientProtocol : BaseWWWProtocol
{
    public const string PROTOCOL_NAME = "game", PROTOCOL_VER = "0.1";
    public const int PROTOCOL_ID = 1;

    /// <summary>No request has this number: handlers that wait for one hear nothing.</summary>
    const int NoSeq = -1;

    readonly Dictionary<int, Action> mSequenceTable = [];
    string mUrl = "";
    string mSessionID = "";
    uint m_ResourceVersion;
    Dictionary<string, Func<int>>? mCountTable;

    /// <summary>The server's time as requests tell it, a blank while it is unknown.</summary>
    public Func<string> SendServerTime { get; set; } = () => " ";

    /// <summary>For diagnostics: the text of each answer, with the number of its request, before any handler sees it.</summary>
    public event Action<int, string>? Answered;

    public override string getEntryPoint() => mUrl;
    public void setEntryPoint(string url) => mUrl = url;
    public string getSessionID() => mSessionID;
    public void setSessionID(string sessid) => mSessionID = sessid;
    public void SetResouceVersion(uint version) => m_ResourceVersion = version;

    /// <summary>For diagnostics: how many one-shot handlers each response still has.</summary>
    public IReadOnlyDictionary<string, Func<int>> CountTable => mCountTable ??= Enum.GetValues<FUNCTIONS>()
        .Where(function => function.ToUpper().EndsWith("_R"))
        .ToDictionary(function => $"mRecv_{function.ToLower()}_completed_once",
            function => new Func<int>(() => HandlersOf((int)function)!.OnceCount));

    public abstract CGameClientProtocol OnErrorEvent(Action<int, string> callback);
    public abstract CGameClientProtocol OnCompletedEvent(Action<int> callback);

    bool Send(FUNCTIONS function, IProtocolRecord fields, bool isSync)
    {
        var engine = getEngine();
        string param;
        try
        {
            param = Convert.ToBase64String(RecordWriter.ToJson(fields));
            if (engine.IsFull) throw new InvalidOperationException($"Too many requests are waiting: {function} is refused.");
        }
        catch
        {
            onDropped(engine.NextSeq);
            throw;
        }
        if (isSync) addSyncList((int)function, false, false);
        var request = new WWWNetworkParameter(function, engine.incrementSeq());
        if (mSessionID != "") request.header["Cookie"] = mSessionID;
        request.form.Add("rver", m_ResourceVersion.ToString(CultureInfo.InvariantCulture));
        request.form.Add("rpc", request.rpc.ToString(CultureInfo.InvariantCulture));
        request.form.Add("req", "0");
        request.form.Add("ct", SendServerTime());
        request.form.Add("seq", request.seq.ToString(CultureInfo.InvariantCulture));
        request.form.Add("act", "1");
        request.form.Add("param", param);
        return send(request);
    }

    /// <summary>Reads an answer, items "number;Base64 of a JSON object" between "#", and hands each message to its handlers.</summary>
    public override bool dispatch(ReadOnlySpan<byte> data, int send_rpc, WWWNetworkParameter? current)
    {
        if (data.IsEmpty)
        {
            onError(ERROR_REASON.NO_DATA);
            return false;
        }
        Answered?.Invoke(send_rpc, Encoding.UTF8.GetString(data));
        foreach (var range in data.Split((byte)'#'))
        {
            var item = data[range];
            if (!item.IsEmpty && !Receive(item, current)) return false;
        }
        RemoveSequenceAction(AnsweredSeq(current));
        return true;
    }

    bool Receive(ReadOnlySpan<byte> item, WWWNetworkParameter? current)
    {
        var end = item.IndexOf((byte)';');
        if (end < 0 || item[(end + 1)..].Contains((byte)';')
            || !int.TryParse(item[..end], NumberStyles.Integer, CultureInfo.InvariantCulture, out var rpc))
        {
            onError(ERROR_REASON.PARAM_BROKEN);
            return true;
        }
        var handlers = HandlersOf(rpc);
        if (handlers == null)
        {
            onError(ERROR_REASON.RPC_UNKNOWN);
            return true;
        }
        var json = FromBase64(item[(end + 1)..]);
        if (handlers.Receive(this, json, current)) return true;
        onErrorParseJson(rpc, Encoding.UTF8.GetString(json));
        return false;
    }

    static ReadOnlySpan<byte> FromBase64(ReadOnlySpan<byte> text)
    {
        var bytes = new byte[Base64.GetMaxDecodedFromUtf8Length(text.Length)];
        if (Base64.DecodeFromUtf8(text, bytes, out _, out var length) != OperationStatus.Done)
            throw new FormatException("An item is no Base64.");
        return bytes.AsSpan(0, length);
    }

    /// <summary>
    /// The number whose handlers wait for the answer to this request. Once a handler has given up all requests there is
    /// none, since the number may already belong to a new one.
    /// </summary>
    internal int AnsweredSeq(WWWNetworkParameter? request) => getEngine().Current == request ? getEngine().getCurentSeq() : NoSeq;

    /// <summary>Keeps what is to be done once the request of that number is answered or given up.</summary>
    internal void AddSequenceAction(int seq, Action removeAct)
    {
        if (!mSequenceTable.TryAdd(seq, removeAct)) mSequenceTable[seq] += removeAct;
    }

    protected void RemoveSequenceAction(int seq)
    {
        if (mSequenceTable.Remove(seq, out var remove)) remove();
    }

    protected void RemoveSequenceActionAll()
    {
        foreach (var remove in mSequenceTable.Values) remove();
        mSequenceTable.Clear();
    }

    public override void onDropped(int seq) => RemoveSequenceAction(seq);

    /// <summary>Sees each result before the handlers of its message.</summary>
    public virtual void recvPrepare(int rpc, RESULT_CODE result) { }

    public virtual void onExceptionRecv(int rpc, Exception error) => Log.Exception(error);

    public virtual void onErrorParseJson(int rpc, string json) => Log.Warning($"{(FUNCTIONS)rpc} cannot be read.");
}
