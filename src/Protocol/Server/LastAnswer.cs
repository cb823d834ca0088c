namespace Fibra;

/// <summary>
/// The last answer of a session. A client whose answer got lost, or came too late for it, sends the same request again:
/// it gets this answer, and nothing is done twice.
/// </summary>
public sealed class LastAnswer<T>
{
    readonly Lock m_gate = new();
    byte[]? m_body;
    T m_answer = default!;

    public T To(byte[] body, Func<T> answer)
    {
        lock (m_gate)
        {
            if (m_body != null && m_body.AsSpan().SequenceEqual(body)) return m_answer;
            m_answer = answer();
            m_body = body;
            return m_answer;
        }
    }
}
