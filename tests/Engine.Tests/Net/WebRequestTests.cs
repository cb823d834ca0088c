/*
 * Checks web requests, downloads and form encoding against a bare TCP listener on this machine, so
 * a test decides byte by byte what the server answers and when. A test sends a request, takes its
 * connection with Accept, writes a raw answer and waits with Until for the request to notice.
 * Requests run in real time, but the time limit of a download is counted by the loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Xunit;

namespace Velda.Engine.Tests;

public sealed class WebRequestTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port; Url reads the chosen one once the listener has
    /// started.
    /// </summary>
    readonly TcpListener m_listener = new(IPAddress.Loopback, 0);

    public WebRequestTests() => m_listener.Start();

    public void Dispose() => m_listener.Dispose();

    string Url => $"http://127.0.0.1:{((IPEndPoint)m_listener.LocalEndpoint).Port}/";

    /// <summary>The connection of the next request, which has been read to its end.</summary>
    NetworkStream Accept()
    {
        // Blocks until a client connects. The head is read up to its blank line, which is the
        // whole of a request without a body.
        var stream = m_listener.AcceptTcpClient().GetStream();
        var head = "";
        while (!head.EndsWith("\r\n\r\n")) head += (char)stream.ReadByte();
        return stream;
    }

    static void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(20)));

    [Theory]
    [InlineData("Content-Length: 8\r\n")]
    [InlineData("Connection: close\r\n")]
    public void ProgressFollowsTheDataAsItArrives(string header)
    {
        using var request = new WebRequest("GET", Url);
        request.Send();
        using var stream = Accept();
        Assert.Equal((0f, false), (request.Progress, request.IsDone));
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 500 Oops\r\n{header}Set-Cookie: a=b\r\n\r\nhalf"));
        Until(() => request.ReceivedBytes == 4);
        // Half the data has come. Progress must lie between its ends even when, as in the second
        // case, no length was announced.
        Assert.InRange(request.Progress, 1e-7f, 0.999f);
        stream.Write("done"u8);
        // Closing marks the end of the body where no length was given.
        stream.Close();
        Until(() => request.IsDone);
        // Status 500 is an answer and no error. Headers are found whatever their case.
        Assert.Equal((null, 1f, 500, "a=b"), (request.Error, request.Progress, request.Status, request.Header("SET-COOKIE")));
        Assert.Equal("halfdone"u8, request.Data);
    }

    /// <summary>Only to read: nothing is posted into a file.</summary>
    [Theory]
    [InlineData("GET", "", "", null)]
    [InlineData("GET", "file://", "", null)]
    [InlineData("GET", "", ".gone", "Could not find file")]
    [InlineData("POST", "file://", "", "not supported")]
    public void AFileIsReadByItsPathOrAddress(string method, string scheme, string ending, string? error)
    {
        var folder = Directory.CreateTempSubdirectory();
        // The space stays as it is in the address too, so a path need not be escaped.
        var path = Path.Combine(folder.FullName, "a b.txt");
        File.WriteAllText(path, "here");
        using var request = new WebRequest(method, scheme + path + ending);
        request.Send();
        Until(() => request.IsDone);
        // The folder may go once the request is done, since its data has been read by then.
        folder.Delete(recursive: true);
        Assert.Contains(error ?? "", request.Error ?? "");
        Assert.Equal(error == null ? "here" : "", Encoding.UTF8.GetString(request.Data));
    }

    [Fact]
    public void ABrokenExchangeIsAnError()
    {
        // The answer announces four bytes and one more than the three allowed is enough to fail.
        using var request = new WebRequest("GET", Url) { LargestData = 3 };
        request.Send();
        using (var stream = Accept()) stream.Write("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nlong"u8);
        Until(() => request.IsDone);
        Assert.NotNull(request.Error);

        // The other way to fail: nothing is expected to listen on this port, so no connection
        // comes about.
        using var nobody = new WebRequest("GET", "http://127.0.0.1:1/");
        nobody.Send();
        Until(() => nobody.IsDone);
        Assert.NotNull(nobody.Error);
    }

    [Fact]
    public void ADownloadIsGivenUpAfterItsTimeWithoutPauses()
    {
        // This class has no engine base that prepares the loop, so the test resets it itself.
        Loop.Reset();
        Exception? error = null;
        // The listener is never asked to accept, so no answer comes and the time limit decides.
        Download.Get(Url, TimeSpan.FromSeconds(20), null, static _ => { }, failure => error = failure);
        Loop.SetPaused(true);
        Loop.Step(3600f);
        Loop.SetPaused(false);
        Loop.Step(19f);
        Assert.Null(error);
        // The hour in the pause does not count: 19 seconds are within the limit of 20, and 19 + 2
        // are past it.
        Loop.Step(2f);
        Assert.IsType<TimeoutException>(error);
    }

    [Fact]
    public void FormsKeepOrderAndLetters()
    {
        var form = new WebForm();
        form.Add("ct", "2017/04/01 09:05:07");
        form.Add("名", "a&b=c%~");
        // A space becomes a plus, other signs become lower-case hex of their UTF-8 bytes, three
        // for the Japanese letter, and the tilde stays.
        Assert.Equal("ct=2017%2f04%2f01+09%3a05%3a07&%e5%90%8d=a%26b%3dc%25~"u8, form.ToBytes());
        Assert.Equal(form.Fields, WebForm.Parse(form.ToBytes()).Fields);
    }
}
