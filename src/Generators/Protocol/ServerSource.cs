/*
 * Builds the C# text of the server's two generated classes from a ProtocolSchema. Write fills one
 * template: RequestHandler gets a virtual method for each request and a switch that reads the JSON
 * and calls it, and AnswerWriter gets a method for each received message. The small helpers each
 * turn one Message into one line of that text, and the names they form must agree, since the
 * switch calls what Handle declares.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>
/// Writes the server's side: a method to override for each request and a method to answer with for each received message.
/// </summary>
static class ServerSource
{
    public static StringBuilder Write(ProtocolSchema schema)
    {
        // Listed once because the template walks the requests three times.
        var requests = schema.Requests.ToList();
        // With two dollar signs only double braces are filled in here; single ones, as in {rpc},
        // go into the generated text unchanged. The separators repeat the indent of their place in
        // the template.
        return new StringBuilder().Append($$"""
            namespace Fibra;
            public abstract partial class RequestHandler
            {
                {{string.Join("\n    ", requests.Select(Handle))}}
                void Handle(int rpc, System.ReadOnlySpan<byte> json, AnswerWriter answer)
                {
                    switch (rpc)
                    {
                        {{string.Join("\n            ", requests.Select(Dispatch))}}
                        default: throw new System.IO.InvalidDataException($"{rpc} is no request.");
                    }
                }
            }
            public sealed partial class AnswerWriter
            {
                {{string.Join("\n    ", schema.Received.Select(Answer))}}
                static IProtocolRecord NewResponse(FUNCTIONS request) => request switch
                {
                    {{string.Join("\n        ", requests.Select(NewResponse))}}
                    _ => throw new System.IO.InvalidDataException($"{request} is no request."),
                };
            }
            """);
    }

    static string Name(Message message) => Names.UpperCamel(message.Function);

    /// <summary>
    /// The default body reports the request as not served, so a server overrides only the requests
    /// it handles.
    /// </summary>
    static string Handle(Message request) =>
        $"protected virtual void {Name(request)}({request.Name} request, AnswerWriter answer) => "
        + $"NotServed(FUNCTIONS.{request.Function}, answer);";

    static string Dispatch(Message request) =>
        $"case {request.Number}: {Name(request)}(RecordReader.FromJson<{request.Name}>(json), answer); break;";

    /// <summary>
    /// Relies on naming: for login this gives RecvLoginR, which is also the Name of a message whose
    /// function is login_r. That type must exist for the generated text to compile.
    /// </summary>
    static string NewResponse(Message request) => $"FUNCTIONS.{request.Function} => new Recv{Name(request)}R(),";

    static string Answer(Message message)
    {
        // The result stands last and may be left out, since most answers tell of a success.
        var parameters = message.Fields.Where(f => f.Name != "result").Select(f => $"{f.CSharp} {f.Name}")
            .Concat(message.HasResult ? new[] { "RESULT_CODE result = RESULT_CODE.SUCCESS" } : new string[0]);
        // Values keep the schema's order, whatever the order of the parameters. The cast is needed
        // because the result comes in as RESULT_CODE but enumerations are held as int: result =
        // (int)result.
        var values = message.Fields.Select(f => $"{f.Name} = {(f.Name == "result" ? "(int)" : "")}{f.Name}");
        return $"public void {Name(message)}({string.Join(", ", parameters)}) => " +
            $"Add({message.Number}, new {message.Name} {{ {string.Join(", ", values)} }});";
    }
}
