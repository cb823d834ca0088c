using System.Buffers;
using System.Buffers.Text;
using System.Text;

namespace Fibra;

/// <summary>The answer to one request: the response and the notifies that come with it, each an item "number;Base64 of its JSON".</summary>
public sealed partial class AnswerWriter
{
    readonly ArrayBufferWriter<byte> m_text = new(1024);
    readonly ArrayBufferWriter<byte> m_json = new(16 * 1024);

    public ReadOnlySpan<byte> Text => m_text.WrittenSpan;

    /// <summary>The messages so far.</summary>
    public List<FUNCTIONS> Messages { get; } = [];

    /// <summary>The request went well as far as the messages tell.</summary>
    public bool IsSuccess { get; private set; } = true;

    /// <summary>The number of the response, and who may add notifies before a successful one.</summary>
    internal (int Number, Action<AnswerWriter> Conclude)? Response { get; init; }

    void Add(int number, IProtocolRecord message)
    {
        IsSuccess &= message is not IResultMessage { ResultCode: not RESULT_CODE.SUCCESS };
        if (IsSuccess && number == Response?.Number) Response.Value.Conclude(this);
        Messages.Add((FUNCTIONS)number);
        m_json.ResetWrittenCount();
        RecordWriter.Write(message, m_json);
        Add(number, m_json.WrittenSpan);
    }

    /// <summary>Takes back what has been written, and answers with this result alone.</summary>
    public void Refuse(FUNCTIONS request, RESULT_CODE result = RESULT_CODE.ERROR_GENERIC)
    {
        m_text.ResetWrittenCount();
        Messages.Clear();
        IsSuccess = false;
        var response = NewResponse(request);
        if (response is IResultMessage message) message.setResult(result);
        else ErrorNotify(result);
        Add((int)request + 1, response);
    }

    void Add(int number, ReadOnlySpan<byte> json)
    {
        m_text.Write(Encoding.ASCII.GetBytes(m_text.WrittenCount == 0 ? $"{number};" : $"#{number};"));
        Base64.EncodeToUtf8(json, m_text.GetSpan(Base64.GetMaxEncodedToUtf8Length(json.Length)), out _, out var length);
        m_text.Advance(length);
    }
}
