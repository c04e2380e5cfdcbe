using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Server;
using ClientWebSocket = System.Net.WebSockets.ClientWebSocket;
using WebSocket = System.Net.WebSockets.WebSocket;

namespace Trials;

/// <summary>Stands between the game and its server, and does harm to what passes.</summary>
sealed class HarmfulServer : IDisposable
{
    readonly WebApplication app;
    readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    readonly SemaphoreSlim turn = new(1);
    WebSocket? game;

    public HarmfulServer(string folder)
    {
        Real = LocalServer.Start(folder, GameClient.BuiltContent.Folder, _ => { });
        client.DefaultRequestHeaders.Authorization = new("Bearer", Real.Pass);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.Listen(IPAddress.Loopback, 0);
            options.Limits.MinResponseDataRate = null;
        });
        builder.Services.AddLogging(logging => logging.ClearProviders());
        app = builder.Build();
        app.UseWebSockets();
        app.Run(Serve);
        app.StartAsync().Wait();
        Address = app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single();
    }

    /// <summary>What it does at present; null lets everything pass.</summary>
    public Harm? Harm { get; set; }

    /// <summary>Whether the game has got an answer that does harm.</summary>
    public bool HasHarmed { get; private set; }

    public string Address { get; }
    public LocalServer Real { get; }

    Task Serve(HttpContext context)
    {
        if (context.WebSockets.IsWebSocketRequest)
            return Connect(context);
        if (Harm?.Answers.GetValueOrDefault("/" + context.Request.Path.Value!.Split('/')[1]) is not { } answer)
            return Forward(context);
        HasHarmed = true;
        return answer(context);
    }

    async Task Forward(HttpContext context)
    {
        using var request = new HttpRequestMessage(new(context.Request.Method), $"{Real.Address}{context.Request.Path}{context.Request.QueryString}");
        if (context.Request.ContentType is { } type)
        {
            request.Content = new StreamContent(context.Request.Body);
            request.Content.Headers.TryAddWithoutValidation("Content-Type", type);
        }
        request.Headers.Host = context.Request.Host.Value; // The list of servers repeats it.
        using var answer = await client.SendAsync(request);
        context.Response.StatusCode = (int)answer.StatusCode;
        await answer.Content.CopyToAsync(context.Response.Body);
    }

    async Task Connect(HttpContext context)
    {
        using var own = game = await context.WebSockets.AcceptWebSocketAsync();
        using var real = new ClientWebSocket();
        real.Options.SetRequestHeader("Authorization", $"Bearer {Real.Pass}");
        await real.ConnectAsync(new(Real.Address.Replace("http", "ws")), default);
        var lengthened = new ConcurrentDictionary<int, bool>();
        var asking = Pass(own, text =>
        {
            if (Harm is { LongAnswers.Length: > 0 } harm && JsonNode.Parse(text) is { } request && harm.LongAnswers.Contains($"{request["M"]}.{request["A"]}"))
                lengthened[(int)request["id"]!] = true;
            return real.SendAsync(text, WebSocketMessageType.Text, true, default);
        });
        var answering = Pass(real, text => Send(lengthened.IsEmpty ? text : Lengthen(text, lengthened), end: true));
        await Task.WhenAny(asking, answering);
    }

    static ArraySegment<byte> Lengthen(ArraySegment<byte> text, ConcurrentDictionary<int, bool> lengthened)
    {
        var message = JsonNode.Parse(text)!;
        if ((string)message["A"]! != "OnPackResponse" || !lengthened.TryRemove((int)message["P"]![0]!, out _))
            return text;
        LongAnswer.Lengthen(message["P"]![1]![1]!.AsArray());
        return JsonSerializer.SerializeToUtf8Bytes(message, Storage.Format);
    }

    static async Task Pass(WebSocket from, Func<ArraySegment<byte>, Task> send)
    {
        var buffer = new byte[1 << 22];
        for (var length = 0; ;)
        {
            var part = await from.ReceiveAsync(buffer.AsMemory(length), default);
            if (part.MessageType == WebSocketMessageType.Close)
                return;
            length += part.Count;
            if (!part.EndOfMessage)
                continue;
            await send(new(buffer, 0, length));
            length = 0;
        }
    }

    /// <summary>Sends a text to the game.</summary>
    /// <param name="end">Without it the next text goes on with the same message.</param>
    public Task Send(string text, bool end = true) => Send(Encoding.UTF8.GetBytes(text), end);

    async Task Send(ArraySegment<byte> text, bool end)
    {
        await turn.WaitAsync();
        try
        {
            await game!.SendAsync(text, WebSocketMessageType.Text, end, default);
        }
        finally
        {
            turn.Release();
        }
    }

    public void Dispose()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        game?.Abort();
        app.StopAsync(patience.Token).Wait();
        ((IDisposable)app).Dispose();
        client.Dispose();
        Real.Dispose();
    }
}
