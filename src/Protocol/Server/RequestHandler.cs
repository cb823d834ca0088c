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

    /// <summary>The last request was served; if not, nothing that it changed may be kept.</summary>
    public bool HasSucceeded { get; private set; }

    /// <summary>Whether requests that only development tools send are served.</summary>
    protected virtual bool ServesDevelopment => false;

    /// <summary>
    /// Handles the unpacked body of a request and gives the answer's, still to be packed. A body that holds no request
    /// raises an <see cref="InvalidDataException"/>.
    /// </summary>
    public ReadOnlySpan<byte> Handle(ReadOnlySpan<byte> body)
    {
        Form = new RequestForm(body);
        var answer = new AnswerWriter { Response = (Form.Rpc + 1, Conclude) };
        var request = (FUNCTIONS)Form.Rpc;
        try
        {
            if (request.IsDevelopment() && !ServesDevelopment) NotServed(request, answer);
            else Handle(Form.Rpc, Form.Param, answer);
        }
        catch (RefusedException refusal)
        {
            answer.Refuse(request, refusal.Result);
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            Log.Exception(error);
            answer.Refuse(request);
        }
        CheckAwaited(request, answer);
        HasSucceeded = answer.IsSuccess;
        return answer.Text;
    }

    /// <summary>The last step of every request that succeeds, right before its response is written.</summary>
    protected virtual void Conclude(AnswerWriter answer) { }

    /// <summary>A notify that comes too late, with a later answer, leaves its screen waiting: better tell the server's author.</summary>
    static void CheckAwaited(FUNCTIONS request, AnswerWriter answer)
    {
        if (!answer.IsSuccess) return;
        foreach (var notify in request.Awaited())
            if (!answer.Messages.Contains(notify)) Log.Warning($"The answer to {request} lacks {notify}, for which its sender waits.");
    }

    /// <summary>Answers a request that the server doesn't do with an error, so that its sender doesn't wait for ever.</summary>
    protected virtual void NotServed(FUNCTIONS request, AnswerWriter answer)
    {
        Log.Warning($"{request} is not served.");
        answer.Refuse(request);
    }
}
