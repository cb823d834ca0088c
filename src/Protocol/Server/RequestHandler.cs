using Velda.Engine;

namespace Fibra;

/// <summary>
/// The server's side of the protocol: one method for each request, which gets it decoded and writes the answer. A server
/// overrides those that it serves.
/// </summary>
public abstract partial class RequestHandler
{
    /// <summary>The form of the request being handled.</summary>
    protected RequestForm Form { get; private set; } = null!;

    /// <summary>Handles the unpacked body of a request and gives the answer's, still to be packed.</summary>
    public ReadOnlySpan<byte> Handle(ReadOnlySpan<byte> body)
    {
        Form = new RequestForm(body);
        var answer = new AnswerWriter();
        Handle(Form.Rpc, Form.Param, answer);
        return answer.Text;
    }

    /// <summary>Answers a request that the server doesn't know with an error, so that its sender doesn't wait for ever.</summary>
    protected virtual void NotServed(FUNCTIONS request, AnswerWriter answer)
    {
        Log.Warning($"{request} is not served.");
        answer.Add((int)request + 1, """{"result":1}"""u8);
    }
}
