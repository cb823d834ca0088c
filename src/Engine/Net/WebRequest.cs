using System.Net;

namespace Velda.Engine;

/// <summary>
/// One HTTP request, or the reading of a file by its path or "file://" address. It runs by itself once sent; the game looks at it each
/// frame. What the server answers, whatever its status, is no error: <see cref="Error"/> tells only that the exchange itself failed.
/// </summary>
public sealed class WebRequest(string method, string url, byte[]? body = null) : IDisposable
{
    const int ChunkSize = 64 * 1024;

    static readonly HttpClient s_client = CreateClient(useProxy: true);
    static readonly HttpClient s_localClient = CreateClient(useProxy: false);

    readonly Dictionary<string, string> m_headers = [];
    readonly CancellationTokenSource m_abort = new();
    HttpResponseMessage? m_response;
    long m_received;
    long m_expected;
    volatile bool m_isDone;

    public string Url => url;

    /// <summary>A longer answer fails before it fills the memory. No file of the game comes near the usual limit.</summary>
    public long LargestData { get; init; } = 256 * 1024 * 1024;

    /// <summary>The exchange is over: with an answer, with an error, or aborted.</summary>
    public bool IsDone => m_isDone;

    /// <summary>Why the exchange failed, or null.</summary>
    public string? Error { get; private set; }

    public int Status { get; private set; }

    /// <summary>The answer's body, whole once the request is done.</summary>
    public byte[] Data { get; private set; } = [];

    /// <summary>
    /// Gets the body on the request's own thread, before the request counts as done. Its exceptions are the request's errors.
    /// </summary>
    public Action<byte[]>? Received { get; set; }

    public long ReceivedBytes => Interlocked.Read(ref m_received);

    /// <summary>0 while the answer is awaited, then growing with every piece that arrives, 1 when all is there.</summary>
    public float Progress
    {
        get
        {
            if (m_isDone) return Error == null ? 1f : 0f;
            var received = ReceivedBytes;
            var expected = Interlocked.Read(ref m_expected);
            // Without a known length, each piece still moves the progress, ever more slowly.
            return expected > 0 ? Math.Min((float)received / expected, 0.999f) : received / (received + 1e6f);
        }
    }

    public void SetHeader(string name, string value) => m_headers[name] = value;

    /// <summary>A header of the answer, whatever the case of its name, or null.</summary>
    public string? Header(string name)
    {
        if (m_response == null) return null;
        return m_response.Headers.TryGetValues(name, out var values) || m_response.Content.Headers.TryGetValues(name, out values)
            ? string.Join(", ", values) : null;
    }

    public void Send() => MainThread.SetAside(Run);

    public void Abort() => m_abort.Cancel();

    public void Dispose()
    {
        Abort();
        m_response?.Dispose();
    }

    async Task Run()
    {
        try
        {
            var address = new Uri(url);
            m_response = address.IsFile && method == "GET" ? Open(address.LocalPath) : await Exchange(address);
            Status = (int)m_response.StatusCode;
            Data = await Receive(m_response.Content);
            if (Status == (int)HttpStatusCode.OK) Received?.Invoke(Data);
        }
        catch (Exception error)
        {
            Error = error.InnerException?.Message ?? error.Message;
        }
        m_isDone = true;
    }

    static HttpResponseMessage Open(string path) => new(HttpStatusCode.OK) { Content = new StreamContent(File.OpenRead(path)) };

    async Task<HttpResponseMessage> Exchange(Uri address)
    {
        using var message = CreateMessage(address);
        var client = address.IsLoopback ? s_localClient : s_client;
        return await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, m_abort.Token);
    }

    HttpRequestMessage CreateMessage(Uri address)
    {
        var message = new HttpRequestMessage(new HttpMethod(method), address);
        if (body != null) message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in m_headers)
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    async Task<byte[]> Receive(HttpContent content)
    {
        Interlocked.Exchange(ref m_expected, content.Headers.ContentLength ?? 0);
        await using var source = await content.ReadAsStreamAsync(m_abort.Token);
        using var data = new MemoryStream();
        var chunk = new byte[ChunkSize];
        int length;
        while ((length = await source.ReadAsync(chunk, m_abort.Token)) > 0)
        {
            if (data.Length + length > LargestData) throw new InvalidDataException($"The answer is longer than {LargestData} bytes.");
            data.Write(chunk, 0, length);
            Interlocked.Add(ref m_received, length);
        }
        return data.ToArray();
    }

    static HttpClient CreateClient(bool useProxy) =>
        new(new SocketsHttpHandler { UseCookies = false, UseProxy = useProxy, AutomaticDecompression = DecompressionMethods.None })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
}
