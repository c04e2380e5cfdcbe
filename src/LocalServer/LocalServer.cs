using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Game;
using Server.Web;

namespace Server;

/// <summary>
/// Provides the game's online services locally: accounts, server list, updates, notices, orders and the game server. Other machines
/// cannot reach it.
/// </summary>
public sealed class LocalServer : IDisposable
{
    readonly WebApplication app;

    LocalServer(WebApplication app, World world, GameServer game, string pass)
    {
        this.app = app;
        Pass = pass;
        World = world;
        Game = game;
        Address = app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single();
    }

    /// <summary>What <c>{server}</c> in the game's settings stands for.</summary>
    public string Address { get; }

    /// <summary>
    /// What the client sends with each request, as "Authorization: Bearer …". Web pages and other programs don't know it; they get only
    /// the pages that the game opens in the browser.
    /// </summary>
    public string Pass { get; }

    /// <summary>Raised on the server's thread, with the log line, when a request is unknown or malformed or its handler throws.</summary>
    public event Action<string> Broke
    {
        add => World.Broke += value;
        remove => World.Broke -= value;
    }

    internal World World { get; }
    internal GameServer Game { get; }

    /// <param name="dataFolder">Stores the players' progress.</param>
    /// <param name="contentFolder">The built content, with its tables and keys.</param>
    /// <param name="log">Receives a line for every refusal; null writes to standard error.</param>
    /// <param name="clock">The client's clock; the machine's by default.</param>
    /// <param name="seed">Makes every draw and drop repeatable.</param>
    /// <exception cref="DamagedSaveException">The progress can't be read.</exception>
    public static LocalServer Start(string dataFolder, string contentFolder, Action<string>? log = null, TimeProvider? clock = null, int? seed = null)
    {
        log ??= Console.Error.WriteLine;
        var content = new ContentFiles(contentFolder);
        var storage = new Storage(new SaveFiles(Directory.CreateDirectory(dataFolder).FullName, log));
        var chance = seed is { } number ? new Random(number) : new Random();
        var world = new World(storage, new Tables(content), log, clock ?? TimeProvider.System, chance);
        var accounts = new Accounts(storage);
        var game = new GameServer(world, accounts, content);
        var web = new WebServices(world, accounts, content, dataFolder);

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.Listen(IPAddress.Loopback, 0);

            // The client runs on the same machine, and is slow only when that is busy.
            (options.Limits.MinRequestBodyDataRate, options.Limits.MinResponseDataRate) = (null, null);
            options.Limits.RequestHeadersTimeout = TimeSpan.FromMinutes(10);
        });
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        var app = builder.Build();
        app.UseWebSockets();
        var pass = Accounts.NewSecret();
        app.Run(context =>
        {
            var isGame = context.Request.Headers.Authorization == $"Bearer {pass}";
            if (!context.WebSockets.IsWebSocketRequest)
                return web.Serve(context, isGame);
            if (isGame)
                return game.Serve(context, app.Lifetime.ApplicationStopping);
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return Task.CompletedTask;
        });
        app.StartAsync().GetAwaiter().GetResult();
        return new(app, world, game, pass);
    }

    /// <summary>Puts the copy of the save in its place. The save that was there stays beside it under another name.</summary>
    public static void TakeCopy(string dataFolder) => SaveFiles.TakeCopy(dataFolder);

    public void Dispose()
    {
        app.StopAsync().GetAwaiter().GetResult();
        ((IDisposable)app).Dispose();
        World.Storage.Dispose();
    }

    /// <summary>The default host lifetime would take over Ctrl+C.</summary>
    sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
