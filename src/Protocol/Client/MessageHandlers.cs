namespace Fibra;

/// <summary>What the client keeps for one received message, whatever its record.</summary>
public abstract class MessageHandlers
{
    /// <summary>Requests whose answer a one-shot handler of this message waits for.</summary>
    public abstract int OnceCount { get; }

    /// <summary>Reads the message and calls its handlers; false when the text doesn't hold the message.</summary>
    internal abstract bool Receive(CGameClientProtocol client, ReadOnlySpan<byte> json, WWWNetworkParameter? request);
}

/// <summary>
/// The handlers of one received message: persistent ones hear every arrival, one-shot ones only the answer to the request
/// that was sent right after their registration.
/// </summary>
public sealed class MessageHandlers<T>(FUNCTIONS message) : MessageHandlers where T : class, IProtocolRecord, new()
{
    readonly Dictionary<int, Action<T>> m_once = [];
    Action<T>? m_completed;

    public override int OnceCount => m_once.Count;

    internal CGameClientProtocol Add(CGameClientProtocol client, Action<T> handler)
    {
        m_completed += handler;
        return client;
    }

    internal CGameClientProtocol AddOnce(CGameClientProtocol client, Action<T> handler)
    {
        var seq = client.getEngine().NextSeq;
        if (!m_once.TryAdd(seq, handler)) m_once[seq] += handler;
        client.AddSequenceAction(seq, () => m_once.Remove(seq));
        return client;
    }

    internal void Clear() => m_completed = null;

    internal void ClearOnce() => m_once.Clear();

    internal override bool Receive(CGameClientProtocol client, ReadOnlySpan<byte> json, WWWNetworkParameter? request)
    {
        if (Read(json) is not { } record) return false;
        if (record is IResultMessage answer) client.recvPrepare((int)message, answer.ResultCode);
        m_completed?.Invoke(record);
        if (!m_once.TryGetValue(client.AnsweredSeq(request), out var once)) return true;
        try
        {
            once(record);
        }
        catch (Exception error)
        {
            client.onExceptionRecv((int)message, error);
        }
        return true;
    }

    /// <summary>A message without the result that it should have is as unreadable as a broken one.</summary>
    /// <exception cref="InvalidDataException">It is incomplete: the engine asks for the answer again.</exception>
    static T? Read(ReadOnlySpan<byte> json)
    {
        const RESULT_CODE missing = (RESULT_CODE)int.MinValue;
        var record = new T();
        var answer = record as IResultMessage;
        answer?.setResult(missing);
        try
        {
            RecordReader.Fill(record, json, mustBeWhole: true);
        }
        catch (InvalidDataException error) when (error.InnerException is not KeyNotFoundException)
        {
            return null;
        }
        return answer?.ResultCode == missing ? null : record;
    }
}
