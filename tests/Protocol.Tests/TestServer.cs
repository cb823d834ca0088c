/*
 * Speaks just enough HTTP for the client: it accepts connections in the background, reads one
 * request from each, answers and closes. Serve gets the true answer first and only then takes the
 * next entry of Faults to spoil what goes over the wire. Forms and Cookies record what arrived,
 * for the tests to compare.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Fibra;

/// <summary>A small game server on this machine that can fail on request.</summary>
public sealed class TestServer : IDisposable
{
    public enum Fault { None, CutConnection, HalfAnswer, LateAnswer, WrongCipher, NoAnswerText, Incomplete }

    /// <summary>
    /// Port 0 lets the system pick a free one, which Url reads back once the listener has started.
    /// </summary>
    readonly TcpListener m_listener = new(IPAddress.Loopback, 0);
    readonly Packer m_packer;
    readonly RequestHandler m_handler;

    /// <summary>What goes wrong with the next answers, one each.</summary>
    public readonly Queue<Fault> Faults = [];
    public readonly List<string> Forms = [];
    public readonly List<string?> Cookies = [];
    public string? SetCookie;
    (byte[] Body, byte[] Answer)? m_last;

    public TestServer(Packer packer, RequestHandler handler)
    {
        m_packer = packer;
        m_handler = handler;
        m_listener.Start();
        Task.Run(async () =>
        {
            while (true) _ = Serve(await m_listener.AcceptTcpClientAsync());
        });
    }

    public string Url => $"http://127.0.0.1:{((IPEndPoint)m_listener.LocalEndpoint).Port}/";

    public void Dispose() => m_listener.Dispose();

    async Task Serve(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        var (cookie, body) = await ReadRequest(stream);
        Cookies.Add(cookie);
        // Comes before the fault is applied, so a request counts as handled even if its answer is
        // lost.
        var answer = Answer(body);
        // An empty queue leaves fault at None, the enum's first value.
        Faults.TryDequeue(out var fault);
        if (fault == Fault.CutConnection) return;
        if (fault == Fault.LateAnswer) await Task.Delay(300);
        if (fault == Fault.NoAnswerText) answer = [];
        // Well-formed text whose billing notification lacks its members, and with no answer
        // message after it.
        if (fault == Fault.Incomplete) answer = Encoding.ASCII.GetBytes($"{(int)FUNCTIONS.BILLING_NOTIFY};e30=#");
        var packer = fault == Fault.WrongCipher ? new Packer(new string('x', 32)) : m_packer;
        var packed = packer.Pack(answer);
        var cookieLine = SetCookie == null ? "" : $"Set-Cookie: {SetCookie}\r\n";
        var head = $"HTTP/1.1 200 OK\r\nContent-Length: {packed.Length}\r\n{cookieLine}Connection: close\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
        // The header promises the full length, so after half of it the closed connection reaches
        // the client as a broken answer.
        await stream.WriteAsync(fault == Fault.HalfAnswer ? packed[..(packed.Length / 2)] : packed);
    }

    /// <summary>A request that comes again, since its answer got lost, is not handled again.</summary>
    byte[] Answer(byte[] body)
    {
        // Connections may overlap. The lock lets one request at a time use the handler, m_last and
        // Forms.
        lock (m_handler)
        {
            // Only the latest request is remembered, and a repeat must match it byte for byte in
            // packed form.
            if (m_last is { } last && last.Body.AsSpan().SequenceEqual(body)) return last.Answer;
            var form = m_packer.Unpack(body);
            Forms.Add(Encoding.ASCII.GetString(form));
            var answer = m_handler.Handle(form).ToArray();
            m_last = (body, answer);
            return answer;
        }
    }

    static async Task<(string? Cookie, byte[] Body)> ReadRequest(NetworkStream stream)
    {
        var head = new StringBuilder();
        var letter = new byte[1];
        // Reads single bytes so as to stop right after the blank line and leave the body in the
        // stream.
        while (!head.ToString().EndsWith("\r\n\r\n"))
        {
            await stream.ReadExactlyAsync(letter);
            head.Append((char)letter[0]);
        }
        // Gives null for a header that is absent. The name must match in case, and Content-Length
        // has to be there.
        string? Header(string name) =>
            head.ToString().Split("\r\n").FirstOrDefault(line => line.StartsWith(name + ": "))?[(name.Length + 2)..];
        var body = new byte[int.Parse(Header("Content-Length")!)];
        await stream.ReadExactlyAsync(body);
        return (Header("Cookie"), body);
    }
}
