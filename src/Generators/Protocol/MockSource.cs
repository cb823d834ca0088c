/*
 * Generates the mock half of CGameClientProtocol, where CallMockHook uses the message number to
 * pick a request's hook and passes it the parsed JSON.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>Writes what a mock server in the client needs: a hook for each request and a sender for each received message.</summary>
static class MockSource
{
    public static StringBuilder Write(ProtocolSchema schema) =>
        new StringBuilder().Append($$"""
            namespace Fibra;
            partial class CGameClientProtocol
            {
                {{string.Join("\n    ", schema.Requests.Select(Hook))}}
                {{string.Join("\n    ", schema.Received.Select(Sender))}}
                bool CallMockHook(int rpc, byte[] json) => rpc switch
                {
                    {{string.Join("\n        ",
                        schema.Requests.Select(m => $"{m.Number} => mock_recv_{m.Lower}(ReadMock<{m.Name}>(json)),"))}}
                    _ => true,
                };
            }
            """);

    /// <summary>
    /// The hook is virtual and returns true, the same result that CallMockHook gives for an unknown
    /// number, so a mock overrides just the requests it handles.
    /// </summary>
    static string Hook(Message request) => $"public virtual bool mock_recv_{request.Lower}({request.Name}? param) => true;";

    /// <summary>
    /// The sender covers answers and pushes alike.
    /// </summary>
    static string Sender(Message message) =>
        $"public bool mock_send_{message.Lower}({message.Name} param) => SendMock(FUNCTIONS.{message.Function}, param);";
}
