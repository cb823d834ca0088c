/*
 * Runs a real GameServer on a temporary folder and talks to it over HTTP, partly with a plain
 * HttpClient and partly with the game's own protocol client. The constructor writes one resource,
 * starts the server, then gives the client the server's key and resets the loop. Protocol client
 * and loop are reached through static members and outlive a test, so Dispose cancels what is still
 * open. Answers to the protocol client are awaited with Until, which drives the loop by hand.
 */
using System.Text.Json;
using Velda.Engine;
using Xunit;

namespace Velda.Server.Tests;

/// <summary>The client and the server over HTTP on this machine.</summary>
public sealed class GameServerTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("velda-host-").FullName;
    readonly GameServer m_server;
    readonly HttpClient m_http = new();
    readonly GameClientProtocol m_client = Protocol.ClientProtocol;

    public GameServerTests()
    {
        var page = Path.Combine(m_folder, "content", "cdn", "Android", "some.pack3d");
        Directory.CreateDirectory(Path.GetDirectoryName(page)!);
        File.WriteAllText(page, "bundle");
        m_server = GameServer.Start(Path.Combine(m_folder, "content"), m_folder);
        // The folder is new, so the key is read after Start; client and server have to pack with
        // the same one.
        m_client.getEngine().Packer = Packer.FromFile(GameServer.KeyFile(m_folder));
        Loop.Reset();
    }

    public void Dispose()
    {
        m_client.Cancel();
        m_http.Dispose();
        // The server stops before the folder is deleted, since it keeps its database there.
        m_server.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    /// <summary>
    /// Gives up after 2,000 turns, which is 20 seconds of loop time and at least 2 real ones. The
    /// sleep leaves time for the network, and the condition is evaluated once more at the end, so
    /// it must bear being repeated.
    /// </summary>
    static void Until(Func<bool> condition)
    {
        for (var i = 0; i < 2_000 && !condition(); i++)
        {
            Loop.Step(0.01f);
            Thread.Sleep(1);
        }
        Assert.True(condition());
    }

    [Fact]
    public async Task The_lookup_leads_to_the_game_and_to_its_resources()
    {
        var text = await m_http.GetStringAsync(m_server.Address + "ver_url/1.0.0", TestContext.Current.CancellationToken);
        var lookup = JsonSerializer.Deserialize<Dictionary<string, string>>(text)!;
        // The query behind the name must not keep the file from being found.
        Assert.Equal("bundle",
            await m_http.GetStringAsync(lookup["cdn_entry_point"] + "Android/some.pack3d?datetime=1",
            TestContext.Current.CancellationToken));

        Protocol.Clear(lookup["entry_point"]);
        var session = m_client.getSessionID();
        RecvGetVersionR? version = null;
        // The handler is registered before the request is sent, so the answer cannot be missed.
        m_client.Recv_get_version_r_completed_once(answer => version = answer).send_get_version();
        Until(() => version != null);
        Assert.Equal("1.0.0", version!.android_ver.version);
        Assert.NotEqual(session, m_client.getSessionID());
    }

    [Fact]
    public async Task Files_beside_the_resources_stay_hidden()
    {
        // The key lies two folders above content/cdn. A plain ../ is already resolved by the
        // client's Uri, whereas an escaped slash is sent as it stands, so the server has to deal
        // with that form itself.
        foreach (var path in (string[])["resources/../protocol.key", "resources/%2e%2e/%2e%2e/protocol.key",
            "resources/..%2f..%2fprotocol.key", "protocol.key"])
            Assert.False((await m_http.GetAsync(m_server.Address + path, TestContext.Current.CancellationToken)).IsSuccessStatusCode);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("?1766000000-00", true)]
    [InlineData("own", false)]
    public async Task Only_a_page_that_the_game_has_opened_unlinks_devices(string query, bool staysLinked)
    {
        // Works on the server's own folder, so what the page does to the link shows up here.
        using var id = new LocalIdService(m_folder);
        id.Login();
        id.StartAutoLinkDevice();
        var page = m_server.Address + "resources/Editor/html/id/login.html";
        // The word own is only a mark for the test: it stands for the address with a ticket from
        // AddTicket, while other values are appended as they are.
        using var form = new HttpRequestMessage(HttpMethod.Post, query == "own" ? id.AddTicket(page) : page + query);
        // Host and Origin name a foreign site in every row, so it is the ticket alone that makes
        // the difference.
        form.Headers.Host = "evil.example";
        form.Headers.Add("Origin", "http://evil.example");
        (await m_http.SendAsync(form, TestContext.Current.CancellationToken)).Dispose();
        Assert.Equal(staysLinked, id.IsLinkedAccount());
    }

    [Fact]
    public void Nobody_else_reads_the_players()
    {
        // Windows has no Unix file modes, so there is nothing to compare.
        if (OperatingSystem.IsWindows()) return;
        // The pattern also takes in files that the database puts beside itself; they too may be
        // read and written by the owner only.
        foreach (var file in Directory.GetFiles(m_folder, "players.db*"))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }
}
