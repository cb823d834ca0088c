/*
 * Generates the client half of CGameClientProtocol as text. Builder gives each request two send
 * methods, and Handlers gives each answer or push a handler list with methods to add and clear
 * handlers. HandlersOf, written in the template, leads from a received message number to its list,
 * or to null for a number it does not know.
 */
using System.Linq;
using System.Text;

namespace Velda.Generators.Protocol;

/// <summary>Writes the client's side: the request builders and, for each received message, the calls that register handlers.</summary>
static class ClientSource
{
    public static StringBuilder Write(ProtocolSchema schema) =>
        new StringBuilder().Append($$"""
            using System;
            namespace Fibra;
            partial class CGameClientProtocol
            {
                {{string.Join("\n    ", schema.Requests.Select(Builder))}}
                {{string.Join("\n    ", schema.Received.Select(Handlers))}}
                MessageHandlers? HandlersOf(int rpc) => rpc switch
                {
                    {{string.Join("\n        ", schema.Received.Select(m => $"{m.Number} => m_{m.Lower},"))}}
                    _ => null,
                };
            }
            """);

    /// <summary>
    /// Each parameter ends with a comma and a space, so isSync can follow directly, even when the
    /// request has no fields. The version without isSync trims the last comma and passes
    /// IsDefaultSync on. A field "uint id" gives send_x(uint id) and send_x_sync(uint id, bool
    /// isSync).
    /// </summary>
    static string Builder(Message request)
    {
        var parameters = string.Concat(request.Fields.Select(f => $"{f.CSharp} {f.Name}, "));
        var arguments = string.Concat(request.Fields.Select(f => $"{f.Name}, "));
        var values = string.Join(", ", request.Fields.Select(f => $"{f.Name} = {f.Name}"));
        return $$"""
            public bool send_{{request.Lower}}({{parameters.TrimEnd(',', ' ')}}) => send_{{request.Lower}}_sync({{arguments}}IsDefaultSync);
                public bool send_{{request.Lower}}_sync({{parameters}}bool isSync) =>
                    Send(FUNCTIONS.{{request.Function}}, new {{request.Name}} { {{values}} }, isSync);
            """;
    }

    /// <summary>
    /// The list is created on first access, by a registration, a clear or HandlersOf. Lines after
    /// the first carry their own indentation, since inserted text is not indented again.
    /// </summary>
    static string Handlers(Message message) => $$"""
        MessageHandlers<{{message.Name}}> m_{{message.Lower}} => field ??= new(FUNCTIONS.{{message.Function}});
            public CGameClientProtocol Recv_{{message.Lower}}_completed(Action<{{message.Name}}> recv_event) =>
                m_{{message.Lower}}.Add(this, recv_event);
            public CGameClientProtocol Recv_{{message.Lower}}_completed_once(Action<{{message.Name}}> recv_event) =>
                m_{{message.Lower}}.AddOnce(this, recv_event);
            public void Clear_Recv_{{message.Lower}}_completed() => m_{{message.Lower}}.Clear();
            public void Clear_Recv_{{message.Lower}}_completed_once() => m_{{message.Lower}}.ClearOnce();
        """;
}
