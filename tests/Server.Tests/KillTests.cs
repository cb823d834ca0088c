/*
 * Starts the real server as a separate process, kills it at a random moment while it creates a
 * player, starts it again on the same folder and repeats the request. Start and Kill share
 * m_server and m_address, and Send always goes to the address of the latest start. Each round must
 * end with exactly one key, whether the kill came before, during or after the work.
 */
using System.Diagnostics;
using Velda.Engine;
using Xunit;

namespace Velda.Server.Tests;

/// <summary>A server process that dies in the middle of its work, again and again.</summary>
public sealed class KillTests : IDisposable
{
    const int Kills = 8;

    readonly string m_folder = Directory.CreateTempSubdirectory("velda-kill-").FullName;
    /// <summary>
    /// The handler's own cookies are off because Send passes the session by hand, also across
    /// restarts.
    /// </summary>
    readonly HttpClient m_http = new(new HttpClientHandler { UseCookies = false }) { Timeout = TimeSpan.FromSeconds(20) };
    /// <summary>
    /// The fixed seed repeats the same delays in each run, though not the same moments inside the
    /// server.
    /// </summary>
    readonly Random m_random = new(3);
    Process? m_server;
    string m_address = "";

    public void Dispose()
    {
        Kill();
        m_http.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    void Start()
    {
        var start = new ProcessStartInfo("dotnet",
            [typeof(GameServer).Assembly.Location, Path.Combine(m_folder, "content"), m_folder])
        { RedirectStandardOutput = true };
        m_server = Process.Start(start)!;
        // The server's first output line is its address. Reading it also waits until the server
        // has got that far, and null means that it ended without a word.
        m_address = m_server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server did not start.");
    }

    void Kill()
    {
        if (m_server == null) return;
        m_server.Kill();
        // Waits for the end, so that the next start or the deletion of the folder does not meet
        // the old process.
        m_server.WaitForExit();
        m_server.Dispose();
        m_server = null;
    }

    [Fact]
    public async Task Nothing_is_lost_or_done_twice()
    {
        TestContent.Write(Path.Combine(m_folder, "content"));
        Start();
        var packer = Packer.FromFile(GameServer.KeyFile(m_folder));
        using var id = new LocalIdService(m_folder);
        var cookie = await Send(packer.Pack(TestClient.Form(FUNCTIONS.GET_VERSION, 1, null)), null);
        for (var i = 0; i < Kills; i++)
        {
            id.SetUdkey("");
            id.Login();
            // Packed once and sent twice, so the server gets the very same bytes again.
            var request = packer.Pack(TestClient.Form(FUNCTIONS.CREATE_SAVE_DATA, i, TestClient.NewPlayer(id, $"ミラ{i}", "ミラ")));
            var answer = Send(request, cookie);
            await Task.Delay(m_random.Next(40), TestContext.Current.CancellationToken);
            Kill();
            // WhenAny waits for the first sending to end without throwing if the kill broke the
            // connection.
            await Task.WhenAny(answer);
            Start();
            await Send(request, cookie);
            id.Login();
            Assert.Equal(1, id.GetGdkeysCount(-1));
        }
    }

    /// <summary>Gives the session that the server sets.</summary>
    async Task<string?> Send(byte[] body, string? cookie)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, m_address + "game/") { Content = new ByteArrayContent(body) };
        if (cookie != null) request.Headers.Add("Cookie", cookie);
        using var answer = await m_http.SendAsync(request, TestContext.Current.CancellationToken);
        answer.EnsureSuccessStatusCode();
        return answer.Headers.TryGetValues("Set-Cookie", out var cookies) ? cookies.First().Split(';')[0] : null;
    }
}
