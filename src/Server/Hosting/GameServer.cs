using System.Net;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Hosting;
using Velda.Engine;
using BadHttpRequestException = Microsoft.AspNetCore.Http.BadHttpRequestException;

namespace Velda.Server;

/// <summary>
/// The game's servers on this machine, for players without others: the game itself, its resources and pages, and the
/// lookup that tells where both are. Only programs on this machine reach them.
/// </summary>
public sealed class GameServer : IDisposable
{
    const string GamePath = "/game/";
    const string ResourcePath = "/resources";
    const string IdPages = ResourcePath + "/Editor/html/id/", LoginPage = IdPages + "login.html";

    /// <summary>Far more than the largest request, a long list of things to sell, takes.</summary>
    const int LargestRequest = 256 * 1024;

    readonly WebApplication m_host;
    readonly string m_databaseFile;
    readonly Database m_database;
    readonly Dispatcher m_dispatcher;
    readonly PageTickets m_tickets;
    readonly Packer m_packer;

    GameServer(string contentFolder, string dataFolder, int port, TimeProvider clock)
    {
        m_packer = Packer.FromFile(KeyFile(dataFolder));
        m_databaseFile = DatabaseFile(dataFolder);
        m_database = new Database(m_databaseFile);
        Content = new ContentFiles(contentFolder);
        var seal = new Seal(SealFile(dataFolder));
        m_dispatcher = new Dispatcher(m_database, Content, seal, clock);
        m_tickets = new PageTickets(seal, clock);
        m_host = CreateHost(port);
        m_host.Use(LogFaults);
        var resources = Directory.CreateDirectory(Path.Combine(contentFolder, "cdn"));
        m_host.UseStaticFiles(new StaticFileOptions
        {
            FileProvider = new PhysicalFileProvider(resources.FullName),
            RequestPath = ResourcePath,
            ServeUnknownFileTypes = true,
        });
        m_host.Run(Answer);
        m_host.Start();
        Address = m_host.Urls.First() + "/";
        // The first player need not wait for the tables.
        Task.Run(() => Content.Tables);
    }

    /// <summary>Where a client looks the other addresses up. It ends in a slash.</summary>
    public string Address { get; }

    internal ContentFiles Content { get; }

    internal Mishaps Mishaps { get; } = new();

    /// <summary>Both sides of the protocol take their key from here.</summary>
    public static string KeyFile(string dataFolder) => Path.Combine(dataFolder, "protocol.key");

    internal static string DatabaseFile(string dataFolder) => Path.Combine(dataFolder, "players.db");

    /// <summary>The id service and the store sign with the key that lies here.</summary>
    internal static string SealFile(string dataFolder) => Path.Combine(dataFolder, "seal.key");

    /// <param name="contentFolder">What the content build wrote.</param>
    /// <param name="dataFolder">Where the players' data are kept.</param>
    /// <param name="port">0 for any free one.</param>
    public static GameServer Start(string contentFolder, string dataFolder, int port = 0, TimeProvider? clock = null) =>
        new(contentFolder, dataFolder, port, clock ?? TimeProvider.System);

    public void Dispose()
    {
        m_host.StopAsync(TimeSpan.FromSeconds(1)).GetAwaiter().GetResult();
        ((IDisposable)m_host).Dispose();
        m_database.Dispose();
    }

    static WebApplication CreateHost(int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.Listen(IPAddress.Loopback, port);
            options.Limits.MaxRequestBodySize = LargestRequest;
            options.AddServerHeader = false;
        });
        builder.Services.AddSingleton<IHostLifetime, ProgramLifetime>();
        return builder.Build();
    }

    /// <summary>The program itself decides when it ends, not its server.</summary>
    sealed class ProgramLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellation) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellation) => Task.CompletedTask;
    }

    /// <summary>Whatever goes wrong, the player's log has it, and the client hears that its request has failed.</summary>
    static async Task LogFaults(HttpContext context, RequestDelegate next)
    {
        try
        {
            await next(context);
        }
        catch (Exception fault) when (fault is not BadHttpRequestException && !context.RequestAborted.IsCancellationRequested)
        {
            Log.Handled(fault);
            if (context.Response.HasStarted) context.Abort();
            else context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    Task Answer(HttpContext context)
    {
        var path = context.Request.Path;
        if (path == GamePath && HttpMethods.IsPost(context.Request.Method)) return AnswerGame(context);
        if (path.StartsWithSegments("/ver_url") && HttpMethods.IsGet(context.Request.Method)) return AnswerLookup(context);
        if (path == LoginPage && HttpMethods.IsPost(context.Request.Method)) return Unlink(context);
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Any page that the player reads, and anybody on this machine, could send a form here. Only the game opens the page with a ticket.
    /// </summary>
    bool IsFromPlayer(HttpRequest request) => m_tickets.Accepts(request.QueryString.ToString().TrimStart('?'));

    /// <summary>What the id service's own page asks for. The ticket of a page that was left open has run out.</summary>
    Task Unlink(HttpContext context)
    {
        var isFromPlayer = IsFromPlayer(context.Request);
        if (isFromPlayer)
        {
            using var database = new Database(m_databaseFile);
            database.UnlinkAll();
        }
        context.Response.Redirect(IdPages + (isFromPlayer ? "unlinked.html" : "expired.html"));
        return Task.CompletedTask;
    }

    Task AnswerLookup(HttpContext context)
    {
        var resources = Address.TrimEnd('/') + ResourcePath + "/";
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(JsonSerializer.Serialize(new
        {
            entry_point = Address.TrimEnd('/') + GamePath,
            resources_entry_point = resources,
            cdn_entry_point = resources,
            is_apple = "11",
            websocket_point = "",
        }));
    }

    async Task AnswerGame(HttpContext context)
    {
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted);
        var form = Unpack(body.ToArray());
        var answer = Mishaps.RefusalOf(form) is { } refusal
            ? new GameAnswer(refusal, IsServed: false)
            : m_dispatcher.Answer(context.Request.Headers.Cookie, form);
        if (Mishaps.LosesAnswerTo(form))
        {
            context.Abort();
            return;
        }
        if (answer.NewSession != null) context.Response.Headers.SetCookie = $"{answer.NewSession}; Path=/; HttpOnly";
        await context.Response.Body.WriteAsync(m_packer.Pack(answer.Text));
    }

    /// <summary>Null for a body that no client of ours has packed.</summary>
    byte[]? Unpack(byte[] body)
    {
        try
        {
            return m_packer.Unpack(body, LargestRequest).ToArray();
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"A request was refused: {error.Message}");
            return null;
        }
    }
}
