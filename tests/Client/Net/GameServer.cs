/*
 * Answers a client over a web socket, with the behaviour chosen by the action's name. Talk decodes
 * each request, notes it in Heard and sends the texts that Answers returns, in their order. The
 * action can also end the connection, hold an answer back or put other messages ahead of it.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack;
using WebSocket = System.Net.WebSockets.WebSocket;

namespace Tests;

/// <summary>A game server that does what the action of each request asks for.</summary>
sealed class GameServer : IDisposable
{
    readonly SmallServer server;
    readonly PackConfig config;
    /// <summary>
    /// Answers held back by Delay; the next request without a case of its own sends them.
    /// </summary>
    readonly List<string> late = [];

    /// <summary>Replaces the server address in the configuration with its own.</summary>
    public GameServer(PackConfig config, int port = 0)
    {
        server = SmallServer.ForSockets(Talk, port);
        this.config = config;
        // The address is known only once the server exists.
        config.PackURL = $"ws://{server.Address}/";
    }

    /// <summary>The id, action and first argument of each request.</summary>
    public ConcurrentQueue<string> Heard { get; } = [];

    async Task Talk(WebSocket socket)
    {
        var buffer = new byte[65536];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), default);
            if (part.MessageType == WebSocketMessageType.Close)
                return;
            var request = new PackItem(JObject.Parse(config.Decode(Encoding.UTF8.GetString(buffer, 0, part.Count))));
            Heard.Enqueue($"{request.id} {request.A} {request.P![0]}");
            // Cut ends the connection each time, Blink only the first time. The request is already
            // in Heard, so a count of 1 means that it is new; the same one sent again gets an
            // answer.
            if (request.A == "Cut" || request.A == "Blink" && Heard.Count(earlier => earlier == Heard.Last()) == 1)
                return;
            foreach (var text in Answers(request))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);
        }
    }

    IEnumerable<string> Answers(PackItem request)
    {
        string Answer(string result) => config.Encode($$"""{"M":"System","A":"OnPackResponse","P":[{{request.id}},{{result}}]}""");
        switch (request.A)
        {
            case "Refuse":
                return [Answer("[305,[1,\"no\",\"no\"]]")];
            case "Delay":
                late.Add(Answer("[0,[]]"));
                return [];
            // The result is a bare number, not the usual array of code and values.
            case "Mumble":
                return [Answer("5")];
            case "Push":
                return [config.Encode($$"""{"M":"Chat","A":"OnMessage","P":{{request.P}}}"""), Answer("[0,[]]")];
            case "SignOut":
                return [config.Encode($$"""{"M":"System","A":"OnLogout","P":{{request.P}}}"""), Answer("[0,[]]")];
            // Sends broken texts and a call to an unknown module before the proper answer, which
            // the client must still reach.
            case "Babble":
                return ["", "晓", "{\"M\":", "[]", "{\"M\":\"System\"}", config.Encode("{\"M\":\"No\",\"A\":\"One\",\"P\":[]}"), Answer("[0,[]]")];
            default:
                // The held answers are copied into the array before the list is cleared, and they
                // go out ahead of this request's own.
                string[] all = [.. late, Answer("[0,[\"done\"]]")];
                late.Clear();
                return all;
        }
    }

    public void Dispose() => server.Dispose();
}
